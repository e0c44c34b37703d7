/*
 * Opens what lies beside the pickups (rates, bonuses, web pages, films) from a small screen that
 * stands in for the gacha page. PickupScreen loads its series from the test server and hands it to
 * the side pages through WhatIsShown(). Whatever they ask of it is written as a word into one
 * shared string. The tests compare that string to see that the pickups were stopped and resumed as
 * often as they should be, and in the right order.
 */
#include <gmock/gmock.h>

#include "framework/iron_source/KorvoIronSource.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/gacha/GachaAdMovie.h"
#include "game/controller/gacha/GachaSidePages.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/gacha/GachaModelRepository.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/net/gacha/GachaApi.h"
#include "game/view/gacha/GachaRateViews.h"
#include "standin/gacha/Gachas.h"
#include "standin/server/Reports.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/gacha/GachaListener.h"

namespace Play {
namespace {

using namespace Controller::Gacha;
using Standin::GachaCount;

// Words end in a space and are compared exactly. The string outlives the screens, so Open()
// empties it.
std::string told;

struct RateListener : GachaListener {
  Ref<GachaSidePages> pages;
  // Passes the closing of the rates on to the side pages, which resume the pickups.
  void OnGachaRatePopupCancelButtonClick(Ref<View::Gacha::GachaRateDetailPopupView> popup) override {
    pages->OnGachaRatePopupCancelButtonClick(popup);
  }
};

// A page of pickups without pickups, for what can be opened from one.
class PickupScreen : public BaseController, public IGachaPickupPage {
 public:
  // A test names the series, and whether the player is just coming back from the game's own film.
  struct InitialData {
    int gachaSeriesMstId{};
    bool transitionFromAdMovie{};
  };
  // The data is copied. It must hold an InitialData, since there is no default to fall back on.
  void Initialize(const BaseInitialData& data) override { initialData = *data.As<InitialData>(); }

  Shown WhatIsShown() const override { return shown; }
  // The period is never over here, so the side pages always get to open.
  bool CheckIfGachaPeriodIsValid() override { return true; }
  void StopAllPickupTimer() override { told += "stop "; }
  void GachaPickupPopupCancelButtonClickCallback() override { told += "resume "; }
  void ReturnToPickup() override {}
  void HideForBonusDetail() override {}
  void ReturnFromBonusDetail() override { told += "back "; }

  Ref<GachaAdMovie> adMovie;

 private:
  void OnStart() override {
    // Loading starts before the components exist. That works because Load() touches adMovie at its
    // very end, after its waits for the server.
    StartTask(Load());
    const auto pages = GetObject().AddComponent<GachaSidePages>();
    GetObject().AddComponent<RateListener>()->pages = pages;
    adMovie = GetObject().AddComponent<GachaAdMovie>();
    adMovie->onExtraDraw = [] { told += "extra "; };
    // Copies the local reference to the pages, as the click comes long after OnStart() has
    // returned.
    rateButton->onClick.Add([=] { pages->OnGachaRateButtonClick(); });
    bonusButton->onClick.Add([=] { pages->OnGachaBonusDetailButtonClick(); });
    payButton->onClick.Add([this] { StartTask(Draw()); });
    legalButton->onClick.Add([=] { pages->OnGachaContractButtonClick(); });
    drawButton->onClick.Add([this] { StartTask(adMovie->ShowAdMovieConfirmPopup(initialData.gachaSeriesMstId)); });
  }
  Routine Draw() {
    const auto answer = co_await GachaApi::GachaExec({.gachaMstId = 2, .gachaType = 1});
    // Nothing is written when no answer came, so the count of books also tells that the draw went
    // through.
    if (answer) told += fmt::format("{} books ", answer->gachaDetailLog.size());
  }
  Routine Load() {
    const auto jobs = co_await CharacterModelRepository::GetCharacterModelList();
    const auto top = co_await GachaApi::GetGachaTopInfo();
    // A failed list of jobs gives empty masters instead of ending the load.
    const auto masters = MakePtr<GachaMstContainer>(jobs ? *jobs : CharacterModels());
    shown.gachaModel = GachaModelRepository::GetGachaModelList(*top);
    shown.gachaMstContainer = masters;
    if (jobs) shown.characterModelList = *jobs;
    // The series must be among those running by the server's clock. Otherwise the model stays
    // empty, and the line after the loop goes through it.
    for (const auto& series : GachaModelRepository::InitialLoadGachaData(*top, *shown.gachaModel, *masters))
      if (series->GachaSeriesMstId() == initialData.gachaSeriesMstId) shown.gachaSeriesModel = series;
    if (shown.gachaSeriesModel->IsRecycleGacha()) {  // as if the player had chosen the fiddle
      const auto cards = co_await CardModelRepository::GetCardModelList();
      for (const auto& card : *cards)
        if (card->CardMstId() == 102) shown.gachaSeriesModel->SetRecycleAssociatedCardModels(card->DataModel());
    }
    co_await adMovie->Begin(*top, initialData.transitionFromAdMovie);
    // Has to stay the last step, as Open() waits for this word before a test may touch anything.
    told += "ready ";
  }

