/*
 * Asks a repository for all of its models twice, first while the server refuses every character
 * request, then with a row in the local database. A coroutine notes what happens in one shared
 * list, so the order of its words is the result.
 */
#include "game/model/battle_character_multiple/BattleCharacterMultipleModel.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;

class BattleCharacterMultipleTest : public StandinFixture {};

static Routine FetchAll(std::vector<std::string>& happened) {
  const auto all = co_await BattleCharacterMultipleModelRepository::GetAllFromCacheOrDownload(
      [&](const auto&) { happened.push_back("error"); });
  happened.push_back(all ? "models" : "none");
}

TEST_F(BattleCharacterMultipleTest, TheWaitEndsAfterARefusalAndNobodyIsAskedWhileRowsAreThere) {
  LogIn();
  server.faults.Add({.path = "/api/character/*", .times = Fault::Always, .errorCode = 10'001});
  std::vector<std::string> happened;
  KorvoCoroutine::Process(FetchAll(happened));
  ASSERT_TRUE(StepUntil([&] { return happened.size() == 2; }));

  Rdb::Instance().RegistrationDataAtLocalDB(Model::BattleCharacterMultiple::BattleCharacterMultipleDataModel());
  // The refusal still stands and nothing is stepped here, so the models have to be there when
  // Process() returns, without a request.
  KorvoCoroutine::Process(FetchAll(happened));
  EXPECT_THAT(happened, testing::ElementsAre("error", "none", "models"));
}

}  // namespace Standin
