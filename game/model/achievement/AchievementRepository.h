/*
 * Reads the achievement records synchronously from Rdb and copies them into a vector of the
 * caller's own, empty without rows.
 */
#pragma once
#include "common/data/Rdb.h"
#include "game/data/achievement/AccomplishRecord.h"

namespace Varek::Model::Achievement {

struct AchievementRepository {
  // As the server said it last.
  static std::vector<Data::Achievement::AccomplishRecord> GetAccomplishRecordList() {
    const auto rows = Rdb::Instance().GetDataSync<Data::Achievement::AccomplishRecord>();
    return {rows.begin(), rows.end()};
  }
};

}  // namespace Varek::Model::Achievement
