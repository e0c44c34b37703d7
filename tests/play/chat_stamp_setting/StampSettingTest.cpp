/*
 * Plays the screen where a player fills ten places with chat stamps, and compares what it shows
 * with the places the server has saved. Most tests come in through the menu or start the screen
 * directly, tap stamps and save. Stamps that are lacking, expired or refused, and places that
 * could not be fetched, are arranged on the server before the step that meets them. The last test
 * needs no game: it hands a few stamps to the sorting function and compares the ids.
 */
#include "game/controller/chat_stamp_setting/ChatStampSettingTopController.h"
#include "game/net/chat_stamp_setting/ChatStampSettingApi.h"
#include "standin/ChatRooms.h"
#include "standin/guild/Guilds.h"
#include "standin/server/Server.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using Controller::ChatStampSetting::ChatStampSettingTopController;
using Data::ChatStampSetting::ChatStampDataListRecord;
using Data::ChatStampSetting::SequenceChatStampDataRecord;

struct StampSetting : PlayFixture {
  // Gives the stamp ids in the order of the server's records, with 0 for an empty place. A player
  // who has not saved yet has no records, which gives an empty vector and not ten zeros.
  std::vector<int> SavedPlaces() {
    std::vector<int> ids;
    OnServer([&](Player& ann) {
      for (const auto& place : ann.All<SequenceChatStampDataRecord>()) ids.push_back(place.chatStampMstId);
    });
    return ids;
  }
  void OpenFromMenu() {
    Start();
    Tap("footerButtonViewList#5");
    Tap("chatStampButton");
    SeeScreen("ChatStampSetting");
  }
};

TEST_F(StampSetting, ChosenStampsTakeTheFirstFreePlacesAndAreSaved) {
  int room = 0;
  // The guild brings a chat room with it, and its id is kept for reading the messages at the end.
  OnServer([&](Player& ann) {
    Standin::FoundGuild(ann, "Larks");
    room = Standin::ChatRoomsOf(ann).back().roomId;
  });
  OpenFromMenu();
  // The second stamp is tapped twice, as one stamp may take several places: 1, 2, 3, 2. Tapping
  // the second place empties it, and the fourth stamp then goes into that gap and not to the end:
  // 1, 4, 3, 2. The six places left are saved as 0.
  for (const char* stamp :
       {"scroller#0/stampParts#0", "scroller#0/stampParts#1", "scroller#0/stampParts#2", "scroller#0/stampParts#1"})
    Tap(stamp);
  Tap("selectedStampIconList#1");
  Tap("selectedStampIconList#1");  // nothing is left there
  Tap("scroller#0/stampParts#3");
  Tap("saveButton");
  SeeWords("have been saved");
  EXPECT_EQ(SavedPlaces(), std::vector({1, 4, 3, 2, 0, 0, 0, 0, 0, 0}));
  Tap("okBtn");
  PressBack();  // does nothing here
  SeeScreen("ChatStampSetting");
  Tap("resetButton");
  // The stamps 1 to 4 of this row have the ids 7 to 10 and are tapped in turn. Ten taps fill the
  // places, and the eleventh finds none free and changes nothing.
  for (int i = 0; i < 11; i++) Tap("scroller#1/stampParts#" + std::to_string(1 + i % 4));
  Shot("ten");
  Tap("saveButton");
  Tap("okBtn");
  EXPECT_EQ(SavedPlaces(), std::vector({7, 8, 9, 10, 7, 8, 9, 10, 7, 8}));

  // They come first in the chat.
  Tap("footerChatButton");
  Tap("stampButton");
  Shot("chat");
  Tap("stampParts/pageTemplate#0");
  // Reads the room back from the server. The first stamp offered in the chat must be the one in
  // the first place, 7, and what is sent is its replacement text.
  const auto said =
      CallAs<Korvo::GetMessageListRes>("ann", "/api/chat/get_message_list", Korvo::GetMessageListReq{room});
  ASSERT_FALSE(said.messages.empty());
  EXPECT_EQ(said.messages.back().data, ChatStampMstModelRepository::GetByChatStampMstId(7)->replaceMessage);
}

// All pictures once gave way to the empty bubble for a frame.
TEST_F(StampSetting, PicturesStayWhileAnotherStampIsPlaced) {
  Start("ChatStampSetting");
  Tap("scroller#0/stampParts#0");
  // Both pictures must be there before the next stamp is placed; otherwise one that is still
  // loading could not be told from one that was lost.
  See("selectedStampIconList#0/stampIconImage");
  See("scroller#0/stampParts#1/stampIconImage");
  const auto next = ObjectAt("scroller#0/stampParts#1")->GetComponent<ChatStampPartsView>();
  // Calls the handler directly, so the two checks below look at the screen as it is right after
  // the call, with no frame in between. The cast throws if another screen is open.
  dynamic_cast<ChatStampSettingTopController&>(*BaseController::Instance())
      .OnClickChatStampIcon(next->ChatStampModel()->ChatStampMstId(), next);
  EXPECT_TRUE(IsShown("selectedStampIconList#0/stampIconImage"));
  EXPECT_TRUE(IsShown("selectedStampIconList#1/stampIconImage"));
}

TEST_F(StampSetting, AStampThatThePlayerLacksIsExplained) {
  OpenFromMenu();
  Tap("scroller#0/stampParts#4");
  SeePopup("ChatStampDetailPopup");
  SeeText("detailValueText", "From the Wandering Market");  // at any time
  Tap("closeButton");
  SeeThatPlayerCanGoOn();
}

