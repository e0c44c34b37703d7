/*
 * Runs a recorded battle against one clock, the controller's nowGvgReplayTime, and hands each
 * entry to the battle's client when that clock reaches it. Start sets the clock and launches one
 * timer, which moves it, and two feeds, which look at it each frame. The feeds walk the
 * controller's lists, which may grow meanwhile, and end only once the matching completion flag is
 * set. The chapter marks of a replay are worked out apart from this, in one pass over the finished
 * list of situations.
 */
#include "game/controller/gvg_battle/GvgBattlePlayback.h"

#include "engine/core/Time.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/gvg_battle/GvgBattleFsmBase.h"
#include "game/net/config/FeatureSections.h"
#include "game/net/gvg_battle/GvgReplayRecords.h"

namespace Varek::Controller::GvgBattle {

namespace {

using Data::GvgBattle::ChapterType;
using Data::GvgBattle::GvgBattleStartArtData;
using Data::GvgBattle::GvgBattleUltimateArtStatusType;
using Net::Http::GvgBattleReplay::GvgBattleHistoryDataListRes;
using Net::Http::GvgBattleReplay::ReplayGvgSituationHistoryRes;

// Only arts and sieges are moved: an art recorded at 21:03:30 is marked at 21:03:26. The marks for
// a god and for the remaining time stay where they are.
constexpr int beforeAnEvent = 4;  // seconds, so that the player sees it begin

// On the device's clock. None for what can't be played.
std::optional<DateTime> TimeOf(const ReplayGvgSituationHistoryRes& entry) {
  const auto& situation = entry.scheduleDataList.gvgSituationHistory;
  if (!situation || !situation->general) return {};
  return situation->general->ConvertedTime();
}
std::optional<DateTime> TimeOf(const GvgBattleHistoryDataListRes& entry) {
  // FeedActs reads entry.history without a check of its own and relies on this one.
  if (!entry.history) return {};
  return entry.ConvertedTime();
}

// Hands on the entries from startTime on, in their order and at most one a frame, each when the clock has reached it.
// Waits for more while the list isn't complete.
template <class Entry, class HandOn>
Routine Feed(Ptr<std::vector<Entry>> list, DateTime startTime, const DateTime& now, const bool& isComplete,
             HandOn handOn) {
  // Stays true once set, so an entry recorded out of order isn't lost. From 100 on, with entries
  // at 90, 105 and 98, the first is skipped, the second waits for 105 and the third follows a
  // frame later.
  bool hasBegun = false;
  // An index, because an append may move the vector's storage and leave an iterator dangling.
  // isComplete is a reference and is read anew each round.
  for (size_t next = 0; next < list->size() || !isComplete;) {
    if (next < list->size()) {
      const auto time = TimeOf((*list)[next]);
      hasBegun = hasBegun || (time && *time >= startTime);
      if (!time || !hasBegun) {
        // Skipping doesn't wait for a frame, so a start far into a long list costs no delay.
        next++;
        continue;
      }
      // An entry that isn't due keeps its place and holds back those behind it. Three with the
      // same time take three frames.
      if (*time <= now) handOn((*list)[next++]);
    }
    co_await NextFrame();
  }
}

}  // namespace

// The tasks of an earlier Start must end first: two replay timers would move the clock at double
// speed, and old feeds would hand on entries a second time.
void GvgBattlePlayback::Start(DateTime startTime, bool isReplay) {
  StopAllTasks();
  const auto screen = Controller();
  // Set before the feeds begin, since they compare with this clock from their first round.
  screen->nowGvgReplayTime = startTime;
  StartTask(isReplay ? ReplayTimer() : DelayPlayTimer());
  if (isReplay) StartTask(CreateChapters());
  StartTask(FeedSituations(startTime));
  StartTask(FeedActs(startTime));
}

Routine GvgBattlePlayback::ReplayTimer() {
  const auto screen = Controller();
  screen->uiManager->replayBar->isOperationNow = false;
  while (true) {
    co_await NextFrame();
    // The step is the scaled frame time, which is how Pause stops this clock.
    screen->nowGvgReplayTime = screen->nowGvgReplayTime.AddSeconds(Time::Delta());
    screen->uiManager->replayBar->UpdateSeekBarView();
  }
}

// Takes the time from the server in each frame instead of adding up steps, so neither a pause nor
// slow frames move it. With a delay of 60 seconds, 21:10:00 gives 21:09:00. Start's own time then
// matters only as the point from which the feeds hand on.
Routine GvgBattlePlayback::DelayPlayTimer() {
  const int delay = LoadedConfig::Get<Net::Http::Config::VOZQualifierConfig>().battleDelayTime;
  while (true) {
    Controller()->nowGvgReplayTime = ServerTime::Now().AddSeconds(-delay);
    co_await NextFrame();
  }
}

// The last situation of a replay comes twice: it is the only one for whoever begins behind it.
Routine GvgBattlePlayback::FeedSituations(DateTime startTime) {
  const auto screen = Controller();
  const auto handOn = [](const ReplayGvgSituationHistoryRes& entry) {
    GvgBattleSocketClient::Instance()->OnGvgSystemScheduleInfoForReplay(entry.scheduleDataList);
  };
  const auto list = screen->situationHistoryList;
  // Feed keeps references to the clock and the flag, so they must be the controller's own members;
  // a copy would never change and the wait would never end.
  co_await Feed(list, startTime, screen->nowGvgReplayTime, screen->isCompleteGvgSituation, handOn);
  if (!list->empty()) handOn(list->back());
}

Routine GvgBattlePlayback::FeedActs(DateTime startTime) {
  const auto screen = Controller();
  const auto handOn = [](const GvgBattleHistoryDataListRes& entry) {
    GvgBattleSocketClient::Instance()->OnUserAct({.influence = entry.history->historyData});
  };
  co_await Feed(screen->historyDataList, startTime, screen->nowGvgReplayTime, screen->isCompleteGvgHistory, handOn);
}

// Feeds keep their place while the clock stands. The scale isn't this component's own, so whatever
// else runs on scaled time stops as well.
void GvgBattlePlayback::Pause(bool value) {
  isPause = value;
  Time::SetScale(value ? 0 : 1);
}

// --- Chapters

Routine GvgBattlePlayback::CreateChapters() {
  const auto screen = Controller();
  // ChaptersOf walks the list just once, so marks of situations read later would be missing.
  co_await Until([screen] { return screen->isCompleteGvgSituation; });
  const auto battle = CurrentBattle();
  screen->uiManager->replayBar->CreateChapters(
      ChaptersOf(*screen->situationHistoryList, battle.StartTime(), battle.OwnGuildDataId()),
      screen->SpectateInitData()->selectedDisplayChapterType);
}

// The marks aren't sorted by time: first the start, then the remaining minutes, then the events in
// the order of the list. Without an entry that has a time there are none.
std::vector<GvgBattlePlayback::GvgReplayChapter> GvgBattlePlayback::ChaptersOf(const Situations& situations,
                                                                               DateTime battleStart, int ownGuildId) {
  using enum ChapterType;
  // Minutes gone, paired with minutes left, which add up to a battle of 20.
  constexpr std::pair<int, ChapterType> minutes[] = {
      {5, TimeRemaining15}, {10, TimeRemaining10}, {15, TimeRemaining5}, {17, TimeRemaining3}, {19, TimeRemaining1}};
  std::vector<GvgReplayChapter> chapters;
  const auto first = std::ranges::find_if(situations, [](const auto& entry) { return TimeOf(entry).has_value(); });
  if (first == situations.end()) return chapters;

  // Marks before the recording's first situation are left out, as there is nothing to play. For a
  // battle at 21:00:00 recorded from 21:07:00, start is 20:59:59, the marks for the start and for
  // 15 minutes (21:04:59) fall away, and the first is that for 10 minutes at 21:09:59.
  const DateTime start = battleStart.AddSeconds(-1), beginning = *TimeOf(*first);
  if (start > beginning) chapters.emplace_back(BattleStart, start);
  for (const auto& [minute, type] : minutes)
    if (const DateTime time = start + TimeSpan(0, minute, 0); beginning <= time) chapters.emplace_back(type, time);

  // Situations repeat what still holds, so a mark is set only where a value differs from the one
  // before.
  int lastOwnArt = 0, lastEnemyArt = 0, lastMode = 0;
  auto lastStatus = GvgBattleUltimateArtStatusType::OutTime;
  for (const auto& entry : situations) {
    const auto time = TimeOf(entry);
    if (!time) continue;
    const DateTime before = time->AddSeconds(-beforeAnEvent);
    const auto& situation = entry.scheduleDataList.gvgSituationHistory;
    for (const auto& art : entry.scheduleDataList.artHistory.value_or(GvgBattleStartArtData()).artInfluence) {
      const bool isOwn = art.guildDataId == ownGuildId;
      // Each side has its own memory: arts 7, 7, 9 of one guild give two marks, whatever the other
      // guild does in between.
      if (std::exchange(isOwn ? lastOwnArt : lastEnemyArt, art.artMstId) == art.artMstId) continue;
      chapters.emplace_back(isOwn ? LhsArt : RhsArt, before).artMstId = art.artMstId;
    }
    if (situation->ultimateArt) {
      const auto status = situation->ultimateArt->Status();
      // The exchange stands first so that each status is remembered, also one that gives no mark.
      if (std::exchange(lastStatus, status) != status && status == GvgBattleUltimateArtStatusType::PreEffect)
        chapters.emplace_back(UltimateArt, *time);
    }
    if (situation->gvgData) {
      const int mode = situation->gvgData->siegeMode;
      const bool isSiege =
          mode == static_cast<int>(GvgBattleSiegeMode::Siege) || mode == static_cast<int>(GvgBattleSiegeMode::Recovery);
      // Going straight from siege to recovery gives a second mark. Without siege data the mark
      // goes to the right side.
      if (std::exchange(lastMode, mode) != mode && isSiege)
        chapters.emplace_back(situation->siege && situation->siege->guildDataId == ownGuildId ? LhsSiege : RhsSiege,
                              before);
    }
  }
  return chapters;
}

}  // namespace Varek::Controller::GvgBattle
