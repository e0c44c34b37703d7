/*
 * Plays the whole round of a ticket draw through the screens: choosing the size, confirming,
 * looking at the result, converting or receiving the prizes and returning to the top page. The
 * fixture's helpers wrap the taps that several tests share, while tickets and presents are counted
 * on the server, so that a screen's text is not taken as proof of what was paid. Tickets have to
 * be given before the page is opened. The tests at the end do without the round and hand prepared
 * data straight to a screen, to show lists and boxes of unusual shape.
 */
#include "game/data/drell_shooting_gacha/DrellShootingGachaExecAnimationSkipValue.h"
#include "game/data/tutorial/MiniTutorialRecords.h"
#include "game/event_handler/drell_shooting_gacha/DrellShootingGachaInitialData.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/my_page/BannerStrip.h"

namespace Play {
namespace {

using namespace Varek::Net::Http::DrellShootingGacha;
using Controller::DrellShootingGacha::DrellShootingGachaInitialData;
using Controller::DrellShootingGacha::DrellShootingGachaResultInitialData;

constexpr int alleyTicket = 842;
// Choose appends these to the name of the button's parent, so tenDraws taps
// probabilitySelectButtonViewParent#1.
constexpr const char *tenDraws = "#1", *allIn = "#2";

struct BackAlley : PlayFixture {
  void Give(int tickets) {
    OnServer([=](Player& ann) { GiveObject(ann, 1, alleyTicket, tickets); });
  }
  // The mini tutorial is marked as played before the start, because its popup would otherwise
  // cover the page, as the first test shows.
  void Enter(int tickets) {
    Give(tickets);
    MiniTutorialOnceValue::SetToPlaied(MiniTutorialType{1002});
    Start("DrellShootingGachaTop");
  }
  // The popup stays open after a choice, so hideButton has to close it before the page can be used
  // again.
  void Choose(const std::string& draw) {
    Tap("probabilityChoiceButton");
    SeePopup("DrellShootingGachaProbabilitySelectPopup");
    Tap("probabilitySelectButtonViewParent" + draw);
    Tap("hideButton");
    SeeNoPopup();
  }
  // Does not check what follows, because that depends on the skip toggle: with it the result comes
  // directly, without it a movie has to be skipped first.
  void Draw() {
    Tap("execButton");
    SeePopup("DrellShootingGachaTopExecConfirmPopup");
    TapAndGoOn("okButton");
  }
  // The count is filled through a reference and returned at once, so this relies on OnServer
  // finishing the function before it returns.
  int Tickets() {
    int count = 0;
    OnServer([&](Player& ann) { count = Standin::CountOf(ann, alleyTicket); });
    return count;
  }
  size_t Presents() {
    size_t count = 0;
    OnServer([&](Player& ann) { count = PresentsOf(ann).size(); });
    return count;
  }
};

TEST_F(BackAlley, PrizesWaitInTheBoxForWhoEndsTheProgram) {
  Give(45);
  // This run stops at the result with nothing received, which leaves a full box for the next start
  // to find.
  EarlierRun([&] {
    Start();
    Tap(BannerPath(*ObjectAt(bannerStrip), "back_alley"));
    SeeScreen("DrellShootingGachaTop");
    SeePopup("MiniTutorialPopupParts");
    ReadGuides();
    SeeNoPopup();
    Choose(tenDraws);
    Draw();
    TapAndGoOn("movieSkipButton");
    SeeScreen("DrellShootingGachaResult");
  });
  // The draw is paid when it is made, not when its prizes are received: 45 - 10 = 35.
  EXPECT_EQ(Tickets(), 35);

  Start();
  // Taken while the prizes still lie in the box, as the base for the comparison at the end.
  const size_t presents = Presents();
  Tap(BannerPath(*ObjectAt(bannerStrip), "back_alley"));
  // The same banner that led to the top page before now leads to the result, because a box is
  // waiting.
  SeeScreen("DrellShootingGachaResult");
  PressBack();
  SeeScreen("DrellShootingGachaResult");
  Tap("content#0/objectPartView/cardView");
  SeeScreen("CardDetail");
  PressBack();
  SeeScreen("DrellShootingGachaResult");
  Tap("exchangeButton");
  SeePopup("DrellShootingGachaResultExchangePopup");
  // Back closes the exchange popup, but not the confirmation that follows an exchange. That one
  // needs its closeButton.
  PressBack();
  Tap("exchangeButton");
  Tap("okButton");
  SeePopup("DrellShootingGachaResultReceiveConfirmPopup");
  PressBack();
  SeePopup("DrellShootingGachaResultReceiveConfirmPopup");
  Tap("closeButton");
  SeeWords("There is nothing to convert");
  EXPECT_FALSE(CanTap("exchangeButton"));
  See("isChangeableBackgroundImage");
  Tap("tabManagerView#3");
  EXPECT_FALSE(IsShown("exchangeButton") || IsShown("isChangeableBackgroundImage"));
  See("isNotChangeableBackgroundImage");

  Tap("allReceiveButton");
  SeePopup("DrellShootingGachaResultReceivePopup");
  Tap("okButton");
  Tap("closeButton");
  SeeScreen("DrellShootingGachaTop");
  SeeText("ticketNumText", "35");
  SeeText("execButton", "10 Draws | 10");  // as before
  // At least two presents must have been added: with 4 before, 5 would fail and 6 would pass.
  EXPECT_GT(Presents(), presents + 1);
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(BackAlley, AllTicketsBringMaterials) {
  Enter(45);
  Shot("alley");
  Tap("execAnimationSkipStateToggle");
  Choose(allIn);
  Draw();
  // The expectation runs at every poll, so the draw button has to stay dead from the confirmation
  // until the result appears. A second tap could otherwise start a second draw.
  WaitUntil("the page has left", [] {
    EXPECT_FALSE(CanTap("execButton"));
    return CurrentScreen() == "DrellShootingGachaResult";
  });
  EXPECT_FALSE(IsShown("allReceiveButton"));
  Tap("specialButton");
  SeePopup("DrellShootingGachaResultExchangePopup");
  Tap("okButton");
  Tap("closeButton");
  SeeScreen("DrellShootingGachaTop");
  EXPECT_EQ(Tickets(), 0);
  EXPECT_TRUE(StoredValueBase::GetValue<DrellShootingGachaExecAnimationSkipValue>().isOn);

  // Without tickets the button still opens a popup, but one that offers errorButton instead of
  // okButton.
  Tap("execButton");
  SeeText("ticketAmount", "0");
  Tap("errorButton");
  SeeNoPopup();
}

// Twelve tickets cover the draw of ten, while the choice #2 cannot be tapped. With 45 tickets, in
// the test above, it can.
TEST_F(BackAlley, OnlyADrawThatCanBePaidIsChosen) {
  Enter(12);
  Tap("probabilityChoiceButton");
  PressBack();
  SeePopup("DrellShootingGachaProbabilitySelectPopup");
  Tap("probabilitySelectButtonViewParent#1");
  EXPECT_FALSE(CanTap("probabilitySelectButtonViewParent#2"));
  // The page behind the popup keeps its old text until hideButton is tapped, and then takes over
  // the choice.
  SeeText("execButton", "1 Draw | 1");
  Tap("hideButton");
  SeeText("execButton", "10 Draws | 10");
  Shot("red light");
  Tap("execButton");
  // The tickets before and after the draw: 12 - 10 = 2.
  SeeText("ticketAmount", "12 | 2");
  Tap("cancelButton");
  Tap("rewardButton");
  SeeScreen("DrellShootingGachaReward");
  Tap("gachaRewardTabViews/buttons1");
  PressBack();
  SeeScreen("DrellShootingGachaTop");
  Tap("historyButton");
  SeeScreen("DrellShootingGachaHistory");
  SeeWords("You haven't got anything yet");
  Tap("transitionSceneBackButton");
  SeeScreen("DrellShootingGachaTop");
  EXPECT_EQ(Tickets(), 12);
}

TEST_F(BackAlley, WhoIsTooLateLosesNothing) {
  OnServer([](Player& ann) { Standin::FoundGuild(ann, "Larks"); });
  Enter(5);
  EXPECT_FALSE(IsShown("guildNotJoinText"));
  Tap("execButton");
  // The clock moves while the confirmation is open, so the page was entered in time but the draw
  // is asked for 30 days later.
  MoveClock(TimeSpan::FromDays(30));
  Tap("okButton");
  Tap("okBtn");
  SeeScreen("Mypage");
  EXPECT_EQ(Tickets(), 5);
}

TEST_F(BackAlley, LostAnswersCostAndBringEverythingOnce) {
  Enter(12);
  Tap("execAnimationSkipStateToggle");
  Choose(tenDraws);
  // The fault is added between the two taps, so that it meets the confirmed request. The last tap
  // answers the question and sends the request again.
  const auto askAndLoseTheAnswer = [this](const char* button, const std::string& path) {
    Tap(button);
    server.faults.Add({.path = path, .delivery = Delivery::Never});
    Tap("okButton");
    SeePopup("CommonQuestionPopup");
    Tap("okBtn");
  };
  askAndLoseTheAnswer("execButton", DrellShootingGachaApi::DrellShootingGachaExec.url);
  SeeScreen("DrellShootingGachaResult");
  // The draw was asked for twice but paid once: 12 - 10 = 2.
  EXPECT_EQ(Tickets(), 2);
  askAndLoseTheAnswer("exchangeButton", DrellShootingGachaApi::DrellShootingGachaResultExchangeExec.url);
  Tap("closeButton");
  askAndLoseTheAnswer("allReceiveButton", DrellShootingGachaApi::DrellShootingGachaResultReceiveAllExec.url);
  Tap("closeButton");
  SeeScreen("DrellShootingGachaTop");
}

TEST_F(BackAlley, NoFailedCallLeavesThePlayerStuck) {
  // Tickets and the tutorial mark are set outside the script, which itself begins with a start and
  // ends back on the top page.
  Give(12);
  MiniTutorialOnceValue::SetToPlaied(MiniTutorialType{1002});
  FailEachCall(
      [&] {
        Start("DrellShootingGachaTop");
        Tap("execAnimationSkipStateToggle");
        Choose(tenDraws);
        Draw();
        SeeScreen("DrellShootingGachaResult");
        Tap("exchangeButton");
        Tap("okButton");
        Tap("closeButton");
        Tap("allReceiveButton");
        Tap("okButton");
        Tap("closeButton");
        SeeScreen("DrellShootingGachaTop");
      },
      "/api/gacha/*");
}

// --- What the server may send

TEST_F(BackAlley, LongListsHavePagesAndTheHistoryEnds) {
  DrellShootingGachaInitialData data;
  auto& top = data.getDrellShootingGachaTopRes;
  for (int i = 0; i < 130; i++) top.boxShootingGachaGetHistoryList.push_back({1, 401, i + 1, DateTime(2026, 12, 1)});
  Start("DrellShootingGachaHistory", data);
  SeeText("pager", "1/5");
  // Counting from page 1, four taps reach page 5.
  for (int page = 1; page < 5; page++) Tap("pagerNextArrowButton");
  SeeText("pager", "5/5");
  EXPECT_FALSE(IsShown("pagerNextArrowButton"));
  // At 20 rows a page the fifth page begins with 4 * 20 + 1 = 81. The pager ends there, although
  // 130 entries were sent.
  SeeWords("81");
  Tap("pagerPrevArrowButton");
  SeeText("pager", "4/5");
}

TEST_F(BackAlley, AGuildsPointsAndOddBoxesAreShown) {
  DrellShootingGachaInitialData data;
  auto& top = data.getDrellShootingGachaTopRes;
  top.boxShootingGachaInfo.specialtyPoint = top.boxShootingGachaInfo.maxSpecialtyPoint = 1000;
  // Colour 1 is interrupted by colour 2 on purpose. Five boxes and one heading for each of the
  // three colours make 8 rows, while headings for each unbroken run would make 9.
  for (const int color : {1, 1, 2, 1, 0})
    top.boxShootingGachaContentList.push_back({1, 401, 1, color, "Box " + std::to_string(color), color == 1, 3});
  for (int i = 1; i <= 45; i++) top.boxShootingGachaSpecialRewardList.push_back({1, 401, i, i * 100, i <= 10});
  Start("DrellShootingGachaReward", data);
  EXPECT_EQ(CountRows("rewardScrollView/scrollView"), 8);  // the lines of a colour stand together
  Tap("gachaRewardTabViews/buttons1");
  SeeText("headerText", "Bonus pt now: <color=#d9783d>1,000</color>/1,000");
  SeeText("pager", "1/3");
  Tap("pagerNextArrowButton");
  // Reward 21 needs 21 * 100 points and opens the second page, since 45 rewards fill three pages
  // of 20, 20 and 5.
  SeeWords("2,100");
}

TEST_F(BackAlley, ABoxWithAnUnknownFirstTabOpensWithTheFirst) {
  // Type 99 matches neither of the two tabs below, so the screen has to fall back on the first
  // one.
  GetDrellShootingGachaExecRes box{.headerText = "A box", .firstViewTypeId = 99};
  DrellShootingGachaExecGainObjectTypeDataRecord arms{.typeId = 1, .typeName = "Weapons", .isChangeable = true};
  for (int i = 0; i < 45; i++) arms.gainObjectContentList.push_back({"Gold", 2, i == 0 ? 4711 : 108, i + 1, i < 2});
  // The list takes a copy of arms, so its contents have to be filled in before this line.
  box.gainObjectList = {arms, {.typeId = 2, .typeName = "Items", .isEmpty = true}};
  Start("DrellShootingGachaResult", DrellShootingGachaResultInitialData{box});
  SeeText("pager", "1/3");
  // Tabs count from 0, so #1 is the empty "Items". Its message replaces the list, and the pager
  // goes too.
  Tap("tabManagerView#1");
  SeeWords("You got no items");
  EXPECT_FALSE(IsShown("pager"));
}

}  // namespace
}  // namespace Play
