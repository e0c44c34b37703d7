/*
 * Declares the screen where one medal is exchanged. OnStart starts Open as a task, and from then
 * on the button handlers drive the screen, while exchanging, loading again and showing a released
 * job are coroutines of their own. They share data, which names the chosen series, its medal and
 * what the player holds.
 */
#pragma once
#include "game/controller/medal_trade/MedalTradeCommonController.h"
#include "game/event_handler/card/CardListEvents.h"
#include "game/view/common/prize/ResultJobReleaseView.h"
#include "game/view/medal_trade/MedalTradeCommonView.h"

namespace Varek::Net::Http::MedalTrade {
// The name alone is enough here, since this header only takes the answer by const reference. Code
// that reads its fields needs the full definition.
struct ExchangeItemRes;
}

namespace Varek::Controller::MedalTrade {

// The screen "MedalTradeMain": what one medal can be exchanged for. MedalTradeTransitionControllerExtension leads here.
class MedalTradeMainController : public MedalTradeCommonController,
                                 public IMedalTradeMainEventHandler,
                                 public EventHandler::Common::IJobReleaseEventHandler,
                                 public ICardRefineEventHandler {
 public:
  using InitialData = MedalTradeMainInitialData;

  void Initialize(const BaseInitialData& data) override;
  // The parent is set only when the player came from a parent's list of medals. Otherwise it is
  // empty, which stands for the whole list.
  void OnTransitionSceneBackStart() override { GoBackToMedalsOf(data.parentMedalTradeSeriesMstModel); }
  void OnPressAndroidBackKey() override;
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;

  void OnMedalTradeExchangeValidationButtonClick(Ref<View::MedalTrade::MedalTradeDetailPopupView> popup) override;
  void OnMedalTradeExchangeDetailPopupButtonClick(int medalTradeMstId, const SpritePtr& icon) override;
  void OnMedalTradeExchangePickupDetailPopupButtonClick(int cardMstId) override;
  void OnMedalTradeSortButtonClick(const std::vector<MedalExchangeCardSortingType>& kinds) override;
  void OnMedalTradeRefineButtonClick() override;
  void OnMedalExpirationDateButtonClick() override;
  void OnJobReleaseConfirmButtonClick() override;
  void OnRefineOkButtonClicked(const Model::Card::CardListExtensionModel& model) override;

 protected:
  void OnStart() override { StartTask(Open()); }
  void OnDestroy() override;

 private:
  using ExchangeItemRes = Net::Http::MedalTrade::ExchangeItemRes;

  Routine Open();
  RoutineOf<bool> LoadAgain();
  void ShowPickup();
  void ShowOffers();
  // Choose leaves an empty model in data.medalItemDataModel when the player has no entry for this
  // item, so GetNumData can be handed an empty one here.
  int HeldMedals() const { return ItemDataModelRepository::GetNumData(data.medalItemDataModel); }
  Ref<View::MedalTrade::MedalTradeListScrollView> List() const { return medalTradePickupUnderView->GetListView(); }

  Routine Exchange(Ref<View::MedalTrade::MedalTradeDetailPopupView> popup);
  Routine TakeOver(const ExchangeItemRes& answer);
  Routine ShowReleasedJob(int characterMstId);

  WIRED(View::MedalTrade::MedalTradeCommonView, medalTradeCommonView);
  WIRED(View::MedalTrade::MedalTradePickupView, medalTradePickupView);
  WIRED(View::MedalTrade::MedalTradePickupUnderView, medalTradePickupUnderView);
  WIRED_TEMPLATE(View::Common::ResultJobReleaseView, resultJobReleaseViewPrefab);
  // OnTransitionToMedalTradeMain fills this in two ways. From the list of medals it has the full
  // master lists, cardMstContainer and perhaps a parent; by item id these stay at their defaults,
  // and only the selected entries, the pickup and the item masters are there.
  InitialData data;
  SpritePtr medalImageSprite;
  Ref<View::Common::ResultJobReleaseView> resultJobReleaseView;
  TaskHandle exchange;
};

}  // namespace Varek::Controller::MedalTrade
