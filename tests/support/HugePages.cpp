#include <sys/mman.h>
#include <sys/syscall.h>

#include <cstddef>
#include <cstdint>

// On a virtual machine half of a test's time went into touching memory for the first time, as the address sanitizer
// asks for its heap in small pieces and gives each large block back. Here it gets huge pages, and its large blocks
// again. The linker leads three of its functions here (CMakeLists.txt).
//
// This runs before the sanitizer is ready and inside its allocator, so it calls no library.

#define SANITIZER_MAP_HEAP "_ZN11__sanitizer20ReservedAddressRange3MapEmmPKc"
#define SANITIZER_MAP_BLOCK "_ZN11__sanitizer21MmapOrDieOnFatalErrorEmPKc"
#define SANITIZER_UNMAP_BLOCK "_ZN11__sanitizer10UnmapOrDieEPvmb"

uintptr_t UsualMapHeap(void* range, uintptr_t at, size_t size, const char* name) asm("__real_" SANITIZER_MAP_HEAP);
uintptr_t MapHeap(void* range, uintptr_t at, size_t size, const char* name) asm("__wrap_" SANITIZER_MAP_HEAP);
void* UsualMapBlock(size_t size, const char* name) asm("__real_" SANITIZER_MAP_BLOCK);
void* MapBlock(size_t size, const char* name) asm("__wrap_" SANITIZER_MAP_BLOCK);
void UsualUnmapBlock(void* block, size_t size, bool isRaw) asm("__real_" SANITIZER_UNMAP_BLOCK);
void UnmapBlock(void* block, size_t size, bool isRaw) asm("__wrap_" SANITIZER_UNMAP_BLOCK);
long AskKernel(long call, ...) asm("syscall");
void* Fill(void* block, int byte, size_t size) asm("__sanitizer_internal_memset");

// Giving memory back, also that of the shadow, only means touching it anew.
extern "C" const char* __asan_default_options() {
  return "allocator_release_to_os_interval_ms=-1:clear_shadow_mmap_threshold=33554432:quarantine_size_mb=64";
}

namespace {

constexpr size_t hugePage = 2 << 20;
constexpr size_t heapRegion = size_t{1} << 36;  // each size of small blocks has one, which fills from its beginning

constexpr size_t unit = 64 << 10, largestBlock = 32 << 20, arenaSize = size_t{16} << 30;
char *arena, *arenaTop;
void* freeBlocks[largestBlock / unit + 1];  // by their units; each begins with the address of the next
bool isLocked;

struct Lock {
  Lock() {
    while (__atomic_test_and_set(&isLocked, __ATOMIC_ACQUIRE)) AskKernel(SYS_sched_yield);
  }
  ~Lock() { __atomic_clear(&isLocked, __ATOMIC_RELEASE); }
};

constexpr size_t RoundUp(size_t value, size_t step) { return (value + step - 1) / step * step; }

}  // namespace

uintptr_t MapHeap(void* range, uintptr_t at, size_t size, const char* name) {
  if (at % heapRegion >= heapRegion / 2) return UsualMapHeap(range, at, size, name);  // the allocator's own lists
  const uintptr_t mappedUpTo = RoundUp(at, hugePage), end = RoundUp(at + size, hugePage);
  if (end == mappedUpTo) return at;
  if (!UsualMapHeap(range, mappedUpTo, end - mappedUpTo, name)) return 0;
  AskKernel(SYS_madvise, mappedUpTo, end - mappedUpTo, MADV_HUGEPAGE);
  return at;
}

void* MapBlock(size_t size, const char* name) {
  if (size > largestBlock) return UsualMapBlock(size, name);
  const size_t length = RoundUp(size, unit);
  void* block;
  {
    const Lock lock;
    if (!arena) {
      arena = arenaTop = reinterpret_cast<char*>(AskKernel(SYS_mmap, 0, arenaSize, PROT_READ | PROT_WRITE,
                                                           MAP_PRIVATE | MAP_ANONYMOUS | MAP_NORESERVE, -1, 0L));
      AskKernel(SYS_madvise, arena, arenaSize, MADV_HUGEPAGE);
    }
    block = freeBlocks[length / unit];
    if (!block)
      return arenaTop + length > arena + arenaSize ? UsualMapBlock(size, name) : (arenaTop += length) - length;
    freeBlocks[length / unit] = *static_cast<void**>(block);
  }
  return Fill(block, 0, size);
}

void UnmapBlock(void* block, size_t size, bool isRaw) {
  const Lock lock;
  if (block < arena || block >= arenaTop) return UsualUnmapBlock(block, size, isRaw);
  void*& first = freeBlocks[RoundUp(size, unit) / unit];
  *static_cast<void**>(block) = first;
  first = block;
}
