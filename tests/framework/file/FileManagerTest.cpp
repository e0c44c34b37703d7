/*
 * Checks paths, reading, writing, hashing, deleting and walking below the folder for persistent
 * data. The tests work in the same real folder and leave files in it. The deleting test ends with
 * that folder empty, and the walking test, which lists exactly what it meets, needs it so.
 */
#include <fcntl.h>
#include <gtest/gtest.h>
#include <sys/stat.h>

#include <filesystem>

#include "framework/file/FileManager.h"

using Korvo::FileManager;
namespace fs = std::filesystem;

static const std::string& Base() {
  static const std::string base = FileManager::PersistentDataPath();
  return base;
}

TEST(FileManager, PathsStayBelowTheirFolder) {
  // A ".." may go back inside the folder but not out of it, a leading slash does not lead to the
  // root of the disk, and "..a" is an ordinary name.
  const std::pair<const char*, const char*> cases[] = {
      {"a/../b", "/b"}, {"/etc/passwd", "/etc/passwd"}, {"a//./b.db", "/a/b.db"}, {"..a", "/..a"}};
  for (auto [path, expected] : cases) EXPECT_EQ(FileManager::GetPersistentDataPath(path), Base() + expected) << path;
  for (const char* path : {"..", "../db/x", "a/../../b"})
    EXPECT_THROW(FileManager::GetPersistentDataPath(path), std::invalid_argument) << path;

  for (const char* folder : {"/data/files", "/data/files/"})
    EXPECT_EQ(FileManager::GetRelativePath("/data/files/vuz/a.ogg", folder), "vuz/a.ogg");
}

TEST(FileManager, WritesReadsAndHashes) {
  const std::string path = FileManager::GetPersistentDataPath("new/folder/file");
  EXPECT_EQ(FileManager::ReadBinary(path), std::nullopt);
  EXPECT_EQ(FileManager::GetHash(path), std::nullopt);
  EXPECT_EQ(FileManager::GetTimeStamp(path), -1);

  // The length keeps the zero byte and what follows it. A literal alone would give just "a".
  const std::string bytes("a\0b", 3);
  // The longer text goes first, so that a write which does not shorten the file would leave its
  // tail behind.
  FileManager::WriteBinary(path, "something longer");
  FileManager::WriteBinary(path, bytes);
  EXPECT_EQ(FileManager::ReadBinary(path), bytes);
  EXPECT_EQ(FileManager::GetHash(path), "70350f6027bce3713f6b76473084309b");
  // 1.9 seconds must give 1: the fraction is dropped, not rounded.
  const timespec times[] = {{1, 900'000'000}, {1, 900'000'000}};
  utimensat(AT_FDCWD, path.c_str(), times, 0);
  EXPECT_EQ(FileManager::GetTimeStamp(path), 1);
  EXPECT_THROW(FileManager::WriteBinary(path + "/below a file", bytes), std::runtime_error);
}

TEST(FileManager, DeletingSparesExtensionsAndFoldersWithFiles) {
  // The folder sounds has a file directly in it and stays with all its contents, whereas nested
  // holds just another folder and goes, z.og included. The case of an extension counts, and
  // a.og.txt does not pass for .og.
  const std::string kept[] = {"a.og", "b.kwlt.txt", "sounds/x.txt", "sounds/deep/y.txt"};
  const std::string gone[] = {"a.OG", "a.og.txt", "noextension", "nested/deep/z.og"};
  // Inside the braces the arrays become plain pointers and lose their length, so both need exactly
  // the four names that the loop counts.
  for (const auto& names : {kept, gone})
    for (int i = 0; i < 4; ++i) FileManager::WriteBinary(Base() + "/" + names[i], "x");

  FileManager::DeleteAllFilesInDirectory(Base(), {".og"});

  for (const std::string& name : kept) EXPECT_TRUE(FileManager::FileExists(Base() + "/" + name)) << name;
  for (const std::string& name : gone) EXPECT_FALSE(FileManager::FileExists(Base() + "/" + name)) << name;
  EXPECT_FALSE(fs::exists(Base() + "/nested"));

  FileManager::DeleteAllFilesInDirectory(Base());
  EXPECT_TRUE(fs::is_empty(Base()));
}

TEST(FileManager, WalksFilesThenTheFoldersThatAreWanted) {
  for (const char* name : {"1", "2", "in/3", "out/4"}) FileManager::WriteBinary(Base() + "/" + name, "x");
  fs::create_directory_symlink(Base(), Base() + "/in/loop");
  std::vector<std::string> seen;
  FileManager::WalkDirectoryTree(Base(), [&](bool isDirectory, const std::string& path) {
    seen.push_back(FileManager::GetRelativePath(path, Base()));
    // False for a file skips the remaining files of that folder, so "2" is not seen. False for a
    // folder keeps the walk out of it, as with "out". The link back to the base is not followed,
    // or the walk would not end.
    return isDirectory && seen.back() == "in";
  });
  EXPECT_EQ(seen, (std::vector<std::string>{"1", "in", "in/3", "out"}));
}
