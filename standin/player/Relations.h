#pragma once
#include "game/data/quest_out_battle/QuestStoredRecords.h"
#include "game/data/relation_ship/RelationShipRecords.h"
#include "game/model/relation_ship/RelationShipTypes.h"
#include "standin/World.h"

// Who follows whom. Two who follow each other are friends. Most sample players follow back some minutes later; support
// members never decide anything.
namespace Standin {

// Kept for both, as far as they have an account: player.One<Relations>().
struct Relations {
  std::vector<int> follows, followers, blocks;  // user ids

  RECORD(Relations, follows, followers, blocks)
};

constexpr int tooManyFollows = 12'080;
constexpr int maxFollowers = 300, maxBlocks = 20;

Varek::RelationShipEnum RelationOf(Player& player, int userId);
Varek::RelationShipEnum RelationBack(Player& player, int userId);  // of the other to the player
bool AreFriends(Player& player, int userId);
bool AreGuildMates(Player& player, int userId);

// These throw ApiError for the player's own id and an unknown one, for one too many, and for what a block forbids.
void Follow(Player& player, int userId);
void Block(Player& player, int userId);  // ends both follows
// Ends what the player does, or else what the other one does.
void Unfollow(Player& player, int userId);
void Unblock(Player& player, int userId);

void NoteAccess(Player& player);            // with each call: others see who plays
std::string InWords(Engine::TimeSpan ago);  // when somebody was last seen
// Somebody as the player's lists show them; none for an unknown id.
std::optional<Varek::QuestFriendRecord> FriendRecordOf(Player& player, int userId);
std::optional<Varek::RelationShipRecord> RelationRecordOf(Player& player, int userId);

// A number of five digits by which somebody finds the player for a day.
int IssuePassNumber(Player& player);
int FindByPassNumber(World& world, int passNumber);  // a user id; 0 for a number that isn't valid
// Players of about the same rank who have nothing to do with this one yet.
std::vector<int> RecommendedFor(Player& player);

}  // namespace Standin
