#include <gmock/gmock.h>

#include "engine/core/scene/DeveloperScenes.h"
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "game/controller/character_board/CharacterBoardController.h"
#include "standin/card/CharacterBoards.h"
#include "standin/card/Decks.h"
#include "standin/player/Deeds.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using namespace Standin;
using View::CharacterBoard::CharacterBoardMainView;
using View::CharacterBoard::CharacterboardPinchZoom;

// On Maren's first tree: 1 and 2 lead down; 3, 4 and 5 lie below, 7 offers three souls, 8 is a gate, 9 a trial.
struct CharacterBoardWalk : PlayFixture {
  // A node's id is road plus its place, so place 7 is node 1107 on the server and node7 on the
  // screen.
  static constexpr int tree = 11, road = 1100;

  void OpenBoard(int character = 1) {
    Start("CharacterBoard", CharacterBoardInitialData{character});
    NameNodes();
  }
  // By their places on the tree, for Tap.
  void NameNodes() {
    // Looks at the trees 11 and 12. A tree the view doesn't hold is passed over, so this also
    // works when another character's board is open.
    const auto view = SceneObject::FindFirst<CharacterBoardMainView>();
    for (int id = tree; id <= tree + 1; id++)
      if (const auto* shown = view->GetTreeViewData(id))
        for (const auto& node : shown->nodeViews)
          node->GetObject().SetName(fmt::format("node{}", node->NodeMstId() - road));
  }
  // Writes the records directly, without cost or checks. Call it before the board is opened, so
  // that the board starts from them.
  void Opened(std::initializer_list<int> places) {
    OnServer([&](Player& player) {
      for (const int place : places) player.All<OpenedNode>().push_back({road + place});
    });
  }
  // A second okButton is tapped if there still is one after the first, so releases with one and
  // with two confirmations both end without a popup. The node must be free to open, or the first
  // okButton is missing.
  void Release(int place) {
    Tap(fmt::format("node{}", place));
    SeePopup("CharacterBoardNodePopup");
    TapAndGoOn("okButton");
    if (CanTap("okButton")) TapAndGoOn("okButton");
    SeeNoPopup();
  }
  int Count(int item) {
    int count = 0;
    OnServer([&](Player& player) { count = CountOf(player, item); });
    return count;
  }
};

TEST_F(CharacterBoardWalk, SoulsAreReleasedFromTheHomeScreenOnAndMakeTheDeckStronger) {
  int power = 0;
  // The power before any release, to be compared with the server's own sum at the end.
  OnServer([&](Player& player) { power = ReadDeck(player, MainDeckOf(player).deckDataId).totals.totalPower; });
  Start();
  Tap("footerButtonViewList#3");
  SeeScreen("MergeMenu");
  Tap("characterBoardMenu/button");
  SeeScreen("CharacterBoard");
  NameNodes();
  SeeText("nodeCountValueText", "15");
  const auto height = [](const char* node) { return Input::PlaceOf(node).value().y; };
  Drag("Viewport", {0, 550});
  // The place is taken after the drag and compared exactly, a second after the popup is closed, so
  // even a slow scroll back would be noticed.
  const float before = height("node3");
  Tap("node3");  // nothing leads there yet
  SeeText("descriptionParts/titleText", "Thick Boots");
  SeeNo("okButton");
  Tap("cancelButton");
  Pass(1);
  EXPECT_EQ(height("node3"), before) << "the board stays where the player looks";
  for (const int place : {1, 2, 3}) Release(place);
  Pass(0.5);
  EXPECT_FALSE(IsShown("loadingCircleObj")) << "it covers the soul that is being released";
  // Three of 15 places are used. The three releases cost 2, 3 and 4 of item 307, which leaves 51
  // of 60, and the 40 shown as total power must also be what the deck gained on the server.
  SeeText("nodeCountValueText", "12");
  SeeText("totalPowerParts/valueText", "40");
  EXPECT_EQ(Count(307), 60 - 2 - 3 - 4);
  Shot("released");
  OnServer([&](Player& player) {
    EXPECT_EQ(ReadDeck(player, MainDeckOf(player).deckDataId).totals.totalPower, power + 40);
  });
  Tap("backButton");
  SeeScreen("MergeMenu");
}

