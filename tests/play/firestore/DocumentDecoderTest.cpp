/*
 * Checks how FirestoreAgent::FillTypeMap turns a stored document into records, maps and lists.
 * Each case puts one stored value into an otherwise empty document and compares the decoded
 * record, written as JSON, with a default record in which that field alone is replaced. A value
 * that spoiled a neighbouring field would therefore show up as well.
 */
#include <gmock/gmock.h>

#include "engine/data/RecordJson.h"
#include "game/net/firestore/FirestoreAgent.h"

namespace Varek {
namespace {

struct Member {
  int id{};
  RECORD(Member, id)
};

struct Battle {
  // Defaults such as 7 and "?" differ from zero and empty, so a field that was left alone can be
  // told from one that was cleared.
  int count = 7;
  uint8_t small{};
  double rate{};
  bool isOver{};
  std::string name = "?";
  DateTime time;
  std::vector<int> points{7};
  std::map<int, std::string> words;
  std::optional<Member> leader;
  std::vector<std::optional<Member>> members;

  RECORD(Battle, count, small, rate, isOver, name, time, points, words, leader, members)
};

TEST(DocumentDecoder, ConvertsWhatItCanAndABadValueSpoilsOnlyItsField) {
  // Halves go to the even neighbour: 2.5 gives 2 and 3.5 gives 4. 2147483648 is one too many for
  // an int, so count keeps its 7. Null leaves count alone but empties name. "1" and "01" are the
  // same int key, which costs the whole map, while a bad list member costs its id or becomes null.
  const struct {
    const char *field, *stored, *decoded;
  } cases[] = {{"count", "2.5", "2"},
               {"count", "3.5", "4"},
               {"count", R"("-12")", "-12"},
               {"count", "true", "1"},
               {"count", "2147483648", "7"},
               {"count", "1e300", "7"},
               {"count", R"("many")", "7"},
               {"count", "null", "7"},
               {"small", "-1", "0"},
               {"rate", R"("0.25")", "0.25"},
               {"isOver", R"("TRUE")", "true"},
               {"isOver", "0.1", "true"},
               {"isOver", R"("1")", "false"},
               {"name", "1.5", R"("1.5")"},
               {"name", "false", R"("False")"},
               {"name", "null", R"("")"},
               {"time", R"("2026/12/26 21:00:05")", R"("2026-12-26 21:00:05")"},
               {"points", R"({"b": 2, "a": "1"})", "[2,1]"},
               {"points", R"([1, "two"])", "[7]"},
               {"points", "5", "[7]"},
               {"words", R"({"1": "hi", "2": "salut"})", R"({"1":"hi","2":"salut"})"},
               {"words", R"(["hi", "salut"])", R"({"0":"hi","1":"salut"})"},
               {"words", R"({"1": "hi", "01": "salut"})", "{}"},
               {"leader", R"("Ann")", "null"},
               {"members", R"([{"id": "x"}, 5, {"id": 3}])", R"([{"id":0},null,{"id":3}])"}};
  for (const auto& [field, stored, decoded] : cases) {
    // The unknown field has no counterpart in Battle and must not disturb the rest.
    const Json document = Json::Object({{field, Json::Parse(stored).value()}, {"unknown", 1}});
    Json expected = ToJson(Battle());
    expected.Set(field, Json::Parse(decoded).value());
    EXPECT_EQ(ToJson(FirestoreAgent::FillTypeMap<Battle>(document)).Write(), expected.Write()) << field << stored;
  }
}

TEST(DocumentDecoder, ACollectionFillsAMapByIdsAndARecordByNames) {
  // The 1 under key 5 is no object, yet the key stays, with a default Member.
  const auto byId = FirestoreAgent::FillTypeMap<std::map<int, Member>>(*Json::Parse(R"({"4": {"id": 40}, "5": 1})"));
  EXPECT_THAT(byId,
              testing::ElementsAre(testing::Pair(4, testing::FieldsAre(40)), testing::Pair(5, testing::FieldsAre(0))));
  const auto battle = FirestoreAgent::FillTypeMap<Battle>(
      *Json::Parse(R"({"count": {}, "leader": {"id": 1}, "members": {"x": {"id": 2}}})"));
  // An object can't become a number, so count keeps its 7, whereas members takes the object's
  // values as its list.
  EXPECT_EQ(std::tuple(battle.count, battle.leader->id, battle.members.at(0)->id), std::tuple(7, 1, 2));
}

}  // namespace
}  // namespace Varek
