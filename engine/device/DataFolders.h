#pragma once
#include <string>
#include <string_view>

namespace Engine {

enum class DataFolder { Settings, Db, Files, Bundles };

// Everything that the client keeps on the device lies below one root: a folder for each purpose, so that emptying one
// can't touch another, and a few files beside them, which no emptying reaches.
class DataFolders {
 public:
  // Absolute, without a slash at the end. The folder exists afterwards.
  static std::string Path(DataFolder folder);
  static std::string PartnerIdentityFile();
  static std::string NotificationsFile();
  static std::string CrashFile();
  static std::string WatchedVideoFile();

  // False, with a line in the log, when something could not be removed.
  static bool Wipe(DataFolder folder);

  // The start-up sets the root before anything else reads or writes.
  static void SetRoot(std::string_view root);
  // Makes the root its owner's alone, and this process's until that ends. Throws when another process has it.
  static void Claim();
  static std::string DefaultRoot(std::string_view application);

  // The read-only files that come with the program.
  static std::string Package();
};

}  // namespace Engine
