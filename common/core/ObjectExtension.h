#pragma once
#include "common/LuskoCommon.h"
#include "engine/data/Record.h"

namespace LuskoCommon {

// A text in a colour: a name, or "#" and hexadecimal digits.
std::string WithColor(std::string_view origin, std::string_view color);

// Narrows the listing of a kind of record to some of its members, in this order. Without one, all are listed.
//   static const DumpAttribute guildOnly(valueType<GvgBattleGetInfoRes>, {"guild"});
class DumpAttribute {
 public:
  explicit DumpAttribute(const ValueType& type, std::vector<std::string_view> keys = {});
  ~DumpAttribute();
  DumpAttribute(const DumpAttribute&) = delete;

  static const DumpAttribute* Of(const ValueType& type);
  bool isAllOn() const { return keys.empty(); }

  const ValueType& type;
  const std::vector<std::string_view> keys;
};

// A readable listing of a record with everything in it, one value a line. Without a name it bears that of its class.
std::string DumpValue(const ValueType& type, const void* value, std::string_view name, int rank = 0);
template <class T>
std::string Dump(const T& value, std::string_view name = "", int rank = 0) {
  return DumpValue(valueType<T>, &value, name, rank);
}

}  // namespace LuskoCommon
