/*
 * Plays two events in which tickets buy prizes, the gallery and the alley, inside the server's
 * world. The fixture's helpers send the requests a client would send, and the tests follow
 * tickets, presents and points from one answer to the next. A refusal arrives as an ApiError.
 * Steps within a test build on each other, because draws spend tickets, an unsettled box blocks
 * the next draw, and the clock only moves forward.
 */
#include "game/config/shooting_gacha/ShootingGachaDefine.h"
#include "game/data/mst/ItemMstRecords.h"
#include "game/model/item/ItemTypes.h"
#include "game/net/drell_shooting_gacha/DrellShootingGachaApi.h"
#include "game/net/shooting_gacha/ShootingGachaApi.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/QuestBattles.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::DrellShootingGacha;
using namespace Varek::Net::Http::ShootingApi;
using Varek::Data::PresentBox::PresentBoxDataRecord;

constexpr int galleryTicket = 841, alleyTicket = 842;

class EventGachaTest : public StandinFixture {
 protected:
  EventGachaTest() { LogIn(); }

  static GetShootingGachaTopRes Gallery(Player& player) {
    return Ask<GetShootingGachaTopRes>(player, ShootingGachaApi::GetShootingGachaTop.url, GetShootingGachaTopReq{});
  }
  // The type is the button's place in the list, and the button has the id to ask for. So every
  // shot asks for the gallery first, and once the event is over it is already refused there.
  static GetShootingGachaExecRes Shoot(Player& player, ShootingGachaType type) {
    const int id = Gallery(player).shootingGachaButtonList.at(static_cast<size_t>(type)).shootingGachaMstId;
    return Ask<GetShootingGachaExecRes>(player, ShootingGachaApi::ShootingGachaExec.url, GetShootingGachaExecReq{id});
  }
  static GetDrellShootingGachaTopRes Alley(Player& player) {
    return Ask<GetDrellShootingGachaTopRes>(player, DrellShootingGachaApi::GetDrellShootingGachaTop.url);
  }
  static GetDrellShootingGachaExecRes Draw(Player& player, int probabilityId) {
    return Ask<GetDrellShootingGachaExecRes>(player, DrellShootingGachaApi::DrellShootingGachaExec.url,
                                             GetDrellShootingGachaExecReq{probabilityId});
  }
  static auto Convert(Player& player, int typeId) {
    return Ask<GetDrellShootingGachaResultExchangeExecRes>(
        player, DrellShootingGachaApi::DrellShootingGachaResultExchangeExec.url,
        GetDrellShootingGachaResultExchangeExecReq{typeId});
  }
  static auto Receive(Player& player) {
    return Ask<GetDrellShootingGachaResultReceiveAllExecRes>(
        player, DrellShootingGachaApi::DrellShootingGachaResultReceiveAllExec.url);
  }
  // Type and id are folded into one number so that belts can be compared as plain lists: type 1
  // with id 841 gives 10841. They stay distinct as long as ids are below 10,000.
  static std::vector<int> Prizes(const GetShootingGachaTopRes& top) {
    std::vector<int> prizes;
    for (const auto& prize : top.shootingGachaPickupList) prizes.push_back(prize.objectType * 10'000 + prize.objectId);
    return prizes;
  }
};

TEST_F(EventGachaTest, AWinAtTheFairBringsTwoTicketsAndNoneElsewhere) {
  server.Run([](World& world) {
    const auto ticketsIn = [&](int stage, unsigned seed) {
      int tickets = 0;
      for (const Treasure& chest : DrawTreasures(world, stage, seed))
        if (chest.objectId == galleryTicket) tickets += chest.num;
      return tickets;
    };
    constexpr int atTheFair = 7101, onTheRoad = 1;
    // Nineteen seeds must all give the same count, which shows that the tickets don't depend on
    // luck.
    for (unsigned seed = 1; seed < 20; seed++) {
      EXPECT_EQ(ticketsIn(atTheFair, seed), 2);
      EXPECT_EQ(ticketsIn(onTheRoad, seed), 0);
    }
  });
}

// Its cakes paid for the battles that brought the tickets, and a guild could win a third of its points.
TEST_F(EventGachaTest, TheGalleryHasItsMeasure) {
  server.Run([](World& world) {
    const auto top = Gallery(*world.Find("ann"));
    int golden = 0;
    for (const auto& prize : top.shootingGachaItemContentList) {
      // Adds up what is left in boxes of colour 1, pieces and not kinds of prizes.
      if (prize.boxColor == 1) golden += prize.remainNum;
      const auto* item = world.Master().Find(&Data::Mst::ItemMstRecord::itemMstId, prize.objectId);
      // Only type 1 is looked up as an item here. For other types the pointer may be null, so it
      // must not be followed before this test.
      if (prize.objectType == 1 && !prize.isLimitedRateObject)
        EXPECT_NE(static_cast<ItemType>(item->type), ItemType::StaminaRecover) << item->name;
    }
    // Each golden prize counts for five points: a maximum of 1000 would need at least 200 of them.
    EXPECT_GE(golden * 5, top.shootingGachaInfo.maxSpecialtyPoint);
  });
}

TEST_F(EventGachaTest, EachShotMovesTheBeltOnAndSpecialPrizesRunOut) {
  server.Run([](World& world) {
    Player& ann = *world.Find("ann");
    GiveObject(ann, 1, galleryTicket, 1500);
    auto before = Prizes(Gallery(ann));
    // The later comparisons take the first prize and the length of this belt for granted, so the
    // test ends here if it is wrong.
    ASSERT_EQ(before.size(), ShootingGachaDefine::BeltLength);
    EXPECT_EQ(Gallery(ann).shootingGachaPickupList[0].priority, 1);

    const size_t presents = PresentsOf(ann).size();
    EXPECT_EQ(Shoot(ann, ShootingGachaType::Single).gainObjectList.size(), 1);
    EXPECT_EQ(PresentsOf(ann).size(), presents + 1);
    // The belt is one longer after the shot: the old one is its beginning, with priority 0 for the
    // prize that was shot, and a new prize has joined at the end.
    const auto after = Gallery(ann);
    EXPECT_EQ(after.shootingGachaPickupList[0].priority, 0);
    const auto moved = Prizes(after);
    ASSERT_EQ(moved.size(), before.size() + 1);
    EXPECT_TRUE(std::ranges::equal(before, std::span(moved).first(before.size())));
    EXPECT_EQ(after.shootingGachaInfo.ticketNum, 1499);
    EXPECT_EQ(after.shootingGachaGetHistoryList.size(), 1);

    // Of the 1499 tickets, 299 shots at five each take 1495 and leave four. The operator |=
    // doesn't skip its right side, so shots go on after the last special prize is gone.
    bool hasTakenLast = false;
    while (CountOf(ann, galleryTicket) >= 5) hasTakenLast |= Shoot(ann, ShootingGachaType::Multi).IsAnyGone();
    EXPECT_TRUE(hasTakenLast);
    const auto top = Gallery(ann);
    EXPECT_TRUE(top.shootingGachaInfo.isGainedLimitedRateObject);
    // Special prizes may remain on the belt only where they have been shot already.
    for (const auto& prize : top.shootingGachaPickupList)
      EXPECT_TRUE(prize.priority == 0 || !prize.isLimitedRateObject) << prize.priority;
    // Four tickets don't pay for five shots, and the refusal takes none of them.
    EXPECT_THROW(Shoot(ann, ShootingGachaType::Multi), ApiError);
    EXPECT_EQ(CountOf(ann, galleryTicket), 4);
    DaysLater(ann, 20, [&](Player& player) {
      const auto info = Gallery(player).shootingGachaInfo;
      EXPECT_GT(info.gainedRateObjectNum, 0);
      EXPECT_EQ(info.endTime, top.shootingGachaInfo.endTime) << "the day that was named holds";
    });
    // These nine days come on top of the twenty: after 29 a new round has begun and the count is
    // back at zero.
    DaysLater(ann, 9, [](Player& player) { EXPECT_EQ(Gallery(player).shootingGachaInfo.gainedRateObjectNum, 0); });
    world.SetNow(world.Now().AddDays(40));
    EXPECT_THROW(Gallery(ann), ApiError);
  });
}

TEST_F(EventGachaTest, AGuildsPointsBringEachMemberEachRewardOnce) {
  LogIn("bob");
  server.Run([](World& world) {
    Player &ann = *world.Find("ann"), &bob = *world.Find("bob");
    StoredGuild& larks = FoundGuild(ann, "Larks");
    UserDataOf(bob);
    Admit(world, larks, bob.account.userId);
    GiveObject(ann, 1, alleyTicket, 60);
    // The presents are recognised by their comment, which is text for the player.
    const auto giftsOf = [](Player& player) {
      return std::ranges::count(PresentsOf(player), "From the back alley", &PresentBoxDataRecord::comment);
    };
    Draw(ann, 2);  // ten points are the first reward
    EXPECT_EQ(giftsOf(bob), 1);
    EXPECT_TRUE(Alley(bob).boxShootingGachaSpecialRewardList[0].isComplete);
    // The box has to be emptied before ann can draw again.
    Receive(ann);
    Draw(ann, 2);
    // The guild now has 20 points, but the reward for ten has been given and doesn't come again.
    EXPECT_EQ(giftsOf(bob), 1);
    const auto before = Alley(bob).boxShootingGachaInfo;
    EXPECT_EQ(before.specialtyPoint, 20);
    // Bob never drew, yet he is told the guild's points. They last for twenty days; nine days
    // later they are zero and a later end is named.
    DaysLater(bob, 20, [&](Player& player) {
      const auto info = Alley(player).boxShootingGachaInfo;
      EXPECT_EQ(info.specialtyPoint, 20);
      EXPECT_EQ(info.endTime, before.endTime);
    });
    DaysLater(bob, 9, [&](Player& player) {
      const auto info = Alley(player).boxShootingGachaInfo;
      EXPECT_EQ(info.specialtyPoint, 0);
      EXPECT_GT(info.endTime, before.endTime);
    });
  });
}

TEST_F(EventGachaTest, TheBoxKeepsItsPrizesUntilTheyAreSettled) {
  server.Run([](World& world) {
    Player& ann = *world.Find("ann");
    // The texts of the answers follow the account's language, and the one looked for below is
    // German.
    ann.account.locale = "de_DE";
    GiveObject(ann, 1, alleyTicket, 45);
    EXPECT_FALSE(Alley(ann).isTransitionToResult);
    const auto box = Draw(ann, 2);
    EXPECT_TRUE(Alley(ann).isTransitionToResult);
    // Nothing can be drawn while the box is unsettled. The refusal is free: 45 tickets less ten
    // for the first draw are still 35.
    EXPECT_THROW(Draw(ann, 1), ApiError);
    EXPECT_EQ(CountOf(ann, alleyTicket), 35);

    const auto weapons =
        std::ranges::find_if(box.gainObjectList, &DrellShootingGachaExecGainObjectTypeDataRecord::IsCanExchange);
    // The iterator is followed from here on, so a box with nothing to convert must end the test.
    ASSERT_NE(weapons, box.gainObjectList.end());
    EXPECT_THAT(weapons->exchangeResultTextList, testing::Contains(testing::StartsWith("Wetzstein x")));
    // What was announced with the draw is exactly what the conversion brings, and it can be had
    // only once.
    EXPECT_EQ(Convert(ann, weapons->typeId).resultList, weapons->exchangeResultTextList);
    EXPECT_THROW(Convert(ann, weapons->typeId), ApiError);
    const auto kept = Ask<GetDrellShootingGachaExecRes>(ann, DrellShootingGachaApi::GetDrellShootingGachaContent.url);
    // The content asked for again has its groups in the same order, so the same index finds the
    // converted one, now empty.
    EXPECT_TRUE(kept.gainObjectList[weapons - box.gainObjectList.begin()].isEmpty);
    EXPECT_EQ(Receive(ann).resultList, kept.receiveResultTextList);
    EXPECT_THROW(Receive(ann), ApiError);
    EXPECT_FALSE(Alley(ann).isTransitionToResult);

    // All in: the price is what it takes, and there is nothing to do but to convert.
    const auto top = Alley(ann);
    const auto* allIn = top.ButtonOf(3);
    EXPECT_EQ(std::pair(allIn->price, allIn->repeatCount), std::pair(35, 35));
    EXPECT_TRUE(Draw(ann, 3).isAutoExchange);
    EXPECT_EQ(CountOf(ann, alleyTicket), 0);
    EXPECT_THROW(Receive(ann), ApiError);
    // With 0 as its type, this settles the whole box at once; afterwards the alley no longer sends
    // ann to the result.
    Convert(ann, 0);
    EXPECT_FALSE(Alley(ann).isTransitionToResult);
    EXPECT_THROW(Draw(ann, 3), ApiError);

    GiveObject(ann, 1, alleyTicket, 2);
    Draw(ann, 1);
    // The event is over by now, but the prizes drawn before can still be fetched. Only when they
    // are settled is the alley itself refused.
    world.SetNow(world.Now().AddDays(40));
    EXPECT_TRUE(Alley(ann).isTransitionToResult);
    EXPECT_THROW(Draw(ann, 1), ApiError);
    Receive(ann);
    EXPECT_THROW(Alley(ann), ApiError);
  });
}

}  // namespace Standin
