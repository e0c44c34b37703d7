/*
 * Looks up built-in data by number or by key, where a miss gives a null pointer or an empty string
 * instead of an error.
 */
#include <gtest/gtest.h>

#include "game/data_asset/BuiltInAssetCatalog.h"
#include "game/data_asset/CharacterMotions.h"

namespace Varek::DataAsset {

TEST(DataAsset, TheCatalogKnowsItsNumbersOnly) {
  const auto& catalog = BuiltInAssetCatalog::Get();
  EXPECT_EQ(catalog.GetMaterial(0)->Shader(), "Additive");
  EXPECT_EQ(catalog.GetMaterial(-1), nullptr);
  EXPECT_EQ(catalog.GetFont(100), "");
}

TEST(DataAsset, TheLastWayToHoldAWeaponCounts) {
  using enum View::Character::OverrideControllerType;
  using enum View::Character::WeaponType;
  // SWD stands twice for Male, and number 1 gives "first" and not "old", so the later entry wins.
  // Numbers count from 1, which puts 3 past its two names.
  const CharacterWeaponAnotherMotionData data{{{Male, {{SWD, {"old"}}, {SWD, {"first", "second"}}}}}};
  EXPECT_EQ(data.GetAnimatorOverrideController(Male, SWD, 1), "first");
  EXPECT_EQ(data.GetAnimatorOverrideController(Male, SWD, 2), "second");
  EXPECT_EQ(data.GetAnimatorOverrideController(Male, SWD, 3), "");
  EXPECT_EQ(data.GetAnimatorOverrideController(Male, AXE, 1), "");
  EXPECT_EQ(data.GetAnimatorOverrideController(Female, SWD, 1), "");
}

}  // namespace Varek::DataAsset
