/*
 * Checks that PlayerPrefUtil gives a stored date back together with its kind, and the smallest
 * date while none is stored.
 */
#include <gtest/gtest.h>

#include "game/util/PlayerPrefUtil.h"

namespace Varek::Util {

TEST(PlayerPrefUtil, TheLifeTimeDateComesBackWithItsKind) {
  // Must come before the first date is set.
  EXPECT_EQ(PlayerPrefUtil::GetLifeTimeDate(), DateTime::MinValue());
  for (const auto kind : {DateTime::Kind::Unspecified, DateTime::Kind::Utc, DateTime::Kind::Local}) {
    const DateTime date(2024, 2, 29, 23, 59, 59, 0, kind);
    PlayerPrefUtil::SetLifeTimeDate(date);
    EXPECT_EQ(PlayerPrefUtil::GetLifeTimeDate(), date);
    EXPECT_EQ(PlayerPrefUtil::GetLifeTimeDate().GetKind(), kind);
  }
}

}  // namespace Varek::Util
