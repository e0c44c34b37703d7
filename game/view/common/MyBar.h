#pragma once
#include "engine/ui/control/ListView.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// Stands beside a list that snaps. It lets the list run free under a finger, and snaps it at once when the finger
// leaves it nearly still.
class MyBar : public Component, public IBeginDrag, public IEndDrag, public IPointerUp {
 public:
  void OnBeginDrag(const Pointer&) override {
    list->SetSnapping(false);
    list->SetInertia(true);
  }
  void OnEndDrag(const Pointer&) override { list->SetSnapping(true); }
  void OnPointerUp(const Pointer&) override {
    if (list->Velocity().Length() <= StillSpeed) list->Snap();
  }

 private:
  static constexpr float StillSpeed = 1;

  WIRED_SELF(ListView, list);
};

}  // namespace Varek::View::Common
