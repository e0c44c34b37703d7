#pragma once
#include <functional>
#include <optional>
#include <string>
#include <vector>

namespace Korvo {

// The file operations of the client, by absolute path. What is absent is no error; every other failure is thrown as a
// std::runtime_error.
class FileManager {
 public:
  static void Initialize() {}

  static std::string DataPath();
  static std::string StreamingAssetsPath();
  static std::string PersistentDataPath();
  static std::string TemporaryCachePath();

  // The path below that folder, absolute and normalised. One that would leave the folder throws std::invalid_argument.
  static std::string GetDataPath(const std::string& path);
  static std::string GetStreamingAssetsPath(const std::string& path);
  static std::string GetPersistentDataPath(const std::string& path);
  static std::string GetCachePath(const std::string& path);
  // What follows the folder's name in a path that begins with it.
  static std::string GetRelativePath(const std::string& path, const std::string& baseDir);

  static bool FileExists(const std::string& path);  // and is no folder
  static bool IsFileExists(const std::string& path) { return FileExists(path); }
  static std::optional<std::string> ReadBinary(const std::string& path);
  static void WriteBinary(const std::string& path, std::string_view bytes);
  static void DeleteFile(const std::string& path);
  static int64_t GetTimeStamp(const std::string& path);  // the last writing in seconds of Unix time; -1: no file
  static std::optional<std::string> GetHash(const std::string& path);  // MD5 in lower-case digits

  static void CreateDirectory(const std::string& path);
  // Empties the folder, which stays. Links are removed, not followed; "/" and the home directory are refused.
  static void DeleteAllFilesInDirectory(const std::string& path);
  // Spares files with these extensions (".ogg"), and every subfolder that has a file directly in it.
  static void DeleteAllFilesInDirectory(const std::string& path, const std::vector<std::string>& ignoreExtList);

  // Shows a folder's files, then its subfolders, by name. The callback says whether to go on: false for a file skips
  // the folder's other files, false for a subfolder skips what is in it. Links to folders are passed over.
  static void WalkDirectoryTree(const std::string& directory,
                                const std::function<bool(bool isDirectory, const std::string& path)>& callback);
};

}  // namespace Korvo
