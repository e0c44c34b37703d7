/*
 * Shows a card's name, attribute and evolutions by setting a text and switching icons on and off.
 */
#include "game/view/card/CardBadges.h"

#include "engine/core/Log.h"

namespace Varek::View::Card {

void CardName::SetCardNameValueView(const std::string& cardNameValueString) {
  if (cardNameValueString.empty()) return Log::Error("{}", noSuchValue);
  cardNameValueText->SetText(cardNameValueString);
}

void AttributeIcon::SetAttributeIconTypeView(CardAttribute cardAttribute) {
  if (cardAttribute == CardAttribute::None) return;
  // Icons count from 1 like the attribute values, so value 2 shows the second alone.
  for (int i = 1; const auto& icon : attributeIconList) ShowPart(icon, i++ == static_cast<int>(cardAttribute));
}

void EvolutionIcon::Show(int evolutionType, int maxEvolutionCount, bool isNextShining) {
  constexpr int mostEvolutions = 3;
  if (evolutionType < 0 || evolutionType > mostEvolutions) return Log::Error("{}", noSuchValue);
  for (int i = 0; const auto& slot : evolutionIconList) {
    // For type 1 of at most 3, all three slots show, the first is filled and the second may shine;
    // at type 3 no slot is left to shine.
    ShowPart(slot, i < maxEvolutionCount);
    ShowPart(slot->evolutionIcon, i < evolutionType);
    ShowPart(slot->evolutionShiningIcon, isNextShining && i == evolutionType);
    i++;
  }
}

}  // namespace Varek::View::Card
