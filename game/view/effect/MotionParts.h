#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

Vector3 RandomInsideUnitSphere();

// Shakes an object around its place: until `shakeTime` has run down, or as long as there is an amount.
class ShakeWithValue : public Component {
 public:
  Ref<SceneObject> target;  // its own object when none is set before it starts
  AUTHORED(bool, shakeWithTime, true);
  AUTHORED(float, shakeAmount, 0.5f);
  AUTHORED(float, shakeTime, 0.0f);
  AUTHORED(float, decreaseFactor, 2.0f);
  Vector3 targetBasePos;  // where it rests; taken when it starts

 private:
  void OnStart() override;
  void OnUpdate() override;
};

// Shows a picture for `fadeTime`, then fades it for `startFadeTime` at the pace of all in `fadeTime`.
class SpriteFadeout : public Component {
 public:
  WIRED_SELF(SpriteRenderer, sprite);
  AUTHORED(float, startAlpha, 1.0f);
  AUTHORED(float, startFadeTime, 0.0f);
  AUTHORED(float, fadeTime, 0.0f);

 private:
  void OnStart() override;
  void OnUpdate() override;

  float fadeTimeMemory{}, viewTime{};
};

class SortingLayerController : public Component {
 public:
  AUTHORED(std::string, sortingLayerName, "Default");
  AUTHORED(int, sortingOrder, 0);

 private:
  void OnCreate() override { Sort(); }
  void OnStart() override { Sort(); }  // a bundle's scene data comes after the creation
  void Sort();
};

}  // namespace Varek::View::Effect
