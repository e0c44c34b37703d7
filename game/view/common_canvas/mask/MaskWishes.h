#pragma once
#include <cstdint>

#include "engine/core/Geometry.h"
#include "game/event_handler/common/IEventMask.h"

namespace Varek::View::CommonCanvas {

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
  // A page that loads can be left, and so can a battle whose relay is silent.
  bool IsCircleOfPage() const { return circles == Bit(MaskType::WebView) && !isCircleLeft; }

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
