/*
 * Shows the matches of a tournament one round at a time and leads from a match to its battle or to
 * the award screen. Start fetches the list, Initialize stores it, and turning the page rebuilds
 * the rows from that stored answer through SetScheduleScrollView. Round index and scroll height
 * together make up the reader's place, which is saved before a guild, a battle or the award opens,
 * and is passed along when the scene reloads itself for a new list.
 */
#include <algorithm>

#include "engine/core/Log.h"
#include "engine/ui/control/ScrollView.h"
#include "game/config/voz_tournament/VozTournamentScheduleConfig.h"
#include "game/controller/gvg_battle/WatchedBattles.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/voz_mvp_award/VozMvpAwardInitialData.h"
#include "game/event_handler/voz_tournament_schedule/VozTournamentScheduleInitialData.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/net/voz_tournament_schedule/VozMainScheduleApi.h"
#include "game/view/common/Copies.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common/scroll/CommonPagerParts.h"
#include "game/view/voz_tournament/VozGuilds.h"
#include "game/view/voz_tournament_schedule/VozTournamentSelectMainGuildPopup.h"

namespace Varek::Controller::VozTournamentSchedule {

using namespace View::VozTournamentSchedule;
using Net::Http::VozTournamentSchedule::GetVozTournamentScheduleInfoRes;

// The championship's matches, round by round: to watch, and to the award afterwards.
class VozTournamentScheduleController : public BaseController,
                                        public IVozTournamentScheduleEventHandler,
                                        public IPagerEventHandler,
                                        public EventHandler::Guild::IGuildInformationhEventHandler,
                                        public EventHandler::Common::IInteractiveObjectClickEventHandler,
                                        public EventHandler::Common::IInteractiveObjectPressEventHandler {
 public:
  using InitialData = VozTournamentScheduleInitialData;

  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::VozTournament; }
  bool IsPlayBgmCommon() const override { return false; }
  void Initialize(const BaseInitialData& data) override {
    if (const auto* initial = data.As<InitialData>()) initData = *initial;
  }

  // Steps back and wraps round: with three rounds showMaxDateNum is 2, so the index runs 2, 1, 0
  // and then 2 again. A negative index is left alone. The new round opens at scroll height 0.
  void OnPagerPrevArrowClicked() override {
    if (showDateNum >= 0) showDateNum = showDateNum > 0 ? showDateNum - 1 : showMaxDateNum;
    SetScheduleScrollView(showDateNum, 0);
  }
  // Wraps the other way: with showMaxDateNum at 2, index 1 goes to 2, and 2 goes to 0.
  void OnPagerNextArrowClicked() override {
    showDateNum = showDateNum < showMaxDateNum ? showDateNum + 1 : 0;
    SetScheduleScrollView(showDateNum, 0);
  }

  void OnClick(int, int guildDataId) override { OnClickGuildInformationButton(guildDataId); }
  void OnPress(int, int guildDataId) override { OnClickGuildInformationButton(guildDataId); }
  void OnClickGuildInformationButton(int guildDataId) override {
    if (guildDataId < 1) return;
    UpdateCurrentInitialData(PlaceOfReader());
    View::VozTournament::OpenVozGuild(guildDataId);
  }

  void OnRealtimeButtonClicked(const MatchList& match, int classNo) override;
  void OnTransitionReplayOkButtonClicked(Ref<VozTournamentSelectMainGuildPopup> popup) override {
    // Class and guild are read from the popup before the task starts, so the task carries plain
    // numbers and does not need the popup to stay open.
    if (popup) StartTask(TransitionWatchScene(popup->ClassNo(), popup->SelectGuildDataId()));
  }
  void OnMvpButtonClicked(const MatchList& match, int classNo) override {
    StartTask(TransitionToMvp(classNo, match.tournamentGuildDataA.guildDataId));
  }

 private:
  void OnCreate() override {
    BgmManager::LoadBgmVozTournament();
    BgmManager::PlayBgmVozTournament();
    BaseController::OnCreate();
  }
  void OnStart() override { StartTask(Start()); }

