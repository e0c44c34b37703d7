#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Quarn {

// The languages that players say they speak.
ENUM(LanguageUserCode, UNKNOWN, JAPANESE, KOREAN, ENGLISH, GERMAN, FRENCH, SPANISH, THAI, SIMPLIFIED_CHINESE,
     TRADITIONAL_CHINESE, HINDI, PORTUGUESE, RUSSIAN, ITALIAN, TURKISH, MALAY_AND_INDONESIAN, POLISH)

}  // namespace Quarn
