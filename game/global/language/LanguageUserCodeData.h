#pragma once
#include <string>

#include "game/Varek.h"
#include "game/data/user/LanguageUserCode.h"

namespace Quarn {

struct LanguageUserCodeData {
  // Each in itself: "한국어". A name may have two lines; with isReplace they stand in one.
  static std::string GetLanguageUserCodeName(LanguageUserCode code, bool isReplace);
};

}  // namespace Quarn
