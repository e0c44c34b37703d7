/*
 * Plays the talk events from the selection screen to the end of a talk and checks what they cost
 * in tickets and when they bring a title. Open and Attend lead into a talk, Choose taps on to its
 * choices and answers them, and Finish taps until the selection is back, so they are called in
 * that order. Two tests register talk rows of their own in the local database and open the talk
 * scene directly, to reach jumps and motions under known values. Others ask the server without a
 * screen.
 */
#include "common/data/Rdb.h"
#include "engine/ui/Input.h"
#include "game/controller/common/BaseController.h"
#include "game/data/mst/TalkMstRecords.h"
#include "game/event_handler/chara_talk_event/CharaTalkEventInitialData.h"
#include "game/event_handler/chara_talk_event/CharaTalkEventSelectInitialData.h"
#include "game/net/chara_talk_event/CharaTalkEventApi.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/ApiError.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using namespace Net::Http::CharaTalkEvent;

struct TalkEvents : PlayFixture {
  static constexpr int ticket = 840;
  TalkEvents() { frameLength = 0.1; }

  void Open(int page = 0) {
    Start("CharaTalkEventSelect", CharaTalkEventSelectInitialData{page});
    SeePopup("CharaTalkEventTutorialPopup");
    Tap("closeButton");
  }
  // Pages count from 0 but levels from 1: Attend(1, 3) taps "selectPartsViewList1/levelButtons2".
  // The tap on enoughTicket then confirms the cost.
  void Attend(int page, int level) {
    Tap("selectPartsViewList" + std::to_string(page) + "/levelButtons" + std::to_string(level - 1));
    Tap("enoughTicket");
    SeeScreen("CharaTalkEvent");
  }
  // A tap in every frame.
  void TapUntil(const std::string& what, const std::function<bool()>& condition) {
    // The condition is tested before the tap, so no further tap falls once it holds.
    WaitUntil(what, [&] {
      if (condition()) return true;
      if (CanTap("moveNextButton")) Input::Tap("moveNextButton");
      return false;
    });
  }
  // The two taps on moveNextButton come while the choices are open and must not skip them; the
  // answer can still be given afterwards.
  void Choose(const std::string& button) {
    TapUntil("the choices", [] { return IsShown("button01"); });
    Tap("moveNextButton");
    Tap("moveNextButton");
    Tap(button);
  }
  void Finish() {
    TapUntil("the selection", [] { return CurrentScreen() == "CharaTalkEventSelect"; });
  }
  // Returns the title won, or 0 for none. A refusal by the server arrives as a thrown ApiError.
  int Participate(int character, int level) {
    return CallAs<CharaTalkEventParticipateRes>(uuid, CharaTalkEventApi::CharaTalkEventParticipateUrl,
                                                CharaTalkEventParticipateReq{character, level})
        .userTitleMstId;
  }
};

// The tickets go from 12 to 11 with level 1, and levels 2 and 3 take five more between them, which
// leaves 6. The title comes with the third talk.
TEST_F(TalkEvents, ThreeMeetingsCostTheirTicketsAndBringTheTitle) {
  Open(1);
  SeeText("userTicketNumText", "12");
  Attend(1, 1);
  Choose("button01");
  SeeWords("Just so.");
  Tap("logButtonObj");
  SeeWords("Keeping promises.");
  Tap("logCloseButton");
  Finish();
  SeeText("userTicketNumText", "11");

  Attend(1, 2);
  Choose("button02");
  SeeWords("Kindly keep your hands");
  Finish();
  Attend(1, 3);
  Choose("button01");
  TapUntil("the title", [] { return IsShown("getTitleEff"); });
  See("touchEff");
  Shot("title");
  Finish();
  SeeText("userTicketNumText", "6");
  SeeThatPlayerCanGoOn();
  PressBack();
  SeeScreen("QuestEventTop");
}

TEST_F(TalkEvents, TheTicketsLeadFromTheItemListToATalk) {
  // With the other items gone, the first row of the list is certain to be the ticket.
  OnServer(
      [](Player& ann) { std::erase_if(Standin::ItemsOf(ann), [](auto& item) { return item.itemMstId != ticket; }); });
  Start("ItemList");
  Tap("listScroller#0/itemTransitionButtonObj");
  SeePopup("CharaTalkEventTutorialPopup");
  PressBack();
  Attend(0, 1);
  // Back must not leave a running talk: its choices are still reached afterwards, and one ticket
  // is gone in the end.
  PressBack();
  Choose("button02");
  Finish();
  SeeThatPlayerCanGoOn();
  BaseController::Instance()->OnTransitionSceneStart("ItemList");
  SeeText("listScroller#0/itemCountText", "11");
}

