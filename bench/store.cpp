/*
 * Compares the record store with plain SQLite calls on 100,000 equal records, for writing and for
 * reading a whole table, and times the registering of a single record. Compare runs both ways in
 * each round and reports the store's time, with the ratio between them as a counter. The data
 * folder and the container's bindings are set in main before any benchmark runs, because both
 * paths depend on them.
 */
#include <benchmark/benchmark.h>
#include <sqlite3.h>

#include <chrono>
#include <filesystem>

#include "common/data/Rdb.h"
#include "common/data/RecordBase.h"
#include "engine/core/Log.h"
#include "engine/device/DataFolders.h"
#include "framework/common/DefaultContainer.h"
#include "framework/sqlite/SQLiteConfig.h"
#include "game/config/AppResourceConfig.h"

// The record store beside the same work done by hand through SQLite's own interface, one after the other in each round.

using namespace LuskoCommon;

namespace {

struct CardRecord : RecordBase {
  int cardId{}, cardMstId{}, level{}, exp{}, attack{}, defence{};
  std::string name, resourceName;
  float rate{};
  DateTime createdTime;
  RECORD(CardRecord, cardId, cardMstId, level, exp, attack, defence, name, resourceName, rate, createdTime)
  PRIMARY_KEY(cardId)
};

std::vector<CardRecord> MakeCards() {
  std::vector<CardRecord> cards(100'000);
  // The counter is raised with the first field, so ids run from 1 to 100,000 without duplicates.
  // Card 1 gets cardMstId 7, level 1 and exp 31.
  for (int i = 0; CardRecord & card : cards) {
    card.cardId = ++i;
    card.cardMstId = i * 7 % 5000;
    card.level = i % 80;
    card.exp = i * 31;
    card.attack = card.defence = i % 9999;
    card.name = "黎明の剣 " + std::to_string(i);
    card.resourceName = "card_" + std::to_string(i % 5000);
    // Multiples of a quarter, from 0 to 1.75, are exact in a float and survive the way through
    // SQLite's double.
    card.rate = 0.25f * static_cast<float>(i % 8);
    card.createdTime = DateTime::FromUnixSeconds(1'600'000'000 + i);
  }
  return cards;
}

double SecondsFor(const auto& action) {
  const auto start = std::chrono::steady_clock::now();
  action();
  return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

void Execute(sqlite3* database, const char* sql) {
  if (sqlite3_exec(database, sql, nullptr, nullptr, nullptr) != SQLITE_OK) std::abort();
}

// Needs a file without the table: creating it a second time fails, and Execute then aborts.
void WriteByHand(const std::string& path, const std::vector<CardRecord>& cards) {
  sqlite3* database;
  sqlite3_open(path.c_str(), &database);
  Execute(database, "pragma journal_mode = wal; pragma synchronous = normal; begin immediate;");
  Execute(database,
          "create table CardRecord (cardId integer primary key, cardMstId integer, level integer, exp integer, attack "
          "integer, defence integer, name text, resourceName text, rate real, createdTime integer)");
  sqlite3_stmt* insert;
  sqlite3_prepare_v2(database, "insert or replace into CardRecord values (?, ?, ?, ?, ?, ?, ?, ?, ?, ?)", -1, &insert,
                     nullptr);
  for (const CardRecord& card : cards) {
    sqlite3_bind_int(insert, 1, card.cardId);
    sqlite3_bind_int(insert, 2, card.cardMstId);
    sqlite3_bind_int(insert, 3, card.level);
    sqlite3_bind_int(insert, 4, card.exp);
    sqlite3_bind_int(insert, 5, card.attack);
    sqlite3_bind_int(insert, 6, card.defence);
    // SQLITE_STATIC makes SQLite use the string in place without a copy. That holds because the
    // cards outlive the loop and are not changed in it.
    sqlite3_bind_text(insert, 7, card.name.data(), static_cast<int>(card.name.size()), SQLITE_STATIC);
    sqlite3_bind_text(insert, 8, card.resourceName.data(), static_cast<int>(card.resourceName.size()), SQLITE_STATIC);
    sqlite3_bind_double(insert, 9, card.rate);
    sqlite3_bind_int64(insert, 10, card.createdTime.Ticks());
    if (sqlite3_step(insert) != SQLITE_DONE) std::abort();
    // A statement must be reset before new values can be bound to it.
    sqlite3_reset(insert);
  }
  // The statement has to go before the connection, since sqlite3_close refuses while one is still
  // open.
  sqlite3_finalize(insert);
  Execute(database, "commit");
  sqlite3_close(database);
}

std::vector<CardRecord> ReadByHand(const std::string& path) {
  std::vector<CardRecord> cards;
  sqlite3* database;
  sqlite3_open(path.c_str(), &database);
  sqlite3_stmt* rows;
  sqlite3_prepare_v2(database, "select * from CardRecord", -1, &rows, nullptr);
  // The text is copied because SQLite's pointer is valid only until the next step. The length is
  // asked for after the text, as fetching the text may convert the value.
  const auto text = [&](int column) {
    const char* first = reinterpret_cast<const char*>(sqlite3_column_text(rows, column));
    return std::string(first, sqlite3_column_bytes(rows, column));
  };
  while (sqlite3_step(rows) == SQLITE_ROW) {
    CardRecord& card = cards.emplace_back();
    int column = 0;
    // Relies on the column order of the table made in WriteByHand: these are columns 0 to 5.
    // Reading counts columns from 0, while binding counts from 1.
    for (int* number : {&card.cardId, &card.cardMstId, &card.level, &card.exp, &card.attack, &card.defence})
      *number = sqlite3_column_int(rows, column++);
    card.name = text(6);
    card.resourceName = text(7);
    card.rate = static_cast<float>(sqlite3_column_double(rows, 8));
    card.createdTime = DateTime::FromTicks(sqlite3_column_int64(rows, 9));
  }
  sqlite3_finalize(rows);
  sqlite3_close(database);
  return cards;
}

std::string PathByHand() { return DataFolders::Path(DataFolder::Db) + "/by-hand"; }

// Runs prepare untimed, then both actions. by_hand_ms is the mean of a round, and times_by_hand is
// the store's total over the hand's: 3 s against 2 s gives 1.5.
void Compare(benchmark::State& state, const auto& prepare, const auto& byHand, const auto& byStore) {
  double handSeconds = 0, storeSeconds = 0;
  for (auto round : state) {
    prepare();
    handSeconds += SecondsFor(byHand);
    const double seconds = SecondsFor(byStore);
    storeSeconds += seconds;
    // The store's time alone becomes the benchmark's result, which requires UseManualTime at the
    // registration.
    state.SetIterationTime(seconds);
  }
  const auto rounds = static_cast<double>(state.iterations());
  state.counters["by_hand_ms"] = handSeconds * 1000 / rounds;
  state.counters["times_by_hand"] = storeSeconds / handSeconds;
}

void WriteNewTable(benchmark::State& state) {
  const auto cards = MakeCards();
  // The deletion comes before each round because both sides are to write a new table. It has to
  // take the file written by hand with it, which lies in the same folder.
  Compare(
      state, [] { Rdb::Instance().DeleteAllLocalDBFile(); }, [&] { WriteByHand(PathByHand(), cards); },
      [&] { Rdb::Instance().RegistrationDataAtLocalDB(cards); });
  // The tables of the last round are still there, so the count shows whether the store kept all
  // the records.
  if (Rdb::Instance().GetCountSync<CardRecord>() != static_cast<int64_t>(cards.size()))
    state.SkipWithError("lost rows");
}

void ReadWholeTable(benchmark::State& state) {
  Rdb::Instance().DeleteAllLocalDBFile();
  const auto cards = MakeCards();
  // Both tables are written once, outside the rounds, and nothing is prepared between the reads.
  WriteByHand(PathByHand(), cards);
  Rdb::Instance().RegistrationDataAtLocalDB(cards);
  Compare(
      state, [] {}, [] { benchmark::DoNotOptimize(ReadByHand(PathByHand())); },
      [] { benchmark::DoNotOptimize(Rdb::Instance().GetDataSync<CardRecord>()); });
}

void RegisterOneRecord(benchmark::State& state) {
  // The same key is registered in each iteration, so from the second one on the record is already
  // stored.
  const CardRecord card = MakeCards()[0];
  for (auto round : state) Rdb::Instance().RegistrationDataAtLocalDB(card);
}

BENCHMARK(WriteNewTable)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(10);
BENCHMARK(ReadWholeTable)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(10);
BENCHMARK(RegisterOneRecord)->Unit(benchmark::kMicrosecond);

}  // namespace

int main(int argc, char** argv) {
  const std::string root = std::filesystem::temp_directory_path() / "client-bench-store";
  DataFolders::SetRoot(root);
  Log::SetOn(false);
  DefaultContainer::Bind<ISQLiteConfig>(std::make_shared<SQLiteConfigDefault>());
  DefaultContainer::Bind<IAppResourceConfig>(std::make_shared<Varek::Config::AppResourceConfig>());
  benchmark::Initialize(&argc, argv);
  benchmark::RunSpecifiedBenchmarks();
  std::filesystem::remove_all(root);
}