  WIRED(Button, rateButton);
  WIRED(Button, bonusButton);
  WIRED(Button, legalButton);
  WIRED(Button, payButton);
  WIRED(Button, drawButton);
  Shown shown;
  InitialData initialData;
};
SCENE("PickupScreen", PickupScreen);

struct GachaSidePagesWalk : PlayFixture {
  // Empties the string twice: before the start, so that an old "ready" cannot end the wait, and
  // afterwards, so that tests compare only what they cause themselves.
  void Open(int gachaSeriesMstId, bool transitionFromAdMovie = false) {
    told.clear();
    Start("PickupScreen", PickupScreen::InitialData{gachaSeriesMstId, transitionFromAdMovie});
    WaitUntil("the series has come", [] { return told.find("ready") != std::string::npos; });
    told.clear();
  }
  // Gives the player a past of draws, to be set before the page asks for it. Above 5 draws the
  // first two bonuses are marked as received as well, so 6 and 7 do that and 0 does not.
  void SetDraws(int gachaMstId, int total) {
    OnServer([=](Player& player) {
      player.All<GachaCount>().push_back({.gachaMstId = gachaMstId, .total = total});
      if (total > 5) player.All<Standin::GainedGachaBonus>() = {{gachaMstId, 1}, {gachaMstId, 2}};
    });
  }
};

TEST_F(GachaSidePagesWalk, RatesAreListedByRarityAndCard) {
  // The fault hits the first request alone: one touch ends in an error, the next one shows the
  // rates. Both must stop the pickups and resume them once.
  server.faults.Add({.path = "/api/gacha/get_gacha_rate", .errorCode = 10'001});
  Open(1);
  Tap("rateButton");
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(told, "stop resume ");
  Tap("rateButton");
  SeePopup("GachaRateDetailPopup");
  SeeWords("The Hall of Doors");
  EXPECT_THAT(TextOf("GachaRateDetailPopup"), testing::HasSubstr("SR | 6.000%"));
  Drag("scrollView", {0, 300});
  SeeWords("Until Dawn");
  TapAndGoOn("closeButton");
  // Looked at while the popup is still closing. A second touch then would resume the pickups
  // twice.
  EXPECT_FALSE(CanTap("closeButton"));
  SeeNoPopup();
  EXPECT_EQ(told, "stop resume stop resume ");
}

TEST_F(GachaSidePagesWalk, AFeaturedWeaponShowsWhatItCanBecome) {
  Open(1);
  // Called directly, because this screen has no button for a featured card.
  BaseController::Instance()->GetComponent<GachaSidePages>()->OnGachaDetailButtonClick(
      GachaContext::GachaPickupType::Weapon, 102, 0);
  SeePopup("CardDetailPopup");
  Tap("okBtn");
  SeeNoPopup();
  EXPECT_EQ(told, "stop resume ");
}

TEST_F(GachaSidePagesWalk, CardsAreListedOnceThePickupsAreChosen) {
  Open(10);
  Tap("rateButton");
  SeePopup("GachaRateDetailPopup");
  See("noSelectText");
  SeeNo("cardView");
  // Gives the bounds in world space, so that two parts with different parents can be compared.
  const auto areaOf = [this](const char* path) {
    const Transform& place = ObjectAt(path)->GetTransform();
    return place.World().Bounds(place.LocalRect());
  };
  EXPECT_FALSE(areaOf("scrollView").Overlaps(areaOf("noSelectText"))) << "long notices stay readable";
  Shot("nothing chosen");
}

TEST_F(GachaSidePagesWalk, TheGivenWeaponStandsAboveItsRates) {
  // A recycling series, for which Load() hands in card 102 as if it had been chosen.
  Open(9);
  Tap("rateButton");
  SeePopup("GachaRateDetailPopup");
  See("recycleGachaSelectView/selectCardParts");
  SeeWords("Until Dawn");
  Shot("recycling");
}

TEST_F(GachaSidePagesWalk, AnAnniversaryHasPicturesForRates) {
  // Series 14 does not run at the usual time of the tests, so the clock has to be set before the
  // page loads.
  SetClock({2027, 3, 5, 12, 0});
  Open(14);
  Tap("rateButton");
  SeePopup("GachaAnniversaryRateDetailPopup");
  Shot("birthday");
  EXPECT_EQ(CountRows("scrollView"), 2);
  Tap("closeButton");
  SeeNoPopup();
  EXPECT_EQ(told, "stop resume ");
}

TEST_F(GachaSidePagesWalk, BonusesOfCountedDrawsAreListed) {
  SetDraws(2, 6);
  Open(1);
  Tap("bonusButton");
  SeeScreen("GachaBonusDetail");
  Shot("counts");
  SeeWords("Fifty-Five Doors");
  Tap("multipleBonusButton");
  SeePopup("CommonObjectDetailPopup");
  // The first press closes the popup, the second leaves the screen.
  PressBack();
  PressBack();
  SeeScreen("PickupScreen");
  // The pickups may come back a little after the screen does, hence a wait. There is no "resume"
  // here: a return from a whole screen is told by "back".
  WaitUntil("the pickups are back", [] { return told == "stop back "; });
}

TEST_F(GachaSidePagesWalk, LapsHavePagesAndAFailedListLeadsBack) {
  SetDraws(4, 7);
  Open(3);
  // Added after Open(), and used up by the first touch, so that the second one gets its list.
  server.faults.Add({.path = "/api/gacha/get_user_gacha_bonus_list", .errorCode = 10'001});
  Tap("bonusButton");
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeeScreen("PickupScreen");
  SeeThatPlayerCanGoOn();
  Tap("bonusButton");
  SeeScreen("GachaBonusDetail");
  // After seven draws the list opens on the later lap. The arrow leads back to the earlier one,
  // which has no sixth step.
  SeeWords("The View, Again");
  Shot("laps");
  Tap("pagerPrevArrowButton");
  SeeWords("The View From the Top");
  EXPECT_THAT(TextOf("scrollView"), testing::Not(testing::HasSubstr("STEP 6")));
}

TEST_F(GachaSidePagesWalk, AWebPageStopsThePickupsUntilItIsClosed) {
  Open(1);
  Tap("legalButton");
  SeePopup("GachaWebViewPopupParts");
  // Still only "stop" while the web page is open; "resume" may come no sooner than its closing.
  EXPECT_EQ(told, "stop ");
  Tap("closeButton");
  SeeNoPopup();
  EXPECT_EQ(told, "stop resume ");
}

TEST_F(GachaSidePagesWalk, ADrawWhoseAnswerIsLostIsPaidOnce) {
  Open(1);
  OnServer([](Player& ann) { Standin::ChangeGems(ann, 800, "Test"); });
  // The server handles the draw, but its answer never arrives. Touching OK asks again and must
  // bring the books of that first draw.
  server.faults.Add({.path = "/api/gacha/gacha_exec", .delivery = Delivery::Never});
  Tap("payButton");
  SeePopup("CommonQuestionPopup");
  Tap("okBtn");
  WaitUntil("the books have come", [] { return told == "11 books "; });
  SeeThatPlayerCanGoOn();
  OnServer([](Player& ann) {
    // One draw counted and 300 crystals left: the repeated request neither drew nor paid again.
    EXPECT_EQ(Standin::DrawsOf(ann, 2).total, 1);
    EXPECT_EQ(Standin::GemsOf(ann).Total(), 300);
  });
}

// The network tells the server, without which there is no second draw.
TEST_F(GachaSidePagesWalk, AVideoOpensTheFreeDoorAgain) {
  SetDraws(9001, 0);
  Open(5);
  WaitUntil("a video is ready", [] { return Korvo::KorvoIronSource::Instance().IsRewardedVideoAvailable(); });
  // The free draw is used up after the page has loaded, so the video has something to give back.
  OnServer([](Player& ann) { Standin::CountDraw(ann, 9001); });
  Tap("drawButton");
  SeePopup("AdMovieShowConfirmPopupForGacha");
  Tap("showButton");
  WaitUntil("it was watched", [] { return told.find("extra") != std::string::npos; });
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  // Asked of the server itself, since the page alone could believe in a draw that does not exist.
  OnServer([](Player& ann) { EXPECT_TRUE(Standin::HasFreeDraw(ann)); });
}

// Where the network has none, the game's own film counts, once.
TEST_F(GachaSidePagesWalk, TheGamesOwnFilmIsCountedWhenThePlayerComesBack) {
  Open(5, true);
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  Ref<PickupScreen> screen = dynamic_cast<PickupScreen*>(BaseController::Instance().Get());
  EXPECT_TRUE(screen->adMovie->IsViewedAdToday());
}

TEST_F(GachaSidePagesWalk, AFilmThatTheServerDoesNotCountIsNotPassedOver) {
  // The popup is the same as when the film counts, so only IsViewedAdToday() tells the two apart.
  server.faults.Add({.path = "/api/ad/get_achievement", .errorCode = 10'001});
  Open(5, true);
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  Ref<PickupScreen> screen = dynamic_cast<PickupScreen*>(BaseController::Instance().Get());
  EXPECT_FALSE(screen->adMovie->IsViewedAdToday());
}

}  // namespace
}  // namespace Play
