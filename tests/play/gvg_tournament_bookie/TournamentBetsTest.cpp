/*
 * Bets on the tournament, partly through the screens and partly by calling the server directly.
 * Votes are paid for with ballots and won in medals; both are counted on the server through
 * Items(), so that what a screen shows can be checked against what was really booked. The tests
 * vote on day 8, look at the narrowed choice on day 10 and at the winnings on day 13 or a season
 * later. The season has to have begun before the clock is moved, which some of them bring about by
 * a first call of Odds().
 */
#include "game/global/ToStringExtand.h"
#include "game/net/gvg_tournament/GvgTournamentApi.h"
#include "game/net/my_page/MyPageApi.h"
#include "tests/play/gvg_event/SeasonFixture.h"

namespace Play {
namespace {

using namespace Net::Http::GvgTournament;

constexpr int ballot = 1320, medal = 102;

struct TournamentBets : SeasonFixture {
  int Items(int id) {
    int count = 0;
    OnServer([&](Player& ann) { count = CountOf(ann, id); });
    return count;
  }
  // Asks the server without any screen. The call does more than read: made first, it begins the
  // season, which is why some tests drop its answer.
  BookieCalcDataRes Odds() {
    return CallAs<BookieCalcDataRes>(uuid, GvgTournamentApi::GetBookieCalcData.url, Korvo::BriscEmptyReq());
  }
  // Tells whether the server accepted the vote. The type says whether the ID belongs to a group or
  // to a guild, which is type 2.
  bool Bet(int type, int id, int tickets = 1) {
    return CallAs<SetBookieRes>(uuid, GvgTournamentApi::SetBookie.url, SetBookieReq{type, id, tickets}).success;
  }
};

TEST_F(TournamentBets, AGroupAndAGuildAreBetOn) {
  OnServer([](Player& ann) { Standin::SeasonsOf(ann.world); });  // begins
  GoTo(8);
  Start();
  Tap("bannerScrollSnapSelector#2");
  Tap("boothButton");
  SeeScreen("GvgTournamentBookieTop");
  SeeWords("Early bird until");
  SeeText("bookieTicketNumText", "Owned: 10");
  Drag("guildListScroll", {-500, 0});
  Shot("gears");
  Tap("bookieButton");
  SeeScreen("GvgTournamentBookieBet");
  Tap("bookieGroup#1");
  SeePopup("BetPopup");
  SeeText("targetNameText", "Group B");
  // The popup opens with no ballot chosen, and OK can't be tapped until there is one.
  EXPECT_FALSE(CanTap("okButton"));
  Tap("plusButton");
  Tap("okButton");
  SeeWords("Your vote is in.");
  Tap("okBtn");
  SeeText("ticketCountText", "Owned: 9");
  Tap("list/content#2");
  // Puts in all that is left: of the ten ballots one went to the group, so nine go to this guild
  // and none remain.
  Tap("allButton");
  Tap("okButton");
  Tap("okBtn");
  SeeText("ticketCountText", "Owned: 0");
  See("list/content#2/betIconImage");
  EXPECT_EQ(Items(ballot), 0);
  Tap("tournamentButton");
  SeePopup("GvgTournamentTablePopup");
  Tap("closeButton");
  Tap("backButton");
  SeeScreen("GvgTournamentBookieTop");
  Tap("historyButton");
  SeeScreen("GvgTournamentBookieHistory");
  SeeWords("Early bird");
  // One line for each vote, the group's and the guild's.
  EXPECT_EQ(CountRows("tournamentBookieHistoryView/list/content"), 2);
}

// The vote would otherwise be booked at the odds of the second one.
TEST_F(TournamentBets, NobodyVotesForABonusThatHasEnded) {
  Start();
  GoTo(8);
  Open("GvgTournamentBookieBet");
  SeeWords("Early bird until");
  Tap("bookieGroup#1");
  Tap("plusButton");
  const int before = Items(ballot);
  // The clock passes the end of the bonus while the popup is open with a ballot chosen. The vote
  // must be refused, cost nothing, and leave the screen showing the next bonus.
  SetClock(Odds().bookieStatusInfo.bookieStatusEndTime.AddMinutes(1));
  Tap("okButton");
  SeeWords("The early bonus is over.");
  Tap("okBtn");
  SeeWords("Second early bird until");
  EXPECT_EQ(Items(ballot), before);
}

TEST_F(TournamentBets, GroupsAreNamedInThePlayersLanguage) {
  // The names come from the server, so it is the account's language there that counts and not a
  // setting of the app.
  OnServer([](Player& ann) { ann.account.locale = "de_DE"; });
  EXPECT_THAT(Odds().bookieCalcDataList,
              testing::Contains(testing::Field(&BookieCalcDataRes::BookieCalcData::name, "Gruppe A")));
}

TEST_F(TournamentBets, TheWinnerPaysOnce) {
  Odds();  // the season begins
  GoTo(8);
  // Enough ballots for one vote on every target, which makes sure that the winners are among them.
  OnServer([](Player& ann) { GiveObject(ann, 1, ballot, 60); });
  for (const auto& target : Odds().bookieCalcDataList) EXPECT_TRUE(Bet(target.targetType, target.targetId));
  GoTo(10);
  // By day 10 groups are no longer accepted, and of the guilds only those still in the tournament
  // are.
  for (const auto& target : Odds().bookieCalcDataList)
    EXPECT_EQ(Bet(target.targetType, target.targetId), !target.isLose && target.targetType == 2) << target.name;
  // Counted after the last vote and before the tournament ends, so the difference is purely what
  // was won.
  const int before = Items(medal);
  GoTo(13);
  Start("GvgTournamentBookieTop");
  See("firstOddsText");
  EXPECT_FALSE(CanTap("bookieButton"));
  // With winnings waiting, the history leads by way of a movie to the result.
  Tap("historyButton");
  SeeScreen("TutorialMovie");
  Pass(1);
  SeeScreen("GvgTournamentBookieResult");
  SeeThatPlayerCanGoOn();
  const int won = Items(medal) - before;
  EXPECT_GT(won, 10);
  EXPECT_EQ(TextOf("totalGainRewardText"), ToStringExtand::ToStringWithComma(won));
  SeeWords("Total");
  const auto pictureOf = [this](const char* icon) { return ObjectAt(icon)->GetComponent<Image>()->Sprite(); };
  // Pictures may arrive later than the texts, so both are waited for before their names are
  // compared.
  WaitUntil("each bet's medals look like those of all", [&] {
    const SpritePtr medal = pictureOf("gainRewardIcon"), all = pictureOf("totalGainRewardIcon");
    return medal && all && medal->name == all->name;
  });
  Tap("interactiveObjectButton");
  SeeScreen("GuildTop");
  PressBack();
  SeeScreen("GvgTournamentBookieResult");
  Tap("backButton");
  SeeScreen("GvgTournamentBookieTop");
  SeeNo("bookieHistoryButtonEffect");
  // The result was entered a second time on the way back from the guild. The medals must not have
  // been paid again.
  EXPECT_EQ(Items(medal) - before, won);
}

TEST_F(TournamentBets, WhoIsOutCantBeBetOn) {
  JoinGuild();
  Start("BookieTop");
  See("currentGroup");
  GoTo(10);
  Open("GvgTournamentBookieTop");
  See("guildListScroll/lostIcon");
  SeeNo("bookieBonusText");
  Tap("bookieButton");
  SeeScreen("GvgTournamentBookieBet");
  // The server lists the four groups first and then the guilds, while the screen shows only guilds
  // by day 10. Its entry 0 is therefore target 4, and entry 5 is target 9. A guild that has lost
  // can't be tapped.
  const auto targets = Odds().bookieCalcDataList;
  for (int i = 0; i < 6; i++)  // behind the four groups, which are no longer there
    EXPECT_EQ(CanTap("list/content#" + std::to_string(i)), !targets[4 + i].isLose) << targets[4 + i].name;
}

// A season later.
TEST_F(TournamentBets, WinningsThatNobodyHasLookedAtComeToThePresents) {
  Odds();
  GoTo(8);
  OnServer([](Player& ann) { GiveObject(ann, 1, ballot, 60); });
  // With a vote on everything, exactly one group and one guild win, whoever that is. Hence the two
  // presents below.
  for (const auto& target : Odds().bookieCalcDataList) Bet(target.targetType, target.targetId);
  const int before = Presents();
  GoTo(22);
  EXPECT_EQ(Odds().ownedItemData.num, Items(ballot));
  EXPECT_EQ(Presents(), before + 2);  // for the group and for the guild
}

TEST_F(TournamentBets, WhoOnlyComesHomeFindsTheWinningsInThePresents) {
  Odds();
  GoTo(8);
  OnServer([](Player& ann) { GiveObject(ann, 1, ballot, 60); });
  for (const auto& target : Odds().bookieCalcDataList) Bet(target.targetType, target.targetId);
  // Comes home twice, two weeks apart. The second visit must not pay the same winnings again.
  for (const int day : {22, 36}) {
    GoTo(day);
    CallAs<GetMyPageInfoRes>(uuid, MyPageApi::GetMyPageInfo.url, Korvo::BriscEmptyReq());
  }
  std::vector<int> items;
  OnServer([&](Player& ann) {
    // Other presents may lie there too, so only medals and ballots are picked out.
    for (const auto& present : PresentsOf(ann))
      if (present.objectId == medal || present.objectId == ballot) items.push_back(present.objectId);
  });
  EXPECT_EQ(items, std::vector({medal, medal}));  // for the group and for the guild
}

// Both finalists paid so much that a vote for each always won.
TEST_F(TournamentBets, OddsFallWithTheNumberOfGuildsAndTheirVotesButNotForFormerRounds) {
  Odds();
  GoTo(8);
  const auto last = Odds().bookieCalcDataList.back();
  // Two votes for the same target, ten ballots in all. The odds are read again afterwards and must
  // have fallen below those noted before.
  for (const int tickets : {1, 9}) EXPECT_TRUE(Bet(last.targetType, last.targetId, tickets));
  const int odds = Odds().bookieCalcDataList.back().perGain;
  EXPECT_LT(odds, last.perGain) << "medals still change after a vote, as the popup says";
  GoTo(12);
  // On day 12 just two guilds are left, and each has to pay less than four for a ballot.
  int finalists = 0;
  for (const auto& target : Odds().bookieCalcDataList)
    if (!target.isLose && target.targetType == 2) {
      finalists++;
      EXPECT_LT(target.perGain, 4) << target.name;
    }
  EXPECT_EQ(finalists, 2);
  const auto votes =
      CallAs<BookieHistoryRes>(uuid, GvgTournamentApi::GetBookieHistory.url, Korvo::BriscEmptyReq()).bookieDataList;
  // Both votes are gathered in one entry. Its absence has to stop the test, as the entry is read
  // in the next line.
  ASSERT_EQ(votes.at(0).bookieInfoList.size(), 1u);
  // The history holds three times the odds read on day 8 after the votes, so the lower ones of day
  // 12 have not touched them.
  EXPECT_EQ(votes.at(0).bookieInfoList[0].perGain, odds * 3);
}

TEST_F(TournamentBets, ErrorsLeadOn) {
  FailEachCall(
      [&] {
        Start();
        // Both settings of the clock belong to the walk: it votes on day 8 and ends on day 13, so
        // a further pass has to go back to day 8 first.
        GoTo(8);
        BaseController::Instance()->OnTransitionSceneStart("GvgTournamentBookieTop");
        Tap("bookieButton");
        Tap("list/content#1");
        Tap("plusButton");
        Tap("okButton");
        Tap("okBtn");
        Tap("backButton");
        Tap("historyButton");
        SeeScreen("GvgTournamentBookieHistory");
        GoTo(13);
        BaseController::Instance()->OnTransitionSceneStart("GvgTournamentBookieResult");
        SeeThatPlayerCanGoOn();
      },
      "/api/gvg_tournament/*bookie*");
}

}  // namespace
}  // namespace Play
