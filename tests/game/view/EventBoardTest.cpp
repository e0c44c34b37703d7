/*
 * Plays scripts on a board of seven spaces and checks where the party, the view and the panels are
 * afterwards. SetUp makes the config from the JSON below and an empty view; Build then hands the
 * config's parts to the view as a game screen would. Script turns commands into steps by way of
 * the config, ReadyForEvents takes them, and PlayEvents starts them and calls back at the end;
 * PlayEventsImmediately does both at once. Time passes only as the tests step frames, so each wait
 * has a known number of them. The last two tests use the overlay and the transition effect without
 * Build.
 */
#include <gtest/gtest.h>

#include "engine/core/scene/SceneManager.h"
#include "engine/data/Json.h"
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "engine/ui/looks/Looks.h"
#include "game/view/quest_event_map/board/QuestEventMap2DOverlayView.h"
#include "game/view/quest_event_map/board/QuestEventMap2DTransitionEffect.h"
#include "game/view/quest_event_map/board/QuestEventMap2DView.h"
#include "tests/support/ExpectCaught.h"
#include "tests/support/Frames.h"

namespace Varek::View::QuestEventMap {
namespace {

using enum MapConfigEventCommandType;

// Seconds for one frame. A wait of 1.25 s is 25 frames.
constexpr double frame = 0.05;

// 0 → 1 → 2 → 3, from 1 also → 4 → 5. The line between 4 and 5 is drawn backwards, another one leads back to the
// start, and 6 lies beside all lines.
constexpr const char* board = R"({
  "spaceDataArray": [
    {"position": {"x": 0, "y": 0}, "isPrimary": true}, {"position": {"x": 100, "y": 0}, "isPrimary": true},
    {"position": {"x": 200, "y": 0}, "isPrimary": true}, {"position": {"x": 300, "y": 0}, "isPrimary": true},
    {"position": {"x": 100, "y": 50}}, {"position": {"x": 100, "y": 90}}, {"position": {"x": -300, "y": 0}}
  ],
  "connectionDataArray": [
    {"fromIndex": 0, "toIndex": 1}, {"fromIndex": 1, "toIndex": 2}, {"fromIndex": 2, "toIndex": 3},
    {"fromIndex": 1, "toIndex": 4}, {"fromIndex": 4, "toIndex": 5}, {"fromIndex": 3, "toIndex": 0}
  ],
  "partyFormation": [{"x": 0, "y": 0}, {"x": -40, "y": 0}, {"x": -80, "y": 0}],
  "messageBoxArray": {"count": 1},
  "messageBoxDataArray": [{}],
  "controlPointArray": [{"x": 500, "y": 20}],
  "soundDataArray": [{"cueSheetName": "se_board", "cueNameArray": ["a", "b"]}]
})";

class EventBoardTest : public testing::Test {
 protected:
  void SetUp() override {
    Stage::Open();
    // The cupboard is inactive, so what lies in it, the config and later the figures, serves as a
    // pattern and isn't itself seen on the board.
    const auto cupboard = SceneObject::Create("cupboard");
    cupboard->SetActive(false);
    config = SceneObject::Create("config", cupboard.Get())->AddComponent<MapConfig>();
    Looks::Apply(*config, *Json::Parse(board), "the test's board");
    view = SceneObject::Create("board")->AddComponent<QuestEventMap2DView>();
    Frame::Step(frame);
  }

