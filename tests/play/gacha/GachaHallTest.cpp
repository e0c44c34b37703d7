/*
 * Puts the gacha's background on a bare stage, in its everyday or its anniversary form, and checks
 * that it can be switched off and that it fills a narrow screen. Enter creates the prefab, lets
 * two seconds pass and takes a picture; the tests then work with the view it returns.
 */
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
  // The first hall goes before the second comes, so that the anniversary's picture doesn't show
  // both.
  everyDay->GetObject().Destroy();
  Enter(true);
}

TEST_F(GachaHall, FillsATallScreen) {
  constexpr int width = 75, height = 162;
  RenderDevice::Open({.kind = RenderDevice::Kind::Offscreen, .width = width, .height = height});
  const auto hall = Enter(true);
  hall->BackSpriteCamera()->SetFieldOfView(26.6f);  // as wide as on others
  Pass(0.2);
  Shot("tall");
  const auto pixels = RenderDevice::Current().ReadPixels();
  // Top, middle and bottom row must each have at least one pixel that isn't black. A pixel has
  // four bytes, so row 81 begins at 81 * 75 * 4 = 24300. The fourth byte is left out, and the plus
  // signs turn the bytes into int, as std::max needs values of one type.
  for (const int y : {0, height / 2, height - 1}) {
    const auto* row = &pixels[static_cast<size_t>(y) * width * 4];
    int light = 0;
    for (int i = 0; i < width * 4; i += 4) light = std::max({light, +row[i], +row[i + 1], +row[i + 2]});
    EXPECT_GT(light, 0) << y;
  }
}

}  // namespace Play
