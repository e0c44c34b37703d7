#pragma once
#include "engine/core/scene/SceneManager.h"
#include "engine/render/Material.h"
#include "engine/stage/ImageEffect.h"
#include "game/Varek.h"

namespace Varek::Util {

// Sends the picture up to its layer through a material, for as long as somebody holds a scope of it.
class CameraFilter : public ImageEffect {
 public:
  class Scope {
   public:
    Scope(Ref<CameraFilter> filter, MaterialPtr mat) : filter(std::move(filter)) { this->filter->mat = std::move(mat); }
    ~Scope() {
      if (filter) filter->mat = nullptr;
    }
    Scope(const Scope&) = delete;
    Scope& operator=(const Scope&) = delete;

   private:
    Ref<CameraFilter> filter;
  };

  // Only on its own screen, also when that stays loaded behind others.
  bool IsOn() const { return mat && GetObject().GetScene() == SceneManager::Active().Get(); }

  void OnRenderImage(EffectChain& chain) override {
    if (IsOn()) chain.Blit(chain.CopyOfPicture(), nullptr, mat.get());
  }

 private:
  MaterialPtr mat;
};

}  // namespace Varek::Util
