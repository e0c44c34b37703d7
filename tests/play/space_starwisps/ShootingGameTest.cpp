/*
 * Plays the shooting game with keys, taps and touches, and checks the waves, the credits, the
 * result and the rewards kept by the server. A test sets the formation and the settings on the
 * server before it opens the scene. Then the helpers take over: they wait until a wave marches,
 * shoot it down or let it win, and the screens and recorded calls are compared afterwards. Some
 * tests call the server directly, where only the payment matters.
 */
#include "engine/device/HeldKeys.h"
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "game/event_handler/quest_event_map/QuestEventInitialData.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/item/ItemTypes.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "game/net/space_starwisps/SpaceStarwispsApi.h"
#include "game/view/space_starwisps/StarwispsField.h"
#include "standin/gacha/ShootingGame.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "tests/play/BackKeys.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {

using namespace Net::Http::SpaceStarwisps;
using View::SpaceStarwisps::StarwispsField;

struct ShootingGame : QuestPartyFixture {
  using Enemy = Ref<View::SpaceStarwisps::SpaceStarwispEnemyController>;
  static constexpr int practice = 6501, endless = 6502;
  // One character for each of the 11 columns, so enemies stand in columns 4, 6 and 8. At 10 points
  // each they make the score of 30 that is expected below.
  static constexpr const char* threeEnemies = "....A.A.A..";

  ShootingGame() { patience = 120; }

  void SetFormation(const std::string& formation) {
    OnServer([=](Player& ann) { ann.world.config.One<Standin::ShootingSettings>().formation = formation; });
  }
  // The practice is marked as cleared first, because the endless stage is locked without it.
  void Open(int questStageMstId) {
    OnServer([](Player& ann) { Standin::SetCleared(ann, {practice}); });
    Start("SpaceStarwisps", SpaceStarwispsInitialData{questStageMstId});
  }

  static Ref<StarwispsField> Field() { return SceneObject::FindFirst<StarwispsField>(); }
  // Searches from the last row upwards and takes the first enemy from the left. Empty when there
  // is no field or no enemy, which the callers take as "nothing left".
  static Enemy LowestEnemy() {
    const auto field = Field();
    if (!field || field->Formation()->Count() == 0) return {};
    for (int row = 4; row >= 0; row--)
      for (int column = 0; column < 11; column++)
        if (const auto enemy = field->Formation()->At(column, row)) return enemy;
    return {};
  }
  void AwaitWave() {
    WaitUntil("the formation marches", [] {
      const auto enemy = LowestEnemy();
      // The ship is checked too, since after a loss the wave may be there before the player can
      // steer again.
      return enemy && enemy->isStartMove && !Field()->Player()->IsDead();
    });
  }
  // Follows the lowest enemy with the arrow keys, and holds the space bar.
  void ShootAll() {
    AwaitWave();
    HeldKeys::Set(HeldKey::Space, true);
    // The condition also steers: each time it is asked, it sets the arrow keys anew for the enemy
    // that is lowest at that moment.
    WaitUntil("all enemies are shot", [] {
      const auto enemy = LowestEnemy();
      if (!enemy) return true;
      // Positive when the enemy is to the right of the ship. Within 0.1 to either side both arrows
      // are released, so the ship doesn't swing to and fro below it.
      const float way = enemy->GetObject().GetTransform().StagePosition().x -
                        Field()->Player()->GetObject().GetTransform().StagePosition().x;
      HeldKeys::Set(HeldKey::Left, way < -0.1f);
      HeldKeys::Set(HeldKey::Right, way > 0.1f);
      return false;
    });
    // Held keys outlast this function, and the ship would go on moving and shooting in the next
    // step.
    HeldKeys::ReleaseAll();
  }
  // The last enemy hurries down when nobody shoots it.
  void LetThemCome() {
    AwaitWave();
    // The scene may already have been left when this is asked, so a missing field counts as a lost
    // ship.
    WaitUntil("the ship is lost", [] { return !Field() || Field()->Player()->IsDead(); });
  }
  size_t CountCalls(const std::string& name) { return server.requests.All("/api/space_starwisps/" + name).size(); }
};

