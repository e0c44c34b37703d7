/*
 * Drives the gacha's pages by taps, swipes and passing time, and checks which banners, cards and
 * buttons a player gets to see. PagesScreen acts as the controller: Load fetches the server's
 * answer, builds models and banners from it and sets isReady at the end, while its Listener turns
 * clicks on banners and return buttons into calls on the view and the pages. The mode of a
 * transition lives in the shared GachaContext and is written before the view is told to move.
 * Moves begin with the scene's mask up, so tests let time pass or check that the player can go on.
 * Each test calls Enter first, since that is where the fixture's screen is set.
 */
#include "engine/core/scene/SceneManager.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/layout/PlainColumn.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/http/util/ServerTime.h"
#include "game/asset_bundle/banner/BannerAssetLoader.h"
#include "game/controller/common/ControllerFsm.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/gacha/GachaModelRepository.h"
#include "game/net/gacha/GachaApi.h"
#include "game/view/gacha/animation/GachaGeneralView.h"
#include "standin/gacha/Gachas.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/gacha/BannerButton.h"
#include "tests/play/gacha/GachaListener.h"

namespace Play {
namespace {

using namespace Varek::View::Gacha;
using Group = GachaContext::GachaGroup;

// The gacha's pages with what the server says, and just enough of a screen to move between them.
class PagesScreen : public BaseController, public ISwipeSurfaceEventHandler {
 public:
  // Only declared here, because its handlers call members of PagesScreen and need the whole class.
  // OnStart is defined after the listener for the same reason: AddComponent needs the complete
  // type.
  struct Listener;

  Ref<GachaTransitionView> pages;
  Ptr<GachaModel> top;
  Ptr<const GachaMstContainer> masters;
  std::vector<Ptr<GachaSeriesModel>> all;
  // Set by Open and read by OnEnterState to decide about swiping; null until a page has been
  // opened.
  Ptr<GachaSeriesModel> shown;
  // Load sets it as its last step, and Enter waits for it, so tests never see a half-built list of
  // banners.
  bool isReady = false;

  // Opens the page of a series without needing a tap on its banner, which lets tests reach any
  // series directly. The context's mode must be set before the view is called. The mask goes up
  // here and isn't taken down here; the tests check afterwards that it has gone.
  void Open(const Ptr<GachaSeriesModel>& series) {
    shown = series;
    const bool isDirect = !GachaContext::IsStepupBanner(series->Group());
    GachaContext::Instance().SetGachaPickupTransitionMode(isDirect);
    IEventMask::Instance()->Show(MaskType::Scene);
    // Direct groups get their subject line and pickup at once. The others go through the
    // transition from the step-up list, even if that list was never opened.
    if (GachaContext::IsDirectGacha(series->Group())) {
      GachaContext::Instance().SetNormalPickupMode();
      view->GachaPageSubjectView()->SetGroupAndType(series->Group(), series);
      view->InitPickup(series, top, masters);
    } else {
      view->PrepareStepupToPickupTransition(series, top, masters);
    }
  }
  // Leads from a top banner to the list of banners behind it. The list is filled between the
  // preparation of the transition and InitStepup, so the banners are there when it is initialized.
  void OpenListBehind(const Ref<GachaBannerView>& banner) {
    GachaContext::Instance().SetGachaPickupTransitionMode(false);
    IEventMask::Instance()->Show(MaskType::Scene);
    view->PrepareBannerToStepupTransition(banner);
    const auto add = pages->GachaTopPageView()->GetBannerAction(false);
    // Only series of the group that belongs to the tapped banner get a place in the list. For the
    // recycling banner the test counts two of them.
    for (const auto& series : all)
      if (series->Group() == GachaContext::GetAssociatedGachaGroup(banner->GachaGroup())) Add(add, series);
    view->InitStepup();
  }
  // The timers stop first, so that no automatic turn comes on top of the player's own. A swipe to
  // the right is passed on as true, one to the left as false. OnEnterState resets the timers when
  // a transition state is entered.
  void OnSwipe(SwipeDirection direction, Ref<SceneObject>) override {
    pages->GachaMainPageView()->StopAllPickupTimer();
    if (GachaContext::Instance().CurrentPickupMode() == GachaContext::PickupMode::StepupPickup)
      return pages->OnSwipeStepupPickup(direction == SwipeDirection::Right, top, masters);
    pages->OnGachaPickupViewFlick(direction == SwipeDirection::Right, top, masters);
  }
  void OnRelease(Ref<SceneObject>) override {}
  void OnEnterState(Animator&, const AnimatorStateInfo& state, int) override {
    // Other animator states pass through here too and must not touch the timers.
    if (!GachaTransitionView::IsTransitionState(state)) return;
    // A series with a single pickup has nothing to turn to, so its surfaces don't take swipes.
    pages->GachaMainPageView()->SetAllSwipeSurface(shown->HasMoreThanOnePickupData());
    pages->GachaMainPageView()->ResetAllPickupTimer();
  }

