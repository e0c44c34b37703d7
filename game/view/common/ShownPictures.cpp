/*
 * Remembers loaded pictures by name through weak pointers, so that a row filled anew can show at
 * once what something still holds. Load and Replace both look a name up through Known, which first
 * takes strong references to the living pictures until a posted task drops them.
 */
#include "game/view/common/ShownPictures.h"

#include <map>

#include "engine/core/Frame.h"

namespace Varek::View::Common {

namespace {

std::map<std::string, std::weak_ptr<const Sprite>>& Pictures() {
  static auto& pictures = *new std::map<std::string, std::weak_ptr<const Sprite>>;
  return pictures;
}

// The rows take each other's places, and the first ones would throw away what the last ones need.
void KeepAllForThisFrame() {
  static auto& kept = *new std::vector<SpritePtr>;
  // One collection serves until the posted clearing. When no picture lives, nothing is posted and
  // the next lookup tries again.
  if (!kept.empty()) return;
  std::erase_if(Pictures(), [](const auto& picture) { return picture.second.expired(); });
  for (const auto& [name, picture] : Pictures()) kept.push_back(picture.lock());
  if (!kept.empty()) MainThread::Post([] { kept.clear(); });
}

SpritePtr Known(const std::string& name) {
  KeepAllForThisFrame();
  const auto known = Pictures().find(name);
  return known == Pictures().end() ? nullptr : known->second.lock();
}

}  // namespace

void ShownPictures::Load(PictureLoad& load, const Component* owner, const std::string& name,
                         RoutineOf<SpritePtr> loading, const std::function<void(const SpritePtr&)>& show) {
  if (!Known(name)) show(nullptr);
  Replace(load, owner, name, std::move(loading), show);
}

void ShownPictures::Replace(PictureLoad& load, const Component* owner, const std::string& name,
                            RoutineOf<SpritePtr> loading, const std::function<void(const SpritePtr&)>& show) {
  // Needed even when the picture is known, or an older load would later put its own picture over
  // it.
  load.Stop();
  if (const SpritePtr picture = Known(name)) return show(picture);
  load.Start(owner, std::move(loading), [name, show](const SpritePtr& loaded) {
    if (loaded) Pictures()[name] = loaded;
    show(loaded);
  });
}

}  // namespace Varek::View::Common
