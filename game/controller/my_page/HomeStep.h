#pragma once
#include "engine/core/SceneObject.h"
#include "game/Varek.h"

namespace Varek::Controller::MyPage {

class MyPageController;

// The base of the components that do one thing for the home screen, in its scene.
class HomeStep : public Component {
 protected:
  MyPageController& Home() const;
};

}  // namespace Varek::Controller::MyPage
