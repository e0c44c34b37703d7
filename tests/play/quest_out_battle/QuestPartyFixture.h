/*
 * Carries a player from a quest's stand-by through stories and battle to its result and out again.
 * A whole walk is OpenStandBy, StartQuest, WinBattleOnScreen, ReadFirstPage and LeaveResult, in
 * that order; OpenResultOf enters at the result. The loops look at which button can be tapped
 * instead of counting steps, since the number of stories and announcements varies.
 */
#pragma once
#include "game/event_handler/quest_out_battle/QuestResultInitialData.h"
#include "game/event_handler/quest_out_battle/QuestUnitStandByInitialData.h"
#include "game/model/user/UserModel.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/QuestBattles.h"
#include "standin/quest/Quests.h"
#include "tests/play/quest_battle/BattleFixture.h"

namespace Play {

using Standin::UserDataOf;

// Walks from the stand-by to the result.
struct QuestPartyFixture : BattleFixture {
  void OpenStandBy(int stageId) {
    Start("QuestUnitStandBy", QuestUnitStandByInitialData{.questStageMstId = stageId});
    SeeThatPlayerCanGoOn();
  }

  // The player is strong enough for that stage of the story, and has cleared those before it.
  void OpenRoadTo(int stageId) {
    // OpenRoadTo(10) clears stages 1 to 9 with their missions and leaves 10 itself open.
    OnServer([&](Player& ann) {
      UserDataOf(ann).level = 30;
      for (int earlier = 1; earlier < stageId; earlier++) Standin::SetCleared(ann, {earlier}, true);
    });
  }

  // Of a battle that was won on the server alone.
  void OpenResultOf(int stageId) {
    int questDataId = 0;
    OnServer([&](Player& ann) { questDataId = WinBattle(ann, stageId); });
    Start("QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = stageId});
  }

  void StartQuest() {
    Tap("startOnButton");
    ReachBattle();
  }

  // A story on the way is skipped.
  void SkipStoriesUntil(const std::string& scene) {
    // The scene is checked first, so nothing is tapped once it is reached. An OK goes before a
    // skip, as a message may lie over the story.
    while (true) {
      WaitUntil(scene, [&] { return CurrentScreen() == scene || CanTap("skipButton") || CanTap("okBtn"); });
      if (CurrentScreen() == scene) return;
      Tap(CanTap("okBtn") ? "okBtn" : "skipButton");
    }
  }
  void ReachBattle() { SkipStoriesUntil("QuestBattleController"); }

  void WinBattleOnScreen() {
    SeeFighting();
    // Made for battles of three waves.
    WinWave();
    WinWave();
    KillEnemies();
    SkipStoriesUntil("QuestResult");
  }

  // Closes the announcements until the boxes open.
  void ReadFirstPage() {
    // Stops at the first page without tapping its OK, so that a test can look at it.
    SkipStoryUntil("the result", [] { return CurrentScreen() == "QuestResult"; });
    SeeScreen("QuestResult");
    while (true) {
      WaitUntil("a button of the result", [&] { return CanTap("okButton") || CanTap("closeButton"); });
      if (!CanTap("closeButton")) return;
      Shot("announcement");
      Tap("closeButton");
    }
  }

  void LeaveResult() {
    while (true) {
      WaitUntil("the result's OK or its end", [] { return CurrentScreen() != "QuestResult" || CanTap("okButton"); });
      if (CurrentScreen() != "QuestResult") return;
      Tap("okButton");
    }
  }

  // The row comes from the server's own list, so the event has to be in it.
  void TapEventInList(int questAreaMstId) {
    const auto events =
        CallAs<GetEventAreaListRes>(uuid, QuestOutBattleApi::GetVarekEventAreaList.url, BriscEmptyReq());
    const auto row = std::ranges::find(events.eventAreaList, questAreaMstId, &EventAreaListRecord::questAreaMstId);
    Tap(fmt::format("eventQuestScrollView/list#{}/questEventSelectButton", row - events.eventAreaList.begin()));
  }

  // Of all events, or of one.
  void EndEvents(int questAreaMstId = 0) {
    OnServer([=](Player& ann) {
      for (const auto& schedule : ann.world.Master().All<Data::Mst::QuestScheduleMstRecord>())
        if (questAreaMstId == 0 || schedule.questAreaMstId == questAreaMstId)
          const_cast<DateTime&>(schedule.endDate) = DateTime(2021, 1, 1);
    });
  }

  // The value is copied out, hence the decayed type, which must be default-constructible.
  template <class Read>
  auto FromServer(Read read) {
    std::decay_t<std::invoke_result_t<Read, Player&>> value{};
    OnServer([&](Player& ann) { value = read(ann); });
    return value;
  }
};

}  // namespace Play