TEST_F(StampSetting, AnExpiredStampIsNotSentAndARefusalBeginsAnew) {
  // Valid for two minutes: long enough to be chosen, and over once the clock has moved on by
  // three. Saving must then stop before anything is booked.
  OnServer([](Player& ann) { ann.All<ChatStampDataListRecord>()[1].validTime = ann.world.Now().AddMinutes(2); });
  OpenFromMenu();
  Tap("scroller#0/stampParts#0");
  Tap("scroller#0/stampParts#1");
  MoveClock(TimeSpan::FromMinutes(3));
  Tap("saveButton");
  SeeWords("has expired");
  EXPECT_TRUE(SavedPlaces().empty());
  Tap("okBtn");
  // Takes the expired stamp out, so that the next attempt gets as far as the server. There the
  // player no longer owns any stamp, and the call is refused.
  Tap("selectedStampIconList#1");
  OnServer([](Player& ann) { ann.All<ChatStampDataListRecord>().clear(); });
  Tap("saveButton");
  SeeWords("could not be saved");
  // Must be taken before the popup is closed, because afterwards the current controller may be the
  // new one. The reference turns empty when the old screen is gone.
  const auto refused = BaseController::Instance();
  Tap("okBtn");
  WaitUntil("it begins anew", [&] { return !refused; });
  SeeScreen("ChatStampSetting");
  SeeThatPlayerCanGoOn();
  Tap("backButton");
  SeeScreen("MainMenu");
}

// The screen then showed ten empty places, and saving put them in the place of the player's own.
TEST_F(StampSetting, PlacesThatDidNotComeAreNotOverwritten) {
  OnServer([](Player& ann) {
    for (int i = 1; i <= 10; i++) {
      // The sequence counts from 1, while the paths of the screen count from 0: the tenth place is
      // selectedStampIconList#9.
      SequenceChatStampDataRecord place;
      place.sequence = i;
      place.chatStampMstId = 3;
      ann.All<SequenceChatStampDataRecord>().push_back(place);
    }
  });
  server.faults.Add({.path = "/api/chat/get_chat_stamp_data_list", .errorCode = 10'001});
  OpenFromMenu();
  Tap("okBtn");
  SeeNoPopup();
  See("saveButton");
  // The button stays in sight but cannot be tapped while the saved places are unknown. Coming in
  // again fetches them, and only then can they be saved.
  EXPECT_FALSE(CanTap("saveButton"));
  Tap("backButton");
  SeeScreen("MainMenu");
  Tap("chatStampButton");
  See("selectedStampIconList#9/stampIconImage");
  Tap("saveButton");
  SeeWords("have been saved");
  // With round brackets this is ten times the number 3; braces would make a vector of the two
  // numbers 10 and 3.
  EXPECT_EQ(SavedPlaces(), std::vector(10, 3));
}

TEST_F(StampSetting, FilterAndOrderAreChosenAndKept) {
  OpenFromMenu();
  Tap("refineButton");
  // Tapped against the order of the buttons, so that the rows can show that the order of choosing
  // counts.
  Tap("filterTypes/buttons#2");
  Tap("filterTypes/buttons#0");
  Shot("filter");
  Tap("okButton");
  SeeNoPopup();
  See("refineButtonToggle");
  const auto firstOf = [this](const std::string& row) {
    return ObjectAt(row + "/stampParts#0")->GetComponent<ChatStampPartsView>()->ChatStampModel()->ChatStampMstId();
  };
  EXPECT_EQ(firstOf("scroller#0"), 11);  // the group that was chosen first
  Tap("sortingButton");
  Tap("sortingButtonList/buttons#1");
  Tap("orders/buttons#1");
  Shot("order");
  Tap("okButton");
  SeeNoPopup();
  SeeText("sortingButton", "Character｜▼");
  EXPECT_EQ(firstOf("scroller#1"), 1);
  Tap("refineButton");
  Tap("resetButton");
  Tap("okButton");
  SeeNo("refineButtonToggle");
}

TEST_F(StampSetting, AFailedCallLeavesThePlayerAWay) {
  // The closure holds a whole visit, from its start to closing the answer, so each round can begin
  // afresh. Only calls below /api/chat/ are made to fail.
  FailEachCall(
      [&] {
        Start("ChatStampSetting");
        Tap("scroller#0/stampParts#0");
        Tap("saveButton");
        Tap("okBtn");
      },
      "/api/chat/*");
}

TEST(StampOrder, EqualStampsStandByTheirIds) {
  // The three stamps share a day (3 and 1) or a group (3 and 2), so either way of sorting leaves a
  // tie.
  ChatStampSettingTopController::Stamps stamps;
  for (const auto& [id, group, day] : {std::tuple(3, 1, 2), {1, 2, 2}, {2, 1, 5}}) {
    Data::Mst::ChatStampMstRecord master;
    master.chatStampMstId = id;
    master.filterType = group;
    master.createdTime = DateTime(2026, 1, day);
    stamps.push_back({Model::Chat::ChatStampMstModel(MakePtr<Data::Mst::ChatStampMstRecord>(master)), {}});
  }
  // Type 0 sorts by the day and type 1 by the group, and order 1 turns them round. Ties go by the
  // lower id in both directions: by day, falling, gives 2, 1, 3. Type 2 keeps the order the stamps
  // came in, whichever way is asked for.
  const struct {
    int order, type;
    std::vector<int> ids;
  } cases[] = {{0, 0, {1, 3, 2}}, {1, 0, {2, 1, 3}}, {0, 1, {2, 3, 1}},
               {1, 1, {1, 2, 3}}, {0, 2, {3, 1, 2}}, {1, 2, {3, 1, 2}}};
  for (const auto& [order, type, ids] : cases) {
    std::vector<int> found;
    for (const auto& stamp : ChatStampSettingTopController::SortStamps(stamps, order, type))
      found.push_back(stamp.ChatStampMstId());
    EXPECT_EQ(found, ids) << order << " " << type;
  }
}

}  // namespace Play
