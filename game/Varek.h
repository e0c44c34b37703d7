#pragma once
#include "common/LuskoCommon.h"

// The game names the classes of the layers below it without a prefix.
namespace Varek {
using namespace LuskoCommon;
}  // namespace Varek
namespace Quarn {
using namespace LuskoCommon;
}  // namespace Quarn
