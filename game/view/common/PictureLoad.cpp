/*
 * Runs the load of a picture as a task and passes the result on under the owner's guard; the
 * overload for an image leaves it alone when the result is null.
 */
#include "game/view/common/PictureLoad.h"

#include "common/asset_bundles/AssetLoader.h"
#include "engine/ui/Image.h"
#include "framework/common/KorvoCoroutine.h"

namespace Varek::View::Common {

void PictureLoad::Start(const Component* owner, RoutineOf<SpritePtr> load, std::function<void(const SpritePtr&)> show) {
  // Otherwise a slow older load could still arrive after the newer one.
  Stop();
  task = KorvoCoroutine::Process(AssetLoader::Whole(std::move(load)), Guarded(owner, std::move(show)));
}

void PictureLoad::Start(const Component* owner, RoutineOf<SpritePtr> load, const Ref<Image>& image) {
  Start(owner, std::move(load), [image](const SpritePtr& picture) {
    if (picture) image->SetSprite(picture);
  });
}

}  // namespace Varek::View::Common
