/*
 * Checks what Device tells about its surroundings and how it hands an address to the browser. An
 * address goes to the opener that was set or to the program xdg-open found through PATH. What a
 * test sets in Device or in the environment stays set until the process ends.
 */
#include <gtest/gtest.h>
#include <sys/stat.h>
#include <unistd.h>

#include <fstream>

#include "engine/device/DataFolders.h"
#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "tests/support/Wall.h"

using namespace Engine;

TEST(Device, OpensWebAddressesOnly) {
  std::vector<std::string> opened;
  Device::SetUrlOpener([&](const std::string& url) { opened.push_back(url); });
  // The scheme may be in capitals, but a space, a line break or a leading dash makes the address
  // unfit.
  for (const char* url : {"https://example.com/?q=ナイト&x=$(id)", "HTTP://127.0.0.1:80/", "file:///etc/passwd", "",
                          "ls", "javascript:alert(1)", "https://a b", "https://a\n", "-https://a"})
    Device::OpenUrl(url);
  EXPECT_EQ(opened, (std::vector<std::string>{"https://example.com/?q=ナイト&x=$(id)", "HTTP://127.0.0.1:80/"}));
}

// Servers know the languages by number.
TEST(Device, TellsItsLanguage) {
  // Chinese is told apart by its region, and an unknown language gets 42.
  const std::pair<const char*, int> cases[] = {{"ja_JP.UTF-8", 22}, {"en", 10},      {"vi_VN", 39}, {"zh_TW.UTF-8", 41},
                                               {"zh_CN", 40},       {"C.UTF-8", 10}, {"xx", 42},    {"af_ZA", 0}};
  for (auto [locale, number] : cases) {
    setenv("LC_ALL", locale, 1);
    EXPECT_EQ(static_cast<int>(Device::Language()), number) << locale;
  }
}

TEST(Device, IsReachableUntilSwitchedOff) {
  EXPECT_NE(Device::GetReachability(), Reachability::NotReachable);
  Device::SetOffline(true);
  EXPECT_EQ(Device::GetReachability(), Reachability::NotReachable);
}

TEST(Device, TheBrowserGetsTheAddressAsItIs) {
  const std::string folder = DataFolders::Path(DataFolder::Files), program = folder + "/xdg-open";
  // The script renames its finished output, so the wait below cannot meet half an address. It
  // calls mv by its full path because PATH will hold nothing but this folder.
  std::ofstream(program) << "#!/bin/sh\nprintf %s \"$1\" >$0.part && /bin/mv $0.part $0.url\n";
  chmod(program.c_str(), 0700);
  setenv("PATH", folder.c_str(), 1);

  const std::string url = "https://example.com/?a=$(id)&b=`id`;id";
  EXPECT_TRUE(Device::OpenUrl(url));
  WaitOnTheWall([&] { return ReadFile(program + ".url").has_value(); });
  EXPECT_EQ(ReadFile(program + ".url"), url);
}
