/*
 * Fills the popup that asks the player to confirm the cards chosen for a limit-break gacha.
 * SetData gives each card an element, looks up its limit breaks and whether a deck holds it, and
 * notes which kinds of card are already at the most. From those two flags SetWarningText picks the
 * warning or hides it. The OK button hands the popup itself to the controller.
 */
#include "game/view/gacha/card_choice/LimitBreakGachaSelectCardConfirmPopupView.h"

#include "game/config/gacha/GachaDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Gacha {

using Card::ShowPart;

static constexpr TextKey levelText{50578};

PREFAB("Popup/LimitBreakGachaMaterialSelection/LimitBreakGachaSelectCardConfirmPopup",
       LimitBreakGachaSelectCardConfirmPopupView);

void LimitBreakGachaSelectCardConfirmPopupElement::Skill::Show(const std::string& name) {
  nameText->SetText(name);
  // Callers pass an empty name for a skill that the card lacks, and its whole row goes.
  GetObject().SetActive(!name.empty());
}

void LimitBreakGachaSelectCardConfirmPopupElement::SetUI(const CardModel& card, int limitBreak, bool deckSet) {
  // Anything that is not an Art is laid out as a weapon here.
  const bool isNightmare = card.CardType() == CardType::Art;
  const auto show = [](const Ref<Text>& text, int value) { text->SetText(ToStringExtand::ToStringWithComma(value)); };
  chosenCard->SetUI(card.Master(), limitBreak, deckSet);
  cardNameValueText->SetText(card.Name());
  levelValueText->SetText(levelText(card.MaxLevel()));
  costValueText->SetText(GachaDefine::CardCostTextStr(card.DeckCost()));
  ShowPart(costValueText, !isNightmare);
  show(attackPowerValueText, card.MaxAttack());
  show(defencePowerValueText, card.MaxDefence());
  show(magicAttackPowerValueText, card.MaxMagicAttack());
  show(magicDefencePowerValueText, card.MaxMagicDefence());

  const std::string none;
  if (isNightmare) {
    questSkill->Show(card.HasQuestArt() ? card.QuestArtName() : none);
    gvgSkill->Show(card.HasGvgArt() ? card.GvGArtName() : none);
  } else {
    questSkill->Show(card.HasQuestSkill() ? card.QuestSkillName() : none);
    gvgSkill->Show(card.HasFrontSkill() ? card.FrontSkillName() : none);
  }
  // A nightmare has neither this skill nor the next, and its cost is hidden too, which is why its
  // element is lower.
  gvgSupportSkill->Show(!isNightmare && card.HasAutoSkill() ? card.AutoSkillName() : none);
  limitBreakSkill->Show(isNightmare ? none : card.LimitBreakSkillName());
  Transform& frame = GetObject().GetTransform();
  // Only the height changes, to 395 for a nightmare or 460 for a weapon; the width stays as it
  // was.
  frame.SetSize({frame.Size().x, isNightmare ? nightmareElementHeight : weaponElementHeight});
}

void LimitBreakGachaMaterialSelectionOkButton::Execute(ILimitBreakGachaMaterialSelectionEventHandler& controller) {
  controller.OnOkButtonClick(GetComponentInParent<LimitBreakGachaSelectCardConfirmPopupView>());
}

bool LimitBreakGachaSelectCardConfirmPopupView::SetData(const BaseInitialData& data) {
  const auto* chosen = data.As<InitialData>();
  // Data of another type is refused before any element is touched.
  if (!chosen) return false;
  bool isWeaponMaxLimitBreak = false, isNightmareMaxLimitBreak = false;
  for (size_t i = 0; i < elements.size(); i++) {
    // There are three elements whatever the number of cards: with two cards the third is hidden,
    // and a null entry hides its own. Cards past the third are not shown.
    const bool isChosen = i < chosen->cardModels.size() && chosen->cardModels[i];
    elements[i]->GetObject().SetParent(elementScroll->Content().Get(), false);
    ShowPart(elements[i], isChosen);
    if (!isChosen) continue;
    const CardModel& card = *chosen->cardModels[i];
    const auto held = chosen->limitBreakUniqueCardIdMaxCountMap.find(card.CardUniqueId());
    // A card that the map does not name counts as one without limit breaks.
    const int limitBreak = held == chosen->limitBreakUniqueCardIdMaxCountMap.end() ? 0 : held->second;
    elements[i]->SetUI(card, limitBreak,
                       std::ranges::count(chosen->limitBreakCardUniqueIdInDeckList, card.CardUniqueId()) > 0);
    // Only a count of exactly 4 leads to a warning. A weapon at 4 beside a nightmare at 2 sets the
    // weapon flag alone.
    if (limitBreak != GachaChosenCardView::mostLimitBreaks) continue;
    isWeaponMaxLimitBreak |= card.CardType() == CardType::Weapon;
    isNightmareMaxLimitBreak |= card.CardType() == CardType::Art;
  }
  SetWarningText(isWeaponMaxLimitBreak, isNightmareMaxLimitBreak);
  return true;
}

void LimitBreakGachaSelectCardConfirmPopupView::SetWarningText(bool isWeaponMaxLimitBreak,
                                                               bool isNightmareMaxLimitBreak) {
  const bool isShown = isWeaponMaxLimitBreak || isNightmareMaxLimitBreak;
  ShowPart(limitBreakWarningText, isShown);
  if (!isShown) return;
  // One flag at least is set by now, so without the nightmare flag it must be the weapon's, and
  // the last case is nightmares alone.
  const TextKey& kinds = !isNightmareMaxLimitBreak ? GachaDefine::LimitBreakGachaMaterialSelectionWeaponText
                         : isWeaponMaxLimitBreak   ? GachaDefine::LimitBreakGachaMaterialSelectionWeaponAndNightmareText
                                                   : GachaDefine::LimitBreakGachaMaterialSelectionNightmareText;
  limitBreakWarningText->SetText(
      GachaDefine::LimitBreakGachaMaterialSelectionConfirmPopupLimitBreakMaxWarningText(kinds()));
  // The detail text is moved only when the warning shows, by an offset added to its present
  // position.
  Transform& words = cardDetailPopupText->GetObject().GetTransform();
  words.SetAnchoredPosition(words.AnchoredPosition() +
                            Vector2{0, cardDetailPopupTextIfLimitBreakWarningTextYPositionOffset});
}

}  // namespace Varek::View::Gacha
