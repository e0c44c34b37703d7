#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/gvg_battle/GvgBattleButtons.h"

// What the player can do in a guild battle without cards.
namespace Varek::View::GvgBattle {

class GvgBattleModeFace : public Component {
 public:
  WIRED(Image, icon);
  WIRED(Text, caption);
};

// It rests after each use, and doesn't react while useCheck is set.
class GvgBattleModeButton : public BaseButton<IGvgBattleStateEventHandler> {
 public:
  bool useCheck{};

  void SetCoolTime(float value) { baseCoolTime = value; }
  void SetNeedSp(const std::string& price) { needSpText->SetText(price); }
  // Activate does nothing while it is locked.
  void Lock() { isLock = true; }
  void Unlock() { isLock = false; }
  // Switching it off also ends its rest, switching it on doesn't.
  void Activate(bool enable);
  void StartCoolTime() { DrainMask(baseCoolTime); }  // shows it
  void DrainMask(float seconds);                     // and a flash when it is empty

  void OnPointerClick(const Pointer& pointer) override;

 protected:
  void Rest();
  void Block();
  void Clear();
  bool IsLocked() const { return isLock; }

 private:
  WIRED(Text, needSpText);
  WIRED(Image, coolTimeMask);  // 1: it can't be used
  WIRED(Animator, availableView);
  float baseCoolTime{};
  bool isLock{};
  TaskHandle coolTimeAsync;

  void OnDestroy() override { coolTimeAsync.Stop(); }
  Routine CoolTimeAsync();
};

// Attacks the enemy's ship in a siege, and its members otherwise.
class GvgBattleNormalCardButton : public GvgBattleModeButton {
 public:
  int needSP{}, playerUserID{};

  void CoolTimeSet() { Rest(); }  // as after a tap
  Ref<Button> CardButton() { return this; }

 private:
  WIRED(GvgBattleModeFace, face);

  void OnUpdate() override;
  void Execute(IGvgBattleStateEventHandler& state) override;
};

// Raises the player, or repairs the own ship while that is attacked.
class GvgBattleRecoverySiegePlayerButton : public GvgBattleModeButton {
 public:
  void ButtonImageChagne(GvgBattleSiegeMode mode);
  Ref<Button> RecoveryButton() { return this; }

 private:
  WIRED(GvgBattleModeFace, buttonImageNormal);
  WIRED(GvgBattleModeFace, buttonImageRevival);

  void Execute(IGvgBattleStateEventHandler& state) override;
};

}  // namespace Varek::View::GvgBattle
