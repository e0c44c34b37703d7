/*
 * Builds a jointed figure from one small JSON rig and checks what it plays, reports and draws. The
 * fixture hands the rig to the figure, collects the names of its events in one string and takes
 * the animator found on the same object. Tests then start a motion directly or through the
 * animator, let time go by with Pass, and compare the event string, the state or a picture of one
 * letter per pixel. Pictures need an open stage and pages with textures, so those tests call Dress
 * or Open first.
 */
#include <future>

#include "engine/figures/Figure.h"
#include "engine/motion/Animator.h"
#include "engine/ui/CanvasGroup.h"
#include "tests/engine/stage/SmallStage.h"

namespace Engine {
namespace {

// Bones stand at stage positions, not at distances from their parents: the hand at x 1.5 is drawn
// in the column next to the arm at 0.5. A parent has to be listed before its children. The body
// page is three pixels wide, one each for red, green and the red of the skin Left.
constexpr const char* puppet = R"({
  "scale": 1,
  "pages": {"body": {"size": [3, 1]}, "weapon": {"size": 1}},
  "bones": {"root": {}, "arm": {"parent": "root", "at": [0.5, 0.5]}, "hand": {"parent": "arm", "at": [1.5, 0.5]}},
  "slots": {
    "arm": {"bone": "arm", "attachments": {"red": {"rect": [0, 0, 1, 1]}, "green": {"rect": [1, 0, 1, 1]}}},
    "weapon": {"bone": "hand", "page": "weapon", "attachments": ["SWD"], "shows": null}
  },
  "skins": {"Left": {"arm": {"red": {"rect": [2, 0, 1, 1]}}}},
  "motions": {
    "Idle": {"length": 1, "loops": true, "events": [[0.5, "Breath"]]},
    "Swing": {"tracks": {"arm.turn": [[0, 0], [1, 180]], "arm.shows": [[0.5, "green"]]}, "events": [[0, "Charge"], [0.5, "Hit"], [1, "End"]]},
    "Shot": {"length": 2, "tracks": {"root.offset": [4, 0]}, "events": [[1.5, "Hit"]]}
  },
  "sets": {"gun": {"motions": {"Swing": "Shot"}, "hides": ["weapon"]}},
  "animator": {
    "parameters": {"Action": "trigger"},
    "states": {"Idle": {"next": {"to": "Attack", "when": "Action"}}, "Attack": {"motion": "Swing", "next": {"to": "Idle", "fade": 1}}}
  }
})";

struct FigureTest : SmallStage {
  Ref<Figure> figure = SceneObject::Create("puppet")->AddComponent<Figure>();
  Ref<Animator> animator;
  std::string events;

  FigureTest() {
    // The rig may be read on another thread; get() waits for it, so SetRig receives a finished
    // one.
    figure->SetRig(std::async([] { return Rig::Read(puppet, "puppet"); }).get());
    figure->onEvent.Add([this](const std::string& name) { events += name + " "; });
    animator = figure->GetComponent<Animator>();
  }
  // Page 0 is the body and page 1 the weapon, in the order of the rig. The weapon slot starts
  // empty because of its null "shows", so it needs an attachment before a picture can contain W.
  void Dress() {
    Open(4, 2);
    figure->SetPage(0, Ready("RGB\n")->texture);
    figure->SetPage(1, Ready("W\n")->texture);
    figure->SetAttachment("weapon", "SWD");
  }
  void Attack() {
    animator->SetTrigger("Action");
    Pass(0);
  }
};

}  // namespace

TEST_F(FigureTest, EachEventComesOnceHoweverLongTheFramesAre) {
  // With one frame, a single step of 1.2 passes all three events of Swing, and they must still
  // come once and in order. Swing is over at 1, so Idle is only 0.2 old at the end and its Breath
  // at 0.5 is not due.
  for (const int frames : {1, 2, 7, 60}) {
    animator->Rebind();
    Attack();
    Pass(1.2, frames);
    EXPECT_EQ(std::exchange(events, {}), "Charge Hit End ") << frames;
    EXPECT_EQ(animator->CurrentState().name, "Idle");
  }
  figure->Play("Idle", true);
  Pass(3);
  EXPECT_EQ(events, "Breath Breath Breath ");
}

