#pragma once
#include "game/controller/quest_battle/QuestBattleFsmBase.h"

namespace Varek::Controller::QuestBattle {

// The first state: reads the battle, loads stage and display, joins the room, and chooses where the battle goes on. It
// hears of members who join or retire, and of its own return after a cut, for as long as the battle lasts.
class QuestBattleInitialStageFsm : public QuestBattleFsmBase {
 public:
  StateLink onFinish, onFinishRestartInNormalWave, onFinishRestartInBossWave, onFinishAlreadyClearedAtJoined;

  std::string BattlePlayScene() const;
  std::string BattleUiScene() const;

  void OnCauseError(const Json& payload) override;
  void OnCauseAppError(const BriscResError& error) override;
  void OnUserRetire(const QuestBattleUserRetireRes& res);
  void OnReturnToRoom(const QuestBattleJoinRoomMeRes&) { CatchUp(); }

 private:
  void OnStateBegin() override;
  void OnStateEnd() override;

  Routine WaitLoadScene();
  Routine DownloadStageAndWaveData();
  Routine AddViewScene();
  Routine SetupSocket();
  Routine WatchRoom();  // for as long as there is one
  void SetupCommonSocketEvent();
  Routine InitUiManager();
  Routine InitPlayManager();
  void RestoreAiMode();
  void CatchUp();
  bool IsUnderWay() const;  // the battle was there before this screen
  const StateLink& NextLink() const;

  bool isChatLoaded = false, isHudLoaded = false;
};

}  // namespace Varek::Controller::QuestBattle
