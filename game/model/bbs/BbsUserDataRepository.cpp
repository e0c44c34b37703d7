/*
 * Reads the board's posters from the local database, one by a query or all in one go as a map,
 * which spares lists a query per post.
 */
#include "game/model/bbs/BbsUserDataRepository.h"

#include "common/data/Rdb.h"

namespace Varek::Model::Bbs {

std::optional<BbsUserDataRecord> BbsUserDataRepository::GetByUserId(int userId) {
  const auto found = Rdb::Instance().GetDataSync<BbsUserDataRecord>(Where(&BbsUserDataRecord::userId) == userId);
  return found.empty() ? std::nullopt : std::optional(found[0]);
}

std::map<int, BbsUserDataRecord> BbsUserDataRepository::GetAll() {
  std::map<int, BbsUserDataRecord> posters;
  // emplace keeps the first row of a userId that occurs twice, as found[0] does above.
  for (const BbsUserDataRecord& poster : Rdb::Instance().GetDataSync<BbsUserDataRecord>())
    posters.emplace(poster.userId, poster);
  return posters;
}

}  // namespace Varek::Model::Bbs
