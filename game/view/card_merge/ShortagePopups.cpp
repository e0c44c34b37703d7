/*
 * Fills two popups that explain a shortage: one for an evolution, one for a limit break skill.
 * Each SetData checks the type of its data, lets ShowCard fill the part they share, and then fills
 * its own panels. In the evolution popup, the amounts the player has are set beside the amounts
 * needed and coloured by comparing the two.
 */
#include "game/view/card_merge/ShortagePopups.h"

#include "game/global/language/TextKey.h"
#include "game/model/item/ItemModel.h"

namespace Varek::View::CardMerge {

using Card::ShowPart;
using Card::ValueText;

PREFAB("Popup/CardBaseSelection/MaterialShortageConfirmPopUpParts", MaterialShortageConfirmPopUpParts);
PREFAB("Popup/DeckDetail/DeckLimitBreakShortageConfirmPopupParts", DeckLimitBreakShortageConfirmPopupParts);

namespace {

constexpr TextKey skillNotOpenText{51787}, noSkillText{51786};

// Wraps the number in a rich text colour tag, so the target text has to read such tags.
std::string Marked(const std::string& number, bool isShort) {
  return fmt::format("<color=#{}>{}</color>", isShort ? "B42F00FF" : "382F28FF", number);
}

}  // namespace

void MaterialShortageCardLevelValue::SetLevelValueView(int levelValueNum, int materialShortageLevelValueNum,
                                                       bool isMax) {
  if (!ValueText::Accepts({levelValueNum})) return;
  // Only less than the need counts as short: at a need of 50, level 49 is marked and level 50 is
  // not.
  levelValueText->SetText(LocalizationManager::LocalizeScript("(現在Lv.") +
                          Marked(ValueText::Plain(levelValueNum), levelValueNum < materialShortageLevelValueNum) + ")");
  if (isMax && levelHeadingText)
    levelHeadingText->SetText(LocalizationManager::LocalizeScript("最大") + levelHeadingText->GetText());
}

void MaterialShortageCostMoneyValue::SetMoneyValueView(int moneyValueNum, int materialShortageCostMoneyValueNum) {
  if (!ValueText::Accepts({moneyValueNum})) return;
  SetText(LocalizationManager::LocalizeScript("(所持") +
          Marked(ValueText::Grouped(moneyValueNum), moneyValueNum < materialShortageCostMoneyValueNum) + "G)");
}

void MaterialShortageParts::SetMaterialShortageValueView(int materialShortageLevelValueNum,
                                                         int materialShortageCostMoneyValueNum, int levelValueNum,
                                                         int moneyValueNum) {
  // All four numbers are checked before the first text is set, so a refused number can't leave the
  // panel half updated.
  if (!ValueText::Accepts(
          {materialShortageLevelValueNum, materialShortageCostMoneyValueNum, levelValueNum, moneyValueNum}))
    return;
  materialShortageLevelValueText->SetText(LocalizationManager::LocalizeScript("Lv.") +
                                          ValueText::Grouped(materialShortageLevelValueNum));
  materialShortageCostMoneyValueText->SetText(ValueText::Grouped(materialShortageCostMoneyValueNum) + "G");
  levelValue->SetLevelValueView(levelValueNum, materialShortageLevelValueNum, false);
  costMoneyValue->SetMoneyValueView(moneyValueNum, materialShortageCostMoneyValueNum);
}

void MaterialShortageParts::SetMaterialItemList(const CardModel& baseCardModel, const CardModel::Items& itemModelList) {
  const auto needed = baseCardModel.GetEvolveItemModelList(itemModelList);
  // Stops at the shorter of the two lists. Items beyond the slots are not shown, and slots beyond
  // the items are left untouched.
  for (size_t slot = 0; slot < std::min(needed.size(), itemViewParts.size()); slot++) {
    itemViewParts[slot]->Initialize(needed[slot], needed[slot]->RequiredCount(), true);
    materialItemName[slot]->SetMaterialItemNameValueView(needed[slot]->Name());
    ShowPart(materialItemName[slot], true);
  }
}

void ShortagePopup::ShowCard(const Ptr<CardModel>& card, const std::string& reason) {
  cardName->SetCardNameValueView(card->Name());
  cardStatusParts->SetStatusValueView(card->Attack(), card->Defence(), card->MagicAttack(), card->MagicDefence(), false,
                                      false);
  materialShortageConfirmText->SetText(reason);
}

bool MaterialShortageConfirmPopUpParts::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  // Data of another type is refused before anything on the popup has changed.
  if (!given) return false;
  const auto& card = given->baseCardModel;
  ShowCard(card, given->message);
  cardParts->InitializeMaterialShortageConfirmPopUpParts(card, true);
  // The needed level and gold come first, then the level and money at hand. All four are plain
  // ints, so a swapped pair would still compile and turn the warning round.
  materialShortageParts->SetMaterialShortageValueView(card->OriginalMaxLevel(), card->EvolveGold(), card->Level(),
                                                      given->userModel->money);
  materialShortageParts->SetMaterialItemList(*card, given->itemModelList);
  return true;
}

bool DeckLimitBreakShortageConfirmPopupParts::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given) return false;
  const auto& weapon = given->baseCardModel;
  // Whether the weapon has a limit break skill decides both the reason given here and which of the
  // two panels below is shown.
  ShowCard(weapon, weapon->HasLimitBreakSkill() ? skillNotOpenText() : noSkillText());
  cardParts->Initialize(weapon, true);
  // Set in either case; without a skill the panel that holds the name is hidden by the next line.
  notOpenParts->limitBreakSkillName->SetText(weapon->LimitBreakSkillName());
  ShowPart(notOpenParts, weapon->HasLimitBreakSkill());
  ShowPart(nothingParts, !weapon->HasLimitBreakSkill());
  return true;
}

}  // namespace Varek::View::CardMerge
