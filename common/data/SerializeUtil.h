#pragma once
#include <stdexcept>

#include "common/LuskoCommon.h"
#include "engine/data/Record.h"

namespace LuskoCommon {

// Records as Base64 text, for this client to read again. The text carries the fields' names and types: after a change
// of the class, fields that are gone or have another type are passed over, and new ones keep their defaults.
class SerializeUtil {
 public:
  template <class T>
  static std::string SerializeObject(const T& object) {
    return Write(&object, RecordTypeOf<T>());
  }
  // Throws std::runtime_error for a damaged text and for one of another class.
  template <class T>
  static T DeserializeObject(std::string_view text) {
    T object;
    Read(text, &object, RecordTypeOf<T>());
    return object;
  }

  // The same for records whose class is known only when the program runs.
  static std::string Write(const void* record, const RecordType& type);
  static void Read(std::string_view text, void* record, const RecordType& type);
};

}  // namespace LuskoCommon
