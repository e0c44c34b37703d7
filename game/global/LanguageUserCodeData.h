#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Quarn {

// The languages that players say they speak.
ENUM(LanguageUserCode, UNKNOWN, JAPANESE, KOREAN, ENGLISH, GERMAN, FRENCH, SPANISH, THAI, SIMPLIFIED_CHINESE,
     TRADITIONAL_CHINESE, HINDI, PORTUGUESE, RUSSIAN, ITALIAN, TURKISH, MALAY_AND_INDONESIAN, POLISH)

struct LanguageUserCodeData {
  // Each in itself: "한국어". A name may have two lines; with isReplace they stand in one.
  static std::string GetLanguageUserCodeName(LanguageUserCode code, bool isReplace);
};

}  // namespace Quarn
