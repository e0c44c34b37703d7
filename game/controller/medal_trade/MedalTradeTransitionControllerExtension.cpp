/*
 * Gathers what the exchange screen needs and moves there. One way starts from an item id and loads
 * the player's data first; the other gets the data from the list of medals and only narrows it
 * down. Both check the medal's period, reset the stored refinement, let Choose pick what belongs
 * to the series, and end in Move. The loads run side by side as tasks of the current screen, and
 * GetMedalTradeAssociatedData joins their results.
 */
#include "game/controller/medal_trade/MedalTradeTransitionControllerExtension.h"

#include "game/config/SceneType.h"
#include "game/config/medal_trade/MedalTradeDefine.h"
#include "game/controller/common/MoveMask.h"
#include "game/data/shop/RoyalUserServiceConfigValues.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/CommonUITools.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/util/PlayerPrefUtil.h"

namespace Varek::ControllerExtension::MedalTrade {

using Data::Shop::GoldRoyalUserServiceConfigValue;
using EventHandler::Common::CurrentScreen;
using Model::BattleCharacterMultiple::BattleCharacterMultipleModelRepository;

static constexpr auto showErrors = CommonUITools::ShowErrorPopup;

// What the player may see of the chosen series, and its medal. The screen puts the entries in order.
static void Choose(MedalTradeTransitionControllerExtension::InitialData& data, std::vector<MedalTradeMstModel> entries,
                   const std::vector<MedalTradePickupMstModel>& pickups) {
  // The series, isGoldRoyalUser and itemDataModelList are read from data, so the caller has to set
  // them before.
  const auto& series = data.medalTradeSeriesMstModel;
  // Entries for gold users go only when both hold: the series is a royal one and the player isn't
  // gold. In another series they stay, whatever their condition.
  if (series.IsRoyalMedalTrade() && !data.isGoldRoyalUser)
    std::erase_if(entries,
                  [](const auto& entry) { return entry.ValidCondition() == MedalTradeValidCondition::goldRoyalUser; });
  data.selectedMedalTradeMstList = std::move(entries);
  data.medalTradePickupMstModel = MedalTradeTransitionControllerExtension::GetAvailablePickupModelIfAny(pickups);
  const auto holding =
      std::ranges::find(data.itemDataModelList, series->itemMstId, [](const auto& item) { return item->itemMstId; });
  // Without an entry for the medal this is an empty model, so later readers have to cope with one.
  data.medalItemDataModel = holding == data.itemDataModelList.end() ? ItemDataModel() : *holding;
}

static void Move(const MedalTradeTransitionControllerExtension::InitialData& data) {
  CurrentScreen::GoTo(std::string(NameOf(SceneType::MedalTradeMain)), data);
}

Routine MedalTradeTransitionControllerExtension::OnTransitionToMedalTradeMain(int itemMstId) {
  Common::MoveMask mask;
  const auto series = MedalTradeSeriesMstModelRepository::GetByItemMstId(itemMstId);
  if (!CheckIsMedalPeriodIsValid(series)) co_return;
  const auto data = co_await LoadExchange(series);
  if (!data) co_return;
  // Only now is it certain that the screen changes. The two exits above leave without this call.
  mask.LeaveToMove();
  Move(*data);
}

RoutineOf<std::optional<MedalTradeMainInitialData>> MedalTradeTransitionControllerExtension::LoadExchange(
    MedalTradeSeriesMstModel series, ApiErrors onError) {
  // Comes before the load, so the refinement is reset even when the load fails and the player
  // stays.
  Util::PlayerPrefUtil::ResetMedalRefine();
  auto data = co_await GetMedalTradeAssociatedData({}, onError);
  if (!data) co_return std::nullopt;
  const int id = series->medalTradeSeriesMstId;
  data->medalTradeSeriesMstModel = series;
  data->medalItemMstModel = ItemMstModelRepository::GetByItemMstId(series->itemMstId);
  data->itemMstModelList = ItemMstModelRepository::GetItemMstModelList();
  Choose(*data, MedalTradeMstModelRepository::GetBysMedalTradeSeriesMstId(id),
         MedalTradePickupMstModelRepository::GetBysMedalTradeSeriesMstId(id));
  co_return data;
}

// The data is taken by value so that it lives in the coroutine itself, and series, a reference
// into it, holds however late the routine runs.
Routine MedalTradeTransitionControllerExtension::OnTransitionToMedalTradeMain(InitialData data) {
  const auto& series = data.medalTradeSeriesMstModel;
  if (!CheckIsMedalPeriodIsValid(series)) co_return;
  Util::PlayerPrefUtil::ResetMedalRefine();
  // The rows come by value too: each call filters its own copy, and the full lists in data go on
  // to the screen unchanged.
  const auto ofSeries = [id = series->medalTradeSeriesMstId](auto rows) {
    std::erase_if(rows, [&](const auto& row) { return row->medalTradeSeriesMstId != id; });
    return rows;
  };
  // Read anew, because the value in data dates from when the list of medals was loaded. It has to
  // stand before Choose, which filters by it.
  data.isGoldRoyalUser = StoredValueBase::GetValue<GoldRoyalUserServiceConfigValue>().IsGoldRoyal();
  Choose(data, ofSeries(data.medalTradeMstList), ofSeries(data.medalTradePickupMstList));
  Move(data);
}

namespace {

// One of several loads that run side by side.
template <class T>
class Beside {
 public:
  // The load starts as soon as the object is made, so several of these in a row run at the same
  // time.
  explicit Beside(RoutineOf<std::optional<T>> load) : task(CurrentScreen::Run(Keep(std::move(load), result))) {}

