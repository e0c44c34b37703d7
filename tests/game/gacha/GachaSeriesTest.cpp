/*
 * Builds a gacha series from master rows, the player's draw counts and chosen cards, and checks
 * what it answers about steps, limits, tickets, bonuses and periods. The fixture keeps the inputs
 * as plain records; a test changes them and then calls Make or AfterDraws, which build a new
 * model, so a change made later does not reach a series that already exists. Derived fixtures fill
 * the bonus tables, which has to happen before the series is made. The last tests load series
 * through the repository or ask single models directly.
 */
#include "game/data/gacha/LimitBreakGachaSelectedCardValue.h"
#include "game/model/card/CardModel.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/gacha/GachaDebug.h"
#include "game/model/gacha/GachaModelRepository.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/net/gacha/GachaExecRes.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek {
namespace {

using namespace Data::Mst;
using Model::Gacha::GachaSeriesData;
using testing::ElementsAre;
using testing::IsEmpty;

// Keeps the order of the bonuses, so comparisons with the result check the sorting as well as the
// choice.
std::vector<int> IdsOf(const auto& bonuses) {
  std::vector<int> ids;
  for (const auto& bonus : bonuses) ids.push_back(bonus->BonusMstId());
  return ids;
}

// Series 7 with one draw, 1, until a test says otherwise.
struct GachaSeries : TablesFixture {
  GachaSeriesMstRecord master{.gachaSeriesMstId = 7, .gachaGroupId = 3};
  GachaMstRecord draw{.gachaMstId = 1, .gachaSeriesMstId = 7, .gachaType = 1, .payType = 1};
  GachaDataRecord counts{.gachaMstId = 1, .gachaSeriesMstId = 7, .gachaType = 1};
  // Holds what Make does not fill in itself, such as the steps, their number and the lap limit.
  GachaSeriesData rest;
  // The chosen cards are keyed by the id of the series.
  Data::Gacha::LimitBreakGachaSelectedCardValue chosen;

