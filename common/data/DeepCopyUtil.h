#pragma once
#include <optional>
#include <vector>

#include "common/LuskoCommon.h"
#include "engine/core/Ptr.h"

namespace LuskoCommon {

struct DeepCopyUtil {
  // Records own all that they hold: their copies share nothing.
  template <class T>
  static T DeepClone(const T& source) {
    return source;
  }
  template <class T>
  static Ptr<T> DeepClone(const Ptr<T>& source) {
    return MakePtr<T>(*source);
  }
  // An answer's records, each for itself, as stores and models share them.
  template <class T>
  static std::vector<Ptr<T>> Share(const std::vector<T>& records) {
    std::vector<Ptr<T>> shared;
    shared.reserve(records.size());
    for (const T& record : records) shared.push_back(MakePtr<T>(record));
    return shared;
  }
  template <class T>
  static Ptr<T> Share(const std::optional<T>& record) {
    return record ? MakePtr<T>(*record) : nullptr;
  }
};

}  // namespace LuskoCommon
