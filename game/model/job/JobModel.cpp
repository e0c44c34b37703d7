/*
 * Reads job rows from the device's store and pairs them with master rows. The routines that fetch
 * a single model look in the store first, call the server only if nothing is there, and then read
 * the store again, so their result comes from the same place either way. The job list is built
 * from player rows, each joined to its master by job id.
 */
#include "game/model/job/JobModel.h"

#include "game/net/job/JobApi.h"

namespace Varek::Model::Job {

using Data::Job::JobBonusRecord;
using Data::Job::JobDataRecord;

RoutineOf<Loaded<JobDataModel>> JobDataModelRepository::GetAllJobDataModel(ApiErrors onError) {
  return LoadModels<JobDataModel>(JobApi::GetJobDataList, std::move(onError));
}

RoutineOf<JobDataModel> JobDataModelRepository::GetJobDataModel(int currentJobMstId, ApiErrors onError) {
  // A stored row is returned without asking, however old it is. The API's own result isn't used:
  // after a failed call the second read simply finds nothing.
  if (!GetByJobId(currentJobMstId)) co_await JobApi::GetJobDataList({}, onError);
  co_return GetByJobId(currentJobMstId);
}

std::vector<JobDataModel> JobDataModelRepository::GetAll() { return ReadModels<JobDataModel>(); }

JobDataModel JobDataModelRepository::GetByJobId(int jobMstId) {
  return ReadModelBy<JobDataModel>(&JobDataRecord::jobMstId, jobMstId);
}

JobDataModel JobDataModelRepository::GetByRecord(const JobDataRecord& jobData) {
  // The record is copied into one that the model holds, so the caller's may change or go away.
  return JobDataModel(MakePtr<JobDataRecord>(jobData));
}

void JobDataModelRepository::DebugDeleteJobDataRecord() { Rdb::Instance().DeleteAll<JobDataRecord>(); }

RoutineOf<JobBonusModel> JobBonusModelRepository::GetJobBonusModel(ApiErrors onError) {
  if (!Get()) co_await JobApi::GetJobBonus({}, onError);
  co_return Get();
}

JobBonusModel JobBonusModelRepository::Get() {
  const auto rows = ReadModels<JobBonusModel>();
  return rows.empty() ? JobBonusModel() : rows.front();
}

JobBonusModel JobBonusModelRepository::GetByRecord(const JobBonusRecord& jobBonus) {
  return JobBonusModel(MakePtr<JobBonusRecord>(jobBonus));
}

void JobBonusModelRepository::DebugDeleteJobBonusRecord() { Rdb::Instance().DeleteAll<JobBonusRecord>(); }

JobMstModel JobModelRepository::GetJobMstModel(int jobMstId, const std::vector<JobMstModel>& jobMstModelList) {
  // Entries that are none are skipped before their id is read.
  const auto found =
      std::ranges::find_if(jobMstModelList, [&](const auto& job) { return job && job->jobMstId == jobMstId; });
  return found == jobMstModelList.end() ? JobMstModel() : *found;
}

JobModel JobModelRepository::GetJobModelById(int jobMstId, const std::vector<JobMstModel>& jobMstModelList,
                                             JobDataModel jobDataModel) {
  return {GetJobMstModel(jobMstId, jobMstModelList), std::move(jobDataModel)};
}

JobModel JobModelRepository::GetJobModelById(int jobMstId, JobDataModel jobDataModel) {
  return {JobMstModelRepository::GetByJobId(jobMstId), std::move(jobDataModel)};
}

std::vector<JobModel> JobModelRepository::GetJobModelList(const std::vector<JobDataModel>& jobDataModelList) {
  // Read once ahead of the loop, so that each job is looked up in this list and not in the table.
  const auto masters = JobMstModelRepository::GetAll();
  std::vector<JobModel> jobs;
  // Data that is none is looked up with a blank row's id and still gets an entry, so the result
  // matches the input in length and order.
  for (const auto& data : jobDataModelList) jobs.push_back(GetJobModelById(data.OrBlank().jobMstId, masters, data));
  return jobs;
}

}  // namespace Varek::Model::Job
