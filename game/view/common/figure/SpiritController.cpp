/*
 * Lets a spirit follow a character and act along with it. Initialize sets up sprite, material,
 * target and type; OnLateUpdate then moves the spirit, and at intervals reads the character's
 * animator state to choose a pose or a death. The type decides which shader, motions and checks
 * apply, so it has to be known before SetBasePosition. The pack pose lives in the material, and
 * packDead in the spirit's animator remembers a death until the character lives again.
 */
#include "game/view/common/figure/SpiritController.h"

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "engine/figures/Figure.h"
#include "game/view/common/figure/FigureLayers.h"

namespace Varek::View::Common {

namespace {
constexpr float followSpeed = 2.5f, timer = 2;
constexpr int CheckFrm = 10;
constexpr const char *idleChange = "IdleTypeChange", *packDead = "PackDead", *poseCell = "_SetIndex";
}  // namespace

void SpiritController::Initialize(SpritePtr sprite, const MaterialPtr& material, Stage stage, Ref<SceneObject> target,
                                  int spiritType) {
  spiritPos->spiritSR->SetSprite(std::move(sprite));
  // A copy of its own, as the type's shader and pose are written into it and would otherwise show
  // on whatever shares the material.
  spiritPos->spiritSR->SetMaterial(material->Copy());
  targetCharacter = std::move(target);
  spineCharaAnimator = targetCharacter->GetComponent<Animator>();
  stageCheck = stage;
  if (stage == Stage::SpMode) SetCleanLayer();
  spiritAnim->Play("SpiritInit");
  // Before IdleTypeChange, which counts motions by nowSpiritType, and after the material is set,
  // which InitPack and InitUltimate change.
  SpiritTypeCheck(spiritType);
  IdleTypeChange();
}

void SpiritController::SpiritTypeCheck(int spiritType) {
  const auto type = static_cast<SpiritType>(spiritType);
  if (type < SpiritType::Normal || type > SpiritType::UltimateArt) return;
  nowSpiritType = type;
  if (type == SpiritType::Pack || type == SpiritType::Blik) InitPack();
  if (type == SpiritType::UltimateArt) InitUltimate();
}

void SpiritController::InitPack() {
  if (!spineCharaAnimator) Log::Error("SpineキャラのAnimatorが無いようです");
  packMaterial = spiritPos->spiritSR->Material();
  packMaterial->SetShader("DizevevaRuvov/Sprite/OffsetUV");
  PackPoseChange(PackMotionId::Idle);
}

void SpiritController::InitUltimate() {
  spiritPos->spiritSR->Material()->SetShader(stageCheck == Stage::UI ? "DizevevaRuvov/Sprite/SpiritUltimateUI"
                                                                     : "DizevevaRuvov/Sprite/SpiritZWritePass");
  skeletonAnimator = targetCharacter->GetComponent<Figure>();
}

void SpiritController::IdleTypeChange() {
  // Rozen draws from Range(1, 4), the others from Range(1, 6).
  const int motions = nowSpiritType == SpiritType::Rozen ? 3 : 5;
  spiritAnim->SetInteger("Type", Random::Range(1, motions + 1));
  // The method schedules itself again; without the cancel a second Initialize would leave two
  // timers running.
  CancelInvoke(idleChange);
  Invoke(idleChange, timer, [this] { IdleTypeChange(); });
}

void SpiritController::SetBasePosition(bool isUi, bool isLeft) {
  // The type with value 1 reads entry 0 of the table.
  const auto& put = (isUi ? SpiritPutDataUi : SpiritPutDataBattle)->at(static_cast<size_t>(nowSpiritType) - 1);
  Vector3 place{put.x, put.y, isUi ? 0 : 0.1f};
  // In battle a Normal spirit that isn't on the left ignores the table's place, though its scale
  // still comes from there.
  if (!isUi && nowSpiritType == SpiritType::Normal)
    place = isLeft ? Vector3{put.x, put.y, 0.2f} : Vector3{0.6f, 2.6f, 0.1f};
  Transform& transform = spiritPos->GetObject().GetTransform();
  transform.SetScale({put.scale, put.scale});
  transform.SetLocalStagePosition(place);
}

void SpiritController::SetLayerAndOrder(Layer layer, int order) { SortInPlace(spiritPos->GetObject(), layer, order); }
void SpiritController::SetCleanLayer() { SetLayerAndOrder(LayerOf(GetObject()), 10); }

void SpiritController::AladiinRobotSpiritWin() {
  if (nowSpiritType == SpiritType::Blik) spiritPos->GetObject().GetTransform().SetDepth(-0.1f);
}

void SpiritController::OnLateUpdate() {
  if (!targetCharacter) return;
  Follow();
  if (!std::exchange(isSpiritAnimatorSetupEnd, true))
    spiritAnim->SetInteger("SpiritId", static_cast<int>(nowSpiritType));
  // Counts 0 to 10 and wraps, so the animator state is read on every 11th pass.
  nowFrm = (nowFrm + 1) % (CheckFrm + 1);
  if (nowFrm == 0 && spineCharaAnimator) {
    if (nowSpiritType == SpiritType::Pack) DecidePackPose();
    if (nowSpiritType == SpiritType::UltimateArt) DecideUltimateDeath();
  }
  // After Follow, so the bone's position has the last word.
  if (nowSpiritType == SpiritType::UltimateArt) StayAtBone();
}

void SpiritController::Follow() {
  Transform& own = GetObject().GetTransform();
  const Transform& target = targetCharacter->GetTransform();
  // A delta of 0.02 covers 0.05 of the gap; from 0.4 on the cap of 1 prevents overshooting.
  const float share = std::min(static_cast<float>(Time::Delta()) * followSpeed, 1.0f);
  if (stageCheck == Stage::UI) {
    own.SetLocalPosition(own.LocalPosition() + (target.LocalPosition() - own.LocalPosition()) * share);
  } else if (stageCheck == Stage::Battle) {
    const Vector3 way = target.StagePosition() - own.StagePosition();
    own.SetStagePosition(own.StagePosition() + way * (nowSpiritType == SpiritType::Blik ? 1 : share));
  }
}

void SpiritController::DecidePackPose() {
  const std::string state = spineCharaAnimator->CurrentState().name;
  if (state.starts_with("Attack0")) {
    PackRevivalCheck();
    // Drawn just from Idle, so the choice holds for the later checks of the same attack.
    if (PackPose() == PackMotionId::Idle)
      PackPoseChange(Random::Range(0, 2) == 0 ? PackMotionId::Attack : PackMotionId::Attack2);
  } else if (state == "Idle" || state == "Character01Win") {
    PackRevivalCheck();
    PackPoseChange(state == "Idle" ? PackMotionId::Idle : PackMotionId::Win);
  } else if (state == "Dead") {
    PackPoseChange(PackMotionId::Idle);
    spiritAnim->SetBool(packDead, true);
  }
}

void SpiritController::DecideUltimateDeath() {
  if (!spineCharaAnimator->CurrentState().IsName("Dead")) return PackRevivalCheck();
  // Later checks of the same death stop here, or UltimateDead would be played again.
  if (spiritAnim->GetBool(packDead)) return;
  spiritAnim->SetBool(packDead, true);
  spiritAnim->Play("UltimateDead");
}

void SpiritController::StayAtBone() {
  // Without a figure or that bone the position from Follow stands.
  if (const auto bone = skeletonAnimator ? skeletonAnimator->BonePosition("TR") : std::nullopt) {
    const Transform& target = targetCharacter->GetTransform();
    GetObject().GetTransform().SetStagePosition({target.ToStage().Apply(*bone), target.StagePosition().z});
  }
  if (spiritAnim->CurrentState().IsName("SpiritInit")) spiritAnim->Play("UltimateIdle");
}

SpiritController::PackMotionId SpiritController::PackPose() const {
  return static_cast<PackMotionId>(static_cast<int>(packMaterial->GetFloat(poseCell)));
}

void SpiritController::PackPoseChange(PackMotionId id) { packMaterial->SetFloat(poseCell, static_cast<float>(id)); }

void SpiritController::PackRevivalCheck() {
  // A spirit that isn't marked dead gets no trigger, so callers can run this on every check.
  if (!spiritAnim->GetBool(packDead)) return;
  spiritAnim->SetBool(packDead, false);
  spiritAnim->SetTrigger("PackRevival");
}

}  // namespace Varek::View::Common
