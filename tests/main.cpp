#include <gtest/gtest.h>
#include <stdlib.h>

#include <filesystem>

#include "engine/device/DataFolders.h"

// The graphics library keeps some memory to its end. It can only be named here as long as it stays loaded.
extern "C" int dlclose(void*) { return 0; }
extern "C" const char* __lsan_default_suppressions() { return "leak:swrast_dri\nleak:libEGL\nleak:libLLVM\n"; }

// What a test keeps on the device lies in a folder of its own and ends with it. In memory, as the store makes sure
// after each step that the disk has everything, and a test would wait for that most of its time.
int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  std::string folder = std::filesystem::exists("/dev/shm") ? "/dev/shm" : "/tmp";
  folder += "/client-test-XXXXXX";
  if (!mkdtemp(folder.data())) return 1;
  Engine::DataFolders::SetRoot(folder);
  setenv("TEST_TMPDIR", folder.c_str(), 1);  // what testing::TempDir() gives
  const int result = RUN_ALL_TESTS();
  std::error_code busy;  // a thread may still write there
  std::filesystem::remove_all(folder, busy);
  return result;
}
