/*
 * Repeats the tutorial draw thirty times and checks its lines, its log and that no card records
 * reach the client's database.
 */
#include "game/data/card/CardDataRecord.h"
#include "game/net/tutorial/TutorialApi.h"
#include "standin/player/FirstRun.h"
#include "tests/play/CallsFixture.h"

namespace Play {

using namespace Net::Http::Gacha;
using namespace Net::Http::Tutorial;

struct TutorialCalls : CallsFixture {};

TEST_F(TutorialCalls, ARepeatableDrawIsShownAsAnyOther) {
  Start();
  OnServer([](Player& ann) { SkipFirstRun(ann, Standin::FirstRunStep::Draw); });
  std::set<int> lines;
  GachaExecRes draw;
  for (int i = 0; i < 30; i++) {
    Answer(TutorialApi::QuarnTutorialGachaDrawnResult([&](const auto& answer) { draw = answer.gachaExecRes; }));
    lines.insert(draw.multiGachaAnimationParam.serifType);
    if (i == 0) EXPECT_FALSE(lines.contains(9));
  }
  EXPECT_THAT(lines, testing::ElementsAre(6, 7, 8, 9));
  // Each would also pass on an empty list, so the count is checked first.
  ASSERT_GT(draw.repeatCount, 0);
  ASSERT_EQ(draw.gachaDetailLog.size(), static_cast<size_t>(draw.repeatCount));
  EXPECT_THAT(draw.gachaDetailLog, testing::Each(testing::Field(&GachaDetailLogRecord::objectRarity, testing::Gt(0))));
  EXPECT_EQ(Rdb::Instance().GetDataSync<Data::Card::CardDataRecord>().size(), 0u);
}

}  // namespace Play
