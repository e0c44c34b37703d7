/*
 * Follows the player's votes on the championship: choosing a champion or the winners of a round,
 * paying with ballots, and collecting medals through the history page once the awards are over.
 * The fixture hands out ballots before the client starts. Tests then vote by taps, move the clock
 * past a round and compare item counts taken from the server. Others cover coming back from a
 * guild's page, a player without ballots, incomplete answers, failing calls and the text of the
 * odds.
 */
#include "engine/render/device/RenderDevice.h"
#include "game/controller/common/BaseController.h"
#include "game/net/voz_tournament_bookie/VozTournamentBookieApi.h"
#include "game/view/voz_tournament_bookie/VozTournamentBookieBetView.h"
#include "game/view/voz_tournament_bookie/VozTournamentBookiePopups.h"
#include "standin/championship/ChampionshipPolls.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using namespace Net::Http::VozTournamentBookie;
using Standin::championshipBallot;

// The championship's polls.
struct PollsWalk : PlayFixture {
  PollsWalk() {
    OnServer([&](Player& ann) {
      dates = Standin::DatesOfChampionship(ann.world);
      // Ten of the week and ten given make 20, the number that the counts below start from.
      VotesOf(ann);  // brings the week's ten
      GiveObject(ann, 1, championshipBallot, 10);
    });
  }
  int Items(int id) {
    int count = 0;
    OnServer([&](Player& ann) { count = CountOf(ann, id); });
    return count;
  }
  void Open(const std::string& scene) {
    BaseController::Instance()->OnTransitionSceneStart(scene);
    SeeScreen(scene);
  }
  // The mini tutorial comes with the first visit.
  void ReadTutorial() {
    // The wait comes first: the loop alone would end at once if the tutorial were not up yet.
    SeePopup("MiniTutorialPopupParts");
    while (CurrentPopup() == "MiniTutorialPopupParts") Tap("tapArea");
  }
  // Needs a choice already made. The amount starts at 0, which locks OK, and the closing message
  // is left up for the caller to dismiss.
  void Vote(int ballots) {
    Tap("betButton");
    SeePopup("BetPopup");
    EXPECT_FALSE(CanTap("okButton"));
    for (int i = 0; i < ballots; i++) Tap("plusButton");
    Shot("ballots");
    Tap("okButton");
    SeeWords("You have voted");
  }
  Standin::ChampionshipDates dates;
};