TEST_F(ShootingGame, APracticeIsFoundAmongTheEventsAndOpensTheNextStage) {
  SetFormation(threeEnemies);
  Start("QuestEventTop");
  SeeThatPlayerCanGoOn();
  // The place of the event in the list is taken from the server's own answer, so the test doesn't
  // depend on how many events come before it.
  const auto events = CallAs<GetEventAreaListRes>(uuid, QuestOutBattleApi::GetVarekEventAreaList.url, BriscEmptyReq());
  const auto row = std::ranges::find(events.eventAreaList, 65, &EventAreaListRecord::questAreaMstId);
  Tap(fmt::format("eventQuestScrollView/list#{}/questEventSelectButton", row - events.eventAreaList.begin()));
  SeeScreen("QuestStageMenu");
  SeeWords("One: Practice");
  Tap("questSelectStageButton");
  SeeScreen("QuestUnitStandBy");
  SeeThatPlayerCanGoOn();
  // Read before the start, because the play takes 3 from it and the menu is checked against the
  // rest.
  const int stamina = FromServer([](Player& ann) { return Standin::StaminaOf(ann); });
  Tap("startOnButton");
  SkipStoriesUntil("SpaceStarwisps");
  AwaitWave();
  Shot("the formation");
  Tap("ShotButton");
  // The back key pauses the play, and it has to be resumed before ShootAll, which waits for a
  // marching wave.
  PressBack();
  See("fadePause");
  Tap("pauseButton");
  ShootAll();
  SeeScreen("SpaceStarwispsResult");
  SeeText("stageTitleText", "Space Star Wisp Crossover, Round One: Practice");
  SeeText("scoreValueText", "30");
  Pass(1);
  Shot("result");
  Tap("touchToNextButton");
  SeeScreen("QuestStageMenu");
  SeeWords("Until the Lights Go Out");
  EXPECT_EQ(CountCalls("get_ranking_info"), 0u);
  SeeWords(fmt::format("{}/30", stamina - 3));
  EXPECT_TRUE(FromServer([](Player& ann) {
    return std::ranges::any_of(PresentsOf(ann), [](const auto& present) {
      return present.comment.starts_with("30 points at the Star Machine: EXP +") && present.num == 10 &&
             ObjectType(present.objectType) == ObjectType::FreeCoin;
    });
  })) << "for the first clear";
  EXPECT_FALSE(FromServer([](Player& ann) { return Standin::IsStageLocked(ann, endless); }));
  const auto ranking = CallAs<GetRankingInfoRes>(uuid, SpaceStarwispsApi::getRankingInfoUrl, BriscEmptyReq());
  EXPECT_EQ(ranking.ownRanking, 0);  // only endless plays are ranked
}

TEST_F(ShootingGame, APracticeIsClearedAlsoAfterALostShip) {
  SetFormation(threeEnemies);
  OnServer([](Player& ann) { ann.world.config.One<Standin::ShootingSettings>().isPeaceful = true; });
  Start("SpaceStarwisps");  // as ./run --scene does
  // The ship is lost first and the wave shot down afterwards; the clear has to count all the same
  // and unlock the endless stage.
  LetThemCome();
  ShootAll();
  SeeScreen("SpaceStarwispsResult");
  EXPECT_FALSE(FromServer([](Player& ann) { return Standin::IsStageLocked(ann, endless); }));
}

TEST_F(ShootingGame, AnEndlessPlayGoesOnUntilTheCreditsAreGone) {
  SetFormation(threeEnemies);
  OnServer([](Player& ann) { ann.world.config.One<Standin::ShootingSettings>().isPeaceful = true; });
  Open(endless);
  ShootAll();
  Field()->Player()->DiePlayer();  // by a shot that was still on its way
  Pass(0.2);
  Shot("hit");
  SeeWords("C R E D I T\n2 > 1\n( RESTART )");
  AwaitWave();
  // Each continuation is one call of "next". The loss after the cleared wave has used the first of
  // the two credits.
  EXPECT_EQ(CountCalls("next"), 1u);

  LetThemCome();
  SeeWords("C R E D I T\n1 > 0\n( RESTART )");
  ShootAll();
  // No credit is left at the third loss, so the play ends and "next" stays at two calls.
  Field()->Player()->DiePlayer();
  SeeWords("GAME OVER");
  SeeScreen("SpaceStarwispsResult");
  EXPECT_EQ(CountCalls("next"), 2u);
  WaitUntil("the guides talk", [] { return CanTap("navigatorTalkSkipButton"); });
  Pass(1.5);
  // Pressed while the guides are talking, it must not leave the result, or the talk and the record
  // would be missed.
  PressBack();
  Pass(2);
  SeeScreen("SpaceStarwispsResult");
  Tap("navigatorTalkSkipButton");
  See("newText");
  Pass(1.5);
  Shot("new record");
  Tap("touchToNextButton");
  SeeScreen("SpaceStarwispsRanking");
  SeeThatPlayerCanGoOn();
  Pass(1);
  Shot("ranking");
  PressBack();
  SeeScreen("QuestStageMenu");
  // Neither the back key during the talk nor the way to the ranking may report the play a second
  // time.
  EXPECT_EQ(CountCalls("end"), 1u);
}

