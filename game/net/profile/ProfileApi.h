#pragma once
#include "game/net/common/PlainCall.h"
#include "game/net/common/StoringCall.h"
#include "game/net/profile/ProfileRecords.h"

namespace Varek::Net::Http::Profile {

// Profiles of all players, and changes to the own one. After a change the local tables have the new row when the
// callback runs; a change that the server has refused reaches the callback too, and leaves them alone.
//
//   ProfileApi::SetComment({comment}, Guarded(this, [this](const SetCommentRes& answer) { … }), onError);
class ProfileApi {
  template <class Res>
  static void StoreChange(const Res& answer);
  static void StoreName(const SetUserNameRes& answer);

 public:
  static constexpr PlainCall<GetProfileDataRes, GetProfileDataReq> GetTargetProfileData{
      "/api/profile/get_target_profile_data"};
  static constexpr PlainCall<GetVarekProfileDataRes, GetVarekProfileDataReq> GetVarekTargetProfileData{
      "/api/profile/get_varek_target_profile_data"};
  static constexpr PlainCall<GetVozVarekProfileDataRes, GetVozVarekProfileDataReq> GetVozVarekTargetProfileData{
      "/api/voz_final_tournament_received/get_voz_guild_user_profile_data"};
  static constexpr PlainCall<GetAllProfileDataRes, GetAllProfileDataReq> GetAllTargetProfileData{
      "/api/profile/get_all_target_profile_data"};

  static constexpr StoringCall<GetUserTitleDataListRes> GetUserTitleDataList{"/api/profile/get_user_title_data_list",
                                                                             tablesOf<Data::User::UserTitleDataRecord>};
  static constexpr StoringCall<GetUserNameChangeLogListRes> GetUserNameChangeLogList{
      "/api/profile/get_user_name_change_data_list", tablesOf<Data::User::UserNameChangeLogRecord>};

  static constexpr PlainCall<SetCommentRes, SetCommentReq> SetComment{"/api/profile/set_comment", StoreChange};
  static constexpr PlainCall<SetUserTitleRes, SetUserTitleReq> SetUserTitle{"/api/profile/set_user_title", StoreChange};
  static constexpr PlainCall<SetLeaderCardRes, SetLeaderCardReq> SetLeaderCard{"/api/profile/set_leader_card",
                                                                               StoreChange};
  // The flag is for the caller to keep.
  static constexpr PlainCall<CommonRes, SetNumericCountryCodeReq> SetNumericCountryCode{
      "/api/profile/set_numeric_country_code"};

  // Costs crystals: the callback hears of a new name once the header shows the new balance, or can't.
  static constexpr const char* SetUserNameUrl = "/api/profile/set_user_name";
  static ApiCall<SetUserNameRes, SetUserNameReq> SetUserName(const std::string& userName,
                                                             const AnswerCallback<SetUserNameRes>& callback = {},
                                                             const ApiErrors& onError = {});
};

}  // namespace Varek::Net::Http::Profile

namespace Varek {
using Net::Http::Profile::ProfileApi;
}  // namespace Varek