  Routine Start();
  void Initialize(GetVozTournamentScheduleInfoRes res);
  void SetScheduleScrollView(int dateNum, float scrollPosY);
  void ShowNoMatches();
  Routine SetPos(float scrollPosY);
  // Reads the anchored y of the content, the same value that SetPos writes, so a saved place can
  // be restored as it was.
  InitialData PlaceOfReader() const {
    return {showDateNum, listParent->Content()->GetTransform().AnchoredPosition().y};
  }
  // Opens this same scene again with the present place, so Start fetches a new list and the player
  // lands on the same round and height.
  void Reload() { DoNotAddQueueDataTransitionSceneStart(SceneType::VozTournamentSchedule, PlaceOfReader()); }

  Routine TransitionWatchScene(int classNo, int guildDataId);
  Routine TransitionToMvp(int classNo, int guildDataIdA);
  void Tell(const std::string& message, Callback<> okAction = {}) {
    OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = message, .okAct = std::move(okAction)});
  }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Text, roundTiteText);
  WIRED(Text, startTimeText);
  WIRED(View::Common::PagerPrevArrowButton, pagerPrevArrowButton);
  WIRED(View::Common::PagerNextArrowButton, pagerNextArrowButton);
  WIRED(ScrollView, listParent);
  WIRED_TEMPLATE(VozTournamentScheduleDateCellView, dateCellView);
  WIRED(Text, noDataText);

  InitialData initData;
  GetVozTournamentScheduleInfoRes infoRes;
  // Server time at which the shown list was taken over. OnRealtimeButtonClicked compares a match's
  // start with it to tell whether the list has been overtaken.
  DateTime timeOfList;
  FlagDictionary flagDict;
  std::vector<Ref<VozTournamentScheduleDateCellView>> rows;
  int showDateNum{}, showMaxDateNum{};  // rounds by their place in the list
};
SCENE("VozTournamentSchedule", VozTournamentScheduleController);

Routine VozTournamentScheduleController::Start() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // After a failed request the error handler leads back, so the coroutine itself just has to stop.
  const auto leave = ShowErrors([this] { OnTransitionSceneBackStart(); });
  const auto answer = co_await VozMainScheduleApi::GetVozTournamentScheduleInfoApi({}, leave);
  if (!answer) co_return;
  flagDict = co_await GetFlagDictionary();
  Initialize(*answer);
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

// --- The rounds

void VozTournamentScheduleController::Initialize(GetVozTournamentScheduleInfoRes res) {
  infoRes = std::move(res);
  timeOfList = ServerTime::Now();
  // The size becomes an int before 1 is taken off, so an empty list gives -1 and not a huge
  // unsigned number; four rounds give 3.
  showMaxDateNum = static_cast<int>(infoRes.vozTournamentList.size()) - 1;
  // An initial value of -1 asks for the last round. Other values are taken as they are, and
  // SetScheduleScrollView checks their range.
  showDateNum = initData.initShowDateNum == -1 ? showMaxDateNum : initData.initShowDateNum;
  // A single round gives showMaxDateNum 0 and hides both arrows; from two rounds on they are
  // shown.
  for (SceneObject* arrow : {&pagerPrevArrowButton->GetObject(), &pagerNextArrowButton->GetObject()})
    arrow->SetActive(showMaxDateNum > 0);
  SetScheduleScrollView(showDateNum, initData.initScrollAncherPosY);
}

void VozTournamentScheduleController::SetScheduleScrollView(int dateNum, float scrollPosY) {
  const auto& rounds = infoRes.vozTournamentList;
  // Must come before the range check, which would return without a word for an empty list and
  // leave the player no message.
  if (rounds.empty()) return ShowNoMatches();
  // An index outside the list changes nothing on the screen: with three rounds, 0 to 2 pass and 3
  // does not.
  if (dateNum < 0 || dateNum >= std::ssize(rounds)) return;
  // These names bind by position, so their order has to follow the order of the members in the
  // round's type.
  const auto& [classNo, matchTime, matches] = rounds[static_cast<size_t>(dateNum)];
  // The rows of the round shown before go first, or the new ones would be added below them.
  DestroyCopies(rows);
  for (const MatchList& match : matches)
    rows.emplace_back(AddCopy(dateCellView, listParent->Content().Get()))
        ->SetScheduleDataInfo(match, flagDict, classNo);
  roundTiteText->SetText(VozTournamentScheduleConfig::GetRoundNameFromClassNum(classNo));
  // Looks for the earliest match, whatever the order of the list: starts at 20:00, 19:00 and 21:00
  // give 19:00. A round without matches yields end, which must not be dereferenced, and the label
  // becomes empty.
  const auto first = std::ranges::min_element(matches, {}, &MatchList::ConvertMatchTime);
  startTimeText->SetText(first == matches.end() ? "" : StartLabel(first->ConvertMatchTime(), true));
  StartTask(SetPos(scrollPosY));
}

