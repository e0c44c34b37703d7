/*
 * Takes the row and the line number out of a text's key by splitting it first at the slashes, then
 * at the colon.
 */
#include "game/data/mst/LocalizeMstRecord.h"

#include <limits>

#include "engine/data/Text.h"

namespace Varek::Data::Mst {

std::string LocalizeServerMasterDataMstRecord::MstID() const {
  const auto parts = Split(ToLower(Key), "/");
  return parts.size() > 3 ? parts[3] : "";
}

int LocalizeServerMasterDataMstRecord::ScenarioPoemID() const { return ParseInt(Split(MstID(), ":")[0]).value_or(0); }

int LocalizeServerMasterDataMstRecord::PoemLineNumber() const {
  const auto parts = Split(MstID(), ":");
  // A missing line part gives the smallest int, whereas one that is no number gives 0, so "12" and
  // "12:x" stay apart.
  return parts.size() > 1 ? ParseInt(parts[1]).value_or(0) : std::numeric_limits<int>::min();
}

}  // namespace Varek::Data::Mst
