#pragma once
#include "engine/core/scene/AuthoredRecord.h"
#include "engine/motion/Animator.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/Varek.h"

namespace Engine {
class Figure;
}

namespace Varek::View::Common {

// Where a spirit floats, seen from the feet of its job.
struct SpiritPutData {
  float x{}, y{}, scale = 1;

  RECORD(SpiritPutData, x, y, scale)
};

// The companion of a job: a picture that floats after the avatar. Some kinds take part in what that does.
class SpiritController : public Component {
 public:
  enum class SpiritType { Normal = 1, Pack, Blik, Rozen, UltimateArt };
  enum class PackMotionId { Attack, Win, Idle, Attack2 };  // the cells of a pack spirit's sheet
  enum class Stage { Battle, UI, SpMode };

  void Initialize(SpritePtr sprite, const MaterialPtr& material, Stage stage, Ref<SceneObject> target, int spiritType);
  void SetBasePosition(bool isUi, bool isLeft);
  void SetLayer(Layer layer) { SetLayerAndOrder(layer, 2); }
  void SetLayerAndOrder(Layer layer, int order);
  void SetCleanLayer();
  void AladiinRobotSpiritWin();
  void SpiritAnimatorStateSetupRetry() { isSpiritAnimatorSetupEnd = false; }

 private:
  // The animator moves the picture within this.
  class Holder : public Component {
   public:
    WIRED(SpriteRenderer, spiritSR);
  };

  WIRED(Holder, spiritPos);
  WIRED_SELF(Animator, spiritAnim);
  AUTHORED(std::vector<SpiritPutData>, SpiritPutDataBattle);  // by type
  AUTHORED(std::vector<SpiritPutData>, SpiritPutDataUi);

  Ref<SceneObject> targetCharacter;
  Ref<Animator> spineCharaAnimator;
  Ref<Figure> skeletonAnimator;
  MaterialPtr packMaterial;
  Stage stageCheck{};
  SpiritType nowSpiritType = SpiritType::Normal;
  int nowFrm = 0;
  bool isSpiritAnimatorSetupEnd = false;

  void OnEnable() override { SpiritAnimatorStateSetupRetry(); }
  void OnLateUpdate() override;

  void SpiritTypeCheck(int spiritType);
  void InitPack();
  void InitUltimate();
  void IdleTypeChange();
  void Follow();
  void DecidePackPose();
  void DecideUltimateDeath();
  void StayAtBone();
  PackMotionId PackPose() const;
  void PackPoseChange(PackMotionId id);
  void PackRevivalCheck();
};

}  // namespace Varek::View::Common
