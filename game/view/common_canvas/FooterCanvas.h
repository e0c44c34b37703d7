#pragma once
#include "engine/motion/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "game/controller/common/ScreenParts.h"
#include "game/view/common_canvas/BaseCanvas.h"
#include "game/view/common_canvas/FooterButtonView.h"

namespace Varek::View::CommonCanvas {

// The tabs below most screens, and the way to the chat. The tab of the area that the player is in is highlighted.
class FooterCanvas : public BaseCanvas<FooterCanvas> {
 public:
  using FooterButtonType = Controller::Common::FooterButtonType;
  static FooterButtonType TabOf(std::string_view sceneName);

  void UpdateFooter();  // for the current screen
  void UpdateFooter(const std::string& sceneName);

  // Called when a move begins: no tab reacts for half a second.
  void DisableFooterBetweenTransition();
  void EnableFooterAll();

  void ActivateGachaConduction(bool isActive);  // a cursor that points at the gacha tab
  void ActivateGachaBadgeImage(bool isActive);
  void DisableFooterQuestBellBadge();
  void SetChatBadgeActive(bool isActive);  // something new in the chat

  void FadeOut();
  void FadeIn();

 private:
  void Fade(bool isIn);

  WIRED_SELF(CanvasGroup, group);
  WIRED_LIST(FooterButtonView, footerButtonViewList, 6);
  WIRED(SceneObject, footerQuestBellImageObject);
  WIRED(SceneObject, gachaBadgeImage);
  WIRED(SceneObject, extraMissionNaviPartsGacha);
  Tween fadeAnimationTweener;
};

}  // namespace Varek::View::CommonCanvas

namespace Varek {
using View::CommonCanvas::FooterCanvas;
}
