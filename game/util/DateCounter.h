/*
 * Holds the labels of a date display, and places the date label when the component is created.
 */
#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Text.h"
#include "game/util/ViewUtil.h"

namespace Varek::Util {

// The labels of a date display.
class DateCounter : public Component {
 public:
  static constexpr const char* format = "yyyy/MM/dd HH:mm:ss";

  WIRED(Text, dateText);
  WIRED(Text, serverBaseDateText);
  WIRED(Text, timeZone);
  WIRED(Text, serverUtcDateText);

 protected:
  void OnCreate() override {
    // Only long screens get this position; on others the label stays where its layout put it.
    if (ViewUtil::IsIphoneX()) dateText->GetObject().GetTransform().SetAnchoredPosition({0, 40});
  }
};

}  // namespace Varek::Util
