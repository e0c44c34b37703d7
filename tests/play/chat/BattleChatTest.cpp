/*
 * Tests the chat of a battle, first with its panel alone and then within whole battles. In the
 * small scene a screen keeps the messages itself, hands them to the panel as lists, and notes what
 * the panel echoes to stage and display and what it wants sent. Begin has to come before any
 * further list there, as it connects the panel and gives it the first one. The whole battles run
 * against the test server, where another player's words come through the relay.
 */
#include "engine/ui/looks/SpriteSource.h"
#include "game/event_handler/chat/BattleChatEvents.h"
#include "game/manager/quest_battle/ui/QuestBattleUiManager.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "standin/Board.h"
#include "tests/play/quest_battle/BattleFixture.h"

namespace Play {
namespace {

using GameType = BattleChatTopView::GameType;
// Begin gives the panel's user the first of these ids, so messages with 1 count as the player's
// own and those with 2 as another's.
constexpr int ownUserId = 1, bobsUserId = 2;

// Stands for stage and display, and notes what they are asked to show.
struct Echo : Component {
  std::vector<std::string> shown;
  void ViewChatTextInStage(int, const std::string& text, const ChatStampMstModel& stamp, int) {
    // A given stamp wins over the text, so it is noted by its name and its replaceMessage stays
    // out.
    shown.push_back(stamp ? "stamp " + stamp->name : "stage " + text);
  }
  void ViewPinChatTextInPinTextLine(int, const std::string& text) { shown.push_back("pin " + text); }
  void ViewChatTextInTextLine(int, const std::string& text) { shown.push_back("line " + text); }
};

class BattleChatScreen : public BaseController, public EventHandler::Chat::IBattleChatEventHandler {
 public:
  WIRED(BattleChatTopView, panel);
  WIRED_SELF(Echo, echo);
  std::vector<Message> room;
  std::vector<std::string> sent;

  // Only fills the room; the panel learns of it with the next SetMessageList. Ids follow the place
  // in the room, from 1 on, so nothing may be taken out between two calls.
  void Add(int userId, const std::string& text, int type = MessageType::Message, double hoursAgo = 0) {
    room.push_back({.messageId = static_cast<int>(room.size()) + 1,
                    .userId = userId,
                    .userName = "Bob",
                    .data = text,
                    .messageType = type,
                    .parameter = R"({"characterMstId":1})",
                    .createdTime = ServerTime::JstNow() - TimeSpan::FromHours(hoursAgo)});
  }
  void Begin(GameType type, const std::vector<Message>& seen = {}) {
    panel->SetPlayManager(Ref<Echo>(echo));
    if (type == GameType::Gvg) panel->SetGvgBattleUiManager(Ref<Echo>(echo));
    // A copy, so that the changed id reaches the panel and not the repository's own user.
    auto own = *UserModelRepository::GetOwn();
    own.userId = ownUserId;
    panel->Init(MakePtr<Model::User::UserModel>(own), {}, {});
    panel->SetMessageList(room, seen, type);
  }

