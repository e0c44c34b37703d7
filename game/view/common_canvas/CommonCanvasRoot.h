#pragma once
#include "game/manager/common/AndroidBackKeyManager.h"
#include "game/view/common_canvas/BackCanvas.h"
#include "game/view/common_canvas/FooterCanvas.h"
#include "game/view/common_canvas/SystemCanvas.h"
#include "game/view/common_canvas/TouchParticleControllerExtension.h"
#include "game/view/common_canvas/TransitionCanvas.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"

namespace Varek::View::CommonCanvas {

// The root of the scene "Common", which the first screen loads: everything that all screens share. It stays for good.
class CommonCanvasRoot : public LuskoCommon::SceneSingleton<CommonCanvasRoot> {
 protected:
  void OnCreate() override;

 private:
  WIRED_AS(BackCanvas, backCanvas, "BackCanvas");
  WIRED_AS(HeaderCanvas, headerCanvas, "HeaderCanvas");
  WIRED_AS(FooterCanvas, footerCanvas, "FooterCanvas");
  WIRED_AS(ConstancyCanvas, constancyCanvas, "ConstancyCanvas");
  WIRED_AS(TransitionCanvas, transitionCanvas, "TransitionCanvas");
  WIRED_AS(SystemCanvas, systemCanvas, "SystemCanvas");
  WIRED_AS(TouchParticleControllerExtension, touchParticles, "TouchParticles");
  WIRED_SELF(Manager::Common::AndroidBackKeyManager, androidBackKeyManager);
};

}  // namespace Varek::View::CommonCanvas
