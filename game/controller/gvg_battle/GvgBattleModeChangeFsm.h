#pragma once
#include "game/controller/gvg_battle/GvgBattleModeFsm.h"

namespace Varek::Controller::GvgBattle {

// The way from one mode to another: stage and display change side by side, the music follows, and what players do
// meanwhile isn't shown. Another change that the server announces has to wait until the mode is reached.
class GvgBattleModeChangeFsm : public GvgBattleShownFsm {
 public:
  StateLink onFinish;

  void OnSetScreenDirection(Direction direction) override;

 protected:
  GvgBattleModeChangeFsm(GvgBattleSiegeMode to, bool showsBackRow, void (*playSe)())
      : GvgBattleShownFsm(to, showsBackRow), playSe(playSe) {}

  void OnStateBegin() override;
  // Each signal is given once that part stands; the display waits for the stage.
  virtual void Change(const Signal& isUiFinished, const Signal& isPlayFinished) = 0;
  virtual void OnChanged() {}
  virtual void ShowSituation(const GvgBattleSystemScheduleInfoRes& res);

 private:
  bool LeavesField() const { return mode != GvgBattleSiegeMode::Field; }
  Routine TransitionAsync();
  Routine PlayBgmAsync();

  void (*const playSe)();
};

class GvgBattleFieldToSiegeFsm : public GvgBattleModeChangeFsm {
 public:
  GvgBattleFieldToSiegeFsm();

 private:
  void OnStateBegin() override;
  void Change(const Signal& isUiFinished, const Signal& isPlayFinished) override;
};

class GvgBattleFieldToRecoveryFsm : public GvgBattleModeChangeFsm {
 public:
  GvgBattleFieldToRecoveryFsm();

 private:
  void Change(const Signal& isUiFinished, const Signal& isPlayFinished) override;
};

class GvgBattleSiegeToFieldFsm : public GvgBattleModeChangeFsm {
 public:
  GvgBattleSiegeToFieldFsm();

 private:
  void OnStateEnd() override;
  void Change(const Signal& isUiFinished, const Signal& isPlayFinished) override;
  void ShowSituation(const GvgBattleSystemScheduleInfoRes& res) override;
};

class GvgBattleRecoveryToFieldFsm : public GvgBattleModeChangeFsm {
 public:
  GvgBattleRecoveryToFieldFsm();

 private:
  void Change(const Signal& isUiFinished, const Signal& isPlayFinished) override;
  void OnChanged() override;
};

}  // namespace Varek::Controller::GvgBattle
