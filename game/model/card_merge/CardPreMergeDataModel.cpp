/*
 * Forecasts on the device how a card would stand after a merge or a customising: level,
 * experience, skill progress and stats. For a merge, the cards or materials are first turned into
 * experience by CalcCardMergeUtil; the local Preview then derives the level from that experience,
 * the stats from the level and the skills from the materials themselves. One set of tables goes
 * through all these steps, so that they agree with each other. Customising bypasses Preview: it
 * copies the base's present state and replaces stats alone.
 */
#include "game/model/card_merge/CardPreMergeDataModel.h"

#include <cmath>
#include <limits>

#include "game/model/card/CardModelRepository.h"
#include "game/model/card_merge/CalcCardMergeUtil.h"

namespace Varek::Model::CardMerge {

namespace {

using Calc = CalcCardMergeUtil;

// The type of materials is left open so that cards and material entries share this code; it picks
// the matching overload of CalcSkillLevel. The experience is taken by value because the bonus is
// added to it here.
CardPreMergeDataModel Preview(const CardModel& base, Data::Card::MergeCardExpData exp, const auto& materials,
                              const MergeTables& tables, float greatSuccessRate = 1) {
  // The materials' experience is already in mergeCardExp once, so just the surplus of a great
  // success is added, rounded up. With 1001 from the materials and a rate of 1.5 this is 500.5,
  // hence 501; a rate of 1 adds nothing.
  const double bonus = std::ceil(exp.additionalExp * (greatSuccessRate - 1.0));
  // The cap is applied while the sum is still a double, since converting a double beyond the range
  // of int is undefined.
  exp.mergeCardExp = static_cast<int>(std::min<double>(exp.mergeCardExp + bonus, std::numeric_limits<int>::max()));
  const auto up = Calc::CalcMergeLevelUp(base, exp.mergeCardExp, tables);
  const auto skills = Calc::CalcSkillLevel(base, materials, Calc::CalcType::Merg, greatSuccessRate, tables);
  // The stats below are worked out for this level, so it has to be known before stat is called.
  const int level = base.Level() + up.upLevel;
  // A skill's percentage covers its whole way to the highest level, so level and remainder are
  // first joined into one total. The card's own percentage further down covers just the step to
  // its next level.
  const auto percent = [&](int skillLevel, int skillExp, int maxLevel) {
    return Calc::GetSkillExpPercent(Calc::GetNowLevelTotalSkillExp(skillLevel, skillExp, tables), maxLevel, tables);
  };
  const auto stat = [&](Calc::CalcStatusType type) { return Calc::GetAttackOrDefence(base.Master(), level, type); };
  return {{.level = level,
           .afterExp = up.exp,
           .afterLevelupExp = up.levelupExp,
           .frontSkillExp = skills.frontSkillExp,
           .frontSkillLevel = skills.frontSkillLevel,
           .autoSkillExp = skills.autoSkillExp,
           .autoSkillLevel = skills.autoSkillLevel,
           .questSkillExp = skills.questSkillExp,
           .questSkillLevel = skills.questSkillLevel,
           .protectorSkillExp = skills.protectorSkillExp,
           .protectorSkillLevel = skills.protectorSkillLevel,
           .afterExpPercent = Calc::GetExpPercent(up.exp, up.levelupExp),
           .frontSkillExpPercent = percent(skills.frontSkillLevel, skills.frontSkillExp, base.FrontSkillMaxLevel()),
           .autoSkillExpPercent = percent(skills.autoSkillLevel, skills.autoSkillExp, base.AutoSkillMaxLevel()),
           .questSkillExpPercent = percent(skills.questSkillLevel, skills.questSkillExp, base.QuestSkillMaxLevel()),
           .protectorSkillExpPercent =
               percent(skills.protectorSkillLevel, skills.protectorSkillExp, base.ProtectorSkillMaxLevel()),
           .afterAttack = stat(Calc::CalcStatusType::Attack),
           .afterDefence = stat(Calc::CalcStatusType::Defence),
           .afterMagicAttack = stat(Calc::CalcStatusType::MagicAttack),
           .afterMagicDefence = stat(Calc::CalcStatusType::MagicDefence),
           .additionalExp = exp.additionalExp}};
}

}  // namespace

// Picks the three fields of one skill out of the flat record. Whoever needs the highest level as
// well has to ask the base card for it.
CardModel::SkillProgress CardPreMergeDataModel::ProgressOf(CardModel::SkillSlot slot) const {
  using enum CardModel::SkillSlot;
  switch (slot) {
    case Front: return {.level = frontSkillLevel, .exp = frontSkillExp, .expPercent = frontSkillExpPercent};
    case Auto: return {.level = autoSkillLevel, .exp = autoSkillExp, .expPercent = autoSkillExpPercent};
    case Quest: return {.level = questSkillLevel, .exp = questSkillExp, .expPercent = questSkillExpPercent};
    case Protector:
      return {.level = protectorSkillLevel, .exp = protectorSkillExp, .expPercent = protectorSkillExpPercent};
  }
  // Reached just by a value outside the four slots, which yields empty progress.
  return {};
}

CardPreMergeDataModel CardPreMergeDataModelRepository::CreateCardPreMergeDataModel(const CardModel& base,
                                                                                   const std::vector<int>& ids) {
  return CreateCardPreMergeDataModel(base, CardModelRepository::GetCardModelItrByCardDataIdList(ids));
}

CardPreMergeDataModel CardPreMergeDataModelRepository::CreateCardPreMergeDataModel(const CardModel& base,
                                                                                   const CardModels& cards) {
  // Read once and handed to both steps, so that experience and levels come from the same tables.
  // No rate is passed, so there is no great success in this forecast.
  const auto tables = MergeTables::OfDevice();
  return Preview(base, Calc::CalcMergeCardExp(base, cards, Calc::CalcType::Merg, tables), cards, tables);
}

CardPreMergeDataModel CardPreMergeDataModelRepository::CreateCardPreMergeDataModel(
    const CardModel& base, const Config::CardCustomize::CategoryDataDic& categoryDataDic) {
  using enum CardModel::SkillSlot;
  const auto front = base.ProgressOf(Front), automatic = base.ProgressOf(Auto), quest = base.ProgressOf(Quest),
             protector = base.ProgressOf(Protector);
  // A category that is missing from the dictionary leaves its stat as it is, and a lower value is
  // ignored. An attack of 1200 stays 1200 with an entry of 1100 and becomes 1300 with one of 1300.
  const auto after = [&](ParameterCategory category, int now) {
    const auto stat = categoryDataDic.find(category);
    return stat == categoryDataDic.end() ? now : std::max(now, stat->second.afterParameterValue);
  };
  return {{.level = base.Level(),
           .afterExp = base.Exp(),
           .afterLevelupExp = base.LevelupExp(),
           .frontSkillExp = front.exp,
           .frontSkillLevel = front.level,
           .autoSkillExp = automatic.exp,
           .autoSkillLevel = automatic.level,
           .questSkillExp = quest.exp,
           .questSkillLevel = quest.level,
           .protectorSkillExp = protector.exp,
           .protectorSkillLevel = protector.level,
           .afterExpPercent = base.CardExpPercent(),
           .frontSkillExpPercent = front.expPercent,
           .autoSkillExpPercent = automatic.expPercent,
           .questSkillExpPercent = quest.expPercent,
           .protectorSkillExpPercent = protector.expPercent,
           .afterAttack = after(ParameterCategory::Attack, base.Attack()),
           .afterDefence = after(ParameterCategory::Defence, base.Defence()),
           .afterMagicAttack = after(ParameterCategory::MagicAttack, base.MagicAttack()),
           .afterMagicDefence = after(ParameterCategory::MagicDefence, base.MagicDefence())}};
}

CardPreMergeDataModel CardPreMergeDataModelRepository::CreateMaterialPreMergeDataModel(
    const CardModel& base, const MaterialModels& materials) {
  return CreateMaterialPreMergeDataModel(base, materials, MergeTables::OfDevice());
}

// For callers that bring their own tables. The rate isn't applied to the experience here: Preview
// does so once for the card and passes it on to CalcSkillLevel for the skills.
CardPreMergeDataModel CardPreMergeDataModelRepository::CreateMaterialPreMergeDataModel(const CardModel& base,
                                                                                       const MaterialModels& materials,
                                                                                       const MergeTables& tables,
                                                                                       float greatSuccessRate) {
  const auto exp = Calc::CalcMergeMaterialExp(base, materials, Calc::CalcType::Merg, tables);
  return Preview(base, exp, materials, tables, greatSuccessRate);
}

}  // namespace Varek::Model::CardMerge
