/*
 * Drives the store that keeps one value a class in Preferences, from SetValue through
 * SerializeUtil to a text, and back through GetValue or GetDataSync. A value's key is its full
 * class name, so tests plant texts under that key to imitate what was stored before. GetDataSync
 * gives nothing for a missing value and throws on a damaged one, while GetValue gives a fresh
 * value in both cases. The tests share one Kvs, and the first needs it to hold no SortValue.
 */
#include <gtest/gtest.h>

#include "common/data/Kvs.h"
#include "common/data/StoredValueBase.h"
#include "engine/device/Preferences.h"
#include "tests/support/ExpectCaught.h"
#include "tests/support/Wall.h"

namespace Sample::Data {

using namespace LuskoCommon;

// Descending is -3 and not its position 1, so storing positions instead of values would not pass.
ENUM(Order, Ascending, Descending = -3)

struct Filter {
  std::string label;
  std::vector<Filter> inner;
  RECORD(Filter, label, inner)
};
struct SortValue : StoredValueBase {
  Order order{};
  double rate = 0.5;
  std::optional<std::string> word;
  std::optional<List<int>> chosen;
  std::map<std::string, std::vector<int64_t>> perPage;
  std::map<int, bool> seen;
  Filter filter;
  DateTime time;
  RECORD(SortValue, order, rate, word, chosen, perPage, seen, filter, time)
};
struct CountValue : StoredValueBase {
  int count{};
  RECORD(CountValue, count)
};
struct Settings {
  std::optional<SortValue> sort;
  std::vector<CountValue> counts;
  RECORD(Settings, sort, counts)
};
struct Hidden {
  List<CountValue> counts;
  RECORD(Hidden, counts)
};

// Fills the fields with edge cases: empty texts and lists, a letter outside ASCII, the ends of the
// integer ranges and filters nested three deep below the outer one. The smallest int is written as
// a difference because 2147483648 does not fit an int.
static SortValue Full() {
  SortValue value;
  value.order = Order::Descending;
  value.rate = -1e300;
  value.word = "";
  value.chosen = {1, -2147483647 - 1};
  value.perPage = {{"", {}}, {"猫", {INT64_MIN, INT64_MAX}}};
  value.seen = {{-7, true}};
  value.filter = {"a", {{"b"}, {"c", {{"d"}}}}};
  value.time = DateTime(2023, 11, 15, 12, 0, 0, 5, DateTime::Kind::Utc);
  return value;
}

TEST(Kvs, KeepsOneValueAClassWithAllThatItHolds) {
  EXPECT_EQ(Kvs::Instance().GetDataSync<SortValue>(), std::nullopt);
  EXPECT_EQ(StoredValueBase::GetValue<SortValue>().rate, 0.5);

  // Settings is no stored value itself; SetValue looks through its fields and stores those it
  // finds. Of the two counts 1 and 2 the last one stays, as there is one place a class.
  StoredValueBase::SetValue(Settings{Full(), {{{}, 1}, {{}, 2}}});
  // A List is not searched, unlike a vector: the 3 in it is not stored, and the count below is
  // still 2.
  StoredValueBase::SetValue(Hidden{{{{}, 3}}});
  const auto value = StoredValueBase::GetValue<SortValue>();
  EXPECT_EQ(value.order, Order::Descending);
  EXPECT_EQ(value.rate, -1e300);
  EXPECT_EQ(value.word, "");
  EXPECT_EQ(value.chosen, Full().chosen);
  EXPECT_EQ(value.perPage, Full().perPage);
  EXPECT_EQ(value.seen, Full().seen);
  EXPECT_EQ(value.filter.inner[1].inner[0].label, "d");
  EXPECT_EQ(value.time.ToBinary(), Full().time.ToBinary());
  EXPECT_EQ(StoredValueBase::GetValue<CountValue>().count, 2);
  EXPECT_TRUE(Preferences::Has("Sample.Data.CountValue"));

  Kvs::Instance().Delete<CountValue>();
  EXPECT_FALSE(Kvs::Instance().GetDataSync<CountValue>());
  // Neither a record that is no StoredValueBase nor an empty optional can be stored directly.
  EXPECT_THROW(Kvs::Instance().SetData(Filter()), std::invalid_argument);
  EXPECT_THROW(Kvs::Instance().SetData(std::optional<CountValue>()), std::invalid_argument);
}

// These three were put together by hand, from the format's description.
static constexpr const char* CountText =
    "AAEAAAD/////"
    "AQAAAAAAAAAMAgAAADxWYXJlaywgVmVyc2lvbj0wLjAuMC4wLCBDdWx0dXJlPW5ldXRyYWwsIFB1YmxpY0tleVRva2VuPW51bGwFAQAAABZTYW1wbG"
    "UuRGF0YS5Db3VudFZhbHVlAQAAAAVjb3VudAAIAgAAANT+//8L";
// With a field that is gone, a rate that was a whole number, an enumeration as a class, a string that is used twice, a
// run of nulls, and a list with room to spare.
static constexpr const char* EarlierText =
    "AAEAAAD/////"
    "AQAAAAAAAAAMAgAAADxWYXJlaywgVmVyc2lvbj0wLjAuMC4wLCBDdWx0dXJlPW5ldXRyYWwsIFB1YmxpY0tleVRva2VuPW51bGwFAQAAABVTYW1wbG"
    "UuRGF0YS5Tb3J0VmFsdWUFAAAABGdvbmUFb3JkZXIEcmF0ZQR3b3JkBmNob3NlbgYEAAEDEVNhbXBsZS5EYXRhLk9yZGVyAgAAAAgETGlzdAIAAAAJ"
    "AwAAAAX8////EVNhbXBsZS5EYXRhLk9yZGVyAQAAAAd2YWx1ZV9fAAgCAAAA/f///"
    "wcAAAAJBgAAAAkFAAAAEQMAAAAEAAAABgYAAAAFdHdpY2UNAwQFAAAABExpc3QDAAAABl9pdGVtcwVfc2l6ZQhfdmVyc2lvbgcAAAgICAkHAAAAAgA"
    "AAAIAAAAPBwAAAAQAAAAIBAAAAAUAAAAAAAAAAAAAAAs=";
// A filter that holds itself twice.
static constexpr const char* CircleText =
    "AAEAAAD/////"
    "AQAAAAAAAAAMAgAAADxWYXJlaywgVmVyc2lvbj0wLjAuMC4wLCBDdWx0dXJlPW5ldXRyYWwsIFB1YmxpY0tleVRva2VuPW51bGwFAQAAABJTYW1wbG"
    "UuRGF0YS5GaWx0ZXIBAAAABWlubmVyAgIAAAAQAwAAAAIAAAAJAQAAAAkBAAAACw==";

TEST(Kvs, WritesThePublishedFormat) { EXPECT_EQ(SerializeUtil::SerializeObject(CountValue{{}, -300}), CountText); }

TEST(Kvs, ReadsWhatAnEarlierVersionStored) {
  Preferences::SetText("Sample.Data.SortValue", EarlierText);
  const auto value = StoredValueBase::GetValue<SortValue>();
  EXPECT_EQ(value.order, Order::Descending);
  // The whole number in the text is not converted; the field keeps its default.
  EXPECT_EQ(value.rate, 0.5);
  EXPECT_EQ(value.word, "twice");
  EXPECT_EQ(value.chosen, (List<int>{4, 5}));

  Preferences::SetText("Sample.Data.CountValue", "ARZTYW1wbGUu");  // in the first encoding
  // A text in the first encoding counts as no value and does not throw, unlike the damaged ones in
  // the next test.
  EXPECT_FALSE(Kvs::Instance().GetDataSync<CountValue>());
}

TEST(Kvs, DamagedValuesAreRefusedAndGiveWayToFreshOnes) {
  ExpectCaught("The stored object is damaged");
  for (const char* text : {"AA", "!!!!", "AA==", "Sample"}) {
    Preferences::SetText("Sample.Data.CountValue", text);
    EXPECT_THROW(Kvs::Instance().GetDataSync<CountValue>(), std::exception) << text;
    EXPECT_EQ(StoredValueBase::GetValue<CountValue>().count, 0);
  }
  // The text is sound but names another class.
  EXPECT_THROW(SerializeUtil::DeserializeObject<SortValue>(CountText), std::exception);
  // Filters are held by value, so one that holds itself would have no end.
  EXPECT_THROW(SerializeUtil::DeserializeObject<Filter>(CircleText), std::exception);

  const std::string whole = SerializeUtil::SerializeObject(Full());
  int refused = 0;
  for (size_t place = 0; place < whole.size(); ++place) {
    // A changed letter may be the same as before or alter just a number, so not every change is
    // refused. What counts is that reading either succeeds or throws a std::exception.
    for (const char letter : {'A', '/', 'g'}) {
      std::string damaged = whole;
      damaged[place] = letter;
      try {
        SerializeUtil::DeserializeObject<SortValue>(damaged);
      } catch (const std::exception&) {
        ++refused;
      }
    }
    // A cut at a multiple of four leaves valid base64, so it is the missing content that has to be
    // noticed.
    if (place % 4 == 0)
      EXPECT_THROW(SerializeUtil::DeserializeObject<SortValue>(whole.substr(0, place)), std::exception);
  }
  EXPECT_GT(refused, 100);
}

TEST(Kvs, KilledWhileWritingLeavesTheOldValueOrTheNewOne) {
  const auto stored = [] { return StoredValueBase::GetValue<CountValue>().count; };
  StoredValueBase::SetValue(CountValue{{}, 1});
  Preferences::Save();
  for (int run = 0; run < 15; ++run) {
    const int before = stored();
    // The first argument grows from 0 to 9800 over the runs, to hit different moments of the
    // writing.
    KillWhileWriting(run * 700, [&](int count) {
      StoredValueBase::SetValue(CountValue{{}, before + count});
      Preferences::Save();
    });
    Preferences::Reload();
    // A damaged value would read as 0 and fail here, since before is at least 1. The value must
    // also have grown, so at least one write of each run has to survive the kill.
    EXPECT_GT(stored(), before);
  }
}

}  // namespace Sample::Data
