#include <gtest/gtest.h>

#include "game/manager/common/ResolutionManager.h"

namespace Varek::Manager::Common {

TEST(ResolutionManagerTest, SavingEnergyMakesPicturesSmallerButKeepsTheirShape) {
  using enum ResolutionManager::EnergyMode;
  constexpr Vector2 phone{1080, 2340}, lyingTablet{2048, 1536};
  EXPECT_EQ(ResolutionManager::SizeFor(Low, phone), (Vector2{396, 860}));
  EXPECT_EQ(ResolutionManager::SizeFor(Medium, lyingTablet), (Vector2{1280, 960}));
  EXPECT_EQ(ResolutionManager::SizeFor(High, phone), phone);
}

}  // namespace Varek::Manager::Common
