#pragma once
#include "game/controller/common/GrowthScreen.h"
#include "game/event_handler/card/CardBaseSelectionInitialData.h"
#include "game/model/card/CardModel.h"
#include "game/model/user/UserModel.h"

namespace Varek::Controller::Card {

// The base of the screens on which a card grows. The card is the one that the player has last chosen for this kind of
// growth, as long as he owns it.
class CardGrowthScreen : public GrowthScreen {
 public:
  // On the way to another base, the player sees cards of the same kind.
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode = LoadMode::Additive,
                              Callback<> callback = {}) override;
  using GrowthScreen::OnTransitionSceneStart;
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnPressAndroidBackKey() override;  // does not end the presentation of customising

 protected:
  using PageType = CardBaseSelectionInitialData::PageType;

  explicit CardGrowthScreen(PageType pageType) : pageType(pageType) {}

  RoutineOf<bool> Load() override;  // the player, his cards and items
  bool FindBase() override;
  void ChooseBase() override;
  SceneType Menu() const override;
  virtual bool IsBase(const CardModel& card) const { return true; }  // one that can't grow further may be none

  PageType GrowthType() const { return pageType; }
  int StoredBase() const;
  void StoreBase(int cardDataId, CardType cardType);
  Ptr<CardModel> GetCardModel(int cardDataId) const;

  Ptr<UserModel> userModel;
  CardModels cardModelList;
  CardModel::Items itemModelList;
  Ptr<CardModel> baseCardModel;

 private:
  PageType pageType;
};

}  // namespace Varek::Controller::Card

namespace Varek {
using Controller::Card::CardGrowthScreen;
}
