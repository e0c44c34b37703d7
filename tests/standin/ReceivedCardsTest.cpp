/*
 * Checks what becomes of rewards when a player receives them: whether a card is locked, sold or
 * stored, what a reward is called, and when a guild title is held back. The card tests go through
 * Receive, which puts a present into the box and has the server's handler hand it out, after the
 * player's settings were changed directly in the World.
 */
#include "game/config/ObjectType.h"
#include "game/data/present_box/PresentBoxDataRecord.h"
#include "game/data/storage/CardStorageDataRecord.h"
#include "game/net/config/ConfigApi.h"
#include "game/net/present_box/PresentBoxApi.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/RewardNames.h"
#include "standin/server/Handler.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using Net::Http::Config::GetPushNotificationConfigRes;
using namespace Net::Http::PresentBox;

static constexpr int whistle = 101, gongBeater = 120;

static void Receive(Player& player, int cardMstId, bool toStorage = false) {
  // Called for its effect: the presents of the beginning must be in the box first, so that the one
  // put next is the last and back() finds it.
  PresentsOf(player);  // with those of the beginning
  PutPresent(player, static_cast<int>(ObjectType::Card), cardMstId, 1, "Found");
  const ReceivePresentReq request{.sendCardStorageFlag = toStorage,
                                  .presentDataId = {PresentsOf(player).back().presentDataId}};
  Handler::Find(PresentBoxApi::GainPresentUrl)->Answer(Engine::Pack(request), player);
}

TEST_F(StandinFixture, OfARareCardTheFirstCopyComesLockedUnlessThatIsSwitchedOff) {
  server.Run([](World& world) {
    for (const bool isOn : {true, false}) {
      // Two players, so that each gets a first copy of the rare card, one with the lock switched
      // on and one with it off.
      Player& player = world.FindOrAdd(isOn ? "ann" : "bob");
      player.One<GetPushNotificationConfigRes>().isAutoCardProtect = isOn;
      Receive(player, whistle);
      EXPECT_FALSE(CardsOf(player).back().isProtect);
      // The first copy goes to the storage, and is locked there as the setting says.
      Receive(player, gongBeater, true);
      EXPECT_EQ(player.All<Data::Storage::CardStorageDataRecord>().back().isProtect, isOn);
      Receive(player, gongBeater);
      EXPECT_FALSE(CardsOf(player).back().isProtect) << "it may break a limit of the first";
    }
  });
}

TEST_F(StandinFixture, CommonWeaponsAreSoldOnReceiptWhenThatIsSwitchedOn) {
  server.Run([](World& world) {
    Player& ann = world.FindOrAdd("ann");
    // Receives a card and returns how many cards were added and whether the money grew. The count
    // is unsigned, so it relies on the number of cards not falling.
    const auto change = [&](int cardMstId, bool toStorage = false) {
      const size_t cards = CardsOf(ann).size();
      const int money = UserDataOf(ann).money;
      Receive(ann, cardMstId, toStorage);
      return std::pair(CardsOf(ann).size() - cards, UserDataOf(ann).money > money);
    };
    // A stored card looks like neither of the others: the card list does not grow, and no money
    // comes in.
    const std::pair kept(size_t(1), false), sold(size_t(0), true), stored(size_t(0), false);
    // Before the setting is switched on, the same card is kept.
    EXPECT_EQ(change(whistle), kept);
    ann.One<GetPushNotificationConfigRes>().isGainPresentAutoSale = true;
    EXPECT_EQ(change(whistle), sold);
    // The rare card is kept in spite of the setting, and so is the common one below when it goes
    // to the storage.
    EXPECT_EQ(change(gongBeater), kept);
    EXPECT_EQ(change(whistle, true), stored);
  });
}

// Whatever was no card, item or crystal was "Gold".
TEST_F(StandinFixture, RewardsAreCalledByTheirNames) {
  server.Run([](World& world) {
    // The first row names the tuple type, from which the braces of the others are read.
    for (const auto& [type, id, name] : {std::tuple(5, 0, "Gold"),
                                         {14, 0, "Magic Crystals"},
                                         {19, 3, "Oriel, Novice"},
                                         {20, 1, "Item set"},
                                         {21, 1, "Tibb, Night Poacher"},
                                         {101, 1, "Keeper of a Lantern"},
                                         {204, 2, "The Flying Feast"}})
      EXPECT_EQ(NameOfReward(world, type, id), name);
  });
}

TEST_F(StandinFixture, AGuildsTitleIsKeptBackFromWhoHasNoGuild) {
  server.Run([](World& world) {
    constexpr int title = static_cast<int>(ObjectType::typeGuildTitle), laureate = 11, openDoor = 2;
    Player& ann = world.FindOrAdd("ann");
    // Without a guild the one title is counted as kept back; after the admission nothing is, and
    // the title stands in the guild's list, not the player's.
    EXPECT_EQ(GiveObject(ann, title, laureate, 1).keptBack, 1);
    Admit(world, *FindGuild(world, openDoor), ann.account.userId);
    EXPECT_EQ(GiveObject(ann, title, laureate, 1).keptBack, 0);
    EXPECT_EQ(GuildOf(ann)->titles.back().guildTitleMstId, laureate);
  });
}

}  // namespace Standin
