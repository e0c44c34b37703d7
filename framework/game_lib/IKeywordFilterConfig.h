#pragma once
#include <string>
#include <vector>

#include "framework/Korvo.h"

namespace Korvo {

// What the game's server forbids in texts that others read; bound in the container.
class IKeywordFilterConfig {
 public:
  using Words = std::vector<std::string>;

  virtual ~IKeywordFilterConfig() = default;
  virtual Words PlatformSpecificNgWords() const = 0;
  // Where players of all servers meet, these count as well.
  virtual Words GlobalKeywordNgWords() const = 0;
  virtual Words GlobalRegularExpressionNgWords() const = 0;
};

}  // namespace Korvo
