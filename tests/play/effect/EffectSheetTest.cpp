// Steps through the shaders and the effects over the picture. With SHOTS=folder it leaves docs/effects*.webp.
#include "engine/ui/looks/Looks.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/unseen/EffectPieces.h"
#include "game/unseen/MeshEffects.h"
#include "game/unseen/ShaderParamContoroller.h"
#include "game/view/effect/CharacterCardEffects.h"
#include "game/view/effect/EndingEffect.h"
#include "game/view/effect/ScenarioStillAnimAssistance.h"
#include "game/view/effect/camera/BlurandVignette.h"
#include "game/view/effect/camera/CameraEffectPlayers.h"
#include "game/view/effect/camera/DotFadeCommandBuffer.h"
#include "game/view/effect/camera/ScreenCapture.h"
#include "game/view/effect/material/GlitchNoiseController.h"
#include "game/view/effect/material/ShinyChangeValue.h"
#include "game/view/effect/material/UGUIDissolveShaderController.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using namespace View::Effect;

// Holds one sheet over the title page and hangs each piece of a test on it, so that destroying the
// sheet clears the picture for the next effect.
struct EffectSheet : PlayFixture {
  void SetUp() override {
    Return();
    StartAtTitle();
    See("topStartParts");
    Pass(3);
    // The sheet is still empty during this first call, so the new piece gets no parent. Pieces
    // made later become its children.
    sheet = Make(R"({"layer": "PopupUI", "at": "stretch"})");
  }
  // The look is written as JSON. Text that cannot be parsed ends the test at value() instead of
  // leaving a blank piece in the picture.
  Ref<SceneObject> Make(const std::string& look) {
    const auto object = SceneObject::Create("piece", sheet.Get());
    Looks::Apply(*object, Json::Parse(look).value(), "the sheet of effects");
    return object;
  }

  // A row of one picture at the start, on the way and at the end of a shader's value.
  template <class Driver, class Value>
  void ShowRow(float y, const std::string& material, Authored<Value> Driver::* field, std::array<Value, 3> values) {
    // The pictures stand at x = -230, 0 and 230. They are 210 wide, which leaves a gap of 20. Each
    // gets a driver of its own, and the member pointer tells which of its values to set.
    for (int i = 0; i < 3; i++) {
      const auto object = Make(R"({"sprite": "portrait", "size": [210, 210], "material": )" + material + "}");
      object->GetTransform().SetAnchoredPosition({230.0f * static_cast<float>(i - 1), y});
      (*object->AddComponent<Driver>()).*field = values[i];
    }
  }
  // Puts an effect on words instead of a picture. They share one line at y = -590, so the caller
  // gives only x, and the component is returned so that its colours can be set.
  template <class T>
  Ref<T> OnWords(float x) {
    const auto object =
        Make(R"({"text": "Clear", "font": 70, "align": "centre middle", "colour": "gold", "size": [300, 100]})");
    object->GetTransform().SetAnchoredPosition({x, -590});
    object->NeedComponent<Text>();
    return object->AddComponent<T>();
  }
  // Replaces the sheet by a plain object without the popup layer or any look, for effects that
  // work on the whole picture. References to pieces of the old sheet must not be used after this
  // call.
  template <class T>
  Ref<T> OverTitle() {
    sheet->Destroy();
    sheet = SceneObject::Create("effect");
    return sheet->AddComponent<T>();
  }
  // Time passes before each shot, so the first shows the effect one step in, and the whole film
  // takes shots * step seconds.
  void Film(const std::string& name, int shots, double step) {
    for (int i = 0; i < shots; i++) {
      Pass(step);
      Shot(name);
    }
  }

  Ref<SceneObject> sheet;
};

