/*
 * Turns a string of characters into a grid of enemies. The constructor matches each character with
 * a kind of enemy and puts an object in every place, an empty one where nothing matches.
 * GetStarwisp hands out that same object each time, so a Death() is seen by all who ask for the
 * place.
 */
#include "game/model/space_starwisps/StarwispsMappingModel.h"

#include "engine/data/Text.h"

namespace Varek::Model::SpaceStarwisps {

// isDeath relies on type being declared, and so initialized, before it.
Starwisp::Starwisp(const StarwispsStatus& status, char16_t alphabet)
    : type(static_cast<StarwispType>(status.type)),
      isDeath(type == StarwispType::INVALID),
      alphabet(alphabet),
      point(status.point),
      minShotInterval(static_cast<float>(status.minShotInterval)),
      maxShotInterval(static_cast<float>(status.maxShotInterval)),
      shotRate(static_cast<float>(status.shotRate)),
      rareShotRate(static_cast<float>(status.rareShotRate)) {}

StarwispsMappingModel::StarwispsMappingModel(const std::string& enemyMapping,
                                             const std::vector<StarwispsStatus>& starwispsStatusList) {
  const std::u16string characters = ToUtf16(enemyMapping);
  for (int y = 0; y < maxY; y++)
    for (int x = 0; x < maxX; x++) {
      // Row by row: x 3 in row 2 is 2 * 11 + 3, index 25.
      const size_t index = static_cast<size_t>(y * maxX + x);
      const char16_t character = index < characters.size() ? characters[index] : u'\0';
      // A kind may list several characters; the first kind that has this one wins.
      const auto status = std::ranges::find_if(starwispsStatusList, [character](const StarwispsStatus& one) {
        return character && ToUtf16(one.starwispsType).find(character) != std::u16string::npos;
      });
      starwispsMapping[x][y] =
          status != starwispsStatusList.end() ? MakePtr<Starwisp>(*status, character) : MakePtr<Starwisp>();
    }
  Log::Warning("[SpaceStarwisps]for complete.");
}

Ptr<Starwisp> StarwispsMappingModel::GetStarwisp(int x, int y) const {
  if (x >= 0 && x < maxX && y >= 0 && y < maxY) return starwispsMapping[x][y];
  Log::Warning("[Starwisp] Out of range.");
  return nullptr;
}

}  // namespace Varek::Model::SpaceStarwisps
