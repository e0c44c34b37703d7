#include <gtest/gtest.h>
#include <stdlib.h>

#include <filesystem>

#include "engine/device/DataFolders.h"

// What a test keeps on the device lies in a folder of its own and ends with it.
int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  char folder[] = "/tmp/client-test-XXXXXX";
  if (!mkdtemp(folder)) return 1;
  Engine::DataFolders::SetRoot(folder);
  const int result = RUN_ALL_TESTS();
  std::filesystem::remove_all(folder);
  return result;
}