  WIRED(GachaGeneralView, view);

 private:
  void OnStart() override;
  // Finds the banner by its id and hands it to the given action, which makes the view. If several
  // entries have the id, the last one wins; if none has it, the series gets no banner and no
  // failure is raised.
  void Add(const GachaTopView::BannerAction& add, const Ptr<GachaSeriesModel>& series) {
    BannerDataModel banner;
    for (const auto& each : masters->BannerMstList())
      if (each->bannerMstId == series->gachaSeriesMstModel->bannerMstId) banner = each;
    if (banner) LoadPicture(add({top, series, series->UniqueGachaMstModel(), banner}), banner);
  }
  void LoadPicture(const Ref<GachaBannerView>& view, const BannerDataModel& banner) {
    // The view and the banner are parameters, not captures: the lambda is a temporary that is gone
    // once the statement ends, while parameters are kept in the coroutine's own frame until it
    // finishes.
    StartTask([](Ref<GachaBannerView> view, BannerDataModel banner) -> Routine {
      const auto picture = co_await BannerAssetLoader::LoadBannerSprite(banner);
      // The view may have been destroyed while the picture was loading.
      if (view) view->SetBannerImage(picture, banner);
    }(view, banner));
  }
  // The order matters: the masters need the characters, the series need both top and masters, and
  // the pages must be joined to the view before banners are added to them.
  Routine Load() {
    const auto jobs = co_await CharacterModelRepository::GetCharacterModelList();
    const auto answer = co_await GachaApi::GetGachaTopInfo();
    // Without an answer about characters the masters are built from an empty list.
    masters = MakePtr<GachaMstContainer>(jobs ? *jobs : CharacterModels());
    top = GachaModelRepository::GetGachaModelList(*answer);
    all = GachaModelRepository::InitialLoadGachaData(*answer, *top, *masters);
    pages = Prefabs::Instantiate<GachaTransitionView>("Prefab/Varek/Gacha/GachaAnimation/GachaPageContent");
    pages->GetObject().AddComponent<ControllerFsm>();
    view->SetGachaTransitionView(pages);
    pages->SetGachaPageSubjectView(view->GachaPageSubjectView());
    view->GachaPageSubjectView()->Initialize();
    // The first timer turns the page as a swipe to the left does; the second is for step-up
    // pickups. Both callbacks hold this screen by plain pointer, so it has to outlive the timers.
    pages->GachaMainPageView()->InitializeAllTimer(
        [this] { pages->OnGachaPickupViewFlick(false, top, masters); },
        [this] { pages->AutomaticStepupGachaPickupViewFlick(top, masters); });
    const auto topPage = pages->GachaTopPageView();
    topPage->Initialize(*top);
    for (const auto& series : all)
      if (GachaContext::IsTopBanner(series->Group())) Add(topPage->GetBannerAction(true), series);
    // Recycling has one banner on the top page for all its series, so they are collected first and
    // handed over together, and the banner is found by the id in top instead of by a series.
    std::vector<Ptr<GachaSeriesModel>> recycling;
    for (const auto& series : all)
      if (series->Group() == Group::RecycleStepup) recycling.push_back(series);
    for (const auto& banner : masters->BannerMstList())
      if (banner->bannerMstId == top->recycleGachaBannerMstId)
        LoadPicture(topPage->GachaTopBannerScrollView()->AddRecycleGachaTopBannerView(banner, *top, Group::RecycleTop,
                                                                                      recycling),
                    banner);
    // Comes after the last banner has been added, because it sets up the list as a whole.
    topPage->GachaTopBannerScrollView()->InitTopBannerList();
    isReady = true;
  }
};
// Enter starts the scene by this name, so the two strings have to agree.
SCENE("GachaPagesScreen", PagesScreen);

// Replaces three handlers with real moves between pages. Those three no longer write to last; the
// other events are still recorded by the base.
struct PagesScreen::Listener : GachaListener {
  Ref<PagesScreen> screen;

