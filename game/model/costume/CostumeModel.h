/*
 * Pairs the player's own row for a costume with the costume's master. CostumeDataModelRepository
 * reads or fetches the player's rows, CostumeMstModelRepository reads the masters, and
 * CostumeModelRepository puts the two together. The data model is handed in by the caller and
 * isn't looked up while pairing, so it has to be loaded first.
 */
#pragma once
#include "game/data/costume/CostumeDataRecord.h"
#include "game/data/mst/HelpMstRecords.h"
#include "game/model/common/OwnedRows.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Costume {

using CostumeDataModel = Mst::MstModel<Data::Costume::CostumeDataRecord>;
using CostumeMstModel = Mst::MstModel<Data::Mst::CostumeMstRecord>;

// Either half may be none.
struct CostumeModel {
  CostumeMstModel costumeMstModel;
  CostumeDataModel costumeDataModel;
};

// The tasks ask the server for what the device lacks, and end with nothing when that doesn't have it either.
struct CostumeDataModelRepository {
  static RoutineOf<Loaded<CostumeDataModel>> GetAllCostumeDataModel(ApiErrors onError = {});
  static RoutineOf<CostumeDataModel> GetCostumeDataModel(int currentCostumeMstId, ApiErrors onError = {});
  // This and GetByCostumeMstId read the local table and never fetch, so finding nothing can also
  // mean that the costumes haven't been loaded yet.
  static std::vector<CostumeDataModel> GetAll();
  static CostumeDataModel GetByCostumeMstId(int costumeMstId);
  static CostumeDataModel GetByRecord(const Data::Costume::CostumeDataRecord& costumeData);
  static void DebugDeleteCostumeDataRecord();
};

struct CostumeMstModelRepository : Mst::MstRepository<CostumeMstModel> {
  static CostumeMstModel GetByCostumeId(int costumeMstId) { return GetBy(&Record::costumeMstId, costumeMstId); }
  static void DebugDeleteCostumeMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
};

struct CostumeModelRepository {
  static CostumeMstModel GetCostumeMstModel(int costumeMstId, const std::vector<CostumeMstModel>& costumeMstModelList);
  // Suits many costumes in a row: the master is searched for in the given list, and one that isn't
  // in it comes out empty even if the table has it.
  static CostumeModel GetCostumeModelById(int costumeMstId, const std::vector<CostumeMstModel>& costumeMstModelList,
                                          CostumeDataModel costumeDataModel);
  // Suits a single costume: the master is looked up by the repository, so no list is needed.
  static CostumeModel GetCostumeModelById(int costumeMstId, CostumeDataModel costumeDataModel);
  static std::vector<CostumeModel> GetCostumeModelList(const std::vector<CostumeDataModel>& costumeDataModelList);
};

}  // namespace Varek::Model::Costume

namespace Varek {
using Model::Costume::CostumeDataModelRepository;
using Model::Costume::CostumeModelRepository;
using Model::Costume::CostumeMstModelRepository;
}  // namespace Varek
