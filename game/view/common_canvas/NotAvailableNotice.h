#pragma once
#include "engine/core/Wired.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::CommonCanvas {

// Answers a tap toward something that the client doesn't have yet. It takes no touches and fades by itself. A move to
// an unknown screen and an unknown popup show it; any other `PENDING` that the player has asked for calls Show.
class NotAvailableNotice : public Component {
 public:
  static void Show();

 protected:
  void OnEnable() override { StartTask(Appear()); }

 private:
  WIRED(Text, noticeText);
  Routine Appear();
};

}  // namespace Varek::View::CommonCanvas

namespace Varek {
using View::CommonCanvas::NotAvailableNotice;
}