  void OnGetChatList() override {}
  void OnSendMessage(const std::string& message, int messageType) override {
    sent.push_back(std::to_string(messageType) + " " + message);
  }
  void OnOpenChatList(const std::vector<Message>& messageList) override {}
  void OnPreCloseChatList() override {}
  void OnChangeTranslate(bool isTranslate) override {}
};
SCENE("BattleChat", BattleChatScreen);

struct BattleChat : BattleFixture {
  BattleChatScreen& Panel() { return *BaseController::Instance()->GetObject().GetComponent<BattleChatScreen>(); }
};

}  // namespace

TEST_F(BattleChat, TheFirstListOnlySaysWhatIsUnread) {
  Start("BattleChat");
  auto& screen = Panel();
  for (const int hour : {3, 2, 1}) screen.Add(bobsUserId, "Pin " + std::to_string(hour), MessageType::Pin, hour);
  screen.Add(bobsUserId, "Seen", MessageType::Pin, 40);
  screen.Add(ownUserId, "Mine");
  // The range stops before the last message, so "Mine" alone is not among the seen ones, and a
  // player's own words call for no badge.
  screen.Begin(GameType::Gvg, {screen.room.begin(), screen.room.end() - 1});
  SeeNo("newMessageBadgeObj");
  // Bob's pins of two and one hours ago are echoed, in the room's order; those of 3 and 40 hours
  // ago and the plain own message are not.
  EXPECT_EQ(screen.echo->shown, (std::vector<std::string>{"pin Pin 2", "pin Pin 1"}));
  EXPECT_EQ(screen.panel->GetNewMessage().size(), 5);
}

TEST_F(BattleChat, NewMessagesShowOverTheirSenders) {
  Start("BattleChat");
  auto& screen = Panel();
  screen.Begin(GameType::Gvg);  // an empty list is the first one, too
  const auto stamp = ChatStampMstModelRepository::GetByChatStampMstId(2);
  screen.Add(bobsUserId, "<size=900>0123456789");
  screen.Add(bobsUserId, "0123456789, 0123456789", MessageType::Pin);
  screen.Add(ownUserId, stamp->replaceMessage, MessageType::Stamp);
  screen.panel->SetMessageList(screen.room, {}, GameType::Gvg);
  // Bob's plain words go to line and stage, his pin to pin line and stage, the own stamp to the
  // stage alone. The stage cuts the pin's 22 characters after 20, "0123456789, 01234567", and adds
  // dots, while the pin line has it whole. The size tag of the first text is gone in both places.
  EXPECT_EQ(screen.echo->shown,
            (std::vector<std::string>{"line 0123456789", "stage 0123456789", "pin 0123456789, 0123456789",
                                      "stage 0123456789, 01234567...", "stamp After you"}));
  See("newMessageBadgeObj");
  Tap("OpenChatButtonObj");
  SeeNo("newMessageBadgeObj");
  Tap("CloseChatButtonObj");
  screen.Add(ownUserId, "Mine");
  screen.panel->SetMessageList(screen.room, {}, GameType::Gvg);
  See("OpenChatButtonObj");
  SeeNo("newMessageBadgeObj");
}

TEST_F(BattleChat, PhrasesAreSentAsWordsAndStampsOnlyFromTheirPanel) {
  Start("BattleChat");
  auto& screen = Panel();
  screen.Begin(GameType::Quest);
  bool isOffered = false;
  // Panel and flag are parameters because a coroutine keeps its parameters, while captures would
  // end with this temporary lambda. The flag lives in the test, which waits for it below.
  screen.StartTask([](Ref<BattleChatTopView> panel, bool* done) -> Routine {
    panel->chatInputParts->Offer(co_await ChatOffer::Load());
    *done = true;
  }(screen.panel, &isOffered));
  WaitUntil("the stamps", [&] { return isOffered; });
  // The stamp panel is still closed, so this must send nothing; a stamp tapped in the open panel
  // goes through below.
  screen.panel->SendStamp(0);
  EXPECT_TRUE(screen.sent.empty());
  Tap("OpenChatButtonObj");
  Tap("stampButton");
  Tap("stampParts/pageTemplate#1");
  Tap("templateButton");
  Tap("templateParts/buttons#0");
  ASSERT_EQ(screen.sent.size(), 2);
  EXPECT_TRUE(screen.sent[0].starts_with("2 [") && screen.sent[1].starts_with("0 ")) << screen.sent[1];
}

TEST_F(BattleChat, CoarseStagesHaveCoarseControls) {
  Start("BattleChat");
  auto& panel = *Panel().panel;
  // Level 2 gives stamps and bubbles their coarse pictures, but not the field; level 3, set on the
  // same panel further down, takes the field as well.
  panel.InitializeByBitUI({.bitLevel = 2});
  const auto shows = [&](const char* picture) {
    return std::ranges::any_of(panel.GetObject().GetComponentsInChildren<Image>(true),
                               [&](const auto& image) { return image->Sprite() == SpriteSource::Find(picture); });
  };
  EXPECT_TRUE(shows("chat-stamp-bits") && shows("chat-bubble-bits"));
  EXPECT_FALSE(shows("chat-field-bits"));
  Shot("closed");
  panel.InitializeByBitUI({.bitLevel = 3});
  EXPECT_TRUE(shows("chat-field-bits"));
  Tap("OpenChatButtonObj");
  See("CloseChatButtonObj");
  Pass(0.5);
  Shot("open");
}

TEST_F(BattleChat, ThePartyTalksInABattle) {
  const int bob = AddPlayer("bob");
  StartBattle(1);
  HoldComputer();
  CallAs<Net::Http::QuestBattle::QuestBattleJoinStageRes>("bob", "/api/quest_battle/join_stage",
                                                          Net::Http::QuestBattle::QuestBattleJoinStageReq{1, 1});
  const auto joined = RelayAs("bob", {.path = "/json/quest_battle/join_room", .room = "quest_1"});
  server.Run([&](World& world) {
    const auto news = Json::Object({{"room_id", "quest_1"}, {"payload", joined}});
    world.relay.Push("quest_1", "room_join_result", "bob", news.Write());
  });
  WaitUntil("bob", [&] { return static_cast<bool>(Members::FindByUserId(bob)); });
  Pass(5);  // he walks in
  // Two rooms are in play: the relay carries the words in quest_1, while the payload names the
  // chat's own room, asked of the screen at each call.
  const auto say = [&](const std::string& text) {
    const auto payload = Json::Object({{"roomId", Screen()->ChatRoomId()}, {"data", text}, {"messageType", 0}});
    RelayAs("bob", {.path = "/json/chat/send_text_message", .room = "quest_1", .payload = payload.Write()});
  };
  say("Behind you!");
  SeeWords("Behind you");
  See("newMessageBadgeObj");
  Pass(0.5);
  Shot("bubble");
  Tap("OpenChatButtonObj");
  SeeWords("Behind you!");
  EXPECT_TRUE(Screen()->IsOpenAnyWindow());
  Type("inputFieldChatText", "Thank you, Bob! Who else needs a lantern?");
  Tap("sendChatButton");
  SeeWords("Who else needs a lantern?");
  Type("inputFieldChatText", "blockhead");
  Tap("sendChatButton");
  SeeWords("words that can't be used");
  Tap("okBtn");
  SeeText("inputFieldChatText", "blockhead");
  server.Run([](World& world) { world.relay.Cut("ann"); });
  say("I do, and quickly!");
  SeeWords("I do, and quickly!");  // comes with the next connection
  Tap("stampButton");
  Shot("stamps");
  Tap("stampParts/pageTemplate#2");
  Pass(1);
  Shot("open");
  Tap("CloseChatButtonObj");
  See("OpenChatButtonObj");
  EXPECT_FALSE(Screen()->IsOpenAnyWindow());
}

TEST_F(BattleChat, ABattleThatIsLeftWhileItsChatLoadsHasNoRoomForIt) {
  StartBattle(1);
  Screen()->ReturnToTitle();
  WaitUntil("the relay is closed", [] { return !Screen()->reflectorRoom; });
  // Calls the handler as a chat that loads late would, when reflectorRoom is empty already. It has
  // to cope with that, and the way to the login must go on.
  Screen()->OnGetChatList();
  SeeScreen("Login");
}

TEST_F(BattleChat, CompanionsAnswerInABattle) {
  server.Run([](World& world) { world.config.One<Standin::BoardLifeSettings>().isOn = true; });
  StartBattle(1);
  HoldComputer();
  Tap("OpenChatButtonObj");
  Tap("stampButton");
  Tap("stampParts/pageTemplate#6");  // "Help!"
  // Two rows: Ann's own stamp and one answer to it. Rows count from 0, so the answer is row 1
  // below, and it must bear a name.
  WaitUntil("an answer", [this] { return CountRows("battleChatListView") == 2; });
  Shot("answer");
  EXPECT_FALSE(TextOf("battleChatListView#1/userNameText").empty());
}

}  // namespace Play
