/*
 * Declares models for a player's job rows, the job masters and the job bonus, with the
 * repositories that fetch them. Player data and bonus come from the device's store, and routines
 * can fill it from the server; masters are looked up in their own table. JobModelRepository joins
 * a player's row to its master and leaves a half as none when it isn't found.
 */
#pragma once
#include "game/data/job/JobRecords.h"
#include "game/data/mst/JobMstRecords.h"
#include "game/model/common/OwnedRows.h"
#include "game/model/mst/MstModel.h"

// The jobs that profiles name. Those that the player equips and raises are CharacterModels.
namespace Varek::Model::Job {

using JobDataModel = Mst::MstModel<Data::Job::JobDataRecord>;
using JobMstModel = Mst::MstModel<Data::Mst::JobMstRecord>;
using JobBonusModel = Mst::MstModel<Data::Job::JobBonusRecord>;

// Either half may be none.
struct JobModel {
  JobMstModel jobMstModel;
  JobDataModel jobDataModel;
};

// The tasks ask the server for what the device lacks, and end with nothing when that doesn't have it either.
struct JobDataModelRepository {
  static RoutineOf<Loaded<JobDataModel>> GetAllJobDataModel(ApiErrors onError = {});
  static RoutineOf<JobDataModel> GetJobDataModel(int currentJobMstId, ApiErrors onError = {});
  // Reads what is stored now and asks no server, as does GetByJobId.
  static std::vector<JobDataModel> GetAll();
  static JobDataModel GetByJobId(int jobMstId);
  static JobDataModel GetByRecord(const Data::Job::JobDataRecord& jobData);
  static void DebugDeleteJobDataRecord();
};

struct JobBonusModelRepository {
  static RoutineOf<JobBonusModel> GetJobBonusModel(ApiErrors onError = {});
  // The first stored row, or none while there is no row.
  static JobBonusModel Get();
  static JobBonusModel GetByRecord(const Data::Job::JobBonusRecord& jobBonus);
  static void DebugDeleteJobBonusRecord();
};

struct JobMstModelRepository : Mst::MstRepository<JobMstModel> {
  static JobMstModel GetByJobId(int jobMstId) { return GetBy(&Record::jobMstId, jobMstId); }
  static void DebugDeleteJobMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
};

struct JobModelRepository {
  // Searches only the list it is given; none when the id isn't in it.
  static JobMstModel GetJobMstModel(int jobMstId, const std::vector<JobMstModel>& jobMstModelList);
  // Suits callers with many jobs, who load the masters once and pass them each time. The overload
  // without a list looks in the master table on each call.
  static JobModel GetJobModelById(int jobMstId, const std::vector<JobMstModel>& jobMstModelList,
                                  JobDataModel jobDataModel);
  static JobModel GetJobModelById(int jobMstId, JobDataModel jobDataModel);
  static std::vector<JobModel> GetJobModelList(const std::vector<JobDataModel>& jobDataModelList);
};

}  // namespace Varek::Model::Job

namespace Varek {
using Model::Job::JobBonusModel;
using Model::Job::JobBonusModelRepository;
using Model::Job::JobDataModel;
using Model::Job::JobDataModelRepository;
using Model::Job::JobModel;
using Model::Job::JobModelRepository;
using Model::Job::JobMstModel;
using Model::Job::JobMstModelRepository;
}  // namespace Varek
