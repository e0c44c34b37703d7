#pragma once
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Mst {

// A model that may be read also when the table lacks its row: every number is 0 then, and every text empty.
template <class Record>
class LenientMstModel : public MstModel<Record> {
 public:
  using MstModel<Record>::MstModel;

  bool IsMstExist() const { return static_cast<bool>(*this); }
  const Record* operator->() const { return &**this; }
  const Record& operator*() const { return this->OrBlank(); }
};

}  // namespace Varek::Model::Mst
