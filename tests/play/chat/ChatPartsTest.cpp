/*
 * Tests the two parts of a chat screen, the message list and the input, in a room kept by a small
 * screen instead of a server. What the input sends comes back to Say, which adds it to the room
 * and hands the whole room to the list. Reports take a short way too: the screen opens the popup,
 * notes the reason and closes it. Several tests count rows against the list's limit of 50
 * messages.
 */
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/chat/BattleChatEvents.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/view/chat/ChatListView.h"
#include "game/view/chat/InputChatPartsView.h"
#include "game/view/chat/ReportPopupView.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/Sight.h"

namespace Play {
namespace {

using View::Chat::ChatListView;
using View::Chat::InputChatPartsView;

constexpr int ownUserId = 1, bobsUserId = 2;

// A room as its screens make one: messages go around without a server.
class ChatPartsScreen : public BaseController, public EventHandler::Chat::IContractEventHandler {
 public:
  WIRED(ChatListView, list);
  WIRED(InputChatPartsView, input);
  std::vector<Message> room;
  std::string reported;

  // Hands over the whole room each time, not just the new message. The parameter names the
  // character that OnStart puts into jobs, so OnStart must have run before.
  void Say(int userId, const std::string& text, int type = MessageType::Message) {
    room.push_back({.messageId = static_cast<int>(room.size()) + 1,
                    .userId = userId,
                    .userName = "Bob <size=900>",
                    .data = text,
                    .messageType = type,
                    .parameter = R"({"characterMstId":1})",
                    .createdTime = ServerTime::JstNow()});
    list->SetMessageList(room, ownUserId, jobs);
  }
  void OnInputFieldClicked() override { touches++; }
  void OnOpenContract(const Message& message) override {
    OnShowPopup(ChatContractInputData::PopupName, ChatContractInputData{message});
  }
  void OnReportMessage(const Message& message, const std::string& report, Ref<PopupView> popupView) override {
    reported = message.data + ": " + report;
    OnHidePopup(popupView);
  }
  int touches = 0;

 private:
  void OnStart() override {
    list->GetObject().GetTransform().SetAnchoredPosition({0, 100});
    jobs = {CharacterModelRepository::GetByCharacterMstId(1)};
    list->Init(ChatStampMstModelRepository::GetAll());
    input->onSendText.Add([this](const std::string& text) { Say(ownUserId, text); });
    input->onSendFixedMessage.Add([this](const std::string& text) { Say(ownUserId, text, MessageType::Fixed); });
    input->onSendStamp.Add([this](const auto& stamp) { Say(ownUserId, stamp->replaceMessage, MessageType::Stamp); });
    StartTask(Offer());
  }
  Routine Offer() { input->Offer(co_await ChatOffer::Load()); }

