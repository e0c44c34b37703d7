#pragma once
#include "game/net/quest_out_battle/QuestOutBattleRecords.h"
#include "standin/World.h"

namespace Standin {

// What the battle has brought to the player, who gets it with the first call. Throws ApiError where OutcomeOf does.
Varek::GetResultRes PayBattle(Player& player, int questDataId);
// Between a battle and its result comes a story. Who leaves it there is paid with the next login or battle.
void AwaitResult(Player& player, int questDataId);
void PayAwaitedResult(Player& player);
// The last movie of an arc that ended so, for the home screen to play. Told once; 0: none.
int TakeMissedMovie(Player& player);

// Books a stage that has no battle, and gives what one would have brought. No result names that, so all but the
// experience goes to the presents, whose comment tells of that, too: "30 points at the Star Machine: EXP +12, rank 3".
void PayStage(Player& player, int questStageMstId, std::string comment);

}  // namespace Standin
