/*
 * Decides when a film that a player has watched counts for a reward. Each kind of film has one
 * record with the time from which the next one counts; FilmOf reads it, and CountFilm moves it on
 * by the wait that WaitAfter gives.
 */
#include "standin/shop/Films.h"

#include <algorithm>

#include "game/config/ObjectType.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/gacha/Gachas.h"
#include "standin/player/PlayerRecords.h"

namespace Standin {

using namespace Engine;
using Varek::ObjectType;
using Varek::Data::Ad::UserAdDataRecord;

static constexpr int crystalsForMissionFilm = 5;

// The one for a free draw counts until the drawing day is over.
static TimeSpan WaitAfter(World& world, AdTypes type) {
  if (type == AdTypes::Gacha) return NextDrawingDay(world) - world.Now();
  const auto& config = world.config.One<Varek::Net::Http::Config::GetConfigRes>();
  return TimeSpan::FromSeconds(config.ad ? config.ad->intervalSec : 0);
}

UserAdDataRecord FilmOf(Player& player, AdTypes type) {
  const DateTime now = player.world.Now();
  for (auto& film : player.All<UserAdDataRecord>()) {
    if (film.adType != static_cast<int>(type)) continue;
    // With a wait of 30 seconds and a clock set back by two hours, the kept time would be two
    // hours away; this brings it down to 30 seconds from now.
    film.nextEnableTime = std::min(film.nextEnableTime, now + WaitAfter(player.world, type));  // a clock was corrected
    UserAdDataRecord current = film;
    // Set in the copy alone, since it is true only for this moment.
    current.isExcessive = type == AdTypes::Gacha && now < film.nextEnableTime;
    return current;
  }
  return {.adType = static_cast<int>(type)};
}

bool CountFilm(Player& player, AdTypes type) {
  const DateTime now = player.world.Now();
  UserAdDataRecord film = FilmOf(player, type);
  if (now < film.nextEnableTime) return false;
  film.nextEnableTime = now + WaitAfter(player.world, type);
  auto& films = player.All<UserAdDataRecord>();
  // Erasing before adding keeps one record for each kind.
  std::erase_if(films, [&](const auto& other) { return other.adType == film.adType; });
  films.push_back(film);
  if (type == AdTypes::Mission) GiveObject(player, static_cast<int>(ObjectType::FreeCoin), 0, crystalsForMissionFilm);
  return true;
}

}  // namespace Standin
