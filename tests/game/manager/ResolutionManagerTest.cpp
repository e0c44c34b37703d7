/*
 * Checks that a picture shrinks with the energy mode but keeps its proportions, and that a
 * resolution set by the game itself raises no event while a new screen size raises one.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/ui/Screen.h"
#include "game/manager/common/ResolutionManager.h"
#include "game/manager/common/ResolutionUpdator.h"

namespace Varek::Manager::Common {

TEST(ResolutionManagerTest, SavingEnergyMakesPicturesSmallerButKeepsTheirShape) {
  using enum ResolutionManager::EnergyMode;
  constexpr Vector2 phone{1080, 2340}, lyingTablet{2048, 1536};
  // Both sides shrink by the same factor: 1080 * 860 / 2340 is 396.9, which is cut down to 396.
  EXPECT_EQ(ResolutionManager::SizeFor(Low, phone), (Vector2{396, 860}));
  EXPECT_EQ(ResolutionManager::SizeFor(Medium, lyingTablet), (Vector2{1280, 960}));
  EXPECT_EQ(ResolutionManager::SizeFor(High, phone), phone);
}

TEST(ResolutionManagerTest, OnlyChangesFromOutsideAreTold) {
  int changes = 0;
  ResolutionUpdator::Instance().OnResolutionChanged.Add([&] { changes++; });
  ResolutionManager::SetResolution();
  Frame::Step(0.1);
  EXPECT_EQ(changes, 0);
  Screen::SetSize({400, 800});
  // Three frames, so that a change told again on a later frame would be counted as well.
  for (int frame = 0; frame < 3; frame++) Frame::Step(0.1);
  EXPECT_EQ(changes, 1);
}

}  // namespace Varek::Manager::Common
