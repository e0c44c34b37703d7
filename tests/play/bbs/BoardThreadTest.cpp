/*
 * Walks a player through the guild board by tapping objects and comparing the texts that come up,
 * and reads the server's records through OnServer where the screen can't tell. The tests lean on
 * one long thread, whose replies are shown newest first and 20 to a page. Rows are tapped by
 * place, so the taps depend on the thread's length, on the page that is shown and on what the same
 * test has posted before. Open() leads to that thread; tests that need another way in call Start()
 * themselves.
 */
#include "engine/ui/control/ListView.h"
#include "game/data/penalty/PenaltyUserDataRecord.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ContentsBlocker.h"
#include "standin/Board.h"
#include "standin/guild/Guilds.h"
#include "tests/play/PlayFixture.h"

namespace Play {

// With 45 replies, page 1 has the thread in row 0 and replies 45 to 26 in rows 1 to 20. Page 2 has
// no row for the thread: row n is reply 25 - n, down to reply 6. Page 3 has replies 5 to 1.
struct BoardThreadWalk : PlayFixture {
  // The first thread of the list has 45 replies.
  void Open() {
    Start("BbsThreadList");
    Tap("scroller#0/showReplyButton");
    SeeScreen("BbsReplyList");
  }
  void SeeFirst(const std::string& name) { SeeText("mainView/scroller#0/userNameValueText", name); }
  // Also in the frame in which the rows are filled anew.
  void SeeThatPicturesStay(const std::string& list, const std::string& picture) {
    const std::string first = list + "#0/" + picture, second = list + "#1/" + picture;
    See(first);
    See(second);
    // Nothing may wait between Refresh() and the look at the pictures. A picture that vanishes and
    // is loaded again would be back a little later, and the test would pass.
    ObjectAt(list)->GetComponent<ListView>()->Refresh();
    EXPECT_TRUE(IsShown(first) && IsShown(second)) << list;
  }
  // Leaves for the profile of the newest reply's author, comes back and taps the join button in
  // the thread's own row. What that tap brings up is left to the caller, since it depends on
  // whether the player has applied before.
  void JoinAfterALookAtAProfile() {
    Tap("mainView/scroller#1/bbsIconParts");
    SeeScreen("ProfileTop");
    PressBack();
    SeeScreen("BbsReplyList");
    Tap("mainView/scroller#0/guildJoinButton");
  }
  // The last reply on the server.
  Varek::BbsReplyDataRecord LastReply() {
    // Stays a default record if no thread matches, so the callers' comparisons with 46, 27 and 1
    // would fail. The newest reply is at the back of the server's list, though the screen shows it
    // first.
    Varek::BbsReplyDataRecord last;
    OnServer([&](Player& ann) {
      for (const auto& thread : Standin::BoardOf(ann.world))
        if (thread.replies.size() >= 45 && thread.data.category == 6) last = thread.replies.back();
    });
    return last;
  }
};

TEST_F(BoardThreadWalk, AThreadIsReadInPagesAndConversations) {
  Start();
  Tap("bbsButton");
  SeeScreen("BbsThreadList");
  SeeThatPicturesStay("scroller", "threadListIconImage");
  const std::string poster = TextOf("scroller#0/userNameText");
  Tap("scroller#0/showReplyButton");
  SeeScreen("BbsReplyList");
  SeeText("titleText", "Guild recruitment");
  SeeFirst(poster);
  SeeThatPicturesStay("mainView/scroller", "replyListIconImage");
  See("mainView/scroller#0/guildJoinButton");
  SeeText("pageCountText", "1 / 3");
  EXPECT_FALSE(IsShown("prevPageButtons#0"));

  Tap("nextPageButtons#0");  // the last one
  SeeText("pageCountText", "3 / 3");
  EXPECT_EQ(CountRows("mainView/scroller"), 5);
  EXPECT_FALSE(IsShown("nextPageButtons#0"));
  // Pages after the first don't list the thread itself, so this button brings it up over the
  // replies. The second tap puts it away again before the paging goes on.
  Tap("bbsThreadPullButton");
  SeeText("bbsOneThreadScrolView#0/userNameValueText", poster);
  Tap("bbsThreadPullButton");

  // Page 2 begins with reply 25, which answers the one before; both are on it. Reply 14 answers 13.
  Tap("prevPageButtons#1");
  SeeText("pageCountText", "2 / 3");
  // Row 11 of page 2 is reply 25 - 11 = 14. What it answers, reply 13, is in row 12 of the same
  // page, so this jump must not turn the page.
  Tap("mainView/scroller#11/bbsReplyUserButton");
  Tap("mainView/scroller#12/showConversationButton");
  EXPECT_EQ(CountRows("bbsReplyPopupView/scroller"), 3);
  SeeWords("Replies to 【13】");
  SeeWords("There is tea.");
  SeeNo("bbsReplyPopupView/scroller#0/conversationButton");
  Tap("resViewBackButton");
  SeeText("pageCountText", "2 / 3");
  Tap("mainView/scroller#11/bbsIconParts");
  SeeScreen("ProfileTop");
  PressBack();
  SeeScreen("BbsReplyList");
  SeeText("pageCountText", "2 / 3");
  PressBack();
  SeeScreen("BbsThreadList");

  // Five more, which move five that are known to the last page.
  OnServer([](Player& ann) {
    for (auto& thread : Standin::BoardOf(ann.world))
      for (int i = 0; i < 5 && thread.replies.size() >= 45; i++) Standin::AddReply(ann.world, thread, 9024, 0, "Ahem.");
  });
  Tap("scroller#0/showReplyButton");
  Tap("nextPageButtons#0");
  // 50 replies leave 50 - 2 * 20 = 10 for page 3. Replies 10 to 6 were on page 2 a moment ago, so
  // they must neither be missing here nor keep their old place.
  EXPECT_EQ(CountRows("mainView/scroller"), 10);
}

TEST_F(BoardThreadWalk, ARepliesAnswerIsWrittenFoundAndDeleted) {
  Open();
  Tap("postingButtonParts");
  EXPECT_FALSE(CanTap("postingButton"));
  // The tags, the emoji and the spaces at both ends are to be gone from what is shown, while the
  // words between the tags stay.
  Type("postingCommentInputField", " Is there <size=900>room</size> for 😀one more? ");
  Tap("postingButton");
  SeeText("mainView/scroller#1/bbsCommentValueText", "Is there room for one more?");
  EXPECT_EQ(LastReply().number, 46);
  SeeText("pageCountText", "1 / 3");

  // Reply 27 is the last on this page now, and doesn't answer any.
  Tap("mainView/scroller#20/conversationButton");
  // Spaces between the letters don't get a word past the filter. The input stays open after the
  // popup, so the next text can be typed straight away.
  Type("postingCommentInputField", "b l o c k h e a d");
  Tap("postingButton");
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  Type("postingCommentInputField", "Mine comes from songs.");
  Tap("postingButton");
  SeeText("mainView/scroller#1/bbsCommentValueText", "Mine comes from songs.");
  EXPECT_EQ(LastReply().toNumber, 27);
  // The answer is reply 47, so page 1 ends with 28 and reply 27 has become the first of page 2.
  // The jump has to turn the page.
  Tap("mainView/scroller#1/bbsReplyUserButton");
  SeeText("pageCountText", "2 / 3");
  SeeWords("Is my spelling all right? I learned it from cookery books.");

  // Button 0 goes to the end of the thread in its direction, button 1 goes one page.
  Tap("prevPageButtons#0");
  Tap("mainView/scroller#1/deleteButton");
  Tap("okBtn");
  SeeWords("Deleted by its author");
  EXPECT_THAT(TextOf("mainView/scroller#1/createTimeValueText"), testing::HasSubstr("/2026 "));
  SeeNo("mainView/scroller#1/deleteButton");
  // A deleted reply stays on the server with a flag. It keeps its number and its row, and just the
  // text and the delete button go.
  EXPECT_EQ(LastReply().deleteFlag, 1);
}

TEST_F(BoardThreadWalk, ThreadsAndRepliesAreReported) {
  Open();
  Tap("mainView/scroller#1/replyReportButton");
  SeePopup("BbsReportReplyPopup");
  // Three characters are one too few. "Rude" has four, the least that is taken, and is typed into
  // the popup that is still open.
  Type("chatContractInput", "No.");
  Tap("reportButton");
  SeeWords("Please write 4 to 100 characters.");
  Type("chatContractInput", "Rude");
  Tap("reportButton");
  SeeWords("Thank you. We will read it.");
  Tap("okBtn");
  SeeNo("mainView/scroller#1/replyReportButton");

  Tap("mainView/scroller#0/threadReportButton");
  SeePopup("BbsReportThreadPopup");
  Type("chatContractInput", "Not a guild at all");
  Tap("reportButton");
  SeeWords("Thank you. We will read it.");
  Tap("okBtn");
  SeeNo("mainView/scroller#0/threadReportButton");

  // Reply 25, the first of page 2, is reported in the conversation of 24. Other pages don't bring the buttons back.
  Tap("nextPageButtons#1");
  SeeText("pageCountText", "2 / 3");
  Tap("mainView/scroller#1/showConversationButton");
  Tap("bbsReplyPopupView/scroller#0/replyReportButton");
  Type("chatContractInput", "Rude");
  Tap("reportButton");
  SeeWords("Thank you. We will read it.");
  Tap("okBtn");
  Tap("resViewBackButton");
  Tap("prevPageButtons#1");
  SeeText("pageCountText", "1 / 3");
  SeeNo("mainView/scroller#0/threadReportButton");
  Tap("nextPageButtons#1");
  SeeText("pageCountText", "2 / 3");
  SeeNo("mainView/scroller#0/replyReportButton");
  PressBack();
  SeeScreen("BbsThreadList");
  // The report was made inside the thread, yet the list has to know of it. The next thread can
  // still be reported.
  SeeNo("scroller#0/reportButton");
  Tap("scroller#1/reportButton");
  SeePopup("BbsReportThreadPopup");
}

TEST_F(BoardThreadWalk, WhoMayNotWriteStillMeetsThePostersAndTheirGuild) {
  // Set before Open(), as the penalty has to be there when the screens load. It bars the player
  // from posting, but not from profiles or from joining a guild.
  OnServer([](Player& ann) { ann.One<Varek::Data::Penalty::PenaltyUserDataRecord>().isPenaltyTime = true; });
  Open();
  Tap("postingButtonParts");
  SeeWords("because your account is under review");
  Tap("okBtn");
  JoinAfterALookAtAProfile();
  Tap("okBtn");
  SeeWords("You have joined the guild.");
  Tap("okBtn");
  SeeScreen("GuildTop");
}

TEST_F(BoardThreadWalk, WhoHasAppliedIsStillAskedAboutThatAfterALookAtAProfile) {
  OnServer([](Player& ann) {
    // Without automatic acceptance the first tap leaves a request open, and the second has to find
    // it even after the visit to the profile.
    for (auto& guild : Standin::GuildsOf(ann.world)) guild.data.isAutoAccept = false;
  });
  Open();
  Tap("mainView/scroller#0/guildJoinButton");
  Tap("okBtn");
  SeeWords("Your request has been sent.");
  Tap("okBtn");
  JoinAfterALookAtAProfile();
  SeeWords("Withdraw your current application");
}

TEST_F(BoardThreadWalk, WhoAsksAGuildThatIsGoneIsToldSo) {
  Open();
  // The guilds go after the thread is on the screen, so its join button is still there to tap. A
  // guild that several threads name is looked up each time and dissolved once.
  OnServer([](Player& ann) {
    for (const auto& thread : Standin::BoardOf(ann.world))
      if (thread.data.guildDataId && Standin::FindGuild(ann.world, thread.data.guildDataId))
        Standin::Dissolve(ann.world, thread.data.guildDataId);
  });
  Tap("mainView/scroller#0/guildJoinButton");
  SeeWords("already been dissolved");
}

TEST_F(BoardThreadWalk, WhoMayWriteAgainDoesSoAtOnce) {
  OnServer([](Player& ann) {
    ann.One<Varek::Data::Penalty::PenaltyUserDataRecord>() = {.isPenaltyTime = true,
                                                              .endPenaltyTime = ann.world.Now().AddHours(1)};
  });
  Open();
  Tap("postingButtonParts");
  Tap("okBtn");
  // Brings the clock to the end of the penalty while the screen stays open. The button has to
  // compare the times anew, not keep the answer from the first tap.
  MoveClock(TimeSpan::FromHours(1));
  Tap("postingButtonParts");
  Type("postingCommentInputField", "I have counted to a thousand.");
  Tap("postingButton");
  SeeText("mainView/scroller#1/bbsCommentValueText", "I have counted to a thousand.");
}

// The older board, where a thread has a title.
TEST_F(BoardThreadWalk, ThePlayerIsOnThePageThatIsShown) {
  Start();
  ContentsBlocker::Instance().Initialize(R"({"BbsRepair": false})");
  Varek::EventHandler::Common::CurrentScreen::GoTo("BbsThreadList");
  SeeScreen("BbsThreadList");
  Tap("tabViewList#1");
  Tap("searchButton");
  Type("threadTitleInputField", "ask the");
  Tap("searchOnButton");
  Tap("scroller#0/showReplyButton");
  SeeScreen("BbsReplyList");
  SeeText("threadTitleText", "Ask the night watch");
  SeeNo("mainView/scroller#0/guildRecruitButton");
  // The fault hits one call. The page count may change after the replies have come, not at the
  // tap: otherwise the second tap would lead from 2 to 3.
  server.faults.Add({.path = "/api/bbs/reply_list", .errorCode = 10'001});
  Tap("nextPageButtons#1");
  Tap("okBtn");
  SeeText("pageCountText", "1 / 3");
  Tap("nextPageButtons#1");
  SeeText("pageCountText", "2 / 3");
  server.faults.Add({.path = "/api/bbs/conversation_list", .errorCode = 10'001});
  Tap("mainView/scroller#2/showConversationButton");
  Tap("okBtn");
  EXPECT_EQ(CountRows("bbsReplyPopupView/scroller"), 0);
  // The first step back closes the empty conversation and leaves page 2 as it was. The second
  // leaves the thread, for the search it was opened from and not for the plain list.
  PressBack();
  SeeText("pageCountText", "2 / 3");
  PressBack();
  SeeScreen("BbsSearchThread");
  SeeText("scroller#0/threadTitleText", "Ask the night watch");
}

TEST_F(BoardThreadWalk, WhateverFailsThePlayerCanGoOn) {
  // The pattern takes in paths with "rep" in their last part, such as reply_list, but not
  // conversation_list.
  FailEachCall(
      [this] {
        Open();
        Tap("postingButtonParts");
        Type("postingCommentInputField", "Good evening.");
        Tap("postingButton");
        Tap("mainView/scroller#1/deleteButton");
        Tap("okBtn");
        Tap("nextPageButtons#1");
        Tap("mainView/scroller#2/replyReportButton");
        Type("chatContractInput", "Rude");
        Tap("reportButton");
      },
      "/api/bbs/*rep*");
}

}  // namespace Play