TEST_F(EffectSheet, EachPlaysToItsEnd) {
  // Made first, so that the dark ground lies behind the rows.
  Make(R"({"at": "stretch", "sprite": "", "colour": "#281c30"})");
  ShowRow(540, R"({"shader": "Dissolve", "_EdgeColor": "#ff9030"})", &UGUIDissolveShaderController::disp,
          {0, 0.5f, 0.8f});
  ShowRow(310, R"("Glow")", &UGUIGlowShaderController::weaponEffectPower, {0, 0.4f, 1});
  ShowRow(80, R"("GlowWave")", &UGUIGlowWaveShaderController::disp, {0.25f, 0.5f, 1});
  ShowRow(-150, R"({"shader": "TextureMask", "_MaskTex": {"texture": "star"}})", &UGUIMaskShaderController::Tiling,
          {Vector2{1, 1}, {2, 2}, {4, 4}});
  int shone = 0;
  // The target also decides the place: -0.4 stands left, 0.1 in the middle and 1 on the right.
  for (const float to : {-0.4f, 0.1f, 1.0f}) {
    const auto object = Make(R"({"sprite": "portrait", "size": [210, 210], "material": "Shine"})");
    object->GetTransform().SetAnchoredPosition({to < 0 ? -230.0f : to < 1 ? 0 : 230, -380});
    object->AddComponent<ShinyChangeValue>()->StartAnimation(-1, to, 0, [&] { shone++; });
  }
  OnWords<OutlineBlur>(-170)->effectColor = Color{1, 0.3f, 0.1f, 0.25f};
  OnWords<BlendColor>(170)->color = Color{0.4f, 1, 0.8f};
  // None may have finished after 1.9 seconds, and all three must have after 2.1, although their
  // targets differ. So the time of a run does not depend on how far it goes.
  Pass(1.9);
  EXPECT_EQ(shone, 0);
  Film("shaders", 1, 0.2);
  EXPECT_EQ(shone, 3);

  const auto noise = OverTitle<BlockNoise>();
  bool isOver = false;
  sheet->AddComponent<ColiseumBlockNoiseController>()->Play(noise, [&] { isOver = true; });
  Film("block-noise", 2, 0.15);
  Pass(1);
  EXPECT_TRUE(isOver);
  // The controller has to switch the effect off itself when it ends, or the noise would stay on
  // the picture.
  EXPECT_FALSE(noise->IsEnabled());

  const auto blur = OverTitle<RadialBlur>();
  const auto player = sheet->AddComponent<RadialBlurContoroller>();
  player->PlayBlur(blur);
  player->PlayGrayScale(blur);
  Film("radial-blur", 2, 0.3);
  // Stopping takes back the blur alone. The grey stays at 1, which is why the component has to
  // remain enabled.
  player->StopBlur();
  Pass(1);
  EXPECT_EQ(blur->strength, 0);
  EXPECT_EQ(blur->grayscale, 1);
  EXPECT_TRUE(blur->IsEnabled());

  const auto ending = OverTitle<EndingEffect>();
  // The ending gets a camera of its own, made as a child of the sheet so that it goes when the
  // sheet is destroyed.
  ending->Initialize(sheet, Make(R"({"position": [0, 0, -70], "camera": {}})")->GetComponent<Camera>());
  ending->SetLayer(Layer::MainUI);
  ending->Play();
  Film("ending", 1, 0.5);
}

TEST_F(EffectSheet, DrivenMaterialsShowOnPicturesAndInAMask) {
  Make(R"({"at": "stretch", "sprite": "title-sky"})");
  ShowRow(540, R"("LodBlur")", &LodBlurAssistance::mipLevel, {0, 1.5f, 2.5f});
  ShowRow(310, R"("LodBlur")", &LodBlurAssistance::rimBrightness, {0, 0.4f, 1});
  ShowRow(80, R"({"shader": "Effect", "_BumpMap": {"texture": "star"}})", &ShaderParamContoroller::ParamLabel,
          {ShaderParamLabelType::None, ShaderParamLabelType::_HeatForce, ShaderParamLabelType::_Parallax});
  // ShowRow does not return its drivers, so they are looked up among the sheet's children. At this
  // point that finds the three of the row just made.
  for (const auto& driver : sheet->GetComponentsInChildren<ShaderParamContoroller>())
    driver->paramAdd = ShaderParamAddType::Curve;
  for (int i = 0; i < 3; i++) {
    const auto crack = Make(R"({"sprite": "battle-rays", "size": [210, 210], "material": "Crack"})");
    crack->GetTransform().SetAnchoredPosition({230.0f * static_cast<float>(i - 1), -150});
    // The outer two each differ from the middle one in a single value: the left in its mask scale
    // (0.2 against 1), the right in its flare threshold (0.2 against 1.33).
    crack->AddComponent<ColiseumCrackUpdate>()->SetMaskScale(i == 0 ? 0.2f : 1);
    crack->GetComponent<ColiseumCrackUpdate>()->SetFlareThreshold(i == 2 ? 0.2f : 1.33f);
  }
  Make(R"({"sprite": "portrait", "size": [330, 330], "x": -180, "y": -460})");
  // Made after the portrait at the same place, so that the noise lies over it.
  Make(R"({"sprite": "", "size": [330, 330], "x": -180, "y": -460, "material": "Noise/GrabBlack"})")
      ->AddComponent<GrabBlackNoiseController>()
      ->blockNoiseAmounte = 0.2f;
  Make(R"({"sprite": "portrait", "size": [330, 330], "x": 180, "y": -460})");
  // The mask is as wide as the portrait but half as high, 165 of 330, so the noise should show in
  // a band across the middle and leave the rest of the portrait clear.
  const auto mask = Make(R"({"mask": true, "size": [330, 165], "x": 180, "y": -460})");
  const auto masked =
      Make(R"({"sprite": "", "colour": "ember", "size": [330, 330], "material": "Noise/GrabBlockMask"})");
  // Make hangs every piece on the sheet, so the noise has to be moved under the mask before it can
  // be cut by it.
  masked->SetParent(mask.Get(), false);
  const auto noise = masked->AddComponent<GrabBlockNoiseMaskAssistance>();
  noise->material = masked->GetComponent<Image>()->Material();
  noise->lineNoise = 0.4f;
  noise->blockNoiseAmounte = 0.3f;
  noise->blockNoiseAlpha = 0.5f;
  Film("driven", 1, 0.3);
  // Reads the material back from the image, to prove that the driver's value reached what is drawn
  // and not just the driver's own field.
  EXPECT_EQ(masked->GetComponent<Image>()->Material()->GetFloat("_BlockNoiseAlpha"), 0.5f);
}

TEST_F(EffectSheet, CardsAppearAndBurn) {
  Make(R"({"at": "stretch", "sprite": "", "colour": "#281c30"})");
  const auto card = [&](float x, float y) {
    const auto object = Make(R"({"sprite": "hall", "aspect": false, "material": "CharacterCard"})");
    object->GetTransform().SetAnchoredPosition({x, y});
    object->GetTransform().SetScale({2, 2});
    return object;
  };
  using enum CharacterCardBurnHalfView::BurnType;
  int ends = 0;
  // The upper half burns on the left card and the lower half on the right one, with different
  // values, and both report to the same counter.
  for (const auto half : {Top, Under})
    card(half == Top ? -180 : 180, -260)
        ->AddComponent<CharacterCardBurnHalfView>()
        ->PlayBurn(half, [&] { ends++; }, half == Top ? 3 : 2.5f, 1, -1.2f);
  const auto appearing = card(0, 260)->AddComponent<CharacterCardEffectView>();
  appearing->GetObject().GetTransform().SetSize({160, 200});
  appearing->SetCard(false);
  appearing->PlayEffect(1.5f, 0.5f, 1, [&] { ends++; });
  // By the last check 5 * 0.58 + 0.3 = 3.2 seconds have passed, in which both burning cards and
  // the appearing one must each have ended once.
  Film("cards", 5, 0.58);
  Pass(0.3);
  EXPECT_EQ(ends, 3);
}

TEST_F(EffectSheet, ThePanelForDevelopersPlaysTheDots) {
  sheet->AddComponent<DebugDotFadeCommandBuffer>();
  Pass(0.1);
  Tap("Setup");
  TapAndGoOn("PlayTransitionOut");
  Pass(0.5);
  // The test does not add this component itself, but finds it on the sheet after Setup was tapped.
  // It is enabled during the transition and must be off again a second later.
  EXPECT_TRUE(sheet->GetComponent<DotFadeCommandBuffer>()->IsEnabled());
  Pass(1);
  EXPECT_FALSE(sheet->GetComponent<DotFadeCommandBuffer>()->IsEnabled());
}

TEST_F(EffectSheet, WholePicturesPlayToTheirEnds) {
  // Counts the dots, the eyelids and the melting picture. Bloom and glitch take no callback and
  // are just filmed.
  int ends = 0;
  OverTitle<DotFadeCommandBuffer>()->PlayDotFade(true, [&] { ends++; });
  Film("dots", 2, 0.3);
  Pass(1);

  const auto lids = OverTitle<BlurandVignetteControl>();
  lids->ResetCurve(false);
  lids->Open([&] { ends++; }, false);
  Film("eyelids", 2, 0.16);
  Pass(1);

  OverTitle<SimpleBloom>();
  Film("bloom", 1, 0.1);

  const auto glitch = OverTitle<GlitchNoiseController>();
  // One controller takes the three types in turn, so each change has to work on an effect that is
  // already running.
  for (const auto type :
       {NoiseType::DuskbellBeforeNoiseLevel2, NoiseType::DuskbellAfterNoiseLevel2, NoiseType::SnowAfterNoise}) {
    glitch->SetNoiseType(type);
    Film("glitch", 1, 0.1);
  }

  const auto capture = OverTitle<ScreenCaptureAssistance>();
  Pass(0.1);
  capture->PlayScreenCapture();
  Pass(0.1);
  // The hall is added after the capture, so the pictures show whether the frozen title covers it
  // and then melts away to reveal it.
  Make(R"({"at": "stretch", "sprite": "hall"})");
  Film("frozen", 1, 0.1);
  capture->PlayFadeoutBlur([&] { ends++; });
  Film("melting", 3, 0.14);
  Pass(0.2);
  EXPECT_EQ(ends, 3);
}

TEST_F(EffectSheet, AStorysPageBurnsThenItsStillsAndTheMusicStopsInTheDark) {
  const auto stills = sheet->AddComponent<ScenarioStillAnimAssistance>();
  Make(R"({"at": "stretch", "sprite": "", "colour": "#000"})");
  stills->bgColoredImage = Make(R"({"at": "stretch", "sprite": "title-sky"})")->GetComponent<Image>();
  const auto words = Make(R"({"text": "And the page took fire.", "font": 60, "align": "centre"})");
  words->GetTransform().SetSize({700, 100});
  const auto fire = Make("{}");
  // Collects words instead of a count, because the order matters too: the silence has to come
  // before the end.
  std::string heard;
  stills->Initialize(words, {}, fire, [&] { heard += "silence "; }, SpecialAction::Selection_1);
  int index = 0;
  // The fifth name is deliberately one too many. The story still has to reach its end with it.
  for (const char* name : {"title-sky-real", "title-sky-hatred", "hall", "title-sky-fusion", "one too many"})
    stills->SetscenarioStillBg(index++, SpriteSource::Find(name));
  stills->Play([&] { heard += "end"; });
  Film("burning", 2, 0.7);
  Film("stills", 4, 1.3);
  // After 2 * 0.7 + 4 * 1.3 = 6.6 seconds neither callback may have come. Five seconds later both
  // must have.
  EXPECT_EQ(heard, "");
  Pass(5);
  EXPECT_EQ(heard, "silence end");
  EXPECT_FALSE(fire->IsActive());
  stills->Close();
  Pass(2);
  // Closing has to bring the cutout back to 0 on the material that the background image uses.
  EXPECT_EQ(stills->bgColoredImage->Material()->GetFloat("_Cutout"), 0);
}

}  // namespace Play
