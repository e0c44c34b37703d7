/*
 * Drives the battle's display in a running game and checks gauges, numbers, masks, popups and
 * timers against what the server's battle holds. Many tests write hit points, fighters or end
 * times straight into that battle and then wait, because a change reaches the screen only with a
 * later push. Others call the ui manager behind Hud directly, or feed a timer or card of their own
 * with chosen times and costs. The last two tests need no running battle and check plain results.
 */
#include "engine/ui/Input.h"
#include "game/config/battle/BattleConfig.h"
#include "game/manager/quest_battle/ui/QuestBattleUiManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/chat/ChatStampMstModel.h"
#include "game/view/common/battle/BattleSkillCardButtonViewBase.h"
#include "game/view/common/prize/ResultJobReleaseView.h"
#include "standin/shop/Purse.h"
#include "tests/play/Sight.h"
#include "tests/play/quest_battle/BattleFixture.h"

namespace Play {
namespace {

using Manager::QuestBattle::QuestBattleUiManager;
using Panel = View::Common::QuestCharacterStatusUiView;
using Influence = Data::QuestBattle::QuestBattleUserActInfluenceData;

struct BattleDisplay : BattleFixture {
  static QuestBattleUiManager& Hud() { return *Screen()->uiManager; }
  Ref<Panel> PanelAt(const std::string& name) { return ObjectAt(name)->GetComponent<Panel>(); }

