#include "engine/core/scene/SceneManager.h"
#include "engine/render/device/RenderDevice.h"
#include "game/config/gacha/GachaContext.h"
#include "game/view/gacha/animation/GachaAnimationBackgroundView.h"
#include "tests/play/stage/Cast.h"

namespace Play {

// The hall behind the pages of the gacha, on every day and on an anniversary.
struct GachaHall : Cast {
  Ref<GachaAnimationBackgroundView> Enter(bool isAnniversary) {
    const auto hall = Prefabs::Instantiate<GachaAnimationBackgroundView>(
        std::string("Prefab/Varek/Gacha/GachaAnimation/") + GachaContext::GetStartBackgroundPrefabName(isAnniversary));
    Pass(2);
    Shot(isAnniversary ? "anniversary" : "every day");
    return hall;
  }
};

TEST_F(GachaHall, IsLeftDarkBelowAnotherScreen) {
  const auto everyDay = Enter(false);
  everyDay->SetBackSpriteCamera(false);
  EXPECT_FALSE(everyDay->GetComponentInChildren<SpriteRenderer>());
  everyDay->SetBackSpriteCamera(true);
  EXPECT_TRUE(everyDay->GetComponentInChildren<SpriteRenderer>());
  everyDay->GetObject().Destroy();
  Enter(true);
}

TEST_F(GachaHall, FillsATallScreen) {
  RenderDevice::Open({.kind = RenderDevice::Current().GetKind(), .width = 750, .height = 1624});
  const auto hall = Enter(true);
  hall->BackSpriteCamera()->SetFieldOfView(26.6f);  // as wide as on others
  Pass(0.2);
  Shot("tall");
}

}  // namespace Play
