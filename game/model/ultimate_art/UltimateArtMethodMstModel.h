#pragma once
#include "game/data/mst/SkillMstRecords.h"
#include "game/model/mst/LenientMstModel.h"

namespace Varek::Model::UltimateArt {

// What a guild has to do for an ultimate art: use needCount skills of up to four elements.
class UltimateArtMethodMstModel : public Mst::LenientMstModel<Data::Mst::UltimateArtMethodMstRecord> {
 public:
  using LenientMstModel::LenientMstModel;

  std::vector<int> GetValidElementList() const {
    std::vector elements{(*this)->element1, (*this)->element2, (*this)->element3, (*this)->element4};
    std::erase(elements, 0);
    return elements;
  }
};

struct UltimateArtMethodMstModelRepository : Mst::MstRepository<UltimateArtMethodMstModel> {
  static UltimateArtMethodMstModel GetByUltimateArtMethodMstId(int ultimateArtMethodMstId) {
    return GetBy(&Record::ultimateArtMethodMstId, ultimateArtMethodMstId);
  }
  static void DebugDeleteUltimateArtMethodMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
};

}  // namespace Varek::Model::UltimateArt
