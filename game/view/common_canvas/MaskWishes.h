#pragma once
#include <cstdint>

#include "engine/core/Geometry.h"
#include "game/Varek.h"

namespace Varek::View::CommonCanvas {

// Who may ask for the mask of EventMaskCanvas.
enum class MaskType {
  Api,         // a call that the player waits for; the circle comes when it takes longer
  Transition,  // a move to another screen
  Scene,       // a screen that loads its data
  Tips,        // hints to read while a battle loads
  Popup,       // one that opens or closes
  Refector,
  Retry,    // a call that is made again
  WebView,  // a page that loads: a circle, but no mask
  Ending    // the way into the last battle, all in white
};

// Decides what is to be seen from what everybody has asked for. Nothing here remembers what was seen before, so that no
// order of showing and hiding leaves a mask behind.
class MaskWishes {
 public:
  void Ask(MaskType type, bool isForced);
  void AskForCircle(MaskType type) { circles |= Bit(type); }
  void Withdraw(MaskType type);
  void WithdrawAll(bool leavesTransitionCircle);
  void HideCircle();  // until the next one asks when nobody did

  bool IsMask() const { return masks != 0; }
  bool IsCircle() const { return circles != 0; }
  bool IsMask(MaskType type) const { return masks & Bit(type); }
  bool IsCircleShown() const { return (circles || isCircleLeft) && !isCircleHidden; }

  // Of the mask. Coloured, it tells who asks; else it can't be seen.
  Color MaskColor(bool isColored) const;

 private:
  static constexpr uint32_t Bit(MaskType type) { return 1u << static_cast<int>(type); }
  void Drop(MaskType type);

  uint32_t masks = 0, circles = 0;
  bool isTransitionOver = false;  // but hints or a page still load
  bool isCircleLeft = false;      // of a transition whose masks have all been taken away
  bool isCircleHidden = false;
};

}  // namespace Varek::View::CommonCanvas
