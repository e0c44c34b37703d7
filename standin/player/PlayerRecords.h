#pragma once
#include "game/data/card/CardDataRecord.h"
#include "game/data/character/CharacterDataRecord.h"
#include "game/data/item/ItemDataRecord.h"
#include "game/data/present_box/PresentBoxDataRecord.h"
#include "game/data/user/UserDataRecord.h"
#include "standin/World.h"

// What several calls have to do with.
namespace Standin {

// The ids by which players know each other are their user ids above this.
constexpr int firstPlayerId = 100'000'000;

// The player's own row, with its numbers and times.
Varek::Data::User::UserDataRecord& UserDataOf(Player& player);

// The player of that uuid; one whom the server didn't know has played before and is past the tutorial.
Player& ReturningPlayer(World& world, const std::string& uuid);

// What the player owns. Ask these, and not player.All: the first call hands a new player what they begin with. Giving
// or removing something makes references into its list invalid.
std::vector<Varek::Data::Card::CardDataRecord>& CardsOf(Player& player);
std::vector<Varek::Data::Character::CharacterDataRecord>& JobsOf(Player& player);
std::vector<Varek::Data::Item::ItemDataRecord>& ItemsOf(Player& player);

// Gives any reward as far as the player's limits let it through: card places, an item's most, the most gold.
//
//   const Given given = GiveObject(player, reward.objectType, reward.objectId, reward.num);
//   if (given.keptBack) PutPresent(player, reward.objectType, reward.objectId, given.keptBack, "From a quest");
struct Given {
  int keptBack{};  // how many were not given; of a reward set, only whole sets are
  bool isNew{};    // a card, job, item or title that the player has never had
  int crystals{};  // given in place of jobs and units that the player had already
};
Given GiveObject(Player& player, int objectType, int objectId, int num);
// How many of these GiveObject would give now.
int RoomFor(Player& player, int objectType, int objectId, int num);
// The box with its history. The first call puts in what a new player finds there.
std::vector<Varek::Data::PresentBox::PresentBoxDataRecord>& PresentsOf(Player& player);
// Without a deadline the present waits for ever.
void PutPresent(Player& player, int objectType, int objectId, int num, const std::string& comment,
                Engine::DateTime deadline = {});

// These two also enter it in the collection. A card is given whether or not there is a place for it; a job that the
// player has stays as it is.
Varek::Data::Card::CardDataRecord& GiveCard(Player& player, int cardMstId, int level = 1, int limitBreakCount = 0);
Varek::Data::Character::CharacterDataRecord& GiveJob(Player& player, int characterMstId);
Varek::Data::Character::CharacterDataRecord* FindJob(Player& player, int characterMstId);
// Works out all that follows from a card's master, level, experience, limit breaks and added points.
void RefreshCard(World& world, Varek::Data::Card::CardDataRecord& card);
// After a card has evolved or broken a limit.
void Collect(Player& player, const Varek::Data::Card::CardDataRecord& card);

int CountOf(Player& player, int itemMstId);
// The holding afterwards. Taking more than there is changes nothing and throws ApiError.
Varek::Data::Item::ItemDataRecord TakeItem(Player& player, int itemMstId, int num);

// Experience counts within a level; these raise levels up to the cap. A player's new level refills the stamina.
void GiveExp(Player& player, int exp);
void GiveJobExp(World& world, Varek::Data::Character::CharacterDataRecord& job, int exp);
// The player's stamina, with what has recovered by now: to be read, spent or added to.
int& StaminaOf(Player& player);

// Which version of the legal documents holds (world.config), or was agreed to (a player).
struct LegalDocuments {
  int version = 0;
  RECORD(LegalDocuments, version)
};

}  // namespace Standin
