/*
 * Hides an object through the alpha of its canvas group until its pictures are on the device, then
 * brings it up at once or over the fade time. Being enabled means that this is still going on; the
 * last step disables the component.
 */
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
  if (isReady && fadeTime == 0)
    SetEnabled(false);
  else
    Hide();
}

void AppearsWhole::FadeIn(double seconds) {
  fadeTime = seconds;
  Hide();
  SetEnabled(true);
}

void AppearsWhole::Hide() {
  // Hiding twice would read the 0 set here as the alpha to return to.
  if (group) return;
  group = GetObject().NeedComponent<CanvasGroup>();
  alpha = group->Alpha();
  group->SetAlpha(0);
  latest = Time::UnscaledNow() + longestWait;
}

void AppearsWhole::OnLateUpdate() {
  // Once true it stays so, and pictures that are added later don't hide the object again.
  isReady = isReady || ArePicturesReady() || Time::UnscaledNow() >= latest;
  if (!isReady) return;
  fadedFor += Time::UnscaledDelta();
  const bool isOver = fadedFor >= fadeTime;
  // With an alpha of 0.8, 0.25 of 0.5 seconds give 0.4. A fade time of 0 is over at once, so it
  // never divides.
  group->SetAlpha(isOver ? alpha : alpha * static_cast<float>(fadedFor / fadeTime));
  if (isOver) SetEnabled(false);
}

std::vector<TexturePtr> AppearsWhole::PicturesOf(const SceneObject& object) {
  std::vector<TexturePtr> pictures;
  const auto add = [&](const SpritePtr& sprite) {
    if (sprite && sprite->texture) pictures.push_back(sprite->texture);
  };
  for (const auto& image : object.GetComponentsInChildren<Image>()) add(image->Sprite());
  for (const auto& picture : object.GetComponentsInChildren<SpriteRenderer>()) add(picture->Sprite());
  for (const auto& backdrop : object.GetComponentsInChildren<Backdrop>())
    for (const auto& piece : backdrop->Pieces()) add(piece.sprite);
  return pictures;
}

bool AppearsWhole::AreReady(const std::vector<TexturePtr>& pictures) {
  if (RenderDevice::Current().GetKind() == RenderDevice::Kind::Null) return true;
  const UploadBudget budget;
  bool areReady = true;
  // The loop goes on after a missing picture, so that the others are asked for in this frame too.
  for (const auto& picture : pictures)
    if (!picture->IsBroken() && !picture->OnDevice().texture) areReady = false;
  return areReady;
}

}  // namespace Engine
