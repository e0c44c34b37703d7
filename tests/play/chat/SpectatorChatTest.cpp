/*
 * Plays the chat in which the spectators of a guild battle cheer, and the fighters' own chat
 * beside it. The first two tests put the message list alone into a small screen and feed it
 * handmade records, so heights, scrolling, translation and deletion can be checked without a
 * battle. The others start the game, move its clock to a stage of the battle and go through the
 * buttons, with a second player writing through the server. The mark of a deleted message is
 * written straight into the server's documents, as no button of the test does that.
 */
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/net/gvg_battle/GvgBattleCalls.h"
#include "standin/guild_battle/Battle.h"
#include "standin/server/Documents.h"
#include "tests/play/gvg_battle/GuildBattleFixture.h"

namespace Play {
namespace {

using View::Chat::VOZChatListView;
using Record = Data::GvgBattle::GvgBattleSpectateChatRecord;
constexpr int bobsUserId = 987;

class SpectatorChatScreen : public BaseController {
 public:
  WIRED(VOZChatListView, list);

  // Files the text under the keys 2 and 3, and the record names 3 as its own language. Without a
  // Korean text the English one stands in both, so an empty English text alone makes a record that
  // has no words in either.
  static Record Written(int id, int userId, const std::string& english, const std::string& korean = "") {
    return {.messageId = id,
            .userId = userId,
            .userName = "Bob",
            .language = 3,
            .data = {{2, english}, {3, korean.empty() ? english : korean}},
            .createdTime = DateTime(2026, 12, 26, 21, 5, 0)};
  }

