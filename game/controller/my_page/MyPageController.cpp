#include "game/controller/my_page/MyPageController.h"

#include "engine/core/Log.h"

namespace Varek::Controller::MyPage {

SCENE("Mypage", MyPageController);

void MyPageController::OnStart() { PENDING("loads the home screen"); }

}  // namespace Varek::Controller::MyPage
