#include "game/data/card/CardDataRecord.h"
#include "game/net/tutorial/TutorialApi.h"
#include "standin/Handler.h"
#include "tests/play/CallsFixture.h"

namespace Play {

using namespace Net::Http::Gacha;
using namespace Net::Http::Tutorial;

struct TutorialCalls : CallsFixture {};

TEST_F(TutorialCalls, ARepeatableDrawIsShownAsAnyOther) {
  static const Standin::Handler drawn(TutorialApi::QuarnTutorialGachaDrawnResultUrl, [](const BriscEmptyReq&, Player&) {
    return QuarnTutorialGachaDrawnResultRes{{{.objectId = 11, .rarity = 4}, {.objectId = 12, .characterMstId = 3}}};
  });
  Start();
  std::set<int> lines;
  GachaExecRes draw;
  for (int i = 0; i < 30; i++) {
    Answer(TutorialApi::QuarnTutorialGachaDrawnResult([&](const auto& answer) { draw = answer.gachaExecRes; }));
    lines.insert(draw.multiGachaAnimationParam.serifType);
    if (i == 0) EXPECT_FALSE(lines.contains(9));
  }
  EXPECT_THAT(lines, testing::ElementsAre(6, 7, 8, 9));
  ASSERT_EQ(draw.repeatCount, 2);
  EXPECT_EQ(draw.gachaDetailLog[0].objectRarity, 4);
  EXPECT_TRUE(!draw.gachaDetailLog[0].isNewCharacter && draw.gachaDetailLog[1].isNewCharacter);
  EXPECT_EQ(Rdb::Instance().GetDataSync<Data::Card::CardDataRecord>().size(), 0u);
}

}  // namespace Play
