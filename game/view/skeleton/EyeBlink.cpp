/*
 * Makes a figure blink by swapping its eye attachment, with one clock for the open eye and one for
 * any other.
 */
#include "game/view/skeleton/EyeBlink.h"

#include "engine/core/Random.h"
#include "engine/core/Time.h"

using namespace Engine;

namespace Varek::View::Skeleton {

void EyeBlink::Apply(Figure& figure) {
  constexpr double longestLook = 4.1, blinkTime = 0.1;
  const bool isOpen = figure.Attachment(Slot) == open;
  // Damaged eyes aren't the open ones, so this stays 0 and no blink is due while they are fixed.
  eyeOpenTime = isOpen ? eyeOpenTime + Time::Delta() : 0;
  eyeBlinkTime = isOpen ? 0 : eyeBlinkTime + Time::Delta();
  if (eyeOpenTime > longestLook || eyeBlinkProcessId == State::AboutToClose) {
    Show(figure, State::Closed, closed);
  } else if (eyeBlinkProcessId == State::DamageRequested) {
    Show(figure, State::Fixed, damaged);
  } else if (eyeBlinkProcessId == State::Closed && eyeBlinkTime > blinkTime) {
    // A head start for the next look: at 0.6 the eyes close about 3.5 seconds later.
    eyeOpenTime = Random::Value();
    Show(figure, State::Open, open);
  }
}

void EyeBlink::Show(Figure& figure, State state, const char* eye) {
  eyeBlinkProcessId = state;
  figure.SetAttachment(Slot, eye);
}

}  // namespace Varek::View::Skeleton
