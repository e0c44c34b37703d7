#include <fmt/format.h>

#include "game/model/user/UserModel.h"
#include "standin/guild/GuildSeason.h"
#include "tests/play/whole_game/NewcomerWalk.h"

namespace Play {

// A new player's first hour in one piece, by taps and with nothing arranged: where the guides lead, and then what a
// curious player does. Only in ./test --long.
struct FirstHour : NewcomerWalk {};

TEST_F(FirstHour, LeadsPastTheScarecrowKingAndThroughAGuildsBattle) {
  StartAtTitle();
  PlayTo(Road::Goal::Quest);
  GoHome();
  Tell("the first run");

  TakePresents();
  Tell("presents");
  const int crystals = UserModel::Coin();
  ASSERT_GE(crystals, 300);
  for (int step = 0; step < 3; step++) PlayTo(Road::Goal::Draw);
  EXPECT_EQ(UserModel::Coin(), crystals - 300);  // all three steps of the beginners' gacha
  WearWhatIsRecommended();
  Tell("the deck");

  GoHome();
  Tap("invitationRequestButton");
  Tap("invitationApprovalButton");
  GoOn();
  DateTime battle;
  server.Run([&](World& world) {
    const auto* guild = Standin::GuildOf(world, OwnId());
    ASSERT_TRUE(guild);
    battle = Standin::NextMatchOf(world, guild->Id()).startTime;
    EXPECT_LT(battle, world.Now().AddMinutes(60));
  });
  Tell("a guild");

  for (const StoryStage& stage : std::span(theLongestNight).first(6)) {
    const int id = stage.questStageMstId;
    if (id == 6) Sharpen();  // the first gear set wins five stages
    for (int tries = 0; tries < 3 && !IsCleared(id); tries++) FightFor(stage);
    ASSERT_TRUE(IsCleared(id)) << id;
    Tell(fmt::format("stage {}", id));
  }
  GoHome();

  // The last minutes of its battle, today's or tomorrow's.
  server.Run(
      [&](World& world) { battle = Standin::NextMatchOf(world, Standin::GuildOf(world, OwnId())->Id()).startTime; });
  SetClock(battle.AddMinutes(17));
  GoHome();
  PlayTo(Road::Goal::Battle);
  Tell("the guild's battle");
}

}  // namespace Play
