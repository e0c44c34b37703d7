/*
 * Checks the card model on its own, without the repository's join: stats worked out from the
 * master, skills taken from slots, and answers when a part is missing. It then covers the
 * repositories beneath it, with owned and stored cards, deletion by id, the card remembered by
 * each growth screen, and a container of master rows. Most models are put together from a data
 * row, a master and slots, any of which may be empty; a missing part has to give a neutral answer
 * and never a failure.
 */
#include "game/model/card/CardMstContainer.h"
#include "game/model/collection/CollectionDataModel.h"
#include "game/view/common/LocalImageAssetProvider.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek::Model::Card {

using namespace Data::Mst;
using testing::ElementsAre;

struct CardModelTest : TablesFixture {
  // The four stats have different maxima and steps, so a mix-up between them shows in the result.
  static CardMstModel Master(CardType type = CardType::Weapon, int rarity = 5) {
    return ModelOf<CardMstModel>({.cardMstId = 7,
                                  .frontSkillMstId = 70,
                                  .cardType = static_cast<int>(type),
                                  .rarity = rarity,
                                  .maxLevel = 60,
                                  .maxAttack = 1000,
                                  .maxMagicAttack = 2000,
                                  .maxDefence = 3000,
                                  .maxMagicDefence = 4000,
                                  .addAttackValue = 10,
                                  .addMagicAttackValue = 1,
                                  .addDefenceValue = 2,
                                  .addMagicDefenceValue = 3});
  }
  // Each slot has a name of its own, which tells a test where a text came from. The front skill is
  // 71 here and 70 in the master, so the two sources can be told apart.
  static CardSlots FullSlots() {
    using namespace Skill;
    return {.frontSkillMstModel = ModelOf<SkillMstModel>({.skillMstId = 71, .name = "front", .maxLevel = 10}),
            .autoSkillMstModel = ModelOf<SkillMstModel>({.name = "auto"}),
            .questSkillMstModel = ModelOf<SkillMstModel>({.name = "quest"}),
            .gvgArtMstModel = ModelOf<Art::ArtMstModel>({.name = "guild art"}),
            .questArtMstModel = ModelOf<Art::ArtMstModel>({.name = "quest art"}),
            .protectorSkillMstModel = ModelOf<ProtectorSkillMstModel>({.name = "guard"}),
            .limitBreakSkillMstModel = ModelOf<LimitBreakSkillMstModel>({.name = "limit"})};
  }
  static std::vector<int> MaxStats(const CardModel& card) {
    return {card.MaxLevel(), card.MaxAttack(), card.MaxMagicAttack(), card.MaxDefence(), card.MaxMagicDefence()};
  }
};

TEST_F(CardModelTest, StatsFallByAStepForEachLevelBelowTheMasters) {
  // Without a data row the level limit lies 20 below the master's 60 at rarity 5. Attack falls by
  // 20 * 10 to 800 and defence by 20 * 2 to 2960. At rarity 6 the gap is 40 levels, so attack is
  // 600.
  EXPECT_THAT(MaxStats({{}, Master()}), ElementsAre(40, 800, 1980, 2960, 3940));
  EXPECT_THAT(MaxStats({{}, Master(CardType::Weapon, 6)}), ElementsAre(20, 600, 1960, 2920, 3880));
  const CardModel owned(CardDataModel(CardDataRecord{.level = 3, .maxLevel = 60}), Master());
  EXPECT_THAT(MaxStats(owned), ElementsAre(60, 1000, 2000, 3000, 4000));
  // The record allows level 60, so nothing is taken off the maxima. Attack at level 1 is 59 steps
  // lower: 1000 - 590 = 410.
  EXPECT_EQ(owned.CalcAttack(1), 410);
}

TEST_F(CardModelTest, APreviewIsAtItsBestBeforeAnyLimitBreak) {
  // A preview stands at the level limit before limit breaks, with the front skill at its own
  // maximum, and takes the skill from the slot before the master's id. Without a master even a
  // filled slot gives no skill.
  const auto card = CardModel::Preview(Master(), FullSlots());
  EXPECT_THAT((std::vector{card->Level(), card->Attack(), card->MagicAttack(), card->Defence(), card->MagicDefence()}),
              MaxStats({{}, Master()}));
  EXPECT_EQ(card->FrontSkillLevel(), 10);
  EXPECT_TRUE(card->IsMaxFrontSkillLevel());
  EXPECT_EQ(card->FrontSkillMstId(), 71);
  EXPECT_FALSE(CardModel::Preview({}, FullSlots())->HasFrontSkill());
}

