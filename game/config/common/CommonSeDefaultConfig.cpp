/*
 * Finds the sound of a CommonSeType by using its value as an index into a table of cues. The table
 * doesn't store the sheet, which is the part of the cue before the @.
 */
#include "game/config/common/CommonSeDefaultConfig.h"

namespace Varek::Config {

// In the order of CommonSeType.
static constexpr const char* cues[] = {
    "se_common@013",       "se_common@014",       "se_common@027",       "se_common@030",        "se_common@030",
    "se_common@032",       "se_common@002",       "se_common@004",       "se_common@007",        "se_common@006",
    "se_common@005",       "se_common@003",       "se_common@008",       "se_common@009",        "se_common@010",
    "se_common@011",       "se_common@012",       "se_common@035",       "se_common@036",        "se_common@034",
    "se_common@040",       "se_common@039",       "se_common@033",       "se_shooting_gacha@01", "se_recycle_gacha@01",
    "se_recycle_gacha@02", "se_recycle_gacha@03", "se_recycle_gacha@04", "se_recycle_gacha@05",  "se_recycle_gacha@06",
    "se_recycle_gacha@07", "se_recycle_gacha@08", "se_recycle_gacha@09", "se_recycle_gacha@10",  "se_common@043",
    "se_voz_mypage@001",   "se_voz_mypage@002",   "se_voz_mypage@003",   "se_voz_mypage@004",    "se_voz_mypage@005",
    "se_voz_mypage@006"};

// A type inserted before SeVozTournamentTop6 without a cue stops the build. A type added after it
// needs a cue and has to take its place here. Only the length is compared, so the order of the
// cues must be checked by eye.
static_assert(std::size(cues) == static_cast<size_t>(CommonSeType::SeVozTournamentTop6) + 1);

std::optional<SoundPlayData> CommonSeDefaultConfig::GetSoundPlayData(CommonSeType type) const {
  // A negative value turns into a huge size_t, so one comparison covers both ends.
  const auto index = static_cast<size_t>(type);
  if (index >= std::size(cues)) return std::nullopt;
  const std::string cue = cues[index];
  // From se_recycle_gacha@03 this takes the sheet se_recycle_gacha.
  return SoundPlayData{cue.substr(0, cue.find('@')), cue};
}

}  // namespace Varek::Config
