/*
 * Decides which cards and items may be fed to a base card, keeps the chosen ones, and works out
 * their cost and effect. The page type settles both the kind of card and whether this is a merge
 * or a limit break, and most rules branch on that. The number of units chosen lives in the entries
 * themselves, which copies of a choice share, so dropping an entry for good also sets its count to
 * zero. Suggestions and fill counts are measured against what the base still lacks.
 */
#include "game/model/card_merge/MaterialChoice.h"

#include "game/config/card/CardConfig.h"
#include "game/model/card_merge/CalcCardMergeUtil.h"

namespace Varek::Model::CardMerge {

namespace {

using Calc = CalcCardMergeUtil;

bool IsAmong(const MaterialModel& material, const MaterialModels& entries) {
  return std::ranges::any_of(entries, [&](const auto& entry) { return entry->IsSame(material); });
}

// Items don't break the limit of such a weapon.
bool IsSpecial(const CardModel& card) {
  return (card.IsParameterCustomEnabled() && card.IsSkillCustomEnabled()) || card.IsInfiniteEvolution() ||
         card.IsLimitBreakDisable();
}

// Divides rounding up, within what is owned: a need of 250 at 100 per unit takes 3 units, or 2 if
// no more are owned. Where a unit gives nothing, all owned units are returned, which also avoids
// dividing by zero.
int UnitsFor(int64_t need, int perUnit, int owned) {
  const int64_t units = need <= 0 ? 0 : perUnit <= 0 ? owned : (need + perUnit - 1) / perUnit;
  return static_cast<int>(std::min<int64_t>(units, owned));
}

}  // namespace

// The base itself is told apart by its CardDataId, while a limit break wants another card with the
// same CardUniqueId. Protectors take no cards for a limit break, just items.
bool MaterialChoice::Offers(const CardModel& card) const {
  if (card.CardType() != KindOfPage() || card.CardDataId() == Base().CardDataId()) return false;
  return IsPageTypeMerge() ||
         (pageType != PageType::LimitBreakProtector && card.CardUniqueId() == Base().CardUniqueId());
}

bool MaterialChoice::Offers(const ItemModel& item) const {
  return item.IsMergeMaterial() && (IsPageTypeMerge() ? OffersForMerge(item) : OffersForLimitBreak(item));
}

bool MaterialChoice::OffersForMerge(const ItemModel& item) const {
  // A skill item is judged by its skill alone, so it is still offered to a base at its highest
  // level. Art pages get none, as the owner is a weapon or a protector.
  if (const auto skill = Calc::SkillTypeOf(item.CardDetailType())) {
    const CardType owner = skill == CardModel::SkillSlot::Protector ? CardType::Protector : CardType::Weapon;
    return owner == KindOfPage() && !Base().IsMaxSkillLevel(*skill);
  }
  return Calc::GetCardTypeFromMaterialItemDetailType(item.CardDetailType()) == KindOfPage() && !Base().IsMaxLevel();
}

bool MaterialChoice::OffersForLimitBreak(const ItemModel& item) const {
  const CardModel& base = Base();
  const bool isWeapon = KindOfPage() == CardType::Weapon && !IsSpecial(base);
  const bool isProtector = KindOfPage() == CardType::Protector;
  const bool isOfKind = item.CardDetailType() == base.CardDetailType();
  // An item of level 2 serves a base whose limit break level is 2 or lower, but not one of 3. The
  // common items for weapons and protectors skip this test.
  const bool isStrongEnough = item.LimitBreakLevel() >= base.LimitBreakLevel();
  const bool isOfElement = item.Attribute() == CardAttribute::None || item.Attribute() == base.Attribute();
  switch (item.CardType()) {
    case CardType::LimitBreakWeapon: return isWeapon && isOfKind && isOfElement && isStrongEnough;
    case CardType::LimitBreakCommonWeapon: return isWeapon;
    case CardType::LimitBreakProtectorSeries:
      return isProtector && isOfKind && item.SetEffectSeriesId() == base.SetEffectSeriesId();
    case CardType::LimitBreakProtectorParts: return isProtector && isOfKind;
    case CardType::LimitBreakCommonProtector: return isProtector;
    case CardType::LimitBreakCommonArt: return KindOfPage() == CardType::Art && isStrongEnough;
    default: return false;
  }
}

bool MaterialChoice::Has(const MaterialModel& material) const { return IsAmong(material, selectedMaterialModelList); }

// Choosing an entry again moves it to the end. Its count is left alone here, unlike in KeepOnly,
// because the entry stays chosen.
void MaterialChoice::Add(const Ptr<MaterialModel>& material) {
  std::erase_if(selectedMaterialModelList, [&](const auto& entry) { return entry->IsSame(*material); });
  selectedMaterialModelList.push_back(material);
}

// Goes through KeepOnly so that the removed entry's count is cleared. The temporary copy lives
// until the call is over, so the reference to its entries holds.
void MaterialChoice::Remove(const MaterialModel& material) { KeepOnly(Without(material).Entries()); }

void MaterialChoice::KeepOnly(const MaterialModels& shown) {
  std::erase_if(selectedMaterialModelList, [&](const auto& entry) {
    if (IsAmong(*entry, shown)) return false;
    // The entry may still be in use outside this list, and would otherwise keep showing units that
    // are no longer chosen.
    entry->SetSelectedItemCount(0);
    return true;
  });
}

void MaterialChoice::Reset() { KeepOnly({}); }

// For calculations that leave one material out. The entries are shared with this choice, so their
// counts mustn't be cleared here.
MaterialChoice MaterialChoice::Without(const MaterialModel& material) const {
  MaterialChoice rest = *this;
  std::erase_if(rest.selectedMaterialModelList, [&](const auto& entry) { return entry->IsSame(material); });
  return rest;
}

// A copy of the base is kept for its limit breaks while it has any left.
bool MaterialChoice::IsCheap(const CardModel& card) const {
  // Protectors aren't broken with copies, so theirs needn't be kept.
  const bool isCopy = card.CardMstId() == Base().CardMstId() && KindOfPage() != CardType::Protector;
  return card.CardType() == KindOfPage() && card.Rarity() <= static_cast<int>(CardRarity::A) && card.Level() == 1 &&
         !card.IsDeck() && !card.IsProtect() && !card.IsNightmareSearch() && (!isCopy || Base().IsMaxLimitBreakCount());
}

// Tests neither Offers nor the base's own id, so the entries shown must already suit the base.
void MaterialChoice::Recommend(const MaterialModels& shown, const std::vector<int>& commemorativeMaterialItemMstIds) {
  Reset();
  if (IsPageTypeLimitBreak()) return;
  MaterialModels items, cards;
  for (const auto& entry : shown) {
    const auto& item = entry->ItemModel();
    if (!item && IsCheap(*entry->CardModel())) cards.push_back(entry);
    if (item && Calc::GetCardTypeFromMaterialItemDetailType(item->CardDetailType()) == KindOfPage() &&
        !std::ranges::count(commemorativeMaterialItemMstIds, item->ItemMstId()))
      items.push_back(entry);
  }
  // Items go from the highest rarity down and cards from the lowest up; equal ones keep the order
  // in which they are shown.
  std::ranges::stable_sort(items, std::greater(), [](const auto& entry) { return entry->ItemModel()->Rarity(); });
  std::ranges::stable_sort(cards, std::less(), [](const auto& entry) { return entry->CardModel()->Rarity(); });

  int64_t need = Calc::GetMaxLevelExp(Base());
  items.insert(items.end(), cards.begin(), cards.end());
  // If 2500 is lacking, 2 owned units of 1000 leave 500, and an item of 300 then gets 2 units,
  // which ends the search.
  for (const auto& entry : items) {
    if (const auto& item = entry->ItemModel()) {
      entry->SetSelectedItemCount(UnitsFor(need, item->MaterialMergeExp(), item->Count()));
      need -= int64_t{item->MaterialMergeExp()} * entry->SelectedItemCount();
    } else {
      need -= entry->CardModel()->Master()->materialMergeExp;
    }
    selectedMaterialModelList.push_back(entry);
    if (need <= 0 || IsSelectedMaxCard()) return;
  }
}

// Counts entries, not units: one item takes one place however many units of it are chosen.
bool MaterialChoice::IsSelectedMaxCard() const {
  return std::ssize(selectedMaterialModelList) >= CardConfig::MaxSelectCount;
}

// A card brings its own limit breaks and one for itself, an item one per unit. A base with 1, a
// card with 2 and a single unit make 1 + 3 + 1 = 5.
int MaterialChoice::CalcLimitBreakSum() const {
  int sum = Base().LimitBreakCount();
  for (const auto& entry : Entries())
    sum += entry->CardModel() ? entry->CardModel()->LimitBreakCount() + 1 : entry->SelectedItemCount();
  return sum;
}

int MaterialChoice::GetRequiredMoney() const {
  int64_t gold = 0;
  for (const auto& entry : Entries()) {
    const auto& card = entry->CardModel();
    // A merge charges the base's price for each card or unit; a limit break charges each
    // material's own price.
    const int64_t units = card ? 1 : entry->SelectedItemCount();
    gold += units * (IsPageTypeMerge() ? Base().BaseMergeCost()
                     : card            ? card->BaseLimitBreakCost()
                                       : entry->ItemModel()->LimitBreakCost());
  }
  return static_cast<int>(std::min<int64_t>(gold, std::numeric_limits<int>::max()));
}

int MaterialChoice::MedalCount() const {
  int medals = 0;
  for (const auto& entry : Entries())
    if (entry->CardModel()) medals += entry->CardModel()->MedalCount();
  return medals;
}

CardPreMergeDataModel MaterialChoice::Preview() const {
  return CardPreMergeDataModelRepository::CreateMaterialPreMergeDataModel(Base(), Entries());
}

// The entry must hold an item. It is left out of the sums first, so that units already chosen
// don't reduce their own need. If 5000 is lacking and the others add 1800, an item of 1000 needs 4
// units.
int MaterialChoice::CountToFill(const MaterialModel& material) const {
  const ItemModel& item = *material.ItemModel();
  const MaterialChoice others = Without(material);
  if (IsPageTypeLimitBreak())
    return UnitsFor(CardModel::MaxLimitBreakCount - others.CalcLimitBreakSum(), 1, item.Count());
  const CardPreMergeDataModel preview = others.Preview();
  const auto skill = Calc::SkillTypeOf(item.CardDetailType());
  if (!skill)
    return UnitsFor(int64_t{Calc::GetMaxLevelExp(Base())} - preview.additionalExp, item.MaterialMergeExp(),
                    item.Count());
  const auto reached = preview.ProgressOf(*skill);
  // Both levels are turned into totals from the start, so their difference spans several levels.
  // The highest level comes from the base, as the preview doesn't carry it.
  const int need = Calc::GetNowLevelTotalSkillExp(Base().ProgressOf(*skill).maxLevel, 0) -
                   Calc::GetNowLevelTotalSkillExp(reached.level, reached.exp);
  return UnitsFor(need, item.MaterialSkillExp(), item.Count());
}

}  // namespace Varek::Model::CardMerge
