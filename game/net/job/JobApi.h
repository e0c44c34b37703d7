/*
 * Groups the job calls with their request and answer types. The list of jobs, the job bonus and
 * the change of job are StoringCall constants that name the table their answer belongs to. The
 * data of one job and the role data go through Post directly and reach only the caller, who gets
 * them in the callback or from the returned call.
 */
#pragma once
#include "game/data/job/JobRecords.h"
#include "game/data/user/UserDataRecord.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::Job {

struct JobApi {
  // Also serves as SetJobReq, as both need nothing but the job's id. A field added for one would
  // be sent with the other too.
  struct GetJobDataReq {
    int jobMstId{};
    RECORD(GetJobDataReq, jobMstId)
  };
  using SetJobReq = GetJobDataReq;

  struct GetJobDataRes {
    Data::Job::JobDataRecord jobData;
    RECORD(GetJobDataRes, jobData)
  };
  struct GetJobDataListRes {
    std::vector<Data::Job::JobDataRecord> jobDataList;
    RECORD(GetJobDataListRes, jobDataList)
  };
  struct GetJobRoleDataRes {
    std::vector<Data::Job::JobRoleRecord> jobRole;
    std::vector<Data::Job::QuestParameterRecord> questParameter;
    std::vector<Data::Job::GvgParameterRecord> gvgParameter;
    RECORD(GetJobRoleDataRes, jobRole, questParameter, gvgParameter)
  };
  // jobBonus may be absent, which is a valid answer and must be told apart from a bonus whose
  // values are 0.
  struct GetJobBonusRes {
    std::optional<Data::Job::JobBonusRecord> jobBonus;
    RECORD(GetJobBonusRes, jobBonus)
  };
  struct SetJobRes {
    std::optional<Data::User::UserDataRecord> userData;
    RECORD(SetJobRes, userData)
  };

  static constexpr StoringCall<GetJobDataListRes> GetJobDataList{"/api/job/get_job_data_list",
                                                                 tablesOf<Data::Job::JobDataRecord>};
  static constexpr StoringCall<GetJobBonusRes> GetJobBonus{"/api/job/get_job_bonus",
                                                           tablesOf<Data::Job::JobBonusRecord>};
  // Names the user table and not the job table: the answer brings the player's row and no job
  // rows.
  static constexpr StoringCall<SetJobRes, SetJobReq> SetJob{"/api/job/set_job", tablesOf<Data::User::UserDataRecord>};

  // These two store nothing.
  static constexpr const char* GetJobDataUrl = "/api/job/get_job_data";
  static constexpr const char* GetRoleDataUrl = "/api/job/get_role_data";
  static auto GetJobData(int jobMstId, const AnswerCallback<GetJobDataRes>& callback = {},
                         const ApiErrors& onError = {}) {
    // The single row isn't written to the job table, so the list that GetJobDataList stored stays
    // as it was.
    return AppMsgPackDataApi::Post<GetJobDataRes>(GetJobDataUrl, GetJobDataReq{jobMstId}, callback, onError);
  }
  static auto GetJobRoleData(const AnswerCallback<GetJobRoleDataRes>& callback = {}, const ApiErrors& onError = {}) {
    // The request has no fields, which std::nullopt says in the place where GetJobData passes its
    // id.
    return AppMsgPackDataApi::Post<GetJobRoleDataRes>(GetRoleDataUrl, std::nullopt, callback, onError);
  }
};

}  // namespace Varek::Net::Http::Job

namespace Varek {
using Net::Http::Job::JobApi;
}
