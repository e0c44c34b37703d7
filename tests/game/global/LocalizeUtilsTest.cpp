/*
 * Checks the helpers that fit text to the player's language: Korean particles, number and date
 * formats, remaining time, and texts from password-protected archives. Language, server time and
 * deployment are shared settings, so each test sets those it depends on before it calls a helper.
 */
#include <gtest/gtest.h>

#include "framework/config/Deployment.h"
#include "framework/http/util/ServerTime.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/LocalizeUtils.h"
#include "tests/support/ZipFile.h"

namespace Quarn {

TEST(LocalizeUtilsTest, ChoosesKoreanParticles) {
  // The particle follows the last sound before it: 책 ends in a consonant and takes 이, 나무 in a
  // vowel and takes 가. Brackets and tags are passed over, so 서울(수도) is judged by 서울. Digits are
  // judged as read aloud, so 10 takes 을. For 으로/로 a final ㄹ counts as a vowel, which gives 서울로.
  const char* const cases[][2] = {
      {"책이/가", "책이"},
      {"나무이/가", "나무가"},
      {"책)이/가", "책)이"},
      {"서울(수도) 은/는", "서울(수도) 은"},
      {"ABC을/를", "ABC를"},
      {"Tom과/와", "Tom과"},
      {"10을/를 2이랑/랑", "10을 2랑"},
      {"책으로/로", "책으로"},
      {"서울으로/로", "서울로"},
      {"나무으로/로", "나무로"},
      {"이/가 책", "이/가 책"},
      {"잉걸불 케이크을(를)", "잉걸불 케이크를"},
      {"「책」이(가)", "「책」이"},
      {"<color=#B42F00>등불</color>을(를)", "<color=#B42F00>등불</color>을"},
      {"Item received 1/2", "Item received 1/2"},
  };
  for (const auto& [written, shown] : cases) EXPECT_EQ(LocalizeUtils::ReplacePostfixString(written), shown);
}

TEST(LocalizeUtilsTest, WritesNumbersInThePlayersLanguage) {
  using enum LanguageType;
  // 1234567.8 is rounded to 1,234,568 before it is grouped. French groups with a no-break space,
  // so a line cannot break inside a number.
  const std::pair<LanguageType, const char*> cases[] = {
      {JP, "1,234,568"}, {KR, "1,234,568"},           {EN, "1,234,568"}, {DE, "1.234.568"},
      {VN, "1.234.568"}, {FR, "1\u00a0234\u00a0568"}, {ES, "1.234.568"}, {TH, "1,234,568"},
  };
  for (const auto& [language, text] : cases) {
    LocalizationManager::SetLanguage(language);
    EXPECT_EQ(ToStringExtand::ToStringWithComma(1234567.8), text) << static_cast<int>(language);
  }
}

TEST(LocalizeUtilsTest, WritesTheDayWhereThePlayersLanguageHasIt) {
  const DateTime time(2024, 1, 9, 4, 30);
  const auto texts = [time](LanguageType language) {
    LocalizationManager::SetLanguage(language);
    return LocalizeUtils::WriteDay(time, "M/d HH:mm") + ", " + LocalizeUtils::WriteDay(time, "MM/dd");
  };
  EXPECT_EQ(texts(LanguageType::EN), "1/9 04:30, 01/09");
  // French swaps day and month and leaves the time as it is.
  EXPECT_EQ(texts(LanguageType::FR), "9/1 04:30, 09/01");
}

TEST(LocalizeUtilsTest, CountsToTheEndOrToTheNextMorningInJapan) {
  ServerTime::SetOffsetTimeFromUtc({9, 0, 0});
  ServerTime::SetNow(DateTime(2024, 1, 15, 4, 30));
  const DateTime end(2024, 1, 18, 4, 30);
  EXPECT_EQ(LocalizeUtils::CheckAndReplaceRemainTime("{0}", end, false), "あと3日");
  // {1} counts to the next 05:00 in Japan and not to the end: 30 minutes from 04:30, and 23 full
  // hours from 05:01.
  EXPECT_EQ(LocalizeUtils::CheckAndReplaceRemainTime("({1})", end, false), "(あと30分)");
  EXPECT_EQ(LocalizeUtils::CheckAndReplaceRemainTime("{", end, false), "{");
  ServerTime::SetNow(DateTime(2024, 1, 15, 5, 1));
  EXPECT_EQ(LocalizeUtils::CheckAndReplaceRemainTime("{1}", end, true), "あと<color=#B42F00>23</color>時間");
  ServerTime::SetOffsetTimeFromUtc({1, 0, 0});
  // 18:00 at one hour ahead of UTC is 02:00 in Japan, so three hours remain until 05:00.
  ServerTime::SetNow(DateTime(2024, 1, 15, 18, 0));
  EXPECT_EQ(LocalizeUtils::CheckAndReplaceRemainTime("{1}", end, false), "あと3時間");
}

TEST(LocalizeUtilsTest, ReadsTextsFromLockedArchives) {
  Deployment deployment;
  deployment.archivePassword = "word";
  Deployment::SetCurrent(deployment);
  // The entry starts with a UTF-8 byte order mark, which must be gone from the result.
  const std::string archive = Zipped({{"Servers", "\xEF\xBB\xBF[\"서버\"]"}}, "word");
  EXPECT_EQ(LocalizeUtils::GetDecompressString(archive, "Servers"), "[\"서버\"]");
  EXPECT_EQ(LocalizeUtils::GetDecompressString(archive, "Other"), "");
  EXPECT_EQ(LocalizeUtils::GetDecompressString(Zipped({{"Servers", "text"}}, "another"), "Servers"), "");
  EXPECT_EQ(LocalizeUtils::GetDecompressString(archive.substr(0, archive.size() / 2), "Servers"), "");
  // 33 << 20 is 33 MiB of spaces, which pack into very little. An entry that unpacks to this size
  // is refused.
  EXPECT_EQ(LocalizeUtils::GetDecompressString(Zipped({{"Bomb", std::string(33 << 20, ' ')}}, "word"), "Bomb"), "");
}

}  // namespace Quarn
