/*
 * Shows the skills of one card or, when a card is replaced, those of the old and the new card on
 * two sides. A side first hides all its sections and then brings back a row for each skill that
 * the card's type and data call for. Filling the sides and choosing the visible one are separate
 * steps, SetSkillDetailView and OnSetSkillDetailView. A tap on a tab runs through onChosen to the
 * second of these, and then on to onSideChosen.
 */
#include "game/view/deck/detail/DeckCardSkillDetailParts.h"

#include "game/view/card/CardTileParts.h"

namespace Varek::View::Deck {

using Card::ShowPart;

// Turns a row on and returns it, so that it can be filled in the same expression.
static DeckSkillRow& Shown(const Ref<DeckSkillRow>& row) {
  ShowPart(row, true);
  return *row;
}

void TwoWayTabs::OnCreate() {
  for (const bool isSecond : {false, true})
    (isSecond ? secondButton : firstButton)->onClick.Add([this, isSecond] {
      // The lit tab changes before the callback, so a listener that calls ShowChosen itself has
      // the last word. ShowChosen does not run onChosen, so setting a tab from code is not
      // reported as a choice of the player.
      ShowChosen(isSecond);
      if (onChosen) onChosen(isSecond);
    });
}

void TwoWayTabs::ShowChosen(bool isSecond) {
  ShowPart(firstOnButton, !isSecond);
  ShowPart(secondOnButton, isSecond);
}

void DeckSkillRow::SetLimitBreakSkill(const Card::SkillRowValues& skill) {
  // Level 0 stands for a skill not opened yet: the row goes without levels and the locked word
  // appears. Level 3 is shown like a support skill, without that word.
  if (skill.level > 0)
    SetSupportSkill(skill);
  else
    SetWithoutLevels(skill);
  ShowPart(lockedText, skill.level == 0);
}

void DeckSkillRow::SetLimitBreakArt(const std::string& effect, int limitBreakCount) {
  // The effect takes the place of the name. The lines for use, level and detail are hidden, as the
  // row is given no values for them.
  skillNameValue->SetText(effect);
  ShowPart(useLine, false);
  ShowPart(levelLine, false);
  ShowPart(skillDetailValue, false);
  ShowPart(lockedText, limitBreakCount == 0);
}

void DeckCardSkillSections::Show(const CardModel& card) {
  // What follows only turns sections on, so without this step a section of the previous card would
  // remain.
  for (SceneObject* section : GetObject().Children()) section->SetActive(false);
  if (card.CardType() == CardType::Weapon) ShowWeapon(card);
  if (card.CardType() == CardType::Art) ShowArt(card);
  if (card.CardType() == CardType::Protector && card.HasProtectorSkill())
    Shown(questSupportSkill)
        .SetProtectorSkill({.name = card.ProtectorSkillName(),
                            .detail = card.ProtectorSkillDescription(),
                            .level = card.ProtectorSkillLevel(),
                            .maxLevel = card.ProtectorSkillMaxLevel()});
}

void DeckCardSkillSections::ShowWeapon(const CardModel& card) {
  if (card.HasQuestSkill())
    Shown(questSkill)
        .SetWeaponSkill({.name = card.QuestSkillName(),
                         .detail = card.QuestSkillDescription(),
                         .sp = card.QuestSkillSp(),
                         .attackRange = card.QuestSkillTypeLabel(),
                         .level = card.QuestSkillLevel(),
                         .maxLevel = card.QuestSkillMaxLevel()});
  // Front and auto skill fill the two gvg rows; the second is the one that HideGvgSupportSkill
  // turns off.
  if (card.HasFrontSkill())
    Shown(gvgSkill).SetWeaponSkill({.name = card.FrontSkillName(),
                                    .detail = card.FrontSkillDescription(),
                                    .sp = card.FrontSkillSp(),
                                    .attackRange = card.FrontSkillTypeLabel(),
                                    .level = card.FrontSkillLevel(),
                                    .maxLevel = card.FrontSkillMaxLevel()});
  if (card.HasAutoSkill())
    Shown(gvgSupportSkill)
        .SetSupportSkill({.name = card.AutoSkillName(),
                          .detail = card.AutoSkillDescription(),
                          .level = card.AutoSkillLevel(),
                          .maxLevel = card.AutoSkillMaxLevel()});
  if (card.HasLimitBreakSkill())
    Shown(limitBreakSkill)
        .SetLimitBreakSkill({.name = card.LimitBreakSkillName(),
                             .detail = card.LimitBreakSkillDescription(),
                             .level = card.LimitBreakSkillLevel(),
                             .maxLevel = card.LimitBreakSkillMaxLevel()});
}

void DeckCardSkillSections::ShowArt(const CardModel& card) {
  // Arts use the same questSkill and gvgSkill rows as weapons, but with lead time and duration
  // instead of range and levels.
  if (card.HasQuestArt())
    Shown(questSkill)
        .SetArt({.name = card.QuestArtName(),
                 .detail = card.QuestArtDescription(),
                 .sp = card.QuestArtSp(),
                 .leadTime = card.QuestArtLeadTime(),
                 .duration = card.QuestArtDuration()});
  if (card.HasGvgArt())
    Shown(gvgSkill).SetArt({.name = card.GvGArtName(),
                            .detail = card.GvGArtDescription(),
                            .sp = card.GvGArtSp(),
                            .leadTime = card.GvGArtLeadTime(),
                            .duration = card.GvGArtDuration()});
  // The name asked for is the one at 0 whatever the count; the count only decides about the locked
  // word.
  if (card.HasLimitBreakArt())
    Shown(limitBreakArt).SetLimitBreakArt(card.GetLimitBreakArtSkillName(0), card.LimitBreakCount());
}

void DeckCardSkillDetailParts::OnCreate() {
  deckCardSkillDetailChangeButtonParts->onChosen = [this](bool isAfter) {
    // The side is switched first, so that isDisplayingNewCardModel is already up to date when the
    // listener runs.
    OnSetSkillDetailView(isAfter);
    if (onSideChosen) onSideChosen(isAfter);
  };
}

// Whether there is a section for the support skill follows the new card on both sides.
void DeckCardSkillDetailParts::SetSkillDetailView(const Ptr<CardModel>& baseCardModel, const CardModel& newCardModel) {
  after->Show(newCardModel);
  // Without an old card there is nothing to compare, and the before side keeps what it had.
  if (!baseCardModel) return;
  before->Show(*baseCardModel);
  // Has to follow Show, which turns this row on when the old card has an auto skill.
  if (!newCardModel.HasAutoSkill()) before->HideGvgSupportSkill();
}

void DeckCardSkillDetailParts::SetDeckCardSkillDetailChangeButtonView(bool isChangeButton) {
  ShowPart(deckCardSkillDetailChangeButtonParts, isChangeButton);
  // One flag serves twice: true shows the switch and lights its second tab, that of the new card.
  // The sides themselves do not change here.
  deckCardSkillDetailChangeButtonParts->ShowChosen(isChangeButton);
}

void DeckCardSkillDetailParts::OnSetSkillDetailView(bool isAfter) {
  isDisplayingNewCardModel = isAfter;
  ShowPart(before, !isAfter);
  ShowPart(after, isAfter);
}

}  // namespace Varek::View::Deck
