/*
 * Builds absolute paths below four base folders, reads, writes, hashes and deletes single files,
 * and empties or walks folders. Nothing is remembered between calls. Reading, hashing, dating and
 * deleting a file all go through FileExists first, to tell an absent file from one that fails.
 * Emptying with exceptions and walking share List, which takes a sorted snapshot before anything
 * is removed or shown.
 */
#include "framework/file/FileManager.h"

#include <fmt/format.h>
#include <openssl/evp.h>
#include <sys/stat.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <memory>

#include "engine/device/Files.h"
#include "framework/common/EngineApplicationVariables.h"

namespace fs = std::filesystem;

namespace Korvo {

// ---- Paths

std::string FileManager::DataPath() { return EngineApplicationVariables::dataPath(); }
std::string FileManager::StreamingAssetsPath() { return EngineApplicationVariables::streamingAssetsPath(); }
std::string FileManager::PersistentDataPath() { return EngineApplicationVariables::persistentDataPath(); }
std::string FileManager::TemporaryCachePath() { return EngineApplicationVariables::temporaryCachePath(); }

// The joined path is normalised before the test, so "a/../../x" below "/data" becomes "/x" and
// throws. The slash in the test keeps out a neighbour such as "/data2". Links are not resolved,
// and the folder must come without a slash at its end.
static std::string Below(const std::string& folder, const std::string& path) {
  std::string joined = fs::path(folder + "/" + path).lexically_normal();
  if (!joined.starts_with(folder + "/")) throw std::invalid_argument("\"" + path + "\" leaves " + folder);
  return joined;
}

std::string FileManager::GetDataPath(const std::string& path) { return Below(DataPath(), path); }
std::string FileManager::GetStreamingAssetsPath(const std::string& path) { return Below(StreamingAssetsPath(), path); }
std::string FileManager::GetPersistentDataPath(const std::string& path) { return Below(PersistentDataPath(), path); }
std::string FileManager::GetCachePath(const std::string& path) { return Below(TemporaryCachePath(), path); }

// "/data/a.txt" gives "a.txt" for both "/data" and "/data/". That the path begins with the folder
// is for the caller to ensure, as only the folder's length is used.
std::string FileManager::GetRelativePath(const std::string& path, const std::string& baseDir) {
  return path.empty() ? "" : path.substr(baseDir.size() + (baseDir.ends_with('/') ? 0 : 1));
}

// ---- Files

bool FileManager::FileExists(const std::string& path) {
  std::error_code error;
  // Follows links, so one to a folder or to nothing is no file. The error code keeps a failed
  // query from throwing.
  const fs::file_status status = fs::status(path, error);
  return fs::exists(status) && !fs::is_directory(status);
}

std::optional<std::string> FileManager::ReadBinary(const std::string& path) {
  if (!FileExists(path)) return {};
  auto bytes = ReadFile(path);
  if (!bytes) throw std::runtime_error("Could not read " + path);
  return bytes;
}

void FileManager::WriteBinary(const std::string& path, std::string_view bytes) {
  if (!WriteFile(path, bytes)) throw std::runtime_error("Could not write " + path);
}

void FileManager::DeleteFile(const std::string& path) {
  // The test keeps an empty folder, which fs::remove would delete too.
  if (FileExists(path)) fs::remove(path);
}

int64_t FileManager::GetTimeStamp(const std::string& path) {
  struct stat status{};
  return FileExists(path) && stat(path.c_str(), &status) == 0 ? status.st_mtim.tv_sec : -1;
}

std::optional<std::string> FileManager::GetHash(const std::string& path) {
  if (!FileExists(path)) return {};
  std::ifstream file(path, std::ios::binary);
  if (!file) throw std::runtime_error("Could not read " + path);
  // Makes a read error throw; otherwise it would end the loop as the end of the file does and give
  // the hash of a part.
  file.exceptions(std::ios::badbit);
  const std::unique_ptr<EVP_MD_CTX, decltype(&EVP_MD_CTX_free)> hash(EVP_MD_CTX_new(), EVP_MD_CTX_free);
  EVP_DigestInit_ex(hash.get(), EVP_md5(), nullptr);
  std::vector<char> piece(1 << 16);
  // The last piece is short and sets the stream's fail bit, so the count decides: 70,000 bytes
  // come as 65,536, then 4,464, then 0.
  while (file.read(piece.data(), static_cast<std::streamsize>(piece.size())), file.gcount() > 0)
    EVP_DigestUpdate(hash.get(), piece.data(), file.gcount());
  unsigned char digest[EVP_MAX_MD_SIZE];
  unsigned length = 0;
  EVP_DigestFinal_ex(hash.get(), digest, &length);
  return fmt::format("{:02x}", fmt::join(digest, digest + length, ""));
}

// ---- Folders

namespace {

struct Listing {
  std::vector<fs::path> files, folders;  // by name; a link counts as a file
};

// Links are not followed, so emptying a folder removes a link and not what it leads to. Sorted
// because the iterator's order is unspecified.
Listing List(const fs::path& folder) {
  Listing listing;
  for (const fs::directory_entry& entry : fs::directory_iterator(folder))
    (fs::is_directory(entry.symlink_status()) ? listing.folders : listing.files).push_back(entry.path());
  std::sort(listing.files.begin(), listing.files.end());
  std::sort(listing.folders.begin(), listing.folders.end());
  return listing;
}

bool IsSpared(const fs::path& file, const std::vector<std::string>& extensions) {
  const std::string name = file.filename();
  // Empty for a name without a dot. A file called just ".ogg" has that extension here, though
  // path::extension would give none.
  const std::string extension = name.substr(std::min(name.rfind('.'), name.size()));
  return std::find(extensions.begin(), extensions.end(), extension) != extensions.end() ||
         file.native().find("kwlt") != std::string::npos;
}

}  // namespace

void FileManager::CreateDirectory(const std::string& path) { fs::create_directories(path); }

void FileManager::DeleteAllFilesInDirectory(const std::string& path) {
  if (!ClearFolder(path)) throw std::runtime_error("Could not empty " + path);
}

void FileManager::DeleteAllFilesInDirectory(const std::string& path, const std::vector<std::string>& ignoreExtList) {
  if (!fs::is_directory(path)) return;
  if (IsProtectedFolder(path)) throw std::runtime_error("Refused to empty " + path);
  const Listing listing = List(path);
  for (const fs::path& file : listing.files)
    if (!IsSpared(file, ignoreExtList)) fs::remove(file);
  for (const fs::path& folder : listing.folders)
    if (List(folder).files.empty()) fs::remove_all(folder);
}

void FileManager::WalkDirectoryTree(const std::string& directory,
                                    const std::function<bool(bool, const std::string&)>& callback) {
  Listing listing;
  try {
    listing = List(directory);
  } catch (const fs::filesystem_error& error) {
    // A folder that has vanished or may not be read counts as empty, also deep in the walk. Errors
    // thrown by the callback are not caught here.
    const bool isGone = error.code() == std::errc::no_such_file_or_directory;
    if (isGone || error.code() == std::errc::permission_denied) return;
    throw;
  }
  for (const fs::path& file : listing.files)
    if (!fs::is_directory(file) && !callback(false, file)) break;
  // Tested again, since a callback may have removed the folder after it was listed.
  for (const fs::path& folder : listing.folders)
    if (fs::is_directory(folder) && callback(true, folder)) WalkDirectoryTree(folder, callback);
}

}  // namespace Korvo
