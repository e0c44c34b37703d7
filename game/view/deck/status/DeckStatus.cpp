/*
 * Writes a deck's power, stats, attributes, weapon kinds and bonuses into their rows. The methods
 * that set a view type write the values, and DeckChangeStatusParts::Initialize puts the
 * differences beside them from the same deck. The detail view needs the optional bonuses, while
 * the confirm view doesn't touch them and passes over missing weapon types.
 */
#include "game/view/deck/status/DeckStatus.h"

#include "game/global/language/TextKey.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Deck {

namespace {

constexpr TextKey levelText{50578};
constexpr int statusListHorizontalPages = 2, statusListVerticalPages = 1;

}  // namespace

void DeckWeaponTypeRows::SetWeaponType(const DeckModel& deck) {
  if (deck.WeaponCounts().empty()) return;
  for (int kind = FirstWeaponKindOf(deck.IsFrontRole()); const auto& row : kinds) {
    row->kindImage->SetSprite(LocalImageAssetProvider::GetCardDetailTypeImage(kind));
    // Unlike TotalPower, WeaponCounts is without the change: 5 with a difference of -1 is written
    // as 4. Both counts must know each of the role's four kinds.
    row->SetValue(deck.WeaponCounts().at(kind) + deck.DiffWeaponCounts().at(kind));
    kind++;
  }
}

void DeckWeaponTypeRows::SetWeaponChangeCount(const DeckModel& deck) {
  if (deck.DiffWeaponCounts().empty()) return;
  for (int kind = FirstWeaponKindOf(deck.IsFrontRole()); const auto& row : kinds)
    row->ShowOffset(deck.DiffWeaponCounts().at(kind++));
}

void DeckStatus::OnCreate() {
  if (!scrollSnapSelector) return;
  // The order here is the order of the pages, and statusListHorizontalPages has to match their
  // number.
  for (SceneObject* page : {&stats->GetObject(), &bonuses->GetObject()})
    page->SetParent(scrollSnapSelector->Content().Get(), false);
}

void DeckStatus::ShowTotals(const DeckModel& deck) {
  totalPower->SetValue(deck.TotalPower());
  stats->ShowValues(deck);
  attributes->ShowValues(deck);
}

void DeckStatus::SetDeckDetailViewType(const DeckModel& deck) {
  ShowTotals(deck);
  bonuses->maxHp->SetValue(deck.MaxHp());
  SetCharacterBoardBonus(deck);
}

void DeckStatus::SetDeckSetConfirmViewType(const DeckModel& deck) {
  ShowTotals(deck);
  if (weaponTypes) weaponTypes->SetWeaponType(deck);
}

void DeckStatus::SetCharacterBoardBonus(const DeckModel& deck) {
  bonuses->questSp->SetText(levelText(deck.QuestSpReductionLevel()));
  bonuses->gvgSp->SetText(levelText(deck.GvgSpReductionLevel()));
}

void DeckStatus::InitScrollSnapSelector() {
  // Only for a status that has the selector, which isn't checked here.
  scrollSnapSelector->InitScrollSnapSelector(statusListHorizontalPages, statusListVerticalPages, 0, 0, true);
}

void DeckStatus::SetMultipleSelectButtonActive(bool isActive) { Card::ShowPart(multipleSelectButton, isActive); }

void DeckChangeStatusParts::Initialize(DeckStatus& status, const DeckModel& deck) {
  status.attributes->ShowOffsets(deck);
  status.stats->ShowOffsets(deck);
  status.totalPower->ShowOffset(deck.DiffTotalPower());
  if (status.weaponTypes) status.weaponTypes->SetWeaponChangeCount(deck);
}

}  // namespace Varek::View::Deck
