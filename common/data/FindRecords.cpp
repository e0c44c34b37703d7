/*
 * Walks a value by its type description, through records, arrays and optionals, and reports the
 * records whose class derives from a base.
 */
#include "common/data/FindRecords.h"

namespace LuskoCommon {

void FindRecords(const void* data, const ValueType& type, const RecordType& base,
                 const std::function<void(const RecordType&, const void* first, size_t count)>& onFound) {
  const auto isWanted = [&](const ValueType& each) {
    return each.kind == Kind::Record && each.record->DerivesFrom(base);
  };
  // A match ends the descent: wanted records inside it aren't reported separately.
  if (isWanted(type)) {
    onFound(*type.record, data, 1);
  } else if (type.kind == Kind::Record) {
    for (const Field& field : *type.record) FindRecords(field.In(data), *field.type, base, onFound);
  } else if (type.kind == Kind::Array || type.kind == Kind::Optional) {
    const Elements elements = type.Held(const_cast<void*>(data));
    // An array of wanted records is reported in one call, even with a count of 0. An optional
    // takes the loop below, so an empty one reports nothing.
    if (type.kind == Kind::Array && isWanted(*type.element))
      return onFound(*type.element->record, elements.first, elements.count);
    for (size_t i = 0; i < elements.count; ++i) FindRecords(elements[i], *type.element, base, onFound);
  }
}

}  // namespace LuskoCommon
