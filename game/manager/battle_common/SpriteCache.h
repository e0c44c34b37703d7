#pragma once
#include <map>

#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::Manager::BattleCommon {

// The pictures that a battle has loaded. One that could not be had is remembered too, and isn't asked for again.
// A load outlives the cache without harm.
template <class Key>
class SpriteCache {
 public:
  RoutineOf<SpritePtr> Get(Key key, std::function<RoutineOf<SpritePtr>()> load) {
    const auto kept = sprites;
    if (const auto found = kept->find(key); found != kept->end()) co_return found->second;
    const auto sprite = co_await load();
    co_return (*kept)[key] = sprite;
  }

 private:
  std::shared_ptr<std::map<Key, SpritePtr>> sprites = std::make_shared<std::map<Key, SpritePtr>>();
};

}  // namespace Varek::Manager::BattleCommon
