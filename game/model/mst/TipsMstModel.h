#pragma once
#include "game/data/mst/TipsMstRecord.h"

namespace Varek::Model::Mst {

struct TipsMstModel : Data::Mst::TipsMstRecord {
  enum class TipsType { Quest, Gvg, Character };

  bool IsFor(TipsType occasion) const { return type >> static_cast<int>(occasion) & 1; }
  bool IsAboutCharacter() const { return characterMstId > 0; }
};
using TipsType = TipsMstModel::TipsType;

}  // namespace Varek::Model::Mst
