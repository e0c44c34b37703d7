
#include <arpa/inet.h>
#include <sys/resource.h>
#include <sys/socket.h>

#include <csignal>
#include <filesystem>
#include <random>

#include "engine/data/Bytes.h"
#include "engine/data/Json.h"
#include "engine/data/Regex.h"
#include "engine/device/Device.h"
#include "framework/chat/ChatRecords.h"
#include "framework/crypto/BasicCrypto.h"
#include "framework/fcm/FcmRecords.h"
#include "framework/game_lib/LoginRecords.h"
#include "framework/http/brisc/BriscReqContainer.h"
#include "framework/http/brisc/BriscResContainer.h"
#include "framework/sns/KorvoSNS.h"
#include "game/data/ad/UserAdDataRecord.h"
#include "game/data/mst/BannerMstRecords.h"
#include "game/data/mst/GachaMstRecords.h"
#include "game/data/mst/NovelMstRecords.h"
#include "game/data/mst/RewardMstRecords.h"
#include "game/event_handler/common/ScreenNames.h"
#include "game/event_handler/shop/ItemShopInitialData.h"
#include "game/net/card/CardApi.h"
#include "game/net/character/CharacterApi.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/coupon/CouponApi.h"
#include "game/net/gacha/GachaApi.h"
#include "game/net/item/ItemRecords.h"
#include "game/net/medal_trade/MedalTradeApi.h"
#include "game/net/mst_version/MstVersionRecords.h"
#include "game/net/present_box/PresentBoxApi.h"
#include "game/net/shop/ItemShopApi.h"
#include "game/net/transfer/TransferApi.h"
#include "game/net/world_chat/WorldChatApi.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/EventGuide.h"
#include "standin/quest/Quests.h"
#include "standin/server/DeveloperSettings.h"
#include "standin/server/Handler.h"
#include "standin/server/PartnerOperation.h"
#include "standin/server/SigningKey.h"
#include "standin/shop/Purse.h"
#include "tests/standin/StandinFixture.h"
#include "tests/support/Wall.h"

namespace Standin {

namespace {

using namespace Engine;
using Varek::Data::Mst::BannerMstRecord;
using Varek::Data::Mst::MovieResourceMstRecord;
using Varek::Data::Mst::RoomItemMstRecord;

constexpr std::string_view bodyKey = "fweGfnKtaWBX1dkv";  // made of the keys below by other tools

using Delivery = HttpAnswer::Delivery;
using testing::EndsWith;
using testing::HasSubstr;
using testing::Not;
using testing::StartsWith;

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

struct Outcome {
  std::optional<bool> success;  // some don't say

  RECORD(Outcome, success)
};

const Handler addCoins("/api/test/add_coins", [](const CoinRecord& request, Player& player) {
  if (request.coins < 0) throw ApiError(10'001, "Nobody gives coins back");
  CoinRecord& purse = player.One<CoinRecord>();
  purse.coins += request.coins;
  purse.lastTime = player.world.Now();
  return purse;
});

void Finish(const WebRequest& request) {
  FinishWork();
  EXPECT_TRUE(request.IsDone());
}

}  // namespace

class ServerTest : public StandinFixture {
 protected:
  // Without a data folder it has the game's own.
  explicit ServerTest(const std::string& dataFolder = SampleData()) : StandinFixture(KeptIn("state", dataFolder)) {
    server.Run([](World& world) {
      Account& account = world.FindOrAdd("ann").account;
      account.sessionId = "session";
      account.actionToken = "token";
      account.signingKey = "signing key";
      world.SetNow(DateTime(2026, 12, 26, 14, 5, 0));
    });
    caller.uuid = "ann";
    caller.sessionId = "session";
    caller.actionToken = "token";
  }

  static Server::Options KeptIn(const std::string& name, const std::string& dataFolder = SampleData()) {
    return {WithKnownKeys(), dataFolder, DataFolders::Path(DataFolder::Files) + "/" + name, true};
  }

