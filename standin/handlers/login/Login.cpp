#include "engine/data/Bytes.h"
#include "framework/game_lib/LoginRecords.h"
#include "game/data/user/LanguageUserCode.h"
#include "game/net/user/UserApi.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Deeds.h"
#include "standin/quest/QuestResults.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Korvo;

constexpr int banned = 41'001;

// Guilds find a new player by the language of the game and the country, until the player says otherwise.
static void TakeOrigin(Player& player, const LoginReq& request) {
  using enum Quarn::LanguageUserCode;
  static constexpr std::pair<std::string_view, Quarn::LanguageUserCode> languages[] = {
      {"ja", JAPANESE}, {"ko", KOREAN}, {"de", GERMAN}, {"fr", FRENCH}, {"es", SPANISH}, {"th", THAI}};
  auto& wishes = GuildSettingsOf(player);
  for (const auto& [start, language] : languages)
    if (request.locale.starts_with(start)) wishes.guildLanguageUserCode = static_cast<int>(language);
  if (request.numericCountryCode > 0) wishes.guildCountryCode = request.numericCountryCode;
}

static const Handler login("/api/login", [](const LoginReq& request, Player& player) {
  Account& account = player.account;
  LoginRes answer{.userId = static_cast<uint32_t>(account.userId),
                  .status = account.isBanned ? EUserStatus::BannedUserStatus : EUserStatus::NormalUserStatus,
                  .banType = account.isBanned ? BanType::All : BanType::None};
  if (account.isCleared) answer.status = EUserStatus::ClearUserStatus;
  if (account.isBanned) throw ApiError(banned, "The account is banned", answer);
  if (account.locale.empty()) TakeOrigin(player, request);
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
