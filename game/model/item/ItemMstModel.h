#pragma once
#include "game/data/mst/ItemMstRecords.h"
#include "game/model/card/CardTypes.h"
#include "game/model/item/ItemTypes.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Item {

// What an item is, whoever holds it: item->name, item.Type(), item.EndTime().
class ItemMstModel : public Mst::MstModel<Data::Mst::ItemMstRecord> {
 public:
  using MstModel::MstModel;

  ItemType Type() const { return static_cast<ItemType>((*this)->type); }
  ItemEffectType EffectType() const { return static_cast<ItemEffectType>((*this)->effectType); }
  Card::CardType CardType() const { return static_cast<Card::CardType>((*this)->cardType); }
  std::string Description() const;  // a medal's says how much time is left

  // On this device's clock. An item that never expires ends at exactly DateUtil::EpochEnd.
  DateTime StartTime() const;
  DateTime EndTime() const;
  DateTime CreatedTime() const;
  bool IsValid() const;

  bool IsType(ItemType type) const { return Type() == type; }
  bool IsArcanaItem() const { return IsType(ItemType::CharacterLimitBreak); }
  bool IsJobAwakenedItem() const { return IsType(ItemType::JobAwakened); }
  bool IsChatStampItem() const { return IsType(ItemType::ChatStamp); }
  // Such an item is listed among the cards.
  bool IsMaterialItem() const {
    return CardType() >= CardType::MergeMaterial && CardType() <= CardType::LimitBreakCommonArt;
  }
};

// A lookup gives the first row that fits, or none.
struct ItemMstModelRepository : Mst::MstRepository<ItemMstModel> {
  static std::vector<ItemMstModel> GetItemMstModelList();
  static ItemMstModel GetByItemMstId(int itemMstId);
  static ItemMstModel GetByEffectType(ItemEffectType effectType);
  // No list when no item at all has the effect; with isExpirationDate, only those that are valid now.
  static std::optional<std::vector<ItemMstModel>> GetAllByEffectType(ItemEffectType effectType, bool isExpirationDate);
  static std::vector<ItemMstModel> GetLimitBreakList(int characterMstId);  // the arcana of a job
  static bool IsValid(const Record& item);
  static void DebugDeleteItemRecord();
};

}  // namespace Varek::Model::Item

namespace Varek {
using Model::Item::ItemMstModel;
using Model::Item::ItemMstModelRepository;
}  // namespace Varek
