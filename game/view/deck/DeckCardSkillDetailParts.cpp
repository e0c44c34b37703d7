/*
 * Fills the skill and art sections of one card, or of two cards that a pair of tabs switches
 * between. DeckCardSkillSections hides its sections and then fills those the card has, and a
 * section switches itself on again as it is filled. DeckCardSkillDetailParts keeps one such set
 * for the old card and one for the new. A tap on a tab passes through TwoWayTabs to
 * OnSetSkillDetailView, which swaps the sets, and then to the outer callback.
 */
#include "game/view/deck/DeckCardSkillDetailParts.h"

#include "game/global/TextKey.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Deck {

using Card::ShowPart;

namespace {

constexpr TextKey levelOfMaxText{50577}, lockedText{51389}, spText{19816}, rangeText{21179}, leadTimeText{926410},
    durationText{926411}, secondsText{926412}, minutesAndSecondsText{926413};

// Hours are not shown.
std::string TimeText(int seconds) {
  // The second modulo drops full hours: 95 seconds give 1 minute 35, and 3700 seconds give 61
  // minutes, cut to 1, and 40 seconds. Below one minute only the seconds are named.
  const int minutes = seconds / 60 % 60;
  return minutes > 0 ? minutesAndSecondsText(minutes, seconds % 60) : secondsText(seconds % 60);
}

}  // namespace

void TwoWayTabs::OnCreate() {
  for (const bool isSecond : {false, true})
    (isSecond ? secondButton : firstButton)->onClick.Add([this, isSecond] {
      // The tabs are redrawn before the callback runs, and the callback is looked up at the tap,
      // so an owner may set it after OnCreate.
      ShowChosen(isSecond);
      if (onChosen) onChosen(isSecond);
    });
}

// Changes only the look and does not call onChosen. Code that chooses a tab by itself has to
// switch the content too.
void TwoWayTabs::ShowChosen(bool isSecond) {
  ShowPart(firstOnButton, !isSecond);
  ShowPart(secondOnButton, isSecond);
}

void DeckCardSkillSection::Show(const std::string& name, const std::string& level, const std::string& terms,
                                const std::string& description) {
  // Undoes the hiding by DeckCardSkillSections::Show. All four texts are written each time, so
  // nothing remains of the card shown before.
  GetObject().SetActive(true);
  nameText->SetText(name);
  levelText->SetText(level);
  termsText->SetText(terms);
  descriptionText->SetText(LocalizationManager::ReplaceLinebreaker(description));
}

void DeckCardSkillSection::ShowSkill(const Skill& skill) {
  Show(skill.name, levelOfMaxText(skill.level, skill.maxLevel), "", skill.description);
}

void DeckCardSkillSection::ShowWeaponSkill(const Skill& skill, int sp, const std::string& attackRange) {
  // ShowSkill blanks the terms, so they have to be written after it.
  ShowSkill(skill);
  termsText->SetText(fmt::format("{}{}　{}", spText(), sp, rangeText(attackRange)));
}

void DeckCardSkillSection::ShowArt(const std::string& name, int sp, int leadTime, int duration,
                                   const std::string& description) {
  Show(name, "",
       fmt::format("{}{}　{}　{}", spText(), sp, leadTimeText(TimeText(leadTime)), durationText(TimeText(duration))),
       description);
}

void DeckCardSkillSection::ShowLimitBreakSkill(const Skill& skill) {
  ShowSkill(skill);
  // Replaces the level that ShowSkill has just written: a skill at level 0 of 5 reads as locked
  // instead of showing 0 and 5.
  if (skill.level == 0) levelText->SetText(lockedText());
}

void DeckCardSkillSection::ShowLimitBreakArt(const std::string& effect, int limitBreakCount) {
  // The effect text takes the place of the name, and the description stays blank. From the first
  // limit break on, the level is blank as well.
  Show(effect, limitBreakCount == 0 ? lockedText() : "", "", "");
}

