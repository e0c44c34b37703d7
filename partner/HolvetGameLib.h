#pragma once

namespace Engine {}

// The partner library names the engine's classes without a prefix.
namespace HolvetGameLib {
using namespace Engine;
}  // namespace HolvetGameLib
