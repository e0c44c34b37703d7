/*
 * Passes taps in a guild battle's menu on to the battle's state or interface, and holds back the
 * call to the guild while its cool time runs.
 */
#include "game/view/gvg_battle/menu/GvgMenuButtons.h"

#include "engine/core/Time.h"
#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::Gvg {

void GvgBattleChangeButtonView::Execute(IGvgBattleStateEventHandler& state) {
  state.OnPartySequenceChange(userId);
  CurrentScreen::HidePopup(popupView, action);
}

void GvgBattleNotifyToGuildMemberButton::OnUpdate() { coolTime = std::max(coolTime - Time::Delta(), 0.0); }

void GvgBattleNotifyToGuildMemberButton::Execute(IGvgBattleUiEventHandler& controller) {
  if (coolTime > 0) return;
  coolTime = 2;
  controller.OnNotifyToGuildMember();
}

void GvgBattleNotifyToGuildMemberButton::SetInteractable(bool enable) {
  BaseButton::SetInteractable(enable);
  const auto& colors = GetColors();
  // Kept once, before the first tint, so that later calls multiply the original colour and not an
  // already dimmed one.
  if (!labelColor) labelColor = imageText->Color();
  imageText->SetColor(*labelColor * (enable ? colors.normal : colors.disabled));
}

}  // namespace Varek::View::Gvg
