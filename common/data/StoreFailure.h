#pragma once
#include <exception>
#include <functional>

namespace LuskoCommon {

// When the device takes no more of what the local tables are given.
struct StoreFailure {
  static bool IsLackOfRoom(const std::exception& error);
  // Called on the main thread when rows of an answer were lost for that reason; whoever binds it tells the player.
  static std::function<void()>& OnLostRows();
};

}  // namespace LuskoCommon
