/*
 * Runs effects on a tiny stage and checks the picture, read as a letter for each pixel, or the
 * values that reached a material or component. A typical test puts up a picture, adds an effect
 * with fields read from JSON, lets time go by with Pass and looks again. Pass takes the seconds
 * and, where given, the number of frames they are split into. Callbacks that are due run count,
 * which raises calls; callbacks that must not come fail the test themselves.
 */
#include "engine/stage/SpriteRenderer.h"
#include "engine/ui/Text.h"
#include "game/unseen/EffectPieces.h"
#include "game/unseen/ParticleMesh.h"
#include "game/unseen/ShaderParamContoroller.h"
#include "game/view/effect/CharacterCardEffects.h"
#include "game/view/effect/ScenarioStillAnimAssistance.h"
#include "game/view/effect/ShakeWithValue.h"
#include "game/view/effect/camera/BlurandVignette.h"
#include "game/view/effect/camera/DotFadeCommandBuffer.h"
#include "game/view/effect/camera/RimRendererAssistance.h"
#include "game/view/effect/camera/ScreenCapture.h"
#include "game/view/effect/material/GlitchNoiseController.h"
#include "tests/engine/stage/SmallStage.h"

namespace Varek::View::Effect {
namespace {

struct ScreenEffects : SmallStage {
  static constexpr const char* rows = "RGBYRG\nMCRGMC\nBYMCBY\nRGBYRG\n";

  // Opens the screen at the size of the picture, so by default each letter of rows fills one
  // pixel. A smaller sprite, such as "G\n" at 4 by 10, is stretched over the whole screen.
  Ref<SpriteRenderer> PutPicture(const std::string& shown = rows, Vector2 size = {6, 4}) {
    Open(static_cast<int>(size.x), static_cast<int>(size.y));
    const auto renderer = Make(R"({"sorting": "FrontSprite"})")->AddComponent<SpriteRenderer>();
    renderer->SetSprite(Ready(shown));
    renderer->SetSize(size);
    return renderer;
  }
  template <class T>
  static Ref<T> Add(const Ref<Component>& beside, std::string_view look = "{}") {
    // An empty ref gives the component an object of its own. Otherwise it joins the object of the
    // given component, which effects need that work on the renderer, image or text beside them.
    const auto made = (beside ? Ref(&beside->GetObject()) : SceneObject::Create("thing"))->AddComponent<T>();
    Looks::Apply(*made, Json::Parse(look).value(), "a test");
    return made;
  }

