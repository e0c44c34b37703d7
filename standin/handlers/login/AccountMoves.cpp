#include <algorithm>

#include "engine/data/Bytes.h"
#include "framework/game_lib/migration/MigrationAPI.h"
#include "game/net/server_migration/ServerMigrationApi.h"
#include "game/net/transfer/TransferApi.h"
#include "standin/player/WrongPasswords.h"
#include "standin/server/Handler.h"
#include "standin/server/SigningKey.h"

namespace Standin {

using namespace Engine;
using namespace Varek::Net::Http::ServerMigration;
using namespace Varek::Net::Http::Transfer;

namespace {

// The caller's installation, with its session, is that player's from now on. The one that it had is told so.
void GiveTo(Player& caller, Player& moved) {
  Account &here = caller.account, &there = moved.account;
  std::swap(here.uuid, there.uuid);
  std::swap(here.formerSigningKeys, there.formerSigningKeys);
  std::swap(here.signingKey, there.signingKey);
  std::swap(caller.All<NumberedCall>(), moved.All<NumberedCall>());
  std::swap(caller.All<AnsweredCall>(), moved.All<AnsweredCall>());  // whoever lost this answer asks again
  here.formerSigningKeys.push_back(std::exchange(here.signingKey, ToHexadecimal(RandomBytes(32))));
  there.nextSigningKey = std::exchange(here.nextSigningKey, "");
  there.sessionId = std::exchange(here.sessionId, "");
  there.actionToken = here.actionToken;
}

// --- To another region

// Whoever has the id may take the account along, until its player goes on here after all.
struct RegionMove {
  std::string id;
  int userId{};
  bool isDone{};
  std::string sessionId;  // in which the player has agreed; older worlds kept none

  RECORD(RegionMove, id, userId, isDone, sessionId)
};

const Handler agree(ServerMigrationApi::AgreeServerMigrationUrl, [](const AgreeServerMigrationReq&, Player& player) {
  const std::string id = ToHexadecimal(RandomBytes(16));
  auto& moves = player.world.shared.All<RegionMove>();
  std::erase_if(moves, [&](const RegionMove& each) { return each.userId == player.account.userId; });
  moves.push_back({.id = id, .userId = player.account.userId, .sessionId = player.account.sessionId});
  return AgreeServerMigrationRes{true, id};
});

const Handler exec(ServerMigrationApi::ExecServerMigrationUrl,
                   [](const ExecServerMigrationReq& request, Player& player) {
                     auto& moves = player.world.shared.All<RegionMove>();
                     const auto move = std::ranges::find(moves, request.migration_id, &RegionMove::id);
                     Player* moved = move == moves.end() ? nullptr : player.world.Find(move->userId);
                     const bool isOpen = moved && !move->isDone &&
                                         (move->sessionId.empty() || moved->account.sessionId == move->sessionId);
                     if (moved != &player && !isOpen) return ExecServerMigrationRes{false, "There is no such move."};
                     if (moved != &player) GiveTo(player, *moved);
                     move->isDone = true;
                     return ExecServerMigrationRes{true};
                   });

const Handler reserve("/api/login/reserve_migration",
                      [](const Korvo::GameLib::Migration::MigrationReserveReq& request, Player& player) {
                        Require(player.world.Find(request.sourceUuid), "There is no such player");
                        return Korvo::BriscEmptyRes{};
                      });

// --- To another device, by an id of the player's choice

struct GameTransferId {
  std::string id, passwordHash;
  int userId{};
  WrongPasswords wrongPasswords;

  RECORD(GameTransferId, id, passwordHash, userId, wrongPasswords)
};

using Request = TransferApi::TransferReq;

TransferApi::TransferRes Say(TransferErrorCode code, const char* message) {
  return {code == NoError, {{code, message}}};
}
std::string HashOf(const Request& request) {
  return ToHexadecimal(HmacSha256(request.transferAccount, request.transferPassword));
}
std::optional<TransferApi::TransferRes> FindForbidden(const Request& request) {
  if (request.transferAccount.find("ngword") != std::string::npos)
    return Say(ForbiddenPatternIdError, "This ID can't be used.");
  if (request.transferPassword.find("ngword") != std::string::npos)
    return Say(ForbiddenPatternPasswordError, "This password can't be used.");
  return {};
}

const Handler create(TransferApi::CreateTransferIdUrl, [](const Request& request, Player& player) {
  if (const auto refusal = FindForbidden(request)) return *refusal;
  if (request.transferAccount.empty()) return Say(EmptyIdError, "This ID can't be used.");
  if (request.transferPassword.empty()) return Say(EmptyPasswordError, "This password can't be used.");
  auto& ids = player.world.shared.All<GameTransferId>();
  const auto taken = std::ranges::find(ids, request.transferAccount, &GameTransferId::id);
  if (taken != ids.end() && taken->userId != player.account.userId)
    return Say(ForbiddenPatternIdError, "This ID is taken.");
  std::erase_if(ids, [&](const GameTransferId& each) { return each.userId == player.account.userId; });
  ids.push_back({request.transferAccount, HashOf(request), player.account.userId});
  return Say(NoError, "Your ID has been registered.");
});

const Handler execute(TransferApi::ExecuteTransferUrl, [](const Request& request, Player& player) {
  if (const auto refusal = FindForbidden(request)) return *refusal;
  auto& ids = player.world.shared.All<GameTransferId>();
  const auto found = std::ranges::find(ids, request.transferAccount, &GameTransferId::id);
  const auto isWrong = Say(InvalidIdOrPasswordError, "The ID or the password is wrong.");
  if (found == ids.end()) return isWrong;
  if (found->userId == player.account.userId) return Say(SameAccountError, "You are playing this account already.");
  if (found->wrongPasswords.AreTooMany(player.world))
    return Say(TransferError, "Too many wrong passwords. Please try again in three hours.");
  if (found->passwordHash != HashOf(request)) {
    found->wrongPasswords.Add(player.world);
    return isWrong;
  }
  Player* moved = player.world.Find(found->userId);
  if (!moved || moved->account.isBanned) return Say(NoAccountError, "This account no longer exists.");
  ids.erase(found);
  GiveTo(player, *moved);
  return Say(NoError, "Your game data has been transferred.");
});

}  // namespace
}  // namespace Standin
