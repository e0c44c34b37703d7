#include "common/asset_bundles/AssetBundleManager.h"
#include "common/data/Rdb.h"
#include "engine/core/Time.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/device/DataFolders.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Stage.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/iron_source/KorvoIronSource.h"
#include "game/controller/gacha/GachaAnimationController.h"
#include "game/data/collection/CollectionDataRecord.h"
#include "game/data/gacha/LimitBreakGachaSelectedCardValue.h"
#include "game/data/mst/NovelMstRecords.h"
#include "game/view/gacha/animation/GachaAnimationPrefabFactory.h"
#include "standin/gacha/Gachas.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Greetings.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Reports.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/Sight.h"
#include "tests/play/gacha/BannerButton.h"
#include "tests/play/gacha/MasterRows.h"

namespace Play {
namespace {

using Controller::Gacha::GachaAnimationController;
using Data::Character::CharacterDataRecord;
using Standin::StackedDraw;

constexpr int watch = 105, hammerWithJob = 111, longestNight = 305, staff = 108, missingPiece = 114, job = 5;

// From a draw button to the cards, and back to the page.
struct GachaDrawWalk : PlayFixture {
  static GachaAnimationController& Screen() {
    return dynamic_cast<GachaAnimationController&>(*BaseController::Instance());
  }
  void Open(int gachaSeriesMstId) {
    Start("GachaAnimation", GachaAnimationController::InitialData{.gachaSeriesMstId = gachaSeriesMstId});
    if (CurrentPopup() == "GachaWebViewPopupParts") PressBack();
    SeeThatPlayerCanGoOn();
  }
  // From another screen, or another of its pages.
  void MoveTo(const GachaAnimationController::InitialData& page) {
    const auto before = BaseController::Instance();
    before->OnTransitionSceneStart("GachaAnimation", page);
    WaitUntil("it opens", [&] { return !before; });
    SeeThatPlayerCanGoOn();
    if (CurrentPopup() == "GachaWebViewPopupParts") PressBack();
    SeeThatPlayerCanGoOn();
  }
  void Stack(StackedDraw draw) {
    OnServer([&](Player& ann) {
      ann.One<StackedDraw>() = draw;
      Standin::ChangeGems(ann, 1'000, "a present");
    });
  }
  // Shows a moment of the presentation, which doesn't wait for anybody.
  void Watch(const std::string& name, double seconds) {
    Pass(seconds);
    Shot(name);
  }
  void Draw(const std::string& button) {
    Tap(button + "/button");
    ConfirmDraw();
  }
  void ConfirmDraw() {
    SeePopup("GachaConfirmOKPopup");
    Tap("okButton");
    PullRope();
  }
  // The part of a banner with that name.
  static std::string OnBanner(int bannerMstId, const std::string& part) {
    const std::string button = BannerButton(bannerMstId);
    return button.substr(0, button.rfind('/') + 1) + part;
  }
  void PullRope() {
    See("ropeSwipeSurfaceManager");
    Watch("rope", 1);
    Drag("ropeSwipeSurfaceManager", {0, -300}, true);
  }
  // Reads announcements until something else is there.
  void ConfirmUntil(const std::string& path) {
    for (int taps = 0; taps < 30 && !IsShown(path); taps++) {
      for (const char* each :
           {"gachaResultSRareCardGetView", "gachaResultSSRareCardGetView", "gachaResultJobReleaseView"})
        if (CanTap(std::string(each) + "/okButton")) Tap(std::string(each) + "/okButton");
      Pass(0.5);
    }
    See(path);
  }
  // The whole of a draw, as fast as it can be.
  void DrawThrough(const std::string& button) {
    Draw(button);
    SkipTo("footerButtonViewList#4");
    SeePage();
  }
  void SkipTo(const std::string& path) {
    WaitUntil("the results", [this] {
      if (CanTap("conversationSkipSurface")) Tap("conversationSkipSurface");
      return IsShown("openAllView") || IsShown("gachaOneBookResultView") || IsShown("gachaResultSRareCardGetView") ||
             IsShown("gachaResultSSRareCardGetView") || IsShown("gachaResultJobReleaseView");
    });
    if (CanTap("openAllView")) Tap("openAllView");
    for (int taps = 0; taps < 120 && !IsShown(path); taps++) {
      for (const char* each : {"gachaResultSRareCardGetView", "gachaResultSSRareCardGetView",
                               "gachaResultJobReleaseView", "gachaAllBooksResultView", "gachaOneBookResultView"})
        if (!IsShown(path) && CanTap(std::string(each) + "/okButton")) Tap(std::string(each) + "/okButton");
      Pass(0.5);
    }
    See(path);
  }
  void SeePage() {
    SeeThatPlayerCanGoOn();
    See("gachaMainPageView");
    EXPECT_TRUE(IsShown("footerButtonViewList#4"));
  }
};

TEST_F(GachaDrawWalk, ElevenBooksOneByOneAndThenAllAtOnce) {
  Stack({.cardMstIds = {watch, hammerWithJob, longestNight, staff}, .chanceUpPlace = 4});
  size_t before = 0;
  OnServer([&](Player& ann) {
    std::erase_if(ann.All<CharacterDataRecord>(), [](const auto& each) { return each.characterMstId == job; });
    before = Standin::CardsOf(ann).size();
  });
  Open(1);
  Draw("gachaTenTimesButtonView");
  for (int i = 1; i <= 4; i++) Watch("curtain " + std::to_string(i), 0.35);
  Tap("conversationSkipSurface");
  for (int i = 1; i <= 9; i++) Watch("books " + std::to_string(i), 0.4);
  See("openAllView");
  EXPECT_EQ(Time::Scale(), 1) << "it was slow while the last book turned rare";
  Tap("gch_book_A/detailButton");
  See("gch_book_A/attributeImage");
  Shot("a plain card");
  Tap("gch_book_B/detailButton");
  See("gachaResultJobReleaseView");
  Watch("a job", 1.5);
  ConfirmUntil("openAllView");
  Tap("openAllView");
  ConfirmUntil("gachaAllBooksResultView/okButton");
  Shot("all books");
  Tap("gch_book_A/detailButton");
  SeePopup("GachaResultCardDetailPopup");
  PressBack();
  SeeNoPopup();
  Tap("gachaAllBooksResultView/okButton");
  SeePage();
  OnServer([&](Player& ann) { EXPECT_EQ(Standin::CardsOf(ann).size(), before + 11); });
  BaseController::Instance()->OnTransitionSceneStart("Sale");
  SeeScreen("Sale");
  SeeThatPlayerCanGoOn();
  Shot("among the cards");
  EXPECT_EQ(Rdb::Instance().GetDataSync<Data::Card::CardDataRecord>().size(), before + 11);
}

TEST_F(GachaDrawWalk, ASingleBookThatIsRare) {
  Stack({.cardMstIds = {longestNight}});
  OnServer([](Player& ann) { Standin::FoundGuild(ann, "Larks"); });
  Open(1);
  OnServer([](Player& ann) { ann.world.config.One<Standin::GreetingSettings>().isOn = true; });
  Draw("gachaOneTimeButtonView");
  for (int i = 1; i <= 8; i++) Watch("one " + std::to_string(i), 0.4);
  if (CanTap("conversationSkipSurface")) Tap("conversationSkipSurface");
  See("gachaResultSSRareCardGetView");
  Watch("rare", 1.5);
  ConfirmUntil("gachaOneBookResultView/okButton");
  SeePopup("GachaPromotionPopup");  // whether the player likes it
  Shot("a review");
  PressBack();
  SeeNoPopup();
  Shot("its card");
  Tap("gch_book_K/detailButton");
  SeePopup("GachaResultCardDetailPopup");
  PressBack();
  Tap("gachaOneBookResultView/okButton");
  SeePage();
  OnServer([](Player& ann) { ann.world.config.One<Standin::GreetingSettings>().isOn = false; });
  BaseController::Instance()->OnTransitionSceneStart(SceneType::Mypage);
  SeeScreen("Mypage");
  Tap("footerChatButton");
  SeePopup("NormalChatTopPopup");
  SeeWords("has found The Longest Night!");
  Shot("the guild hears of it");
}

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
    const bool hasOthers = Screen().models->currentGachaSeriesModel->HasMoreThanOnePickupData();
    EXPECT_EQ(board->GachaPickupTimerManager()->IsEnabled(), hasOthers) << "a lone card stands still";
  }
}

// One a day, three in all: after the third, nobody need come back tomorrow.
TEST_F(GachaDrawWalk, TheLastFreeDrawIsCalledTheLast) {
  constexpr int foundThing = 15, lostAndFound = 11;
  OnServer([](Player& ann) { ann.All<Standin::GachaCount>() = {{.gachaMstId = foundThing, .total = 2}}; });
  Open(lostAndFound);
  DrawThrough("gachaFreeButtonView");
  SeeWords("already drawn everything");
}

TEST_F(GachaDrawWalk, TheTenthDrawBringsTheBonusThatWasChosen) {
  constexpr int elevenDoors = 2, item = 1, arcana = 501;
  Stack({});
  OnServer([](Player& ann) {
    ann.All<Standin::GachaCount>() = {{.gachaMstId = elevenDoors, .total = 9}};
    Standin::GiveObject(ann, item, arcana, 1);
  });
  Open(1);
  Tap("gachaTenTimesButtonView/button");
  SeePopup("GachaStepupLapBonusSelectPopup");
  EXPECT_FALSE(CanTap("scrollView/content#2/selectButton")) << "nobody needs a second arcana";
  const auto picture = ObjectAt("scrollView/content#2/objectPartView");
  EXPECT_EQ(Stage::ObjectAt(Sight::MiddleOf(*picture))->Name(), "selectButton")
      << "fingers choose an item by its picture";
  Tap("scrollView/content#1/selectButton");
  Shot("choice");
  Tap("okButton");
  ConfirmDraw();
  SkipTo("gachaAllBooksResultView/okButton");
  // The bonus's picture is still to be downloaded.
  LuskoCommon::AssetBundleManager::UnloadAssetWholeForce();
  DataFolders::Wipe(DataFolder::Bundles);
  server.faults.Add({.path = "*/Android/card", .delay = std::chrono::seconds(3)});
  TapAndGoOn("gachaAllBooksResultView/okButton");
  Pass(2);
  EXPECT_FALSE(CanTap("returnButton")) << "the bonus once came when the player had turned back";
  See("gachaStepupLapBonusResultEffectViewPrefab");
  PressBack();
  EXPECT_TRUE(IsShown("gachaStepupLapBonusResultEffectViewPrefab")) << "nobody has read it yet";
  Watch("bonus", 1.5);
  PressBack();
  SeePage();
}

// Past the last one it comes with each draw that is counted, whatever kind of door it is.
TEST_F(GachaDrawWalk, ABonusThatRepeatsIsGivenAndListed) {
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
  const std::vector<GachaCountBonusMstRecord> bonuses{
      {.gachaCountBonusMstId = 91, .gachaMstId = elevenWishes, .count = 1},
      {.gachaCountBonusMstId = 92, .gachaMstId = elevenWishes, .isLimitRepeat = true}};
  const std::vector<GachaCountBonusDetailMstRecord> contents{{{}, 91, 91, item, 301, 1}, {{}, 92, 92, item, 302, 1}};
  OnServer([&](Player& ann) {
    Standin::ChangeGems(ann, 5'000, "a present");
    ann.All<Standin::GachaCount>() = {{.gachaMstId = elevenDoors, .total = 10},
                                      {.gachaMstId = nextFlight, .total = 10},
                                      {.gachaMstId = elevenWishes, .total = 1}};
    for (auto& draw : MasterRows<GachaMstRecord>(ann)) draw.isGachaCountBonus |= draw.gachaMstId == elevenWishes;
    for (auto& bonus : MasterRows<GachaStepupBonusMstRecord>(ann)) bonus.gachaSeriesMstId = 0;
    for (const auto& row : bonuses) MasterRows<GachaCountBonusMstRecord>(ann).push_back(row);
    for (const auto& row : contents) MasterRows<GachaCountBonusDetailMstRecord>(ann).push_back(row);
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
    EXPECT_THAT(TextOf("gachaAllBooksResultView"), testing::HasSubstr(each.words));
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
  OnServer([](Player& ann) { EXPECT_TRUE(ann.All<Standin::GainedGachaBonus>().empty()); });
}

// Every newcomer meets this after his third step.
TEST_F(GachaDrawWalk, ADoorThatIsUsedUpTurnsGreyAndStandsLast) {
  constexpr int nextStep = 11, firstSteps = 42, forNewcomers = 2;
  Stack({});
  OnServer([](Player& ann) { ann.All<Standin::GachaCount>() = {{.gachaMstId = nextStep, .total = 2}}; });
  Start("GachaAnimation", GachaAnimationController::InitialData{
                              .gachaSeriesMstId = 7, .bannerMstId = firstSteps, .reservedBannerMstId = forNewcomers});
  SeeThatPlayerCanGoOn();
  DrawThrough("gachaStepupButtonView");
  for (const int bannerMstId : {firstSteps, forNewcomers}) {
    Tap("stepupReturnButton");
    SeeThatPlayerCanGoOn();
    Shot(bannerMstId == firstSteps ? "steps" : "all doors");
    const auto banner = ObjectAt(BannerButton(bannerMstId))->GetComponentInParent<GachaBannerView>();
    EXPECT_EQ(banner->BannerDataModel()->bannerMstId, bannerMstId) << "it once kept its place";
    EXPECT_THAT(TextOf(OnBanner(bannerMstId, "greyoutText")), testing::HasSubstr("drawn everything"));
  }
}

// Nobody sees that door without an invitation.
TEST_F(GachaDrawWalk, TheFifthBringsAnInvitationAndItsDoor) {
  constexpr int elevenDoors = 2, byGiltInvitation = 41;
  Stack({});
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
  Tap(BannerButton(byGiltInvitation));
  See("gachaTicketButtonView");
}

TEST_F(GachaDrawWalk, WhatDoesntFitIsInThePresentBox) {
  Stack({.cardMstIds = std::vector(11, watch)});
  OnServer([](Player& ann) {
    Standin::PresentsOf(ann).clear();
    Standin::UserDataOf(ann).maxCard = 0;
  });
  Open(1);
  Draw("gachaTenTimesButtonView");
  SkipTo("gachaAllBooksResultView/okButton");
  SeePopup("CommonOKPopup");
  SeeWords("in your present box");
  Shot("told");
  Tap("okBtn");
  Tap("gachaAllBooksResultView/okButton");
  SeePage();
  OnServer([](Player& ann) { EXPECT_EQ(Standin::PresentsOf(ann).size(), 11); });
}

// Past its last bonus one comes with each draw of eleven, but none with a single one.
TEST_F(GachaDrawWalk, ASingleDoorOpensAfterTheLastBonus) {
  constexpr int elevenDoors = 2;
  Stack({.cardMstIds = {watch}});
  OnServer([](Player& ann) { ann.All<Standin::GachaCount>() = {{.gachaMstId = elevenDoors, .total = 10}}; });
  Open(1);
  DrawThrough("gachaOneTimeButtonView");
}

// A new player has a free draw, another for a video, and two invitations.
TEST_F(GachaDrawWalk, OnTheFirstDay) {
  constexpr int catDoor = 5, invitations = 4;
  size_t before = 0;
  OnServer([&](Player& ann) { before = Standin::CardsOf(ann).size(); });
  const auto openFromFooter = [this] {
    Start();
    Tap("footerButtonViewList#4");
    SeeScreen("GachaAnimation");
    SeeThatPlayerCanGoOn();
  };
  EarlierRun([&] {
    openFromFooter();
    Tap(BannerButton(catDoor));
    DrawThrough("gachaLoopButtonView");
    Tap("returnButton");
    SeeThatPlayerCanGoOn();
    Shot("a video opens it");
    EXPECT_TRUE(IsShown(OnBanner(catDoor, "videoText")));
    EXPECT_FALSE(IsShown(OnBanner(catDoor, "freeGachaBadge")) || IsShown(OnBanner(catDoor, "greyoutText")));
    Tap(BannerButton(catDoor));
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
    Tap(BannerButton(catDoor));
    DrawThrough("gachaLoopButtonView");
    Watch("done for the day", 2);
    EXPECT_FALSE(CanTap("gachaLoopButtonView/button"));
    Tap("returnButton");
    Tap(BannerButton(invitations));
    for (int i = 0; i < 2; i++) DrawThrough("gachaTicketButtonView");
    Tap("gachaTicketButtonView/button");
    SeePopup("GachaRefusePopup");
    PressBack();
    Tap("returnButton");
    Shot("banners");
  });
  openFromFooter();
  Shot("banners the next time");
  EXPECT_THAT(TextOf(OnBanner(catDoor, "greyoutText")), testing::HasSubstr("until the next draw"));
  OnServer([&](Player& ann) { EXPECT_EQ(Standin::CardsOf(ann).size(), before + 4); });
}

// Whoever waits for it in the gacha needn't leave it.
TEST_F(GachaDrawWalk, CanBeMadeAgainOnTheNextDay) {
  constexpr int catDoor = 5;
  const auto useUp = [this] {
    OnServer([](Player& ann) {
      for (int draws = 0; draws < 2; draws++) Standin::CountDraw(ann, GachaContext::freeBaseGachaMstId);
    });
  };
  useUp();
  Open(catDoor);
  EXPECT_FALSE(CanTap("gachaLoopButtonView/button"));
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
  const auto watch = [this] {
    Tap("showButton");
    SeePopup("CommonOKPopup");
    Tap("okBtn");
    SeePage();
  };
  SetClock({2026, 12, 26, 13, 50});
  OnServer([](Player& ann) { Standin::CountDraw(ann, GachaContext::freeBaseGachaMstId); });
  Open(catDoor);
  WaitUntil("a video is ready", [] { return Korvo::KorvoIronSource::Instance().IsRewardedVideoAvailable(); });
  Tap("gachaLoopButtonView/button");
  watch();
  for (const int day : {26, 27}) {
    SetClock({2026, 12, day, 14, 1});
    DrawThrough("gachaLoopButtonView");
    Tap("gachaLoopButtonView/button");
    SeePopup("AdMovieShowConfirmPopupForGacha");
    if (day == 26) PressBack();
  }
  SetClock({2026, 12, 28, 14, 1});
  watch();
  for (int draws = 0; draws < 2; draws++) DrawThrough("gachaLoopButtonView");
}

TEST_F(GachaDrawWalk, WithoutVideoAndFilmThePlayerIsToldSo) {
  constexpr int catDoor = 5;
  OnServer([](Player& ann) {
    ann.world.config.One<Standin::AdNetworkRules>().hasVideos = false;
    Standin::CountDraw(ann, GachaContext::freeBaseGachaMstId);
  });
  Open(catDoor);
  Rdb::Instance().DeleteAll<Data::Mst::MovieResourceMstRecord>();
  Tap("gachaLoopButtonView/button");
  SeePopup("AdMovieShowConfirmPopupForGacha");
  Tap("showButton");
  SeePopup("CommonOKPopup");
  SeeWords("There is no video to watch right now.");
  Tap("okBtn");
  if (!CurrentPopup().empty()) Tap("cancelButton");
  SeeNoPopup();
  SeePage();
}

TEST_F(GachaDrawWalk, FiveStepsEndALap) {
  constexpr int nextFlight = 4;
  Stack({});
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

// Whatever the player does at the question, or while the books fall.
TEST_F(GachaDrawWalk, IsMadeOnceAndInTime) {
  Stack({.cardMstIds = {watch}});
  Open(1);
  Tap("gachaOneTimeButtonView/button");
  PressBack();
  SeeNoPopup();
  Tap("gachaOneTimeButtonView/button");
  TapAndGoOn("okButton");
  if (CanTap("okButton")) TapAndGoOn("okButton");
  PullRope();
  while (!IsShown("gachaOneBookResultView")) {
    PressBack();
    Pass(0.5);
  }
  Tap("gachaOneBookResultView/okButton");
  SeePage();
  OnServer([](Player& ann) { EXPECT_EQ(Standin::GemsOf(ann).Total(), 950); });

  Tap("gachaOneTimeButtonView/button");
  SeePopup("GachaConfirmOKPopup");
  SetClock({2027, 6, 1, 12, 0});
  Tap("okButton");
  SeePopup("GachaOverPopup");
  Tap("okButton");
  SeeNoPopup();
  SeePage();
  OnServer([](Player& ann) { EXPECT_EQ(Standin::GemsOf(ann).Total(), 950); });
}

TEST_F(GachaDrawWalk, NeedsNoFeaturedCards) {
  Stack({.cardMstIds = {watch}});
  OnServer([](Player& ann) { MasterRows<Data::Mst::GachaPickupMstRecord>(ann).clear(); });
  Open(1);
  DrawThrough("gachaOneTimeButtonView");
  Shot("a page");
  PressBack();
  Tap(BannerButton(3));
  DrawThrough("gachaStepupButtonView");
  Shot("steps");
}

// The guides dress up, and a tall screen shows as much of it as any other.
TEST_F(GachaDrawWalk, OnTheHallsBirthday) {
  SceneManager::SceneLoaded().Add([](const std::string& scene) {
    if (scene == "Login") RenderDevice::Open({.kind = RenderDevice::Current().GetKind(), .width = 750, .height = 1624});
  });
  SetClock({2027, 3, 10, 12, 0});
  Stack({.cardMstIds = {watch, longestNight}});
  Open(14);
  Draw("gachaTenTimesButtonView");
  See("festoon");
  See("conversationSkipSurface");
  Watch("guides", 1);
  const auto guide = SceneObject::Find("gch_obs01_dzv");
  EXPECT_NE(guide->GetComponent<Figure>()->Page(0), SpriteSource::FindTexture("figure-guide-wick"));
  SkipTo("gachaAllBooksResultView/okButton");
  Watch("books", 0.5);
}

TEST_F(GachaDrawWalk, IsPaidOnceThoughTheAnswerWasLost) {
  Stack({.cardMstIds = {watch}});
  Open(1);
  server.faults.Add({.path = "*/gacha_exec", .delivery = Standin::HttpAnswer::Delivery::CutInTheMiddle});
  Tap("gachaOneTimeButtonView/button");
  Tap("okButton");
  Tap("okBtn");  // to try again
  PullRope();
  SkipTo("footerButtonViewList#4");
  OnServer([](Player& ann) { EXPECT_EQ(Standin::GemsOf(ann).Total(), 950); });
}

// The server has booked it.
TEST_F(GachaDrawWalk, IsShownWhateverFailsBehindIt) {
  const struct {
    const char* what;
    int card;
    Fault fault;
    bool isTold;
  } cases[] = {
      {"the balance", watch, {.path = "/partner/queryBalance", .times = Fault::Always, .httpStatus = 500}, false},
      {"the jobs", hammerWithJob, {.path = "/api/character/get_character_data_list", .errorCode = 10'001}, true}};
  Stack({});
  OnServer([](Player& ann) {
    std::erase_if(ann.All<CharacterDataRecord>(), [](const auto& each) { return each.characterMstId == job; });
  });
  Open(1);
  for (const auto& [what, card, fault, isTold] : cases) {
    SCOPED_TRACE(what);
    OnServer([&](Player& ann) { ann.One<StackedDraw>() = {.cardMstIds = {card}}; });
    server.faults.Add(fault);
    Draw("gachaOneTimeButtonView");
    SkipTo("footerButtonViewList#4");
    if (isTold) {
      SeePopup("CommonOKPopup");
      Tap("okBtn");
    }
    SeePage();
    server.faults.Clear();
  }
}

TEST_F(GachaDrawWalk, AResultWithoutABookIsAnnouncedToo) {
  constexpr int elevenDoors = 2;
  std::vector<int> cards(12, watch);
  cards.back() = longestNight;
  Stack({.cardMstIds = cards});
  OnServer([](Player& ann) {
    for (auto& draw : MasterRows<Data::Mst::GachaMstRecord>(ann))
      if (draw.gachaMstId == elevenDoors) draw.repeatCount = 12;
  });
  Open(1);
  Draw("gachaTenTimesButtonView");
  SkipTo("gachaResultSSRareCardGetView");
  SkipTo("footerButtonViewList#4");
  SeePage();
}

// The player may choose while there is enough of both.
TEST_F(GachaDrawWalk, IsPaidWithHouseCreditOrCrystals) {
  using Chosen = Data::Gacha::LimitBreakGachaSelectedCardValue;
  constexpr int mirrorDoor = 10, houseCredit = 203, item = 1;
  OnServer([](Player& ann) {
    Standin::ChangeGems(ann, 600, "a present");
    Standin::GiveObject(ann, item, houseCredit, 700);
  });
  Start("DeckTop");
  Chosen chosen = Chosen::GetValue();
  Chosen::AddOrUpdateValue(chosen, mirrorDoor, {102, staff, missingPiece});
  MoveTo({.gachaSeriesMstId = mirrorDoor});
  for (const bool isByCredit : {true, false}) {
    SeePage();
    Tap("limitBreakButtonView/button");
    SeePopup("LimitBreakGachaConfirmOKPopup");
    ASSERT_EQ(CanTap("checkButton"), isByCredit) << "200 are left, and don't suffice";
    if (isByCredit) Tap("checkButton");
    Shot(isByCredit ? "credit" : "crystals");
    Tap("okButton");
    PullRope();
    SkipTo("footerButtonViewList#4");
    OnServer([=](Player& ann) {
      EXPECT_EQ(Standin::GemsOf(ann).Total(), isByCredit ? 600 : 100);
      EXPECT_EQ(Standin::CountOf(ann, houseCredit), 200);
    });
  }
  SeePage();
  Tap("limitBreakButtonView/button");
  SeePopup("GachaRefusePopup");
  Shot("too little of both");
  Tap("okButton");
  Tap("cancelBtn");
  SeeScreen("ItemShopCrystal");
  PressBack();
  SeeScreen("GachaAnimation");
  SeePage();
}

TEST_F(GachaDrawWalk, LeadsToTheTitleWhenItIsRefused) {
  Stack({});
  Open(1);
  server.faults.Add({.path = "*/gacha_exec", .errorCode = 10'001});
  Tap("gachaOneTimeButtonView/button");
  Tap("okButton");
  Tap("okBtn");
  SeeScreen("Login");
  SeeThatPlayerCanGoOn();
}

// The presentation alone.
struct GachaShow : PlayFixture {
  using Factory = View::Gacha::GachaAnimationPrefabFactory;
  using Order = GachaContext::BookEnumeration;

  void SetUp() override {
    Start("QuestMenu");
    masters = MakePtr<GachaMstContainer>(GachaMstContainer::Jobs());
  }
  Factory::Root Show(int repeatCount, std::vector<int> cards, int chanceUp = -1) {
    GachaExecRes answer{.repeatCount = repeatCount};
    for (const int card : cards) answer.gachaDetailLog.push_back({.objectId = card});
    if (chanceUp >= 0) answer.gachaDetailLog[chanceUp].isChanceUp = 1;
    const auto show = Factory::CreateAnimationRootPrefab(repeatCount, Model::Gacha::GachaModel(GetGachaTopRes()));
    show->GetObject().SetActive(true);
    show->LaunchTenGachaAnimation(false, false, answer, *masters);
    return show;
  }
  Ptr<GachaMstContainer> masters;
};

TEST_F(GachaShow, TheBookThatTurnsRareStandsWhereTheClipsExpectIt) {
  const struct { int books, chanceUp, place; } cases[] = {{11, 4, 7}, {11, 7, 7}, {5, 0, 2}, {5, 2, 2}};
  for (const auto& [books, chanceUp, place] : cases) {
    SCOPED_TRACE(fmt::format("{} of {}", chanceUp, books));
    std::vector<int> cards(books, watch);
    cards[chanceUp] = staff;
    const auto show = Show(books, cards, chanceUp);
    const auto card = show->ChanceUpBook()->GachaCardResultView();
    EXPECT_EQ(card->InitialBookOrder(), Order(place));
    EXPECT_EQ(card->CurrentBookOrder(), Order(chanceUp));
    EXPECT_FALSE(card->IsRare()) << "too early";
    show->ChangeLastBookToRare();
    EXPECT_TRUE(card->IsRare());
    show->SwapForChanceUp(true);
    EXPECT_EQ(card->CurrentBookOrder(), Order(place));
    EXPECT_FALSE(show->ChanceUpBook());
    show->GetObject().Destroy();
  }
}

// One clip slows everything down for a moment.
TEST_F(GachaShow, LeavesTheGameAtItsUsualPace) {
  const std::pair<const char*, void (*)(Factory::Root)> ends[] = {
      {"the guides are skipped", [](Factory::Root show) { show->SkipConversation(); }},
      {"all is over", [](Factory::Root show) { show->ResetOneBookResult(); }},
      {"the screen is left", [](Factory::Root show) { show->GetObject().DestroyNow(); }}};
  for (const auto& [what, end] : ends) {
    const auto show = Show(11, std::vector<int>(11, watch), 4);
    show->SetTimeScale(0.4f);
    end(show);
    EXPECT_EQ(Time::Scale(), 1) << what;
    if (show) show->GetObject().DestroyNow();
  }
}

TEST_F(GachaShow, OpensWhatThereIsAndRareBooksLast) {
  constexpr int unknown = 99'999;
  const auto show = Show(11, {staff, watch, unknown, longestNight});  // of eleven
  std::vector<int> opened;
  while (const auto book = show->GetNextAutomaticOpenBook()) {
    opened.push_back(static_cast<int>(book->GachaCardResultView()->CurrentBookOrder()));
    book->GachaCardResultView()->Open();
  }
  EXPECT_THAT(opened, testing::ElementsAre(1, 2, 0, 3));
  EXPECT_TRUE(show->AllBookOpen());
}

}  // namespace
}  // namespace Play
