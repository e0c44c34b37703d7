#pragma once
#include <cstdint>

namespace Standin {

// The next number of a generator, from 0 to below `below`. The state is all that has to be kept for a world that goes
// on as it would have: a linear congruence of 48 bits, which JSON holds exactly.
inline int Roll(int64_t& state, int below) {
  state = static_cast<int64_t>((static_cast<uint64_t>(state) * 0x5DEECE66D + 11) & ((uint64_t{1} << 48) - 1));
  return static_cast<int>((state >> 17) * below >> 31);
}

}  // namespace Standin
