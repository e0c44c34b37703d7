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

// A value for each field, and no two numbers alike.
inline Json Filled(const ValueType& type, int& number) {
  number++;
  switch (type.kind) {
    case Kind::Record: {
      Json record;
      for (const Field& field : *type.record) record.Set(field.Name(), Filled(*field.type, number));
      return record;
    }
    case Kind::Array: return Json::Array({Filled(*type.element, number)});
    case Kind::DateTime: return fmt::format("2027-01-01 12:{:02}:00", number);
    case Kind::Text: return std::to_string(number);
    case Kind::Bool: return true;
    default: return number;
  }
}

template <class Record>
Record Filled() {
  Record record;
  int number = 0;
  std::string error;
  EXPECT_TRUE(FromJson(Filled(valueType<Record>, number), record, error)) << error;
  return record;
}

template <class Push>
Push SentWithAllContents(const Push& push) {
  const auto isOn = [](std::string_view) { return true; };
  return Net::Common::BattleRelay::Decode<Push>(Net::Common::BattleRelay::Encode(push, isOn), isOn).value();
}

// The stored record takes each field of a situation's entry that it has by the same name.
template <class Stored, class Entry>
void SeeNoFieldLost(const Entry& sent, const Entry& arrived) {
  Stored record;
  record.LoadSituation(sent);
  const Json told = ToJson(sent), read = ToJson(arrived), stored = ToJson(record);
  for (const auto& [name, value] : told.Members()) {
    EXPECT_EQ(read[name].Write(), value.Write()) << name << " is missing in InWireOrder";
    if (stored.Has(name) && name != "userId" && name != "guildDataId")  // by which the record is found
      EXPECT_EQ(stored[name].Write(), value.Write()) << name << " is missing in LoadSituation";
  }
}

}  // namespace Varek
