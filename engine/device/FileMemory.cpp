#include "engine/device/FileMemory.h"

#include <link.h>
#include <sys/mman.h>
#include <unistd.h>

#include <span>
#include <thread>

// Only parts that nobody can write to: their files still have every byte. The linker lets no library go meanwhile.
static int ReleaseLibrary(dl_phdr_info* library, size_t, void* toKeep) {
  if ((*static_cast<int*>(toKeep))-- > 0) return 0;
  const size_t page = static_cast<size_t>(sysconf(_SC_PAGESIZE));
  for (const auto& part : std::span(library->dlpi_phdr, library->dlpi_phnum)) {
    if (part.p_type != PT_LOAD || part.p_flags & PF_W) continue;
    const size_t start = (library->dlpi_addr + part.p_vaddr) / page * page;
    madvise(reinterpret_cast<void*>(start), library->dlpi_addr + part.p_vaddr + part.p_memsz - start, MADV_DONTNEED);
  }
  return 0;
}

void Engine::ReleaseCode(int firstLibrary) {
  if (__has_feature(address_sanitizer)) return;  // tests fork, and their code is ten times as large
  std::thread([toKeep = firstLibrary]() mutable { dl_iterate_phdr(ReleaseLibrary, &toKeep); }).detach();
}

int Engine::CountLibraries() {
  int count = 0;
  dl_iterate_phdr([](dl_phdr_info*, size_t, void* all) { return ++*static_cast<int*>(all), 0; }, &count);
  return count;
}
