/*
 * Reads the skills and arts of a card model into plain values that the rows of a view can show.
 * WeaponSkillsOf and ArtSkillsOf ask the card about each slot and fill just those it has, so a
 * slot that is left out keeps its default values. Slots with growth go through WithProgress, which
 * adds level, highest level and experience to the texts. Nothing is kept between calls, and the
 * card isn't changed.
 */
#include "game/view/card/skill/SkillsOfCard.h"

#include "game/model/card/CardModel.h"

namespace Varek::View::Card {

using enum CardModel::SkillSlot;

// The skill comes by value: the caller builds it with its texts, and this copy gets the progress
// and goes back. Callers check first that the card has the slot.
static SkillRowValues WithProgress(const CardModel& card, CardModel::SkillSlot slot, SkillRowValues skill) {
  const auto progress = card.ProgressOf(slot);
  skill.level = progress.level;
  skill.maxLevel = progress.maxLevel;
  skill.expPercent = progress.expPercent;
  // With 20 as the highest level, 19 gives false and 20 gives true. A slot with 0 for both counts
  // as full too.
  skill.isMax = progress.level >= progress.maxLevel;
  return skill;
}

WeaponSkills WeaponSkillsOf(const CardModel& card) {
  WeaponSkills skills;
  if (card.HasQuestSkill())
    skills.quest = WithProgress(card, Quest,
                                {.mstId = card.QuestSkillMstId(),
                                 .name = card.QuestSkillName(),
                                 .detail = card.QuestSkillDescription(),
                                 .sp = card.QuestSkillSp(),
                                 .attackRange = card.QuestSkillRangeTypeString()});
  if (card.HasFrontSkill())
    skills.gvg = WithProgress(card, Front,
                              {.mstId = card.FrontSkillMstId(),
                               .name = card.FrontSkillName(),
                               .detail = card.FrontSkillDescription(),
                               .sp = card.FrontSkillSp(),
                               .attackRange = card.FrontSkillRangeTypeString()});
  if (card.HasAutoSkill())
    skills.gvgSupport = WithProgress(card, Auto,
                                     {.mstId = card.AutoSkillMstId(),
                                      .name = card.AutoSkillName(),
                                      .detail = card.AutoSkillDescription(),
                                      .sp = card.AutoSkillSp(),
                                      .attackRange = card.AutoSkillRangeTypeString()});
  // This one doesn't go through WithProgress: both levels come from getters of their own, and
  // expPercent and isMax keep their defaults.
  if (card.HasLimitBreakSkill())
    skills.limitBreak = {.mstId = card.LimitBreakSkillMstId(),
                         .name = card.LimitBreakSkillName(),
                         .detail = card.LimitBreakSkillDescription(),
                         .level = card.LimitBreakSkillLevel(),
                         .maxLevel = card.LimitBreakSkillMaxLevel()};
  return skills;
}

SkillRowValues ProtectorSkillOf(const CardModel& card) {
  if (!card.HasProtectorSkill()) return {};
  // No sp or range is given here, so those two fields stay at their defaults.
  return WithProgress(card, Protector,
                      {.mstId = card.ProtectorSkillMstId(),
                       .name = card.ProtectorSkillName(),
                       .detail = card.ProtectorSkillDescription()});
}

ArtSkills ArtSkillsOf(const CardModel& card) {
  ArtSkills arts;
  if (card.HasQuestArt())
    arts.quest = {.mstId = card.QuestArtMstId(),
                  .name = card.QuestArtName(),
                  .detail = card.QuestArtDescription(),
                  .sp = card.QuestArtSp(),
                  .leadTime = card.QuestArtLeadTime(),
                  .duration = card.QuestArtDuration()};
  if (card.HasGvgArt())
    arts.gvg = {.mstId = card.ArtMstId(),
                .name = card.GvGArtName(),
                .detail = card.GvGArtDescription(),
                .sp = card.GvGArtSp(),
                .leadTime = card.GvGArtLeadTime(),
                .duration = card.GvGArtDuration()};
  return arts;
}

}  // namespace Varek::View::Card
