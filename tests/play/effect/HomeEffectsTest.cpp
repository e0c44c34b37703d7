/*
 * Checks the home page's seasonal effects: petals or pollen, swaying boughs and the rim light,
 * which lives in global material state that other screens would see as well. The display type is
 * set on the server before the start, and the tests then leave the page and come back, or leave it
 * for good. What is global has to go whenever the page is left and return with it.
 */
#include "engine/motion/Particles.h"
#include "engine/ui/looks/Looks.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/view/effect/ScenarioStillAnimAssistance.h"
#include "game/view/effect/camera/CameraEffectPlayers.h"
#include "game/view/effect/camera/DotFadeCommandBuffer.h"
#include "tests/play/PlayFixture.h"

namespace Play {

namespace {

// An empty screen to go to, so that whatever effect is seen there was left over from the home
// page.
class EffectDetail : public BaseController {};
SCENE("EffectDetail", EffectDetail);

}  // namespace

struct HomeEffects : PlayFixture {
  // The configuration has to be changed before Start, so that the page's first answer already
  // carries it. In these tests type 1 shows petals and type 0 does not.
  void StartInSpring(int displayType) {
    server.Run([&](World& world) {
      world.config.One<GetMyPageInfoRes>().specialBackgroundDustEffectInfo = {
          "BlossomBack", "mypage_blossom", "BlossomFront", "mypage_blossom", displayType, EffectRateInfo{1, 3}};
    });
    Start();
  }
  // Leaves the home page alive and returns to it with the way back. The script runs a second after
  // the arrival, when the page's effects should be gone.
  void VisitDetail(const Script& meanwhile) {
    BaseController::Instance()->OnAliveTransitionSceneStart("EffectDetail", {});
    SeeScreen("EffectDetail");
    Pass(1);
    meanwhile();
    BaseController::Instance()->OnTransitionSceneBackStart();
    SeeScreen("Mypage");
  }
  static bool IsOn(const char* name) { return static_cast<bool>(SceneObject::Find(name)); }
  static bool HasRim() { return Material::Globals().HasKeyword("CUSTOM_AVATAE_RIM"); }
  static float SwayOf(const char* bough) {
    return SceneObject::Find(bough)->GetComponent<Graphic>()->Material()->GetFloat("_ShackSetTime");
  }
};

TEST_F(HomeEffects, TheRimFollowsTheBackgroundAndStaysOffOtherScreens) {
  StartInSpring(1);
  Pass(1);
  Shot("petals");
  EXPECT_TRUE(HasRim() && IsOn("frontPetalObject") && IsOn("petalObject"));
  EXPECT_FALSE(IsOn("frontPollenObject") || IsOn("pollenObject"));
  VisitDetail([] { EXPECT_FALSE(HasRim()); });
  EXPECT_TRUE(HasRim());
  Tap("switchViewButton");
  Tap("backgroundChangeButton");
  EXPECT_FALSE(HasRim());
  Tap("backgroundChangeButton");
  EXPECT_EQ(Material::Globals().GetColor("_GlobalRimColor").b, 1);
  const auto place = [](const char* name) { return SceneObject::Find(name)->SiblingIndex(); };
  // A lower index means an earlier sibling, so the background must come before the blossoms that
  // belong in front of it.
  EXPECT_LT(place("Winter(Clone)"), place("BlossomBack(Clone)"));
}

TEST_F(HomeEffects, TheBoughsSwayInTurnAndAgainAfterADetailScreen) {
  StartInSpring(0);
  EXPECT_FALSE(IsOn("frontPetalObject") || IsOn("petalObject"));
  VisitDetail([] {});
  WaitUntil("the left bough sways", [] { return SwayOf("shakeImageL") > 0; });
  // The left bough has begun while the right one is still at 0, which shows that they take turns.
  EXPECT_EQ(SwayOf("shakeImageR"), 0);
  Pass(3);
  Shot("pollen");
  EXPECT_GT(SwayOf("shakeImageR"), 0);
  EXPECT_TRUE(SceneObject::Find("shakeParticleRight")->GetComponent<Particles>()->IsPlaying());
}

TEST_F(HomeEffects, AScreenThatIsLeftInMidEffectLeavesNothingBehind) {
  using namespace View::Effect;
  StartInSpring(0);
  // A weak pointer does not keep the texture alive, so it can show at the end that nobody else
  // does either.
  const std::weak_ptr rim = Material::Globals().GetTexture("_ProjectionRimMap");
  ASSERT_FALSE(rim.expired());
  const auto never = [] { ADD_FAILURE() << "called back"; };
  // The effects are cut off in the middle, so a callback from any of them would be a call into a
  // page that has been left.
  const auto holder = SceneObject::Create("effects", &BaseController::Instance()->GetObject());
  holder->AddComponent<DotFadeCommandBuffer>()->PlayDotFade(true, never, 10);
  const auto player = holder->AddComponent<ColiseumBlockNoiseController>();
  Looks::Apply(*player, *Json::Parse(R"({"time": 10})"), "a test");
  player->Play(holder->AddComponent<BlockNoise>(), never);
  const auto stills = holder->AddComponent<ScenarioStillAnimAssistance>();
  stills->Initialize({}, {}, {}, never, SpecialAction::Selection_1);
  stills->Play(never);
  Pass(0.5);
  BaseController::Instance()->OnTransitionSceneStart("EffectDetail");
  SeeScreen("EffectDetail");
  // Longer than the 10 seconds given to the dots and the noise, so a leftover timer would have run
  // out and called back by now.
  Pass(12);
  EXPECT_TRUE(ImageEffect::InOrder().empty() && Material::Globals().Keywords().empty() && rim.expired());
}

}  // namespace Play