TEST_F(FigureTest, IsAsSlowAsTheGame) {
  Attack();
  // Four seconds at a tenth of the speed move Swing to 0.4, just short of Hit at 0.5.
  Time::SetScale(0.1);
  Pass(4);
  EXPECT_EQ(events, "Charge ");
}

TEST_F(FigureTest, WhoeverHearsAnEventMayBeginSomethingElse) {
  // This listener comes after the fixture's, which therefore still writes down Hit. Taking the rig
  // away in the middle of the step must also drop End, although Pass(2) goes beyond it.
  figure->onEvent.Add([this](const std::string& name) {
    if (name == "Hit") figure->SetRig(nullptr);
  });
  animator->SetData(nullptr);
  figure->Play("Swing");
  Pass(2);
  EXPECT_EQ(events, "Charge Hit ");
  EXPECT_FALSE(figure->IsPlaying());
}

TEST_F(FigureTest, ASetSwapsTheMotionWithItsLengthAndAFadeMixesThePoses) {
  const auto follower = SceneObject::Create("anchor")->AddComponent<BoneFollower>();
  figure->GetObject().GetTransform().SetMirrored(true);
  follower->Follow(figure, "hand");
  figure->UseSet("gun");
  Attack();
  // The set turns Swing into Shot, which lasts 2, so Attack still runs at 1.6, where Swing would
  // have been over. Leaving the set does not change the motion under way: Shot ends at 2 and the
  // fade to Idle begins. A quarter into it the root's offset of 4 has shrunk to 3, so the hand is
  // at 1.5 + 3, and mirrored at -4.5.
  Pass(1.6);
  EXPECT_EQ(animator->CurrentState().name, "Attack");
  figure->UseSet("");
  Pass(0.4);
  Pass(0.25);
  EXPECT_EQ(events, "Hit ");
  EXPECT_NEAR(follower->GetObject().GetTransform().StagePosition().x, -4.5, 0.01);
}

TEST_F(FigureTest, SlotsShowWhatCodeSaysUnlessTheMotionOrTheSetDoes) {
  Dress();
  // A slot or an attachment the rig lacks is refused, and the weapon keeps what it showed.
  EXPECT_FALSE(figure->SetAttachment("tail", "SWD"));
  EXPECT_FALSE(figure->SetAttachment("weapon", "KAT"));
  EXPECT_EQ(Picture(), "..RW\n....\n");
  figure->SetSkin("Left");
  EXPECT_EQ(Picture(), "..BW\n....\n");
  // Code empties the arm, but Swing shows green there from 0.5 on and so wins. Its half turn about
  // the arm at x 0.5 carries the hand from 1.5 to -0.5, the second column.
  figure->SetAttachment("arm", "");
  figure->Play("Swing");
  Pass(1);
  EXPECT_EQ(Picture(), ".WG.\n....\n");
  // Idle has no track for the arm's slot, so the empty choice made by code counts again, while the
  // set hides the weapon.
  figure->Play("Idle");
  figure->UseSet("gun");
  EXPECT_EQ(Picture(), "....\n....\n");
  figure->ResetSlots();
  EXPECT_EQ(figure->Attachment("arm"), "red");
}

TEST_F(FigureTest, ACopyHasItsOwnPagesColourAndAnimator) {
  Dress();
  const auto copy = Instantiate(figure);
  // The move puts the copy's arm at (-1.5, -0.5), the first pixel of the lower row. Its yellow
  // page times cyan gives green, and its white weapon turns cyan. Fading page 1 of the first
  // figure must leave that weapon visible.
  copy->GetObject().GetTransform().SetStagePosition({-2, -1});
  copy->SetPage(0, Ready("YYY\n")->texture);
  copy->SetColor(ColorOf('C'));
  figure->SetPageAlpha(1, 0);
  EXPECT_EQ(Picture(), "..R.\nGC..\n");
  copy->GetComponent<Animator>()->SetTrigger("Action");
  Pass(0.2, 2);
  EXPECT_EQ(copy->MotionName(), "Swing");
  EXPECT_EQ(figure->MotionName(), "Idle");
}

