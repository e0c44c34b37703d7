/*
 * Shares values by key and makes one only when it is missing. Now and then Get sweeps out entries
 * that went unused for long; whoever still holds such a value keeps it alive.
 */
#pragma once
#include <memory>
#include <unordered_map>

#include "engine/render/device/GraphicsDevice.h"

namespace Engine {

// Keeps what was asked for in the last seconds.
template <class Key, class Value, class Hash>
class FrameCache {
 public:
  template <class Make>
  std::shared_ptr<const Value> Get(const Key& key, Make&& make) {
    const int now = GraphicsDevice::Frame();
    // Before the lookup, as a sweep could erase the entry that `entry` refers to.
    if (now - lastSweep > FramesToKeep || entries.size() > MostEntries) Sweep(now);
    auto& entry = entries[key];
    if (!entry.value) entry.value = make();
    entry.lastFrame = now;
    return entry.value;
  }

 private:
  static constexpr int FramesToKeep = 300;
  static constexpr size_t MostEntries = 5000;
  struct Entry {
    std::shared_ptr<const Value> value;
    int lastFrame;
  };

  void Sweep(int now) {
    // When crowded, only what this frame used stays, and if that is still too much, nothing.
    const int oldest = entries.size() > MostEntries ? now : now - FramesToKeep;
    std::erase_if(entries, [&](const auto& entry) { return entry.second.lastFrame < oldest; });
    if (entries.size() > MostEntries) entries.clear();
    lastSweep = now;
  }

  std::unordered_map<Key, Entry, Hash> entries;
  int lastSweep = 0;
};

}  // namespace Engine
