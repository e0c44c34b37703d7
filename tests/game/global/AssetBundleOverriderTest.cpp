/*
 * Checks how a table in JSON sends an asset to another bundle, depending on the current language.
 */
#include <gtest/gtest.h>

#include "game/global/AssetBundleOverrider.h"
#include "game/global/language/LocalizationManager.h"

namespace Quarn {

TEST(AssetBundleOverrider, ReplacesABundleInTheLanguagesThatAreNamed) {
  auto& overrider = AssetBundleOverrider::Instance();
  LocalizationManager::SetLanguage(LanguageType::KR);
  EXPECT_EQ(overrider.Resolve("title", "Logo"), "title");
  overrider.Initialize(R"({
      "Logo": {"OriginalAssetBundleName": "title", "OverrideAssetBundleName": "Title", "Languages": ["EN", "KR"]},
      "Star": {"OverrideAssetBundleName": "Stars", "Languages": ["KR"]},
      "Moon": {"OverrideAssetBundleName": "Moons", "Languages": ["EN"]}})");
  // "Title" is put in lower case and gets the language's ending. "Logo" is bound to the bundle
  // "title", "Star" names no original and so also applies in "home", and "Moon" does not list KR.
  EXPECT_EQ(overrider.Resolve("title", "Logo"), "title_kr");
  EXPECT_EQ(overrider.Resolve("home", "Logo"), "home");
  EXPECT_EQ(overrider.Resolve("home", "Star"), "stars_kr");
  EXPECT_EQ(overrider.Resolve("home", "Moon"), "home");
}

}  // namespace Quarn
