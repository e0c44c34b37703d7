/*
 * Fills a popup that compares a card with the one it evolves into. SetData checks the two cards
 * and hands them to Initialize, which fills the before and the after parts together. The tabs then
 * just switch which part is visible, through OnSetEvolutionValueChangeButton, so that stats, tab
 * frames and skill rows change in step.
 */
#include "game/view/evolution/EvolutionPopupView.h"

#include "game/config/ViewDefine.h"
#include "game/view/card/skill/SkillsOfCard.h"

namespace Varek::View::Evolution {

using namespace Card;

PREFAB("Popup/Evolution/EvolutionPopup", EvolutionPopupView);

void EvolutionStatusParts::SetCardParts(const Ptr<CardModel>& baseCardModel, const Ptr<CardModel>& newCardModel) {
  baseCardParts->SetSize(tileSize);
  newCardParts->SetSize(tileSize);
  baseCardParts->InitializeEvolutionPopupView(baseCardModel, false);
  newCardParts->InitializeEvolutionPopupView(newCardModel, false);
}

void EvolutionStatusParts::SetEvolutionStatusView(const CardModel& card) {
  cardName->SetCardNameValueView(card.Name());
  levelValue->SetLevelValueView(card.Level(), false);
  levelMaxValue->SetLevelMaxValueView(card.MaxLevel());
  statusValue->SetStatusValueView(card.Attack(), card.Defence(), card.MagicAttack(), card.MagicDefence(),
                                  card.CardType() == CardType::Protector, true);
}

void EvolutionStatusParts::SetAfterEvolutionStatusView(const CardModel& after, const CardModel& before) {
  afterCardName->SetCardNameValueView(after.Name());
  afterLevelValue->SetAfterLevelValueView(after.Level(), before.Level(), ViewDefine::BaseDarkBrownColor);
  afterLevelMaxValue->SetAfterLevelMaxValueView(after.MaxLevel());
  // True means here that the card is not a Protector, whereas the last but one argument for the
  // old card's stats is true when it is one.
  afterStatusValue->ShowAttacks(after.CardType() != CardType::Protector);
  // The four new values come first, then the four old ones in the same order. Swapping the cards
  // would still compile.
  afterStatusValue->SetAfterStatusValueView(after.Attack(), after.Defence(), after.MagicAttack(), after.MagicDefence(),
                                            before.Attack(), before.Defence(), before.MagicAttack(),
                                            before.MagicDefence());
}

void EvolutionStatusParts::SetEvolutionStatusChangeButton(bool isAfter) {
  // Only the stats take turns; the names and levels of both cards are left as they are.
  ShowPart(statusValue, !isAfter);
  ShowPart(afterStatusValue, isAfter);
}

void EvolutionValueChengeButtonParts::SetEvolutionValueChangeButton(bool isAfter) {
  ShowPart(evolutionValueChangeBeforeButton->chosenFrame, !isAfter);
  ShowPart(evolutionValueChangeAfterButton->chosenFrame, isAfter);
}

void EvolutionPopupView::OnCreate() {
  const auto& tabs = *evolutionValueChengeButtonParts;
  // False stands for the base card, true for the evolved one.
  tabs.evolutionValueChangeBeforeButton->onClick.Add([this] { OnSetEvolutionValueChangeButton(false); });
  tabs.evolutionValueChangeAfterButton->onClick.Add([this] { OnSetEvolutionValueChangeButton(true); });
}

bool EvolutionPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  // Data of another kind, or with a card missing, is refused before anything changes, because
  // Initialize dereferences both cards unchecked.
  if (!given || !given->baseCardModel || !given->newCardModel) return false;
  Initialize(given->baseCardModel, given->newCardModel);
  return true;
}

void EvolutionPopupView::Initialize(const Ptr<CardModel>& baseCardModel, const Ptr<CardModel>& newCardModel) {
  const CardModel &base = *baseCardModel, &after = *newCardModel;
  // The popup starts on the evolved card, whichever tab was chosen before.
  OnSetEvolutionValueChangeButton(true);
  evolutionStatusParts->SetCardParts(baseCardModel, newCardModel);
  evolutionStatusParts->SetEvolutionStatusView(base);
  evolutionStatusParts->SetAfterEvolutionStatusView(after, base);
  const auto& skills = scrollRect->rows;
  // The base card's type picks the view for both cards, so the two are taken to be of one type.
  // Whatever is neither Weapon nor Protector is shown as an art.
  if (base.CardType() == CardType::Weapon) {
    skills->SetWeaponSkillDetailView(WeaponSkillsOf(base), WeaponSkillsOf(after));
  } else if (base.CardType() == CardType::Protector) {
    skills->SetProtectorSkillDetailView(ProtectorSkillOf(base), ProtectorSkillOf(after));
  } else {
    skills->SetArtSkillDetailView(ArtSkillsOf(base), ArtSkillsOf(after));
  }
}

void EvolutionPopupView::OnSetEvolutionValueChangeButton(bool isAfter) {
  evolutionStatusParts->SetEvolutionStatusChangeButton(isAfter);
  evolutionValueChengeButtonParts->SetEvolutionValueChangeButton(isAfter);
  scrollRect->rows->SetEvolutionSkillViewChange(isAfter);
}

}  // namespace Varek::View::Evolution