  // The three seconds let the start settle before a test measures or taps anything.
  void StartQuietly(int stage) {
    StartBattle(stage);
    HoldComputer();
    Pass(3);
  }
  void FallWith(int crystals) {
    // ChangeGems takes a difference, so the present total is subtracted: with 50 held,
    // FallWith(20) passes -30 and leaves 20. The balance has to be right before the battle starts
    // and the popup offers a revival.
    OnServer([=](Player& ann) { Standin::ChangeGems(ann, crystals - Standin::GemsOf(ann).Total(), "For the test"); });
    StartBattle(1);
    KillParty();
    SeePopup("RetireOnDeathPopup");
  }
  bool WasCalled(const std::string& name) const { return std::ranges::count(BattleCalls(), name) > 0; }
};

Influence Hit(int action, int actor, int receiver, int value, ActionFlag flag = ActionFlag::Damage, int skill = 0) {
  return {.questHistoryId = action,
          .actionUserId = actor,
          .receivedUserId = receiver,
          .skillMstId = skill,
          .actionFlag = static_cast<int>(flag),
          .actionValue = value};
}

TEST_F(BattleDisplay, AGaugeWaitsForTheHitAndNoLongerThanFiveSeconds) {
  StartQuietly(1);
  const auto enemy = PanelAt("StatusPartsEnemy1");
  // GaugePercent is handled as hit points in spite of its name: half of full is written to the
  // enemy's hp and expected back from the gauge unchanged.
  const int own = Members::FindOwn()->userId, full = enemy->GaugePercent();
  const auto wound = [&](int hp) {
    // The lock comes before the wound. In the other order a push could move the gauge before it
    // was held, and the test would not see it wait.
    Hud().LockUpdateHpData({enemy->UserId()});
    OnBattle([=](Battle& battle) { battle.enemies[0].hp = hp; });
    Pass(2.5);
  };

  wound(full / 2);
  Hud().OnUserActUi({.influence = {Hit(9, own, enemy->UserId(), 321), Hit(5, own, own, 654)}});
  // Charge is an event of the same attack but not the blow, so the gauge has to stay at full after
  // it.
  Hud().OnSpineEventKeyCheck("Charge", own, {});
  Pass(0.5);
  EXPECT_EQ(enemy->GaugePercent(), full);
  // Only about three seconds of the lock have gone by here, 2.5 in wound and 0.5 after Charge, so
  // a fall of the gauge now is owed to the Hit event.
  Hud().OnSpineEventKeyCheck("Hit", own, {});
  SeeText("ActionValueViewMyCharacterNormal", "321");
  Pass(1);  // the push of each second may start the gauge's move anew; the five seconds are not over yet
  EXPECT_EQ(enemy->GaugePercent(), full / 2);

  // No event follows this second wound. The gauge still stands at half after the 2.5 seconds in
  // wound, and has to fall by itself within the next five.
  wound(full / 4);
  EXPECT_EQ(enemy->GaugePercent(), full / 2);
  Pass(5);
  EXPECT_EQ(enemy->GaugePercent(), full / 4);
  SeeNo("ActionValueViewMyCharacterNormal");
}

TEST_F(BattleDisplay, ABossTalksChangesItsModeAndFallsSlowly) {
  StartBattle(6);
  StrengthenParty();
  while (State() != "BossWave") {
    // Cleared anew in each round, so that WinWave has to deal only with the enemies who already
    // stand.
    OnBattle([](Battle& battle) { battle.reinforcements.clear(); });
    WinWave();
  }
  HoldComputer();
  SeeWords("Is it you? Are you the owner?");
  SeeWords("Say no. Say it gently.");
  WaitUntil("the end of the talk", [] { return !Hud().ConversationPlayingCheck(); });
  Hud().ConversationViewStart(Model::QuestBattle::QuestBossStoryMstModelRepository::GetByQuestStageMstId(6), {});
  EXPECT_TRUE(Hud().ConversationPlayingCheckDivide(99));  // as in a battle whose waves have a talk each
  const auto boss = PanelAt(fmt::format("StatusPartsEnemy{}", Members::FindBoss()->memberRank));
  OnBattle([](Battle& battle) {
    for (auto& enemy : battle.enemies) enemy.hp = 0;
  });
  // The client has to see the boss at 0 before it is raised below. If both changes came with one
  // push, there would be no fall and no second form to show.
  WaitUntil("the end of the first form", [] { return Members::FindBoss()->hp == 0; });
  Pass(1);
  EXPECT_TRUE(Hud().isGainTime);
  OnBattle([](Battle& battle) {
    for (auto& enemy : battle.enemies)
      if (enemy.isBoss) {
        // The test plays the server's part and raises the boss in mode 1 with half its hit points.
        // The panel follows in two steps: it howls while still in mode 0, and takes mode 1 and the
        // new gauge afterwards.
        enemy.modeType = 1;
        enemy.hp = enemy.maxHp / 2;
      }
  });
  WaitUntil("the howl", [&] { return boss->HowlingAction(); });
  EXPECT_EQ(boss->modeType, 0);
  WaitUntil("the second gauge", [&] { return boss->modeType == 1 && !boss->HowlingAction(); });
  Pass(2);
  Shot("second mode");
  EXPECT_EQ(boss->GaugePercent(), Members::FindBoss()->hp);
  KillEnemies();
  WaitUntil("the slow motion", [] { return Time::Scale() < 1; });
  See("QuestClearObject");
  Pass(1);
  Shot("clear");
}

TEST_F(BattleDisplay, TheClockRunsOnWhenOthersStepInForAllThatFellInABosssWave) {
  StartQuietly(2);
  std::vector<Standin::QuestBattle::Fighter> others;
  // Copied in the first wave while they are alive, for these same fighters step in later for the
  // fallen.
  OnBattle([&](Battle& battle) { others = battle.enemies; });
  while (State() != "BossWave") WinWave();
  HoldComputer();
  OnBattle([](Battle& battle) {
    for (auto& enemy : battle.enemies) enemy.hp = 0;
  });
  // Waits until the client itself knows of an empty side; replacing the list sooner could hide the
  // fall from it.
  WaitUntil("the fall", [] { return Members::FindBySideIsAlive(SideType::Rhs).empty(); });
  OnBattle([&](Battle& battle) { battle.enemies = others; });
  WaitUntil("the others", [&] { return !!Members::FindByUserIdAndSide(others[0].userId, SideType::Rhs); });
  Pass(2);  // and the next push
  EXPECT_TRUE(Hud().isGainTime);
}

TEST_F(BattleDisplay, TheMaskSaysWhatBlocksAndNoWaitFreesWhatIsOffForGood) {
  StartQuietly(1);
  Tap("autoPlayButton");
  SeeText("aiModeMaskView", "AUTO MODE...");
  // AUTO still blocks while a waiting period and a second block are laid over it. The mask says
  // Stand by... first, and then has to return to AUTO MODE... instead of vanishing, because the
  // older reason still holds.
  Hud().SetWaitingPeriod(1);
  Hud().SetNoUseArtChainOnSummonButton(true, false);
  SeeText("aiModeMaskView", "Stand by...");
  SeeText("aiModeMaskView", "AUTO MODE...");
  const auto isFree = [&](const char* button) { return ObjectAt(button)->GetComponent<Button>()->IsInteractable(); };
  EXPECT_FALSE(isFree("closeSkillTab"));
  Tap("autoPlayButton");
  SeeNo("aiModeMaskView");
  EXPECT_TRUE(isFree("normalCardButton"));

  // The end of the battle comes while this waiting period runs. When the period is over it may
  // take the mask away, but must not free the buttons that the end has switched off.
  Hud().SetWaitingPeriod(1);
  EXPECT_FALSE(isFree("normalCardButton"));
  Hud().AllActionButtonActivateForBattleEnd();
  SeeNo("aiModeMaskView");
  EXPECT_FALSE(isFree("autoPlayButton"));
}

TEST_F(BattleDisplay, ThePlayerRetiresThroughTheMenu) {
  StartQuietly(1);
  Tap("menuHomeButton");
  // Cancelled once and opened again, so that a cancel which left the menu stuck would be noticed.
  Tap("cancelButton");
  Tap("menuHomeButton");
  TapAndGoOn("retireButton");
  See("GameOverObject");
  Pass(1);
  EXPECT_EQ(CurrentPopup(), "");
  Shot("game over");
}

// The server knows nothing of the battle any more. An art that ran out, or a tap on AUTO or "Summon", once put its
// refusal over the end text.
TEST_F(BattleDisplay, NothingIsAskedOfABattleWhoseTimeIsOver) {
  StartQuietly(1);
  Tap("closeSkillTab");
  Tap("artButtonGroup/content#0");
  OnServer([](Player& ann) {
    auto& battle = *Standin::QuestBattle::BattleOf(ann);
    battle.art.artMstId = 3032;
    battle.art.initiator = battle.party[1].userId;
    battle.art.startTime = ann.world.Now();
    // The art would end at 6 seconds and the battle ends at 5, so the art runs out one second into
    // the end text, when nothing may be asked any more.
    battle.art.endTime = battle.art.startTime.AddSeconds(6);
    battle.endTime = ann.world.Now().AddSeconds(5);
  });
  See("TimeOverObject");
  // The list has been fetched before, so the count is taken now and compared at the end, instead
  // of expecting 0.
  const size_t asked = server.requests.All("*/get_art_list").size();
  TapAndGoOn("ownArtTimer/button");
  Pass(0.5);
  EXPECT_EQ(CurrentPopup(), "");  // what is asked or told of an art covered the end's words
  for (const char* button : {"autoPlayButton", "closeSkillTab"}) EXPECT_FALSE(CanTap(button)) << button;
  WaitUntil("the way out", [] { return !Screen(); });
  EXPECT_EQ(server.requests.All("*/get_art_list").size(), asked);
}

TEST_F(BattleDisplay, APlayerWhoFallsAloneIsToldToWaitAndThePopupGoesInAnyPanelWhenHeIsRaised) {
  StartQuietly(1);
  OnBattle([](Battle& battle) { battle.party[0].hp = 0; });
  SeePopup("RetireOnDeathPopup");
  See("deathSingle");
  EXPECT_FALSE(IsShown("countText"));
  // Leads from the first panel to the one about retiring, so that the revival below has to close
  // the popup from there.
  Tap("deathSingle/leftButton");
  See("retireSelected");
  OnBattle([](Battle& battle) { battle.party[0].hp = 100; });
  SeeNoPopup();
  // A closed popup alone does not prove that he can play again; the card's call has to arrive,
  // too.
  Pass(2);
  TapAndGoOn("deckCardGroup#0");
  WaitUntil("his skill", [&] { return WasCalled("skill_exec_player"); });
}

// The question for an art stayed under his own, and came up again over the end text.
TEST_F(BattleDisplay, WhoHasFallenIsNoLongerAskedForAnArt) {
  StartQuietly(1);
  Tap("closeSkillTab");
  Tap("artButtonGroup/content#0");
  OnBattle([](Battle& battle) { battle.party[0].hp = 0; });
  SeePopup("RetireOnDeathPopup");
  Tap("deathSingle/rightButton");
  // Leaves a popup that was covered the time to come up again.
  Pass(1);
  EXPECT_EQ(CurrentPopup(), "");
}

TEST_F(BattleDisplay, NobodyIsAskedAboutGivingUpWhenTheOthersHaveWon) {
  StartQuietly(1);
  OnBattle([](Battle& battle) {
    battle.party[0].hp = 0;
    // Makes the wave that is being fought the last one, so that felling these enemies wins the
    // whole battle.
    battle.totalWaveNum = 1;
  });
  SeePopup("RetireOnDeathPopup");
  // Puts a second question on top of the first. The victory has to close both, which is why
  // SeeNoPopup is the last check.
  Screen()->OnClickShowRetirePopup();
  SeePopup("RetireOnMenuPopup");
  KillEnemies();
  SeeNoPopup();
}

TEST_F(BattleDisplay, AContinueInTheLastSecondIsNotGivenUp) {
  // Twenty crystals pay for exactly one revival: with 19 the button is off in a later test, and
  // here the coins end at 0.
  FallWith(20);
  Tap("basePopup/leftButton");
  Tap("retireSelected/leftButton");
  Tap("basePopup/rightButton");
  EXPECT_FALSE(CanTap("revivalSelected/rightButton"));  // by a double tap
  SeeText("countText", "0");
  // The answer takes three seconds although the countdown already shows 0. The request under way
  // has to hold off the giving up, or the player would pay and lose the battle all the same.
  server.faults.Add({.path = "*continue*", .delay = std::chrono::seconds(3)});
  See("revivalSelected/rightButton");
  // Both taps are accepted by the button, yet only one quest_continue may go out.
  for (int tap = 0; tap < 2; tap++) EXPECT_TRUE(Input::Tap("revivalSelected/rightButton"));
  SeeNoPopup();
  HoldComputer();
  // Long enough for a countdown that was not stopped to end the battle after the revival.
  Pass(15);
  EXPECT_EQ(std::ranges::count(BattleCalls(), "quest_continue"), 1);
  EXPECT_EQ(State(), "NormalWave");
  EXPECT_EQ(UserModel::Coin(), 0);
}

TEST_F(BattleDisplay, WhoTapsOnAndOnForARevivalGetsItInTime) {
  FallWith(20);
  Tap("basePopup/rightButton");
  const Vector2 place = Sight::MiddleOf(*ObjectAt("revivalSelected/rightButton"));
  for (int tap = 0; tap < 10; tap++) {
    Pass(0.4);
    // Raw events hit the same place whether or not the button takes taps yet. The y is turned over
    // because MiddleOf and PointerEvent count it from opposite edges. Ten rounds of 0.4 seconds
    // last 4 seconds, so a lock that each early tap renewed would never let one through.
    for (const auto phase : {PointerPhase::Down, PointerPhase::Up})
      Input::Handle(PointerEvent{phase, 0, place.x, Screen::Size().y - place.y});
  }
  EXPECT_EQ(std::ranges::count(BattleCalls(), "quest_continue"), 1);
}

TEST_F(BattleDisplay, WithoutEnoughCrystalsTheBattleIsGivenUpAfterTheCountdown) {
  FallWith(19);
  Pass(19);
  Tap("basePopup/waitButton");  // for somebody else to pay; he is asked again later
  SeeNoPopup();
  SeePopup("RetireOnDeathPopup");
  EXPECT_FALSE(ObjectAt("basePopup/rightButton")->GetComponent<Button>()->IsInteractable());
  // The popup still stands after 19.5 seconds and is gone after 22. The countdown therefore began
  // anew when it came back, and did not go on from the 19 seconds spent before waitButton.
  Pass(19.5);
  SeePopup("RetireOnDeathPopup");
  Pass(2.5);
  EXPECT_EQ(CurrentPopup(), "");
  WaitUntil("the end", [&] { return WasCalled("user_retire") || WasCalled("user_lose"); });
}

TEST_F(BattleDisplay, TheCountdownEndsWhenSomebodyStandsAgainAndBeginsAnewWhenHeFalls) {
  FallWith(19);
  HoldComputer();
  // Lets the countdown get well under way, so that the 10 seen after the second fall can only come
  // from a new one.
  SeeText("countText", "7");
  OnBattle([](Battle& battle) { battle.party[1].hp = 100; });  // as when a friend joins
  See("deathSingle");
  // Longer than what was left of the old countdown, which would have given the battle up by now.
  Pass(20);
  EXPECT_FALSE(IsShown("countText"));
  KillParty();
  SeeText("countText", "10");
  WaitUntil("the end", [&] { return WasCalled("user_retire") || WasCalled("user_lose"); });
}

// Stands for the display and the list of arts, and writes down what the timer tells them.
struct TimerListener : View::Common::ArtListViewBase, View::Common::IArtTimerHud {
  // Each call appends its word, so one comparison checks what was told, how often and in which
  // order.
  std::string heard;
  // isBlocked keeps the latest state that the timer reported; holdsArt is the answer that a test
  // wants HoldsArt to give.
  bool isBlocked{}, holdsArt{};

