/*
 * Plays the chat popup against the test server from Ann's side, with its tabs for the guild, the
 * groups and the chats of two. A test sets up rooms and members on the server, starts the game and
 * walks the screens by taps, while other players speak through the relay without a screen of their
 * own. Faults, cut connections and a relay that stands still are put between the steps, so their
 * place in a walk matters. A few tests need no screen and ask the server directly.
 */
#include "engine/device/DeviceNotifications.h"
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "framework/chat/InGameChat.h"
#include "framework/reflector/ReflectorConnector.h"
#include "game/controller/common/BaseController.h"
#include "game/data/chat_stamp_setting/ChatStampRecords.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/event_handler/profile/ProfileTopInitialData.h"
#include "game/model/chat/ChatStampMstModel.h"
#include "game/net/chat/ChatApi.h"
#include "game/net/config/ConfigApi.h"
#include "game/view/chat/ChatRoomListViews.h"
#include "standin/ChatRooms.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Relations.h"
#include "standin/relay/Relay.h"
#include "standin/server/ApiError.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/Sight.h"

namespace Play {

using Controller::Profile::ProfileTopInitialData;

struct RoomChatWalk : PlayFixture {
  void OpenChat() {
    Tap("footerChatButton");
    SeePopup("NormalChatTopPopup");
  }
  void FoundGuild() {
    OnServer([](Player& ann) { Standin::FoundGuild(ann, "Larks"); });
  }
  int FoundGuildWithBob() {
    FoundGuild();
    const int bob = AddPlayer("bob");
    OnServer([=](Player& ann) { Standin::Admit(ann.world, *Standin::GuildOf(ann), bob); });
    return bob;
  }
  // The newest room, unless the player is in none.
  Korvo::ChatRoom NewestRoom() {
    // Later rooms overwrite earlier ones, so the last that ChatRoomsOf gives is kept. With no
    // rooms the empty one comes back, whose roomId the tests expect to be 0.
    Korvo::ChatRoom newest;
    OnServer([&](Player& ann) {
      for (const auto& room : Standin::ChatRoomsOf(ann)) newest = room;
    });
    return newest;
  }
  // Takes the relay's way, as that player's game would, so the server's checks apply and a refusal
  // reaches the test as an ApiError. Room 7 is "chat_room_7" there. The tests send words as type
  // 0, stamps as 2 and the news of a rare card as 10.
  void SayAs(const std::string& who, int roomId, const std::string& text, int type = 0) {
    const std::string room = "chat_room_" + std::to_string(roomId);
    const auto payload = Json::Object({{"roomId", roomId}, {"data", text}, {"messageType", type}});
    RelayAs(who, {.path = "/json/chat/send_text_message", .room = room, .payload = payload.Write()});
  }
  // Uses the button that also agrees to the rules, so the text is not held up by them. The plain
  // one, sendChatButton, can bring up the rules instead of sending.
  void Write(const std::string& text) {
    Type("inputFieldChatText", text);
    Tap("sendChatAgreeButton");
  }
};

TEST_F(RoomChatWalk, TheGuildTalks) {
  const int bob = FoundGuildWithBob();
  const int roomId = NewestRoom().roomId;
  // Said before the game starts, so the badge must come from what the server has kept. The size
  // tags must not show.
  SayAs("bob", roomId, "Is anybody <size=900>up</size>?");
  Start();
  See("footerChatButton/badgeImage");
  OpenChat();
  SeeWords("Is anybody up?");
  Tap("inputFieldChatText");
  SeeWords("Please be kind");
  Shot("rules");
  Type("inputFieldChatText", "Yes!");
  Tap("chatTabButtonParts#1/enableButton");
  Tap("chatTabButtonParts#0/enableButton");
  Tap("sendChatButton");
  SeeWords("Please be kind");                                 // the text used to go without an answer
  Write("Good evening, blockhead! 😀The lanterns are lit.");  // nobody could read the emoji
  Tap("okBtn");
  // The text is refused for one word, yet stays in the field to be changed, already without the
  // emoji.
  SeeText("inputFieldChatText", "Good evening, blockhead! The lanterns are lit.");
  Write("Good evening, Bob! The lanterns are lit.");
  SeeWords("The lanterns are lit.");
  SeeNo("rulesText");
  SayAs("bob", roomId, ChatStampMstModelRepository::GetByChatStampMstId(2)->replaceMessage, 2);
  Tap("stampButton");
  Tap("stampParts/pageTemplate#1");
  Pass(1);
  Shot("guild");

  // What the relay missed comes with the next connection.
  server.Run([=](World& world) {
    // Cut first and speak then, so the words cannot come through the relay and must be fetched
    // after the next connection.
    world.relay.Cut("ann");
    Standin::Say(world, roomId, bob, "Did you hear that?");
  });
  SeeWords("Did you hear that?");
  EXPECT_TRUE(IsShown("stampImage"));  // all pictures used to be gone for a frame with each message
  Tap("contractButton");
  SeePopup("ChatContractInputPopup");
  Type("chatContractInput", "Too loud");
  Tap("reportButton");
  SeeWords("has been reported");
  Tap("okBtn");
  Tap("closeButton");
  SeeNoPopup();
  SeeNo("footerChatButton/badgeImage");
  EXPECT_FALSE(ReflectorConnector::Instance().IsOpen());
  SeeThatPlayerCanGoOn();
}

TEST_F(RoomChatWalk, NobodyTalksWithoutEnd) {
  FoundGuildWithBob();
  const int roomId = NewestRoom().roomId;
  // The server refuses nothing here, but keeps only 1'000 of the 300'000 characters.
  SayAs("bob", roomId, std::string(300'000, 'm'));
  OnServer(
      [&](Player& ann) { EXPECT_EQ(ann.world.shared.All<Korvo::Message>().back().data, std::string(1'000, 'm')); });
}

TEST_F(RoomChatWalk, WhatWasReadIsNoNewsInTheNextTab) {
  FoundGuildWithBob();
  SayAs("bob", NewestRoom().roomId, "Is anybody up?");
  Start();
  OpenChat();
  SeeWords("Is anybody up?");
  // With this call refused, the chat gets no news from the server. The guild's badge must be off
  // because the words were read in the open tab.
  server.faults.Add({.path = "/api/chat/get_new_message", .errorCode = 10'001});
  Tap("chatTabButtonParts#1/enableButton");
  SeeWords("You are in no group yet");
  EXPECT_FALSE(IsShown("chatTabButtonParts#0/attentionBadgeImage"));
}

TEST_F(RoomChatWalk, WhatCannotBeFetchedStaysNews) {
  FoundGuildWithBob();
  SayAs("bob", NewestRoom().roomId, "Is anybody up?");
  Start();
  See("footerChatButton/badgeImage");
  // The room opens but its messages do not come. So the field must take words, while the unread
  // message still counts as news after the popup has closed.
  server.faults.Add({.path = "/api/chat/get_message_list", .errorCode = 10'001});
  Tap("footerChatButton");
  SeeWords("Refused on demand");
  Tap("okBtn");
  SeeNo("disableChatInput");
  Tap("closeButton");
  SeeNoPopup();
  See("footerChatButton/badgeImage");
}

// The open room counted as being there.
TEST_F(RoomChatWalk, WhoPutsTheGameAwayWithTheChatOpenHearsOfMessages) {
  uuid = "cora";  // for whom this device registers anew
  FoundGuildWithBob();
  OnServer(
      [](Player& ann) { ann.One<Net::Http::Config::GetPushNotificationConfigRes>().isGuildChatNotification = true; });
  Start();
  OpenChat();
  SayAs("bob", NewestRoom().roomId, "Wait for me");
  SeeWords("Wait for me");
  std::vector<std::string> shown;
  DeviceNotifications::OnRaised().Add([&](const auto& message) { shown.push_back(message.body); });
  Input::Handle(PauseEvent{true});
  SayAs("bob", NewestRoom().roomId, "I am here");
  WaitUntil("the device tells of it", [&] { return !shown.empty(); });
  Input::Handle(PauseEvent{false});
  EXPECT_EQ(shown.size(), 1u);
}

TEST_F(RoomChatWalk, WhoMayNotChatReadsWhy) {
  FoundGuild();
  OnServer([](Player& ann) {
    ann.One<Data::ChatStampSetting::BanData>() = {.banType = 1, .banExpireTime = "2027-01-19 00:00", .banReason = 12};
  });
  Start();
  OpenChat();
  // The ban is told at the sending, not at the opening, and the popup names the year of its end.
  // Afterwards the chat is still open below.
  Write("Hello!");
  SeePopup("LoginAccount");
  SeeWords("2027");
  Pass(1);
  Shot("banned");
  Tap("okBtn");
  SeePopup("NormalChatTopPopup");
}

TEST_F(RoomChatWalk, AGroupIsMadeRenamedAndDissolved) {
  Start();
  OpenChat();
  SeeWords("Join a guild");
  Tap("chatTabButtonParts#1/enableButton");
  SeeWords("You are in no group yet");
  Shot("no groups");
  Tap("createNewGroupButton");
  // Closes the popup for the members and the chat below it together, so the walk has to open the
  // chat again.
  Tap("closeWholeButton");
  SeeNoPopup();
  OpenChat();
  Tap("chatTabButtonParts#1/enableButton");
  Tap("createNewGroupButton");
  SeePopup("GroupChatSettingPopup");
  Tap("memberAddListParent#0/addButton");
  Tap("memberAddListParent#1/addButton");
  // Rows 0 and 1 were chosen and 1 is taken back, so one friend is left. With Ann that makes two
  // members, as the server is asked further down.
  Tap("memberAddListParent#1/addDoneButton");
  SeeNo("memberAddListParent#3/addDoneButton");  // each tap fills the rows anew
  Shot("friends");
  Tap("setButton");
  SeePopup("GroupNameInputPopup");
  Type("groupNameValueInput", " blockhead ");
  Tap("okButton");
  SeeWords("can't be used");
  Tap("okBtn");
  Type("groupNameValueInput", " Soup for 😀two ");
  Shot("name");
  Tap("okButton");
  SeeText("groupChatScrollView/roomNameText", "Soup for two");
  Write("Who brings the bread?");
  SeeWords("Who brings the bread?");
  const auto room = NewestRoom();
  OnServer([&](Player& ann) { EXPECT_EQ(Standin::MembersOfChat(ann.world, room).size(), 2); });

  Tap("groupNamePartsForMaster");
  Type("groupNameValueInput", "Soup for many");
  Tap("okButton");
  SeeText("groupChatScrollView/roomNameText", "Soup for many");
  Shot("group");
  Tap("inviteButton");
  SeePopup("GroupChatSettingPopup");
  // Going to another tab gives up the invitation. The group is then opened anew, and the next
  // invitation starts with nobody chosen.
  Tap("chatTabButtons#0");
  SeeWords("Join a guild");
  Tap("chatTabButtonParts#1/enableButton");
  Tap("groupChatTopList#0/openButton");
  Tap("inviteButton");
  EXPECT_FALSE(CanTap("setButton"));
  Tap("memberAddListParent#0/addButton");
  Tap("setButton");
  SeePopup("NormalChatTopPopup");
  Tap("memberListButton");
  // Three are in the group now: Ann, the first friend and the invited one. The two others have a
  // row each; after one of them is removed the server counts two members.
  EXPECT_EQ(CountRows("memberDeleteListParent"), 2);
  Shot("members");
  Tap("memberDeleteListParent#0/deleteMemberButtonObj");
  Tap("okBtn");
  SeePopup("NormalChatTopPopup");
  OnServer([&](Player& ann) { EXPECT_EQ(Standin::MembersOfChat(ann.world, room).size(), 2); });

  Tap("groupChatScrollView/backButton");
  SeeText("groupChatTopList#0/groupNameText", "Soup for many");
  SeeText("groupChatTopList#0/recentMessageText", "Who brings the bread?");
  Shot("groups");
  Tap("groupChatTopList#0/openButton");
  // Ann made the group, so this dissolves it rather than just letting her go.
  Tap("groupRemoveButton");
  SeeWords("You are the master here.");
  Tap("okBtn");
  SeeWords("Soup for many has been dissolved.");
  Tap("okBtn");
  SeeWords("You are in no group yet");
  EXPECT_EQ(NewestRoom().roomId, 0);
}

TEST_F(RoomChatWalk, TwoTalkAndWhatWasReadStaysRead) {
  const int bob = AddPlayer("bob");
  // A run of its own, so that what was read is checked across a new start of the game.
  EarlierRun([&] {
    Start("ProfileTop", ProfileTopInitialData{bob});
    Tap("chatButton");
    SeeText("directChatScrollView/roomNameText", "bob");
    Write("Hello Bob!");
    SeeWords("Hello Bob!");
    SayAs("bob", NewestRoom().roomId, "Hello!");
    SeeWords("Hello!");
    Shot("pair");
    PressBack();
    SeeNoPopup();
    SeeScreen("ProfileTop");
  });
  Start();
  SeeNo("footerChatButton/badgeImage");
  OpenChat();
  SayAs("bob", NewestRoom().roomId, "Are you there?");
  See("chatTabButtonParts#2/attentionBadgeImage");
  // Hits one call: the list is refused once, and going to another tab and back fetches it anew.
  server.faults.Add({.path = "/api/chat/get_room_list_to_direct_chat", .errorCode = 10'001});
  Tap("chatTabButtonParts#2/enableButton");
  SeeWords("Refused on demand");
  Tap("okBtn");
  Tap("chatTabButtonParts#1/enableButton");
  Tap("chatTabButtonParts#2/enableButton");
  SeeText("directChatMemberList#0/recentMessageText", "Are you there?");
  See("directChatMemberList#0/noticeNewMessageImage");
  SayAs("bob", NewestRoom().roomId, "Hello?");
  SeeText("directChatMemberList#0/recentMessageText", "Hello?");
  Shot("pairs");
  Tap("directChatMemberList#0/openButton");
  SeeWords("Are you there?");
  // One tap after the other, without waiting for a room or list to come. Whatever is still on its
  // way, the room opened last must be the one that hears Bob.
  TapAndGoOn("directChatScrollView/backButton");
  for (const int tab : {0, 1, 2}) TapAndGoOn(fmt::format("chatTabButtonParts#{}/enableButton", tab));
  TapAndGoOn("directChatMemberList#0/openButton");
  TapAndGoOn("directChatScrollView/backButton");
  Tap("directChatMemberList#0/openButton");
  SayAs("bob", NewestRoom().roomId, "You are quick.");
  SeeWords("You are quick.");
  Tap("directLeaveButton");
  Tap("okBtn");
  SeeWords("You have left your chat");
  Tap("okBtn");
  SeeWords("No chats yet.");

  // Bob still has the room, and his next words bring it back.
  server.Run([&](World& world) {
    Player& he = *world.Find(bob);
    ASSERT_EQ(Standin::ChatRoomsOf(he).size(), 1);
  });
}

TEST_F(RoomChatWalk, ThePairWithTheNewestWordsStandsFirst) {
  int withBob = 0;
  for (const char* name : {"bob", "cara"}) {
    const int other = AddPlayer(name);
    OnServer([&](Player& ann) {
      const int roomId = Standin::OpenChatRoom(ann.world, ChatRoomType::Direct, "Two", ann.account.userId).roomId;
      for (const int userId : {ann.account.userId, other}) Standin::ChatSeatsIn(ann.world).push_back({roomId, userId});
      if (!withBob) withBob = roomId;
    });
    // Keeps the two rooms apart in time. Cara's is the later one, so it takes Bob's words to bring
    // his pair to the front.
    MoveClock(TimeSpan(0, 1, 0));
  }
  SayAs("bob", withBob, "Awake?");
  Start();
  OpenChat();
  Tap("chatTabButtonParts#2/enableButton");
  SeeText("directChatMemberList#0/userNameText", "bob");
  SeeText("directChatMemberList#1/userNameText", "cara");
}

TEST_F(RoomChatWalk, OnlyFindsThatOthersTellOfAreNews) {
  constexpr int fiddle = 102;
  FoundGuildWithBob();
  const auto findAsBob = [&](bool tellsOfIt) {
    OnServer("bob", [=](Player& he) {
      // The finder's own setting decides. Ann's own find and the one Bob keeps to himself give no
      // badge; his last one does.
      he.One<Net::Http::Config::GetPushNotificationConfigRes>().isSubmitChatHighRarityCardGain = tellsOfIt;
      Standin::AnnounceCard(he, fiddle);
    });
  };
  OnServer([](Player& ann) { Standin::AnnounceCard(ann, fiddle); });
  findAsBob(false);
  EarlierRun([&] {
    Start();
    SeeNo("footerChatButton/badgeImage");
  });
  findAsBob(true);
  Start();
  See("footerChatButton/badgeImage");
}

// Short, as it is played twice for each call.
TEST_F(RoomChatWalk, AChatThatFailsLeavesAWayOn) {
  FoundGuild();
  FailEachCall(
      [&] {
        Start();
        OpenChat();
        Tap("chatTabButtonParts#2/enableButton");
        SeeWords("No chats yet.");
      },
      "/api/chat/*");
}

// Two fingers are quicker than the popup.
TEST_F(RoomChatWalk, AChatThatClosesOpensNoOtherTab) {
  Start();
  OpenChat();
  SeeWords("Join a guild");
  const Vector2 places[] = {Sight::MiddleOf(*ObjectAt("closeButton")),
                            Sight::MiddleOf(*ObjectAt("chatTabButtonParts#2/enableButton"))};
  // Both fingers go down before either lifts, and the one on the close button lifts first, so the
  // tap on the tab ends on a popup that is closing already. The count starts anew in each phase,
  // so each finger lifts where it went down.
  for (const auto phase : {PointerPhase::Down, PointerPhase::Up})
    for (int finger = 0; const Vector2 place : places)
      Input::Handle(PointerEvent{phase, finger++, place.x, Screen::Size().y - place.y});
  SeeNoPopup();
  Pass(2);
}

TEST_F(RoomChatWalk, WhoHasNoGuildIsToldSoEvenWhenNoRoomsCome) {
  Start();
  OpenChat();
  SeeWords("Join a guild");
  Tap("closeButton");
  server.faults.Add({.path = "/api/chat/get_room_list", .errorCode = 10'001});
  Tap("footerChatButton");
  SeeWords("Refused on demand");
  Tap("okBtn");
  SeeWords("Join a guild");
}

// Who was in groups read that he is in none.
TEST_F(RoomChatWalk, WhoIsRefusedHisRoomsReadsWhy) {
  const int bob = AddPlayer("bob");
  Start("ProfileTop", ProfileTopInitialData{bob});
  server.faults.Add({.path = "/api/chat/get_direct_room_contact", .errorCode = 10'001});
  Tap("chatButton");
  SeeWords("Refused on demand");
  Tap("okBtn");
  SeeWords("No chats yet.");
  server.faults.Add({.path = "/api/chat/get_room_list", .errorCode = 10'001});
  Tap("chatTabButtonParts#1/enableButton");
  SeeWords("Refused on demand");
  Tap("okBtn");
  // After the refusal the groups are unknown, so the chat may not claim that there are none;
  // making a new one must still work.
  SeeNo("noGroupChatDataTextObj");
  Tap("createNewGroupButton");
  SeePopup("GroupChatSettingPopup");
}

TEST_F(RoomChatWalk, WhatIsSaidWhileTheHistoryComesStandsBelowIt) {
  FoundGuildWithBob();
  const int roomId = NewestRoom().roomId;
  for (const char* text : {"One", "Two"}) SayAs("bob", roomId, text);
  Start();
  // Gives two seconds in which the room is open but its history is not there. Bob's third message
  // comes by the relay in that time, and rows 0 and 2 show that "One" and "Two" were put above it.
  server.faults.Add({.path = "/api/chat/get_message_list", .delay = std::chrono::seconds(2)});
  TapAndGoOn("footerChatButton");
  const auto chat = [] { return BaseController::Instance()->GetObject().GetComponent<Korvo::InGameChat>(); };
  WaitUntil("the room", [&] { return chat() && chat()->EnteredRoomId == roomId; });
  SayAs("bob", roomId, "Three");
  SeeWords("Three");
  SeeText("guildChatListView#0/messageValueText", "One");
  SeeText("guildChatListView#2/messageValueText", "Three");
}

// The relay is back before the player is in the room again.
TEST_F(RoomChatWalk, WhatIsWrittenWhileTheRelayIsAwayArrives) {
  FoundGuild();
  Start();
  OpenChat();
  Type("inputFieldChatText", "Is it dark at yours, too?");
  server.Run([](World& world) { world.relay.Cut("ann"); });
  Tap("sendChatAgreeButton");
  SeeWords("Is it dark at yours, too?");
}

TEST_F(RoomChatWalk, WhoseGroupHasGoneMeanwhileIsToldSo) {
  int roomId = 0;
  OnServer([&](Player& ann) {
    roomId = Standin::OpenChatRoom(ann.world, ChatRoomType::Group, "Soup", ann.account.userId).roomId;
    Standin::ChatSeatsIn(ann.world).push_back({roomId, ann.account.userId});
  });
  Start();
  OpenChat();
  Tap("chatTabButtonParts#1/enableButton");
  See("groupChatTopList#0/openButton");
  // Closed after the list was shown, so the row is out of date when it is tapped. The refusal must
  // also bring the list up to date.
  OnServer([=](Player& ann) { Standin::CloseChatRoom(ann.world, roomId); });
  Tap("groupChatTopList#0/openButton");
  SeeWords("That room is not open to you.");
  Tap("okBtn");
  SeeWords("You are in no group yet");
}

// The tab of the guild took no tap any more, and a new group's members were meant for the guild.
TEST_F(RoomChatWalk, WhoGoesOnAmongTheGroupsWhileTheGuildOpensStaysThere) {
  FoundGuild();
  OnServer([&](Player& ann) {
    const int roomId = Standin::OpenChatRoom(ann.world, ChatRoomType::Group, "Soup", ann.account.userId).roomId;
    Standin::ChatSeatsIn(ann.world).push_back({roomId, ann.account.userId});
  });
  Start();
  OpenChat();
  Write("Good night!");
  // Holds Ann's relay still, so that the guild's room cannot finish opening, and taps path among
  // the groups in that time. The guild's tab needs TapAndGoOn, as what it starts cannot end before
  // the hold does.
  const auto meanwhile = [&](const std::string& path) {
    const auto hold = [&](bool isHeld) {
      server.Run([=](World& world) { world.relay.SetStandsStill("ann", isHeld); });
    };
    hold(true);
    Tap("chatTabButtonParts#1/enableButton");
    See("groupChatTopList#0/openButton");
    TapAndGoOn("chatTabButtonParts#0/enableButton");
    Tap(path);
    hold(false);
  };
  meanwhile("groupChatTopList#0/openButton");
  Tap("groupChatScrollView/backButton");
  Tap("chatTabButtonParts#0/enableButton");
  SeeWords("Good night!");
  meanwhile("createNewGroupButton");
  SeePopup("GroupChatSettingPopup");
  // Gives the guild's late opening time to get in the way. The members chosen next must still be
  // meant for a new group, which asks for a name.
  Pass(3);
  Tap("memberAddListParent#0/addButton");
  Tap("setButton");
  SeePopup("GroupNameInputPopup");
}

TEST_F(RoomChatWalk, AGuildsRoomThatDoesNotOpenIsTriedOnceAndTakesNoWords) {
  FoundGuild();
  Start();
  server.faults.Add({.path = "*/join_room", .errorCode = 10'001});
  Tap("footerChatButton");
  SeeWords("Refused on demand");
  Tap("okBtn");
  // The fault is used up by the first call, so a second try of the chat's own would succeed and
  // free the field. That it is still disabled shows there was none; going to another tab and back
  // tries again.
  Pass(3);
  See("disableChatInput");
  Tap("chatTabButtonParts#2/enableButton");
  Tap("chatTabButtonParts#0/enableButton");
  Write("Good night!");
  SeeWords("Good night!");
}

TEST_F(RoomChatWalk, WhoWaitsInVainForTheGuildsRoomIsAsked) {
  FoundGuild();
  Start();
  OpenChat();
  const auto hold = [&](bool isHeld) { server.Run([=](World& world) { world.relay.SetStandsStill("ann", isHeld); }); };
  hold(true);
  Tap("chatTabButtonParts#1/enableButton");
  TapAndGoOn("chatTabButtonParts#0/enableButton");
  // Longer than the chat waits for the room before it asks. The relay moves again before the
  // answer, so the room can open then.
  Pass(11);
  SeeWords("could not be reached");
  hold(false);
  Tap("okBtn");
  Write("Good night!");
  SeeWords("Good night!");
}

TEST_F(RoomChatWalk, WhoseGuildHasGoneMeanwhileIsToldSo) {
  FoundGuild();
  Start();
  OpenChat();
  Write("Good night!");
  Tap("chatTabButtonParts#2/enableButton");
  SeeWords("No chats yet.");
  // The guild goes while another tab is open, so its own tab has to look again instead of showing
  // what it knew.
  OnServer([](Player& ann) { Standin::Dissolve(ann.world, Standin::GuildOf(ann)->Id()); });
  Tap("chatTabButtonParts#0/enableButton");
  SeeWords("Join a guild");
}

TEST_F(RoomChatWalk, WhoWritesToAGuildThatHasGoneIsToldSo) {
  FoundGuild();
  Start();
  OpenChat();
  Write("Good night!");
  SeeWords("Good night!");
  // Here the room is open on the screen, and the next message is what makes the chat notice.
  OnServer([](Player& ann) { Standin::Dissolve(ann.world, Standin::GuildOf(ann)->Id()); });
  Write("Is anybody still up?");
  SeeWords("Join a guild");
}

// The room had been left for the move, and heard and said nothing any more.
TEST_F(RoomChatWalk, WhoIsKeptOnTheScreenCanGoOnTalking) {
  const int ann = AddPlayer("ann");
  AddPlayer("bob");
  const Korvo::CreateRoomReq his{static_cast<int>(Varek::ChatRoomType::Group), "His"};
  const int roomId = CallAs<Korvo::CreateRoomRes>("bob", "/api/chat/create_room", his).room.roomId;
  CallAs<CommonRes>("bob", ChatApi::AddRoomUser.url, Varek::Net::Http::Chat::AddRoomUserReq{roomId, {ann}});
  Start("DeckDetail", DeckDetailInitialData{.deckDataId = 1, .characterDataId = 1});
  // This title is refused when the screen is to be left. Holding a member's picture tries to leave
  // for another screen, so the move fails and the player stays with the chat.
  Type("titleInput", "ngword");
  OpenChat();
  Tap("chatTabButtonParts#1/enableButton");
  Tap("groupChatTopList#0/openButton");
  Tap("memberListButton");
  Hold("memberDeleteListParent#0/characterParts");
  SeeWords("can't be used");
  Tap("okBtn");
  PressBack();
  SeePopup("NormalChatTopPopup");
  Tap("groupChatTopList#0/openButton");
  Write("I am still here.");
  SeeWords("I am still here.");
}

TEST_F(RoomChatWalk, WhoIsBlockedOpensNoRoomForTwo) {
  const int ann = AddPlayer("ann"), bob = AddPlayer("bob");
  Start("ProfileTop", ProfileTopInitialData{bob});
  See("chatButton");
  // Blocked only after the button is there, so the refusal has to come when it is tapped, and no
  // room may be left behind.
  OnServer("bob", [=](Player& he) { Standin::Block(he, ann); });
  Tap("chatButton");
  SeeWords("bob can't be reached.");
  Tap("okBtn");
  SeeWords("No chats yet.");
  EXPECT_EQ(NewestRoom().roomId, 0);
}

TEST_F(RoomChatWalk, WhoWritesToSomebodyWhoHasBlockedThemIsToldSo) {
  const int ann = AddPlayer("ann"), bob = AddPlayer("bob");
  Start("ProfileTop", ProfileTopInitialData{bob});
  Tap("chatButton");
  Write("Hello Bob!");
  SeeWords("Hello Bob!");
  OnServer("bob", [=](Player& he) { Standin::Block(he, ann); });
  Write("Are you there?");
  SeeWords("bob can't be reached.");
}

// Each of them was alone in a room of their own.
TEST_F(RoomChatWalk, TwoWhoOpenAChatWithEachOtherAtOnceAreInOneRoom) {
  const int ann = AddPlayer("ann"), bob = AddPlayer("bob");
  const auto open = [&](const std::string& who, int other) {
    // A chat of two is asked for by the other's id after an underscore, such as "_7" for user 7.
    // The two requests differ in that name, yet both must lead to one room.
    const Korvo::CreateRoomReq request{static_cast<int>(Varek::ChatRoomType::Direct), "_" + std::to_string(other)};
    return CallAs<Korvo::CreateRoomRes>(who, "/api/chat/create_room", request).room.roomId;
  };
  const int room = open("ann", bob);
  EXPECT_EQ(open("bob", ann), room);
  for (const auto& [who, other] : {std::pair("ann", bob), std::pair("bob", ann)}) {
    const Varek::Net::Http::Chat::AddRoomUserReq request{room, {other}};
    // Each of the two adds the other after opening, so adding somebody who is in the room already
    // must succeed.
    EXPECT_TRUE(CallAs<CommonRes>(who, ChatApi::AddRoomUser.url, request).success);
  }
}

TEST_F(RoomChatWalk, ATapOpensAGroupThoughNewsComeMeanwhile) {
  AddPlayer("ann");
  for (const char* name : {"Soup for two", "Soup for many"})
    CallAs<Korvo::CreateRoomRes>("ann", "/api/chat/create_room",
                                 Korvo::CreateRoomReq{static_cast<int>(Varek::ChatRoomType::Group), name});
  Start();
  OpenChat();
  Tap("chatTabButtonParts#1/enableButton");
  const std::string group = TextOf("groupChatTopList#0/groupNameText");
  std::string obstacle;
  const Vector2 place = Sight::Reach("groupChatTopList#0/openButton", obstacle).value();
  const auto touch = [&](PointerPhase phase) {
    Input::Handle(PointerEvent{phase, 0, place.x, Engine::Screen::Size().y - place.y});
  };
  touch(PointerPhase::Down);
  // Sets the list's news between press and lift. The tap must still open the group that the finger
  // went down on, whose name was read before.
  SceneObject::FindFirst<View::Chat::GroupChatTopListView>()->SetNewMessageItr({});
  touch(PointerPhase::Up);
  SeeText("groupChatScrollView/roomNameText", group);
}

// Ann's calls about rooms that aren't hers.
TEST_F(RoomChatWalk, StrangersReadAndChangeNothing) {
  using namespace Korvo;
  AddPlayer("ann");
  AddPlayer("bob");
  const int roomId = CallAs<CreateRoomRes>("bob", "/api/chat/create_room", CreateRoomReq{1, "His"}).room.roomId;
  const auto refuses = [&](const std::string& path, const auto& request) {
    EXPECT_THROW(CallAs<BriscEmptyRes>("ann", path, request), Standin::ApiError) << path;
  };
  refuses("/api/chat/get_message_list", GetMessageListReq{roomId});
  refuses("/api/chat/get_room_member_list", GetRoomMemberListReq{roomId});
  refuses("/api/chat/join_room", JoinRoomReq{roomId});
  refuses("/api/chat/remove_room", RemoveRoomReq{roomId});
  EXPECT_THROW(SayAs("ann", roomId, "Boo"), Standin::ApiError);
  using namespace Varek::Net::Http::Chat;
  const int ann = AddPlayer("ann");
  CallAs<CommonRes>("bob", ChatApi::AddRoomUser.url, AddRoomUserReq{roomId, {ann}});
  // Ann is a member now, but Bob made the room, so she may talk in it and not rename it.
  refuses(ChatApi::SetChatName.url, SetChatNameReq{roomId, "Mine"});
  SayAs("ann", roomId, "Hello");
  SayAs("ann", roomId, "I have drawn a rare card", 10);  // only the server tells of those
  // "Boo" was refused, and the news of the card is taken without an error but not kept, so "Hello"
  // alone is counted.
  EXPECT_EQ(CallAs<GetMessageListRes>("bob", "/api/chat/get_message_list", GetMessageListReq{roomId}).messages.size(),
            1);
}

}  // namespace Play
