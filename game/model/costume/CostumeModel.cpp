/*
 * Reads the player's costumes and the costume masters, and joins them into pairs. The player's
 * rows come from the local table, either directly or through a routine that fetches when they are
 * missing. The pairs are built from data models that the caller already has. A lookup that finds
 * nothing gives an empty model, which goes into the pair as it is.
 */
#include "game/model/costume/CostumeModel.h"

#include "game/net/costume/CostumeApi.h"

namespace Varek::Model::Costume {

using Data::Costume::CostumeDataRecord;

RoutineOf<Loaded<CostumeDataModel>> CostumeDataModelRepository::GetAllCostumeDataModel(ApiErrors onError) {
  return LoadModels<CostumeDataModel>(CostumeApi::GetCostumeDataList, std::move(onError));
}

RoutineOf<CostumeDataModel> CostumeDataModelRepository::GetCostumeDataModel(int currentCostumeMstId,
                                                                            ApiErrors onError) {
  // One missing row is enough to fetch here, even when the table holds others, whereas
  // GetAllCostumeDataModel asks only for an empty table. The result of the call isn't looked at,
  // as the second read decides: a failed call and a costume that the player lacks both end with an
  // empty model.
  if (!GetByCostumeMstId(currentCostumeMstId)) co_await CostumeApi::GetCostumeDataList({}, onError);
  co_return GetByCostumeMstId(currentCostumeMstId);
}

std::vector<CostumeDataModel> CostumeDataModelRepository::GetAll() { return ReadModels<CostumeDataModel>(); }

CostumeDataModel CostumeDataModelRepository::GetByCostumeMstId(int costumeMstId) {
  return ReadModelBy<CostumeDataModel>(&CostumeDataRecord::costumeMstId, costumeMstId);
}

// The model holds its record through a Ptr, so the given one is copied into a Ptr of its own and
// needn't outlive the call.
CostumeDataModel CostumeDataModelRepository::GetByRecord(const CostumeDataRecord& costumeData) {
  return CostumeDataModel(MakePtr<CostumeDataRecord>(costumeData));
}

void CostumeDataModelRepository::DebugDeleteCostumeDataRecord() { Rdb::Instance().DeleteAll<CostumeDataRecord>(); }

CostumeMstModel CostumeModelRepository::GetCostumeMstModel(int costumeMstId,
                                                           const std::vector<CostumeMstModel>& costumeMstModelList) {
  // The list may contain empty models, so each is tested before its id is read.
  const auto found = std::ranges::find_if(
      costumeMstModelList, [&](const auto& costume) { return costume && costume->costumeMstId == costumeMstId; });
  return found == costumeMstModelList.end() ? CostumeMstModel() : *found;
}

CostumeModel CostumeModelRepository::GetCostumeModelById(int costumeMstId,
                                                         const std::vector<CostumeMstModel>& costumeMstModelList,
                                                         CostumeDataModel costumeDataModel) {
  return {GetCostumeMstModel(costumeMstId, costumeMstModelList), std::move(costumeDataModel)};
}

CostumeModel CostumeModelRepository::GetCostumeModelById(int costumeMstId, CostumeDataModel costumeDataModel) {
  return {CostumeMstModelRepository::GetByCostumeId(costumeMstId), std::move(costumeDataModel)};
}

std::vector<CostumeModel> CostumeModelRepository::GetCostumeModelList(
    const std::vector<CostumeDataModel>& costumeDataModelList) {
  // Read once for the whole list, so that each master is then found in memory instead of by its
  // own lookup.
  const auto masters = CostumeMstModelRepository::GetAll();
  std::vector<CostumeModel> costumes;
  // Adds one pair for each entry, also when no master is found, so the result keeps the length and
  // order of the input. An empty entry is looked up by the id of a blank record.
  for (const auto& data : costumeDataModelList)
    costumes.push_back(GetCostumeModelById(data.OrBlank().costumeMstId, masters, data));
  return costumes;
}

}  // namespace Varek::Model::Costume
