#pragma once
#include "game/data/medal_trade/MedalTradeDataRecord.h"
#include "game/model/common/OwnedRows.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::MedalTrade {

// How often the player has used an entry of the exchange. None when there is no row.
using MedalTradeDataModel = Mst::MstModel<MedalTradeDataRecord>;

struct MedalTradeDataModelRepository {
  struct Holdings {
    std::vector<MedalTradeDataModel> medalTradeDataModelList;
    bool isGoldRoyalUser{};
  };
  // Asks the server when it must, on a new day, and when the device knows of no exchange. None when that fails.
  //   const auto counts = co_await MedalTradeDataModelRepository::GetMedalTradeModelList(ShowErrors(), true);
  static RoutineOf<std::optional<Holdings>> GetMedalTradeModelList(ApiErrors onError, bool forceApi);

  static std::vector<MedalTradeDataModel> GetAll() { return ReadModels<MedalTradeDataModel>(); }
  static MedalTradeDataModel GetByMetalTradeDataId(int medalTradeDataId) {
    return ReadModelBy<MedalTradeDataModel>(&MedalTradeDataRecord::medalTradeDataId, medalTradeDataId);
  }
  static MedalTradeDataModel GetByMetalTradeMstId(int medalTradeMstId) {
    return ReadModelBy<MedalTradeDataModel>(&MedalTradeDataRecord::medalTradeMstId, medalTradeMstId);
  }
  static bool IsRecordAvailable(const MedalTradeDataModel& model) { return static_cast<bool>(model); }
  static int GetCountData(const MedalTradeDataModel& model) { return model.OrBlank().count; }
  static void DebugDeleteMedalTradeDataRecord() { Rdb::Instance().DeleteAll<MedalTradeDataRecord>(); }
};

}  // namespace Varek::Model::MedalTrade

namespace Varek {
using Model::MedalTrade::MedalTradeDataModel;
using Model::MedalTrade::MedalTradeDataModelRepository;
}  // namespace Varek
