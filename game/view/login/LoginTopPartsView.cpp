#include "game/view/login/LoginTopPartsView.h"

#include "engine/core/SceneManager.h"
#include "game/util/ViewUtil.h"

namespace Varek::View::Login {

PREFAB("Prefab/Varek/Login/LoginTopParts1", LoginTopPartsView);

// The same evening in the colours of later chapters.
class LoginTopParts2 : public Component {
  void OnCreate() override {
    constexpr float longScale = 1.22f;
    if (Util::ViewUtil::IsIphoneX()) effectQuestHatred->GetObject().GetTransform().SetScale({longScale, longScale});
  }

  WIRED(LoginTopPartsView, picture);
  WIRED(Particles, effectQuestHatred);
};
PREFAB("Prefab/Varek/Login/LoginTopParts2", LoginTopParts2);
class LoginTopParts3 : public Component {
  WIRED(LoginTopPartsView, picture);
};
PREFAB("Prefab/Varek/Login/LoginTopParts3", LoginTopParts3);
class LoginTopParts4 : public Component {
  WIRED(LoginTopPartsView, picture);
};
PREFAB("Prefab/Varek/Login/LoginTopParts4", LoginTopParts4);
class LoginTopParts5 : public Component {
  void OnStart() override { StartTask(ShowEffect()); }
  Routine ShowEffect() {
    questSelectionEffBackground->GetObject().SetActive(false);
    co_await Seconds(waitAfterQuestSelectionAnimationTime);
    questSelectionEffBackground->GetObject().SetActive(true);
  }

  WIRED(LoginTopPartsView, picture);
  WIRED(Particles, questSelectionEffBackground);
  AUTHORED(float, waitAfterQuestSelectionAnimationTime, 2);
};
PREFAB("Prefab/Varek/Login/LoginTopParts5", LoginTopParts5);

}  // namespace Varek::View::Login
