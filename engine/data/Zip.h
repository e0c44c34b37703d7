#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>

struct zip;

namespace Engine {

// A ZIP archive in memory, out of which many files are read. The bytes must outlive it.
class ZipReader {
 public:
  explicit ZipReader(std::string_view bytes);
  // Answers as ReadZipEntry does.
  std::optional<std::string> Read(const std::string& name, size_t limit, const std::string& password = {}) const;

 private:
  std::shared_ptr<zip> archive;
  std::string damage;  // why there is none
};

// A file out of a ZIP archive that is in memory. Empty when the archive has no such file. None, with a line in the log,
// when the archive is damaged, the password wrong, or the file larger than the limit.
std::optional<std::string> ReadZipEntry(std::string_view archive, const std::string& name, const std::string& password,
                                        size_t limit);

}  // namespace Engine
