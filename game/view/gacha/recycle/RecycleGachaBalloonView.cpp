/*
 * Places the balloon for a speaker, clearing the rotation left by the last one before it turns or
 * leans again.
 */
#include "game/view/gacha/recycle/RecycleGachaBalloonView.h"

#include "engine/core/Log.h"

namespace Varek::View::Gacha {

void RecycleGachaBalloonView::SetPosition(BalloonPosition balPos) {
  using enum BalloonPosition;
  ResetRotation();
  Transform& place = GetRectTransform();
  switch (balPos) {
    case RecycleDownLeft:
    case RecycleDownRight: {
      const bool isTurned = balPos == RecycleDownLeft;
      place.SetAnchoredPosition(downBalloonPosition);
      // Turned round, the text sits 5 further left, at -5 instead of 0.
      TextTransform().SetAnchoredPosition(isTurned ? downBalloonTextReversePosition : downBalloonTextPosition);
      if (isTurned) Reverse(place);
      return;
    }
    case RecycleUpperLeft:
    case RecycleUpperRight:
    case RecycleUpperMiddle: place.SetAnchoredPosition(upperBallonnPosition); break;
    case None: return place.SetAnchoredPosition({});
    // An unknown position is only logged: the balloon stays where it was, but its rotation has
    // already been reset.
    default: return Log::Warning("不明のBalloonPosition : {}", NameOf(balPos));
  }
  if (balPos == RecycleUpperLeft) SetRotation(recycleUpperLeftTurn);
  if (balPos == RecycleUpperRight) SetRotation(recycleUpperRightTurn);
}

void RecycleGachaBalloonView::SetRotation(float degrees) {
  GetRectTransform().SetRotation(degrees);
  // The opposite angle cancels the balloon's: -45 and 45 add up to 0.
  TextTransform().SetRotation(-degrees);
}

}  // namespace Varek::View::Gacha
