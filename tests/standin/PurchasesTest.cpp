/*
 * Asks the payment functions about a player without purchases, one question after another, and
 * collects each answer in heard.
 */
#include "framework/game_lib/Initializer.h"
#include "partner/Identity.h"
#include "partner/Payment.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace HolvetGameLib;

TEST_F(StandinFixture, WhoeverBoughtNothingHasNothingToWaitFor) {
  Identity::Keep({.uuid = "ann"});
  Korvo::Initializer::Initialize();
  std::vector<std::string> heard;
  const auto fail = [&](int code, const std::string&) { heard.push_back(std::to_string(code)); };
  // Having no open orders is reported through fail, with code 17000.
  Payment::queryUnfinishedOrders([](const auto&) { FAIL(); }, fail);
  EXPECT_TRUE(StepUntil([&] { return heard.size() == 1; }));
  Payment::confirmPurchaseTransaction([&](bool isWaiting) { heard.push_back(isWaiting ? "waiting" : "none"); }, fail);
  // Each wait lets one answer in before the next question, which fixes the order compared at the
  // end.
  EXPECT_TRUE(StepUntil([&] { return heard.size() == 2; }));
  Payment::queryBalance(-1, [&](const Balance& gems) { heard.push_back(std::to_string(gems.getTotal())); }, fail);
  EXPECT_TRUE(StepUntil([&] { return heard.size() == 3; }));
  EXPECT_THAT(heard, testing::ElementsAre("17000", "none", "0"));
}

}  // namespace Standin
