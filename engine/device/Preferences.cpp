/*
 * Keeps typed values by key in one map, read from a JSON file at first use and written back only
 * by Save. Each access locks `mutex` briefly; Save copies the values out as text under it and
 * writes the file after letting go, so others needn't wait for the disk. Two counters tell whether
 * the map differs from the file.
 */
#include "engine/device/Preferences.h"

#include <map>
#include <mutex>
#include <utility>
#include <variant>

#include "engine/core/Log.h"
#include "engine/data/Json.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"

namespace Engine {

namespace {

using Value = std::variant<int, float, std::string>;
using Values = std::map<std::string, Value, std::less<>>;

std::string FilePath() { return DataFolders::Path(DataFolder::Settings) + "/preferences.json"; }

Values Read() {
  const std::string path = FilePath();
  const auto bytes = ReadFile(path);
  if (!bytes) return {};
  std::string error;
  const auto json = Json::Parse(*bytes, &error);
  if (!json || !json->IsObject()) {
    Log::Error("{} is broken ({}); it was kept as {}, and the settings start afresh", path, error, KeepAsBroken(path));
    return {};
  }
  Values values;
  // Members of other types are skipped, so the next file that is written no longer has them.
  for (const auto& [key, value] : json->Members()) {
    if (value.GetType() == Json::Type::Integer) values[key] = value.Int();
    if (value.GetType() == Json::Type::Number) values[key] = value.Float();
    if (value.IsText()) values[key] = value.Text();
  }
  return values;
}

std::string ToJson(const Values& values) {
  Json json = Json::Object();
  for (const auto& [key, value] : values) std::visit([&, &key = key](auto& held) { json.Set(key, held); }, value);
  return json.Pretty();
}

// `savedChanges` is the value of `changes` whose state the file holds; equal numbers mean there is
// nothing to save.
struct Store {
  std::mutex mutex;
  Values values = Read();
  uint64_t changes = 1, savedChanges = 1;
  std::mutex saving;  // taken before `mutex`; keeps an older state from being written over a newer one
};

// Never destroyed, so threads that still run at exit can use it. The first call reads the file,
// once even if several threads come together.
Store& TheStore() {
  static Store& store = *new Store;
  return store;
}

template <class T>
T Get(std::string_view key, T fallback) {
  Store& store = TheStore();
  const std::lock_guard lock(store.mutex);
  const auto found = store.values.find(key);
  if (found == store.values.end()) return fallback;
  if (const T* value = std::get_if<T>(&found->second)) return *value;
  // A float without a fraction comes back from the file as an int.
  if constexpr (std::is_same_v<T, float>)
    if (const int* whole = std::get_if<int>(&found->second)) return static_cast<float>(*whole);
  return fallback;
}

void Set(std::string_view key, Value value) {
  Store& store = TheStore();
  const std::lock_guard lock(store.mutex);
  auto found = store.values.find(key);
  // The lookup works on the view itself; a string is made only for a new key.
  if (found == store.values.end()) found = store.values.emplace(key, Value()).first;
  found->second = std::move(value);
  // Counts even when the value is the same as before.
  store.changes++;
}

}  // namespace

int Preferences::GetInt(std::string_view key, int fallback) { return Get(key, fallback); }
std::string Preferences::GetText(std::string_view key, std::string_view fallback) {
  return Get(key, std::string(fallback));
}

void Preferences::SetInt(std::string_view key, int value) { Set(key, value); }
void Preferences::SetText(std::string_view key, std::string_view value) { Set(key, std::string(value)); }

bool Preferences::Has(std::string_view key) {
  Store& store = TheStore();
  const std::lock_guard lock(store.mutex);
  return store.values.find(key) != store.values.end();
}

void Preferences::Delete(std::string_view key) {
  Store& store = TheStore();
  const std::lock_guard lock(store.mutex);
  const auto found = store.values.find(key);
  // Deleting what isn't there is no change and causes no write.
  if (found == store.values.end()) return;
  store.values.erase(found);
  store.changes++;
}

void Preferences::DeleteAll() {
  Store& store = TheStore();
  const std::lock_guard lock(store.mutex);
  store.values.clear();
  store.changes++;
}

uint64_t Preferences::Changes() {
  Store& store = TheStore();
  const std::lock_guard lock(store.mutex);
  return store.changes;
}

bool Preferences::Save() {
  Store& store = TheStore();
  const std::lock_guard one(store.saving);
  std::string bytes;
  uint64_t changes;
  {
    const std::lock_guard lock(store.mutex);
    // Taken under the same lock as the text, so that number and text belong together.
    changes = store.changes;
    if (changes == store.savedChanges) return true;
    bytes = ToJson(store.values);
  }
  // After a failure `savedChanges` stays as it was, and the next Save tries again.
  if (!WriteFile(FilePath(), bytes)) return false;
  const std::lock_guard lock(store.mutex);
  // Not `store.changes`, which may have grown during the write: if it went from 5 to 6, 5 is noted
  // here and the next Save writes the newer state.
  store.savedChanges = changes;
  return true;
}

void Preferences::Reload() {
  Store& store = TheStore();
  // Waits for a running Save, whose late note of its number would otherwise mix with the new
  // state.
  const std::scoped_lock lock(store.saving, store.mutex);
  store.values = Read();
  // Unsaved changes are gone. The number still grows, so those who watch Changes look again, while
  // Save sees nothing to write.
  store.savedChanges = ++store.changes;
}

}  // namespace Engine
