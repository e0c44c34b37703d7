/*
 * Writes a record as JSON by walking the description of its type. WriteRecord and WriteList put
 * down names and brackets and hand each value to Write, which comes back to them for nested
 * records and lists. Write has no result: a value counts as left out when the text has not grown,
 * so its callers compare the length before and after.
 */
#include "standin/guild_battle/CompactJson.h"

#include <fmt/format.h>

#include "engine/data/Json.h"
#include "engine/data/Number.h"

namespace Standin::GuildBattle {
namespace {

using Engine::Kind;

void Write(std::string& text, const Engine::ValueType& type, const void* value);

void WriteRecord(std::string& text, const Engine::RecordType& type, const void* record) {
  text += '{';
  for (bool isFirst = true; const auto& field : type) {
    const size_t before = text.size();
    text.append(isFirst ? "\"" : ",\"").append(field.Name()).append("\":");
    const size_t bare = text.size();
    Write(text, *field.type, field.In(record));
    // The name is written before it is known whether a value follows. With a = 0 and b = 5, a's
    // name is cut off again and isFirst stays true, so b gets no comma: {"b":5}.
    if (text.size() == bare)
      text.resize(before);
    else
      isFirst = false;
  }
  text += '}';
}

void WriteList(std::string& text, const Engine::ValueType& type, const void* list) {
  const auto held = type.Held(list);
  if (held.count == 0) return;
  text += '[';
  for (size_t i = 0; i < held.count; i++) {
    if (i) text += ',';
    const size_t bare = text.size();
    Write(text, *type.element, held[i]);
    // An element can't be left out, or those after it would move up: 0 and 5 give [0,5]. An empty
    // text among others becomes 0, too.
    if (text.size() == bare) text += '0';
  }
  text += ']';
}

// Nothing for a value that can be left out.
void Write(std::string& text, const Engine::ValueType& type, const void* value) {
  switch (type.kind) {
    // Writes at least {}, so a nested record keeps its name even when all in it is empty.
    case Kind::Record: return WriteRecord(text, *type.record, value);
    case Kind::Array:
    case Kind::List: return WriteList(text, type, value);
    case Kind::Optional:
      if (const auto held = type.Held(value); held.count) Write(text, *type.element, held.first);
      return;
    case Kind::Text:
      if (const auto& words = *static_cast<const std::string*>(value); !words.empty())
        text += Engine::Json(words).Write();
      return;
    case Kind::DateTime:
      if (const auto time = *static_cast<const Engine::DateTime*>(value); time != Engine::DateTime())
        text += '"' + time.ToString("yyyy-MM-dd HH:mm:ss") + '"';
      return;
    default:
      Engine::UseNumber(type.kind, const_cast<void*>(value), [&](auto number) {
        if (number != decltype(number)()) text += fmt::to_string(number);
      });
  }
}

}  // namespace

std::string CompactJson(const void* record, const Engine::RecordType& type) {
  std::string text;
  WriteRecord(text, type, record);
  return text;
}

}  // namespace Standin::GuildBattle
