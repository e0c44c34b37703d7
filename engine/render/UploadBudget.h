#pragma once

namespace Engine {

// While one lives, only so many new large pictures go to the device; the others show a frame or two later, as if they
// had been decoded later. A screen that fades in would otherwise send all of them within one frame.
class UploadBudget {
 public:
  UploadBudget() { current = this; }
  ~UploadBudget() { current = nullptr; }
  UploadBudget(const UploadBudget&) = delete;
  UploadBudget& operator=(const UploadBudget&) = delete;

  // The first picture always goes, however large it is.
  static bool Take(int pixels) {
    if (!current) return true;
    if (current->taken > 0 && current->taken + pixels > MostPixels) return false;
    current->taken += pixels;
    return true;
  }

 private:
  static constexpr int MostPixels = 600'000;
  static inline UploadBudget* current = nullptr;
  int taken = 0;
};

}  // namespace Engine
