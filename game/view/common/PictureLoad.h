#pragma once
#include "engine/core/scene/Component.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Engine {
class Image;
}

namespace Varek::View::Common {

// The picture that a view waits for. Only the one that was asked for last arrives, and none once its owner is gone, not
// even in the frame in which a list drops it; lists may switch the view off and on meanwhile.
//
//   iconLoad.Start(this, ItemAssetLoader::LoadItemSprite(item), iconImage);  // which stays as it is when none comes
//   iconLoad.Start(this, ItemAssetLoader::LoadItemSprite(item), [this](const SpritePtr& icon) { … });
class PictureLoad {
 public:
  PictureLoad() = default;
  PictureLoad(const PictureLoad&) = delete;
  ~PictureLoad() { Stop(); }

  void Start(const Component* owner, RoutineOf<SpritePtr> load, std::function<void(const SpritePtr&)> show);
  void Start(const Component* owner, RoutineOf<SpritePtr> load, const Ref<Image>& image);
  void Stop() { std::exchange(task, {}).Stop(); }

 private:
  TaskHandle task;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::PictureLoad;
}  // namespace Varek
