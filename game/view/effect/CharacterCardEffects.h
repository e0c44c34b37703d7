#pragma once
#include "engine/motion/Particles.h"
#include "engine/motion/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "game/view/effect/material/ShaderValueDriver.h"

// How the characters' cards of the area map burn and appear. Both effects are the shader "CharacterCard", so a card may
// have both.
namespace Varek::View::Effect {

// A shadow of 1 is an intact half, one of -1.2 a burnt one.
class CharacterCardBurnHalfAssistance : public ShaderValueDriver {
 public:
  float TopShadow() const { return topShadow; }
  void SetTopShadow(float value) { topShadow = value; }
  float UnderShadow() const { return underShadow; }
  void SetUnderShadow(float value) { underShadow = value; }

 private:
  void OnCreate() override;

  AUTHORED(float, topShadow);
  AUTHORED(float, underShadow);
};

// 1 is the whole card.
class CharacterCardDissolveAssistance : public ShaderValueDriver {
 public:
  float Disp() const { return disp; }
  void SetDisp(float value) { disp = value; }
  float RandomUv() const { return randomUv; }
  void SetRandomUv(float value) { randomUv = value; }

 private:
  void OnCreate() override;

  AUTHORED(float, disp);
  AUTHORED(float, randomUv);
};

class CharacterCardBurnHalfView : public Component {
 public:
  enum class BurnType { None, Top, Under };

  void SetCard(BurnType type, bool isBurn, float startValue, float endValue);
  // None makes both halves whole, and never calls back.
  void PlayBurn(BurnType type, Callback<> onComplete, float moveDuration, float startValue, float endValue);

  WIRED_SELF(CharacterCardBurnHalfAssistance, controller);

 private:
  void SetShadow(BurnType type, float value);

  WIRED(Particles, effTop);
  WIRED(Particles, effUnder);
};

// Stands on the card's object, which it fades with everything below it.
class CharacterCardEffectView : public Component {
 public:
  void SetCard(bool isActive);
  void ActiveCardGroup(bool isActive);
  static Ref<CanvasGroup> GetCanvasGroup(SceneObject& uiObj);
  // The delays count from this call, also while the game's time stands still.
  void PlayEffect(float dispTime, float activeCardDelay, float effectDelay, Callback<> onComplete = {});
  void PlayEffect(const Ref<Particles>& effPrefab, bool isDelete, float deleteTime);
  void PlayDelayEffect(float duration, Callback<> onComplete = {});
  static void FadeImage(Graphic& graphic, float duration, float from, float to);

  WIRED_SELF(CharacterCardDissolveAssistance, dissolveController);
  Ref<Graphic> characterNameValueText;

 private:
  WIRED_TEMPLATE(Particles, effGrowPrefab);
};

}  // namespace Varek::View::Effect

namespace Varek {
using View::Effect::CharacterCardBurnHalfView;
using View::Effect::CharacterCardEffectView;
}  // namespace Varek