TEST_F(PollsWalk, ChampionAndMatchesAreVotedOnAndPayOnce) {
  Start("VozTournamentTop");
  Tap("bookieButton");
  SeeScreen("VozTournamentBookieTop");
  ReadTutorial();
  Drag("guildListScroll", {-500, 0});
  Shot("top");
  Tap("bookieBetSceneButton");
  SeeScreen("VozTournamentBookieBet");
  EXPECT_FALSE(CanTap("betButton"));
  Tap("betChampionPartsView/content#2");
  // One choice locks the other guilds until it is taken back.
  EXPECT_FALSE(CanTap("betChampionPartsView/content#1"));
  Tap("betChampionPartsView/content#2");  // taken back
  EXPECT_FALSE(CanTap("betButton"));
  Tap("betChampionPartsView/content#1");
  Shot("champion");
  Vote(2);
  PressBack();  // does what OK does
  SeeWords("[Voted]");
  SeeNo("betButton");
  See("betChampionPartsView/content#1/betIconImage");
  // 20 ballots less the 2 just spent.
  EXPECT_EQ(Items(championshipBallot), 18);

  Tap("betTargetTabButtonArray#1");
  for (int match = 0; match < 8; match++) {
    // Tried before each of the eight taps, so the vote has to stay locked even with seven matches
    // chosen.
    EXPECT_FALSE(CanTap("betButton"));
    Tap(fmt::format("betWinnerParts/content#{}/guildPartsArray0/betGuildButton", match));
  }
  // Moves the choice without taking it back first, unlike among the champions.
  Tap("betWinnerParts/content#7/guildPartsArray1/betGuildButton");  // the other one after all
  Shot("matches");
  Tap("winningRateButton");
  SeePopup("WinningRatePopup");
  Tap("closeButton");
  Vote(5);
  Tap("okBtn");
  SeeWords("You voted for");
  Tap("backButton");
  SeeScreen("VozTournamentBookieTop");
  Tap("bookieHistoryButton");
  SeeScreen("VozTournamentBookieHistory");
  SeeWords("Current rank");
  Tap("betPartsArray1/targetTabButton");
  Shot("waiting");
  EXPECT_EQ(CountRows("betPartsArray1/scrollRect"), 1);

  Open("Mypage");
  SetClock(dates.AwardEnd(1));
  OnServer([](Player& ann) {  // the vote was right
    // The newest vote is the one on the matches. Its guilds are replaced by the real winners in
    // the order of the matches, so it is right whatever was tapped.
    auto& guilds = VotesOf(ann).back().guildIds;
    guilds.clear();
    for (const auto& match : Standin::ChampionshipOf(ann.world).MatchesIn(1))
      guilds.push_back(Standin::WinnerOf(ann.world, match.id));
  });
  const int before = Items(Standin::medalOfBets);
  Open("VozTournamentBookieTop");
  // The next round's start is converted from Japan time to the player's own and shown as the end
  // of the voting.
  SeeWords(ServerTime::GetConvertTimeFromJst(dates.RoundStart(2)).ToString("–MM/dd HH:mm"));
  See("bookieHistoryButtonEffect");
  Tap("bookieHistoryButton");
  // Opening the history pays, so the medals are counted before and after it. The same difference
  // at the end shows that nothing was paid again.
  int won = Items(Standin::medalOfBets) - before;
  EXPECT_GT(won, 0);
  SeeScreen("TutorialMovie");
  SeeScreen("VozTournamentBookieHistory");
  Tap("betPartsArray1/targetTabButton");
  SeeWords("Feathers");
  Tap("winningRateButton");
  SeePopup("WinningRatePopup");
  Tap("closeButton");
  SeeThatPlayerCanGoOn();
  PressBack();
  SeeScreen("VozTournamentBookieTop");
  SeeNo("bookieHistoryButtonEffect");
  EXPECT_EQ(Items(Standin::medalOfBets) - before, won);
}

TEST_F(PollsWalk, TheChampionIsCelebratedOnce) {
  RenderDevice::Open({.kind = RenderDevice::Current().GetKind(), .width = 750, .height = 1624});
  Start("VozTournamentBookieTop");
  // Read now, so the tutorial does not lie over the celebration.
  ReadTutorial();
  Open("Mypage");
  SetClock(dates.AwardEnd(4));
  BaseController::Instance()->OnTransitionSceneStart("VozTournamentBookieTop");
  // Waits for the effect itself, so the shot falls 0.8 into it however long the scene loads.
  WaitUntil("the celebration", [] { return IsShown("winnerConfirmedEffect"); });
  Pass(0.8);
  Shot("celebration");
  Pass(5);
  SeeNo("winnerConfirmedEffectBackground");
  SeeText("boardGuildTitleText", "CONGRATULATIONS!!");
  See("content#0/topRankText1");
  SeeWords("Voting has ended");
  EXPECT_FALSE(CanTap("bookieBetSceneButton"));
  Tap("vozTournamentButton");
  SeeScreen("VozTournamentTop");
  Pass(12);
  Tap("bookieButton");
  SeeScreen("VozTournamentBookieTop");
  SeeNo("winnerConfirmedEffectBackground");
  OnServer([&](Player& ann) {
    const auto final = Standin::ChampionshipOf(ann.world).MatchesIn(4).at(0);
    // A vote for both finalists holds one right and one wrong guild, and both rows need their
    // mark. It is entered as paid, so it adds no payment when the history opens.
    VotesOf(ann).push_back({.eventId = dates.eventId,
                            .type = static_cast<int>(Standin::BookieType::ChampionFirst),
                            .round = 1,
                            .ballots = 1,
                            .guildIds = {final.guildA, final.guildB},
                            .isPaid = true});
  });
  Tap("bookieHistoryButton");
  for (const auto* mark : {"betTextContent#0/rankText", "betTextContent#1/rankText"}) See(mark);
  Shot("votes");
}

