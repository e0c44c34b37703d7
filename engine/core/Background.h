#pragma once
#include <functional>

namespace Engine {

// Short work beside the main thread, on a few threads that the process keeps. Results go back with MainThread::Post.
class Background {
 public:
  static void Run(std::function<void()> work);
};

}  // namespace Engine
