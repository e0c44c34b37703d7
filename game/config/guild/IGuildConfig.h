#pragma once
#include <vector>

#include "game/Varek.h"

namespace Varek::Config::Guild {

// The bits by which the server knows the battle hours and the activities of a guild; bound in the container.
class IGuildConfig {
 public:
  virtual ~IGuildConfig() = default;
  virtual std::vector<int> GetGvgTimeTypeHexadecimalList() const { return Bits(24); }
  virtual std::vector<int> GetActionTypeHexadecimalList() const { return Bits(4); }

 private:
  static std::vector<int> Bits(int count) {
    std::vector<int> bits;
    for (int i = 0; i < count; ++i) bits.push_back(1 << i);
    return bits;
  }
};

}  // namespace Varek::Config::Guild
