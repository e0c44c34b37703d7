#pragma once

namespace Engine {

// The keys that steer a game for as long as they are held.
enum class HeldKey { Left, Right, Space };

class HeldKeys {
 public:
  static bool IsDown(HeldKey key);
  // By the window, or by a script in its place.
  static void Set(HeldKey key, bool isDown);
  static void ReleaseAll();
};

}  // namespace Engine
