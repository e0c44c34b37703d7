#pragma once
#include <map>
#include <optional>

#include "game/data/bbs/BbsRecords.h"

namespace Varek::Model::Bbs {

// Who has written on the board, as the server's answers have said.
struct BbsUserDataRepository {
  static std::optional<BbsUserDataRecord> GetByUserId(int userId);
  static std::map<int, BbsUserDataRecord> GetAll();  // by their ids
};

}  // namespace Varek::Model::Bbs

namespace Varek {
using Model::Bbs::BbsUserDataRepository;
}
