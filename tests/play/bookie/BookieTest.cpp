/*
 * Plays the voting on suits both through its screens and by direct calls to the server, with the
 * clock moved from day to day. A vote is staked on one day, the standing is known on the next, and
 * winnings are paid when the result is looked at or, failing that, sent as presents. Much depends
 * on the order of steps: List() begins the season and brings the event's ballots, and a count
 * taken before the clock moves is what later counts are compared with.
 */
#include <set>

#include "engine/ui/Input.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/bookie/BookieInitialData.h"
#include "game/net/bookie/BookieApi.h"
#include "game/net/my_page/MyPageApi.h"
#include "standin/SampleTexts.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using Net::Http::Bookie::BookieExecReq;
using Net::Http::Bookie::BookieExecRes;
using Net::Http::Bookie::BookieListRes;
using Net::Http::Bookie::BookieResultRes;

// Item ids: what is staked, and what winnings are paid in.
constexpr int pebble = 17, medal = 102;

struct BookieWalk : PlayFixture {
  // Day 1 is 26 December. An event takes votes on days 1 to 5, from 5:00 to 19:59, and the next
  // one opens on day 8. The hour is in JST.
  void SetDay(int day, int hour = 12) { SetClock(DateTime(2026, 12, 25).AddDays(day).AddHours(hour)); }
  void Own(int tickets) {
    OnServer([=](Player& ann) { GiveObject(ann, 1, pebble, tickets); });
  }
  int Items(int id) {
    int count = 0;
    OnServer([&](Player& ann) { count = CountOf(ann, id); });
    return count;
  }
  // Goes straight to the server, so the checks that the screens make beforehand don't hide what
  // the server itself refuses.
  bool Bet(int number, int tickets = 1) {
    return CallAs<BookieExecRes>(uuid, BookieApi::BookieExec.url, BookieExecReq{number, tickets}).success;
  }
  BookieListRes List() { return CallAs<BookieListRes>(uuid, BookieApi::GetBookieList.url, Korvo::BriscEmptyReq()); }
  // Looks at the standing of day 1 from day 2, then turns the clock back and bets on the suit that
  // came last. This works because the standing doesn't depend on the player's bet.
  void LoseOnDay1() {
    List();  // the season begins
    SetDay(2);
    const auto ended = List().bookieCalcData;
    // Triples and other days count as the largest possible number, so the minimum falls on a suit
    // of day 1.
    const auto last = std::ranges::min_element(ended, {}, [](const auto& each) {
      return each.dayNum == 1 && each.IsSingleIcon() ? each.guildPoint : std::numeric_limits<int64_t>::max();
    });
    SetDay(1);
    EXPECT_TRUE(Bet(last->bookieNumber));
  }
  // One suit and one triple come true each day, so a bet on all of a kind is sure to win once.
  // There are 4 suits and 4 * 3 * 2 = 24 triples of different suits.
  void BetOnAll(bool isSingle) {
    for (const int number : Config::Bookie::AllBets())
      if (Config::Bookie::IsSingleIcon(number) == isSingle) EXPECT_TRUE(Bet(number));
  }
};

