/*
 * Fills the skill summaries of the confirm page and decides which of its rows are seen. The two
 * are separate: SkillSummary writes texts only for skills the card has, while Apply shows or hides
 * rows from a table with a letter for each layout. A row whose text wasn't written may still hold
 * an old one, so the table has to hide it. Single cards go through SetSingleCardView, which may
 * apply two layouts in turn, and multiple selections through SetDeckStatusConfirmView, which
 * applies one.
 */
#include "game/view/deck/status/DeckStatusConfirmView.h"

#include "engine/core/Log.h"
#include "game/global/language/TextKey.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Deck {

namespace {

constexpr TextKey lockedText{51389};

// What a letter of the layouts means: yes, no, or when the card has an auto skill, a limit-break skill, or such an art.
bool IsShown(char rule, const Ptr<CardModel>& card) {
  switch (rule) {
    // A rule that asks about a card hides the row when there is no card.
    case 'a': return card && card->HasAutoSkill();
    case 's': return card && card->HasLimitBreakSkill();
    case 'r': return card && card->HasLimitBreakArt();
    default: return rule == 'y';
  }
}

}  // namespace

void SkillSummaryRow::Show(const std::string& name, int level, int lowestLevel) {
  // Name and level are judged apart. A good name with level 0 where 1 is the lowest is still
  // written, while the level text keeps what it had and one error is logged.
  if (!name.empty()) nameText->SetText(name);
  if (level >= lowestLevel) levelText->SetText(std::to_string(level));
  if (name.empty() || level < lowestLevel) Log::Error("{}", Card::noSuchValue);
}

void SkillSummary::Show(const CardModel& card, CardType cardType) {
  if (cardType == CardType::Weapon) ShowWeapon(card);
  if (cardType == CardType::Art) ShowArt(card);
  if (cardType != CardType::Protector) return;
  questSupportSkill->nameText->SetText(card.ProtectorSkillName());
  const int level = card.ProtectorSkillLevel();
  // A level below 1 is expected here and leaves the text empty, where SkillSummaryRow::Show would
  // write a 0 or log an error.
  questSupportSkill->levelText->SetText(level < 1 ? "" : std::to_string(level));
}

void SkillSummary::ShowWeapon(const CardModel& card) {
  if (card.HasQuestSkill()) questSkill->Show(card.QuestSkillName(), card.QuestSkillLevel());
  // Only this skill must have at least level 1; the others may be at 0.
  if (card.HasFrontSkill()) gvgSkill->Show(card.FrontSkillName(), card.FrontSkillLevel(), 1);
  if (card.HasAutoSkill()) gvgSupportSkill->Show(card.AutoSkillName(), card.AutoSkillLevel());
  if (!card.HasLimitBreakSkill()) return;
  limitBreakSkill->Show(card.LimitBreakSkillName(), card.LimitBreakSkillLevel());
  // Has to follow Show, which has just written level 0 as a number that this replaces.
  if (card.LimitBreakSkillLevel() == 0) limitBreakSkill->levelText->SetText(lockedText());
}

void SkillSummary::ShowArt(const CardModel& card) {
  if (card.HasQuestArt()) questSkill->nameText->SetText(card.QuestArtName());
  if (card.HasGvgArt()) gvgSkill->nameText->SetText(card.GvGArtName());
  if (!card.HasLimitBreakArt()) return;
  limitBreakArt->nameText->SetText(card.GetLimitBreakArtSkillName(0));
  // An art has no level to show: the text says that it is locked while the limit break count is 0,
  // and is emptied otherwise so that no older text stays.
  limitBreakArt->levelText->SetText(card.LimitBreakCount() == 0 ? lockedText() : "");
}

void DeckStatusSkillParts::SetDeckStatusConfirmViewType(const Ptr<CardModel>& baseCardModel,
                                                        const Ptr<CardModel>& newCardModel) {
  if (!newCardModel) return;
  // The old card is read as the new card's type, so that both summaries fill the same rows.
  // Without an old card the summary before keeps its texts, and the layouts for an added card hide
  // it.
  if (baseCardModel) before->Show(*baseCardModel, newCardModel->CardType());
  after->Show(*newCardModel, newCardModel->CardType());
}

