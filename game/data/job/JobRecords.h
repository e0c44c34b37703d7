#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Job {

// How far the player has come in the job of a JobMstRecord.
struct JobDataRecord : RecordBase {
  int jobDataId{}, userId{}, jobMstId{}, level{}, exp{}, isDeleted{};
  DateTime createdTime, updatedTime;
  int levelUpExp{};
  RECORD(JobDataRecord, jobDataId, userId, jobMstId, level, exp, isDeleted, createdTime, updatedTime, levelUpExp)
};

struct JobBonusRecord : RecordBase {
  int hpBonus{}, attackBonus{}, defenceBonus{};
  RECORD(JobBonusRecord, hpBonus, attackBonus, defenceBonus)
};

// These three describe the roleType of a job's master.
struct JobRoleRecord : RecordBase {
  int roleType{};
  std::string type, roleName, description;
  RECORD(JobRoleRecord, roleType, type, roleName, description)
};
struct QuestParameterRecord : RecordBase {
  int roleType{}, attack{}, recovery{}, buff{};
  RECORD(QuestParameterRecord, roleType, attack, recovery, buff)
};
struct GvgParameterRecord : RecordBase {
  int roleType{}, attack{}, recovery{}, buff{};
  RECORD(GvgParameterRecord, roleType, attack, recovery, buff)
};

}  // namespace Varek::Data::Job
