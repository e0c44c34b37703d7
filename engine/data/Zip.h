#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

// A file out of a ZIP archive that is in memory. Empty when the archive has no such file. None, with a line in the log,
// when the archive is damaged, the password wrong, or the file larger than the limit.
std::optional<std::string> ReadZipEntry(std::string_view archive, const std::string& name, const std::string& password,
                                        size_t limit);

}  // namespace Engine
