/*
 * Plays the photo editor: stamps are chosen from tabs, changed with the edit buttons or dragged,
 * and photographed with the shutter. Open reads the guide to its end first, since its popup stands
 * before the editor. Stamps() lists the stamps in the order they are stacked, so an index names a
 * place in the stack and can mean another stamp after a restacking. Later tests reach the editor
 * through a quest stage or the event list, where other rules hold for its tabs and its way out.
 */
#include "engine/core/Random.h"
#include "engine/ui/Input.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/photo_editor/PhotoEditorEvents.h"
#include "game/event_handler/quest_event_map/QuestEventInitialData.h"
#include "game/view/photo_editor/PhotoEventStampPartsView.h"
#include "standin/guild/Guilds.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {

using Varek::View::PhotoEditor::PhotoEventStampPartsView;
using enum PhotoEditorDefineClass::EditType;
using enum PhotoEditorDefineClass::EditMode;

struct PhotoEditorWalk : QuestPartyFixture {
  using EditType = PhotoEditorDefineClass::EditType;
  using EditMode = PhotoEditorDefineClass::EditMode;
  static constexpr int fourthStage = 6701, fifthStage = 6702, seventhStage = 6703;

  // Zero means no stage: the editor then starts with plain initial data.
  void Open(int stage = 0) {
    Start("PhotoEditor", stage ? BaseInitialData(PhotoEditorInitialData{.questStageMstId = stage}) : BaseInitialData());
    ReadGuide();
  }
  // Taps until another popup or none is in front, eight times at most. A guide that goes on longer
  // fails at SeeNoPopup instead of looping forever.
  void ReadGuide() {
    SeePopup("MiniTutorialPopupParts");
    for (int i = 0; i < 8 && CurrentPopup() == "MiniTutorialPopupParts"; i++) Tap("tapArea");
    SeeNoPopup();
    SeeThatPlayerCanGoOn();
  }
  static std::string PageOf(EditType tab) { return fmt::format("stampIconList{}", static_cast<int>(tab)); }
  // Stamp ids count from 1 and list entries from 0, so id 3 is found at content#2.
  static std::string IconOf(EditType tab, int id) {
    return fmt::format("{}/content#{}/stampIconButton", PageOf(tab), id - 1);
  }
  void Choose(EditType tab, int id) {
    Tap(fmt::format("toggleButtonList{}/selectButton", static_cast<int>(tab)));
    Tap(IconOf(tab, id));
  }
  static std::string ButtonOf(EditMode mode) { return fmt::format("editModeButtons{}", static_cast<int>(mode)); }
  void Edit(EditMode mode) { Tap(ButtonOf(mode)); }

  // Wherever stamps lie.
  void TouchPhoto() {
    // Press and release are sent as raw events to a fixed point, since no object's name is sure to
    // be hit there. Time passes after each, so they are handled one after the other.
    for (const auto phase : {PointerPhase::Down, PointerPhase::Up}) {
      Input::Handle(PointerEvent{.phase = phase, .x = 375, .y = 500});
      Pass(0.2);
    }
  }

  std::vector<Ref<PhotoEventStampPartsView>> Stamps() {
    return ObjectAt("stampRootTransform")->GetComponentsInChildren<PhotoEventStampPartsView>();
  }
  // Throws if there are fewer stamps, so a stamp that never came ends the test here.
  Transform& Placed(size_t stamp) { return Stamps().at(stamp)->GetObject().GetTransform(); }
  // Measures the image inside the stamp, as scaling shows in its size.
  float WidthOf(size_t stamp) { return Stamps().at(stamp)->GetObject().Child("stampImage")->GetTransform().Size().x; }
};

TEST_F(PhotoEditorWalk, AStampIsMovedTurnedAndStacked) {
  Open();
  EXPECT_FALSE(CanTap(ButtonOf(Delete)));
  Choose(Character, 1);
  const float width = WidthOf(0);
  Edit(ScaleUp);
  // A new stamp starts at 0.8 of its full size, and one step takes it there: a width of 80 becomes
  // 100. That is the limit, so the button goes off.
  EXPECT_FLOAT_EQ(WidthOf(0), width / 0.8f);
  EXPECT_FALSE(CanTap(ButtonOf(ScaleUp)));
  Edit(Rotate);
  EXPECT_FLOAT_EQ(Placed(0).Rotation(), -15);
  // The stamp is turned by now, yet it has to follow the pointer along the screen's axes. Moved
  // along its own axes, x would end near -129 or -160, outside the tolerance.
  Drag("stampImage", {-150, 60});
  EXPECT_NEAR(Placed(0).AnchoredPosition().x, -150, 2);

  Choose(Illust, 2);
  // The second stamp is dragged onto the first, which has to stay where it was.
  Drag("stampRootTransform#1/stampImage", {-150, 60});
  EXPECT_NEAR(Placed(0).AnchoredPosition().x, -150, 2);
  // Sends the illustration to index 0, so the character moves up to index 1. Its turn of -15 tells
  // that it is the one.
  Edit(Backmost);
  EXPECT_FLOAT_EQ(Placed(1).Rotation(), -15);
  Drag("stampRootTransform#1/stampImage", {200, 0});  // the character now lies in front
  EXPECT_GT(Placed(1).AnchoredPosition().x, 0);
  // Only the selected stamp goes. One is left but not selected, so there is nothing to delete
  // next.
  Edit(Delete);
  EXPECT_EQ(Stamps().size(), 1u);
  EXPECT_FALSE(CanTap(ButtonOf(Delete)));
}

