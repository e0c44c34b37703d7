#pragma once
#include "engine/motion/Animator.h"
#include "engine/motion/AuthoredValues.h"
#include "engine/motion/Particles.h"
#include "engine/ui/Image.h"
#include "game/view/effect/material/ShaderValueDriver.h"

namespace Varek::View::Effect {

// Burns a story's page from one point of the screen, then its stills one after the other down to the last, and ends in
// black. Its clips animate the values.
class ScenarioDissolveAssistance : public ShaderValueDriver {
 public:
  struct InsDissolveMaterial {
    MaterialPtr dissolveSepiaMaterial, dissolveMaterial, dissolveTextMaterial;
  };
  NESTED_ENUM(AnimStateName, Wait, Play, Close)

  static constexpr float CanvasAspectRatio = 1.171875f, BaseAspectRatio = 1.7777778f;

  AUTHORED(float, cutoutValue);  // 0: intact, 1: gone
  AUTHORED(float, cutoutValueText);
  AUTHORED(float, cutoutValueStills);  // over all of them
  AUTHORED(float, dissolveSize, 0.5f);

  // Gives the materials for the page.
  InsDissolveMaterial Initialize(Ref<SceneObject> fireEffect, Callback<> onStopBgm);
  InsDissolveMaterial GetInsDissolveMaterial() const;
  // From the middle of a screen that is 640 wide.
  void SetCenterPosition(Vector2 centerPos);
  static float AspectRatio();
  // The others burn first where the last one is bright. A still that never comes is passed over.
  void SetscenarioStillBg(int indexNum, SpritePtr sprite);

  void Play(Callback<> onComplete);
  void Close() { animator->Play(NameOf(AnimStateName::Close)); }
  void Stop() { animator->Play(NameOf(AnimStateName::Wait)); }
  static Routine WaitNextStateAsync(Ref<Animator> animator, std::string stateName, Callback<> onComplete);
  void OnBlackoutScenarioDissolve();

 private:
  void OnCreate() override;
  void WriteValues() override;

  WIRED_SELF(Animator, animator);
  WIRED_LIST(Image, scenarioStillBgList, 5);
  WIRED(Particles, effectCenterPos);
  WIRED(Image, blackoutImage);
  AUTHORED(MaterialPtr, dissolveSepiaMaterial);
  AUTHORED(MaterialPtr, dissolveMaterial);
  AUTHORED(MaterialPtr, dissolveTextMaterial);
  AUTHORED(float, stillsAlpha);
  InsDissolveMaterial dissolveMat;
  Callback<> onBlackout;
};

}  // namespace Varek::View::Effect
