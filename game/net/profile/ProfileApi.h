#pragma once
#include "game/data/user/UserProfileRecords.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::Profile {

struct GetUserTitleDataListRes {
  std::vector<Data::User::UserTitleDataRecord> userTitleDataList;
  RECORD(GetUserTitleDataListRes, userTitleDataList)
};
struct GetUserNameChangeLogListRes {
  std::vector<Data::User::UserNameChangeLogRecord> userNameChangeLogList;
  RECORD(GetUserNameChangeLogListRes, userNameChangeLogList)
};

struct ProfileApi {
  static constexpr StoringCall<GetUserTitleDataListRes> GetUserTitleDataList{"/api/profile/get_user_title_data_list",
                                                                             tablesOf<Data::User::UserTitleDataRecord>};
  static constexpr StoringCall<GetUserNameChangeLogListRes> GetUserNameChangeLogList{
      "/api/profile/get_user_name_change_data_list", tablesOf<Data::User::UserNameChangeLogRecord>};
};

}  // namespace Varek::Net::Http::Profile
