#pragma once
#include "engine/render/Material.h"
#include "engine/stage/ImageEffect.h"
#include "game/Varek.h"

namespace Varek::Util {

// Sends the picture up to its layer through a material. Without one it stays as it is.
class CameraFilter : public ImageEffect {
 public:
  const MaterialPtr& Mat() const { return mat; }
  void SetMat(MaterialPtr value) { mat = std::move(value); }

  void OnRenderImage(EffectChain& chain) override {
    if (mat) chain.Blit(chain.CopyOfPicture(), nullptr, mat.get());
  }

 private:
  MaterialPtr mat;
};

}  // namespace Varek::Util
