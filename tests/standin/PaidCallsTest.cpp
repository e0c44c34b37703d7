/*
 * Sends calls to the server as a client does and then looks into its World, to see that a repeated
 * call is paid and counted once, that overlong texts and lists are cut or refused, and that
 * wrongly signed reports and registrations are turned down. A test prepares players inside
 * server.Run, sends through the fixture's Call, Send or SendAgain, and compares the written state
 * or reads the answer. The steps share the fixture's caller, sent and lastNumber: SendAgain
 * repeats what sent holds, so a request needed later is copied from there before another call
 * takes its place.
 */
#include "framework/chat/ChatRecords.h"
#include "framework/fcm/FcmRecords.h"
#include "game/data/ad/UserAdDataRecord.h"
#include "game/data/mst/GachaMstRecords.h"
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
#include "standin/server/SigningKey.h"
#include "standin/shop/Purse.h"
#include "tests/standin/ServerFixture.h"

namespace Standin {

using testing::HasSubstr;

namespace {

// Reads just the success flag out of answers of different types, so that one loop can judge them;
// where the flag is absent it stays empty and the loop takes that for success.
struct Outcome {
  std::optional<bool> success;  // some don't say

  RECORD(Outcome, success)
};

}  // namespace

class PaidCallsTest : public ServerFixture {
 protected:
  // Writes ann's whole record as one string, so a change in whatever field a call touches shows as
  // an inequality, without the test naming the field.
  std::string Possessions() {
    std::string all;
    server.Run([&](World& world) { all = world.Find("ann")->Write().Write(); });
    return all;
  }
};

// Each call twice with the same envelope, as by a client whose first answer was lost.
TEST_F(PaidCallsTest, ArePaidAndCountedOnce) {
  using namespace Varek::Net::Http;
  // These are ids of items, those of the next line ids of shop entries: 5 is the candle here and
  // shortCut there.
  constexpr int cake = 1, candle = 5, notebook = 11, whetstone = 401, silverKey = 101;
  constexpr int basket = 2, whetstones = 4, shortCut = 5;  // the shop's
  constexpr int oneDoor = 1, clapper = 101;
  int gachaType = 0, job = 0, present = 0;
  int cards[3];
  server.Run([&](World& world) {
    Player& ann = *world.Find("ann");
    UserDataOf(ann).money = 10'000'000;
    UserDataOf(ann).characterPoint = 100;
    // With no stamina left, the recovery has something to raise.
    StaminaOf(ann) = 0;
    ChangeGems(ann, 100'000, "Test");
    for (const int item : {cake, candle, notebook, whetstone, silverKey}) GiveObject(ann, 1, item, 100);
    // The gacha request names both the id and its type, so the type is looked up in the master
    // data.
    gachaType = world.Master().Find(&Varek::Data::Mst::GachaMstRecord::gachaMstId, oneDoor)->gachaType;
    job = JobsOf(ann).front().characterMstId;
    // Three copies, because one is sold and the other two go into the merge afterwards.
    for (int& card : cards) card = GiveCard(ann, clapper).cardDataId;
    PutPresent(ann, 1, cake, 3, "Test");
    // The present put last stands at the end of the list, which is how its id is found.
    present = PresentsOf(ann).back().presentDataId;
  });

  struct Case {
    const char* path;
    std::function<std::unique_ptr<WebRequest>(const char*)> call;
  };
  // Turns a request of whatever type into a function of the path alone, so that different requests
  // fit into one table. The inner lambda holds a copy of the request, since the temporaries of the
  // table are gone when the call is made.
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
  // The cases run on one world in the order of the table, so each starts from what the one before
  // has left.
  for (const auto& [path, call] : cases) {
    SCOPED_TRACE(path);
    const std::string before = Possessions();
    const auto first = call(path);
    const auto answer = Read<Outcome>(*first);
    // An error leaves no payload and fails here, with the server's reason in the message.
    EXPECT_TRUE(answer.payload && answer.payload->success.value_or(true))
        << (answer.HasError() ? answer.errors[0].reason : "");
    const std::string after = Possessions();
    // Without this a call that did nothing at all would pass the comparison after the repeat.
    EXPECT_NE(after, before);
    // The action token is still that of the first call, as it is renewed at the end of the round;
    // this makes it a repeat and not a second purchase.
    const auto second = call(path);
    EXPECT_EQ(Possessions(), after);
    // Compared after decryption, so the encrypted bytes themselves are free to differ.
    EXPECT_EQ(Korvo::BasicCrypto::Decrypt(bodyKey, second->Body()),
              Korvo::BasicCrypto::Decrypt(bodyKey, first->Body()));
    // The next case is a new call and needs the token handed out with the first answer. A missing
    // header throws here.
    caller.actionToken = first->Headers().at("X-ACTION-TOKEN");
  }
}

// One request serves both ends: the player "old" registers it as transfer data, and the client
// then sends the same words to take the account over.
TEST_F(PaidCallsTest, WhoLosesTheAnswerToATransferAsksAgain) {
  using Varek::Net::Http::Transfer::TransferApi;
  const TransferApi::TransferReq request{"oldaccount", "sesame42"};
  server.Run([&](World& world) {
    Player& old = world.FindOrAdd("old");
    // The account already has an answered call of its own, which must not get in the way when the
    // client repeats the transfer.
    old.All<AnsweredCall>().push_back({1000, "", ""});
    Handler::Find(TransferApi::CreateTransferIdUrl)->Answer(Pack(request), old);
  });
  Call(TransferApi::ExecuteTransferUrl, request);
  // The first answer is dropped unread, as if lost; the checks look at the answer to the repeat.
  const auto answer = Read<TransferApi::TransferRes>(*SendAgain(TransferApi::ExecuteTransferUrl));
  ASSERT_TRUE(answer.payload);
  EXPECT_EQ(answer.payload->messageList.at(0).code, 0);
}

// One message of millions of letters held up everybody who read the room, and a player's own sentence would speak for
// the server.
TEST_F(PaidCallsTest, NothingIsKeptThatNobodyCouldHaveTyped) {
  using namespace Varek::Net::Http;
  constexpr int group = 1;
  // U+FDD0 is a noncharacter of Unicode, so the text tests two limits at once: that of the length
  // and that of the characters.
  const std::string text = "\uFDD0" + std::string(100'000, 'm');
  // The text stands as key and as value, as both would be kept.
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
    // What the world looked like after the previous case becomes the state before this one; the
    // first case starts from an empty string.
    before = std::exchange(after, {});
    server.Run([&](World& world) { after = world.Write().Write(); });
    // Something of the text has to be kept, or a server that refused it altogether would pass the
    // two checks below.
    EXPECT_GT(after.size(), before.size() + 900) << what;
    // At most 10,000 of the 100,000 letters may remain in a row.
    EXPECT_EQ(after.find(std::string(10'001, 'm')), after.npos) << what;
    // This is how the text begins if its first character was kept.
    EXPECT_EQ(after.find("\uFDD0m"), after.npos) << what;
  }
}

// One call for the profiles of 100,000 players held up everybody for 14 seconds.
TEST_F(PaidCallsTest, NobodyAsksForMoreAtOnceThanTheGameDoes) {
  // Counts the errors in the answer to a request that lists so many tables, their entries left at
  // the defaults.
  const auto errors = [this](size_t tables) {
    Varek::Net::Http::MstVersion::MstVersionReq request;
    request.mstVersionSummaryList.resize(tables);
    return Read<Outcome>(*Call("/api/mst/check_mst_version", request)).errors.size();
  };
  // The limit itself is still allowed: 500 entries pass, and one more gives a single error.
  EXPECT_EQ(errors(500), 0);
  EXPECT_EQ(errors(501), 1);
}

TEST_F(PaidCallsTest, AVideoCountsOnceForThePlayerWhoWasOfferedIt) {
  int ann = 0;
  server.Run([&](World& world) { ann = world.Find("ann")->account.userId; });
  Json request = Json::Object({{"appKey", "key"}, {"userId", std::to_string(ann)}});
  // Sends request as it stands at that moment, so the loop below changes it with Set before each
  // call. A body that is no JSON becomes an empty value.
  const auto post = [&](const std::string& path) {
    const auto call = Send("/services/ads/" + path, request.Write());
    Finish(*call);
    return Json::Parse(call->Body()).value_or(Json());
  };
  const auto signedBy = [](const std::string& key, const std::string& id) { return ToBase64(HmacSha256(key, id)); };
  const std::string id = post("offer")["id"].Text(), invented = "0123";
  // The rows add up in one world, so counted is the total after the row and not its increase: the
  // fourth brings it to 1, and the fifth, the same report again, leaves it there.
  const struct {
    std::string id, signature;
    size_t counted;
  } cases[] = {{invented, signedBy(signingKey, invented), 0},
               {"", signedBy(signingKey, ""), 0},
               {id, signedBy("another's key", id), 0},
               {id, signedBy(signingKey, id), 1},
               {id, signedBy(signingKey, id), 1}};
  int type = 0;  // each has a reward of its own
  // The repeat in the fifth row comes with ad_type 5 after 4, so it has to be recognised by its id
  // and not by its type.
  for (const auto& each : cases) {
    request.Set("id", each.id).Set("signature", each.signature);
    request.Set("serverParameters", Json::Object({{"ad_type", std::to_string(++type)}}));
    post("watched");
    server.Run([&](World& world) {
      EXPECT_EQ(world.Find(ann)->All<Varek::Data::Ad::UserAdDataRecord>().size(), each.counted) << type;
    });
  }
}

TEST_F(PaidCallsTest, WhatWasRecordedOfADeletedAccountStaysOldWhenItsKeyComesBack) {
  // Puts the key into the body as well as signing with it, and returns the DATA part of the
  // answer.
  const auto ask = [&](const char* operation) {
    const auto answer = Json::Parse(AskPartner(operation, signingKey, Json::Object({{"signingKey", signingKey}})));
    return (*answer)["DATA"];
  };
  for (const int days : {0, -1}) {  // the clock may have been set back
    EXPECT_TRUE(ask("requestMigrationCode").Has("migration_code"));
    // Kept as a copy, because the calls that follow replace sent.
    const auto recorded = sent;
    Call("/api/user/account_delete");
    // With -1 the new account begins a day before the recorded request, so a later date cannot be
    // what shows the request to be old.
    DeviceClock::Set(DateTime::UtcNow().AddDays(days));
    // The account comes back under the same key, and the server names the number from which
    // requests are counted on.
    lastNumber = ask("payment_initialized")["lastNumber"].Int64();
    sent = recorded;
    EXPECT_THAT(SendAgain("/partner/requestMigrationCode")->Body(), HasSubstr(R"("code":"4")")) << days;
    // The new account does not know the client's session and token; with them the second round can
    // delete it again.
    server.Run([&](World& world) {
      Account& account = world.Find("ann")->account;
      account.sessionId = caller.sessionId.value();
      account.actionToken = caller.actionToken.value();
    });
  }
  // The clock would otherwise stay set for the tests that follow.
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
  // The signature covers address, password and a rising number, for example "user000000001@test
  // own 7", so none of them can be changed without signing anew.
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
  // A rightly signed registration, kept to be sent again once a newer one has replaced it.
  const auto recorded = sent;
  EXPECT_EQ(post("create_user", "a guess", "another's key"), 403);
  EXPECT_EQ(post("sign_in", "own", ""), 200);
  address = "user1@test";  // takes the other's place
  EXPECT_EQ(post("create_user", "new", signingKey), 200);
  sent = recorded;
  // Its number has been used, so it may not bring the first address back; the sign-in below shows
  // that this stays closed.
  EXPECT_EQ(SendAgain("/services/documents/create_user")->Status(), 403);
  address = "user000000001@test";
  EXPECT_EQ(post("sign_in", "own", ""), 403);
}

}  // namespace Standin
