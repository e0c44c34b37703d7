/*
 * Calls the board's interface without its screens and checks paging, conversations, refusals and
 * what a mark or a report changes in the stored record. Most tests take the first thread of list 6
 * and work on the sample replies in it, whose numbers they rely on. Result is used where a call
 * has to succeed, Answer where it should be refused. The last test needs no server, as it only
 * shapes a comment's text.
 */
#include "game/model/bbs/BbsThreadModel.h"
#include "game/net/bbs/BbsApi.h"
#include "game/view/bbs/BbsThreadRows.h"
#include "standin/Board.h"
#include "tests/play/CallsFixture.h"

namespace Play {

using namespace Varek::Net::Http::Bbs;

struct Board : CallsFixture {
  // "18-20" for the replies with these numbers.
  std::string Replies(int thread, int from, DateDirection direction) {
    // Tells only the first and the last number, in the order of the answer, and is empty when
    // there are no replies.
    const auto replies = Result(BbsApi::ReplyList({thread, from, static_cast<int>(direction)})).bbsReplyDataList;
    return replies.empty() ? "" : fmt::format("{}-{}", replies.front().number, replies.back().number);
  }
  static int ThreadOf(const BbsThreadListRes& answer, size_t place) {
    return answer.bbsThreadDataList.at(place).bbsThreadDataId;
  }
};

TEST_F(Board, RepliesComeInPagesAndConversations) {
  Start();
  const auto threads = Result(BbsApi::ThreadList({6}));
  EXPECT_GT(threads.bbsThreadDataList.size(), 20u);
  const int thread = ThreadOf(threads, 0);
  using enum DateDirection;
  // A page has 20 replies, as 1-20 from the oldest shows, and reaches further back when one of
  // them answers an earlier reply. The newest would be 26-45 and become 25-45; those before 26
  // would be 6-25 and become 2-25. Before 6 only five are left.
  EXPECT_EQ(Replies(thread, 0, Newest), "25-45");  // 26 answers 25
  EXPECT_EQ(Replies(thread, 26, Older), "2-25");   // 7 answers 2
  EXPECT_EQ(Replies(thread, 6, Older), "1-5");
  EXPECT_EQ(Replies(thread, 6, Newer), "1-45");
  EXPECT_EQ(Replies(thread, 0, Oldest), "1-20");

  std::vector<int> numbers;
  // The reply that is asked about isn't among the numbers.
  Result(BbsApi::ConversationList({thread, 13}, [&](const auto& found) { numbers = found; }));
  EXPECT_EQ(numbers, (std::vector{14, 15, 16}));
}

// They were English below a first post in German.
TEST_F(Board, SampleRepliesSpeakTheReadersLanguage) {
  Start();
  OnServer([](Player& ann) { ann.account.locale = "de_DE"; });
  const int thread = ThreadOf(Result(BbsApi::ThreadList({6})), 0);
  EXPECT_EQ(Result(BbsApi::ReplyList({thread, 0, static_cast<int>(DateDirection::Oldest)})).bbsReplyDataList[0].comment,
            "Um wie viel Uhr kämpft ihr? Ich habe eine Bäckerei.");
}

TEST_F(Board, RepliesAreAnsweredDeletedAndKeepTheirNumbers) {
  Start();
  // Switched on, the board answers a new reply by itself once secondsToAnswer have passed.
  server.Run([](World& world) { world.config.One<Standin::BoardLifeSettings>().isOn = true; });
  const int thread = ThreadOf(Result(BbsApi::ThreadList({6})), 0);
  const auto written = Result(BbsApi::NewReply({thread, 45, 2, "Rolls?"})).bbsReplyDataList;
  ASSERT_EQ(written.size(), 2u);  // with the one that it answers
  // Reply 7 has answered number 2 already, and this one is the second to do so.
  EXPECT_EQ(written[0].receiveCount, 2);
  EXPECT_EQ(written[1].number, 46);
  Pass(Standin::secondsToAnswer + 2);
  const auto answer = Result(BbsApi::ReplyList({thread, 0, 3})).bbsReplyDataList.back();
  EXPECT_EQ(answer.number, 47);
  EXPECT_EQ(answer.toNumber, 46);

  EXPECT_EQ(Result(BbsApi::DeleteReply({thread, written[1].bbsReplyDataId})).bbsThreadData.deleteFlag, 1);
  // Refused for four reasons: 46 has just been deleted, spaces are no text, 48 is one past the
  // last reply, and there is no such thread.
  for (const auto& refused : {BbsNewReplyReq{thread, 47, 46, "To a deleted one"}, BbsNewReplyReq{thread, 47, 0, "  "},
                              BbsNewReplyReq{thread, 47, 48, "To nobody"}, BbsNewReplyReq{9999, 0, 0, "Nowhere"}})
    EXPECT_FALSE(Answer(BbsApi::NewReply(refused))) << refused.comment;
  EXPECT_FALSE(Answer(BbsApi::DeleteReply({thread, answer.bbsReplyDataId})));
  // Neither the deletion nor the refusals have used up or freed a number.
  EXPECT_EQ(Result(BbsApi::ReplyList({thread, 0, 3})).bbsReplyDataList.back().number, 47);
}

TEST_F(Board, MarksLeaveTheStoredTimesAsTheyAre) {
  Start();
  const int thread = ThreadOf(Result(BbsApi::ThreadList({6})), 0);
  // Reads the record afresh at each call and returns a copy, so the one taken before the calls
  // stays as it was.
  const auto row = [&] {
    return Rdb::Instance().GetDataSync<BbsThreadDataRecord>(Where(&BbsThreadDataRecord::bbsThreadDataId) == thread)[0];
  };
  const auto before = row();
  bool isDone = false;
  const auto done = [&] { isDone = true; };
  BbsApi::NewFavoriteThread(thread, done);
  WaitUntil("the mark", [&] { return isDone; });
  // Without this the next wait would end at once, on the first call's answer.
  isDone = false;
  BbsApi::ReportThread({thread, "Too good to be true"}, [&](const auto&) { isDone = true; });
  WaitUntil("the report", [&] { return isDone; });
  EXPECT_TRUE(row().isFavorite);
  EXPECT_EQ(row().reportFlag, 1);
  EXPECT_EQ(row().updatedTime, before.updatedTime);
  EXPECT_EQ(row().createdTime, before.createdTime);
  EXPECT_EQ(Result(BbsApi::FavoriteThreadList(BbsFavoriteThreadListReq{})).bbsThreadDataList.size(), 1u);
}

// Of six lines the row shows four, whether the player broke them or the row's width did.
TEST_F(Board, ALongCommentIsCutToFiveLines) {
  const TextStyle style{.size = 20};
  const auto shape = [&](const std::string& text) { return BbsThreadListItemViewNew::ShapeComment(text, style, 300); };
  EXPECT_EQ(shape("1\n2\n3\n4\n5"), "1\n2\n3\n4\n5");
  EXPECT_EQ(shape("1\n2\n3\n4\n5\n6"), "1\n2\n3\n4\n...");
  std::string words;
  // Sixty words without a line break, so only the width of 300 can make the lines too many.
  for (int i = 0; i < 60; i++) words += "word ";
  const std::string shown = shape(words);
  EXPECT_TRUE(shown.ends_with("word \n...")) << shown;
  // The height of 1000 leaves room for far more lines, so five is the text's own count and not the
  // box's limit.
  EXPECT_EQ(TextLayout::Of(shown, style, {300, 1000})->LineCount(), 5);
}

}  // namespace Play
