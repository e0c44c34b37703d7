#pragma once
#include "engine/motion/Animator.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/view/effect/camera/CameraEffectPlayers.h"
#include "game/view/effect/material/MaterialDrivers.h"

namespace Varek::View::Background {

// A crack that is drawn into its picture, with a streak of light beside it.
class CrackStroke : public Component {
 public:
  WIRED(Effect::ColiseumCrackUpdate, crackUpdate);
  WIRED(SpriteRenderer, crackSide);
  AUTHORED(AnimationCurve, updateCurve);  // how it grows
  AUTHORED(AnimationCurve, flareCurve);
  AUTHORED(float, animationTime, 8);
  AUTHORED(float, flareThreshold, 2);  // up to which it flares
  AUTHORED(bool, flares, true);
  AUTHORED(bool, growsBothWays, false);  // also up and down
  AUTHORED(Vector2, startPosition);      // of the crack within its object, which moves as it grows
  AUTHORED(Vector2, endPosition);

  void Prepare();  // nothing of it is seen
  Routine Grow();
  void ShowWhole(float fadeTime);
  void Hide() { GetObject().SetActive(false); }
};

// The end of an opening: the picture tears and blurs, cracks run through it, and broken glass stays for the rest of the
// battle. Its times go on when the game's stand still.
//
//   production->Play(blockNoise, radialBlur, playSound, goOn);
//   production->SetComplete(0.2f, false);  // in its place, or to end it at once
class CrackProductionBase : public Component {
 public:
  void Play(Ref<Effect::BlockNoise> blockNoise, Ref<Effect::RadialBlur> radialBlur, Callback<> playSeAction,
            Callback<> onComplete);
  void SetComplete(float fadeTime, bool callComplete);

 protected:
  WIRED(SpriteRenderer, crackPicture);
  WIRED(SceneObject, flareEffect);
  WIRED(SceneObject, crackSpfxIns);
  WIRED(Effect::ColiseumBlockNoiseController, coliseumBlockNoiseController);
  WIRED(Effect::RadialBlurContoroller, radialBlurController);
  AUTHORED(float, startDelay, 1);
  AUTHORED(float, crackAnimDelay, 2.5f);
  AUTHORED(float, nextCrackAnimDelay, 2.5f);
  AUTHORED(float, endEffectDelay, 1);
  AUTHORED(float, effectDelay, 5);
  AUTHORED(float, crackPictureFadeDelay, 1);
  AUTHORED(float, playSeDelay, 1.2f);

  static constexpr float pictureFadeTime = 0.5f;

  void OnCreate() override;
  void OnDestroy() override;
  virtual void Prepare() = 0;
  virtual Routine Crack() = 0;  // as far as the whole broken picture
  virtual void PlayEffects() { crackSpfxIns->SetActive(true); }
  virtual void ShowEnd(float fadeTime) = 0;

  void Begin(Routine task);  // it ends with the production
  static Tween RealTime(float seconds) { return Tween::Delay(seconds).SetUnscaled(); }
  static void Hide(SpriteRenderer& picture);
  static Tween FadeIn(SpriteRenderer& picture, float seconds);

  Ref<Effect::RadialBlur> radialBlur;

 private:
  Routine After(float seconds, Callback<> action);
  Routine Run();

  Callback<> onComplete;
  std::vector<TaskHandle> tasks;
};

// Of the first selection stage: two cracks, one after the other.
class BackgroundCrackProduction : public CrackProductionBase {
 private:
  void Prepare() override;
  Routine Crack() override;
  Routine FadeOutFirst();
  void ShowEnd(float fadeTime) override;

  WIRED(CrackStroke, crackFirst);
  WIRED(CrackStroke, crackSecond);
};

// Of the second one: the glass is broken already, and breaks further, with smaller cracks below; colours vanish for a
// moment.
class BackgroundCrackProductionSecond : public CrackProductionBase {
 private:
  void Prepare() override;
  Routine Crack() override;
  void PlayEffects() override;
  void ShowEnd(float fadeTime) override;
  Routine ShowFirstPicture();

  WIRED(SpriteRenderer, crack);
  WIRED(CrackStroke, crackSecond);
  WIRED(SpriteRenderer, crackPictureSecond);
  WIRED_LIST(CrackStroke, underClack, 3);
  WIRED(SpriteRenderer, grayScale);
};

// Of the third one: noise, and then the glass bursts. The stage changes its picture behind that.
class BackgroundCrackProductionThird : public Component {
 public:
  void Play(std::function<void(Config::Common::SelectionThirdSEType)> playSeAction, Callback<> onChangeBg,
            Callback<> onComplete);
  void SetComplete(float fadeTime, bool callComplete);
  void ClearTweenList();

 private:
  void OnCreate() override;
  Routine ShowPictures();
  Routine Run(std::function<void(Config::Common::SelectionThirdSEType)> playSeAction);

  WIRED(Animator, noiseAnimator);
  WIRED(Animator, glassBreakAnimator);
  WIRED(SceneObject, flashEffect);
  WIRED_LIST(SpriteRenderer, crackPictureSecondList, 2);
  AUTHORED(float, startDelay, 5);
  AUTHORED(float, noiseSeDelay, 1.2f);
  AUTHORED(float, breakDisplaySeDelay, 0);
  AUTHORED(float, endEffectDelay, 1);
  Callback<> onChangeBg, onComplete;
  TaskHandle course, pictures;
};

}  // namespace Varek::View::Background
