#pragma once
#include "engine/ui/Screen.h"
#include "game/Varek.h"

namespace Varek::Util {

class ViewUtil {
 public:
  // In pixels, as the device reports them.
  static inline Vector2 androidRealSize, androidLayoutSize;

  // A screen so long that many views lay themselves out differently, whatever the device.
  static bool IsIphoneX() {
    constexpr float longSizeAspectRatio = 1.93f;
    return Screen::Size().y / Screen::Size().x >= longSizeAspectRatio;
  }
};

}  // namespace Varek::Util
