#pragma once
#include "engine/stage/Camera.h"
#include "engine/stage/ImageEffect.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

// Leaves the background white until it is played; then a circle around the player grows and gives it back.
class EndingEffect : public ImageEffect {
 public:
  void Initialize(Ref<SceneObject> playerTf, Ref<Camera> backSpriteCamera);
  void Play() { isPlay = true; }

  void OnRenderImage(EffectChain& chain) override;

 private:
  void OnUpdate() override;

  MaterialPtr material = Material::Of("DizevevaRuvov/Varek/VarekEnding");
  Ref<SceneObject> player;
  Ref<Camera> camera;
  int frames{};
  bool isPlay{};
};

}  // namespace Varek::View::Effect