  int calls = 0;
  const Callback<> count = [this] { calls++; };
};

}  // namespace

TEST_F(ScreenEffects, ANewDotFadeCancelsEvenTheLastFrameOfTheOneBefore) {
  PutPicture();
  const auto fade = Add<DotFadeCommandBuffer>({});
  EXPECT_EQ(Picture(), rows);
  // The loop ends in the very frame in which fadeEffect reaches 1, while the callback is still
  // due. The next play has to drop that callback, or FAIL would run in a later frame.
  fade->PlayDotFade(true, [] { FAIL(); }, 0);
  while (fade->fadeEffect < 1) Pass(0.1);
  EXPECT_EQ(Picture(), "......\n......\n......\n......\n");
  fade->PlayDotFade(false, count);
  // The fade back ends between 1.1 and 1.5 seconds; only then does it call back and disable its
  // component.
  Pass(1.1, 11);
  EXPECT_EQ(calls, 0);
  Pass(0.4, 4);
  EXPECT_EQ(calls, 1);
  EXPECT_FALSE(fade->IsEnabled());
}

TEST_F(ScreenEffects, TheEyelidsAnswerOnlyThePlayThatWasNotResetOrIgnored) {
  PutPicture();
  const auto lids = Add<BlurandVignetteControl>({}, R"({"playOnAwake": false})");
  lids->ResetCurve(false);
  lids->Open([] { FAIL(); }, false);
  Pass(0.3, 3);
  // Cuts off the play that has run for 0.3 seconds: its callback is lost and the picture is
  // untouched again.
  lids->ResetCurve(true);
  EXPECT_EQ(Picture(), rows);
  lids->Open(count, true);
  // Comes while the play before it is still running, so it is ignored together with its callback.
  lids->Open([] { FAIL(); }, false);
  Pass(2, 20);
  EXPECT_EQ(calls, 1);
  EXPECT_EQ(Picture(), "??????\n??????\n??????\n??????\n");
  // Half the resolution and a threshold above 1 still have to draw. The pair checks in one go that
  // a picture came and that no error was reported.
  lids->target->resolution = 0.5f;
  lids->target->vignettThreshold = 1.1f;
  EXPECT_EQ(std::pair(Picture().empty(), errors), std::pair(false, std::string()));
  // The second argument makes a difference at the end: after the play with true the picture was
  // still changed, after this one with false the target is disabled.
  lids->Open(count, false);
  Pass(1, 10);
  EXPECT_EQ(calls, 2);
  EXPECT_FALSE(lids->target->IsEnabled());
}

TEST_F(ScreenEffects, TheEyelidsOpenByThemselves) {
  // Without playOnAwake in the JSON the lids start on their own. The threshold has reached 0 after
  // 0.7 seconds, and the target is disabled by the time 2 seconds have passed.
  const auto lids = Add<BlurandVignetteControl>({});
  Pass(0.7, 7);
  EXPECT_EQ(lids->target->vignettThreshold, 0);
  Pass(1.3, 13);
  EXPECT_FALSE(lids->target->IsEnabled());
}

TEST_F(ScreenEffects, OnlyWhatIsAboveTheThresholdBlooms) {
  const std::string dot = "....\n.WW.\n.WW.\n....\n";
  PutPicture(dot, {4, 4});
  // White has a brightness of 1, which is not above a threshold of 1, so nothing spreads. At 0 the
  // white square glows into all its neighbours and itself stays white.
  const auto bloom = Add<SimpleBloom>({}, R"({"threshold": 1})");
  EXPECT_EQ(Picture(), dot);
  bloom->threshold = 0;
  EXPECT_EQ(Picture(), "????\n?WW?\n?WW?\n????\n");
}

TEST_F(ScreenEffects, AGlitchTearsWhatIsBehindItUntilItIsStoppedAlsoOnARestoredDevice) {
  PutPicture();
  const auto overlay = Make(R"({"sorting": "UpperFrontSprite"})")->AddComponent<SpriteRenderer>();
  overlay->SetSprite(Ready("W\n"));
  overlay->SetSize({6, 4});
  // The white overlay covers the whole screen, but this material draws what lies behind it. That
  // is why the picture can equal rows again once the noise has stopped.
  overlay->SetMaterial(Material::Of("Noise/Glitch"));
  const auto view = Add<GlitchNoiseAnimationView>(overlay);
  view->controller->GetComponent<Image>()->SetEnabled(false);
  Pass(0.1);
  RenderDevice::Current().Restore();
  EXPECT_NE(Picture(), rows);
  view->PlayNoise(GlitchNoiseAnimationView::NoiseType::Noise4);
  // Stopping directly after the start leaves Noise4 no frame of its own. The picture is whole
  // again, yet the material goes on holding a block scale of 5 by 5.
  view->PlayNoise(GlitchNoiseAnimationView::NoiseType::Stop);
  Pass(0.1);
  EXPECT_EQ(Picture(), rows);
  EXPECT_EQ(overlay->Material()->Values().at("_BlockNoiseScale"), (std::vector<float>{5, 5, 0, 0}));
}

TEST_F(ScreenEffects, ANoiseTypeWithoutAPresetIsToldOnceAndChangesNothing) {
  const auto noise = Add<GlitchNoiseController>({}, R"({"noiseTypeSetList": [{"noiseType": 1, "lineNoise": 0.25}]})");
  noise->SetNoiseType(NoiseType::DuskbellBeforeNoiseLevel1);
  noise->SetNoiseType(NoiseType::SnowAfterNoise);
  // The exchange empties errors, so the check after the second call sees only what that call
  // reports, which has to be nothing. The lineNoise of 0.25 from the one preset stays in force.
  EXPECT_NE(std::exchange(errors, "").find("noiseType [SnowAfterNoise] not found"), std::string::npos);
  noise->SetNoiseType(NoiseType::SnowAfterNoise);
  EXPECT_EQ(errors, "");
  EXPECT_EQ(noise->lineNoise, 0.25f);
}

TEST_F(ScreenEffects, TwoCardsOfOneMaterialBurnIndependentlyAndShowTheClipsValueOfThisFrame) {
  // Both cards name the same material, and the second is a copy of the first. A value written for
  // one must not show up in the other, so the second has to keep its 1 while the first burns.
  const auto first = Make(R"({"sprite": "", "material": "CharacterCard"})"), second = SceneObject::Instantiate(*first);
  first->AddComponent<CharacterCardBurnHalfAssistance>();
  second->AddComponent<CharacterCardBurnHalfAssistance>()->SetTopShadow(1);
  Looks::Apply(*first,
               *Json::Parse(R"({"animator": {"states": {"Burn": {"tracks": {"topShadow": [[0, 1], [1, -1]]}}}}})"),
               "a test");
  Pass(0.75, 3);
  // Component and material have to agree within the same frame; a material that was written before
  // the animator moved topShadow would lag one frame behind. On a straight line from 1 to -1 the
  // value at 0.75 seconds would be -0.5, and the check below asks only for less than 0.5.
  EXPECT_FLOAT_EQ(first->GetComponent<Image>()->Material()->GetFloat("_TopShadow"),
                  first->GetComponent<CharacterCardBurnHalfAssistance>()->TopShadow());
  EXPECT_LT(first->GetComponent<Image>()->Material()->GetFloat("_TopShadow"), 0.5f);
  EXPECT_EQ(second->GetComponent<Image>()->Material()->GetFloat("_TopShadow"), 1);
}

TEST_F(ScreenEffects, OnATallScreenThePageBurnsFromItsCentrePointToTheLastCorner) {
  const auto page = PutPicture("G\n", {4, 10});
  page->SetMaterial(ReadMaterial(*Json::Parse(R"({"shader": "Burn", "_CenterPos": [0, 640], "_Cutout": 0.5})")));
  // At half the cutout the top row is burnt away while the bottom row is still whole. At 1 no
  // letter but the dot may be left, not even in the corner that burns last.
  EXPECT_TRUE(Picture().starts_with("....\n") && Picture().ends_with("GGGG\n")) << Picture();
  page->Material()->SetFloat("_Cutout", 1);
  EXPECT_EQ(Picture().find_first_not_of(".\n"), std::string::npos);
  // The screen is 10 / 4 = 2.5 times as high as it is wide, and 16 / 9 divided by that gives about
  // 0.711.
  EXPECT_FLOAT_EQ(ScenarioDissolveAssistance::AspectRatio(), 1.7777778f / 2.5f);
}

TEST_F(ScreenEffects, ABoughSwingsBelowAndHoldsAbove) {
  const auto bough = PutPicture("RG\n", {40, 8});
  const std::string atRest = Picture();
  bough->SetMaterial(Material::Of("Sway"));
  EXPECT_EQ(Picture(), atRest);
  bough->Material()->SetFloat("_ShackSetTime", 1.5f);
  EXPECT_NE(Picture(), atRest);
  // The first 40 letters are the top row, which has to hold still while the picture as a whole has
  // changed.
  EXPECT_EQ(Picture().substr(0, 40), atRest.substr(0, 40));
}

TEST_F(ScreenEffects, AStoryWithoutATemplateDoesNotWait) {
  const auto stills = Add<ScenarioStillAnimAssistance>({});
  stills->Initialize({}, {}, {}, {}, SpecialAction::Snow);
  stills->SetscenarioStillBg(0, Ready("W\n"));
  // No time passes in this test, so the callback has to come without a frame, and Close must not
  // bring it a second time.
  stills->Play(count);
  stills->Close();
  EXPECT_EQ(calls, 1);
}

TEST_F(ScreenEffects, AnAtlasIsReadRowByRowAndAnewWhenEnabledAgain) {
  const auto picture = PutPicture("RGB\nYMC\n", {1, 1});
  // The curve runs from 0.5 to 6.5 over six seconds, so each look falls in the middle of a frame:
  // 0.5 is frame 0, R, and 5.5 is frame 5, C.
  const auto pages = Add<ShaderParamContoroller>(
      picture, R"({"UVLabel": 1, "UVAnime": 1, "xTile": 3, "yTile": 2, "atlusAnimation": [[0, 0.5], [6, 6.5]]})");
  std::string seen;
  for (int i = 0; i < 7; i++) {
    if (i == 6) {
      // Enabling again starts the time anew. The new curve then gives 1, which is G; had the old
      // time gone on, its end value of 4 would have shown M.
      pages->SetEnabled(false);
      pages->SetEnabled(true);
      pages->atlusAnimation = AnimationCurve{{{0, 1}, {1, 4}}};
    }
    Pass(1);
    seen += Picture()[0];
  }
  EXPECT_EQ(seen, "RGBYMCG");
}

TEST_F(ScreenEffects, TheLastFrameOfARowLiesInTheLastColumn) {
  const auto picture = PutPicture("RGB\nYMC\n", {1, 1});
  // dispIndex counts from 1 here: 3 is the last column of the upper row and 4 the first of the
  // lower one. A bare remainder of 3 by 3 columns would give 0 and the wrong column.
  const auto mesh = Add<ParticleMesh>(picture, R"({"xTile": 3, "yTile": 2, "dispIndex": 3})");
  EXPECT_EQ(Picture(), "B\n");
  mesh->dispIndex = 4;
  EXPECT_EQ(Picture(), "Y\n");
}

TEST_F(ScreenEffects, NumbersAndColoursClampLoopAndSwing) {
  using enum ShaderParamColorAnimeType;
  const struct {
    ShaderParamColorAnimeType repeat;
    float addNum;
    std::vector<float> numbers, reds;
  } cases[] = {{Clamp, 0.5f, {1, 1, 1, 1}, {0.5f, 1, 1, 1}},
               {Loop, 0.5f, {1, 1.5f, 1, 1.5f}, {0.5f, 1, 0, 0.5f}},
               {PingPong, 0.5f, {1, 1, 1, 1}, {0.5f, 1, 1, 0.5f}},
               {PingPong, -0.5f, {0, 0, 0.5f, 1}, {0.5f, 1, 1, 0.5f}}};
  // Numbers and colours advance separately. The number starts at the material's 0.5 and moves by
  // addNum each second; with Loop it passes 1 and shows 1.5 before it starts over. The gradient
  // takes timeScale, 2 seconds, for one run, so red is 0.5 after the first second whatever addNum
  // is.
  for (const auto& [repeat, addNum, numbers, reds] : cases) {
    const auto image =
        Make(R"({"sprite": "", "material": {"shader": "Effect", "_Cutoff": 0.5}})")->GetComponent<Image>();
    const auto driver = Add<ShaderParamContoroller>(
        image, R"({"ParamLabel": 1, "ColorLabel": 2, "timeScale": 2, "gradient": [[0, "#000"], [1, "#f00"]]})");
    driver->paramAnimetype = repeat;
    driver->colorAnimetype = repeat;
    driver->addNum = addNum;
    for (size_t i = 0; i < numbers.size(); i++) {
      Pass(1);
      EXPECT_FLOAT_EQ(image->Material()->GetFloat("_Cutoff"), numbers[i]) << addNum << " at " << i;
      EXPECT_FLOAT_EQ(image->Material()->GetColor("_TintColor").r, reds[i]) << i;
    }
  }
}

TEST_F(ScreenEffects, ANumberThatTheMaterialLeavesOutStartsWhereItsShaderDoes) {
  const auto image = Make(R"({"sprite": "", "material": "Effect"})")->GetComponent<Image>();
  // The material gives no _Strength, so the count starts from the shader's own value of 1 and 1 -
  // 0.25 leaves 0.75. Starting from 0 would miss that.
  Add<ShaderParamContoroller>(image, R"({"ParamLabel": 5, "addNum": -0.25, "addNumMax": 2})");
  Pass(1);
  EXPECT_FLOAT_EQ(image->Material()->GetFloat("_Strength"), 0.75f);
}

TEST_F(ScreenEffects, AParticleIsStretchedAroundItsOwnMiddle) {
  const auto picture = PutPicture("R\n", {4, 2});
  Add<ParticleMeshScaleCurve>(picture, R"({"scaleX": [[0, 1], [1, 0.5]]})");
  // Half of four columns is two, and the empty column on either side shows that the middle stayed
  // in place.
  EXPECT_EQ(Picture(), ".RR.\n.RR.\n");
}

TEST_F(ScreenEffects, AnOutlineFollowsTheSizeOfItsLetters) {
  const auto text = Make(R"({"text": "A", "font": 40})")->GetComponent<Text>();
  const auto outline = Add<OutlineTextMesh>(text);
  text->SetFontSize(80);
  Pass(0.1);
  // The width of 4 is a twentieth of the new size of 80. It is adjusted in a frame, hence the Pass
  // after each change.
  EXPECT_FLOAT_EQ(text->Style().outline.value().width, 4);
  outline->shaderType = OutlineTextMesh::ShaderType::Normal;
  Pass(0.1);
  EXPECT_FALSE(text->Style().outline);
}

TEST_F(ScreenEffects, ARimThatEndsTakesAwayOnlyItsOwnKeywordAndTexture) {
  const auto leaving = Add<RimRendererAssistance>({}), coming = Add<RimRendererAssistance>({});
  Pass(0.1);
  // The count steps up exactly at 0.2 and 1.4: 0.19 still gives 1 and 1.39 still gives 3.
  for (const auto& [scale, count] : {std::pair{0.19f, 1}, {0.2f, 2}, {1.39f, 3}, {1.4f, 4}}) {
    coming->SetRimRange(scale);
    EXPECT_EQ(coming->rimMipCount, count);
  }
  leaving->GetObject().DestroyNow();
  EXPECT_TRUE(Material::Globals().HasKeyword("CUSTOM_AVATAE_RIM"));
  // A weak pointer does not keep the texture alive, so it can show that the last rim to go has
  // released it.
  const std::weak_ptr target = Material::Globals().GetTexture("_ProjectionRimMap");
  coming->GetObject().DestroyNow();
  EXPECT_FALSE(Material::Globals().HasKeyword("CUSTOM_AVATAE_RIM"));
  EXPECT_TRUE(target.expired());
}

TEST_F(ScreenEffects, OnlyTheLastCaptureCallsBackAlsoOnTheNullDevice) {
  const auto capture = Add<ScreenCapture>({});
  // The second capture replaces the first, whose callback must never run. The second one counts
  // only if it receives a sprite.
  capture->PlayScreenCapture([](SpritePtr) { FAIL(); });
  capture->PlayScreenCapture([&](SpritePtr sprite) { calls += sprite != nullptr; });
  Pass(0.2, 2);
  EXPECT_EQ(calls, 1);
}

TEST_F(ScreenEffects, AFadeWithoutACaptureTakesItsTimeAndCallsBack) {
  Add<ScreenCaptureAssistance>({})->PlayFadeoutBlur(count);
  Pass(0.4, 4);
  EXPECT_EQ(calls, 0);
  Pass(0.2, 2);
  EXPECT_EQ(calls, 1);
}

TEST_F(ScreenEffects, AShakeEndsAtItsRestAndASpriteFadesInItsLastSecond) {
  const auto fade = Add<SpriteFadeout>(PutPicture("R\n", {1, 1}), R"({"startFadeTime": 1, "fadeTime": 1})");
  const auto shake = Add<ShakeWithValue>({}, R"({"position": [3, 4], "shakeTime": 3})");
  const auto place = [&] { return Vector2(shake->GetObject().GetTransform().LocalStagePosition()); };
  Pass(1, 4);
  EXPECT_EQ(Picture(), "R\n");
  const Vector2 shaken = place();
  EXPECT_NE(shaken, (Vector2{3, 4}));
  // A frame in which no time passes must not move the shaken object.
  Pass(0);
  EXPECT_EQ(place(), shaken);
  Pass(0.5, 2);
  // At 1.5 seconds the sprite is halfway through its fade, which runs from 1 to 2. The shake is
  // already over and has put the object back exactly at 3, 4.
  EXPECT_EQ(Picture(), "h\n");
  EXPECT_EQ(place(), (Vector2{3, 4}));
  Pass(0.5, 2);
  EXPECT_EQ(Picture(), ".\n");
}

TEST_F(ScreenEffects, AWeaponsGlowGoesIntoTheMaterialThatItsImageHasNow) {
  const auto merge = Add<UGUIWeaponMergeShaderController>({}, R"({"weaponEffectPower": 0.5, "glowColort": "#f00"})");
  merge->weaponImage = Add<Image>({});
  merge->glowMaterial = Add<Image>({});
  // Lets a frame pass before the images get their materials. The values have to reach the
  // materials set afterwards, so the controller may not hold on to what it found here.
  Pass(0.1);
  const auto weapon = Material::Of("Glow"), glow = Material::Of("Glow");
  merge->weaponImage->SetMaterial(weapon);
  merge->glowMaterial->SetMaterial(glow);
  Pass(0.1);
  EXPECT_EQ(weapon->GetFloat("_MMultiplier"), 0.5f);
  EXPECT_EQ(glow->GetColor("_Color"), (Color{1, 0, 0, 1}));
}

TEST_F(ScreenEffects, AnOverlayOfNoiseFadesAwayAndUnknownOnesAreIgnored) {
  const auto view = Add<QuestAreaMenuBlockNoiseMaskView>({});
  view->noiseList = {Add<Image>({}), nullptr};
  // Of these ids only 0 has an image: -1 and 2 lie outside the list, and 1 is an empty entry.
  for (const int id : {-1, 0, 1, 2}) view->PlayNoise(id, true);
  Pass(0.9, 3);
  EXPECT_TRUE(view->noiseList[0]->GetObject().IsActive());
  Pass(0.3, 2);
  EXPECT_FALSE(view->noiseList[0]->GetObject().IsActive());
}

TEST_F(ScreenEffects, ALayerFromSceneDataSortsThePicture) {
  const auto red = PutPicture("R\n", {1, 1});
  const auto green = Make("{}")->AddComponent<SpriteRenderer>();
  green->SetSprite(Ready("G\n"));
  green->SetSize({1, 1});
  Add<SortingLayerController>(red, R"({"sortingLayerName": "FrontSprite", "sortingOrder": 1})");
  // Both sprites cover the single pixel, so its letter tells which of them is drawn on top.
  Pass(0.1);
  EXPECT_EQ(Picture(), "R\n");
}

TEST_F(ScreenEffects, ACaptureOfTheScreenOrOfACameraHoldsThePictureUpright) {
  const auto picture = PutPicture();
  const auto capture = Add<ScreenCapture>({});
  for (const auto& through : {Ref<Camera>(), camera}) {
    // Puts the original back, so the second round does not capture the result of the first. The
    // two middle rows differ, so a capture that is upside down would show.
    picture->SetSprite(Ready(rows));
    capture->PlayScreenCaptureCamera(through, [&](SpritePtr sprite) {
      picture->SetSprite(sprite);
      calls++;
    });
    Pass(0.1);
    EXPECT_EQ(Picture(), rows);
  }
  EXPECT_EQ(calls, 2);
}

}  // namespace Varek::View::Effect