TEST_F(CharacterBoardWalk, ASoulIsChosenAndChangedForCrystals) {
  Opened({1, 2, 3});
  // Brings the total to exactly 70, whatever the player started with.
  OnServer([](Player& player) { ChangeGems(player, 70 - GemsOf(player).Total(), "Test"); });
  OpenBoard();
  Tap("node7");
  SeeText("descriptionParts/titleText", "Steady Pole");
  Tap("skillSelectButtonContent#2");
  SeeText("descriptionParts/titleText", "Thick Boots");
  Shot("choice");
  Tap("okButton");
  SeeNoPopup();
  SeeText("node7/statusText", "Thick Boots");

  Tap("node7");
  SeeNo("okButton");  // until another one is chosen
  Tap("skillSelectButtonContent#0");
  Tap("okButton");
  SeePopup("CharacterBoardStonePopup");
  // The first choice took no crystals, so 70 are still there; a change costs 50 and leaves 20.
  SeeText("crystalAmount", "70 | 20");
  Shot("price");
  Tap("okButton");
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeeText("node7/statusText", "Steady Pole");

  Tap("node7");
  Tap("skillSelectButtonContent#1");
  Tap("okButton");
  // The 20 that are left don't cover another 50. Cancelling must leave them untouched, which is
  // checked on the server.
  SeeText("crystalAmount", "20");
  SeeWords("Not enough Magic Crystals");
  Shot("poor");
  Tap("cancelButton");
  OnServer([](Player& player) { EXPECT_EQ(GemsOf(player).Total(), 20); });
}

TEST_F(CharacterBoardWalk, GatesTrialsAndSealsAreInTheWay) {
  Opened({1, 2, 4, 5});
  OpenBoard();
  Tap("node8");
  SeeText("descriptionParts/titleText", "Gate of Atonement");
  Shot("gate");
  Tap("okButton");
  SeeNoPopup();
  // Four opened nodes leave 11 of 15, and the gate doesn't change that.
  SeeText("nodeCountValueText", "11");  // it takes no place
  EXPECT_EQ(Count(306), 1);
  Tap("node9");
  SeeWords("at level 20");
  SeeWords("Done: 16 / 20");
  Shot("trial");
  Tap("cancelButton");
  Tap("backButton");
  SeeScreen("Mypage");
  // The level and the new row are set while the board is closed, so the next visit has to pick
  // them up. Node 14 names no ability, and a tap on it gives a message instead of the usual popup.
  OnServer([](Player& player) { FindJob(player, 1)->level = 20; });
  Rdb::Instance().RegistrationDataAtLocalDB(
      Data::CharacterBoard::CharacterBoardNodeMstRecord{.characterBoardNodeMstId = road + 14,
                                                        .parentNodeMstId = road + 10,
                                                        .characterBoardTreeMstId = tree,
                                                        .nodePositionX = 4,
                                                        .nodePositionY = 4});
  Tap("footerButtonViewList#3");
  Tap("characterBoardMenu/button");
  SeeScreen("CharacterBoard");
  // The board was built again on the way back, so its nodes need their names again.
  NameNodes();
  Tap("node14");
  SeeWords("Coming Soon");
  Tap("okBtn");
  Tap("node9");  // the lock goes
  Pass(1);
  EXPECT_FALSE(CanTap("node8"));  // of an open gate nothing is left
  Shot("unlocked");
  Release(9);
  SeeText("nodeCountValueText", "10");
}

