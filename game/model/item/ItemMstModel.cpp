/*
 * Interprets the columns of item rows: times move from Japan's clock to the device's, a medal's
 * text gets its remaining time, and lists are picked by effect or job. The model reads its own row
 * and the repository queries the table. Both validity checks are one, as the model's hands its row
 * to the repository's.
 */
#include "game/model/item/ItemMstModel.h"

#include "game/global/language/LocalizeUtils.h"
#include "game/model/mst/TimeWindow.h"

namespace Varek::Model::Item {

std::string ItemMstModel::Description() const {
  if (!IsType(ItemType::Medal)) return (*this)->description;
  return LocalizeUtils::CheckAndReplaceRemainTime((*this)->description, EndTime(), false);
}

DateTime ItemMstModel::StartTime() const { return ServerTime::GetConvertTimeFromJst((*this)->startTime); }
DateTime ItemMstModel::CreatedTime() const { return ServerTime::GetConvertTimeFromJst((*this)->createdTime); }

DateTime ItemMstModel::EndTime() const {
  const DateTime end = (*this)->endTime;
  // An endless end is recognised on the stored value and isn't converted, so callers can compare
  // the result with EpochEnd for equality.
  return DateUtil::IsInfinite(end) ? DateUtil::EpochEnd() : ServerTime::GetConvertTimeFromJst(end);
}

bool ItemMstModel::IsValid() const { return ItemMstModelRepository::IsValid(**this); }
// Takes the times as stored in the row, not the converted ones of StartTime and EndTime.
bool ItemMstModelRepository::IsValid(const Record& item) { return Mst::IsOpenNow(item.startTime, item.endTime); }

ItemMstModel ItemMstModelRepository::GetByEffectType(ItemEffectType effectType) {
  return GetBy(&Record::effectType, static_cast<int>(effectType));
}

std::optional<std::vector<ItemMstModel>> ItemMstModelRepository::GetAllByEffectType(ItemEffectType effectType,
                                                                                    bool isExpirationDate) {
  auto items = GetListBy(&Record::effectType, static_cast<int>(effectType));
  if (items.empty()) return std::nullopt;
  // Filters after the check for emptiness: if two items have the effect and both have expired, the
  // caller gets an empty list, not nullopt.
  if (isExpirationDate) std::erase_if(items, [](const ItemMstModel& item) { return !item.IsValid(); });
  return items;
}

std::vector<ItemMstModel> ItemMstModelRepository::GetLimitBreakList(int characterMstId) {
  return GetWhere([&](const Record& item) {
    return item.type == static_cast<int>(ItemType::CharacterLimitBreak) &&
           item.limitBreakCharacterMstId == characterMstId;
  });
}

std::vector<ItemMstModel> ItemMstModelRepository::GetItemMstModelList() { return GetAll(); }
ItemMstModel ItemMstModelRepository::GetByItemMstId(int itemMstId) { return GetBy(&Record::itemMstId, itemMstId); }
void ItemMstModelRepository::DebugDeleteItemRecord() { Rdb::Instance().DeleteAll<Record>(); }

}  // namespace Varek::Model::Item
