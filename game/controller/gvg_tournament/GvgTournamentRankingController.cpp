/*
 * Shows a ranking in two tabs and keeps the page, hour and scroll position of each in one state
 * record. Initialize takes that record from the scene's data and Start fills in what is still 0. A
 * choice of tab, page or hour first changes the state and then runs UpdateList, which builds its
 * request from the state alone. Before the player goes on to a guild or a character, KeepPlace
 * stores the state for the way back.
 */
#include <algorithm>

#include "engine/core/scene/SceneManager.h"
#include "game/controller/gvg_tournament/GvgTournamentScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/gvg_tournament/GvgTournamentEvents.h"
#include "game/model/guild/GuildModel.h"
#include "game/net/gvg_tournament/GvgTournamentApi.h"
#include "game/view/gvg_event/GvgChoicePopups.h"
#include "game/view/gvg_tournament/GvgTournamentRankingView.h"

namespace Varek::Controller::GvgTournament {

using Net::Http::GvgTournament::RankingTopReq;
using enum GvgTournamentRankingType;

// The ranking that leads into the tournament's divisions. Who looks at a guild or its master comes back to the same
// place in both tabs.
class GvgTournamentRankingController : public GvgTournamentScreen,
                                       public EventHandler::GvgTournament::IGvgTournamentRankingEventHandler,
                                       public IPagerEventHandler {
 public:
  using InitialData = GvgTournamentRankingInitialData;

  BackType ViewBackType() const override { return BackType::GvgTournamentSub; }
  void Initialize(const BaseInitialData& data) override {
    // Data of another type is ignored; the state then keeps its defaults, and Start chooses the
    // pages and the hour.
    if (const auto* initial = data.As<InitialData>()) state = *initial;
  }

  void OnTabButtonClicked(int gvgTournamentRankingType);
  void OnClickGvgTimeTypeButton();
  void OnClickGvgTournamentTimeTypeOkButton(int topGvgTimeType) override;
  void OnPagerPrevArrowClicked() override { TurnTo(rankingView->GetCurrentPage() - 1); }
  void OnPagerNextArrowClicked() override { TurnTo(rankingView->GetCurrentPage() + 1); }
  void OnClickGuildInformationButton(int guildDataId) override;
  void OnClickCharacter(CharacterModelPtr characterModel) override;

 private:
  void OnStart() override;
  Routine Start();
  void ChooseFirstHour();
  Routine UpdateList();
  void TurnTo(int page);
  void KeepPlace();
  bool IsTop() const { return state.rankingType == Top; }
  // PageNo and Position return references into the state of the tab on show, so they can be
  // assigned to. They follow rankingType: once that has changed, they mean the other tab.
  int& PageNo() { return IsTop() ? state.topPageNo : state.selfPageNo; }
  float& Position() { return IsTop() ? state.topAnchoredPosition : state.selfAnchoredPosition; }

  WIRED(Button, backButton);
  WIRED(Text, titleText);
  WIRED(View::GvgTournament::GvgTournamentRankingView, rankingView);

  InitialData state;
};
SCENE("GvgTournamentRanking", GvgTournamentRankingController);

// --- Loading

void GvgTournamentRankingController::OnStart() {
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  rankingView->rankingMenu->onTap.Add({this, &GvgTournamentRankingController::OnTabButtonClicked});
  rankingView->timeTypeButton->onClick.Add([this] { OnClickGvgTimeTypeButton(); });
  StartTask(Start());
}

Routine GvgTournamentRankingController::Start() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // Has to come before the button's text and the first request, as both use the hour chosen here.
  ChooseFirstHour();
  // 0 means that no page has been chosen yet; a page brought back by KeepPlace is left as it is.
  if (state.topPageNo == 0) state.topPageNo = GvgTournamentDefine::FirstTopRankingPageNo;
  if (state.selfPageNo == 0) state.selfPageNo = GvgTournamentDefine::FirstSelfRankingPageNo;
  rankingView->SetRankingType(state.rankingType);
  rankingView->SetTopGvgTimeButtonText(state.topTimeType);
  co_await UpdateList();
  StartTransitionInAnimation();
}

