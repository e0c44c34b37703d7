#include "engine/render/HugePages.h"

#include <malloc.h>
#include <sys/mman.h>

#include <algorithm>
#include <bit>
#include <cerrno>
#include <cstring>
#include <memory>

static constexpr size_t HugePage = 2 << 20;

void Engine::PreferHugePages(void* block, size_t size) {
  if (std::align(HugePage, HugePage, block, size)) madvise(block, size / HugePage * HugePage, MADV_HUGEPAGE);
}

namespace Engine {

static constexpr size_t SmallestRoom = 3 * HugePage;
static thread_local TextureRoom* offered = nullptr;

TextureRoom::TextureRoom(int width, int height) {
  const auto padded = [](int side) { return static_cast<size_t>(side + 15) / 16 * 16; };  // as drivers do
  const size_t wanted = padded(width) * padded(height) * 4;
  if (wanted < SmallestRoom || __has_feature(address_sanitizer)) return;
  size = (wanted + HugePage - 1) / HugePage * HugePage;
  block.reset(memalign(HugePage, size));
  if (!block) return;
  PreferHugePages(block.get(), size);
  std::memset(block.get(), 0, size);
}

void TextureRoom::Free::operator()(void* block) const { free(block); }

void TextureRoom::OfferDuring(const std::function<void()>& action) {
  offered = this;
  action();
  offered = nullptr;
  block.reset();
}

void* TextureRoom::Take(size_t alignment, size_t size) {
  const bool fits = offered && alignment <= HugePage && size <= offered->size && size > offered->size / 2;
  return fits ? offered->block.release() : nullptr;
}

}  // namespace Engine

// A driver that draws in software takes each texture from here and clears it at once, within the frame; it can't be
// handed memory in any other way. The address sanitizer needs the function for itself.
#if !__has_feature(address_sanitizer)
extern "C" int posix_memalign(void** result, size_t alignment, size_t size) noexcept {
  if (!std::has_single_bit(alignment) || alignment < sizeof(void*)) return EINVAL;
  if (void* room = Engine::TextureRoom::Take(alignment, size)) return *result = room, 0;
  constexpr size_t mostWaste = HugePage * 3 / 8;
  const size_t inWholePages = (size + mostWaste) / HugePage * HugePage;
  void* block =
      inWholePages ? memalign(std::max(alignment, HugePage), std::max(size, inWholePages)) : memalign(alignment, size);
  if (!block) return ENOMEM;
  Engine::PreferHugePages(block, inWholePages);
  *result = block;
  return 0;
}
#endif
