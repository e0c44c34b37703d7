/*
 * Checks that pictures and figures from bundles arrive, and how often the server is asked for
 * them, when its host is quick, slow, silent or broken. A small gallery registered under two scene
 * names lets the walks go back and forth between screens that need the same bundles. Faults are
 * laid on the server by path before the step that loads, and cleared when the host is to recover.
 * EarlierRun separates runs of the program, which share what is kept on the device.
 */
#include "engine/ui/Image.h"
#include "engine/ui/control/Button.h"
#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/asset_bundle/object/ObjectAssetLoader.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/login/LoginSequence.h"
#include "game/manager/common/EnemySpineObjectFactory.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

// Shows two pictures of two bundles, and leads to the other gallery.
class Gallery : public BaseController {
 public:
  // SeePictures looks both images up by these names.
  WIRED(Image, flagImage);
  WIRED(Image, goldImage);

 private:
  void OnCreate() override {
    BaseController::OnCreate();
    // Two tasks of their own, so a late bundle holds up neither the other picture nor the button
    // below.
    StartTask(Show(flagImage, FlagAssetLoader::LoadFlagData(901)));
    StartTask(Show(goldImage, ObjectAssetLoader::LoadLSprite(ObjectAssetLoader::Type::Gold)));
    nextButton->onClick.Add(
        [this] { OnTransitionSceneStart(OwnScene() == "EastGallery" ? "WestGallery" : "EastGallery"); });
  }
  std::string OwnScene() { return GetObject().GetScene()->Name(); }
  // The image comes by value, because a coroutine that waits outlives the call that started it and
  // a reference could dangle.
  static Routine Show(Ref<Image> image, RoutineOf<SpritePtr> load) { image->SetSprite(co_await load); }

  WIRED(Button, nextButton);
};
SCENE("EastGallery", Gallery);
SCENE("WestGallery", Gallery);

struct BundlesTest : PlayFixture {
  void SeePictures() {
    // The right name isn't enough: a sprite whose texture is broken doesn't count as shown.
    const auto shows = [this](const char* image, const char* name) {
      const auto sprite = ObjectAt(image)->GetComponent<Image>()->Sprite();
      return sprite && sprite->name == name && !sprite->texture->IsBroken();
    };
    WaitUntil("both pictures show", [&] { return shows("flagImage", "901") && shows("goldImage", "Gold"); });
  }
  size_t CountFetches(const std::string& bundle) {
    return server.requests.All("/assetbundle/Android/" + bundle).size();
  }

  // The destination has to be set before the tap that starts the login, which then leads there
  // instead of to the usual screen.
  void LogInToGallery() {
    Controller::Login::LoginSequence::destination = {"EastGallery"};
    Tap("topStartParts");
  }
};

TEST_F(BundlesTest, QuickMovesLoseNoPictureAndFetchEachBundleOnce) {
  Start("EastGallery");
  for (int move = 0; move < 20; move++) {
    Tap("nextButton");
    // Move 0 leaves EastGallery for WestGallery and move 1 returns, so odd moves end in the east.
    SeeScreen(move % 2 ? "EastGallery" : "WestGallery");
    SeePictures();
  }
  // The gallery has been opened 21 times by now.
  EXPECT_LE(CountFetches("flag"), 1);
}

TEST_F(BundlesTest, TheNextRunHasItsBundlesUntilTheCacheIsCleared) {
  EarlierRun([&] {
    Start("EastGallery");
    SeePictures();
  });
  EarlierRun([&] {
    // With the host refusing the bundle, its picture can only come from what the run before has
    // kept.
    server.faults.Add({.path = "/assetbundle/Android/flag", .httpStatus = 404});
    Start("EastGallery");
    SeePictures();
    server.faults.Clear();
    BaseController::Instance()->OnClearCache();
  });
  Return();
  StartAtTitle();
  LogInToGallery();
  SeePictures();
  // The cleared cache has nothing left to offer, so the bundle is fetched anew, and once must do
  // for the gallery.
  EXPECT_EQ(CountFetches("flag"), 1);
}

