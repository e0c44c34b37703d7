/*
 * Has a camera draw selected graphics into a small texture, derives a second texture from it, and
 * publishes both as global shader values. Play enables the camera and component, then Init builds
 * the textures and publishes them. Each time the camera has drawn, the values are published again
 * and the second texture is redrawn. Withdraw clears the global maps only while they are still
 * this component's own.
 */
#include "game/view/effect/camera/RimRendererAssistance.h"

#include "engine/render/Painter.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Screen.h"

namespace Varek::View::Effect {

static constexpr const char *rimMap = "_ProjectionRimMap", *insideMap = "_RimInsideMap", *litShader = "Spine/Skeleton";

void RimRendererAssistance::OnCreate() {
  cam->SetEnabled(renderTexture != nullptr);  // without a target it would look at the stage for the screen
  cam->onTargetDrawn.Add(Guarded(this, [this] {
    Publish();
    DrawInside();
  }));
}

void RimRendererAssistance::OnStart() {
  // A Play before the start has already built the textures.
  if (playOnAwake && !renderTexture) Play();
}

void RimRendererAssistance::Play() {
  // Enabling comes first, because the Publish at the end of Init does nothing while the component
  // is off.
  ActiveCamera(true);
  Init();
}

void RimRendererAssistance::Play(const Color& value) {
  color = value;
  Play();
}

void RimRendererAssistance::Stop() {
  Dispose();
  ActiveCamera(false);
}

void RimRendererAssistance::SetResolution(int size) {
  renderTextureSize = size;
  Play();
}

void RimRendererAssistance::SetRimRange(float scale) {
  static constexpr float steps[] = {0.2f, 0.4f, 1.4f};
  // One more for every step reached: 0.1 gives 1, 0.5 gives 3, and 1.4 or more gives 4. The
  // shaders get it at the next Publish.
  rimMipCount = static_cast<float>(1 + std::ranges::count_if(steps, [=](float step) { return scale >= step; }));
}

void RimRendererAssistance::Init() {
  Dispose();
  // The test picks graphics whose own material uses litShader; the replacement material is made
  // from the shape shader.
  cam->SetReplacement(Material::Of(shader), [](const Graphic& graphic) {
    return graphic.Material() && graphic.Material()->Shader() == litShader;
  });
  const int side = std::max(renderTextureSize.Get(), 1);
  cam->SetTarget(renderTexture = Texture::Target(side, side, "rim"));
  insideTexture = Texture::Target(side, side, "rim inside");
  Publish();
}

void RimRendererAssistance::SetShaderProperty() {
  // The values are shared by all shaders, so the last component to publish sets them.
  Material& globals = Material::Globals();
  globals.SetFloat("_GlobalRimAlpha", alpha);
  globals.SetFloat("_GlobalRimPower", power);
  globals.SetFloat("_GlobalRimCount", rimMipCount);
  globals.SetFloat("_GlobalBaseBlend", baseBlend);
  globals.SetColor("_GlobalRimColor", color);
  globals.SetColor("_GlobalUnitColor", unitColor);
}

// Once on the small texture: each pixel of the figure would take sixteen looks at the shapes otherwise.
void RimRendererAssistance::DrawInside() {
  // Painter and material are made once, shared by all instances and not destroyed at exit.
  static Painter& painter = *new Painter;
  if (!insideTexture) return;
  static const MaterialPtr& material = *new MaterialPtr(Material::Of("Spine/RimInside"));
  // The textures are square whatever the screen is, so the shader gets its ratio: 1920 by 1080
  // gives about 1.78.
  material->SetFloat("_ScreenAspect", Screen::Size().x / Screen::Size().y);
  painter.Begin(std::nullopt, insideTexture);
  painter.Picture(renderTexture, Rect::FromCorners({}, painter.TargetSize()), {.material = material.get()});
  painter.End();
}

void RimRendererAssistance::Publish() {
  // OnEnable can come here before Init has made a texture.
  if (!renderTexture || !IsActiveAndEnabled()) return;
  SetShaderProperty();
  Material::Globals().SetTexture(rimMap, renderTexture);
  Material::Globals().SetTexture(insideMap, insideTexture);
  Material::Globals().SetKeyword(SHADER_KEYWORD_RIM, true);
}

// The screen that follows may have published its own already.
void RimRendererAssistance::Withdraw() {
  if (!renderTexture || Material::Globals().GetTexture(rimMap) != renderTexture) return;
  for (const char* map : {rimMap, insideMap}) Material::Globals().SetTexture(map, nullptr);
  Material::Globals().SetKeyword(SHADER_KEYWORD_RIM, false);
}

void RimRendererAssistance::Dispose() {
  // This must run before the texture is dropped, as Withdraw recognises its own map by it.
  Withdraw();
  renderTexture = insideTexture = nullptr;
  // OnDestroy also ends up here, when the camera may already be gone.
  if (!cam) return;
  cam->SetTarget(nullptr);
  cam->SetReplacement(nullptr);
}

void RimRendererAssistance::ActiveCamera(bool active) {
  if (cam) cam->SetEnabled(active);
  SetEnabled(active);
}

}  // namespace Varek::View::Effect