 private:
  void OnStart() override { list->Init(ChatStampMstModelRepository::GetAll(), true); }
};
SCENE("SpectatorChat", SpectatorChatScreen);

struct SpectatorChat : GuildBattleFixture {
  // Needs the scene to be started, for it takes the component from the current controller. The
  // reference holds only as long as that scene does.
  SpectatorChatScreen& Lone() { return *BaseController::Instance()->GetObject().GetComponent<SpectatorChatScreen>(); }
  // Looks only at the cells in sight and compares whole texts, so "Go 4" is not found in "Go 40",
  // and a row that has been scrolled away counts as not seen.
  bool IsSeen(const VOZChatListView& list, const std::string& words) {
    return std::ranges::any_of(list.VisibleCells(), [&](const auto& cell) {
      const auto texts = cell.object->template GetComponentsInChildren<Text>();
      return std::ranges::any_of(texts, [&](const auto& text) { return text->GetText() == words; });
    });
  }
};

}  // namespace

TEST_F(SpectatorChat, HeightsFollowFromTheLetters) {
  Start("SpectatorChat");
  const auto& list = *Lone().list;
  const int own = UserModelRepository::GetOwn()->userId;
  const auto height = [&](int userId, const std::string& letter, int count, int type = 0) {
    std::string text;
    // A letter is a string here because "応" takes several bytes; repeating a single char could not
    // build the text.
    for (int i = 0; i < count; i++) text += letter;
    Record record = SpectatorChatScreen::Written(1, userId, text);
    record.messageType = type;
    return list.GetHeightFloat(record);
  };
  // The fifteenth wide letter begins another line and adds 30. The player's own message stands 30
  // lower than another's with the same text: 100 against 130.
  EXPECT_EQ(height(bobsUserId, "応", 14), 100);
  EXPECT_EQ(height(bobsUserId, "応", 15), 130);
  EXPECT_EQ(height(own, "応", 15), 100);
  EXPECT_EQ(height(own, "a", 28), 70);  // narrow letters
  EXPECT_EQ(height(own, "a", 30), 100);
  // A stamp takes its height from its type; the one letter it carries does not matter.
  EXPECT_EQ(height(bobsUserId, "a", 1, MessageType::Stamp), 250);
}

TEST_F(SpectatorChat, TheListStaysWithItsReaderAndForgetsDeletedWords) {
  // The record says 21:05 and the list must show 07:05: the stored time is nine hours ahead of
  // UTC, and New York in December is five behind it, which makes 14 hours.
  setenv("TZ", "America/New_York", 1);
  Start("SpectatorChat");
  auto& list = *Lone().list;
  for (int i = 1; i <= 40; i++)
    list.SetMessage(
        SpectatorChatScreen::Written(i, bobsUserId, "Go " + std::to_string(i), "가자 " + std::to_string(i)));
  Pass(0.2);
  EXPECT_TRUE(IsSeen(list, "Go 40") && IsSeen(list, "07:05"));
  // Without translation each row shows the text of the record's own language, here the Korean one
  // under key 3.
  list.UpdateTranslate(false);
  Pass(0.2);
  EXPECT_TRUE(IsSeen(list, "가자 40"));

  // Away from the end, the list must stay where it is when somebody else writes; message 6 is
  // still in sight after 41 has come. The reader's own message 42 then brings the list to its end.
  list.JumpTo(5);
  list.SetMessage(SpectatorChatScreen::Written(41, bobsUserId, "Go 41"));
  Pass(0.2);
  EXPECT_TRUE(IsSeen(list, "가자 6") && !list.IsAtEnd());
  list.SetMessage(SpectatorChatScreen::Written(42, UserModelRepository::GetOwn()->userId, "Mine"));
  Pass(0.2);
  EXPECT_TRUE(IsSeen(list, "Mine"));

  // Has the id of a message already in the list and no words in either language. It stands right
  // above 42, so it is in sight, and both settings of the translation must show it as deleted.
  list.ChangeMessage(SpectatorChatScreen::Written(41, bobsUserId, ""));
  for (const bool isTranslated : {true, false}) {
    list.UpdateTranslate(isTranslated);
    Pass(0.2);
    EXPECT_TRUE(IsSeen(list, "(deleted)") && !IsSeen(list, "Go 41"));
  }
}

TEST_F(SpectatorChat, WhoWatchesCheersWithOthers) {
  AddPlayer("bob");
  Start();
  GoTo(100);
  // Sends as Bob through the server, so the words reach the watching player the way another
  // device's would. The last field is true for plain text and false for a stamp.
  const auto cheer = [&](const std::string& text, int type = 0) {
    CallAs<Net::Http::GvgBattle::SendToVOZMessageRes>(
        "bob", "/api/voz_chat/send_message",
        Net::Http::GvgBattle::SendToVOZMessageReq{text, type, 2, 1, match.gvgDataId, ownGuild, type == 0});
  };
  cheer("Early");
  // The early cheer is 31 seconds old when the player comes to watch, and must not be shown to
  // her.
  Pass(31);
  Watch(GvgPlayType::RealTime);
  See("vozChatTop");
  SeeWords("Cheer for");
  cheer("Hold the tower!");
  cheer("[Encore]", MessageType::Stamp);
  SeeWords("Hold the tower!");
  EXPECT_FALSE(IsShown("Early"));
  // Blanks alone must not make the message one that can be sent.
  Type("inputFieldChatText", "  ");
  EXPECT_FALSE(CanTap("sendChatButton"));
  Type("inputFieldChatText", "We are with you, all of us from the Wandering Market!");
  Tap("sendChatButton");
  SeeWords("all of us");
  Pass(1);
  Shot("half");
  Tap("vozChatListView#0/reportButton");
  SeePopup("VOZChatContractInputPopup");
  Type("chatContractInput", "Too loud");
  Tap("reportButton");
  Tap("okBtn");
  Tap("vozChangeToFullViewButton");
  Shot("full");
  Tap("vozChangeToHiddenViewButton");
  cheer("While nobody looks");
  cheer("Deleted soon");
  Pass(1);
  Shot("hidden");
  // Message 6 is "Deleted soon": three cheers of Bob's, the player's own and "While nobody looks"
  // came before it. The collection's name must carry the same battle and guild that the cheers
  // were sent to, or the mark would reach another chat.
  server.Run([&](World& world) {
    const std::string collection =
        "GvgSupporterChat_1_" + std::to_string(match.gvgDataId) + "_" + std::to_string(ownGuild);
    Standin::Documents(world, Standin::Documents::BattleProject(world), collection)
        .Set("6",
             Json::Object(
                 {{"messageId", 6}, {"isDeleted", 1}, {"microtime", Standin::GuildBattle::MicroTime(world.Now())}}));
  });
  Pass(1);
  Tap("vozChangeToHalfViewButton");
  SeeWords("While nobody looks");
  Pass(1);
  // Nothing was in sight while the chat was hidden, so the list has to take in both the new cheer
  // and the deletion before it is shown again. All texts below the view are searched for the
  // deleted words.
  const auto texts = ObjectAt("vozChatListView")->GetComponentsInChildren<Text>();
  EXPECT_TRUE(std::ranges::none_of(texts, [](const auto& text) { return text->GetText() == "Deleted soon"; }));
}

TEST_F(SpectatorChat, FightersPinMessages) {
  Start();
  GoTo(20);
  Tap("headerGvgButton");
  // The battle may open in any of three states, depending on how it stands, so the first one to
  // come will do.
  WaitUntil("the battle is shown", [] { return State() == "Field" || State() == "Siege" || State() == "Recovery"; });
  Pass(3);
  Shot("closed");
  Tap("OpenChatButtonObj");
  Tap("pinOffButton");
  Type("inputFieldChatText", "All to the ship at one minute!");
  Tap("sendChatButton");
  SeeWords("All to the ship");
  Shot("pinned");
  EXPECT_TRUE(Screen()->IsOpenAnyWindow());
  Tap("CloseChatButtonObj");
  See("OpenChatButtonObj");
}

TEST_F(SpectatorChat, FightersCanPinBeforeTheyHaveJoined) {
  Start();
  GoTo(20);
  // The call to join is refused, and after the message is closed the pin must still change from
  // off to on.
  server.faults.Add({.path = "*/join_room", .errorCode = 10'001});
  Tap("headerGvgButton");
  Tap("okBtn");
  Tap("OpenChatButtonObj");
  Tap("pinOffButton");
  See("pinOnButton");
}

// Of the championship: spectators watch while the guilds fight.
TEST_F(SpectatorChat, AFighterChangesBetweenBothChats) {
  Start();
  GoTo(20);
  const SpectateInitialData data{
      .battleNum = 1, .gvgDataId = match.gvgDataId, .ownGuildId = ownGuild, .isRealTimeParticipant = true};
  const auto screen = BaseController::Instance();
  // The scene changes only in the callback of the check. It may run after this statement, so the
  // screen and the data are captured as copies.
  screen->CheckFirestore(data, [=] { screen->OnTransitionSceneStart("GvgBattleControllerVer2", data); });
  WaitUntil("the battle is shown", [] { return State() == "Field" || State() == "Siege" || State() == "Recovery"; });
  SeeNo("vozChatTop");
  Tap("OpenChatButtonObj");
  Tap("pinOffButton");
  Tap("battleChatWindow/vozChatButton");
  Type("inputFieldChatText", "Thank you for coming!");
  Tap("sendChatButton");
  SeeWords("This goes to the spectator chat");
  // Cancelling must keep the words in the field; the second attempt sends them without typing them
  // again.
  Tap("cancelBtn");
  SeeText("inputFieldChatText", "Thank you for coming!");
  Tap("sendChatButton");
  Tap("okBtn");
  SeeWords("Thank you for coming!");
  Shot("spectators");
  Tap("vozChatFrameWindow/battleChatButton");
  SeeNo("vozChatTop");
  Shot("guild");
  Tap("vozChatButton");
  // One button closes the chat whichever of the two is open, and leaves the button that opens it.
  Tap("CloseChatButtonObj");
  See("OpenChatButtonObj");
  SeeNo("vozChatTop");

  // Who changes while the guild's window still opens can close the chat, too.
  TapAndGoOn("OpenChatButtonObj");
  TapAndGoOn("battleChatWindow/vozChatButton");
  Tap("CloseChatButtonObj");
  See("OpenChatButtonObj");
}

}  // namespace Play
