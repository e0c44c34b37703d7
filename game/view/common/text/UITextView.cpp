/*
 * Shows numbers as digit pictures, and gives unchosen tabs a plain look.
 */
#include "game/view/common/text/UITextView.h"

#include <algorithm>

namespace Varek::View::Common {

// Fills from the last image backwards: 42 with a maximum of 999 on three images gives 2, 4, 0,
// which reads 042. A negative maximum counts as 0.
void AbstractUITextView::setUITexTData(const Images& dataToNotify, const Images& sampleImage, int value, int maxValue) {
  int rest = std::clamp(value, 0, std::max(maxValue, 0));
  for (size_t i = dataToNotify.size(); i-- > 0; rest /= 10)
    dataToNotify[i]->SetSprite(sampleImage[rest % 10]->Sprite());
}

void UITextView::OnCreate() {
  for (const auto& digit : FontContainer) digit->GetObject().SetActive(false);
}

void TabMenuOffButtonView::OnEnable() {
  imageTab->SetColor(Color::White());
  textShadow->SetEffectColor(Color::White());
  GetObject().GetTransform().SetLocalPosition({});
}

}  // namespace Varek::View::Common
