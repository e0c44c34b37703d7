/*
 * Refines and sorts small hand-made card lists and compares the ids that remain, in order. A test
 * builds cards from a master row, a data row and skill slots, changes the shared settings step by
 * step, and passes both to the list controller. Settings add up within a test, so an expectation
 * depends on the filters set above it. The language is global to the process, so tests that rely
 * on the wording of one language set it themselves.
 */
#include "game/controller/card/CardListControllerExtension.h"
#include "game/data/card/CardListExtensionRecord.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/card/CardModelRepository.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek {

using namespace Data::Mst;
using Data::Card::CardDataRecord;
using testing::ElementsAre;
using Settings = CardListExtensionModel;

struct CardList : TablesFixture {
  // The id goes into cardDataId, by which results are told apart. cardMstId is copied from the
  // master before the master is moved away, so the two rows agree.
  static Ptr<CardModel> Card(int id, CardMstRecord master, CardDataRecord data = {},
                             Model::Card::CardSlots slots = {}) {
    data.cardDataId = id;
    data.cardMstId = master.cardMstId;
    return MakePtr<CardModel>(CardDataModel(data), ModelOf<CardMstModel>(std::move(master)), std::move(slots));
  }
  static Model::Skill::SkillMstModel Skill(const char* name, const char* description = "") {
    SkillMstRecord row;
    row.name = name;
    row.description = description;
    return ModelOf<Model::Skill::SkillMstModel>(row);
  }
  // Cards made without a data row have no cardDataId, so they are listed by their master id.
  static std::vector<int> Ids(const CardModels& cards) {
    std::vector<int> ids;
    for (const auto& card : cards) ids.push_back(card->CardDataId() ? card->CardDataId() : card->CardMstId());
    return ids;
  }
  // Reads the settings as they are at the call, so filters can be added between two calls.
  std::vector<int> Refined(const CardModels& cards) { return Ids(list.RefineCardList(cards, settings)); }

  CardListControllerExtension list;
  Settings settings;
};

TEST_F(CardList, SettingsComeBackOnTheirPageOnly) {
  using Pages = CardListExtensionModelRepository;
  // Nothing is stored for this page yet, so the defaults come back: newest first and no filter
  // active.
  settings = Pages::GetByCardListExtension(CardPageType::Sale, CollectionObjectType::Weapon);
  EXPECT_EQ(std::pair(settings.sortingType, settings.sortingOrderType),
            std::pair(CardSortingType::AvailableTime, CardOrderType::Descending));
  EXPECT_FALSE(settings.isRefineButtonActive(CardPageType::Sale, CollectionObjectType::Weapon));
  settings.isLockTypeDic[CardRefineLock::UnLock] = true;
  settings.CardRefineProtectorAttributeDic[CardRefineAttribute::None] = "none";
  Pages::SetCardListExtensionModel(settings);

  const auto stored = Pages::GetOne(21).value();
  EXPECT_TRUE(stored.ToRecord().isUnLock);
  EXPECT_EQ(stored.ToRecord().searchProtectorAttributeNone, "none");
  EXPECT_TRUE(stored.isRefineButtonActive(CardPageType::Sale, CollectionObjectType::Weapon));
  // The same settings count as inactive when asked for another page, and the protectors of the
  // Sale page keep their own row without a lock filter.
  EXPECT_FALSE(stored.isRefineButtonActive(CardPageType::Collection, CollectionObjectType::Weapon));
  EXPECT_TRUE(Pages::GetByCardListExtension(CardPageType::Sale, CollectionObjectType::Protector).isLockAllOff());
}

TEST_F(CardList, FamiliesNarrowAndTheirEntriesWiden) {
  const CardModels cards = {Card(1, {.cardUniqueId = 1, .rarity = 4, .attribute = 1}, {.isProtect = true}),
                            Card(2, {.cardUniqueId = 1, .rarity = 5, .attribute = 2}),
                            Card(3, {.cardUniqueId = 2, .rarity = 4, .attribute = 2}),
                            Card(4, {.cardUniqueId = 3, .rarity = 4})};
  // Fire or Water is enough within one family, so cards 1 to 3 pass and card 4, without an
  // attribute, falls out.
  settings.isAttributeTypeDic[CardRefineAttribute::Fire] = settings.isAttributeTypeDic[CardRefineAttribute::Water] =
      true;
  settings.isRaidSpecialEffectTypeDic[CardRefineRaidSpecialEffect::SpecialEffect] = true;  // there are no raids
  EXPECT_THAT(Refined(cards), ElementsAre(1, 2, 3));
  // Another family has to be met as well: S keeps rarity 4, and card 2 with rarity 5 goes.
  settings.isRarityTypeDic[CardRefineRarity::S] = true;
  EXPECT_THAT(Refined(cards), ElementsAre(1, 3));
  settings.isLockTypeDic[CardRefineLock::UnLock] = true;
  EXPECT_THAT(Refined(cards), ElementsAre(3));
  // Lock and UnLock together let both kinds through again. Card 1 then stays because card 2 shares
  // its cardUniqueId; the twin is looked for among all cards given, since the rarity filter has
  // already removed card 2 from the result. Card 3 has no twin.
  settings.isLockTypeDic[CardRefineLock::Lock] = settings.isLimitBreakSameWeaponOnly = true;
  EXPECT_THAT(Refined(cards), ElementsAre(1));
}

