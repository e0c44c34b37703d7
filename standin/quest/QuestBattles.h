#pragma once
#include "game/data/quest_battle/QuestBattleTypes.h"
#include "standin/World.h"

// What the rest of the server learns of the quest battles, which are fought in standin/quest_battle/. A battle gives
// nothing: its rewards are the result's to give.
//
//   const BattleOutcome outcome = OutcomeOf(player, request.questDataId);
//   if (outcome.IsWin()) BookClear(player, outcome.questStageMstId, outcome.missionsMet, result);
namespace Standin {

constexpr int noSuchBattle = 12'060, battleIsOpen = 12'061, cannotJoinBattle = 12'062, battleIsNotOver = 12'063;

// A chest with what is in it; treasureType is a QuestRewardType.
struct Treasure {
  int treasureType{}, objectType{}, objectId{}, num{};

  RECORD(Treasure, treasureType, objectType, objectId, num)
};

struct PartyMember {
  int userId{};
  bool isPlayer{};  // also a sample player; otherwise a support member
  std::string name;
  int memberRank{}, level{}, characterMstId{}, cardMstId{}, totalPower{};
};

struct BattleSummary {
  int questDataId{}, battleNum{}, questStageMstId{}, hostUserId{}, joinStatus{};
  int currentWaveNum{}, totalWaveNum{};
  Engine::DateTime createdTime, endTime;  // of the time limit
  std::vector<PartyMember> party;         // by rank, without players who have retired
};

struct BattleOutcome : BattleSummary {
  Varek::Data::QuestBattle::QuestBattleResultType result{};  // Lose for a player who has retired
  int deckDataId{}, characterDataId{};                       // that this player has fought with
  int seconds{};
  std::vector<Treasure> treasures;  // the same for each player
  std::vector<int> missionsMet;     // of the stage's, whether they were cleared before or not
  bool isWantedDefeat{};            // the story wants this battle lost: the stage counts as cleared

  bool IsWin() const { return result == Varek::Data::QuestBattle::QuestBattleResultType::Win; }
};

// Throws ApiError for a battle that the player has not fought, or has not ended. It is known until its time is up, and
// the player's last one for ever. No two battles have one questDataId.
BattleOutcome OutcomeOf(Player& player, int questDataId);

// The chests of a stage that is skipped.
std::vector<Treasure> DrawTreasures(World& world, int questStageMstId, unsigned seed);

// The battles of others that are open to the player. Those with players in them come first, the latest on top, so that
// who plays together needn't search. The stage of one may still be locked for him; only the others can be joined.
std::vector<BattleSummary> BattlesOfOthers(Player& player);
std::vector<BattleSummary> JoinableBattles(Player& player);

// The stage of the battle that the player has to go back to, or 0.
int OpenBattleStageOf(Player& player);
bool IsInRaid(Player& player);
// True once after a battle was lost in the player's absence.
bool TakeLostBattle(Player& player);
// The questDataId of the player's last battle if that was lost and shouldn't have been, otherwise 0. Who has given up
// was not beaten.
int LastDefeatOf(Player& player);
// Ends the player's part in the battle that is open, if there is one.
void RetireFromBattle(Player& player);

// For tests: the player has started this stage with the current deck, has won it, and has finalized it. Gives the
// questDataId.
int WinBattle(Player& player, int questStageMstId);

}  // namespace Standin
