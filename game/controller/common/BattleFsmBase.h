#pragma once
#include "engine/stage/Lens.h"
#include "engine/states/StateGraph.h"
#include "game/controller/common/BattleScreen.h"
#include "game/view/character/battle/CharacterActionViewBase.h"

namespace Varek::Net::Common {
class LuskoReflectorRoom;
}

namespace Varek::Controller::Common {

// What the states of all battles do alike. They follow the finger over the stage: a tap names a target, a drag chains
// enemies. And they keep the relay's room, or lead the player out when it is lost.
class BattleFsmBase : public StateBehaviour {
 public:
  using Avatars = std::vector<Ref<View::Character::CharacterActionViewBase>>;

  static constexpr const char* OwnTargetCancelTag = "OwnTargetCancel";
  static constexpr const char* EnemyTargetCancelTag = "EnemyTargetCancel";

  void SetOwnTargetMemberRank(int memberRank);
  void SetEnemyTargetMemberRank(int memberRank);
  void CancelTarget(bool isOwn) {
    if (isOwn)
      SetOwnTargetMemberRank(0);
    else
      SetEnemyTargetMemberRank(0);
  }
  void ResetTargetCancelReserve() { reserveOwnTargetCancel = reserveEnemyTargetCancel = false; }
  void NormalAttackCoolTime();  // taps on the stage don't attack for a while

  void ShowDisconnectPopup();
  // A message over whatever mask is up; however it is closed, the player leaves for that screen.
  void ShowFarewell(const std::string& text, SceneType destination);
  // Opens the relay when it isn't open, and waits until the room takes commands. When that fails the player is told, in
  // place of the callback.
  Routine CheckAndReconnect(Callback<> callback);

 protected:
  Ref<BattleScreen> Screen() const { return GetComponent<BattleScreen>(); }

  // --- What each kind of battle answers

  virtual std::string RelayUrl() const = 0;
  virtual std::shared_ptr<Net::Common::LuskoReflectorRoom> RelayRoom()
      const = 0;                      // none once the battle needs it no more
  virtual bool IsEnding() const = 0;  // so its relay may go

  virtual void MarkTarget(int memberRank, bool isOwn) = 0;  // on the stage
  virtual bool IsCovered() const = 0;                       // by a window
  virtual bool TakesTouch() const = 0;                      // asked when a finger comes down
  virtual bool HoldsTouch() const = 0;           // and once a frame until it is lifted; false drops the touch
  virtual void UpdateTargetOrMultiAttack() = 0;  // once a frame
  virtual void ExecuteTargetOrMultiAttackOrTargetCancel() = 0;  // when it is lifted

  // --- The relay

  static void HideLoadingMask();
  RoutineOf<bool> OpenRelay();
  RoutineOf<bool> WaitUntilJoined();
  Routine WatchRelay();  // for as long as there is a room

  // --- The finger

  void FollowFinger();  // once a frame
  // An ally is touched alone, and each enemy once.
  void Touch(const Avatars::value_type& view);
  // False when the touch has met anybody, or no area for that.
  bool CancelReservedTarget(const Avatars& met);
  bool IsResting() const { return normalAttackWaitCoolTime.IsRunning(); }

  Avatars normalConnectAttackTargetList;  // that the present touch has passed
  bool reserveOwnTargetCancel = false, reserveEnemyTargetCancel = false;

 private:
  Routine TouchCoroutine();
  Routine TouchProcess();
  Routine NormalAttackWaitCoolTime();

  bool isCovered = false;  // in the last frame
  TaskHandle touchProcess, normalAttackWaitCoolTime;
};

}  // namespace Varek::Controller::Common

namespace Varek {
using Controller::Common::BattleFsmBase;
}
