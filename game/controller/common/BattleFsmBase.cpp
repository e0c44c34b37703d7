#include "game/controller/common/BattleFsmBase.h"

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/ui/Input.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/common/LuskoReflectorRoom.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Common {

static constexpr double waitHasJoinRoomSec = 20, silenceSeconds = 4;
static constexpr float attackLockSeconds = 4;

// --- The relay

void BattleFsmBase::HideLoadingMask() {
  for (const auto mask : {MaskType::Tips, MaskType::Ending}) IEventMask::Instance()->Hide(mask);
}

void BattleFsmBase::ShowDisconnectPopup() {
  if (std::exchange(Screen()->isDisconnected, true)) return;
  Log::Warning("#ShowDisconnectPopup");
  HideLoadingMask();
  if (ReflectorConnector::Instance().IsLost()) return;  // told on every screen, and leads to the title
  ShowFarewell(LocalizationManager::Localize(20988, "通信に失敗しました。\nトップページに戻ります。"),
               SceneType::Login);
}

void BattleFsmBase::ShowFarewell(const std::string& text, SceneType destination) {
  HideLoadingMask();
  const auto screen = Screen();
  const Callback<> leave = [screen, destination] { screen->OnTransitionSceneStart(destination, LoadMode::Replace); };
  screen->OnShowPopup(BaseController::CommonOKPopupName,
                      GeneralPopupView::InitData{.description = text, .okAct = leave, .isAndroidBackEnable = false});
}

RoutineOf<bool> BattleFsmBase::OpenRelay() {
  auto& relay = ReflectorConnector::Instance();
  relay.Open(RelayUrl());
  co_await Until([&] { return relay.IsOpen() || relay.HasGivenUp(); });
  co_return relay.IsOpen();
}

RoutineOf<bool> BattleFsmBase::WaitUntilJoined() {
  const double end = Time::Now() + waitHasJoinRoomSec;
  const auto room = RelayRoom();
  const auto screen = Screen();
  // What the player is being told may be the reason.
  const auto isOverdue = [&] { return Time::Now() >= end && !screen->IsOpenPopup(); };
  // A room that has lost its connection doesn't know it before there is a new one.
  const auto hasJoined = [&] { return room->Connection->IsOpen() && room->HasJoinedRoom(); };
  co_await Until([&] { return !room || hasJoined() || room->Connection->IsLost() || isOverdue(); });
  co_return room ? hasJoined() : false;
}

Routine BattleFsmBase::CheckAndReconnect(Callback<> callback) {
  auto& relay = ReflectorConnector::Instance();
  const bool isOpen = relay.IsOpen() || co_await OpenRelay();
  if (isOpen) relay.GetDefaultConnection();
  const bool hasJoined = isOpen && co_await WaitUntilJoined();
  if (!RelayRoom() || IsEnding()) co_return;  // the battle has ended or been left meanwhile
  if (hasJoined)
    callback();
  else
    ShowDisconnectPopup();
}

// A battle whose end has begun needs the relay no more. Before that the server pushes each second.
Routine BattleFsmBase::WatchRelay() {
  bool isAwaited = false;
  co_await Until([&] {
    const auto room = RelayRoom();
    const bool isGone = !room || room->Connection->IsLost() || ReflectorConnector::Instance().HasGivenUp();
    const bool isSilent =
        !isGone && !IsEnding() && !Screen()->IsOpenPopup() && room->Connection->SilentSeconds() > silenceSeconds;
    // A circle, and the player can leave.
    if (isSilent && !isAwaited) IEventMask::Instance()->Show(MaskType::WebView);
    if (isAwaited && !isSilent) IEventMask::Instance()->Hide(MaskType::WebView);
    isAwaited = isSilent;
    return isGone;
  });
  if (RelayRoom() && !IsEnding()) ShowDisconnectPopup();
}

// --- The finger

void BattleFsmBase::FollowFinger() {
  // A quick tap has closed its popup before the finger is polled, and must not reach the figure beneath.
  const bool wasCovered = std::exchange(isCovered, IsCovered());
  if (Input::FirstFinger().wentDown && !wasCovered && !touchProcess.IsRunning())
    touchProcess = Screen()->StartTask(TouchCoroutine());
}

Routine BattleFsmBase::TouchCoroutine() {
  normalConnectAttackTargetList.clear();
  co_await TouchProcess();
  // However the touch has ended, and whoever has fallen meanwhile, nothing of the chain stays to be seen.
  for (const auto& view : normalConnectAttackTargetList)
    if (view && !view->isOwn) view->EraseLink();
  normalConnectAttackTargetList.clear();
  ResetTargetCancelReserve();
}

Routine BattleFsmBase::TouchProcess() {
  Screen()->isClickAnyButtonForTargetCancel = false;
  if (!TakesTouch()) co_return;
  while (Input::FirstFinger().isDown && !Input::FirstFinger().wentUp) {
    if (!HoldsTouch()) co_return;
    std::erase_if(normalConnectAttackTargetList, [](const auto& view) { return !view; });
    UpdateTargetOrMultiAttack();
    co_await NextFrame();
  }
  ExecuteTargetOrMultiAttackOrTargetCancel();
}

void BattleFsmBase::Touch(const Avatars::value_type& view) {
  auto& chain = normalConnectAttackTargetList;
  if (view->isOwn && !chain.empty()) return;
  if (std::ranges::any_of(chain, [&](const auto& each) { return each->isOwn || each == view; })) return;
  if (!chain.empty()) chain.back()->DrawLinkTo(*view);
  chain.push_back(view);
}

bool BattleFsmBase::CancelReservedTarget(const Avatars& met) {
  if (!met.empty() || Screen()->isClickAnyButtonForTargetCancel) return false;
  if (!reserveOwnTargetCancel && !reserveEnemyTargetCancel) return false;
  CancelTarget(reserveOwnTargetCancel);
  return true;
}

void BattleFsmBase::SetOwnTargetMemberRank(int memberRank) {
  Screen()->ownGuildTargetRank = memberRank;
  MarkTarget(memberRank, true);
}

void BattleFsmBase::SetEnemyTargetMemberRank(int memberRank) {
  Screen()->enemyGuildTargetRank = memberRank;
  MarkTarget(memberRank, false);
}

void BattleFsmBase::NormalAttackCoolTime() {
  normalAttackWaitCoolTime.Stop();
  normalAttackWaitCoolTime = StartTask(NormalAttackWaitCoolTime());
}

Routine BattleFsmBase::NormalAttackWaitCoolTime() { co_await Seconds(attackLockSeconds); }

}  // namespace Varek::Controller::Common