  // The graph comes before the spaces and the party, which are placed by its indices, and
  // SetupEndAndShow comes last. Build reads the member config, so a test can put another one there
  // first. A space of -1 stands for a place that isn't known.
  void Build(int partySize = 1, int space = 0) {
    view->SetupMapGraph(*config);
    for (int i = 0; i < config->GetSpaceCount(); i++) view->SetupSpace(i, SpaceStatus::New);
    const auto figure = SceneObject::Create("figure", config->GetObject().Parent())->AddComponent<MapPartyCharacter>();
    // The same figure is named partySize times. The view has to make a character from each
    // mention, for the members of a party stand at different places.
    view->SetupParty(std::vector(static_cast<size_t>(partySize), Ref(figure)), config->GetPartyFormation(), space);
    view->SetupScroll({2000, 1400}, {2000, 1400});
    view->SetupControlPoints(config->GetControlPoints());
    view->SetupMessageBox(config->GetMessageBoxes());
    view->SetupDecorations(config->GetDecorationParticleArray());
    for (int i = 0; i < config->GetInstallationCount(); i++)
      view->SetupInstallation({{config->GetInstallation(i), true, config->GetInstallationPosition(i)}});
    view->SetupEndAndShow();
  }
  template <class T>
  Ref<T> Part() const {
    // Inactive objects are searched, too. The result is null if the board has no such part, which
    // is how a cleared board is recognised.
    return view->GetComponentInChildren<T>(true);
  }
  // Gives each command a step of its own. Commands within one step start together, as the
  // overlay's test shows with two animations.
  MapConfig::CommandSequence Script(std::vector<EventUnit> units) const {
    MapConfig::CommandSequence steps;
    for (const auto& unit : units) steps.push_back({config->Convert(unit)});
    return steps;
  }
  // The callback keeps a reference, so the flag has to live for as long as the script may still
  // end.
  static constexpr auto set = [](bool& flag) { return [&flag] { flag = true; }; };

  Ref<MapConfig> config;
  Ref<QuestEventMap2DView> view;
};

}  // namespace

TEST_F(EventBoardTest, ArgumentsBecomeWhatTheCommandNeeds) {
  // Times are written in milliseconds and become seconds: 1500 is 1.5 s.
  EXPECT_FLOAT_EQ(config->Convert({Pause, {1500}}).duration, 1.5f);
  EXPECT_FALSE(config->Convert({PartyVisibilitySwitch, {2, 1, 1, 0}}).toggle);
  // Sheet 0 and cue 1 name "b", the second entry of cueNameArray. The time of 2500 makes it a loop
  // that stops after 2.5 s.
  const auto sound = config->Convert({SoundPlay, {0, 1, 2500}});
  EXPECT_EQ(sound.cueName, "b");
  EXPECT_TRUE(sound.isLoop);
  EXPECT_FLOAT_EQ(sound.stopLoopTime, 2.5f);
  // The first number isn't part of the array, only those behind it.
  EXPECT_EQ(config->Convert({PlayPostEffect, {0, 4, 7}}).argIntArray, (std::vector{4, 7}));
  // Channels are written from 0 to 255, and 300 is held at 1. Four zeros make the clear colour.
  const auto fade = config->Convert({FadeBackgroundColor, {255, 0, 0, 300, 0, 0, 0, 0, 500}});
  EXPECT_EQ(fade.colorFrom, (Color{1, 0, 0, 1}));
  EXPECT_EQ(fade.colorTo, Color::Clear());

  // Zoom lacks its second number, the sound names a sheet that the board doesn't have, and 21 is
  // no command. Each must be an exception that a caller can catch, not a read past the end of an
  // array.
  EXPECT_THROW(config->Convert({Zoom, {1200}}), std::out_of_range);
  EXPECT_THROW(config->Convert({SoundPlay, {7, 0, 0}}), std::out_of_range);
  EXPECT_THROW(config->Convert({MapConfigEventCommandType(21)}), std::logic_error);
}

TEST_F(EventBoardTest, TheMainRouteTakesEachSpacesFirstLine) {
  EXPECT_EQ(config->FindLatestPrimaryIndex({}), -1);
  // 5 is not primary, so 1 is the furthest. The order of the list doesn't count either: 3 wins in
  // {3, 2} though it comes first.
  EXPECT_EQ(config->FindLatestPrimaryIndex({0, 1, 5}), 1);
  EXPECT_EQ(config->FindLatestPrimaryIndex({3, 2}), 3);  // the line back to the start ends the walk
}

