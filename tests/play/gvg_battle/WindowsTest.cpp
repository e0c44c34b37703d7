/*
 * Walks a player through the windows of a guild battle, live and as a replay, by tapping named
 * objects and waiting for what the screen then shows. Server state is written with OnServer, and a
 * walk waits until the client's model agrees before it goes on. GuildWindowsWalk::Enter prepares
 * the player and then starts the game. GuildReplayWalk::Open first carries a battle past its end
 * and then watches it; leaps in time replace the screen, so it is fetched anew through Screen().
 */
#include "engine/core/Time.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Input.h"
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/unseen/DebugCanvasView.h"
#include "game/view/gvg_battle/replay/GvgReplayControls.h"
#include "standin/guild_battle/Rooms.h"
#include "tests/play/gvg_battle/GuildBattleFixture.h"

namespace Play {

using Controller::GvgBattle::Members;

// What a player reads and chooses during a guild battle.
struct GuildWindowsWalk : GuildBattleFixture {
  using GuildBattleFixture::GuildBattleFixture;

  // The tutorial flag and the second deck are set before Start, so the client meets them from the
  // beginning. Seconds count from the start of the battle: -100 has to end in state Eve, 120 in
  // Field.
  void Enter(double second, Place place = Place::current()) {
    OnServer([](Player& ann) {
      Standin::MiniTutorialsOf(ann).t32 = true;
      AddSecondDeck(ann);
    });
    Start();
    GoTo(second);
    Tap("headerGvgButton", place);
    SeeState(second < 0 ? "Eve" : "Field", place);
    Pass(3);
  }
  // Returns once the client's own member shows the new SP; a tap right after the server's write
  // could still be judged by the old number.
  void SetSp(int sp) {
    OnServer([sp](Player& ann) {
      auto& battle = Standin::GuildBattle::BattleOf(ann);
      Standin::GuildBattle::FighterIn(battle, ann).gvgSp = sp;
    });
    WaitUntil("the SP", [sp] { return Members::FindOwn()->gvgSp == sp; });
  }
  static bool IsLogShown() { return IsShown("battleLogWindow/pagerCountText"); }
};

TEST_F(GuildWindowsWalk, AnotherSetAndAnotherRowAreTaken) {
  Enter(-100);
  const auto own = Members::FindOwn();
  const int firstDeck = own->deckId;
  SetSp(10);
  Tap("menuButton");
  Tap("deckChangeButton");
  SeePopup("DeckChangeListPopup");
  Tap("content#0/selectButton");  // is in use
  Tap("content#1/selectButton");
  SeeWords("Not enough SP");
  Shot("refused");
  EXPECT_FALSE(CanTap("OkOnButton"));
  Tap("closeButton");
  SetSp(300);
  Tap("deckChangeButton");
  Tap("content#1/selectButton");
  SeeWords("No SP will be used");
  Shot("offered");
  Tap("OkOnButton");
  SeeNoPopup();
  // own is read again while waiting, so it sees the deck change. The second condition fails the
  // walk if the player had the second deck from the start.
  WaitUntil("the other set", [&] { return own->deckId == secondDeck && firstDeck != secondDeck; });

  const bool wasFront = own.IsFront();
  Tap("partySequenceChangeButton");
  SeePopup("PartySequenceChangePopup");
  SeeText("necessarySpValueText", "0");
  Shot("rows");
  Tap("memberInfoContent#0/changeButton");
  SeeNoPopup();
  WaitUntil("the other row", [&] { return own.IsFront() != wasFront; });
  Tap("menuButton");
  Pass(3);
  Shot("the other row");
}

TEST_F(GuildWindowsWalk, AnotherSetAndAnotherRowCostSpOnceTheBattleHasBegun) {
  patience = 60;
  Enter(-60);
  Tap("menuButton");
  Tap("deckChangeButton");
  Tap("content#1/selectButton");
  SeeWords("No SP will be used");
  // The popup stays open across the start, some 57 seconds away after Enter's pause. The row that
  // was free must now ask 60SP without being chosen again.
  SeeState("Field");
  SeeWords("60SP");
  Shot("after the start");
  EXPECT_TRUE(CanTap("OkOnButton"));
  Tap("closeButton");
  Tap("partySequenceChangeButton");
  SeeText("necessarySpValueText", "40");
  EXPECT_TRUE(CanTap("memberInfoContent#0/changeButton"));
  SetSp(10);
  EXPECT_FALSE(CanTap("memberInfoContent#0/changeButton"));
  Pass(1);
  Shot("too dear");
}

TEST_F(GuildWindowsWalk, TheLogIsReadByTabsAndPages) {
  Enter(120);
  Tap("menuButton");
  Tap("battleLogButton");
  SeeWords("1 / ");
  Shot("log");
  Tap("lastButton");
  SeeNo("lastButton");
  Tap("prevButton");
  Tap("firstButton");
  SeeNo("prevButton");
  for (int tab = 1; tab < 5; tab++) {
    Tap("tapButton#" + std::to_string(tab));
    Shot("tab " + std::to_string(tab));
  }
  TapAndGoOn("battleLogWindow/closeButton");
  // The history is handed over right after the closing tap, with no Pass between. The log must
  // still be there a second later, so a closing under way may not take it along.
  Screen()->OnGetBattleHistoryWithType(EventHandler::GvgBattle::HistoryType::All, 0);
  Pass(1);
  EXPECT_TRUE(IsLogShown());
  Tap("battleLogWindow/closeButton");
  Pass(0.5);
  EXPECT_FALSE(IsLogShown());

  Tap("ownGuildListButton");
  SeePopup("GuildMemberListPopup");
  Shot("own guild");
  Tap("rowTabs#1");
  Shot("back row");
  PressBack();
  Tap("enemyGuildListButton");
  Shot("enemies");
  PressBack();
  SeeNoPopup();
}

TEST_F(GuildWindowsWalk, AnOfficerReadsOfCardsAndGodsCallsTheGuildAndLeaves) {
  OnServer([](Player& ann) {
    for (auto& member : Standin::FindGuild(ann.world, ownGuild)->members)
      if (member.userId == ann.account.userId) member.guildRoleMstId = Varek::guildSubMasterRole;
  });
  Enter(5);
  bool wasExplained = false;
  // Hold lasts 1.5 seconds, so the look at the description is scheduled beforehand for 1.2, while
  // the finger is still down. The flag is captured by reference and read once Hold has returned.
  Screen()->Invoke("Look", 1.2f, [&] {
    wasExplained = IsShown("skillDescription");
    Shot("card");
  });
  Hold("deckCardGroup#1", 1.5);
  EXPECT_TRUE(wasExplained);
  Tap("menuButton");
  Tap("ultimateArtInfoButton");
  Pass(1);
  Shot("gods");
  PressBack();
  SeeNoPopup();
  Tap("notifyToGuildMemberButton");
  SeePopup("CommonOKPopup");
  Shot("called");
  Tap("okBtn");
  EXPECT_FALSE(CanTap("notifyToGuildMemberButton"));
  Tap("homeButton");
  Pass(1);
  Shot("leaving");
  SeeThatPlayerCanGoOn();
}

// "Tap for the results" stood across the chat, the log and popups below the top one stayed, and a film went on.
TEST_F(GuildWindowsWalk, NothingCoversTheResult) {
  Enter(160);
  Tap("menuButton");
  Screen()->uiManager->BattleChatTop()->OpenChatField();
  Screen()->OnGetBattleHistoryWithType(EventHandler::GvgBattle::HistoryType::All, 0);
  Pass(2);
  // Back closes one layer at a time, the log before the chat. The third press must leave no window
  // open and still keep the player in the battle.
  PressBack();
  EXPECT_FALSE(IsLogShown());
  PressBack();
  EXPECT_FALSE(Screen()->uiManager->BattleChatTop()->IsOpen());
  PressBack();
  Pass(1);
  SeeScreen("GvgBattleControllerVer2");
  EXPECT_FALSE(Screen()->uiManager->IsOpenAnyWindow());
  Screen()->uiManager->BattleChatTop()->OpenChatField();
  Screen()->OnGetBattleHistoryWithType(EventHandler::GvgBattle::HistoryType::All, 0);
  Screen()->OnShowErrorPopup(BriscResError{.reason = "First"});
  Screen()->OnShowErrorPopup(BriscResError{.reason = "Second"});
  Screen()->uiManager->TestSinmaMovie(10'001);
  Pass(4);
  // Shows that the film runs before the end; without this the SeeNo below would pass even if no
  // film had begun.
  See("scenery/skeletonAnimation");
  WaitUntil("the end", [] { return Screen()->IsBattleEnd(); });
  Pass(1);
  Shot("end");
  SeeNoPopup();
  SeeNo("scenery/skeletonAnimation");
  EXPECT_FALSE(IsLogShown());
  EXPECT_FALSE(Screen()->uiManager->BattleChatTop()->IsOpen());
}

// The form for a log that is there already.
TEST_F(GuildWindowsWalk, AWholeLogHasTenRowsAPage) {
  Enter(20);
  Net::Http::GvgBattle::GvgBattleGetBattleHistoryRes log;
  // 25 entries at ten a page make three pages: 1 to 10, 11 to 20 and 21 to 25. The order given
  // here is kept, so the last page holds Deed 21.
  for (int i = 1; i <= 25; i++)
    log.history.push_back({.isOwnGuild = i % 2,
                           .userId = Members::FindOwn()->userId,
                           .readableText = "Deed " + std::to_string(i),
                           .actTime = match.startTime});
  Screen()->OnShowPopup("GvgBattleLogPopup", log);
  SeeWords("1 / 3");
  Tap("lastButton");
  SeeWords("Deed 21");
  Tap("prevButton");
  Tap("firstButton");
  SeeWords("Deed 1");
  Tap("nextButton");
  SeeWords("2 / 3");
}

TEST_F(GuildWindowsWalk, WithoutAnAnswerThePlayerCanGoOn) {
  FailEachCall(
      [this] {
        Enter(-100);
        Tap("menuButton");
        Tap("deckChangeButton");
        Tap("closeButton");
        Tap("partySequenceChangeButton");
        Tap("closeButton");
      },
      "/api/gvg/get_*_list");
  FailEachCall(
      [this] {
        Enter(-100);
        Tap("menuButton");
        Tap("battleLogButton");
        Tap("battleLogWindow/closeButton");
      },
      "/api/gvg/get_battle_history");
}

TEST_F(GuildWindowsWalk, TheDevelopersPanelAsksTheServer) {
  Enter(20);
  SetSp(0);
  SceneObject::Create("debug", &Screen()->uiManager->GetObject())->AddComponent<View::GvgBattle::DebugCanvasView>();
  Pass(0.1);
  Tap("debug/menuButton");
  Shot("panel");
  Tap("DebugButtonPanel#5");
  WaitUntil("full SP", [] { return Members::FindOwn()->gvgSp > 500; });
}

// --- A replay, of a battle of twenty minutes and on a tall screen

struct GuildReplayWalk : GuildWindowsWalk {
  GuildReplayWalk() : GuildWindowsWalk(20) {}

  // The handler is added before Start, or Login could load without the screen being resized. The
  // two kills leave sieges in the record, and 1500 seconds lies past the 1200 of a battle of
  // twenty minutes, so there is a finished battle to watch.
  void Open() {
    SceneManager::SceneLoaded().Add([](const std::string& scene) {
      if (scene == "Login")
        RenderDevice::Open({.kind = RenderDevice::Current().GetKind(), .width = 750, .height = 1624});
    });
    Start();
    for (const int second : {300, 700}) {  // two sieges, whoever the opponent is
      GoTo(second);
      OnServer([](Player& ann) {
        using namespace Standin::GuildBattle;
        Perform(ann, CommandType::Debug, {static_cast<int>(DebugDeed::KillEnemyFront)});
      });
    }
    GoTo(1500);
    Watch(GvgPlayType::OwnReplay);
    WaitUntil("the battle is shown", [] { return State() == "Field" && Screen()->uiManager->replayBar->isAllowSeek; });
    Pass(3);
  }
  // former is taken before the leap and turns false once the old screen is destroyed, so the old
  // bar can't pass for the new one. Screen and uiManager are tested first, as they may be null
  // while the scene is rebuilt.
  void SeeReopening(const std::function<void()>& leap, Place place = Place::current()) {
    const auto former = Screen();
    leap();
    WaitUntil(
        "seeking is possible again",
        [&] { return !former && Screen() && Screen()->uiManager && Screen()->uiManager->replayBar->isAllowSeek; },
        place);
  }
  void SeeLeap(const std::function<void()>& leap, TimeSpan to, Place place = Place::current()) {
    SeeReopening(leap, place);
    // The replay runs on while the screen comes back, so the clock may stand from 3 seconds before
    // the aim to 13 after it. A leap to 600 that reads 607 gives 7 and passes; 614 fails.
    const double gone = (Screen()->nowGvgReplayTime - Screen()->FirstReplayTime() - to).TotalSeconds();
    EXPECT_NEAR(gone, 5, 8) << "at line " << place.line();
    Pass(2);
  }
};

// The header's buttons are there before the battle is known.
TEST_F(GuildReplayWalk, MembersAreListedOnceTheyAreKnown) {
  Open();
  Screen()->OnShowGuildMemberList(0, true);
  Pass(0.5);
  SeeNoPopup();
  Tap("ownGuildListButton");
  SeePopup("GuildMemberListPopup");
}

TEST_F(GuildReplayWalk, TheBarLeadsEverywhere) {
  Open();
  Shot("replay");
  Tap("replayPauseImage");
  EXPECT_EQ(Engine::Time::Scale(), 0);
  const std::string time = TextOf("elapsedTimeText");
  Pass(3);
  SeeText("elapsedTimeText", time);
  Shot("paused");

  Tap("battleLogButton");  // holds nothing of what is still to come
  Pass(1);
  Shot("log");
  SeeWords("1 / 1");
  Tap("battleLogWindow/closeButton");
  Tap("guildInfoButton");
  SeePopup("ReplayDualGuildMemberListPopup");
  Shot("own guild");
  Tap("guildTabs#1");
  Shot("opponent");
  Tap("closeButton");
  Tap("showTargetOpenButton");
  Tap("ownGuildToggle");
  PressBack();
  See("showTargetCloseButton");  // the lines are drawn now

  const double length = (Screen()->uiManager->gvgTimeLimit - Screen()->FirstReplayTime()).TotalSeconds();
  // The drag is reckoned from the middle of a bar 662 wide: 160 to the right is 0.5 + 0.242 =
  // 0.742 of the length, or about 890 seconds of 1200. The leap also has to end the pause.
  SeeLeap([this] { Drag("seekSlider", {160, 0}); }, TimeSpan::FromSeconds(length * (0.5 + 160.0 / 662)));
  EXPECT_EQ(Engine::Time::Scale(), 1);
  Shot("after the drag");
  for (const char* kind : {"showArtChapterButton", "showSiegeChapterButton", "showTimeChapterButton"}) {
    Tap(kind);
    Shot(kind);
    SeeNo(kind);
  }
  for (const char* kind : {"showArtChapterButton", "showSiegeChapterButton"}) {
    Tap(kind);
    const std::string path = "chapterPartsRectTransform#1";  // of either guild
    // The chapter's time and side are read before the tap, because the leap destroys this screen
    // and the mark with it.
    const auto mark = ObjectAt(path)->GetComponent<View::GvgBattle::GvgReplayChapterLine>();
    const TimeSpan chapter = mark->Chapter().time - Screen()->FirstReplayTime();
    SeeLeap([&] { Tap(path + (mark->IsBelow() ? "/lowerButton" : "/upperButton")); }, chapter);
    Shot(std::string("after ") + kind);
  }
  Tap("showTimeChapterButton");
  // 331 is half of 662, the right end. The aim of 0.99 is 1188 seconds of 1200, so the very end is
  // 12 later and still within SeeLeap's 13.
  SeeLeap([this] { Drag("seekSlider", {331, 0}); }, TimeSpan::FromSeconds(length * 0.99));
  Pass(15);
  Shot("end");
  SeeLeap([this] { Tap("chapterPartsRectTransform#2/upperButton"); }, TimeSpan(0, 10, 0));
  Shot("ten minutes left");
  Tap("exitButton");
  SeePopup("CommonQuestionPopup");
  Tap("okBtn");
  SeeScreen("Mypage");
  SeeThatPlayerCanGoOn();
}

}  // namespace Play
