#pragma once
#include "engine/core/scene/SceneManager.h"
#include "engine/render/Material.h"
#include "engine/stage/ImageEffect.h"
#include "game/Varek.h"

namespace Varek::Util {

// Sends the picture up to its layer through a material, while it has one.
class CameraFilter : public ImageEffect {
 public:
  MaterialPtr mat;

  // Only on its own screen, also when that stays loaded behind others.
  bool IsOn() const { return mat && GetObject().GetScene() == SceneManager::Active().Get(); }

  void OnRenderImage(EffectChain& chain) override {
    if (IsOn()) chain.Blit(chain.CopyOfPicture(), nullptr, mat.get());
  }
};

}  // namespace Varek::Util