TEST_F(BundlesTest, WithoutTheManifestThePlayerIsToldAndTriesAgain) {
  // Longer frames, so that waiting out a delivery that never comes takes fewer of them.
  frameLength = 0.1;
  Return();
  StartAtTitle();
  const Fault faults[] = {{.httpStatus = 404},
                          {.delivery = Delivery::CutInTheMiddle},
                          {.changesBytes = true},
                          {.delivery = Delivery::Never}};
  for (auto fault : faults) {
    fault.path = "/assetbundle/Android/Android";
    // If the fault struck only once, a second attempt at the manifest could succeed and hide it.
    fault.times = Fault::Always;
    server.faults.Add(fault);
    LogInToGallery();
    SeeWords("The game resources could not be prepared.");
    // Cleared before the message is closed, so the next round begins with a sound host and has
    // only its own fault.
    server.faults.Clear();
    Tap("okBtn");
  }
  LogInToGallery();
  SeePictures();
}

// However late they are; whoever asks goes on after five seconds.
TEST_F(BundlesTest, PicturesJoinWhenTheHostSpeaksAtLast) {
  server.faults.Add({.path = "/assetbundle/Android/flag", .times = Fault::Always, .delivery = Delivery::Never});
  server.faults.Add({.path = "/assetbundle/Android/object1", .times = Fault::Always, .delay = std::chrono::seconds(8)});
  Start("EastGallery");
  // Long enough for the delayed bundle and for giving up on the silent one. The screen isn't
  // opened again afterwards, so the pictures have to join the one that is already there.
  Pass(30);
  server.faults.Clear();
  SeePictures();
}

// Each of their pictures held the player for 20 seconds.
TEST_F(BundlesTest, ScreensOpenWithoutThePicturesOfASilentHost) {
  // Below the 20 seconds that a picture used to take, so a screen that waits for one fails here.
  patience = 15;
  Start("MainMenu");
  server.faults.Add({.path = "/assetbundle/*", .times = Fault::Always, .delivery = Delivery::Never});
  for (const char* screen : {"GveHowToPlay", "GvgEventTop", "GvgTournamentMainTop", "VozTournamentTop",
                             "NotAffiliationGuild", "BookieTop"}) {
    BaseController::Instance()->OnTransitionSceneStart(screen);
    SeeScreen(screen);
    // A screen that has opened but lets nobody leave yet isn't good enough.
    WaitUntil("the way back", [] { return CanTap("backButton"); });
  }
}

// Where its files took longer than five seconds an enemy had another's shape, and its second form's sheet on that.
TEST_F(BundlesTest, AFigureIsAwaitedWhileItsHostSpeaks) {
  using Type = EnemySpineObjectFactory::AttributeType;
  Start("EastGallery");
  SeePictures();
  // The sheet takes twice as long as the shape: a pause of 4 seconds gives 4 and 8, one of 7 gives
  // 7 and 14. The callback writes to a local variable, so the wait must be over before this
  // returns.
  const auto make = [&](int kind, int detail, Type attribute, std::chrono::seconds pause) {
    server.faults.Add({.path = "/assetbundle/*/enemy_spine_prefab/*", .delay = pause});
    server.faults.Add({.path = "/assetbundle/*/enemy_spine_texture/*", .delay = 2 * pause});
    Ref<View::Common::EnemySpineManager> figure;
    EnemySpineObjectFactory::Instance().CreateEnemy({kind, detail, attribute}, [&](auto made) { figure = made; });
    WaitUntil("the figure", [&] { return !!figure; });
    return figure;
  };
  const auto wolf = make(1, 1, Type::Water, std::chrono::seconds(4));
  const auto standBy = make(6, 2, Type::Fire, std::chrono::seconds(7));
  EXPECT_NE(wolf->SkeletonAnimator()->GetRig(), Rig::BuiltIn("standby"));
  EXPECT_EQ(standBy->SkeletonAnimator()->GetRig(), Rig::BuiltIn("standby"));
  // A figure with the stand-by shape keeps its own sheet even when it is handed another figure's.
  const auto sheet = standBy->SkeletonAnimator()->Page(0);
  standBy->ChangeTexture(wolf->SkeletonAnimator()->Page(0));
  EXPECT_EQ(standBy->SkeletonAnimator()->Page(0), sheet);
}

}  // namespace
}  // namespace Play
