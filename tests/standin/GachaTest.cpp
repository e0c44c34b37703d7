#include <algorithm>
#include <set>

#include "common/data/Rdb.h"
#include "game/config/ObjectType.h"
#include "game/config/gacha/GachaContext.h"
#include "game/data/card/CardDataRecord.h"
#include "game/data/collection/CollectionDataRecord.h"
#include "game/data/mst/ItemMstRecords.h"
#include "game/data/mst/MissionMstRecords.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/card/CardTypes.h"
#include "game/model/item/ItemTypes.h"
#include "game/net/gacha/GachaApi.h"
#include "game/net/present_box/PresentBoxApi.h"
#include "standin/Dice.h"
#include "standin/gacha/Gachas.h"
#include "standin/player/Deeds.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Greetings.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Films.h"
#include "standin/shop/Purse.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::Gacha;
using namespace Varek::Data::Mst;
using Engine::DateTime;
using Engine::TimeSpan;
using testing::ElementsAre;
using testing::IsSupersetOf;
using Type = GachaContext::GachaType;

class GachaTest : public StandinFixture {
 protected:
  // These are values of gachaMstId. Series have numbers of their own that overlap with them: the
  // 13 in TheHallFollowsTheCalendar is a gachaSeriesMstId and has nothing to do with
  // twentyTwoForOne.
  static constexpr int oneDoor = 1, elevenDoors = 2, nextFlight = 4, invitation = 5, giltInvitation = 6, nextStep = 11,
                       fiveForOne = 12, twentyTwoForOne = 13, mirror = 14, lostAndFound = 15, pieces = 16, snow = 17,
                       catDoor = GachaContext::freeBaseGachaMstId;

