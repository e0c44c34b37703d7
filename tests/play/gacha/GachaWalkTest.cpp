/*
 * Walks through the whole gacha screen as a player does: banners, lists behind banners, pages,
 * popups, and the way back out. What matters most is the saved page, three ids in the data of the
 * current scene that decide where the screen opens when someone returns to it. Tests compare it
 * after each step with what is visible. Others come in by links, too late, with a card that is
 * gone, or while server calls fail.
 */
#include "engine/ui/CanvasGroup.h"
#include "game/controller/gacha/GachaAnimationController.h"
#include "game/view/gacha/animation/GachaAnimationBackgroundView.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/gacha/BannerButton.h"

namespace Play {
namespace {

using Controller::Gacha::GachaAnimationController;
using InitialData = GachaAnimationController::InitialData;

constexpr int secondChancesBanner = 45;  // behind it stand others

struct GachaWalk : PlayFixture {
  // The first banners, and the list that opens behind one of them.
  const std::string banners = "gachaTopBannerScrollView/scrollRect", steps = "gachaStepupBannerScrollView/scrollRect";

  void Open(const InitialData& data = {}) { Start("GachaAnimation", data); }
  // As a link does, also from within the gacha.
  void GoTo(const InitialData& data) {
    // The new screen has the same name as the old, so waiting for a name would prove nothing. This
    // reference turns empty once the old screen is gone.
    const auto before = BaseController::Instance();
    before->OnTransitionSceneStart("GachaAnimation", data);
    WaitUntil("it opens anew", [&] { return !before; });
    Pass(2);
  }
  // Throws while another screen is current, such as a shop or the card details.
  static GachaAnimationController& Screen() {
    return dynamic_cast<GachaAnimationController&>(*BaseController::Instance());
  }
  // Series, banner, and the banner in front of that.
  static std::string SavedPage() {
    // Kept in a variable because the pointer taken from it below looks into it. A scene without
    // such data reads as "0 0 0".
    const BaseInitialData entry = BaseController::GetCurrentSceneInitialData();
    const auto* data = entry.As<InitialData>();
    const InitialData page = data ? *data : InitialData();
    return fmt::format("{} {} {}", page.gachaSeriesMstId, page.bannerMstId, page.reservedBannerMstId);
  }
  // Being back at the first banners also means that no page is remembered.
  void SeeBanners() {
    SeeThatPlayerCanGoOn();
    See(banners);
    EXPECT_FALSE(IsShown("gachaMainPageView"));
    EXPECT_EQ(SavedPage(), "0 0 0");
  }
  void SeePage(const std::string& saved) {
    SeeThatPlayerCanGoOn();
    See("gachaMainPageView");
    EXPECT_EQ(SavedPage(), saved);
  }
};

TEST_F(GachaWalk, FromTheFooterThroughItsPagesAndHome) {
  Start();
  Tap("footerButtonViewList#4");
  SeeScreen("GachaAnimation");
  SeeBanners();
  // A hall that was still fading in would have a lower alpha.
  EXPECT_EQ(SceneObject::FindFirst<GachaAnimationBackgroundView>()->GetComponent<CanvasGroup>()->Alpha(), 1)
      << "the hall has come with them";
  Tap(BannerButton(3));
  SeePage("3 0 0");
  Shot("steps");
  Tap("gachaStepupPickupView/detailButton");
  SeePopup("CardDetailPopup");
  PressBack();
  SeeNoPopup();
  PressBack();
  SeeBanners();
  Tap(BannerButton(secondChancesBanner));
  See(steps);
  // The list itself has no series, so only the banner in front of it is saved.
  EXPECT_EQ(SavedPage(), fmt::format("0 0 {}", secondChancesBanner));
  Tap(BannerButton(43));
  // Series 8, opened by banner 43, which stands behind banner 45. Back then undoes this one level
  // at a time.
  SeePage(fmt::format("8 43 {}", secondChancesBanner));
  PressBack();
  See(steps);
  PressBack();
  SeeBanners();
  Tap(BannerButton(1));
  SeePopup("GachaWebViewPopupParts");  // it announces itself once
  PressBack();
  SeePage("1 0 0");
  // A swipe to the left brings the next pickup.
  Drag("boardSwipeSurfaceManager", {-200, 0}, true);
  SeeText("gachaPickupNightmareView/pickupNameText", "The Steward");
  // Long enough for the page to turn by itself, which a swipe must not have ended for good.
  Pass(7);
  EXPECT_FALSE(IsShown("gachaPickupNightmareView")) << "pages turn by themselves again";
  Tap("returnButton");
  Tap(BannerButton(1));
  // The second visit to the series comes without the announcement.
  SeeNoPopup();
  EXPECT_EQ(ObjectAt("gachaPickupView/weaponNightmareBackgroundImage")->GetComponent<Image>()->Visibility(), 1)
      << "it went when a job was featured";
  PressBack();
  PressBack();
  SeeScreen("Mypage");
}

// Where the player was, and where banners, pages and missions lead.
TEST_F(GachaWalk, OpensOnThePageThatItIsToldOf) {
  // Each case names something that must be visible and the ids that must be saved afterwards.
  // Series 9 lives behind a banner: given alone it ends at the first banners with nothing saved.
  // Banner 3 has no list behind it and ends there too, but its id stays.
  const struct {
    const char* what;
    InitialData data;
    const char *page, *saved;
  } cases[] = {
      {"a banner at home", {.gachaSeriesMstId = 1, .bannerMstId = 1}, "returnButton", "1 1 0"},
      {"steps", {.gachaSeriesMstId = 3}, "returnButton", "3 0 0"},
      {"the list behind a banner", {.reservedBannerMstId = 45}, "gachaStepupBannerScrollView/scrollRect", "0 0 45"},
      {"a page of that list",
       {.gachaSeriesMstId = 9, .bannerMstId = 44, .reservedBannerMstId = 45},
       "stepupReturnButton",
       "9 44 45"},
      {"a page of that list alone", {.gachaSeriesMstId = 9}, "gachaTopBannerScrollView/scrollRect", "0 0 0"},
      {"a banner that is none of those", {.reservedBannerMstId = 3}, "gachaTopBannerScrollView/scrollRect", "0 0 3"},
  };
  // Starts on a page, so that the first link too has to leave one.
  Open({.gachaSeriesMstId = 4});
  for (const auto& each : cases) {
    SCOPED_TRACE(each.what);
    GoTo(each.data);
    // Only some series announce themselves, and once, so the popup is closed where it comes.
    if (CurrentPopup() == "GachaWebViewPopupParts") PressBack();
    SeeThatPlayerCanGoOn();
    See(each.page);
    Shot(each.what);
    EXPECT_EQ(SavedPage(), each.saved);
    // Stops as soon as the first banners are there, because one press more would leave the gacha.
    for (int presses = 0; presses < 3 && !IsShown(banners); presses++) PressBack();
    See(banners);
  }
}

// The player was once left behind a mask.
TEST_F(GachaWalk, WhoComesTooLateSeesTheBanners) {
  // 99 is no series at all, while 14 exists but does not run now. The third case shows that known
  // banner ids do not save an unknown series.
  const InitialData cases[] = {{.gachaSeriesMstId = 99},
                               {.gachaSeriesMstId = 14},
                               {.gachaSeriesMstId = 99, .bannerMstId = 1, .reservedBannerMstId = 45}};
  Open();
  for (const auto& data : cases) {
    SCOPED_TRACE(data.gachaSeriesMstId);
    GoTo(data);
    SeePopup("GachaOverPopup");
    Tap("okButton");
    SeeNoPopup();
    SeeBanners();
  }
  // The clock moves on while the banners are on screen, so banner 49 can still be touched although
  // its time is over.
  SetClock({2027, 1, 15, 12, 0});  // the snow has melted
  Tap(BannerButton(49));
  SeePopup("GachaOverPopup");
  PressBack();
  SeeBanners();
}

TEST_F(GachaWalk, TheGuidesExplainItBeforeASeriesAnnouncesItself) {
  // The guides must count as unread before the screen opens, or they would not come.
  OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).t06 = false; });
  Open({.gachaSeriesMstId = 1});
  SeePopup("MiniTutorialPopupParts");
  Shot("guides");
  ReadGuides();
  SeePopup("GachaWebViewPopupParts");
  Tap("closeButton");
  SeeNoPopup();
  SeePage("1 0 0");
}

