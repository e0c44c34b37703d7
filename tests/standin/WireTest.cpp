/*
 * Spells out the names and types of the fields that calls carry and compares them with a kept text
 * file. WireOfTheProgram walks handlers, table routes and the remaining stored or sent records; a
 * record met inside another gets a place of its own. Write and Read turn the result into text and
 * back, and the first test reports differences both ways. The second test walks the answers by
 * itself, looking for text names that are marked as players' in one record and not in another.
 */
#include <gtest/gtest.h>

#include <set>

#include "common/data/RecordBase.h"
#include "common/data/StoredValueBase.h"
#include "engine/data/PlayersText.h"
#include "engine/data/Text.h"
#include "engine/device/Files.h"
#include "game/net/mst/MstTable.h"
#include "standin/server/Handler.h"

// Servers know the fields of a record by their names, and the stand-in shares the client's records: who renames one
// gets answers without it, while every walk goes on as before.
namespace Standin {

using namespace Engine;

namespace {

// Fields with their types, under the path of their call or under their record.
using Wire = std::map<std::string, std::set<std::string>>;

class WireOfTheProgram {
 public:
  WireOfTheProgram() {
    std::set<const RecordType*> written;
    for (const auto& [path, handler] : Handler::All()) {
      // The record is null for an answer that isn't itself a record. That does no harm, as the set
      // is only searched for records that exist.
      written.insert({&handler->requestType, handler->answerType.record});
      Add(path, "-> ", handler->requestType, path);
      if (handler->answerType.record)
        Add(path, "<- ", *handler->answerType.record, path);
      else
        wire[path].insert("<- " + NameOf(handler->answerType, path));
    }
    for (const auto& route : Varek::Net::Http::Mst::MstRoute::All())
      wire[route.Path()].insert("<- mstList: " + NameOf(*route.makeRows().type, route.Path()));
    // Records at the top of a call are skipped, since their fields stand under its path already.
    for (const RecordType* record : Records::All())
      if (!written.contains(record) && (IsStored(*record) || IsSent(*record)))
        NameOf({.kind = Kind::Record, .record = record}, "no call, but a push, a document or what is stored");
  }

  Wire wire;
  std::map<std::string, std::string> callOf;  // by record; the first of them

 private:
  // On devices, in a local table or as a setting, wherever the class stands.
  static bool IsStored(const RecordType& record) {
    return !record.Namespace().starts_with("Standin") &&
           (record.DerivesFrom(RecordTypeOf<LuskoCommon::RecordBase>()) ||
            record.DerivesFrom(RecordTypeOf<LuskoCommon::StoredValueBase>()));
  }
  static bool IsSent(const RecordType& record) {
    // With the dot, "Varek.Data" itself counts and "Varek.Database" doesn't.
    const std::string space = record.Namespace() + ".";
    return space.starts_with("Korvo.") || space.starts_with("Varek.Data.") || space.starts_with("Varek.Net.");
  }

  void Add(const std::string& place, const std::string& direction, const RecordType& record, const std::string& call) {
    for (const Field& field : record)
      wire[place].insert(fmt::format("{}{}: {}", direction, field.Name(), NameOf(*field.type, call)));
  }