// The layout of a protector or nightmare lands on that of a weapon.
void DeckStatusConfirmView::SetSingleCardView(const Ptr<CardModel>& baseCardModel, const Ptr<CardModel>& newCardModel) {
  const auto apply = [&](Layout swap, Layout added) {
    // The old card alone decides between the two, so taking a card out without a new one uses the
    // swap layout too.
    Apply(baseCardModel ? swap : added, baseCardModel, newCardModel);
  };
  // Always comes first, as the dashes in the other layouts rely on it. For a protector swap, the
  // new card's limit-break row is set here by its 's' and then left alone by the dash, while its
  // auto-skill row is set by 'a' and then hidden by 'n'.
  apply(Layout::WeaponSwap, Layout::WeaponNew);
  const auto& card = baseCardModel ? baseCardModel : newCardModel;
  if (card && card->CardType() == CardType::Protector) apply(Layout::ProtectorSwap, Layout::ProtectorNew);
  if (card && card->CardType() == CardType::Art) apply(Layout::ArtSwap, Layout::ArtNew);
}

void DeckStatusConfirmView::SetDeckStatusConfirmView(DeckSlotType editType) {
  using enum DeckSlotType;
  if (editType == None || editType == MainSupport) return Apply(Layout::Nothing);
  // Any slot that is neither of these two main ones gets the layout of the arts, sub slots
  // included. No cards are passed, which works because the columns for multiple selections hold no
  // letter that asks about one.
  Apply(editType == MainWeapon      ? Layout::MultiWeapon
        : editType == MainProtector ? Layout::MultiProtector
                                    : Layout::MultiArt);
}

void DeckStatusConfirmView::Apply(Layout layout, const Ptr<CardModel>& oldCard, const Ptr<CardModel>& newCard) {
  // The position of a letter is the value of its Layout, so a new layout needs a letter at the
  // same place in each row; a shorter string would be read past its end. MultiProtector is 7, for
  // example, where attack has 'n' and defence 'y'. Rows with 'a', 's' or 'r' must also name the
  // card that is asked.
  struct Row {
    Ref<Component> part;
    std::string_view rules;  // a letter for each layout; a dash leaves the row as it is
    Ptr<CardModel> card;
  };
  const DeckStatRows& stats = *deckStatus->stats;
  const SkillSummary &before = *cardSkillStatus->before, &after = *cardSkillStatus->after;
  // clang-format off
  const Row rows[] = {
      {deckCardStatusParts,        "ynynynyyyn"},
      {cardCost,                   "------ynnn"},
      {deckStatus->attributes,     "------ynnn"},
      {stats.attack,               "yynyyyynyn"},
      {stats.defence,              "yyyyyyyyyn"},
      {stats.magicAttack,          "yynyyyynyn"},
      {stats.magicDefence,         "yyyyyyyyyn"},
      {deckStatus->weaponTypes,    "nnnnnnynnn"},
      {punctuationLine,            "ynynynynnn"},
      {cardSkillStatus,            "yyyyyynnnn"},
      {cardSkillStatus->before,    "ynynynnnnn"},
      {cardSkillStatus->arrow,     "ynynynnnnn"},
      {before.questSkill,          "y-nyyynnnn"},
      {before.questSupportSkill,   "n-yynnnnnn"},
      {before.gvgSkill,            "y-nyyynnnn"},
      {before.gvgSupportSkill,     "a-nynnnnnn", oldCard},
      {before.limitBreakSkill,     "s-----nnnn", oldCard},
      {before.limitBreakArt,       "----r-----", oldCard},
      {after.questSkill,           "yynnyynnnn"},
      {after.questSupportSkill,    "nnyynnnnnn"},
      {after.gvgSkill,             "yynnyynnnn"},
      {after.gvgSupportSkill,      "aannnnnnnn", newCard},
      {after.limitBreakSkill,      "ss----nnnn", newCard},
      {after.limitBreakArt,        "----rr----", newCard},
  };
  // clang-format on
  for (const Row& row : rows)
    if (const char rule = row.rules[static_cast<size_t>(layout)]; rule != '-')
      Card::ShowPart(row.part, IsShown(rule, row.card));
}

}  // namespace Varek::View::Deck
