#include "engine/effects/Effect.h"
#include "engine/render/device/RenderDevice.h"
#include "game/manager/quest_battle/stage/StageAvatars.h"
#include "game/manager/quest_battle/stage/StageCamera.h"
#include "game/view/common/battle/status/QuestCharacterStatusUiView.h"
#include "tests/play/quest_battle/BattleFixture.h"

namespace Play {
namespace {

using namespace Manager::QuestBattle;

// The last two tests give every one of these patterns the same fault, a delay of three seconds in
// one and a 404 in the other.
constexpr const char* stageBundles[] = {"*quest_background*", "*enemy_spine*", "*_effect_prefab*", "*character_spine*"};

struct BattleStage : BattleFixture {
  static QuestBattlePlayManager& Stage() { return *Screen()->playManager; }
  static StageAvatars& Avatars() { return *Stage().GetComponentInChildren<StageAvatars>(); }
  static StageCamera& Cameras() { return *Stage().GetComponentInChildren<StageCamera>(); }
  static float Field() { return Cameras().frontSpriteCamera->FieldOfView(); }
  static Vector3 Eye() { return Cameras().frontSpriteCamera->GetLens().position; }
  // The tests read a height of 0 as an enemy that is there but hasn't grown yet, and unitScale as
  // one that is fully grown.
  static float SizeOf(const StageAvatars::Avatar& avatar) { return avatar->characterPos->GetTransform().Scale().y; }
  // The result is empty while no boss stands on the stage, so code that may run before his
  // entrance has to test it first.
  static StageAvatars::Avatar Boss() {
    return Avatars().First([](auto& avatar) { return avatar.isBoss; });
  }