  // A server that finds on disk what the other one has left there by now. Calls go to it from then on.
  std::unique_ptr<Server> AfterAKill() {
    const std::string folder = DataFolders::Path(DataFolder::Files);
    std::filesystem::remove_all(folder + "/killed");
    std::filesystem::copy(folder + "/state", folder + "/killed");
    auto next = std::make_unique<Server>(KeptIn("killed"));
    address = next->Deployment().us.gameServer;
    return next;
  }

  static Korvo::Deployment WithKnownKeys() {
    Korvo::Deployment deployment = OnFreePort();
    deployment.cryptKey = "ABCDEFGHIJKLMNOP";
    deployment.hashKey = "0123456789abcdef0123456789abcdef0123456789abcdef0123456789abcdef";
    deployment.hashSalt = "saltsalt";
    return deployment;
  }

  static std::string SampleData() {
    const std::string folder = DataFolders::Path(DataFolder::Files);
    WriteFile(folder + "/new_player/coin.json", R"({"CoinRecord": {"coins": 100}})");
    WriteFile(folder + "/new_player/other.json", R"({"CoinRecord": {}})");
    WriteFile(folder + "/tables/home/banners.json",
              R"({"BannerMst": {"each": {"priority": 5, "startTime": "2026-01-01 09:00:00"}, "rows": [
                  {"bannerMstId": 200}]}})");
    WriteFile(folder + "/tables/more.json",
              R"({"BannerMst": [{"bannerMstId": 201, "priority": 7, "startTime": "2026-01-01 09:00:00"}]})");
    WriteFile(folder + "/tables/rooms.json", R"({"RoomItemMst": [{"roomItemMstId": 1, "name": "Stool"}]})");
    WriteFile(folder + "/content/prelogin/preLoginData.json", "{}");
    return folder;
  }

  std::unique_ptr<WebRequest> Send(const std::string& path, const std::string& body = "", WebHeaders headers = {}) {
    sent = {body, headers};
    return std::make_unique<WebRequest>(WebRequest::Options{address + path, "", headers, body});
  }

  WebHeaders SignaturesOf(const std::string& path, const std::string& body, const std::string& key) {
    const std::string digest = ToBase64(Sha1(body)), number = std::to_string(++lastNumber);
    return {{"X-call-number", number},
            {"X-post-signature", ToBase64(HmacSha256(key, digest))},
            {"X-path-signature", ToBase64(HmacSha256(key, path + "\n" + digest + "\n" + number))}};
  }

  template <class Request = Korvo::BriscEmptyReq>
  std::unique_ptr<WebRequest> Call(const std::string& path, const Request& payload = {}, WebHeaders headers = {}) {
    Korvo::BriscReqContainer<Request> call;
    static_cast<Korvo::BriscReqContainer<>&>(call) = caller;
    call.payload = payload;
    const std::string body = Korvo::BasicCrypto::Encrypt(bodyKey, Pack(call));
    headers.merge(SignaturesOf(path, body, signingKey));
    auto request = Send(path, body, headers);
    Finish(*request);
    return request;
  }

  std::string AskPartner(const std::string& operation, const std::string& key, Json arguments = Json::Object()) {
    const Korvo::RegionServers& region = server.Deployment().us;
    const std::string body =
        arguments.Set("appId", region.partnerAppId).Set("uuid", "ann").Set("number", ++lastNumber).Write();
    WebHeaders headers = SignaturesOf("/partner/" + operation, body, key);
    headers["X-App-Signature"] = ToBase64(HmacSha256(region.paymentAppSecret, body));
    const auto request = Send("/partner/" + operation, body, headers);
    Finish(*request);
    return request->Body();
  }

  // What was sent last, as somebody would who has recorded it.
  std::unique_ptr<WebRequest> SendAgain(const std::string& path) {
    auto request = Send(path, std::string(sent.first), sent.second);
    Finish(*request);
    return request;
  }

  template <class Result>
  Korvo::BriscResContainer<Result> Read(const WebRequest& request) {
    Korvo::BriscResContainer<Result> answer;
    std::string error;
    const auto packed = Korvo::BasicCrypto::Decrypt(bodyKey, request.Body());
    if (!packed || !Unpack(*packed, answer, error)) ADD_FAILURE() << request.Status() << " " << error;
    return answer;
  }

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
      const ssize_t size = recv(line, buffer, sizeof buffer, MSG_DONTWAIT);
      if (size > 0) heard.append(buffer, static_cast<size_t>(size));
      return size == 0 || heard.find(answer) != heard.npos;
    });
    return heard;
  }

  int OpenWebSocket() const {
    const int line = Connect();
    Say(line,
        "GET /socket.io/?EIO=4&transport=websocket HTTP/1.1\r\nHost: local\r\nConnection: Upgrade\r\n"
        "Upgrade: websocket\r\nSec-WebSocket-Version: 13\r\nSec-WebSocket-Key: AAAAAAAAAAAAAAAAAAAAAA==\r\n\r\n",
        "sid");
    return line;
  }

  std::string address = server.Deployment().us.gameServer;
  std::string signingKey = "signing key";
  Korvo::BriscReqContainer<> caller;
  std::pair<std::string, WebHeaders> sent;
  int64_t lastNumber = 0;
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
  EXPECT_EQ(AddCoins(), 101);
  EXPECT_EQ(AddCoins(), 101);
  const auto first = caller;
  caller.actionToken = "token.1";  // from the answer: this is a new call
  EXPECT_EQ(AddCoins(), 102);
  caller = first;
  EXPECT_EQ(AddCoins(), 101);

  const auto next = AfterAKill();
  EXPECT_EQ(AddCoins(), 101);
  caller.actionToken = "token.2";
  EXPECT_EQ(AddCoins(), 103);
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

