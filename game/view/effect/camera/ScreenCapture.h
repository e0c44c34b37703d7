#pragma once
#include "common/core/SceneSingleton.h"
#include "engine/motion/Tween.h"
#include "engine/stage/Camera.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

// Makes a sprite of the screen, or of what one camera shows, at the end of the frame. It draws that picture itself, so
// it also calls back where no frames are drawn. A new capture drops the one that is pending.
class ScreenCapture : public Component {
 public:
  void PlayScreenCapture(Callback<SpritePtr> onFinish) { PlayScreenCaptureCamera(nullptr, std::move(onFinish)); }
  void PlayScreenCaptureCamera(Ref<Camera> targetCam, Callback<SpritePtr> onFinish);
  void Dispose();

  static TexturePtr CreatTexture2D(const Ref<Camera>& camera = nullptr);
  static SpritePtr TextureToSprite(TexturePtr tex2d) { return Sprite::Of(std::move(tex2d)); }

 private:
  Routine PlayCaptureAsync(Ref<Camera> targetCam, Callback<SpritePtr> onFinish);

  SpritePtr captureSprite;
  TaskHandle captureTask;
};

// Freezes the picture over everything, and later lets it melt into the live one. A scene has one, as a WIRED field.
//
//   ScreenCaptureAssistance::Instance()->PlayScreenCapture();
//   ScreenCaptureAssistance::Instance()->PlayFadeoutBlur([] { … });
class ScreenCaptureAssistance : public LuskoCommon::SceneSingleton<ScreenCaptureAssistance> {
 public:
  void SetActive(bool isSet);
  void MatchCanvasForVertical() { overlay->GetObject().GetTransform().Stretch(); }
  void PlayScreenCapture();
  void PlayFadeoutBlur(Callback<> onFinish);

 private:
  // A canvas of its own, in place of a camera.
  struct Overlay : Component {
    WIRED_SELF(CanvasGroup, fadeGroup);
    WIRED(Image, captureImage);
    WIRED(Image, blurImage);
  };

  void OnCreate() override;
  void Freeze(const SpritePtr& sprite);

  WIRED_SELF(ScreenCapture, screenCapture);
  WIRED(Overlay, overlay);
  AUTHORED(float, fadeDuration, 0.25f);
  Tween fade;
};

}  // namespace Varek::View::Effect
