/*
 * Fills the tables with made-up cards and skills, then times four things done with them: building
 * the models of all owned cards, filtering and sorting them, recommending merge materials, and
 * finding one card by its master id. All values are computed from the id, so each run has the same
 * data. FillTables runs once, before the first bench.
 */
#include "bench/WithTables.h"
#include "game/controller/card/CardListControllerExtension.h"
#include "game/data/card_merge/CardMergeConfigValues.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/card_merge/MaterialChoice.h"

// The card list of a player of many years: 2,000 cards out of 10,000 masters.
namespace Varek {

constexpr int masterCount = 10'000, ownedCount = 2'000;

static void FillTables() {
  std::vector<Data::Mst::CardMstRecord> masters;
  std::vector<Data::Mst::SkillMstRecord> skills(masterCount);
  std::vector<Data::Card::CardDataRecord> owned;
  for (int id = 1; id <= masterCount; id++) {
    // The remainder is taken before 1 is added, so the results stay within 1 to 10,000 and name
    // skills that exist: id 4,000 gives quest 2,001 and automatic 8,001. As 3 and 7 share no
    // factor with 10,000, no two cards get the same one.
    const int quest = 1 + id * 3 % masterCount, automatic = 1 + id * 7 % masterCount;
    masters.push_back({.cardMstId = id,
                       .frontSkillMstId = id,
                       .autoSkillMstId = automatic,
                       .questSkillMstId = quest,
                       .name = fmt::format("Weapon number {}", id),
                       .cardUniqueId = id,
                       .cardType = 1});
    auto& skill = skills[id - 1];
    skill.skillMstId = id;
    skill.name = fmt::format("Dauntless Courage {}", id);
    // Id 5 reads "3 enemies" and "P.ATK"; every fourth id has "M.DEF" instead. The filters thus
    // meet differing texts.
    skill.description = fmt::format("Deals heavy damage to {} enemies.\nIncreases {} for a while.", 1 + id % 3,
                                    id % 4 ? "P.ATK" : "M.DEF");
    // 10,000 / 2,000 = 5, so every fifth master is owned, from 5 to 10,000. The created times are
    // all different and don't follow the ids: card 5 ends in 00009595, card 10 in 00009190. Eight
    // digits with leading zeros make their order as text that of the numbers.
    if (id % (masterCount / ownedCount) == 0)
      owned.push_back({.cardDataId = id,
                       .cardMstId = id,
                       .level = 1,
                       .frontSkillMstId = id,
                       .autoSkillMstId = automatic,
                       .questSkillMstId = quest,
                       .createdTime = fmt::format("2026-01-01 {:08}", id * 7919 % masterCount)});
  }
  for (auto& card : owned) card.maxLevel = 120;
  // 121 entries, for the places 0 to 120, so that the maximum level of 120 can be looked up too.
  // With braces instead of parentheses the vector would hold just the two numbers.
  StoredValueBase::SetValue(Data::CardMerge::CardLevelupExpConfigValue{.levelupExp = std::vector(121, 1000)});
  Rdb::Instance().RegistrationDataAtLocalDB(masters);
  Rdb::Instance().RegistrationDataAtLocalDB(skills);
  Rdb::Instance().RegistrationDataAtLocalDB(owned);
}

static CardModels OwnedCards() {
  return CardModelRepository::GetCardModelItrByCardData(CardDataModelRepository::GetAll());
}

static void BuildList(benchmark::State& state) {
  // An incomplete table would make the list look fast; after SkipWithError the loop doesn't run.
  if (OwnedCards().size() != ownedCount) state.SkipWithError("cards are missing");
  for (auto _ : state) benchmark::DoNotOptimize(OwnedCards());
}
BENCHMARK(BuildList)->Unit(benchmark::kMillisecond);

static void FilterByThreeTextsAndSort(benchmark::State& state) {
  // Built once ahead of the loop, so only filtering and sorting are timed.
  const CardModels cards = OwnedCards();
  CardListExtensionModel settings;
  settings.sortingType = CardSortingType::AvailableTime;
  settings.CardRefineWeponAutoSkillTypeDic[CardRefineWeponAutoSkillType::ShortCutSkill_1] = "on";
  settings.CardRefineBuffDebuffWeaponTypeDic[CardRefineBuffDeBuffSkillEffectType::PhysicalAttackUp] = "on";
  settings.CardRefineMaxTargetNumberTypeDic[CardRefineMaxTargetNumberType::Two] = "on";
  CardListControllerExtension list;
  for (auto _ : state)
    state.counters["shown"] = list.SortingCardModelList(list.RefineCardList(cards, settings), settings).size();
}
BENCHMARK(FilterByThreeTextsAndSort)->Unit(benchmark::kMillisecond);

static void RecommendMaterialsWithPreview(benchmark::State& state) {
  MaterialModels shown;
  // The first 1,000 owned cards are on offer as materials, while the card to be merged is the last
  // of the 2,000 and so not among them.
  for (const auto& card : OwnedCards())
    if (shown.size() < ownedCount / 2) shown.push_back(MakePtr<MaterialModel>(card, nullptr));
  MaterialChoice choice(OwnedCards().back(), MaterialChoice::PageType::MergeWeapon);
  for (auto _ : state) {
    choice.Recommend(shown, {});
    benchmark::DoNotOptimize(choice.Preview());
  }
  state.counters["chosen"] = choice.Entries().size();
}
BENCHMARK(RecommendMaterialsWithPreview)->Unit(benchmark::kMillisecond);

static void OneCardByMasterId(benchmark::State& state) {
  // Master 9,999 is near the end of its table and, not being a multiple of 5, is a card the player
  // doesn't own.
  for (auto _ : state) benchmark::DoNotOptimize(CardModelRepository::GetCardModel(masterCount - 1));
}
BENCHMARK(OneCardByMasterId)->Unit(benchmark::kMicrosecond);

}  // namespace Varek

int main(int count, char** arguments) { Varek::RunWithTables(count, arguments, Varek::FillTables); }
