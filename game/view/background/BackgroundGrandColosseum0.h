#pragma once
#include "engine/motion/Animator.h"
#include "game/view/background/ArenaBuildings.h"
#include "game/view/background/FoldingBackground.h"

namespace Varek::View::Background {

// The great colosseum: buildings rise with the floor, a flag flies behind them, and clouds and far sceneries come and
// go. To the left it has the picture of a siege by the enemy.
class BackgroundGrandColosseum0 : public FoldingBackground {
 public:
  Routine SetupAsync(Ref<DataAsset::GvgBattleResourceData> gvgBattleResourceData, int backgroundType,
                     Callback<> callback) override;
  Routine ChangeFieldToEnemySiegeSequence(float moveTime, float viewWaitTime, float blurTime, bool spModeCheck,
                                          Callback<> callback) override;
  void DisableOpening(bool disable, bool isCompleteAction) override;
  void SetFlag() override;
  void BigOff() override;

 protected:
  void FoldAway(float seconds) override;
  void HideFolded() override;
  void StandUp(float cloudTime) override;
  bool HasWindToShip() const override;
  void OpenFloor(BackgroundOpening opening) override;

 private:
  Routine SceneryFluctuation();
  void RaiseArena();
  bool HasFlag() const;

  WIRED(ArenaBuildings, arena);
  WIRED(SceneObject, Flag);
  WIRED_AS(Animator, BackgroundFlagAnimator, "Flag");
  WIRED(SceneObject, BackgroundBattleUnderFloor);
  WIRED_LIST(SpriteRenderer, BackSceneries, 2);
  int backGroundType{};
  float flagHeight{};
  bool isFlagRemembered{};  // by the final look, or by a fold
};

// That of the championship, with its crowd and its sky.
class BackgroundVoz : public BackgroundGrandColosseum0 {
 public:
  Routine SetupAsync(Ref<DataAsset::GvgBattleResourceData> gvgBattleResourceData, int backgroundType,
                     Callback<> callback) override;
  void SetSupportGreed(SupportRate rate) override { gvgBattleSupportGreedView->SetSupportGreed(rate); }
  void DisplayBackAttackSupport(bool enable) override { gvgBattleSupportGreedView->DisplayParent(enable); }

 private:
  bool IsSkyShownOnField() const override { return true; }

  WIRED(GvgBattle::GvgBattleSupportGreedView, gvgBattleSupportGreedView);
};

}  // namespace Varek::View::Background