// The first one of the player's guild, unless nobody has entered then.
void GvgTournamentRankingController::ChooseFirstHour() {
  const auto isEmpty = [&](int hour) { return std::ranges::count(state.notEntryTimeTypes, hour) > 0; };
  const int ownHours = GuildModelRepository::GetOwn()->GuildDataModel().gvgTimeType;
  // Hours are single bits, and a guild can have several. x & -x keeps the lowest one: 12 (binary
  // 1100) gives 4. A guild without hours gives 0 and falls through to Time_0_00. An hour already
  // in the state is not replaced here.
  if (state.topTimeType == 0) state.topTimeType = ownHours & -ownHours;
  if (state.topTimeType == 0) state.topTimeType = static_cast<int>(GvgTournamentTimeType::Time_0_00);
  // This also tests an hour that came with the state, not just the guild's own.
  if (!isEmpty(state.topTimeType)) return;
  constexpr int lastHour = static_cast<int>(GvgTournamentTimeType::Time_23_00);
  // Tries the hours bit by bit from the lowest. If 1 and 2 are both in notEntryTimeTypes, 4 is
  // chosen.
  int hour = 1;
  while (hour <= lastHour && isEmpty(hour)) hour <<= 1;
  // When every hour is without entries, the loop runs past lastHour and the time type becomes 0,
  // which is then what the request carries.
  state.topTimeType = hour <= lastHour ? hour : 0;
}

// Without an answer the page says that there is nothing; each tab, hour and page can be asked for again.
Routine GvgTournamentRankingController::UpdateList() {
  const RankingTopReq request{.pageNo = PageNo(),
                              .type = static_cast<int>(state.rankingType),
                              .gvgTimeType = IsTop() ? state.topTimeType : state.selfTimeType};
  const auto answer = co_await GvgTournamentApi::GetRankingTop(request, {}, ShowErrors());
  if (!answer) co_return rankingView->ShowNoDataView();
  // The state takes over the page that the answer names, which may differ from the one asked for.
  // An empty list leaves the number as it was.
  if (!answer->rankingList.empty()) PageNo() = answer->pageNo;
  rankingView->SetGvgTournamentRankingView(*answer, Position());
}

// --- Choices

void GvgTournamentRankingController::OnTabButtonClicked(int gvgTournamentRankingType) {
  // The offset must be saved before rankingType changes, because Position() would otherwise write
  // it into the tab being opened.
  Position() = rankingView->AnchoredPosition();
  state.rankingType = static_cast<GvgTournamentRankingType>(gvgTournamentRankingType);
  rankingView->SetRankingType(state.rankingType);
  StartTask(UpdateList());
}

void GvgTournamentRankingController::TurnTo(int page) {
  // Pages count from 1. The arrow handlers pass the current page minus or plus one without a
  // check, so the previous arrow on page 1 asks for 0 and is stopped here.
  if (page < 1 || page > rankingView->GetMaxPage()) return;
  PageNo() = page;
  // Without this the new page would open at the offset last saved for this tab.
  Position() = 0;
  StartTask(UpdateList());
}

void GvgTournamentRankingController::OnClickGvgTimeTypeButton() {
  OnShowPopup("GvgTournamentTimeTypePopup", View::GvgEvent::GvgTournamentRankingTimeTypePopupView::InitialData{
                                                state.topTimeType, state.notEntryTimeTypes});
}

void GvgTournamentRankingController::OnClickGvgTournamentTimeTypeOkButton(int topGvgTimeType) {
  // The popup's hour concerns the top tab alone, so its fields are written directly and not
  // through PageNo() and Position(), which depend on the tab on show. Another hour means another
  // list, hence the first page and offset 0.
  state.topPageNo = GvgTournamentDefine::FirstTopRankingPageNo;
  state.topTimeType = topGvgTimeType;
  state.topAnchoredPosition = 0;
  rankingView->SetTopGvgTimeButtonText(topGvgTimeType);
  StartTask(UpdateList());
}

// --- Ways on

void GvgTournamentRankingController::KeepPlace() {
  // The view holds the live scroll offset; the state gets it just when the player changes tab or
  // leaves, so it has to be read before the state is stored.
  Position() = rankingView->AnchoredPosition();
  UpdateCurrentInitialData(state);
}

void GvgTournamentRankingController::OnClickGuildInformationButton(int guildDataId) {
  // The base ignores such ids too. Testing here as well keeps KeepPlace from running for a tap
  // that leads nowhere.
  if (guildDataId < 1) return;
  KeepPlace();
  GvgTournamentScreen::OnClickGuildInformationButton(guildDataId);
}

void GvgTournamentRankingController::OnClickCharacter(CharacterModelPtr characterModel) {
  KeepPlace();
  GvgTournamentScreen::OnClickCharacter(std::move(characterModel));
}

}  // namespace Varek::Controller::GvgTournament
