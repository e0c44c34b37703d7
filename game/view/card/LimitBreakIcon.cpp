/*
 * Shows limit breaks in one of two ways: through the animators of the pips, or by switching plain
 * gem images on and off with the animators disabled. The animated way keeps its two counts,
 * because ShowStates runs again on each enable and ShineAnimation reads the second of them later.
 * The plain way keeps nothing.
 */
#include "game/view/card/LimitBreakIcon.h"

#include "engine/core/Log.h"
#include "game/util/ViewUtil.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/common_canvas/CanvasScalerExtension.h"

namespace Varek::View::Card {

namespace {

// A count may equal the size, which is a full row: with four pips 0 to 4 fit, and 5 does not.
bool Fits(int count, const auto& pips) { return count >= 0 && count <= std::ssize(pips); }

}  // namespace

void LimitBreakIcon::OnStart() {
  if (!Util::ViewUtil::IsIphoneX()) return;
  constexpr Vector2 shift{0, CommonCanvas::CanvasScalerExtension::AndroidLongPhoneYOffset};
  // The shift is taken from wherever the effects stand, so a second run would move them further.
  for (const auto* effects : {&limitBreakShiningEffectList, &limitBreakShineEffectList})
    for (const auto& effect : *effects)
      effect->GetTransform().SetLocalPosition(effect->GetTransform().LocalPosition() - shift);
}

void LimitBreakIcon::SetLimitBreakIconTypeView(int limitBreakCountNum, int afterCount) {
  afterLimitBreakCountNum = afterCount;
  if (!Fits(limitBreakCountNum, limitBreakIconPartsList) || !Fits(afterCount, limitBreakIconPartsList))
    return Log::Error("{}", noSuchValue);
  reachedCount = limitBreakCountNum;
  ShowStates();
}

void LimitBreakIcon::ShowStates() {
  using enum LimitBreakPip::State;
  for (int i = 0; const auto& pip : limitBreakIconPartsList) {
    // With 1 reached and 3 after, the four pips become Reached, Coming, Coming, Open. The animator
    // gets the enum's numbers, so reordering State would change what it plays.
    pip->animator->SetInteger("state", static_cast<int>(i < reachedCount              ? Reached
                                                        : i < afterLimitBreakCountNum ? Coming
                                                                                      : Open));
    i++;
  }
}

void LimitBreakIcon::SetLimitBreakIconTypeViewWithOutAnimator(int limitBreakCountNum) {
  for (const auto& pip : limitBreakIconPartsList) pip->animator->SetEnabled(false);
  // A layout may do without these images. Past this point an empty list would log an error for a
  // count above 0.
  if (limitBreakOnIconPartsList.empty()) return;
  if (!Fits(limitBreakCountNum, limitBreakOnIconPartsList)) return Log::Error("{}", noSuchValue);
  for (int i = 0; const auto& gem : limitBreakOnIconPartsList) {
    gem->SetAlpha(1);
    ShowPart(gem, i++ < limitBreakCountNum);
  }
}

void LimitBreakIcon::ShineAnimation() {
  Log::Debug("ShineAnimation");
  // Uses the after count of the last SetLimitBreakIconTypeView; before such a call it is 0 and no
  // pip gets the trigger.
  for (int i = 0; const auto& pip : limitBreakIconPartsList)
    if (i++ < afterLimitBreakCountNum) pip->animator->SetTrigger("shining");
}

}  // namespace Varek::View::Card
