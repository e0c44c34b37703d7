#include "engine/ui/AppearsWhole.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "engine/render/UploadBudget.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/stage/SpriteRenderer.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/looks/Backdrop.h"

namespace Engine {

static constexpr double longestWait = 2;

void AppearsWhole::OnCreate() {
  isReady = ArePicturesReady();
  isReady && fadeTime == 0 ? SetEnabled(false) : Hide();
}

void AppearsWhole::FadeIn(double seconds) {
  fadeTime = seconds;
  Hide();
  SetEnabled(true);
}

void AppearsWhole::Hide() {
  if (group) return;
  group = GetObject().NeedComponent<CanvasGroup>();
  alpha = group->Alpha();
  group->SetAlpha(0);
  latest = Time::UnscaledNow() + longestWait;
}

void AppearsWhole::OnLateUpdate() {
  isReady = isReady || ArePicturesReady() || Time::UnscaledNow() >= latest;
  if (!isReady) return;
  fadedFor += Time::UnscaledDelta();
  const bool isOver = fadedFor >= fadeTime;
  group->SetAlpha(isOver ? alpha : alpha * static_cast<float>(fadedFor / fadeTime));
  if (isOver) SetEnabled(false);
}

// Sends as many as fit into a frame.
bool AppearsWhole::ArePicturesReady() const {
  if (RenderDevice::Current().GetKind() == RenderDevice::Kind::Null) return true;
  const UploadBudget budget;
  bool areReady = true;
  const auto ask = [&](const SpritePtr& sprite) {
    const TexturePtr texture = sprite ? sprite->texture : nullptr;
    if (texture && !texture->IsBroken() && !texture->OnDevice().texture) areReady = false;
  };
  for (const auto& image : GetObject().GetComponentsInChildren<Image>()) ask(image->Sprite());
  for (const auto& picture : GetObject().GetComponentsInChildren<SpriteRenderer>()) ask(picture->Sprite());
  for (const auto& backdrop : GetObject().GetComponentsInChildren<Backdrop>())
    for (const auto& piece : backdrop->Pieces()) ask(piece.sprite);
  return areReady;
}

}  // namespace Engine