TEST_F(PhotoEditorWalk, AFullPhotoWithAPlateAndATitlePoses) {
  OnServer([](Player& ann) { Standin::GiveGuildTitle(ann.world, Standin::FoundGuild(ann, "Finches"), 1); });
  Open();
  Choose(Background, 3);
  Choose(Frame, 2);
  Choose(InputText, 1);
  Type("inputField", "Supper at nine");
  Choose(Deco, 9);
  Edit(ScaleUp);
  Choose(Character, 5);
  Choose(Illust, 2);
  // The words, the decoration, the character and the illustration make four stamps; background and
  // frame don't count. The loop adds 96 more with ids from 1 to 19, which makes 100.
  for (int stamp = 4; stamp < 100; stamp++) {
    EventHandler::Common::CurrentScreen::Send<IStampIconClickEventHandler>(
        [&](auto& screen) { screen.OnClickStampIcon(1 + stamp % 19, false); });
  }
  WaitUntil("all stamps", [&] { return Stamps().size() == 100; });
  Pass(1);
  // Lays the stamps out in rows of twelve at their smallest size. Stamp 99 gets column 3 and row
  // 8, so it lies at (-146, 504).
  for (int stamp = 3; stamp < 100; stamp++) {
    Stamps()[stamp]->SetPosition(-320.0f + stamp % 12 * 58, -120.0f + stamp / 12 * 78);
    while (!Stamps()[stamp]->IsMinScale()) Stamps()[stamp]->SetScaleByEditButton(ScaleDown);
  }
  // The list is copied first, because each call changes the order and fresh indices would then
  // mean other stamps.
  const auto stamps = Stamps();
  for (int stamp : {2, 0, 1}) stamps[stamp]->SetAsLasSiblingByEditButton();  // before all the others
  Choose(Illust, 3);
  SeeWords("You can't place more than 100 stamps.");
  Tap("okBtn");
  EXPECT_EQ(Stamps().size(), 100u);
  Tap("shutterButton");
  Pass(1);
  Shot("pose");
  // While the photo is looked at, the controls are hidden; a touch brings them back.
  EXPECT_FALSE(IsShown("shutterButton"));
  TouchPhoto();
  See("shutterButton");
  Tap("resetButton");
  EXPECT_TRUE(Stamps().empty());
  Tap("homeButton");
  Tap("okBtn");
  SeeScreen("QuestEventTop");
  PressBack();
  SeeScreen("QuestMenu");
}

// The tap ends the words, too: their plate was put onto the emptied photo while it went, and no photo could be taken.
TEST_F(PhotoEditorWalk, WhoClearsThePhotoWhileHeWritesCanTakeIt) {
  Open();
  Choose(InputText, 1);
  Input::Tap("resetButton");
  Pass(1);
  Tap("shutterButton");
  Pass(1);
  // The hidden shutter button is the sign that the photo was taken.
  EXPECT_FALSE(IsShown("shutterButton"));
}

TEST_F(PhotoEditorWalk, ARefusedPlateGoes) {
  Open();
  Choose(InputText, 2);
  // The tags split the word, so it is only found if they are taken out before the check.
  Type("inputField", "ng<b></b>word");
  SeeWords("It contains words that can't be used.");
  Tap("okBtn");
  EXPECT_TRUE(Stamps().empty());
  Choose(InputText, 1);
  // Empty words aren't refused: the plate stays.
  Type("inputField", "");
  EXPECT_EQ(Stamps().size(), 1u);
  Edit(ScaleDown);
  EXPECT_FALSE(CanTap(ButtonOf(ScaleDown)));
}

TEST_F(PhotoEditorWalk, AfterAPhotoStageComesItsResult) {
  OnServer([](Player& ann) { UserDataOf(ann).level = 40; });
  OpenStandBy(fourthStage);
  StartQuest();
  SeeFighting();
  WinWave();
  WinWave();
  KillEnemies();
  SkipStoriesUntil("PhotoEditor");
  ReadGuide();
  EXPECT_FALSE(CanTap("toggleButtonList6/selectButton"));
  Tap("toggleButtonList1/selectButton");
  EXPECT_FALSE(CanTap(IconOf(Character, 3)));
  Tap("randomButton");
  Pass(1);
  Tap("shutterButton");
  Pass(1);
  // After a stage, the touch asks whether to stop instead of going back to editing. Cancelling
  // keeps the photo, so the next touch asks again.
  TouchPhoto();
  SeeWords("Stop taking photos?");
  Tap("cancelBtn");
  EXPECT_FALSE(IsShown("shutterButton"));
  TouchPhoto();
  Tap("okBtn");
  SeeScreen("QuestResult");
  ReadFirstPage();
}

TEST_F(PhotoEditorWalk, TheLastStageHasLayoutsOfItsOwn) {
  // The layouts are drawn at random; the fixed seed makes each run try the same five.
  Random::Seed(1);
  Open(seventhStage);
  See("scenario7thParts");
  EXPECT_FALSE(CanTap("toggleButtonList1/selectButton"));
  for (int i = 0; i < 5; i++) {
    Tap("randomButton");
    EXPECT_LE(Stamps().size(), 8u);
  }
}

TEST_F(PhotoEditorWalk, NoFailedCallKeepsTheEditorClosed) {
  FailEachCall([this] {
    // The way starts at the event screen, so calls made before the editor opens can fail as well.
    Start("QuestEventTop");
    SeeThatPlayerCanGoOn();
    TapEventInList(68);
    SeeScreen("PhotoEditor");
    ReadGuide();
  });
}

}  // namespace Play
