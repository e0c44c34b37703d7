#pragma once
#include "game/data/quest_out_battle/QuestStoredRecords.h"
#include "game/model/relation_ship/RelationShipTypes.h"
#include "standin/World.h"

// Who follows whom. Two who follow each other are friends. Sample players and support members never decide anything:
// those that follow a player do so from the start.
namespace Standin {

// Kept for both, as far as they have an account: player.One<Relations>().
struct Relations {
  std::vector<int> follows, followers;  // user ids

  RECORD(Relations, follows, followers)
};

// Outside a battle a support member is known by this and their job's id.
constexpr int supportUserIds = 2'500'000;
constexpr int tooManyFollows = 12'080;

Varek::RelationShipEnum RelationOf(Player& player, int userId);
bool AreFriends(Player& player, int userId);
bool AreGuildMates(Player& player, int userId);
// Throws ApiError for the player's own id, an unknown one, and one too many.
void Follow(Player& player, int userId);
void Unfollow(Player& player, int userId);

// Somebody as the player's lists show them; none for an unknown id.
std::optional<Varek::QuestFriendRecord> FriendRecordOf(Player& player, int userId);

}  // namespace Standin
