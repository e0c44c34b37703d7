/*
 * Fills a speech balloon and puts it in one of four corners, which all derive from upRightPosition
 * and downPosition; the left ones are mirrored.
 */
#include "game/view/gacha/animation/GachaBalloonView.h"

#include "engine/core/Log.h"

namespace Varek::View::Gacha {

void GachaBalloonView::SetUI(const std::string& text) {
  if (!text.empty()) conversationText->SetText(text);
}

void GachaBalloonView::SetUI(const std::string& text, BalloonPosition balPos) {
  // An empty text is skipped, but the balloon still moves.
  SetUI(text);
  SetPosition(balPos);
}

void GachaBalloonView::SetPosition(BalloonPosition balPos) {
  using enum BalloonPosition;
  // Clears the mirroring of an earlier left position, which would otherwise stay on when the
  // balloon moves to the right.
  ResetRotation();
  Transform& place = GetRectTransform();
  const Vector2 up = upRightPosition;
  switch (balPos) {
    case UpRight: return place.SetAnchoredPosition(up);
    case DownRight: return place.SetAnchoredPosition({up.x, downPosition});
    case UpLeft:
    // With the default of 40 and 430, UpLeft gives -40 and 430, DownLeft -40 and -260.
    case DownLeft: place.SetAnchoredPosition({-up.x, balPos == UpLeft ? up.y : downPosition}); return Reverse(place);
    case None: return place.SetAnchoredPosition({});
    // The Recycle positions end here: the balloon stays where it was, though already unmirrored.
    default: Log::Warning("不明のBalloonPosition : {}", NameOf(balPos));
  }
}

void GachaBalloonView::ResetRotation() {
  for (Transform* part : {&GetRectTransform(), &TextTransform()}) {
    part->SetRotation(0);
    part->SetMirrored(false);
  }
}

void GachaBalloonView::Reverse(Transform& rectTransform) {
  rectTransform.SetMirrored(true);
  TextTransform().SetMirrored(true);
}

void GachaBalloonView::SetX(Transform& rectTransform, float newX) {
  rectTransform.SetAnchoredPosition({newX, rectTransform.AnchoredPosition().y});
}

void GachaBalloonView::SetY(Transform& rectTransform, float newY) {
  rectTransform.SetAnchoredPosition({rectTransform.AnchoredPosition().x, newY});
}

}  // namespace Varek::View::Gacha
