/*
 * Runs the two buttons that act without a card: Execute sends the request that fits the own
 * guild's siege mode, then starts a rest. useCheck is the gate that OnPointerClick reads; Rest and
 * Block close it, and Clear or the end of the rest opens it. The mask is only the picture of this:
 * DrainMask animates it and leaves useCheck alone.
 */
#include "game/view/gvg_battle/GvgBattleModeButtons.h"

#include "engine/motion/Tween.h"
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/model/gvg_battle/GvgBattleModel.h"

namespace Varek::View::GvgBattle {

static GvgBattleSiegeMode OwnMode() {
  const auto guild = Model::GvgBattle::GvgBattleGuildModelRepository::FindOwn();
  // Without an own guild the mode counts as Field, so both buttons send their ordinary request.
  return guild ? guild.SiegeMode() : GvgBattleSiegeMode::Field;
}

// --- What they have in common

void GvgBattleModeButton::OnPointerClick(const Pointer& pointer) {
  if (!useCheck) BaseButton::OnPointerClick(pointer);
}

// The task is the screen's: it goes on while the button is switched off.
void GvgBattleModeButton::Rest() {
  useCheck = true;
  // An older wait, left running, would open the button before the new rest is over.
  coolTimeAsync.Stop();
  coolTimeAsync = CurrentScreen::Run(CoolTimeAsync());
}

Routine GvgBattleModeButton::CoolTimeAsync() {
  co_await Seconds(baseCoolTime);
  useCheck = false;
  // Clear asks this handle whether a rest is still running.
  coolTimeAsync = {};
}

void GvgBattleModeButton::Activate(bool enable) {
  if (!isLock) {
    if (enable)
      Clear();
    else
      Block();
  }
}

void GvgBattleModeButton::Block() {
  // A drain that is still running would lower the mask again after it is set to 1.
  Tween::Kill(coolTimeMask);
  coolTimeAsync.Stop();
  coolTimeMask->SetFillAmount(1);
  useCheck = true;
}

void GvgBattleModeButton::Clear() {
  // The attack button calls this on each update while it is unlocked and the SP suffice, so a rest
  // and its draining mask have to survive it.
  if (coolTimeAsync.IsRunning()) return;
  coolTimeMask->SetFillAmount(0);
  useCheck = false;
}

void GvgBattleModeButton::DrainMask(float seconds) {
  Tween::Kill(coolTimeMask);
  coolTimeMask->SetFillAmount(1);
  Tween::Property(coolTimeMask, &Image::FillAmount, &Image::SetFillAmount, 0.0f, seconds)
      .SetEase(Ease::Linear)
      .OnComplete([flash = availableView.Get()] { flash->SetTrigger("White"); });
}

// --- The attack

void GvgBattleNormalCardButton::OnUpdate() {
  if (IsLocked()) return;
  const auto own = Model::GvgBattle::GvgBattleGuildMemberModelRepository::FindOwn();
  if (own) {
    if (own->gvgSp < needSP)
      Block();
    else
      Clear();
  }
}

void GvgBattleNormalCardButton::Execute(IGvgBattleStateEventHandler& state) {
  if (OwnMode() == GvgBattleSiegeMode::Siege) {
    Log::Debug("OnUseNormalAttackSiege");
    state.OnUseNormalAttackSiege();
  } else {
    Log::Debug("OnUseNormalAttack");
    CurrentScreen::Send<EventHandler::Battle::IBattleEventHandler>([](auto& screen) { screen.OnUseNormalAttack(); });
  }
  Rest();
}

// --- The revival

void GvgBattleRecoverySiegePlayerButton::Execute(IGvgBattleStateEventHandler& state) {
  if (OwnMode() == GvgBattleSiegeMode::Recovery)
    state.OnUseRecoverySiegePlayer();
  else
    state.OnUseRecoveryPlayer();
  Rest();
}

void GvgBattleRecoverySiegePlayerButton::ButtonImageChagne(GvgBattleSiegeMode mode) {
  const bool isRecovery = mode == GvgBattleSiegeMode::Recovery;
  buttonImageNormal->GetObject().SetActive(!isRecovery);
  buttonImageRevival->GetObject().SetActive(isRecovery);
}

}  // namespace Varek::View::GvgBattle
