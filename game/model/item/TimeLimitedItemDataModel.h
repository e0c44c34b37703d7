#pragma once
#include "game/data/item/ItemDataRecord.h"

namespace Varek::Model::Item {

// A bought batch of an item, as the shop lists it: the columns of its row, and what the player reads of them.
class TimeLimitedItemDataModel : public Data::Item::TimeLimitedItemDataRecord {
 public:
  explicit TimeLimitedItemDataModel(TimeLimitedItemDataRecord row) : TimeLimitedItemDataRecord(row) {}

  // On this device's clock.
  DateTime CreatedTime() const;
  DateTime UpdatedTime() const;

  std::string ValidTimeStr() const;
  std::string purchaseDateStr() const;  // the day as it was in Japan
  // The pattern is given in its Japanese wording.
  static std::string ConvertDate(DateTime time, std::string_view format);
};

}  // namespace Varek::Model::Item

namespace Varek {
using Model::Item::TimeLimitedItemDataModel;
}  // namespace Varek
