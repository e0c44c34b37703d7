/*
 * Answers the operations by which an account moves to another installation, and those that tell on
 * which device it is played. A transfer starts from a code with a password, a chosen name with a
 * password, or an account of a social network. Each way has operations that register it for the
 * calling player and one that verifies it; the verifying ones end in Offer, which issues a token.
 * requestMigration redeems that token and swaps the account's signing key. The rows lie in
 * world.shared because the player who verifies may be another than the owner.
 */
#include <algorithm>

#include "engine/data/Bytes.h"
#include "standin/PartnerOperation.h"
#include "standin/Purse.h"

namespace Standin {

using namespace Engine;

namespace {

// One row for each account that has asked for a code. An empty passwordHash means that no password
// is registered yet; a real hash is 64 digits long, even that of an empty password.
struct TransferCode {
  std::string uuid, code, passwordHash;
  int wrongPasswords{};

  RECORD(TransferCode, uuid, code, passwordHash, wrongPasswords)
};
struct SocialLink {
  std::string uuid, accountId;
  int platform{};

  RECORD(SocialLink, uuid, accountId, platform)
};
struct NamedAccount {
  std::string uuid, account, passwordHash;

  RECORD(NamedAccount, uuid, account, passwordHash)
};
// Whoever has it may take over the account.
struct TransferToken {
  std::string uuid, token;

  RECORD(TransferToken, uuid, token)
};

// What a social network has given to somebody who signed in.
struct SocialSession {
  std::string accountId, tokenHash;
  int platform{};

