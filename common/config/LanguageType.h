#pragma once
#include "common/LuskoCommon.h"
#include "engine/data/Record.h"

namespace LuskoCommon {

// The display languages; stored, compared and used as an index by their numbers.
ENUM(LanguageType, Unknown = -1, JP, KR, EN, DE, FR, ES, TH, VN)

}  // namespace LuskoCommon
