#pragma once
#include <zip.h>

#include <map>
#include <string>

#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"

namespace Engine {

// The bytes of an archive with these files; with a password they are locked.
inline std::string Zipped(const std::map<std::string, std::string>& files, const char* password = nullptr) {
  const std::string path = DataFolders::Path(DataFolder::Files) + "/test.zip";
  zip_t* archive = zip_open(path.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
  for (const auto& [name, text] : files) {
    const auto index = zip_file_add(archive, name.c_str(), zip_source_buffer(archive, text.data(), text.size(), 0), 0);
    if (password) zip_file_set_encryption(archive, index, ZIP_EM_TRAD_PKWARE, password);
  }
  zip_close(archive);
  return ReadFile(path).value();
}

}  // namespace Engine
