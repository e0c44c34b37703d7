/*
 * Runs Rdb against real SQLite files, one for each record type, in the Db folder. The fixture
 * binds the configurations that lead Rdb to these files; the tests then write by registration or
 * insertion, read back through GetDataSync, and reach past Rdb to the files to damage, change or
 * lock them. CardRecord has a key and is read from its table, while TipRecord has none and its
 * rows are cached. Names gives the cards' names as one text, which is what most checks on cards
 * compare.
 */
#include <gmock/gmock.h>

#include <filesystem>

#include "common/config/IAppResourceConfig.h"
#include "common/data/DamagedTables.h"
#include "common/data/Rdb.h"
#include "common/data/RecordBase.h"
#include "common/data/RecordCache.h"
#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/device/DataFolders.h"
#include "framework/common/DefaultContainer.h"
#include "framework/file/FileManager.h"
#include "framework/sqlite/SQLiteAsync.h"
#include "framework/sqlite/SQLiteConfig.h"
#include "framework/sqlite/SQLiteRepository.h"
#include "tests/support/Frames.h"

namespace LuskoCommon {

struct CardRecord : RecordBase {
  int cardId{};
  std::string name;
  RECORD(CardRecord, cardId, name)
  PRIMARY_KEY(cardId)
};
struct TipRecord : CachedRecordBase {  // no key: every registration adds rows
  int tipId{};
  RECORD(TipRecord, tipId)
};
struct BrokenRecord : RecordBase {
  std::vector<int> numbers;
  RECORD(BrokenRecord, numbers)
};
// Shows which records a registration finds: those in plain fields, vectors, optionals and nested
// records, but not those in a List.
struct Answer {
  struct Part {
    std::optional<CardRecord> card;
    RECORD(Answer::Part, card)
  };
  int code{};
  BrokenRecord broken;
  std::vector<Part> parts;
  List<CardRecord> seen;
  std::vector<TipRecord> tips;
  RECORD(Answer, code, broken, parts, seen, tips)
};

// The file of a table is named after its record type; tests build the same path by hand, so both
// must change together.
struct FolderConfig : IAppResourceConfig {
  std::string GetLocalDBFileCachePath(const RecordType& type) const override {
    return GetLocalCachePath(0, type.Name());
  }
  std::string GetLocalCacheUrl(int, std::string_view) const override { return {}; }
  std::string GetLocalCachePath(int, std::string_view name) const override {
    return DataFolders::Path(DataFolder::Db) + "/" + std::string(name);
  }
};

struct RdbTest : testing::Test {
  RdbTest() {
    DefaultContainer::Bind<ISQLiteConfig>(std::make_shared<SQLiteConfigDefault>());
    DefaultContainer::Bind<IAppResourceConfig>(std::make_shared<FolderConfig>());
  }
  std::string Names() {
    std::string names;
    for (const CardRecord& card : rdb.GetDataSync<CardRecord>()) names += card.name + " ";
    return names;
  }
  // Set before the constructor's body binds the configurations, so Instance() must not need them.
  Rdb& rdb = Rdb::Instance();
};

TEST_F(RdbTest, ATableThatIsDamagedOrCannotBeOpenedTakesAllWithIt) {
  const std::string table = DataFolders::Path(DataFolder::Db) + "/TipRecord";
  // These bytes are no SQLite header, so the file is there but is no database.
  const std::function<void()> damages[] = {[&] { FileManager::WriteBinary(table, std::string(5000, 'x')); },
                                           [&] { FileManager::WriteBinary(table + "-wal", std::string(5000, 'x')); },
                                           [&] {
                                             std::filesystem::remove(table);
                                             std::filesystem::create_directory(table);
                                           },
                                           [&] {  // as on a disk that has become unreadable there
                                             std::filesystem::remove(table);
                                             // The link can be opened, but reading from its start
                                             // fails, because nothing is mapped at address 0 of
                                             // the process.
                                             std::filesystem::create_symlink("/proc/self/mem", table);
                                           }};
  for (const auto& damage : damages) {
    rdb.RegistrationDataAtLocalDB(CardRecord{{}, 1, "one"});
    rdb.RegistrationDataAtLocalDB(TipRecord{{}, 7});
    // A sound set of tables must be left alone; otherwise the check after the damage would prove
    // nothing.
    EXPECT_FALSE(DiscardTablesIfDamaged());
    EXPECT_EQ(Names(), "one ");
    // SQLite prefers pages in the write-ahead log to those in the file, so a log left here could
    // hide the damage.
    std::filesystem::remove(table + "-wal");
    damage();
    // The difference of the addresses is the index of the damage that went unnoticed.
    EXPECT_TRUE(DiscardTablesIfDamaged()) << &damage - damages;
    // The damage was to TipRecord's table, yet the cards are gone too.
    EXPECT_EQ(Names(), "");
  }
}

TEST_F(RdbTest, AnAnswerStoresTheRecordsInIt) {
  // The part without a card is passed over, and "three" is not stored because it is in a List. The
  // two equal tips become two rows, since they have no key.
  rdb.RegistrationDataAtLocalDB(Answer{.parts = {{CardRecord{{}, 1, "one"}}, {}, {CardRecord{{}, 2, "two"}}},
                                       .seen = {{{}, 3, "three"}},
                                       .tips = {{{}, 7}, {{}, 7}}});
  // The same key replaces the row: "one" becomes "ONE".
  rdb.RegistrationDataAtLocalDB(CardRecord{{}, 1, "ONE"});
  EXPECT_EQ(Names(), "ONE two ");
  EXPECT_EQ(rdb.GetCountSync<TipRecord>(), 2);
}

TEST_F(RdbTest, DeletingByKeyRecordsAndCondition) {
  rdb.Delete<CardRecord>(1);
  // Deleting from a table that does not exist must not create its file.
  EXPECT_FALSE(FileManager::FileExists(FolderConfig().GetLocalCachePath(0, "CardRecord")));
  rdb.RegistrationDataAtLocalDB(
      std::vector<CardRecord>{{{}, 1, "a"}, {{}, 2, "b"}, {{}, 3, "c"}, {{}, 4, "d"}, {{}, 5, "e"}});
  rdb.Delete<CardRecord>(1);
  // Rows are found by key alone: card 2 goes although its name here is empty, and the unknown key
  // 9 does no harm.
  rdb.DeleteList<CardRecord>(std::vector<CardRecord>{{{}, 2}, {{}, 9}});
  rdb.Delete<CardRecord>(Where(&CardRecord::cardId) == 3 && Where(&CardRecord::name) == "c");
  // Both conditions must hold; card 4 is named "d", so it stays.
  rdb.Delete<CardRecord>(Where(&CardRecord::cardId) == 4 && Where(&CardRecord::name) == "c");
  EXPECT_EQ(Names(), "d e ");
  // An empty condition would match every row, so it is refused; DeleteAll is the way to empty a
  // table.
  EXPECT_THROW(rdb.Delete<CardRecord>(Predicate()), std::invalid_argument);
  EXPECT_THROW(rdb.Delete<CardRecord>(std::optional<int>()), std::invalid_argument);
}

TEST_F(RdbTest, AMissingTable) {
  // Without a value until the callback has run, which tells an answer of no rows from no answer
  // yet.
  std::optional<size_t> read;
  rdb.GetDataAsync<CardRecord>({}, [&](const Rows<CardRecord>& rows) { read = rows.size(); });
  StepUntil([&] { return read.has_value(); });
  EXPECT_EQ(read, 0);
  EXPECT_TRUE(rdb.GetDataSync<CardRecord>().empty());
  // Counting throws where reading gives an empty result.
  EXPECT_THROW(rdb.GetCountSync<CardRecord>(), SQLiteException);

  rdb.LocalInsertData(CardRecord{{}, 1, "a"});
  rdb.DeleteAll<CardRecord>();
  rdb.DeleteAll<CardRecord>();
  rdb.DeleteList<CardRecord>(std::vector<CardRecord>{{{}, 1}});
  // The same call made the table at first, but after DeleteAll it throws. Registration, below,
  // works again.
  EXPECT_THROW(rdb.LocalInsertData(CardRecord{{}, 1, "b"}), SQLiteException);
  rdb.RegistrationDataAtLocalDB(CardRecord{{}, 1, "c"});
  EXPECT_EQ(Names(), "c ");
  EXPECT_THROW(rdb.LocalInsertData(std::optional<CardRecord>()), std::invalid_argument);
}

TEST_F(RdbTest, AReadThatFailsIsInTheLog) {
  // Static because the listener captures nothing.
  static std::vector<std::string> warnings;
  Log::SetOn(true);
  Log::SetListener([](LogLevel level, std::string_view line) {
    if (level == LogLevel::Warning) warnings.emplace_back(line);
  });
  EXPECT_EQ(Names(), "");
  rdb.LocalInsertData(CardRecord{{}, 1, "a"});
  // Renames the column behind Rdb's back, so that the next query asks for a name that the table
  // lacks. The read comes back empty and the reason is found in the log.
  SQLiteRepository::DirectOpenForWrite(FolderConfig().GetLocalCachePath(0, "CardRecord"))
      .Execute("alter table CardRecord rename column name to title");
  EXPECT_TRUE(rdb.GetDataSync<CardRecord>(Where(&CardRecord::name) == "a").empty());
  EXPECT_THAT(warnings,
              testing::ElementsAre(testing::HasSubstr("unable to open"), testing::HasSubstr("no such column")));
}

TEST_F(RdbTest, CachedRowsAreReadOnceAndNeverOutliveAChange) {
  // Gives the address of the first row, so the result must not be empty. Equal addresses mean that
  // the rows came from the cache.
  const auto rowsOf = [&](const Predicate& predicate = {}) { return &*rdb.GetDataSync<TipRecord>(predicate).begin(); };
  rdb.RegistrationDataAtLocalDB(std::vector<TipRecord>{{{}, 1}, {{}, 2}});
  const Predicate second = Where(&TipRecord::tipId) == 2;
  const auto selected = rdb.GetDataSync<TipRecord>(second);
  EXPECT_EQ(rowsOf(second), &selected[0]);
  // A condition built anew is not recognised, even with the same content. As selected still holds
  // the earlier rows, their address cannot be used again by chance.
  EXPECT_NE(rowsOf(Where(&TipRecord::tipId) == 2), &selected[0]);

  const auto all = rdb.GetDataSync<TipRecord>();
  EXPECT_EQ(rowsOf(), &all[0]);
  rdb.RegistrationDataAtLocalDB(TipRecord{{}, 3});
  EXPECT_EQ(rdb.GetDataSync<TipRecord>().size(), 3);
  // Rows already handed out stay as they were when the table changes.
  EXPECT_EQ(all.size(), 2);
}

// Rows that were read while another thread changed the table came back from the cache ever after.
TEST_F(RdbTest, RowsReadBeforeAChangeAreNotKept) {
  RecordCache& cache = RecordCache::Of(RecordTypeOf<TipRecord>());
  AnyRows rows = AnyRows::Make<TipRecord>();
  rows.Append();
  // A reader notes the version before it reads. Delete moves the version on, so saving with the
  // old one is ignored, and rows from before the change do not get into the cache.
  const int64_t version = cache.Version();
  cache.Delete();
  cache.Save(rows, {}, version);
  EXPECT_FALSE(cache.Get({}));
  cache.Save(rows, {}, cache.Version());
  EXPECT_TRUE(cache.Get({}));
}

// Reads came back empty and writes were lost while the worker wrote to the same file.
TEST_F(RdbTest, TheMainThreadReadsAndWritesWhileTheWorkerHoldsATransaction) {
  rdb.RegistrationDataAtLocalDB(CardRecord{{}, 1, "old"});
  std::atomic<bool> isHeld = false, isRead = false;
  SQLiteAsync::AddTaskAndMainThreadCallback([&] {
    auto connection = SQLiteRepository::DirectOpenForWrite(FolderConfig().GetLocalCachePath(0, "CardRecord"));
    connection.RunInTransaction([&] {
      connection.Execute("update CardRecord set name = 'new'");
      isHeld = true;
      // Keeps the transaction open until the main thread has read. The wait returns at once if the
      // flag is already set.
      isRead.wait(false);
      std::this_thread::sleep_for(std::chrono::milliseconds(100));  // the write is to meet the transaction
    });
  });
  while (!isHeld) std::this_thread::yield();
  // The update is not committed yet, so the reader sees the earlier name and is not blocked.
  EXPECT_EQ(Names(), "old ");
  isRead = true;
  isRead.notify_one();
  // Has to wait for the worker's commit instead of failing; then both changes are there.
  rdb.LocalInsertData(CardRecord{{}, 2, "mine"});
  EXPECT_EQ(Names(), "new mine ");
}

TEST_F(RdbTest, DeletingTheFilesSparesExtensionsAndOtherFolders) {
  const std::string sound = DataFolders::Path(DataFolder::Db) + "/voice.acb";
  const std::string download = DataFolders::Path(DataFolder::Files) + "/download";
  for (const std::string& file : {sound, download}) FileManager::WriteBinary(file, "x");
  rdb.RegistrationDataAtLocalDB(TipRecord{{}, 1});
  // This read fills the cache, so the empty result after the deletion shows that cached rows went
  // with the file.
  EXPECT_EQ(rdb.GetDataSync<TipRecord>().size(), 1);

  rdb.DeleteAllLocalDBFile(Rdb::IgnoreExtensionList());
  EXPECT_TRUE(rdb.GetDataSync<TipRecord>().empty());
  EXPECT_TRUE(FileManager::FileExists(sound));
  // Without a list of extensions the sound goes too, but the Files folder is not touched.
  rdb.DeleteAllLocalDBFile();
  EXPECT_TRUE(std::filesystem::is_empty(DataFolders::Path(DataFolder::Db)));
  EXPECT_TRUE(FileManager::FileExists(download));
}

}  // namespace LuskoCommon
