#pragma once
#include <string>
#include <vector>

#include "game/Varek.h"
#include "game/global/CountryCode.h"

namespace Varek::Config {

enum class eCountryArea {
  UNKNOWN = -1,
  ASIA,
  NORTHERN_AMERICA,
  LATIN_AMERICA_AND_THE_CARIBBEAN,
  EUROPE,
  OCEANIA,
  AFRICA
};

int TextKeyOf(eCountryArea area);

struct CountryData {
  eCountryArea Area;
  CountryCode Code;
};

// The countries in which the game is offered, area by area, as lists show them; bound in the container.
class IDeliveryCountryConfig {
 public:
  virtual ~IDeliveryCountryConfig() = default;
  virtual const std::vector<CountryData>& DeliveryCountryDatas() const = 0;
};

class DeliveryCountryConfig : public IDeliveryCountryConfig {
 public:
  const std::vector<CountryData>& DeliveryCountryDatas() const override;

  // In the player's language.
  static std::string GetLocalizedCountryName(CountryCode country);
  // Whether the player lives where the law asks for more buttons.
  static bool IsEU();
};

// The countries whose flags players and guilds can choose; bound in the container.
class IDeliveryCountryFlagConfig {
 public:
  virtual ~IDeliveryCountryFlagConfig() = default;
  virtual const std::vector<CountryData>& DeliveryCountryFlagDatas() const = 0;
};

class DeliveryCountryFlagConfig : public IDeliveryCountryFlagConfig {
 public:
  const std::vector<CountryData>& DeliveryCountryFlagDatas() const override;
};

}  // namespace Varek::Config