  // Maps the panel's own rectangle through its world transform, so that the scales and offsets of
  // its parents count and panels of different avatars can be compared with each other and with the
  // screen's width.
  static Rect PanelOf(const StageAvatars::Avatar& avatar) {
    const Transform& panel = avatar->statusGroupManagerQuest->GetObject().GetTransform();
    return panel.World().Bounds(panel.LocalRect());
  }
  // Compares each panel with those collected before it, so every pair is checked once, the tenth
  // panel against nine others. The final count matters: with missing avatars the loop would find
  // no overlap and prove little.
  static void SeeTenPanelsApart() {
    std::vector<Rect> panels;
    for (const auto& avatar : Avatars().All([](auto&) { return true; })) {
      const Rect area = PanelOf(avatar);
      EXPECT_TRUE(area.x >= 0 && area.Max().x <= 750) << avatar->GetObject().Name();
      EXPECT_FALSE(std::ranges::any_of(panels, [&](const Rect& other) { return other.Overlaps(area); }))
          << avatar->GetObject().Name();
      panels.push_back(area);
    }
    EXPECT_EQ(panels.size(), 10);
  }
  // Waits for a zoom to begin or, with false, for all zooms to end. The play manager is tested
  // first because Stage() dereferences it, and right after OpenBattle it may not be there yet.
  void SeeCloseUp(bool isNear = true) {
    WaitUntil("the cameras", [=] { return Screen()->playManager && Stage().CheckAnyCameraZoom() == isNear; });
  }
  void StartQuietly(int stage) {
    StartBattle(stage);
    HoldComputer();
  }
  // Into the first stage, up to the light in which he comes.
  int JoinAsBob() {
    const int bob = AddPlayer("bob");
    StartQuietly(1);
    // Three steps in fixed order: Bob joins the stage by the API, then the room by the relay, and
    // the relay's answer becomes the payload of the news pushed to the room. Only that news tells
    // the running client of him.
    CallAs<Standin::QuestBattle::QuestBattleJoinStageRes>("bob", "/api/quest_battle/join_stage",
                                                          Standin::QuestBattle::QuestBattleJoinStageReq{1, 1});
    const auto joined = RelayAs("bob", {.path = "/json/quest_battle/join_room", .room = "quest_1"});
    const auto news = Json::Object({{"room_id", "quest_1"}, {"payload", joined}});
    server.Run([&](World& world) { world.relay.Push("quest_1", "room_join_result", "bob", news.Write()); });
    WaitUntil("his light", [] { return !!SceneObject::Find("joinMemberAppearEffect(Clone)"); });
    return bob;
  }
  // Stops at the drama before the boss, so the caller can still see his whole entrance. The coarse
  // frame length stays set for the rest of the test, and later pauses advance in steps of 0.1
  // seconds too.
  void RunToBoss(int stage) {
    frameLength = 0.1;
    StartBattle(stage);
    WinWave();
    KillEnemies();
    SeeState("BossPopDrama");
  }
};

TEST_F(BattleStage, ItOpensCloseToThePlayerAndAShakeEndsAtRest) {
  OpenBattle(1);
  SeeCloseUp();
  EXPECT_EQ(Field(), 12);
  // The opening zoom is centred on the player's own figure, with a field of view of 12 against 22
  // once it has ended.
  EXPECT_NEAR(Eye().x, Avatars().MyCharacter()->Position().x, 1e-3);
  Shot("opening");
  SeeCloseUp(false);
  Pass(0.1);
  EXPECT_EQ(Field(), 22);
  // The resting place is noted before two shakes start at once. After 0.4 seconds the eye must be
  // off it, after 0.6 exactly back, which fails if the second shake takes a displaced position for
  // its rest.
  const Vector3 rest = Eye();
  Stage().ScreenCameraShakeWithTime(9);
  Stage().ScreenCameraShakeWithTime(1);
  Pass(0.4);
  EXPECT_NE(Eye(), rest);
  Pass(0.2);
  EXPECT_EQ(Eye(), rest);
}

TEST_F(BattleStage, FiveAgainstFiveFitATallScreenAndNoPanelHidesAnother) {
  // The taller device is opened when the login scene loads, so everything laid out later sees the
  // new size. The listener must therefore be added before the start.
  SceneManager::SceneLoaded().Add([](const std::string& scene) {
    if (scene == "Login") RenderDevice::Open({.kind = RenderDevice::Current().GetKind(), .width = 750, .height = 1624});
  });
  StartQuietly(8);
  Pass(2);
  Shot("tall");
  EXPECT_EQ(Field(), 27);
  EXPECT_EQ(Eye().y, -2);
  SeeTenPanelsApart();
}

// The close-up once cut the enemies' back rank off, and with it the numbers of the hit.
TEST_F(BattleStage, FiveAgainstFiveFitTheUsualScreenAndTheCloseUpOfASkillKeepsAllEnemies) {
  StartQuietly(8);
  Pass(4);
  Shot("five against five");
  SeeTenPanelsApart();
  TapAndGoOn("deckCardGroup#0");
  SeeCloseUp();
  Pass(0.9);
  Shot("skill");
  EXPECT_EQ(Field(), 18);
  // The close-up may push panels outwards, so the enemies are held against the right edge and the
  // player against the left.
  for (const auto& enemy : Avatars().OfSide(false)) EXPECT_LE(PanelOf(enemy).Max().x, 750);
  EXPECT_GE(PanelOf(Avatars().MyCharacter()).x, 0);
}

TEST_F(BattleStage, AJoinerComesInLightUnderHisNameAndWearsHisOwnJob) {
  const int bob = JoinAsBob();
  Pass(0.4);
  Shot("light");
  // At the light the avatar with Bob's id doesn't exist yet; looking it up without this wait could
  // give an empty reference.
  WaitUntil("his figure", [&] { return !!Avatars().ByUserId(bob); });
  Pass(0.6);
  Shot("name");
  EXPECT_EQ(Avatars().ByUserId(bob)->characterMstId, Members::FindByUserId(bob)->characterMstId);
  EXPECT_EQ(Avatars().ByUserId(bob)->statusGroupManagerQuest->UserId(), bob);
  // Still five, because the joiner replaces a companion instead of being added to the party.
  EXPECT_EQ(Avatars().OfSide(true).size(), 5);
}

// The new figure begins its motions anew, and so left out the step back of the companion's blow.
TEST_F(BattleStage, AJoinerStandsAtHisPlaceAlsoWhenTheCompanionThereWasStriking) {
  const int rank = Members::FindByUserId(JoinAsBob())->memberRank;
  // While the light shines, the companion still holds the place that has the joiner's rank, so
  // this finds the companion's avatar.
  const auto place = Avatars().First([&](auto& one) { return one.isOwn && one.standPositionNumber == rank; });
  const auto enemy = Avatars().OfSide(false)[0];
  Pass(0.2);
  // The blow starts shortly before the figures change, so the change falls into the middle of the
  // movement. Back at rest, the place must have an offset of exactly zero.
  place->ActionCheck({{.actionUserId = place->UserId, .receivedUserId = enemy->UserId, .actionValue = 1}}, {enemy});
  Pass(2);
  Shot("place");
  EXPECT_EQ(place->characterPos->GetTransform().AnchoredPosition(), Vector2());
}

// The companion who had made room for him still took the place, and then wasn't shown either.
TEST_F(BattleStage, WhoJoinsARaidWhileItsStageLoadsStandsThere) {
  constexpr int bob = 77;
  SceneManager::SceneLoaded().Add([](const std::string& scene) {
    if (scene != "GveBattleUI") return;
    const auto companion = Members::FindBySideAndMemberRank(4, SideType::Lhs);
    // The record is copied before the companion gives way, so the joiner takes over his rank and
    // side but none of the change. Only the user id differs.
    const auto joiner = MakePtr<Data::QuestBattle::QuestBattleMemberRecord>(*companion);
    joiner->userId = bob;
    companion.JoinChangedMember();
    Members::Regist(Members::MakeByRecord(joiner));
  });
  OpenBattle(9901, "GveBattleController");
  WaitUntil("his figure", [] { return !!Avatars().ByUserId(bob); });
}

TEST_F(BattleStage, ThePartyRunsToTheNextWaveWhoseEnemiesThenGrow) {
  StartQuietly(1);
  const auto ground = Stage().GetComponentInChildren<StageScenery>()->backgroundGroup->slidingMaterailGround.Get();
  KillEnemies();
  WaitUntil("the dash", [&] { return ground->OffsetX() > 1; });
  Shot("dash");
  // An assertion that stops the test, because with no enemies the loop below would check nothing
  // and pass.
  ASSERT_EQ(Avatars().OfSide(false).size(), 3);
  // The next wave is already on the stage during the dash, at size zero; it grows only when the
  // ground has come to rest at an offset of 2.
  for (const auto& enemy : Avatars().OfSide(false)) EXPECT_EQ(SizeOf(enemy), 0);
  Pass(2.5);
  EXPECT_EQ(ground->OffsetX(), 2);
  for (const auto& enemy : Avatars().OfSide(false)) EXPECT_EQ(SizeOf(enemy), enemy->unitScale);
}

TEST_F(BattleStage, AnUnknownEnemyCountsAsDoneAndOneBeyondTheFormationTakesItsLastPlace) {
  StartQuietly(1);
  // The server's next situation, which doesn't know the two, would take them away.
  server.Run([&](World& world) { world.relay.Cut(uuid); });
  const auto last = Avatars().OfSide(false).back();
  // Builds an enemy from the last one's record, changing only its ids and rank. The model is
  // registered as well as returned, so that lookups among the members find it too.
  const auto like = [&](int rank, int mstId) {
    auto record = MakePtr<Data::QuestBattle::QuestBattleMemberRecord>(*last->ownMemberModel.operator->());
    record->userId += 100;
    record->memberRank = rank;
    record->questEnemyMstId = mstId;
    Members::Regist(Members::MakeByRecord(record));
    return Members::MakeByRecord(record);
  };
  bool isDone = false;
  // Rank 7 gets the enemy id 987,654, which is unknown, and rank 9 the known id 1. The callback
  // must come in spite of the first: an enemy that can't be made may not hold up the wave, and
  // afterwards counts as not alive.
  Stage().StartTask(Stage().RhsNormalEnemyInit(1, {like(7, 987'654), like(9, 1)}, {}, [&] { isDone = true; }));
  WaitUntil("both", [&] { return isDone; });
  EXPECT_FALSE(Stage().IsAliveInMemberRank(7));
  EXPECT_TRUE(Stage().IsAliveInMemberRank(9));
}

TEST_F(BattleStage, ABossIsAnnouncedByNameAndGrowsInACloseUp) {
  RunToBoss(3);
  WaitUntil("the omen", [] { return !!SceneObject::Find("questBossPop(Clone)"); });
  Pass(0.6);
  Shot("omen");
  SeeText("WarningObject/bossName", Members::FindBoss()->name);
  Pass(0.8);
  Shot("warning");
  SeeCloseUp();
  // Size zero when the close-up has already begun proves that the growth happens inside it and not
  // before the camera arrives.
  EXPECT_EQ(SizeOf(Boss()), 0);
  Pass(2.5);
  Shot("entrance");
  EXPECT_EQ(SizeOf(Boss()), Boss()->unitScale);
  SeeCloseUp(false);
}

// Each pair holds the number of an effect and the id of the enemy whose skill has to show it.
struct EnemySkillWalk : BattleStage, testing::WithParamInterface<std::pair<int, int>> {};
INSTANTIATE_TEST_SUITE_P(, EnemySkillWalk,
                         testing::Values(std::pair(447, 7), std::pair(448, 103), std::pair(449, 104),
                                         std::pair(450, 8)));

// Those effects come with the program, and were once taken for none.
TEST_P(EnemySkillWalk, ShowsItsEffect) {
  const auto [effectId, questEnemyMstId] = GetParam();
  StartQuietly(1);
  Pass(3);
  // The computer is held since the start, so this one enemy has its next action cleared to let it
  // strike.
  OnBattle([&](Battle& battle) {
    auto& enemy = battle.enemies.front();
    enemy.questEnemyMstId = questEnemyMstId;
    enemy.actionCount = 11;
    enemy.nextAction = {};
  });
  Ref<SceneObject> effect;
  WaitUntil("the effect", [&] {
    // The number is padded to four digits, so 447 is looked for as
    // battle_effect_prefab_0447(Clone). Being found isn't enough, the effect must also be playing.
    effect = SceneObject::Find(fmt::format("battle_effect_prefab_{:04}(Clone)", effectId));
    return effect && effect->GetComponent<Effect>()->IsPlaying();
  });
  Pass(0.2);
  Shot("hit");
  Pass(0.2);
  Shot("after it");
}

// After five seconds he came without it.
TEST_F(BattleStage, ABossEntersWithHisEffectAlsoOnASlowLine) {
  // Eight seconds for the entrance effect lie beyond the five named above, so a boss who doesn't
  // wait for it would fail here.
  for (const auto [path, seconds] : {std::pair{"*boss_destroy_effect_prefab*", 4}, {"*boss_appear_effect_prefab*", 8}})
    server.faults.Add({.path = path, .times = Fault::Always, .delay = std::chrono::seconds(seconds)});
  RunToBoss(3);
  WaitUntil("his effect", [] { return !!SceneObject::Find("boss_appear_effect_prefab_0001(Clone)"); });
}

// Only one showed, a quarter of the HP that went.
TEST_F(BattleStage, ASkillThatHitsFourTimesShowsFourNumbers) {
  constexpr int fordWolf = 101;
  StartQuietly(1);
  Pass(3);
  const auto labels = ObjectAt("mainViewContainer");
  // Labels that are there before the blow are subtracted. The fourth wait needs four more children
  // than this at the same moment, so the numbers must stand together and not replace one another.
  const size_t atRest = labels->Children().size();
  OnBattle([](Battle& battle) {
    auto& enemy = battle.enemies.front();
    enemy.questEnemyMstId = fordWolf;
    enemy.actionCount = 11;
    enemy.nextAction = {};
  });
  for (size_t number = 1; number <= 4; number++) {
    WaitUntil("the next number", [&] { return labels->Children().size() >= atRest + number; });
    Shot("bite");
  }
}

TEST_F(BattleStage, ABossIsShownAndTheSlowMotionEndsAlsoWhenTheirZoomsAreRefused) {
  RunToBoss(3);
  WaitUntil("the boss", [] { return !!Boss(); });
  // This long zoom occupies the camera before the boss's own entrance asks for it. His zoom is
  // then refused, and he must stand there at full size after half a second anyway.
  Stage().BossChangeOrDieZoomUp(Boss()->UserId, 12, 1);
  SeeState("BossAppearZoom");
  Pass(0.5);
  EXPECT_EQ(SizeOf(Boss()), Boss()->unitScale);

  Time::SetScale(0.4);
  // The first zoom still runs, as the check below shows, so this one is refused as well. Even so,
  // the time scale must return from 0.4 to 1 when its half second is over.
  Stage().BossChangeOrDieZoomUp(Boss()->UserId, 0.5f, 1);
  Pass(0.7);
  EXPECT_TRUE(Stage().CheckAnyCameraZoom());
  EXPECT_EQ(Time::Scale(), 1);
  SeeCloseUp(false);
}

// He won then, and for good: no blow of his was seen any more.
TEST_F(BattleStage, WhoLiesFallenAtAVictoryAndIsRevivedInTheNextWaveFightsOn) {
  StartBattle(42);
  StrengthenParty();
  WinWave();
  WinWave();
  HoldComputer();
  int fallen = 0;
  OnBattle([&](Battle& battle) {
    fallen = battle.party[1].userId;
    battle.party[1].hp = 0;
  });
  // Waits for the animator's state, because a change of HP on the server reaches the figure only
  // with later news.
  const auto see = [&](const char* state) {
    WaitUntil(state, [&] { return Avatars().ByUserId(fallen)->animator->CurrentState().IsName(state); });
  };
  see("Dead");
  KillEnemies();
  SeeState("CrackStageClearDrama");
  SeeFighting();
  // Held anew for the new wave, in which he must still lie there until his HP are given back.
  HoldComputer();
  see("Dead");
  OnBattle([](Battle& battle) { battle.party[1].hp = battle.party[1].maxHp; });
  see("Idle");
  Pass(1);
  see("Idle");
}

TEST_F(BattleStage, ANoiseThatIsStoppedAtOnceNeverStarts) {
  StartQuietly(1);
  std::string told;
  // Writes the calls down in order: "name" when the name is to be shown, "+" for noise on and "-"
  // for off.
  const auto chain = [&](bool isOn, bool) { told += isOn ? "+" : "-"; };
  const auto play = [&] { Stage().StartTask(Stage().PlayGrayScaleNoise([&] { told += "name"; }, chain)); };
  play();
  Stage().StopGrayScaleNoise(false, chain);
  Stage().StopGrayScaleNoise(false, chain);
  Pass(0.4);
  EXPECT_FALSE(Cameras().blockNoise->IsEnabled());
  play();
  play();
  Pass(1);
  Shot("noise");
  EXPECT_EQ(Cameras().blockNoise->grayscale, 1);
  // The first start gives "name" and the two stops a single "-"; the two starts after it give one
  // "name" and one "+". A repeated start or stop therefore reports nothing.
  EXPECT_EQ(told, "name-name+");
}

TEST_F(BattleStage, BuffsTakeTurnsBetweenTwoPlacesAndDamageKeepsItsOwn) {
  StartQuietly(1);
  const auto own = Avatars().MyCharacter();
  const auto heightOf = [](const auto& anchor) { return anchor->GetTransform().StagePosition().y; };
  // The order of the cases is part of the test. The attack buff takes buffPos2, recovery uses
  // damagePos without taking a turn, the miss gets buffPos raised by 0.3, and the next buff is
  // back at buffPos2.
  const std::pair<ActionFlag, float> cases[] = {{ActionFlag::AttackBuff, heightOf(own->buffPos2)},
                                                {ActionFlag::Recovery, heightOf(own->damagePos)},
                                                {ActionFlag::Miss, heightOf(own->buffPos) + 0.3f},
                                                {ActionFlag::AllBuff, heightOf(own->buffPos2)}};
  for (const auto& [flag, height] : cases)
    EXPECT_TRUE(Stage().GetTargetPosition(own->UserId, flag, [&](Vector3 at) { EXPECT_EQ(at.y, height); }, true));
  // A user id that no avatar has gives false instead of a position.
  EXPECT_FALSE(Stage().GetTargetPosition(-1, ActionFlag::Damage, [](Vector3) {}, false));
}

TEST_F(BattleStage, OfTwoArtsAtOnceTheFirstShowsAndAChestIsCountedASecondAfterItsDrop) {
  StartQuietly(1);
  const auto enemy = Avatars().OfSide(false).front();
  // Both arts arrive within one frame. Only the first may be seen, with its 777 and a single
  // effect under the root.
  for (const int damage : {777, 888})
    Stage().OnArtAct({.artInfluence = {{.receivedUserId = enemy->UserId, .actionFlag = 1, .actionValue = damage}}});
  Pass(2.3);
  Shot("art");
  SeeWords("777");
  EXPECT_EQ(Stage().GetComponentInChildren<StageScenery>()->sceneEffectRoot->Children().size(), 1);

  Stage().GetRewardItem(enemy->characterPos, 3, 1);
  Stage().GetRewardItem(enemy->characterPos, 4, 1);
  Pass(0.8);
  EXPECT_EQ(TextOf("reward1Text"), "0");
  Pass(0.4);
  Shot("chests");
  // The three counters are read as one text: a one in the first and zeros in the other two.
  EXPECT_EQ(TextOf("reward1Text") + TextOf("reward2Text") + TextOf("reward3Text"), "100");
}

TEST_F(BattleStage, WithBundlesThatComeLateTheBattleIsStillWon) {
  frameLength = 0.1;
  patience = 120;
  for (const char* bundles : stageBundles)
    server.faults.Add({.path = bundles, .times = Fault::Always, .delay = std::chrono::seconds(3)});
  RunToBoss(3);
  SeeFighting();
  WaitUntil("all enemies", [] {
    const auto enemies = Avatars().OfSide(false);
    // Boss() comes first because all_of is true for an empty list, which would let the wait end
    // before anyone has appeared.
    return Boss() && std::ranges::all_of(enemies, [](const auto& enemy) { return SizeOf(enemy) == enemy->unitScale; });
  });
  KillEnemies();
  SeeState("StageClearDrama");
}

TEST_F(BattleStage, WithoutAnyOfItsBundlesTheBattleIsStillWon) {
  frameLength = 0.1;
  for (const char* bundles : stageBundles)
    server.faults.Add({.path = bundles, .times = Fault::Always, .httpStatus = 404});
  RunToBoss(3);
  // Here nothing waits for the enemies to grow, unlike in the test with late bundles: without
  // bundles the fight has to go on regardless of figures.
  SeeFighting();
  Shot("bare");
  KillEnemies();
  SeeState("StageClearDrama");
}

}  // namespace
}  // namespace Play
