/*
 * Checks how records become rows and rows become records again. The RECORD list supplies the
 * columns, Create makes or extends the table, and predicates turn into the conditions for Read and
 * Count. The later tests cover transactions and the opening of a missing file.
 */
#include <gmock/gmock.h>

#include "engine/device/DataFolders.h"
#include "framework/sqlite/SQLiteRepository.h"
#include "framework/sqlite/SQLiteTable.h"

namespace Korvo {

// Gold is 7 and not 1, so storing a position instead of the value would show.
ENUM(Rank, None, Gold = 7)

struct ItemRecord {
  int id{};
  std::string name;
  std::optional<std::string> note;
  bool isNew{};
  int64_t price{};
  float rate{};
  Rank rank{};
  DateTime createdTime;
  RECORD(ItemRecord, id, name, note, isNew, price, rate, rank, createdTime)
  PRIMARY_KEY(id)
};

struct SQLiteTableTest : testing::Test {
  // Declared before the table, which is built from it; members are constructed in this order and
  // destroyed in reverse.
  SQLiteConnection connection{DataFolders::Path(DataFolder::Db) + "/items", 0x30006};
  SQLiteTable table{connection, RecordTypeOf<ItemRecord>()};

  void Insert(const std::vector<ItemRecord>& items) { table.InsertOrReplace(items.data(), items.size()); }
  std::vector<ItemRecord> Read(const Predicate& predicate = {}) {
    std::vector<ItemRecord> items;
    // The table asks for a place for each row. The pointer holds only until the next row, since
    // emplace_back may move the elements.
    table.Read(predicate, [&] { return &items.emplace_back(); });
    return items;
  }
};

TEST_F(SQLiteTableTest, EveryKindOfFieldComesBack) {
  const DateTime time(2023, 11, 15, 23, 59, 59, 999);
  table.Create();
  // The name holds both kinds of quotes and SQL, which must stay plain text. The price needs more
  // than 32 bits. The empty note and the missing one of the second item must come back as
  // different things.
  Insert({{1, "騎士 \"'; drop table", "", true, -5'000'000'000, 0.1f, Rank::Gold, time}, {2}});

  const auto items = Read();
  ASSERT_EQ(items.size(), 2);
  const ItemRecord& item = items[0];
  EXPECT_EQ(std::tie(item.name, item.price, item.rate), std::tuple("騎士 \"'; drop table", -5'000'000'000, 0.1f));
  EXPECT_EQ(std::tie(item.isNew, item.rank, item.createdTime), std::tuple(true, Rank::Gold, time));
  EXPECT_EQ(item.note, "");
  EXPECT_EQ(items[1].note, std::nullopt);
}

TEST_F(SQLiteTableTest, PredicatesSelectRows) {
  table.Create();
  Insert({{1, "Potion", "a"}, {2, "potion 100%"}, {3, "Sword", "b", true}, {4, "Shield", {}, true}});
  const auto id = Where(&ItemRecord::id);
  const auto name = Where(&ItemRecord::name);
  const auto note = Where(&ItemRecord::note);
  const auto isNew = Where(&ItemRecord::isNew);
  // The rows with a reason: without its parentheses, (id == 1 || id == 3) && id >= 2 would also
  // find 1. StartsWith ignores case, so "pot" finds "Potion". In plain SQL a null is neither equal
  // nor unequal to 'a', so note != "a" would lose rows 2 and 4; here they are found.
  const std::pair<Predicate, std::vector<int>> cases[] = {
      {{}, {1, 2, 3, 4}},
      {id == 3, {3}},
      {id > 1 && id <= 3, {2, 3}},
      {id == 1 || (isNew == true && name != "Sword"), {1, 4}},
      {(id == 1 || id == 3) && id >= 2, {3}},
      {name.StartsWith("pot"), {1, 2}},
      {name == "' or 1=1 --", {}},
      {note == std::nullopt, {2, 4}},
      {note != "a", {2, 3, 4}},
  };
  for (const auto& [predicate, expected] : cases) {
    std::vector<int> found;
    for (const ItemRecord& item : Read(predicate)) found.push_back(item.id);
    EXPECT_EQ(found, expected) << predicate.Clause();
    EXPECT_EQ(table.Count(predicate), expected.size());
  }
}

TEST_F(SQLiteTableTest, ATableOfAnEarlierVersionGainsTheNewColumns) {
  connection.Execute("create table ItemRecord (id integer primary key, name text, gone text)");
  connection.Execute("insert into ItemRecord values (1, 'old', 'x')");
  // Read before Create on purpose: columns that the table lacks do not stop the others from being
  // read.
  EXPECT_EQ(Read()[0].name, "old");

  // Adds the missing columns and keeps the rows; the old one has null as its note.
  table.Create();
  Insert({{2, "new", "note"}});
  EXPECT_EQ(Read()[0].note, std::nullopt);
  EXPECT_EQ(Read()[1].note, "note");
}

TEST_F(SQLiteTableTest, ATransactionThatFailsLeavesNothing) {
  table.Create();
  // The first insert succeeds and is undone when the second statement throws. The exception
  // reaches the caller, and the connection can start another transaction afterwards.
  EXPECT_THROW(connection.RunInTransaction([&] {
    Insert({{1}});
    connection.Execute("insert into nothing values (1)");
  }),
               SQLiteException);
  connection.RunInTransaction([&] { Insert({{2}}); });
  EXPECT_EQ(Read().size(), 1);
}

TEST(SQLiteRepository, OnlyWritingTakesAMissingFile) {
  const std::string path = DataFolders::Path(DataFolder::Db) + "/missing";
  std::string log;
  // Reading comes first, while the file is certainly missing. Just one of the two callbacks is
  // called for each attempt, and before Create returns, as the log is compared right away.
  for (const auto usage : {StorageUsage::ForRead, StorageUsage::ForWrite})
    SQLiteRepository::Create(
        path, usage, [&](const SQLiteStorage& storage) { log += "found " + storage.RealStoragePath; },
        [&](std::exception_ptr) { log += "error, "; });
  EXPECT_EQ(log, "error, found " + path);
}

}  // namespace Korvo
