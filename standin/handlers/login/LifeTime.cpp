#include "game/net/life_time/LifeTimeApi.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek::Net::Http::LifeTime;

// The seconds since the sample game opened.
static const Handler lifeTime(LifeTimeApi::GetLifeTimeUrl, [](const Korvo::BriscEmptyReq&, Player& player) {
  const auto age = player.world.Now() - Engine::DateTime(2020, 1, 1);
  return GetLifeTimRes{std::to_string(static_cast<int64_t>(age.TotalSeconds()))};
});

}  // namespace Standin
