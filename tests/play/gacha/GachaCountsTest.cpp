/*
 * Plays whole draws through the gacha and follows what the server counts. A test sets the stored
 * totals just short of a bonus, a limit or the end of a day, opens the door and makes the draw
 * that crosses it. Totals have to be in place before the page is opened, and master rows that a
 * test changes must also be registered in the game's local database, or the two sides would
 * disagree. The later tests deal with the draw that is paid for by a video, whose thanks may
 * arrive long after it was watched.
 */
#include "common/asset_bundles/AssetBundleManager.h"
#include "common/data/Rdb.h"
#include "engine/ui/Stage.h"
#include "game/data/collection/CollectionDataRecord.h"
#include "game/data/gacha/LimitBreakGachaSelectedCardValue.h"
#include "game/data/mst/NovelMstRecords.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Reports.h"
#include "tests/play/Sight.h"
#include "tests/play/gacha/GachaDrawWalk.h"
#include "tests/play/gacha/MasterRows.h"

// Draws are counted: some bring a bonus, some use up their door, and some are free once a day.
namespace Play {

TEST_F(GachaDrawWalk, EachKindIsCountedOnItsPage) {
  const struct {
    const char *what, *button;
    GachaAnimationController::InitialData page;
  } cases[] = {
      {"collection", "gachaPaidCollectionButtonView", {.gachaSeriesMstId = 12}},
      {"one a day", "gachaFreeButtonView", {.gachaSeriesMstId = 11}},
      {"tickets", "gachaTicketButtonView", {.gachaSeriesMstId = 4}},
      {"steps", "gachaStepupButtonView", {.gachaSeriesMstId = 3}},
      {"first steps", "gachaStepupButtonView", {.gachaSeriesMstId = 7, .bannerMstId = 42, .reservedBannerMstId = 2}},
      {"free", "gachaLoopButtonView", {.gachaSeriesMstId = 5}}};
  Stack({});
  // Taking the piece out of her collection makes it one that she has never had, whatever other
  // cards she owns.
  OnServer([](Player& ann) {
    Standin::CardsOf(ann);  // and with them what she has had
    std::erase_if(ann.All<Data::Collection::CollectionDataRecord>(),
                  [](const auto& entry) { return entry.objectId == missingPiece; });
  });
  Open(1);
  for (const auto& each : cases) {
    SCOPED_TRACE(each.what);
    MoveTo(each.page);
    Shot(std::string(each.what) + " before");
    DrawThrough(each.button);
    Watch(std::string(each.what) + " after", 2);
    const auto board = Screen().gachaTransitionView->GachaMainPageView()->GachaPickupView();
    // The timer turns the board from one pickup to the next, so it should run exactly where there
    // is more than one.
    const bool hasOthers = Screen().models->currentGachaSeriesModel->HasMoreThanOnePickupData();
    EXPECT_EQ(board->GachaPickupTimerManager()->IsEnabled(), hasOthers) << "a lone card stands still";
  }
}

// One a day, three in all: after the third, nobody need come back tomorrow.
TEST_F(GachaDrawWalk, TheLastFreeDrawIsCalledTheLast) {
  constexpr int foundThing = 15, lostAndFound = 11;
  // The whole list of counts is replaced, so no other door has a draw behind it. The tests below
  // do the same.
  OnServer([](Player& ann) { ann.All<Standin::GachaCount>() = {{.gachaMstId = foundThing, .total = 2}}; });
  Open(lostAndFound);
  DrawThrough("gachaFreeButtonView");
  SeeWords("already drawn everything");
}

TEST_F(GachaDrawWalk, TheTenthDrawBringsTheBonusThatWasChosen) {
  constexpr int elevenDoors = 2, item = 1, arcana = 501;
  Stack({});
  OnServer([](Player& ann) {
    // Nine draws are counted, so the next one is the tenth.
    ann.All<Standin::GachaCount>() = {{.gachaMstId = elevenDoors, .total = 9}};
    Standin::GiveObject(ann, item, arcana, 1);
  });
  Open(1);
  Tap("gachaTenTimesButtonView/button");
  SeePopup("GachaStepupLapBonusSelectPopup");
  EXPECT_FALSE(CanTap("scrollView/content#2/selectButton")) << "nobody needs a second arcana";
  const auto picture = ObjectAt("scrollView/content#2/objectPartView");
  // Asks which object would get a touch at the middle of the picture. Something lying over the
  // button there would take the tap.
  EXPECT_EQ(Stage::ObjectAt(Sight::MiddleOf(*picture))->Name(), "selectButton")
      << "fingers choose an item by its picture";
  Tap("scrollView/content#1/selectButton");
  Shot("choice");
  Tap("okButton");
  ConfirmDraw();
  SkipTo("gachaAllBooksResultView/okButton");
  // The bonus's picture is still to be downloaded.
  LuskoCommon::AssetBundleManager::UnloadAssetWholeForce();
  // The bundles in memory were dropped just above. The files must go as well, or the picture would
  // come from the disk without the delay planned below.
  DataFolders::Wipe(DataFolder::Bundles);
  server.faults.Add({.path = "*/Android/card", .delay = std::chrono::seconds(3)});
  TapAndGoOn("gachaAllBooksResultView/okButton");
  // Two seconds lie within the three that the download takes, so the page must still be held back
  // for the bonus.
  Pass(2);
  EXPECT_FALSE(CanTap("returnButton")) << "the bonus once came when the player had turned back";
  See("gachaStepupLapBonusResultEffectViewPrefab");
  PressBack();
  EXPECT_TRUE(IsShown("gachaStepupLapBonusResultEffectViewPrefab")) << "nobody has read it yet";
  Watch("bonus", 1.5);
  // Leaving by the footer is refused while the bonus is open, though by now it has been shown long
  // enough for the back key below to close it.
  Tap("footerButtonViewList#4");
  EXPECT_TRUE(IsShown("gachaStepupLapBonusResultEffectViewPrefab"))
      << "the page once left below it, and then stood still";
  PressBack();
  SeePage();
}

// Past the last one it comes with each draw that is counted, whatever kind of door it is.
TEST_F(GachaDrawWalk, ABonusThatRepeatsIsGivenAndListedOnlyBesideOthers) {
  using namespace Data::Mst;
  constexpr int elevenDoors = 2, nextFlight = 4, elevenWishes = 14, mirrorDoor = 10, item = 1;
  const struct {
    const char *what, *button, *question;
    int gachaSeriesMstId, bonus;
    const char* words;
  } cases[] = {
      {"a count", "gachaTenTimesButtonView", "GachaConfirmOKPopup", 1, 2, "Pot of Night Tea"},
      {"a lap", "gachaStepupButtonView", "GachaConfirmOKPopup", 3, 301, "Moonstone"},
      {"chosen cards", "limitBreakButtonView", "LimitBreakGachaConfirmOKPopup", mirrorDoor, 302, "Cinder Glass"}};
  std::vector<GachaMstRecord> draws;
  std::vector<GachaStepupBonusMstRecord> steps;
  // One bonus for the first draw and one that repeats. The mirror door's total is already 1, so
  // its next draw is past the first and brings the second, object 302.
  const std::vector<GachaCountBonusMstRecord> bonuses{
      {.gachaCountBonusMstId = 91, .gachaMstId = elevenWishes, .count = 1},
      {.gachaCountBonusMstId = 92, .gachaMstId = elevenWishes, .isLimitRepeat = true}};
  const std::vector<GachaCountBonusDetailMstRecord> contents{{{}, 91, 91, item, 301, 1}, {{}, 92, 92, item, 302, 1}};
  OnServer([&](Player& ann) {
    Standin::ChangeGems(ann, 5'000, "a present");
    ann.All<Standin::GachaCount>() = {{.gachaMstId = elevenDoors, .total = 10},
                                      {.gachaMstId = nextFlight, .total = 10},
                                      {.gachaMstId = elevenWishes, .total = 1}};
    // Switches count bonuses on for one draw and leaves the flag of the others as it was.
    for (auto& draw : MasterRows<GachaMstRecord>(ann)) draw.isGachaCountBonus |= draw.gachaMstId == elevenWishes;
    // Series 0 is none of those opened here, so the step bonuses stay out of the way and the steps
    // ask the plain question.
    for (auto& bonus : MasterRows<GachaStepupBonusMstRecord>(ann)) bonus.gachaSeriesMstId = 0;
    for (const auto& row : bonuses) MasterRows<GachaCountBonusMstRecord>(ann).push_back(row);
    for (const auto& row : contents) MasterRows<GachaCountBonusDetailMstRecord>(ann).push_back(row);
    // Copied after the changes, because these rows are what the game is given below.
    draws = MasterRows<GachaMstRecord>(ann);
    steps = MasterRows<GachaStepupBonusMstRecord>(ann);
  });
  Start("DeckTop");
  Rdb::Instance().RegistrationDataAtLocalDB(draws);
  Rdb::Instance().RegistrationDataAtLocalDB(steps);
  Rdb::Instance().RegistrationDataAtLocalDB(bonuses);
  Rdb::Instance().RegistrationDataAtLocalDB(contents);
  using Chosen = Data::Gacha::LimitBreakGachaSelectedCardValue;
  Chosen chosen = Chosen::GetValue();
  // With three cards chosen beforehand, the mirror door's button leads to its question instead of
  // asking for cards.
  Chosen::AddOrUpdateValue(chosen, mirrorDoor, {102, staff, missingPiece});
  for (const auto& each : cases) {
    SCOPED_TRACE(each.what);
    int before = 0;
    OnServer([&](Player& ann) { before = Standin::CountOf(ann, each.bonus); });
    MoveTo({.gachaSeriesMstId = each.gachaSeriesMstId});
    Tap(std::string(each.button) + "/button");
    SeePopup(each.question);
    Shot(std::string(each.what) + " question");
    Tap("okButton");
    PullRope();
    SkipTo("gachaAllBooksResultView/okButton");
    // Given without a choice, the bonus must not be named among the results. The server's count
    // below shows that it was given all the same, and once.
    EXPECT_THAT(TextOf("gachaAllBooksResultView"), testing::Not(testing::HasSubstr(each.words)));
    Shot(each.what);
    OnServer([&](Player& ann) { EXPECT_EQ(Standin::CountOf(ann, each.bonus), before + 1); });
    Tap("gachaAllBooksResultView/okButton");
    SeePage();
  }
}

// Arcana are of use once.
TEST_F(GachaDrawWalk, WhoHasAllThatIsOnOfferDrawsWithoutAChoice) {
  using Content = Data::Mst::GachaCountBonusDetailMstRecord;
  constexpr int elevenDoors = 2, item = 1, arcana = 501;
  std::vector<Content> contents;
  Stack({});
  OnServer([&](Player& ann) {
    ann.All<Standin::GachaCount>() = {{.gachaMstId = elevenDoors, .total = 9}};
    Standin::GiveObject(ann, item, arcana, 1);
    // Each bonus now offers the one arcana that she already owns, so the popup has nothing left to
    // choose.
    for (auto& content : MasterRows<Content>(ann)) {
      content.objectType = item;
      content.objectId = arcana;
    }
    contents = MasterRows<Content>(ann);
  });
  Start("DeckTop");
  Rdb::Instance().RegistrationDataAtLocalDB(contents);
  MoveTo({.gachaSeriesMstId = 1});
  Tap("gachaTenTimesButtonView/button");
  SeePopup("GachaStepupLapBonusSelectPopup");
  Shot("nothing to choose");
  Tap("okButton");
  ConfirmDraw();
  SkipTo("footerButtonViewList#4");
  SeePage();
  // The draw went through, but no bonus may be noted as gained.
  OnServer([](Player& ann) { EXPECT_TRUE(ann.All<Standin::GainedGachaBonus>().empty()); });
}

// Nobody sees that door without an invitation.
TEST_F(GachaDrawWalk, TheFifthBringsAnInvitationAndItsDoor) {
  constexpr int elevenDoors = 2, byGiltInvitation = 41;
  Stack({});
  // Four draws are counted, so the next one is the fifth.
  OnServer([](Player& ann) { ann.All<Standin::GachaCount>() = {{.gachaMstId = elevenDoors, .total = 4}}; });
  Open(1);
  Tap("gachaTenTimesButtonView/button");
  SeePopup("GachaStepupLapBonusSelectPopup");
  SeeWords("Cinder Glass x 3");  // a chest says what is in it
  Tap("okButton");
  ConfirmDraw();
  SkipTo("gachaAllBooksResultView/okButton");
  TapAndGoOn("gachaAllBooksResultView/okButton");
  See("gachaStepupLapBonusResultEffectViewPrefab");
  Watch("invitation", 1.5);
  PressBack();
  SeePage();
  Tap("returnButton");
  SeeThatPlayerCanGoOn();
  Shot("banners with the new door");
  // The banner is looked up after the return to the list, since its door appears there with the
  // invitation.
  Tap(BannerButton(byGiltInvitation));
  See("gachaTicketButtonView");
}

// Past its last bonus one comes with each draw of eleven, but none with a single one.
TEST_F(GachaDrawWalk, ASingleDoorOpensAfterTheLastBonus) {
  constexpr int elevenDoors = 2;
  Stack({.cardMstIds = {watch}});
  OnServer([](Player& ann) { ann.All<Standin::GachaCount>() = {{.gachaMstId = elevenDoors, .total = 10}}; });
  Open(1);
  DrawThrough("gachaOneTimeButtonView");
}

TEST_F(GachaDrawWalk, FiveStepsEndALap) {
  constexpr int nextFlight = 4;
  Stack({});
  // Four of five steps are done, so this draw ends the lap and the page goes back to the first
  // step.
  OnServer([](Player& ann) { ann.All<Standin::GachaCount>() = {{.gachaMstId = nextFlight, .total = 4}}; });
  Open(3);
  Shot("the fifth step");
  Tap("gachaStepupButtonView/button");
  SeePopup("GachaStepupLapBonusSelectPopup");
  Tap("okButton");
  ConfirmDraw();
  SkipTo("footerButtonViewList#4");
  See("gachaStepupLapBonusResultEffectViewPrefab");
  Watch("a chest", 1.5);
  Tap("gachaStepupLapBonusResultEffectViewPrefab/closeButton");
  SeePage();
  Watch("the first step", 2);
}

// From the third lap on each draw brings one, and the question whether to go to the shop seemed to do so, too.
TEST_F(GachaDrawWalk, TheWayToTheShopBringsNoBonus) {
  constexpr int nextFlight = 4;
  // Fourteen draws are two laps of five and four steps more: the next is the fifth step of the
  // third lap.
  OnServer([](Player& ann) { ann.All<Standin::GachaCount>() = {{.gachaMstId = nextFlight, .total = 14}}; });
  Open(3);
  Tap("gachaMainPageView/shopButton");
  SeeWords("Go to the shop?");
  EXPECT_FALSE(IsShown("bonusItemParentObject"));
}

// Every newcomer meets this after his third step.
TEST_F(GachaDrawWalk, ADoorThatIsUsedUpTurnsGreyAndStandsLast) {
  constexpr int nextStep = 11, firstSteps = 42, forNewcomers = 2;
  Stack({});
  // Two steps are counted, so the draw below is the third and uses the door up.
  OnServer([](Player& ann) { ann.All<Standin::GachaCount>() = {{.gachaMstId = nextStep, .total = 2}}; });
  Start("GachaAnimation", GachaAnimationController::InitialData{
                              .gachaSeriesMstId = 7, .bannerMstId = firstSteps, .reservedBannerMstId = forNewcomers});
  SeeThatPlayerCanGoOn();
  DrawThrough("gachaStepupButtonView");
  // The first return leads to the list of steps and the second to all doors. In both, the path is
  // worked out again from the new order, and the banner found there must be the right one.
  for (const int bannerMstId : {firstSteps, forNewcomers}) {
    Tap("stepupReturnButton");
    SeeThatPlayerCanGoOn();
    Shot(bannerMstId == firstSteps ? "steps" : "all doors");
    const auto banner = ObjectAt(BannerButton(bannerMstId))->GetComponentInParent<GachaBannerView>();
    EXPECT_EQ(banner->BannerDataModel()->bannerMstId, bannerMstId) << "it once kept its place";
    EXPECT_THAT(TextOf(OnBanner(bannerMstId, "greyoutText")), testing::HasSubstr("drawn everything"));
  }
}

// A new player has a free draw, another for a video, and two invitations.
TEST_F(GachaDrawWalk, OnTheFirstDay) {
  constexpr int catDoor = 5, invitations = 4, forNewcomers = 2;
  size_t before = 0;
  OnServer([&](Player& ann) { before = Standin::CardsOf(ann).size(); });
  // Used in both runs, since each has to start the game and find its own way to the gacha.
  const auto openFromFooter = [this] {
    Start();
    Tap("footerButtonViewList#4");
    SeeScreen("GachaAnimation");
    SeeThatPlayerCanGoOn();
  };
  EarlierRun([&] {
    openFromFooter();
    SeeText("legalParts", "Terms of sale and payment");
    Tap(BannerButton(catDoor));
    DrawThrough("gachaLoopButtonView");
    Tap("returnButton");
    SeeThatPlayerCanGoOn();
    Shot("a video opens it");
    EXPECT_THAT(TextOf(OnBanner(catDoor, "greyoutText")), testing::HasSubstr("Watch a video"));
    EXPECT_FALSE(IsShown(OnBanner(catDoor, "freeGachaBadge")));
    Tap(BannerButton(catDoor));
    // Videos load in their own time, and the button is tapped only when one can be shown.
    WaitUntil("a video is ready", [] { return Korvo::KorvoIronSource::Instance().IsRewardedVideoAvailable(); });
    Tap("gachaLoopButtonView/button");
    SeePopup("AdMovieShowConfirmPopupForGacha");
    Tap("showButton");
    SeePopup("CommonOKPopup");
    Tap("okBtn");
    SeeText("gachaPickupWeaponView/pickupNameText", "Bread Knife");
    SeePage();
    Tap("returnButton");
    SeeThatPlayerCanGoOn();
    EXPECT_TRUE(IsShown(OnBanner(catDoor, "freeGachaBadge"))) << "it came back only with the screen";
    EXPECT_FALSE(IsShown(OnBanner(forNewcomers, "freeGachaBadge")));
    Tap(BannerButton(catDoor));
    DrawThrough("gachaLoopButtonView");
    Watch("done for the day", 2);
    EXPECT_FALSE(CanTap("gachaLoopButtonView/button"));
    Tap("returnButton");
    Tap(BannerButton(invitations));
    for (int i = 0; i < 2; i++) DrawThrough("gachaTicketButtonView");
    // Both invitations are spent, so a third try has to end in a refusal.
    Tap("gachaTicketButtonView/button");
    SeePopup("GachaRefusePopup");
    PressBack();
    Tap("returnButton");
    Shot("banners");
  });
  openFromFooter();
  Shot("banners the next time");
  EXPECT_THAT(TextOf(OnBanner(catDoor, "greyoutText")), testing::HasSubstr("until the next draw"));
  // One free draw, one for the video and two by invitation bring four cards.
  OnServer([&](Player& ann) { EXPECT_EQ(Standin::CardsOf(ann).size(), before + 4); });
}

// Whoever waits for it in the gacha needn't leave it.
TEST_F(GachaDrawWalk, CanBeMadeAgainOnTheNextDay) {
  constexpr int catDoor = 5;
  // Counts both of the day's draws on the server, the free one and the one for a video, so the
  // button must be dead until the next day.
  const auto useUp = [this] {
    OnServer([](Player& ann) {
      for (int draws = 0; draws < 2; draws++) Standin::CountDraw(ann, GachaContext::freeBaseGachaMstId);
    });
  };
  useUp();
  Open(catDoor);
  EXPECT_FALSE(CanTap("gachaLoopButtonView/button"));
  // One minute past 14:00 on this clock a new day has begun. The next test shows the same change
  // between 13:50 and 14:01.
  SetClock({2026, 12, 26, 14, 1});
  Tap("returnButton");
  Tap(BannerButton(catDoor));
  See("gachaLoopButtonView");
  EXPECT_TRUE(CanTap("gachaLoopButtonView/button"));

  useUp();
  BaseController::Instance()->OnTransitionSceneStart(SceneType::Mypage);
  SeeScreen("Mypage");
  Tap("footerButtonViewList#4");
  SeeScreen("GachaAnimation");
  // The day changes while the list of banners is open, so the page behind the banner must ask for
  // the state anew.
  SetClock({2026, 12, 27, 14, 1});
  Tap(BannerButton(catDoor));
  See("gachaLoopButtonView");
  EXPECT_TRUE(CanTap("gachaLoopButtonView/button"));

  // The way back from a list behind a banner shows it, too.
  const auto hasBadge = [] { return IsShown(OnBanner(catDoor, "freeGachaBadge")); };
  useUp();
  BaseController::Instance()->OnTransitionSceneStart(SceneType::Mypage);
  SeeScreen("Mypage");
  Tap("footerButtonViewList#4");
  SeeScreen("GachaAnimation");
  EXPECT_FALSE(hasBadge());
  Tap(BannerButton(45));
  SetClock({2026, 12, 28, 14, 1});
  Tap("stepupReturnButton");
  SeeThatPlayerCanGoOn();
  EXPECT_TRUE(hasBadge());
}

// The page was open when the day ended. A new day's first draw needs no video, and whoever watched one for yesterday's
// last draw would otherwise be sent to the title by today's.
TEST_F(GachaDrawWalk, AVideoCountsForItsOwnDay) {
  constexpr int catDoor = 5;
  // Within this test the name means the lambda, not the card that other tests put into the stack.
  const auto watch = [this] {
    Tap("showButton");
    SeePopup("CommonOKPopup");
    Tap("okBtn");
    SeePage();
  };
  SetClock({2026, 12, 26, 13, 50});
  // The free draw is gone, so the button asks for a video.
  OnServer([](Player& ann) { Standin::CountDraw(ann, GachaContext::freeBaseGachaMstId); });
  Open(catDoor);
  WaitUntil("a video is ready", [] { return Korvo::KorvoIronSource::Instance().IsRewardedVideoAvailable(); });
  Tap("gachaLoopButtonView/button");
  watch();
  // Each new day starts with its free draw, after which a video is asked for again. The one
  // watched at 13:50 must not count for the 26th.
  for (const int day : {26, 27}) {
    SetClock({2026, 12, day, 14, 1});
    DrawThrough("gachaLoopButtonView");
    Tap("gachaLoopButtonView/button");
    SeePopup("AdMovieShowConfirmPopupForGacha");
    // On the 27th the popup stays open, so the day ends over it and the video is watched on the
    // 28th.
    if (day == 26) PressBack();
  }
  SetClock({2026, 12, 28, 14, 1});
  watch();
  // The free draw of the 28th and the one that the video has earned.
  for (int draws = 0; draws < 2; draws++) DrawThrough("gachaLoopButtonView");
}

// The network heard of the video when the connection was back, and its thanks fell into the next draw.
TEST_F(GachaDrawWalk, TheThanksForAVideoWaitUntilADrawIsOver) {
  Stack({.cardMstIds = {watch}});
  WatchVideoWithoutThanks();
  Tap(BannerButton(1));
  // This door may greet the player with a web page, which has to be closed before the draw.
  if (CurrentPopup() == "GachaWebViewPopupParts") PressBack();
  Draw("gachaOneTimeButtonView");
  server.faults.Clear();
  // The file holds a watched video until the server has heard of it, so its disappearance means
  // that the report went through while the draw is still running.
  WaitUntil("the video counts", [] { return !std::filesystem::exists(DataFolders::WatchedVideoFile()); });
  Pass(1);
  SeeNoPopup();
  Shot("no thanks yet");
  SkipTo("footerButtonViewList#4");
  SeePopup("CommonOKPopup");
  Shot("thanks");
  Tap("okBtn");
  SeePage();
}

// They built the page anew that was open by then, as a plain one with a wrong price.
TEST_F(GachaDrawWalk, LateThanksForAVideoLeaveOtherDoorsAsTheyAre) {
  constexpr int staircaseBanner = 3;
  WatchVideoWithoutThanks();
  Tap(BannerButton(staircaseBanner));
  if (CurrentPopup() == "GachaWebViewPopupParts") PressBack();
  // Read before the thanks arrive, to show that they leave this page's price alone.
  const std::string prices = TextOf("gachaStepupButtonView");
  server.faults.Clear();
  SeePopup("CommonOKPopup");
  SeeWords("the Cat Door once more");
  Tap("okBtn");
  EXPECT_EQ(TextOf("gachaStepupButtonView"), prices);
}

// It counted, but the answer was lost, and they promised the draw again that the player had found and made.
TEST_F(GachaDrawWalk, NoThanksPromiseADrawThatIsMade) {
  constexpr int catDoor = 5;
  WatchVideoWithoutThanks();
  MoveTo({.gachaSeriesMstId = catDoor});
  // The server has already counted the video, so the draw is open although the game was never
  // thanked.
  DrawThrough("gachaLoopButtonView");
  server.faults.Clear();
  WaitUntil("the thanks", [] { return !std::filesystem::exists(DataFolders::WatchedVideoFile()); });
  // The thanks come for a draw that is already made, so the second must pass without a popup.
  Pass(1);
  SeeNoPopup();
}

// They found a new page at the same door, whose button went on asking for the video.
TEST_F(GachaDrawWalk, LateThanksForAVideoOpenTheDoorOnItsNextVisitToo) {
  constexpr int catDoor = 5;
  // With a 503 the video isn't counted yet, so the door still asks for one. In the test above the
  // server knew of it.
  WatchVideoWithoutThanks({.httpStatus = 503});
  MoveTo({.gachaSeriesMstId = catDoor});
  SeeText("gachaLoopButtonView/countText", "Watch a video");
  server.faults.Clear();
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeeText("gachaLoopButtonView/countText", "1 Draw");
}

TEST_F(GachaDrawWalk, WithoutVideoAndFilmThePlayerIsToldSo) {
  constexpr int catDoor = 5;
  OnServer([](Player& ann) {
    ann.world.config.One<Standin::AdNetworkRules>().hasVideos = false;
    Standin::CountDraw(ann, GachaContext::freeBaseGachaMstId);
  });
  Open(catDoor);
  // The film from the master data would take the place of a missing video, so both have to be
  // gone.
  Rdb::Instance().DeleteAll<Data::Mst::MovieResourceMstRecord>();
  Tap("gachaLoopButtonView/button");
  SeePopup("AdMovieShowConfirmPopupForGacha");
  Tap("showButton");
  SeePopup("CommonOKPopup");
  SeeWords("There is no video to watch right now.");
  Tap("okBtn");
  // The question may still stand beneath the notice. Either way the player has to get back to the
  // page.
  if (!CurrentPopup().empty()) Tap("cancelButton");
  SeeNoPopup();
  SeePage();
}

}  // namespace Play
