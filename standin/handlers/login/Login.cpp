#include "engine/data/Bytes.h"
#include "framework/game_lib/LoginRecords.h"
#include "game/net/user/UserApi.h"
#include "standin/player/Deeds.h"
#include "standin/quest/QuestResults.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Korvo;

constexpr int banned = 41'001;

static const Handler login("/api/login", [](const LoginReq& request, Player& player) {
  Account& account = player.account;
  LoginRes answer{.userId = static_cast<uint32_t>(account.userId),
                  .status = account.isBanned ? EUserStatus::BannedUserStatus : EUserStatus::NormalUserStatus,
                  .banType = account.isBanned ? BanType::All : BanType::None};
  if (account.isCleared) answer.status = EUserStatus::ClearUserStatus;
  if (account.isBanned) throw ApiError(banned, "The account is banned", answer);
  player.One<Varek::Net::Http::User::UserCountryRes>().numericCountryCode = request.numericCountryCode;
  account.locale = request.locale;
  account.sessionId = ToHexadecimal(RandomBytes(16));
  account.actionToken = ToHexadecimal(RandomBytes(8));
  answer.sessionId = account.sessionId;
  CountDeed(player, Deed::login);
  PayAwaitedResult(player);
  return answer;
});

}  // namespace Standin
