/*
 * Plays the world chat of the home screen, and the quick messages and guild lists beside it,
 * against a test server. A test taps and types as one player, lets a second one post through the
 * API, and checks the screen or the requests that the server noted down. Messages of others reach
 * the screen by polling, so tests count the polls to know when it has caught up. A fault is queued
 * before the request that it is meant to spoil, and is used up by that one.
 */
#include "engine/device/Preferences.h"
#include "engine/ui/Input.h"
#include "game/data/penalty/PenaltyUserDataRecord.h"
#include "game/view/my_page/WorldChatView.h"
#include "game/view/my_page/popup/InvitationRequestGuildListParts.h"
#include "standin/Board.h"
#include "standin/player/Relations.h"
#include "tests/play/my_page/HomeFixture.h"

namespace Play {

using Net::Http::WorldChat::PostMessageReq;

class WorldChatTest : public HomeFixture {
 protected:
  static int Room() { return Preferences::GetInt("WorldChat_RoomNumber"); }
  // Bob's message goes straight to the server, past the input field and its checks. The default
  // argument is evaluated at each call, so it follows the player into another room.
  void BobSays(const std::string& text, int room = Room()) {
    CallAs<CommonRes>("bob", WorldChatApi::PostMessage.url, PostMessageReq{text, room});
  }
  void Say(const std::string& text) {
    Tap("writeButton");
    Type("chatInputField", text);
    Tap("sendChatButton");
  }
  size_t CountPolls() { return server.requests.All(WorldChatApi::GetMessageList.url).size(); }

