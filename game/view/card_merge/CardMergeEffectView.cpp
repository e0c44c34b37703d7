/*
 * Shows the outcome of a merge or of a limit break as a headline, a level row, the medals gained
 * and a row for each skill concerned. Most old values come from the card and the new ones from the
 * log, so the card passed in must still be in its state before the growth. Both entry points fill
 * the same rows and leave early for kinds of card that have fewer skills.
 */
#include "game/view/card_merge/CardMergeEffectView.h"

#include "game/global/language/TextKey.h"
#include "game/model/card/CardModel.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::CardMerge {

using Card::ShowPart;

PREFAB("Prefab/Varek/Card/CardMergeStatusEffectParts", CardMergeEffectView);
PREFAB("Prefab/Varek/Card/CardMergeGreatSuccess", CardMergeGreatSuccess);

namespace {

constexpr auto usualColor = "E0D8CB";
constexpr TextKey levelWord{50576}, maxLevelWord{927401}, notOpen{19556}, enhanced{927709}, levelUp{927705},
    skillUp{927706}, maxLevelUp{927710}, skillLimitsUp{927711};

}  // namespace

// Also switches the row on, so a row that is never filled is not switched on from here.
void CardMergeResultRows::Row::Show(const std::string& name, const std::string& before, const std::string& after,
                                    bool isChanged) {
  GetObject().SetActive(true);
  nameText->SetText(name);
  beforeText->SetText(before);
  afterText->SetText(Card::ValueText::Compared(after, isChanged, false, usualColor));
}

void CardMergeResultRows::Row::ShowLevels(const std::string& name, int before, int after) {
  Show(name, std::to_string(before), std::to_string(after), after != before);
}

// Show switches on the row but not its two value texts, so once used this way a row keeps showing
// the name alone.
void CardMergeResultRows::Row::ShowName(const std::string& name) {
  Show(name, "", "", false);
  ShowPart(beforeText, false);
  ShowPart(afterText, false);
}

void CardMergeEffectView::ShowHeadline(const std::string& words) { headline->SetText(words); }

void CardMergeEffectView::Initialize(const CardModel& baseCardModel, const CardMergeLogDataModel& cardMergeLogDataModel,
                                     bool isLevelUp, bool isSkillLevelUp, bool isGreatSuccess) {
  const CardModel& card = baseCardModel;
  const auto& log = cardMergeLogDataModel;
  const bool hasSkills = card.CardType() != CardType::Art;
  // A level gain takes the headline first. With neither gain it says enhanced, and with a skill
  // gain alone it names the skills, except for an Art, whose headline stays empty.
  ShowHeadline(isLevelUp ? levelUp() : !isSkillLevelUp ? enhanced() : hasSkills ? skillUp() : "");
  ShowPart(rows->exp150Text, isGreatSuccess);
  // Filled only on a gain: from level 10 to 12 the row reads 10 and 12, marked as changed.
  if (isLevelUp) rows->levelRow->ShowLevels(levelWord(), card.Level(), log.afterLevel);
  rows->getMedalParts->SetSilverMedalValueParts(log.medalCount);
  // An Art ends here in any case, so the code below deals with weapons and protectors.
  if (!isSkillLevelUp || !hasSkills) return;
  // When both rose, the main headline already speaks of the level, so the skills get one of their
  // own.
  if (isLevelUp) {
    ShowPart(rows->skillHeadline, true);
    rows->skillHeadline->SetText(skillUp());
  }
  // A protector has one skill to show, so its row ends the method.
  if (card.CardType() == CardType::Protector)
    return NextSkill().ShowLevels(card.ProtectorSkillName(), card.ProtectorSkillLevel(), log.afterProtectorSkillLevel);
  // From here on each skill the card has gets a row, even one that did not rise; its two numbers
  // are then equal and it is not marked as changed.
  if (card.HasQuestSkill())
    NextSkill().ShowLevels(card.QuestSkillName(), card.QuestSkillLevel(), log.afterQuestSkillLevel);
  if (card.HasFrontSkill())
    NextSkill().ShowLevels(card.FrontSkillName(), card.FrontSkillLevel(), log.afterFrontSkillLevel);
  if (card.HasAutoSkill()) NextSkill().ShowLevels(card.AutoSkillName(), card.AutoSkillLevel(), log.afterAutoSkillLevel);
}

// What grows here are the limits: the highest card level and the highest levels of the skills, not
// the levels themselves. The skills' old limits come from the log, unlike the card's old limit,
// which comes from the card.
void CardMergeEffectView::InitializeLimitBreak(const CardModel& baseCardModel,
                                               const CardLimitBreakLogDataModel& cardLimitBreakLogDataModel) {
  const CardModel& card = baseCardModel;
  const auto& log = cardLimitBreakLogDataModel;
  ShowHeadline(maxLevelUp());
  rows->levelRow->ShowLevels(maxLevelWord(), card.MaxLevel(), log.afterMaxLevel);
  rows->getMedalParts->SetSilverMedalValueParts(log.medalCount);
  if (card.CardType() == CardType::Art) {
    const std::string art = card.GetLimitBreakArtSkillName(log.afterLimitBreakCount);
    // An Art's skill has no levels to compare, so its name stands alone. An empty name means that
    // this count brings none, and no row is taken.
    if (!art.empty()) NextSkill().ShowName(art);
    return;
  }
  ShowPart(rows->skillHeadline, true);
  rows->skillHeadline->SetText(skillLimitsUp());
  if (card.CardType() == CardType::Protector)
    return NextSkill().ShowLevels(card.ProtectorSkillName(), log.beforeBackSkillMaxLevel, log.afterBackSkillMaxLevel);
  if (card.HasQuestSkill())
    NextSkill().ShowLevels(card.QuestSkillName(), log.beforeQuestSkillMaxLevel, log.afterQuestSkillMaxLevel);
  if (card.HasFrontSkill())
    NextSkill().ShowLevels(card.FrontSkillName(), log.beforeFrontSkillMaxLevel, log.afterFrontSkillMaxLevel);
  if (card.HasAutoSkill())
    NextSkill().ShowLevels(card.AutoSkillName(), log.beforeAutoSkillMaxLevel, log.afterAutoSkillMaxLevel);
  if (!card.HasLimitBreakSkill()) return;
  // The limit break count after the growth serves as the new level of this skill.
  const int before = card.LimitBreakSkillLevel(), after = log.afterLimitBreakCount;
  ShowPart(rows->limitBreakHeadline, true);
  // Level 0 means that the skill was still closed, so words replace the number: from 0 to 1 the
  // row shows the text of notOpen and then 1, marked as changed.
  rows->limitBreakRow->Show(card.LimitBreakSkillName(), before == 0 ? notOpen() : std::to_string(before),
                            std::to_string(after), after != before);
}

}  // namespace Varek::View::CardMerge
