/*
 * Groups the home screen's two requests; the login bonus one is a copy of LoginBonusApi's
 * constant, which keeps its URL in one place.
 */
#pragma once
#include "game/net/my_page/LoginBonusApi.h"
#include "game/net/my_page/MyPageRecords.h"

namespace Varek::Net::Http::MyPage {

struct MyPageApi {
  static constexpr PlainCall<GetMyPageInfoRes> GetMyPageInfo{"/api/my_page/get_my_page_info_for_varek_11"};
  static constexpr auto GetLoginBonusData = LoginBonusApi::GetLoginBonusData;
};

}  // namespace Varek::Net::Http::MyPage

namespace Varek {
using Net::Http::MyPage::MyPageApi;
}  // namespace Varek
