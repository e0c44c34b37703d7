#pragma once
#include "game/data/mst/GachaMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Gacha {

enum class GachaPayType { Tutorial, Normal, Free, Ticket };

// One way of drawing from a series: a single draw, eleven at once, the free one of each day.
class GachaMstModel : public Mst::MstModel<Data::Mst::GachaMstRecord> {
 public:
  using MstModel::MstModel;

  bool IsPay() const { return !(*this)->isTutorial && (*this)->payType == static_cast<int>(GachaPayType::Normal); }
};

}  // namespace Varek::Model::Gacha
