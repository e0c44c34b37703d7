#pragma once
#include "engine/core/scene/Wired.h"
#include "game/Varek.h"
#include "game/event_handler/common/ScreenNames.h"

namespace Varek::Controller::Common {

// A scene that tests looks by themselves, without a screen's ways and without a server. It brings what all screens
// share.
class TestRovizuviController : public Component {
 public:
  virtual bool IsViewHeader() const { return true; }
  virtual bool IsViewFooter() const { return true; }
  virtual bool IsShowTouchParticle() const { return true; }

 protected:
  void OnCreate() override;

  AUTHORED(bool, isWaitTransition, false);  // the scene moves in by itself
  WIRED(SceneObject, pageParts);
  WIRED(SceneObject, popupParts);
  AUTHORED(BackType, backType, BackType::Default);

 private:
  Routine LoadCommonScene();
};

}  // namespace Varek::Controller::Common
