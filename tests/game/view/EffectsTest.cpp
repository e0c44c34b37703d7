/*
 * Renders a small coloured picture through each effect and compares it, letter by letter, with the
 * untouched one, or feeds vertices straight to the mesh effects and looks at what comes back. The
 * picture tests begin with PutPicture, which opens the stage and returns the renderer; effects of
 * the whole screen are then added to the camera's object. Picture() reads the result as text, one
 * letter for a pixel and a newline after each row. The mesh tests need no picture and get their
 * component from New.
 */
#include "engine/ui/Image.h"
#include "game/unseen/EffectPieces.h"
#include "game/unseen/MeshEffects.h"
#include "game/view/effect/EndingEffect.h"
#include "game/view/effect/LineRendererPositionSet.h"
#include "game/view/effect/camera/BlockNoise.h"
#include "game/view/effect/camera/RadialBlur.h"
#include "tests/engine/stage/SmallStage.h"

namespace Varek::View::Effect {
namespace {

struct EffectsTest : SmallStage {
  static constexpr const char* rows =
      "RGBYRGBY\nMCRGMCRG\nBYMCBYMC\nRGBYRGBY\nMCRGMCRG\nBYMCBYMC\nRGBYRGBY\nMCRGMCRG\n";

  // Eight by eight letters on a stage and a sprite of the same size, so that each letter of rows
  // is one pixel and an effect at rest gives back exactly rows.
  Ref<SpriteRenderer> PutPicture() {
    Open(8, 8);
    const auto renderer = Make(R"({"sorting": "FrontSprite"})")->AddComponent<SpriteRenderer>();
    renderer->SetSprite(Ready(rows));
    renderer->SetSize({8, 8});
    return renderer;
  }
  template <class T>
  static Ref<T> New() {
    return SceneObject::Create("thing")->AddComponent<T>();
  }
};

}  // namespace

TEST_F(EffectsTest, ShadersLeaveThePictureAloneAtRestAndChangeItOnTheWay) {
  const auto picture = PutPicture();
  // At rest the value must leave the picture as it is, at middle it must change it. GlowWave and
  // Shine appear twice because both ends of their range are at rest: _ShineSpeed shows nothing at
  // -1 and at 1, but something at 0.
  const struct {
    const char *shader, *value;
    float rest, middle;
  } cases[] = {{"Glow", "_MMultiplier", 0, 0.5f},   {"GlowWave", "_Disp", 0, 0.5f},
               {"GlowWave", "_Disp", 1, 0.5f},      {"Shine", "_ShineSpeed", -1, 0},
               {"Shine", "_ShineSpeed", 1, 0},      {"Dissolve", "_Disp", 0, 0.5f},
               {"Burn", "_Cutout", 0, 0.5f},        {"Crack", "_MaskScale", 1, 0.3f},
               {"Crack", "_MaskScaleY", 1, 0.3f},   {"Crack", "_FlareThreshold", 1.33f, 0.5f},
               {"LodBlur", "_MipLevel", 0, 1},      {"LodBlur", "_BlurStrength", 0, 0.5f},
               {"LodBlur", "_Fill", 0, 0.5f},       {"LodBlur", "_Brightness", 1, 0.5f},
               {"LodBlur", "_RimBrightness", 0, 1}, {"LodBlur", "_VertexColorMaskThreshold", 0, 0.5f},
               {"Effect", "_Strength", 1, 0.5f},    {"Effect", "_HeatForce", 0, 0.3f},
               {"Effect", "_Parallax", 0, 0.5f},    {"Rovizuvi/ImageEffect/DotFade", "_FadeEffect", 0, 0.7f}};
  for (const auto& [shader, value, rest, middle] : cases) {
    // The material has to come without the values of the case before. LodBlur, for example, would
    // still blur with _MipLevel 1 when _BlurStrength is tested at rest.
    picture->SetMaterial(Material::Of(shader));
    picture->Material()->SetFloat(value, rest);
    EXPECT_EQ(Picture(), rows) << shader;
    picture->Material()->SetFloat(value, middle);
    EXPECT_NE(Picture(), rows) << shader;
  }
}

TEST_F(EffectsTest, TheGreyNoiseFadesInAndOutAndAStopCancelsItsDelayedStart) {
  PutPicture();
  const auto noise = camera->GetObject().AddComponent<BlockNoise>();
  // The component starts disabled, so playing has to switch it on by itself.
  noise->SetEnabled(false);
  noise->PlayGrayscaleNoise();
  Pass(0.7, 14);
  // Without any of the six colour letters, what is left of the picture is grey.
  EXPECT_EQ(Picture().find_first_of("RGBYMC"), std::string::npos);
  noise->StopGrayscaleNoise();
  Pass(0.7, 14);
  EXPECT_FALSE(noise->IsEnabled());

  // Stopped in the same frame, the start that is still waiting must not switch the noise on later.
  noise->PlayGrayscaleNoise();
  noise->StopGrayscaleNoise();
  Pass(0.2, 4);
  EXPECT_FALSE(noise->IsEnabled());
  noise->ActiveShader();
  EXPECT_EQ(Picture(), rows);
}

TEST_F(EffectsTest, ARadialBlurOfOneSampleIsNone) {
  PutPicture();
  const auto blur = camera->GetObject().AddComponent<RadialBlur>();
  EXPECT_NE(Picture(), rows);
  blur->radialCount = 1;
  EXPECT_EQ(Picture(), rows);
}

TEST_F(EffectsTest, TheEndingIsWhiteUntilItsCircleHasGrown) {
  const auto picture = PutPicture();
  const auto ending = camera->GetObject().AddComponent<EndingEffect>();
  ending->Initialize(&picture->GetObject(), camera);
  // A whole second passes before Play, so the white doesn't give way by itself.
  Pass(1, 60);
  EXPECT_EQ(Picture().find_first_not_of("W\n"), std::string::npos);
  ending->Play();
  Pass(0.3, 20);
  const std::string half = Picture();
  EXPECT_EQ(half.front(), 'W');
  // A row takes nine characters with its newline, so 4 * 9 + 4 is the fifth pixel of the fifth
  // row, in the middle, where the circle opens first. The corner is still white.
  EXPECT_EQ(half[4 * 9 + 4], rows[4 * 9 + 4]);
  Pass(0.5, 30);
  EXPECT_FALSE(ending->IsEnabled());
}

TEST_F(EffectsTest, BlendingClampsAndKeepsTheAlpha) {
  using Mode = BlendColor::BlendMode;
  const auto blend = New<BlendColor>();
  blend->color = Color{0.5f, 0.75f, 0, 0.1f};
  // With 0.5 in each channel of the vertex, adding gives 0.5 + 0.75 = 1.25, which is held at 1,
  // and subtracting gives -0.25, held at 0. The alpha stays the vertex's 0.5 in each mode; the
  // blend's own 0.1 never gets in.
  const std::pair<Mode, Color> cases[] = {{Mode::Multiply, {0.25f, 0.375f, 0, 0.5f}},
                                          {Mode::Additive, {1, 1, 0.5f, 0.5f}},
                                          {Mode::Subtractive, {0, 0, 0.5f, 0.5f}},
                                          {Mode::Override, {0.5f, 0.75f, 0, 0.5f}}};
  for (const auto& [mode, expected] : cases) {
    std::vector<UIVertex> vertices{{.color = {0.5f, 0.5f, 0.5f, 0.5f}}};
    blend->blendMode = mode;
    blend->ModifyMesh(vertices);
    EXPECT_EQ(vertices[0].color, expected);
  }
}

TEST_F(EffectsTest, ABlurredOutlinePutsTenShadowsBehindTheGraphic) {
  std::vector<UIVertex> vertices(6);
  New<OutlineBlur>()->Blur(vertices);
  // Six vertices become 11 * 6 = 66: ten shadows and the graphic. The graphic comes last, from
  // index 60, since later triangles are drawn over earlier ones; 54 begins the tenth shadow.
  ASSERT_EQ(vertices.size(), 66);
  EXPECT_EQ(vertices[54].position, (Vector2{-8, -8}));
  EXPECT_EQ(vertices[60].position, Vector2{});
  EXPECT_EQ(vertices[60].color, Color::White());
}

TEST_F(EffectsTest, TheSecondCoordinatesCountFromTheOriginAndSurviveAFlatMesh) {
  std::vector<UIVertex> vertices{{.position = {10, 0}}, {.position = {40, 0}}};
  New<UGuiEffectUV1>()->SetUV1(vertices);
  // 10 of 40 is 0.25; counted from the leftmost vertex it would be 0. All vertices have the height
  // 0, which must give 0 and not a division by zero.
  EXPECT_EQ(vertices[0].uv1, (Vector2{0.25f, 0}));
}

TEST_F(EffectsTest, AMaskControllerLeavesAMaterialThatIsSharedAlone) {
  const auto shared = Material::Of("TextureMask");
  const auto image = New<Image>();
  image->SetMaterial(shared);
  image->GetObject().AddComponent<UGUIMaskShaderController>()->Offset = Vector2{0.5f, 0};
  Pass(0.1);
  // The first two numbers are the scale, the last two the offset. The image shows the new value
  // while the shared material has none set, so the controller must have given the image a material
  // of its own.
  EXPECT_EQ(image->Material()->GetColor("_MaskTex_ST"), (Color{1, 1, 0.5f, 0}));
  EXPECT_TRUE(shared->Values().empty());
}

TEST_F(EffectsTest, AReplayedLineGrowsKeepsTheLastPlaceOfALostEndAndGoes) {
  const auto line = New<LineRendererPositionSet>();
  line->setStart = Make(R"({"position": [0, 0]})");
  line->setEnd = Make(R"({"position": [10, 0]})");
  line->lineType = LineRendererPositionSet::LineType::ReplayFromLhs;
  const auto reach = [&] { return line->GetComponent<LineRenderer>()->Position(1).x; };
  Pass(0.06, 3);
  EXPECT_NEAR(reach(), 3, 1e-3);
  // The end goes away in the middle of the growth. The line still has to reach 10, the place where
  // the end was last seen.
  line->setEnd->Destroy();
  Pass(0.6, 30);
  EXPECT_NEAR(reach(), 10, 1e-3);
  Pass(0.2, 10);
  EXPECT_FALSE(line);
}

}  // namespace Varek::View::Effect
