/*
 * Reads the JSON that authors exchange, for texts, replacements and server configurations, and
 * checks that a document of the wrong shape gives no result instead of a half-filled one.
 */
#include <gtest/gtest.h>

#include "game/global/QUARNConfig.h"
#include "game/global/language/LocalizeData.h"
#include "game/global/language/LocalizedTextDictionaries.h"

namespace Quarn {

TEST(LocalizeData, AuthorsExchangeTexts) {
  const auto data = LocalizeData::LoadFromJson(
      R"({"LocalizeImage": [{"TLM": 7, "JP": "刃", "EN": "Blade"}, {"TLM": 3, "JP": "剣", "EN": "Blade"},
                            {"TLM": 0, "JP": "無", "EN": "None"}]})");
  ASSERT_TRUE(data);
  const LocalizedTextDictionaries texts(data->LocalizeImage, LanguageType::EN);
  // Two rows say "Blade", and the smaller key 3 wins although 7 comes first.
  EXPECT_EQ(texts.GetTlmKey("Blade"), 3);
  // Key 0 is not taken as a text's key, so "None" gets the same -1 as an unknown text.
  EXPECT_EQ(texts.GetTlmKey("None"), -1);
  EXPECT_EQ(texts.GetTlmKey("Shield"), -1);

  const auto replaced = LocalizeReplaceData::LoadFromJson(R"({"LocalizeReplace": [{"TLM": 7, "Type": 2}]})");
  ASSERT_TRUE(replaced);
  EXPECT_EQ(replaced->LocalizeReplace.at(0).Type, 2);
  for (const char* wrong : {"", "[", R"({"LocalizeImage": 1})"}) EXPECT_FALSE(LocalizeData::LoadFromJson(wrong));
}

TEST(QUARNConfig, EachServerHasItsOwn) {
  const auto data = QUARNConfigData::LoadConfigJson(R"({"review": {"ServerType": "Review", "isAccept": true}})");
  ASSERT_TRUE(data);
  EXPECT_TRUE(data->configs.at("review").isAccept);
  EXPECT_FALSE(QUARNConfigData::LoadConfigJson(R"({"review": 1})"));
}

}  // namespace Quarn
