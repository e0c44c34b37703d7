#pragma once
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/MstColumnTypes.h"
#include "game/model/mst/LenientMstModel.h"

namespace Varek::Model::Art {

// An art: the skill that summons a nightmare.
class ArtMstModel : public Mst::LenientMstModel<Data::Mst::ArtMstRecord> {
 public:
  using EternalArtSkillType = Data::Mst::EternalArtSkillType;

  using LenientMstModel::LenientMstModel;
  EternalArtSkillType EternalArtType() const { return static_cast<EternalArtSkillType>((*this)->eternalArtType); }
  std::string Description() const;  // with real line breaks
};

struct ArtMstModelRepository : Mst::MstRepository<ArtMstModel> {
  static ArtMstModel GetByArtId(int artMstId);
  // Which god an ultimate art calls; 0 for any other id.
  static int GetGodTypeByArtId(int artMstId);
  static void DebugDeleteArtbMstRecord();
};

}  // namespace Varek::Model::Art
