/*
 * Makes, refreshes and serves the record that describes a player. UserDataOf is the way to that
 * record for the other handlers too: it fills it in on the first call and corrects some of its
 * values on each later one, so reading the stored record directly would miss both. The remaining
 * handlers answer lookups by user id, a native action that needs no storing, and the player's
 * country.
 */
#include "game/net/config/GetConfigRes.h"
#include "game/net/user/UserApi.h"
#include "standin/card/Decks.h"
#include "standin/guild/Guilds.h"
#include "standin/player/FirstRun.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek::Net::Http::User;

// In turn, so that those who play together can tell each other apart.
static constexpr const char* firstNames[] = {"Elenor", "Corvin", "Isaude", "Bramwell", "Linnet", "Osric"};

// Returns the stored record itself, so callers can change it through the reference. A user id that
// differs from the account's marks a record not yet filled in.
UserDataRecord& UserDataOf(Player& player) {
  auto& user = player.One<UserDataRecord>();
  if (user.userId != player.account.userId) {
    // Set before SkipFirstRun is called: should that come back to UserDataOf, the record already
    // counts as made and this block isn't entered again.
    user.userId = player.account.userId;
    user.playerId = firstPlayerId + user.userId;
    // Ids count from 1 and the names repeat after six: player 1 is Elenor, 6 is Osric and 7 is
    // Elenor again. A name already there is kept.
    if (user.name.empty()) user.name = firstNames[(user.userId - 1) % std::size(firstNames)];
    user.createdTime = user.staminaUpdatedTime = player.world.Now();
    if (player.world.config.One<FirstRunSettings>().newPlayersHavePlayedIt) SkipFirstRun(player);
  }
  // The loop goes over pointers so that the results are written back into the record; a list of
  // the values would change copies.
  for (Engine::DateTime* time : {&user.staminaUpdatedTime, &user.cleaningUpdatedTime}) *time = player.world.Past(*time);
  // Materials are items, so nobody should buy places for those that are cards.
  const auto& limits = player.world.config.One<Varek::Net::Http::Config::GetConfigRes>().cardExpandConfig.value();
  user.maxOtherCard = limits.maxOtherCardNumLimit;
  user.maxStorageOtherCard = limits.maxStorageOtherCardNumLimit;
  return user;
}

static const Handler getUserData("/api/user/get_user_data", [](const UserDataReq& request, Player& player) {
  // An id of 0 asks for the player's own record.
  const int userId = request.userId ? request.userId : player.account.userId;
  // This has to come before FindUser, or the record would be read without that power. An unknown
  // id is passed over here and refused below.
  if (Player* wanted = player.world.Find(userId)) DecksOf(*wanted);  // a new player's power is their first deck's
  const auto user = FindUser(player.world, userId);
  Require(user.has_value(), "There is no such player");
  return UserDataRes{*user};
});

static const Handler nativeAction("/api/user/set_user_native_action_to_pot",
                                  [](const SetUserNativeActionReq&, Player&) { return SetUserNativeActionRes{true}; });

static const Handler country("/api/user/get_numeric_country_code_by_uuid", [](const UserCountryReq&, Player& player) {
  constexpr int unitedStates = 840;
  // A stored code of 0 or less counts as unknown.
  const UserCountryRes& atLastLogin = player.One<UserCountryRes>();
  return atLastLogin.numericCountryCode > 0 ? atLastLogin : UserCountryRes{unitedStates};
});

}  // namespace Standin
