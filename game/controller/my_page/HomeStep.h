#pragma once
#include "engine/core/Callback.h"
#include "engine/core/scene/SceneObject.h"
#include "game/Varek.h"

namespace Korvo {
struct BriscResError;
}

namespace Varek::Controller::MyPage {

class MyPageController;

// The base of the components that do one thing for the home screen, in its scene.
class HomeStep : public Component {
 protected:
  MyPageController& Home() const;
  // For a call's errors: the screen's popup, and what its OK does.
  std::function<void(const std::vector<Korvo::BriscResError>&)> ShowErrors(Callback<> okAction = {});
  static std::string AnnouncementUrl(int announceMstId);  // of that one alone
};

}  // namespace Varek::Controller::MyPage