TEST_F(CardModelTest, WhatIsMissingReadsAsNothing) {
  const CardModel orphan(CardDataModel(CardDataRecord{.cardMstId = 9}), {});
  EXPECT_EQ(orphan.CardMstId(), 9);
  EXPECT_EQ(orphan.CardType(), CardType::None);
  EXPECT_EQ(orphan.MaxTotalPower(), 0);
  EXPECT_EQ(orphan.Name() + orphan.FrontSkillName() + orphan.ProtectorSkillName() + orphan.GvGArtDescription(), "");
  EXPECT_EQ(orphan.GetArtQuestSkillRangeTypeName(), "-");
  // With an empty slot the id still comes from the master.
  EXPECT_EQ(CardModel({}, Master()).FrontSkillMstId(), 70);
}

TEST_F(CardModelTest, AStoredCardIsReadAlikeButCannotBeChanged) {
  const CardDataRecord row{.cardDataId = 4, .level = 12, .baseMergeCost = 50};
  Store<CardDataRecord>({row});
  // The same card is put away twice, so only the storage id tells the two apart.
  Store<CardStorageDataRecord>({{row, 1}, {row, 2}});
  EXPECT_EQ(CardDataModelRepository::GetAllByStorageCardList().size(), 2u);

  CardModel stored(CardDataModelRepository::GetStorageDataByCardStorageDataId(2), Master());
  // A stored card has no changeable record: the call leaves IsProtect false, and no record comes
  // back for a nightmare search. Its level can be read, but its merge cost reads as 0 although the
  // row says 50.
  stored.SetIsProtect(true);
  EXPECT_EQ(std::tuple(stored.Level(), stored.CardStorageDataId(), stored.BaseMergeCost()), std::tuple(12, 2, 0));
  EXPECT_FALSE(stored.HasCardData() || stored.IsProtect() || stored.IsMaxQuestSkillLevel());
  EXPECT_FALSE(stored.SetNightmareSearch(true));

  const CardDataModel data = CardDataModelRepository::GetByCardDataId(4);
  CardModel owned(data, Master());
  owned.SetIsProtect(true);
  EXPECT_TRUE(owned.SetNightmareSearch(true).value().isProtect);
  // The change stays in the model's own copy; the data it was made from is untouched.
  EXPECT_FALSE(data->isProtect);
}

TEST_F(CardModelTest, ABannerShowsTheSkillThatSuchACardHas) {
  // The names stand for pickup positions 1 to 5. A position without a skill gives an empty name
  // and the empty image together, while a protector shows its one skill at all five.
  for (const auto& [type, names] : std::map<CardType, std::vector<std::string>>{
           {CardType::Weapon, {"front", "", "auto", "quest", "limit"}},
           {CardType::Art, {"guild art", "", "", "quest art", ""}},
           {CardType::Protector, {"guard", "guard", "guard", "guard", "guard"}}}) {
    const CardModel card({}, Master(type), FullSlots());
    for (int pickup = 1; pickup <= 5; pickup++) {
      EXPECT_EQ(card.GetPickupSkillName(pickup), names[pickup - 1]);
      EXPECT_EQ(card.GetPickupSkillImage(pickup) == LocalImageAssetProvider::GetEmptyImage(),
                names[pickup - 1].empty());
    }
  }
}

TEST_F(CardModelTest, ANightmareTellsWhatItsLimitBreaksBring) {
  using Effect = Skill::LimitBreakNightmareEffectMstModel;
  const CardSlots slots{.limitBreakNightmareEffectMstModelList =
                            std::vector{ModelOf<Effect>({.description = "one", .limitBreakCount = 1}),
                                        ModelOf<Effect>({.description = "two", .limitBreakCount = 2})}};
  // Asking for 0 means the card's own count, and a card without limit breaks shows the first
  // effect. A count given explicitly goes before the card's own, and 3 has no row, so the text is
  // empty.
  for (const auto& [own, asked, text] : {std::tuple(0, 0, "one"), {2, 0, "two"}, {2, 1, "one"}, {0, 3, ""}}) {
    const CardModel card(CardDataModel(CardDataRecord{.limitBreakCount = own}), Master(CardType::Art), slots);
    EXPECT_EQ(card.GetLimitBreakArtSkillName(asked), text);
  }
}

