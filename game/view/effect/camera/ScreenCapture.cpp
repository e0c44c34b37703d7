/*
 * Captures the screen or one camera into a sprite at the end of a frame, and uses it to cover the
 * change to a new picture. PlayScreenCapture shows the sharp sprite on an overlay and prepares a
 * blurred copy. PlayFadeoutBlur fades that copy in, then fades the whole overlay out and releases
 * the sprites.
 */
#include "game/view/effect/camera/ScreenCapture.h"

#include "engine/render/device/RenderDevice.h"
#include "engine/stage/ImageEffect.h"
#include "engine/ui/Stage.h"
#include "engine/ui/looks/SceneFiles.h"

namespace Varek::View::Effect {

namespace {

constexpr int blurDivisor = 6;

TexturePtr NewTarget(int divisor) {
  const Vector2 size = RenderDevice::Current().Size();
  // Sides are cut to whole pixels but stay at least 1: 1919 divided by 6 gives 319, and 4 gives 1.
  const auto side = [=](float whole) { return std::max(static_cast<int>(whole) / divisor, 1); };
  return Texture::Target(side(size.x), side(size.y), "capture");
}

TexturePtr BlurredCopy(const TexturePtr& source) {
  Painter painter;
  EffectChain chain(painter);
  const TexturePtr half = NewTarget(2), across = NewTarget(blurDivisor), both = NewTarget(blurDivisor);
  const MaterialPtr blur = Material::Of("Custom/GaussianBlur");
  blur->SetVector("_PixelSize", {1 / both->Size().x, 1 / both->Size().y});
  // A width of 1920 shrinks to 960 here and to 320 in the first blur pass.
  chain.Blit(source, half);
  chain.Blit(half, across, blur.get());
  chain.Blit(across, both, blur.get(), "VERTICAL");
  return both;
}

}  // namespace

void ScreenCapture::PlayScreenCaptureCamera(Ref<Camera> targetCam, Callback<SpritePtr> onFinish) {
  Dispose();
  captureTask = StartTask(PlayCaptureAsync(std::move(targetCam), std::move(onFinish)));
}

Routine ScreenCapture::PlayCaptureAsync(Ref<Camera> targetCam, Callback<SpritePtr> onFinish) {
  co_await EndOfFrame();
  // The local sprite keeps the picture alive for the callback even if Dispose clears the member.
  const SpritePtr sprite = captureSprite = TextureToSprite(CreatTexture2D(targetCam));
  // The handle is cleared before the callback, which may start a new capture; its Dispose would
  // otherwise stop the routine that is still running.
  captureTask = {};
  if (onFinish) onFinish(sprite);
}

TexturePtr ScreenCapture::CreatTexture2D(const Ref<Camera>& camera) {
  const TexturePtr texture = NewTarget(1), formerTarget = camera ? camera->Target() : nullptr;
  Painter painter;
  // The camera draws into the new texture for this one pass, and gets its former target back
  // afterwards.
  if (camera) camera->SetTarget(texture);
  Camera::DrawTextures(painter);
  if (camera) {
    camera->SetTarget(formerTarget);
    return texture;
  }
  // Without a camera the whole stage is drawn over the background colour, black if none is found,
  // and then copied.
  painter.Begin(SceneFiles::FindColor("background").value_or(Color::Black()));
  Stage::Draw(painter);
  painter.End();
  EffectChain(painter).CopyPictureTo(*texture);
  return texture;
}

void ScreenCapture::Dispose() {
  captureTask.Stop();
  captureSprite = nullptr;
}

void ScreenCaptureAssistance::OnCreate() {
  SceneSingleton::OnCreate();
  SetActive(false);
}

// It fills every screen, tall or not.
void ScreenCaptureAssistance::SetActive(bool isSet) {
  overlay->GetObject().SetActive(isSet);
  if (isSet) MatchCanvasForVertical();
}

void ScreenCaptureAssistance::PlayScreenCapture() {
  fade.Complete();  // its end would take the new picture away
  SetActive(true);
  screenCapture->PlayScreenCapture(Guarded(this, [this](SpritePtr sprite) { Freeze(sprite); }));
}

void ScreenCaptureAssistance::Freeze(const SpritePtr& sprite) {
  overlay->captureImage->SetSprite(sprite);
  overlay->captureImage->GetObject().SetActive(true);
  overlay->blurImage->SetSprite(Sprite::Of(BlurredCopy(sprite->texture)));
  // An earlier fade has left the group at 0.
  overlay->fadeGroup->SetAlpha(1);
}

void ScreenCaptureAssistance::PlayFadeoutBlur(Callback<> onFinish) {
  fade.Complete();
  // The blur starts out transparent above the sharp picture. With the default duration it takes
  // 0.25 seconds to appear, and the overlay another 0.25 to vanish.
  overlay->blurImage->SetColor({1, 1, 1, 0});
  overlay->blurImage->GetObject().SetActive(true);
  fade = Sequence()
             .Append(Tween::Fade(overlay->blurImage, 1, fadeDuration).SetEase(Ease::Linear))
             .Append(Tween::Fade(overlay->fadeGroup, 0, fadeDuration))
             .SetTarget(this)
             .OnComplete([=, this] {
               overlay->blurImage->GetObject().SetActive(false);
               overlay->blurImage->SetSprite(nullptr);
               overlay->captureImage->SetSprite(nullptr);
               screenCapture->Dispose();
               SetActive(false);
               // This comes last, so a new capture started by the callback isn't cleared by the
               // lines above.
               if (onFinish) onFinish();
             });
}

}  // namespace Varek::View::Effect
