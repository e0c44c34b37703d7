/*
 * Calls the nightmare search API without going through its screens and checks what the answers
 * leave in the device's tables. A call is made with a callback that sets a flag, and the test
 * waits for that flag before it reads a repository or a record. The server's clock and purse are
 * changed directly, so an hour's search or a failing balance query takes no real waiting.
 */
#include <gmock/gmock.h>

#include "game/config/nightmare_search/NightmareSearchDefine.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/nightmare_search/NightmareSearchDataModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/nightmare_search/NightmareSearchApi.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using namespace Model::NightmareSearch;
using namespace Net::Http::NightmareSearch;
using Data::Card::CardDataRecord;

struct NightmareSearchApiTest : PlayFixture {
  // Makes the call with a callback, and waits for that.
  void Await(const auto& call) {
    bool isAnswered = false;
    call([&](const auto&) { isAnswered = true; });
    WaitUntil("the answer", [&] { return isAnswered; });
  }
  // For the stairs, which take an hour.
  void SendOut(const Ptr<Model::Card::CardModel>& card, int nightmareSearchMstId = 1) {
    // Both callbacks set the flag, so a refused start ends the wait as well. Whether the card has
    // left must be read from the tables afterwards.
    bool isAnswered = false;
    NightmareSearchApi::Start(
        nightmareSearchMstId, {card}, [&](const auto&) { isAnswered = true; }, [&](const auto&) { isAnswered = true; });
    WaitUntil("the answer", [&] { return isAnswered; });
  }
  static CardDataRecord Wolf() {
    for (const auto& card : Rdb::Instance().GetDataSync<CardDataRecord>())
      if (card.cardMstId == 302) return card;
    // Without the card in the table the caller gets an empty record.
    return {};
  }
};

TEST_F(NightmareSearchApiTest, TheTablesFollowASearchFromStartToFinish) {
  // Keeps the card as it was before the search; its exp is what the result is measured against.
  CardDataRecord wolf;
  OnServer([&](Player& ann) {
    Standin::SetCleared(ann, {1});
    wolf = *std::ranges::find(Standin::CardsOf(ann), 302, &CardDataRecord::cardMstId);
  });
  Start();
  Rdb::Instance().RegistrationDataAtLocalDB(wolf);
  const auto card = Model::Card::CardModelRepository::GetCardModelItrByCardDataIdList({wolf.cardDataId}).at(0);
  // Search 3 is refused for this card and must leave it at home. The same card can then be sent on
  // search 1.
  SendOut(card, 3);
  EXPECT_FALSE(Wolf().isNightmareSearch);
  SendOut(card);
  EXPECT_TRUE(Wolf().isNightmareSearch);

  Await(NightmareSearchApi::GetNightmareSearchData);
  const auto search = NightmareSearchDataModelRepository::GetAll().at(0);
  EXPECT_EQ(search.Name(), "The Kitchen Stairs");
  EXPECT_EQ((search.EndTime() - search.StartTime()).TotalMinutes(), 60);
  EXPECT_EQ(search.searchingNightmareList.at(0).cardDataId, wolf.cardDataId);
  EXPECT_EQ(UserNightmareSearchDataModelRepository::Get()->maxNightmareSearchNum, 1);

  // Exactly the 60 minutes between start and end that were checked above.
  MoveClock(TimeSpan::FromHours(1));
  Await([](auto callback) { NightmareSearchApi::Finish(1, callback); });
  EXPECT_GT(Wolf().exp, wolf.exp);
  EXPECT_FALSE(Wolf().isNightmareSearch);
  EXPECT_FALSE(UserModelRepository::GetOwn());
  Await(NightmareSearchApi::GetNightmareSearchData);
  EXPECT_THAT(NightmareSearchDataModelRepository::GetAll(), testing::IsEmpty());
}

TEST_F(NightmareSearchApiTest, ASlotIsBoughtWithOrWithoutTheNewBalance) {
  OnServer([](Player& ann) { ChangeGems(ann, 250, "Gift"); });
  Start();
  const auto buy = [](auto callback) { NightmareSearchApi::ExpandMaxNightmareSearchNum(callback); };
  Await(buy);
  EXPECT_EQ(UserModel::Coin(), 150);
  // The second purchase is answered while the balance can't be queried. All that counts is that
  // the callback still comes.
  server.faults.Add({.path = "/partner/queryBalance", .httpStatus = 500});
  Await(buy);
}

TEST_F(NightmareSearchApiTest, TheTimeThatIsLeft) {
  using Define = Config::NightmareSearchDefine;
  Start();
  // 3725 seconds are 3600 + 2 * 60 + 5, so 1:02:05. With true as the first argument the same
  // seconds give a coloured zero.
  EXPECT_EQ(Define::getRemainingTimeText(false, 3725), "1:02:05 left");
  EXPECT_EQ(Define::getRemainingTimeText(true, 3725), "<color=#B42F00>0:00:00 left</color>");
}

}  // namespace
}  // namespace Play