TEST_F(EventBoardTest, AWayLeadsBackToWhereItsBranchesPart) {
  Build();
  const auto graph = Part<MapGraph>();
  // From 3 to 5 the way goes back to 1, where the branches part, and out again: 100 + 100 + 50 +
  // 40 = 290. No line touches 6, so its way is just the two ends and has the length 0.
  const std::tuple<int, int, std::vector<int>, float> ways[] = {
      {3, 0, {3, 2, 1, 0}, 300}, {3, 5, {3, 2, 1, 4, 5}, 290}, {2, 2, {2}, 0}, {6, 1, {6, 1}, 0}};
  for (const auto& [from, to, way, length] : ways) {
    EXPECT_EQ(graph->GeneratePathIndexList(from, to), way);
    EXPECT_FLOAT_EQ(graph->CalcEdgeDistance(from, to), length);
  }
  // A quarter of the way from 2 at x = 200 to 1 at x = 100 is 175; the edge can be walked against
  // its direction.
  EXPECT_EQ(graph->GetEdgePosition(2, 1, 0.25f), (Vector2{175, 0}));
  EXPECT_EQ(graph->GetIndexInMainGraph(2), 2);
  // 5 lies on the side branch and so has no index on the main route. 7 is one past the last space
  // and gives null.
  EXPECT_EQ(graph->GetIndexInMainGraph(5), -1);
  EXPECT_FALSE(graph->GetSpace(7));
}

TEST_F(EventBoardTest, ThePartyWalksInSingleFileAndIsThereInTime) {
  Build(3);
  const auto party = Part<MapParty>();
  view->ReadyForEvents(Script({{MovePartyTo, {0, 3, 2000}}}));
  bool isOver = false;
  view->PlayEvents(set(isOver));
  StepFor(1.25, frame);  // the leader needs 1.2 s
  EXPECT_EQ(party->GetCharacterPosition(0), (Vector2{300, 0}));
  // The last member belongs 80 behind the leader, at 300 - 80 = 220, and is still on its way while
  // the leader has arrived. The script isn't over before the whole file stands.
  EXPECT_LT(party->GetCharacterPosition(2).x, 220);
  EXPECT_FALSE(isOver);
  StepFor(0.9, frame);
  EXPECT_EQ(party->GetCharacterPosition(2), (Vector2{220, 0}));
  // 1.25 + 0.9 = 2.15 s have passed, just more than the 2000 ms that the command allows.
  EXPECT_TRUE(isOver);
}

TEST_F(EventBoardTest, AWalkWithoutTimeOrWayEndsAtItsGoal) {
  Build();
  // The first walk has a way but no time, the second has time but no line that leads to 6. Both
  // have to be over within 0.2 s, the second in spite of its 1000 ms, since there is no distance
  // to spend them on. The second starts where the first ended.
  for (const auto& [from, to, milliseconds] : {std::tuple{0, 3, 0}, {3, 6, 1000}}) {
    view->ReadyForEvents(Script({{MovePartyTo, {from, to, milliseconds}}}));
    bool isOver = false;
    view->PlayEvents(set(isOver));
    StepFor(0.2, frame);
    EXPECT_TRUE(isOver);
    EXPECT_EQ(Part<MapParty>()->GetCharacterPosition(0), config->GetSpacePosition(to));
  }
}

// A message box that isn't there, an aim that can't be looked at, a state that the animator lacks, a member that nobody
// has: all of them were reasons for a scene to hold the screen for ever.
TEST_F(EventBoardTest, AScriptWithFaultsComesToItsEnd) {
  ExpectCaught("a command of a board's script");
  ExpectCaught("task of board");
  Build();
  // The last command is a good one. Only if the script goes on behind each fault does the party
  // stand on space 2 at the end.
  view->ReadyForEvents(Script({{ApplyMessage, {7, 1}, {""}},
                               {LookTarget, {5, 0, 100, 0}},
                               {PlayAnimatorAnimation, {2, 1, 0, 0, 0}, {"Nothing"}},
                               {PartyVisibilitySwitch, {1, 0, 0, 9}},
                               {LevelChange, {2}},
                               {SetPartyPositionAtSpace, {2, 0}}}));
  bool isOver = false;
  view->PlayEvents(set(isOver));
  StepFor(1, frame);
  EXPECT_TRUE(isOver);
  EXPECT_EQ(Part<MapParty>()->GetCharacterPosition(0), config->GetSpacePosition(2));
}