TEST_F(CardList, OneSkillHasToHaveEveryEffectEachOnALine) {
  // Card 1 has both effects in one skill, parted by a written backslash and n, and its small first
  // letter doesn't matter. Card 2 spreads them over two skills. Card 3 has the right words, but
  // pairs them wrongly on its two lines.
  const CardModels cards = {Card(1, {}, {}, {Skill("a", "increases P.ATK\\nReduces M.DEF")}),
                            Card(2, {}, {}, {Skill("a", "Increases P.ATK"), Skill("b", "Reduces M.DEF")}),
                            Card(3, {}, {}, {Skill("a", "Increases M.DEF\nReduces P.ATK")})};
  using enum CardRefineBuffDeBuffSkillEffectType;
  settings.CardRefineBuffDebuffWeaponTypeDic[PhysicalAttackUp] =
      settings.CardRefineBuffDebuffWeaponTypeDic[MagicalDefenceDown] = "on";
  // English descriptions are still found when the language is German or Vietnamese.
  for (const auto language : {LanguageType::EN, LanguageType::DE, LanguageType::VN}) {
    LocalizationManager::SetLanguage(language);
    EXPECT_THAT(Refined(cards), ElementsAre(1));
  }
  // Asking for the auto kind as well removes card 1, whose matching skill sits in the front slot.
  settings.CardRefineSkillKindTypeDic[CardRefineSkillKindType::Auto] = "on";
  EXPECT_THAT(Refined(cards), ElementsAre());
}

TEST_F(CardList, TheEndOfARangeIsNoNumberOfTargets) {
  LocalizationManager::SetLanguage(LanguageType::EN);
  settings.CardRefineMaxTargetNumberTypeDic[CardRefineMaxTargetNumberType::Two] = "on";
  // Card 1 names 2 only as the end of "1 to 2", so it doesn't count as a skill with two targets.
  EXPECT_THAT(
      Refined({Card(1, {}, {}, {Skill("a", "1 to 2 enemies")}), Card(2, {}, {}, {Skill("a", "Hits 2 enemies")})}),
      ElementsAre(2));
}

TEST_F(CardList, VietnameseDescriptionsAreFoundByTheirOwnWords) {
  LocalizationManager::SetLanguage(LanguageType::VN);
  // In card 1 one verb governs two stats, so the second, magic attack, counts as raised too. Card
  // 2 lowers it and has a range of targets. Card 3 raises physical attack and magic defence, which
  // must not be read together as magic attack.
  const CardModels cards = {Card(1, {}, {}, {Skill("a", "Tăng nhẹ Công VL và Công phép của 2 đồng minh.")}),
                            Card(2, {}, {}, {Skill("a", "Giảm nhẹ Công phép của 1-2 kẻ địch.")}),
                            Card(3, {}, {}, {Skill("a", "Tăng nhẹ Công VL và Thủ phép của 2 đồng minh.")})};
  settings.CardRefineMaxTargetNumberTypeDic[CardRefineMaxTargetNumberType::Two] = "on";
  EXPECT_THAT(Refined(cards), ElementsAre(1, 3));
  settings.CardRefineBuffDebuffWeaponTypeDic[CardRefineBuffDeBuffSkillEffectType::MagicalAttackUp] = "on";
  EXPECT_THAT(Refined(cards), ElementsAre(1));
}

TEST_F(CardList, FreeWordsAreNoPatternsAndBracketsAskForALevel) {
  const CardModels cards = {Card(1, {}, {}, {Skill("Cut", "Deals damage"), Skill("Boon (Ⅲ)")}),
                            Card(2, {}, {}, {Skill("斬 参", "x.y")}), Card(3, {})};
  // Plain words respect case, a dot is just a dot, and words parted by a wide space are
  // alternatives. A bracketed 3 also finds Ⅲ and 参, while a bracketed 参 finds only itself. A level
  // narrows the words beside it: "Cut （3)" leaves out card 2, which has the level but not the
  // word. Card 3 has no skill and is not found even by a single space.
  const std::pair<const char*, std::vector<int>> cases[] = {
      {"Cut", {1}},    {"cut", {}},       {".", {2}},    {"damage　x.y", {1, 2}},
      {"(3)", {1, 2}}, {"Cut （3)", {1}}, {"(参)", {2}}, {"(10)", {}},
      {"(0)", {}},     {"(", {}},         {" ", {1, 2}}};
  for (const auto& [typed, found] : cases) {
    settings.SearchString = typed;
    EXPECT_EQ(Refined(cards), found) << typed;
  }
}

