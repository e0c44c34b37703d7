/*
 * Finds arts by id and derives values from their rows: a displayable description and a number
 * parsed from the resource name.
 */
#include "game/model/art/ArtMstModel.h"

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::Model::Art {

std::string ArtMstModel::Description() const { return LocalizationManager::ReplaceLinebreaker((*this)->description); }

int ArtMstModelRepository::GetGodTypeByArtId(int artMstId) {
  const auto art = GetByArtId(artMstId);
  if (!art) return 0;
  // A resource name "7" gives 7. One that does not parse gives 0 like an unknown id, but leaves a
  // warning.
  if (const auto godType = ParseInt(art->resourceName)) return *godType;
  Log::Warning("<color=red>TryParseError ArtMstModelRepository ResourceName : {}</color>", art->resourceName);
  return 0;
}

ArtMstModel ArtMstModelRepository::GetByArtId(int artMstId) { return GetBy(&Record::artMstId, artMstId); }
void ArtMstModelRepository::DebugDeleteArtbMstRecord() { Rdb::Instance().DeleteAll<Record>(); }

}  // namespace Varek::Model::Art