TEST_F(BookieWalk, ASuitAndATripleAreBetOn) {
  Start("ItemList");
  std::string pebbles;
  OnServer([&](Player& ann) { pebbles = Standin::Translated(ann, "Ballot Pebble"); });
  // The row of the ballots isn't fixed, so up to 40 rows are searched by the translated name. The
  // loop ends once the tap has opened the voting.
  for (int row = 0; row < 40 && !IsShown("bookieTopView"); row++)
    if (const std::string name = "listScroller#" + std::to_string(row); TextOf(name).find(pebbles) != std::string::npos)
      Tap(name + "/itemTransitionButtonObj");
  SeeScreen("BookieTop");
  // Voting closes at 20:00, so the walk begins just after noon.
  SeeWords("Voting closes in 7:59");
  SeeWords("Early bonus until");
  See("noGroupText");
  SeeText("ticketCountText", "Owned: 13");
  Tap("howToButton");
  SeePopup("BookieHowToPlayPopUp");
  Tap("closeButton");
  Tap("bookieButton");
  SeeScreen("BookieBet");
  Tap("singles/bookieBetConfirmPopupButton#1");
  SeePopup("BookieBetConfirmPopup");
  // The number of ballots starts at none, which can't be confirmed.
  EXPECT_FALSE(CanTap("okButton"));
  Tap("plusButton");
  Tap("okButton");
  SeeWords("Your vote is in.");
  Tap("okBtn");
  SeeText("ticketCountText", "Owned: 12");
  Tap("triples/bookieBetConfirmPopupButton#5");
  // Stakes the 12 that are left, so there is nothing to add and the next bet is turned away before
  // its popup opens.
  Tap("allButton");
  EXPECT_FALSE(CanTap("plusButton"));
  Tap("okButton");
  Tap("okBtn");
  Tap("triples/bookieBetConfirmPopupButton#6");
  SeeWords("You have no ballots left.");
  Tap("okBtn");
  EXPECT_EQ(Items(pebble), 0);
  Tap("backButton");
  SeeScreen("BookieTop");
  Tap("detailButton");
  SeeScreen("BookieDetail");
  SeeWords("With the early bonus");
  EXPECT_EQ(CountRows("bookieDetailView/list/content"), 3);
  Tap("backButton");
  Tap("historyButton");
  SeeScreen("BookieHistory");
  EXPECT_FALSE(CanTap("bookieHistoryList/content#0"));
}

TEST_F(BookieWalk, WinningsAreShownOnceWithAMovie) {
  // The two rounds of bets take 4 + 24 = 28 ballots.
  Own(30);
  BetOnAll(true);
  BetOnAll(false);
  const int before = Items(medal);
  SetDay(2);
  Start("BookieTop");
  See("resultButton");
  TapAndGoOn("resultButton");
  WaitUntil("the movie plays", [] { return IsShown("movieImage"); });
  Pass(1.5);
  Shot("movie");
  Tap("movieSkipButton");
  SeeScreen("BookieHistoryDetail");
  SeeText("bookieTitleText", "Results of Day 1");
  // Two winning votes: the leading suit and the one triple that was right.
  SeeText("ticketValueText", "2");
  const int won = Items(medal) - before;
  EXPECT_GT(won, 10);
  EXPECT_EQ(TextOf("medalValueText"), std::to_string(won));
  Tap("backButton");
  SeeScreen("BookieTop");
  SeeNo("resultButton");
  Tap("historyButton");
  Tap("bookieHistoryList/content#0");
  SeeScreen("BookieHistoryDetail");
  // Looking at the result has collected it, so the server has none to give a second time.
  EXPECT_FALSE(CallAs<BookieResultRes>(uuid, BookieApi::GetBookieResult.url, Korvo::BriscEmptyReq()).success);
}

TEST_F(BookieWalk, ALossIsTold) {
  LoseOnDay1();
  SetDay(2);
  Start("BookieTop");
  Tap("resultButton");
  SeeWords("You had no winning votes");
  Tap("okBtn");
  See("historyButton");
  Tap("bookieButton");
  // 13 ballots less the lost one; a loss gives nothing back.
  SeeText("ticketCountText", "Owned: 12");
}

// Of the 24 orders there were only four, and one of them came on three days of five.
TEST_F(BookieWalk, TheSuitsLeadInAnyOrder) {
  List();  // the season begins
  std::set<std::vector<int>> orders;
  for (int event = 1; event <= 6; event++) {
    SetDay(event * 7);
    // The inner map sorts the suits of a day by their points, which makes the order from last to
    // first. Suits with equal points would share one entry.
    std::map<int, std::map<int64_t, int>> suits;  // by day and points
    for (const auto& each : List().bookieCalcData)
      if (each.IsSingleIcon()) suits[each.dayNum][each.guildPoint] = each.bookieNumber;
    for (const auto& [day, standing] : suits) {
      std::vector<int> order;
      for (const auto& [points, suit] : standing) order.push_back(suit);
      orders.insert(order);
    }
  }
  // Six events of five days make 30 standings. Drawn evenly from 24 orders, they would show about
  // 17 different ones, so more than 12 leaves room for chance.
  EXPECT_GT(orders.size(), 12u);
}