  void UpdateArtCardStatus(bool artBlock, bool) override { isBlocked = artBlock; }
  std::optional<Caller> FindArtCaller(int) const override { return {}; }
  void ArtUsePopup(bool isNew, const Model::Art::ArtMstModel&, const std::string&,
                   Ptr<Model::Character::CharacterModel>) override {
    heard += isNew ? "called " : "begun ";
  }
  void StartSummonCutin(bool, int, int) override { heard += "cut-in "; }
  void ArtAffectToSkill(int, bool) override { heard += "over "; }
  bool HoldsArt() const override { return holdsArt; }
};

TEST_F(BattleDisplay, AnArtCountsDownStartsAndEndsOnItsTimer) {
  StartQuietly(1);
  const auto original = Hud().GetComponentInChildren<View::Common::BattleArtTimerView>(true);
  const auto timer = Instantiate(original, &Hud().GetObject());
  // The copy gets a name of its own, so that the paths below find it and not the battle's own
  // timer.
  timer->GetObject().SetName("timer");
  timer->GetObject().SetActive(true);
  const auto listener = SceneObject::Create("listener")->AddComponent<TimerListener>();
  timer->Init(listener, UserModelRepository::GetOwn());
  timer->artButtonGroup = listener;
  const auto arts = Model::Art::ArtMstModelRepository::GetAll();
  const int art = arts.back()->artMstId;
  const auto icon = [this] { return ObjectAt("timer/prepareImage")->GetComponent<Image>()->Sprite(); };
  const DateTime noon = DateTime::FromUnixSeconds(0);
  // All times are seconds from one fixed origin, and end stands before start because start has the
  // default 65. The result is true when the timer takes up an art anew, and false for an unknown
  // id or for news of the art that it already runs.
  const auto activate = [&](int id, int now, int end, int start = 65) {
    return timer->ActivateTimer(id, 77, 0, noon.AddSeconds(now), noon.AddSeconds(start), noon.AddSeconds(end));
  };

  EXPECT_FALSE(activate(987654, 0, 90));
  EXPECT_TRUE(activate(art, 0, 90));
  // Taken before the art's picture has loaded; the last checks compare with it.
  const SpritePtr none = icon();
  SeeText("timer/timerText", "01:03");
  EXPECT_TRUE(listener->isBlocked);
  // The start moves from 65 to 70, which puts the art off by five seconds, and the timer says so.
  EXPECT_FALSE(activate(art, 2, 95, 70));
  SeeText("timer/artClockText", "Rewound");
  Pass(2);
  // While the list holds the art, a moved time is taken over without a word. The start goes from
  // 70 back to 65, and at second 3 that leaves 62 seconds, or 01:02.
  listener->holdsArt = true;
  Pass(0.3);
  EXPECT_FALSE(activate(art, 3, 92));
  SeeText("timer/timerText", "01:02");
  listener->holdsArt = false;
  EXPECT_FALSE(activate(art, 4, 90));
  Pass(0.3);
  EXPECT_FALSE(IsShown("timer/artClockText")) << "it was only held";
  // Now equals the start of 65, so the art begins. Its end moves from 90 to 80 at the same time,
  // which makes the 10 seconds saved.
  EXPECT_FALSE(activate(art, 65, 80));
  Pass(0.3);
  SeeText("timer/artClockText", "10 s saved");
  EXPECT_EQ(listener->heard, "called begun cut-in ");
  WaitUntil("the art's end", [&] { return !listener->isBlocked; });
  EXPECT_EQ(listener->heard, "called begun cut-in over ");
  // From 81 to 85 four seconds are left, so the text soon reads 00:03 and the cards are blocked
  // once more.
  EXPECT_FALSE(activate(art, 81, 85));  // somebody has prolonged it in its last moment
  Pass(0.3);
  SeeText("timer/timerText", "00:03");
  EXPECT_TRUE(listener->isBlocked);
  WaitUntil("the art's end", [&] { return !listener->isBlocked; });

  // Forgets the art, so that the same id counts as new in the next call and gives true.
  timer->DisableTimer();
  Pass(0.3);
  EXPECT_TRUE(activate(art, 0, 80));
  Pass(2);
  EXPECT_EQ(timer->UsedPlayerID(), 77);
  EXPECT_TRUE(CanTap("timer/button"));

  EXPECT_NE(icon(), none);
  EXPECT_TRUE(activate(arts.front()->artMstId, 0, 80));
  EXPECT_EQ(icon(), none);  // its own is still on its way
}

TEST_F(BattleDisplay, ValuesBuffsAndNamesShowAndGo) {
  StartQuietly(1);
  OnBattle([](Battle& battle) {
    battle.comboCount = 1234;
    battle.comboUserId = battle.party[1].userId;
    for (auto* side : {&battle.party, &battle.enemies})
      for (auto& each : *side) {
        each.attackEffectLevel = 2;
        each.magicDefenceEffectLevel = -1;
        // Takes a third by integer division, so 100 becomes 67 and 1 stays 1: the gauges move but
        // nobody falls.
        each.hp -= each.hp / 3;
      }
  });
  SeeText("comboCountText", "1,234combo");
  const auto labels = ObjectAt("mainViewContainer");
  Pass(4);
  // Brings the status icons to the same point of their round in each run, for the picture taken
  // below.
  WaitUntil("the icons' round",
            [] { return std::abs(Config::Battle::BattleConfig::StatusAnimationNowTime - 1) < 0.1; });
  const size_t atRest = labels->Children().size();
  const auto show = [](Vector3 place, int value, ActionFlag flag, Validness validness, bool isMine) {
    Hud().ShowActionValue(value, flag, validness, AttackMeansType::None, 1, place, std::identity(), true, isMine);
  };
  // 1001 over four hits is 250.25 for each, so a part of 251 has to be seen further down.
  show({150, 930}, 1001, ActionFlag::FourConsecutiveHits, Validness::Weak, true);
  show({380, 930}, 87, ActionFlag::Damage, Validness::Resist, false);
  show({600, 930}, 640, ActionFlag::Recovery, Validness::Normal, false);
  show({150, 830}, 0, ActionFlag::Miss, Validness::Normal, true);
  show({380, 830}, 2, ActionFlag::AllBuff, Validness::Normal, true);
  show({600, 830}, -1, ActionFlag::DefenceBuff, Validness::Normal, false);
  show({600, 730}, 5, ActionFlag::SpRecovery, Validness::Normal, false);
  Hud().SkillNameView(true, 5, "Last Word");
  Hud().ViewChatTextInStage({}, Model::Chat::ChatStampMstModelRepository::GetByChatStampMstId(2), 2, &Hud().GetObject(),
                            [](Vector3) { return Vector3{380, 600}; });
  EXPECT_EQ(labels->Children().size(), atRest + 8);
  Pass(0.5);
  SeeText("ActionValueViewMyCharacterWeak", "251");
  Shot("values");
  Pass(4);
  // The labels have to remove themselves, or they would pile up during a battle.
  EXPECT_EQ(labels->Children().size(), atRest);
}

TEST_F(BattleDisplay, ACardsCostFollowsTheArtAndItsDetailTheFinger) {
  StartQuietly(1);
  const auto card = SceneObject::Create("card", &Hud().GetObject())
                        ->AddComponent<View::Common::Battle::BattleSkillCardButtonViewBase>();
  const int cardDataId = QuestBattleDataManager::Instance().QuestBattleCard.at(0)->cardDataId;
  struct Case {
    int sp, own, attribute, change, cost;
  };
  // The third case changes attribute 2, which this card does not follow, so 7 stays 7. In the
  // fourth an own value of -500 raises 10 by half to 15: a negative value makes the card dearer,
  // counted in thousandths.
  for (const auto [sp, own, attribute, change, cost] :
       {Case{1, 0, 0, 0, 1}, {3, 0, 1, 900, 2}, {7, 0, 2, 500, 7}, {10, -500, 0, 0, 15}, {15, 100, 0, 200, 11}}) {
    card->BaseInit(nullptr, 3, 1, cardDataId, 1, 1, 15, 0, 3, sp, own);
    card->SkillBuffSpChange(attribute, change, true);
    EXPECT_EQ(card->ActualSp(), cost) << sp;
  }
  card->SkillBuffEffectAttributeView(1, true, false);
  Shot("card");
  bool wasShown = false;
  // Hold returns only when the finger has been lifted, so the look is planned beforehand for
  // second 1.2 of the 1.5.
  card->Invoke("Look", 1.2, [&] { wasShown = IsShown("battleSkillDetailView"); });
  Hold("card", 1.5);
  EXPECT_TRUE(wasShown);
  SeeNo("battleSkillDetailView");
}

TEST_F(BattleDisplay, AReleasedJobCanBeConfirmedAfterASecond) {
  Start();
  const auto view = SceneObject::Create("release")->AddComponent<View::Common::ResultJobReleaseView>();
  view->SetUI({}, Model::Character::CharacterModelRepository::GetByCharacterMstId(3));
  const auto ok = ObjectAt("release/okButton")->GetComponent<Button>();
  // The button is still off at 0.8 seconds and on at 1.2, which encloses the one second without
  // depending on a single frame.
  Pass(0.8);
  EXPECT_FALSE(ok->IsInteractable());
  Pass(0.4);
  EXPECT_TRUE(ok->IsInteractable());
  Shot("released");
}

TEST(EnemyHit, OnlyTheLastSkillShowsAndFourBuffsAreOne) {
  using enum ActionFlag;
  // The damage of 10 belongs to skill 5 and is dropped, as skill 6 comes later. Receiver 2 has all
  // four buffs, which become one AllBuff with the attack buff's -1, while receiver 1 has a single
  // buff and keeps it. The order of the result is checked, too.
  const auto shown = Panel::RefactorInfluenceData(
      {Hit(1, 9, 1, 10, Damage, 5), Hit(1, 9, 2, 20, Damage, 6), Hit(1, 9, 1, 1, AttackBuff, 6),
       Hit(1, 9, 2, -1, AttackBuff, 6), Hit(1, 9, 2, -2, DefenceBuff, 6), Hit(1, 9, 2, -3, MagicAttackBuff, 6),
       Hit(1, 9, 2, -4, MagicDefenceBuff, 6)});
  std::vector<std::tuple<int, ActionFlag, int>> values;
  for (const auto& each : shown) values.emplace_back(each.receivedUserId, each.ActionFlag(), each.actionValue);
  EXPECT_EQ(values, (decltype(values){{2, AllBuff, -1}, {2, Damage, 20}, {1, AttackBuff, 1}}));
}

TEST(BattleClock, TheServerCanOnlyShortenIt) {
  const auto seconds = TimeSpan::FromSeconds;
  View::QuestBattle::QuestBattleClock clock;
  // A clock that has not been told any time yet must not end the battle.
  EXPECT_FALSE(clock.IsOver());
  clock.TimeUpdate(seconds(10), seconds(50));
  clock.Advance(seconds(4), seconds(60));
  // After 4 of the 10 seconds 6 are left. The server's 9 would lengthen that and is ignored, so 6
  // and 54 stand.
  clock.TimeUpdate(seconds(9), seconds(51));
  EXPECT_EQ(clock.Remain(), seconds(6));
  EXPECT_EQ(clock.Past(), seconds(54));
  // Seven seconds are more than the 6 left, so the clock stops at its total of 60 instead of 61,
  // and the server's late 5 does not start it again.
  clock.Advance(seconds(7), seconds(60));
  clock.TimeUpdate(seconds(5), seconds(55));
  EXPECT_TRUE(clock.IsOver());
  EXPECT_EQ(clock.Past(), seconds(60));
}

}  // namespace
}  // namespace Play
