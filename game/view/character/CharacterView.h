#pragma once
#include <map>

#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Image.h"
#include "game/event_handler/common/ScreenEvents.h"
#include "game/model/battle_character_multiple/BattleCharacterMultipleModel.h"
#include "game/model/collection/CollectionDataModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/object/IObjectCommonView.h"

namespace Varek::EventHandler::Character {

// Every screen answers a hold on a job; one that answers a tap in a way of its own adds this.
class ICharacterPartsClickEventHandler {
 public:
  virtual void OnClickCharacter(Ptr<Model::Character::CharacterModel> characterModel) = 0;
};

}  // namespace Varek::EventHandler::Character

namespace Varek::View::Character {

using EventHandler::BattleCharacterMultiple::IBattleCharacterMultiplePartsClickEventHandler;
using EventHandler::BattleCharacterMultiple::IBattleCharacterMultiplePartsPressEventHandler;
using EventHandler::Character::ICharacterPartsClickEventHandler;
using EventHandler::Character::ICharacterPartsPressEventHandler;

// The icon of a job among rewards. A tap is answered like a hold where the screen doesn't tell them apart.
class CharacterView : public Common::PressButton, public IObjectCommonView {
 public:
  using Job = Ptr<Model::Character::CharacterModel>;

  void InitializeObjectView(const std::any& model) override;
  SpritePtr GetImageSprite() override { return itemImage->Sprite(); }
  void SetItemImage(const Job& job);
  void SetObjectBlackImage(bool isSet);
  void SetSize(int size);
  void SetGvgSpecialEffectFlag(bool flag) { gvgSpecialEffectIsValid = flag; }  // for the next job

 protected:
  void Click() override;
  void Press() override;

 private:
  WIRED(Image, itemImage);
  WIRED_OPTIONAL(Image, objectBlackImage);
  WIRED(Image, gvgSpecialEffectImage);
  Job characterModel;
  Vector2 imageSize{126, 126};
  bool gvgSpecialEffectIsValid = false;
  PictureLoad iconLoad;
};

// The small figure of a character as whom a job may appear in battle.
class BattleCharacterMultipleView
    : public BaseButton<IBattleCharacterMultiplePartsClickEventHandler, IBattleCharacterMultiplePartsPressEventHandler>,
      public IObjectCommonView {
 public:
  using Job = CharacterView::Job;

  void InitializeObjectView(const std::any& model) override;
  void InitializeForCollectionDisable(const Job& job);  // a tap then reports no job
  SpritePtr GetImageSprite() override { return itemImage->Sprite(); }
  void SetItemImage(const Job& job);
  void SetSize(Vector2 size) { GetObject().GetTransform().SetSize(size); }
  void SetSize(int size) { SetSize(imageSize = {static_cast<float>(size), static_cast<float>(size)}); }
  void SetEnableColor() { itemImage->SetColor({1, 1, 1, 1}); }
  void SetDisableColor() { itemImage->SetColor({0.5f, 0.5f, 0.5f, 1}); }

 protected:
  void ExecuteClick(IBattleCharacterMultiplePartsClickEventHandler& controller) override {
    controller.OnClickBattleCharacterMultiple(characterModel);
  }
  void ExecutePress(IBattleCharacterMultiplePartsPressEventHandler& controller) override {
    controller.OnPressBattleCharacterMultiple(characterModel);
  }

 private:
  WIRED(Image, itemImage);
  Job characterModel;
  Vector2 imageSize{126, 126};
  PictureLoad iconLoad;
};

// A row of them in the collection. Those that the player hasn't collected are grey.
class BattleCharacterMultipleListParts : public Component {
 public:
  void SetBattleCharacterMultiplePartsView(
      const std::vector<Ptr<BattleCharacterMultipleModel>>& battleCharacterMultipleModelList,
      const std::vector<CollectionDataModel>& collectionDataModelList,
      const std::map<int, CharacterView::Job>& characterModelDictionary);

 private:
  WIRED_LIST(BattleCharacterMultipleView, battleCharacterMultiplePartsPrefabList, 4);
};

}  // namespace Varek::View::Character

namespace Varek {
using EventHandler::Character::ICharacterPartsClickEventHandler;
using View::Character::BattleCharacterMultipleListParts;
using View::Character::BattleCharacterMultipleView;
using View::Character::CharacterView;
}  // namespace Varek
