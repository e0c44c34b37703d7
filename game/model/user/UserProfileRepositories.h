#pragma once
#include "common/data/Rows.h"
#include "engine/core/Routine.h"
#include "game/data/user/UserProfileRecords.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Model::User {

struct UserNameChangeLogModelRepository {
  using Log = Rows<Data::User::UserNameChangeLogRecord>;

  static Log GetAll();
  // Fetched when there are no rows here. Empty when there are none, or when that fails; onError then has the reason.
  static RoutineOf<Log> GetAllUserNameChangeLog(ApiErrors onError = {});
};

struct UserCharacterBonusDataModelRepository {
  // Nothing but zeros until the decks have been fetched.
  static Data::User::UserCharacterBonusData Get();
};

}  // namespace Varek::Model::User
