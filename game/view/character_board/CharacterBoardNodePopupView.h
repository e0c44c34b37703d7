#pragma once
#include "game/view/character_board/CharacterBoardPopupParts.h"

namespace Varek::View::CharacterBoard {

// What a node gives and costs. One popup for everything that a tap on a node can mean: the type says what is shown, and
// a button without an action isn't there.
class CharacterBoardNodePopupView : public Common::PopupView {
 public:
  struct InitData {
    CharacterBoardPopupType characterBoardPopupType{};
    int chooseCharacterBoardAbilityMstId{};  // is shown first
    int reChooseStoneNum{};
    std::vector<CharacterBoardAbilityMstModel> abilityMstModelArray;
    std::vector<SpritePtr> skillIconSpriteArray;  // in the same order
    std::vector<MaterialInfo> materialInfoArray;
    std::string missionText;  // of a node that is locked
    Callback<> okAction, cancelAction;
  };

  bool SetData(const BaseInitialData& data) override;
  void SetView(const InitData& data);
  // Another ability has been tapped.
  void SetSelectButtonOnStatus(const CharacterBoardAbilityMstModel& abilityMstModel);

 private:
  void SetTitle(const std::string& text);

  WIRED(CharacterBoardPopupDescriptionParts, descriptionParts);
  WIRED(CharacterBoardPopupSkillSelectParts, skillSelectParts);
  WIRED(CharacterBoardPopupMaterialParts, materialParts);
  WIRED(CharacterBoardPopupMissionParts, missionParts);
  WIRED(Text, titleText);
  WIRED(CharacterBoardPopupButtons, buttons);
  InitData initData;
};

}  // namespace Varek::View::CharacterBoard
