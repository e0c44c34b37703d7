#pragma once
#include <functional>

#include "common/LuskoCommon.h"
#include "engine/core/Time.h"

namespace LuskoCommon {

// Fires again and again after its limit of game time. Its owner updates it once a frame; what a late frame is over the
// limit is dropped.
class Timer {
 public:
  explicit Timer(bool isEnable = true) : isEnable(isEnable) {}

  float currentTime = 0, limitTime = 0;
  std::function<void()> fireDelegate;

  float RemainingTime() const { return limitTime - currentTime; }
  bool IsEnable() const { return isEnable; }
  void SetEnable(bool value) {
    isEnable = value;
    if (!value) currentTime = 0;
  }
  void Reset() {
    currentTime = 0;
    isEnable = true;
  }

  // True when it fired.
  bool Update() {
    if (!isEnable) return false;
    currentTime += static_cast<float>(Time::Delta());
    if (currentTime < limitTime) return false;
    currentTime = 0;
    if (fireDelegate) fireDelegate();
    return true;
  }

 private:
  bool isEnable;
};

}  // namespace LuskoCommon
