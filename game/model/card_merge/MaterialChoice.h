#pragma once
#include "game/model/card_merge/CardPreMergeDataModel.h"

namespace Varek::Model::CardMerge {

// The materials that have been chosen for the merge or the limit break of one card, in the order of their choice, and
// the rules of that choice. The selection screen and its popups share one.
class MaterialChoice {
 public:
  enum class PageType { MergeWeapon, MergeProtector, MergeArt, LimitBreakWeapon, LimitBreakProtector, LimitBreakArt };

  MaterialChoice(Ptr<CardModel> base, PageType page) : baseCardModel(std::move(base)), pageType(page) {}

  const CardModel& Base() const { return *baseCardModel; }
  bool IsPageTypeMerge() const { return IsMerge(pageType); }
  bool IsPageTypeLimitBreak() const { return !IsPageTypeMerge(); }
  CardType KindOfPage() const { return KindOf(pageType); }
  static bool IsMerge(PageType page) { return page < PageType::LimitBreakWeapon; }
  static CardType KindOf(PageType page) { return static_cast<CardType>(static_cast<int>(page) % 3 + 1); }

  // What suits the base. A card that is in use is offered too.
  bool Offers(const CardModel& card) const;
  bool Offers(const ItemModel& item) const;

  const MaterialModels& Entries() const { return selectedMaterialModelList; }
  bool Has(const MaterialModel& material) const;
  void Add(const Ptr<MaterialModel>& material);  // at the end, and never twice
  void Remove(const MaterialModel& material);
  void KeepOnly(const MaterialModels& shown);
  void Reset();
  // Takes items, and then cheap cards, until the base would reach its highest level. Nothing for a limit break.
  void Recommend(const MaterialModels& shown, const std::vector<int>& commemorativeMaterialItemMstIds);

  bool IsSelectedMaxCard() const;
  int CalcLimitBreakSum() const;  // the base's own included
  bool IsMaxLimitBreak() const { return CalcLimitBreakSum() >= CardModel::MaxLimitBreakCount; }
  int GetRequiredMoney() const;
  int MedalCount() const;
  CardPreMergeDataModel Preview() const;
  // The fewest units after which more of this item would bring nothing, or all that the player has.
  int CountToFill(const MaterialModel& item) const;

 private:
  MaterialChoice Without(const MaterialModel& material) const;
  bool IsCheap(const CardModel& card) const;
  bool OffersForMerge(const ItemModel& item) const;
  bool OffersForLimitBreak(const ItemModel& item) const;

  Ptr<CardModel> baseCardModel;
  PageType pageType;
  MaterialModels selectedMaterialModelList;
};

}  // namespace Varek::Model::CardMerge

namespace Varek {
using Model::CardMerge::MaterialChoice;
}
