/*
 * Holds, compares, writes and parses JSON values. A Json is a type tag and a union; texts, arrays
 * and objects live on the heap and belong to the one value that points to them, so the tag decides
 * what is copied and freed. Lookups that find nothing give shared empty values, while the editing
 * methods turn a null into the container they need and throw for other types. Writing walks the
 * tree recursively, and Parse runs a JsonReader that moves one pointer through the text, fills the
 * values in place and stops at the first error.
 */
#include "engine/data/Json.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <limits>
#include <stdexcept>

#include "engine/data/Text.h"

namespace Engine {

// Reading recurses once per level, so this bounds the stack a text can use. The outermost value
// has depth 0, and one at depth 201 is refused. Values built in code are not held to it.
static constexpr int MaxDepth = 200;

Json::Json(std::string value) : type(Type::Text), text(new std::string(std::move(value))) {}

Json Json::Array(std::initializer_list<Json> items) {
  Json array;
  // EditItems makes the null an array even when the list is empty, so Array() is written as [] and
  // not as null.
  array.EditItems() = items;
  return array;
}

Json Json::Object(std::initializer_list<Member> members) { return Object(std::vector<Member>(members)); }

Json Json::Object(std::vector<Member> members) {
  Json object;
  // The members are taken as they come, with no check for equal keys.
  object.EditMembers() = std::move(members);
  return object;
}

// Copying integer takes over the union's eight bytes, which is enough for bools and numbers. For
// the other types that is a pointer owned by `other`, so it is replaced by a deep copy; otherwise
// both destructors would delete the same object.
Json::Json(const Json& other) : type(other.type), integer(other.integer) {
  if (type == Type::Text) text = new std::string(*other.text);
  if (type == Type::Array) items = new std::vector<Json>(*other.items);
  if (type == Type::Object) members = new std::vector<Member>(*other.members);
}

Json::~Json() {
  if (type == Type::Text) delete text;
  if (type == Type::Array) delete items;
  if (type == Type::Object) delete members;
}

int64_t Json::Int64(int64_t fallback) const {
  if (type == Type::Integer) return integer;
  if (type != Type::Number || std::isnan(number)) return fallback;
  // Converting a double that doesn't fit is undefined, so the limits are checked first. 2^63 is
  // one more than the largest int64_t and is cut, while -2^63 just fits, hence >= here and <
  // below.
  if (number >= 0x1p63) return std::numeric_limits<int64_t>::max();
  return number < -0x1p63 ? std::numeric_limits<int64_t>::min() : static_cast<int64_t>(number);
}

int Json::Int(int fallback) const {
  return static_cast<int>(
      std::clamp<int64_t>(Int64(fallback), std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

double Json::Double(double fallback) const {
  if (type == Type::Integer) return static_cast<double>(integer);
  return type == Type::Number ? number : fallback;
}

const std::string& Json::Text() const {
  // A static, so that the reference returned for other types stays valid.
  static const std::string none;
  return type == Type::Text ? *text : none;
}

const std::vector<Json>& Json::Items() const {
  static const std::vector<Json> none;
  return type == Type::Array ? *items : none;
}

const std::vector<Json::Member>& Json::Members() const {
  static const std::vector<Member> none;
  return type == Type::Object ? *members : none;
}

size_t Json::Size() const { return type == Type::Object ? members->size() : Items().size(); }

static const Json& Missing() {
  // One shared null lets lookups be chained: value["a"]["b"][0] reads as null when "a" is missing.
  static const Json null{};
  return null;
}

const Json& Json::operator[](size_t index) const { return index < Items().size() ? Items()[index] : Missing(); }

const Json& Json::operator[](std::string_view key) const {
  auto found = Find(key);
  return found ? *found : Missing();
}

// Of equal keys, which only a parsed text can have, the last one counts.
const Json* Json::Find(std::string_view key) const {
  auto& all = Members();
  // The search is linear and goes from the back. For anything but an object Members() is empty, so
  // the result is null.
  auto found = std::find_if(all.rbegin(), all.rend(), [&](auto& member) { return member.key == key; });
  return found == all.rend() ? nullptr : &found->value;
}

std::vector<Json>& Json::EditItems() {
  if (type == Type::Null) {
    type = Type::Array;
    items = new std::vector<Json>;
  }
  if (type != Type::Array) throw std::logic_error("not a JSON array");
  return *items;
}

std::vector<Json::Member>& Json::EditMembers() {
  if (type == Type::Null) {
    type = Type::Object;
    members = new std::vector<Member>;
  }
  if (type != Type::Object) throw std::logic_error("not a JSON object");
  return *members;
}

Json& Json::Edit(std::string_view key) {
  // This comes before Find because it makes a null an object and throws for other types. A new key
  // goes to the end, and the returned reference holds until the members are next added to or
  // removed.
  auto& all = EditMembers();
  if (auto found = Find(key)) return const_cast<Json&>(*found);
  return all.emplace_back(Member{std::string(key), {}}).value;
}

Json& Json::Set(std::string_view key, Json value) {
  // An existing key keeps its place. `value` is a copy of its own, so it may come from this same
  // object even if Edit moves the members in memory.
  Edit(key) = std::move(value);
  return *this;
}

Json& Json::Add(Json value) {
  EditItems().push_back(std::move(value));
  return *this;
}

void Json::Remove(std::string_view key) {
  // Takes out every member with the key; otherwise an earlier duplicate would become visible to
  // Find. The order of the rest stays.
  std::erase_if(EditMembers(), [&](auto& member) { return member.key == key; });
}

bool operator==(const Json& a, const Json& b) {
  // An integer and a real number compare as doubles, so 1 equals 1.0. Two integers are compared
  // exactly further down.
  if (a.IsNumber() && b.IsNumber() && a.type != b.type) return a.Double() == b.Double();
  if (a.type != b.type) return false;
  switch (a.type) {
    case Json::Type::Number: return a.number == b.number;
    case Json::Type::Text: return *a.text == *b.text;
    case Json::Type::Array: return *a.items == *b.items;
    // The order counts here: {"a":1,"b":2} and {"b":2,"a":1} are not equal.
    case Json::Type::Object: return *a.members == *b.members;
    case Json::Type::Null:
    case Json::Type::Bool:
    case Json::Type::Integer: break;
  }
  // Null keeps the 0 that integer starts with, so two nulls are equal.
  return a.integer == b.integer;
}

// ---- Writing

static void WriteText(std::string& out, std::string_view text) {
  out += '"';
  const char *at = text.data(), *const end = at + text.size();
  while (true) {
    // Copies runs of plain characters in one go. The cast to unsigned char matters: where char is
    // signed, UTF-8 bytes from 0x80 up would be negative and be taken for control characters.
    const char* from = at;
    while (at != end && *at != '"' && *at != '\\' && static_cast<unsigned char>(*at) >= 0x20) ++at;
    out.append(from, at - from);
    if (at == end) break;
    switch (const char c = *at++) {
      case '"': out += "\\\""; break;
      case '\\': out += "\\\\"; break;
      case '\n': out += "\\n"; break;
      case '\r': out += "\\r"; break;
      case '\t': out += "\\t"; break;
      default: fmt::format_to(std::back_inserter(out), "\\u{:04x}", c);
    }
  }
  out += '"';
}

// An indent below zero writes everything on one line.
static void WriteValue(std::string& out, const Json& value, int indent) {
  const int inner = indent < 0 ? -1 : indent + 2;
  auto newLine = [&](int width) {
    if (indent >= 0) {
      out += '\n';
      out.append(width, ' ');
    }
  };
  auto list = [&](char open, char close, auto& all, auto&& writeOne) {
    out += open;
    for (auto& one : all) {
      // Comparing addresses tells the first element, the one without a comma in front.
      if (&one != &all.front()) out += ',';
      newLine(inner);
      writeOne(one);
    }
    // An empty list skips this line break and stays "[]" or "{}" in indented text too.
    if (!all.empty()) newLine(indent);
    out += close;
  };
  switch (value.GetType()) {
    case Json::Type::Null: out += "null"; break;
    case Json::Type::Bool: out += value.Bool() ? "true" : "false"; break;
    case Json::Type::Integer: fmt::format_to(std::back_inserter(out), "{}", value.Int64()); break;
    case Json::Type::Number:
      if (std::isfinite(value.Double())) {
        fmt::format_to(std::back_inserter(out), "{}", value.Double());
      } else {
        // JSON has no form for infinity or NaN, so they read back as null.
        out += "null";
      }
      break;
    case Json::Type::Text: WriteText(out, value.Text()); break;
    case Json::Type::Array: list('[', ']', value.Items(), [&](auto& item) { WriteValue(out, item, inner); }); break;
    case Json::Type::Object:
      list('{', '}', value.Members(), [&](auto& member) {
        WriteText(out, member.key);
        out += indent < 0 ? ":" : ": ";
        WriteValue(out, member.value, inner);
      });
  }
}

std::string Json::Write() const {
  std::string out;
  WriteValue(out, *this, -1);
  return out;
}

std::string Json::Pretty() const {
  std::string out;
  WriteValue(out, *this, 0);
  return out += '\n';
}

// ---- Reading

// Every function reads from the place where the text stands and returns false after it has noted an error.
class JsonReader {
 public:
  // The reader holds pointers into the text, which must stay alive while it reads.
  explicit JsonReader(std::string_view text) : start(text.data()), at(start), end(start + text.size()) {}

  bool Document(Json& value) {
    if (!Value(value, 0)) return false;
    SkipSpace();
    return at == end || Fail("something follows the value");
  }

  std::string error;

 private:
  bool Fail(std::string_view what) {
    auto before = std::string_view(start, at - start);
    auto lineStart = before.rfind('\n') + 1;  // 0 when there is none
    error = fmt::format("line {}, column {}: {}", std::count(before.begin(), before.end(), '\n') + 1,
                        before.size() - lineStart + 1, what);
    return false;
  }

  void SkipSpace() {
    while (at != end && (*at == ' ' || *at == '\n' || *at == '\r' || *at == '\t')) ++at;
  }

  bool Skip(char c) {
    SkipSpace();
    // Notes no error, since callers also use it to test for optional signs. The spaces are already
    // passed, so a Fail that follows points at the unexpected character.
    if (at == end || *at != c) return false;
    ++at;
    return true;
  }

  bool Word(std::string_view word, Json& value, Json result) {
    if (!std::string_view(at, end - at).starts_with(word)) return Fail("expected a value");
    at += word.size();
    value = std::move(result);
    return true;
  }

  bool Value(Json& value, int depth) {
    if (depth > MaxDepth) return Fail("nested too deeply");
    SkipSpace();
    if (at == end) return Fail("expected a value");
    switch (*at) {
      case '{': return Object(value, depth);
      case '[': return Array(value, depth);
      // The assignment makes the value a text first, so that Text can append straight to its
      // string.
      case '"': value = std::string(); return Text(*value.text);
      case 't': return Word("true", value, true);
      case 'f': return Word("false", value, false);
      case 'n': return Word("null", value, nullptr);
      default: return Number(value);
    }
  }

  bool Array(Json& value, int depth) {
    ++at;
    auto& items = value.EditItems();
    if (Skip(']')) return true;
    do {
      // The new item is null, as EditItems and EditMembers need it. After a comma a value must
      // follow, so "[1,]" fails at the bracket.
      if (!Value(items.emplace_back(), depth + 1)) return false;
    } while (Skip(','));
    return Skip(']') || Fail("expected ',' or ']'");
  }

  bool Object(Json& value, int depth) {
    ++at;
    auto& members = value.EditMembers();
    if (Skip('}')) return true;
    do {
      SkipSpace();
      if (at == end || *at != '"') return Fail("expected a key");
      // Appended without a search for the key, so duplicates stay in the list and Find settles
      // which one counts.
      auto& member = members.emplace_back();
      if (!Text(member.key)) return false;
      if (!Skip(':')) return Fail("expected ':'");
      if (!Value(member.value, depth + 1)) return false;
    } while (Skip(','));
    return Skip('}') || Fail("expected ',' or '}'");
  }

  bool Number(Json& value) {
    const char* from = at;
    auto digits = [&] {
      const char* first = at;
      while (at != end && *at >= '0' && *at <= '9') ++at;
      return at != first;
    };
    if (*at == '-') ++at;
    if (!digits()) {
      at = from;
      return Fail("expected a value");
    }
    bool isInteger = true;
    if (at != end && *at == '.') {
      ++at;
      isInteger = false;
      if (!digits()) return Fail("expected a digit");
    }
    if (at != end && (*at == 'e' || *at == 'E')) {
      ++at;
      isInteger = false;
      if (at != end && (*at == '+' || *at == '-')) ++at;
      if (!digits()) return Fail("expected a digit");
    }
    int64_t integer;
    // Whole numbers beyond int64_t fail here and are read as a double below: 9223372036854775808
    // becomes a Number. "1.0" and "1e3" are Numbers too, whatever their value.
    if (isInteger && std::from_chars(from, at, integer).ec == std::errc()) {
      value = integer;
      return true;
    }
    double number = 0;
    if (std::from_chars(from, at, number).ec != std::errc()) return Fail("a number that is too large");
    value = number;
    return true;
  }

  bool Hex(uint32_t& unit) {
    if (end - at < 4) return Fail("expected four hexadecimal digits");
    auto read = std::from_chars(at, at + 4, unit, 16);
    // from_chars stops at the first character that is no hexadecimal digit, so fewer than four are
    // noticed by where it ended.
    if (read.ptr != at + 4) return Fail("expected four hexadecimal digits");
    at += 4;
    return true;
  }

  bool Unicode(std::string& text) {
    uint32_t code, low;
    if (!Hex(code)) return false;
    if (code >= 0xd800 && code < 0xdc00 && end - at >= 2 && at[0] == '\\' && at[1] == 'u') {
      at += 2;
      if (!Hex(low)) return false;
      code = low >= 0xdc00 && low < 0xe000 ? 0x10000 + ((code - 0xd800) << 10) + (low - 0xdc00) : 0xfffd;
    }
    AppendUtf8(text, code);
    return true;
  }

  bool Text(std::string& text) {
    ++at;
    while (true) {
      const char* from = at;
      while (at != end && *at != '"' && *at != '\\' && static_cast<unsigned char>(*at) >= 0x20) ++at;
      text.append(from, at);
      if (at == end) return Fail("a text without an end");
      if (*at == '"') {
        ++at;
        return true;
      }
      if (*at != '\\') return Fail("a control character in a text");
      if (++at == end) return Fail("a text without an end");
      // The two strings run in parallel: 'n' is at index 5 in the first, and the line feed at
      // index 5 in the second.
      static constexpr std::string_view escapes = "\"\\/bfnrt", characters = "\"\\/\b\f\n\r\t";
      char c = *at++;
      if (c == 'u') {
        if (!Unicode(text)) return false;
      } else if (auto index = escapes.find(c); index != escapes.npos) {
        text += characters[index];
      } else {
        // Steps back so that the error names the column of the unknown character.
        --at;
        return Fail("an unknown escape");
      }
    }
  }

  const char* start;
  const char* at;
  const char* end;
};

std::optional<Json> Json::Parse(std::string_view text, std::string* error) {
  JsonReader reader(text);
  Json value;
  // On failure the half-filled value is dropped and the caller gets the error text alone; on
  // success *error is left untouched.
  if (reader.Document(value)) return value;
  if (error) *error = reader.error;
  return std::nullopt;
}

}  // namespace Engine
