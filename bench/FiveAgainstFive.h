/*
 * Steers a quest battle by changing the player on the servers directly and playing frames until
 * the client has followed. EnterBattle comes first; the other two then work on the battle it has
 * started.
 */
#pragma once
#include "bench/WholeGame.h"
#include "game/controller/quest_battle/QuestBattleFsmBase.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/user/UserModel.h"
#include "standin/quest/Quests.h"
#include "standin/quest_battle/Battle.h"

// The way from the title over the home screen into a battle of five against five.
namespace Bench {

constexpr int stageOfFive = 8;

// The player is found by the client's own user id and must exist on the servers, as the result is
// dereferenced unchecked.
inline void OnServer(const std::function<void(Standin::Player&)>& change) {
  Servers().Run([&](Standin::World& world) { change(*world.Find(UserModelRepository::GetOwn()->userId)); });
}

inline void OpenStageOfFive() {
  OnServer([](Standin::Player& player) {
    // Clears stages 1 to 7 and leaves 8 itself uncleared.
    for (int stage = 1; stage < stageOfFive; stage++) Standin::SetCleared(player, {stage});
  });
}

// Gives the seconds from the server's description of the battle to the lifted mask.
inline double EnterBattle() {
  OpenStageOfFive();
  BaseController::Instance()->OnTransitionSceneStart("QuestBattleController",
                                                     QuestBattleInitialData{.questStageMstId = stageOfFive});
  // The scene change up to this request is not part of the measured time.
  PlayUntil([] { return !Servers().requests.All("*/quest_battle/get_info").empty(); });
  const auto described = Clock::now();
  PlayUntil([] { return !IEventMask::Instance()->CheckIsMask(MaskType::Tips); });
  return SecondsSince(described);
}

// On automatic play, and nobody can fall.
inline void FightForEver() {
  OnServer([](Standin::Player& player) {
    auto& battle = *Standin::QuestBattle::LastBattleOf(player);
    for (auto* side : {&battle.party, &battle.enemies})
      for (auto& each : *side) each.hp = each.maxHp = 9'000'000;
  });
  // The cast throws while another controller is the current one.
  dynamic_cast<QuestBattleController&>(*BaseController::Instance()).OnChangeAiMode();
}

// Does nothing without a battle or once all enemies are down, so a repeated call doesn't settle
// the same defeat twice.
inline void DefeatEnemies() {
  using namespace Standin::QuestBattle;
  OnServer([](Standin::Player& player) {
    if (!BattleOf(player)) return;
    Moment moment{*BattleOf(player), player.world.Master(), player.world.Now()};
    if (std::ranges::none_of(moment.battle.enemies, &Fighter::hp)) return;
    for (Fighter& each : moment.battle.enemies)
      while (each.hp > 0) Wound(moment, each, each.hp, moment.systemAiAct.modeChangeMember);
    // Comes after the last wound and before the push, so that what is pushed is the settled
    // moment.
    Settle(moment);
    PushSituation(player.world, moment);
  });
}

}  // namespace Bench
