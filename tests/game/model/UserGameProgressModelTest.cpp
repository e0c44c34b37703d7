/*
 * Damages the stored progress text directly in the device preferences and checks that the
 * repository falls back to first-boot defaults and still takes new values.
 */
#include <gtest/gtest.h>

#include "engine/device/Preferences.h"
#include "game/model/user/UserGameProgressModel.h"
#include "tests/support/ExpectCaught.h"

namespace Varek::Model::User {

using Progress = UserGameProgressModelRepository;
using enum QuestOutBattle::QuestMapGroupType;

// The title stayed empty when the stored progress was damaged.
TEST(UserGameProgressModelTest, BeginsAnewWithoutAReadableValue) {
  ExpectCaught("The stored object is damaged");
  for (const char* stored : {"", "!!!!"}) {
    Preferences::SetText("Varek.Data.User.UserGameProgressValue", stored);
    EXPECT_TRUE(Progress::Get().IsFirstBoot());
    EXPECT_EQ(Progress::Get().QuestMapGroupType(), Impulse);
  }
  // Each setter changes one value, so the second must keep the group stored by the first.
  Progress::SetQuestMapGroupType(Real);
  Progress::SetFirstBoot(false);
  EXPECT_FALSE(Progress::Get().IsFirstBoot());
  EXPECT_EQ(Progress::Get().QuestMapGroupType(), Real);
}

}  // namespace Varek::Model::User
