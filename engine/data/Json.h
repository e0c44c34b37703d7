#pragma once
#include <cstdint>
#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// A JSON value. Objects keep their keys in the order in which they were set. Reading is lenient: what is missing or of
// another type reads as null, or as the fallback that the caller names.
class Json {
 public:
  enum class Type : uint8_t { Null, Bool, Integer, Number, Text, Array, Object };
  struct Member;

  Json() = default;
  Json(std::nullptr_t) {}
  template <class T>
    requires std::is_arithmetic_v<T>
  Json(T value) {
    if constexpr (std::is_same_v<T, bool>) {
      type = Type::Bool;
      integer = value;
    } else if constexpr (std::is_integral_v<T>) {
      type = Type::Integer;
      integer = static_cast<int64_t>(value);
    } else {
      type = Type::Number;
      number = value;
    }
  }
  Json(std::string value);
  Json(std::string_view value) : Json(std::string(value)) {}
  Json(const char* value) : Json(std::string(value)) {}
  static Json Array(std::initializer_list<Json> items = {});
  static Json Object(std::initializer_list<Member> members = {});
  static Json Object(std::vector<Member> members);

  Json(const Json& other);
  Json(Json&& other) noexcept { Swap(other); }
  Json& operator=(Json other) noexcept {
    Swap(other);
    return *this;
  }
  ~Json();

  // None when the text is not one JSON value; the error then says where: "line 3, column 7: expected ':'".
  static std::optional<Json> Parse(std::string_view text, std::string* error = nullptr);
  std::string Write() const;   // compact
  std::string Pretty() const;  // indented by two, with a line break at the end

  Type GetType() const { return type; }
  bool IsNull() const { return type == Type::Null; }
  bool IsArray() const { return type == Type::Array; }
  bool IsObject() const { return type == Type::Object; }
  bool IsText() const { return type == Type::Text; }
  bool IsNumber() const { return type == Type::Integer || type == Type::Number; }

  bool Bool(bool fallback = false) const { return type == Type::Bool ? integer != 0 : fallback; }
  int Int(int fallback = 0) const;  // fractions are dropped, what doesn't fit is cut
  int64_t Int64(int64_t fallback = 0) const;
  double Double(double fallback = 0) const;
  float Float(float fallback = 0) const { return static_cast<float>(Double(fallback)); }
  const std::string& Text() const;  // empty for anything but a text
  std::string Text(std::string_view fallback) const { return type == Type::Text ? Text() : std::string(fallback); }

  size_t Size() const;                         // of an array or object
  const std::vector<Json>& Items() const;      // of an array
  const std::vector<Member>& Members() const;  // of an object
  const Json& operator[](size_t index) const;
  const Json& operator[](std::string_view key) const;
  bool Has(std::string_view key) const { return Find(key) != nullptr; }

  // A null value becomes an object or array by these; any other is a mistake of the caller and throws std::logic_error.
  Json& Set(std::string_view key, Json value);  // returns this, for chains
  Json& Add(Json value);
  Json& Edit(std::string_view key);  // the value of that key, made when missing
  void Remove(std::string_view key);

  friend bool operator==(const Json& a, const Json& b);

 private:
  friend class JsonReader;
  const Json* Find(std::string_view key) const;
  std::vector<Json>& EditItems();
  std::vector<Member>& EditMembers();
  void Swap(Json& other) noexcept {
    std::swap(type, other.type);
    std::swap(integer, other.integer);
  }

  Type type = Type::Null;
  union {
    int64_t integer = 0;
    double number;
    std::string* text;
    std::vector<Json>* items;
    std::vector<Member>* members;
  };
};

struct Json::Member {
  std::string key;
  Json value;
  friend bool operator==(const Member&, const Member&) = default;
};

}  // namespace Engine
