#pragma once
#include <optional>

#include "game/data/ad/AdTypes.h"
#include "game/data/ad/UserAdDataRecord.h"

namespace Varek::Model::Ad {

// How the player stands with the films of one place. Without a row they are free to watch.
class UserAdDataModel {
 public:
  explicit UserAdDataModel(std::optional<Data::Ad::UserAdDataRecord> row = {}) : row(std::move(row)) {}

  std::optional<DateTime> NextEnableTime() const;  // on this device's clock
  bool IsReachedLimit() const { return row && row->isExcessive == 1; }
  bool CanWatch() const;

 private:
  std::optional<Data::Ad::UserAdDataRecord> row;
};

struct UserAdDataModelRepository {
  static UserAdDataModel GetByAdType(AdTypes adType);
};

}  // namespace Varek::Model::Ad
