#pragma once
#include "engine/data/MessagePack.h"
#include "framework/common/SceneSingleton.h"
#include "framework/file/FileManager.h"

namespace Korvo {

// Keeps single records in files of their own, below the client's data.
class LocalStorageManager : public SceneSingleton<LocalStorageManager> {
 public:
  template <class T>
  void Save(const std::string& file, const T& record) {
    FileManager::WriteBinary(PathOf(file), Pack(record));
  }
  // None without the file. One that holds something else throws std::runtime_error.
  template <class T>
  std::optional<T> Load(const std::string& file) {
    const auto bytes = FileManager::ReadBinary(PathOf(file));
    if (!bytes) return {};
    T record;
    if (std::string error; !Engine::Unpack(*bytes, &record, RecordTypeOf<T>(), error, PackedBy::Client))
      throw std::runtime_error(file + ": " + error);
    return record;
  }

 private:
  static std::string PathOf(const std::string& file) { return FileManager::GetPersistentDataPath("/" + file); }
};

}  // namespace Korvo
