#pragma once
#include "game/model/gacha/GachaModel.h"
#include "game/model/gacha/GachaSeriesModel.h"

namespace Varek::Model::Gacha {

// Makes the gacha's models of what the server has listed and of the masters.
struct GachaModelRepository {
  static Ptr<GachaModel> GetGachaModelList(const GetGachaTopRes& initialLoadData);
  // In the server's order. A series that lacks its master or has no draws is left out.
  static std::vector<Ptr<GachaSeriesModel>> InitialLoadGachaData(const GetGachaTopRes& initialLoadData,
                                                                 const GachaModel& gachaModel,
                                                                 const GachaMstContainer& gachaMstContainer);
};

}  // namespace Varek::Model::Gacha

namespace Varek {
using Model::Gacha::GachaModelRepository;
}  // namespace Varek
