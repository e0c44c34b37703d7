/*
 * Checks when an advertisement may be watched, with the server clock set to noon in Japan.
 */
#include <gtest/gtest.h>

#include "framework/http/util/ServerTime.h"
#include "game/model/ad/UserAdDataModel.h"

namespace Varek::Model::Ad {

TEST(UserAdDataModelTest, AFilmCanBeWatchedWhenItsTimeHasCome) {
  const DateTime noon(2026, 12, 26, 12, 0, 0);  // in Japan
  const TimeSpan hour(1, 0, 0);
  ServerTime::SetNow(noon - TimeSpan(9, 0, 0));
  EXPECT_TRUE(UserAdDataModel().CanWatch());
  // The exact moment already counts, and an isExcessive of 2 doesn't block, while 1 blocks even
  // after the time has passed.
  EXPECT_TRUE(UserAdDataModel({{.nextEnableTime = noon, .isExcessive = 2}}).CanWatch());
  EXPECT_FALSE(UserAdDataModel({{.nextEnableTime = noon + hour}}).CanWatch());
  EXPECT_FALSE(UserAdDataModel({{.nextEnableTime = noon - hour, .isExcessive = 1}}).CanWatch());
}

}  // namespace Varek::Model::Ad
