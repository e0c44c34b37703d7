#pragma once
#include "engine/motion/Particles.h"
#include "engine/motion/Tween.h"
#include "game/view/background/BackgroundBase.h"
#include "game/view/gvg_battle/BackTimerRotate.h"

namespace Varek::View::Background {

// A scenery that folds like the pages of a book: its floor opens as the guilds arrive, and its wall falls back when the
// stage moves on to a ship, which is to its side. The sky stays where it is. Derived sceneries fold more.
class FoldingBackground : public BackgroundBase {
 public:
  Routine SetupAsync(Ref<DataAsset::GvgBattleResourceData> gvgBattleResourceData, int backgroundType,
                     Callback<> callback) override;
  Routine ChangeFieldToSiegeSequence(float moveTime, float viewWaitTime, float blurTime, bool spModeCheck,
                                     Callback<> callback) override;
  Routine ChangeFieldToRecoverySequence(float viewWaitTime, float blurTime, bool spModeCheck,
                                        Callback<> callback) override;
  Routine ChangeSiegeToFieldSequence(float viewWaitTime, float blurTime, bool spModeCheck, Callback<> continueCallback,
                                     Callback<> callback) override;
  Routine ChangeRecoveryToFieldSequence(float viewWaitTime, float blurTime, bool spModeCheck,
                                        Callback<> callback) override;
  void DisableOpening(bool disable, bool isCompleteAction) override;
  void PlayOpening(BackgroundOpening opening) override;
  void BigOff() override;
  void EffectOff() override;
  void ObjectOff() override;

 protected:
  static constexpr float foldedAngle = 80;

  // A panel that turns about its inner edge, which is where its object stands.
  class Panel : public Component {
   public:
    WIRED(AssetSpriteRelation, picture);
  };
  class Floor : public Component {
   public:
    WIRED(Panel, FloorLeft);
    WIRED(Panel, FloorRight);
  };
  class Wall : public Component {
   public:
    WIRED_LIST(AssetSpriteRelation, parts, 3);          // before the front rows, and before each back row
    WIRED_LIST(GvgBattle::BackTimerRotate, Circle, 2);  // the hands of a clock, or ornaments
  };

  // What a scenery folds beside floor and wall, in the seconds that the way to a ship takes.
  virtual void FoldAway(float seconds) {}
  virtual void HideFolded() {}
  virtual void StandUp(float cloudTime) {}
  virtual bool IsSkyShownOnField() const { return false; }
  virtual bool HasWindToShip() const { return true; }
  virtual void OpenFloor(BackgroundOpening opening);  // which goes on with OpeningAction

  static void Fold(const Ref<SceneObject>& object, Vector2 angles);
  static Tween Turn(const Ref<SceneObject>& object, Vector2 angles, float seconds, float delay = 0,
                    Ease ease = Ease::InQuad);
  static void ShowFloorHalves(Floor& halves, bool isOpen);
  static Tween OpenFloorHalves(Floor& halves);
  static void SwitchForDebug(SceneObject& object) { object.SetActive(!object.IsActiveSelf()); }
  // side: 1 to the enemy's ship, which is on the right.
  Routine MoveToShip(float side, bool hasWind, float moveTime, float viewWaitTime, float blurTime, Callback<> callback);

  WIRED_AS(Floor, floor, "BackgroundBattleFloor");
  WIRED(Wall, BackgroundBattleWall);
  WIRED(SceneObject, BackgroundBattleHokori);      // dust
  WIRED_LIST(AssetSpriteRelation, shipGround, 2);  // beside the field, before each ship

 private:
  void CoverChange(const Ref<SceneObject>& effect, bool spModeCheck) const;
  void ShowField(bool isShown, bool isSkyShown, bool isReviving);

  std::vector<Ref<SceneObject>> particles;
};

}  // namespace Varek::View::Background
