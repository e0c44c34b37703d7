/*
 * Loads JSON files and joins a folder of them into one value. ReadMerged takes the files in sorted
 * order and folds each into the same growing value through Merge, which descends into objects that
 * both sides have.
 */
#include "standin/DataFiles.h"

#include <algorithm>
#include <filesystem>

#include "engine/device/Files.h"

namespace Standin {

using namespace Engine;

Json ReadJsonFile(const std::string& file) {
  const auto text = ReadFile(file);
  if (!text && std::filesystem::exists(file)) throw std::runtime_error(file + " can't be read.");
  if (!text) return {};
  std::string error;
  auto json = Json::Parse(*text, &error);
  if (!json) throw std::runtime_error(file + ": " + error);
  return std::move(*json);
}

std::vector<std::string> JsonFilesIn(const std::string& folder) {
  std::vector<std::string> files;
  if (!std::filesystem::exists(folder)) return files;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
    if (entry.path().extension() == ".json") files.push_back(entry.path());
  // The iterator promises no order, and the order decides how joined lists run.
  std::ranges::sort(files);
  return files;
}

// [1] and [2] under one name become [1, 2]. The place gains a key at each level, so that an error
// names the path down to the clash.
static void Merge(Json& all, const Json& more, const std::string& place) {
  if (all.IsNull()) {
    all = more;
  } else if (all.IsArray() && more.IsArray()) {
    for (const Json& item : more.Items()) all.Add(item);
  } else if (all.IsObject() && more.IsObject()) {
    for (const auto& [key, value] : more.Members()) Merge(all.Edit(key), value, place + ": " + key);
  } else {
    throw std::runtime_error(place + ": another file has this too");
  }
}

Json ReadMerged(const std::string& folder) {
  Json all;
  for (const std::string& file : JsonFilesIn(folder)) Merge(all, ReadJsonFile(file), file);
  return all;
}

}  // namespace Standin