  GachaTest() {
    // Set before the login, so that the login already falls on this day.
    Engine::DeviceClock::Set(DateTime(2026, 12, 26, 6));  // Japan's 15:00
    LogIn();
    server.Run([](World& world) {
      Player& ann = *world.Find("ann");
      // The results of these four calls are dropped; they are made for what they do to the
      // records. Possessions compares whole records, so one that was first filled during a refused
      // draw would look like a gain.
      UserDataOf(ann);
      CardsOf(ann);
      JobsOf(ann);
      ItemsOf(ann);
      ChangeGems(ann, 100'000, "Test");
    });
  }

  // Looks ann up anew each time and uses the pointer unchecked, so it needs the login in the
  // constructor to have come first.
  void OnServer(const std::function<void(Player&)>& action) {
    server.Run([&](World& world) { action(*world.Find("ann")); });
  }

  // Takes the request by value and fills in the door and its type, so a test names just the
  // options it cares about. The door must exist in the master data, since the result of Find is
  // used unchecked.
  static GachaExecRes Draw(Player& player, int gachaMstId, GachaExecReq request = {}) {
    request.gachaMstId = gachaMstId;
    request.gachaType = player.world.Master().Find(&GachaMstRecord::gachaMstId, gachaMstId)->gachaType;
    return Ask<GachaExecRes>(player, "/api/gacha/gacha_exec", request);
  }
  static RecycleGachaExecRes Recycle(Player& player, int gachaMstId, int cardDataId) {
    return Ask<RecycleGachaExecRes>(player, "/api/gacha/recycle_gacha_exec",
                                    RecycleGachaExecReq{gachaMstId, static_cast<int>(Type::Recycle), cardDataId});
  }
  // With isFree it finds a copy that is neither in a deck nor protected, without it a copy that is
  // at least one of the two. The answer is 0 if there is no such copy.
  static int CardDataId(Player& player, int cardMstId, bool isFree = true) {
    for (const auto& card : CardsOf(player))
      if (card.cardMstId == cardMstId && isFree == !(card.isDeck || card.isProtect)) return card.cardDataId;
    return 0;
  }
  // Whoever is refused has lost nothing, and got nothing.
  static void SeeRefused(Player& player, const std::function<void()>& call) {
    // The records are compared as text, so a change in any written field is noticed, not just one
    // in gems or cards. The refusal has to be an ApiError; another exception fails the test.
    const std::string before = Possessions(player);
    EXPECT_THROW(call(), ApiError);
    EXPECT_EQ(Possessions(player), before);
  }
  // Whoever has used up a free door finds it open again so many days later.
  void SeeNextRound(int gachaMstId, int total, int days) {
    OnServer([=](Player& ann) {
      const auto answer = [=](Player& player) {
        return CheckDraw(player, *player.world.Master().Find(&GachaMstRecord::gachaMstId, gachaMstId));
      };
      // Puts the last draw on the day before the fixture's date, with the whole allowance used.
      // CheckDraw answers with the reason for a refusal, and with an empty text when the draw is
      // allowed.
      ann.All<GachaCount>() = {{.gachaMstId = gachaMstId, .total = total, .day = DateTime(2026, 12, 25)}};
      EXPECT_EQ(answer(ann), "You have drawn everything here.");
      DaysLater(ann, days, [&](Player& player) { EXPECT_EQ(answer(player), ""); });
    });
  }
  static std::string Possessions(Player& player) {
    std::string all;
    const Engine::Json records = player.Write();
    // Empty lists are left out, so a list that comes into being without entries while a call is
    // being refused does not count as a change.
    for (const auto& [name, record] : records.Members())
      if (!record.IsArray() || record.Size() > 0) all += name + record.Write();
    return all;
  }
};

// The day of the free door turns at 14:00 by the world's clock and not at midnight: on the 27th it
// is still shut at 13:59. Counting the draws, there are two on the 26th, the second for the film,
// then one on each day from the 27th to the 30th, which makes six. The draw on the 31st is
// therefore the seventh, the one with a sure rarity of 5 or more.
TEST_F(GachaTest, TheFreeDoorOpensOnceThenForAFilmAndAgainTheNextDay) {
  OnServer([](Player& ann) {
    EXPECT_TRUE(GachaTopOf(ann).freeBaseGachaConduction);
    EXPECT_EQ(Draw(ann, catDoor).drawDailyCount, 1);
    EXPECT_FALSE(GachaTopOf(ann).freeBaseGachaConduction);
    SeeRefused(ann, [&] { Draw(ann, catDoor); });
    EXPECT_TRUE(CountFilm(ann, AdTypes::Gacha));
    EXPECT_FALSE(CountFilm(ann, AdTypes::Gacha));
    EXPECT_EQ(GachaTopOf(ann).userAdData->isExcessive, 1);
    // This is the second draw, and four more (the third to the sixth) lie between it and the
    // seventh.
    EXPECT_EQ(Draw(ann, catDoor).loopRemainCount, 4);
    SeeRefused(ann, [&] { Draw(ann, catDoor); });
    ann.world.SetNow({2026, 12, 27, 13, 59});
    SeeRefused(ann, [&] { Draw(ann, catDoor); });
    ann.world.SetNow({2026, 12, 27, 14, 0});
    EXPECT_EQ(GachaTopOf(ann).userAdData->isExcessive, 0);
    EXPECT_EQ(Draw(ann, catDoor).drawDailyCount, 1);
    for (int day = 28; day < 31; day++) {
      ann.world.SetNow({2026, 12, day, 15, 0});
      Draw(ann, catDoor);
    }
    ann.world.SetNow({2026, 12, 31, 15, 0});
    EXPECT_GE(Draw(ann, catDoor).gachaDetailLog[0].objectRarity, 5);  // the seventh
  });
}

TEST_F(GachaTest, TheTabIsMarkedUntilEachFreeDoorHasBeenOpened) {
  OnServer([](Player& ann) {
    for (const int door : {catDoor, lostAndFound, snow, nextStep}) {
      // Asked before each of the four draws, so the mark has to stay as long as even one of these
      // doors is unopened. A new door with a free draw must be added to the list, or the last
      // check fails.
      EXPECT_TRUE(HasFreeDraw(ann)) << door;
      Draw(ann, door);
    }
    EXPECT_FALSE(HasFreeDraw(ann));
  });
}

// Two newcomers had the same eleven cards, of four kinds.
TEST_F(GachaTest, PlayersHaveLucksOfTheirOwn) {
  server.Run([](World& world) {
    std::set<int> first;
    for (const char* uuid : {"ann", "bea", "cid", "dot", "eve", "fay"})
      first.insert(Roll(DiceOf(world.FindOrAdd(uuid)), 1'000));
    // Six players and at least five different rolls: one coincidence is tolerated, a shared seed
    // is not.
    EXPECT_GT(first.size(), 4u);
  });
}

TEST_F(GachaTest, WhoIsRefusedPaysNothing) {
  OnServer([](Player& ann) {
    // One card that can be given up and three that cannot: 115, 206, and a copy of 112 that is in
    // a deck or protected. The good one is needed at the end, where the lack of gems must be the
    // sole reason for the refusal.
    const int good = CardDataId(ann, 102), plain = CardDataId(ann, 115), armour = CardDataId(ann, 206),
              locked = CardDataId(ann, 112, false);
    SeeRefused(ann, [&] { Draw(ann, 3); });   // a new player's
    SeeRefused(ann, [&] { Draw(ann, 18); });  // its time has not come
    SeeRefused(ann, [&] { Draw(ann, giltInvitation); });
    SeeRefused(ann, [&] { Draw(ann, oneDoor, {.isUsePayItem = true}); });
    // The same three cards that RatesAreThoseOfTheDraws chooses, but with a wish to pay with an
    // item. The next three calls spoil the choice itself: two cards instead of three, 108 twice,
    // and 110 in the place of 114.
    SeeRefused(ann, [&] { Draw(ann, mirror, {.cardMstIds = {102, 108, 114}, .isUsePayItem = true}); });
    SeeRefused(ann, [&] { Draw(ann, mirror, {.cardMstIds = {102, 108}}); });
    SeeRefused(ann, [&] { Draw(ann, mirror, {.cardMstIds = {102, 108, 108}}); });
    SeeRefused(ann, [&] { Draw(ann, mirror, {.cardMstIds = {102, 108, 110}}); });
    // A bonus cannot be claimed before its draw, and this would be the first one here.
    SeeRefused(ann, [&] { Draw(ann, elevenDoors, {.gachaCountBonusMstId = 3}); });
    // This door takes a card in payment, so the ordinary call, which names none, is refused.
    SeeRefused(ann, [&] { Draw(ann, twentyTwoForOne); });
    for (const int card : {0, plain, armour, locked}) SeeRefused(ann, [&] { Recycle(ann, twentyTwoForOne, card); });
    // Leaves exactly 49 gems, whatever she had: from a total of 100,000 the change would be
    // -99,951. Recycling costs gems as well, so the good card must still be there after that
    // refusal.
    ChangeGems(ann, 49 - GemsOf(ann).Total(), "Test");
    SeeRefused(ann, [&] { Draw(ann, oneDoor); });
    SeeRefused(ann, [&] { Recycle(ann, twentyTwoForOne, good); });
  });
}

// Eleven at a time; the tenth draw has two bonuses to choose from, and after it one comes for ever. Whoever asks for
// none gets none.
TEST_F(GachaTest, DrawsBringTheirBonuses) {
  OnServer([](Player& ann) {
    const int gems = GemsOf(ann).Total();
    int i = 0;
    // The place in the list is the number of the draw: bonus 1 comes with the third, 2 with the
    // fifth, 4 with the tenth and 5 with the eleventh. The twelfth asks for none.
    for (const int bonus : {0, 0, 1, 0, 2, 0, 0, 0, 0, 4, 5, 0}) {
      const auto answer = Draw(ann, elevenDoors, {.gachaCountBonusMstId = bonus});
      EXPECT_EQ(answer.gachaCountBonusMstId, bonus);
      EXPECT_EQ(answer.gachaDetailLog.size(), 11u);
      // The last of the eleven is the one with a sure rarity of 4 or more.
      EXPECT_GE(answer.gachaDetailLog.back().objectRarity, 4);
      EXPECT_EQ(answer.drawTotalCount, ++i);
    }
    // Each draw costs 500 gems with or without a bonus, 6,000 for the twelve.
    EXPECT_EQ(GemsOf(ann).Total(), gems - 12 * 500);
    EXPECT_EQ(CountOf(ann, 203), 500);
    const auto list = Ask<GetGachaBonusDataListRes>(ann, "/api/gacha/get_user_gacha_bonus_list",
                                                    GetGachaBonusDataListReq{1, elevenDoors});
    EXPECT_TRUE(list.isLimitRepeat);
    EXPECT_EQ(list.maxGachaCount, 10);
    // Lists what was really received, so bonus 3, which was not asked for, is absent.
    EXPECT_THAT(list.gainBonusMstIdList, ElementsAre(1, 2, 4, 5));

    std::vector<int> steps;
    // A lap has five steps. The bonuses are asked for at the end of the first lap (draw 5), at the
    // end of the second (draw 10) and at the first step of the third (draw 11).
    for (const int bonus : {0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 3})
      steps.push_back(Draw(ann, nextFlight, {.gachaStepUpLapBonusMstId = bonus}).step);
    EXPECT_THAT(steps, ElementsAre(1, 2, 3, 4, 5, 1, 2, 3, 4, 5, 1));
    for (int i = 0; i < 3; i++) Draw(ann, nextStep);
    SeeRefused(ann, [&] { Draw(ann, nextStep); });  // the beginner's have one lap
  });
}

// Whoever has no room finds the cards in the present box, and a job comes with its first card only.
TEST_F(GachaTest, WhatWasDrawnIsThePlayers) {
  OnServer([](Player& ann) {
    // Takes away the job that card 111 brings, so that the draw below can bring it as new.
    std::erase_if(ann.All<Data::Character::CharacterDataRecord>(), [](auto& job) { return job.characterMstId == 5; });
    // Fixes the first cards of the next draw. The place counts from 1: with 2 it is log[1] that is
    // marked.
    ann.One<StackedDraw>() = {.cardMstIds = {111, 114, 111}, .chanceUpPlace = 2};
    auto answer = Draw(ann, elevenDoors);
    const auto& log = answer.gachaDetailLog;
    EXPECT_THAT((std::vector{log[0].objectId, log[1].objectId, log[1].isChanceUp}), ElementsAre(111, 114, 1));
    EXPECT_TRUE(log[0].isNewCharacter);
    EXPECT_FALSE(log[2].isNewCharacter);
    // The second copy of 111 still names its job, though the job is no longer new. To tell whether
    // a job was gained, isNewCharacter has to be read, not this field.
    EXPECT_EQ(log[2].releaseCharacterMstId, 5);
    ASSERT_EQ(answer.characterDataList.size(), 1u);
    EXPECT_EQ(answer.characterDataList[0].characterMstId, 5);
    EXPECT_TRUE(FindJob(ann, 5));

    const size_t cards = CardsOf(ann).size(), presents = PresentsOf(ann).size();
    // No room at all, so even a single card has to go to the present box.
    UserDataOf(ann).maxCard = 0;
    ann.One<StackedDraw>() = {.cardMstIds = {110}};
    answer = Draw(ann, oneDoor);
    EXPECT_EQ(CardsOf(ann).size(), cards);
    ASSERT_EQ(PresentsOf(ann).size(), presents + 1);
    // The log entry carries the number of the present, which ties a drawn card to its place in the
    // box.
    EXPECT_EQ(PresentsOf(ann).back().presentDataId, answer.gachaDetailLog[0].presentDataId);
    const auto listed = Ask<Varek::Net::Http::PresentBox::GetPresentDataRes>(ann, "/api/present/get_present_data");
    EXPECT_EQ(listed.presentData.back().comment, "From the Hall of Doors (your slots were full)");
    // Twelve cards came in two draws and there are two entries, so the deed is not counted by the
    // card.
    EXPECT_EQ(std::ranges::count(ann.All<DeedCount>(), static_cast<int>(Deed::gacha), &DeedCount::deed), 2);
  });
}

TEST_F(GachaTest, AWeaponBecomesManyOfOtherKinds) {
  OnServer([](Player& ann) {
    const int fiddle = CardDataId(ann, 102);
    // The rates are asked for with the card that is to be given up, because that card's kind is
    // left out of them. This has to happen before Recycle, which takes the fiddle away.
    const auto rates =
        Ask<GetGachaRateRes>(ann, "/api/gacha/get_recycle_gacha_rate", GetRecycleGachaRateReq{9, fiddle});
    for (const auto& page : rates.gachaRateDetail)
      for (const auto& rarity : page.objectRarityRate)
        for (const auto& card : rarity.objectRateList) EXPECT_NE(card.objectId, 102);
    const auto answer = Recycle(ann, twentyTwoForOne, fiddle);
    EXPECT_TRUE(ann.world.Master().Find(&Data::Mst::GachaSerifMstRecord::serifType, answer.serifType));
    EXPECT_EQ(answer.gachaDetailLog.size(), 22u);
    EXPECT_EQ(std::ranges::count(answer.gachaDetailLog, 102, &GachaDetailLogRecord::objectId), 0);
    EXPECT_EQ(std::ranges::count(CardsOf(ann), fiddle, &Data::Card::CardDataRecord::cardDataId), 0);
    // The same id once more: the card is gone, so it cannot pay a second time.
    SeeRefused(ann, [&] { Recycle(ann, twentyTwoForOne, fiddle); });
  });
}

// What is shown adds up, and is what is drawn.
TEST_F(GachaTest, RatesAreThoseOfTheDraws) {
  OnServer([](Player& ann) {
    for (const auto& series : ann.world.Master().All<Data::Mst::GachaSeriesMstRecord>()) {
      const auto rates =
          Ask<GetGachaRateRes>(ann, "/api/gacha/get_gacha_rate", GetGachaRateReq{series.gachaSeriesMstId});
      for (const auto& page : rates.gachaRateDetail) {
        double sum = 0;
        // The rates are texts, and stod reads up to the first character that does not belong to a
        // number. The sum may miss 100 a little because each text is rounded. This has to run
        // before the locale is changed below, where a decimal comma would cut the number short.
        for (const auto& rarity : page.rarityRate) sum += std::stod(rarity.displayRate);
        EXPECT_NEAR(sum, 100, 0.01) << series.name;
      }
    }
    GachaOdds odds(ann.world, 6);
    // This series leaves the choice of three cards to the player, so the odds are not complete
    // until they have been named.
    odds.Choose({102, 108, 114});
    const auto page = odds.Page("");
    const auto& best = page.objectRarityRate[0].objectRateList;
    // A fixed start, so that each run makes the same draws and the tolerance below cannot fail by
    // bad luck.
    int64_t dice = 1;
    std::map<int, int> drawn;
    for (int i = 0; i < 100'000; i++) drawn[odds.Draw(dice)]++;
    // Of 100,000 draws, 1,000 are one per cent, hence the division: 750 draws of a card count as
    // 0.75. The tolerance of 0.3 is 300 draws.
    for (const auto& card : best) EXPECT_NEAR(drawn[card.objectId] / 1000.0, std::stod(card.displayRate), 0.3);
    EXPECT_GT(drawn[102], 5 * drawn[303]);

    ann.account.locale = "de_DE";  // to whom 25.000% would be 25 thousand
    const auto german = Ask<GetGachaRateRes>(ann, "/api/gacha/get_gacha_rate", GetGachaRateReq{1});
    EXPECT_NE(german.gachaRateDetail.at(0).rarityRate.at(0).displayRate.find(','), std::string::npos);
  });
}

TEST_F(GachaTest, ACollectionBringsWhatIsMissingUntilNothingIs) {
  OnServer([](Player& ann) {
    auto& had = ann.All<Data::Collection::CollectionDataRecord>();
    // What is missing is decided by the collection records, not by the cards she holds, so taking
    // out the entry is enough to make 114 a missing piece.
    std::erase_if(had, [](const auto& entry) { return entry.objectId == 114; });
    const auto top = GachaTopOf(ann);
    const auto lost = std::ranges::find(top.gachaList, lostAndFound, &GachaDataRecord::gachaMstId);
    EXPECT_FALSE(lost->isCollectionComplete);
    EXPECT_EQ(std::ranges::count(top.gachaPickupList, 11, &GachaPickupDataRecord::gachaSeriesMstId), 1);
    const auto answer = Draw(ann, pieces);
    EXPECT_TRUE(std::ranges::count(answer.gachaDetailLog, 114, &GachaDetailLogRecord::objectId) > 0);
    // The draw that brings the last piece already reports the collection as complete, and from
    // then on this door is shut.
    EXPECT_TRUE(answer.isCollectionGachaComplete);
    SeeRefused(ann, [&] { Draw(ann, pieces); });
    // The other collection door still opens when nothing is missing, and says so in its answer.
    EXPECT_TRUE(Draw(ann, lostAndFound).isCollectionGachaComplete);
  });
}

// Who lacked one piece got it several times in every other draw.
TEST_F(GachaTest, ACollectionBringsEachPieceOnce) {
  OnServer([](Player& ann) {
    const std::vector<int> missing{114, 102, 108, 303};
    for (int i = 0; i < 40; i++) {
      // Goes through 1, 2, 3 and 4 missing pieces in turn: i = 0 gives 1, i = 3 gives 4, and i = 4
      // gives 1 again. Forty rounds try each case ten times.
      const size_t lacking = 1 + i % missing.size();
      std::erase_if(ann.All<Data::Collection::CollectionDataRecord>(), [&](const auto& entry) {
        return std::ranges::count(missing.begin(), missing.begin() + lacking, entry.objectId) > 0;
      });
      const auto log = Draw(ann, pieces).gachaDetailLog;
      for (const int card : missing) EXPECT_LE(std::ranges::count(log, card, &GachaDetailLogRecord::objectId), 1);
      EXPECT_GE(std::ranges::count(log, 5, &GachaDetailLogRecord::objectRarity), 1);
      // Gives her all four, drawn or not, so that the next round begins with a full collection and
      // lacks just what it takes out itself.
      for (const int card : missing) GiveCard(ann, card);
    }
  });
}

TEST_F(GachaTest, ACollectionLacksNothingThatWaitsInThePresentBox) {
  OnServer([](Player& ann) {
    auto& had = ann.All<Data::Collection::CollectionDataRecord>();
    std::erase_if(had, [](const auto& entry) { return entry.objectId == 114; });
    // Without room the missing card goes to the present box. It must count as found all the same,
    // or she could draw for the same piece again and again.
    UserDataOf(ann).maxCard = 0;
    EXPECT_TRUE(Draw(ann, pieces).isCollectionGachaComplete);
    SeeRefused(ann, [&] { Draw(ann, pieces); });
  });
}

TEST_F(GachaTest, TheHallFollowsTheCalendar) {
  OnServer([](Player& ann) {
    // Looks at the list of series, not of gachas, so the numbers below are those of series.
    const auto has = [](const GetGachaTopRes& top, int series) {
      return std::ranges::count(top.gachaSeriesList, series, &GachaSeriesDataRecord::gachaSeriesMstId) > 0;
    };
    GetGachaTopRes top = GachaTopOf(ann);
    EXPECT_TRUE(has(top, 13) && has(top, 7) && !has(top, 14) && !has(top, 2));
    EXPECT_TRUE(top.christmasGachaSeriesMstId == 13 && !top.isThirdAnniversary);
    // From winter to March the series of the season change places: 13 and 7 go and 14 comes. A
    // christmasGachaSeriesMstId of 0 means that there is none.
    ann.world.SetNow({2027, 3, 5});
    top = GachaTopOf(ann);
    EXPECT_TRUE(!has(top, 13) && !has(top, 7) && has(top, 14));
    EXPECT_TRUE(top.christmasGachaSeriesMstId == 0 && top.isThirdAnniversary);
  });
}

// All 45 draws are used up, and 365 days lead from one winter into the next.
TEST_F(GachaTest, WhoHadAllPresentsBehindTheSnowFindsNewOnesInTheNextWinter) { SeeNextRound(snow, 45, 365); }

// The allowance here is 3 draws. The 120 days, counted from 26 December, reach 25 April 2027.
TEST_F(GachaTest, WhoHasFoundAllThatWasLostFindsMoreAfterItsLastDay) { SeeNextRound(lostAndFound, 3, 120); }

TEST_F(GachaTest, WhoHasDrawnOnAClockThatWasCorrectedFindsNothingFresh) {
  OnServer([](Player& ann) {
    const DateTime ahead = ann.world.Now().AddDays(200);
    // The last draw lies 200 days in the future, as it does once a clock that ran ahead is set
    // right. Neither the total nor the count of the day may start again just because the recorded
    // day is not today.
    ann.All<GachaCount>() = {
        {.gachaMstId = lostAndFound, .total = 3, .today = 1, .day = ahead, .end = ahead.AddDays(40)}};
    EXPECT_EQ(DrawsOf(ann, lostAndFound).total, 3);
    EXPECT_EQ(DrawsOf(ann, lostAndFound).today, 1);
  });
}

TEST_F(GachaTest, OneInTenOfTheDaysFirstDrawsBehindTheSnowWinsInTheRaffle) {
  OnServer([](Player& ann) {
    const auto countPrizes = [&] {
      return std::ranges::count(PresentsOf(ann), "From the raffle", &Data::PresentBox::PresentBoxDataRecord::comment);
    };
    int won = 0;
    for (int day = 0; day < 40; day++) {
      // At 15:00 the day has already turned, so each pass is a day of its own with its own first
      // draw.
      ann.world.SetNow(DateTime(2026, 12, 1, 15).AddDays(day));
      EXPECT_THAT(RaffleResult(ann), testing::HasSubstr("no ticket"));
      // Prizes are known by their comment in the present box. Comparing the number before and
      // after the draw tells whether this one won, and the text of the raffle has to agree.
      const auto before = countPrizes();
      Draw(ann, snow);
      const bool hasWon = countPrizes() > before;
      EXPECT_THAT(RaffleResult(ann), testing::HasSubstr(hasWon ? "has won!" : "won nothing"));
      won += hasWon;
    }
    // One in ten of 40 draws is four wins on average; anything from 1 to 9 is accepted.
    EXPECT_TRUE(won > 0 && won < 10) << won;
  });
}

TEST_F(GachaTest, WhoComesBackAfterAWeekFindsADoorForAWeek) {
  OnServer([](Player& ann) {
    constexpr int ajar = 15;
    ann.world.config.One<GreetingSettings>().isOn = true;
    SkipFirstRun(ann);
    const DateTime first = ann.world.Now();
    const auto visitOn = [&](int day) {
      ann.world.SetNow(first.AddDays(day));
      GetMyPageInfoRes home;
      // The home page comes before the hall, as on a real visit: the greeting is what notices the
      // return, and the hall shown afterwards has to reflect it.
      AddGreetings(ann, home);
      const GetGachaTopRes top = GachaTopOf(ann);
      // The count is compared with a yes or no: the series must be listed exactly once when the
      // answer names it, and not at all otherwise.
      EXPECT_EQ(std::ranges::count(top.gachaSeriesList, ajar, &GachaSeriesDataRecord::gachaSeriesMstId),
                top.comebackGachaSeriesMstId == ajar);
      return top.comebackGachaSeriesMstId == ajar;
    };
    // The visits build on one another, so their order counts. Day 6 comes too soon after day 0.
    // Day 14 is eight days after day 6 and opens the door, which is still open on day 20. By day
    // 22 its week is over, and two days away are too few for another.
    for (const auto [day, isWelcomed] : {std::pair(0, false), {6, false}, {14, true}, {20, true}, {22, false}})
      EXPECT_EQ(visitOn(day), isWelcomed) << day;
  });
}

// Its door sends whoever has none to the Toll House, which once had no invitations.
TEST_F(GachaTest, TicketsOfDoorsThatAreAlwaysShownCanBeExchanged) {
  server.Run([](World& world) {
    MasterData& master = world.Master();
    for (const auto& draw : master.All<GachaMstRecord>()) {
      const auto* series = master.Find(&GachaSeriesMstRecord::gachaSeriesMstId, draw.gachaSeriesMstId);
      // Left out are doors that are not paid for with tickets and those that hide from players
      // without one, since nobody is sent away from a door that is not shown.
      if (draw.payType != static_cast<int>(GachaContext::GachaPayType::Ticket) || series->isHiddenWhenNoTicket)
        continue;
      // The offer has to run for more than another year from the world's present day, so one that
      // is about to end does not count.
      EXPECT_TRUE(std::ranges::any_of(master.All<MedalTradeMstRecord>(), [&](const auto& offer) {
        return offer.objectType == static_cast<int>(ObjectType::Item) && offer.objectId == draw.payItemId &&
               offer.endTime > world.Now().AddYears(1);
      })) << draw.gachaName;
    }
  });
}

// The rarest thing that a newcomer could draw was a book that nobody could carry.
TEST_F(GachaTest, RareWeaponsOfMagesBringOne) {
  server.Run([](World& world) {
    for (const auto& card : world.Master().All<CardMstRecord>())
      if (card.cardDetailType >= static_cast<int>(CardDetailType::Instrument) &&
          card.cardDetailType <= static_cast<int>(CardDetailType::Stick) && card.rarity >= 5 && !card.evolutionLevel)
        EXPECT_NE(JobBehind(world, card.cardMstId), 0) << card.name;
  });
}

// Each hammer after Wenna's brought a card that breaks her limit, which works once.
TEST_F(GachaTest, WhatComesWithFurtherCopiesIsOfUseEachTime) {
  server.Run([](World& world) {
    for (const auto& reward : world.Master().All<GachaSpecialRewardMstRecord>()) {
      const auto* item = world.Master().Find(&ItemMstRecord::itemMstId, reward.objectId);
      // Has to be an ASSERT: it leaves the lambda before the next line reads through item, which
      // is null if the reward names an unknown one.
      ASSERT_TRUE(item && reward.objectType == static_cast<int>(ObjectType::Item));
      EXPECT_THAT(static_cast<ItemType>(item->type),
                  testing::Not(testing::AnyOf(ItemType::CharacterLimitBreak, ItemType::JobAwakened)));
    }
  });
}

// A draw takes tickets, and brings medals and bonuses. Those were once missing until the next login.
TEST_F(GachaTest, TheClientKnowsWhichItemsADrawHasChanged) {
  using Data::Item::ItemDataRecord;
  const auto draw = [&](int gachaMstId, Type type, int bonus = 0) {
    // Empties the client's store and puts in five of item 1 alone. Other items found there
    // afterwards must have come with the answer to the draw.
    Rdb::Instance().DeleteAll<ItemDataRecord>();
    Rdb::Instance().RegistrationDataAtLocalDB(ItemDataRecord{.itemDataId = 1, .itemMstId = 1, .num = 5});
    std::optional<int> count;
    // The request and the counter are parameters and not captures. The lambda is a temporary that
    // is gone after this statement, while the coroutine goes on and keeps its parameters in its
    // own frame. The counter is a reference, which holds because draw waits below until it is set.
    Korvo::KorvoCoroutine::Process([](GachaExecReq request, std::optional<int>& count) -> Engine::Routine {
      const auto answer = co_await GachaApi::GachaExec(request);
      // A failed call gives -1, so that the waiting ends and the check for more than 0 reports it.
      count = answer ? static_cast<int>(answer->itemDataList.size()) : -1;
    }({.gachaMstId = gachaMstId, .gachaType = static_cast<int>(type), .gachaCountBonusMstId = bonus}, count));
    EXPECT_TRUE(StepUntil([&] { return count.has_value(); }));
    EXPECT_GT(*count, 0);
    std::vector<int> stored;
    for (const auto& item : Rdb::Instance().GetDataSync<ItemDataRecord>()) stored.push_back(item.itemMstId);
    return stored;
  };
  EXPECT_THAT(draw(invitation, Type::Ticket), IsSupersetOf({1, 201, 401}));
  // With two draws on record the next one is the third, the draw to which bonus 1 belongs. Item
  // 203 in the store shows that the bonus arrived.
  server.Run(
      [](World& world) { world.Find("ann")->All<GachaCount>().push_back({.gachaMstId = elevenDoors, .total = 2}); });
  EXPECT_THAT(draw(elevenDoors, Type::Normal, 1), IsSupersetOf({1, 201, 203}));

  // Has to stay behind the two draws above, because the second of them asks for a counted bonus.
  ContentsBlocker::Instance().Initialize("{}");  // servers that know neither counted bonuses nor paying with items
  draw(invitation, Type::Ticket);
  // The last request is the one just made. It must leave out the field that such servers do not
  // know, and still carry the others.
  const std::string request = server.requests.All("/api/gacha/gacha_exec").back().payload;
  EXPECT_THAT(request, testing::HasSubstr("cardMstIds"));
  EXPECT_THAT(request, testing::Not(testing::HasSubstr("isUsePayItem")));
}

}  // namespace Standin
