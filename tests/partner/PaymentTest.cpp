/*
 * Runs the payment calls against a host that gives prepared answers, and checks what reaches the
 * callbacks. A test lists the answers, points Payment at the host with initialize, makes its calls
 * and then steps frames until the callbacks have come. Success and failure are written into the
 * same list where their order matters. The last tests build the payment objects straight from
 * JSON, without any host.
 */
#include <gmock/gmock.h>

#include "engine/core/Frame.h"
#include "partner/Payment.h"
#include "tests/support/Frames.h"
#include "tests/support/TextHost.h"

namespace HolvetGameLib {
namespace {

using testing::ElementsAre;

class PaymentTest : public testing::Test {
 protected:
  // What the calls for a player's number hear when the service answers so, one after another.
  std::vector<std::string> Ask(const std::vector<std::string>& answers) {
    std::vector<std::string> responses, heard;
    for (const auto& answer : answers) responses.push_back("HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n" + answer);
    TextHost host(responses);
    // The address loses its last character here, while other tests hand it over whole, so both
    // forms must lead to the host.
    host.url.pop_back();
    Payment::initialize("app", "secret", {{"serverUrl", host.url}});
    // All calls are under way before the first answer is heard, which is what puts their order to
    // the test.
    for (size_t i = 0; i < answers.size(); i++)
      Payment::queryXuid([&](const Xuid& answer) { heard.push_back(answer.getXuid()); },
                         [&](int code, const std::string&) { heard.push_back(std::to_string(code)); });
    // No callback may come from within the call itself, only in a later frame.
    EXPECT_TRUE(heard.empty());
    // The callbacks refer to the local list, so all of them must have come before this method
    // returns it.
    StepUntil([&] { return heard.size() >= answers.size(); });
    return heard;
  }
};

TEST_F(PaymentTest, CallsOfOneNameGetTheirAnswersInOrderAndOnce) {
  // A success is heard as the player's number and a failure as its code, so the second call gives
  // "14" between "1" and "3".
  EXPECT_THAT(Ask({R"({"RESULT":"SUCCESS","DATA":{"x_uid":"1"}})",
                   R"({"RESULT":"FAILED","DATA":{"code":"14","description":"no"}})",
                   R"({"RESULT":"SUCCESS","DATA":{"x_uid":"3"}})"}),
              ElementsAre("1", "14", "3"));
}

TEST_F(PaymentTest, AnswersThatCantBeReadAreFailures) {
  // In turn: nothing, no JSON, no result, a success without data, a failure without data, an
  // unknown result, and a code that isn't a number. All end in the same code, 90001.
  EXPECT_THAT(Ask({"", "<html>", R"({"DATA":{"x_uid":"1"}})", R"({"RESULT":"SUCCESS"})", R"({"RESULT":"FAILED"})",
                   R"({"RESULT":"CANCEL","DATA":{}})", R"({"RESULT":"FAILED","DATA":{"code":"soon"}})"}),
              testing::AllOf(testing::SizeIs(7), testing::Each("90001")));
}

// The shop once lacked what came behind such a product, and nobody was told.
TEST_F(PaymentTest, AnElementThatCantBeReadFailsTheWholeList) {
  // One text serves all four calls, as each looks only at its own list. Three lists begin with an
  // object, so a reader that stopped at the bad element would report a shortened list as a
  // success.
  const std::string text = R"({"RESULT":"SUCCESS","DATA":{"products":[{"price":1},"?"],"tickets":[{},7],"has_next":true,
                               "transactions":[{},null],"orders":["?"]}})";
  TextHost host(std::vector(4, "HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n" + text));
  Payment::initialize("app", "secret", {{"serverUrl", host.url}});
  std::vector<int> codes;
  const auto fail = [&](int code, const std::string&) { codes.push_back(code); };
  const auto succeed = [](const auto&) { ADD_FAILURE(); };
  Payment::queryProductList(succeed, fail);
  Payment::queryTicketStatus(succeed, fail);
  Payment::queryTransactionHistory(0, 9, succeed, fail);
  Payment::queryUnfinishedOrders(succeed, fail);
  StepUntil([&] { return codes.size() == 4; });
  EXPECT_THAT(codes, testing::Each(90001));
}

