#pragma once
#include "standin/quest_battle/Battle.h"

namespace Standin::QuestBattle {

// Plays a battle to its end on automatic play, as a client would that never continues, and hands each situation over.
inline void PlayOut(Battle& battle, MasterData& master, auto hear) {
  Fighter& host = battle.party.front();
  host.isAuto = host.isConnected = true;
  battle.continueCount = 0;
  for (Moment moment{battle, master, battle.createdTime}; !battle.IsOver(); moment.now = moment.now.AddSeconds(1)) {
    StartWave(moment, battle.WaveMstId());
    Advance(moment);
    hear(Situation(moment));
    if (battle.Is(QuestBattleStatus::WaveClear)) ClearWave(moment, host, battle.WaveMstId());
    const auto isUsed = [](const BattleCard& card) { return card.status == static_cast<int>(StatusType::Dead); };
    if (host.Fights() && host.questSp >= rules.reloadSp && std::ranges::all_of(host.cards, isUsed))
      ReloadDeck(battle, host);
  }
}

}  // namespace Standin::QuestBattle