TEST_F(CardModelTest, AnIllustrationHasOneShadingAtATime) {
  const auto material = std::make_shared<Material>();
  // The calls share one material, so keywords of an earlier call must be taken off before a new
  // one is set.
  for (const int type : {1, 2, 99}) CardModel::SetShaderKeywords(*material, static_cast<CardShaderType>(type));
  EXPECT_THAT(material->Keywords(), ElementsAre("_OUTLINE_RIM"));
  CardModel::SetShaderKeywords(*material, CardShaderType::None);
  EXPECT_TRUE(material->Keywords().empty());
}

TEST_F(CardModelTest, CardsAreFoundAndDeletedByTheirIds) {
  Store<CardDataRecord>({{.cardDataId = 5}, {.cardDataId = 8}, {.cardDataId = 9}});
  // Id 3 doesn't exist and is passed over. The lookup below follows the order of the ids asked for
  // and skips the deleted 8.
  CardDataModelRepository::DeleteCardDataRecordByCardDataIds({3, 8});
  std::vector<int> ids;
  for (const auto& card : CardDataModelRepository::GetByCardDataIdList({9, 8, 5})) ids.push_back(card->cardDataId);
  EXPECT_THAT(ids, ElementsAre(9, 5));
}

TEST_F(CardModelTest, EachGrowthScreenRemembersItsOwnCard) {
  using Cards = CardDataModelRepository;
  EXPECT_EQ(Cards::GetCardMergeBaseCardType(), CardType::None);
  Cards::SetLimitBreakBaseCardData(5, CardType::Art);
  EXPECT_EQ(std::pair(Cards::GetLimitBreakBaseCardDataId(), Cards::GetLimitBreakBaseCardType()),
            std::pair(5, CardType::Art));
  // Setting the limit break card leaves the evolution screen at its defaults, which are id 0 and
  // Weapon, whereas the merge screen starts with None.
  EXPECT_EQ(std::pair(Cards::GetEvolutionBaseCardDataId(), Cards::GetEvolutionBaseCardType()),
            std::pair(0, CardType::Weapon));
}

TEST_F(CardModelTest, AContainerKeepsItsRowsAndFindsTheFirstWithAndWithoutItsIndex) {
  Store<CardMstRecord>({{.cardMstId = 1}, {.cardMstId = 2, .name = "first"}, {.cardMstId = 2, .name = "second"}});
  // The container has to be made while the rows are in the table. Deleting them afterwards must
  // not empty it.
  const CardMstContainer container;
  CardMstModelRepository::DebugDeleteCardMstRecord();
  // Repeated lookups must agree whichever way the list searches: the first of two rows with id 2,
  // both of them, or nothing for id 3.
  for (int i = 0; i < 20; i++) {
    EXPECT_EQ(container.CardMstModelList().Find(2)->name, "first");
    EXPECT_EQ(container.CardMstModelList().FindAll(2).size(), 2u);
    EXPECT_FALSE(container.CardMstModelList().Find(3));
  }
}

TEST_F(CardModelTest, OnlyCardsThatAGachaOffersBecomeEntriesOfItsCollection) {
  // The empty card has no matching offer and is dropped. Card 7 is offered twice but gives one
  // entry with the time of the first row, and its level limit is the 40 before limit breaks.
  const auto entries = CollectionDataModelRepository::CardMstModelToCollectionDataModel(
      {MakePtr<CardModel>(CardDataModel(), CardMstModel()), MakePtr<CardModel>(CardDataModel(), Master(CardType::Art))},
      {{.cardMstId = 7, .availableTime = "early"}, {.cardMstId = 7, .availableTime = "late"}});
  ASSERT_EQ(entries.size(), 1u);
  EXPECT_EQ(std::tuple(entries[0].ObjectType(), entries[0].ObjectMaxLv(), entries[0].AvailableTime()),
            std::tuple(CollectionObjectType::NightMare, 40, "early"));
}

}  // namespace Varek::Model::Card
