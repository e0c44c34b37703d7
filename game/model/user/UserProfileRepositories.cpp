/*
 * Serves the player's name change log and card bonus out of the local database. Only the log is
 * asked of the server, and only when it has no rows here.
 */
#include "game/model/user/UserProfileRepositories.h"

#include "game/net/profile/ProfileApi.h"

namespace Varek::Model::User {

UserNameChangeLogModelRepository::Log UserNameChangeLogModelRepository::GetAll() {
  return Rdb::Instance().GetDataSync<Data::User::UserNameChangeLogRecord>();
}

RoutineOf<UserNameChangeLogModelRepository::Log> UserNameChangeLogModelRepository::GetAllUserNameChangeLog(
    ApiErrors onError) {
  if (auto log = GetAll(); !log.empty()) co_return log;
  // The call's own result is dropped: the rows are read from the database again, which is why the
  // request has to finish first.
  co_await Net::Http::Profile::ProfileApi::GetUserNameChangeLogList({}, std::move(onError));
  co_return GetAll();
}

Data::User::UserCharacterBonusData UserCharacterBonusDataModelRepository::Get() {
  const auto rows = Rdb::Instance().GetDataSync<Data::User::UserCharacterBonusData>();
  return rows.empty() ? Data::User::UserCharacterBonusData() : rows[0];
}

}  // namespace Varek::Model::User
