#include "engine/device/FileMemory.h"

#include <fcntl.h>
#include <link.h>
#include <sys/mman.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <span>
#include <thread>

namespace {

// The kernel's word on each page. One that was written to, by a debugger or a driver, is no longer its file's.
constexpr uint64_t isInMemory = 3ull << 62, isOfFile = 1ull << 61;
bool IsChanged(uint64_t page) { return (page & isInMemory) && !(page & isOfFile); }

struct Release {
  int librariesToKeep;
  int pagemap = open("/proc/self/pagemap", O_RDONLY | O_CLOEXEC);
  size_t pageSize = static_cast<size_t>(sysconf(_SC_PAGESIZE));

  ~Release() { close(pagemap); }

  // A megabyte after the other; where something has been changed, all of it stays.
  void Unchanged(size_t first, size_t last) const {
    std::array<uint64_t, 256> pages;
    for (size_t count; first <= last; first += count) {
      count = std::min(pages.size(), last - first + 1);
      const size_t size = count * sizeof(uint64_t);
      const ssize_t read = pread(pagemap, pages.data(), size, static_cast<off_t>(first * sizeof(uint64_t)));
      if (read == static_cast<ssize_t>(size) && std::none_of(pages.begin(), pages.begin() + count, IsChanged))
        madvise(reinterpret_cast<void*>(first * pageSize), count * pageSize, MADV_DONTNEED);
    }
  }
};

// Only parts that nobody can write to: their files still have every byte. The linker lets no library go meanwhile.
int ReleaseLibrary(dl_phdr_info* library, size_t, void* data) {
  auto& release = *static_cast<Release*>(data);
  if (release.librariesToKeep-- > 0) return 0;
  for (const auto& part : std::span(library->dlpi_phdr, library->dlpi_phnum)) {
    if (part.p_type != PT_LOAD || part.p_flags & PF_W || part.p_memsz == 0) continue;
    const size_t start = library->dlpi_addr + part.p_vaddr;
    release.Unchanged(start / release.pageSize, (start + part.p_memsz - 1) / release.pageSize);
  }
  return 0;
}

}  // namespace

void Engine::ReleaseCode(int firstLibrary) {
  if (__has_feature(address_sanitizer)) return;  // tests fork, and their code is ten times as large
  std::thread([firstLibrary] {
    Release release{firstLibrary};
    dl_iterate_phdr(ReleaseLibrary, &release);
  }).detach();
}

int Engine::CountLibraries() {
  int count = 0;
  dl_iterate_phdr(
      [](dl_phdr_info*, size_t, void* all) {
        ++*static_cast<int*>(all);
        return 0;
      },
      &count);
  return count;
}
