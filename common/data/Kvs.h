#pragma once
#include "common/LuskoCommon.h"
#include "common/data/SerializeUtil.h"
#include "framework/common/KorvoSingleton.h"

namespace LuskoCommon {

// The stored settings: one value for each class derived from StoredValueBase, kept among the preferences under the
// class's full name. Changes reach the disk with the next Preferences::Save.
class Kvs : public KorvoSingleton<Kvs> {
 public:
  // None when nothing is stored; throws when what is stored can't be read.
  template <class T>
  std::optional<T> GetDataSync() {
    const std::string text = Read(RecordTypeOf<T>());
    return text.empty() ? std::nullopt : std::optional(SerializeUtil::DeserializeObject<T>(text));
  }
  // Throws when the value is an empty optional or no setting.
  template <class T>
  void SetData(const T& value) {
    Set(&value, valueType<T>);
  }
  // Stores every setting that the data holds: itself, in arrays, and in the fields of an answer, however deep.
  template <class T>
  void SetDataRecursive(const T& data) {
    SetAll(&data, valueType<T>);
  }
  template <class T>
  void Delete() {
    Delete(RecordTypeOf<T>());
  }
  void Delete(const RecordType& type);

 private:
  static std::string Read(const RecordType& type);
  static void Set(const void* value, const ValueType& type);
  static void SetAll(const void* data, const ValueType& type);
};

}  // namespace LuskoCommon