TEST_F(TalkEvents, ATalkWithASecondFigureAndJumpsBackEnds) {
  Start("MainMenu");
  std::vector<Data::Mst::TalkEventStoryMstRecord> rows(6);
  for (int number = 1; auto& row : rows) {
    row.talkEventStoryMstId = 7100 + number;
    row.talkNo = number;
    row.characterUniqueId = row.speakCharaId = 7;
    row.level = row.nextTalkNo1 = row.nextTalkNo2 = 1;
    row.text = fmt::format("Line {}", number);
    // The number goes up here, in its last use, so the id, the talkNo and the text above share one
    // value.
    row.effectNo = 80 + number++;
    row.speed = row.emotionNo = row.charaStartPosId = 40;  // none of the lists is that long
  }
  rows[4].isSelection = true;
  rows[4].choice1 = rows[4].choice2 = "Again";
  Rdb::Instance().RegistrationDataAtLocalDB(rows);
  BaseController::Instance()->OnTransitionSceneStart(
      "CharaTalkEvent", Controller::CharaTalkEvent::CharaTalkEventInitialData{.uniqueCharaId = 7, .level = 1});
  SeeWords("Line 1");
  const Transform& brother = ObjectAt("zeravaBroObj")->GetTransform();
  Choose("button02");
  Pass(1);
  SeeWords("Line 5");
  Tap("moveNextButton");
  SeeWords("Line 6");
  EXPECT_GT(brother.AnchoredPosition().x, 700);
  Finish();
}

// The first row brings the figure near in three seconds, and is tapped away before.
TEST_F(TalkEvents, AFigureStandsAsItsLastRowSays) {
  Start("MainMenu");
  std::vector<Data::Mst::TalkEventStoryMstRecord> rows(2);
  for (int number = 1; auto& row : rows) {
    row.talkEventStoryMstId = 7200 + number;
    row.talkNo = number++;
    row.characterUniqueId = row.speakCharaId = 2;
    row.level = 9;
    row.text = "Hm.";
  }
  rows[0].reactionNo = 1;
  rows[0].speed = 6;
  rows[1].reactionNo = 3;
  rows[1].speed = 1;
  Rdb::Instance().RegistrationDataAtLocalDB(rows);
  BaseController::Instance()->OnTransitionSceneStart(
      "CharaTalkEvent", Controller::CharaTalkEvent::CharaTalkEventInitialData{.uniqueCharaId = 2, .level = 9});
  SeeWords("Hm.");
  Tap("moveNextButton");
  // Longer than the three seconds of the first motion. Were that still running, it would have
  // changed the scale by now; the second row's 1 has to stand.
  Pass(4);
  EXPECT_EQ(ObjectAt("charaObj")->GetTransform().Scale().x, 1);
}

TEST_F(TalkEvents, WithoutTicketsNoTalkBegins) {
  OnServer([](Player& ann) { Standin::TakeItem(ann, ticket, 12); });
  Open();
  Drag("selectCharacterScrollSnapSelector", {-500, 0});
  Tap("selectPartsViewList1/levelButtons0");
  SeeWords("Casimir?");
  // No tickets less the price of one gives -1.
  SeeText("afterTicketNum", "-1");
  EXPECT_FALSE(CanTap("enoughTicket"));
}

TEST_F(TalkEvents, TheServerRefusesWhatIsNotOpenAndGivesATitleOnce) {
  OnServer([](Player& ann) { Standin::CountOf(ann, ticket); });
  EXPECT_THROW(Participate(2, 2), Standin::ApiError);
  EXPECT_THROW(Participate(1, 1), Standin::ApiError);
  // Paying for levels 1 to 3 takes the count from 12 to 6, and title 182 comes with the first
  // hearing of level 3. Hearing it again returns 0 and costs nothing.
  for (const auto [level, title] : {std::pair{1, 0}, {2, 0}, {3, 182}, {3, 0}, {3, 0}})
    EXPECT_EQ(Participate(2, level), title);
  OnServer([](Player& ann) {
    EXPECT_EQ(Standin::CountOf(ann, ticket), 6) << "what was heard costs nothing more";
    Standin::TakeItem(ann, ticket, 6);
  });
  EXPECT_THROW(Participate(4, 1), Standin::ApiError);
}

TEST_F(TalkEvents, ThePlayerGoesOnAfterEachFailure) {
  FailEachCall(
      [&] {
        Open();
        Attend(0, 1);
      },
      "/api/talk_event/*");
}

}  // namespace Play
