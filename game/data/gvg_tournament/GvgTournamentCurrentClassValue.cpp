/*
 * Reads and updates class numbers kept in one stored map, whose keys join an event and a table.
 * The public getters and setters choose a field by member pointer and pass it to Read or Write,
 * and both fetch the stored value anew. Write changes a local copy, so nothing is kept until
 * SetValue.
 */
#include "game/data/gvg_tournament/GvgTournamentCurrentClassValue.h"

namespace Varek::Data::GvgTournament {

namespace {

using Value = GvgTournamentCurrentClassValue;
using Entry = Value::CurrentClassValue;

constexpr int tablesPerEvent = 10;  // a key's last digit is the table

// Group 1 gives the a field and 4 the d field; other ids give null, which Read and Write test
// before use.
int Entry::* FieldOf(int groupId) {
  constexpr int Entry::* fields[] = {&Entry::aGroupCurrentClassNo, &Entry::bGroupCurrentClassNo,
                                     &Entry::cGroupCurrentClassNo, &Entry::dGroupCurrentClassNo};
  return groupId < 1 || groupId > std::ssize(fields) ? nullptr : fields[groupId - 1];
}

int Read(int key, int Entry::* field) {
  const auto entries = Value::GetValue<Value>().currentClassNoDic;
  const auto found = entries.find(key);
  return !field || found == entries.end() ? 0 : found->second.*field;
}

void Write(int key, int Entry::* field, int classNo) {
  auto value = Value::GetValue<Value>();
  auto& entries = value.currentClassNoDic;
  // Division cuts off the table digit: for a new key 31 the bound is 30, so keys up to 29 go and
  // 30 stays.
  if (!entries.contains(key))
    entries.erase(entries.begin(), entries.lower_bound(key / tablesPerEvent * tablesPerEvent));
  Entry& entry = entries[key];
  if (field) entry.*field = classNo;
  Value::SetValue(value);
}

}  // namespace

// Event 3 with Self (1) gives 31.
int GvgTournamentCurrentClassValue::GenerateKey(int eventId, GvgTournamentTableType type) {
  return eventId * tablesPerEvent + static_cast<int>(type);
}

int GvgTournamentCurrentClassValue::GetCurrentClassNo(int key) { return Read(key, &Entry::currentClassNo); }
int GvgTournamentCurrentClassValue::GetTargetGroupCurrentClassNo(int key, int targetGroupId) {
  return Read(key, FieldOf(targetGroupId));
}

void GvgTournamentCurrentClassValue::SetCurrentClassNo(int key, int classNo) {
  Write(key, &Entry::currentClassNo, classNo);
}
void GvgTournamentCurrentClassValue::SetTargetGroupClassNo(int key, int targetGroupId, int classNo) {
  Write(key, FieldOf(targetGroupId), classNo);
}

}  // namespace Varek::Data::GvgTournament
