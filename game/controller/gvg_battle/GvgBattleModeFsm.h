#pragma once
#include "game/controller/gvg_battle/GvgBattleFsmBase.h"

namespace Varek::Controller::GvgBattle {

// A state in which the battle is seen. A situation reaches the stage and the display a little after it has come.
class GvgBattleShownFsm : public GvgBattleFsmBase {
 public:
  GvgBattleSiegeMode OnGetSiegeMode() override { return mode; }
  void OnSetScreenDirection(Direction direction) override { Stage().HideCharacter(direction); }
  void OnViewChatTextInStage(const std::string& val, const Model::Chat::ChatStampMstModel& stampModel, int type,
                             Ref<SceneObject> target, bool isFront) override;

 protected:
  // A guild that recovers hides its back row, and what that says.
  GvgBattleShownFsm(GvgBattleSiegeMode mode, bool showsBackRow) : mode(mode), showsBackRow(showsBackRow) {}
  Routine ScheduleAsync(GvgBattleSystemScheduleInfoRes res, bool isForStage);

  const GvgBattleSiegeMode mode;

 private:
  const bool showsBackRow;
};

// Before the battle: the opening, and rows and decks that change for nothing.
class GvgBattleEveFsm : public GvgBattleShownFsm {
 public:
  GvgBattleEveFsm() : GvgBattleShownFsm(GvgBattleSiegeMode::Field, true) {}
  StateLink onFinishToField;

 private:
  void OnStateBegin() override;
  void OnStateUpdate() override;
  void StartBattle();
  void ShowSituation(const GvgBattleSystemScheduleInfoRes& res);
};

// The guild fights, besieges or recovers: everything is played, and the player acts.
class GvgBattleModeFsm : public GvgBattleShownFsm {
 public:
  void OnPlayBaseBgm() override { Music().PlayBgmOf(mode); }
  void OnUseRecoverySiegePlayer() override;
  void OnUseRecoveryPlayer() override;

 protected:
  using GvgBattleShownFsm::GvgBattleShownFsm;
  void OnStateBegin() override;

  virtual Routine PlayAct(const GvgBattleUserActRes& res, Callback<> callbackUi) = 0;
  virtual void ShowSituation(const GvgBattleSystemScheduleInfoRes& res) = 0;
  void SendAttack() const;

 private:
  void ShowAct(const GvgBattleUserActRes& res);
  void TakeSituation(const GvgBattleSystemScheduleInfoRes& res);
  void Recover(void (GvgBattleReflectorRoom::*command)(), bool isSafe);
};

class GvgBattleFieldFsm : public GvgBattleModeFsm {
 public:
  GvgBattleFieldFsm() : GvgBattleModeFsm(GvgBattleSiegeMode::Field, true) {}
  StateLink onFinishToSiege, onFinishToRecovery;

  bool OnUseSkillAttack(int cardDataId) override;
  void OnUseSkillAttackWhenAuto(int cardDataId) override;  // the server has played the card already
  void OnUseNormalAttack() override;

 private:
  void OnStateBegin() override;
  void OnStateUpdate() override { TouchInputCheck(); }
  void OnStateEnd() override;
  Routine PlayAct(const GvgBattleUserActRes& res, Callback<> callbackUi) override;
  void ShowSituation(const GvgBattleSystemScheduleInfoRes& res) override;

  Routine autoMaskClear(float delay);
  void CheckEnemyTargetAlive();
};

// Of these two the way leads back to the field only.
class GvgBattleShipFsm : public GvgBattleModeFsm {
 public:
  StateLink onFinishToField;

 protected:
  using GvgBattleModeFsm::GvgBattleModeFsm;
  void ShowSituation(const GvgBattleSystemScheduleInfoRes& res) override;
};

class GvgBattleSiegeFsm : public GvgBattleShipFsm {
 public:
  GvgBattleSiegeFsm() : GvgBattleShipFsm(GvgBattleSiegeMode::Siege, true) {}
  void OnUseNormalAttack() override;
  void OnUseNormalAttackSiege() override;

 private:
  void OnStateBegin() override;
  void OnStateUpdate() override { TouchInputCheck(); }
  Routine PlayAct(const GvgBattleUserActRes& res, Callback<> callbackUi) override;
  void ShowSituation(const GvgBattleSystemScheduleInfoRes& res) override;
};

class GvgBattleRecoveryFsm : public GvgBattleShipFsm {
 public:
  GvgBattleRecoveryFsm() : GvgBattleShipFsm(GvgBattleSiegeMode::Recovery, false) {}

 private:
  Routine PlayAct(const GvgBattleUserActRes& res, Callback<> callbackUi) override;
};

}  // namespace Varek::Controller::GvgBattle
