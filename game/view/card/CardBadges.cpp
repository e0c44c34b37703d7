#include "game/view/card/CardBadges.h"

#include "engine/core/Log.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Card {

namespace {

void ShowOnly(const std::vector<Ref<Image>>& icons, int index) {
  for (int i = 0; const auto& icon : icons) ShowPart(icon, i++ == index);
}

}  // namespace

void CardName::SetCardNameValueView(const std::string& cardNameValueString) {
  if (cardNameValueString.empty()) return Log::Error("{}", noSuchValue);
  cardNameValueText->SetText(cardNameValueString);
}

void AttributeIcon::SetAttributeIconTypeView(CardAttribute cardAttribute) {
  if (cardAttribute != CardAttribute::None) ShowOnly(attributeIconList, static_cast<int>(cardAttribute) - 1);
}

void RarityIcon::SetRarityIconTypeView(int rarityType) { ShowOnly(rarityIconList, rarityType); }

void EvolutionIcon::Show(int evolutionType, int maxEvolutionCount, bool isNextShining) {
  constexpr int mostEvolutions = 3;
  if (evolutionType < 0 || evolutionType > mostEvolutions) return Log::Error("{}", noSuchValue);
  for (int i = 0; const auto& slot : evolutionIconList) {
    ShowPart(slot, i < maxEvolutionCount);
    ShowPart(slot->evolutionIcon, i < evolutionType);
    ShowPart(slot->evolutionShiningIcon, isNextShining && i == evolutionType);
    i++;
  }
}

void BaseCardView::Initialize() {
  constexpr int sampleLevel = 77, sampleLimitBreaks = 2;
  SetBaseCardLevelValueNumText(sampleLevel);
  SetBaseCardLimitBreakValueText(sampleLimitBreaks);
}

void BaseCardView::SetBaseCardLevelValueNumText(int cardLevelValueNum) {
  if (cardLevelValueNum < 1) return Log::Error("{}", noSuchValue);
  baseCardLevelValueText->SetText(LocalizationManager::LocalizeScript("Lv:") + std::to_string(cardLevelValueNum));
}

void BaseCardView::SetBaseCardLimitBreakValueText(int cardLimitBreakValueNum) {
  if (cardLimitBreakValueNum < 1) return Log::Error("{}", noSuchValue);
  baseCardLimitBreakValueText->SetText(std::to_string(cardLimitBreakValueNum));
}

}  // namespace Varek::View::Card
