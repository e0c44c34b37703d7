#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/render/Painter.h"
#include "engine/ui/Canvas.h"

namespace Engine {

// The steps of an effect over the picture. Each is drawn at once, so one material serves several passes.
//
//   const TexturePtr small = chain.CopyOfPicture(4), across = chain.Temporary(4);
//   chain.Blit(small, across, blur.get(), "HORIZONTAL");
//   chain.Blit(across, nullptr, blur.get(), "VERTICAL");
class EffectChain {
 public:
  explicit EffectChain(Painter& painter);

  // A render texture whose sides are the screen's, divided. It is lent up to the end of the effect's step.
  TexturePtr Temporary(int divisor = 1);
  // What has been drawn so far: in such a texture, or in one that the caller keeps.
  TexturePtr CopyOfPicture(int divisor = 1);
  void CopyPictureTo(Texture& target);
  // Draws all of the source over all of the destination, which is the screen when there is none. The pass is a keyword
  // that the material has meanwhile; the shader's `_MainTex_TexelSize` is the size of a pixel of the source.
  void Blit(const TexturePtr& source, const TexturePtr& destination, Material* material = nullptr,
            const std::string& pass = {});

 private:
  Painter& painter;
  std::vector<TexturePtr> lent;
};

// Changes the picture once a layer is drawn, while it is enabled; what lies in front stays as it is. Beside a camera
// that layer is the foremost one of the stage that the camera shows.
class ImageEffect : public Component {
 public:
  Layer GetLayer() const;
  void SetLayer(Layer value) { layer = value; }

  // The enabled ones, from the back to the front and else in the order in which they were enabled.
  static std::vector<Ref<ImageEffect>> InOrder();
  virtual void OnRenderImage(EffectChain& chain) = 0;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  std::optional<Layer> layer;
};

}  // namespace Engine
