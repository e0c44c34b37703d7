#include "game/view/login/LoginTopPartsView.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/ui/Mask.h"
#include "game/util/ViewUtil.h"

namespace Varek::View::Login {

PREFAB("Prefab/Varek/Login/LoginTopParts1", LoginTopPartsView);

// Effects that would leave the ends of a long screen bare grow there.
static void ScaleOnLongScreen(Component& effect, float scale) {
  if (Util::ViewUtil::IsIphoneX()) effect.GetObject().GetTransform().SetScale({scale, scale});
}

// A red glow that throbs within the letters of the game's name.
class LoginTopRedLogo : public LocalizedTextImage {
  void OnCreate() override { mask->SetShowsGraphic(false); }

  WIRED_SELF(Mask, mask);
  WIRED(LocalizedTextImage, topLogoRedImage);
  WIRED_SELF(Animator, animator);
};

// The same evening in the colours and the weather of later chapters.
class LoginTopParts2 : public Component {
  void OnCreate() override { ScaleOnLongScreen(*effectQuestHatred, 1.22f); }

  WIRED(LoginTopPartsView, picture);
  WIRED(LoginTopRedLogo, topLogoRedImageMask);
  WIRED(Particles, effectQuestHatred);
};
PREFAB("Prefab/Varek/Login/LoginTopParts2", LoginTopParts2);

class LoginTopParts3 : public Component {
  void OnCreate() override { ScaleOnLongScreen(*questCollapseBackGround, 0.15f); }

  WIRED(LoginTopPartsView, picture);
  WIRED(Particles, questCollapseBackGround);  // made at a scale of 0.12
};
PREFAB("Prefab/Varek/Login/LoginTopParts3", LoginTopParts3);

class LoginTopParts4 : public Component {
  void OnCreate() override { ScaleOnLongScreen(*eff_characterCloud_parts1, 1.25f); }

  WIRED(LoginTopPartsView, picture);
  WIRED(Particles, eff_characterCloud_parts1);
};
PREFAB("Prefab/Varek/Login/LoginTopParts4", LoginTopParts4);

class LoginTopParts5 : public Component {
  void OnCreate() override {
    constexpr float longInset = 50;
    if (!Util::ViewUtil::IsIphoneX()) return;
    questSelectionMove->GetObject().GetTransform().Stretch(0, 0, longInset, longInset);
  }
  void OnStart() override { StartTask(ShowEffect()); }
  Routine ShowEffect() {
    questSelectionEffBackground->GetObject().SetActive(false);
    co_await Seconds(waitAfterQuestSelectionAnimationTime);
    questSelectionEffBackground->GetObject().SetActive(true);
  }

  WIRED(LoginTopPartsView, picture);
  WIRED(Image, questSelectionMove);  // a light that wanders over the picture
  WIRED(Particles, questSelectionEffBackground);
  WIRED_SELF(Animator, animator);
  AUTHORED(float, waitAfterQuestSelectionAnimationTime, 2);
};
PREFAB("Prefab/Varek/Login/LoginTopParts5", LoginTopParts5);

}  // namespace Varek::View::Login