TEST_F(EventBoardTest, EveryScriptOfTheBoardsPlaysToItsEnd) {
  for (const char* path : {"eventmap2d/31/mapconfig_61_asset", "eventmap2d/31/mapconfig_62_asset"}) {
    // The new config goes into the same cupboard as the old one, and Build uses it from here on.
    config = Prefabs::Instantiate<MapConfig>(path, config->GetObject().Parent());
    for (int space = 0; space < config->GetSpaceCount(); space++) {
      // Each space gets a fresh board with the party on it, since a script may count on the
      // party's place.
      Build(1, space);
      for (const auto& script :
           {config->GenerateSceneTransitionInEventCommandSequence(), config->GenerateSpaceEventCommandSequence(space),
            MapConfig::CommandSequence{config->GenerateSpaceClearParticlePlayCommandSequence(space)},
            MapConfig::CommandSequence{config->GenerateSpaceCompleteParticlePlayCommandSequence(space)},
            config->GenerateClickPlayableSpaceEventCommandSequence(space),
            config->GenerateClickClosedSpaceEventCommandSequence(space, "Closed"),
            config->GenerateSceneTransitionOutEventCommandSequence()}) {
        view->ReadyForEvents(script);
        const auto run = view->PlayEvents();
        // Twenty seconds at most, with a tap in each, so that a script that waits for the player
        // goes on and one that hangs fails here instead of stopping the test run.
        for (int second = 0; second < 20 && run.IsRunning(); second++) {
          Input::Tap("backgroundImage");  // on with the talk
          StepFor(1, 0.1);
        }
        EXPECT_FALSE(run.IsRunning()) << path << ", space " << space;
      }
      // The drawing has to go before the next round builds the board again on the same view.
      view->ResetDrawing();
    }
  }
}

TEST_F(EventBoardTest, ASecondTapEndsTheFirstOnesScript) {
  Build();
  bool isFirstOver = false, isSecondOver = false;
  view->PlayEventsImmediately(Script({{Pause, {5000}}, {PrepareTemporaryCharacterUntil, {0}}}), set(isFirstOver));
  StepFor(0.2, frame);
  // The character is there after 0.2 s although its command stands behind a pause of five seconds,
  // so it is prepared without waiting for its turn.
  EXPECT_TRUE(Part<MapParty>()->IsTemporaryCharacterValid());
  view->PlayEventsImmediately(Script({{Pause, {100}}}), set(isSecondOver));
  // No frame has passed since the second call: the first script's callback and the removal of its
  // temporary character happen within it, so whoever waits for the first one isn't left waiting.
  EXPECT_TRUE(isFirstOver);
  EXPECT_FALSE(Part<MapParty>()->IsTemporaryCharacterValid());
  StepFor(0.3, frame);
  EXPECT_TRUE(isSecondOver);
}

TEST_F(EventBoardTest, AClearedBoardForgetsItsScene) {
  Build();
  bool isOver = false;
  // The look takes the first second and ends at the control point's x of 500; at 1.5 s the zoom is
  // half done.
  view->ReadyForEvents(Script({{LookTarget, {4, 0, 1000, 0}}, {Zoom, {2000, 1000}}}));
  const auto run = view->PlayEvents(set(isOver));
  StepFor(1.5, frame);
  EXPECT_NEAR(view->GetScrollPosition().x, 500, 0.1);  // also while the map grows
  view->ResetDrawing();
  // Clearing stops the run without calling back, unlike a second script, which ends the first one
  // properly. isOver is looked at only at the very end, so a late call would show as well.
  EXPECT_FALSE(run.IsRunning());
  EXPECT_FALSE(Part<MapSpace>());
  EXPECT_FALSE(Part<MapMessageBox>());
  Build();
  // If anything of the old look were still at work, it would pull the view back towards 500 during
  // this second.
  view->SetScrollPosition({-100, 0});
  StepFor(1, frame);
  EXPECT_NEAR(view->GetScrollPosition().x, -100, 0.1);
  EXPECT_FALSE(isOver);
}

TEST_F(EventBoardTest, WhoseSpaceNobodyKnowsStandsOnTheFirstOne) {
  Build(1, -1);
  EXPECT_EQ(Part<MapParty>()->GetCharacterPosition(0), config->GetSpacePosition(0));
}

TEST_F(EventBoardTest, WaitingForATouchTakesAPressAndItsEnd) {
  Build();
  bool isOver = false;
  view->PlayEventsImmediately(Script({{WaitTouch}}), set(isOver));
  StepFor(0.5, frame);
  // Half a second without a touch doesn't end the wait; it has no time limit of that kind.
  EXPECT_FALSE(isOver);
  Input::Tap("board/button");
  StepFor(0.3, frame);
  EXPECT_TRUE(isOver);
}

