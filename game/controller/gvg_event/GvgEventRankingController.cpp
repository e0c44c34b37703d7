/*
 * Shows guild rankings in tabs, by hour and page, and keeps the answers it has received. Each
 * choice makes a changed copy of the state and gives it to GetRankingDataList, which fetches what
 * is missing and takes the copy over only when that has worked. The screen therefore keeps showing
 * what it has when a request fails. Before the player goes to a guild or character, KeepPlace
 * writes the state back into the initial data, from which Initialize restores it.
 */
#include <map>

#include "engine/core/scene/SceneManager.h"
#include "game/config/ConfigModels.h"
#include "game/controller/gvg_event/GvgEventScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/gvg_event/GvgEventEvents.h"
#include "game/event_handler/gvg_event/GvgEventInitialData.h"
#include "game/global/language/TextKey.h"
#include "game/model/guild/GuildModel.h"
#include "game/view/gvg_event/GvgChoicePopups.h"
#include "game/view/gvg_event/ranking/GvgEventRankingView.h"

namespace Varek::Controller::GvgEvent {

using namespace View::GvgEvent;
using enum Model::GvgEvent::GvgEventRankingTypeEnum;
using Net::Http::GvgEvent::GetGvgEventRankingReq;
using Net::Http::GvgEvent::GvgEventApi;

// The places of a league's guilds, among all or among those of an hour. Who looks at a guild or its master comes back
// to the same tab, hour and place.
class GvgEventRankingController : public GvgEventScreen,
                                  public EventHandler::GvgEvent::IgvgEventRankingEventHandler,
                                  public IPagerEventHandler {
 public:
  using InitialData = GvgEventRankingInitialData;

  void Initialize(const BaseInitialData& data) override {
    if (const auto* initial = data.As<InitialData>()) state = *initial;
  }
  bool IsAutoTransition() const override { return false; }

  void OnTabButtonClicked(int gvgEventRankingType);
  void OnTimeShiftButtonClicked();
  void OnClickGvgEventRankingTimeShiftOkButton(int gvgTimeType) override;
  void OnPagerPrevArrowClicked() override { TurnTo(gvgEventRankingView->GetCurrentPage() - 1); }
  void OnPagerNextArrowClicked() override { TurnTo(gvgEventRankingView->GetCurrentPage() + 1); }
  void OnClickGuildInformationButton(int guildDataId) override;
  void OnClickCharacter(CharacterModelPtr characterModel) override;

 private:
  using Page = std::tuple<int, int, int>;  // guild, number, hour

  void OnStart() override;
  Routine Start();
  void BeginWithOwnHour();
  int GetOwnGuildGvgTimeType() const;
  // Fetches what that tab shows then, or takes it from the answers so far. Only when it is there does the screen
  // change.
  Routine GetRankingDataList(InitialData next, int nextPageNo);
  void ShowTab();
  void TurnTo(int page);
  void KeepPlace();

  GetGvgEventRankingReq RequestFor(const InitialData& next, int nextPageNo) const;
  // The league is left out, because it is the same for as long as the screen lives. Page 2 of the
  // first tab at hour 3 has the key {0, 2, 3}, and the own guild's ranking at that hour has {its
  // id, 0, 3}.
  static Page KeyOf(const GetGvgEventRankingReq& request) {
    return {request.guildDataId, request.pageNo, request.gvgTimeType};
  }
  // The two kinds of ranking remember their hours separately, so a change in one doesn't move the
  // other. 0 stands for no particular hour.
  static int HourOf(const InitialData& data) {
    return data.rankingType == Top ? data.topGvgTimeType : data.selfGvgTimeType;
  }
  bool isRankingInBattleTerm() const { return HourOf(state) != 0; }

  WIRED(Button, backButton);
  WIRED(Text, titleText);
  WIRED(GvgEventRankingView, gvgEventRankingView);

  // What the screen shows now. Choices work on a copy, as a change made here directly would remain
  // even if its request failed.
  InitialData state;
  int PageNo = 1;  // of the first tab
  Ptr<GuildModel> guildModel;
  // Answers by guild, page and hour. Going back to one of them needs no new request.
  std::map<Page, GetGvgEventRankingRes> gvgEventRankingResDic;
};
SCENE("GvgEventRanking", GvgEventRankingController);

// --- Loading

void GvgEventRankingController::OnStart() {
  if (!state.gvgEventTopModel) return GoToTopInstead();
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  gvgEventRankingView->gvgEventRankingMenu->onTap.Add({this, &GvgEventRankingController::OnTabButtonClicked});
  gvgEventRankingView->timeShiftButton->onClick.Add([this] { OnTimeShiftButtonClicked(); });
  SetViewBackType(backType);
  StartTask(Start());
}

// Without a ranking the player reads why, and may choose another tab or hour.
Routine GvgEventRankingController::Start() {
  constexpr TextKey rankingOfDivision{51164};
  IEventMask::Instance()->Show(MaskType::Transition);
  titleText->SetText(rankingOfDivision(state.gvgEventTopModel->LeagueId()));
  guildModel = GuildModelRepository::GetOwn();
  // This reads guildModel, so the guild has to be fetched first.
  BeginWithOwnHour();
  // Tab and hour are shown before the request, so they are there to choose from even if it fails.
  // The transition below runs in either case.
  ShowTab();
  co_await GetRankingDataList(state, PageNo);
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

void GvgEventRankingController::BeginWithOwnHour() {
  // An hour other than 0 was chosen on an earlier visit and is kept. With an own hour of 2, both
  // zeros become 2. If 2 is among the hours without entry, the line after the loop sets the top
  // hour back to 0, while the own one stays 2.
  for (int* const hour : {&state.topGvgTimeType, &state.selfGvgTimeType})
    if (*hour == 0) *hour = GetOwnGuildGvgTimeType();
  if (std::ranges::count(state.gvgEventTopModel->notEntryTimeType, state.topGvgTimeType)) state.topGvgTimeType = 0;
}

int GvgEventRankingController::GetOwnGuildGvgTimeType() const {
  // The guild's hours are stored as bits, and the length of the timetable limits how many are
  // read. The first hour found is used, and a guild without one gets 0.
  const auto slots = GuildModel::ConvertTypeBitToList(guildModel->GuildDataModel().gvgTimeType,
                                                      std::ssize(GuildModel::GvgConfigModel().GvgTimetable()));
  return slots.empty() ? 0 : slots.front();
}

GetGvgEventRankingReq GvgEventRankingController::RequestFor(const InitialData& next, int nextPageNo) const {
  // The first tab asks for no guild but for a page. The own ranking asks for the guild and sends
  // page 0, whatever PageNo says.
  const bool isTop = next.rankingType == Top;
  return {.guildDataId = isTop ? 0 : guildModel->GuildDataModel().guildDataId,
          .pageNo = isTop ? nextPageNo : 0,
          .gvgTimeType = HourOf(next),
          .leagueId = next.gvgEventTopModel->LeagueId()};
}

Routine GvgEventRankingController::GetRankingDataList(InitialData next, int nextPageNo) {
  // A guild that has not entered has no ranking of its own. Its tab is still switched to, but
  // nothing is requested and no list is set.
  const bool hasRanking =
      next.rankingType == Top || next.gvgEventTopModel->EntryStatus() != GvgEventEntryStatus::NotEntry;
  const auto request = RequestFor(next, nextPageNo);
  if (hasRanking && !gvgEventRankingResDic.contains(KeyOf(request))) {
    const auto answer = co_await GvgEventApi::GetGvgEventRanking(request, {}, ShowErrors());
    // Up to here neither state nor PageNo has been touched, so leaving now keeps the old tab, hour
    // and page.
    if (!answer) co_return;
    gvgEventRankingResDic[KeyOf(request)] = *answer;
  }
  // ShowTab and isRankingInBattleTerm read the state and not next, so it has to be taken over
  // before they are called.
  state = next;
  PageNo = nextPageNo;
  ShowTab();
  if (hasRanking)
    gvgEventRankingView->SetGvgEventRankingView(gvgEventRankingResDic[KeyOf(request)], isRankingInBattleTerm(),
                                                next.anchoredPosition);
}

void GvgEventRankingController::ShowTab() {
  gvgEventRankingView->SetGvgEventRankingType(state.rankingType, state.gvgEventTopModel->EntryStatus());
  gvgEventRankingView->SetTimeShiftButtonText(HourOf(state));
}

// --- Choices

void GvgEventRankingController::OnTabButtonClicked(int gvgEventRankingType) {
  InitialData next = state;
  next.rankingType = static_cast<Model::GvgEvent::GvgEventRankingTypeEnum>(gvgEventRankingType);
  // The new list starts at the top. PageNo is passed on unchanged, so a player who goes from page
  // 3 to the own ranking and back finds page 3 again.
  next.anchoredPosition = 0;
  StartTask(GetRankingDataList(next, PageNo));
}

void GvgEventRankingController::OnTimeShiftButtonClicked() {
  using Hour = Model::GvgEvent::GvgEventRankingTimeShiftType;
  OnShowPopup("GvgEventRankingTimeShiftPopupParts",
              GvgEventRankingTimeShiftPopupView::InitialData{
                  .isSelfRanking = state.rankingType == Self,
                  .defaultType = static_cast<Hour>(HourOf(state)),
                  .selfRankingTime = static_cast<Hour>(std::max(GetOwnGuildGvgTimeType(), 1)),
                  .notEntryTimeType = state.gvgEventTopModel->notEntryTimeType});
}

// The hour that is shown already is not asked for again.
void GvgEventRankingController::OnClickGvgEventRankingTimeShiftOkButton(int gvgTimeType) {
  // After a failed first load the current hour has no answer stored. Choosing that same hour then
  // goes on to a request, which makes this the way to try again.
  const bool isShown = gvgEventRankingResDic.contains(KeyOf(RequestFor(state, PageNo)));
  if (isShown && gvgTimeType == HourOf(state)) return;
  InitialData next = state;
  (next.rankingType == Top ? next.topGvgTimeType : next.selfGvgTimeType) = gvgTimeType;
  next.anchoredPosition = 0;
  // Another hour has another list, so the first tab returns to page 1: from page 4 of hour 2, a
  // change to hour 3 shows its page 1. In the own ranking PageNo is kept, as it belongs to the
  // first tab.
  StartTask(GetRankingDataList(next, next.rankingType == Top ? 1 : PageNo));
}

void GvgEventRankingController::TurnTo(int page) {
  // The arrows don't check the ends themselves. Page 0, or one past the last, changes nothing.
  if (page < 1 || page > gvgEventRankingView->GetMaxPage()) return;
  InitialData next = state;
  next.anchoredPosition = 0;
  StartTask(GetRankingDataList(next, page));
}

// --- Ways on

void GvgEventRankingController::KeepPlace() {
  // The scroll position is read from the view only now, because scrolling doesn't update the
  // state.
  state.anchoredPosition = gvgEventRankingView->AnchoredPosition();
  UpdateCurrentInitialData(state);
}

void GvgEventRankingController::OnClickGuildInformationButton(int guildDataId) {
  // Ids below 1 belong to no guild that could be opened, so the tap is ignored.
  if (guildDataId < 1) return;
  // This has to come before the base class's handler, which leads away from the screen.
  KeepPlace();
  GvgEventScreen::OnClickGuildInformationButton(guildDataId);
}

void GvgEventRankingController::OnClickCharacter(CharacterModelPtr characterModel) {
  KeepPlace();
  GvgEventScreen::OnClickCharacter(std::move(characterModel));
}

}  // namespace Varek::Controller::GvgEvent
