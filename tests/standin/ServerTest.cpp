/*
 * Runs a server on sample data and checks it from outside: the envelope, signatures and sessions,
 * repeated and recorded calls, the fault table, files, partner operations and raw lines. Two small
 * handlers, one that adds coins and one that returns a long record, stand beside the game's own,
 * so a test can read from the coin total how often a call was carried out. A new player has 100
 * coins, hence the 101, 102 and so on below. AfterAKill starts a second server on a copy of the
 * first one's state, to see what had reached the disk.
 */
#include <arpa/inet.h>
#include <sys/resource.h>
#include <sys/socket.h>

#include <csignal>
#include <filesystem>
#include <random>

#include "framework/game_lib/LoginRecords.h"
#include "game/data/mst/BannerMstRecords.h"
#include "game/data/mst/RewardMstRecords.h"
#include "game/net/mst_version/MstVersionRecords.h"
#include "standin/server/DeveloperSettings.h"
#include "standin/server/PartnerOperation.h"
#include "standin/server/SigningKey.h"
#include "tests/standin/ServerFixture.h"
#include "tests/support/Wall.h"

namespace Standin {
namespace {

using testing::EndsWith;
using testing::HasSubstr;
using testing::StartsWith;
using Varek::Data::Mst::BannerMstRecord;
using Varek::Data::Mst::RoomItemMstRecord;
using Delivery = HttpAnswer::Delivery;

struct BannerMstRes {
  bool isForceUpdate{};
  std::vector<BannerMstRecord> mstList;

  RECORD(BannerMstRes, isForceUpdate, mstList)
};

struct CoinRecord {
  int coins{};
  DateTime lastTime;

