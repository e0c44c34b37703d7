/*
 * Foretells the outcome of a merge: the experience that materials give a card and its skills, and
 * the levels that follow. For the card, each material's worth is multiplied by its rate and
 * summed, and the resulting mergeCardExp, which includes what the base already had, can go on to
 * CalcMergeLevelUp. For skills, CalcSkillLevel does the whole way to the new level in one call.
 * The two level tables are read differently: the one for cards holds the cost of each single
 * level, the one for skills the running total.
 */
#include "game/model/card_merge/CalcCardMergeUtil.h"

#include <climits>
#include <cmath>

#include "game/config/ConfigRepository.h"

namespace Varek::Util::Card {

using namespace Data::Card;
using namespace Data::CardMerge;

namespace {

using Calc = CalcCardMergeUtil;
using Skill = Calc::CalcSkillType;
using Tables = Calc::Tables;

// A level outside the table reads as 0, which AddSkillExp takes for the end of the table.
int At(const std::vector<int>& table, int level) { return level >= 0 && level < std::ssize(table) ? table[level] : 0; }

// Thousands of items together are worth more than a number holds.
int Clamped(double value) { return static_cast<int>(std::clamp<double>(value, INT_MIN, INT_MAX)); }
int Ceil(float value) { return Clamped(std::ceil(value)); }
// Rounds down, so 100 appears only when the whole is reached. The whole must not be 0;
// GetExpPercent sees to that.
int Percent(int part, int whole) {
  return Clamped(std::floor(static_cast<float>(part) / static_cast<float>(whole) * 100));
}

int SkillMstIdOf(const CardModel& card, Skill skill) {
  // The order must match the numbers of CalcSkillType, as the type is used as the index.
  static constexpr std::array ids = {&CardModel::FrontSkillMstId, &CardModel::AutoSkillMstId,
                                     &CardModel::QuestSkillMstId, &CardModel::ProtectorSkillMstId};
  return (card.*ids.at(static_cast<size_t>(skill)))();
}

bool IsMadeFor(const auto& material, const CardModel& base) {
  return material.CardType() == CardType::MergeMaterial &&
         base.CardType() == Calc::GetCardTypeFromMaterialCardDetailType(material.CardDetailType());
}

// Bonuses add up rather than multiply: 0.5 and 0.25 together give a rate of 1.75. Two cards with
// the attribute None count as having the same one.
float RateWithBonuses(const CardModel& base, const CardModel& material, Calc::CalcType type, Tables tables) {
  const auto& bonus = tables.merge;
  float rate = 1;
  if (base.Attribute() == material.Attribute()) rate += bonus.sameAttr;
  if (base.CardUniqueId() == material.CardUniqueId()) rate += bonus.sameName;
  if (type == Calc::CalcType::LimitBreak) rate += bonus.limitBreakBonus;
  if (type == Calc::CalcType::Evol) rate += bonus.evolBonus;
  return rate;
}

MergeCardExpData SumExp(const CardModel& base, const auto& materials, const auto& expOf) {
  double added = 0;
  // Each material is rounded up before it is added, so two worth 10.2 give 22, not 21. The sum is
  // a double so that it can pass the range of int before Clamped brings it back.
  for (const auto& material : materials) added += Ceil(expOf(*material));
  return {.mergeCardExp = Clamped(base.Exp() + added), .additionalExp = Clamped(added)};
}

double SkillExpOf(const CardModel& base, const CardModel& material, Calc::CalcType type, Skill skill, Tables tables) {
  // A card teaches a skill when it has one in the same slot, not necessarily the same skill, or
  // when it is a material for that slot. A MaterialSkillExp of 0 rules it out even if its own
  // skill has been trained.
  const bool teaches = SkillMstIdOf(material, skill) > 0 || Calc::SkillTypeOf(material.CardDetailType()) == skill;
  if (material.MaterialSkillExp() == 0 || !teaches) return 0;
  return Ceil(Calc::GetMaterialCardSkillExpRate(base, material, type, skill, tables) *
              static_cast<float>(Calc::GetMaterialCardSkillExp(material, skill, tables)));
}

double SkillExpOf(const CardModel& base, const MaterialModel& material, Calc::CalcType type, Skill skill,
                  Tables tables) {
  const auto& item = material.ItemModel();
  if (!item) return SkillExpOf(base, *material.CardModel(), type, skill, tables);
  if (Calc::SkillTypeOf(item->CardDetailType()) != skill) return 0;
  // Items get no bonus rate, only their number counts; the double keeps the product from
  // overflowing.
  return static_cast<double>(item->MaterialSkillExp()) * material.SelectedItemCount();
}

SkillLevelData SkillsAfter(const CardModel& base, const auto& materials, Calc::CalcType type, float greatSuccessRate,
                           Tables tables) {
  const auto after = [&](Skill skill) {
    double sum = 0;
    // A slot without a skill gains nothing, whatever the materials are.
    if (SkillMstIdOf(base, skill) > 0)
      for (const auto& material : materials) sum += SkillExpOf(base, *material, type, skill, tables);
    // The great success rate applies to the sum of the materials, not to what the skill already
    // had.
    return Calc::AddSkillExp(base, Ceil(static_cast<float>(sum) * greatSuccessRate), skill, tables);
  };
  const auto front = after(Skill::Front), automatic = after(Skill::Auto), quest = after(Skill::Quest),
             protector = after(Skill::Protector);
  // Filled by position, so the order here must match the members of SkillLevelData.
  return {front.level, front.exp, automatic.level, automatic.exp,
          quest.level, quest.exp, protector.level, protector.exp};
}

}  // namespace

MergeTables MergeTables::OfDevice() {
  return {ConfigRepository::Get<CardMergeConfigValue>(), ConfigRepository::Get<SkillMergeConfigValue>(),
          ConfigRepository::Get<CardRarityConfigValue>(), ConfigRepository::Get<CardLevelupExpConfigValue>(),
          ConfigRepository::Get<SkillLevelupExpConfigValue>()};
}

std::optional<Skill> CalcCardMergeUtil::SkillTypeOf(CardDetailType cardDetailType) {
  switch (cardDetailType) {
    case CardDetailType::FrontSkillMergeMaterial: return Skill::Front;
    case CardDetailType::AutoSkillMergeMaterial: return Skill::Auto;
    case CardDetailType::QuestSkillMergeMaterial: return Skill::Quest;
    case CardDetailType::ProtectorSkillMergeMaterial: return Skill::Protector;
    default: return std::nullopt;
  }
}

CardType CalcCardMergeUtil::GetCardTypeFromMaterialCardDetailType(CardDetailType cardDetailType) {
  switch (cardDetailType) {
    case CardDetailType::WeaponMergeMaterial: return CardType::Weapon;
    case CardDetailType::ProtectorMergeMaterial: return CardType::Protector;
    case CardDetailType::ArtMergeMaterial: return CardType::Art;
    default: return CardType::None;
  }
}

MergeCardExpData CalcCardMergeUtil::CalcMergeCardExp(const CardModel& base, const CardModels& materials, CalcType type,
                                                     Tables tables) {
  return SumExp(base, materials, [&](const CardModel& card) {
    return GetMaterialCardExpRate(base, card, type, tables) * GetMaterialCardExp(card, base, tables);
  });
}

MergeCardExpData CalcCardMergeUtil::CalcMergeMaterialExp(const CardModel& base, const MaterialModels& materials,
                                                         CalcType type, Tables tables) {
  return SumExp(base, materials, [&](const MaterialModel& entry) {
    return GetMaterialExpRate(base, entry, type, tables) * GetMaterialExp(entry, base, tables);
  });
}

float CalcCardMergeUtil::GetMaterialCardExpRate(const CardModel& base, const CardModel& material, CalcType type,
                                                Tables tables) {
  // Relies on the order of CardType: the range takes in the materials for limit breaks, merging,
  // selling and skills, which get no bonuses.
  const bool isPlain =
      material.CardType() >= CardType::LimitBreakMaterial && material.CardType() <= CardType::SkillMaterial;
  return isPlain ? 1 : RateWithBonuses(base, material, type, tables);
}

float CalcCardMergeUtil::GetMaterialExpRate(const CardModel& base, const MaterialModel& material, CalcType type,
                                            Tables tables) {
  // An entry that holds an item has the plain rate of 1.
  return material.CardModel() ? RateWithBonuses(base, *material.CardModel(), type, tables) : 1;
}

float CalcCardMergeUtil::GetMaterialCardExp(const CardModel& material, const CardModel& base, Tables tables) {
  if (IsMadeFor(material, base) || SkillTypeOf(material.CardDetailType()))
    return static_cast<float>(material.Master()->materialMergeExp);
  // Any other card is worth its rarity plus half the experience put into it, in whole numbers: a
  // coefficient of 100, a level total of 250 and 51 towards the next level give 100 + 301 / 2 =
  // 250.
  return static_cast<float>(GetCardRarityCoefficient(material.Rarity(), tables) +
                            (GetNowLevelTotalExp(material.Level(), tables) + material.Exp()) / 2);
}

float CalcCardMergeUtil::GetMaterialExp(const MaterialModel& material, const CardModel& base, Tables tables) {
  const auto& item = material.ItemModel();
  if (!item) return GetMaterialCardExp(*material.CardModel(), base, tables);
  // Widened to 64 bits before multiplying, as a large number of items could overflow an int.
  if (IsMadeFor(*item, base) || SkillTypeOf(item->CardDetailType()))
    return static_cast<float>(int64_t{item->MaterialMergeExp()} * material.SelectedItemCount());
  return static_cast<float>(GetCardRarityCoefficient(item->Rarity(), tables));
}

int CalcCardMergeUtil::GetCardRarityCoefficient(int rarity, Tables tables) {
  const auto& rarities = tables.rarities.rarity;
  return rarity >= 0 && rarity < std::ssize(rarities) ? rarities[rarity].coefficient : 0;
}

// Adds up entries 1 to nowLevel, since each holds the cost of one level; levels past the end of
// the table add nothing.
int CalcCardMergeUtil::GetNowLevelTotalExp(int nowLevel, Tables tables) {
  const auto& table = tables.levels.levelupExp;
  double total = 0;
  for (int level = 1; level <= nowLevel; level++) total += At(table, level);
  return Clamped(total);
}

// Expects mergeCardExp to include the base's own experience. With 230, a cost of 100 now and 150
// for the level after, one level is gained and 130 of 150 remain, provided the highest level isn't
// reached.
MergeCardLevelUpData CalcCardMergeUtil::CalcMergeLevelUp(const CardModel& base, int mergeCardExp, Tables tables) {
  MergeCardLevelUpData after{.exp = mergeCardExp, .levelupExp = base.LevelupExp()};
  for (int level = base.Level(); after.exp >= after.levelupExp && IsLevelUp(level, base.MaxLevel());) {
    after.exp -= after.levelupExp;
    after.upLevel++;
    after.levelupExp = ++level < base.MaxLevel() ? GetNextLevelUpExp(level, tables) : 0;
  }
  // A cost of 0 marks the highest level, or a level the table lacks; what is left over is dropped.
  if (after.levelupExp < 1) after.exp = after.levelupExp = 0;
  return after;
}

int CalcCardMergeUtil::GetNextLevelUpExp(int nowLevel, Tables tables) {
  return At(tables.levels.levelupExp, nowLevel + 1);
}

int CalcCardMergeUtil::GetMaxLevelExp(const CardModel& card, Tables tables) {
  if (card.Level() == card.MaxLevel()) return 0;
  // With 100 and 150 as the costs of the two levels still to go and 30 already gained, 220 are
  // needed.
  return GetNowLevelTotalExp(card.MaxLevel(), tables) - GetNowLevelTotalExp(card.Level(), tables) - card.Exp();
}

int CalcCardMergeUtil::GetExpPercent(int currentExp, int nextLevelupExp) {
  // CalcMergeLevelUp reports 0 as the next cost at the highest level, hence a full bar. The cap is
  // for experience that is worth more than one level.
  return nextLevelupExp == 0 ? 100 : std::min(Percent(currentExp, nextLevelupExp), 100);
}

int CalcCardMergeUtil::GetAttackOrDefence(const CardMstModel& cardMstModel, int cardLevel,
                                          CalcStatusType calcStatusType) {
  // Stats are counted down from the highest level: a maxAttack of 1000 with 10 for each level is
  // 950 five levels below it. Above maxLevel the difference turns negative and the stat goes on
  // rising.
  const int missing = cardMstModel->maxLevel - cardLevel;
  switch (calcStatusType) {
    case CalcStatusType::Attack: return cardMstModel->maxAttack - cardMstModel->addAttackValue * missing;
    case CalcStatusType::Defence: return cardMstModel->maxDefence - cardMstModel->addDefenceValue * missing;
    case CalcStatusType::MagicAttack: return cardMstModel->maxMagicAttack - cardMstModel->addMagicAttackValue * missing;
    case CalcStatusType::MagicDefence:
      return cardMstModel->maxMagicDefence - cardMstModel->addMagicDefenceValue * missing;
  }
  return 0;
}

SkillLevelData CalcCardMergeUtil::CalcSkillLevel(const CardModel& base, const CardModels& materials, CalcType type,
                                                 float greatSuccessRate, Tables tables) {
  return SkillsAfter(base, materials, type, greatSuccessRate, tables);
}

SkillLevelData CalcCardMergeUtil::CalcSkillLevel(const CardModel& base, const MaterialModels& materials, CalcType type,
                                                 float greatSuccessRate, Tables tables) {
  return SkillsAfter(base, materials, type, greatSuccessRate, tables);
}

float CalcCardMergeUtil::GetMaterialCardSkillExpRate(const CardModel& base, const CardModel& material, CalcType type,
                                                     Skill skill, Tables tables) {
  const auto& bonus = tables.skillMerge;
  const int skillMstId = SkillMstIdOf(base, skill);
  float rate = 1;
  if (base.Attribute() == material.Attribute()) rate += bonus.sameAttr;
  // Here the same skill counts, not the same card; the check for an id above 0 keeps two empty
  // slots from matching.
  if (skillMstId > 0 && skillMstId == SkillMstIdOf(material, skill)) rate += bonus.sameName;
  if (type == CalcType::Evol) rate += bonus.evolBonus;
  return rate;
}

int CalcCardMergeUtil::GetMaterialCardSkillExp(const CardModel& material, Skill skill, Tables tables) {
  const auto progress = material.ProgressOf(skill);
  // Half of what the material's own skill has gathered is passed on, besides its fixed worth.
  return material.MaterialSkillExp() + GetNowLevelTotalSkillExp(progress.level, progress.exp, tables) / 2;
}

Calc::SkillExp CalcCardMergeUtil::AddSkillExp(const CardModel& base, int addSkillExp, Skill skill, Tables tables) {
  const auto& table = tables.skillLevels.levelupExp;
  const auto progress = base.ProgressOf(skill);
  int level = progress.level, exp = Clamped(static_cast<double>(progress.exp) + addSkillExp);
  // Has to come before the loop: a skill at its highest level would otherwise lose its exp to the
  // 0 returned at the end.
  if (addSkillExp <= 0) return {level, exp};
  for (; level < progress.maxLevel && At(table, level + 1) != 0; level++) {
    // The table holds running totals, so a level costs the difference of two entries. With 0, 100
    // and 250 for levels 1 to 3, a skill at level 1 with 250 pays 100, then 150, and stands at
    // level 3 with 0.
    const int need = At(table, level + 1) - At(table, level);
    if (exp < need) return {level, exp};
    exp -= need;
  }
  return {level, 0};
}

int CalcCardMergeUtil::GetNowLevelTotalSkillExp(int nowLevel, int nowExp, Tables tables) {
  // No summing as for cards: the entry is already the total up to that level.
  return At(tables.skillLevels.levelupExp, nowLevel) + nowExp;
}

// Takes the total experience of the skill, not the part within its level.
int CalcCardMergeUtil::GetSkillExpPercent(int skillExp, int maxLevel, Tables tables) {
  if (skillExp >= At(tables.skillLevels.levelupExp, maxLevel)) return 100;
  int begin = 0;
  for (const int end : tables.skillLevels.levelupExp) {
    // With entries 0, 100 and 250, a total of 160 lies 60 into a step of 150, which gives 40. A
    // total that just reaches an entry starts the next level at 0.
    if (end >= skillExp) return end == skillExp ? 0 : Clamped(100.0 * (skillExp - begin) / (end - begin));
    begin = end;
  }
  return 0;
}

int CalcCardMergeUtil::GetMaxLimitBreakCount(const CardModels& cards, const CardModels& storedCards,
                                             std::optional<int> cardUniqueId) {
  int most = 0;
  for (const auto* list : {&cards, &storedCards})
    for (const auto& card : *list)
      if (!cardUniqueId || card->CardUniqueId() == cardUniqueId) most = std::max(most, card->LimitBreakCount());
  return most;
}

}  // namespace Varek::Util::Card
