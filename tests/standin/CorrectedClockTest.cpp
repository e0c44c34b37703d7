#include "game/data/ad/UserAdDataRecord.h"
#include "game/data/my_page/LoginBonusDataRecord.h"
#include "game/net/ad/AdApi.h"
#include "game/net/my_page/MyPageRecords.h"
#include "standin/gacha/Gachas.h"
#include "standin/player/Greetings.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Cleaning.h"
#include "standin/quest_battle/Battle.h"
#include "standin/server/Handler.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;

struct CorrectedClockTest : StandinFixture {};

// Whoever had played while the clock was a year ahead had to wait for a year.
TEST_F(CorrectedClockTest, TimesInTheFutureCountAsNow) {
  server.Run([](World& world) {
    world.config.One<GreetingSettings>().isOn = true;
    Player& ann = ReturningPlayer(world, "ann");
    const DateTime now = world.Now();
    const auto watchFilm = [&] {
      const std::string request = Pack(Net::Http::Ad::GetAchievementReq{.adType = 1});
      CommonRes answer;
      std::string error;
      EXPECT_TRUE(Unpack(Handler::Find("/api/ad/get_achievement")->Answer(request, ann), answer, error)) << error;
      return answer.success;
    };
    const auto visit = [&] {
      Net::Http::MyPage::GetMyPageInfoRes home;
      AddGreetings(ann, home);
      return home.loginBonusDataList.size();
    };

    world.SetNow(now.AddDays(365));
    EXPECT_GT(visit(), 0u);
    EXPECT_TRUE(watchFilm());
    CountDraw(ann, 1);
    QuestBattle::OpenBattle(ann, {.questStageMstId = 1});
    StaminaOf(ann) = 0;
    UserDataOf(ann).cleaningUpdatedTime = world.Now();
    UserDataOf(ann).level = 100;

    world.SetNow(now);
    EXPECT_EQ(visit(), 0u);  // the day's bonus has been given
    EXPECT_FALSE(watchFilm());
    EXPECT_EQ(DrawsOf(ann, 1).today, 1);
    EXPECT_EQ(StaminaOf(ann), 0);
    EXPECT_EQ(OpenBattleStageOf(ann), 0);
    EXPECT_LE(CleanInfoOf(ann).remainingSecond, 24 * 3600);

    world.SetNow(now.AddDays(1));
    EXPECT_GT(visit(), 0u);
    EXPECT_TRUE(watchFilm());
    EXPECT_EQ(DrawsOf(ann, 1).today, 0);
    EXPECT_GT(StaminaOf(ann), 0);
  });
}

}  // namespace Standin
