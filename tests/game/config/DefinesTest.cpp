/*
 * Checks the small helpers that split search words, name the client, convert colours and put
 * numbers into texts. They are called without any setup, and the expected values are written out
 * in full.
 */
#include <gmock/gmock.h>

#include "game/config/AppDefine.h"
#include "game/config/TextColorConfig.h"
#include "game/config/ViewDefine.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"

namespace Varek::Config {

TEST(Defines, SearchWordsAreSplitAtWhiteSpaceOfAllLanguages) {
  using testing::ElementsAre;
  // The text holds ideographic spaces as well as blanks and a tab. A run of them separates only
  // once, and leading or trailing ones give no empty word.
  EXPECT_THAT(ViewDefine::GetSplitString("  炎　剣 \t 2 "), ElementsAre("炎", "剣", "2"));
  EXPECT_THAT(ViewDefine::GetSplitString("sword"), ElementsAre("sword"));
  EXPECT_THAT(ViewDefine::GetSplitString(" 　"), ElementsAre());
}

TEST(Defines, TheClientNamesItselfLikeABrowser) {
  EXPECT_THAT(AppDefine::GetUserAgent(), testing::MatchesRegex(R"(Mozilla/0\.0 Korvo .+ .+ \(.+ Android [0-9].*\))"));
}

TEST(Defines, AColourServesGraphicsAndRichText) {
  const Color background = ViewDefine::gachaRateBackgroundDisableColor;
  EXPECT_EQ(background, Color::FromBytes(0x2f, 0x2f, 0x2f, 0xcc));
  EXPECT_EQ(ViewDefine::ColorText("3", ViewDefine::labelRedColor), "<color=#B42F00>3</color>");
  EXPECT_EQ(TextColorConfig::GetRgbColor(TextColorConfig::TextColor::Cream), Color::FromBytes(224, 216, 203));
  // 17 stands for no colour of the enum, and white is the answer.
  EXPECT_STREQ(TextColorConfig::GetHtmlColor(static_cast<TextColorConfig::TextColor>(17)), "#ffffff");
}

TEST(Defines, TextsTakeTheirNumbers) {
  EXPECT_EQ(QuestOutBattleDefine::GetAPRecoverBySubscriptionConfirmText(1234),
            "APを即時回復する\n<color=#b42f00>本日のこり1,234回</color>");
  // 3725 seconds are 1 hour, 2 minutes and 5 seconds; minutes and seconds are padded to two
  // digits.
  EXPECT_EQ(QuestOutBattleDefine::GetAPRecoverBySubscriptionRemainingTimeText(3725),
            "本日の利用回数上限に達しました\n回数制限リセットまで<color=#b42f00>1:02:05</color>");
}

}  // namespace Varek::Config
