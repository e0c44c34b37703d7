// Compares whole pictures: every value that a component hands to a shader has to show.
#include "engine/motion/Particles.h"
#include "engine/stage/SpriteRenderer.h"
#include "engine/ui/Image.h"
#include "game/unseen/EffectPieces.h"
#include "game/unseen/ParticleMesh.h"
#include "game/view/effect/camera/BlockNoise.h"
#include "game/view/effect/camera/BlurandVignette.h"
#include "game/view/effect/camera/DotFadeCommandBuffer.h"
#include "game/view/effect/camera/RadialBlur.h"
#include "tests/engine/stage/SmallStage.h"

namespace Varek::View::Effect {
namespace {

// Every test starts from the same coloured pattern across the whole screen, drawn behind whatever
// the test adds. The size of the sprite equals that of the screen, so a second sprite with the
// same pattern covers the first exactly.
struct ShaderValues : SmallStage {
  static constexpr int width = 48, height = 104;  // a tall screen

  void SetUp() override {
    SmallStage::SetUp();
    Open(width, height);
    // Colours change every two pixels along a row, and y * y / 5 shifts the rows unevenly: row 3
    // by one colour, row 4 by three. Since neighbouring rows seldom match, a small displacement in
    // either direction changes the picture.
    std::string rows;
    for (int y = 0; y < height; y++, rows += '\n')
      for (int x = 0; x < width; x++) rows += "RGBYMCW"[(x / 2 + y * y / 5) % 7];
    pattern = Ready(rows);
    Put(R"({"sorting": "BackSprite"})");
    // The time is fixed, so effects that depend on it give the same picture each time they are
    // drawn, and differences come from the values alone.
    Material::Globals().SetFloat("_Time", 1.3f);
  }
  Ref<SpriteRenderer> Put(std::string_view look) {
    const auto renderer = Make(look)->AddComponent<SpriteRenderer>();
    renderer->SetSprite(pattern);
    renderer->SetSize({width, height});
    return renderer;
  }
  static std::vector<uint8_t> Pixels() {
    // Draws the frame; the letters are dropped, and the raw bytes are read back from the device.
    // Bytes also show changes of colour that are too small to turn one letter into another.
    Picture();
    return RenderDevice::Current().ReadPixels();
  }
  // The rows of a picture in letters, from the top.
  static std::string Rows(const std::string& picture, int from, int count) {
    // A row takes width + 1 letters because of its line break.
    return picture.substr(from * (width + 1), count * (width + 1));
  }
  // So many pixels across the middle of the screen, in a canvas.
  static Ref<SceneObject> Strip(std::string_view look, float pixels, SceneObject* parent = nullptr) {
    const auto object = Make(look, parent);
    // Sizes on a canvas are scaled when they are drawn, so the wanted pixels are divided by the
    // scale first.
    object->GetTransform().SetSize(Vector2{width, pixels} / Screen::Scale());
    return object;
  }

