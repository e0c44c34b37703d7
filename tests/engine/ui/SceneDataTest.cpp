/*
 * Checks how JSON files in a folder place and style a wired screen, from no files at all to files
 * with mistakes. Open writes a test's files to a temporary folder, points the scene data at it,
 * loads the scene and hands back its MemberScreen. The tests then compare texts, areas and colours
 * with what the files ask for. Lines logged meanwhile gather in complaints, which some tests want
 * empty and others compare entry by entry. The expected areas assume a screen of 750 x 1334 units
 * with y going up.
 */
#include <gtest/gtest.h>

#include <filesystem>

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/core/scene/Wired.h"
#include "engine/device/Files.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Stage.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "engine/ui/control/InputField.h"
#include "engine/ui/looks/SceneFiles.h"

namespace Engine {
namespace {

// Serves both as the leader and as the members of MemberScreen, so one MemberRow.json reaches all
// of them.
class MemberRow : public Component {
 public:
  WIRED(Image, icon);
  WIRED(Text, nameText);
  WIRED(Button, kickButton);
  // 0.3 holds when no file says otherwise; the data below sets 0.5 for rows in general and 2 for
  // the leader.
  AUTHORED(float, fadeTime, 0.3f);
};
class MemberScreen : public Component {
 public:
  WIRED(MemberRow, leader);
  // Twelve without data; a "count" in the screen's file takes the place of this number.
  WIRED_LIST(MemberRow, members, 12);
  WIRED(InputField, searchField);
  WIRED(SceneObject, badge);
  AUTHORED(std::vector<int>, ranks, 1);
};
SCENE("Members", MemberScreen);

// Global because the listener in Open captures nothing.
std::vector<std::string> complaints;

// The scene with these files as its data.
Ref<MemberScreen> Open(const std::vector<std::pair<std::string, std::string>>& files) {
  const std::string folder = ::testing::TempDir() + "scenes";
  // Files left behind by an earlier call would otherwise count as data of this scene.
  std::filesystem::remove_all(folder);
  for (const auto& [name, text] : files) WriteFile(folder + "/" + name, text);
  SceneFiles::SetFolder(folder);
  // Set before the scene is loaded, so that mistakes found while loading are heard too.
  Log::SetListener([](LogLevel level, std::string_view line) {
    if (level != LogLevel::Debug) complaints.emplace_back(line);
  });
  Stage::Open();
  SceneManager::Load("Members");
  for (int i = 0; i < 3; i++) Frame::Step(0.1);
  return SceneObject::FindFirst<MemberScreen>();
}

}  // namespace

// Without data the parts still get places, and contents made from their field names: nameText
// shows "Name" and icon has a sprite called "icon".
TEST(SceneData, AScreenWithoutAnyCanBeSeenAndTouched) {
  const auto screen = Open({});
  EXPECT_EQ(screen->leader->nameText->GetText(), "Name");
  EXPECT_EQ(screen->leader->icon->Sprite()->name, "icon");
  EXPECT_TRUE(Input::Tap("searchField"));
  const auto buttons = screen->GetObject().GetComponentsInChildren<Button>();
  // One kickButton in the leader's row and one in each of the 12 members' rows.
  ASSERT_EQ(buttons.size(), 13u);
  for (const auto& button : buttons) {
    int clicks = 0;
    button->onClick.Add([&] { clicks++; });
    // The buttons share one name, so the path begins with the row they are in. Exactly one click
    // shows that the tap met this button and that no other part lies over it.
    EXPECT_TRUE(Input::Tap(std::string(button->GetObject().Parent()->Name()) + "/kickButton"));
    EXPECT_EQ(clicks, 1);
  }
}

// Values come in layers: MemberRow.json holds for every row, and what MemberScreen.json says about
// the leader goes over it, key by key. The leader's icon gets a new size but keeps its side, its x
// and its colour.
TEST(SceneData, TheOuterClassRefinesTheInnerOne) {
  const auto screen = Open({{"theme.json", R"({"colours": {"gold": "#ffcc00"}, "styles": {"big": {"font": 40}}})"},
                            {"MemberRow.json", R"({
                               "size": [300, 80], "fadeTime": 0.5,
                               "icon": {"at": "left", "x": 10, "size": [60, 60], "colour": "gold 0.5"},
                               "nameText": {"style": "big", "at": "top stretch", "x": [80, 20], "y": 5, "height": 30}
                             })"},
                            {"MemberScreen.json", R"({
                               "ranks": [3, 1, 2],
                               "leader": {"at": "top right", "x": 20, "y": 30, "fadeTime": 2, "icon": {"size": [50, 50]}},
                               "members": {"count": 3, "at": "top left", "y": 200, "step": [0, 90]},
                               "badge": {"hidden": true}
                             })"}});
  // The message is evaluated only when the check fails, that is when there is a first entry to
  // show.
  EXPECT_TRUE(complaints.empty()) << complaints.front();
  EXPECT_EQ(screen->ranks.Get(), (std::vector<int>{3, 1, 2}));
  EXPECT_EQ(screen->members.size(), 3u);
  EXPECT_EQ(screen->leader->fadeTime, 2);
  // The screen's file gives the members no fadeTime, so the row's own value stays.
  EXPECT_EQ(screen->members[2]->fadeTime, 0.5f);
  EXPECT_FALSE(screen->badge->IsActive());

  // The corners go through the world transform, so parts at different depths of the tree can be
  // compared in the same units.
  const auto areaOf = [](const Component& component) {
    const auto& transform = component.GetObject().GetTransform();
    return transform.World().Bounds(transform.LocalRect());
  };
  // x and y count inwards from the corner named by "at": 20 from the right edge and 30 from the
  // top give a lower left corner of (430, 1224).
  EXPECT_EQ(areaOf(*screen->leader), (Rect{750 - 20 - 300, 1334 - 30 - 80, 300, 80}));
  // "step" is added once per index, downwards from the top: the third row lies 200 + 2 * 90 = 380
  // below the upper edge.
  EXPECT_EQ(areaOf(*screen->members[2]), (Rect{0, 1334 - 200 - 2 * 90 - 80, 300, 80}));
  // "left" centres vertically: a height of 50 in a row of 80 leaves (80 - 50) / 2 = 15 below.
  EXPECT_EQ(areaOf(*screen->leader->icon), (Rect{430 + 10, 1224 + 15, 50, 50}));
  // With "stretch" the two x values are margins, so the width is 300 - 80 - 20 = 200. The row's
  // upper edge is at 1224 + 80 = 1304.
  EXPECT_EQ(areaOf(*screen->leader->nameText), (Rect{430 + 80, 1304 - 5 - 30, 200, 30}));
  EXPECT_EQ(screen->leader->nameText->FontSize(), 40);
  // cc is 204 of 255, hence 0.8; the number after the colour's name is its opacity.
  EXPECT_EQ(screen->leader->icon->Color(), (Color{1, 0.8f, 0, 0.5f}));
}

// A line is 24 units high at this font size, so four lines take 96 units in a field of 60, and 36
// of them are out of sight at a time.
TEST(SceneData, AFieldOfSeveralLinesShowsTheOneThatIsWritten) {
  const auto screen = Open({{"MemberScreen.json", R"({"searchField": {
                               "size": [300, 60], "lines": "several",
                               "text": {"at": "stretch", "x": 0, "y": 0, "font": 20, "align": "left top"}
                             }})"}});
  EXPECT_TRUE(complaints.empty()) << complaints.front();
  ASSERT_TRUE(Input::Tap("searchField"));
  Input::Handle(TextEvent{"a\nb\nc"});
  // Takes the caret's origin back into the field's own space and measures it from the field's
  // lower edge. The frame before that lets the input take effect.
  const auto seeCaretAt = [&](float y) {
    Frame::Step(0.1);
    const SceneObject& field = screen->searchField->GetObject();
    const auto& caret = screen->searchField->TextComponent()->GetObject().Child("caret")->GetTransform();
    const Vector2 corner = field.GetTransform().World().Inverse().Apply(caret.World().Apply(Vector2()));
    EXPECT_NEAR(corner.y - field.GetTransform().LocalRect().y, y, 1);
  };
  // In a field of several lines Enter adds a line instead of ending the input. The caret then
  // stands on the empty fourth line, at the lower edge.
  Input::Handle(EditKeyEvent{EditKey::Enter});
  EXPECT_EQ(screen->searchField->GetText(), "a\nb\nc\n");
  seeCaretAt(0);
  // Home goes to the start of the whole text, which brings the first line back to the top.
  Input::Handle(EditKeyEvent{EditKey::Home});
  seeCaretAt(60 - 24);

  // A finger moves the lines as far as there are any, and leaves the cursor where it is in the text.
  const auto touch = [&](PointerPhase phase, float height) {
    const auto& transform = screen->searchField->GetObject().GetTransform();
    const Vector2 place = transform.World().Apply(transform.LocalRect().Min() + Vector2{100, height});
    // Heights are given from the field's lower edge, while pointer events count y from the top of
    // the screen, hence the subtraction.
    Input::Handle(PointerEvent{phase, 0, place.x, Screen::Size().y - place.y});
  };
  touch(PointerPhase::Down, 10);
  touch(PointerPhase::Move, 30);
  seeCaretAt(60 - 24 + 20);
  // This would be 220 units in all, but the lines stop after the hidden 96 - 60 = 36, so the caret
  // ends at 36 + 36 = 72.
  touch(PointerPhase::Move, 230);
  seeCaretAt(3 * 24);
  touch(PointerPhase::Move, 50);
  touch(PointerPhase::Move, 55);
  touch(PointerPhase::Up, 55);
  seeCaretAt(60 - 24);
  // The letter lands before the "a", so neither the touch nor the scrolling has moved the cursor.
  Input::Handle(TextEvent{"x"});
  EXPECT_EQ(screen->searchField->GetText(), "xa\nb\nc\n");
  seeCaretAt(60 - 24);
}

// The counterpart of the test without data: once a file gives a part its place, the name no longer
// stands in for its content, and it stays blank until something is set.
TEST(SceneData, WhatHasAPlaceWaitsForItsPictureAndWordsWithoutItsName) {
  const auto screen = Open({{"MemberRow.json", R"({"icon": {"at": "left"}, "nameText": {"at": "right"},
                                                   "kickButton": {"at": "right"}})"}});
  const MemberRow& leader = *screen->leader;
  EXPECT_EQ(leader.icon->Sprite()->name, "");
  EXPECT_EQ(leader.nameText->GetText(), "");
  EXPECT_EQ(leader.kickButton->GetObject().Child("label")->GetComponent<Text>()->GetText(), "");
}

// The second "big" is reported and ignored. The new style "name" builds on "big" and so gets 40,
// not 9, even though both stand in the same file. Files in a subfolder are found like those beside
// the theme.
TEST(SceneData, AFeatureAddsToTheThemeAndReplacesNothing) {
  const auto screen = Open({{"theme.json", R"({"styles": {"big": {"font": 40}}})"},
                            {"guild/guild.theme.json", R"({"styles": {"big": {"font": 9}, "name": {"style": "big"}}})"},
                            {"guild/MemberRow.json", R"({"nameText": {"style": "name"}})"}});
  EXPECT_EQ(screen->leader->nameText->FontSize(), 40);
  EXPECT_EQ(complaints, std::vector<std::string>{"scenes/guild/guild.theme.json: the theme has \"big\" already"});
}

// One mistake each: a file cut off in the middle, two styles that refer to each other, an unknown
// colour and an unknown field. A bad value costs only itself: the text next to "gould" is still
// applied.
TEST(SceneData, MistakesAreNamedAndTheRestHolds) {
  const auto screen = Open({{"theme.json", R"({"styles": {"a": {"style": "b"}, "b": {"style": "a"}}})"},
                            {"MemberRow.json", "{\"size\": [300, 80"},
                            {"MemberScreen.json", R"({"badge": {"style": "a"},
                               "leadr": {"x": 5}, "leader": {"nameText": {"colour": "gould", "text": "Elenor"}}
                             })"}});
  EXPECT_EQ(screen->leader->nameText->GetText(), "Elenor");
  // An assertion, since the lines below index into the list.
  ASSERT_EQ(complaints.size(), 4u);
  EXPECT_NE(complaints[0].find("scenes/MemberRow.json can't be used: line 1"), std::string::npos) << complaints[0];
  EXPECT_EQ(complaints[1], "scenes/theme.json: style \"a\" names itself");
  EXPECT_EQ(complaints[2], "scenes/MemberScreen.json: \"gould\" is no colour");
  // Expected after "gould" although "leadr" stands before it in the file.
  EXPECT_EQ(complaints[3], "scenes/MemberScreen.json: there is no \"leadr\" in MemberScreen");
}

}  // namespace Engine
