#pragma once
#include "framework/common/KorvoSingleton.h"
#include "game/Varek.h"
#include "game/net/space_starwisps/SpaceStarwispsApi.h"

namespace Varek::Model::SpaceStarwisps {

using Net::Http::SpaceStarwisps::StarwispsStatus;

enum class StarwispType { INVALID, FIRST, SECOND, THIRD, FOURTH };

// One place of a formation.
class Starwisp {
 public:
  Starwisp() = default;  // an empty one
  Starwisp(const StarwispsStatus& status, char16_t alphabet);

  StarwispType Type() const { return type; }
  bool IsDeath() const { return isDeath; }
  void Death() { isDeath = true; }
  char16_t Alphabet() const { return alphabet; }
  bool IsAlphabet() const { return alphabet >= u'a' && alphabet <= u'z'; }  // it has a look of its own
  int Point() const { return point; }
  float MinShotInterval() const { return minShotInterval; }  // seconds
  float MaxShotInterval() const { return maxShotInterval; }
  float ShotRate() const { return shotRate; }  // percent
  float RareShotRate() const { return rareShotRate; }

 private:
  StarwispType type{};
  bool isDeath = true;
  char16_t alphabet{};
  int point{};
  float minShotInterval{}, maxShotInterval{}, shotRate{}, rareShotRate{};
};

// The enemies of a wave, as the server has drawn them with a character for each place, row after row from the top. A
// place that is missing, or whose character no kind of enemy has, is empty.
class StarwispsMappingModel {
 public:
  static constexpr int maxX = 11, maxY = 5;

  StarwispsMappingModel(const std::string& enemyMapping, const std::vector<StarwispsStatus>& starwispsStatusList);

  // None outside of the formation.
  Ptr<Starwisp> GetStarwisp(int x, int y) const;

 private:
  Ptr<Starwisp> starwispsMapping[maxX][maxY];
};

class StarwispsMappingFactory : public KorvoSingleton<StarwispsMappingFactory> {
 public:
  Ptr<StarwispsMappingModel> Create(const std::string& enemyMapping,
                                    const std::vector<StarwispsStatus>& starwispsStatusList) const {
    return MakePtr<StarwispsMappingModel>(enemyMapping, starwispsStatusList);
  }
};

}  // namespace Varek::Model::SpaceStarwisps
