/*
 * Follows a god through a guild battle, live and in a replay. The tests change the battle on the
 * server side through OnBattle or OnServer, then wait until the screen's uiManager reports the
 * matching status, so server and display are checked together. A god passes from omen to contest,
 * is called once a guild's count is high enough, and ends up in force. Music volume, blocked
 * buttons and the buff icon are compared along the way.
 */
#include "common/manager/sound/SoundManager.h"
#include "engine/core/scene/SceneManager.h"
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/model/art/ArtMstModel.h"
#include "tests/play/gvg_battle/GuildFight.h"

namespace Play {

struct GuildGodWalk : GuildFight {
  // Compared with the number from uiManager and also written into the server's god, so the values,
  // 1 to 5, must stay equal to those of the game.
  enum Status { Omen = 1, Contest, Called, Strike, InForce };

  // The default for place is evaluated at the call, so a wait that fails can point to the test and
  // not to this helper.
  void SeeStatus(Status status, Place place = Place::current()) {
    WaitUntil(
        fmt::format("the god's status is {}", static_cast<int>(status)),
        [&] { return Screen()->uiManager->UltimateStatusType() == status; }, place);
  }
  // Own and enemy are seen from Ann's guild. The two seconds give the counts time to reach the
  // screen.
  void SetCounts(int own, int enemy) {
    OnBattle([=](Server::Battle& battle, Server::Fighter& ann) {
      Server::Side& side = battle.SideOf(ann.guildDataId);
      side.godCount = own;
      battle.FoesOf(side).godCount = enemy;
    });
    Pass(2);
  }
  static float Volume() { return SoundManager::Instance()->GetVolume(SoundType::Bgm); }
};

TEST_F(GuildGodWalk, AGodComesToTheGuildThatCallsIt) {
  patience = 70;
  Fight();
  // Taken before the god appears: the contest must be quieter, and the music must be back at this
  // value once the god is in force.
  const float volume = Volume();
  OnBattle([](Server::Battle& battle, auto&) { Server::CallGod(battle); });
  SeeStatus(Omen);
  Pass(2);
  Shot("omen");
  SeeStatus(Contest);
  SetCounts(4, 2);
  Shot("contest");
  EXPECT_LT(Volume(), volume);
  Tap("circleFrontButton");
  SeePopup("UltimateSkillDetailPopup");
  Shot("what it does");
  PressBack();
  // 4 against 2 left the contest open; 100 decides it.
  SetCounts(100, 9);
  SeeStatus(Called);
  Pass(1.4);
  Shot("success");
  See("artNameText");
  Pass(3.5);
  Shot("film");
  // While the film runs, these buttons must not take a tap.
  for (const char* hidden : {"autoPlayButtonBaseMenu", "spRecoveryButon", "menuButton"}) EXPECT_FALSE(CanTap(hidden));
  Pass(3);
  Shot("film goes on");
  Pass(4.6);
  Shot("blow");
  SeeStatus(InForce);
  Pass(2);
  Shot("in force");
  EXPECT_FLOAT_EQ(Volume(), volume);
  Tap("ultimateArtBuffIconOwn/button");
  SeeWords("in force");
  PressBack();
  const size_t cards = Row().size();  // the computer may have played one before Ann came
  TapAndGoOn("deckCardGroup#0");
  Pass(2);
  // One card played makes the row one shorter, which shows that the deck works again after the
  // film.
  EXPECT_EQ(Row().size(), cards - 1);
}

// Also on a tall screen whose clock isn't Japan's.
TEST_F(GuildGodWalk, AGodThatTheEnemyCallsIsShownToo) {
  DeviceClock::SetZone("America/New_York");
  UseTallScreen();
  patience = 70;
  Fight();
  const float volume = Volume();
  OnBattle([](Server::Battle& battle, auto&) { Server::CallGod(battle); });
  SeeStatus(Contest);
  Pass(12);
  // About 12 seconds into the contest most of the gauge must be left. A clock read in the wrong
  // zone would be hours off, and the gauge would be empty or full.
  const float left = ObjectAt("countingTimeGauge")->GetComponent<Image>()->FillAmount();
  EXPECT_GT(left, 0.7f);
  EXPECT_LT(left, 0.85f);
  Shot("contest");
  SetCounts(3, 100);
  SeeStatus(Called);
  SeeWords("The enemy has woken it!");
  See("artNameText");
  Pass(5);
  Shot("film");
  SeeStatus(InForce);
  Pass(1);
  See("ultimateArtBuffIconEnemy");
  SeeNo("ultimateArtBuffIconOwn");
  EXPECT_FLOAT_EQ(Volume(), volume);
  Shot("in force");
  SeeThatPlayerCanGoOn();
}

TEST_F(GuildGodWalk, AGodComesInAReplayToo) {
  Start();
  GoTo(-20);
  OnServer([](Player& ann) { Server::Perform(ann, Server::CommandType::Join); });
  GoTo(70);  // the first god waits to be called
  OnServer([](Player& ann) {
    constexpr int own = 1, enough = 100;
    Server::Perform(ann, Server::CommandType::Debug, {static_cast<int>(Server::DebugDeed::RaiseGodCount), own, enough});
  });
  GoTo(400);
  Watch(GvgPlayType::OwnReplay, TimeSpan(0, 0, 33));
  patience = 90;
  SeeStatus(Contest);
  Pass(4);
  Shot("contest");
  // The member list opens during the contest, is blocked once the god is called, and opens again
  // when it is in force.
  Tap("guildInfoButton");
  Pass(1);
  Shot("members");
  Tap("closeButton");
  SeeStatus(Called);
  EXPECT_FALSE(CanTap("guildInfoButton"));
  Pass(2);
  Shot("success");
  Pass(5);
  Shot("film");
  SeeStatus(InForce);
  Pass(1);
  Shot("in force");
  Tap("guildInfoButton");
}

// A lost connection may swallow the end of a god.
TEST_F(GuildGodWalk, TheNextGodIsShownAlsoWithoutTheEndOfTheOneBefore) {
  patience = 70;
  Fight();
  OnBattle([](Server::Battle& battle, auto&) { Server::CallGod(battle); });
  SeeStatus(Contest);
  SetCounts(100, 9);
  SeeStatus(InForce);
  int next = 0;
  // The id is read after CallGod has replaced the god, and the test uses it later to look up the
  // name it expects.
  OnBattle([&next](Server::Battle& battle, auto&) {
    Server::CallGod(battle);
    next = battle.god.artMstId;
  });
  SeeStatus(Omen);
  SeeWords(Model::Art::ArtMstModelRepository::GetByArtId(next)->name);
}

TEST_F(GuildGodWalk, TheNextGodsContestIsNotShownAsThatOfTheOneBefore) {
  Fight();
  OnBattle([](Server::Battle& battle, auto&) { Server::CallGod(battle); });
  SeeStatus(Contest);
  int next = 0;
  OnBattle([&next](Server::Battle& battle, auto&) {
    Server::CallGod(battle);
    // Skips the omen, so the screen goes from one contest straight to another. The status is the
    // same in both, and only the art tells the gods apart.
    battle.god.status = Contest;
    battle.nextGodPhase = battle.god.endPrepareTime;
    next = battle.god.artMstId;
  });
  Pass(3);
  Shot("next contest");
  Tap("circleFrontButton");
  SeeWords(Model::Art::ArtMstModelRepository::GetByArtId(next)->name);
}

// The films of all six, as developers look at them.
TEST_F(GuildGodWalk, EachGodHasItsFilm) {
  Fight();
  for (int god = 1; god <= 6; god++) {
    // The ids run from 10001 to 10006.
    Screen()->uiManager->TestSinmaMovie(10'000 + god);
    Pass(3.4);
    See("scenery/skeletonAnimation");
    Shot(fmt::format("god {}", god));
    Pass(3.2);
    Shot(fmt::format("god {} strikes", god));
    // Lets the film finish before the next one starts.
    Pass(5);
  }
}

}  // namespace Play
