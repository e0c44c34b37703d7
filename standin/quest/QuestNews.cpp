/*
 * Sends push messages to players with a device token when an event area begins to run, or when an
 * area they opened with a key is about to close. A ticker does this at its first run in each new
 * minute. It compares the areas that run now with those kept in LastLook from the look before, and
 * takes the difference as what has begun. Whether a player is told still depends on what is open
 * to them.
 */
#include <algorithm>
#include <utility>

#include "game/data/quest_out_battle/QuestOutBattleTypes.h"
#include "standin/SampleTexts.h"
#include "standin/Sentences.h"
#include "standin/Ticker.h"
#include "standin/player/AllPlayers.h"
#include "standin/player/Notifications.h"
#include "standin/quest/Quests.h"

// What players who are away hear of events.
namespace Standin {

using namespace Varek;

namespace {

// Once a minute, as some events end with the last second of a day and go on with the next.
struct LastLook {
  DateTime minute;
  std::vector<int> runningAreas;
};

void Tell(Player& player, bool PushSwitches::* kind, int questAreaMstId, const std::string& words) {
  SendPushMessage(player, kind, Translated(player, AreaOf(player.world, questAreaMstId).name), words);
}

void TellWhatBegins(Player& player, const Data::Mst::QuestScheduleMstRecord& schedule) {
  const bool isSudden = QuestEventType(schedule.type) == QuestEventType::Daily;
  // The area may run and still be shut to this player, for instance behind a map that isn't
  // cleared, so each one is asked.
  if (IsAreaOpen(player, schedule.questAreaMstId))
    Tell(player, isSudden ? &PushSwitches::isGuerrillaNotification : &PushSwitches::isEventNotification,
         schedule.questAreaMstId, Sentence("It has begun."));
}

// Of what the player has opened with a key.
void TellWhatCloses(Player& player, DateTime minute) {
  for (const auto& opened : std::vector(player.All<LockQuestInfoRecord>())) {
    const auto* lock = KeyLockOf(player.world, opened.questAreaMstId);
    // The cast drops the seconds: with an end at 12:10:30, the look at 12:00 gives 10 and the one
    // at 12:01 gives 9, so only one look matches.
    const int minutesLeft = static_cast<int>((opened.endTime - minute).TotalMinutes());
    if (minutesLeft == 10 && lock && KeyStateOf(player, *lock).isOpen)
      Tell(player, &PushSwitches::isLockQuestOpen, opened.questAreaMstId, Sentence("It closes in ten minutes."));
  }
}

const Ticker everyMinute([](World& world) {
  const DateTime now = world.Now(), minute = now.Date() + TimeSpan(now.Hour(), now.Minute(), 0);
  LastLook& last = world.Derived<LastLook>();
  if (last.minute == minute) return;
  // Leaves the new minute and an empty list in last, which the loop below fills again.
  const LastLook before = std::exchange(last, {minute});
  std::vector<const Data::Mst::QuestScheduleMstRecord*> begun;
  for (const auto& area : world.Master().All<VarekQuestAreaMstRecord>()) {
    const auto* schedule = RunningSchedule(world, area.questAreaMstId);
    if (!schedule) continue;
    last.runningAreas.push_back(area.questAreaMstId);
    if (!std::ranges::count(before.runningAreas, area.questAreaMstId)) begun.push_back(schedule);
  }
  if (before.runningAreas.empty()) begun.clear();  // the server has only just started
  for (Player* player : AllPlayers(world)) {
    if (player->One<NotificationTarget>().deviceToken.empty()) continue;
    for (const auto* schedule : begun) TellWhatBegins(*player, *schedule);
    TellWhatCloses(*player, minute);
  }
});

}  // namespace

}  // namespace Standin
