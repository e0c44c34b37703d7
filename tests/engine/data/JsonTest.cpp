/*
 * Checks that JSON survives reading and writing unchanged, that a syntax error is reported with
 * its line and column, and that access to a parsed value is forgiving. Missing members and wrong
 * types give a default when read, while editing a value of the wrong type throws.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "engine/data/Json.h"

namespace Engine {

TEST(Json, WritesWhatItReadsWithKeysInTheirOrder) {
  const char* texts[] = {
      R"({"zeta":1,"alpha":[true,null,-2.5,1e+30,{}],"日本":"a\"\\\n\u0001é😀"})",
      "-9223372036854775808",
      "[]",
      "0.1",
  };
  for (auto text : texts) {
    auto value = Json::Parse(text);
    ASSERT_TRUE(value) << text;
    EXPECT_EQ(value->Write(), text);
    EXPECT_EQ(Json::Parse(value->Pretty()), value);
  }
  // A pair of surrogates forms one character; the lone half at the end becomes the replacement
  // character.
  EXPECT_EQ(Json::Parse(R"("\u00e9\ud83d\ude00\ud83d")")->Text(), "é😀\xEF\xBF\xBD");
  // JSON has no form for a value that is not a number.
  EXPECT_EQ(Json(std::nan("")).Write(), "null");
}

TEST(Json, SaysWhereATextIsWrong) {
  const std::pair<std::string, const char*> cases[] = {
      {"", "line 1, column 1: expected a value"},
      {"{\n  \"a\" 1}", "line 2, column 7: expected ':'"},
      {"[1 2]", "line 1, column 4: expected ',' or ']'"},
      {"[1,]", "line 1, column 4: expected a value"},
      {"{\"a\":1}}", "line 1, column 8: something follows the value"},
      {"\"a\nb\"", "line 1, column 3: a control character in a text"},
      {"\"\\u12", "line 1, column 4: expected four hexadecimal digits"},
      {"-", "line 1, column 1: expected a value"},
      {std::string(1000, '['), "line 1, column 202: nested too deeply"},
  };
  for (auto& [text, expected] : cases) {
    std::string error;
    EXPECT_FALSE(Json::Parse(text, &error));
    EXPECT_EQ(error, expected) << text;
  }
}

TEST(Json, ReadsLeniently) {
  auto value = *Json::Parse(R"({"size": {"width": 12.9}, "id": 4000000000, "name": "x", "id": 5000000000})");
  EXPECT_EQ(value["size"]["width"].Int(), 12);
  EXPECT_EQ(value["id"].Int64(), 5000000000) << "the last of equal keys";
  // 5000000000 does not fit and is held at the largest int instead of wrapping round.
  EXPECT_EQ(value["id"].Int(), 2147483647);
  EXPECT_EQ(value["name"]["first"][3].Text("nobody"), "nobody");
  EXPECT_EQ(value["name"].Int(7), 7);
  // Setting an existing key keeps its place, and a new one goes to the end.
  value.Edit("size").Set("height", 3).Set("width", 1);
  EXPECT_EQ(value["size"].Write(), R"({"width":1,"height":3})");
  EXPECT_THROW(value.Edit("name").Add(1), std::logic_error);
}

}  // namespace Engine