TEST_F(PaymentTest, AListWithoutAnObjectIsEmpty) {
  TextHost host(
      {"HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n"
       R"({"RESULT":"SUCCESS","DATA":[]})"});
  Payment::initialize("app", "secret", {{"serverUrl", host.url}});
  // Stays empty until the answer comes, which tells no answer apart from an answer without
  // tickets.
  std::optional<size_t> count;
  Payment::queryTicketStatus([&](const auto& tickets) { count = tickets.size(); },
                             [](int code, const std::string&) { ADD_FAILURE() << code; });
  StepUntil([&] { return count.has_value(); });
  EXPECT_EQ(count, 0u);
}

// These five once called the callback that wasn't there.
TEST_F(PaymentTest, ASuccessMayGoUnheard) {
  const std::string success = R"({"RESULT":"SUCCESS","DATA":{}})";
  // Five calls are made twice, once without and once with a callback for success.
  TextHost host(std::vector(10, "HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n" + success));
  Payment::initialize("app", "secret", {{"serverUrl", host.url}});
  // The callbacks take different types of answers, so the parameter is generic and fits both
  // nullptr and a lambda.
  const auto ask = [](const auto& onSuccess) {
    Payment::requestMigrationCode(0, onSuccess, {});
    Payment::requestMigration3rdPartyUserAccount(onSuccess, {});
    Payment::clearMigration3rdPartyUserAccount(1, "ann", "token", onSuccess, {});
    Payment::confirmPurchaseTransaction(onSuccess, {});
    Payment::queryUnfinishedOrders(onSuccess, {});
  };
  int heard = 0;
  ask(nullptr);
  ask([&](const auto&) { heard++; });
  // Only the second round counts. The answers to the first must pass without a callback and
  // without holding up those behind them.
  StepUntil([&] { return heard == 5; });
  EXPECT_EQ(heard, 5);
}

Json Parsed(std::string_view text) { return Json::Parse(text).value(); }

TEST(PaymentObjects, AProductFillsInWhatTheStoreLeavesOut) {
  // A price without a currency is taken as yen, and one with a currency code gets that code in
  // front.
  EXPECT_EQ(Product(Parsed(R"({"price":120})")).getFormattedPrice(), "¥120");
  EXPECT_EQ(Product(Parsed(R"({"price":"0.99","currency_code":"USD"})")).getFormattedPrice(), "USD 0.99");
  EXPECT_EQ(Product().getFormattedPrice(), "");

  const Product monthly(Parsed(R"({"subscription_label":"club","term_unit":"M","free_term_unit":"2"})"));
  // The label alone makes it a subscription, as no product type is given.
  EXPECT_EQ(monthly.getProductType(), Product::PRODUCT_TYPE_SUBSCRIPTION);
  EXPECT_EQ(monthly.getSubscriptionTermUnit(), Product::SUBSCRIPTION_PERIOD_UNIT_MONTH);
  // A unit may come as a letter or as a number in text: "M" is a month and "2" a week.
  EXPECT_EQ(monthly.getSubscriptionFreeTermUnit(), Product::SUBSCRIPTION_PERIOD_UNIT_WEEK);
  // A type that is given wins over the label, even when it is 0.
  EXPECT_EQ(Product(Parsed(R"({"subscription_label":"club","product_type":0})")).getProductType(), 0);
}

TEST(PaymentObjects, WhatLacksARequiredValueCantBeMade) {
  EXPECT_THROW(TransactionHistory(Parsed(R"({"has_next":"true"})")), std::invalid_argument);
  // The second result lacks the order that the first has, and one such element makes the whole
  // list throw.
  const PluginObjectBase answer(Parsed(R"({"results":[{"order":{},"success":true},{"success":true}]})"));
  EXPECT_THROW(answer.readList<RestoreResult>("results"), std::invalid_argument);
}

}  // namespace
}  // namespace HolvetGameLib
