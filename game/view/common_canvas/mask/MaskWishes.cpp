/*
 * Keeps one bit per type for masks and another for circles, and works out from them what is
 * visible. Ask sets bits and Withdraw clears them, but a transition's bits can outlast its
 * withdrawal until hints and page are done.
 */
#include "game/view/common_canvas/mask/MaskWishes.h"

namespace Varek::View::CommonCanvas {

namespace {

constexpr Color colors[] = {Color::FromBytes(230, 0, 18), Color::FromBytes(243, 152, 0), Color::FromBytes(255, 241, 0),
                            Color::FromBytes(0, 158, 68), Color::FromBytes(0, 104, 183), Color::FromBytes(29, 32, 136),
                            Color::FromBytes(146, 7, 131)};

}  // namespace

// What a type has asked for already is never lowered by asking again.
void MaskWishes::Ask(MaskType type, bool isForced) {
  const bool waitsForCircle = type == MaskType::Api || type == MaskType::Popup || type == MaskType::Refector;
  if (type == MaskType::Transition) isTransitionOver = false;
  // A page gets a circle but no mask.
  if (type != MaskType::WebView) masks |= Bit(type);
  if (!waitsForCircle || isForced) AskForCircle(type);
}

void MaskWishes::Withdraw(MaskType type) {
  isCircleLeft = false;
  if (type == MaskType::Transition) {
    isTransitionOver = true;
  } else {
    Drop(type);
  }
  const bool isLoading = (masks & Bit(MaskType::Tips)) || (circles & Bit(MaskType::WebView));
  // With a transition and hints asked for, Withdraw(Transition) changes no bits; Withdraw(Tips)
  // then drops both.
  if (isTransitionOver && !isLoading) Drop(MaskType::Transition);
}

void MaskWishes::Drop(MaskType type) {
  masks &= ~Bit(type);
  circles &= ~Bit(type);
  if (!circles) isCircleHidden = false;
}

void MaskWishes::WithdrawAll(bool leavesTransitionCircle) {
  // Has to be read before the reset clears the bits.
  const bool isCircleInTransition = IsCircleShown() && circles & Bit(MaskType::Transition);
  *this = {};
  isCircleLeft = isCircleInTransition && leavesTransitionCircle;
}

void MaskWishes::HideCircle() {
  isCircleLeft = false;
  // With no circle asked for there is nothing to hide, and the next one shows.
  isCircleHidden = circles != 0;
}

Color MaskWishes::MaskColor(bool isColored) const {
  if (IsMask(MaskType::Ending)) return Color::White();
  if (!isColored) return Color::Clear();
  Color sum = Color::Black();
  // Types beyond the table add no colour. The first two together exceed full red, hence the cap
  // below.
  for (size_t i = 0; i < std::size(colors); i++)
    if (masks >> i & 1) sum = {sum.r + colors[i].r, sum.g + colors[i].g, sum.b + colors[i].b};
  return {std::min(sum.r, 1.0f), std::min(sum.g, 1.0f), std::min(sum.b, 1.0f), 0.5f};
}

}  // namespace Varek::View::CommonCanvas
