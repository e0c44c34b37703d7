#pragma once
#include <cstddef>
#include <functional>
#include <memory>

#include "engine/core/Routine.h"

namespace Engine {

// Memory that is touched for the first time costs a fault for each page, which on a virtual machine makes 5 ms a
// megabyte. In huge pages it is a fiftieth of that. This asks for them, for a block that hasn't been written yet.
void PreferHugePages(void* block, size_t size);

// Until this is called the heap keeps all that it had for the start; then it gives back what is free at its end, but
// for some room.
void LetHeapShrink();
// Gives back also what is free between the objects that stay, over some fifteen frames.
Routine ShrinkHeap();

// A few large textures in one frame would take longer than it may last. So a decoder touches their memory beforehand,
// and the driver gets it when it asks for that much. One that keeps textures elsewhere never asks.
class TextureRoom {
 public:
  TextureRoom() = default;
  // Empty for a picture that needs none.
  TextureRoom(int width, int height);

  // For what the driver does during the call, on this thread. Afterwards it is empty.
  void OfferDuring(const std::function<void()>& action);
  // None unless it is on offer and fits.
  static void* Take(size_t alignment, size_t size);

 private:
  struct Free {
    void operator()(void* block) const;
  };
  static constexpr size_t alignment = 4096;

  std::unique_ptr<void, Free> block;
  size_t size{};
};

}  // namespace Engine