// It was paid like a battle, and nothing said with what.
TEST_F(ShootingGame, OnlyHitsArePaidAndThePresentsNameWhatTheyBring) {
  SetFormation(threeEnemies);
  OnServer([](Player& ann) {
    ann.world.config.One<Standin::ShootingSettings>().isPeaceful = true;
    // Replaces the player's running boosts by this one, which lasts for an hour and so covers both
    // plays.
    ann.All<Data::Item::BoostItemRecord>() = {{.effectType = static_cast<int>(ItemEffectType::GoldBoost),
                                               .effectValue = 200,
                                               .endTime = ann.world.Now().AddHours(1)}};
  });
  // Adds up the gold of the presents whose comment begins with the given words, so the two plays
  // can be told apart by their scores.
  const auto goldFor = [this](const char* comment) {
    return FromServer([=](Player& ann) {
      int gold = 0;
      for (const auto& gift : PresentsOf(ann))
        if (gift.comment.starts_with(comment) && ObjectModel::IsGold(gift.objectType)) gold += gift.num;
      return gold;
    });
  };
  for (const int score : {0, 10}) {
    // Stamina and the cleared practice are set again for each play, so the second one starts under
    // the same conditions as the first.
    OnServer([](Player& ann) { Standin::StaminaOf(ann) = 30; });
    OnServer([](Player& ann) { Standin::SetCleared(ann, {practice}); });
    CallAs<StartRes>(uuid, SpaceStarwispsApi::startUrl, StartReq{endless});
    CallAs<EndRes>(uuid, SpaceStarwispsApi::endUrl, EndReq{endless, score});
  }
  EXPECT_EQ(goldFor("0 points at the Star Machine"), 0);
  // 400 for the ten points, doubled by the boost. The play without a hit brings nothing, boost or
  // not.
  EXPECT_EQ(goldFor("10 points at the Star Machine"), 800) << "a candle doubles it";
}

TEST_F(ShootingGame, OneFingerHoldsTheStickWhileAnotherFires) {
  OnServer([](Player& ann) { ann.world.config.One<Standin::ShootingSettings>().isPeaceful = true; });
  Open(endless);
  AwaitWave();
  const auto touch = [](PointerPhase phase, int finger, const std::string& path, float aside = 0) {
    const Vector2 place = Input::PlaceOf(path).value();
    // PlaceOf counts the height from the opposite edge to the pointer event, so y is turned over.
    // aside shifts the finger from the middle of the object.
    Input::Handle(PointerEvent{phase, finger, place.x + aside, Screen::Size().y - place.y});
  };
  const auto place = [] { return Field()->Player()->GetObject().GetTransform().AnchoredPosition().x; };
  touch(PointerPhase::Down, 0, "joystick");
  touch(PointerPhase::Move, 0, "joystick", -60);
  Pass(0.5);
  // Half a second to the left brings the ship to -1, so it is well short of the edge when the
  // second finger comes down.
  EXPECT_NEAR(place(), -1, 0.1f);
  touch(PointerPhase::Down, 1, "ShotButton");
  Pass(frameLength);
  Shot("a shot");
  EXPECT_TRUE(SceneObject::Find("Bullet"));
  Pass(2);
  // Two more seconds would carry it further than the range allows; it has to stop at the edge
  // while both fingers stay down.
  EXPECT_NEAR(place(), -StarwispsField::playerRange, 0.1f);
  touch(PointerPhase::Up, 1, "ShotButton");
  touch(PointerPhase::Up, 0, "joystick", -60);
  // Taken right after the finger is lifted: the ship must stay there and not drift on.
  const float left = place();
  Pass(0.5);
  EXPECT_NEAR(place(), left, 0.1f);

  Tap("autoAttackButton");
  // A full formation has 5 rows of 11, which is 55 enemies; with six gone 49 are left.
  WaitUntil("six are shot", [] { return Field()->Formation()->Count() < 50; });
}

// What the play has cost and brought is only shown.
TEST_F(ShootingGame, WithoutTheNewUserDataTheResultComesAllTheSame) {
  SetFormation("....A......");
  Open(practice);
  AwaitWave();
  // Cleared once the play is running, so that only the request after its end is counted.
  server.requests.Clear();
  server.faults.Add({.path = "/api/user/get_user_data", .errorCode = 10'001});
  ShootAll();
  SeeScreen("SpaceStarwispsResult");
  // One attempt is enough: the failed request is neither repeated nor allowed to hold up the
  // result.
  EXPECT_EQ(server.requests.All("/api/user/get_user_data").size(), 1u);
  SeeText("scoreValueText", "10");
}

// A pause would stay unseen below the black, and nothing there could end it.
TEST_F(ShootingGame, WhatIsBlackCanNotBePaused) {
  SetFormation("....A......");
  Open(practice);
  // While the screen is black the field is either missing or inactive; both are accepted.
  EXPECT_FALSE(Field() && Field()->GetObject().IsActive());
  PressBackAtOnce();
  // Also proves that the key press did nothing, since a paused wave would never be shot down.
  ShootAll();
  SeeWords("GAME\nCLEAR");
  // Waits until the screen has gone black after the clear, so that the second press falls there.
  // If it paused the play, the result would not come.
  Pass(1.9);
  PressBackAtOnce();
  SeeScreen("SpaceStarwispsResult");
}

TEST_F(ShootingGame, EachCallMayFail) {
  SetFormation("....A......");
  FailEachCall(
      [&] {
        Open(endless);
        ShootAll();
        LetThemCome();
        LetThemCome();
        // Two losses use up the two credits and this third one ends the play, so the walk passes
        // through the calls for continuing, ending and ranking.
        LetThemCome();
        SeeScreen("SpaceStarwispsResult");
        WaitUntil("the guides talk", [] { return CanTap("navigatorTalkSkipButton"); });
        Tap("navigatorTalkSkipButton");
        Tap("touchToNextButton");
        SeeScreen("SpaceStarwispsRanking");
        SeeThatPlayerCanGoOn();
      },
      "/api/space_starwisps/*");
}

}  // namespace Play
