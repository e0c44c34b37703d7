/*
 * Fills the header's texts: crystals and gold as numbers with commas, the guild button with a
 * localized text.
 */
#include "game/view/common_canvas/HeaderCanvas.h"

#include "game/global/LocalizationManager.h"
#include "game/global/ToStringExtand.h"
#include "game/util/ViewUtil.h"

namespace Varek::View::CommonCanvas {

void HeaderCanvas::OnCreate() {
  BaseCanvas::OnCreate();
  // The strip is switched once, at creation, so it keeps this state until something else sets it.
  headerMaskImage->SetActive(Util::ViewUtil::IsIphoneX());
}

void HeaderCanvas::SetMoney(int64_t count) {
  headerCenterParts->headerMoneyValueText->SetText(ToStringExtand::ToStringWithComma(count));
}

void HeaderCoinButton::SetUI(int coinCount) {
  headerCoinValueText->SetText(ToStringExtand::ToStringWithComma(coinCount));
}

void HeaderGuildButton::OnCreate() {
  // Starts switched off, whatever state the wired object was saved in.
  SetTapAnimation(false);
  SetUI();
}

void HeaderGuildButton::SetUI() {
  PENDING("names the player's guild");
  headerGuildNameButtonText->SetText(LocalizationManager::Localize(21391, "ギルド未解放"));
}

}  // namespace Varek::View::CommonCanvas
