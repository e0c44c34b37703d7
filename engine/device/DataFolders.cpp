/*
 * Builds the paths of the client's data below one root and claims that root for this process. All
 * of them start from the string in Root(), which SetRoot replaces; a path fetched earlier keeps
 * pointing into the former root. Claim locks whatever root is set when it is called, so SetRoot
 * has to come before it.
 */
#include "engine/device/DataFolders.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <array>
#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <filesystem>

#include "engine/core/Log.h"
#include "engine/device/Files.h"

namespace fs = std::filesystem;

namespace Engine {

static std::string& Root() {
  // Not destroyed at exit, so that code which runs then can still ask for paths.
  static std::string& root = *new std::string(DataFolders::DefaultRoot("client"));
  return root;
}

static std::string NameOf(DataFolder folder) {
  // In the order of DataFolder, whose values are the indices here.
  constexpr std::array names{"settings", "db", "files", "bundles"};
  return Root() + "/" + names[static_cast<int>(folder)];
}

std::string DataFolders::Path(DataFolder folder) {
  const std::string path = NameOf(folder);
  std::error_code error;
  // True only for a folder that was just made, so the rights of an existing one stay as they are.
  if (fs::create_directories(path, error)) fs::permissions(path, fs::perms::owner_all, error);
  if (error) Log::Error("Could not create {}: {}", path, error.message());
  return path;
}

std::string DataFolders::PartnerIdentityFile() { return Root() + "/partner_identity"; }
std::string DataFolders::NotificationsFile() { return Root() + "/notifications.json"; }
std::string DataFolders::CrashFile() { return Root() + "/last_crash"; }
std::string DataFolders::WatchedVideoFile() { return Root() + "/watched_video.json"; }

bool DataFolders::Wipe(DataFolder folder) { return ClearFolder(NameOf(folder)); }

void DataFolders::SetRoot(std::string_view root) {
  // Appending "" makes sure of a slash at the end, and parent_path takes it off: "/srv/data" and
  // "/srv/data/" both become "/srv/data".
  Root() = (fs::absolute(root).lexically_normal() / "").parent_path().string();
}

void DataFolders::Claim() {
  std::error_code error;
  fs::create_directories(Root(), error);
  int folder = -1;  // stays open, for the lock's sake
  // Opening for reading succeeds without the right to write, hence access. O_CLOEXEC keeps the
  // lock from passing to programs started later.
  if (!error && access(Root().c_str(), W_OK) == 0) folder = open(Root().c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  if (folder < 0)
    throw std::runtime_error(
        fmt::format("{} can't be the data folder: {}", Root(), error ? error.message() : std::strerror(errno)));
  // Other failures of flock are let through, and the client then runs without the lock.
  if (flock(folder, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK) {
    close(folder);
    throw std::runtime_error(
        fmt::format("Another client plays on the data in {}. End it, or give this one its own: --data FOLDER", Root()));
  }
  // A folder that serves others too, as /tmp does, keeps its rights; what the client puts there has its own.
  const bool isOwn = fs::is_empty(Root(), error) || fs::exists(PartnerIdentityFile(), error);
  const bool isShared = (fs::status(Root(), error).permissions() & fs::perms::sticky_bit) != fs::perms::none;
  if (isOwn && !isShared && !IsProtectedFolder(Root())) fs::permissions(Root(), fs::perms::owner_all, error);
}

std::string DataFolders::DefaultRoot(std::string_view application) {
  const char* data = std::getenv("XDG_DATA_HOME");
  const char* home = std::getenv("HOME");
  // A relative XDG_DATA_HOME is ignored.
  const fs::path base = data && *data == '/' ? fs::path(data) : fs::path(home ? home : "/tmp") / ".local/share";
  return (base / application).string();
}

std::string DataFolders::Package() {
  static const std::string package = [] {
    std::error_code error;
    // Climbs from the program's folder to the first that holds "deployment": for
    // /opt/game/bin/client it tries /opt/game/bin, then /opt/game, then /opt. The file system's
    // root has no relative path and ends the loop.
    for (fs::path folder = fs::read_symlink("/proc/self/exe", error).parent_path(); folder.has_relative_path();
         folder = folder.parent_path())
      if (fs::is_directory(folder / "deployment", error)) return folder.string();
    return fs::current_path().string();
  }();
  return package;
}

}  // namespace Engine