TEST_F(EventBoardTest, PanelsTellOfStagesThatCanBePlayed) {
  Build();
  const auto prefab = config->GetStageInfoViewPrefab();
  view->ChangeStageInfo(Map2DStageInfoType::Mission);
  // The first space can be played, with 3 of 5 missions done. The second has only default values,
  // so its panel is made but stays hidden.
  view->SetupSpaceUI(prefab, {{.isPlayable = true, .missionNum = 5, .missionClearNum = 3}, {}});
  const auto panels = view->GetObject().GetComponentsInChildren<MapStageInfoView>(true);
  ASSERT_EQ(panels.size(), 2u);
  EXPECT_EQ(panels[0]->GetObject().Child("viewRoot/bodyText")->GetComponent<Text>()->GetText(), "3/5");
  // Getting ready for a script hides the panels, even for an empty script. Showing them again must
  // bring back just the one that can be played.
  view->ReadyForEvents({});
  EXPECT_FALSE(panels[0]->GetObject().IsActive());
  view->ShowUIAndParticlesOnMap();
  EXPECT_TRUE(panels[0]->GetObject().IsActive());
  EXPECT_FALSE(panels[1]->GetObject().IsActive());
}

TEST_F(EventBoardTest, TheOverlayMakesEachAnimationAnewAndTakesAllAway) {
  const auto overlay = SceneObject::Create("overlay")->AddComponent<QuestEventMap2DOverlayView>();
  const auto sun = SceneObject::Create("sun", config->GetObject().Parent())->AddComponent<MapAnimatorObject>();
  Looks::Apply(*sun, *Json::Parse(R"({"animator": {"states": {"Rise": {"tracks": {"alpha": [[0, 0], [0.5, 1]]}}}}})"),
               "a test");
  const MapConfigEventCommandData rise{
      .type = AnimatorObjectPlay, .animationName = "Rise", .isContinuousAnimation = true, .id = 1, .origin = sun};
  bool hasEnded = false;
  // All three stand in one step. The same origin asked for twice gives two objects, and the
  // party's move, which is no business of the overlay, adds none and doesn't hold up the end.
  overlay->PlayEvents({{rise, rise, {.type = MovePartyTo}}}, set(hasEnded));
  const auto count = [&] { return overlay->GetObject().GetComponentsInChildren<MapAnimatorObject>(true).size(); };
  EXPECT_EQ(count(), 2);
  // Twenty frames are one second, twice the half second that "Rise" takes.
  for (int i = 0; i < 20; i++) Frame::Step(frame);
  EXPECT_TRUE(hasEnded);
  EXPECT_EQ(count(), 0);
}

TEST_F(EventBoardTest, AScriptsTimeForTheDotsCountsOnce) {
  const auto effect = SceneObject::Create("effect")->AddComponent<QuestEventMap2DTransitionEffect>();
  // Counts the frames until the callback. The limit of 100 frames, five seconds, keeps a
  // transition that never ends from hanging the test; 0 means that the callback came within the
  // call itself.
  const auto secondsOfPlay = [&] {
    bool hasEnded = false;
    effect->PlayTransitionOut(set(hasEnded));
    int frames = 0;
    for (; !hasEnded && frames < 100; frames++) Frame::Step(frame);
    return frames * frame;
  };
  EXPECT_EQ(secondsOfPlay(), 0);  // a map group without dots
  const auto transition = SceneObject::Create("dots")->AddComponent<MapTransition>();
  constexpr uint8_t white[] = {255, 255, 255, 255};
  transition->filterTexture = Texture::FromPixels(1, 1, white);
  effect->SetupTransitionEffect(transition);
  effect->SetParameter({200, 20000, 5000});
  // The parameters hold for the next play only: it takes two seconds, and the one after it is back
  // at the usual one.
  EXPECT_NEAR(secondsOfPlay(), 2, 0.2);
  EXPECT_NEAR(secondsOfPlay(), 1, 0.2);

  bool hasEnded = false;
  effect->PlayTransitionOut(set(hasEnded));
  effect->PlayTransitionIn();
  EXPECT_TRUE(hasEnded);  // cut short
}

}  // namespace Varek::View::QuestEventMap
