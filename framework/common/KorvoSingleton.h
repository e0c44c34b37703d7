#pragma once

namespace Korvo {

// Base of managers, repositories and stores: one object a class, made on first use and never destroyed.
template <class T>
class KorvoSingleton {
 public:
  static T& Instance() {
    static T& instance = *new T;
    return instance;
  }

  KorvoSingleton(const KorvoSingleton&) = delete;
  KorvoSingleton& operator=(const KorvoSingleton&) = delete;

 protected:
  KorvoSingleton() = default;
};

}  // namespace Korvo
