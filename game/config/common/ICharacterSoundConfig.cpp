#include "game/config/common/ICharacterSoundConfig.h"

#include "engine/data/Format.h"

namespace Varek::Config::Common {

SoundPlayData ICharacterSoundConfig::OfSide(const std::string& cueSheet, std::string_view cue, Side side) {
  return {cueSheet, std::string(cue) + SoundSuffixOf(side)};
}

SoundPlayData ICharacterSoundConfig::Numbered(const std::string& cueSheet, std::string_view cue, int number) {
  return {cueSheet, Format("{0}@{1}{2:D3}", cueSheet, cue, number)};
}

}  // namespace Varek::Config::Common
