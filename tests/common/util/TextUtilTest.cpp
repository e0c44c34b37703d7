/*
 * Checks names for commands, labels of enumerations and the shortening of texts to a label's
 * width.
 */
#include <gtest/gtest.h>

#include "common/util/EnumString.h"
#include "common/util/StringUtil.h"
#include "common/util/TextUtil.h"
#include "engine/core/scene/SceneObject.h"
#include "engine/ui/Text.h"

namespace LuskoCommon {

ENUM(Weather, Sunny, Rainy)
ENUM_LABELS(Weather, {Weather::Sunny, "晴れ"})
ENUM(Season, Spring)

TEST(StringUtil, NamesRelayCommands) {
  EXPECT_EQ(StringUtil::ToSnake("AttackPlayerMulti"), "attack_player_multi");
  // Each capital begins a word, so HP becomes h_p, while a digit stays with its word.
  EXPECT_EQ(StringUtil::ToSnake("UseHPItem2"), "use_h_p_item2");
  // Names and values alternate; a last name without a value gets an empty one.
  EXPECT_EQ(StringUtil::GetUrlParam({"cardId", 5, "ranks", "1,2", "end"}), "cardId=5&ranks=1,2&end=");
}

TEST(EnumString, ShowsLabels) {
  EXPECT_EQ(EnumString::ToLabel(Weather::Sunny), "晴れ");
  EXPECT_EQ(EnumString::ToLabel(Weather::Rainy), "");
  EXPECT_EQ(EnumString::ToLabel(Season::Spring), "");
  // A value without a label gives an empty text, but one that is not declared throws.
  EXPECT_THROW(EnumString::ToLabel(Weather(7)), std::invalid_argument);
}

TEST(TextUtil, CutsWhatDoesNotFitBetweenCharacters) {
  const auto object = SceneObject::Create("label");
  auto& label = *object->AddComponent<Text>();
  const std::string words = "😀😀😀😀😀😀";
  const float whole = TextUtil::GetPreferredWidth(label, words);
  object->GetTransform().SetSize({whole, 30});
  EXPECT_EQ(TextUtil::GetEllipseString(label, words), words);
  // Room for 3.6 of the six characters: two remain, with the dots.
  object->GetTransform().SetSize({whole * 0.6f, 30});
  EXPECT_EQ(TextUtil::GetEllipseString(label, words), "😀😀...") << "one more must fit, in place of the dots";
  object->GetTransform().SetSize({0, 30});
  // The dots stay even without any room.
  EXPECT_EQ(TextUtil::GetEllipseString(label, words), "...");
}

}  // namespace LuskoCommon
