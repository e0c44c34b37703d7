/*
 * Checks which names may be joined to a folder, who may claim the data folders and what clearing a
 * folder leaves alone. The tests build real files and symbolic links, because the answers depend
 * on what a path leads to on the disk.
 */
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"

namespace fs = std::filesystem;
using namespace Engine;

static void Touch(const fs::path& path) {
  fs::create_directories(path.parent_path());
  std::ofstream(path) << "x";
}

TEST(SafeJoin, TakesNamesThatStayInTheFolder) {
  const std::string folder = DataFolders::Path(DataFolder::Files);
  fs::create_symlink("/etc", folder + "/etc");
  // The target does not exist, so the link cannot be followed to its end; the name must be refused
  // all the same.
  fs::create_symlink("/tmp/not/there", folder + "/dangling");

  // Two dots within a longer name are harmless; the result is compared in its normal form, without
  // the "./".
  for (const std::string name : {"a.ogg", "vuz/bgm.zip", "./a..b/c", "..hidden"})
    EXPECT_EQ(SafeJoin(folder, name), (fs::path(folder) / name).lexically_normal()) << name;
  // "a/../b" would stay in the folder but is refused too, and "etc/passwd" leaves it through the
  // link.
  for (const std::string name : {"", ".", "/etc/passwd", "..", "a/../b", "a/../../b", "etc/passwd", "dangling"})
    EXPECT_FALSE(SafeJoin(folder, name)) << name;
  // The length is given because a plain C string would end at the zero byte and pass as "a".
  EXPECT_FALSE(SafeJoin(folder, std::string_view("a\0b", 3)));
}

TEST(DataFolders, BelongToOneOwnerAndOneClient) {
  const fs::path root = fs::path(DataFolders::Path(DataFolder::Files)) / "player";
  DataFolders::SetRoot(root.string());
  DataFolders::Claim();
  EXPECT_EQ(fs::status(root).permissions(), fs::perms::owner_all);
  EXPECT_THROW(DataFolders::Claim(), std::runtime_error);
}

TEST(DataFolders, WipeClearsItsOwnFolderOnly) {
  const fs::path files = DataFolders::Path(DataFolder::Files), bundles = DataFolders::Path(DataFolder::Bundles);
  Touch(files / "a/b/c");
  Touch(bundles / "kept");
  Touch(DataFolders::PartnerIdentityFile());
  // Wiping must remove the link itself and not go through it to the bundles.
  fs::create_directory_symlink(bundles, files / "link");

  EXPECT_TRUE(DataFolders::Wipe(DataFolder::Files));

  EXPECT_TRUE(fs::is_empty(files));
  EXPECT_TRUE(fs::exists(bundles / "kept"));
  EXPECT_TRUE(fs::exists(DataFolders::PartnerIdentityFile()));
}

TEST(ClearFolder, RefusesHomeAndLinks) {
  const std::string root = DataFolders::Path(DataFolder::Files);
  Touch(root + "/home/me/letter");
  fs::create_directory_symlink(root + "/home", root + "/link");
  setenv("HOME", (root + "/home/me").c_str(), 1);

  // The parent of the home folder counts as well. A slash after a link makes the system follow it,
  // hence both spellings.
  for (const std::string& folder : {root + "/home/me", root + "/home", root + "/link", root + "/link/"})
    EXPECT_FALSE(ClearFolder(folder)) << folder;
  EXPECT_TRUE(IsProtectedFolder("/"));
  EXPECT_TRUE(fs::exists(root + "/home/me/letter"));
}
