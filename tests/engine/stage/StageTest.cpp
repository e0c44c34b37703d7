/*
 * Checks how things on the stage are placed, sorted, drawn, folded and touched. Some tests compute
 * places and pixels through a lens or a camera alone; others open a small screen and compare its
 * letters. Things are described by Json looks, partly under parents, so that what a child takes
 * over from its parent is tested along with its own values. What runs over time, such as tweens,
 * folds and taps, needs frames to pass before it is compared.
 */
#include "engine/core/scene/Wired.h"
#include "engine/motion/Tween.h"
#include "engine/stage/Fold.h"
#include "engine/stage/HitBox.h"
#include "engine/stage/SpriteRenderer.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "engine/ui/control/Button.h"
#include "tests/engine/stage/SmallStage.h"

namespace Engine {
namespace {

struct StageTest : SmallStage {
  Ref<SpriteRenderer> Put(const std::string& rows, Vector2 size, std::string_view look, SceneObject* parent = nullptr) {
    const auto renderer = Make(look, parent)->AddComponent<SpriteRenderer>();
    renderer->SetSprite(Ready(rows));
    renderer->SetSize(size);
    return renderer;
  }
};

struct Arena : Component {
  WIRED(SceneObject, effectRoot);
  WIRED(SceneObject, slot);
};

void ExpectNear(const Vector3& actual, const Vector3& expected, float slack = 1e-3f) {
  EXPECT_LT((actual - expected).Length(), slack) << actual.x << ", " << actual.y << ", " << actual.z;
}

}  // namespace

TEST_F(StageTest, PlacesAddUpThroughParentsAndTheirMirrorsOnAnyScreen) {
  Screen::SetSize({1080, 2400});
  const auto parent = Make(R"({"position": [2, 1, 5], "mirrored": true, "scale": 2})");
  const auto child = Make(R"({"position": [3, 1, 1]})", parent.Get());
  // The mirror turns x round and the scale doubles x and y but not the depth: 2 - 2 * 3 = -4, 1 +
  // 2 * 1 = 3 and 5 + 1 = 6.
  ExpectNear(child->GetTransform().StagePosition(), {-4, 3, 6});
  // Leaving the parent keeps the place on the stage, so the local place takes over those numbers.
  child->SetParent(nullptr);
  ExpectNear(child->GetTransform().LocalStagePosition(), {-4, 3, 6});
}

TEST_F(StageTest, ACameraUnderItsGroupTurnsPointsIntoPixelsAndBack) {
  const auto group = Make(R"({"position": [0, 0, -70]})");
  camera = Make(R"({"camera": {"field": 22}})", group.Get())->GetComponent<Camera>();
  // Half of 22 degrees at a distance of 70 gives a half height of 70 * tan(11°) = 13.6, and 375 /
  // 667 of that is 7.65 at the right edge. At z 70 the distance is double, so the same x lies half
  // as far from the middle.
  ExpectNear(camera->GetLens().ToStage({750, 667}, 0), {7.65f, 0, 0}, 0.01f);
  ExpectNear(camera->WorldToScreen({7.65f, 0, 70}), {375 * 1.5f, 667}, 0.1f);

  // Time stands still for whatever is scaled, so the tweens arrive only because they are unscaled.
  Time::SetScale(0);
  Tween::MoveOnStage(group, {3, 2, -35}, 0.5).SetUnscaled();
  Tween::Property(camera, &Camera::FieldOfView, &Camera::SetFieldOfView, 90.0f, 0.5).SetUnscaled();
  Pass(1, 4);
  // The camera now stands at (3, 2, -35) and sees 90 degrees, so at z 0 half its height is 35
  // units and y = 2 + 35 is the top edge.
  ExpectNear(camera->WorldToScreen({3, 37, 0}), {375, 1334}, 0.1f);
}

TEST_F(StageTest, APictureWearsTheMaterialThatItsOwnLookNames) {
  const auto crack = Make(R"({"material": "Crack", "picture": {"size": [1, 1]}})");
  EXPECT_TRUE(crack->GetComponent<SpriteRenderer>()->Material());
  EXPECT_EQ(errors, "");
}

TEST_F(StageTest, ThingsAreSortedAmongCanvasesByLayerThenOrderThenDepth) {
  Open(6, 2);
  // The pictures all begin at the left edge, and each is a pixel wider than the one meant to lie
  // in front of it, so a row of the result reads from front to back. W is the farthest away and
  // still wins by its layer.
  Put("W\n", {1, 2}, R"({"position": [-2.5, 0, 9], "sorting": "CutinSprite"})");
  Make(R"({"layer": "MainUI"})")->AddComponent<Image>()->SetColor(ColorOf('C'));
  const auto canvas = SceneObject::FindFirst<Canvas>();
  canvas->GetObject().GetTransform().SetSize({2 / Screen::Scale(), 2 / Screen::Scale()});
  canvas->GetObject().GetTransform().SetWorldPosition({1, 1});
  Put("R\n", {3, 2}, R"({"position": [-1.5, 0, 9], "sorting": ["FrontSprite", 1]})");
  Put("G\n", {4, 2}, R"({"position": [-1, 0, 1]})");
  const auto root = Make(R"({"position": [0, 0, 4], "sorting": "FrontSprite"})");
  // Takes its layer from the root and lies at z 4 - 2 = 2, thus behind G at 1.
  Put("B\n", {5, 2}, R"({"position": [-0.5, 0, -2]})", root.Get());
  // Its own sorting replaces the root's, and neither the order 7 nor the nearest z lifts it out of
  // the back layer.
  Put("Y\n", {6, 2}, R"({"position": [0, 0, -5], "sorting": ["BackSprite", 7]})", root.Get());
  EXPECT_EQ(Picture(), "WCRGBY\nWCRGBY\n");
}

TEST_F(StageTest, ABandSlidesRoundAndALineJoinsItsPoints) {
  Open(4, 2);
  const auto band = Put("WWWW\nRGBY\n", {4, 1}, R"({"position": [0, 0.5]})");
  // The band shows the lower half of the picture. Whole turns of the offset don't count: -1.75 is
  // the same as 0.25, one pixel of four, so RGBY begins with G.
  band->SetBand(0, 0.5f);
  band->SetOffsetX(-1.75f);
  // The points of the line are places on the stage, so the object's own position and scale leave
  // them alone.
  Make(
      R"({"position": [7, 7], "scale": 3, "line": {"from": [-1, -0.5], "to": [2, -0.5], "width": 1, "colour": "#f0f"}})");
  EXPECT_EQ(Picture(), "GBYR\n.MMM\n");
}

TEST_F(StageTest, PicturesFoldWithTheirParents) {
  Open(4, 4);
  // Turned by 60 degrees, the page is cos(60°) * 4 = 2 pixels wide. Turning the child by -60
  // undoes what it has from its parent.
  const auto book = Make(R"({"position": [0, 0], "sorting": "FrontSprite", "fold": [0, 60]})");
  const auto page = Put("R\nG\n", {4, 4}, R"({"position": [0, 0]})", book.Get());
  EXPECT_EQ(Picture(), ".RR.\n.RR.\n.GG.\n.GG.\n");
  Fold::Turn(page->GetObject(), {0, -60}, 1);
  Pass(1, 3);
  EXPECT_EQ(Picture(), "RRRR\nRRRR\nGGGG\nGGGG\n");
}

TEST_F(StageTest, ACameraDrawsWhatIsWantedIntoATextureWithOneMaterial) {
  Open(4, 2);
  Put("R\n", {2, 2}, R"({"position": [-1, 0]})");
  const auto wanted = Put("G\n", {2, 2}, R"({"position": [1, 0]})");
  const auto second = Instantiate(camera);
  // The square target makes this camera see 2 by 2 units, x from 1 to 3. The wanted picture ends
  // at 2, so it fills the left half of the texture.
  second->GetObject().GetTransform().SetStagePosition({2, 0, -10});
  second->SetTarget(Texture::Target(8, 8));
  const auto material = Material::Of("Greyscale");
  wanted->SetSprite(Ready("Y\n"));
  // With an amount of 0 this material leaves the yellow as it is, while the picture's own one
  // greys it. Yellow in the texture therefore proves that the replacement was used.
  material->SetFloat("_Amount", 0);
  wanted->SetMaterial(Material::Of("Greyscale"));
  second->SetReplacement(material, [&](const Graphic& graphic) { return &graphic == wanted.Get(); });
  Painter painter;
  Camera::DrawTextures(painter);
  EXPECT_EQ(Paint(4, 2, [&](Painter& on) { on.Picture(second->Target(), {0, 0, 4, 2}, {}); }), "YY..\nYY..\n");
  EXPECT_EQ(Picture(), "RR??\nRR??\n") << "the screen keeps its own camera and materials";
}

TEST_F(StageTest, FingersReachItsButtonsAndPassThroughTheRest) {
  Open(6, 2);
  const auto put = [&](std::string_view look) {
    const auto image = Make(look)->AddComponent<Image>();
    image->GetObject().GetTransform().SetSize({200, 200});
    return Ref(&image->GetObject());
  };
  const auto canvas = put(R"({"layer": "BackUI"})");
  canvas->GetTransform().SetSize({5000, 5000});
  const auto picture = put(R"({"position": [-2, 0], "sorting": "FrontSprite", "scale": 0.01})");
  const auto button = put(R"({"position": [2, 0], "sorting": "FrontSprite", "scale": 0.01})");
  button->AddComponent<Button>();
  const auto at = [&](const Ref<SceneObject>& object) {
    return Stage::ObjectAt(camera->WorldToScreen(object->GetTransform().StagePosition()));
  };
  EXPECT_EQ(at(button), button);
  // A picture without a button takes no touch on the stage, so the canvas behind it gets the
  // finger.
  EXPECT_EQ(at(picture), canvas);
}

TEST_F(StageTest, ARayFindsTheNearestBoxThatIsOn) {
  // Half its width is 5 units, yet a ray through x 2.6 at depth 0 already misses it at depth 70.
  Make(R"({"position": [0, 0, 70], "tag": "far", "hitBox": {"size": 10, "group": 12}})");
  // Mirrored, the offset of 1 leads to the left, so the round box has its middle at (1, 0) and a
  // radius of 1. The point (0.2, 0.8) is 1.13 away from there and misses it, though a square would
  // be hit.
  const auto near = Make(
      R"({"position": [2, 0], "mirrored": true, "tag": "near", "hitBox": {"at": [1, 0], "size": 2, "round": true}})");
  const auto tagAt = [](Vector2 point, uint32_t groups = ~0u) {
    const auto hit = HitBox::Nearest(Lens().RayThrough(Lens().ToScreen(point)), groups);
    return hit ? hit->GetObject().Tag() : "";
  };
  EXPECT_EQ(tagAt({0.2f, 0}), "near");
  EXPECT_EQ(tagAt({0.2f, 0.8f}), "far") << "beside the round one";
  EXPECT_EQ(tagAt({2.6f, 0}), "") << "what is far looks small";
  // Only group 12 is asked for, so the nearer box is passed over.
  EXPECT_EQ(tagAt({1, 0}, 1 << 12), "far");
  near->GetComponent<HitBox>()->SetEnabled(false);
  EXPECT_EQ(tagAt({1, 0}), "far");
}

TEST_F(StageTest, ATapOnTheStageIsDownInOneFrameAndUpInTheNext) {
  Stage::Open();
  Make(R"({"position": [3, -4], "sorting": "FrontSprite", "hitBox": {"at": [0, 2]}})")->SetName("wolf");
  ASSERT_TRUE(Input::Tap("wolf"));
  // A reference, so the same variable shows the state of the finger after each pass.
  const Input::Touch& finger = Input::FirstFinger();
  Pass(0.1);
  EXPECT_TRUE(finger.wentDown && finger.isDown && !finger.wentUp);
  // The box sits two units above the thing's own place, and the tap has to land in it.
  EXPECT_TRUE(HitBox::Nearest(Lens().RayThrough(finger.position)));
  Pass(0.1);
  EXPECT_TRUE(!finger.wentDown && !finger.isDown && finger.wentUp);
  Pass(0.1);
  EXPECT_FALSE(finger.wentUp);
}

TEST_F(StageTest, FieldsOnTheStageAreNeitherPutIntoColumnsNorGivenPanels) {
  Stage::Open();
  const auto arena = SceneObject::Create("arena")->AddComponent<Arena>();
  Looks::Apply(*arena, *Json::Parse(R"({"sorting": "FrontSprite", "slot": {"position": [2, 1]}})"), "a test");
  const auto effect = Make(R"({"position": [1, 1]})", arena->effectRoot.Get());
  // Has no look, so its whole place comes from the slot at (2, 1).
  const auto plain = SceneObject::Create("plain", arena->slot.Get());
  Pass(0.2, 2);
  ExpectNear(effect->GetTransform().StagePosition(), {1, 1});
  ExpectNear(plain->GetTransform().StagePosition(), {2, 1});
  // A panel behind one of the fields would be drawn and counted here.
  EXPECT_EQ(RenderDevice::Current().LastFrame().drawCalls, 0);
}

}  // namespace Engine