TEST_F(FigureTest, InACanvasItIsMaskedAndFadedWithIt) {
  Dress();
  const auto popup = Make(R"({"mask": true, "alpha": 0.5})");
  // Dividing by the screen's scale makes the mask two pixels wide, from -1 to 1. The arm at 0.5 is
  // inside and drawn at half strength; the weapon at 1.5 is cut off.
  popup->GetTransform().SetSize(Vector2{2, 2} / Screen::Scale());
  figure->GetObject().SetParent(popup.Get(), false);
  figure->GetObject().GetTransform().SetScale(Vector2{1, 1} / Screen::Scale());
  Sorting::Put(figure->GetObject(), Layer::PopupUI, 10);
  EXPECT_EQ(Picture(), "..h.\n....\n");
}

TEST_F(FigureTest, MeshesFollowTheirBonesByWeight) {
  Open(4, 2);
  figure->SetPage(0, Ready("R\n")->texture);
  // Both meshes hang between the bones at -2 and -1. Pulling the second bone by 2 takes their
  // right edge to 1, which makes three columns. In the second mesh the corners weighted 3 and 1
  // must move alike, since a lone weight counts in full whatever its size.
  const char* meshes[] = {
      R"("grid": [1, 1], "bones": ["a", "b"], "pivot": [0, 1])",
      R"("bone": "a", "pivot": [0, 1], "vertices": [[0, 0], [0, 1], [1, 1, {"b": 3}], [1, 0, {"b": 1}]], "triangles": [[0, 1, 2], [2, 3, 0]])"};
  for (const std::string mesh : meshes) {
    figure->SetRig(
        Rig::Read(R"({"scale": 1, "pages": {"p": {"size": 1}}, "bones": {"a": {"at": [-2, 0]}, "b": {"at": [-1, 0]}},
        "motions": {"Pull": {"tracks": {"b.offset": [2, 0]}}}, "slots": {"cloth": {)" +
                      mesh + "}}}",
                  "cloth"));
    figure->Play("Pull");
    EXPECT_EQ(Picture(), "RRR.\n....\n") << mesh;
  }
}

TEST_F(FigureTest, ABrokenRigIsNamedInTheLogAndItsFigureDoesNothing) {
  Dress();
  // Each case puts one fault into the first place where the good text occurs. That text has to
  // exist in the rig, or replace throws. The first case strips the quotes from a key, and the
  // reason must name its line in the text.
  const struct {
    std::string good, broken, reason;
  } cases[] = {
      {R"("skins")", "skins", "line 9"},
      {R"("parent": "root")", R"("parent": "hand")", "arm: there is no earlier bone"},
      {R"("page": "weapon")", R"("page": "shield")", "weapon: SWD: there is no page"},
      {R"("page": "weapon")", R"("grid": [999, 999])", "too fine"},
      {R"("page": "weapon")", R"("vertices": [[0, 0]], "triangles": [[0, 0, 1]])", "no triangle"},
      {"[4, 0]", "[1e300, 0]", "too large"},
      {"arm.turn", "arm.spin", "Swing: arm.spin"},
      {R"([[0.5, "green"]])", R"([[0.5, "blue"]])", "no attachment"},
      {R"("length": 1,)", R"("length": 1e-9,)", "too short"},
      {R"("length": 2)", R"("length": 1)", "no event within it"},
      {R"("loops")", R"("loop")", "means nothing"},
      {R"("motion": "Swing")", R"("motion": "Kick")", "animator: there is no motion"},
  };
  for (const auto& [good, broken, reason] : cases) {
    errors.clear();
    figure->SetRig(Rig::Read(std::string(puppet).replace(std::string(puppet).find(good), good.size(), broken), "wolf"));
    EXPECT_TRUE(errors.starts_with("The rig wolf") && errors.find(reason) != errors.npos) << reason << " / " << errors;
    // The figure wore a good rig after Dress, so this also shows that a broken one empties it
    // instead of leaving the old one in place.
    EXPECT_FALSE(figure->Play("Idle") || figure->SetAttachment("arm", "red") || figure->BonePosition("arm"));
    Attack();
    EXPECT_EQ(Picture(), "....\n....\n");
  }
}

}  // namespace Engine
