/*
 * Runs a one-time announcement through the enabling and disabling of its own object. Initialize
 * fills it first, OnSetNewOpenEffect makes it active, and OnEnable then keeps the button locked
 * for waitTimeBeforeCloseEffect. Closing merely deactivates the object; OnDisable destroys it and
 * reports to the callback.
 */
#include "game/view/gacha/step_up/GachaStepupLapBonusResultEffectView.h"

#include "game/config/gacha/GachaDefine.h"
#include "game/util/ViewUtil.h"

namespace Varek::View::Gacha {

void GachaStepupLapBonusResultEffectView::OnCreate() {
  closeButton->onClick.Add({this, &GachaStepupLapBonusResultEffectView::OnSetNewCloseEffect});
}

void GachaStepupLapBonusResultEffectView::Initialize(const std::string& text, const SpritePtr& sprite,
                                                     Callback<> callback) {
  rewardItemValueText->SetText(text);
  if (sprite) itemImage->SetSprite(sprite);
  this->callback = std::move(callback);
}

void GachaStepupLapBonusResultEffectView::OnSetNewOpenEffect() {
  GetObject().SetActive(true);
  newEffectMove->SetBool(GachaDefine::LapBonusOnSetNewOpenEffectTagText, true);
  closeButton->GetObject().SetActive(true);
}

void GachaStepupLapBonusResultEffectView::OnEnable() {
  if (Util::ViewUtil::IsIphoneX()) {
    constexpr float beyondTheEdges = -145;
    GetObject().GetTransform().Stretch(0, 0, beyondTheEdges, beyondTheEdges);
  }
  StartTask(AllowClosingLater());
}

Routine GachaStepupLapBonusResultEffectView::AllowClosingLater() {
  closeButton->SetInteractable(false);
  co_await Seconds(waitTimeBeforeCloseEffect);
  closeButton->SetInteractable(true);
}

void GachaStepupLapBonusResultEffectView::OnDisable() {
  // An object that is already being destroyed ends here, without running the callback.
  if (GetObject().IsDying()) return;
  GetObject().Destroy();
  // The callback is taken out of the member before it runs, so it can't run twice.
  if (const auto closed = std::exchange(callback, {})) closed();
}

}  // namespace Varek::View::Gacha
