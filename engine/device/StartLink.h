#pragma once
#include <optional>
#include <string>
#include <utility>

namespace Engine {

// The link by which the program was started or called back from the background. Main thread only.
class StartLink {
 public:
  static void Set(std::string address) { link = std::move(address); }
  static bool IsSet() { return link.has_value(); }
  // It is given out once.
  static std::optional<std::string> Take() { return std::exchange(link, std::nullopt); }

 private:
  [[clang::no_destroy]] static inline std::optional<std::string> link;
};

}  // namespace Engine
