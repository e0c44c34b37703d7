#pragma once
#include "engine/ui/Image.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/Varek.h"

namespace Varek::View::QuestOutBattle {

// The image is off until its picture has come, and stays off without one. It need not be active meanwhile.
inline TaskHandle ShowWhenLoaded(const Ref<Image>& image, RoutineOf<SpritePtr> load) {
  image->SetEnabled(false);
  return KorvoCoroutine::Process(std::move(load), [image](const SpritePtr& sprite) {
    if (!image || !sprite) return;
    image->SetSprite(sprite);
    image->SetEnabled(true);
  });
}

}  // namespace Varek::View::QuestOutBattle
