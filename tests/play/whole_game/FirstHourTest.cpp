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
    if (id == 6) {  // the first gear set wins five stages
      GoHome();
      TakePresents();  // the smith has sent more
      Sharpen();
    }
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

// Whoever is her companion and in whose story she begins: a tab, and a column.
struct FirstMissions : NewcomerWalk, testing::WithParamInterface<std::pair<int, int>> {
  void GoWhereMissionLeads(int number, const std::string& screen) {
    EXPECT_GT(UserModelRepository::GetOwn()->money, 1'000);
    GoHome();
    Tap("extraMissionOpenButton");
    SeeText("extraMissionProgressText", fmt::format("{}/10", number));
    Shot("mission");
    Tap("transitionButton");
    SeeScreen(screen);
    GoOn();
    Tell(fmt::format("mission {}", number));
  }
  void Win(int firstStage, int lastStage) {
    for (const StoryStage& stage : theLongestNight)
      for (int tries = 0; tries < 3 && stage.questStageMstId >= firstStage && stage.questStageMstId <= lastStage &&
                          !IsCleared(stage.questStageMstId);
           tries++)
        FightFor(stage);
  }
};
INSTANTIATE_TEST_SUITE_P(As, FirstMissions,
                         testing::Values(std::pair(0, 0), std::pair(1, 1), std::pair(2, 2), std::pair(3, 4)));

TEST_P(FirstMissions, LeadHerFromHerGearToTheStrawCourtAndNeverToHerLastGold) {
  const auto [tab, column] = GetParam();
  StartAtTitle();
  Follow(Road::Goal::Quest, "TutorialCharacterSelection");
  WaitUntil("the choice", [this] {
    if (CanTap("navigatorNextTalkButton")) Tap("navigatorNextTalkButton");
    return CanTap("decideButton");
  });
  if (tab > 0) Tap(fmt::format("tutorialCharacterSelectionButton#{}", tab));
  Pass(1);
  Shot("companion");
  Follow(Road::Goal::Quest, "QuestAreaMenu");
  const std::string road = fmt::format("columns#{}/questAreaButtonList#0/questAreaOpenButton", column);
  WaitUntil("her road", [&] {
    if (CanTap("tapArea")) Tap("tapArea");
    return CanTap(road);
  });
  Tap(road);
  PlayTo(Road::Goal::Quest);

  GoWhereMissionLeads(2, "DeckTop");
  WearWhatIsRecommended();
  TakePresents();  // as its text says
  GoWhereMissionLeads(3, "CardBaseSelection");
  Sharpen("plusButton");
  GoWhereMissionLeads(4, "QuestAreaMenu");
  Win(1, 3);
  GoWhereMissionLeads(5, "QuestAreaMenu");
  Win(4, 5);
  GoWhereMissionLeads(6, "GachaAnimation");
  PlayTo(Road::Goal::Draw);
  GoWhereMissionLeads(7, "NotAffiliationGuild");
}

}  // namespace Play
