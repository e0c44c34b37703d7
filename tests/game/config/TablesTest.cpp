/*
 * Checks tables of fixed values: scene numbers, delivery countries with their flags, and the names
 * of sounds. Names, numbers and counts are written out here, so that a shifted or lost entry
 * shows.
 */
#include <gmock/gmock.h>

#include <set>

#include "engine/device/Preferences.h"
#include "game/config/DeliveryCountryConfig.h"
#include "game/config/SceneType.h"
#include "game/config/common/CommonSeDefaultConfig.h"
#include "game/config/common/ICharacterSoundConfig.h"

namespace Varek::Config {

TEST(SceneType, NamesStandByTheirNumbers) {
  EXPECT_EQ(NameOf(SceneType::Login), "Login");
  EXPECT_EQ(static_cast<int>(SceneType::Login), 75);
  // The way back from a name to its number, at a high number, where an entry lost before it would
  // show.
  EXPECT_EQ(ValueOf<SceneType>("JobAwakenedSelection"), static_cast<SceneType>(273));
}

TEST(DeliveryCountry, FlagsAreThoseOfTheCountriesAndTwoMore) {
  // The two countries that have only a flag are put in beforehand. As sets drop duplicates, 140
  // counts different codes, these two included.
  std::set<CountryCode> countries{CountryCode::CHINA, CountryCode::JAPAN}, flags;
  for (const auto& country : DeliveryCountryConfig().DeliveryCountryDatas()) countries.insert(country.Code);
  for (const auto& flag : DeliveryCountryFlagConfig().DeliveryCountryFlagDatas()) flags.insert(flag.Code);
  EXPECT_EQ(countries.size(), 140u);
  EXPECT_EQ(flags, countries);
}

TEST(DeliveryCountry, KnowsTheEuropeanUnion) {
  // Without a stored country the answer is no.
  EXPECT_FALSE(DeliveryCountryConfig::IsEU());
  Preferences::SetInt("CountryCode", static_cast<int>(CountryCode::BELGIUM));
  EXPECT_TRUE(DeliveryCountryConfig::IsEU());
}

TEST(Sounds, AreNamedBySideKindAndNumber) {
  using Common::Side;
  const Common::ICharacterSoundConfig sounds;
  // The left side adds _L to the cue, the centre adds nothing.
  EXPECT_EQ(sounds.SeBuff(Side::Left).cueName, "se_battle@001_L");
  EXPECT_EQ(sounds.SeBuff(Side::Center).cueName, "se_battle@001");
  // The number is padded to three digits, so 1 becomes 001.
  EXPECT_EQ(sounds.SeBossAppear(1).cueName, "se_quest@boss_appear_001");
  EXPECT_EQ(sounds.SeGvgSelectionActionThird(Common::SelectionThirdSEType::BreakDisplay).cueName, "se_gvg_005@002");

  const CommonSeDefaultConfig common;
  EXPECT_EQ(common.GetSoundPlayData(CommonSeType::SeGachaTenBooksFly), (SoundPlayData{"se_common", "se_common@034"}));
  // A number outside the table gives no sound instead of another one's.
  EXPECT_EQ(common.GetSoundPlayData(static_cast<CommonSeType>(41)), std::nullopt);
}

}  // namespace Varek::Config
