#include <fmt/format.h>
#include <gtest/gtest.h>
#include <signal.h>
#include <stdlib.h>
#include <unistd.h>

#include <cerrno>
#include <cstdio>
#include <filesystem>
#include <map>
#include <mutex>
#include <utility>

#include "engine/core/Caught.h"
#include "engine/core/Work.h"
#include "engine/device/DataFolders.h"
#include "tests/support/ExpectCaught.h"

// The graphics library keeps some memory to its end. It can only be named here as long as it stays loaded. So does the
// loader itself, now and then, when a library comes while the program runs.
extern "C" int dlclose(void*) { return 0; }
extern "C" const char* __lsan_default_suppressions() {
  return "leak:swrast_dri\nleak:libEGL\nleak:libLLVM\nleak:_dl_map_object_deps\n";
}

namespace {

class CaughtExceptions : public testing::EmptyTestEventListener {
 public:
  static void Expect(std::string part) {
    const std::lock_guard lock(mutex);
    expected.emplace(std::move(part), false);
  }

  static void Hear(const std::string& report) {
    const std::lock_guard lock(mutex);
    bool isExpected = false;
    for (auto& [part, hasCome] : expected)
      if (report.find(part) != report.npos) isExpected = hasCome = true;
    if (!isExpected) ADD_FAILURE() << "The engine caught an exception (ExpectCaught, if it is meant): " << report;
  }

 private:
  void OnTestEnd(const testing::TestInfo&) override {
    const std::lock_guard lock(mutex);
    for (const auto& [part, hasCome] : std::exchange(expected, {}))
      if (!hasCome) ADD_FAILURE() << "The engine caught no exception with \"" << part << '"';
  }

  static inline std::mutex mutex;
  static inline std::map<std::string, bool> expected;
};

// Whoever was killed or crashed could not remove his folder, which is named after his process.
void RemoveFoldersOfTheDead(const std::filesystem::path& place) {
  std::error_code gone;  // others do the same
  for (const auto& folder : std::filesystem::directory_iterator(place, gone)) {
    int owner = 0;
    char end = 0;
    if (std::sscanf(folder.path().filename().c_str(), "client-test-%d-%c", &owner, &end) != 2) continue;
    if (kill(owner, 0) != 0 && errno == ESRCH) std::filesystem::remove_all(folder, gone);
  }
}

}  // namespace

void ExpectCaught(std::string part) { CaughtExceptions::Expect(std::move(part)); }

// What a test keeps on the device lies in a folder of its own and ends with it. In memory, as the store makes sure
// after each step that the disk has everything, and a test would wait for that most of its time.
int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  std::string folder = std::filesystem::exists("/dev/shm") ? "/dev/shm" : "/tmp";
  RemoveFoldersOfTheDead(folder);
  folder += fmt::format("/client-test-{}-XXXXXX", getpid());
  if (!mkdtemp(folder.data())) return 1;
  Engine::DataFolders::SetRoot(folder);
  setenv("TEST_TMPDIR", folder.c_str(), 1);  // what testing::TempDir() gives
  Engine::Work::Watch();
  Engine::Caught::SetListener(CaughtExceptions::Hear);
  testing::UnitTest::GetInstance()->listeners().Append(new CaughtExceptions);
  const int result = RUN_ALL_TESTS();
  std::error_code busy;  // a thread may still write there
  std::filesystem::remove_all(folder, busy);
  return result;
}
