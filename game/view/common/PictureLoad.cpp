#include "game/view/common/PictureLoad.h"

#include "framework/common/KorvoCoroutine.h"

namespace Varek::View::Common {

void PictureLoad::Start(const Component* owner, RoutineOf<SpritePtr> load, std::function<void(const SpritePtr&)> show) {
  Stop();
  task = KorvoCoroutine::Process(std::move(load), Guarded(owner, std::move(show)));
}

}  // namespace Varek::View::Common
