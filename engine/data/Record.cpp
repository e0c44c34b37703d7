/*
 * Answers questions about record classes and enumerations from their constant tables. The linker
 * gathers the RecordTypes in one section; on first use they are named and sorted once, and the
 * lookups of Records all work on that list. MakeEnumType recovers the members' names from the text
 * of their declaration.
 */
#include "engine/data/Record.h"

#include <algorithm>
#include <span>
#include <stdexcept>

namespace Engine {

// The linker's bounds of the section that holds every RecordType.
extern "C" {
// Weak, so that a program without any record still links: the section is then missing, both bounds
// are null and the list is empty.
[[gnu::weak]] extern const RecordType __start_engine_records[];
[[gnu::weak]] extern const RecordType __stop_engine_records[];
}

// The first match wins, so a record's own field hides one of the same name in a base.
const Field* RecordType::Find(std::string_view field) const {
  auto found = std::find_if(begin(), end(), [&](const Field& f) { return f.Name() == field; });
  return found == end() ? nullptr : found;
}

const Field* RecordType::PrimaryKey() const { return primaryKeyName ? Find(primaryKeyName) : nullptr; }

bool RecordType::DerivesFrom(const RecordType& other) const {
  for (auto type = this; type; type = type->base) {
    if (type == &other) return true;
  }
  return false;
}

std::string RecordType::Name() const { return std::string(SimpleName(cppName.substr(0, cppName.find('<')))); }

std::string RecordType::FullName() const {
  // Template arguments are cut off first, so that their own "::" can't add dots to the name.
  std::string name = DottedName(cppName.substr(0, cppName.find('<')));
  // RECORD(Outer::Inner, …) says how many of the last dots join classes.
  size_t dot = name.size();
  for (std::string_view written = writtenName; written.find("::") != written.npos;
       written = written.substr(written.find("::") + 2)) {
    // Works from the right, one dot for each "::" written: Outer::Inner turns "A.B.Outer.Inner"
    // into "A.B.Outer+Inner".
    dot = name.rfind('.', dot - 1);
    name[dot] = '+';
  }
  return name;
}

std::string RecordType::Namespace() const {
  std::string name = FullName();
  auto dot = name.rfind('.');
  return dot == std::string::npos ? "" : name.substr(0, dot);
}

static std::vector<std::pair<std::string, const RecordType*>> NamedRecords() {
  std::vector<std::pair<std::string, const RecordType*>> named;
  for (auto& type : std::span(__start_engine_records, __stop_engine_records))
    named.emplace_back(type.FullName(), &type);
  std::sort(named.begin(), named.end());
  return named;
}

static const auto& Named() {
  // Never deleted, so the list can still be used while other static objects are destroyed at exit.
  static const auto& named = *new auto(NamedRecords());
  return named;
}

const std::vector<const RecordType*>& Records::All() {
  static const auto& all = *new auto([] {
    std::vector<const RecordType*> types;
    for (auto& [name, type] : Named()) types.push_back(type);
    return types;
  }());
  return all;
}

const RecordType* Records::Find(std::string_view fullName) {
  auto& named = Named();
  // Needs the order by name that NamedRecords sorts into.
  auto found =
      std::lower_bound(named.begin(), named.end(), fullName, [](auto& entry, auto name) { return entry.first < name; });
  return found != named.end() && found->first == fullName ? found->second : nullptr;
}

std::vector<const RecordType*> Records::InNamespace(std::string_view name) {
  std::vector<const RecordType*> inside;
  for (auto& [fullName, type] : Named()) {
    // The dot keeps out names that merely begin alike: "A.Data" takes in "A.Data.Mst.X" but not
    // "A.Database.X".
    if (fullName.starts_with(name) && fullName.size() > name.size() && fullName[name.size()] == '.')
      inside.push_back(type);
  }
  return inside;
}

void Records::RequireUniqueNames(const RecordType& base) {
  std::map<std::string, const RecordType*> seen;
  for (auto type : All()) {
    if (!type->DerivesFrom(base)) continue;
    auto [other, isNew] = seen.emplace(type->Name(), type);
    if (!isNew) throw std::logic_error(type->FullName() + " and " + other->second->FullName() + " share a simple name");
  }
}

std::string_view EnumType::NameOf(int value) const {
  auto found = std::find_if(members.begin(), members.end(), [&](auto& member) { return member.value == value; });
  return found == members.end() ? std::string_view() : found->name;
}

std::optional<int> EnumType::ValueOf(std::string_view name) const {
  auto found = std::find_if(members.begin(), members.end(), [&](auto& member) { return member.name == name; });
  return found == members.end() ? std::nullopt : std::optional(found->value);
}

// From "None, Main = 10, Sub" and the values 0, 10, 11 it pairs each name with the next value, so
// values must hold one for every name. Commas inside parentheses, as in "A = Max(1, 2)", don't
// start a new name. The names are views into declaration, which must outlive the result.
EnumType MakeEnumType(std::string_view declaration, const EnumValue* values) {
  EnumType type;
  int depth = 0;
  bool atName = true;
  for (size_t i = 0; i < declaration.size(); ++i) {
    char c = declaration[i];
    if (atName && c != ' ') {
      size_t end = std::min(declaration.find_first_of(" ,=", i), declaration.size());
      type.members.push_back({declaration.substr(i, end - i), values++->value});
      i = end - 1;
      atName = false;
    } else if (c == ',' && depth == 0) {
      atName = true;
    } else {
      depth += (c == '(') - (c == ')');
    }
  }
  return type;
}

}  // namespace Engine
