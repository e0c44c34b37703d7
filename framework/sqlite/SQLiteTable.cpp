/*
 * Maps record classes to SQLite tables through their field descriptions. ToColumn and FromColumn
 * convert single values in the two directions, and the table's methods build their SQL from the
 * field names around them. Nothing here opens a transaction, so a caller that wants several rows
 * changed together must wrap the calls in RunInTransaction.
 */
#include "framework/sqlite/SQLiteTable.h"

#include <fmt/format.h>

#include <forward_list>
#include <set>

#include "engine/data/Number.h"
#include "engine/data/RecordJson.h"

namespace Korvo {

// An array of records is kept as JSON text.
static bool HoldsRecords(const ValueType& type) {
  return type.kind == Kind::Array && type.element->kind == Kind::Record;
}

static std::string WriteRecords(const void* field, const ValueType& type) {
  const Elements records = type.Held(const_cast<void*>(field));
  Json array = Json::Array();
  for (size_t i = 0; i < records.count; ++i) array.Add(ToJson(records[i], *type.element->record));
  return array.Write();
}

static void ReadRecords(std::string_view text, void* field, const ValueType& type) {
  const Json array = Json::Parse(text).value_or(Json());
  // Resizing comes first, so that there are elements for the loop to fill in place.
  const Elements records = type.Resize(field, array.Items().size());
  std::string error;
  for (size_t i = 0; i < records.count; ++i)
    if (!FromJson(array[i], records[i], *type.element->record, error)) throw std::runtime_error(error);
}

// A text result points into the field itself, so the field must stay unchanged until the statement
// that it is bound to has run.
SQLiteValue ToColumn(const void* field, const ValueType& type) {
  void* const source = const_cast<void*>(field);  // the accessors serve writers too
  SQLiteValue value;
  const auto take = [&]<class T>(T number) {
    if constexpr (std::is_floating_point_v<T>)
      value = double{number};
    else
      value = static_cast<int64_t>(number);
  };
  if (UseNumber(type.kind, source, take)) return value;
  if (type.kind == Kind::Text) return *static_cast<const std::string*>(field);
  if (type.kind == Kind::DateTime) return static_cast<const DateTime*>(field)->Ticks();
  if (type.kind != Kind::Optional) throw std::logic_error("A field that holds several values can't be a column");
  const Elements held = type.Held(source);
  // An empty optional becomes null; a filled one is converted as its element would be.
  return held.count ? ToColumn(held.first, *type.element) : SQLiteValue();
}

static void FromColumn(const SQLiteStatement& row, int column, void* field, const ValueType& type) {
  const auto give = [&]<class T>(T& number) {
    if constexpr (std::is_floating_point_v<T>)
      number = static_cast<T>(row.Real(column));
    else
      number = static_cast<T>(row.Integer(column));
  };
  // SQLite converts null to 0 here, so a number that isn't optional reads as 0 from a null column.
  if (UseNumber(type.kind, field, give)) return;
  if (type.kind == Kind::Text) {
    *static_cast<std::string*>(field) = row.Text(column);
  } else if (type.kind == Kind::DateTime) {
    *static_cast<DateTime*>(field) = DateTime::FromTicks(row.Integer(column));
  } else if (HoldsRecords(type)) {
    ReadRecords(row.Text(column), field, type);
  } else if (!row.IsNull(column)) {
    // Null skips this branch and leaves the optional as it was, so the record to fill should start
    // with it empty.
    FromColumn(row, column, type.Resize(field, 1).first, *type.element);
  }
}

static const char* SqlTypeOf(const Field& field) {
  // An optional has the column type of its element. The definitions never say "not null", so it
  // needs no mark of its own.
  const ValueType& type = field.type->kind == Kind::Optional ? *field.type->element : *field.type;
  // Has to come before the switch, which refuses arrays.
  if (HoldsRecords(type)) return "text";
  switch (type.kind) {
    case Kind::Float:
    case Kind::Double: return "real";
    case Kind::Text: return "text";
    case Kind::Record:
    case Kind::Array:
    case Kind::List:
    case Kind::Optional:
    case Kind::Map:
    case Kind::Packed: throw std::logic_error(fmt::format("{} can't be a column", field.Name()));
    default: return "integer";
  }
}

SQLiteTable::SQLiteTable(SQLiteConnection& connection, const RecordType& record)
    : connection(connection), record(record), name(SQLiteConnection::Quote(record.Name())) {}

const Field& SQLiteTable::Key() const {
  if (const Field* key = record.PrimaryKey()) return *key;
  throw std::logic_error(record.Name() + " has no primary key");
}

static std::string ColumnDefinition(const Field& field) {
  return SQLiteConnection::Quote(field.Name()) + " " + SqlTypeOf(field);
}

bool SQLiteTable::Exists() {
  SQLiteStatement table = connection.Prepare("select 1 from sqlite_master where type = 'table' and name = ?");
  // Bind keeps a pointer to the text, so the name needs a variable that lives until the step. It
  // is unquoted because it is compared as a value, not written into the SQL.
  const std::string plainName = record.Name();
  table.Bind(1, plainName);
  return table.Step();
}

void SQLiteTable::Create() {
  SQLiteStatement existing = connection.Prepare("select name from pragma_table_info(?)");
  const std::string plainName = record.Name();
  existing.Bind(1, plainName);
  std::set<std::string, std::less<>> columns;
  while (existing.Step()) columns.emplace(existing.Text(0));

  std::string definitions;
  // If the table has id and name and the class also has rarity, one "alter table" adds rarity,
  // which is null in the old rows. Columns without a field stay. The definitions are collected
  // either way but used only for a new table.
  for (const Field& field : record) {
    if (!columns.empty() && !columns.contains(field.Name()))
      connection.Execute("alter table " + name + " add column " + ColumnDefinition(field));
    definitions += (definitions.empty() ? "" : ", ") + ColumnDefinition(field);
    if (&field == record.PrimaryKey()) definitions += " primary key";
  }
  if (columns.empty()) connection.Execute("create table " + name + " (" + definitions + ")");
}

void SQLiteTable::Drop() { connection.Execute("drop table " + name); }
void SQLiteTable::DropIfExists() { connection.Execute("drop table if exists " + name); }

void SQLiteTable::InsertOrReplace(const void* records, size_t count) {
  // Columns are named because their order in the table can differ from the fields' once some were
  // added later. Fields id and name give ("id", "name") values (?, ?).
  std::string columns, marks;
  for (const Field& field : record) {
    columns += (columns.empty() ? "" : ", ") + SQLiteConnection::Quote(field.Name());
    marks += marks.empty() ? "?" : ", ?";
  }
  SQLiteStatement insert =
      connection.Prepare("insert or replace into " + name + " (" + columns + ") values (" + marks + ")");
  for (size_t i = 0; i < count; ++i) {
    // The records lie one after another, record.size bytes apart: with a size of 48, the third
    // starts at byte 96.
    const void* row = static_cast<const char*>(records) + i * record.size;
    int position = 0;
    // A list, because its strings don't move when more are added; a growing vector would move them
    // and leave bound pointers dangling. It must last until this row's step.
    std::forward_list<std::string> texts;  // the statement only points at them
    for (const Field& field : record)
      insert.Bind(++position, HoldsRecords(*field.type)
                                  ? std::string_view(texts.emplace_front(WriteRecords(field.In(row), *field.type)))
                                  : ToColumn(field.In(row), *field.type));
    // Finishing the step resets the statement, so the next record can be bound to it without
    // preparing it again.
    insert.Step();
  }
}

// A text key points into the row, which must therefore outlive the deletion.
SQLiteValue SQLiteTable::PrimaryKeyOf(const void* row) const { return ToColumn(Key().In(row), *Key().type); }

// One prepared statement runs once per key. A key without a row deletes nothing, and a record
// class without a primary key throws before anything is deleted.
void SQLiteTable::Delete(const std::vector<SQLiteValue>& primaryKeys) {
  SQLiteStatement statement =
      connection.Prepare("delete from " + name + " where " + SQLiteConnection::Quote(Key().Name()) + " = ?");
  for (const SQLiteValue& key : primaryKeys) {
    statement.Bind(1, key);
    statement.Step();
  }
}

// An empty predicate has no clause and deletes every row.
void SQLiteTable::Delete(const Predicate& predicate) {
  SQLiteStatement statement = connection.Prepare("delete from " + name + predicate.Clause());
  predicate.BindTo(statement);
  statement.Step();
}

void SQLiteTable::Read(const Predicate& predicate, const std::function<void*()>& append) {
  SQLiteStatement rows = connection.Prepare("select * from " + name + predicate.Clause());
  predicate.BindTo(rows);
  // The table may have been made by another version of the class.
  std::vector<std::pair<int, const Field*>> fields;
  // Columns are matched to fields by name, once before the rows are read. A column without a field
  // is ignored, and a field without a column keeps what the record from append held.
  for (int column = 0; column < rows.ColumnCount(); ++column)
    if (const Field* field = record.Find(rows.ColumnName(column))) fields.emplace_back(column, field);

  while (rows.Step()) {
    // Asked for after the step has found a row, so no record is left over at the end.
    void* row = append();
    for (const auto& [column, field] : fields) FromColumn(rows, column, field->In(row), *field->type);
  }
}

int64_t SQLiteTable::Count(const Predicate& predicate) {
  SQLiteStatement count = connection.Prepare("select count(*) from " + name + predicate.Clause());
  predicate.BindTo(count);
  // An aggregate gives one row even for an empty table, so there is always a number to read.
  count.Step();
  return count.Integer(0);
}

}  // namespace Korvo
