/*
 * Reads the master rows of battle effects and gives their position column as a named place.
 */
#pragma once
#include "game/data/mst/BannerMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Mst {

class BattleEffectMstModel : public MstModel<Data::Mst::BattleEffectMstRecord> {
 public:
  // The order is the column's numbering from 0: ScreenCenter is 3. A new place belongs at the end.
  enum class EffectPositionType { None, TargetGround, TargetDamageBone, ScreenCenter, ScreenCenterAboveMainUI };

  using MstModel::MstModel;
  // The cast checks no range, so an unknown number matches none of the names.
  EffectPositionType PositionType() const { return static_cast<EffectPositionType>((*this)->positionType); }
};

struct BattleEffectMstModelRepository : MstRepository<BattleEffectMstModel> {
  static auto GetByMstId(int battleEffectMstId) { return GetBy(&Record::battleEffectMstId, battleEffectMstId); }
};

}  // namespace Varek::Model::Mst
