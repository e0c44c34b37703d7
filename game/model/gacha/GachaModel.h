#pragma once
#include "game/model/gacha/GachaMstModel.h"
#include "game/net/gacha/GetGachaTopRes.h"

namespace Varek::Model::Gacha {

// What the server has said about all gachas together, in a Ptr: model->isThirdAnniversary. Its times are the device's.
class GachaModel : public GetGachaTopRes {
 public:
  explicit GachaModel(GetGachaTopRes top);

  // The masters of what the server has listed, in its order and each of them once.
  std::vector<GachaMstModel> gachaMstModelList;
  std::vector<GachaSeriesMstModel> gachaSeriesMstModelList;
  std::vector<GachaPickupMstModel> gachaPickupMstModelList;

  // Of the first banner, which leads to the others, and of those.
  bool IsBeginnerTopValid() const;
  bool IsBeginnerStepValid(int beginnerGachaStepBannerMstId) const;
  bool IsRecycleTopValid() const;
  bool IsRecycleStepValid(int recycleGachaStepBannerMstId) const;
  bool IsLoopTopValid() const { return loopGachaBannerMstId > 0; }

  bool IsRoyalUserValid() const;
  // For who is no royal user: whether the series is open, always or between these times.
  bool IsNotRoyalUserValid(const GachaSeriesMstModel& gachaSeriesMstModel, DateTime startTime, DateTime endTime) const;
  // Pictures stand in place of the rates.
  bool CanOverwriteGachaRateWithGraffiti() const {
    return isThirdAnniversary && !thirdAnniversaryGachaRateAssetBundleNameSuffix.empty() &&
           !thirdAnniversaryGachaRateResourceNamesSuffix.empty();
  }
};

}  // namespace Varek::Model::Gacha

namespace Varek {
using Model::Gacha::GachaModel;
}  // namespace Varek
