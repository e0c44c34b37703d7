/*
 * Turns a folder of JSON files into rows for two uses. The constructor fills in each table's
 * addresses and dates, and Load appends the rows to the JSON in unread and, if a route offers the
 * table, to the packed bytes that Answer sends. Once all files are in, the constructor puts the
 * row count before each packed table and settles its version. Find parses a class's JSON when it
 * is first asked for, and keeps the records. Dates are worked out only while this object is built.
 */
#include "standin/MasterData.h"

#include <algorithm>

#include "engine/data/MessagePack.h"
#include "engine/data/RecordJson.h"
#include "engine/data/Text.h"
#include "game/net/mst/MstTable.h"
#include "standin/DataFiles.h"
#include "standin/WorldClock.h"

namespace Standin {
namespace {

using namespace Engine;
using Varek::Net::Http::Mst::MstRoute;

constexpr int hoursToJapan = 9;

// "in 3 days" is the end of that day in Japan, so that some offers end soon whenever the game is played. "every 3 days"
// names one end until that is a day away, and then the next one: the days that are left become fewer. "this month" is
// its first day, and "this month's end" its last. From "even month" to "even month's end" are two months, of which an
// even one is the first; so with "odd month". "this winter 12-28 00:00:00" comes each year; a winter has the months
// from July to June.
Json Dated(const Json& value) {
  constexpr std::string_view start = "in ", round = "every ", end = " days", date = "yyyy-MM-dd",
                             lastSecond = " 23:59:59", winter = "this winter ";
  const std::string text = value.Text();
  // The day is that of the world's clock, as seen in Japan: at 20:00 UTC it is already 05:00 of
  // the next day there.
  const DateTime today = (DateTime::UtcNow() + WorldClock::Ahead()).AddHours(hoursToJapan);
  // Goes to the 1st before it counts months, since every month has that day, but not every month a
  // 31st.
  const auto firstDay = [&](int monthsAhead) { return today.AddDays(1 - today.Day()).AddMonths(monthsAhead); };
  if (text == "this month") return firstDay(0).ToString(date) + " 00:00:00";
  for (const auto& [month, remainder] : {std::pair("even month", 0), {"odd month", 1}}) {
    // In May an "even month" began one month back, on 1 April, and ends on 31 May. In April it
    // begins in the current month, and the end is the same.
    const int begun = today.Month() % 2 == remainder ? 0 : -1;
    if (text == month) return firstDay(begun).ToString(date) + " 00:00:00";
    if (text == std::string(month) + "'s end")
      return firstDay(begun + 2).AddDays(-1).ToString(date) + std::string(lastSecond);
  }
  if (text == "this month's end") return firstDay(1).AddDays(-1).ToString(date) + std::string(lastSecond);
  if (text.starts_with(winter)) {
    const std::string day = text.substr(winter.size());
    // The winter began in the year of six months ago. On 10 March 2025 that is September 2024, so
    // "12-28" falls in 2024, and "01-05", which sorts before "07", in 2025.
    return std::to_string(today.AddMonths(-6).Year() + (day < "07")) + '-' + day;
  }
  const bool isRound = text.starts_with(round);
  if (!(isRound || text.starts_with(start)) || !text.ends_with(end)) return value;
  const size_t number = (isRound ? round : start).size();
  const auto days = ParseInt(std::string_view(text).substr(number, text.size() - number - end.size()));
  if (!days) return value;
  // For "every 3 days" the remainder is 0, 1 and 2 on three days in a row, so the end is 3, 2 and
  // 1 days ahead: one and the same date. Then it is 3 again. The lower bound of 1 keeps "every 0
  // days" from dividing by zero.
  const int passed = isRound ? (today - DateTime()).Days() % std::max(*days, 1) : 0;
  return Json(today.AddDays(*days - passed).ToString(date) + std::string(lastSecond));
}

Json Completed(const Json& value, const std::string& site) {
  constexpr std::string_view place = "{site}";
  const std::string text = value.Text();
  return text.starts_with(place) ? Json(site + text.substr(place.size())) : Dated(value);
}

// Only "each" and rows written as objects have their addresses and dates worked out. A plain list,
// and values given by column, are taken as they stand.
Json CompleteRows(const Json& table, const std::string& site) {
  if (table.IsArray()) return table;
  const Json& columns = table["columns"];
  Json each = Json::Object();
  for (const auto& [column, value] : table["each"].Members()) each.Set(column, Completed(value, site));
  Json rows = Json::Array();
  for (const Json& row : table["rows"].Items()) {
    if (row.IsArray() && row.Size() != columns.Size())
      throw std::runtime_error("a row has too few values, or too many");
    // Starts with the common values, so that whatever the row itself sets replaces them.
    Json complete = each;
    for (size_t i = 0; row.IsArray() && i < row.Size(); i++) complete.Set(columns[i].Text(), row[i]);
    for (const auto& [column, value] : row.Members()) complete.Set(column, Completed(value, site));
    rows.Add(std::move(complete));
  }
  return rows;
}

// The bytes have no array head, because a later file may add rows to the same table; the
// constructor writes it when the count is final.
std::string PackRows(const Json& rows, const RecordType& type) {
  PackWriter writer;
  for (const Json& row : rows.Items()) {
    // A misspelt column ends the loading with an error that names it.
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

MasterData::MasterData(const std::string& folder, const std::string& site) {
  for (const std::string& file : JsonFilesIn(folder)) {
    const Json content = ReadJsonFile(file);
    for (const auto& [name, table] : content.Members()) {
      try {
        Load(name, CompleteRows(table, site), table.Write());
      } catch (const std::exception& error) {
        throw std::runtime_error(file + ": " + name + ": " + error.what());
      }
    }
  }
  const std::hash<std::string> hash;
  // The translations go into the version of every table, not just their own.
  const size_t translations = hash(unread["SampleTextRecord"]);
  for (auto& [name, table] : tables) {
    PackWriter head;
    head.Array(table.count);
    table.rows = head.bytes + table.rows;  // in no more room than it needs
    // The upper half is of what the files say. Today's dates change only the lower one, and so no mark.
    const size_t written = static_cast<size_t>(table.version) ^ translations, dated = hash(table.rows);
    // Fifteen bits above sixteen leave the sign bit at 0, so a version is never negative: 0x0012
    // and 0xabcd make 0x0012abcd.
    table.version = static_cast<int>((written & 0x7fff) << 16 | (dated & 0xffff));
  }
  for (auto& [record, rows] : unread) rows.shrink_to_fit();
}

void MasterData::Load(const std::string& name, const Json& complete, const std::string& written) {
  const auto& routes = MstRoute::All();
  std::string record = name + "Record";
  const auto route = std::ranges::find(routes, name, [](const MstRoute& each) { return NameOf(each.table); });
  if (route != routes.end()) {
    const RecordType& type = route->makeRows().Record();
    // Find looks rows up by the name of their class, which need not be the table's name with
    // "Record" behind it.
    record = type.Name();
    Table& offered = tables[route->Name()];
    offered.id = static_cast<int>(route->table);
    offered.count += complete.Size();
    offered.rows += PackRows(complete, type);
    // Chains the texts of all files with rows for this table, so their order counts too. The text
    // is the one from before dates were filled in.
    offered.version = static_cast<int>(std::hash<std::string>()(std::to_string(offered.version) + written));
  }
  std::string& own = unread[record];
  for (const Json& row : complete.Items()) own += row.Write() + ',';
}

const void* MasterData::Find(const ValueType& type, std::shared_ptr<void> (*make)()) {
  std::shared_ptr<void>& found = read[&type];
  if (found) return found.get();
  const RecordType& record = *type.element->record;
  // Takes the text out, since it is parsed only once; from then on the records in read stand for
  // it.
  std::string text = std::exchange(unread[record.Name()], {});
  if (!text.empty()) text.pop_back();
  const Json json = Json::Parse('[' + text + ']').value();
  found = make();
  // The list gets its full size before the first record is filled and doesn't grow later, so
  // pointers to its rows stay good as long as this object lives.
  const Elements records = type.Resize(found.get(), json.Size());
  for (size_t i = 0; i < records.count; i++)
    if (std::string error; !FromJson(json[i], records[i], record, error))
      throw std::runtime_error(record.Name() + ": " + error);
  return found.get();
}

std::string MasterData::Mark() const {
  uint32_t mark = 0;
  // The map goes by name, so the order of the tables is fixed. The sum is unsigned and may wrap
  // around.
  for (const auto& [name, table] : tables) mark = mark * 31 + static_cast<uint32_t>(table.version >> 16);
  return std::to_string(mark);
}

std::optional<std::string> MasterData::Answer(const std::string& path) const {
  constexpr std::string_view prefix = "/api/mst/get_";
  if (!path.starts_with(prefix)) return std::nullopt;
  // In "/api/mst/get_tips_mst_list" the prefix takes 13 characters and "_list" stands at 21, which
  // leaves the 8 of "tips_mst".
  const auto found = tables.find(path.substr(prefix.size(), path.find("_list") - prefix.size()));
  if (found == tables.end()) return std::nullopt;
  const Table& table = found->second;
  PackWriter writer;
  writer.Map(3);
  writer.Text("isForceUpdate");
  writer.Bool(true);
  writer.Text("mstVersionSummary");
  writer.Map(2);
  writer.Text("mstTableId");
  writer.Signed(table.id);
  writer.Text("version");
  writer.Signed(table.version);
  writer.Text("mstList");
  // The rows begin with their own array head, and so are the value of "mstList", the last of the
  // three pairs.
  return std::move(writer.bytes) + table.rows;
}

}  // namespace Standin
