#pragma once
#include "framework/Korvo.h"

// The common library names the classes of the layers below it without a prefix.
namespace LuskoCommon {
using namespace Engine;
using namespace Korvo;
}  // namespace LuskoCommon