  SpritePtr pattern;
};

}  // namespace

TEST_F(ShaderValues, EachRestsUnseenAndEachOfItsValuesShowsWhileItWorks) {
  // With these values the shaders that share them are visibly at work, which is needed before a
  // change to one value can show.
  constexpr const char* torn = R"({"_LineNoise": 0.5, "_BlockNoiseAmounte": 0.5, "_LineNoiseBlack": 0.5})";
  const struct {
    const char *shader, *working, *changes;  // a change to true is one to a texture
  } cases[] = {
      {"Noise/Glitch", R"({"_LineNoise": 0.5, "_BlockNoiseAmounte": 0.5, "_ChromaticOffsetX": 0.05})",
       R"({"_NoiseSpeed": 3, "_NoiseScale": [4, 9, 0, 0], "_LineNoise": 0.1, "_LineNoisInversion": 0.5, "_TextureRGB": 1,
           "_LineNoiseOffset": 1, "_ChromaticOffsetX": 0, "_ChromaticOffsetY": 0.1, "_SyncLineNoise": 1,
           "_BlockNoiseScale": [3, 3, 0, 0], "_BlockNoiseSpeed": 3, "_BlockNoiseAmounte": 0.1})"},
      {"Noise/Candlelight", R"({"_LineNoise": 0.5})", R"({"_LineNoise": 1, "_NoiseSpeed": 3})"},
      {"Noise/GrabBlack", torn, R"({"_LineNoiseBlack": 1, "_LineNoise": 0, "_BlockNoiseAmounte": 0})"},
      {"Noise/GrabBlockMask", torn, R"({"_LineNoise2": 0.1, "_BlockNoiseAlpha": 1, "_BlockNoiseScale": [3, 3, 0, 0]})"},
      {"Rovizuvi/ImageEffect/BlockNoise", R"({"_RandomNoise": 1, "_LineNoiseThreshold": 0.5})",
       R"({"_RandomNoise": 0.3, "_RandomNoiseSize": 4, "_RandomNoiseSpeed": 0.01, "_LineNoiseThreshold": 0,
           "_LineNoiseScale": 1, "_Grayscale": 0.5, "_LineNoiseTex": true, "_LineNoiseGlitchTex": true})"},
      {"Rovizuvi/ImageEffect/RadialBlur", R"({"_Strength": 0.5, "_RadialCount": 6})",
       R"({"_Strength": 1, "_RadialCount": 3, "_Pow": 2, "_Speed": 10, "_CenterPos": [0.2, 0.8, 0, 0], "_Grayscale": 1,
           "_RadialNoiseTex": true})"},
      {"Rovizuvi/ImageEffect/DotFade", R"({"_FadeEffect": 0.6})", R"({"_DetailTex": true})"},
      {"CharacterCard", R"({"_TopShadow": 0})", R"({"_TopShadow": -1.2, "_UnderShadow": 0, "_Random": 0.4})"},
      {"Burn", R"({"_Cutout": 0.5})",
       R"({"_DissolveSize": 1, "_CenterPos": [200, 0, 0, 0], "_VertexColorMask": true})"},
      {"LodBlur", R"({"_Fill": 0.5})", R"({"_FillColor": "#f00"})"},
      {"Effect", R"({"_HeatForce": 0.2, "_Parallax": 0.2, "_SpecColor": "#888", "_IllumColor": "#444"})",
       R"({"_MainTex_ST": [2, 1, 0.1, 0], "_BumpMap": true, "_DecalTex": true, "_ParallaxMap": true, "_Illum": true,
           "_Color": "#f00", "_TintColor": "#0f0", "_Emission": "#444", "_Shininess": 0, "_Cutoff": 1.1})"}};
  // Taken before the front sprite exists. That sprite then shows the same pattern in the same
  // place, so a shader that is at rest has to reproduce these bytes.
  const auto plain = Pixels();
  const auto front = Put(R"({"sorting": "FrontSprite"})");
  for (const auto& [shader, working, changes] : cases) {
    front->SetMaterial(Material::Of(shader));
    EXPECT_TRUE(Pixels() == plain) << shader << " at rest";
    // The working values plus the name of the shader are the base for all changes of this case. It
    // is the picture of this base, not the plain one, that each change is compared with.
    const Json values = Json::Parse(working)->Set("shader", shader), each = *Json::Parse(changes);
    front->SetMaterial(ReadMaterial(values));
    const auto atWork = Pixels();
    EXPECT_FALSE(atWork == plain) << shader;
    for (const auto& [name, value] : each.Members()) {
      // Starts from a new copy of the working values each time, so changes do not add up and each
      // has to show by itself. For true the material keeps the working values and only receives
      // the small texture on the next line.
      front->SetMaterial(ReadMaterial(value.Bool() ? values : Json(values).Set(name, value)));
      if (value.Bool()) front->Material()->SetTexture(name, Ready("RB\nGW\nBR\n")->texture);
      EXPECT_FALSE(Pixels() == atWork) << shader << " " << name;
    }
  }
}

