#include "engine/core/Crashes.h"

#include <execinfo.h>
#include <fcntl.h>
#include <unistd.h>

#include <atomic>
#include <csignal>
#include <string_view>

namespace Engine {
namespace {

struct FatalSignal {
  int number;
  std::string_view line;
  struct sigaction before{};
};
FatalSignal fatalSignals[] = {
    {SIGSEGV, "SIGSEGV\n"}, {SIGBUS, "SIGBUS\n"}, {SIGILL, "SIGILL\n"}, {SIGFPE, "SIGFPE\n"}, {SIGABRT, "SIGABRT\n"}};

std::atomic<const char*> crashFile{nullptr};
std::atomic<Crashes::Reporter> reporter{nullptr};

// Nothing here allocates or locks: the signal may have come in the middle of either.
void Write(std::string_view line) {
  const int file = open(crashFile, O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
  if (file < 0) return;
  void* stack[64];
  if (write(file, line.data(), line.size()) > 0) backtrace_symbols_fd(stack, backtrace(stack, std::size(stack)), file);
  close(file);
}

// Whoever had the signal before gets it next: a fault comes again by itself, one that was sent is sent again.
void OnSignal(int number, siginfo_t* info, void*) {
  for (const auto& fatal : fatalSignals) {
    if (fatal.number != number) continue;
    sigaction(number, &fatal.before, nullptr);
    Write(fatal.line);
  }
  if (info->si_code <= 0) raise(number);
}

// A stack that has overflowed has no room for the handler.
void ReserveStack() {
  static char room[64 << 10];
  stack_t stack{};
  if (sigaltstack(nullptr, &stack) != 0 || !(stack.ss_flags & SS_DISABLE)) return;
  stack = {.ss_sp = room, .ss_size = sizeof room};
  sigaltstack(&stack, nullptr);
}

}  // namespace

void Crashes::KeepIn(const std::string& file) {
  static auto& path = *new std::string;
  path = file;
  if (crashFile.exchange(path.c_str())) return;
  void* first;
  backtrace(&first, 1);  // its first call loads a library
  ReserveStack();
  struct sigaction action{};
  action.sa_sigaction = OnSignal;
  action.sa_flags = SA_SIGINFO | SA_ONSTACK;
  for (auto& fatal : fatalSignals) sigaction(fatal.number, &action, &fatal.before);
}

void Crashes::SetReporter(Reporter value) { reporter = value; }

void Crashes::Report(const std::string& report) {
  if (const auto hear = reporter.load()) hear(report);
}

}  // namespace Engine
