#pragma once
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <functional>

// For what happens outside the frames: other programs, the sound device.

// False after a minute, which no machine is slow enough to need.
inline bool WaitOnTheWall(const std::function<bool()>& condition) {
  const auto end = std::chrono::steady_clock::now() + std::chrono::minutes(1);
  while (!condition()) {
    if (std::chrono::steady_clock::now() > end) return false;
    usleep(2'000);
  }
  return true;
}

// Another process calls `write` with 1, 2, 3 and so on. It is killed that long after its first call has ended.
inline void KillWhileWriting(useconds_t microseconds, const std::function<void(int)>& write) {
  int sign[2];
  if (pipe(sign) != 0) std::abort();
  const pid_t writer = fork();
  if (writer == 0) {
    write(1);
    close(sign[1]);
    for (int count = 2;; count++) write(count);
  }
  close(sign[1]);
  char none;
  while (read(sign[0], &none, 1) < 0) continue;
  close(sign[0]);
  usleep(microseconds);
  kill(writer, SIGKILL);
  waitpid(writer, nullptr, 0);
}