TEST_F(ShaderValues, EffectsOverThePictureLeaveAPopupSharpAndSurviveARestoredDevice) {
  // The strip is 8 pixels high in the middle of 104, which is rows 48 to 55. The checks below
  // compare rows 0 to 39 and 64 to 103 for the effect and leave out the 8 rows next to the popup
  // on either side.
  const auto popup = Strip(R"({"sprite": "", "colour": "#fff"})", 8, Make(R"({"layer": "PopupUI"})").Get());
  popup->GetComponent<Image>()->SetSprite(Ready("RGB\n"));
  const std::string plain = Picture();
  const auto expectItToWork = [&](Ref<ImageEffect> effect, const char* name) {
    const std::string changed = Picture();
    EXPECT_NE(Rows(changed, 0, 40), Rows(plain, 0, 40)) << name;
    EXPECT_NE(Rows(changed, 64, 40), Rows(plain, 64, 40)) << name;
    EXPECT_EQ(Rows(changed, 48, 8), Rows(plain, 48, 8)) << name;
    // After the device is restored the effect has to draw the same picture again without being set
    // up anew.
    RenderDevice::Current().Restore();
    EXPECT_EQ(Picture(), changed) << name;
    // Removes the effect before the next one is made. Otherwise the following comparisons with the
    // plain picture would see two effects at once.
    effect->GetObject().DestroyNow();
    EXPECT_EQ(Picture(), plain) << name;
  };
  expectItToWork(Make("{}")->AddComponent<BlockNoise>(), "block noise");
  expectItToWork(Make("{}")->AddComponent<RadialBlur>(), "radial blur");
  expectItToWork(Make("{}")->AddComponent<GaussianBlurandVignette>(), "eyelids");
  expectItToWork(Make("{}")->AddComponent<SimpleBloom>(), "bloom");
  const auto dots = Make("{}")->AddComponent<DotFadeCommandBuffer>();
  // The others show with their default values, but the dots need a fade that is under way. No time
  // passes afterwards, so the pictures before and after the restore come from the same moment of
  // the fade.
  dots->PlayDotFade(false, {});
  expectItToWork(dots, "dots");
}

TEST_F(ShaderValues, AGlitchInAMaskTearsOnlyWhatTheMaskLetsThrough) {
  const std::string plain = Picture();
  // The glitch is as high as the screen, but its parent is a mask of 8 pixels. Only rows 48 to 55
  // may therefore differ; the 48 rows above and the 48 below have to stay as they were.
  Strip(R"({"sprite": "", "material": {"shader": "Noise/Glitch", "_LineNoisInversion": 1}})", height,
        Strip(R"({"mask": true})", 8).Get());
  const std::string torn = Picture();
  EXPECT_NE(Rows(torn, 48, 8), Rows(plain, 48, 8));
  EXPECT_EQ(Rows(torn, 0, 48) + Rows(torn, 56, 48), Rows(plain, 0, 48) + Rows(plain, 56, 48));
}

// They once covered what was behind them as soon as their object had a mesh effect.
TEST_F(ShaderValues, ParticlesThatGlowGoOnGlowingWithAMeshOfTheirOwn) {
  // A speed of 0 and a life of 9 seconds keep the five sparks in place, so the later pictures can
  // be compared with the first.
  const auto sparks = Make(R"({"sorting": "FrontSprite", "particles": {
      "bursts": [[0, 5]], "life": 9, "size": 20, "speed": 0, "radius": 10, "additive": true}})");
  Pass(0.2, 2);
  const auto glowing = Pixels();
  // Without the mesh they are rectangles, for which drivers may round in another way.
  const auto isGlowing = [&] {
    // Allows each byte to differ by up to 6, which covers rounding but not a sprite that replaces
    // the light behind it.
    return std::ranges::equal(Pixels(), glowing, [](int a, int b) { return std::abs(a - b) <= 6; });
  };
  const auto mesh = sparks->AddComponent<ParticleMesh>();
  EXPECT_TRUE(isGlowing());
  // Twice the width goes far beyond that tolerance, which proves that the mesh is really the one
  // being drawn.
  mesh->scale = Vector2{2, 1};
  EXPECT_FALSE(isGlowing());
}

}  // namespace Varek::View::Effect