void DeckCardSkillSections::Show(const CardModel& card) {
  // Every child goes dark first, since the sections are shared between card types and the new card
  // may lack one that the last card had.
  for (SceneObject* section : GetObject().Children()) section->SetActive(false);
  if (card.CardType() == CardType::Weapon) ShowWeapon(card);
  if (card.CardType() == CardType::Art) ShowArt(card);
  // Skill is filled by position: name, description, level, highest level. Two strings or two
  // numbers in the wrong order would still compile.
  if (card.CardType() == CardType::Protector && card.HasProtectorSkill())
    questSupportSkill->ShowSkill({card.ProtectorSkillName(), card.ProtectorSkillDescription(),
                                  card.ProtectorSkillLevel(), card.ProtectorSkillMaxLevel()});
}

void DeckCardSkillSections::ShowWeapon(const CardModel& card) {
  if (card.HasQuestSkill())
    questSkill->ShowWeaponSkill(
        {card.QuestSkillName(), card.QuestSkillDescription(), card.QuestSkillLevel(), card.QuestSkillMaxLevel()},
        card.QuestSkillSp(), card.QuestSkillTypeLabel());
  if (card.HasFrontSkill())
    gvgSkill->ShowWeaponSkill(
        {card.FrontSkillName(), card.FrontSkillDescription(), card.FrontSkillLevel(), card.FrontSkillMaxLevel()},
        card.FrontSkillSp(), card.FrontSkillTypeLabel());
  if (card.HasAutoSkill())
    gvgSupportSkill->ShowSkill(
        {card.AutoSkillName(), card.AutoSkillDescription(), card.AutoSkillLevel(), card.AutoSkillMaxLevel()});
  if (card.HasLimitBreakSkill())
    limitBreakSkill->ShowLimitBreakSkill({card.LimitBreakSkillName(), card.LimitBreakSkillDescription(),
                                          card.LimitBreakSkillLevel(), card.LimitBreakSkillMaxLevel()});
}

// Uses the same quest and guild battle sections as weapons do, but with lead time and duration in
// the terms and no level.
void DeckCardSkillSections::ShowArt(const CardModel& card) {
  if (card.HasQuestArt())
    questSkill->ShowArt(card.QuestArtName(), card.QuestArtSp(), card.QuestArtLeadTime(), card.QuestArtDuration(),
                        card.QuestArtDescription());
  if (card.HasGvgArt())
    gvgSkill->ShowArt(card.GvGArtName(), card.GvGArtSp(), card.GvGArtLeadTime(), card.GvGArtDuration(),
                      card.GvGArtDescription());
  if (card.HasLimitBreakArt())
    limitBreakArt->ShowLimitBreakArt(card.GetLimitBreakArtSkillName(0), card.LimitBreakCount());
}

void DeckCardSkillDetailParts::OnCreate() {
  deckCardSkillDetailChangeButtonParts->onChosen = [this](bool isAfter) {
    OnSetSkillDetailView(isAfter);
    if (onSideChosen) onSideChosen(isAfter);
  };
}

// Whether there is a section for the support skill follows the new card on both sides.
void DeckCardSkillDetailParts::SetSkillDetailView(const Ptr<CardModel>& baseCardModel, const CardModel& newCardModel) {
  after->Show(newCardModel);
  // Without an old card the "before" side keeps whatever it had, so the caller should offer no
  // switch to it.
  if (!baseCardModel) return;
  before->Show(*baseCardModel);
  // Has to follow before->Show, which would switch the section on again for an old card with a
  // support skill.
  if (!newCardModel.HasAutoSkill()) before->HideGvgSupportSkill();
}

void DeckCardSkillDetailParts::SetDeckCardSkillDetailChangeButtonView(bool isChangeButton) {
  ShowPart(deckCardSkillDetailChangeButtonParts, isChangeButton);
  // Lights the second tab, that of the new card, when the switch is offered. The sides themselves
  // don't move here; OnSetSkillDetailView does that.
  deckCardSkillDetailChangeButtonParts->ShowChosen(isChangeButton);
}

void DeckCardSkillDetailParts::OnSetSkillDetailView(bool isAfter) {
  isDisplayingNewCardModel = isAfter;
  ShowPart(before, !isAfter);
  ShowPart(after, isAfter);
}

}  // namespace Varek::View::Deck
