#include "standin/MasterData.h"

#include <algorithm>
#include <filesystem>

#include "engine/data/MessagePack.h"
#include "engine/data/RecordJson.h"
#include "engine/device/Files.h"

namespace Standin {
namespace {

using namespace Engine;

const RecordType& FindRecord(const std::string& name) {
  const auto& all = Records::All();
  const auto found = std::ranges::find(all, name, &RecordType::Name);
  if (found == all.end()) throw std::runtime_error("there is no record class \"" + name + "\"");
  return **found;
}

std::string PackRows(const Json& rows, const RecordType& type) {
  PackWriter writer;
  writer.Array(rows.Size());
  for (const Json& row : rows.Items()) {
    for (const auto& [column, value] : row.Members())
      if (!type.Find(column)) throw std::runtime_error("there is no column \"" + column + "\"");
    const auto record = type.Create();
    std::string error;
    if (!FromJson(row, record.get(), type, error)) throw std::runtime_error(error);
    writer.bytes += Pack(record.get(), type, PackedBy::Server);
  }
  return std::move(writer.bytes);
}

}  // namespace

MasterData::MasterData(const std::string& folder) {
  Json allRows = Json::Object();
  if (std::filesystem::exists(folder))
    for (const auto& entry : std::filesystem::directory_iterator(folder))
      if (entry.path().extension() == ".json") Load(entry.path(), entry.path().stem(), allRows);
  rows = Shelf(std::move(allRows));
}

void MasterData::Load(const std::string& file, const std::string& name, Json& allRows) try {
  const std::string text = ReadFile(file).value_or("");
  std::string error;
  const auto json = Json::Parse(text, &error);
  if (!json) throw std::runtime_error(error);
  const Json& table = *json;
  const std::string& record = table["record"].Text();
  const int version = static_cast<int>(std::hash<std::string>()(text) & 0x7fffffff);
  tables[name] = {table["mstTableId"].Int(), version, static_cast<int64_t>(table["rows"].Size()), PackRows(table["rows"], FindRecord(record))};
  allRows.Set(record, table["rows"]);
} catch (const std::exception& error) {
  throw std::runtime_error(file + ": " + error.what());
}

std::string MasterData::Mark() const {
  uint32_t mark = 0;
  for (const auto& [name, table] : tables) mark = mark * 31 + static_cast<uint32_t>(table.version);
  return std::to_string(mark);
}

std::optional<std::string> MasterData::Answer(const std::string& path) const {
  constexpr std::string_view prefix = "/api/mst/get_";
  if (!path.starts_with(prefix)) return std::nullopt;
  const auto found = tables.find(path.substr(prefix.size(), path.find("_list") - prefix.size()));
  if (found == tables.end()) return std::nullopt;
  const Table& table = found->second;
  PackWriter writer;
  writer.Map(3);
  writer.Text("isForceUpdate"), writer.Bool(true);
  writer.Text("mstVersionSummary"), writer.Map(2);
  writer.Text("mstTableId"), writer.Signed(table.id);
  writer.Text("version"), writer.Signed(table.version);
  writer.Text("mstList");
  return std::move(writer.bytes) + table.rows;
}

}  // namespace Standin
