#pragma once

namespace Engine {}

// The framework names the engine's classes without a prefix.
namespace Korvo {
using namespace Engine;
namespace Common = Korvo;  // Korvo::Common::X is Korvo::X
}  // namespace Korvo
