#pragma once
#include <array>

#include "game/model/item/BoostItemModel.h"

namespace Varek::Model::Item {

// All boosts of quests, as they stood when this was made. Its operations take one of the questBoostTypes.
//
//   boosts = BoostItemContainerModelFactory::Create();
//   for (const ItemEffectType type : questBoostTypes) Show(boosts->GetBoosted(type));
class BoostItemContainerModel {
 public:
  using Items = std::vector<Ptr<BoostItemModel>>;
  template <class T>
  using ByType = std::array<T, std::size(questBoostTypes)>;

  explicit BoostItemContainerModel(const ByType<Items>& lists);
  explicit BoostItemContainerModel(const ByType<Ptr<BoostItemModel>>& singles);  // and no lists

  const Items& ListOf(ItemEffectType type) const { return KindOf(type).list; }
  void SetListOf(ItemEffectType type, Items list) { kinds.at(PlaceOf(type)).list = std::move(list); }
  // The first of the list, unless another was set.
  const Ptr<BoostItemModel>& ModelOf(ItemEffectType type) const { return KindOf(type).single; }
  void SetModelOf(ItemEffectType type, Ptr<BoostItemModel> model) { kinds.at(PlaceOf(type)).single = std::move(model); }
  // The item whose boost runs, else the first; none without items.
  Ptr<BoostItemModel> GetBoosted(ItemEffectType type) const;

  const auto& ExpBoostItemModel() const { return ModelOf(ItemEffectType::ExpBoost); }
  const auto& GoldBoostItemModel() const { return ModelOf(ItemEffectType::GoldBoost); }
  const auto& DropBoostItemModel() const { return ModelOf(ItemEffectType::DropBoost); }
  const auto& ExpGoldDropBoostItemModel() const { return ModelOf(ItemEffectType::ExpGoldDropBoost); }
  const auto& ExpBoostItemModelList() const { return ListOf(ItemEffectType::ExpBoost); }
  const auto& GoldBoostItemModelList() const { return ListOf(ItemEffectType::GoldBoost); }
  const auto& DropBoostItemModelList() const { return ListOf(ItemEffectType::DropBoost); }
  const auto& ExpGoldDropBoostItemModelList() const { return ListOf(ItemEffectType::ExpGoldDropBoost); }
  auto GetBoostedExpBoostItemModel() const { return GetBoosted(ItemEffectType::ExpBoost); }
  auto GetBoostedGoldBoostItemModel() const { return GetBoosted(ItemEffectType::GoldBoost); }
  auto GetBoostedDropBoostItemModel() const { return GetBoosted(ItemEffectType::DropBoost); }
  auto GetBoostedExpGoldDropBoostItemModel() const { return GetBoosted(ItemEffectType::ExpGoldDropBoost); }

  bool HaveBoostItem() const;
  bool ExistsBoostedx2Item() const { return Runs(IsDoubleBoost); }
  bool ExistsBoostedx3Item() const { return Runs(IsTripleBoost); }
  bool ExistsBoostedItem() const { return ExistsBoostedx2Item() || ExistsBoostedx3Item(); }

  // While the boosts are being fetched anew, one that has run out is no reason to fetch them once more.
  bool IsDoingUpdate() const { return isDoingUpdate; }
  void StartUpdate() { isDoingUpdate = true; }
  void EndUpdate() { isDoingUpdate = false; }

 private:
  struct Kind {
    Ptr<BoostItemModel> single;
    Items list;
  };

  static size_t PlaceOf(ItemEffectType type);
  const Kind& KindOf(ItemEffectType type) const { return kinds.at(PlaceOf(type)); }
  bool Runs(bool (*isWanted)(ItemEffectType)) const;

  ByType<Kind> kinds;
  bool isDoingUpdate = false;
};

struct BoostItemContainerModelFactory {
  static Ptr<BoostItemContainerModel> Create();
};

}  // namespace Varek::Model::Item

namespace Varek {
using Model::Item::BoostItemContainerModel;
using Model::Item::BoostItemContainerModelFactory;
using Model::Item::questBoostTypes;
}  // namespace Varek