  void OnGachaBannerClick(Ref<GachaBannerView> banner) override {
    // The order of the questions decides: a banner with a list behind it never reaches Open, and
    // the rest prepare their transition, from the step-up list or from the top page, before Open
    // starts it.
    if (GachaContext::IsIndirectGacha(banner->GachaGroup())) return screen->OpenListBehind(banner);
    if (GachaContext::IsStepupBanner(banner->GachaGroup())) {
      screen->view->OnGachaBannerClick(banner);
    } else {
      screen->pages->GachaTopPageView()->PrepareTransitionTopPickup(banner);
    }
    screen->Open(banner->GachaSeriesModel());
  }
  void OnGachaPickupReturnButtonClick() override {
    IEventMask::Instance()->Show(MaskType::Scene);
    screen->view->OnGachaPickupReturnButtonClick();
    screen->pages->FadeOutAllSpine();
  }
  // The flag tells the two levels apart: true goes from a page to the list it came from, false
  // from there to the top page.
  void OnGachaStepupReturnButtonClick(bool returnToStepupBanner) override {
    IEventMask::Instance()->Show(MaskType::Scene);
    if (returnToStepupBanner)
      screen->view->ReturnToStepupBanner();
    else
      screen->view->ReturnToTopBanner();
  }
};

void PagesScreen::OnStart() {
  // The listener uses screen without a check, so it is set right after the component is added and
  // before Load can bring any banner to tap.
  GetObject().AddComponent<Listener>()->screen = this;
  PlainColumn::TakeOver(view->GetObject(), true);
  view->GetObject().GetTransform().SetScale({1, 1});
  view->GetObject().GetTransform().Stretch();
  StartTask(Load());
}

struct GachaPages : PlayFixture {
  Ref<PagesScreen> screen;

