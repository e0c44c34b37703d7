#pragma once
#include "engine/ui/CanvasGroup.h"
#include "game/view/common/figure/CharacterSpineShaderView.h"
#include "game/view/my_page/MyPageSpineRimLightView.h"

namespace Varek::Controller::MyPage {

// The job that stands on the home screen.
class HomeCharacter : public Component {
 public:
  // Fades in when its art has come, and again each time that the screen comes back.
  void Show(int characterMstId);
  // Back to its place and size, after its story was told.
  void ResetTransform();

  WIRED_SELF(View::MyPage::MyPageSpineRimLightView, spineRimLightView);

 protected:
  void OnEnable() override;

 private:
  void InitSpine();

  WIRED(View::Common::CharacterSpineShaderView, characterSpineShaderView);
  WIRED_AS(CanvasGroup, fade, "characterSpineShaderView");
  int mypageCharacterMstId = 0;
};

}  // namespace Varek::Controller::MyPage