TEST_F(CardList, OtherNightmaresLackAllWordsBeforeTheirNotes) {
  const auto art = [](const char* text) {
    return Model::Card::CardSlots{.gvgArtMstModel = ModelOf<Model::Art::ArtMstModel>({.description = text})};
  };
  // The value holds two patterns parted by a space, and a text has to meet both. Case is ignored,
  // so "A buff" fails. Card 2 passes because SP stands after the ※, card 5 fails over SP on its
  // second line, and card 3 has no art to judge.
  settings.CardRefineNightmareEffectTypeDic[CardRefineNightmareEffectType::Other] = "^(?!.*Buff).*$ ^(?!.*SP).*$";
  EXPECT_THAT(Refined({Card(1, {}, {}, art("A buff")), Card(2, {}, {}, art("Heals ※no SP")), Card(3, {}),
                       Card(4, {}, {}, art("Heals\\nand wakes")), Card(5, {}, {}, art("Heals\\nand gives SP"))}),
              ElementsAre(2, 4));
}

TEST_F(CardList, ItemsComeFirstAndPassWhatOnlyCardsHave) {
  const auto item = MakePtr<MaterialModel>(nullptr, MakePtr<ItemModel>(ModelOf<ItemMstModel>({})));
  const auto card = MakePtr<MaterialModel>(Card(1, {.attribute = 1}), nullptr);
  const MaterialModels both = {card, item};
  // The item is passed second and still comes out first.
  EXPECT_EQ(list.SortingCardModelList(both, settings), MaterialModels({item, card}));
  settings.isProtectorAnniversaryTypeDic[CardRefineProtectorAnniversary::Anniversary] = true;
  // An anniversary is something only protectors have, so the item isn't judged by it. Attributes
  // are judged on items too, and this one has none, so the next filter drops it.
  EXPECT_EQ(list.RefineCardList(both, settings), MaterialModels{item});
  settings = {};
  settings.isAttributeTypeDic[CardRefineAttribute::Fire] = true;
  EXPECT_EQ(list.RefineCardList(both, settings), MaterialModels{card});
}

TEST_F(CardList, TheCollectionFindsSkillsItselfAndShowsWhatWasAcquiredFirst) {
  Store<SkillMstRecord>({{.skillMstId = 1}});
  Store<LimitBreakSkillMstRecord>({{.limitBreakSkillMstId = 1}});
  CardModels cards;
  // The columns are master id, auto skill and limit break skill. Skill 7 has no row, so card 2
  // ends up without a skill just like card 1, and both are left out even when no filter is set.
  for (const auto [id, autoSkill, limitBreakSkill] : {std::tuple(4, 1, 0), {3, 1, 1}, {2, 7, 0}, {1, 0, 0}})
    cards.push_back(CardModelFactory::CreateByDataAndMst(
        {},
        ModelOf<CardMstModel>(
            {.cardMstId = id, .autoSkillMstId = autoSkill, .limitBreakSkillMstId = limitBreakSkill, .cardType = 1})));
  EXPECT_THAT(Ids(list.RefineCollectionCardList(cards, settings, CardType::Weapon)), ElementsAre(4, 3));
  // None asks for cards without a limit break skill, which removes card 3.
  settings.CardRefineWeponLimitBreakSkillBaseTypeDic[CardRefineWeponLimitBreakSkillBaseType::None] = "on";
  EXPECT_THAT(Ids(list.RefineCollectionCardList(cards, settings, CardType::Weapon)), ElementsAre(4));

  settings.sortingType = CardSortingType::AvailableTime;
  settings.sortingOrderType = CardOrderType::Descending;
  // Cards 2 and 4 were acquired, 2 later than 4, so they lead in descending order. Cards 1 and 3
  // were not, and follow by rising id although they were passed the other way round.
  const auto had = CollectionDataModelRepository::GetByRecordList({{{}, 1, 2, 0, "2026-02"}, {{}, 1, 4, 0, "2026-01"}});
  EXPECT_THAT(Ids(list.SortingCardModelListForCollection(cards, had, settings, false)), ElementsAre(2, 4, 1, 3));
}

TEST_F(CardList, TiesRiseWhateverTheDirectionAndCopiesStandAsTheyCame) {
  const CardModels cards = {Card(1, {.cardMstId = 9, .cardDetailType = 22}, {.level = 50}),
                            Card(2, {.cardMstId = 9, .cardDetailType = 22}, {.level = 60}),
                            Card(3, {.cardMstId = 5, .cardDetailType = 23}, {.level = 50}),
                            Card(4, {.cardMstId = 1, .setEffectSeriesId = 1}, {.level = 10})};
  settings.sortingOrderType = CardOrderType::Descending;
  settings.sortingType = CardSortingType::Level;
  // Cards 1 and 3 are both at level 50, and the lower master id, 5, goes first even in descending
  // order.
  EXPECT_THAT(Ids(list.SortingCardModelList(cards, settings)), ElementsAre(2, 3, 1, 4));
  settings.sortingType = CardSortingType::Series;
  // Only card 4 has a series. Among the rest detail type 22 comes before 23, although card 3 has
  // the lower master id, and the copies 1 and 2 keep their places despite their levels.
  EXPECT_THAT(Ids(list.SortingCardModelList(cards, settings)), ElementsAre(4, 1, 2, 3));
}

}  // namespace Varek