  // Made together with the fixture, so Bob is known to the server before the body of a test runs.
  const int bob = AddPlayer("bob");
};

TEST_F(WorldChatTest, TwoPlayersTalkInOneRoom) {
  Start();
  // Of the two line breaks the first stays and the second becomes a space, so a message takes up
  // two lines at the most here.
  Say(" Hello\nthere\nthird line");
  SeeWords("Hello\nthere third line");
  // Taking out "<b>" and "</b>" joins the rest to "<size=90>Evening!", a new tag made by the
  // removal itself. The zero-width space behind "<" keeps that from working as one.
  BobSays("<<b>size=90>Evening!</b>");
  SeeWords("<\u200Bsize=90>Evening!");
  Say("blockhead");
  SeeWords("words that can't be used");
  Tap("okBtn");
  SeeText("chatInputField", "blockhead");
  // The one request is the player's first message. The forbidden word was stopped before sending,
  // and what Bob posts is not counted here.
  EXPECT_EQ(server.requests.All(WorldChatApi::PostMessage.url).size(), 1u);
  server.faults.Add({.path = WorldChatApi::PostMessage.url, .errorCode = 10'001});
  Type("chatInputField", "Good night");
  Tap("sendChatButton");
  SeeWords("Refused on demand");
  Tap("okBtn");
  // The text is not typed again: a refused message has to stay in the field, and the fault is
  // spent by now.
  Tap("sendChatButton");
  SeeNoPopup();
  SeeWords("Good night");

  Tap("scaleButton");
  EXPECT_FALSE(CanTap("worldChatView/scrollView#2"));  // the player's own
  Tap("worldChatView/scrollView#3");
  SeeText("postedContentText", "<<b>size=90>Evening!</b>");
}

TEST_F(WorldChatTest, AnotherRoomHasItsOwnMessagesOfWhichFiftyAreKept) {
  Start();
  // There are three rooms, numbered from 0, while their names count from 1. From room 2 this gives
  // (2 + 1) % 3 = 0, which is "World 1".
  const int other = (Room() + 1) % 3;
  for (int i = 1; i <= 60; i++) BobSays("Number " + std::to_string(i), other);
  Tap("roomButton");
  Tap("gridLayout#" + std::to_string(other));
  Tap("okButton");
  SeeText("worldNameText", "World " + std::to_string(other + 1));
  SeeWords("Number 60");
  EXPECT_EQ(CountRows("worldChatView/scrollView"), 50);

  Tap("hideButton");
  VisitAgain();
  // A chat that was hidden stays so on the next visit, until it is shown again.
  EXPECT_FALSE(CanTap("writeButton"));
  Tap("showButton");
  Tap("scaleButton");
  SeeWords("Number 60");
  EXPECT_FALSE(CanTap("hideButton"));
  // On a tall screen the character can be touched above it, and then stands there alone.
  SceneObject::FindFirst<Controller::MyPage::MyPageFadeView>()->SetMyPageUiFadeOut();
  Pass(1);
  // This press brings the faded buttons back and leaves the chat enlarged. It takes the later
  // press to shrink it, which is when the hide button can be tapped again.
  PressBack();
  Tap("writeButton");
  Tap("closeButton");
  EXPECT_FALSE(CanTap("hideButton"));
  PressBack();
  EXPECT_TRUE(CanTap("hideButton"));
  EXPECT_EQ(CurrentPopup(), "");
}

// Who had asked something there never saw the answer.
TEST_F(WorldChatTest, TheNextLoginsLeadToTheRoomOfTheLast) {
  int room = -1;
  for (int login = 0; login < 4; login++)
    EarlierRun([&] {
      Start();
      WaitUntil("the messages", [&] { return CountPolls() > static_cast<size_t>(login); });
      if (std::exchange(room, Room()) >= 0) EXPECT_EQ(Room(), room);
    });
}

TEST_F(WorldChatTest, WhoReadsOlderMessagesKeepsTheirPlace) {
  Start();
  for (int i = 1; i <= 50; i++) BobSays("Number " + std::to_string(i));
  SeeWords("Number 50");
  Tap("scaleButton");
  Drag("worldChatView/scrollView", {0, -300});
  // Looks through the visible rows alone and gives 0 for a text that is not among them, so the
  // height has to be checked before it is compared. Comparing the end of the text is enough, as no
  // two numbers here end alike.
  const auto heightOf = [](std::string_view words) {
    for (const auto& cell : SceneObject::FindFirst<View::MyPage::WorldChatScrollView>()->VisibleCells())
      if (cell.object->GetComponentInChildren<Text>()->GetText().ends_with(words))
        return cell.object->GetTransform().WorldPosition().y;
    return 0.0f;
  };
  const float height = heightOf("Number 30");
  ASSERT_GT(height, 0);
  // One of the three has two lines, so the rows that push in below differ in height and the place
  // can't be kept by counting rows.
  for (const char* text : {"Number 51", "Number 52\nof many", "Number 53"}) BobSays(text);
  // The count is captured when the lambda is made, before the waiting begins. By the second
  // request the answer to the first has had its time to be shown.
  WaitUntil("two polls", [&, polls = CountPolls()] { return CountPolls() == polls + 2; });
  EXPECT_NEAR(heightOf("Number 30"), height, 1);
}

TEST_F(WorldChatTest, WhoIsBlockedIsNotRead) {
  // Counts the rows after two more polls, so that a message posted just before is among them.
  const auto rows = [this] {
    WaitUntil("two polls", [this, polls = CountPolls()] { return CountPolls() == polls + 2; });
    return CountRows("worldChatView/scrollView");
  };
  Start();
  const int before = rows();
  BobSays("Hello");
  EXPECT_EQ(rows(), before + 1);
  OnServer([this](Player& ann) { Standin::Block(ann, bob); });
  VisitAgain();
  BobSays("Are you there?");
  // Both of Bob's messages are gone, the one from before the block as well. The server has kept
  // them, so unblocking him brings back two rows.
  EXPECT_EQ(rows(), before);
  OnServer([this](Player& ann) { Standin::Unblock(ann, bob); });
  VisitAgain();
  EXPECT_EQ(rows(), before + 2);
}

TEST_F(WorldChatTest, SomebodyAnswersUnlessTheWriterIsSilenced) {
  OnServer([](Player& ann) { ann.world.config.One<Standin::BoardLifeSettings>().isOn = true; });
  Start();
  // Without a first poll the list might still be empty, and the rows loaded later would be taken
  // for the answer.
  WaitUntil("a poll", [this] { return CountPolls() > 0; });
  const int before = CountRows("worldChatView/scrollView");
  Say("Is anybody there?");
  // One row is the player's own message, the other the answer to it.
  WaitUntil("an answer", [&] { return CountRows("worldChatView/scrollView") == before + 2; });
  OnServer([](Player& ann) { ann.One<Data::Penalty::PenaltyUserDataRecord>().isPenaltyTime = true; });
  Say("Good night");
  SeeWords("You may not chat.");
}

TEST_F(WorldChatTest, OthersHaveTalkedWhileThePlayerWasAway) {
  OnServer([](Player& ann) { ann.world.config.One<Standin::BoardLifeSettings>().isOn = true; });
  Start();
  WaitUntil("a poll", [this] { return CountPolls() > 0; });
  int rows = CountRows("worldChatView/scrollView");
  for (int visit = 0; visit < 2; visit++) {
    MoveClock(TimeSpan(7, 0, 0));
    // Seven hours away bring two more messages. The second round shows that this goes on from
    // where the first one ended.
    rows += 2;
    WaitUntil("a talk", [&] { return CountRows("worldChatView/scrollView") == rows; });
  }
}

TEST_F(WorldChatTest, ThePollIsSilentAboutFailuresAndGoesOnAfterADetailScreen) {
  Start();
  for (const Fault& fault : {Fault{.errorCode = 10'001}, Fault{.delivery = Delivery::CutInTheMiddle}}) {
    // The elements of an initializer list are const, so the path is set on a copy.
    Fault ofPoll = fault;
    ofPoll.path = WorldChatApi::GetMessageList.url;
    server.faults.Add(ofPoll);
    const size_t failed = CountPolls() + 1;
    WaitUntil("the poll has failed", [&] { return CountPolls() == failed; });
    Pass(9);
    // No new request within 9 seconds of a failed one: the poll pauses rather than trying again at
    // once. That it does go on shows in the next round, which waits for another.
    EXPECT_EQ(CountPolls(), failed);
    EXPECT_TRUE(CanTap("writeButton"));
  }
  // Home stays alive beneath the detail screen, so its poll has to be taken up again on the way
  // back instead of by a new start.
  BaseController::Instance()->OnAliveTransitionSceneStart("HomeDetail", {});
  SeeScreen("HomeDetail");
  BaseController::Instance()->OnTransitionSceneBackStart();
  SeeHome();
  BobSays("Still there?");
  SeeWords("Still there?");
}

TEST_F(WorldChatTest, AReportIsThankedForOnlyWhenItCounts) {
  Start();
  Tap("scaleButton");
  Tap("worldChatView/scrollView#0");
  // The same message is reported twice. The first report is thanked for, the second is answered
  // with a notice.
  for (const char* words : {"Bram's comment", "already reported"}) {
    Tap("contractButton");
    Type("chatContractInput", "Too bright");
    Tap("reportButton");
    SeeWords(words);
    Tap("okBtn");
  }
  Tap("closeButton");
  Tap("profileButton");
  SeeText("userNameValueText", "Bram");
}

TEST_F(WorldChatTest, ARefusedQuickMessageIsTheOneSavedLastAgain) {
  const std::string field = "fixedMessageInputFieldList#1";
  Start("ChatFixedMessage");
  Type(field, " <b>Much obliged</b> ");
  SeeText(field, "Much obliged");
  server.faults.Add({.path = "/api/chat/set_fixed_message", .errorCode = 10'001});
  for (const char* refused : {"  ", "blockhead", "The server says no"}) {
    Type(field, refused);
    Tap("okBtn");
    SeeText(field, "Much obliged");
  }
  // The two are the first save and the one that the server refused. Blanks and the forbidden word
  // are turned down without a request, so they leave the fault for the third text.
  EXPECT_EQ(server.requests.All("/api/chat/set_fixed_message").size(), 2u);
}

TEST_F(WorldChatTest, ATapThatEndsTheEditingOfAQuickMessageCountsToo) {
  Start("MainMenu");
  BaseController::Instance()->OnTransitionSceneStart("ChatFixedMessage");
  SeeScreen("ChatFixedMessage");
  Tap("fixedMessageInputFieldList#1");
  // The text event leaves the field in the middle of editing. The tap on the back button then has
  // to end that, save the text and still lead back.
  Input::Handle(TextEvent{"!"});
  Tap("backButton");
  SeeScreen("MainMenu");
  EXPECT_EQ(server.requests.All("/api/chat/set_fixed_message").size(), 1u);

  BaseController::Instance()->OnTransitionSceneStart("ChatFixedMessage");
  SeeScreen("ChatFixedMessage");
  Tap("fixedMessageInputFieldList#1");
  Input::Handle(TextEvent{" blockhead"});
  Tap("backButton");
  Tap("okBtn");  // it is refused
  SeeScreen("MainMenu");
}

namespace {

// A screen with nothing but the list, so a test can hand it models directly, without a server that
// has such invitations.
struct InvitationsScreen : BaseController {
  WIRED(View::MyPage::InvitationRequestGuildListParts, list);
};
SCENE("HomeInvitations", InvitationsScreen);

}  // namespace

using HomeGuildTest = HomeFixture;

TEST_F(HomeGuildTest, AFailedListOfMembersLeadsToAFreshHome) {
  JoinGuild();
  Start();
  // Spoils the first tap alone; after the message is closed, the second tap gets its list.
  server.faults.Add({.path = "/api/guild/get_guild_member_list", .errorCode = 10'001});
  Tap("myGuildRankingButton");
  Tap("okBtn");
  Tap("myGuildRankingButton");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(server.requests.All("/api/my_page/*").size(), 1u);
}

TEST_F(HomeGuildTest, AnInvitingGuildShowsItsFiguresAndTheAnswersThatThePlayerMayGive) {
  Start("HomeInvitations");
  const auto list = SceneObject::FindFirst<InvitationsScreen>()->list.Get();
  // The fields left out keep their defaults, and a guild without a rank is shown with "-".
  const GuildInvitedToGuildModel larks{{{.guildDataId = 1, .guildName = "Larks", .masterCharacterMstId = 1}}};
  list->Initialize({{larks}}, View::MyPage::JoinMenuType::InvitationRequestParts);
  SeeText("guildRankNumValueText", "-");
  See("invitationApprovalButton");
  SeeNo("invitationMeetingButton");
  Pass(0.5);
  Shot("an invitation");
  list->Initialize({}, View::MyPage::JoinMenuType::UnionInvitation);
  SeeWords("No guild has asked for a merger.");
}

}  // namespace Play
