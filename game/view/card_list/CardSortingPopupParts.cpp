/*
 * Lets the player choose a list's sorting key, its direction and the number on its tiles. The rows
 * only report taps; the handlers added in OnCreate decide whether a tap sets or unsets a choice.
 * Each choice is written to the working copy and shown in the row in the same step, so the two
 * must be changed together. Initialize hides what the list lacks and then lights the stored
 * choice.
 */
#include "game/view/card_list/CardSortingPopupParts.h"

namespace Varek::View::CardList {

PREFAB("Prefab/Varek/CommonPopup/CardSortingPopupParts", CardSortingPopupParts);
PREFAB("Prefab/Varek/CommonPopup/NumberValueChangePopupParts", NumberValueChangePopupParts);

void CardSortingPopupParts::OnCreate() {
  // The row does not change its own marks on a tap, so IsOn still tells the state before it: a lit
  // button is unset, an unlit one is set.
  sortOptionButtonList->onTap.Add([this](int value) {
    const auto key = static_cast<CardSortingType>(value);
    if (sortOptionButtonList->IsOn(value))
      OnUnSetCardSortButton(key);
    else
      OnSetCardSortButton(key);
  });
  // Unsetting an order selects Ascending, so a tap on the lit descending button switches over,
  // while a tap on the lit ascending one leaves it lit.
  sortOrderButtonList->onTap.Add([this](int value) {
    const auto order = static_cast<CardOrderType>(value);
    if (sortOrderButtonList->IsOn(value))
      OnUnSetCardOrderButton(order);
    else
      OnSetCardOrderButton(order);
  });
}

void CardSortingPopupParts::Initialize() {
  // The keys come from the row itself, so ButtonOf finds a button for each and needs no check
  // here.
  for (const int key : sortOptionButtonList->Values())
    sortOptionButtonList->ButtonOf(key)->labelText->SetText(
        CardListExtensionModel::GetCardSortingTypeString(static_cast<CardSortingType>(key)));
  SetDisplayMode();
  OnSetCardSortButton(cardListExtensionModel->sortingType);
  OnSetCardOrderButton(cardListExtensionModel->sortingOrderType);
}

const std::vector<int>& CardSortingPopupParts::HideList() const {
  using enum CollectionObjectType;
  switch (objectType) {
    case Protector: return protectorHideButtonList;
    case NightMare:
    case NightmareSearch: return nightmareHideButtonList;
    case Material: return etcHideButtonList;
    case RecycleGacha: return recycleGachaButtonList;
    case LimitBreakGachaWeapon: return limitBreakGachaWeaponHideButtonList;
    case LimitBreakGachaNightmare: return limitBreakGachaNightmareHideButtonList;
    case Weapon:
    case Character:
    case RoyalUserService:
    case BattleCharacterMultiple: break;
  }
  // Reached by the kinds that break out above and by values that match no case. Without a default
  // label, a compiler can warn about a kind that is added but not handled.
  return weaponHideButtonList;
}

void CardSortingPopupParts::SetDisplayMode() {
  // Takes both the plain numbers of the hide lists and the enum keys named below, hence the auto
  // parameter and the cast.
  const auto hide = [this](auto key) { sortOptionButtonList->SetOffered(static_cast<int>(key), false); };
  std::ranges::for_each(HideList(), hide);
  // These keys depend on the page and go on top of the kind's list: the surplus selection loses
  // Level and Rarity, the collection only Level.
  const bool isSurplus = cardPageType == CardPageType::SurplusEquipmentRecyclSelection;
  if (isSurplus || cardPageType == CardPageType::Collection) hide(CardSortingType::Level);
  if (isSurplus) hide(CardSortingType::Rarity);
}

void CardSortingPopupParts::OnSetCardSortButton(CardSortingType key) {
  cardListExtensionModel->sortingType = key;
  sortOptionButtonList->ShowOnly(static_cast<int>(key));
}

void CardSortingPopupParts::OnUnSetCardSortButton(CardSortingType key) {
  cardListExtensionModel->sortingType = CardSortingType::Level;
  // Only the tapped button goes out and no other is lit in its place, so no lit key stands for
  // sorting by level.
  if (const auto button = sortOptionButtonList->ButtonOf(static_cast<int>(key))) button->SetOn(false);
}

void CardSortingPopupParts::OnSetCardOrderButton(CardOrderType order) {
  cardListExtensionModel->sortingOrderType = order;
  sortOrderButtonList->ShowOnly(static_cast<int>(order));
}

void NumberValueChangePopupParts::OnCreate() {
  numberValueButtonList->onTap.Add([this](int value) {
    const auto kind = static_cast<CardNumberViewType>(value);
    if (numberValueButtonList->IsOn(value))
      OnUnSetNumberValueTypeButton(kind);
    else
      OnSetNumberValueTypeButton(kind);
  });
}

void NumberValueChangePopupParts::Initialize() {
  SetDisplayMode();
  const bool isMaterial = objectType == CollectionObjectType::Material;
  // For materials the stored type is passed over and Level is written into the working copy, so
  // confirming stores Level.
  OnSetNumberValueTypeButton(isMaterial ? CardNumberViewType::Level : cardListExtensionModel->cardNumberViewType);
}

const std::vector<int>& NumberValueChangePopupParts::HideList() const {
  using enum CollectionObjectType;
  switch (objectType) {
    case Protector: return protectorHideButtonList;
    case NightMare:
    case NightmareSearch: return nightmareHideButtonList;
    case Material: return etcHideButtonList;
    default: return weaponHideButtonList;
  }
}

void NumberValueChangePopupParts::SetDisplayMode() {
  for (const int kind : HideList()) numberValueButtonList->SetOffered(kind, false);
}

void NumberValueChangePopupParts::OnSetNumberValueTypeButton(CardNumberViewType cardNumberViewType) {
  cardListExtensionModel->cardNumberViewType = cardNumberViewType;
  numberValueButtonList->ShowOnly(static_cast<int>(cardNumberViewType));
}

void NumberValueChangePopupParts::OnUnSetNumberValueTypeButton(CardNumberViewType cardNumberViewType) {
  // A tap on the lit button changes nothing for materials, so their choice stays visible.
  if (objectType == CollectionObjectType::Material) return;
  cardListExtensionModel->cardNumberViewType = CardNumberViewType::Level;
  if (const auto button = numberValueButtonList->ButtonOf(static_cast<int>(cardNumberViewType))) button->SetOn(false);
}

}  // namespace Varek::View::CardList