TEST_F(BookieWalk, ALostDayHidesNoWinnings) {
  LoseOnDay1();
  SetDay(2);
  // Day 1 is lost and day 2 surely won. The result has to pass over the loss to day 2, and
  // afterwards neither day may bring the button back.
  BetOnAll(true);
  const int before = Items(medal);
  SetDay(3);
  Start("BookieTop");
  TapAndGoOn("resultButton");
  WaitUntil("the movie plays", [] { return CanTap("movieSkipButton"); });
  Tap("movieSkipButton");
  SeeText("bookieTitleText", "Results of Day 2");
  EXPECT_GT(Items(medal), before);
  Tap("backButton");
  SeeNo("resultButton");
}

TEST_F(BookieWalk, EachEventBringsBallotsThatCanBeUsedAtOnce) {
  OnServer([](Player& ann) { TakeItem(ann, pebble, CountOf(ann, pebble)); });
  Start("BookieTop");
  SeeText("ticketCountText", "Owned: 10");
  SetDay(8);
  // Leaving the app and coming back makes the open screen load again. The 10 unused ballots of the
  // last event stay, and 10 come on top.
  Input::Handle(PauseEvent{true});
  Input::Handle(PauseEvent{false});
  SeeText("ticketCountText", "Owned: 20");
  Tap("bookieButton");
  Tap("singles/bookieBetConfirmPopupButton#1");
  SeePopup("BookieBetConfirmPopup");
}

// The item that leads there from the list is gone by then.
TEST_F(BookieWalk, WhoHasStakedTheLastBallotFindsTheWayToTheResult) {
  List();  // brings the event's
  // With the last ballot staked, the item and its button are no longer in the list, so the way
  // leads through an announcement.
  EXPECT_TRUE(Bet(1, Items(pebble)));
  SetDay(2);
  Start("MainMenu");
  for (const char* link : {"announceButton", "announcement95", "pollLink"}) Tap(link);
  SeeScreen("BookieTop");
  See("resultButton");
}

// What the server doesn't take changes nothing.
TEST_F(BookieWalk, BetsThatAreRefused) {
  struct {
    const char* name;
    int day, hour, number, tickets;
    bool isTaken;
  } const cases[] = {
      {"morning", 1, 5, 3, 1, true},          {"night", 1, 4, 3, 1, false},    {"evening", 1, 20, 3, 1, false},
      {"a suit twice", 2, 12, 122, 1, false}, {"unknown", 2, 12, 5, 1, false}, {"too many", 2, 12, 4, 99, false},
      {"none", 2, 12, 4, 0, false},           {"triple", 5, 19, 431, 1, true}, {"after the event", 6, 12, 4, 1, false}};
  List();  // brings the event's ballots
  // The cases share one player and run in this order, with the clock going back and forth. The
  // ballots are therefore counted anew before each bet.
  for (const auto& each : cases) {
    SetDay(each.day, each.hour);
    const int before = Items(pebble);
    EXPECT_EQ(Bet(each.number, each.tickets), each.isTaken) << each.name;
    EXPECT_EQ(Items(pebble), before - (each.isTaken ? each.tickets : 0)) << each.name;
  }
}

TEST_F(BookieWalk, WhatNobodyHasCollectedComesToThePresents) {
  SetDay(5);
  List();
  Own(4);
  BetOnAll(true);
  const auto presents = [&](int id) {
    int count = 0;
    OnServer([&](Player& ann) {
      for (const auto& present : PresentsOf(ann)) count += present.objectId == id ? present.num : 0;
    });
    return count;
  };
  const int medals = presents(medal);
  SetDay(12);
  // A visit to the main page is enough to send the presents. By day 12 the next event is running,
  // and its list has no bets of the old one.
  CallAs<Net::Http::MyPage::GetMyPageInfoRes>(uuid, MyPageApi::GetMyPageInfo.url, Korvo::BriscEmptyReq());
  EXPECT_GT(presents(medal), medals) << "also for who doesn't look at the new votes";
  EXPECT_TRUE(List().bookieData.empty());
}

