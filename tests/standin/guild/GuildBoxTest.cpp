/*
 * Plays a guild's shared gacha box through its API: who may draw, what happens to a rare card
 * until its drawer decides, when rewards fall due for the members, and when the box is renewed or
 * closed. The helpers wrap one request each, and the tests move the world's clock between them. A
 * rare draw leaves an open card whose id has to come back in a decision before that player can
 * draw again.
 */
#include "game/model/common/ObjectModel.h"
#include "game/net/guild_box_gacha/GuildBoxGachaApi.h"
#include "standin/card/Growth.h"
#include "standin/gacha/Gachas.h"
#include "standin/guild/Guilds.h"
#include "standin/shop/Purse.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek::Net::Http::GuildBoxGacha;
using Varek::Data::PresentBox::PresentBoxDataRecord;

constexpr int blood = 843, price = 5, box = 2, clapper = 112;

class GuildBoxTest : public StandinFixture {
 protected:
  GuildBoxTest() { LogIn(); }

  static auto Top(Player& player) {
    return Ask<GetGuildBoxGachaTopRes>(player, GuildBoxGachaApi::GetGuildBoxGachaTop.url);
  }
  // A card other than 0 is stacked first, so that the draw brings it. With 0 nothing is stacked,
  // and the caller has to be ready for a rare card.
  static auto Draw(Player& player, int card = 0) {
    if (card) player.One<StackedDraw>() = {.cardMstIds = {card}};
    return Ask<GetGuildBoxGachaExecRes>(player, GuildBoxGachaApi::GetGuildBoxGachaExec.url,
                                        GetGuildBoxGachaExecReq{box})
        .gainObject;
  }
  static auto Decide(Player& player, GetCardType type, int id) {
    return Ask<GetGuildBoxUpdateTempPresentRes>(player, GuildBoxGachaApi::GetGuildBoxUpdateTempPresent.url,
                                                GetGuildBoxUpdateTempPresentReq{static_cast<int>(type), id});
  }
  // Adds up the entries for the card, in case it is listed more than once. The type is compared
  // too, as the same id could belong to something that isn't a card.
  static int LeftOf(Player& player, int card) {
    int left = 0;
    for (const auto& prize : Ask<GetGuildBoxGachaContentRes>(player, GuildBoxGachaApi::GetGuildBoxGachaContent.url,
                                                             GetGuildBoxGachaContentReq{box})
                                 .guildGachaContent)
      if (Varek::ObjectModel::IsCardObject(prize.objectType) && prize.objectId == card) left += prize.remainNum;
    return left;
  }
  static auto GiftsOf(Player& player) {
    return std::ranges::count(PresentsOf(player), "From the guild's box", &PresentBoxDataRecord::comment);
  }
};

TEST_F(GuildBoxTest, ARareCardIsOutOfTheBoxUntilItsDrawerDecides) {
  LogIn("bob");
  server.Run([](World& world) {
    Player &ann = *world.Find("ann"), &bob = *world.Find("bob");
    GiveObject(ann, 1, blood, 100);
    EXPECT_THROW(Draw(ann), ApiError);  // without a guild
    StoredGuild& larks = FoundGuild(ann, "Larks");
    UserDataOf(bob);
    Admit(world, larks, bob.account.userId);

    EXPECT_THROW(Ask<GetGuildBoxGachaExecRes>(ann, GuildBoxGachaApi::GetGuildBoxGachaExec.url,
                                              GetGuildBoxGachaExecReq{1}),  // of another event
                 ApiError);
    const auto card = Draw(ann, clapper);
    EXPECT_TRUE(card.isRare);
    // The box starts with two clappers, and the open one is already missing for bob, though ann
    // hasn't taken it yet.
    EXPECT_EQ(LeftOf(bob, clapper), 1);
    EXPECT_EQ(Top(ann).tempPresentData->objectId, clapper);
    EXPECT_THROW(Draw(ann), ApiError);
    EXPECT_THROW(Decide(bob, GetCardType::GetCard, card.guildGachaTempPresentDataId), ApiError);
    // 100 - 5 = 95: the draws refused above, without a guild, from box 1 and with a card still
    // open, cost nothing.
    EXPECT_EQ(CountOf(ann, blood), 100 - price);

    const int crystals = GemsOf(ann).Total();
    const auto answer = Decide(ann, GetCardType::ReturnCard, card.guildGachaTempPresentDataId);
    EXPECT_EQ(GemsOf(ann).Total(), crystals + answer.freeCoinNum);
    EXPECT_EQ(LeftOf(bob, clapper), 2);
    EXPECT_TRUE(Top(bob).gachaLogMessageList.at(0).isReturn);

    // The draw stands in the condition, so the loop ends with a card in hand whose returns are
    // used up. It stays undecided, and the lines below need it that way.
    while (const int left = Draw(ann, clapper).remainReturnCount)
      EXPECT_TRUE(Decide(ann, GetCardType::ReturnCard, Top(ann).tempPresentData->guildGachaTempPresentDataId).success)
          << left;
    const int last = Top(ann).tempPresentData->guildGachaTempPresentDataId;
    EXPECT_THROW(Decide(ann, GetCardType::ReturnCard, last), ApiError);
    DaysLater(ann, 29, [&](Player& player) {
      EXPECT_EQ(LeftOf(player, clapper), 2);
      EXPECT_TRUE(Decide(player, GetCardType::ReturnCard, last).success);
      EXPECT_EQ(LeftOf(player, clapper), 2);  // the new box had both
    });
    world.SetNow(world.Now().AddDays(40));
    EXPECT_THROW(Top(bob), ApiError);
    EXPECT_FALSE(Top(ann).isGachaExec);  // who has a card to decide on can still come
    Decide(ann, GetCardType::GetCard, last);
    // Once taken, the card can't be decided on again, and without an open card ann is turned away
    // as bob was.
    EXPECT_THROW(Decide(ann, GetCardType::GetCard, last), ApiError);
    EXPECT_THROW(Top(ann), ApiError);
  });
}

