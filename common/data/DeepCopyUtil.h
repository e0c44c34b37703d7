#pragma once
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
};

}  // namespace LuskoCommon
