/*
 * Shows one list of ship parts, chosen by the initial data, and trades them for the guild's
 * points. The confirm popup serves twice: its button first leads to Buy, which on success shows
 * the popup again with isAfterTrade set, and then the same button leads to Fit. Closing the second
 * popup or fitting the parts ends in Reload, so rows and points are fetched anew instead of being
 * patched here.
 */
#include "game/controller/guild_ship_customize/GuildShipBaseController.h"
#include "game/event_handler/guild_ship_customize/GuildShipPartsTradeInitialData.h"

namespace Varek::Controller::GuildShipCustomize {

// Sells parts and series for the guild's points, or shows those that are rewards.
class GuildShipPartsTradeController : public GuildShipBaseController {
 public:
  using InitialData = GuildShipPartsTradeInitialData;

  void Initialize(const BaseInitialData& data) override {
    // Data of another type is ignored; Featured() then gives null and the plain trade list is
    // shown. The whole object is kept because Reload hands it on.
    if (data.As<InitialData>()) initialData = data;
  }

  void OnClickApiExecuteButton(const ConfirmPopupData& popupData) override {
    StartTask(popupData.isAfterTrade ? Fit(popupData.parts) : Buy(popupData.parts));
  }

 private:
  const InitialData* Featured() const { return initialData.As<InitialData>(); }
  // 0 stands for no featured series; the lookup and the comparison in InitializeView run with it
  // all the same.
  int FeaturedSeriesMstId() const { return Featured() ? Featured()->guildShipSeriesMstId : 0; }
  PickupSeriesType ListType() const {
    return Featured() ? static_cast<PickupSeriesType>(Featured()->pickupSeriesType) : PickupSeriesType::Trade;
  }

  RoutineOf<bool> FetchRows() override {
    const auto answer =
        co_await GuildShipCustomizeApi::GetTradeList({GuildDataId(), static_cast<int>(ListType())}, {}, ShowErrors());
    if (!answer) co_return false;
    customizeViewDataDic = CreateCustomizeViewDataDictionary(*answer);
    guildModel = GuildModelRepository::GetOwn();  // with the points of the answer
    co_return true;
  }

  void InitializeView() override {
    // Replaces the sorting that Start has read from the store, so this screen opens in its own
    // order.
    sortType = GuildShipCustomizeSortType::None;
    orderType = OrderType::Descending;
    if (Featured()) tabType = TabType::Series;
    // Previews the featured series in place of the guild's own ship. It has to happen before the
    // base's InitializeView, which starts rendering selectedParts.
    if (const auto series = GuildShipSeriesMstModelRepository::GetByGuildShipSeriesMstId(FeaturedSeriesMstId()))
      selectedParts = SelectedParts(series);
    // The switch starts on the side where the featured series is. If series 7 is limited and this
    // stayed false, Filtered would drop its row from the list.
    isShowLimitParts =
        std::ranges::any_of(customizeViewDataDic[static_cast<size_t>(TabType::Series)],
                            [&](const auto& row) { return row->MstId() == FeaturedSeriesMstId() && row->IsLimited(); });
    titleText->SetText(Define::GetTitle(ListType()));
    guildShipCustomizeView->InitializeSortButton(ListType());
    guildShipCustomizeView->InitializeChangeViewLimitedParts(AnyLimitedParts(), isShowLimitParts);
    GuildShipBaseController::InitializeView();
  }

  bool AnyLimitedParts() const {
    return std::ranges::any_of(customizeViewDataDic, [](const CustomizeRows& rows) {
      return std::ranges::any_of(rows, [](const auto& row) { return row->IsLimited(); });
    });
  }

  CustomizeRows Filtered(CustomizeRows rows) const override {
    // The list shows either the limited rows or the others, never both together.
    std::erase_if(rows, [this](const auto& row) { return row->IsLimited() != isShowLimitParts; });
    return rows;
  }

  // parts is taken by value, as the routine goes on after the popup's data may have gone.
  Routine Buy(ShownParts parts) {
    const TradePartsReq request{GuildDataId(), guildModel->GuildShipDataId(), parts.data->TradeMstId()};
    if (co_await GuildShipCustomizeApi::TradeParts(request, {}, ShowErrors()))
      co_return ShowConfirmPopup(parts, true, {this, &GuildShipPartsTradeController::Reload});
    co_await WaitUntilTold();
    LeaveForGuildTop();
  }

  // Onto the ship as the guild has it; what else is being previewed may not be owned.
  Routine Fit(ShownParts parts) {
    SelectedParts fitted(Ship());
    fitted.UpdateSelected(*parts.data);
    co_await ExchangeGuildShip(fitted);
    // Runs after a failed exchange, too, by which time the player has closed the error.
    Reload();
  }

  void Reload() { DoNotAddQueueDataTransitionSceneStart(SceneType::GuildShipPartsTrade, initialData); }

  BaseInitialData initialData;
};
SCENE("GuildShipPartsTrade", GuildShipPartsTradeController);

}  // namespace Varek::Controller::GuildShipCustomize
