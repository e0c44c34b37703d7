/*
 * Plays the scripted tutorial battle from its first talk to the result, with cards, with taps,
 * with late or missing bundles and with random input. Enter brings the player to the battle,
 * ReadThrough taps through the talks up to a numbered step, and the other helpers make the move
 * the script waits for next. Moves and talks must alternate as the script expects, or the next
 * wait finds no talk. The battle runs in the client alone: a finished one may have sent no quest
 * battle request to the server.
 */
#include <gmock/gmock.h>

#include "common/data/Rdb.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/core/Random.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Input.h"
#include "game/controller/login/FirstScreen.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/data/tutorial/TutorialResumeValues.h"
#include "game/manager/quest_battle/tutorial/QuestTutorialController.h"
#include "game/model/user/UserModel.h"
#include "standin/player/FirstRun.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using Manager::QuestBattle::QuestTutorialController;
using testing::ElementsAre;
using testing::IsEmpty;

struct TutorialBattle : PlayFixture {
  // Becomes empty when the battle screen is gone, which the random player below uses to end its
  // loop.
  Ref<QuestTutorialController> screen;

  // As the login does for a player who had stopped there.
  static void Resume() {
    StoredValueBase::SetValue(Data::Tutorial::TutorialQuestData{.questStageMstId = 1});
    Controller::Login::FirstScreen::OpenTutorialStep(5, *UserModelRepository::GetOwn());
  }
  // The server's player is moved on to the battle step before the way in is taken. Any script will
  // do as a way in, provided that it ends in the tutorial's battle screen.
  void Enter(const Script& wayIn = Resume) {
    Start();
    OnServer([](Player& ann) { SkipFirstRun(ann, Standin::FirstRunStep::Battle); });
    wayIn();
    WaitUntil("the battle", [&] { return !!(screen = SceneObject::FindFirst<QuestTutorialController>()); });
  }
  // Reads the talks up to the end of that step's.
  void ReadThrough(int step, Place place = Place::current()) {
    // Waits for at least one talk, even if the wanted step was read before, so asking twice for
    // the same step would wait for the following one. ReadThrough(4) after step 2 goes on until a
    // talk numbered 4 or higher has been read.
    for (int read = 0; read < step;) {
      WaitUntil("a talk", [&] { return screen->guideCheck; }, place);
      // Taken while the talk is open, since the taps below may move the script on to another
      // number.
      read = screen->GetTutorialNumber();
      Pass(0.5);
      Shot(fmt::format("step-{}", read));
      while (screen->guideCheck) {
        EXPECT_NE(TextOf("commentText"), "");
        TapAndGoOn("clickButton", place);
        if (screen->guideCheck) Pass(0.4);
      }
    }
  }
  // The place defaults to the caller's, so that a failed tap is reported at the test's line and
  // not in this helper.
  void UseCard(int card, Place place = Place::current()) {
    Pass(1);
    Shot("prompt");
    TapAndGoOn(fmt::format("card{}", card), place);
  }
  // Needs two taps on the same enemy, the first to take aim and the second to strike. The wait in
  // front keeps it clear of the move before.
  void Attack(const std::string& enemy, Place place = Place::current()) {
    Pass(2.1);
    TapAndGoOn(enemy, place);
    Pass(0.3);
    Shot("aim");
    TapAndGoOn(enemy, place);
  }
  // Also serves as the clock between two steps: six pictures with a pause of 1.5 seconds let 9
  // seconds pass.
  void Watch(const char* name, int pictures, double pause) {
    for (int i = 0; i < pictures; i++) {
      Pass(pause);
      Shot(name);
    }
  }
  // Expects that the talks up to step 13 have been read and the move after them made. The skill
  // tab has to be closed before the art can be tapped, each after its own talk.
  void Summon() {
    ReadThrough(14);
    Watch("tab", 1, 0.5);
    TapAndGoOn("closeSkillTab");
    ReadThrough(15);
    Watch("art", 1, 0.5);
    TapAndGoOn("artButton");
    Watch("summon", 3, 1.1);
    ReadThrough(16);
  }
  // The party comes first in the order of the stage's list and the boss last, so the tests compare
  // five members and the dragon.
  std::vector<int> Hp() const {
    std::vector<int> hp;
    for (const auto& member : screen->stage->characterActionList)
      hp.push_back(member->statusGroupManagerQuest->HpMemory());
    hp.push_back(screen->stage->Boss()->statusGroupManagerQuest->HpMemory());
    return hp;
  }
  void SeeResult() {
    SeeScreen("QuestResult");
    Tap("closeButton");
    EXPECT_TRUE(UserModelRepository::GetOwn()->IsTutorialCompleted());
    EXPECT_THAT(server.requests.All("/api/quest_battle/*"), IsEmpty());
    // No effect may outlive the battle and go on over the screen that follows.
    EXPECT_FALSE(SceneObject::FindFirst<Engine::Effect>());
  }
};

TEST_F(TutorialBattle, IsWonWithCardsOnly) {
  Enter();
  ReadThrough(1);
  Pass(1);
  EXPECT_FALSE(CanTap("closeSkillTab"));  // and it looks so
  Hold("card0");                          // does what a tap does
  SeeWords("You chose a weapon");
  EXPECT_EQ(TextOf("mySpAmountText"), "160");
  ReadThrough(2);
  Watch("skill", 2, 0.7);
  ReadThrough(4);
  UseCard(1);
  ReadThrough(6);
  WaitUntil("Sable's voice", [] { return SoundManager::Instance()->IsPlaying("cv_08", "cv_08@rm_start_08"); });
  ReadThrough(7);
  SeeText("waveNumView", "3/3");
  UseCard(2);
  WaitUntil("the dragon", [&] { return screen->lastBossInit; });
  Watch("dragon", 3, 0.8);
  ReadThrough(9);
  Watch("bite", 2, 1.8);
  ReadThrough(12);
  Watch("support", 2, 2);
  ReadThrough(13);
  EXPECT_THAT(Hp(), ElementsAre(5001, 0, 2000, 2000, 2000, 9999));
  UseCard(3);
  Watch("counterattack", 2, 2.1);
  Summon();
  // The party is unchanged since the check before, while the dragon has lost 2,450, from 9,999 to
  // 7,549.
  EXPECT_THAT(Hp(), ElementsAre(5001, 0, 2000, 2000, 2000, 7549));
  UseCard(4);
  Watch("end", 6, 1.5);
  SeeResult();
}

