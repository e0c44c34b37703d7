#pragma once
#include "common/LuskoCommon.h"

// The game names the classes of the layers below it without a prefix, and those of its global edition.
namespace Quarn {
using namespace LuskoCommon;
}  // namespace Quarn
namespace Varek {
using namespace LuskoCommon;
using namespace Quarn;
}  // namespace Varek
