#pragma once
#include "game/data/guild/GuildDataRecord.h"
#include "standin/World.h"

// The days of a month on which a player has fought for a guild; each brings the reward of its number.
namespace Standin {

// Once for each battle that the player was in, by when it began; a second one on the same day counts for nothing.
void CountBattleDay(Player& player, Engine::DateTime battleTime);

// Who was in the finals of a tournament gets larger rewards in the two months after them.
void RememberFinals(Player& player, Engine::DateTime day);

// Of this month, with what the next day will bring; 0: nothing more.
Varek::GvgLoginBonusDataRecord BattleDaysOf(Player& player);
int64_t NextBattleDayReward(Player& player);

}  // namespace Standin