TEST_F(GuildBoxTest, DrawsBringAllMembersTheirRewardsUntilTheBoxIsEmpty) {
  LogIn("bob");
  server.Run([](World& world) {
    Player &ann = *world.Find("ann"), &bob = *world.Find("bob");
    StoredGuild& larks = FoundGuild(ann, "Larks");
    UserDataOf(bob);
    Admit(world, larks, bob.account.userId);
    GiveObject(ann, 1, blood, 1000);
    EXPECT_EQ(Top(ann).necessaryCount, 3);
    int draws = 0;
    while (Top(ann).isGachaExec) {
      // A rare card has to be settled at once, or the next draw would be refused.
      if (const auto gain = Draw(ann); gain.isRare) Decide(ann, GetCardType::GetCard, gain.guildGachaTempPresentDataId);
      if (++draws == 3) EXPECT_EQ(GiftsOf(bob), 1);
    }
    EXPECT_EQ(GiftsOf(bob), 10);
    // Ann gets a present for each of her draws, kept rare cards included, and the same ten rewards
    // as bob.
    EXPECT_EQ(GiftsOf(ann), draws + 10);
    EXPECT_EQ(Top(ann).necessaryCount, 0);
    EXPECT_THROW(Draw(ann), ApiError);
    EXPECT_EQ(CountOf(ann, blood), 1000 - price * draws);
    const auto end = Top(ann).gachaInfo.endTime;
    // The empty box isn't replaced early: it keeps its end time here, and only after the next step
    // of nine days is there a full one.
    DaysLater(ann, 20, [&](Player& player) {
      EXPECT_FALSE(Top(player).isGachaExec);
      EXPECT_EQ(Top(player).gachaInfo.endTime, end);
    });
    DaysLater(ann, 9, [](Player& player) {
      EXPECT_TRUE(Top(player).isGachaExec);
      EXPECT_EQ(Top(player).necessaryCount, 3);
    });
  });
}

TEST_F(GuildBoxTest, SampleMembersDrawByThemselves) {
  constexpr int openDoor = 2;
  server.Run([](World& world) {
    Player& ann = *world.Find("ann");
    UserDataOf(ann);
    Admit(world, RequireGuild(world, openDoor), ann.account.userId);
    const auto before = Top(ann).gachaLogMessageList.size();
    EXPECT_GT(before, 0);
    world.SetNow(world.Now().AddHours(5));
    EXPECT_EQ(Top(ann).gachaLogMessageList.size(), before + 3);
    world.SetNow(world.Now().AddDays(20));
    EXPECT_TRUE(Top(ann).isGachaExec);
    // Twenty days of the sample members' draws still leave prizes in the box and a reward that a
    // player's draw has to bring.
    EXPECT_GT(Top(ann).necessaryCount, 0) << "the last rewards came without a player's draw";
  });
}

}  // namespace Standin