TEST_F(BookieWalk, AClosedDayAndTheEndOfTheEvent) {
  Start("BookieTop");
  SetDay(1, 21);
  BaseController::Instance()->OnTransitionSceneStart("BookieTop");
  SeeWords("It is open from 5:00 to 19:59 JST.");
  Shot("closed");
  // The board still opens after hours, and the refusal comes when the vote is confirmed. It leads
  // to the top screen, and going back from there must not end on the board.
  Tap("bookieButton");
  Tap("singles/bookieBetConfirmPopupButton#0");
  Tap("plusButton");
  Tap("okButton");
  SeeWords("You can't vote for this now.");
  Tap("okBtn");
  SeeScreen("BookieTop");
  Tap("backButton");
  SeeNo("bookieBetView");
  BaseController::Instance()->OnTransitionSceneStart("BookieTop");
  SeeScreen("BookieTop");
  SetDay(6);
  Input::Handle(PauseEvent{true});
  Input::Handle(PauseEvent{false});
  SeeNo("ticketArea");
  SeeText("remainTimeText", "Voting has ended");
  EXPECT_FALSE(CanTap("bookieButton"));
  SetDay(8, 3);
  Input::Handle(PauseEvent{true});
  Input::Handle(PauseEvent{false});
  See("beforeEventText");
  See("ticketArea");
  // The clock stands at 3:00 on 2 January. The opening at 5:00 JST is 20:00 UTC on 1 January, and
  // that is how it is shown.
  SeeText("remainTimeText", "Voting opens on 01/01 20:00");
  SeeThatPlayerCanGoOn();
  SeeText("bookieTotalPtTexts0/pointText", "0pt");
}

TEST_F(BookieWalk, ABoardThatWasOpenWhenTheEarlyBonusEndedTakesNoVoteForIt) {
  Start("BookieTop");
  Tap("bookieButton");
  Tap("singles/bookieBetConfirmPopupButton#0");
  Tap("plusButton");
  // The popup is already filled in when the time runs out, so the check has to be made at OK and
  // not just when the board opens.
  SetDay(1, 21);
  Tap("okButton");
  SeeWords("The early bonus is over.");
}

TEST_F(BookieWalk, TheBoardOfYesterdayTakesNoVoteForToday) {
  List();  // the season begins
  SetDay(2);
  Start("BookieTop");
  Tap("bookieButton");
  SeeScreen("BookieBet");
  SetDay(3);
  Tap("singles/bookieBetConfirmPopupButton#1");
  Tap("plusButton");
  // Counted with the popup open, so the comparison shows that a refused vote takes no ballots.
  const int before = Items(pebble);
  Tap("okButton");
  SeeWords("You can't vote for this now.");
  Tap("okBtn");
  SeeScreen("BookieTop");
  EXPECT_EQ(Items(pebble), before);
}

TEST_F(BookieWalk, ALinkToAScreenBehindTheTopLeadsToTheTop) {
  Start();
  SetDay(1);
  // These screens can't be entered from outside. Back has to lead to the main page and not to the
  // screen that the link named.
  for (const auto* name : {"BookieBet", "BookieHistoryDetail"}) {
    BaseController::Instance()->OnTransitionSceneStart(name);
    SeeScreen("BookieTop");
    See("bookieButton");
    Tap("backButton");
    SeeScreen("Mypage");
  }
}

TEST_F(BookieWalk, ErrorsLeadOn) {
  Own(10);
  // Gives the walk a won day, without which it would have no result button to tap.
  BetOnAll(true);
  SetDay(2);
  FailEachCall(
      [&] {
        Start();
        BaseController::Instance()->OnTransitionSceneStart("BookieTop");
        Tap("bookieButton");
        Tap("singles/bookieBetConfirmPopupButton#0");
        Tap("plusButton");
        Tap("okButton");
        Tap("okBtn");
        Tap("backButton");
        TapAndGoOn("resultButton");
        Tap("movieSkipButton");
        SeeScreen("BookieHistoryDetail");
      },
      "/api/gvg_event/*bookie*");
}

}  // namespace
}  // namespace Play