TEST_F(CharacterBoardWalk, BehindATrialASoulIsChosenForGood) {
  Opened({1, 2, 4, 8, 12, 18});
  // Meets the condition of node 21 beforehand, so the first tap removes the lock and the second
  // opens the choice.
  OnServer([](Player& player) { CountDeed(player, Deed::cleaningCount, 0, 3); });
  OpenBoard();
  SeeNo("node21/statusText");
  Tap("node21");  // the lock goes
  Pass(1);
  Tap("node21");
  Tap("skillSelectButtonContent#1");
  Tap("okButton");
  SeeNoPopup();
  SeeText("node21/statusText", "Clear Voice II");
  Shot("behind the trial");
  Tap("node21");
  Tap("skillSelectButtonContent#0");
  // Unlike node 7, this one can't be changed: another ability can be looked at, but there is no
  // button to take it.
  SeeNo("okButton");
  Shot("acquired");
}

TEST_F(CharacterBoardWalk, TheLimitIsRaisedByAnItemAndByAnotherJob) {
  EarlierRun([this] {
    OnServer([](Player& player) {
      // Sixteen nodes are open, but the gate at place 8 takes no place, so 15 are used and 0
      // remain.
      for (int place = 1; place <= 16; place++) player.All<OpenedNode>().push_back({road + place});
    });
    OpenBoard();
    SeeText("nodeCountValueText", "0");
    Tap("node18");
    Tap("okButton");
    SeeWords("You can't release any more Sealed Souls");
    Tap("okBtn");
    Tap("addOpenNodeLimitNumButton");
    Shot("bookmark");
    Tap("okButton");
    SeeWords("You can now release");
    Tap("okBtn");
    // The item adds 5 to the limit. Releasing 18 leaves 4, and the job given afterwards adds 10,
    // which makes the 14 seen in the next run.
    SeeText("nodeCountValueText", "5");
    EXPECT_EQ(Count(305), 1);
    Release(18);
    SeeText("nodeCountValueText", "4");
    OnServer([](Player& player) { GiveJob(player, 8); });
  });
  Start("CharacterBoard");
  See("effectQuestNewEffectCloseButton");
  Shot("more");
  Tap("effectQuestNewEffectCloseButton");
  WaitUntil("it has gone", [] { return !IsShown("effectQuestNewEffectCloseButton"); });
  Pass(3);
  SeeText("nodeCountValueText", "14");
}

TEST_F(CharacterBoardWalk, TwoFingersShowMoreOfTheBoard) {
  OpenBoard();
  const auto zoom = SceneObject::FindFirst<CharacterboardPinchZoom>();
  const Vector2 screen = Screen::Size();
  Vector2 left{0.1f * screen.x, 0.3f * screen.y}, right{0.9f * screen.x, left.y};
  // Goes down in steps of 10 until both points, at a tenth and nine tenths of the width, lie on
  // the viewport, or the screen ends.
  while (left.y < screen.y && !(zoom->IsPointerOnViewport(left) && zoom->IsPointerOnViewport(right)))
    right.y = left.y += 10;
  const auto touch = [&](PointerPhase phase, float nearer = 0) {
    // The events count the height from the opposite edge, hence screen.y - left.y. Each finger
    // moves inwards by nearer, so 0.3 of the width on both sides takes them from 0.8 to 0.2 of it
    // apart.
    Input::Handle(PointerEvent{phase, 0, left.x + nearer, screen.y - left.y});
    Input::Handle(PointerEvent{phase, 1, right.x - nearer, screen.y - right.y});
    Pass(frameLength);
  };
  touch(PointerPhase::Down);
  for (float nearer = 0; nearer < 0.3f * screen.x; nearer += 10) touch(PointerPhase::Move, nearer);
  touch(PointerPhase::Up, 0.3f * screen.x);
  EXPECT_LT(zoom->ZoomScale(), 0.8f);
  Shot("from afar");
  // A release after the pinch shows that nodes can still be tapped at the smaller scale.
  Release(1);
}

