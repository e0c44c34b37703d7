#include "engine/render/HugePages.h"

#include <malloc.h>
#include <sys/mman.h>
#include <unistd.h>

#include <algorithm>
#include <bit>
#include <cerrno>
#include <cstring>
#include <memory>
#include <thread>
#include <vector>

#include "engine/core/Tasks.h"

static constexpr size_t HugePage = 2 << 20;
// Of the heap: the next screen would otherwise touch as much anew, a few milliseconds for each megabyte.
static constexpr int KeptAtEnd = 8 << 20;

void Engine::PreferHugePages(void* block, size_t size) {
  if (std::align(HugePage, HugePage, block, size)) madvise(block, size / HugePage * HugePage, MADV_HUGEPAGE);
}

void Engine::LetHeapShrink() {
  mallopt(M_TOP_PAD, KeptAtEnd);
  mallopt(M_TRIM_THRESHOLD, KeptAtEnd + int{HugePage});
}

namespace {

struct Free {
  void operator()(void* block) const { free(block); }
};

// Where the free end of the heap begins, from which blocks come that fit nowhere else.
const char* EndOfUsedHeap() { return static_cast<char*>(sbrk(0)) - mallinfo2().keepcost; }

void GiveBackPages(char* block) {
  const auto page = static_cast<uintptr_t>(getpagesize());
  const auto start = (reinterpret_cast<uintptr_t>(block) + page - 1) / page * page;
  const auto end = (reinterpret_cast<uintptr_t>(block) + malloc_usable_size(block)) / page * page;
  if (end > start) madvise(reinterpret_cast<void*>(start), end - start, MADV_DONTNEED);
}

}  // namespace

// The allocator would empty all gaps at once, which takes longer than a frame may. So it has to hand them out, the
// largest first, and gets them back empty. The heaps of other threads are then left to another thread.
Engine::Routine Engine::ShrinkHeap() {
  if (__has_feature(address_sanitizer)) co_return;  // it has an allocator of its own
  constexpr size_t largest = 480 << 10, smallest = 5 << 10, gapsPerFrame = 24;
  std::vector<std::unique_ptr<char, Free>> gaps;
  const char* end = nullptr;
  for (size_t size = largest; size >= smallest; size = size * 3 / 4) {
    while (true) {
      if (gaps.size() % gapsPerFrame == 0) co_await NextFrame();
      if (!end) end = EndOfUsedHeap();  // each time would take up to some milliseconds
      std::unique_ptr<char, Free> gap(static_cast<char*>(malloc(size)));
      if (!gap || gap.get() >= end) break;
      GiveBackPages(gap.get());
      gaps.push_back(std::move(gap));
    }
  }
  std::thread([gaps = std::move(gaps)] { malloc_trim(KeptAtEnd); }).detach();
}

namespace Engine {

// Smaller pictures mostly find their place in the atlas.
static constexpr size_t SmallestRoom = 512 << 10;
static thread_local TextureRoom* offered = nullptr;

// In whole huge pages when that wastes little.
static void* Reserve(size_t alignment, size_t size) {
  constexpr size_t mostWaste = HugePage * 3 / 8;
  const size_t inWholePages = (size + mostWaste) / HugePage * HugePage;
  if (!inWholePages) return memalign(alignment, size);
  void* block = memalign(std::max(alignment, HugePage), std::max(size, inWholePages));
  if (block) PreferHugePages(block, inWholePages);
  return block;
}

TextureRoom::TextureRoom(int width, int height) {
  const auto padded = [](int side) { return static_cast<size_t>(side + 15) / 16 * 16; };  // as drivers do
  const size_t wanted = padded(width) * padded(height) * 4;
  if (wanted < SmallestRoom || __has_feature(address_sanitizer)) return;
  size = wanted + 4096;  // for what a driver adds
  block.reset(Reserve(alignment, size));
  if (block) std::memset(block.get(), 0, size);
}

void TextureRoom::Free::operator()(void* block) const { free(block); }

void TextureRoom::OfferDuring(const std::function<void()>& action) {
  offered = this;
  action();
  offered = nullptr;
  block.reset();
}

void* TextureRoom::Take(size_t alignment, size_t size) {
  const bool fits = offered && alignment <= TextureRoom::alignment && size <= offered->size && size > offered->size / 2;
  return fits ? offered->block.release() : nullptr;
}

}  // namespace Engine

// A driver that draws in software takes each texture from here and clears it at once, within the frame; it can't be
// handed memory in any other way. The address sanitizer needs the function for itself.
#if !__has_feature(address_sanitizer)
extern "C" int posix_memalign(void** result, size_t alignment, size_t size) noexcept {
  if (!std::has_single_bit(alignment) || alignment < sizeof(void*)) return EINVAL;
  if (void* room = Engine::TextureRoom::Take(alignment, size)) {
    *result = room;
    return 0;
  }
  void* block = Engine::Reserve(alignment, size);
  if (!block) return ENOMEM;
  *result = block;
  return 0;
}

// Thousands of small objects are as many pages that are touched for the first time, mostly during the start. So the
// heap gets its addresses at once, in huge pages, before the program's first static object. What is free at its end
// stays; large blocks don't lie there.
[[gnu::constructor(101)]] static void PrepareHeap() {
  constexpr int room = 64 << 20, largestBlock = 512 << 10, halfOfSmallestHeap = 100 << 10;
  mallopt(M_ARENA_MAX, 4);  // a heap for each of 30 threads takes 10 MB more, and no frame is shorter
  mallopt(M_MMAP_THRESHOLD, largestBlock);
  mallopt(M_TRIM_THRESHOLD, 2 * room);
  mallopt(M_TOP_PAD, room);
  char* const end = static_cast<char*>(sbrk(0));
  void* volatile blocks[4];  // or the compiler leaves them out
  for (auto& block : blocks) block = malloc(halfOfSmallestHeap);
  Engine::PreferHugePages(end, static_cast<size_t>(static_cast<char*>(sbrk(0)) - end));
  for (void* block : blocks) free(block);
  mallopt(M_TOP_PAD, 1 << 20);
}
#endif
