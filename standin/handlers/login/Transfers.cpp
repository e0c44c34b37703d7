#include <algorithm>

#include "engine/data/Bytes.h"
#include "engine/data/Text.h"
#include "standin/player/AllPlayers.h"
#include "standin/player/WrongPasswords.h"
#include "standin/server/PartnerOperation.h"
#include "standin/server/SigningKey.h"
#include "standin/shop/Purse.h"

namespace Standin {

using namespace Engine;

namespace {

// The next three are records of their player: they move with the account, and end with it.
struct TransferCode {
  std::string code, passwordHash;
  int wrongPasswords{};

  RECORD(TransferCode, code, passwordHash, wrongPasswords)
};
struct SocialLink {
  std::string accountId;
  int platform{};

  friend bool operator==(const SocialLink&, const SocialLink&) = default;
  RECORD(SocialLink, accountId, platform)
};
struct NamedAccount {
  std::string account, passwordHash;
  WrongPasswords wrongPasswords;

  RECORD(NamedAccount, account, passwordHash, wrongPasswords)
};
// Whoever has it may take over the account, for some minutes and while that stays with its installation.
struct TransferToken {
  std::string uuid, token;
  int userId{};
  DateTime time;

  RECORD(TransferToken, uuid, token, userId, time)
};

// Of a social network, which has made it when its owner signed up there: data/config/social.json.
struct SocialAccount {
  SocialLink name;
  std::string passwordHash;
  WrongPasswords wrongPasswords;

  RECORD(SocialAccount, name, passwordHash, wrongPasswords)
};
// What a player has tried at any of them.
struct TriesAtNetworks {
  WrongPasswords wrongPasswords;

  RECORD(TriesAtNetworks, wrongPasswords)
};
// What a social network has given to somebody who signed in, for an hour.
struct SocialSession {
  std::string accountId, tokenHash;
  int platform{};
  DateTime time;

