#pragma once
#include <optional>
#include <string>

namespace Engine {

// A text that comes with the program: assets/<name>.json. None, with a line in the log, when it can't be read.
std::optional<std::string> LoadTextResource(const std::string& name);

}  // namespace Engine
