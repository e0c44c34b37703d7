/*
 * Plays a guild battle from the eve, 75 seconds before its start, into its first seconds, and
 * checks which state, ships, fighters, arrows and music the player meets. The helpers of
 * GuildOpening work on two ends: some change the match or the battle on the server, the others
 * tap, wait and take pictures on the client, and the tests chain them. A tournament must be set up
 * before Start(), so that the client finds the match already changed. The two ways in are to watch
 * the arrival in full or to let the clock jump past it.
 */
#include "common/manager/sound/SoundManager.h"
#include "game/manager/gvg_battle/stage/GvgBattleSiegeEnemyManager.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild_battle/Rooms.h"
#include "tests/play/gvg_battle/GuildBattleFixture.h"

namespace Play {

using Ship = Manager::GvgBattle::GvgBattleSiegeEnemyManager;

struct GuildOpening : GuildBattleFixture {
  // Of the tournament.
  void FightInRound(int round) {
    // The match is changed through a reference into the world's own list, as a copy would leave
    // the server's battle as it was. It must already stand in that list under the id of the
    // fixture's match.
    server.Run([this, round](World& world) {
      auto& matches = Standin::MatchesIn(world);
      auto& own = *std::ranges::find(matches, match.gvgDataId, &Standin::GuildMatch::gvgDataId);
      own.type = static_cast<int>(Standin::gvgType::TournamentGvg);
      own.round = round;
    });
  }
  // Pictures of each ship, from the eve to the first blows.
  void SeeBothArrive() {
    Start();
    GoTo(-75);
    Tap("headerGvgButton");
    SeeScreen("GvgBattleControllerVer2");
    SeeState("Eve");
    patience = 60;
    for (const char* ship : {"gvgRivivalShip", "gvgSiegeEnemyManager"}) {
      const auto isSeen = [ship] { return SceneObject::Find(ship)->GetComponent<Ship>()->IsDisplayed(); };
      for (const char* place : {" in the sky", " over the field"}) {
        WaitUntil(ship, isSeen);
        Pass(2.4);
        Shot(std::string(ship) + place);
        // Each ship shows up twice, so there are four pictures in all. Without this wait the next
        // isSeen would hold at once, and the second picture would show the first pass again.
        WaitUntil("it has passed", [&] { return !isSeen(); });
      }
    }
    Pass(4);
    Shot("both guilds");
    SeeState("Field");
    Pass(5);
    Shot("first blows");
  }
  void SleepThroughStart() {
    Start();
    GoTo(-75);
    Tap("headerGvgButton");
    SeeState("Eve");
    Pass(6);  // the own ship crosses the field
    // From about second -69 the clock jumps to about second 31, so the client gets no frame in
    // which the battle starts.
    MoveClock(TimeSpan::FromSeconds(100));
  }
  void BeginSiege(bool isOwn) {
    OnServer([=](Player& ann) {
      auto& battle = Standin::GuildBattle::BattleOf(ann);
      auto& own = battle.SideOf(ownGuild);
      // The side handed over decides what the player sees: his own leads to the state Siege, the
      // foes' to Recovery.
      Standin::GuildBattle::BeginSiege(battle, isOwn ? own : battle.FoesOf(own));
    });
  }
  void SeeShipIn(const std::string& state, const char* ship) {
    SeeState(state);
    Pass(20);
    Shot(state);
    EXPECT_TRUE(SceneObject::Find(ship)->GetComponent<Ship>()->IsDisplayed());
  }
};

TEST_F(GuildOpening, BothGuildsArriveInTheirShips) { SeeBothArrive(); }

TEST_F(GuildOpening, WhoChangesRowsOnTheWayIsNotSeenBeforeTheShip) {
  const auto isSeen = [] {
    return SceneObject::Find("Enemy1")
        ->GetComponent<View::Character::CharacterActionView>()
        ->CharacterPosCollider()
        ->IsEnabled();
  };
  Start();
  GoTo(-75);
  Tap("headerGvgButton");
  SeeState("Eve");
  for (const char* arrow : {"leftButton", "rightButton"}) EXPECT_FALSE(CanTap(arrow)) << "the ships come in the middle";
  using namespace Controller::GvgBattle;
  // Marks an enemy as moved straight in the client's data and then hands over an empty schedule,
  // so the change of rows is handled in the middle of the eve without a second player.
  Members::FindByGuildDataId(CurrentBattle().EnemyGuildDataId()).front()->isSequenceChanged = true;
  Screen()->FsmBase()->OnSystemScheduleInfo({});
  Pass(2);
  EXPECT_FALSE(isSeen());
  patience = 75;
  SeeState("Field");
  EXPECT_TRUE(isSeen());
  WaitUntil("the arrows", [] { return CanTap("leftButton") && CanTap("rightButton"); });
}

// The guilds went on arriving over the battle, and hid the ship at which it was fought by then.
TEST_F(GuildOpening, WhoSleepsThroughTheStartSeesTheBattleAndItsSiege) {
  SleepThroughStart();
  SeeState("Field");
  // Only half a second, and then a plain check instead of a wait: the arrows must be free at once,
  // not merely some time later.
  Pass(0.5);
  Shot("field");
  EXPECT_TRUE(CanTap("leftButton") && CanTap("rightButton")) << "nobody arrives any more";
  BeginSiege(true);
  SeeShipIn("Siege", "gvgSiegeEnemyManager");
}

TEST_F(GuildOpening, WhoSleepsThroughTheStartSeesTheBattleAndItsRecovery) {
  SleepThroughStart();
  // No look at the Field comes first, so the siege may begin before the client has caught up with
  // the jump of the clock.
  BeginSiege(false);
  SeeShipIn("Recovery", "gvgRivivalShip");
}

// The glass still broke then, for 20 seconds before an empty field and without music.
TEST_F(GuildOpening, WhoSleepsThroughTheStartOfATournamentsBattleSeesItsFighters) {
  FightInRound(2);
  SleepThroughStart();
  SeeState("Field");
  Pass(2);
  Shot("field");
  EXPECT_GT(SoundManager::Instance()->GetVolume(SoundType::Bgm), 0);
  for (const char* fighter : {"Own1", "Enemy1"})
    EXPECT_TRUE(SceneObject::Find(fighter)
                    ->GetComponent<View::Character::CharacterActionView>()
                    ->CharacterPosCollider()
                    ->IsEnabled());
}

TEST_F(GuildOpening, BothGuildsArriveOnATallScreenToo) {
  UseTallScreen();
  SeeBothArrive();
}

// Behind the book of the last round is the real field.
TEST_F(GuildOpening, TheLastRoundOfTheTournamentBeginsAsABookThatBursts) {
  FightInRound(3);
  Start();
  GoTo(-75);
  Tap("headerGvgButton");
  SeeState("Eve");
  Shot("book");
  const auto isBook = [] { return SceneObject::Find("bookField") != nullptr; };
  EXPECT_TRUE(isBook());
  patience = 75;
  // At most 15 pictures, 4 seconds apart, so a book that never goes ends the loop after a minute
  // and fails at the check below.
  for (int i = 0; isBook() && i < 15; i++) {
    Pass(4);
    Shot(fmt::format("opening {}", i));
  }
  SeeState("Field");
  EXPECT_FALSE(isBook());
  Pass(4);
  Shot("field");
}

TEST_F(GuildOpening, WhoLeavesAsTheGlassBreaksHasMusicAndColoursAgain) {
  FightInRound(2);
  Start();
  const auto volume = [] { return SoundManager::Instance()->GetVolume(SoundType::Bgm); };
  // Taken before the battle is entered, since the opening turns the volume down to 0 and the end
  // of the test asks for exactly this value again.
  const float before = volume();
  GoTo(-75);
  Tap("headerGvgButton");
  SeeState("Eve");
  patience = 60;
  WaitUntil("silence", [&] { return volume() == 0; });
  Pass(5.6);
  Shot("flash");
  PressBack();
  SeeScreen("Mypage");
  EXPECT_EQ(volume(), before);
}

}  // namespace Play
