#include "engine/stage/ImageEffect.h"

#include "engine/render/device/GraphicsDevice.h"
#include "engine/stage/Camera.h"

namespace Engine {

namespace {

struct Spare {
  TexturePtr texture;
  Vector2 screen;  // for which it was made
  int divisor;
};

std::vector<Spare>& Spares() {
  static auto& spares = *new std::vector<Spare>;
  return spares;
}

std::vector<ImageEffect*>& Enabled() {
  static auto& effects = *new std::vector<ImageEffect*>;
  return effects;
}

}  // namespace

EffectChain::EffectChain(Painter& painter) : painter(painter) {
  std::erase_if(Spares(), [](const Spare& spare) { return spare.screen != RenderDevice::Current().Size(); });
}

TexturePtr EffectChain::Temporary(int divisor) {
  divisor = std::max(divisor, 1);
  for (const Spare& spare : Spares())
    if (spare.divisor == divisor && std::ranges::count(lent, spare.texture) == 0)
      return lent.emplace_back(spare.texture);
  const Vector2 screen = RenderDevice::Current().Size();
  const auto side = [&](float whole) { return std::max(static_cast<int>(whole) / divisor, 1); };
  Spares().push_back({Texture::Target(side(screen.x), side(screen.y), "effect"), screen, divisor});
  return lent.emplace_back(Spares().back().texture);
}

TexturePtr EffectChain::CopyOfPicture(int divisor) {
  TexturePtr copy = Temporary(divisor);
  CopyPictureTo(*copy);
  return copy;
}

void EffectChain::CopyPictureTo(Texture& target) {
  GraphicsDevice::Current().CopyPicture(target.AloneOnDevice().texture);
}

void EffectChain::Blit(const TexturePtr& source, const TexturePtr& destination, Material* material,
                       const std::string& pass) {
  if (material) {
    material->SetVector("_MainTex_TexelSize", {1 / source->Size().x, 1 / source->Size().y});
    if (!pass.empty()) material->SetKeyword(pass, true);
  }
  painter.Begin(destination ? std::optional(Color::Clear()) : std::nullopt, destination);
  painter.Picture(source, Rect::FromCorners({}, painter.TargetSize()), {.material = material});
  painter.End();
  if (material) material->SetKeyword(pass, false);
}

Layer ImageEffect::GetLayer() const {
  if (layer) return *layer;
  const auto camera = GetComponent<Camera>();
  if (!camera) return Layer::MainUI;
  for (const Layer each : {Layer::UpperFrontSprite, Layer::FrontSprite})
    if (camera->Shows(each)) return each;
  return Layer::BackSprite;
}

std::vector<Ref<ImageEffect>> ImageEffect::InOrder() {
  std::vector<Ref<ImageEffect>> effects(Enabled().begin(), Enabled().end());
  std::ranges::stable_sort(effects, {}, [](const auto& effect) { return effect->GetLayer(); });
  return effects;
}

void ImageEffect::OnEnable() { Enabled().push_back(this); }

void ImageEffect::OnDisable() {
  std::erase(Enabled(), this);
  if (Enabled().empty()) Spares().clear();
}

}  // namespace Engine
