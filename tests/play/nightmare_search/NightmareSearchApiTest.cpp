#include <gmock/gmock.h>

#include "game/config/NightmareSearchDefine.h"
#include "game/model/card/CardModel.h"
#include "game/model/nightmare_search/NightmareSearchDataModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/nightmare_search/NightmareSearchApi.h"
#include "standin/Handler.h"
#include "standin/Purse.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using namespace Model::NightmareSearch;
using namespace Net::Http::NightmareSearch;
using Data::Card::CardDataRecord;
using Standin::Handler;

const Handler start("/api/nightmare_search/start", [](const NightmareSearchStartReq& request, Player& player) {
  if (request.nightmareSearchMstId == 0) return NightmareSearchStartRes{false};
  NightmareSearchDataRecord search{.nightmareSearchDataId = 1,
                                   .nightmareSearchMstId = request.nightmareSearchMstId,
                                   .endTime = DateTime(2026, 12, 26, 13)};
  for (const int id : request.cardDataIdList) search.searchingNightmareList.push_back({.cardDataId = id});
  player.All<NightmareSearchDataRecord>().push_back(search);
  return NightmareSearchStartRes{true};
});
const Handler finish("/api/nightmare_search/finish", [](const FinishNightmareSearchReq&, Player& player) {
  player.All<NightmareSearchDataRecord>().clear();
  return FinishNightmareSearchRes{.success = true, .cardDataList = {{.cardDataId = 7, .level = 2}}};
});
const Handler expand("/api/nightmare_search/expand_max_nightmare_search_num", [](const BriscEmptyReq&, Player& player) {
  ChangeGems(player, -100, "A slot");
  return ExpandMaxNightmareSearchNumRes{true};
});

struct NightmareSearchApiTest : PlayFixture {
  // Makes the call with a callback, and waits for that.
  void Await(const auto& call) {
    bool isAnswered = false;
    call([&](const auto&) { isAnswered = true; });
    WaitUntil("the answer", [&] { return isAnswered; });
  }
  void SendOut(const CardDataRecord& card, int nightmareSearchMstId = 2) {
    const auto model = MakePtr<Model::Card::CardModel>(Model::Card::CardDataModel(card), Model::Card::CardMstModel());
    Await([&](auto callback) { NightmareSearchApi::Start(nightmareSearchMstId, {model}, callback); });
  }
  void Finish() {
    Await([](auto callback) { NightmareSearchApi::Finish(1, callback); });
  }
  static auto Cards() { return Rdb::Instance().GetDataSync<CardDataRecord>(); }
};

TEST_F(NightmareSearchApiTest, TheTablesFollowASearchFromStartToFinish) {
  Start();
  Rdb::Instance().DeleteAll(RecordTypeOf<CardDataRecord>());
  Rdb::Instance().RegistrationDataAtLocalDB(CardDataRecord{.cardDataId = 7, .level = 1});
  SendOut(Cards()[0], 0);
  EXPECT_FALSE(Cards()[0].isNightmareSearch);
  SendOut(Cards()[0]);
  EXPECT_TRUE(Cards()[0].isNightmareSearch);

  Await(NightmareSearchApi::GetNightmareSearchData);
  const auto search = NightmareSearchDataModelRepository::GetAll().at(0);
  EXPECT_EQ(search.Name(), "The East Wing");
  EXPECT_EQ(search.EndTime(), DateTime(2026, 12, 26, 4));  // the device is on UTC
  EXPECT_EQ(search.searchingNightmareList.at(0).cardDataId, 7);
  EXPECT_EQ(UserNightmareSearchDataModelRepository::Get()->maxNightmareSearchNum, 1);

  Finish();
  EXPECT_EQ(Cards()[0].level, 2);
  EXPECT_FALSE(UserModelRepository::GetOwn());
  Await(NightmareSearchApi::GetNightmareSearchData);
  EXPECT_THAT(NightmareSearchDataModelRepository::GetAll(), testing::IsEmpty());
}

TEST_F(NightmareSearchApiTest, ItsCardsDontPassForAllThatThePlayerHas) {
  Start();
  Rdb::Instance().DeleteAll(RecordTypeOf<CardDataRecord>());
  SendOut({.cardDataId = 7});
  Finish();
  EXPECT_TRUE(Cards().empty());
}

TEST_F(NightmareSearchApiTest, ASlotIsBoughtWithOrWithoutTheNewBalance) {
  OnServer([](Player& ann) { ChangeGems(ann, 250, "Gift"); });
  Start();
  const auto buy = [](auto callback) { NightmareSearchApi::ExpandMaxNightmareSearchNum(callback); };
  Await(buy);
  EXPECT_EQ(UserModel::Coin(), 150);
  server.faults.Add({.path = "/partner/queryBalance", .httpStatus = 500});
  Await(buy);
}

TEST_F(NightmareSearchApiTest, TheTimeThatIsLeft) {
  using Define = Config::NightmareSearchDefine;
  Start();
  EXPECT_EQ(Define::getRemainingTimeText(false, 3725), "1:02:05 left");
  EXPECT_EQ(Define::getRemainingTimeText(true, 3725), "<color=#B42F00>0:00:00 left</color>");
}

}  // namespace
}  // namespace Play