  RECORD(SocialSession, accountId, tokenHash, platform, time)
};

std::string HashOf(const Json& secret) { return ToHexadecimal(Sha256(secret.Text())); }

// Those that still hold.
template <class Token>
std::vector<Token>& Valid(World& world, int minutes) {
  auto& tokens = world.shared.All<Token>();
  for (Token& each : tokens) each.time = world.Past(each.time);
  std::erase_if(tokens, [&](const Token& each) { return each.time.AddMinutes(minutes) <= world.Now(); });
  return tokens;
}
std::vector<TransferToken>& TransferTokens(World& world) { return Valid<TransferToken>(world, 10); }
std::vector<SocialSession>& SocialSessions(World& world) { return Valid<SocialSession>(world, 60); }

void CheckAccessToken(World& world, const Json& request, int refusal) {
  const bool isIssued = std::ranges::any_of(SocialSessions(world), [&](const SocialSession& session) {
    return session.platform == request["platform"].Int() && session.accountId == request["accountId"].Text() &&
           session.tokenHash == HashOf(request["accessToken"]);
  });
  if (!isIssued) throw ApiError(refusal, "The network doesn't know the access token");
}

Player* FindPlayer(World& world, const std::function<bool(Player&)>& holds) {
  for (Player* player : AllPlayers(world))
    if (holds(*player)) return player;
  return nullptr;
}

Player* OwnerOfName(World& world, const std::string& name) {
  return FindPlayer(world, [&](Player& each) { return !name.empty() && each.One<NamedAccount>().account == name; });
}

SocialLink LinkIn(const Json& request) { return {request["accountId"].Text(), request["platform"].Int()}; }

Player* OwnerOf(World& world, const SocialLink& link) {
  return FindPlayer(world, [&](Player& each) { return std::ranges::count(each.All<SocialLink>(), link) > 0; });
}

void DropTokens(Player& owner) {
  std::erase_if(TransferTokens(owner.world), [&](const auto& each) { return each.userId == owner.account.userId; });
}

// With each new code and password: whoever knew the old one may have got a token by it, or wait with a new key.
void EndTakeOvers(Player& owner) {
  DropTokens(owner);
  Account& account = owner.account;
  if (!account.nextSigningKey.empty()) account.formerSigningKeys.push_back(std::exchange(account.nextSigningKey, ""));
}

Json Offer(Player& owner) {
  const std::string token = ToHexadecimal(RandomBytes(16));
  DropTokens(owner);
  TransferTokens(owner.world).push_back({owner.account.uuid, token, owner.account.userId, owner.world.Now()});
  return Json::Object({{"migration_token", token},
                       {"src_uuid", owner.account.uuid},
                       {"src_x_uid", std::to_string(owner.account.userId)},
                       {"balance_total_gem", GemsOf(owner).Total()}});
}

// --- By a code and a password

const PartnerOperation requestCode("requestMigrationCode", [](const Json& request, Player& player) {
  std::string& code = player.One<TransferCode>().code;
  if (request["renew"].Int()) {
    code.clear();
    EndTakeOvers(player);
  }
  if (code.empty()) code = ToHexadecimal(RandomBytes(5));
  return Json::Object({{"migration_code", code}});
});

const PartnerOperation registerPassword("registerMigrationPassword", [](const Json& request, Player& player) {
  auto& code = player.One<TransferCode>();
  if (code.code.empty()) throw ApiError(6002, "There is no code yet");
  if (request["password"].Text().empty()) throw ApiError(6001, "An empty password is none");
  code.passwordHash = HashOf(request["password"]);
  code.wrongPasswords = 0;
  EndTakeOvers(player);
  return Json::Object();
});

const PartnerOperation verifyCode("verifyMigrationCode", [](const Json& request, Player& player) {
  constexpr int mostWrongPasswords = 5;
  const std::string typed = ToLower(Trim(request["migration_code"].Text()));
  Player* owner = FindPlayer(player.world, [&](Player& each) { return each.One<TransferCode>().code == typed; });
  if (typed.empty() || !owner) throw ApiError(7002, "There is no such code");
  auto& code = owner->One<TransferCode>();
  if (code.passwordHash.empty()) throw ApiError(7003, "There is no password yet");
  if (code.wrongPasswords >= mostWrongPasswords) throw ApiError(7005, "The code is locked");
  if (code.passwordHash != HashOf(request["password"])) {
    code.wrongPasswords++;
    throw ApiError(7004, "The password is wrong");
  }
  return Offer(*owner);
});

// --- By a name of the player's choice and a password

const PartnerOperation registerName("registerMigrationUserAccount", [](const Json& request, Player& player) {
  const std::string& name = request["account"].Text();
  const Player* owner = OwnerOfName(player.world, name);
  if (name.empty() || request["password"].Text().empty() || (owner && owner != &player))
    throw ApiError(8022, "The name can't be used");
  player.One<NamedAccount>() = {name, HashOf(request["password"])};
  EndTakeOvers(player);
  return Json::Object();
});

const PartnerOperation verifyName("verifyMigrationUserAccount", [](const Json& request, Player& player) {
  const ApiError isWrong(7012, "Name or password is wrong");
  Player* owner = OwnerOfName(player.world, request["account"].Text());
  if (!owner) throw isWrong;
  auto& [name, passwordHash, wrongPasswords] = owner->One<NamedAccount>();
  if (wrongPasswords.AreTooMany(player.world)) throw ApiError(7013, "The account is locked");
  if (passwordHash != HashOf(request["password"])) {
    wrongPasswords.Add(player.world);
    throw isWrong;
  }
  return Offer(*owner);
});

// --- By an account of a social network

// Others' wrong passwords keep out nobody who is logged in to the game, and one's own nobody who has linked the
// account.
bool IsOwnerOf(const SocialLink& name, const Json& password, Player& player) {
  auto& accounts = player.world.config.All<SocialAccount>();
  const auto account = std::ranges::find(accounts, name, &SocialAccount::name);
  if (account == accounts.end()) return false;
  const bool hasLinked = std::ranges::count(player.All<SocialLink>(), name) > 0;
  const bool isLoggedIn = !player.account.uuid.empty();
  auto& wrong = isLoggedIn ? player.One<TriesAtNetworks>().wrongPasswords : account->wrongPasswords;
  if (!hasLinked && wrong.AreTooMany(player.world)) return false;
  if (account->passwordHash == HashOf(password)) return true;
  wrong.Add(player.world);
  return false;
}

const PartnerOperation signIn("socialLogin", [](const Json& request, Player& player) {
  const std::string& accountId = request["accountId"].Text();
  if (!IsOwnerOf(LinkIn(request), request["password"], player)) throw ApiError(1100, "Login Dismissed");
  const Json token = ToHexadecimal(RandomBytes(16));
  SocialSessions(player.world).push_back({accountId, HashOf(token), request["platform"].Int(), player.world.Now()});
  return Json::Object({{"platform", request["platform"]}, {"user_id", accountId}, {"access_token", token}});
});

const PartnerOperation listLinks("requestMigration3rdPartyUserAccount", [](const Json&, Player& player) {
  Json accounts = Json::Array();
  for (const auto& link : player.All<SocialLink>())
    accounts.Add(Json::Object(
        {{"platform", link.platform}, {"hashed_account_id", ToHexadecimal(Sha256(link.accountId))}, {"status", 1}}));
  return Json::Object({{"accounts", accounts}});
});

const PartnerOperation addLink("registerMigration3rdPartyUserAccount", [](const Json& request, Player& player) {
  CheckAccessToken(player.world, request, 8042);
  if (OwnerOf(player.world, LinkIn(request))) throw ApiError(8044, "The account is linked already");
  player.All<SocialLink>().push_back(LinkIn(request));
  return Json::Object();
});

const PartnerOperation removeLink("unregisterMigration3rdPartyUserAccount", [](const Json& request, Player& player) {
  const auto isMeant = [&](const SocialLink& link) { return link.platform == request["platform"].Int(); };
  if (!std::erase_if(player.All<SocialLink>(), isMeant)) throw ApiError(8052, "There is no such link");
  EndTakeOvers(player);
  return Json::Object();
});

const PartnerOperation clearLink("clearMigration3rdPartyUserAccount", [](const Json& request, Player& player) {
  CheckAccessToken(player.world, request, 8062);
  Player* owner = OwnerOf(player.world, LinkIn(request));
  if (!owner) throw ApiError(8063, "The account isn't linked");
  std::erase(owner->All<SocialLink>(), LinkIn(request));
  DropTokens(*owner);
  return Json::Object({{"cleared_uuid", owner->account.uuid}});
});

const PartnerOperation verifyLink("verifyMigration3rdPartyUserAccount", [](const Json& request, Player& player) {
  CheckAccessToken(player.world, request, 8072);
  Player* owner = OwnerOf(player.world, LinkIn(request));
  if (!owner) throw ApiError(8073, "The account isn't linked");
  return Offer(*owner);
});

// --- The account's new installation signs with a key of its own. From its first use on the old one's no longer counts.

const PartnerOperation move("requestMigration", [](const Json& request, Player& player) {
  const auto& offers = TransferTokens(player.world);
  const auto offer = std::ranges::find(offers, request["migration_token"].Text(), &TransferToken::token);
  Player* moved = offer == offers.end() ? nullptr : player.world.Find(offer->userId);
  if (!moved || moved->account.uuid != offer->uuid || request["signingKey"].Text().empty())
    throw ApiError(8002, "The token is unknown");
  DropTokens(*moved);
  moved->account.nextSigningKey = request["signingKey"].Text();
  return Json::Object({{"lastNumber", LastNumberOf(*moved)}});
});

// --- The device on which an account is played

struct ActiveDevice {
  std::string identifier, model;
  DateTime since;

  RECORD(ActiveDevice, identifier, model, since)
};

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
