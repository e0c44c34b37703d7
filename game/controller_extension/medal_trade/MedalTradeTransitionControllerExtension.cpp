/*
 * Opens the medal trade screen for one series, either from a medal's item id or from data that the
 * caller already holds. Both ways check the period first, reset the stored refinement, let Choose
 * fill in what belongs to the series, and end in Move, which hands the whole bundle to the scene.
 * Only the way by id fetches, and it stops without moving as soon as one fetch yields nothing.
 * Choose reads the series, the player's items and the gold royal flag out of the bundle, so these
 * must be set before it runs.
 */
#include "game/controller_extension/medal_trade/MedalTradeTransitionControllerExtension.h"

#include "game/config/MedalTradeDefine.h"
#include "game/config/SceneType.h"
#include "game/data/shop/RoyalUserServiceConfigValues.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/CommonUITools.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/util/PlayerPrefUtil.h"

namespace Varek::ControllerExtension::MedalTrade {

using Extension = MedalTradeTransitionControllerExtension;
using Data::Shop::GoldRoyalUserServiceConfigValue;
using EventHandler::Common::CurrentScreen;
using EventHandler::Common::EventMaskCanvasScope;
using Model::BattleCharacterMultiple::BattleCharacterMultipleModelRepository;

static constexpr auto showErrors = CommonUITools::ShowErrorPopup;

// What the player may see of the chosen series, and its medal. The screen puts the entries in order.
static void Choose(Extension::InitialData& data, std::vector<MedalTradeMstModel> entries,
                   const std::vector<MedalTradePickupMstModel>& pickups) {
  const auto& series = data.medalTradeSeriesMstModel;
  // Entries for gold royal users are dropped only when the series is a royal one and the player is
  // not gold royal. In other series they stay in the list.
  if (series.IsRoyalMedalTrade() && !data.isGoldRoyalUser)
    std::erase_if(entries,
                  [](const auto& entry) { return entry.ValidCondition() == MedalTradeValidCondition::goldRoyalUser; });
  data.selectedMedalTradeMstList = std::move(entries);
  data.medalTradePickupMstModel = Extension::GetAvailablePickupModelIfAny(pickups);
  // A player without a row for this medal gets a default ItemDataModel, so holding none is no
  // error.
  const auto holding =
      std::ranges::find(data.itemDataModelList, series->itemMstId, [](const auto& item) { return item->itemMstId; });
  data.medalItemDataModel = holding == data.itemDataModelList.end() ? ItemDataModel() : *holding;
}

static void Move(const Extension::InitialData& data) {
  CurrentScreen::GoTo(std::string(NameOf(SceneType::MedalTradeMain)), data);
}

Routine Extension::OnTransitionToMedalTradeMain(int itemMstId) {
  // As a local of the coroutine the mask lasts across the awaits and ends with whichever co_return
  // is reached.
  const EventMaskCanvasScope mask(MaskType::Transition);
  const auto series = MedalTradeSeriesMstModelRepository::GetByItemMstId(itemMstId);
  if (!CheckIsMedalPeriodIsValid(series)) co_return;
  // Comes after the period check, so a series that is over leaves the stored refinement as it was.
  Util::PlayerPrefUtil::ResetMedalRefine();
  auto data = co_await GetMedalTradeAssociatedData();
  if (!data) co_return;
  const int id = series->medalTradeSeriesMstId;
  data->medalTradeSeriesMstModel = series;
  data->medalItemMstModel = ItemMstModelRepository::GetByItemMstId(itemMstId);
  data->itemMstModelList = ItemMstModelRepository::GetItemMstModelList();
  Choose(*data, MedalTradeMstModelRepository::GetBysMedalTradeSeriesMstId(id),
         MedalTradePickupMstModelRepository::GetBysMedalTradeSeriesMstId(id));
  Move(*data);
}

Routine Extension::OnTransitionToMedalTradeMain(InitialData data) {
  const auto& series = data.medalTradeSeriesMstModel;
  if (!CheckIsMedalPeriodIsValid(series)) co_return;
  Util::PlayerPrefUtil::ResetMedalRefine();
  // Takes the rows by value: the full lists stay whole in data and go on to the screen, and only
  // the copy is cut down to this series.
  const auto ofSeries = [id = series->medalTradeSeriesMstId](auto rows) {
    std::erase_if(rows, [&](const auto& row) { return row->medalTradeSeriesMstId != id; });
    return rows;
  };
  // Nothing is fetched on this way, so the flag comes from the stored config value. Choose needs
  // it.
  data.isGoldRoyalUser = StoredValueBase::GetValue<GoldRoyalUserServiceConfigValue>().IsGoldRoyal();
  Choose(data, ofSeries(data.medalTradeMstList), ofSeries(data.medalTradePickupMstList));
  Move(data);
}

// Awaits one list after another and gives up with nullopt at the first that is missing. The
// series, its medal and the chosen entries are left for the caller to fill in.
RoutineOf<std::optional<MedalTradeMainInitialData>> Extension::GetMedalTradeAssociatedData(Known known) {
  InitialData data;
  const auto items = co_await ItemDataModelRepository::GetItemModelList(showErrors);
  if (!items) co_return std::nullopt;
  data.itemDataModelList = *items;

  // An empty list counts as not known, and the last argument below is then true.
  const bool knowsCounts = !known.medalTradeDataModelList.empty();
  const auto counts = co_await MedalTradeDataModelRepository::GetMedalTradeModelList(showErrors, !knowsCounts);
  if (!counts) co_return std::nullopt;
  data.medalTradeDataModelList = counts->medalTradeDataModelList;
  data.isGoldRoyalUser = counts->isGoldRoyalUser;

  const auto jobs = co_await CharacterModelRepository::GetCharacterModelList(showErrors);
  if (!jobs) co_return std::nullopt;
  data.characterModelList = *jobs;

  // While this content is not available the list stays empty, which does not count as a failure.
  if (ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::NewCharacterVisualChange)) {
    const auto units = co_await BattleCharacterMultipleModelRepository::GetAllFromCacheOrDownload(showErrors);
    if (!units) co_return std::nullopt;
    data.battleCharacterMultipleModelList = *units;
  }

  // A list that the caller passes in saves the call. The storage cards below work the same way.
  const auto cards =
      known.cardModelList ? known.cardModelList : co_await CardModelRepository::GetCardModelList(showErrors);
  if (!cards) co_return std::nullopt;
  data.cardModelList = *cards;
  const auto stored = known.storageCardModelList
                          ? known.storageCardModelList
                          : co_await CardModelRepository::GetCardModelListByStorageData(showErrors);
  if (!stored) co_return std::nullopt;
  data.storageCardModelList = *stored;
  co_return data;
}

MedalTradePickupMstModel Extension::GetAvailablePickupModelIfAny(const std::vector<MedalTradePickupMstModel>& pickups) {
  // The first valid pickup in the given order wins, and a default model stands for none.
  const auto shown = std::ranges::find_if(pickups, &MedalTradePickupMstModel::IsValid);
  return shown == pickups.end() ? MedalTradePickupMstModel() : *shown;
}

// Shows the popup itself, so a caller only has to return on false.
bool Extension::CheckIsMedalPeriodIsValid(const MedalTradeSeriesMstModel& series) {
  if (series.IsValid()) return true;
  CurrentScreen::ShowPopup(MedalTradeDefine::MedalTradeOverPopupName);
  return false;
}

}  // namespace Varek::ControllerExtension::MedalTrade
