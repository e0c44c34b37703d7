#pragma once
#include "game/view/character_board/CharacterBoardNodeView.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/popup/HidePagePopupButton.h"

// What the popups of a board are made of.
namespace Varek::View::CharacterBoard {

using Controller::CharacterBoard::MaterialInfo;
using Model::CharacterBoard::CharacterBoardAbilityMstModel;

// An item with how many are needed and how many the player has.
class CharacterBoardPopupMaterialView : public Component {
 public:
  static constexpr float HaveCountTextNormalScale = 1.1f, HaveCountTextMaxScale = 0.9f;
  static constexpr int MaxHaveCount = 9999;

  void SetView(const Ptr<Model::Item::ItemModel>& itemModel, int needCount);  // also without a model

 private:
  WIRED(Image, materialImage);
  WIRED(Text, needCountText);
  WIRED(Text, haveCountText);
  PictureLoad icon;
};

class CharacterBoardPopupMaterialParts : public Component {
 public:
  void SetView(const std::vector<MaterialInfo>& materialInfoArray, bool isActive);

 private:
  WIRED(SceneObject, materialContent);
  WIRED_TEMPLATE(CharacterBoardPopupMaterialView, materialViewPrefab);
};

class CharacterBoardPopupMissionParts : public Component {
 public:
  void SetView(const std::string& text, bool isActive);

 private:
  WIRED(Text, missionText);
};

// What a node gives, or what a gate is.
class CharacterBoardPopupDescriptionParts : public Component {
 public:
  void SetView(CharacterBoardPopupType popupType, const CharacterBoardAbilityMstModel& abilityMstModel,
               const SpritePtr& skillIconSprite, bool isLockActive);

 private:
  WIRED(Image, iconImage);
  WIRED(Image, iconLockImage);
  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
};

class CharacterBoardPopupSkillSelectButton : public BaseButton<ICharacterBoardEventHandler> {
 public:
  void Initialize(int abilityMstId, const SpritePtr& sprite);
  int AbilityMstId() const { return abilityMstId; }
  SpritePtr ButtonSprite() const;
  void SetSelected(bool value);

 protected:
  void Execute(ICharacterBoardEventHandler& controller) override { controller.OnClickSkillSelectButton(abilityMstId); }

 private:
  WIRED(Image, iconImage);
  int abilityMstId{};
};

// The abilities of a node that offers several. They are not there for others.
class CharacterBoardPopupSkillSelectParts : public Component {
 public:
  void SetView(const std::vector<SpritePtr>& skillSelectSpriteArray,
               const std::vector<CharacterBoardAbilityMstModel>& abilityMstModelArray, const std::string& text);
  void SetSelectButtonOnStatus(int abilityMstId, const std::string& text);
  SpritePtr GetSelectButtonSprite(int abilityMstId) const;  // none for another ability

 private:
  WIRED(Text, skillSelectText);
  WIRED(SceneObject, skillSelectButtonContent);
  WIRED_TEMPLATE(CharacterBoardPopupSkillSelectButton, skillSelectViewPrefab);
  WIRED_TEMPLATE(CharacterBoardParticles, skillSelectParticlePrefab);
  std::vector<Ref<CharacterBoardPopupSkillSelectButton>> skillSelectButtonArray;
  Ref<CharacterBoardParticles> skillSelectParticleInstance;
};

// Both close the popup. One without an action isn't there.
class CharacterBoardPopupButtons : public Component {
 public:
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(HidePagePopupButton, okButton);

  void SetUp(const std::string& okText, const Callback<>& okAction, const std::string& cancelText,
             const Callback<>& cancelAction);
};

// The ground of a popup that offers one thing, or several.
class CharacterBoardPopupBackgroundParts : public Component {
 public:
  void SetView(bool isMultiBackground);

 private:
  WIRED(SceneObject, singleBackground);
  WIRED(SceneObject, multiBackground);
};

}  // namespace Varek::View::CharacterBoard