class PaidCallsTest : public ServerTest {
 protected:
  PaidCallsTest() : ServerTest("") {}

  std::string Possessions() {
    std::string all;
    server.Run([&](World& world) { all = world.Find("ann")->Write().Write(); });
    return all;
  }
};

// Each call twice with the same envelope, as by a client whose first answer was lost.
TEST_F(PaidCallsTest, ArePaidAndCountedOnce) {
  using namespace Varek::Net::Http;
  constexpr int cake = 1, candle = 5, notebook = 11, whetstone = 401, silverKey = 101;
  constexpr int basket = 2, whetstones = 4, shortCut = 5;  // the shop's
  constexpr int oneDoor = 1, clapper = 101;
  int gachaType = 0, job = 0, present = 0;
  int cards[3];
  server.Run([&](World& world) {
    Player& ann = *world.Find("ann");
    UserDataOf(ann).money = 10'000'000;
    UserDataOf(ann).characterPoint = 100;
    StaminaOf(ann) = 0;
    ChangeGems(ann, 100'000, "Test");
    for (const int item : {cake, candle, notebook, whetstone, silverKey}) GiveObject(ann, 1, item, 100);
    gachaType = world.Master().Find(&Varek::Data::Mst::GachaMstRecord::gachaMstId, oneDoor)->gachaType;
    job = JobsOf(ann).front().characterMstId;
    for (int& card : cards) card = GiveCard(ann, clapper).cardDataId;
    PutPresent(ann, 1, cake, 3, "Test");
    present = PresentsOf(ann).back().presentDataId;
  });

  struct Case {
    const char* path;
    std::function<std::unique_ptr<WebRequest>(const char*)> call;
  };
  const auto with = [this](const auto& request) {
    return [this, request](const char* path) { return Call(path, request); };
  };
  const Case cases[] = {
      {"/api/quest/set_stamina_recover", with(Korvo::BriscEmptyReq())},
      {"/api/item/use_item_data", with(Item::UseItemDataReq{cake, 1})},
      {"/api/item/use_multi_item_data", with(Item::UseMultiItemDataReq{{cake, notebook}, {1, 2}})},
      {"/api/item/set_boost_item", with(Item::SetBoostItemReq{candle})},
      {"/api/item/sell_item", with(Item::ItemSellReq{whetstone, 1})},
      {Shop::ItemShopApi::buyItemUrl, with(Shop::ShopBuyItemReq{basket, 1})},      // crystals
      {Shop::ItemShopApi::buyItemUrl, with(Shop::ShopBuyItemReq{whetstones, 1})},  // gold
      {Shop::ItemShopApi::buyItemUrl, with(Shop::ShopBuyItemReq{shortCut, 1})},    // keys
      {Shop::ItemShopApi::expandMaxCardNumUrl,
       with(Shop::ExpandMaxCardNumReq{static_cast<int>(Varek::Controller::Shop::ItemShopTopButtonType::WeaponExtension),
                                      1})},
      {MedalTrade::MedalTradeApi::ExchangeItemUrl, with(MedalTrade::ExchangeItemReq{1, 1})},
      {"/api/gacha/gacha_exec", with(Gacha::GachaExecReq{oneDoor, gachaType})},
      {PresentBox::PresentBoxApi::GainPresentUrl, with(PresentBox::ReceivePresentReq{false, {present}})},
      {Character::CharacterApi::AddCharacterPoint.url, with(Character::AddCharacterPointReq{job, 10})},
      {Card::CardApi::CardSellUrl, with(Card::CardSellReq{{cards[0]}})},
      {"/api/card_merge/merge", with(Card::CardMergeReq{{cards[1]}, {}, cards[2]})},
      {"/api/room/expand_room_num_money", with(Korvo::BriscEmptyReq())},
      {"/api/nightmare_search/expand_max_nightmare_search_num", with(Korvo::BriscEmptyReq())},
      {"/api/plimb/use_coupon", with(Quarn::CouponInputReq{.couponNum = "WELCOME"})},
  };
  for (const auto& [path, call] : cases) {
    SCOPED_TRACE(path);
    const std::string before = Possessions();
    const auto first = call(path);
    const auto answer = Read<Outcome>(*first);
    EXPECT_TRUE(answer.payload && answer.payload->success.value_or(true))
        << (answer.HasError() ? answer.errors[0].reason : "");
    const std::string after = Possessions();
    EXPECT_NE(after, before);
    const auto second = call(path);
    EXPECT_EQ(Possessions(), after);
    EXPECT_EQ(Korvo::BasicCrypto::Decrypt(bodyKey, second->Body()),
              Korvo::BasicCrypto::Decrypt(bodyKey, first->Body()));
    caller.actionToken = first->Headers().at("X-ACTION-TOKEN");
  }
}

TEST_F(PaidCallsTest, WhoLosesTheAnswerToATransferAsksAgain) {
  using Varek::Net::Http::Transfer::TransferApi;
  const TransferApi::TransferReq request{"oldaccount", "sesame42"};
  server.Run([&](World& world) {
    Player& old = world.FindOrAdd("old");
    old.All<AnsweredCall>().push_back({1000, "", ""});
    Handler::Find(TransferApi::CreateTransferIdUrl)->Answer(Pack(request), old);
  });
  Call(TransferApi::ExecuteTransferUrl, request);
  const auto answer = Read<TransferApi::TransferRes>(*SendAgain(TransferApi::ExecuteTransferUrl));
  ASSERT_TRUE(answer.payload);
  EXPECT_EQ(answer.payload->messageList.at(0).code, 0);
}

// One message of millions of letters held up everybody who read the room, and a player's own sentence would speak for
// the server.
TEST_F(PaidCallsTest, NothingIsKeptThatNobodyCouldHaveTyped) {
  using namespace Varek::Net::Http;
  constexpr int group = 1;
  const std::string text = "\uFDD0" + std::string(100'000, 'm');
  const Json report = Json::Object({{"id", "1"}, {"values", Json::Object({{text, text}})}});
  const std::pair<const char*, std::function<void()>> cases[] = {
      {"message", [&] { Call("/api/world_chat/post_message", WorldChat::PostMessageReq{text, 1}); }},
      {"group", [&] { Call("/api/chat/create_room", Korvo::CreateRoomReq{group, text}); }},
      {"tag", [&] { Call("/api/notification/set_tag", Korvo::Fcm::SetTagReq{text}); }},
      {"account", [&] { Call("/api/transfer/create_transfer_id", Transfer::TransferApi::TransferReq{text, text}); }},
      {"report",
       [&] { Finish(*Send("/services/reports", Json::Object({{"reports", Json::Array({report})}}).Write())); }},
  };
  std::string before, after;
  for (const auto& [what, send] : cases) {
    send();
    before = std::exchange(after, {});
    server.Run([&](World& world) { after = world.Write().Write(); });
    EXPECT_GT(after.size(), before.size() + 900) << what;
    EXPECT_EQ(after.find(std::string(10'001, 'm')), after.npos) << what;
    EXPECT_EQ(after.find("\uFDD0m"), after.npos) << what;
  }
}

// One call for the profiles of 100,000 players held up everybody for 14 seconds.
TEST_F(PaidCallsTest, NobodyAsksForMoreAtOnceThanTheGameDoes) {
  const auto errors = [this](size_t tables) {
    Varek::Net::Http::MstVersion::MstVersionReq request;
    request.mstVersionSummaryList.resize(tables);
    return Read<Outcome>(*Call("/api/mst/check_mst_version", request)).errors.size();
  };
  EXPECT_EQ(errors(500), 0);
  EXPECT_EQ(errors(501), 1);
}

TEST_F(PaidCallsTest, AVideoCountsOnceForThePlayerWhoWasOfferedIt) {
  int ann = 0;
  server.Run([&](World& world) { ann = world.Find("ann")->account.userId; });
  Json request = Json::Object({{"appKey", "key"}, {"userId", std::to_string(ann)}});
  const auto post = [&](const std::string& path) {
    const auto call = Send("/services/ads/" + path, request.Write());
    Finish(*call);
    return Json::Parse(call->Body()).value_or(Json());
  };
  const auto signedBy = [](const std::string& key, const std::string& id) { return ToBase64(HmacSha256(key, id)); };
  const std::string id = post("offer")["id"].Text(), invented = "0123";
  const struct {
    std::string id, signature;
    size_t counted;
  } cases[] = {{invented, signedBy(signingKey, invented), 0},
               {"", signedBy(signingKey, ""), 0},
               {id, signedBy("another's key", id), 0},
               {id, signedBy(signingKey, id), 1},
               {id, signedBy(signingKey, id), 1}};
  int type = 0;  // each has a reward of its own
  for (const auto& each : cases) {
    request.Set("id", each.id).Set("signature", each.signature);
    request.Set("serverParameters", Json::Object({{"ad_type", std::to_string(++type)}}));
    post("watched");
    server.Run([&](World& world) {
      EXPECT_EQ(world.Find(ann)->All<Varek::Data::Ad::UserAdDataRecord>().size(), each.counted) << type;
    });
  }
}

class WebSiteTest : public ServerTest {
 protected:
  WebSiteTest() : ServerTest("") {}

  std::string Page(const std::string& path, const std::string& browserLanguages = "") {
    const auto request = Send(path, "", {{"Accept-Language", browserLanguages}});
    Finish(*request);
    return request->Status() == 200 ? request->Body() : std::to_string(request->Status());
  }
};

TEST_F(WebSiteTest, HasAPageForEachAddressThatTheGameOpensInTheBrowser) {
  std::string opened;
  Device::SetUrlOpener([&](const std::string& url) { opened = url; });
  const auto openedBy = [&](const auto& action) {
    action();
    return opened;
  };
  std::string letters;  // a film that is a page
  server.Run([&](World& world) {
    letters = world.Master().Find(&MovieResourceMstRecord::movieResourceMstId, 804)->resourceName;
  });
  const std::string words = "<b> & 50%";
  const std::pair<std::string, const char*> pages[] = {
      {server.Deployment().us.contactForm + "de", "Bevor du schreibst"},
      {server.Deployment().us.contactForm + "en", "Before you write"},
      {server.Deployment().us.storePage, "neuere Version"},
      {server.Deployment().socialAccountPage, "Folge ihm"},
      {server.Deployment().socialAccountPageKr, "Folge ihm"},
      {server.Deployment().socialPostPage + "Hello%20there", "Hello there"},
      {letters, "Briefe vom Hügel"},
      {openedBy(Korvo::KorvoSNS::OpenFacebookOfficialPage), "Folge ihm"},
      {openedBy([&] { Korvo::KorvoSNS::SendTwitterMessage(words); }), "&lt;b> &amp; 50%"},
      {openedBy([&] { Korvo::KorvoSNS::SendLineMessage(words); }), "&lt;b> &amp; 50%"},
      {openedBy([&] { Korvo::KorvoSNS::ShareToFacebook("link", words, "back"); }), "&lt;b> &amp; 50%"},
  };
  for (const auto& [url, text] : pages) {
    const std::string path = url.substr(url.find('/', url.find("://") + 3));  // this server has another port
    EXPECT_THAT(Page(path, "de-DE,de;q=0.9"), HasSubstr(text)) << url;
  }
}

TEST_F(WebSiteTest, HasEachPageThatTheGameNamesAndWhereverThoseLead) {
  using Varek::Data::Mst::QuestScheduleMstRecord;
  using Varek::EventHandler::Common::ScreenNames;
  const Regex named(R"re("(?:\{site\})?(/web/[^"\\]+)")re"),
      link(R"re((?:href|src)="(?:http://localhost:18230)?(/web/[^"]+)")re");
  std::vector<std::string> addresses{ScreenNames::paymentDocumentUrl,  ScreenNames::legalDocumentUrl,
                                     ScreenNames::contractDocumentUrl, ScreenNames::privatePolicyUrl,
                                     ScreenNames::announceUrl,         "/web/guild_event/top"};
  const auto addFrom = [&](const std::string& text, const Regex& address) {
    for (const auto& match : address.Matches(text)) {
      const std::string path = Replace(match.groups[0], "&amp;", "&");
      if (!std::ranges::count(addresses, path)) addresses.push_back(path);
    }
  };
  for (const char* folder : {"/standin/data/tables", "/standin/data/config", "/scenes"})
    for (const auto& file : std::filesystem::recursive_directory_iterator(DataFolders::Package() + folder))
      if (file.path().extension() == ".json") addFrom(ReadFile(file.path()).value(), named);
  const auto announcement = [](int id) {
    return fmt::format("/web/announce/body?announceMstId={}&languageType=2", id);
  };
  server.Run([&](World& world) {
    for (const auto& event : world.Master().All<QuestScheduleMstRecord>())
      addresses.push_back(announcement(event.announceMstId));
    for (const auto& lock : world.Master().All<QuestAreaLockMstRecord>())
      addresses.push_back(announcement(lock.announceMstId));
  });
  for (size_t i = 0; i < addresses.size(); i++) {
    const std::string page = Page(addresses[i]);
    EXPECT_NE(page, "404") << addresses[i];
    EXPECT_THAT(page, Not(HasSubstr("sample text"))) << addresses[i];
    addFrom(page, link);
  }
  EXPECT_GT(addresses.size(), 50);
  const std::string cellar = Page(announcement(firstEventGuide + 51));
  for (const char* words : {"The Wine Cellar", "Cellar Key</td><td>1 h", "The Good Barrel</td><td>7", "Cinder Glass"})
    EXPECT_THAT(cellar, HasSubstr(words));
  EXPECT_THAT(Page("/web/announce/body?announceMstId=1"), Not(HasSubstr("app:")));  // for a browser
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
  signal(SIGXFSZ, SIG_IGN);
  const auto setLargestFile = [](rlim_t bytes) {
    const rlimit limit{bytes, RLIM_INFINITY};
    setrlimit(RLIMIT_FSIZE, &limit);
  };
  EXPECT_EQ(AddCoins(), 101);
  setLargestFile(16);  // a disk that is full
  caller.actionToken = "token.1";
  EXPECT_EQ(Call("/api/test/add_coins", CoinRecord{.coins = 1})->Status(), 507);
  setLargestFile(RLIM_INFINITY);
  EXPECT_EQ(AddCoins(), 102);
  const auto next = AfterAKill();
  caller.actionToken = "token.2";
  EXPECT_EQ(AddCoins(), 103);
}

// What is written is only the difference, which each edit of a list makes in another way.
TEST_F(ServerTest, FindsEveryChangeAgainAfterAKill) {
  std::string kept;
  std::mt19937 dice(1);
  const auto roll = [&](size_t sides) { return dice() % sides; };
  for (int round = 0; round < 200; round++) {
    server.Run([&](World& world) {
      auto& rows = round % 5 ? world.FindOrAdd("ben").All<RoomItemMstRecord>() : world.shared.All<RoomItemMstRecord>();
      const auto any = [&] { return rows.begin() + static_cast<int>(roll(rows.size())); };
      const size_t edit = rows.empty() ? 0 : roll(6);
      if (edit < 2) rows.insert(rows.empty() ? rows.end() : any(), {.roomItemMstId = static_cast<int>(roll(9))});
      if (edit == 2) rows.erase(any());
      if (edit == 3) any()->name = std::to_string(round);
      if (edit == 4) std::swap(*any(), *any());
      if (edit == 5) rows.push_back(*any());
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
  server.faults.Add({.path = "/prelogin/*", .after = 1, .httpStatus = 503});
  EXPECT_EQ(get()->Body(), "{}");
  EXPECT_EQ(get()->Status(), 503);

  server.faults.Add({.path = path, .delivery = Delivery::CutInTheMiddle});
  EXPECT_NE(get()->Error(), "");
  server.faults.Add({.path = path, .changesBytes = true});
  EXPECT_NE(get()->Body(), "{}");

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
  EXPECT_THAT(run("updateUserToken", signingKey, renewed("lost")), HasSubstr("SUCCESS"));
  EXPECT_THAT(run("updateUserToken", signingKey, renewed("new key")), HasSubstr("SUCCESS"));
  EXPECT_THAT(run("queryXUserId", "new key"), HasSubstr("SUCCESS"));
  EXPECT_THAT(run("queryXUserId", signingKey), HasSubstr(R"("code":"20")"));  // it belongs to a former device now

  signingKey = "new key";
  lastNumber = 0;  // a later run, on one more device
  EXPECT_THAT(run("updateUserToken", signingKey, renewed("newest key")), HasSubstr("SUCCESS"));
}

TEST_F(ServerTest, ARecordedCallOpensNoOtherDoorAndItsOwnNotAgain) {
  AddCoins();
  const auto recorded = sent;
  for (const char* path : {"/api/user/account_delete", "/api/test/add_coins?coins=9"})
    EXPECT_EQ(SendAgain(path)->Status(), 403) << path;
  for (int others = 0; others < 33; others++)
    caller.actionToken = Call("/api/test/add_coins", CoinRecord{.coins = 1})->Headers().at("X-ACTION-TOKEN");
  sent = recorded;
  EXPECT_EQ(SendAgain("/api/test/add_coins")->Status(), 403);

  EXPECT_THAT(AskPartner("queryXUserId", signingKey), HasSubstr("SUCCESS"));
  for (const auto& [operation, unused] : PartnerOperation::All())
    if (operation != "socialLogin" && operation != "requestMigration" && !operation.starts_with("verifyMigration"))
      EXPECT_THAT(SendAgain("/partner/" + operation)->Body(), HasSubstr(R"("RESULT":"FAILED")")) << operation;
}

TEST_F(ServerTest, ARecordedLoginOpensNoSession) {
  EXPECT_EQ(Call("/api/login", Korvo::LoginReq())->Status(), 200);
  EXPECT_EQ(SendAgain("/api/login")->Status(), 403);
  const auto next = AfterAKill();
  EXPECT_EQ(SendAgain("/api/login")->Status(), 403);
  EXPECT_EQ(Call("/api/login", Korvo::LoginReq())->Status(), 200);
}

TEST_F(PaidCallsTest, WhatWasRecordedOfADeletedAccountStaysOldWhenItsKeyComesBack) {
  const auto ask = [&](const char* operation) {
    const auto answer = Json::Parse(AskPartner(operation, signingKey, Json::Object({{"signingKey", signingKey}})));
    return (*answer)["DATA"];
  };
  for (const int days : {0, -1}) {  // the clock may have been set back
    EXPECT_TRUE(ask("requestMigrationCode").Has("migration_code"));
    const auto recorded = sent;
    Call("/api/user/account_delete");
    DeviceClock::Set(DateTime::UtcNow().AddDays(days));
    lastNumber = ask("payment_initialized")["lastNumber"].Int64();
    sent = recorded;
    EXPECT_THAT(SendAgain("/partner/requestMigrationCode")->Body(), HasSubstr(R"("code":"4")")) << days;
    server.Run([&](World& world) {
      Account& account = world.Find("ann")->account;
      account.sessionId = caller.sessionId.value();
      account.actionToken = caller.actionToken.value();
    });
  }
  DeviceClock::Set({});
}

// Whoever registered it first closed the recordings of battles to the player.
TEST_F(PaidCallsTest, APlayersAddressAtTheDocumentsIsRegisteredByTheOwnInstallation) {
  Json request;
  server.Run([&](World& world) {
    const auto& project = world.config.One<Varek::Net::Http::Config::GetConfigRes>().firestoreConfig.at(0);
    request.Set("project", project.projectId).Set("apiKey", project.apiKey);
  });
  std::string address = "user000000001@test";
  const auto post = [&](const char* operation, const std::string& password, const std::string& key) {
    const std::string words = fmt::format("{} {} {}", address, password, ++lastNumber);
    request.Set("eMail", address).Set("password", password).Set("number", lastNumber);
    request.Set("signature", ToBase64(HmacSha256(key, words)));
    const auto call = Send(std::string("/services/documents/") + operation, request.Write());
    Finish(*call);
    return call->Status();
  };
  EXPECT_EQ(post("create_user", "a guess", "another's key"), 403);
  EXPECT_EQ(post("create_user", "own", signingKey), 200);
  const auto recorded = sent;
  EXPECT_EQ(post("create_user", "a guess", "another's key"), 403);
  EXPECT_EQ(post("sign_in", "own", ""), 200);
  address = "user1@test";  // takes the other's place
  EXPECT_EQ(post("create_user", "new", signingKey), 200);
  sent = recorded;
  EXPECT_EQ(SendAgain("/services/documents/create_user")->Status(), 403);
  address = "user000000001@test";
  EXPECT_EQ(post("sign_in", "own", ""), 403);
}

// Many of them kept everybody else out.
TEST_F(ServerTest, ASilentLineMakesRoomForNewcomers) {
  std::vector<int> lines;
  for (int i = 0; i < 150; i++) lines.push_back(Connect());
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