  ChatListView::Jobs jobs;
};
SCENE("ChatParts", ChatPartsScreen);

struct ChatPartsWalk : PlayFixture {
  ChatPartsScreen& Screen() { return *BaseController::Instance()->GetObject().GetComponent<ChatPartsScreen>(); }
  // Asks for a cell's whole text, so "Number 3" does not match "Number 31", and looks only at the
  // cells in sight.
  bool IsSeen(const std::string& words) {
    const auto& cells = Screen().list->VisibleCells();
    return std::ranges::any_of(cells, [&](const auto& cell) {
      const auto texts = cell.object->template GetComponentsInChildren<Text>();
      return std::ranges::any_of(texts, [&](const auto& text) { return text->GetText() == words; });
    });
  }
};

}  // namespace

TEST_F(ChatPartsWalk, WordsPhrasesAndStampsAreSent) {
  Start("ChatParts");
  EXPECT_FALSE(CanTap("sendChatButton"));
  Type("inputFieldChatText", "  Good evening!  ");
  Tap("sendChatButton");
  EXPECT_EQ(Screen().room.back().data, "Good evening!");
  EXPECT_FALSE(CanTap("sendChatButton"));
  Tap("templateButton");
  const std::string phrase = TextOf("templateParts/buttons#1");
  Tap("templateParts/buttons#1");
  EXPECT_EQ(Screen().room.back().data, phrase);
  Tap("stampButton");
  SeeNo("templateParts");
  Tap("stampParts/pageTemplate#2");
  SeeNo("stampParts");
  EXPECT_EQ(Screen().room.back().messageType, MessageType::Stamp);
  EXPECT_GE(Screen().touches, 1);
}

TEST_F(ChatPartsWalk, AListShowsEachKindOfMessageAndNoTagsOfOthers) {
  Start("ChatParts");
  auto& screen = Screen();
  screen.Say(bobsUserId, "<size=900>Who brings the lanterns tonight? I have only the two that we mended last week.");
  screen.Say(ownUserId, "I do.");
  screen.Say(bobsUserId, ChatStampMstModelRepository::GetAll().front()->replaceMessage, MessageType::Stamp);
  screen.Say(bobsUserId, "[card_102]Bob has found a rare card", MessageType::gachaGain);
  screen.Say(bobsUserId, "To the tower!", MessageType::Pin);
  SeeWords("Who brings");
  EXPECT_FALSE(IsSeen("Bob <size=900>"));
  EXPECT_TRUE(IsSeen("Bob has found a rare card"));
  Pass(0.5);
  Shot("kinds");
}

// Of the first list every message gets its row; the next one trims them.
TEST_F(ChatPartsWalk, TheListKeepsTheLastMessagesAndThePlaceOfItsReader) {
  Start("ChatParts");
  auto& screen = Screen();
  ChatListView& list = *screen.list;
  for (int i = 1; i <= 60; i++) screen.Say(bobsUserId, "Number " + std::to_string(i));
  Pass(0.2);
  EXPECT_EQ(list.CountCells(), 50);  // as the server's configuration says
  EXPECT_TRUE(IsSeen("Number 60"));

  // The list holds 11 to 60 by now, so cell 20 is number 31. Bob's next message drops number 11
  // and moves the others up by one, yet 31 must stay in sight; the player's own message leads to
  // the end instead.
  list.JumpTo(20);
  EXPECT_TRUE(IsSeen("Number 31"));
  screen.Say(bobsUserId, "Number 61");
  Pass(0.2);
  EXPECT_TRUE(IsSeen("Number 31"));
  screen.Say(ownUserId, "Mine");
  Pass(0.2);
  EXPECT_TRUE(IsSeen("Mine"));
}

// They begin on the day of the month that today is.
TEST_F(ChatPartsWalk, EachDayOfAnOldRoomHasItsDateAsLongAsItHasMessages) {
  Start("ChatParts");
  auto& screen = Screen();
  // Goes past Say, so that the list gets all the old messages at once, together with "Today", as
  // its first list.
  for (int day = 61; day > 0; day--)
    screen.room.push_back({.messageId = 62 - day,
                           .userId = bobsUserId,
                           .data = "Number " + std::to_string(62 - day),
                           .createdTime = ServerTime::JstNow().AddDays(-day)});
  screen.Say(bobsUserId, "Today");
  Pass(0.2);
  // 62 messages on 62 days, and a date for each day.
  EXPECT_EQ(screen.list->CountCells(), 2 * 62);
  screen.Say(bobsUserId, "Today as well");
  Pass(0.2);
  // Of 63 messages 50 stay: numbers 14 to 61 on 48 days and two of today, which makes 49 dates. So
  // number 14 is the first one left.
  EXPECT_EQ(screen.list->CountCells(), 50 + 49);
  screen.list->JumpTo(0);
  EXPECT_TRUE(IsSeen("Number 14"));
  Shot("oldest");
}

TEST_F(ChatPartsWalk, AReportNeedsAReason) {
  Start("ChatParts");
  Screen().Say(bobsUserId, "Blockhead!");
  Tap("list#0/contractButton");
  // Spaces at the ends do not count: the first reason has six characters but only two letters.
  // Three are too few as well, and the four of "Rude" will do.
  for (const auto& reason : {std::string("  ab  "), std::string("abc")}) {
    Type("chatContractInput", reason);
    Tap("reportButton");
    See("chatContractErrorText");
  }
  Type("chatContractInput", "Rude");
  Tap("reportButton");
  SeeNoPopup();
  EXPECT_EQ(Screen().reported, "Blockhead!: Rude");
}

// At the list's end the next message came under the finger, and was reported instead.
TEST_F(ChatPartsWalk, NobodyIsReportedForWhatComesUnderTheFinger) {
  Start("ChatParts");
  auto& screen = Screen();
  for (int i = 1; i <= 60; i++) screen.Say(bobsUserId, "Number " + std::to_string(i));
  Pass(0.2);
  // Presses the row's report button, lets Bob speak so that the list changes, and lifts the finger
  // at the same place. The tap may count only if the pressed row is still under it.
  const auto tapWhileBobTalks = [&](const std::string& row) {
    std::string obstacle;
    const Vector2 place = Sight::Reach(row + "/contractButton", obstacle).value();
    const auto touch = [&](PointerPhase phase) {
      // Sight and pointer events count the height from opposite edges, so y is turned round.
      Input::Handle(PointerEvent{phase, 0, place.x, Engine::Screen::Size().y - place.y});
    };
    touch(PointerPhase::Down);
    screen.Say(bobsUserId, "And another thing");
    Pass(0.1);
    touch(PointerPhase::Up);
    Pass(0.5);
  };
  // Near its end the list follows the new message, so another row lies under the finger when it
  // lifts, and nothing may open.
  tapWhileBobTalks("list#47");
  SeeNoPopup();
  // Farther up the reader's place is kept and the row stays under the finger. Row 22, counted from
  // number 12, is number 34.
  tapWhileBobTalks("list#22");
  Type("chatContractInput", "Rude");
  Tap("reportButton");
  SeeNoPopup();
  EXPECT_EQ(screen.reported, "Number 34: Rude");  // the list began with number 12
}

}  // namespace Play
