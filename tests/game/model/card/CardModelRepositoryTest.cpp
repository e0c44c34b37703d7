/*
 * Fills local master tables and checks what the repositories join from them: the skills and limit
 * break art of a card, bonuses bound to a schedule, the conditions for growing a card, and lists
 * of character jobs. Rows have to be stored before a model is asked for, because the join looks
 * them up. The fixture's clock stands at noon in Japan, which the schedule rows use as their
 * boundary.
 */
#include "game/data/mst/QuestStageMstRecords.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/card/LimitBreakRules.h"
#include "game/model/character/CharacterModelRepository.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek {

using namespace Data::Mst;
using Data::Card::CardDataRecord;

struct CardJoin : TablesFixture {
  // Pairs a master row with a held amount, because growth checks need to know both which item it
  // is and how many there are.
  static Ptr<ItemModel> Item(ItemMstRecord row, int num = 1) {
    return MakePtr<ItemModel>(ModelOf<ItemMstModel>(std::move(row)), ModelOf<ItemDataModel>({.num = num}));
  }
};

TEST_F(CardJoin, TheRecordsSkillsWinAndWhatTheMastersLackStaysEmpty) {
  Store<CardMstRecord>({{.cardMstId = 1, .frontSkillMstId = 100, .cardUniqueId = 7, .maxLevel = 50}});
  Store<SkillMstRecord>({{.skillMstId = 100}, {.skillMstId = 101}});
  Store<LimitBreakNightmareSkillMstRecord>({{.cardUniqueId = 7, .uniqueEffectId = 3}});
  // Skill 101 of the record replaces the master's 100. Skill 555 has no row, so the card is
  // treated as having no auto skill.
  const CardDataModel owned(CardDataRecord{.cardMstId = 1, .frontSkillMstId = 101, .autoSkillMstId = 555});
  const auto cards =
      CardModelRepository::GetCardModelItrByCardData({owned, CardDataModel(CardDataRecord{.cardMstId = 2})});
  EXPECT_EQ(cards[0]->FrontSkillMstId(), 101);
  EXPECT_FALSE(cards[0]->HasAutoSkill());
  // The art is found through cardUniqueId 7 when a list is joined; asking for a single card leaves
  // it out.
  EXPECT_TRUE(cards[0]->HasLimitBreakArt());
  EXPECT_FALSE(CardModelRepository::GetCardModel(owned)->HasLimitBreakArt());
  // A record without a master row still gives a model, which takes its id from the record, so
  // positions in the list match those of the input.
  EXPECT_TRUE(!cards[1]->Master() && cards[1]->CardMstId() == 2);
  EXPECT_EQ(CardModelRepository::GetCardModel(1)->FrontSkillMstId(), 100);
  // A card made from its master starts at the highest level before any limit break, here 50 - 20 =
  // 30.
  EXPECT_EQ(CardModelRepository::MakeCardModel(1)->Level(), 30);
}

// The device shows UTC, where a day and a clock time that were converted apart would be nine hours off.
TEST_F(CardJoin, ABonusHoldsWhileItsAreaIsOpenInJapan) {
  const DateTime day(2026, 12, 26, 0, 0, 0);
  // It is exactly noon: area 1 opens at that moment and counts as open, while area 2 ends then and
  // counts as closed. Area 3 has the hours of area 2 but no last day, and is still open.
  Store<QuestScheduleMstRecord>(
      {{.questAreaMstId = 1, .startDate = day, .endDate = day, .startTime = noon, .endTime = noon + hour},
       {.questAreaMstId = 2, .startDate = day, .endDate = day, .startTime = day, .endTime = noon},
       {.questAreaMstId = 3, .startDate = day, .endDate = DateTime::MaxValue(), .startTime = day, .endTime = noon}});
  Store<QuestCardBonusRewardDropRateMstRecord>(
      {{.questCardBonusRewardDropRateMstId = 1, .cardUniqueId = 1, .questAreaMstId = 1, .startTime = noon},
       {.questCardBonusRewardDropRateMstId = 2, .cardUniqueId = 2, .questAreaMstId = 2, .startTime = day},
       {.questCardBonusRewardDropRateMstId = 3, .cardUniqueId = 3, .questAreaMstId = 1, .startTime = noon + hour},
       {.questCardBonusRewardDropRateMstId = 4, .cardUniqueId = 4, .questAreaMstId = 3, .startTime = day}});
  for (const int line : {1, 2, 3, 4}) {
    const auto card = CardModelFactory::CreateByDataAndMst({}, ModelOf<CardMstModel>({.cardUniqueId = line}));
    EXPECT_EQ(CardModelRepository::AddSpecialEffectInfoToCardModelList({card})[0]->IsSpecialEffect(),
              line == 1 || line == 4)
        << line;
  }
}

