/*
 * Plays the hunt for SP inside a guild battle with strokes of a simulated finger. The other
 * fighters are brought to a stop on entering, so that the player's SP can be compared with what
 * the struck enemies carried. A test sums up the wave before it strikes, since fallen enemies no
 * longer count. It then closes, leaves or disturbs the hunt at some moment and checks that each
 * gain was booked once.
 */
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/manager/gvg_battle/sp/GvgRecoverySpPlayView.h"
#include "game/manager/gvg_battle/stage/GvgStageCamera.h"
#include "game/manager/gvg_battle/ui/GvgBattleModeCheck.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/net/gvg_battle/GvgBattleDebugApi.h"
#include "tests/play/Sight.h"
#include "tests/play/gvg_battle/GuildFight.h"

namespace Play {

using Members = Model::GvgBattle::GvgBattleGuildMemberModelRepository;
using Enemy = View::GvgBattle::GvgBattleRecoverySpEnemyInfo;

// The player leaves the fight to hunt for SP.
struct GuildHunt : GuildFight {
  void Enter(Place place = Place::current()) {
    Start();
    JoinBattle(place);
  }
  // Separate from Enter so that a test can store values between the login and the battle.
  void JoinBattle(Place place = Place::current()) {
    GoTo(60);
    Tap("headerGvgButton", place);
    SeeScreen("GvgBattleControllerVer2", place);
    SeeState("Field", place);
    LetOthersStand();
    Pass(6);
  }
  static int OwnSp() { return Members::FindOwn()->gvgSp; }
  static std::vector<Ref<Enemy>> Enemies() {
    // Inactive slots are searched as well, and those without an enemy are dropped. The size is
    // thus the number still standing: 8 for a whole wave, 0 for a cleared one.
    auto slots = SceneObject::Find("spRecoveryMode")->GetComponentsInChildren<Enemy>(true);
    std::erase_if(slots, [](const auto& slot) { return !slot->EnemyViewInfo(); });
    return slots;
  }
  // Reads the points at the time of the call, so a gain must be summed before the stroke.
  static int SpOf(const std::vector<Ref<Enemy>>& enemies) {
    int sum = 0;
    for (const auto& enemy : enemies) sum += enemy->SpPoint();
    return sum;
  }
  void Open(Place place = Place::current()) {
    Tap("spRecoveryButon", place);
    SeeWave(place);
  }
  void SeeWave(Place place = Place::current()) {
    WaitUntil("a whole wave", [] { return Enemies().size() == 8; }, place);
    Pass(0.5);
  }
  // The finger goes over all of them without leaving the screen.
  void StrokeOver(const std::vector<Ref<Enemy>>& enemies) {
    const auto finger = [&](PointerPhase phase, const Ref<Enemy>& enemy) {
      const Vector2 place = enemy->SphereColliderInfo()->PlaceOnScreen();
      // The finger's y runs from the opposite edge: on a screen 1624 high, a place at 1600 becomes
      // 24.
      Input::Handle(PointerEvent{phase, 0, place.x, Screen::Size().y - place.y});
      Pass(0.1);
    };
    // One press, a move to each enemy and one release at 0.1 seconds apiece: eight enemies make
    // ten events in a second. The list must not be empty, as its front and back are read.
    finger(PointerPhase::Down, enemies.front());
    for (const auto& enemy : enemies) finger(PointerPhase::Move, enemy);
    Shot("chain");
    finger(PointerPhase::Up, enemies.back());
  }
};

TEST_F(GuildHunt, AWaveFallsInOneStrokeAndItsSpAreBookedOnce) {
  Enter();
  const int before = OwnSp();
  Tap("menuButton");  // an open menu doesn't hold up the hunt
  Open();
  EXPECT_FALSE(CanTap("menuButton"));
  const auto areaOf = [this](const char* path) {
    const Transform& place = ObjectAt(path)->GetTransform();
    return place.World().Bounds(place.LocalRect());
  };
  EXPECT_FALSE(areaOf("spModeView/chatTextScrollPos").Overlaps(areaOf("spModeCloseButton")));
  // Taken from the standing wave; StrokeOver below gets the same enemies, since nothing passes in
  // between.
  const int gain = SpOf(Enemies());
  StrokeOver(Enemies());
  Pass(1);
  Shot("strike");
  WaitUntil("the end of the wave", [] { return Enemies().empty(); });
  Shot("cleared");
  SeeWave();
  Shot("next wave");
  // Checked after the next wave has come, so a second booking in the meantime would show.
  EXPECT_EQ(OwnSp(), before + gain);
}

TEST_F(GuildHunt, ItLiesInTheMiddleOfTheScreenInASiegeToo) {
  Enter();
  patience = 60;
  GvgBattleDebugApi::EnemyAllDeadDamage();
  SeeState("Siege");
  SetSp(10);
  const Ref<Camera> camera = SceneObject::FindFirst<Manager::GvgBattle::GvgStageCamera>()->frontSpriteCamera;
  // The camera leans in a siege. Its place is noted before the hunt and has to be the same after
  // it.
  const Vector3 leaning = camera->GetLens().position;
  Open();
  Pass(0.5);
  Shot("hunt");
  for (const auto& enemy : Enemies()) {
    const float x = enemy->SphereColliderInfo()->PlaceOnScreen().x;
    // Leaves 60 free at either edge if the screen is 750 wide: 750 - 60 = 690.
    EXPECT_GT(x, 60);
    EXPECT_LT(x, 690);
  }
  Screen()->OnSpRecoveryModeEnd();
  Pass(2);
  Shot("siege");
  EXPECT_LT((camera->GetLens().position - leaning).Length(), 0.001f);
}

TEST_F(GuildHunt, AJobsCompanionStaysOnTheField) {
  Enter();
  const auto hunt = SceneObject::Find("spRecoveryMode")->GetComponent<Manager::GvgBattle::GvgRecoverySpPlayView>();
  const auto oriel = CharacterModelRepository::MakeByCharacterMstId(3);
  ASSERT_TRUE(oriel->IsSpirit());
  // Begun before the hunt opens, so the figure may still be loading then; the wait below covers
  // that.
  hunt->StartTask(hunt->ChangeCharacter(oriel, CardModelRepository::GetCardModel(111)));
  Open();
  WaitUntil("Oriel", [&] { return hunt->CreatedSpineAvatar()->IsSetuped(); });
  Pass(1);
  Shot("alone");
  EXPECT_FALSE(hunt->CreatedSpineAvatar()->SpiritController());
}

TEST_F(GuildHunt, ASwingThatTheEndCutsShortIsNoHitOnTheField) {
  Enter();
  Open();
  const int own = Members::FindOwn()->userId;
  // One enemy is enough: the hunt is ended right after the kill, while the swing may still be
  // running.
  StrokeOver({Enemies().front()});
  WaitUntil("a kill", [] { return Enemies().size() == 7; });
  // A hit by the player on the player with a number that is easy to find on the screen. It must
  // not be shown once the hunt is over.
  SceneObject::FindFirst<Manager::GvgBattle::GvgBattleStatusPanels>()->Route(
      {{.actionUserId = own,
        .receivedUserId = own,
        .actionFlag = static_cast<int>(ActionFlag::Damage),
        .actionValue = 4321}});
  Screen()->OnSpRecoveryModeEnd();
  // Ten looks over one second, since a number that flashes up could be gone again by a single look
  // at the end.
  for (int i = 0; i < 10; i++) {
    Pass(0.1);
    ASSERT_EQ(Sight::AllWords().find("4321"), std::string::npos);
  }
}

TEST_F(GuildHunt, ItOpensDuringTheFilmOfAGod) {
  Enter();
  const auto showFilm = [](bool isOn) {
    CurrentScreen::Send<EventHandler::GvgBattle::IGvgBattleUiEventHandler>(
        [=](auto& screen) { screen.OnActivateOtherCameras(!isOn, isOn, 0, true); });
  };
  showFilm(true);
  // The tap has to be accepted while the film hides the other cameras. The wave is awaited after
  // the film.
  EXPECT_TRUE(Input::Tap("spRecoveryButon"));
  Pass(1);
  showFilm(false);
  SeeWave();
}

// SP once fell to the next hunt, were lost or came twice when the hunt closed at the wrong moment.
TEST_F(GuildHunt, WheneverItClosesEachSpIsBookedOnce) {
  Enter();
  // Holds the SP in hand plus those the standing wave carries, that is, what the player would have
  // if the whole wave fell.
  int expected = OwnSp();
  Open();
  const auto closeAndReopen = [&](const char* when) {
    Screen()->OnSpRecoveryModeEnd();
    // Read at the moment of closing. With 100 in hand, a wave of 80 and 30 still standing, 180 -
    // 30 = 150 must be booked, including hits whose report was still under way.
    const int left = SpOf(Enemies());
    Pass(4);
    EXPECT_EQ(OwnSp(), expected - left) << when;
    EXPECT_TRUE(CanTap("menuButton")) << when;
    Tap("spRecoveryButon");
    WaitUntil("enemies", [] { return !Enemies().empty(); });
    Pass(1.5);
    // Started anew from the reopened hunt, so an error of the first round can't cancel one of the
    // second.
    expected = OwnSp() + SpOf(Enemies());
  };
  expected += SpOf(Enemies());
  StrokeOver(Enemies());
  Pass(0.8);
  closeAndReopen("in the middle of a chain");
  StrokeOver(Enemies());
  WaitUntil("the end of the wave", [] { return Enemies().empty(); });
  Pass(0.35);
  closeAndReopen("while SP are reported and the next wave comes");
  // Closing just as a wave comes must not leave two waves on top of each other.
  EXPECT_LE(Enemies().size(), 8u);
}

TEST_F(GuildHunt, WhoGoesHomeInTheMiddleOfItKeepsWhatHasBeenWon) {
  Enter();
  const int before = OwnSp();
  Open();
  const auto all = Enemies();
  const std::vector<Ref<Enemy>> struck(all.begin(), all.begin() + 3);
  const int gain = SpOf(struck);
  StrokeOver(struck);
  WaitUntil("three less", [] { return Enemies().size() == 5; });
  Pass(1);
  PressBack();
  SeeScreen("Mypage");
  // The progress towards the special attack is kept in the stored value beyond the screen.
  EXPECT_GT(StoredValueBase::GetValue<Data::GvgBattle::SpRecoveryValue>().checkSpecialPoint, 0);
  Tap("headerGvgButton");
  SeeState("Field");
  // The return must neither lose the three enemies' SP nor book them again.
  EXPECT_EQ(OwnSp(), before + gain);
}

TEST_F(GuildHunt, ItClosesInTheMiddleOfASpecialAttackWhichWasReadyFromTheHuntBefore) {
  Start();
  Data::GvgBattle::SpRecoveryValue stored;
  // Stored before the battle is joined and tied to this match by its id; with 100 points the
  // special attack can be used at once.
  stored.gvgDataId = match.gvgDataId;
  stored.checkSpecialPoint = 100;
  StoredValueBase::SetValue(stored);
  JoinBattle();
  const int before = OwnSp();
  Open();
  const int all = SpOf(Enemies());
  TapAndGoOn("characterSlot");
  WaitUntil("some hits", [] { return Enemies().size() < 6; });
  Screen()->OnSpRecoveryModeEnd();
  const int left = SpOf(Enemies());
  EXPECT_GT(left, 0);
  Pass(4);
  // Hits of the special attack count double. If a wave is worth 80 and 30 are left, 2 * 50 = 100
  // are booked.
  EXPECT_EQ(OwnSp(), before + 2 * (all - left));
  Tap("spRecoveryButon");
  Pass(1.5);
  // The survivors wait in the reopened hunt with their old worth. Struck normally they count once,
  // which makes 100 + 30 = 130 in the example.
  EXPECT_EQ(SpOf(Enemies()), left);
  StrokeOver(Enemies());
  WaitUntil("the end of the wave", [] { return Enemies().empty(); });
  SeeWave();
  EXPECT_EQ(OwnSp(), before + 2 * (all - left) + left);
}

TEST_F(GuildHunt, TheSpecialAttackOf100PointsFillsTheRestAndTheFightGoesOn) {
  Enter();
  SetSp(400);
  Open();
  // Two whole waves and four more enemies, 20 in all, fill the gauge.
  for (int wave = 0; wave < 2; wave++) {
    StrokeOver(Enemies());
    WaitUntil("the end of the wave", [] { return Enemies().empty(); });
    SeeWave();
  }
  Shot("gauge");
  const auto all = Enemies();
  StrokeOver({all.begin(), all.begin() + 4});
  WaitUntil("four less", [] { return Enemies().size() == 4; });
  Pass(1);
  Shot("ready");
  TapAndGoOn("characterSlot");
  for (const char* moment : {"aside", "wind-up", "strike", "hits"}) {
    Pass(0.6);
    Shot(moment);
  }
  // Nobody closes the hunt here: it has to end by itself when the SP are full.
  WaitUntil("the field", [] { return !Manager::GvgBattle::GvgBattleModeCheck::isSpMode; });
  Pass(1);
  EXPECT_EQ(OwnSp(), Members::FindOwn()->gvgSpMax);
  Shot("back");
}

TEST_F(GuildHunt, TheBattleGoesOnAfterARefusedOrLostCallOfTheHunt) {
  const auto hunt = [&] {
    Enter();
    Tap("spRecoveryButon");
    Pass(4);
    // When the failed call was the one that brings enemies, there may be none, and a stroke needs
    // at least one.
    if (Enemies().size() == 8) StrokeOver(Enemies());
    Pass(8);
  };
  FailEachCall(hunt, "/api/gvg/*sp_recovery*");
}

}  // namespace Play