  const TaskHandle& Task() const { return task; }
  // Only meaningful once Task has been awaited: before that it is none as well, just as after a
  // failure.
  const std::optional<T>& Result() const { return *result; }  // none after a failure

 private:
  using Held = std::shared_ptr<std::optional<T>>;
  // Static, and with its own share of the result: if the routine that waits is dropped and the
  // Beside with it, a load that still runs has a place to write to.
  static Routine Keep(RoutineOf<std::optional<T>> load, Held result) { *result = co_await load; }

  // Must stay above task. Members are set up in the order they are declared, and the task's start
  // already copies this pointer.
  Held result = std::make_shared<std::optional<T>>();
  TaskHandle task;
};

// Puts a value that is already there in the place of a load, so the caller can treat both alike.
template <class T>
RoutineOf<std::optional<T>> Ready(std::optional<T> value) {
  co_return value;
}

// Of several loads that fail together the player reads one reason.
ApiErrors OnlyFirst(ApiErrors onError) {
  // The flag is shared because the handler is copied into each load; a plain bool would be copied
  // along, and each load would tell its own error. std::exchange gives back the old value: false
  // the first time, so onError is called, and true from then on.
  return [onError = std::move(onError), hasTold = std::make_shared<bool>()](const std::vector<BriscResError>& errors) {
    if (!std::exchange(*hasTold, true)) onError(errors);
  };
}

}  // namespace

RoutineOf<std::optional<MedalTradeMainInitialData>>
MedalTradeTransitionControllerExtension::GetMedalTradeAssociatedData(Known known, ApiErrors tell) {
  const ApiErrors onError = OnlyFirst(tell ? std::move(tell) : showErrors);
  // Only whether the caller has the counts matters, not the list itself: the result below comes
  // from the repository either way.
  const bool knowsCounts = !known.medalTradeDataModelList.empty();
  const bool hasUnits = ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::NewCharacterVisualChange);
  const Beside items(ItemDataModelRepository::GetItemModelList(onError));
  const Beside counts(MedalTradeDataModelRepository::GetMedalTradeModelList(onError, !knowsCounts));
  const Beside jobs(CharacterModelRepository::GetCharacterModelList(onError));
  // While the content is closed, an empty list stands in. It has to be a list and not none, since
  // none would count as a failed load below.
  const Beside units(hasUnits ? BattleCharacterMultipleModelRepository::GetAllFromCacheOrDownload(onError)
                              : Ready(std::optional(decltype(InitialData::battleCharacterMultipleModelList)())));
  const Beside cards(known.cardModelList ? Ready(known.cardModelList) : CardModelRepository::GetCardModelList(onError));
  const Beside stored(known.storageCardModelList ? Ready(known.storageCardModelList)
                                                 : CardModelRepository::GetCardModelListByStorageData(onError));
  // Each task is awaited before a result is looked at, so no load is still running when this
  // returns. Waiting for them in turn takes about as long as the slowest.
  for (const TaskHandle& each : {items.Task(), counts.Task(), jobs.Task(), units.Task(), cards.Task(), stored.Task()})
    co_await each;
  if (!items.Result() || !counts.Result() || !jobs.Result() || !units.Result() || !cards.Result() || !stored.Result())
    co_return std::nullopt;

  InitialData data;
  data.itemDataModelList = *items.Result();
  data.medalTradeDataModelList = counts.Result()->medalTradeDataModelList;
  data.isGoldRoyalUser = counts.Result()->isGoldRoyalUser;
  data.characterModelList = *jobs.Result();
  data.battleCharacterMultipleModelList = *units.Result();
  data.cardModelList = *cards.Result();
  data.storageCardModelList = *stored.Result();
  co_return data;
}

MedalTradePickupMstModel MedalTradeTransitionControllerExtension::GetAvailablePickupModelIfAny(
    const std::vector<MedalTradePickupMstModel>& pickups) {
  const auto shown = std::ranges::find_if(pickups, &MedalTradePickupMstModel::IsValid);
  return shown == pickups.end() ? MedalTradePickupMstModel() : *shown;
}

bool MedalTradeTransitionControllerExtension::CheckIsMedalPeriodIsValid(const MedalTradeSeriesMstModel& series) {
  if (series.IsValid()) return true;
  CurrentScreen::ShowPopup(MedalTradeDefine::MedalTradeOverPopupName);
  return false;
}

}  // namespace Varek::ControllerExtension::MedalTrade
