#include "engine/render/HugePages.h"

#include <malloc.h>
#include <sys/mman.h>

#include <algorithm>
#include <bit>
#include <cerrno>
#include <memory>

static constexpr size_t HugePage = 2 << 20;

void Engine::PreferHugePages(void* block, size_t size) {
  if (std::align(HugePage, HugePage, block, size)) madvise(block, size / HugePage * HugePage, MADV_HUGEPAGE);
}

// A driver that draws in software takes each texture from here and clears it at once, within the frame; it can't be
// handed memory in any other way. The address sanitizer needs the function for itself.
#if !__has_feature(address_sanitizer)
extern "C" int posix_memalign(void** result, size_t alignment, size_t size) noexcept {
  if (!std::has_single_bit(alignment) || alignment < sizeof(void*)) return EINVAL;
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
