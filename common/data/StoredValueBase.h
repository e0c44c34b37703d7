#pragma once
#include "common/data/Kvs.h"
#include "engine/core/Callback.h"

namespace LuskoCommon {

// Base of every setting that Kvs keeps, one value a class.
struct StoredValueBase {
  // The stored setting, or a fresh one when none is stored or it can't be read any more.
  template <class T>
  static T GetValue();
  // Stores the setting, or every setting that the value holds.
  template <class T>
  static void SetValue(const T& value) {
    Kvs::Instance().SetDataRecursive(value);
  }

  RECORD(StoredValueBase)
};

// Settings that are meant to outlive the emptying of the cache.
struct ExcludeDeleteStoredValueBase : StoredValueBase {
  RECORD(ExcludeDeleteStoredValueBase)
};

template <class T>
T StoredValueBase::GetValue() {
  try {
    if (auto stored = Kvs::Instance().GetDataSync<T>()) return std::move(*stored);
  } catch (...) {
    LogCurrentException(__PRETTY_FUNCTION__);
  }
  return T();
}

}  // namespace LuskoCommon
