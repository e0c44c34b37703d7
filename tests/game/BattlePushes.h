#pragma once
#include <fmt/core.h>
#include <gtest/gtest.h>

#include "engine/data/Text.h"
#include "game/net/common/BattleRelay.h"

namespace Varek {

// A stream written by hand, so that it proves the order: most fields hold their place in their record. Tokens is the
// derived class, which knows the records.
template <class Tokens>
struct PushTokens : PackWriter {
  PushTokens() { Array(0); }
  Tokens& operator()(std::initializer_list<int> numbers) {
    for (const int number : numbers) Unsigned(number);
    return static_cast<Tokens&>(*this);
  }
  Tokens& operator()(const char* text) {
    Text(text);
    return static_cast<Tokens&>(*this);
  }
  Tokens& Run(int first, int last) {
    for (int number = first; number <= last; number++) Unsigned(number);
    return static_cast<Tokens&>(*this);
  }

  std::string AsEvent() const {
    return Json::Object({{"payload", Net::Common::BattleRelay::ToPayload(bytes)}}).Write();
  }
};

// Each named field holds its place; "-" is one that holds something else.
inline void SeePlaces(const Json& record, const std::string& order) {
  int place = 0;
  for (const auto& field : Split(order, " ")) {
    place++;
    if (field == "-") continue;
    const auto number = std::to_string(place), time = fmt::format(R"("1970-01-01 09:00:{:02}")", place);
    EXPECT_EQ(record[field].Write(), field.ends_with("Time") ? time : number) << field;
  }
}

}  // namespace Varek