  RECORD(SocialSession, accountId, tokenHash, platform)
};

std::string HashOf(const Json& secret) { return ToHexadecimal(Sha256(secret.Text())); }

// Matches platform, account and token together, so a token issued for one account proves nothing
// about another. The caller passes the refusal code, since each operation reports this failure
// under its own number.
void CheckAccessToken(World& world, const Json& request, int refusal) {
  const bool isIssued = std::ranges::any_of(world.shared.All<SocialSession>(), [&](const SocialSession& session) {
    return session.platform == request["platform"].Int() && session.accountId == request["accountId"].Text() &&
           session.tokenHash == HashOf(request["accessToken"]);
  });
  if (!isIssued) throw ApiError(refusal, "The network doesn't know the access token");
}

// Returns the first row whose field equals the value, or null. The pointer leads into the stored
// rows, so it must not be used after rows of that type are added or erased.
template <class Row, class Value>
Row* Find(World& world, Value Row::* field, const Value& value) {
  auto& rows = world.shared.All<Row>();
  const auto found = std::ranges::find(rows, value, field);
  return found == rows.end() ? nullptr : &*found;
}

SocialLink* FindLink(World& world, const Json& request) {
  auto& links = world.shared.All<SocialLink>();
  const auto found = std::ranges::find_if(links, [&](const SocialLink& link) {
    return link.platform == request["platform"].Int() && link.accountId == request["accountId"].Text();
  });
  return found == links.end() ? nullptr : &*found;
}

// Each call adds a token and leaves the account's earlier ones valid until requestMigration
// redeems one of them. The uuid is that of the account to be taken over, not the caller's.
Json Offer(World& world, const std::string& uuid) {
  const std::string token = ToHexadecimal(RandomBytes(16));
  world.shared.All<TransferToken>().push_back({uuid, token});
  Player& owner = world.FindOrAdd(uuid);
  return Json::Object({{"migration_token", token},
                       {"src_uuid", uuid},
                       {"src_x_uid", std::to_string(owner.account.userId)},
                       {"balance_total_gem", GemsOf(owner).Total()}});
}

// --- By a code and a password

const PartnerOperation requestCode("requestMigrationCode", [](const Json& request, Player& player) {
  auto* code = Find(player.world, &TransferCode::uuid, player.account.uuid);
  if (!code) code = &player.world.shared.All<TransferCode>().emplace_back(TransferCode{.uuid = player.account.uuid});
  // A renewal replaces the code alone; the password and the count of wrong ones stay.
  if (code->code.empty() || request["renew"].Int()) code->code = ToHexadecimal(RandomBytes(5));
  return Json::Object({{"migration_code", code->code}});
});

const PartnerOperation registerPassword("registerMigrationPassword", [](const Json& request, Player& player) {
  auto* code = Find(player.world, &TransferCode::uuid, player.account.uuid);
  if (!code) throw ApiError(6002, "There is no code yet");
  code->passwordHash = HashOf(request["password"]);
  code->wrongPasswords = 0;
  return Json::Object();
});

// The fifth wrong password raises the count from 4 to 5 and still gets 7004; the next attempt gets
// 7005, even with the right password. A correct one doesn't reset the count,
// registerMigrationPassword does.
const PartnerOperation verifyCode("verifyMigrationCode", [](const Json& request, Player& player) {
  constexpr int mostWrongPasswords = 5;
  auto* code = Find(player.world, &TransferCode::code, request["migration_code"].Text());
  if (!code) throw ApiError(7002, "There is no such code");
  if (code->passwordHash.empty()) throw ApiError(7003, "There is no password yet");
  if (code->wrongPasswords >= mostWrongPasswords) throw ApiError(7005, "The code is locked");
  if (code->passwordHash != HashOf(request["password"])) {
    code->wrongPasswords++;
    throw ApiError(7004, "The password is wrong");
  }
  return Offer(player.world, code->uuid);
});

// --- By a name of the player's choice and a password

const PartnerOperation registerName("registerMigrationUserAccount", [](const Json& request, Player& player) {
  const NamedAccount named{player.account.uuid, request["account"].Text(), HashOf(request["password"])};
  const auto* taken = Find(player.world, &NamedAccount::account, named.account);
  // A name that the caller holds already passes, so it can be registered again with a new
  // password.
  if (named.account.empty() || request["password"].Text().empty() || (taken && taken->uuid != named.uuid))
    throw ApiError(8022, "The name can't be used");
  auto& accounts = player.world.shared.All<NamedAccount>();
  // An account has one name at a time, so the former one goes first. After this line taken may
  // point at a row that has moved.
  std::erase_if(accounts, [&](const NamedAccount& each) { return each.uuid == named.uuid; });
  accounts.push_back(named);
  return Json::Object();
});

const PartnerOperation verifyName("verifyMigrationUserAccount", [](const Json& request, Player& player) {
  const auto* named = Find(player.world, &NamedAccount::account, request["account"].Text());
  if (!named || named->passwordHash != HashOf(request["password"])) throw ApiError(7012, "Name or password is wrong");
  return Offer(player.world, named->uuid);
});

// --- By an account of a social network

const PartnerOperation signIn("socialLogin", [](const Json& request, Player& player) {
  const std::string& accountId = request["accountId"].Text();
  if (accountId.empty()) throw ApiError(1100, "Login Dismissed");
  // It is Json because HashOf takes that. The session keeps the hash, and the token itself goes to
  // the caller.
  const Json token = ToHexadecimal(RandomBytes(16));
  player.world.shared.All<SocialSession>().push_back({accountId, HashOf(token), request["platform"].Int()});
  return Json::Object({{"platform", request["platform"]}, {"user_id", accountId}, {"access_token", token}});
});

const PartnerOperation listLinks("requestMigration3rdPartyUserAccount", [](const Json&, Player& player) {
  Json accounts = Json::Array();
  for (const auto& link : player.world.shared.All<SocialLink>())
    if (link.uuid == player.account.uuid)
      accounts.Add(Json::Object(
          {{"platform", link.platform}, {"hashed_account_id", ToHexadecimal(Sha256(link.accountId))}, {"status", 1}}));
  return Json::Object({{"accounts", accounts}});
});

// A social account leads to one game account, so an existing link is refused, even the caller's
// own.
const PartnerOperation addLink("registerMigration3rdPartyUserAccount", [](const Json& request, Player& player) {
  CheckAccessToken(player.world, request, 8042);
  if (FindLink(player.world, request)) throw ApiError(8044, "The account is linked already");
  player.world.shared.All<SocialLink>().push_back(
      {player.account.uuid, request["accountId"].Text(), request["platform"].Int()});
  return Json::Object();
});

// Needs no access token, because it touches the caller's own links alone. It succeeds as well when
// there is none.
const PartnerOperation removeLink("unregisterMigration3rdPartyUserAccount", [](const Json& request, Player& player) {
  std::erase_if(player.world.shared.All<SocialLink>(), [&](const SocialLink& link) {
    return link.uuid == player.account.uuid && link.platform == request["platform"].Int();
  });
  return Json::Object();
});

// Unlike unregisterMigration3rdPartyUserAccount this removes the link whichever account holds it,
// so the access token has to prove the claim to the social account.
const PartnerOperation clearLink("clearMigration3rdPartyUserAccount", [](const Json& request, Player& player) {
  CheckAccessToken(player.world, request, 8062);
  auto* link = FindLink(player.world, request);
  if (!link) throw ApiError(8063, "The account isn't linked");
  // Copied first, because link points into the vector that is about to lose the row.
  const std::string uuid = link->uuid;
  auto& links = player.world.shared.All<SocialLink>();
  links.erase(links.begin() + (link - links.data()));
  return Json::Object({{"cleared_uuid", uuid}});
});

const PartnerOperation verifyLink("verifyMigration3rdPartyUserAccount", [](const Json& request, Player& player) {
  CheckAccessToken(player.world, request, 8072);
  const auto* link = FindLink(player.world, request);
  if (!link) throw ApiError(8073, "The account isn't linked");
  return Offer(player.world, link->uuid);
});

// --- The account's new installation signs with a key of its own, and the old one's no longer counts.

const PartnerOperation move("requestMigration", [](const Json& request, Player& player) {
  const auto* offer = Find(player.world, &TransferToken::token, request["migration_token"].Text());
  if (!offer) throw ApiError(8002, "The token is unknown");
  const std::string uuid = offer->uuid;
  // Redeeming one token withdraws every token of the account. The uuid was copied out above, since
  // offer points at a row that goes here.
  std::erase_if(player.world.shared.All<TransferToken>(), [&](const auto& each) { return each.uuid == uuid; });
  Account& account = player.world.FindOrAdd(uuid).account;
  account.formerSigningKeys.push_back(account.signingKey);
  account.signingKey = request["signingKey"].Text();
  return Json::Object();
});

// --- The device on which an account is played

struct ActiveDevice {
  std::string identifier, model;
  DateTime since;

  RECORD(ActiveDevice, identifier, model, since)
};

// An installation counts as active when its identifier is the one stored last, which
// updateActiveDevice brings about for its caller.
Json DescribeDevice(const Json& request, Player& player) {
  const ActiveDevice& device = player.One<ActiveDevice>();
  return Json::Object({{"identifier", device.identifier},
                       {"model", device.model},
                       {"activeTime", device.since.ToString("yyyy-MM-dd HH:mm:ss")},
                       {"active", device.identifier == request["identifier"].Text()}});
}

const PartnerOperation requestDevice("requestActiveDeviceInfo", DescribeDevice);

const PartnerOperation updateDevice("updateActiveDevice", [](const Json& request, Player& player) {
  player.One<ActiveDevice>() = {request["identifier"].Text(), request["model"].Text(), DateTime::UtcNow()};
  return DescribeDevice(request, player);
});

}  // namespace
}  // namespace Standin