  // Builds the name from the inside out: a list of optional four-byte integers is "int32?[]". The
  // call is passed along to note where a record was first met.
  std::string NameOf(const ValueType& type, const std::string& call) {
    switch (type.kind) {
      case Kind::Bool: return "bool";
      // Both sorts have the same kind; a PlayersText is told by the address of its type object.
      case Kind::Text: return &type == &valueType<PlayersText> ? "players' text" : "text";
      case Kind::DateTime: return "time";
      case Kind::Packed: return "anything";
      case Kind::Float:
      case Kind::Double: return fmt::format("float{}", type.size * 8);
      case Kind::Optional: return NameOf(*type.element, call) + "?";
      case Kind::Array:
      case Kind::List: return NameOf(*type.element, call) + "[]";
      case Kind::Map: return fmt::format("{{{}: {}}}", NameOf(*type.map->key, call), NameOf(*type.element, call));
      case Kind::Enum: {
        std::string members;
        for (const EnumMember& member : type.names()->members)
          members += fmt::format("{}{} {}", members.empty() ? "" : ", ", member.name, member.value);
        return "(" + members + ")";
      }
      case Kind::Record: {
        const std::string name = type.record->FullName();
        // Entered before its fields are walked, so a record that contains itself ends the
        // recursion when it is met again.
        if (callOf.emplace(name, call).second) Add(name, "", *type.record, call);
        return name;
      }
      default: return fmt::format("int{}", type.size * 8);
    }
  }
};

std::string Write(const Wire& wire) {
  std::string text = "What goes out (->) and comes in (<-), by call and by record. docs/calls.md says more.\n";
  for (const auto& [place, fields] : wire) {
    text += place + "\n";
    for (const std::string& field : fields) text += "  " + field + "\n";
  }
  return text;
}

// Undoes Write. The heading is taken for a place as well, but gets no fields and so never enters
// the map.
Wire Read(const std::string& text) {
  Wire wire;
  std::string place;
  for (const std::string& line : Split(text, "\n")) {
    if (line.starts_with("  "))
      wire[place].insert(line.substr(2));
    else
      place = line;
  }
  return wire;
}

}  // namespace

TEST(NamesOnTheWire, AreThoseThatServersKnow) {
  const std::string file = "game/net/wire.txt";
  const WireOfTheProgram program;
  // Has to come before the reading below, which then finds the new text. The variable's value
  // doesn't matter.
  if (std::getenv("RENEW")) WriteFile(file, Write(program.wire));
  const Wire known = Read(ReadFile(file).value());
  std::string changes;
  // The second map is a copy because looking up an unknown place adds it, with no fields. A field
  // whose type has changed is listed twice, as gone and as new.
  const auto addMissing = [&](const Wire& wire, Wire other, const char* change) {
    for (const auto& [place, fields] : wire) {
      const auto call = program.callOf.find(place);
      for (const std::string& field : fields)
        if (!other[place].contains(field))
          changes += fmt::format("{} {}{}: {}\n", change, place,
                                 call == program.callOf.end() ? "" : " (" + call->second + ")", field);
    }
  };
  addMissing(known, program.wire, "gone:");
  addMissing(program.wire, known, "new: ");
  if (!changes.empty())
    FAIL() << changes << "Servers know the names in " << file << ", or devices have stored values under them"
           << ". Where these change there, too: RENEW=1 ./test -R NamesOnTheWire";
}

// Else it comes back translated as soon as it is a text that the game has, too.
TEST(NamesOnTheWire, WhatPlayersWriteIsMarkedInEveryAnswer) {
  // Under these names both sorts of text are accepted.
  const std::set<std::string_view> ofThingsToo{"comment", "deckName", "description", "label",
                                               "message", "name",     "title"};
  std::map<std::string_view, std::string> written, others;  // the records by the names of their texts
  std::set<const RecordType*> seen;
  const std::function<void(const ValueType&)> look = [&](const ValueType& type) {
    if (type.element) look(*type.element);
    // Each record is looked at once, which also ends the walk through one that contains itself.
    if (!type.record || !seen.insert(type.record).second) return;
    for (const Field& field : *type.record) {
      if (field.type->kind == Kind::Text)
        (field.type == &valueType<PlayersText> ? written : others)[field.Name()] += type.record->FullName() + " ";
      look(*field.type);
    }
  };
  for (const auto& [path, handler] : Handler::All()) look(handler->answerType);
  for (const auto& [name, records] : written)
    if (!ofThingsToo.contains(name)) EXPECT_EQ(others[name], "") << name << " is a PlayersText in " << records;
}

}  // namespace Standin
