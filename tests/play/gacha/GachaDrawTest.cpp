/*
 * Walks the gacha from its page through the question, the falling books and the results, then back
 * to the page, and checks what was paid and received. A test usually stacks the cards to be drawn
 * or changes the server's rows, opens the screen and then draws by taps. The OnServer blocks read
 * or change the player's records behind the screen, so that what is shown can be compared with
 * what was booked. Faults are added shortly before the tap they are meant to hit.
 */
#include "common/data/Rdb.h"
#include "engine/core/Time.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/data/gacha/LimitBreakGachaSelectedCardValue.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Greetings.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/gacha/GachaDrawWalk.h"
#include "tests/play/gacha/MasterRows.h"

namespace Play {

using Data::Character::CharacterDataRecord;

// Drawing the card hammerWithJob releases this job, provided the player doesn't have it yet.
constexpr int hammerWithJob = 111, job = 5;

TEST_F(GachaDrawWalk, ElevenBooksOneByOneAndThenAllAtOnce) {
  Stack({.cardMstIds = {watch, hammerWithJob, longestNight, staff}, .chanceUpPlace = 4});
  size_t before = 0;
  OnServer([&](Player& ann) {
    // The job is taken away first, so that the hammer brings it as a new one and
    // gachaResultJobReleaseView has a reason to appear.
    std::erase_if(ann.All<CharacterDataRecord>(), [](const auto& each) { return each.characterMstId == job; });
    // Counted before the draw, so the checks for before + 11 hold whatever cards the player starts
    // with.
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
  // The client's own table must reach the same count as the server's records did above.
  EXPECT_EQ(Rdb::Instance().GetDataSync<Data::Card::CardDataRecord>().size(), before + 11);
}

TEST_F(GachaDrawWalk, ASingleBookThatIsRare) {
  Stack({.cardMstIds = {longestNight}});
  OnServer([](Player& ann) { Standin::FoundGuild(ann, "Larks"); });
  Open(1);
  // On only from here until the result is closed. The guild's chat must still tell of the find
  // afterwards.
  OnServer([](Player& ann) { ann.world.config.One<Standin::GreetingSettings>().isOn = true; });
  Draw("gachaOneTimeButtonView");
  for (int i = 1; i <= 8; i++) Watch("one " + std::to_string(i), 0.4);
  // The surface may be gone after eight looks, so it is tapped only while it still takes a tap.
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

TEST_F(GachaDrawWalk, WhatDoesntFitIsInThePresentBox) {
  // The parentheses matter: they make eleven copies of watch, while braces would make a list of
  // two ids, 11 and watch.
  Stack({.cardMstIds = std::vector(11, watch)});
  OnServer([](Player& ann) {
    // With the box emptied and room for 0 cards, all eleven cards become presents, and the count
    // at the end is exactly 11.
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

// Whatever the player does at the question, or while the books fall.
TEST_F(GachaDrawWalk, IsMadeOnceAndInTime) {
  Stack({.cardMstIds = {watch}});
  Open(1);
  Tap("gachaOneTimeButtonView/button");
  // Backing out of the question must cost nothing; the draw is made from the second asking.
  PressBack();
  SeeNoPopup();
  Tap("gachaOneTimeButtonView/button");
  TapAndGoOn("okButton");
  // A second tap on the same answer, if the button still takes one, must not pay again. The total
  // of 950 below would show it.
  if (CanTap("okButton")) TapAndGoOn("okButton");
  PullRope();
  // Back is pressed every 0.5 while the books fall. It must neither leave the scene nor stop the
  // result, as the loop ends only when the result view is shown.
  while (!IsShown("gachaOneBookResultView")) {
    PressBack();
    Pass(0.5);
  }
  Tap("gachaOneBookResultView/okButton");
  SeePage();
  OnServer([](Player& ann) { EXPECT_EQ(Standin::GemsOf(ann).Total(), 950); });

  Tap("gachaOneTimeButtonView/button");
  SeePopup("GachaConfirmOKPopup");
  // The clock jumps while the question is open, so the draw was on offer when asked about and is
  // over when confirmed. The total stays at 950, as after the first draw.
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
  // Cleared before the screen opens, so that both the single draw and the steps are shown without
  // any featured card.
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
  // Added before Open, so that it is in place when the Login scene loads. It reopens the device at
  // 750 by 1624 and keeps the kind of device that was in use.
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
  // On this date the guide must wear something other than the everyday texture, whichever that is.
  EXPECT_NE(guide->GetComponent<Figure>()->Page(0), SpriteSource::FindTexture("figure-guide-wick"));
  SkipTo("gachaAllBooksResultView/okButton");
  Watch("books", 0.5);
}

TEST_F(GachaDrawWalk, IsPaidOnceThoughTheAnswerWasLost) {
  Stack({.cardMstIds = {watch}});
  Open(1);
  // The answer breaks off on its way back, so the client can't know whether it has paid and asks
  // again. One payment in the total shows that the repeated request wasn't charged.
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
  // A failing balance is passed over in silence, while failing jobs bring a popup. In both cases
  // the result is shown and the page comes back.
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
    // Replaces the whole stack, so each case draws just its own card.
    OnServer([&](Player& ann) { ann.One<StackedDraw>() = {.cardMstIds = {card}}; });
    server.faults.Add(fault);
    Draw("gachaOneTimeButtonView");
    SkipTo("footerButtonViewList#4");
    if (isTold) {
      SeePopup("CommonOKPopup");
      Tap("okBtn");
    }
    SeePage();
    // The first fault strikes every time; left in place, it would also hit the second case.
    server.faults.Clear();
  }
}

TEST_F(GachaDrawWalk, AResultWithoutABookIsAnnouncedToo) {
  constexpr int elevenDoors = 2;
  std::vector<int> cards(12, watch);
  // The rare card is the twelfth, one more than the books of an ordinary draw of eleven. It has no
  // book to turn, yet its announcement must come.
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
  // A draw here costs 500 of either kind. Credit goes from 700 to 200, then crystals from 600 to
  // 100, and after that neither is enough.
  OnServer([](Player& ann) {
    Standin::ChangeGems(ann, 600, "a present");
    Standin::GiveObject(ann, item, houseCredit, 700);
  });
  Start("DeckTop");
  Chosen chosen = Chosen::GetValue();
  // The chosen cards are stored before moving to the series, so the draw can be tapped without
  // choosing on the screen.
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
  SeeScreen("ItemShopCrystal");
  PressBack();
  SeeScreen("GachaAnimation");
  SeePage();
}

TEST_F(GachaDrawWalk, LeadsToTheTitleWhenItIsRefused) {
  Stack({});
  Open(1);
  // Here the draw itself is refused, not a request that follows it, so there is no result to show
  // and the popup leads to Login.
  server.faults.Add({.path = "*/gacha_exec", .errorCode = 10'001});
  Tap("gachaOneTimeButtonView/button");
  Tap("okButton");
  Tap("okBtn");
  SeeScreen("Login");
  SeeThatPlayerCanGoOn();
}

}  // namespace Play
