/*
 * Reads hints from their master table and tells on which occasions a hint is shown.
 */
#pragma once
#include "game/data/mst/NovelMstRecords.h"
#include "game/model/mst/MstModel.h"
#include "game/model/mst/TipsType.h"

namespace Varek::Model::Mst {

class TipsMstModel : public MstModel<Data::Mst::TipsMstRecord> {
 public:
  using TipsType = Mst::TipsType;

  using MstModel::MstModel;
  // The column is a set of bits, one per occasion: 5 is binary 101, so Quest and Character, not
  // Gvg.
  bool IsFor(TipsType occasion) const { return (*this)->type >> static_cast<int>(occasion) & 1; }
  bool IsAboutCharacter() const { return (*this)->characterMstId > 0; }
};
struct TipsMstModelRepository : MstRepository<TipsMstModel> {
  static std::vector<TipsMstModel> GetCharacterTipsMstModel() {
    return GetWhere([](const Record& tip) { return tip.characterMstId > 0; });
  }
};

}  // namespace Varek::Model::Mst