TEST_F(CardJoin, WhichItemsBreakALimit) {
  const CardMstRecord sword{.cardType = 1, .cardDetailType = 5, .attribute = 1, .limitBreakLevel = 2};
  const CardMstRecord endless{.cardType = 1, .isInfiniteEvolution = true};
  const CardMstRecord helm{.cardType = 2, .cardDetailType = 21, .setEffectSeriesId = 4},
      wolf{.cardType = 3, .limitBreakLevel = 2};
  // The numbers are the item's. Type 8 must match the sword in detail type and level, but
  // attribute 0 fits any attribute. Type 9 needs no further match for the sword, yet fails for the
  // card with infinite evolution. Type 10 compares the series as well, and type 13 the level.
  // Types 11 and 14 appear only in cases that don't fit.
  const struct {
    CardMstRecord card;
    int type, detail, attribute, level, series;
    bool fits;
  } cases[] = {{sword, 8, 5, 0, 2, 0, true},    {sword, 8, 5, 2, 2, 0, false}, {sword, 8, 5, 1, 1, 0, false},
               {sword, 8, 6, 1, 2, 0, false},   {sword, 9, 0, 0, 0, 0, true},  {sword, 14, 5, 1, 2, 0, false},
               {endless, 9, 0, 0, 0, 0, false}, {helm, 10, 21, 0, 0, 4, true}, {helm, 10, 21, 0, 0, 5, false},
               {helm, 11, 22, 0, 0, 0, false},  {helm, 12, 0, 0, 0, 0, true},  {wolf, 13, 0, 0, 2, 0, true},
               {wolf, 13, 0, 0, 1, 0, false}};
  for (const auto& each : cases) {
    ItemMstRecord item;
    std::tie(item.cardType, item.cardDetailType, item.attribute, item.limitBreakLevel, item.setEffectSeriesId) =
        std::tie(each.type, each.detail, each.attribute, each.level, each.series);
    CardModel card({}, ModelOf<CardMstModel>(each.card));
    EXPECT_EQ(card.CheckCanLimitBreak({Item(item)}, {}), each.fits) << &each - cases;
    // The reason takes no items of its own, so it tells of the check just made on this card and
    // has to be read after it.
    EXPECT_EQ(card.DisableLimitBreakReason().empty(), each.fits);
  }
}

TEST_F(CardJoin, GrowthAsksForLevelThenMaterialsThenGold) {
  Store<CardMstRecord>({{.cardMstId = 1, .maxLevel = 50}});
  Store<CardEvolutionMstRecord>({{.cardMstId = 1, .money = 100, .itemMstId2 = 9, .itemMstNum2 = 3}});
  Store<CardSkillCustomMstRecord>({{.cardMstId = 1, .itemMstId1 = 9, .itemMstNum1 = 3}});
  // The first unmet condition gives the reason. At level 29 the level is named although materials
  // and gold are short too; at 30 it is the materials, 2 of 3; then the gold, 99 of 100. An empty
  // word marks the row where evolution is allowed.
  for (const auto [level, held, gold, word] :
       {std::tuple(29, 2, 0, "レベル"), {30, 2, 0, "素材"}, {30, 3, 99, "ゴールド"}, {30, 3, 100, ""}}) {
    const auto card = CardModelRepository::GetCardModel(CardDataModel(CardDataRecord{.cardMstId = 1, .level = level}));
    const CardModel::Items items = {Item({.itemMstId = 9}, held)};
    EXPECT_EQ(card->CheckCanEvolution(items, gold), !*word);
    EXPECT_THAT(card->DisableEvolutionReason(), testing::HasSubstr(word));
    EXPECT_FALSE(card->CheckCanSkillCustomize(items) || card->CheckCanParameterCustomize());
    // Customizing is refused in all four rows, but the error is All only while too few materials
    // are held.
    EXPECT_EQ(card->skillCustomizeErrorTypeNum() == CardModel::skillCustomizeErrorType::All, held < 3);
  }
}

TEST_F(CardJoin, EachCharacterAndCollaborationIsListedByItsFirstAvailableJob) {
  // Job 1 is not available, so job 2 stands for character 1. Character 2 has only job 4, which
  // belongs to a collaboration, so passing true removes that character. Jobs 3 and 4 share
  // collaboration 5, and the first one represents it.
  Store<CharacterMstRecord>({{.characterMstId = 1, .characterUniqueId = 1},
                             {.characterMstId = 2, .characterUniqueId = 1, .isAvailable = true},
                             {.characterMstId = 3, .characterUniqueId = 1, .collaborationId = 5, .isAvailable = true},
                             {.characterMstId = 4, .characterUniqueId = 2, .collaborationId = 5, .isAvailable = true}});
  const auto ids = [](const CharacterModels& jobs) {
    std::vector<int> all;
    for (const auto& job : jobs) all.push_back(job->CharacterMstId());
    return all;
  };
  EXPECT_THAT(ids(CharacterModelRepository::GetListByCharacterUniqueId(false)), testing::ElementsAre(2, 4));
  EXPECT_THAT(ids(CharacterModelRepository::GetListByCharacterUniqueId(true)), testing::ElementsAre(2));
  EXPECT_THAT(ids(CharacterModelRepository::GetCollaborationUniqueList()), testing::ElementsAre(3));
  EXPECT_FALSE(CharacterModelRepository::GetDataOrMstByCharacterMstId(9));
}

}  // namespace Varek