// The five cards and the art cost all SP, so one attack beside them once left "-10".
TEST_F(TutorialBattle, ItsSpEndAtZero) {
  frameLength = 0.1;
  Enter();
  ReadThrough(1);
  UseCard(0);
  ReadThrough(4);
  UseCard(1);
  ReadThrough(7);
  Attack("Enemy2");
  Pass(4);
  UseCard(2);
  ReadThrough(13);
  UseCard(3);
  Summon();
  UseCard(4);
  SeeText("mySpAmountText", "0");
}

TEST_F(TutorialBattle, IsWonWithTapsOnlyOnATallScreen) {
  // Added before Enter, because the login scene loads on the way in.
  SceneManager::SceneLoaded().Add([](const std::string& scene) {
    if (scene == "Login") RenderDevice::Open({.kind = RenderDevice::Current().GetKind(), .width = 750, .height = 1624});
  });
  Enter();
  ReadThrough(1);
  Attack("Enemy1");
  SeeWords("You took aim");
  ReadThrough(4);
  Pass(2.1);
  DragOnto("Enemy2", "Enemy1");
  ReadThrough(7);
  Attack("Enemy2");
  Pass(2);
  EXPECT_EQ(screen->stage->enemyCount, 2);
  Attack("Enemy1");
  ReadThrough(13);
  EXPECT_EQ(TextOf("mySpAmountText"), "160");
  Attack("Enemy3");
  Summon();
  Pass(4);
  See("pointUpMark#0");  // again, for whoever hasn't seen it the first time
  Attack("Enemy3");
  SeeResult();
}

TEST_F(TutorialBattle, FollowsItsStoryAndShowsEachEnemyBeforeItsTurnAlsoWhenBundlesComeLate) {
  frameLength = 0.1;
  patience = 120;
  Enter([&] {
    using ControllerExtension::QuestOutBattle::QuestOutBattleControllerExtension;
    QuestOutBattleControllerExtension::TransitionToScenarioSceneWhenPreBattle(11, 1, 1, true);
    SeeScreen("Scenario");
    // The delay is set only when the scenario is on screen and before it is skipped, so it hits
    // the loading of the battle and not the way there.
    for (const char* bundles : {"*quest_background*", "*enemy_spine*", "*_effect_prefab*", "*character_spine*"})
      server.faults.Add({.path = bundles, .times = Fault::Always, .delay = std::chrono::seconds(12)});
    Tap("scenarioSceneSkipButton");
  });
  // Pairs the steps with the cards: card 0 after step 1, card 1 after step 4 and card 2 after step
  // 7.
  for (int card = 0; const int step : {1, 4, 7}) {
    ReadThrough(step);
    for (const auto& enemy : screen->stage->enemyCharacterActionList)
      EXPECT_EQ(enemy->characterPos->GetTransform().Scale().y > 0, !enemy->isBoss) << "at step " << step;
    UseCard(card++);
  }
}

TEST_F(TutorialBattle, LeadsToTheTitleWhenThePlayerCannotBeFetched) {
  Enter();
  // With the local record gone, the player has to be fetched again, and that request is the one
  // that fails. Both are done after Enter, which needs the player itself.
  Rdb::Instance().DeleteAll<Data::User::UserDataRecord>();
  server.faults.Add({.path = "/api/user/get_user_data", .errorCode = 10'001});
  Tap("okBtn");
  SeeScreen("Login");
  SeeThatPlayerCanGoOn();
}

// True takes the enemies' and characters' bundles away, so the script must also run to its end
// without figures.
struct ImpatientPlayer : TutorialBattle, testing::WithParamInterface<bool> {};

// An art that was used early, or a second hit before the dragon's answer, once left the script without an end.
TEST_P(ImpatientPlayer, WhoTapsEverythingHearsEveryStep) {
  Enter();
  if (GetParam())
    for (const char* bundles : {"*enemy_spine*", "*character_spine*"})
      server.faults.Add({.path = bundles, .times = Fault::Always, .httpStatus = 404});
  const char* things[] = {"clickButton", "closeSkillTab", "artButton", "closeArtTab", "Enemy1", "Enemy2",
                          "Enemy3",      "card0",         "card1",     "card2",       "card3",  "card4"};
  // A set, since the same talk is seen in many frames but its step should count once. All 16 must
  // turn up, so random taps may not skip one.
  std::set<int> steps;
  // The limit on frames keeps a script that hangs from running forever; the checks after the loop
  // then fail.
  for (int frame = 0; screen && frame < 20'000; frame++) {
    // Noted before the tap, which may close the talk.
    if (screen->guideCheck) steps.insert(screen->GetTutorialNumber());
    if (const char* thing = things[Random::Range(0, std::ssize(things))]; CanTap(thing)) Input::Tap(thing);
    Pass(frameLength);
  }
  EXPECT_EQ(steps.size(), 16);
  SeeScreen("QuestResult");
}
INSTANTIATE_TEST_SUITE_P(WithAndWithoutFigures, ImpatientPlayer, testing::Bool());

}  // namespace
}  // namespace Play
