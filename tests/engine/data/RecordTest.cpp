/*
 * Checks the run-time descriptions that the macros inside the structs attach to them. RecordTypeOf
 * hands out such a description, and the tests first read it by order, name, namespace and key,
 * then use it to resize and copy objects through untyped pointers. The structs form a small family
 * of harder cases: a base without fields, a template, nested types and containers of records.
 */
#include <gtest/gtest.h>

#include "engine/data/Record.h"

namespace Sample::Data {

using Engine::DateTime;

// Green follows Red as 11 and Blue is 32, so values are not positions in the list; 3 lies in a gap
// and has no name.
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
  // Envelope derives from TextRow, so its list is payload, textId, isDeleted. The NameRow inside
  // it counts as the single field payload and is not unfolded.
  for (auto& field : RecordTypeOf<Envelope<NameRow>>()) names.append(field.Name()) += ' ';
  for (auto& field : RecordTypeOf<NameRow>()) names.append(field.Name()) += ' ';
  EXPECT_EQ(names, "payload textId isDeleted isNew name colour rows seen textId isDeleted ");
  EXPECT_TRUE(RecordTypeOf<NameRow>().DerivesFrom(RecordTypeOf<RowBase>()));
  EXPECT_FALSE(RecordTypeOf<TextRow>().DerivesFrom(RecordTypeOf<NameRow>()));
  // The key is declared in NameRow but is a field of its base, and the base itself gets no key
  // from that.
  EXPECT_EQ(RecordTypeOf<NameRow>().PrimaryKey()->Name(), "textId");
  EXPECT_EQ(RecordTypeOf<TextRow>().PrimaryKey(), nullptr);
}

TEST(Record, IsFoundByItsFullName) {
  // A dot parts namespaces, a plus parts a nested type from its owner, and a template's arguments
  // are left out of the name.
  EXPECT_EQ(RecordTypeOf<Outer::Inner>().FullName(), "Sample.Data.Outer+Inner");
  EXPECT_EQ(RecordTypeOf<Outer::Inner>().Namespace(), "Sample.Data");
  EXPECT_EQ(RecordTypeOf<Envelope<int>>().Name(), "Envelope");
  EXPECT_EQ(Engine::Records::Find("Sample.Data.NameRow"), &RecordTypeOf<NameRow>());
  EXPECT_EQ(Engine::Records::Find("Sample.Data.Name"), nullptr);
  auto all = Engine::Records::InNamespace("Sample");
  EXPECT_NE(std::find(all.begin(), all.end(), &RecordTypeOf<TextRow>()), all.end());
  // A namespace matches in whole parts: "Sample" covers "Sample.Data", while "Sample.Dat" is
  // merely the beginning of a word.
  EXPECT_TRUE(Engine::Records::InNamespace("Sample.Dat").empty());
}

// The generic functions work on the memory of arrays, optionals and texts; the real ones must see the same values.
TEST(Record, GrowsShrinksAndCopiesWithoutKnowingTheClass) {
  auto& type = RecordTypeOf<NameRow>();
  auto& rowsType = *type.Find("rows")->type;
  auto& nameType = *type.Find("name")->type;
  NameRow row;
  for (int i = 0; i < 5; ++i) {
    // Growing by one each time makes the vector move its elements repeatedly; the numbers written
    // before must survive that.
    rowsType.Resize(&row.rows, i + 1);
    row.rows[i].textId = i;
  }
  rowsType.Resize(&row.rows, 4);
  EXPECT_EQ(row.rows.size(), 4u);
  EXPECT_EQ(row.rows.back().textId, 3);
  // The real vector goes on from the size the generic function left, 4, and reaches the 5 that the
  // copy must show below.
  row.rows.push_back({});

  *static_cast<std::string*>(nameType.Resize(&row.name, 1).first) = "a text too long to stand inside";
  row.seen[3] = DateTime(2024, 1, 1);
  auto& list = Engine::valueType<std::vector<NameRow>>;
  std::vector<NameRow> rows{row};
  list.Resize(&rows, 9);
  // The real copy constructor reads elements which the generic Resize has moved and added.
  rows = std::vector<NameRow>(rows);
  EXPECT_EQ(rows[0].name, row.name);
  EXPECT_EQ(rows[0].seen, row.seen);
  EXPECT_FALSE(rows[8].name);

  auto copy = std::static_pointer_cast<NameRow>(type.Copy(&row));
  // Emptying the source after the copy shows that the copy owns its text.
  nameType.Resize(&row.name, 0);
  EXPECT_FALSE(row.name);
  EXPECT_EQ(copy->name, "a text too long to stand inside");
  EXPECT_EQ(copy->rows.size(), 5u);
  EXPECT_EQ(copy->seen.size(), 1u);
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
