/*
 * Shows an offer from the page's data as a popup and waits until the screen is undisturbed again.
 * The three routines differ in the offer they read and in the value type that decides whether it
 * is due, and they share Solicit for the rest. The popup it opens is remembered, so that the
 * buttons' handlers can close it or lead on to a web page.
 */
#include "game/controller/my_page/HomeSolicitations.h"

#include "game/controller/my_page/MyPageController.h"
#include "game/data/my_page/GreetingValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/guild/GuildModel.h"
#include "game/view/my_page/popup/SolicitationPopups.h"

namespace Varek::Controller::MyPage {

using View::MyPage::SolicitationPopup;

namespace {

constexpr int colosseumAnnouncement = 2223, comebackAnnouncement = 2224;

// An offer without an asset bundle name counts as no offer.
bool IsOffered(const auto& offer) { return offer && !offer->assetBundleName.empty(); }

// Empty when the timetable lacks the guild's slot. One that ends at 20:29:59 reads as 20:30.
std::string BattleTimeText() {
  const auto slot = GuildModelRepository::GetOwn()->GetSettingGvgTimetable();
  if (slot.battleStartTime == slot.battleEndTime) return "";
  return GuildModel::GetBattleStartTimeOfGvgTimetable(slot).ToString("HH:mm") + " ～ " +
         GuildModel::GetBattleEndTimeOfGvgTimetable(slot).AddSeconds(1).ToString("HH:mm");
}

}  // namespace

// The offer is a reference into the page's data, so it is read only before the wait.
template <class Value>
Routine HomeSolicitations::Solicit(const char* popupName, const auto& offer, std::string timeText) {
  if (!IsOffered(offer) || !Value::IsView()) co_return;
  IEventMask::Instance()->HideLoadingCircle();
  Home().OnShowPopup(popupName, SolicitationPopup::InitialData{offer->assetBundleName, offer->resourceName, timeText,
                                                               Value::DontShowDays, &Value::SetValueWeek});
  // Found among the popup parts, hence only after OnShowPopup.
  popup = Home().popupParts->GetComponentInChildren<SolicitationPopup>();
  Value::SetValueToday();
  co_await Home().UntilUndisturbed();
}

Routine HomeSolicitations::ExeGuildSolicitationRoutine() {
  co_await Solicit<GuildSolicitationPopupValue>("GuildSolicitationPopup", Home().myPageDataModel->suggestGuild);
}

Routine HomeSolicitations::ExeColosseumSolicitationRoutine() {
  const auto& offer = Home().myPageDataModel->suggestGvg;
  // Solicit would return without touching the stored value, so a missing offer is handled here,
  // where it resets that value.
  if (!IsOffered(offer)) co_return ColosseumSolicitationPopupValue::ResetValue();
  co_await Solicit<ColosseumSolicitationPopupValue>("ColosseumSolicitationPopup", offer, BattleTimeText());
}

Routine HomeSolicitations::ExeColosseumComebackSolicitationRoutine() {
  co_await Solicit<ColosseumComebackSolicitationPopupValue>("ColosseumComebackSolicitationPopup",
                                                            Home().myPageDataModel->suggestGvgComeback);
}

void HomeSolicitations::Close(Callback<> then) {
  // The reference is emptied before the popup is hidden, so a second call does nothing. Without a
  // popup the callback is dropped too.
  if (popup) Home().OnHidePopup(std::exchange(popup, {}), std::move(then));
}

// This page takes the popup's place; the other one covers it.
void HomeSolicitations::ShowColosseumDetails() {
  Close(Guarded(this, [this] { ShowDetails(Home().myPageDataModel->suggestGvg.value().url, colosseumAnnouncement); }));
}

void HomeSolicitations::ShowComebackDetails() {
  ShowDetails(Home().myPageDataModel->suggestGvgComeback.value().url, comebackAnnouncement);
}

void HomeSolicitations::ShowDetails(const std::string& url, int announceMstId) {
  // An offer without an address of its own falls back to its announcement, 2223 or 2224.
  Home().OnShowWebView(BaseController::webViewPopupName, {.url = url.empty() ? AnnouncementUrl(announceMstId) : url});
}

}  // namespace Varek::Controller::MyPage
