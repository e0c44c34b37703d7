/*
 * Holds records as JSON until they are first asked for, then as live objects, whose changes are
 * found by comparing their packed rows with those of the last time. Find moves a class from the
 * stored JSON into a Place, TakeChanges reports what differs there, and Write joins both. Apply
 * and ApplyFormer work on the stored JSON alone, so they belong before the first Find. Rows are
 * matched across runs by their numbers, which lie beside the lists in the same JSON.
 */
#include "standin/Shelf.h"

#include <algorithm>
#include <unordered_map>

#include "engine/data/MessagePack.h"
#include "engine/data/RecordJson.h"
#include "engine/data/Text.h"
#include "standin/Difference.h"

namespace Standin {

using namespace Engine;

// In packed bytes. A longer row with a list in it is also kept as a copy, so that a change can be
// written as a difference.
static constexpr size_t longRow = 1000;
static constexpr std::string_view rowNumbers = "rowNumbers";  // of the stored lists whose rows don't just count from 0

// 3, 4, 5 and 9 are [3, 3, 9, 1].
static Json RunsOf(const std::vector<int64_t>& numbers) {
  Json runs = Json::Array();
  // The inner loop leaves next behind the run. There the following run begins, and next moves one
  // further.
  for (size_t first = 0, next = 1; first < numbers.size(); first = next++) {
    while (next < numbers.size() && numbers[next] == numbers[next - 1] + 1) next++;
    runs.Add(numbers[first]).Add(next - first);
  }
  return runs;
}

static std::vector<int64_t> NumbersIn(const Json& runs) {
  std::vector<int64_t> numbers;
  for (size_t i = 0; i < runs.Size(); i += 2)
    for (int64_t k = 0; k < runs[i + 1].Int64(); k++) numbers.push_back(runs[i].Int64() + k);
  return numbers;
}

static void Number(Json& shelf, const std::string& list, const std::vector<int64_t>& numbers) {
  const Json runs = RunsOf(numbers);
  Json& all = shelf.Edit(rowNumbers);
  all.Remove(list);
  // Rows 0, 1, 2 make the single run [0, 3], which StoredNumbers can work out by itself. Rows 0
  // and 2 make [0, 1, 2, 1], which must be kept.
  if (runs.Size() > 2 || runs[0].Int64()) all.Set(list, runs);
  if (!all.Size()) shelf.Remove(rowNumbers);
}

// Which of the former rows each one is, or has taken the place of. Most lists have lost, gained or changed a row or
// two, so a row is first looked for behind the one before it.
static std::vector<std::optional<size_t>> Recognise(const std::vector<std::string>& rows,
                                                    const std::vector<std::string>& former) {
  std::vector<std::optional<size_t>> found(rows.size());
  std::vector<bool> isFree(former.size(), true);
  const auto take = [&](size_t row, size_t place) {
    if (place >= former.size() || !isFree[place]) return false;
    found[row] = place;
    isFree[place] = false;
    return true;
  };
  // Filled at the first row that isn't where it was expected, so an unchanged list never pays for
  // it. Of equal former rows it knows the first.
  std::unordered_map<std::string_view, size_t> places;
  for (size_t i = 0, next = 0; i < rows.size(); i++, next++) {
    if (next < former.size() && former[next] == rows[i] && take(i, next)) continue;
    if (places.empty())
      for (size_t k = 0; k < former.size(); k++) places.emplace(former[k], k);
    const auto place = places.find(rows[i]);
    if (place != places.end() && take(i, place->second)) next = place->second;
  }
  // Rows without an equal take the place behind their predecessor's, if it is free. When A, B, C
  // becomes A, X, C, X takes B's place and counts as its change. When A, B becomes A, X, B, that
  // place is taken and X is new.
  for (size_t i = 0, next = 0; i < rows.size(); i++)
    if (found[i] || take(i, next)) next = *found[i] + 1;
  return found;
}

const RecordType& Shelf::Place::Record() const { return *(type->kind == Kind::Array ? type->element : type)->record; }

// A single record passes for a list of one row, so both kinds share the code for packing, numbers
// and copies.
Elements Shelf::Place::Rows() const {
  return type->kind == Kind::Array ? type->Held(value.get()) : Elements{value.get(), 1};
}

std::vector<std::string> Shelf::Place::PackRows() const {
  std::vector<std::string> packed;
  const Elements rows = Rows();
  packed.reserve(rows.count);
  for (size_t i = 0; i < rows.count; i++) packed.push_back(Pack(rows[i], Record(), PackedBy::Server));
  return packed;
}

Json Shelf::Place::Write() const {
  if (type->kind == Kind::Record) return ToJson(value.get(), *type->record);
  const Elements rows = Rows();
  Json list = Json::Array();
  for (size_t i = 0; i < rows.count; i++) list.Add(ToJson(rows[i], Record()));
  return list;
}

// Goes by the size in taken, which must therefore hold the current rows before this is called.
std::shared_ptr<void> Shelf::Place::CopyIfLong(size_t row) const {
  const bool isDeep = std::ranges::any_of(Record(), [](const Field& field) { return field.type->element; });
  return isDeep && taken[row].size() > longRow ? Record().Copy(Rows()[row]) : nullptr;
}

// A short row is written as a whole, and so counts also when an earlier change of it was lost.
Json Shelf::Place::TakeChanges() {
  isInUse = false;
  const auto before = std::exchange(taken, PackRows());
  if (taken == before) return {};

  const auto former = Recognise(taken, before);
  // The former copies and numbers are set aside, as the loop builds both anew in the present order
  // of the rows.
  const auto formerCopies = std::exchange(copies, {});
  const auto formerNumbers = std::exchange(numbers, {});
  std::vector<Json::Member> changes;
  for (size_t i = 0; i < taken.size(); i++) {
    const auto place = former[i];
    // A former place alone doesn't mean that nothing changed: the row may have taken it over from
    // another.
    const bool isSame = place && before[*place] == taken[i];
    const auto copy = place ? formerCopies[*place] : nullptr;
    numbers.push_back(place ? formerNumbers[*place] : nextNumber++);
    copies.push_back(isSame ? copy : CopyIfLong(i));
    if (isSame) continue;
    const Json row = ToJson(Rows()[i], Record());
    // Without a former copy the row goes out whole, as an array of one. ApplyToList can add such a
    // row, but not one of which it gets a mere difference.
    changes.push_back(
        {std::to_string(numbers[i]), copy ? Difference(ToJson(copy.get(), Record()), row) : Json::Array({row})});
  }
  if (type->kind == Kind::Record) return changes[0].value;
  // The "#" is set even when it is null, since Apply tells a list by it. Removed rows show only
  // here: when the middle one of 0, 1, 2 goes, all that is written is "#" with [0, 1, 2, 1].
  changes.push_back({"#", numbers == formerNumbers ? Json() : RunsOf(numbers)});
  return Json::Object(std::move(changes));
}

void* Shelf::Find(const ValueType& type, std::shared_ptr<void> (*make)()) {
  const RecordType& record = *(type.kind == Kind::Array ? type.element : &type)->record;
  auto [found, isNew] = places.try_emplace(record.Name(), Place{.type = &type});
  Place& place = found->second;
  // The types are compared by address. One and All of the same class share a name, and so would
  // share a place.
  if (place.type != &type) throw std::logic_error(record.Name() + " is kept both as one record and as a list");
  if (isNew) {
    place.value = make();
    Read(place, stored[found->first]);
    if (stored.Has(found->first)) stored.Set(found->first, {});  // keeps its place
    // Taken right after reading, so that the first TakeChanges reports only what the caller has
    // changed. The copies and numbers below depend on it.
    place.taken = place.PackRows();
    for (size_t i = 0; i < place.taken.size(); i++) place.copies.push_back(place.CopyIfLong(i));
    place.numbers = StoredNumbers(found->first, place.taken.size());
    // A new row gets a number above all present ones: after 0 and 2 comes 3.
    for (const int64_t number : place.numbers) place.nextNumber = std::max(place.nextNumber, number + 1);
  }
  place.isInUse = true;
  return place.value.get();
}

void Shelf::Read(Place& place, const Json& json) const {
  const bool isList = place.type->kind == Kind::Array;
  std::string error;
  auto read = [&](const Json& from, void* to) {
    if (!FromJson(from, to, place.Record(), error)) throw std::runtime_error(place.Record().Name() + ": " + error);
  };
  if (!isList && json.IsObject()) read(json, place.value.get());
  // JSON of the other shape, or none, leaves the value as it was made.
  if (!isList || !json.IsArray()) return;
  const auto rows = place.type->Resize(place.value.get(), json.Size());
  for (size_t i = 0; i < rows.count; i++) read(json[i], rows[i]);
}

Json Shelf::Write() const {
  // Classes that nobody has asked for in this run pass through as they were stored.
  Json all = stored.IsObject() ? stored : Json::Object();
  for (const auto& [name, place] : places) {
    all.Set(name, place.Write());
    Number(all, name, place.numbers);
  }
  return all;
}

Json Shelf::TakeChanges() {
  Json changes;
  for (auto& [name, place] : places)
    if (place.isInUse)
      if (Json changed = place.TakeChanges(); !changed.IsNull()) changes.Set(name, std::move(changed));
  return changes;
}

std::vector<int64_t> Shelf::StoredNumbers(const std::string& name, size_t count) const {
  auto numbers = NumbersIn(stored[rowNumbers][name]);
  // Numbers that don't match the count of rows are dropped for 0, 1, 2 and so on. This also serves
  // lists for which none were stored.
  return numbers.size() == count ? numbers : NumbersIn(Json::Array({0, count}));
}

void Shelf::Apply(const Json& changes) {
  // Once a class is in use, its live objects no longer look at the stored JSON, and changes made
  // there would be missed.
  if (!places.empty()) throw std::logic_error("Changes come before the first use");
  for (const auto& [name, change] : changes.Members()) {
    if (change.Has("#"))
      ApplyToList(name, change);
    else
      Standin::Apply(change, stored.Edit(name));
  }
}

void Shelf::ApplyToList(const std::string& name, const Json& change) {
  Json& rows = stored.Edit(name);
  if (!rows.IsArray()) rows = Json::Array();  // an older server kept one record of this class
  std::vector<int64_t> numbers = StoredNumbers(name, rows.Size());
  size_t next = 0;
  // Leaves next at the row with this number, or at the end if there is none. Callers step past the
  // row, so numbers that follow one another are found without a search.
  const auto isThere = [&](int64_t number) {
    if (next >= numbers.size() || numbers[next] != number)
      next = static_cast<size_t>(std::ranges::find(numbers, number) - numbers.begin());
    return next < numbers.size();
  };
  for (const auto& [key, difference] : change.Members()) {
    const auto number = Engine::ParseInt64(key);
    if (!number) continue;  // "#"
    // A row that is there already is changed in place, so applying the same changes twice doesn't
    // double it. A mere difference for a lost row is passed over.
    if (isThere(*number)) {
      Standin::Apply(difference, ItemIn(rows, next++));
    } else if (IsWhole(difference)) {
      numbers.push_back(*number);
      rows.Add(difference[0]);
    }
  }
  if (const Json& order = change["#"]; !order.IsNull()) {
    // Rows that the order doesn't name are dropped, which is how removals arrive. Rows added above
    // stand at the end until they are put in their place here.
    Json ordered = Json::Array();
    std::vector<int64_t> left;
    for (const int64_t number : NumbersIn(order)) {
      if (!isThere(number)) continue;  // what added it was lost
      left.push_back(number);
      ordered.Add(std::move(ItemIn(rows, next++)));
    }
    rows = std::move(ordered);
    numbers = std::move(left);
  }
  Number(stored, name, numbers);
}

void Shelf::ApplyFormer(const Json& changes) {
  for (const auto& [name, change] : changes.Members()) {
    if (!change.IsArray()) {
      stored.Set(name, change);
      continue;
    }
    Json rows = Json::Array();
    for (const Json& step : change.Items()) {
      if (step.IsObject()) {
        rows.Add(step);
        continue;
      }
      // A pair is a stretch of the old list: [0, 2], a record, [3, 1] gives the old rows 0 and 1,
      // the record, then old row 3. The old list must stay whole until all steps are done.
      const size_t first = step[size_t{0}].Int64(), count = step[1].Int64();
      for (size_t i = first; i < std::min(first + count, stored[name].Size()); i++) rows.Add(stored[name][i]);
    }
    stored.Set(name, std::move(rows));
  }
}

}  // namespace Standin
