#pragma once
#include <string>
#include <string_view>

namespace Korvo {

// The keyed hash of the configured salt followed by a text, for keys that are derived from texts. Salt and key are read
// once. Safe from any thread.
struct Hash {
  // Cut to its middle bytes when that is shorter; 0 or less: whole.
  static std::string HashBytes(std::string_view text, int maxLength);
  // The Base64 text of those bytes, cut to its middle characters in the same way.
  static std::string HashString(std::string_view text, int maxLength);
};

}  // namespace Korvo