TEST_F(CharacterBoardWalk, ThePlayerComesBackToWhereTheyWere) {
  EarlierRun([this] {
    OpenBoard(2);
    Tap("treeTabButtonContent#1");
    Tap("characterSelectButton");
    SeeScreen("CharacterSelect");
    Shot("characters");
    EXPECT_EQ(CountRows("scroller"), 1);
    SeeNo("scroller#0/parts3");  // Casimir isn't theirs
    Tap("backButton");
    SeeScreen("CharacterBoard");
  });
  // No character is passed this time, so the board and the tab have to come from what the earlier
  // run left behind.
  Start("CharacterBoard");
  SeeText("characterNameValueText", "Tibb's Short Cuts");
  EXPECT_EQ(SceneObject::FindFirst<CharacterBoardMainView>()->CurrentTreeMstId(), 22);
  Tap("characterSelectButton");
  Tap("scroller#0/parts0");
  SeeText("characterNameValueText", "Maren's Road");
  Tap("backButton");
  SeeScreen("MergeMenu");
}

TEST_F(CharacterBoardWalk, AfterAFailedCallThePlayerGoesOnAndHasPaidOnce) {
  Opened({1, 2, 3});
  OnServer([](Player& player) { ChangeGems(player, 100, "Test"); });
  FailEachCall(
      [this] {
        // The steps open the board themselves and don't rely on a screen left by an earlier pass.
        // They choose a soul, change it for crystals and raise the limit, so the calls that cost
        // something are among them.
        OpenBoard();
        Tap("node7");
        Tap("okButton");
        SeeNoPopup();
        Tap("node7");
        Tap("skillSelectButtonContent#1");
        Tap("okButton");
        Tap("okButton");
        Tap("okBtn");
        Tap("addOpenNodeLimitNumButton");
        Tap("okButton");
        Tap("okBtn");
      },
      "/api/character_board/*");
}

TEST_F(CharacterBoardWalk, TheFirstVisitIsExplainedAndACharacterWithoutABoardIsReplaced) {
  // Has to be set before the scene starts, or the explanations would count as seen.
  server.Run([](World& world) { world.config.One<GuideSettings>().newPlayersHaveSeenEverything = false; });
  OnServer([](Player& player) {
    GiveJob(player, 8);
    // Without the gate at place 8 these are 19 released souls, and node 22 makes 20. The job is
    // needed for room, as the limit is 15 without it.
    for (int place = 1; place <= 20; place++) player.All<OpenedNode>().push_back({road + place});
  });
  Start("CharacterBoard", CharacterBoardInitialData{99});
  const auto listen = [this] {
    SeePopup("MiniTutorialPopupParts");
    // The condition also does the tapping: each time it is checked it taps on if it can, until no
    // popup is left.
    WaitUntil("the end of the explanation", [] {
      if (CanTap("tapArea")) Input::Tap("tapArea");
      return CurrentPopup().empty();
    });
  };
  listen();
  NameNodes();
  Tap("node22");  // the twentieth
  Tap("okButton");
  listen();
  SeeText("characterNameValueText", "Maren's Road");
  Tap("howToPlayButton");
  SeePopup("HowToPlayCharacterBoardPopup");
  Tap("closeButton");
  SeeThatPlayerCanGoOn();
}

TEST_F(CharacterBoardWalk, WithoutAnyBoardTheMessageLeadsToTheMergeMenu) {
  // Boards come with jobs, so a player without jobs has none to show.
  OnServer([](Player& player) { JobsOf(player).clear(); });
  Start("CharacterBoard");
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeeScreen("MergeMenu");
}

TEST_F(CharacterBoardWalk, DevelopersSeeTheEffectsByThemselves) {
  // Comes before Start, because the scene started next is one of the developers' own.
  DeveloperScenes::Open();
  Start("TestCharacterBoard");
  for (const char* button : {"buttons#0", "buttons#2", "buttons#3"}) Tap(button);
  Shot("effects");
  Pass(4);
  Tap("buttons#4");
  SeeText("descriptionParts/titleText", "アビリティ1");
  Shot("popup");
  Tap("cancelButton");
  SeeNo("nodePopupView");
}

}  // namespace
}  // namespace Play