TEST_F(PollsWalk, AGuildIsLookedAtAndComeBackFrom) {
  Start("VozTournamentBookieTop");
  ReadTutorial();
  Drag("guildListScroll", {-600, 0});
  const auto place = [&] { return ObjectAt("guildListScroll/content")->GetTransform().AnchoredPosition().x; };
  const float before = place();
  EXPECT_LT(before, -100);
  Tap("guildListScroll/content#3/interactiveObjectButton");
  SeeScreen("VozGuildTop");
  PressBack();
  SeeScreen("VozTournamentBookieTop");
  Pass(1);
  EXPECT_NEAR(place(), before, 60);  // the row was brought into sight
  Tap("bookieBetSceneButton");
  Tap("betTargetTabButtonArray#1");
  Tap("betWinnerParts/content#5/guildPartsArray1/guildIconButton");
  SeeScreen("VozGuildTop");
  PressBack();
  SeeScreen("VozTournamentBookieBet");
  See("betWinnerParts/content#5");
  // The tab with the matches is kept, not the first one.
  SeeNo("betChampionPartsView");
}

TEST_F(PollsWalk, WithoutBallotsNothingIsChosen) {
  OnServer([](Player& ann) { TakeItem(ann, championshipBallot, CountOf(ann, championshipBallot)); });
  Start("VozTournamentBookieBet");
  Tap("betChampionPartsView/content#0");
  SeeWords("You have no ballots left");
  Tap("okBtn");
  // A chosen guild would lock this one, so the refused tap chose nothing.
  EXPECT_TRUE(CanTap("betChampionPartsView/content#1"));
  Tap("backButton");
  Open("VozTournamentBookieHistory");
  SeeWords("You haven't voted on this yet");
}

// As after a mistake on the server.
TEST_F(PollsWalk, WhatIsMissingStaysEmpty) {
  using namespace View::VozTournamentBookie;
  Start("VozTournamentBookieBet");
  const Ref<BookieBetView> view = ObjectAt("bookieBetView")->GetComponent<BookieBetView>();
  // Guild 6 takes part in a match but is missing from the list of guilds.
  BookieInfoRes answer{
      .entryGuildDataList = {{.guildDataId = 5, .guildName = "<size=90>Larks", .guildCountryCode = -1}},
      .bookieBattleDataList = {{.guildDataIdA = 5, .guildDataIdB = 6}}};
  view->StartTask(view->Initialize(answer, "", {}, 1, 1, {1, 1}, {}));
  Pass(1);
  SeeNo("betButton");
  // The rows join those of the first load: eight matches hold 0 to 7 and sixteen guilds 0 to 15,
  // so the new ones are 8 and 16.
  SeeText("betWinnerParts/content#8/notBetText", "Voting has ended.");
  SeeText("betWinnerParts/targetPeriodText", "");
  Tap("betTargetTabButtonArray#0");
  SeeText("betChampionPartsView/content#16/guildNameText", "Larks");
  SeeThatPlayerCanGoOn();
}

TEST_F(PollsWalk, ErrorsLeadOn) {
  FailEachCall(
      [&] {
        Start("VozTournamentBookieTop");
        ReadTutorial();
        Tap("bookieBetSceneButton");
        Tap("betChampionPartsView/content#1");
        Vote(1);
        Tap("okBtn");
        Tap("backButton");
        Tap("bookieHistoryButton");
        SeeScreen("VozTournamentBookieHistory");
        SeeThatPlayerCanGoOn();
      },
      "/api/voz_tournament_bookie/*");
}

TEST_F(PollsWalk, OddsAreListedFromTheBest) {
  using View::VozTournamentBookie::WinningRatePopupView;
  Start();
  // The place in the list is the number of right guesses, so {1.2, 3.5} means 1.2 for none and 3.5
  // for one; the text runs from the last to the first.
  EXPECT_EQ(WinningRatePopupView::CreateChampionPredictionRateText({1.2f, 3.5f}), "Right: ×3.5\nWrong: ×1.2");
  EXPECT_EQ(WinningRatePopupView::CreateWinnerPredictionRateText({0.5f, 1.5f, 4}),
            "2 right: ×4\n1 right: ×1.5\nNone right: ×0.5");
  // Two odds leave only one guess, so the text says Right and not 1 right.
  EXPECT_EQ(WinningRatePopupView::CreateWinnerPredictionRateText({0.5f, 2}), "Right: ×2\nNone right: ×0.5");
  EXPECT_EQ(WinningRatePopupView::CreateWinnerPredictionRateText({}), "");
}

}  // namespace Play
