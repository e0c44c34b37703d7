#include <algorithm>

#include "game/config/ServerConfigs.h"
#include "game/data/ad/UserAdDataRecord.h"
#include "game/net/ad/AdApi.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/penalty/PenaltyApi.h"
#include "game/net/profile/ProfileApi.h"
#include "standin/Handler.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::User;
using namespace Varek::Net::Http::Profile;
using Korvo::BriscEmptyReq;

static const Handler titles("/api/profile/get_user_title_data_list", [](const BriscEmptyReq&, Player& player) {
  return GetUserTitleDataListRes{player.All<UserTitleDataRecord>()};
});

static const Handler names("/api/profile/get_user_name_change_data_list", [](const BriscEmptyReq&, Player& player) {
  return GetUserNameChangeLogListRes{player.All<UserNameChangeLogRecord>()};
});

static const Handler penalty("/api/penalty/get_penalty_user_data", [](const BriscEmptyReq&, Player& player) {
  return Net::Http::Penalty::PenaltyUserDataRes{player.One<Data::Penalty::PenaltyUserDataRecord>()};
});

// The next film of the same kind has to wait.
static const Handler achievement("/api/ad/get_achievement", [](const Net::Http::Ad::GetAchievementReq& request,
                                                               Player& player) {
  using Data::Ad::UserAdDataRecord;
  auto& films = player.All<UserAdDataRecord>();
  auto film = std::ranges::find(films, request.adType, &UserAdDataRecord::adType);
  if (film == films.end()) film = films.insert(film, {.adType = request.adType});
  const Engine::DateTime now = player.world.Now();
  const auto& config = player.world.config.One<Net::Http::Config::GetConfigRes>();
  const auto wait = Engine::TimeSpan::FromSeconds(config.ad ? config.ad->intervalSec : 0);
  film->nextEnableTime = std::min(film->nextEnableTime, now + wait);  // the clock may have been corrected
  if (now < film->nextEnableTime) return CommonRes{.message = "Come back later."};
  film->nextEnableTime = now + wait;
  return CommonRes{.success = true};
});

}  // namespace Standin
