/*
 * Declares the request for the player's login bonuses and the record that its answer is read into.
 * The call is given a URL and no handler, so what becomes of the list is up to the caller.
 */
#pragma once
#include "game/data/my_page/LoginBonusDataRecord.h"
#include "game/net/common/PlainCall.h"

namespace Varek::Net::Http::MyPage {

struct GetLoginBonusDataRes {
  std::vector<LoginBonusDataRecord> loginBonusDataList;
  RECORD(GetLoginBonusDataRes, loginBonusDataList)
};

struct LoginBonusApi {
  static constexpr const char* GetLoginBonusDataListUrl = "/api/login_bonus/get_login_bonus_data_list";

  static constexpr PlainCall<GetLoginBonusDataRes> GetLoginBonusData{GetLoginBonusDataListUrl};
};

}  // namespace Varek::Net::Http::MyPage

namespace Varek {
using Net::Http::MyPage::LoginBonusApi;
}  // namespace Varek
