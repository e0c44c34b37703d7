#pragma once
#include "engine/ui/Image.h"
#include "game/data/quest_out_battle/QuestConfigValues.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/quest_out_battle/area/QuestAreaModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::View::QuestOutBattle {

class QuestUnitStoryValue : public Component {
 public:
  void SetQuestUnitStoryValueView(const std::string& serverText);

 private:
  WIRED(Text, unitQuestStoryValueText);
};

// How much of something is done, with a mark when it is all.
class QuestPercentView : public Component {
 public:
  void Show(int percent);

 private:
  WIRED(Text, percentValueText);
  WIRED(Text, completeImage);
};

// Tells of a character of the area map, and how far the player has come in their story. It opens as
// QuestOutBattleDefine::popupNameAsUnitQuestConfirmPopup.
class QuestUnitConfirmPopup : public PopupView {
 public:
  struct InitData {
    Ptr<CharacterModel> characterModel;
    SpritePtr characterSprite;
    std::optional<QuestAreaCharacterPercentModel> questAreaCharacterPercentModel;
    std::string areaWindowText;
    QuestMapGroupType questMapGroupType{};
    std::string secondCharacterName;
    QuestAreaIconAssetName icon;  // of the sprite, which may not have come yet
  };

  bool SetData(const BaseInitialData& data) override;
  void Initialize(const InitData& data);
  void SetStagePercentValueView(int percent) { stageClearObj->Show(percent); }
  void SetMissionPercentValueView(int percent) { missionClearObj->Show(percent); }

 private:
  void HideProgress();

  WIRED(Text, questCharacterNameValue);
  WIRED(Image, questCharacterImage);
  WIRED(QuestUnitStoryValue, questUnitStoryValue);
  WIRED(Image, punctuationLine);
  WIRED(QuestPercentView, stageClearObj);
  WIRED(QuestPercentView, missionClearObj);
  WIRED(HidePagePopupButton, closeButton);
  AUTHORED(Vector2, adjustHeadingSelectionPos, 13.1f, 135.5f);
  AUTHORED(Vector2, adjustCharacterImageSelectionPos, -188.85f, -39.9f);
  AUTHORED(Vector2, adjustQuestStorySelectionPos, 134.26f, -57);

  PictureLoad pictureLoad;
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestUnitConfirmPopup;
}  // namespace Varek