  void Enter() {
    Start("GachaPagesScreen");
    screen = BaseController::Instance()->GetComponent<PagesScreen>();
    WaitUntil("the banners stand", [&] { return screen->isReady; });
    Pass(0.5);
  }
  // A missing id marks the test as failed but doesn't end it, and the caller gets null.
  Ptr<GachaSeriesModel> Series(int gachaSeriesMstId) const {
    for (const auto& series : screen->all)
      if (series->GachaSeriesMstId() == gachaSeriesMstId) return series;
    ADD_FAILURE() << "No series " << gachaSeriesMstId;
    return nullptr;
  }
  // Pages behind a step-up list have their own return button, so the one that is visible is
  // chosen.
  void Back() { Tap(IsShown("stepupReturnButton") ? "stepupReturnButton" : "returnButton"); }
};

TEST_F(GachaPages, APageOpensFromItsBannerTurnsAndGoesBack) {
  Enter();
  Tap("gachaTopBannerScrollView/scrollRect/content#7/bannerButton");
  SeeThatPlayerCanGoOn();
  SeeText("gachaPickupWeaponView/pickupNameText", "Until Dawn");
  // A negative x is a swipe to the left and goes on to the next pickup, here from index 0 to 1;
  // the positive drag further down goes back to 0.
  Drag("boardSwipeSurfaceManager", {-200, 0}, true);
  SeeText("gachaPickupNightmareView/pickupNameText", "The Steward");
  Pass(1.5);
  Shot("a nightmare");
  EXPECT_FALSE(IsShown("gachaPickupWeaponView"));
  Drag("boardSwipeSurfaceManager", {200, 0}, true);
  SeeText("gachaPickupWeaponView/pickupNameText", "Until Dawn");
  // Going back from index 0 wraps round to the last of the seven shown pickups, index 6.
  Drag("boardSwipeSurfaceManager", {200, 0}, true);
  EXPECT_EQ(screen->pages->GachaMainPageView()->GachaPickupView()->CurrentPickupIndex(), 6)
      << "of nine, seven are shown";
  // Nobody touches the page for six seconds, so the timer turns it forward once, from index 6
  // round to 0, where the first weapon stands again.
  Pass(6);
  SeeText("gachaPickupWeaponView/pickupNameText", "Until Dawn");
  Tap("returnButton");
  SeeThatPlayerCanGoOn();
  See("gachaTopBannerScrollView/scrollRect/content#7/bannerButton");
  EXPECT_FALSE(IsShown("gachaPickupWeaponView"));
}

// The banner of recycling leads to a list of its own, and each page behind that back to it.
TEST_F(GachaPages, BehindSomeBannersStandOthers) {
  Enter();
  Tap("gachaTopBannerScrollView/scrollRect/content#3/bannerButton");
  SeeThatPlayerCanGoOn();
  SeeText("gachaPageSubjectView/titleText", "Recycling Gacha");
  EXPECT_EQ(CountRows("gachaStepupBannerScrollView/scrollRect/content"), 2);
  Tap("gachaStepupBannerScrollView/scrollRect/content#0/bannerButton");
  SeeThatPlayerCanGoOn();
  See("gachaPickupWeaponView");
  // The same button is tapped twice in this test: first from the page to its list, then from the
  // list to the top page, where it must be gone.
  Tap("stepupReturnButton");
  SeeThatPlayerCanGoOn();
  See("gachaStepupBannerScrollView/scrollRect");
  Tap("stepupReturnButton");
  SeeThatPlayerCanGoOn();
  See("gachaTopBannerScrollView/scrollRect");
  SeeNo("stepupReturnButton");
}

TEST_F(GachaPages, WhatCanBeDrawnStandsFirst) {
  // Has to come before Enter, because Load asks the server only once and the draw must already be
  // counted in that answer.
  OnServer([](Player& player) { Standin::CountDraw(player, 15); });
  Enter();
  std::string order;
  for (const auto& group :
       screen->pages->GachaTopPageView()->GachaTopBannerScrollView()->SortByPriorityAndDrawability())
    order += std::to_string(group->GachaBannerView()->Priority()) + " ";
  // The numbers are the banners' priorities. Those from 8 down to 1 can be drawn today and fall in
  // order; 6 has to wait until tomorrow and 7 can't be drawn again, so both stand behind the 1
  // despite their higher priority.
  EXPECT_EQ(order, "8 5 5 4 3 2 1 6 7 ") << "today, tomorrow, never again";
  SeeWords("1:59 h until the next draw");
  SeeWords("You have every SS card.");
  // Sixty seconds take one minute off the text. The same is checked again after a visit to another
  // page, since the countdown must go on after the return.
  Pass(60);
  SeeWords("1:58 h until the next draw");
  Tap(BannerButton(screen->top->recycleGachaBannerMstId));
  SeeThatPlayerCanGoOn();
  Tap("stepupReturnButton");
  SeeThatPlayerCanGoOn();
  Pass(60);
  SeeWords("1:57 h until the next draw");
}

// After a draw the page stands as before, and its card comes again.
TEST_F(GachaPages, APageGivesWayToADrawAndComesBack) {
  Enter();
  screen->Open(Series(1));
  Pass(1);
  // Walks through the stages of a draw by hand: the page leaves for the result, the animation
  // runs, and the pickup returns. The mask is put up again before the return, and the page has to
  // take it away.
  screen->view->PickupToResult();
  Pass(0.5);
  EXPECT_FALSE(IsShown("titleText"));
  screen->pages->ToGachaAnimation();
  Pass(0.5);
  IEventMask::Instance()->Show(MaskType::Scene);
  screen->pages->ReturnToPickup();
  screen->pages->SetFirstPickup();
  Pass(1);
  SeeThatPlayerCanGoOn();
  EXPECT_TRUE(IsShown("gachaPickupWeaponView/cardImage"));
  Tap("returnButton");
  See("gachaTopBannerScrollView/scrollRect");
}

// A sure SS card once brought the button of limited draws, and cards could be drawn without being chosen.
TEST_F(GachaPages, AfterADrawThePageKeepsItsKindOfButton) {
  Enter();
  for (const auto& [series, button] : std::map<int, const char*>{
           {1, "gachaTenTimesButtonView"}, {10, "limitBreakButtonView"}, {12, "gachaPaidCollectionButtonView"}}) {
    screen->Open(Series(series));
    Pass(1);
    // Updates the buttons as after a draw. Each of the three series has to keep the button of its
    // own kind: 1 the one for ten draws, 10 the one for limit breaks, 12 the one for the paid
    // collection.
    screen->pages->GachaMainPageView()->UpdateSSGachaButtonViewUI(*Series(series), *screen->masters, false);
    EXPECT_TRUE(IsShown(button)) << button;
    Back();
    Pass(1);
  }
}

TEST_F(GachaPages, ABonusIsAnnouncedAndTouchedAway) {
  Enter();
  // Counts how often a popup's callback ran, so that a second call for the same closing would
  // show.
  int closed = 0;
  screen->view->DisplayLapBonusPopup("The Clock's Second Hand is yours", SpriteSource::Find("chest-gold"),
                                     screen->GetObject(), [&] { closed++; });
  // The button is refused after 0.8 seconds and accepted after 0.8 + 0.4 = 1.2.
  Pass(0.8);
  EXPECT_FALSE(CanTap("closeButton")) << "not in its first second";
  Pass(0.4);
  Shot("a bonus");
  Tap("closeButton");
  EXPECT_EQ(closed, 1);
  EXPECT_FALSE(screen->view->GachaStepupLapBonusResultEffectView());
  // A caller may wait for this callback to go on, so it has to come even with no popup open, which
  // raises the count from 1 to 2.
  screen->view->CloseLapBonusPopup([&] { closed++; });
  EXPECT_EQ(closed, 2) << "also when none is shown";

  screen->view->SetStepupGachaBonusResultJobReleaseView(CharacterModelRepository::MakeByCharacterMstId(5),
                                                        screen->GetObject());
  Pass(2);
  Shot("a job");
  EXPECT_TRUE(screen->view->IsStepupGachaBonusResultJobReleaseViewDisplay());
  screen->view->CloseStepupGachaBonusResultJobReleaseView();
  EXPECT_FALSE(screen->view->IsStepupGachaBonusResultJobReleaseViewDisplay());
  SeeThatPlayerCanGoOn();
}

TEST_F(GachaPages, ACollectionBeginsWithWords) {
  Enter();
  const auto series = Series(11);
  // Gives the collection exactly two pickups. With the page of words in front that makes a ring of
  // three: the swipes below lead from the words to the weapon, to the nightmare and back to the
  // words.
  series->gachaPickupMstModelList = {Series(1)->gachaPickupMstModelList[0], Series(1)->gachaPickupMstModelList[1]};
  screen->Open(series);
  Pass(1);
  SeeWords("Only what you lack");
  EXPECT_FALSE(CanTap("gachaPickupView/detailButton"));
  screen->pages->ReloadCurrentGachaPickupView(false, screen->top, screen->masters);  // back from its bonuses
  Pass(1);
  EXPECT_TRUE(IsShown("weaponNightmareBackgroundImage"));
  Drag("boardSwipeSurfaceManager", {-200, 0}, true);
  See("gachaPickupWeaponView");
  EXPECT_TRUE(CanTap("gachaPickupView/detailButton"));
  Drag("boardSwipeSurfaceManager", {-200, 0}, true);
  See("gachaPickupNightmareView");
  Drag("boardSwipeSurfaceManager", {-200, 0}, true);
  See("collectionGachaView");
}

TEST_F(GachaPages, AWeaponOfTheGivenKindWarnsThatItWontCome) {
  Enter();
  const auto series = Series(8);
  // Only the given card 106 should bring the warning; 102 is the counter-check on the same series,
  // opened anew after the card has been replaced.
  for (const int given : {106, 102}) {
    series->SetRecycleAssociatedCardModels(
        CardDataModel(Data::Card::CardDataRecord{.cardDataId = 1, .cardMstId = given, .limitBreakCount = 4}));
    screen->Open(series);
    Pass(1);
    EXPECT_EQ(IsShown("recycleGachaWarningImage"), given == 106) << given;
    Back();
  }
}

TEST_F(GachaPages, ANewPlayersPageHasOnlyItsBoard) {
  Enter();
  // Destroyed at once, so that the checks by name below can't find the objects of the ordinary
  // page.
  screen->pages->GetObject().DestroyNow();
  const auto page =
      Prefabs::Instantiate<GachaTransitionView>("Prefab/Varek/Gacha/GachaAnimation/TutorialGachaPageContent");
  screen->view->SetGachaTransitionView(page);
  page->Initialize(Series(1), screen->top, screen->masters, true);
  Pass(1);
  See("gachaPickupWeaponView");
  EXPECT_FALSE(IsShown("gachaRateButton"));
  EXPECT_FALSE(IsShown("gachaPeriodView"));
}

// Master data that don't fit together once left the player behind a mask.
TEST_F(GachaPages, AFaultyPageCanBeLeft) {
  Enter();
  // Opens a page with broken data, turns it and leaves it, and checks after opening and after
  // leaving that no mask is left. The trace names the fault in a failure's message.
  const auto open = [&](const Ptr<GachaSeriesModel>& series, const char* fault) {
    SCOPED_TRACE(fault);
    screen->Open(series);
    Pass(1);
    SeeThatPlayerCanGoOn();
    // Calls the handler directly, since OnEnterState turns the swipe surfaces off for a series
    // without several pickups and a drag might not arrive.
    screen->OnSwipe(SwipeDirection::Left, {});
    Pass(1);
    Shot(fault);
    Back();
    SeeThatPlayerCanGoOn();
    See("gachaTopBannerScrollView/scrollRect");
  };
  const auto series = Series(1);
  // A reference into the series itself, so the faults add up: the case with three ways to draw
  // still has no pickups.
  auto& pickups = series->gachaPickupMstModelList;
  pickups[0].gachaPickupMstId = 99'999;
  open(series, "without its first pickup");
  pickups.clear();
  open(series, "without any");
  series->gachaMstModelList.resize(1);
  // Fills up to three entries with copies of the first, while only one master is left to go with
  // them.
  series->gachaDataModelList.resize(3, series->gachaDataModelList[0]);
  open(series, "with three ways to draw");
  const auto steps = Series(3);
  steps->gachaPickupMstModelList.clear();
  steps->gachaStepupDataModelList.clear();
  open(steps, "without steps");
}

// Also on a tall screen, where the pages stand in the middle.
TEST_F(GachaPages, PagesStandOnATallScreen) {
  // Added before Enter, so that the screen already has its tall size when the gacha's scene is
  // built. The kind of device is kept and only the size changes.
  SceneManager::SceneLoaded().Add([](const std::string& scene) {
    if (scene == "Login") RenderDevice::Open({.kind = RenderDevice::Current().GetKind(), .width = 750, .height = 1624});
  });
  Enter();
  screen->Open(Series(1));
  Pass(2);
  Shot("a page");
  EXPECT_TRUE(CanTap("gachaOneTimeButtonView/button"));
  Back();
  SeeThatPlayerCanGoOn();
  const auto camera = screen->view->CutinSpriteCamera();
  EXPECT_NEAR(camera->FieldOfView(), 26.6, 0.1) << "as wide as on other screens";
}

TEST_F(GachaPages, EachSeriesHasItsPage) {
  Enter();
  // Goes through whatever series the server sent, so a new one is covered without a change here.
  // The trace and the picture carry its name.
  for (const auto& series : screen->all) {
    SCOPED_TRACE(series->gachaSeriesMstModel->name);
    screen->Open(series);
    Pass(2);
    SeeThatPlayerCanGoOn();
    Shot(series->gachaSeriesMstModel->name);
    Back();
    Pass(1);
    SeeThatPlayerCanGoOn();
  }
}

}  // namespace
}  // namespace Play