  RECORD(CoinRecord, coins, lastTime)
};

// The answer holds the new total rather than what was added. A negative number ends in an ApiError
// before the purse is touched.
const Handler addCoins("/api/test/add_coins", [](const CoinRecord& request, Player& player) {
  if (request.coins < 0) throw ApiError(10'001, "Nobody gives coins back");
  CoinRecord& purse = player.One<CoinRecord>();
  purse.coins += request.coins;
  purse.lastTime = player.world.Now();
  return purse;
});

const Handler addRoom("/api/test/add_room", [](const CoinRecord&, Player& player) {
  return player.All<RoomItemMstRecord>().emplace_back(RoomItemMstRecord{.name = std::string(50'000, 'm')});
});

}  // namespace

class ServerTest : public ServerFixture {
 protected:
  // SampleData runs before the base class and its server exist, so it has to be static, and the
  // files lie ready when the server starts.
  ServerTest() : ServerFixture(SampleData()) {}

  // A server that finds on disk what the other one has left there by now. Calls go to it from then on.
  std::unique_ptr<Server> AfterAKill() {
    const std::string folder = DataFolders::Path(DataFolder::Files);
    // The copy below fails on files that exist, so a folder left by an earlier call goes first.
    // The copy is taken while the first server still runs, which leaves it no orderly end. The
    // caller owns the new server and must hold it as long as calls go there.
    std::filesystem::remove_all(folder + "/killed");
    std::filesystem::copy(folder + "/state", folder + "/killed");
    auto next = std::make_unique<Server>(KeptIn("killed", SampleData()));
    address = next->Deployment().us.gameServer;
    return next;
  }

  static std::string SampleData() {
    const std::string folder = DataFolders::Path(DataFolder::Files);
    WriteFile(folder + "/new_player/coin.json", R"({"CoinRecord": {"coins": 100}})");
    // An empty record in a second file mustn't wipe out the 100 coins of the first.
    WriteFile(folder + "/new_player/other.json", R"({"CoinRecord": {}})");
    // Fields under "each" apply to the rows beside it, so banner 200 gets its priority 5 and its
    // start time from there. The next file adds banner 201 to the same table in the plain form, a
    // bare list.
    WriteFile(folder + "/tables/home/banners.json",
              R"({"BannerMst": {"each": {"priority": 5, "startTime": "2026-01-01 09:00:00"}, "rows": [
                  {"bannerMstId": 200}]}})");
    WriteFile(folder + "/tables/more.json",
              R"({"BannerMst": [{"bannerMstId": 201, "priority": 7, "startTime": "2026-01-01 09:00:00"}]})");
    WriteFile(folder + "/tables/rooms.json", R"({"RoomItemMst": [{"roomItemMstId": 1, "name": "Stool"}]})");
    WriteFile(folder + "/content/prelogin/preLoginData.json", "{}");
    return folder;
  }

  // Gives the player's new total, or -1 if the answer has no payload.
  int AddCoins(int coins = 1) {
    const auto answer = Read<CoinRecord>(*Call("/api/test/add_coins", CoinRecord{.coins = coins}));
    return answer.payload ? answer.payload->coins : -1;
  }

  int Connect() const {
    const auto port = static_cast<uint16_t>(std::stoi(address.substr(address.rfind(':') + 1)));
    const sockaddr_in server{.sin_family = AF_INET, .sin_port = htons(port), .sin_addr = {htonl(INADDR_LOOPBACK)}};
    const int line = socket(AF_INET, SOCK_STREAM, 0);
    EXPECT_EQ(connect(line, reinterpret_cast<const sockaddr*>(&server), sizeof server), 0);
    return line;
  }

  // What is heard until the answer has come.
  static std::string Say(int line, std::string_view words, std::string_view answer) {
    EXPECT_EQ(write(line, words.data(), words.size()), std::ssize(words));
    std::string heard;
    WaitOnTheWall([&] {
      char buffer[4096];
      // This doesn't wait: -1 means that nothing has come yet and the loop goes on, 0 that the
      // server has closed the line, and then waiting longer is useless.
      const ssize_t size = recv(line, buffer, sizeof buffer, MSG_DONTWAIT);
      if (size > 0) heard.append(buffer, static_cast<size_t>(size));
      return size == 0 || heard.find(answer) != heard.npos;
    });
    return heard;
  }

  // "sid" stands in the first message over the new socket, so the line is ready for use on return.
  // The caller closes it.
  int OpenWebSocket() const {
    const int line = Connect();
    Say(line,
        "GET /socket.io/?EIO=4&transport=websocket HTTP/1.1\r\nHost: local\r\nConnection: Upgrade\r\n"
        "Upgrade: websocket\r\nSec-WebSocket-Version: 13\r\nSec-WebSocket-Key: AAAAAAAAAAAAAAAAAAAAAA==\r\n\r\n",
        "sid");
    return line;
  }
};

TEST_F(ServerTest, AnswersWithTheRecordsOfItsHandlers) {
  const auto request = Call("/api/test/add_coins", CoinRecord{.coins = 5});
  const auto answer = Read<CoinRecord>(*request);
  EXPECT_EQ(answer.payload->coins, 105);
  EXPECT_EQ(answer.payload->lastTime.ToString("yyyy/MM/dd HH:mm"), "2026/12/26 14:05");
  EXPECT_THAT(request->Headers().at("X-SERVERTIME"), StartsWith("Sat, 26 Dec 2026 14:05:"));
  EXPECT_THAT(request->Headers().at("X-SERVERTIME"), EndsWith(" +09:00"));
  EXPECT_EQ(request->Headers().at("X-ACTION-TOKEN"), "token.1");
}

// Whoever repeated a call because its answer was lost paid twice.
TEST_F(ServerTest, CarriesARepeatedCallOutOnceAlsoAfterAKill) {
  // The action token tells a repeat from a new call. Both calls send "token", so the second gets
  // the kept answer, 101, and adds nothing.
  EXPECT_EQ(AddCoins(), 101);
  EXPECT_EQ(AddCoins(), 101);
  const auto first = caller;
  caller.actionToken = "token.1";  // from the answer: this is a new call
  EXPECT_EQ(AddCoins(), 102);
  // The older token still brings its own answer, though the purse holds 102 by now.
  caller = first;
  EXPECT_EQ(AddCoins(), 101);

  const auto next = AfterAKill();
  EXPECT_EQ(AddCoins(), 101);
  caller.actionToken = "token.2";
  // 103, and not 104 or more, shows that no repeat has added a coin.
  EXPECT_EQ(AddCoins(), 103);
}

// They lie with the player's records, which each call looks through.
TEST_F(ServerTest, FewLongAnswersAreKeptButTheLastFiveCallsMayBeRepeated) {
  std::vector<std::pair<std::string, WebHeaders>> calls;
  for (int i = 0; i < 8; i++) {
    caller.actionToken = Call("/api/test/add_room", CoinRecord())->Headers().at("X-ACTION-TOKEN");
    calls.push_back(sent);
  }
  // Of the calls 0 to 7 the last five are 3 to 7, so number 2 is refused and number 3 is still
  // answered.
  for (const size_t repeated : {2, 3}) {
    sent = calls[repeated];
    EXPECT_EQ(SendAgain("/api/test/add_room")->Status(), repeated == 2 ? 403 : 200);
  }
}

TEST_F(ServerTest, AnswersCallsForDevelopersOnlyWhenItWasStartedForThem) {
  const auto isRefused = [&](const char* path) {
    Call(path);
    return server.requests.All().back().problem.ends_with("not started for developers");
  };
  for (const char* path : {"/api/quest_battle/debug_quest_clear", "/api/gvg/debug_set_tiny_hp"})
    EXPECT_TRUE(isRefused(path)) << path;
  server.Run([](World& world) { world.config.One<DeveloperSettings>().areCallsAnswered = true; });
  EXPECT_FALSE(isRefused("/api/quest_battle/debug_quest_clear"));
}

// A second client plays on the servers that run, but not on whatever else has their port.
TEST_F(ServerTest, IsKnownFromOtherProgramsByItsAnswer) {
  struct : Site {
    HttpAnswer Answer(const HttpRequest&) override { return {}; }
    void Accept(const HttpRequest&, WebSocket&) override {}
  } site;
  const std::string address = server.Deployment().us.gameServer;
  EXPECT_TRUE(HttpHost::AnswersAt(std::stoi(address.substr(address.rfind(':') + 1))));
  const HttpHost other(site, 0);
  EXPECT_FALSE(HttpHost::AnswersAt(other.Port()));
}

TEST_F(ServerTest, WithholdsWhatItCantKeepAndTriesAgain) {
  // Writing past the limit raises SIGXFSZ, which would end the process by default. With the signal
  // ignored, the write fails with an error that the server can handle.
  signal(SIGXFSZ, SIG_IGN);
  const auto setLargestFile = [](rlim_t bytes) {
    // Only the soft limit falls; with the hard limit left open it can be raised again. It holds
    // for the whole process, test included, so it must be lifted before AfterAKill copies files.
    const rlimit limit{bytes, RLIM_INFINITY};
    setrlimit(RLIMIT_FSIZE, &limit);
  };
  EXPECT_EQ(AddCoins(), 101);
  setLargestFile(16);  // a disk that is full
  caller.actionToken = "token.1";
  EXPECT_EQ(Call("/api/test/add_coins", CoinRecord{.coins = 1})->Status(), 507);
  setLargestFile(RLIM_INFINITY);
  // This sends the same token as the call that got 507. The total is 102, so the withheld call
  // left no coin behind and wasn't taken for a repeat.
  EXPECT_EQ(AddCoins(), 102);
  const auto next = AfterAKill();
  caller.actionToken = "token.2";
  EXPECT_EQ(AddCoins(), 103);
}

// What is written is only the difference, which each edit of a list makes in another way.
TEST_F(ServerTest, FindsEveryChangeAgainAfterAKill) {
  std::string kept;
  // A fixed seed, so that a failure comes again with the same edits.
  std::mt19937 dice(1);
  const auto roll = [&](size_t sides) { return dice() % sides; };
  for (int round = 0; round < 200; round++) {
    server.Run([&](World& world) {
      auto& rows = round % 5 ? world.FindOrAdd("ben").All<RoomItemMstRecord>() : world.shared.All<RoomItemMstRecord>();
      const auto any = [&] { return rows.begin() + static_cast<int>(roll(rows.size())); };
      // An empty list can only be inserted into: roll(0) would divide by zero. Otherwise two of
      // the six edits insert, one erases and one appends, so the lists tend to grow.
      const size_t edit = rows.empty() ? 0 : roll(6);
      if (edit < 2) rows.insert(rows.empty() ? rows.end() : any(), {.roomItemMstId = static_cast<int>(roll(9))});
      if (edit == 2) rows.erase(any());
      if (edit == 3) any()->name = std::to_string(round);
      if (edit == 4) std::swap(*any(), *any());
      if (edit == 5) rows.push_back(*any());
      // cid is deleted and added again within one Run, so what is written has to tell the new
      // player from the old one.
      if (round == 150) world.Delete(world.FindOrAdd("cid"));
      world.FindOrAdd("cid").One<CoinRecord>().coins = round;
    });
  }
  server.Run([&](World& world) { kept = world.Write().Pretty(); });
  AfterAKill()->Run([&](World& world) { EXPECT_EQ(world.Write().Pretty(), kept); });
}

TEST_F(ServerTest, ChecksWhoCallsAndLogsWhatItRefuses) {
  struct Case {
    std::function<void()> spoil;
    int status;
    const char* path = "/api/test/add_coins";
  };
  // A wrong player or session gives 401, a wrong action token or signature 403, and a path without
  // a handler 500.
  const Case cases[] = {
      {[] {}, 500, "/api/nothing"},
      {[&] { caller.uuid = "ben"; }, 401},
      {[&] { caller.sessionId = "older"; }, 401},
      {[&] { caller.sessionId = "older"; }, 401, "/api/login/invented"},  // each would be counted
      {[&] { caller.actionToken = "older"; }, 403},
      {[&] { signingKey = "other"; }, 403},
  };
  const auto [good, goodKey] = std::pair(caller, signingKey);
  for (const auto& [spoil, status, path] : cases) {
    spoil();
    EXPECT_EQ(Call(path)->Status(), status) << server.requests.All().size();
    std::tie(caller, signingKey) = std::tie(good, goodKey);
  }
  EXPECT_EQ(server.requests.All("/api/nothing").at(0).problem, "No handler");
  EXPECT_EQ(server.requests.All().size(), std::size(cases));
}

TEST_F(ServerTest, TellsErrorsInsideTheEnvelope) {
  auto take = [&] { return Read<CoinRecord>(*Call("/api/test/add_coins", CoinRecord{.coins = -1})).errors.at(0).code; };
  EXPECT_EQ(take(), 10'001);
  // This fault is spent after one call: the next take hears 2002, the one after it reaches the
  // handler again.
  server.faults.Add({.path = "/api/test/*", .errorCode = 2002});
  EXPECT_EQ(take(), 2002);
  EXPECT_EQ(take(), 10'001);
}

TEST_F(ServerTest, MakesTheNetworkFailAsTheFaultTableSays) {
  const std::string path = "/prelogin/preLoginData.json";
  auto get = [&] {
    auto request = Send(path);
    Finish(*request);
    return request;
  };
  // after = 1 lets one matching request pass first, so the first get is served and the second
  // fails.
  server.faults.Add({.path = "/prelogin/*", .after = 1, .httpStatus = 503});
  EXPECT_EQ(get()->Body(), "{}");
  EXPECT_EQ(get()->Status(), 503);

  server.faults.Add({.path = path, .delivery = Delivery::CutInTheMiddle});
  EXPECT_NE(get()->Error(), "");
  server.faults.Add({.path = path, .changesBytes = true});
  EXPECT_NE(get()->Body(), "{}");

  // The silent request uses up the fault. It isn't passed to Finish, which expects the request to
  // be done.
  server.faults.Add({.path = path, .delivery = Delivery::Never});
  const auto silent = Send(path);
  EXPECT_EQ(get()->Body(), "{}");  // the others are served meanwhile
  EXPECT_FALSE(silent->IsDone());
}

TEST_F(ServerTest, ServesTheSampleTables) {
  const auto answer = Read<BannerMstRes>(*Call("/api/mst/get_banner_mst_list"));
  EXPECT_TRUE(answer.payload->isForceUpdate);
  ASSERT_EQ(answer.payload->mstList.size(), 2u);
  EXPECT_EQ(answer.payload->mstList[0].startTime, DateTime(2026, 1, 1, 9));
  EXPECT_EQ(answer.payload->mstList[0].priority, 5);
  EXPECT_EQ(answer.payload->mstList[1].priority, 7);
  server.Run([](World& world) { EXPECT_EQ(world.Master().All<RoomItemMstRecord>()[0].name, "Stool"); });
}

TEST_F(ServerTest, ListsTheTablesThatAClientLacks) {
  using namespace Varek::Net::Http::MstVersion;
  auto check = [&](const MstVersionReq& held) {
    return *Read<MstVersionRes>(*Call("/api/mst/check_mst_version", held)).payload;
  };
  const MstVersionRes all = check({});
  ASSERT_EQ(all.mstVersionSummaryList.size(), 1u);
  EXPECT_EQ(all.mstVersionSummaryList[0].mstTableId, 38);
  EXPECT_TRUE(check({all.mstVersionSummaryList}).mstVersionSummaryList.empty());

  // The amount grows with each call, so that the two bodies differ though the action token stays
  // the same.
  auto callWith = [&, coins = 0](const std::string& mark) mutable {
    return Read<CoinRecord>(
        *Call("/api/test/add_coins", CoinRecord{.coins = ++coins}, {{"X-RESOURCE-MST-VERSION", mark}}));
  };
  EXPECT_EQ(callWith("older").errors.at(0).code, 2003);
  EXPECT_FALSE(callWith(all.lastCreatedTime).HasError());
}

TEST_F(ServerTest, OpensASessionWithEachLogin) {
  const auto login = Call("/api/login", Korvo::LoginReq{.osType = Korvo::OsType::Android});
  const auto answer = Read<Korvo::LoginRes>(*login);
  EXPECT_EQ(answer.payload->status, Korvo::EUserStatus::NormalUserStatus);
  EXPECT_EQ(Call("/api/test/add_coins", CoinRecord())->Status(), 401);
  caller.sessionId = answer.payload->sessionId;
  caller.actionToken = login->Headers().at("X-ACTION-TOKEN");
  EXPECT_EQ(Call("/api/test/add_coins", CoinRecord())->Status(), 200);

  server.Run([](World& world) { world.Find("ann")->account.isBanned = true; });
  const auto refusal = Read<Korvo::LoginRes>(*Call("/api/login", Korvo::LoginReq()));
  EXPECT_EQ(refusal.errors.at(0).code, 41'001);
  EXPECT_EQ(refusal.payload->banType, Korvo::BanType::All);
}

TEST_F(ServerTest, ServesFilesOfTheContentFolderOnly) {
  // Three ways out or astray: a file beside the content folder, the same by way of an encoded
  // "..", and a folder instead of a file.
  for (const char* path : {"/new_player/coin.json", "/%2e%2e/new_player/coin.json", "/prelogin"}) {
    const auto request = Send(path);
    Finish(*request);
    EXPECT_EQ(request->Status(), 404) << path;
  }
}

TEST_F(ServerTest, AnswersThePartnerOnlyWithTheAppsSignature) {
  const Korvo::RegionServers& region = server.Deployment().us;
  const std::string body =
      Json::Object({{"appId", region.partnerAppId}, {"uuid", "ben"}, {"signingKey", "key of ben"}}).Write();
  auto run = [&](const std::string& operation, const std::string& secret) {
    const auto request = Send("/partner/" + operation, body, {{"X-App-Signature", ToBase64(HmacSha256(secret, body))}});
    Finish(*request);
    return request->Body();
  };
  EXPECT_THAT(run("payment_initialized", "guess"), HasSubstr(R"("RESULT":"FAILED","DATA":{"code":"10")"));
  EXPECT_THAT(run("payment_initialized", region.paymentAppSecret), HasSubstr("SUCCESS"));
  server.Run([](World& world) { EXPECT_EQ(world.Find("ben")->account.signingKey, "key of ben"); });
}

TEST_F(ServerTest, WhoeverHasComeButNeverLogsInGoesAgain) {
  const std::string secret = server.Deployment().us.paymentAppSecret;
  // An hour passes after each arrival. silent is still there when ben has come, one hour later,
  // but gone at the end, after four. ben gets a session by hand, as a login would give him, and
  // stays.
  for (const char* uuid : {"silent", "ben", "cid", "dan"}) {
    const std::string body = Json::Object({{"uuid", uuid}, {"signingKey", "key"}}).Write();
    Finish(*Send("/partner/payment_initialized", body, {{"X-App-Signature", ToBase64(HmacSha256(secret, body))}}));
    server.Run([&](World& world) {
      if (uuid == std::string("ben")) EXPECT_TRUE(world.Find("silent"));
      if (Player* ben = world.Find("ben")) ben->account.sessionId = "session";
      world.SetNow(world.Now().AddHours(1));
    });
  }
  server.Run([](World& world) {
    EXPECT_FALSE(world.Find("silent"));
    EXPECT_TRUE(world.Find("ben"));
  });
}

// Partners of a battle know each other's uuid.
TEST_F(ServerTest, GivesNothingToWhoKnowsAUuidAlone) {
  const auto run = [this](auto... call) { return AskPartner(call...); };
  const auto refused = HasSubstr(R"("code":"4")");
  for (const char* operation : {"queryXUserId", "queryBalance", "requestMigrationCode", "registerMigrationPassword"}) {
    // AskPartner adds the right signature of the app, so what these calls lack is the player's key
    // alone.
    EXPECT_THAT(run(operation, "a guess"), refused) << operation;
    EXPECT_THAT(run(operation, ""), refused) << operation;
  }
  EXPECT_THAT(run("payment_initialized", "a guess", Json::Object({{"signingKey", "a guess"}})), refused);
  EXPECT_EQ(run("queryXUserId", signingKey), R"({"RESULT":"SUCCESS","DATA":{"x_uid":"1"}})");
  run("requestMigrationCode", signingKey);
  EXPECT_THAT(run("registerMigrationPassword", signingKey), HasSubstr(R"("code":"6001")"));  // an empty one

  // An installation that never heard that its new key was accepted goes on with the old one.
  const auto renewed = [&](const char* key) {
    return Json::Object({{"signingKey", signingKey}, {"newSigningKey", key}});
  };
  // Two updates signed with the old key succeed, as the first new key was never used. Once
  // queryXUserId has come with "new key", the old one is answered with code 20.
  EXPECT_THAT(run("updateUserToken", signingKey, renewed("lost")), HasSubstr("SUCCESS"));
  EXPECT_THAT(run("updateUserToken", signingKey, renewed("new key")), HasSubstr("SUCCESS"));
  EXPECT_THAT(run("queryXUserId", "new key"), HasSubstr("SUCCESS"));
  EXPECT_THAT(run("queryXUserId", signingKey), HasSubstr(R"("code":"20")"));  // it belongs to a former device now

  signingKey = "new key";
  // The numbers begin again at 1, and the call is still accepted under the new key.
  lastNumber = 0;  // a later run, on one more device
  EXPECT_THAT(run("updateUserToken", signingKey, renewed("newest key")), HasSubstr("SUCCESS"));
}

// Whoever had moved it by the old password, and waited, still got in.
TEST_F(ServerTest, TheOwnersNextPasswordEndsAKeyThatWaitsForTheAccount) {
  const Json name = Json::Object({{"account", "annsaccount"}, {"password", "sesame42"}});
  // "renew" marks a code that is asked for anew; the next test asks without it, and there the
  // waiting key survives.
  const std::pair<const char*, Json> calls[] = {{"registerMigrationUserAccount", name},
                                                {"requestMigrationCode", Json::Object({{"renew", 1}})},
                                                {"registerMigrationPassword", Json::Object({{"password", "new"}})}};
  AskPartner("registerMigrationUserAccount", signingKey, name);
  // Each round lets a new device claim the account by its name and password, so that its key
  // waits; then the owner's operation has to end that key. The key bears the operation's name, so
  // no round is judged by the key of another.
  for (const auto& [operation, arguments] : calls) {
    const Json offer = (*Json::Parse(AskPartner("verifyMigrationUserAccount", "", name)))["DATA"];
    const std::string key = std::string("before ") + operation;
    EXPECT_THAT(AskPartner("requestMigration", "",
                           Json::Object({{"migration_token", offer["migration_token"]}, {"signingKey", key}})),
                HasSubstr("SUCCESS"));
    EXPECT_THAT(AskPartner(operation, signingKey, arguments), HasSubstr("SUCCESS"));
    EXPECT_THAT(AskPartner("queryXUserId", key), HasSubstr(R"("code":"20")")) << operation;
  }
}

// The screen "TransferSetting" asks for it as it opens, also on the device that the account is about to leave.
TEST_F(ServerTest, TheFirstCodeEndsNoKeyThatWaitsForTheAccount) {
  server.Run([](World& world) { world.Find("ann")->account.nextSigningKey = "of the new device"; });
  EXPECT_THAT(AskPartner("requestMigrationCode", signingKey), HasSubstr("SUCCESS"));
  EXPECT_THAT(AskPartner("queryXUserId", "of the new device"), HasSubstr("SUCCESS"));
}

TEST_F(ServerTest, ARecordedCallOpensNoOtherDoorAndItsOwnNotAgain) {
  AddCoins();
  const auto recorded = sent;
  // The path is signed along with its query, so the same body and headers fail on both.
  for (const char* path : {"/api/user/account_delete", "/api/test/add_coins?coins=9"})
    EXPECT_EQ(SendAgain(path)->Status(), 403) << path;
  for (int others = 0; others < 33; others++)
    caller.actionToken = Call("/api/test/add_coins", CoinRecord{.coins = 1})->Headers().at("X-ACTION-TOKEN");
  sent = recorded;
  EXPECT_EQ(SendAgain("/api/test/add_coins")->Status(), 403);

  EXPECT_THAT(AskPartner("queryXUserId", signingKey), HasSubstr("SUCCESS"));
  // SendAgain leaves sent as it was, so one recorded request goes to these operations in turn, its
  // own included, where it has been heard before.
  for (const auto& [operation, unused] : PartnerOperation::All())
    if (operation != "socialLogin" && operation != "requestMigration" && !operation.starts_with("verifyMigration"))
      EXPECT_THAT(SendAgain("/partner/" + operation)->Body(), HasSubstr(R"("RESULT":"FAILED")")) << operation;
}

TEST_F(ServerTest, ARecordedLoginOpensNoSession) {
  EXPECT_EQ(Call("/api/login", Korvo::LoginReq())->Status(), 200);
  EXPECT_EQ(SendAgain("/api/login")->Status(), 403);
  const auto next = AfterAKill();
  // The second server refuses it too, so what marks the login as used has reached the disk.
  EXPECT_EQ(SendAgain("/api/login")->Status(), 403);
  EXPECT_EQ(Call("/api/login", Korvo::LoginReq())->Status(), 200);
}

// Many of them kept everybody else out.
TEST_F(ServerTest, ASilentLineMakesRoomForNewcomers) {
  std::vector<int> lines;
  for (int i = 0; i < 150; i++) lines.push_back(Connect());
  // recv gives 0 once the server has closed the oldest line; while that is open and silent it
  // gives -1.
  EXPECT_TRUE(WaitOnTheWall([&] {
    char byte;
    return recv(lines[0], &byte, 1, MSG_DONTWAIT) == 0;
  }));
  EXPECT_EQ(AddCoins(), 101);
  for (const int line : lines) close(line);
}

TEST_F(ServerTest, ABinaryMessageIsNoText) {
  const int line = OpenWebSocket();
  const std::string mask(4, 0);
  // The first byte marks a whole message, \x82 binary and \x81 text. The second holds the mask bit
  // and the length: \x87 is 7 for "2binary", \x85 is 5 for "2text". A mask of zeros leaves the
  // words as they are. A text that begins with 2 is a ping, answered by 3 and the same text.
  const std::string heard = Say(line, "\x82\x87" + mask + "2binary" + "\x81\x85" + mask + "2text", "3text");
  close(line);
  EXPECT_THAT(heard, EndsWith("3text"));
  EXPECT_THAT(heard, testing::Not(HasSubstr("3binary")));
}

TEST_F(ServerTest, NeitherBusyLinesNorOtherWebSocketsPushOneOut) {
  std::vector<int> sockets;
  for (int i = 0; i < 120; i++) sockets.push_back(OpenWebSocket());
  std::vector<int> lines;
  for (int i = 0; i < 150; i++) {
    lines.push_back(Connect());
    Say(lines.back(), "GET /prelogin/preLoginData.json HTTP/1.1\r\nHost: local\r\n\r\n", "{}");
  }
  for (const int socket : {sockets.front(), sockets.back()})
    EXPECT_THAT(Say(socket, "\x81\x85" + std::string(4, 0) + "2text", "3text"), EndsWith("3text"));
  for (const auto& all : {lines, sockets})
    for (const int line : all) close(line);
}

}  // namespace Standin
