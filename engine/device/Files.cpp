/*
 * Reads, replaces and clears files with POSIX calls and std::filesystem; failures are logged and
 * come back as an empty or false result. A write fills a temporary file beside the target, syncs
 * it and renames it over the target, then syncs the folder. Names from outside are checked part by
 * part before they are joined to a folder. Clearing first resolves the folder and compares it with
 * the root and the home directories.
 */
#include "engine/device/Files.h"

#include <fcntl.h>
#include <pwd.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <utility>
#include <vector>

#include "engine/core/Log.h"

namespace fs = std::filesystem;

namespace Engine {

namespace {

// Owns one descriptor and closes it at the end of its scope. Close may come earlier, to learn its
// result; the -1 it leaves keeps the destructor from closing the number twice. A copy would do
// just that, so there is none.
class File {
 public:
  explicit File(int descriptor) : descriptor(descriptor) {}
  File(const File&) = delete;
  ~File() { Close(); }

  explicit operator bool() const { return descriptor >= 0; }
  int Descriptor() const { return descriptor; }
  bool Close() { return descriptor < 0 || close(std::exchange(descriptor, -1)) == 0; }

 private:
  int descriptor;
};

// One write may take only a part: if 4 of 10 bytes went out, the next round starts at the fifth.
// An interrupted call takes nothing and is tried again.
bool WriteAll(int file, std::string_view bytes) {
  while (!bytes.empty()) {
    const ssize_t written = write(file, bytes.data(), bytes.size());
    if (written < 0 && errno != EINTR) return false;
    if (written > 0) bytes.remove_prefix(written);
  }
  return true;
}

// Without this the new name itself may be lost with the power, and the old bytes come back.
void SyncFolder(const std::string& folder) {
  const File file(open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC));
  if (file) fsync(file.Descriptor());
}

// Compares whole parts of the path, so "/home/a" holds itself and "/home/a/b" but not "/home/ab".
// `folder` must already be canonical.
bool Holds(const fs::path& folder, const char* other) {
  if (!other || !*other) return false;
  std::error_code error;
  const fs::path inner = fs::weakly_canonical(other, error);
  return !error && std::mismatch(folder.begin(), folder.end(), inner.begin(), inner.end()).first == folder.end();
}

}  // namespace

std::optional<std::string> SafeJoin(std::string_view folder, std::string_view name) {
  const auto refuse = [&](const char* reason) {
    Log::Error("Refused the file name \"{}\" below {}: {}", name, folder, reason);
    return std::nullopt;
  };
  // System calls end a path at a NUL, so they would open another file than the one checked here.
  if (name.find('\0') != name.npos) return refuse("it holds a NUL");
  const fs::path relative = fs::path(name).lexically_normal();
  if (relative.empty() || relative == ".") return refuse("it names nothing");
  if (relative.is_absolute()) return refuse("it is absolute");
  fs::path path(folder);
  // Walks the name as it was given: "a/../b" is "b" once normalised, which would hide the climb. A
  // part that doesn't exist yet is no link, so names of new files pass.
  for (const fs::path& part : fs::path(name)) {
    if (part == "..") return refuse("it climbs");
    path /= part;
    std::error_code error;
    if (fs::is_symlink(fs::symlink_status(path, error))) return refuse("it passes a link");
  }
  return (fs::path(folder) / relative).string();
}

std::optional<std::string> ReadFile(const std::string& path) {
  const File file(open(path.c_str(), O_RDONLY | O_CLOEXEC));
  struct stat status{};
  if (!file && errno == ENOENT) return {};
  if (!file || fstat(file.Descriptor(), &status) != 0 || !S_ISREG(status.st_mode)) {
    Log::Error("Could not read {}: {}", path, file ? "not a file" : std::strerror(errno));
    return {};
  }
  std::string bytes(status.st_size, '\0');
  size_t filled = 0;
  // A read may give less than was asked for. If the file shrank after fstat, the loop stops at its
  // end and the resize below cuts the unused zeros.
  while (filled < bytes.size()) {
    const ssize_t count = read(file.Descriptor(), bytes.data() + filled, bytes.size() - filled);
    if (count < 0 && errno == EINTR) continue;
    if (count < 0) {
      Log::Error("Could not read {}: {}", path, std::strerror(errno));
      return {};
    }
    if (count == 0) break;
    filled += count;
  }
  bytes.resize(filled);
  return bytes;
}

bool WriteFile(const std::string& path, std::string_view bytes) {
  const std::string folder = fs::path(path).parent_path().string();
  std::error_code error;
  fs::create_directories(folder, error);
  std::string temporary = path + ".XXXXXX";
  // Replaces the X's in `temporary` with a free name. If the folder could not be made, this fails
  // and reports it.
  File file(mkostemp(temporary.data(), O_CLOEXEC));
  // The order matters: renamed before its bytes are on the disk, the file could be empty or cut
  // short after a power loss. Close is checked as well, since some file systems report a failed
  // write only there.
  if (file && WriteAll(file.Descriptor(), bytes) && fsync(file.Descriptor()) == 0 && file.Close() &&
      rename(temporary.c_str(), path.c_str()) == 0) {
    SyncFolder(folder);
    return true;
  }
  // Logged before unlink, which may change errno.
  Log::Error("Could not write {}: {}", path, std::strerror(errno));
  unlink(temporary.c_str());
  return false;
}

std::string KeepAsBroken(const std::string& path) {
  std::error_code error;
  std::string kept = path + ".broken";
  for (int number = 2; fs::exists(kept, error); number++) kept = fmt::format("{}.broken{}", path, number);
  fs::rename(path, kept, error);
  if (error) Log::Error("Could not move {} to {}: {}", path, kept, error.message());
  return kept;
}

bool IsProtectedFolder(const std::string& folder) {
  std::error_code error;
  // With a slash at its end, a link would pass for the folder that it leads to.
  if (fs::is_symlink(fs::symlink_status(fs::path(folder + "/").parent_path(), error))) return true;
  const fs::path path = fs::canonical(folder, error);
  // A folder that doesn't exist can't be resolved and isn't protected; ClearFolder then has
  // nothing to do.
  if (error) return false;
  const passwd* user = getpwuid(getuid());
  // Asks the user database as well, because HOME may be unset or point elsewhere.
  return Holds(path, "/") || Holds(path, std::getenv("HOME")) || (user && Holds(path, user->pw_dir));
}

bool ClearFolder(const std::string& folder) {
  std::error_code error;
  if (IsProtectedFolder(folder)) {
    Log::Error("Refused to clear {}", folder);
    return false;
  }
  if (!fs::exists(folder, error)) return true;
  // Collected first, because removing entries during the walk leaves open which ones the iterator
  // still gives.
  std::vector<fs::path> entries;
  for (fs::directory_iterator entry(folder, error), end; !error && entry != end; entry.increment(error))
    entries.push_back(entry->path());
  for (const fs::path& entry : entries) {
    // An error of its own for each entry: one failure doesn't stop the others, and a later success
    // doesn't erase it.
    std::error_code failure;
    fs::remove_all(entry, failure);
    if (failure) error = failure;
  }
  if (error) Log::Error("Could not clear {}: {}", folder, error.message());
  return !error;
}

}  // namespace Engine
