#pragma once
#include "standin/Shelf.h"

namespace Standin {

// The sample master tables: mst/tips_mst.json answers "/api/mst/get_tips_mst_list". A file holds the table's id, the
// class of its rows and the rows; its version follows from its content.
class MasterData {
 public:
  // Throws std::runtime_error when a file can't be used, with a text that says why.
  explicit MasterData(const std::string& folder);

  struct Table {
    int id;
    int version;
    int64_t rowCount;
    std::string rows;  // packed
  };
  const std::map<std::string, Table>& Tables() const { return tables; }

  // Changes with any of the tables.
  std::string Mark() const;

  // The answer to a request for a table; none when there is no such path.
  std::optional<std::string> Answer(const std::string& path) const;

  template <class T>
  const std::vector<T>& All() {
    return rows.All<T>();
  }

 private:
  void Load(const std::string& file, const std::string& name, Engine::Json& allRows);

  std::map<std::string, Table> tables;  // by name: "tips_mst"
  Shelf rows;
};

}  // namespace Standin
