#pragma once
#include "engine/figures/Figure.h"

namespace Varek::View::Skeleton {

// Eyes that close for a moment every three or four seconds. Rigs differ in what they call them.
struct EyeBlink {
  // Closed eyes open again by themselves; fixed ones stay as they are.
  enum class State { Open, AboutToClose, Closed, DamageRequested, Fixed };
  static constexpr const char* Slot = "1.Eye";

  const char *open, *closed, *damaged;
  State eyeBlinkProcessId = State::Open;
  double eyeBlinkTime = 0, eyeOpenTime = 0;

  void Apply(Engine::Figure& figure);  // once a frame
  void Show(Engine::Figure& figure, State state, const char* eye);
};

}  // namespace Varek::View::Skeleton
