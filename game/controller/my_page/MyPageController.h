#pragma once
#include "game/controller/common/BaseController.h"
#include "game/controller/my_page/MyPageInitialData.h"

namespace Varek::Controller::MyPage {

// The home screen ("Mypage"), to which every way back leads in the end.
class MyPageController : public BaseController {
 public:
  using InitialData = MyPageInitialData;

 protected:
  void OnStart() override;
};

}  // namespace Varek::Controller::MyPage
