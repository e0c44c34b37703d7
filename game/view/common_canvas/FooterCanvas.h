#pragma once
#include "engine/motion/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "game/event_handler/common/ScreenNames.h"
#include "game/view/common/ExtraMissionNavigationView.h"
#include "game/view/common_canvas/BaseCanvas.h"
#include "game/view/common_canvas/CanvasScalerExtension.h"
#include "game/view/common_canvas/FooterButtons.h"

namespace Varek::View::CommonCanvas {

class FooterParts : public Component {
 public:
  WIRED_SELF(CanvasScalerExtension, extension);
  WIRED(SceneObject, footerMaskImage);  // in the strip below, which other screens don't have
  WIRED(Image, footerBackgroundImage);
  WIRED_LIST(FooterButtonView, footerButtonViewList, 6);
  WIRED(SceneObject, footerQuestBellImageObject);
  WIRED(SceneObject, gachaBadgeImage);
  WIRED(ExtraMissionNavigationView, extraMissionNaviPartsGacha);
  WIRED(FooterChatButton, footerChatButton);
};

// The tabs below most screens, and the way to the chat.
class FooterCanvas : public BaseCanvas<FooterCanvas> {
 public:
  // The area that a screen belongs to.
  static FooterButtonType TabOf(std::string_view sceneName);

  // Highlights the tab of the current screen, or of another one. Takes all badges away.
  void UpdateFooter();
  void UpdateFooter(std::string_view sceneName);
  void SetFooter(FooterButtonType current);
  // Highlights the tab that the player is on the way to, until he is there or the move is cancelled.
  void ShowDestination(std::string_view sceneName) { Highlight(TabOf(sceneName)); }
  void CancelTransition();

  // Called when a move begins: no tab reacts for half a second.
  void DisableFooterBetweenTransition();
  void EnableFooterAll() { lockedUntil = 0; }
  bool IsLocked() const;

  void ActivateGachaConduction(bool isActive);  // a finger that points at the gacha tab
  void ActivateGachaBadgeImage(bool isActive);
  void DisableFooterQuestBellBadge();
  void SetChatBadgeActive(bool isActive);

  void FadeOut() { Fade(false); }
  void FadeIn() { Fade(true); }

 protected:
  void OnCreate() override;

 private:
  void Highlight(FooterButtonType tab);
  void Fade(bool isIn);

  WIRED_SELF(CanvasGroup, group);
  WIRED(FooterParts, footerParts);

  Tween fadeAnimationTweener;
  FooterButtonType currentTab = FooterButtonType::None;
  double lockedUntil = 0;
};

}  // namespace Varek::View::CommonCanvas

namespace Varek {
using View::CommonCanvas::FooterCanvas;
}