TEST_F(GachaWalk, PagesBesideThePickupsLeadBackToThem) {
  Open({.gachaSeriesMstId = 1});
  SeePopup("GachaWebViewPopupParts");
  PressBack();
  server.faults.Add({.path = "*/get_gacha_rate", .errorCode = 10'001});
  Tap("gachaRateButton");
  SeePopup("CommonOKPopup");
  // Longer than a pickup stays, so a timer still running would have moved the index away from 0.
  Pass(6);
  EXPECT_EQ(Screen().gachaTransitionView->GachaMainPageView()->GachaPickupView()->CurrentPickupIndex(), 0)
      << "no page turns behind an error either";
  Tap("okBtn");
  Tap("gachaRateButton");
  SeePopup("GachaRateDetailPopup");
  Tap("closeButton");
  SeeNoPopup();
  Tap("gachaPickupView/detailButton");
  SeePopup("CardDetailPopup");
  Pass(6);
  PressBack();
  SeeNoPopup();
  SeeText("gachaPickupWeaponView/pickupNameText", "Until Dawn");  // no page has turned behind the popup
  // Calls what a press on a card would call, and leaves for another screen with the page to be
  // remembered.
  Screen().OnPressCard(110, 0, {});
  SeeScreen("CardDetail");
  PressBack();
  SeeScreen("GachaAnimation");
  SeePage("1 0 0");
  Shot("after a card");
  Tap("gachaBonusDetailButton");
  SeeScreen("GachaBonusDetail");
  PressBack();
  SeeScreen("GachaAnimation");
  SeePage("1 0 0");
  Pass(1);
  Shot("back");
  Tap("returnButton");
  SeeBanners();
}

// The draw button has stopped them before it offers a film.
TEST_F(GachaWalk, ThePickupsGoOnWhenThePlayerWantsNoFilm) {
  Open({.gachaSeriesMstId = 1});
  SeePopup("GachaWebViewPopupParts");
  PressBack();
  // Done by hand here, as the draw button would do before the question.
  Screen().StopAllPickupTimer();
  Screen().StartTask(Screen().adMovie->ShowAdMovieConfirmPopup(1));
  SeePopup("AdMovieShowConfirmPopupForGacha");
  Tap("cancelButton");
  SeeNoPopup();
  // The second pickup shows up only when the timer runs again after the refusal.
  SeeText("gachaPickupNightmareView/pickupNameText", "The Steward");
}

// Who comes back from a shop finds the page again, but has to choose the card anew.
TEST_F(GachaWalk, TheCardForRecyclingIsForgottenInAShop) {
  Data::Card::CardDataRecord fiddle;
  // The card is made on the server and copied out, as the page needs its real id to find it among
  // the player's cards.
  OnServer([&](Player& ann) { fiddle = Standin::GiveCard(ann, 102, 1, 4); });
  Open({.gachaSeriesMstId = 8,
        .bannerMstId = 43,
        .reservedBannerMstId = secondChancesBanner,
        .recycleCardDataModel = CardDataModel(fiddle)});
  Pass(1);
  Shot("the card");
  EXPECT_EQ(Screen().models->currentGachaSeriesModel->RecycleGachaCardDataMstId(), 102);
  // The data given at the start still holds the card, so it is dropped before leaving. The page
  // ids are expected back all the same.
  GachaAnimationController::RemoveInitialDataToCurrentScene();
  Screen().OnTransitionSceneStart("DeckTop");
  SeeScreen("DeckTop");
  BaseController::Instance()->OnTransitionSceneBackStart();
  SeeScreen("GachaAnimation");
  SeePage(fmt::format("8 43 {}", secondChancesBanner));
  // The page has returned, the choice has not.
  EXPECT_FALSE(Screen().models->currentGachaSeriesModel->IsRecycleGachaCardDataModelSet());
}

// Back on the page he would otherwise draw with a card that he has merged meanwhile, and end at the title.
TEST_F(GachaWalk, ACardThatIsGoneIsNotRecycled) {
  // A card with an id that the player does not own. The page still opens, only without the card.
  const CardDataModel gone(Data::Card::CardDataRecord{.cardDataId = 99'999, .cardMstId = 102});
  Open({.gachaSeriesMstId = 8,
        .bannerMstId = 43,
        .reservedBannerMstId = secondChancesBanner,
        .recycleCardDataModel = gone});
  SeePage(fmt::format("8 43 {}", secondChancesBanner));
  EXPECT_FALSE(Screen().models->currentGachaSeriesModel->IsRecycleGachaCardDataModelSet());
}

TEST_F(GachaWalk, WithoutAnyGachaItCanBeLeft) {
  // No series runs on this date, so the screen has no banners to offer and must still let the
  // player out.
  SetClock({2027, 6, 1, 12, 0});
  Open();
  SeeBanners();
  Shot("nothing");
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(GachaWalk, EachCallOfItMayFail) {
  // The walk is passed as a function with its own Open(), so it can be started anew for each call
  // that fails. It has to reach the page of series 4 every time.
  FailEachCall(
      [&] {
        Open();
        SeeBanners();
        Tap(BannerButton(4));
        SeePage("4 0 0");
      },
      "/api/*a_*");
}

}  // namespace
}  // namespace Play