  // The bonus tables begin empty, so a series has no bonuses until a test stores some.
  GachaSeries() {
    Store<GachaBonusMstRecord>({});
    Store<GachaCountBonusMstRecord>({});
    Store<GachaStepUpLapBonusMstRecord>({});
  }
  static GachaMstContainer Masters() { return GachaMstContainer(GachaMstContainer::Jobs()); }
  Ptr<GachaSeriesModel> Make() const {
    // Make works on a copy because the data is moved into the model; the fixture's own records
    // stay whole for the next call.
    GachaSeriesData data = rest;
    data.gachaSeriesMstModel = ModelOf<GachaSeriesMstModel>(master);
    data.gachaMstModelList = {ModelOf<GachaMstModel>(draw)};
    data.gachaDataModelList = {MakePtr<GachaDataModel>(counts)};
    return MakePtr<GachaSeriesModel>(std::move(data), chosen, Masters());
  }
  Ptr<GachaSeriesModel> AfterDraws(int total) {
    // The total stays in the fixture, so a plain Make afterwards builds a series with the same
    // number of draws.
    counts.drawTotalCount = total;
    return Make();
  }
};

TEST_F(GachaSeries, IsWrittenWithAllThatItIsMadeFrom) {
  // Two steps are given so that "step: 2" proves the list is written to its end. The pickup list
  // stays empty and shows its heading directly followed by the next field.
  rest.gachaStepupDataModelList = {{.gachaSeriesMstId = 7, .step = 1}, {.gachaSeriesMstId = 7, .step = 2}};
  rest.maxStep = 2;
  const std::string text = ToString(*Make());
  for (const char* part : {"gachaSeriesMstModel:\ngachaSeriesMstId: 7\n", "gachaMstModelList:\ngachaMstId: 1\n",
                           "gachaDataModelList:\ngachaMstId: 1\n", "step: 2\n",
                           "gachaPickupMstModelList:\nmaxStep: 2\n", "lapLimit: 0\ndefinitionText: \n"})
    EXPECT_THAT(text, testing::HasSubstr(part));
}

TEST_F(GachaSeries, StepsBeginAnewWithEachLap) {
  // The step is the remainder plus one and the lap the quotient plus one: 12 draws with 5 steps
  // give 12 % 5 + 1 = 3 and 12 / 5 + 1 = 3. After the last permitted lap the step stays at the
  // highest, so 10 draws of 2 laps give step 5 and not 1. Without steps there is nothing to divide
  // by: 3 draws give step 4 of lap 1, and with a lap limit the series is complete at once.
  const struct {
    int lapLimit, maxStep, total, step, lap;
    bool isComplete;
  } cases[] = {{2, 5, 0, 1, 1, false},  {2, 5, 4, 5, 1, false}, {2, 5, 5, 1, 2, false}, {2, 5, 10, 5, 3, true},
               {0, 5, 12, 3, 3, false}, {2, 0, 0, 0, 1, true},  {0, 0, 3, 4, 1, false}};
  // Group 5 is the one whose series go by steps; the fixture's group 3 is a normal one.
  master.gachaGroupId = 5;
  for (const auto& [lapLimit, maxStep, total, step, lap, isComplete] : cases) {
    SCOPED_TRACE(testing::Message() << total << " draws of " << lapLimit << " laps with " << maxStep << " steps");
    rest.gachaSeriesDataRecord.lapLimit = lapLimit;
    rest.maxStep = maxStep;
    const auto series = AfterDraws(total);
    EXPECT_EQ(series->CurrentStep(), step);
    EXPECT_EQ(series->CurrentLap(), lap);
    EXPECT_EQ(series->IsComplete(), isComplete);
    EXPECT_EQ(series->CanDrawToday(), !isComplete);
  }
}

TEST_F(GachaSeries, OnlySoManyDrawsAreLeftToday) {
  // A limit of 0 means that there is none. With both limits the daily one gives the number, 5 - 0
  // = 5, and the total one brings it to 0 once it is used up, 10 of 10. Without a daily limit the
  // total decides, 3 - 1 = 2; without a total limit the 9 earlier draws do not matter and 3 - 1 =
  // 2 are left.
  const struct {
    int limit, dailyLimit, total, today, type, left;
  } cases[] = {{10, 5, 7, 0, 1, 5},  // three are left in all
               {10, 5, 10, 0, 1, 0},
               {3, 0, 1, 1, 1, 2},
               {0, 3, 9, 1, 8, 2}};
  for (const auto& [limit, dailyLimit, total, today, type, left] : cases) {
    draw.limitedCount = limit;
    draw.dailyLimitedCount = dailyLimit;
    draw.gachaType = type;
    counts.drawDailyCount = today;
    EXPECT_EQ(AfterDraws(total)->TodayRemainingCount(), left) << limit << " " << total;
    // This series has the same counts as the one above, since AfterDraws has left the total in the
    // fixture.
    EXPECT_EQ(Make()->CanDrawToday(), left > 0) << limit << " " << total;
  }
}

TEST_F(GachaSeries, TomorrowNeedsAPeriodThatLasts) {
  draw.limitedCount = 3;
  // An end one hour after noon comes before the turn at 14:00, so no new day of draws begins
  // within the period; an end three hours after noon lies behind it.
  for (const int hours : {1, 3}) {  // the day of draws turns in two
    draw.endTime = noon + TimeSpan(hours, 0, 0);
    EXPECT_EQ(Make()->CanDrawTomorrow(), hours == 3);
  }
  draw.endTime = DateTime(2029, 1, 1);  // never
  // The clock is set past the marker date, where comparing it like an ordinary end would say that
  // the period is over.
  ServerTime::SetNow(draw.endTime.AddDays(31));
  EXPECT_TRUE(Make()->CanDrawTomorrow());
}

// West of Japan the next turn used to lie in the past, as it went by the device's date.
TEST_F(GachaSeries, TheDayOfDrawsTurnsInJapan) {
  // The loop's hours are Japanese time, and taking off 9 and another 5 hours gives the device's
  // clock. At 13:00 in Japan the device shows 23:00 of the day before, and the turn at 14:00 is
  // its midnight. The hour 14 itself already belongs to the next turn, a day later.
  const TimeSpan west(-5, 0, 0), japan(9, 0, 0);
  setenv("TZ", "EST5", 1);
  ServerTime::SetOffsetTimeFromUtc(west);
  for (const int hour : {0, 13, 14, 23}) {
    const DateTime now = noon.Date() + TimeSpan(hour, 0, 0);
    ServerTime::SetNow(now - japan + west);
    const DateTime turn = noon.Date().AddDays(hour < 14 ? 0 : 1) + TimeSpan(14, 0, 0);
    EXPECT_EQ(GachaDataModel(counts).NextCanDrawDayEarliestTime(), turn - japan + west) << hour;
  }
  // The offset and the time zone belong to the whole process and would change the results of later
  // tests. A failed EXPECT does not leave the test, so these lines are still reached after one.
  ServerTime::SetOffsetTimeFromUtc({});
  unsetenv("TZ");
}

TEST_F(GachaSeries, TicketsPayAndMarkTheirBanner) {
  draw.gachaType = 2;
  draw.payItemId = 50;
  draw.price = 3;
  master.isHiddenWhenNoTicket = true;
  const auto series = Make();
  // Each call hands the series a new list with a single item, in place of what the player held
  // before.
  const auto hold = [&](int item, int num) {
    series->SetTicketNum({ModelOf<ItemDataModel>({.itemMstId = item, .num = num})});
  };
  // Nine of another item do not count, since the draw is paid with item 50.
  hold(51, 9);
  EXPECT_TRUE(series->MustHideWhenNoTicket());
  // Two tickets of a price of three count as having tickets, but they neither pay for a draw nor
  // mark the tab.
  hold(50, 2);
  EXPECT_TRUE(series->HaveTicket() && !series->HaveEnoughTicketToDraw());
  EXPECT_FALSE(series->CheckTabBadgeState(false).hasTicket);
  hold(50, 3);
  EXPECT_TRUE(series->HaveEnoughTicketToDraw());
  // The argument true also records the banner as seen. The order therefore matters: asking with
  // false leaves the mark, the first true still reports it as new, and the next true no longer
  // does.
  EXPECT_TRUE(series->CheckBannerBadgeState(false).isNew && series->CheckBannerBadgeState(true).isNew);
  EXPECT_FALSE(series->CheckBannerBadgeState(true).isNew);
}

struct CountBonuses : GachaSeries {
  // With the draws 10 and 30, and with each after these.
  void Have(bool isRepeating) {
    draw.isGachaCountBonus = true;
    // The rows are out of order and one belongs to draw 2, so sorting and filtering are tested
    // too. Two share the count 10 and are offered together as a choice.
    std::vector<GachaCountBonusMstRecord> bonuses{
        {.gachaCountBonusMstId = 130, .gachaMstId = 1, .count = 30},
        {.gachaCountBonusMstId = 110, .gachaMstId = 1, .count = 10},
        {.gachaCountBonusMstId = 111, .gachaMstId = 1, .count = 10},
        {.gachaCountBonusMstId = 210, .gachaMstId = 2, .count = 11},
    };
    // The repeating row has no count of its own; it takes over once the counted bonuses are
    // behind.
    if (isRepeating) bonuses.push_back({.gachaCountBonusMstId = 100, .gachaMstId = 1, .isLimitRepeat = true});
    Store(bonuses);
  }
};

TEST_F(CountBonuses, ComeWithTheirDraw) {
  // A bonus is offered before the draw that earns it: after 9 draws the tenth is next, so 110 and
  // 111 are offered. Until then the remaining number leaves out that draw itself, 10 - 5 - 1 = 4
  // and 30 - 10 - 1 = 19. Both numbers are 0 while a bonus is on offer or when no counted one is
  // left.
  const struct {
    bool isRepeating;
    int total;
    std::vector<int> offered;
    int next, remaining, index;
    bool isAsked;
  } cases[] = {
      {false, 5, {}, 10, 4, 0, true},       {false, 9, {110, 111}, 0, 0, 0, true}, {false, 10, {}, 30, 19, 0, true},
      {false, 29, {130}, 0, 0, 1, true},    {false, 30, {}, 0, 0, 1, true},        {true, 5, {}, 10, 4, -1, true},
      {true, 9, {110, 111}, 0, 0, 0, true}, {true, 30, {100}, 0, 0, 2, false},
  };
  for (const auto& [isRepeating, total, offered, next, remaining, index, isAsked] : cases) {
    SCOPED_TRACE(testing::Message() << total << " draws, repeating: " << isRepeating);
    Have(isRepeating);
    const auto series = AfterDraws(total);
    EXPECT_EQ(IdsOf(series->GachaBonusCurrentCommonMstModelList()), offered);
    EXPECT_EQ(series->IsBonusSelectable(), !offered.empty());
    EXPECT_EQ(series->NextBonusCount(), next);
    EXPECT_EQ(series->RemainingCountUntilNextBonus(), remaining);
    EXPECT_EQ(series->NextCountBonusIndex(), index);
    EXPECT_EQ(series->IsShowBonusSelectionPopupBeforeDraw(), isAsked);
    // Past the last counted bonus the player is not asked, and the repeating bonus 100 is selected
    // for them. In the other cases this call must leave the selection at 0, even when bonuses are
    // on offer.
    series->AutomaticallySelectBonusCountModelIfBonusCountLimitReached();
    EXPECT_EQ(series->GachaCountBonusMstId(), isAsked ? 0 : 100);
  }
}

TEST_F(CountBonuses, StandInRisingOrder) {
  Have(true);
  const auto series = Make();
  // The assertion ends the test if entries are missing, before the lines below read them by index.
  ASSERT_EQ(series->GachaCommonBonusMstModelDictionaryCountPerPage(), 3);
  // The count 10 stands at index 1 although 30 was stored before it. Bonuses of one count share an
  // entry, and an index past the end gives an empty one.
  EXPECT_THAT(IdsOf(series->GetGachaCommonBonusMstModelAt(1).bonuses), ElementsAre(110, 111));
  EXPECT_EQ(series->GetGachaCommonBonusMstModelAt(1).key, 10);
  EXPECT_EQ(series->GachaCommonBonusMstModelDictionaryCurrentPageBonusCount(1, 0), 2);
  EXPECT_THAT(series->GetGachaCommonBonusMstModelAt(3).bonuses, IsEmpty());
}

TEST_F(CountBonuses, AreToldByTheDrawsAnswer) {
  Have(false);
  // After 9 draws two bonuses are on offer, which the selection by index 1 needs.
  const auto series = AfterDraws(9);
  series->SetSelectedBonusMstModel(series->GachaBonusCurrentCommonMstModelList()[1]);
  EXPECT_EQ(series->GachaCountBonusMstId(), 111);
  // The answer carries the ids of both kinds of bonus, and this series takes the count bonus, 111,
  // and not the lap bonus, 5. Reading it also clears the selection, so that the next draw does not
  // send it again.
  const auto [bonus, job] = series->GetBonusFromResult(
      {.gachaStepUpLapBonusMstId = 5, .gachaCountBonusMstId = 111, .gachaCountBonusReleaseCharacterMstId = 8});
  EXPECT_EQ(bonus, 111);
  EXPECT_EQ(job, 8);
  EXPECT_EQ(series->GachaCountBonusMstId(), 0);
}

TEST_F(CountBonuses, AreCalledByWhatIsInThem) {
  Have(false);
  Store<CardMstRecord>({{.cardMstId = 21, .name = "Blade", .cardType = static_cast<int>(CardType::Weapon)},
                        {.cardMstId = 22, .name = "Helmet", .cardType = static_cast<int>(CardType::Protector)}});
  std::vector<GachaCountBonusDetailMstRecord> contents;
  // Bonus 130 gets two contents and the others one. The running size of the list gives each row an
  // id of its own, from 1.
  for (const auto& [bonus, id, num] : {std::tuple(110, 21, 2), {111, 22, 1}, {130, 21, 1}, {130, 22, 1}})
    contents.push_back({.gachaCountBonusDetailMstId = static_cast<int>(contents.size()) + 1,
                        .gachaCountBonusMstId = bonus,
                        .objectType = static_cast<int>(ObjectType::Card),
                        .objectId = id,
                        .num = num});
  Store(contents);
  const auto series = Make();
  // The name given here is the bonus's own, which the cases can tell apart from the names of its
  // contents.
  auto bonusOf = [&](int id, const char* name) {
    return MakePtr<const GachaCountBonusMstModel>(
        ModelOf<GachaCountBonusMstModel>({.gachaCountBonusMstId = id, .name = name}));
  };
  // A weapon goes by the bonus's name, "Gift", before the draw and by its own, "Blade", in the
  // result, while the protector shows its own name beforehand too. With two contents no single
  // name fits, so 130 remains "Gift" with the number 1. A bonus without contents gives an empty
  // name and 0.
  const struct {
    int id;
    bool isResult;
    const char* name;
    int num;
  } cases[] = {{110, false, "Gift", 2},
               {110, true, "Blade", 2},
               {111, false, "Helmet", 1},
               {130, true, "Gift", 1},
               {999, false, "", 0}};
  for (const auto& [id, isResult, name, num] : cases) {
    const auto words = series->GetBonusDetailMstModelCommonData(Masters(), bonusOf(id, "Gift"), isResult);
    EXPECT_EQ(words.name, name) << id;
    EXPECT_EQ(words.num, num) << id;
  }
}

// Five steps; in the first lap a bonus with step 3, in the second with 1 and 5, and then with each.
struct LapBonuses : GachaSeries {
  LapBonuses() {
    master.gachaGroupId = 5;
    draw.isStepUpLapBonus = true;
    rest.maxStep = 5;
    // The rows are out of order, and the one of series 8 must not lengthen the laps of series 7 to
    // four.
    Store<GachaStepUpLapBonusMstRecord>({
        {.gachaStepUpLapBonusMstId = 25, .gachaSeriesMstId = 7, .lapNum = 2, .step = 5},
        {.gachaStepUpLapBonusMstId = 21, .gachaSeriesMstId = 7, .lapNum = 2, .step = 1},
        {.gachaStepUpLapBonusMstId = 13, .gachaSeriesMstId = 7, .lapNum = 1, .step = 3},
        {.gachaStepUpLapBonusMstId = 1, .gachaSeriesMstId = 7, .isLimitRepeat = true},
        {.gachaStepUpLapBonusMstId = 99, .gachaSeriesMstId = 8, .lapNum = 4, .step = 1},
    });
  }
};

TEST_F(LapBonuses, HaveAPageForEachLapAndTheRepeatingOneOnTheLast) {
  // Five draws complete the first lap, so this series stands at step 1 of lap 2.
  const auto series = AfterDraws(5);
  ASSERT_EQ(series->GachaCommonBonusMstModelDictionary().size(), 2U);
  EXPECT_THAT(IdsOf(series->GetGachaCommonBonusMstModelAt(0).bonuses), ElementsAre(13));
  EXPECT_THAT(IdsOf(series->GetGachaCommonBonusMstModelAt(1).bonuses), ElementsAre(21, 25, 1));
  // The key here is the index of the page and not the lap, unlike count bonuses, whose key is the
  // count.
  EXPECT_EQ(series->GetGachaCommonBonusMstModelAt(1).key, 1);
  EXPECT_EQ(series->GachaStepupLapBonusLastBonusLap(), 2);
  // A page has a place for each of the five steps and one more for the repeating bonus, 5 + 1 = 6.
  EXPECT_EQ(series->GachaCommonBonusMstModelDictionaryCountPerPage(), 6);
  // Each tuple is a place, a page and the expected number. Place 2 is step 3, which has bonus 13
  // on the first page; place 5 is the repeating one's, empty on the first page and filled on the
  // last.
  for (const auto& [index, page, count] : {std::tuple(2, 0, 1), {5, 0, 0}, {0, 1, 1}, {5, 1, 1}})
    EXPECT_EQ(series->GachaCommonBonusMstModelDictionaryCurrentPageBonusCount(index, page), count) << index << page;
}

TEST_F(LapBonuses, ComeWithTheirStep) {
  // The total decides the coming step: 2 draws lead to step 3 of lap 1 with bonus 13, and 9 draws
  // to step 5 of lap 2 with bonus 25, the second of that lap and so index 1. Ten draws lead into
  // lap 3, past the last lap with bonuses of its own: the repeating bonus comes without being
  // offered as a choice.
  const struct {
    int total;
    std::vector<int> offered;
    int index;
    bool comes, isAsked;
  } cases[] = {{1, {}, 0, false, true},
               {2, {13}, 0, true, true},
               {8, {}, 0, false, true},
               {9, {25}, 1, true, true},
               {10, {}, 0, true, false}};
  for (const auto& [total, offered, index, comes, isAsked] : cases) {
    SCOPED_TRACE(total);
    const auto series = AfterDraws(total);
    EXPECT_EQ(IdsOf(series->GachaBonusCurrentCommonMstModelList()), offered);
    EXPECT_EQ(series->IsLapBonusStep(), comes);
    EXPECT_EQ(series->NextStepupBonusStepIndex(), index);
    EXPECT_EQ(series->IsShowBonusSelectionPopupBeforeDraw(), isAsked);
    // Selects bonus 1 in the third lap, where the player is not asked, and nothing in the earlier
    // ones.
    series->AutomaticallySelectBonusCountModelIfBonusCountLimitReached();
    EXPECT_EQ(series->GachaStepUpLapBonusMstId(), isAsked ? 0 : 1);
  }
  // After 5 draws step 3 of the first lap is behind; after 1 draw the series stands at step 2,
  // still before it.
  EXPECT_TRUE(AfterDraws(5)->IsPreviousOrCurrentStepupLapBonus(1, 3));
  EXPECT_FALSE(AfterDraws(1)->IsPreviousOrCurrentStepupLapBonus(1, 3));
}

TEST_F(GachaSeries, MedalsAreNoBonusToDrawFor) {
  const int item = static_cast<int>(ObjectType::Item), card = static_cast<int>(ObjectType::Card);
  Store<ItemMstRecord>({{.itemMstId = 5, .type = static_cast<int>(ItemType::Medal)},
                        {.itemMstId = 6, .type = static_cast<int>(ItemType::Evolve)}});
  // A medal does not count, nor does item 404, which has no master row. The card has the medal's
  // number, 5, and counts, so the type has to be looked at before the id.
  const struct {
    int type, id;
    bool counts;
  } cases[] = {{item, 5, false}, {item, 404, false}, {item, 6, true}, {card, 5, true}};
  draw.isGachaCountBonus = true;
  for (const auto& [type, id, counts] : cases) {
    // The draw has the same bonus row in each round except for its object, so the three answers
    // below must change together.
    Store<GachaBonusMstRecord>({{.gachaBonusMstId = 3, .gachaMstId = 1, .objectType = type, .objectId = id, .num = 1}});
    const auto series = Make();
    EXPECT_EQ(series->IsConstantBonusGacha(), counts) << type << " " << id;
    EXPECT_EQ(series->IsSetItemIncluded(), counts) << type << " " << id;
    EXPECT_EQ(series->GetGachaBonusDetailCommonMstModelList(3, Masters()).size(), counts ? 1U : 0U);
  }
}

TEST_F(GachaSeries, AChosenCardCountsOnceAndHasToExist) {
  Store<CardMstRecord>({{.cardMstId = 21, .cardUniqueId = 2}, {.cardMstId = 31, .cardUniqueId = 3}});
  // The list holds 31 twice and 404, which has no master. What remains is 31 and 21 in the order
  // of choosing; the cards of series 8 stay out of it.
  chosen.selectedCardDictionary = {{7, {31, 21, 404, 31}}, {8, {21}}};
  EXPECT_FALSE(Make()->IsLimitBreakGachaCardMstModelListSet()) << "in another kind of series";
  // The kind is read from the player's counts and not from the draw's master, whose type is still
  // 1.
  counts.gachaType = 9;
  const auto series = Make();
  EXPECT_THAT(series->LimitBreakGachaCardMstIdList(), ElementsAre(31, 21));
  // Two cards remain, so index 2 is one past the end and gives nothing.
  EXPECT_FALSE(series->GetLimitBreakGachaCardMstModelElement(2));

  const auto cardOf = [&](Data::Card::CardDataRecord data, int uniqueId) {
    return MakePtr<CardModel>(CardDataModel(data), ModelOf<CardMstModel>({.cardUniqueId = uniqueId}));
  };
  // Cards are matched by their unique id, not their master id. The highest count is taken over
  // both lists, so kind 2 gets 3 from the second. Kind 3 is chosen but not held, and kind 9 is
  // held but not chosen; both give 0.
  series->SetLimitBreakGachaCardData({cardOf({.isDeck = true}, 2), cardOf({.limitBreakCount = 1}, 2)},
                                     {cardOf({.limitBreakCount = 3}, 2), cardOf({.limitBreakCount = 4}, 9)});
  EXPECT_TRUE(series->IsLimitBreakGachaCardInDeck(2) && !series->IsLimitBreakGachaCardInDeck(3));
  for (const auto& [kind, count] : {std::pair(2, 3), {3, 0}, {9, 0}})
    EXPECT_EQ(series->GetLimitBreakGachaCardMaxLimitBreakCount(kind), count) << kind;
}

TEST_F(GachaSeries, AreThoseOfTheServerThatTheDeviceKnows) {
  Store<GachaSeriesMstRecord>({{.gachaSeriesMstId = 4, .gachaGroupId = 5},
                               {.gachaSeriesMstId = 7, .gachaGroupId = 3},
                               {.gachaSeriesMstId = 8, .gachaGroupId = 3}});
  Store<GachaMstRecord>({{.gachaMstId = 1, .gachaSeriesMstId = 7},
                         {.gachaMstId = 2, .gachaSeriesMstId = 7},
                         {.gachaMstId = 5, .gachaSeriesMstId = 4}});
  // The server's order is kept, so series 7 comes before 4 although the master table has them the
  // other way round. Its first draw, 403, has no master and is passed over, which makes 2 the draw
  // of that series.
  GetGachaTopRes top{.gachaSeriesList = {{.gachaSeriesMstId = 7, .gachaGroupId = 3},
                                         {.gachaSeriesMstId = 8},    // has no draws
                                         {.gachaSeriesMstId = 404},  // has no master
                                         {.gachaSeriesMstId = 4, .gachaGroupId = 5}},
                     .gachaList = {{.gachaMstId = 403, .gachaSeriesMstId = 7, .drawTotalCount = 3},
                                   {.gachaMstId = 2, .gachaSeriesMstId = 7, .drawTotalCount = 2},
                                   {.gachaMstId = 1, .gachaSeriesMstId = 7, .drawTotalCount = 1},
                                   {.gachaMstId = 5, .gachaSeriesMstId = 4}},
                     .gachaStepUpList = {{.gachaSeriesMstId = 4, .step = 2}, {.gachaSeriesMstId = 7, .step = 9}},
                     .anniversaryGachaSeriesMstId = 7,
                     .anniversaryGachaAnnounceUrl = "anniversary"};
  const auto model = GachaModelRepository::GetGachaModelList(top);
  const auto all = GachaModelRepository::InitialLoadGachaData(top, *model, Masters());
  ASSERT_EQ(all.size(), 2U);
  EXPECT_EQ(all[0]->UniqueGachaMstModel()->gachaMstId, 2);
  // Counts are matched to a draw by id: pairing the two lists by position would give 3 or 1 here.
  EXPECT_EQ(all[0]->UniqueGachaDataModel()->Record().drawTotalCount, 2) << "of the same draw";
  EXPECT_EQ(all[0]->CampaignUrl(), "anniversary");
  // Series 7 is of a group without steps, so the row with step 9 does not count; series 4 takes
  // its 2.
  EXPECT_EQ(all[0]->maxStep, 0);
  EXPECT_EQ(all[1]->GachaSeriesMstId(), 4);
  EXPECT_EQ(all[1]->maxStep, 2);
}

TEST_F(GachaSeries, ABannerBehindAnotherHasItsPeriod) {
  GetGachaTopRes top{.beginnerGachaStartTime = noon - hour,
                     .beginnerGachaEndTime = noon + hour,
                     .beginnerGachaBannerMstId = 3,
                     .beginnerGachaBannerMstIdList = {0, 3, 4}};
  // Banner 3 is the one in front and 0 stands for none, so although both are in the list only 4 is
  // behind another. Banner 5 is not in the list.
  for (const int banner : {0, 3, 4, 5}) EXPECT_EQ(GachaModel(top).IsBeginnerStepValid(banner), banner == 4) << banner;
  // The list is unchanged here, so the period alone turns banner 4 off.
  top.beginnerGachaEndTime = noon;
  EXPECT_FALSE(GachaModel(top).IsBeginnerStepValid(4));
}

TEST_F(GachaSeries, ATutorialsDrawIsOfNoOtherKind) {
  // The flag for a tutorial overrules the normal and the free kind, but a beginner's draw stays
  // one. A loop likewise counts neither as free nor as limited, even with the values that would
  // otherwise say so.
  const auto of = [](GachaMstRecord row) { return ModelOf<GachaMstModel>(std::move(row)); };
  EXPECT_FALSE(of({.gachaType = 1, .isTutorial = true}).IsNormal());
  EXPECT_FALSE(of({.payType = 2, .isTutorial = true}).IsFree());
  EXPECT_TRUE(of({.gachaType = 6, .isTutorial = true}).IsBeginerGacha());
  EXPECT_FALSE(of({.gachaType = 8, .limitedCount = 1, .payType = 2}).IsFree()) << "a loop";
  EXPECT_FALSE(of({.gachaType = 8, .limitedCount = 1, .payType = 2}).IsLimitedGachaGroup()) << "a loop";
  // One draw a day is enough for this kind, even when the total limit permits three.
  EXPECT_TRUE(of({.gachaType = 1, .limitedCount = 3, .dailyLimitedCount = 1, .payType = 1}).IsDailyOneTime());
}

}  // namespace
}  // namespace Varek
