#pragma once
#include <map>
#include <memory>
#include <unordered_map>

#include "engine/data/Json.h"
#include "engine/data/Record.h"

namespace Standin {

// The sample master tables. A file holds tables by name, each a list of rows:
//
//   {"TipsMst": [{"tipsMstId": 1, "title": "Lanterns"}, …],
//    "MissionMst": {"each": {"activeView": 1}, "rows": [{"missionMstId": 1}, …]},
//    "CostumeMst": {"columns": ["costumeMstId", "name"], "rows": [[1, "Road Clothes"], …]}}
//
// "each" is what these rows have unless they say otherwise. A text that begins with "{site}" is an address of this
// server. Several files may have rows of one table; they follow each other in the order of the files' paths. The tables
// that clients can ask for are offered to them, in a version that follows from their rows; the others are for the
// server's own use.
class MasterData {
 public:
  // Reads all files in the folder, also in folders inside it. Throws std::runtime_error when one can't be used, with a
  // text that says why.
  explicit MasterData(const std::string& folder, const std::string& site = "");

  struct Table {
    int id;
    int version;
    size_t count;
    std::string rows;  // packed
  };
  const std::map<std::string, Table>& Tables() const { return tables; }

  // Changes with any of the tables.
  std::string Mark() const;

  // The answer to a request for a table; none when there is no such path.
  std::optional<std::string> Answer(const std::string& path) const;

  template <class T>
  const std::vector<T>& All() {
    using Records = std::vector<T>;
    return *static_cast<const Records*>(
        Find(Engine::valueType<Records>, [] { return std::shared_ptr<void>(std::make_shared<Records>()); }));
  }
  // The first row with this value, or none: Find(&ItemMstRecord::itemMstId, 5).
  template <class T>
  const T* Find(int T::* column, int value) {
    for (const T& row : All<T>())
      if (row.*column == value) return &row;
    return nullptr;
  }

 private:
  void Load(const std::string& name, const Engine::Json& complete, const std::string& written);
  const void* Find(const Engine::ValueType& type, std::shared_ptr<void> (*make)());

  std::map<std::string, Table> tables;  // by the name in their path: "tips_mst"
  // The rows of each class as JSON, with a comma behind each. Most are never asked for, and as a tree of values they
  // would take five times the room. A battle asks with each blow, so those that are read are found by their type.
  std::map<std::string, std::string> unread;
  std::unordered_map<const Engine::ValueType*, std::shared_ptr<void>> read;
};

}  // namespace Standin
