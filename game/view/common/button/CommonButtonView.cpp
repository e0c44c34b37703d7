/*
 * Switches a button between its usable and unusable looks, by plain colours or by two designs from
 * scene data. Both ways also switch the press animation and colour the label, and skip a label or
 * animation that isn't there. The sorting button shares the switch for touches but shows its state
 * by swapping two objects.
 */
#include "game/view/common/button/CommonButtonView.h"

#include "engine/ui/TextEffects.h"
#include "engine/ui/looks/SceneFiles.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/config/ViewDefine.h"
#include "game/view/common/button/ButtonAnimationTrigger.h"

namespace Varek::View::Common {

static void SetButtonUsable(Button& button, bool enable) {
  button.SetInteractable(enable);
  button.SetEnabled(enable);
}

void CommonButtonView::SetState(bool enable, bool isOnlyColor) {
  // With isOnlyColor the button keeps the touch state it has: SetDisableOnlyColor after SetDisable
  // doesn't make it touchable again.
  if (!isOnlyColor) SetButtonUsable(*button, enable);
  if (const auto image = GetComponent<Image>())
    image->SetColor(enable ? ViewDefine::buttonEnableColor : ViewDefine::buttonDisableColor);
  SetAnimated(enable);
  SetTextColors(enable ? ViewDefine::buttonEnableColor : ViewDefine::buttonLabelDisableColor);
}

void CommonButtonView::SetStateButtonParam(bool enable, bool isOnlyColor) {
  const auto& [on, off] = onOffButtonParam.Get();
  const ButtonParam& look = enable ? on : off;
  // Chosen for each state on its own: with a picture for on but none for off, the button uses its
  // design while on and the plain grey while off.
  if (look.buttonImage.empty()) return SetState(enable, isOnlyColor);
  if (!isOnlyColor) SetButtonUsable(*button, enable);
  GetObject().NeedComponent<Image>()->SetSprite(SpriteSource::Find(look.buttonImage));
  SetAnimated(enable);
  // A colour name that isn't found leaves the present colour as it is.
  if (const auto color = SceneFiles::FindColor(look.textColor)) SetTextColors(*color);
  const auto label = Label();
  const auto shadow = label ? label->GetComponent<Shadow>() : nullptr;
  const auto color = SceneFiles::FindColor(look.textShadowColor);
  if (shadow && color) shadow->SetEffectColor(*color);
}

void CommonButtonView::SetAnimated(bool enable) {
  if (const auto animation = GetComponent<ButtonAnimationTrigger>()) animation->SetEnabled(enable);
}

void CommonButtonView::SetTextColors(const Color& color) {
  if (const auto label = Label()) {
    label->SetColor(color);
    label->SetTint({});  // dimmed a second time by the button, it couldn't be read
  }
  if (const auto picture = GetObject().Child("buttonTextImage")) picture->GetComponent<Image>()->SetColor(color);
}

Ref<Text> CommonButtonView::Label() const {
  const auto label = GetObject().Child("label");
  return label ? label->GetComponent<Text>() : nullptr;
}

void CommonButtonView::SetEnableColorOnlyTextVerDarkBrown() {
  if (const auto label = Label()) label->SetColor(ViewDefine::buttonEnableDarkBrownColor);
}
void CommonButtonView::SetButtonText(const std::string& text) {
  if (const auto label = Label()) label->SetText(text);
}

void BaseSortingButtonView::SetState(bool sorted) {
  // Kept because OnStart shows it again; a true that was set before the start would otherwise fall
  // back to unsorted.
  state = sorted;
  sortedView->SetActive(sorted);
  unsortedView->SetActive(!sorted);
}

void BaseSortingButtonView::EnableSort(bool enable) {
  SetButtonUsable(*viewButton, enable);
  viewButton->GetComponent<Image>()->SetColor(enable ? ViewDefine::buttonEnableColor : ViewDefine::buttonDisableColor);
  // Enabling doesn't bring the mark back, so a list that is still sorted has to call
  // SetState(true) afterwards.
  if (!enable) SetState(false);
}

}  // namespace Varek::View::Common
