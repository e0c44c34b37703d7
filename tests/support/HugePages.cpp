#include <pthread.h>
#include <sanitizer/asan_interface.h>
#include <sys/mman.h>
#include <sys/syscall.h>

#include <cstddef>
#include <cstdint>

// On a virtual machine half of a test's time went into touching memory for the first time, as the address sanitizer
// asks for its heap in small pieces and gives each large block back. Here it gets huge pages, and its large blocks
// again. The linker leads four of its functions here (CMakeLists.txt).
//
// They run before the sanitizer is ready and inside its allocator, so they call nothing that it watches.

#define MAP_HEAP "_ZN11__sanitizer20ReservedAddressRange3MapEmmPKc"
#define MAP_BLOCK "_ZN11__sanitizer21MmapOrDieOnFatalErrorEmPKc"
#define UNMAP_BLOCK "_ZN11__sanitizer10UnmapOrDieEPvmb"
#define GIVE_BACK "_ZN11__sanitizer22ReleaseMemoryPagesToOSEmm"

uintptr_t UsualMapHeap(void* range, uintptr_t at, size_t size, const char* name) asm("__real_" MAP_HEAP);
uintptr_t MapHeap(void* range, uintptr_t at, size_t size, const char* name) asm("__wrap_" MAP_HEAP);
void* UsualMapBlock(size_t size, const char* name) asm("__real_" MAP_BLOCK);
void* MapBlock(size_t size, const char* name) asm("__wrap_" MAP_BLOCK);
void UsualUnmapBlock(void* block, size_t size, bool isRaw) asm("__real_" UNMAP_BLOCK);
void UnmapBlock(void* block, size_t size, bool isRaw) asm("__wrap_" UNMAP_BLOCK);
void GiveBack(uintptr_t from, uintptr_t to) asm("__wrap_" GIVE_BACK);
long AskKernel(long call, ...) asm("syscall");
void* Fill(void* block, int byte, size_t size) asm("__sanitizer_internal_memset");

// Freed memory and ended stack frames are watched for a shorter while than usual, and so are used again sooner.
extern "C" const char* __asan_default_options() {
  return "quarantine_size_mb=64:max_uar_stack_size_log=17:clear_shadow_mmap_threshold=1000000:"
         "allocator_release_to_os_interval_ms=-1";
}

namespace {

constexpr size_t hugePage = 2 << 20;
constexpr int collapse = 25;                    // MADV_COLLAPSE
constexpr size_t heapRegion = size_t{1} << 36;  // each size of small blocks has one, which fills from its beginning
constexpr size_t mostNoted = 1024;
uintptr_t heapPages[mostNoted];
size_t heapPageCount;

constexpr size_t unit = 64 << 10, largestBlock = 32 << 20, arenaSize = size_t{16} << 30;
uintptr_t arena, arenaTop;
void* freeBlocks[largestBlock / unit + 1];  // by their units; each begins with the address of the next
bool isLocked;

struct Lock {
  Lock() {
    while (__atomic_test_and_set(&isLocked, __ATOMIC_ACQUIRE)) AskKernel(SYS_sched_yield);
  }
  ~Lock() { __atomic_clear(&isLocked, __ATOMIC_RELEASE); }
};

constexpr size_t RoundUp(size_t value, size_t step) { return (value + step - 1) / step * step; }

uintptr_t ShadowOf(uintptr_t address) {
  size_t scale = 0, offset = 0;
  __asan_get_shadow_mapping(&scale, &offset);
  return (address >> scale) + offset;
}

void OpenArena() {
  const long start = AskKernel(SYS_mmap, 0L, arenaSize + hugePage, PROT_READ | PROT_WRITE,
                               MAP_PRIVATE | MAP_ANONYMOUS | MAP_NORESERVE, -1, 0L);
  if (start == -1) return;
  arena = arenaTop = RoundUp(start, hugePage);
  AskKernel(SYS_madvise, arena, arenaSize, MADV_HUGEPAGE);
  AskKernel(SYS_madvise, ShadowOf(arena), ShadowOf(arena + arenaSize) - ShadowOf(arena), MADV_HUGEPAGE);
}

// The first write breaks a shared page into small ones, each of which would be copied by itself.
void MakeOwn(uintptr_t page) {
  __atomic_fetch_or(reinterpret_cast<volatile char*>(page), 0, __ATOMIC_RELAXED);
  AskKernel(SYS_madvise, page, hugePage, collapse);
}

void AfterFork() {
  isLocked = false;
  for (size_t i = 0; i < heapPageCount; i++) MakeOwn(heapPages[i]);
  for (uintptr_t page = arena; page < arenaTop; page += hugePage) MakeOwn(page);
}

const int registration = pthread_atfork(nullptr, nullptr, AfterFork);

}  // namespace

uintptr_t MapHeap(void* range, uintptr_t at, size_t size, const char* name) {
  if (at % heapRegion >= heapRegion / 2) return UsualMapHeap(range, at, size, name);  // the allocator's own lists
  for (uintptr_t page = RoundUp(at, hugePage); page < at + size; page += hugePage) {
    if (!UsualMapHeap(range, page, hugePage, name)) return 0;
    AskKernel(SYS_madvise, page, hugePage, MADV_HUGEPAGE);
    const Lock lock;
    if (heapPageCount < mostNoted) heapPages[heapPageCount++] = page;
  }
  return at;
}

void* MapBlock(size_t size, const char* name) {
  // What the sanitizer keeps for itself ("SizeClassAllocator") is cut to its alignment afterwards. In the arena the
  // parts cut off would be holes, where the kernel puts other things.
  const bool isLargeBlock = *name == 'L';  // "LargeMmapAllocator"
  if (!isLargeBlock || size > largestBlock) return UsualMapBlock(size, name);
  const size_t length = RoundUp(size, unit);
  const Lock lock;
  if (void* block = freeBlocks[length / unit]) {
    freeBlocks[length / unit] = *static_cast<void**>(block);
    return Fill(block, 0, size);
  }
  if (!arena) OpenArena();
  if (!arena || arenaTop + length > arena + arenaSize) return UsualMapBlock(size, name);
  arenaTop += length;
  return reinterpret_cast<void*>(arenaTop - length);
}

void UnmapBlock(void* block, size_t size, bool isRaw) {
  const Lock lock;
  const auto address = reinterpret_cast<uintptr_t>(block);
  if (address < arena || address >= arenaTop) return UsualUnmapBlock(block, size, isRaw);
  void*& first = freeBlocks[RoundUp(size, unit) / unit];
  *static_cast<void**>(block) = first;
  first = block;
}

void GiveBack(uintptr_t from, uintptr_t to) {}
