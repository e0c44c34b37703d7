/*
 * Fetches the guild, lets the derived class load its rows through FetchRows, and only then builds
 * the view and starts the transition in. selectedParts is the preview: taps change it and the
 * rendered ship, while the server hears of it only through ExchangeGuildShip. customizeViewDataDic
 * keeps the rows unfiltered, and a change of sorting, filter or limited switch rebuilds the shown
 * list from it in CreateListView. When a call of the start fails, the screen waits until the
 * player has closed the error and then leaves for the guild top.
 */
#include "game/controller/guild_ship_customize/GuildShipBaseController.h"

#include "engine/core/Log.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/guild/GuildApi.h"
#include "game/view/guild_ship_customize/GuildShipPopups.h"

namespace Varek::Controller::GuildShipCustomize {

void GuildShipBaseController::OnStart() {
  for (const std::string name : {Define::GuildShipCustomizeConfirmPopupName, Define::GuildShipCustomizeDetailPopupName,
                                 Define::GuildShipCustomizeRefinePopupName, Define::GuildShipCustomizeSortingPopupName})
    popupMap[name] = "Popup/GuildShipCustomize/" + name;
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  // The lambda reads sortType and orderType at the tap, so the popup opens with the order that is
  // in force then.
  guildShipCustomizeView->sortButton->onClick.Add([this] {
    OnShowPopup(Define::GuildShipCustomizeSortingPopupName,
                GuildShipCustomizeSortPopup::InitialData{sortType, orderType});
  });
  StartTask(Start());
}

Routine GuildShipBaseController::Start() {
  // The mask goes up before the first wait: guildModel is unset until the call below has returned,
  // and handlers such as OnClickPartsDetailButton dereference it.
  IEventMask::Instance()->Show(MaskType::Transition);
  const auto latest = co_await GuildApi::GetGuildData({}, ShowErrors());  // others work on the ship, too
  guildModel = GuildModelRepository::GetOwn();
  // The preview starts from what the ship has fitted; a guild without ship data gets the parts of
  // a default record.
  selectedParts = SelectedParts(Ship());
  // Without a stored value the defaults of the members stay, that is GetTime in ascending order.
  if (const auto stored = Kvs::Instance().GetDataSync<decltype(localValue)>()) {
    localValue = *stored;
    sortType = stored->sortType;
    orderType = stored->orderType;
  }
  // Only a successful answer may tell that the guild is gone; after a failed one the model may be
  // old, and the next branch takes over.
  if (latest && !guildModel->Exists()) {
    RemoveCurrentQueueData();
    co_return LeaveForGuildTop();
  }
  // The short circuit keeps FetchRows from being called after a failed guild call. Both failures
  // end alike.
  if (!latest || !co_await FetchRows()) {
    co_await WaitUntilTold();
    co_return LeaveForGuildTop();
  }
  // This must come before CreateListView: an override may set the sorting, the preview and the
  // limited switch, and the list is built from them.
  InitializeView();
  CreateListView();
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

void GuildShipBaseController::InitializeView() {
  StartTask(ShowShip());
  guildShipCustomizeView->SwitchView(tabType);
  guildShipCustomizeView->GuildShipPtText(guildModel->GuildShipPt());
}

Routine GuildShipBaseController::ShowShip() {
  // The fade in waits for the renderers, but InitializeView starts this as a task of its own, so
  // the list doesn't wait for the ship.
  co_await guildShipCustomizeView->SetGuildShipMeshRendererBySelected(selectedParts);
  guildShipCustomizeView->FadeGuildShip(GuildShipFadeType::FadeIn);
}

void GuildShipBaseController::CreateListView() {
  // Sorting and filtering consume a copy. If 4 of a tab's 10 rows pass the filter, 4 are shown,
  // and loosening it brings back all 10 without another call.
  CustomizeRowsByTab shown = customizeViewDataDic;
  for (CustomizeRows& rows : shown) rows = Filtered(SortList(std::move(rows), sortType, orderType));
  guildShipCustomizeView->Initialize(std::move(shown), selectedParts, guildModel->HaveGuildShipCustomizeAuthority());
  guildShipCustomizeView->SetSortLabel(Define::GetSortLabel(sortType, orderType));
}

void GuildShipBaseController::OnClickSelectParts(const ShownParts& parts) {
  const CustomizeViewData& row = *parts.data;
  // A second tap on a selected row changes nothing; it doesn't take the part off.
  if (selectedParts.IsSelected(row)) return;
  selectedParts.UpdateSelected(row);
  guildShipCustomizeView->UpdateSelected(selectedParts);
  // A series sets the whole ship anew from selectedParts, which therefore has to be updated first.
  // A single part only swaps the texture of its own type.
  StartTask(row.IsSeries() ? guildShipCustomizeView->SetGuildShipMeshRendererBySelected(selectedParts)
                           : guildShipCustomizeView->SetGuildShipTexture(row.PartsType(), row.GuildShipPartsMst()));
}

void GuildShipBaseController::OnClickTabButton(TabType tab) {
  tabType = tab;
  guildShipCustomizeView->SwitchView(tab);
}

void GuildShipBaseController::OnClickPartsDetailButton(const ShownParts& parts) {
  // Rewards, parts that cost more points than there are, and players without the authority get the
  // description only. Everybody else gets the popup whose button executes the trade.
  if (parts.data->isReward() || parts.data->IsShortPt() || !guildModel->HaveGuildShipCustomizeAuthority())
    return ShowDetailPopup(parts);
  ShowConfirmPopup(parts, false, {});
}

void GuildShipBaseController::OnClickSwitchLimitedButton(bool isLimited) {
  isShowLimitParts = isLimited;
  guildShipCustomizeView->SetChangeViewLimitedButton(isLimited);
  CreateListView();
}

void GuildShipBaseController::OnClickRefineOkButton(const RefineDic& filter) {
  localValue.refineDic = filter;
  // The whole localValue is written, so the sorting stored in it is kept along with the new
  // filter.
  Kvs::Instance().SetData(localValue);
  CreateListView();
}

// The order is kept in the members only. Storing it is up to an override, so a screen without one
// forgets it when it is left.
void GuildShipBaseController::OnClickSortOkButton(GuildShipCustomizeSortType key, OrderType order) {
  sortType = key;
  orderType = order;
  CreateListView();
}

void GuildShipBaseController::ShowConfirmPopup(const ShownParts& parts, bool isAfterTrade,
                                               Callback<> onHidePopupAction) {
  OnShowPopup(Define::GuildShipCustomizeConfirmPopupName,
              ConfirmPopupData{parts, guildModel->GuildShipPt(), guildModel->GuildDataModel().TotalSiegeHp(),
                               isAfterTrade, std::move(onHidePopupAction)});
}

void GuildShipBaseController::ShowDetailPopup(const ShownParts& parts) {
  OnShowPopup(Define::GuildShipCustomizeDetailPopupName,
              GuildShipCustomizeDetailPopup::InitialData{parts, guildModel->HaveGuildShipCustomizeAuthority()});
}

// A move that the popup's button asks for begins a frame later, and goes before ours.
Routine GuildShipBaseController::WaitUntilTold() {
  // A popup that is only about to open doesn't count yet; without this frame the wait below could
  // end at once.
  co_await NextFrame();
  co_await Until([this] { return !IsOpenPopup() && !IEventMask::Instance()->CheckIsMask(MaskType::Popup); });
  co_await NextFrame();
}

// parts is held by reference across the waits, so the caller must keep it alive until this has
// ended. There is no result: the caller goes on in the same way after success and failure.
Routine GuildShipBaseController::ExchangeGuildShip(SelectedParts& parts) {
  // Taken before the refresh, to tell the player's changes from those of others. Say the ship had
  // body 1 and roof 2, the player chose roof 5, and another member has fitted body 3 since: body 3
  // and roof 5 are to be sent.
  const SelectedParts before(Ship());
  if (co_await GuildApi::GetGuildData({}, ShowErrors())) {
    guildModel = GuildModelRepository::GetOwn();
    parts.FollowShip(before, SelectedParts(Ship()));
    const ExchangeGuildShipReq request{.guildDataId = GuildDataId(),
                                       .guildShipDataId = guildModel->GuildShipDataId(),
                                       .shipPartsBodyMstId = parts.bodyMstId,
                                       .shipPartsRoofMstId = parts.roofMstId,
                                       .shipPartsAttachedMstId = parts.attachedMstId};
    if (co_await GuildShipCustomizeApi::ExchangeGuildShip(request, {}, ShowErrors())) {
      // The model is read again after the save, so that Ship() gives the new parts. Returning here
      // skips the wait that both failures fall through to.
      guildModel = GuildModelRepository::GetOwn();
      co_return;
    }
  }
  co_await WaitUntilTold();
}

void GuildShipBaseController::LeaveForGuildTop() { OnTransitionSceneStart(SceneType::GuildTop); }

void GuildShipBaseController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  guildShipCustomizeView->FadeGuildShip(GuildShipFadeType::FadeOut);
  BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
}

}  // namespace Varek::Controller::GuildShipCustomize
