/*
 * Walks through the board's two versions as a player would: the guilds' board, where masters
 * recruit and others look for a guild, and the older one with its filters, marks and search.
 * Players, guilds and threads are mostly prepared on the server before the program starts, and
 * what the player has posted is read back from there. Several walks leave the list and return, to
 * check that tab, page and place survive. The last one lets the board's calls fail.
 */
#include "engine/ui/Input.h"
#include "engine/ui/control/ListView.h"
#include "game/data/penalty/PenaltyUserDataRecord.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ContentsBlocker.h"
#include "game/net/guild/GuildApi.h"
#include "standin/Board.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"

namespace Play {

struct BoardWalk : PlayFixture {
  // On the older board, which is open while the guilds' isn't.
  void StartOlder() {
    Start();
    ContentsBlocker::Instance().Initialize(R"({"BbsRepair": false})");
    Varek::EventHandler::Common::CurrentScreen::GoTo("BbsThreadList");
    SeeScreen("BbsThreadList");
  }
  void LeadGuild() {
    OnServer([](Player& ann) { Standin::FoundGuild(ann, "Late Lamps"); });
  }
  // The threads that the player has on the board, the newest last.
  std::vector<Varek::BbsThreadDataRecord> OwnThreads() {
    // Copies, so they can be looked at after OnServer has returned. A thread that was replaced is
    // no longer among them.
    std::vector<Varek::BbsThreadDataRecord> own;
    OnServer([&](Player& ann) {
      for (const auto& thread : Standin::BoardOf(ann.world))
        if (thread.data.userId == ann.account.userId) own.push_back(thread.data);
    });
    return own;
  }
};

// --- The guilds' board

TEST_F(BoardWalk, AMasterRecruitsAndANewThreadTakesTheLastOnesPlace) {
  // Before the start, so that the player is a master from the first screen on.
  LeadGuild();
  Start();
  Tap("bbsButton");
  SeeScreen("BbsThreadList");
  SeeText("titleText", "Guild Recruiting");
  Tap("bbsNewThreadButton");
  SeeScreen("BbsNewThread");
  SeeWords("Guild name: Late Lamps\nColosseum time: ");
  Tap("threadDescriptionInputField");
  // Sent as typed text to the field that the tap has opened. The lines about the guild have to
  // stay above it.
  Input::Handle(TextEvent{"Bring a lamp."});
  SeeWords("Bring a lamp.");
  SeeWords("Guild name: Late Lamps\nColosseum time: ");
  Type("threadDescriptionInputField", "We fight\nat nine.");
  Tap("sendButton");
  SeeScreen("BbsReplyList");
  SeeText("mainView/scroller#0/bbsCommentValueText", "We fight\nat nine.");
  // Nobody can join through a thread of their own, neither here nor from the list.
  SeeNo("mainView/scroller#0/guildJoinButton");
  PressBack();
  SeeScreen("BbsThreadList");
  SeeText("scroller#0/commentText", "We fight\nat nine.");
  SeeNo("scroller#0/joinButton");
  SeeNo("scroller#0/reportButton");
  Tap("bbsNewThreadButton");
  SeeWords("* Posting a new thread deletes your earlier one.");
  Tap("okBtn");
  SeeScreen("BbsNewThread");
  Type("threadDescriptionInputField", "We fight at ten.");
  Tap("sendButton");
  SeeScreen("BbsReplyList");
  SeeText("mainView/scroller#0/bbsCommentValueText", "We fight at ten.");
  // The earlier thread is gone from the server too, not merely from the list.
  EXPECT_EQ(OwnThreads().size(), 1u);
}

TEST_F(BoardWalk, APlayerWithoutAGuildFindsOneAndSaysWhatTheyLookFor) {
  Start();
  OnServer([](Player& ann) { Standin::UserDataOf(ann).gvgTotalPower = 10'000; });  // as the guild below asks
  Tap("bbsButton");
  SeeText("frontPartsNew/pageCountText", "1 / 3");
  Tap("bbsNewThreadButton");
  SeeWords("You can't post because you are in no guild.");
  Tap("okBtn");
  SeeScreen("BbsThreadList");
  Tap("nextPageButtons#1");
  SeeText("frontPartsNew/pageCountText", "2 / 3");
  Tap("prevPageButtons#1");
  server.faults.Add({.path = Varek::GuildApi::GuildJoinRequest.url, .errorCode = 10'001});
  Tap("scroller#1/joinButton");
  Tap("okBtn");
  SeeWords("Refused on demand");
  Tap("okBtn");  // used to lead away from the board
  // The first try has used up the fault, so the same button now succeeds.
  Tap("scroller#1/joinButton");
  Tap("okBtn");
  SeeWords("Your request has been sent.");
  Tap("okBtn");

  Tap("tabViewList#1");
  SeeText("scroller#0/commentText", "My grimoire and I are looking for a home with few cats.");
  Tap("bbsNewThreadButton");
  SeeScreen("BbsNewThread");
  SeeWords("About you");
  SeeWords("Colosseum time: Any\nTotal Power: ");
  PressBack();
  SeeScreen("BbsThreadList");
  SeeText("titleText", "Guild Recruiting");
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(BoardWalk, AReaderComesBackToThePlaceThatHeHasLeft) {
  // Looks the list up anew each time, because the screen is left and opened again in between.
  const auto place = [&] { return ObjectAt("scroller")->GetComponent<ListView>()->Offset(); };
  Start("BbsThreadList");
  Tap("nextPageButtons#1");
  See("scroller#9/showReplyButton");
  // Taken before the tap, so row 10 must be within reach without any further scrolling.
  const float left = place();
  // Makes sure that the list has moved at all, or the comparison at the end would also hold for a
  // list that came back to its top.
  EXPECT_GT(left, 2'000);
  Tap("scroller#10/showReplyButton");
  SeeScreen("BbsReplyList");
  PressBack();
  SeeScreen("BbsThreadList");
  SeeText("frontPartsNew/pageCountText", "2 / 3");
  EXPECT_NEAR(place(), left, 1);
}

TEST_F(BoardWalk, WhoIsUnderAPenaltyOrHasWrittenEnoughOnlyReads) {
  OnServer([](Player& ann) { ann.One<Varek::Data::Penalty::PenaltyUserDataRecord>().isPenaltyTime = true; });
  Start("BbsThreadList");
  Tap("tabViewList#1");
  Tap("bbsNewThreadButton");
  SeeWords("because your account is under review");
  Tap("okBtn");

  // Replaces the whole record, so whatever isn't named here falls back to its default. The five
  // threads are counted for the server's present day.
  OnServer([](Player& ann) { ann.One<Standin::BoardMarks>() = {.day = ann.world.Now().Date(), .threadsOfDay = 5}; });
  // The screen is left and entered again to learn of the new count. This time the button itself is
  // off, where the penalty gave a message.
  PressBack();
  Tap("bbsButton");
  SeeScreen("BbsThreadList");
  EXPECT_FALSE(CanTap("bbsNewThreadButton"));
}

// --- The older one

TEST_F(BoardWalk, ThreadsAreFilteredMarkedAndSearched) {
  StartOlder();
  SeeText("titleText", "Board: Recruiting");
  EXPECT_EQ(CountRows("scroller"), 5);
  Tap("refineButton");
  Tap("selectLanguageContainer/buttons#1");
  Tap("okButton");
  SeeText("scroller#0/threadTitleText", "새벽 사냥 같이 가요");
  EXPECT_EQ(CountRows("scroller"), 1);
  Tap("refineButton");
  Tap("resetButton");
  Tap("okButton");

  Tap("tabViewList#1");
  SeeText("titleText", "Board: Strategy");
  Tap("scroller#0/favoriteButton");
  SeeText("scroller#0/favoriteText", "Marked");
  // Fills the rows again from the list's data, so a mark that was only painted on the cell would
  // be lost.
  ObjectAt("scroller")->GetComponent<ListView>()->Refresh();  // as if the row had been out of sight
  SeeText("scroller#0/favoriteText", "Marked");
  server.faults.Add({.path = "/api/bbs/new_favorite_thread", .errorCode = 10'001});
  Tap("scroller#1/favoriteButton");
  Tap("okBtn");
  SeeText("scroller#1/favoriteText", "Mark");
  // Remembered for the tab of marked threads, which has to show this one alone, as the second mark
  // has failed.
  const std::string marked = TextOf("scroller#0/threadTitleText");
  Tap("tabViewList#3");
  SeeText("titleText", "Board: Marked");
  EXPECT_EQ(CountRows("scroller"), 1);
  SeeText("scroller#0/threadTitleText", marked);

  Tap("searchButton");
  SeeScreen("BbsSearchThread");
  EXPECT_FALSE(CanTap("searchOnButton"));
  // With an empty title the search button is off. Spaces switch it on, but the search is then
  // turned down with a message.
  Type("threadTitleInputField", "  ");
  Tap("searchOnButton");
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  // Capitals and the space in front don't matter.
  Type("threadTitleInputField", " TWO for");
  Tap("searchOnButton");
  SeeText("scroller#0/threadTitleText", "Two for the ford, tonight");
  // These words stand inside the title that was just found but don't begin it, and that isn't
  // enough.
  Type("threadTitleInputField", "for the");
  Tap("searchOnButton");
  SeeWords("Nothing was found.");
  PressBack();
  SeeText("titleText", "Board: Marked");
}

// He came back to the first page, and to its middle.
TEST_F(BoardWalk, WhoReadsAMarkedThreadComesBackToItsPage) {
  OnServer([](Player& ann) {
    for (int i = 0; i < 25; i++) {
      // A copy of the record, not a reference, as the board grows with each thread that is added.
      // Twenty-five marks are enough for a second page.
      const auto thread = Standin::BoardOf(ann.world).front().data;
      const int id = Standin::AddThread(ann.world, thread).Id();
      ann.One<Standin::BoardMarks>().favorites.push_back({id, ann.world.Now()});
    }
  });
  StartOlder();
  Tap("tabViewList#3");
  Tap("nextPageButtons#1");
  SeeText("frontParts/pageCountText", "2 / 2");
  Tap("scroller#1/showReplyButton");
  SeeScreen("BbsReplyList");
  PressBack();
  SeeScreen("BbsThreadList");
  SeeText("frontParts/pageCountText", "2 / 2");
}

TEST_F(BoardWalk, AThreadHasAPictureALanguageAndATitle) {
  StartOlder();
  Tap("bbsNewThreadButton");
  SeeScreen("BbsNewThread");
  // A button's place isn't always the number that is stored: category button 2 becomes 4 and
  // language button 2 becomes 3, while picture 7 stays 7.
  Tap("categoryList/buttons#2");
  Tap("selectableIconImageList#7");
  Type("threadTitleInputField", "Lost: one candle");
  Type("threadDescriptionInputField", "You blockhead, where is it?");
  // Everything but the language has been filled in.
  EXPECT_FALSE(CanTap("sendButton"));
  Tap("languageSelectButton");
  Tap("selectLanguageContainer/buttons#2");
  Tap("okButton");
  SeeText("languageText", "English");
  Tap("sendButton");
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  // The message was a refusal, and nothing of the thread has reached the board.
  EXPECT_TRUE(OwnThreads().empty());
  Type("threadDescriptionInputField", "It was lit.");
  Tap("sendButton");
  // The server gets the thread some time after the tap, so it can't be read at once.
  WaitUntil("the thread", [&] { return OwnThreads().size() == 1; });
  const auto thread = OwnThreads()[0];
  EXPECT_EQ(thread.category, 4);
  EXPECT_EQ(thread.icon, 7);
  EXPECT_EQ(thread.languageUserCode, 3);
  EXPECT_EQ(thread.title, "Lost: one candle");
  SeeScreen("BbsReplyList");
  PressBack();
  SeeText("titleText", "Board: Chat");  // where it hangs
}

// --- Failures

TEST_F(BoardWalk, WhateverFailsThePlayerCanGoOn) {
  // The pattern limits the failures to the board's own calls. The steps pass through the list, a
  // change of tab and an attempt to post.
  FailEachCall(
      [this] {
        Start("BbsThreadList");
        Tap("tabViewList#1");
        Tap("bbsNewThreadButton");
        SeeScreen("BbsNewThread");
        Tap("sendButton");
      },
      "/api/bbs/*");
}

}  // namespace Play
