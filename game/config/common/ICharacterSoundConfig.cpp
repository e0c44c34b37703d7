/*
 * Builds the cues that depend on a side or a number.
 */
#include "game/config/common/ICharacterSoundConfig.h"

#include "engine/core/Log.h"
#include "engine/data/Format.h"

namespace Varek::Config::Common {

SoundPlayData ICharacterSoundConfig::OfSide(const char* operation, const std::string& cue, Side side) {
  const std::string ofSide = cue + SoundSuffixOf(side);
  // The operation serves this log line alone.
  Log::Debug("{} {}", operation, ofSide);
  // The sheet is cut from the cue before the @, so the suffix never gets into it.
  return {cue.substr(0, cue.find('@')), ofSide};
}

SoundPlayData ICharacterSoundConfig::Numbered(const std::string& cueSheet, std::string_view cue, int number) {
  return {cueSheet, Format("{0}@{1}{2:D3}", cueSheet, cue, number)};
}

}  // namespace Varek::Config::Common
