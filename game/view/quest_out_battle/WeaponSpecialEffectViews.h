#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/quest_out_battle/QuestStandByEvents.h"
#include "game/model/card/CardModel.h"
#include "game/model/quest_out_battle/reward/QuestRewardModels.h"
#include "game/view/common/object/ObjectPartView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/PopupView.h"

// The weapons that make a stage drop more.
namespace Varek::View::QuestOutBattle {

class QuestWeaponSpecialEffectButton : public BaseButton<IQuestUnitStandByEventHandller> {
 public:
  void SetDeckModel(Ptr<Model::Deck::DeckModel> value) { deckModel = std::move(value); }

 private:
  void Execute(IQuestUnitStandByEventHandller& controller) override {
    controller.OnClickWeaponSpecialEffectButton(deckModel);
  }

  Ptr<Model::Deck::DeckModel> deckModel;
};

// Whether a deck has such a weapon. It shows nothing at a stage without any.
class WeaponSpecialEffectButtonView : public Component {
 public:
  using Deck = Ptr<Model::Deck::DeckModel>;

  void SetUI(const Deck& deck, const std::vector<QuestUnitCardBonusRewardModel>& bonusList);
  // In a guild's battle against a boss the deck's job counts.
  void SetUIForGve(const Deck& deck, const std::optional<std::vector<int>>& bonusCharacterMstIds);
  void SetDeckModel(const Deck& deck);

 private:
  void Show(std::optional<bool> isOn);

  WIRED(QuestWeaponSpecialEffectButton, weaponSpecialEffectOnButton);
  WIRED(QuestWeaponSpecialEffectButton, weaponSpecialEffectOffButton);
};

enum class WeaponSpecialEffectState { None, Equipped, InInventoryButNotEquipped, NotInInventory };

class WeaponSpecialEffectItemDescriptionView : public Component {
 public:
  void SetUI(const CardMstModel& card);

 private:
  WIRED(Image, attributeImage);
  WIRED(Image, weaponTypeImage);
  WIRED(Text, cardNameText);
};

// What the bonus does, at the card's first and last stage.
class WeaponSpecialEffectItemContentView : public Component {
 public:
  void SetUI(const QuestUnitCardBonusRewardModel& bonus);
  static std::string GetBonusTypeStr(int bonusType);
  static std::string GetBonusEffectStr(int bonusType, float bonusValue);

 private:
  WIRED(Text, mainText);
  WIRED(Text, firstStepText);
  WIRED(Text, lastStepText);
};

// A row of the popup. One whose card the masters lack has words only.
class WeaponSpecialEffectItemView : public Component {
 public:
  void SetUI(const QuestUnitCardBonusRewardModel& bonus, const CardMstModel& card, WeaponSpecialEffectState state);
  void SetObjectView(const CardMstModel& card);
  void SetState(WeaponSpecialEffectState state);

 private:
  WIRED(Text, effectTitleText);
  WIRED(ObjectPartView, objectPartView);
  WIRED(WeaponSpecialEffectItemDescriptionView, weaponSpecialEffectItemDescriptionView);
  WIRED(WeaponSpecialEffectItemContentView, weaponSpecialEffectItemContentView);
  WIRED(Image, blackForegroundMask);
  WIRED(Text, blackForegroundText);
};

// All bonuses of a stage ("WeaponSpecialEffectListPopup"). It appears once it knows the deck's cards, and not at all
// when they can't be had.
class WeaponSpecialEffectPopupView : public PopupView {
 public:
  using Cards = std::vector<Ptr<CardModel>>;

  struct InitData {
    std::vector<QuestUnitCardBonusRewardModel> questUnitCardBonusRewardModel;
    std::vector<CardMstModel> cardMstList;
    Ptr<Model::Deck::DeckModel> deckModel;
  };

  bool SetData(const BaseInitialData& data) override;
  void DoShow(SceneObject& container, Callback<> action, float delay) override;
  static WeaponSpecialEffectState GetWeaponSpecialEffectState(const Cards& mainWeaponCardModelList,
                                                              const Cards& allWeaponCardModelList, int cardUniqueId);
  void AddWeaponSpecialEffectItemView(const QuestUnitCardBonusRewardModel& bonus, const CardMstModel& card,
                                      WeaponSpecialEffectState state);

 private:
  RoutineOf<bool> SetScrollView();

  WIRED(Text, titleText);
  WIRED(ScrollView, scrollViewParent);
  WIRED_TEMPLATE(WeaponSpecialEffectItemView, weaponSpecialEffectItemViewTemplate);
  WIRED(HidePagePopupButton, closeButton);

  InitData initData;
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::WeaponSpecialEffectButtonView;
using View::QuestOutBattle::WeaponSpecialEffectPopupView;
}  // namespace Varek