void VozTournamentScheduleController::ShowNoMatches() {
  constexpr TextKey nothingToShow{51879}, match{20705};
  noDataText->SetText(nothingToShow(match()));
  noDataText->GetObject().SetActive(true);
  roundTiteText->GetObject().SetActive(false);
  Log::Error("vozTournamentList: null || length == 0");
}

// The new rows have their places by then.
Routine VozTournamentScheduleController::SetPos(float scrollPosY) {
  co_await NextFrame();
  co_await NextFrame();
  // Scrolling still under way would carry the content off again from the position set next.
  listParent->StopMovement();
  listParent->Content()->GetTransform().SetAnchoredPosition({0, scrollPosY});
}

// --- To a match

void VozTournamentScheduleController::OnRealtimeButtonClicked(const MatchList& match, int classNo) {
  // Who has waited here for the match finds its gates open.
  const DateTime start = match.ConvertMatchTime();
  // Reloads when the match is closed in this list but its start has passed since the list came.
  // With a list from 18:50 and a start at 19:00, a click at 19:05 reloads, while one at 18:55
  // shows the match's message. After the reload timeOfList lies past the start, so a match that is
  // still closed shows its message and does not reload again.
  if (!match.isEnable && timeOfList < start && start <= ServerTime::Now()) return Reload();
  if (!match.isEnable) return Tell(match.matchMessage);
  const int own = infoRes.selfGuildDataId;
  // An own id of 0 is ruled out first, so it cannot match a side whose id is 0 as well. Members of
  // either side go straight to their own guild's view; everyone else picks a side in the popup.
  if (own != 0 && (own == match.tournamentGuildDataA.guildDataId || own == match.tournamentGuildDataB.guildDataId)) {
    StartTask(TransitionWatchScene(classNo, own));
    return;
  }
  OnShowPopup(VozTournamentSelectMainGuildPopup::PopupName,
              VozTournamentSelectMainGuildPopup::InitData{match, flagDict, classNo, infoRes.watchingMessage});
}

Routine VozTournamentScheduleController::TransitionWatchScene(int classNo, int guildDataId) {
  const auto answer =
      co_await VozMainScheduleApi::GetVozTournamentWatchingInfoApi({classNo, guildDataId}, {}, ShowErrors());
  if (!answer) co_return;
  // The answer decides here and not the list, which may have grown old on the screen. Pressing OK
  // then fetches a new one.
  if (!answer->isWatchingTime) {
    constexpr TextKey WATCHING_TIME_OVER_TEXT_FORMAT{52338};
    co_return Tell(WATCHING_TIME_OVER_TEXT_FORMAT(), [this] { Reload(); });
  }
  SpectateInitialData battle{.battleNum = answer->battleNum,
                             .gvgDataId = answer->gvgDataId,
                             .ownGuildId = guildDataId,
                             .gvgPlayType = GvgPlayType::DelayPlay,
                             .isVOZTournament = true,
                             .isGvgPlayer = answer->isGvgPlayer};
  // The battle counts shards from one lower than the answer does, so 1 becomes 0.
  battle.firestoreShardId = answer->firestoreShardId - 1;
  // The place is saved after both checks, so a failed or late request leaves the stored one
  // untouched.
  UpdateCurrentInitialData(PlaceOfReader());
  GvgBattle::WatchVozBattle(*this, battle);
}

// Finds the battle by class and guild A's id, and opens the award with the two battle ids from the
// answer. Without an answer the player stays on this screen.
Routine VozTournamentScheduleController::TransitionToMvp(int classNo, int guildDataIdA) {
  const auto answer =
      co_await VozMainScheduleApi::GetVozTournamentMvpInfoApi({classNo, guildDataIdA}, {}, ShowErrors());
  if (!answer) co_return;
  UpdateCurrentInitialData(PlaceOfReader());
  OnTransitionSceneStart("VozMvpAward", VozMvpAward::VozMvpAwardInitialData{.battleNum = answer->battleNum,
                                                                            .gvgDataId = answer->gvgDataId});
}

}  // namespace Varek::Controller::VozTournamentSchedule
