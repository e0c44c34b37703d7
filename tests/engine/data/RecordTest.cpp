#include <gtest/gtest.h>

#include "engine/data/Record.h"

namespace Sample::Data {

using Engine::DateTime;

ENUM(Colour, None, Red = 10, Green, Blue = (1 << 5))

struct RowBase {
  RECORD(RowBase)
};
struct TextRow : RowBase {
  int textId{};
  bool isDeleted{};
  RECORD(TextRow, textId, isDeleted)
};
// Its own first field stands in the padding of the base.
struct NameRow : TextRow {
  bool isNew{};
  std::optional<std::string> name;
  Colour colour{};
  std::vector<TextRow> rows;
  std::map<int, DateTime> seen;
  RECORD(NameRow, isNew, name, colour, rows, seen)
  PRIMARY_KEY(textId)
};
template <class T>
struct Envelope : TextRow {
  T payload;
  RECORD(Envelope, payload)
};
struct Outer {
  NESTED_ENUM(Mode, Slow, Fast)
  struct Inner {
    Mode mode{};
    RECORD(Outer::Inner, mode)
  };
};

using Engine::RecordTypeOf;

TEST(Record, ListsItsOwnFieldsBeforeThoseOfItsBases) {
  std::string names;
  for (auto& field : RecordTypeOf<Envelope<NameRow>>()) names.append(field.Name()) += ' ';
  for (auto& field : RecordTypeOf<NameRow>()) names.append(field.Name()) += ' ';
  EXPECT_EQ(names, "payload textId isDeleted isNew name colour rows seen textId isDeleted ");
  EXPECT_TRUE(RecordTypeOf<NameRow>().DerivesFrom(RecordTypeOf<RowBase>()));
  EXPECT_FALSE(RecordTypeOf<TextRow>().DerivesFrom(RecordTypeOf<NameRow>()));
  EXPECT_EQ(RecordTypeOf<NameRow>().PrimaryKey()->Name(), "textId");
  EXPECT_EQ(RecordTypeOf<TextRow>().PrimaryKey(), nullptr);
}

TEST(Record, IsFoundByItsFullName) {
  EXPECT_EQ(RecordTypeOf<Outer::Inner>().FullName(), "Sample.Data.Outer+Inner");
  EXPECT_EQ(RecordTypeOf<Outer::Inner>().Namespace(), "Sample.Data");
  EXPECT_EQ(RecordTypeOf<Envelope<int>>().Name(), "Envelope");
  EXPECT_EQ(Engine::Records::Find("Sample.Data.NameRow"), &RecordTypeOf<NameRow>());
  EXPECT_EQ(Engine::Records::Find("Sample.Data.Name"), nullptr);
  auto all = Engine::Records::InNamespace("Sample");
  EXPECT_NE(std::find(all.begin(), all.end(), &RecordTypeOf<TextRow>()), all.end());
  EXPECT_TRUE(Engine::Records::InNamespace("Sample.Dat").empty());
}

TEST(Record, EnumerationsKnowTheirMembers) {
  EXPECT_EQ(Engine::NameOf(Colour::Green), "Green");
  EXPECT_EQ(Engine::NameOf(Colour::Blue), "Blue");
  EXPECT_EQ(Engine::NameOf(Colour(3)), "");
  EXPECT_EQ(Engine::ValueOf<Colour>("Red"), Colour::Red);
  EXPECT_EQ(Engine::ValueOf<Outer::Mode>("Fast"), Outer::Mode::Fast);
  EXPECT_EQ(Engine::ValueOf<Colour>("red"), std::nullopt);
}

}  // namespace Sample::Data
