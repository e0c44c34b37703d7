/*
 * Anchors a battle character's effects to its figure, steps it back after an action and picks
 * effect templates for its kind of battle. TakeFigure fills the component references that the
 * anchor methods read, so a figure must be taken before FollowBones runs, and
 * CreateCharacterBoneFollowObj first waits for the avatar's setup. battleResourceType decides
 * which data set the template getters read: the cleaning game is handled by its own branches, and
 * the rest goes through SharedSet or QuestSet, which fall back to the quest set.
 */
#include "game/view/character/battle/CharacterActionViewBase.h"

#include "game/data_asset/CleanResourceData.h"
#include "game/data_asset/GvgBattleResourceData.h"
#include "game/data_asset/QuestBattleResources.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/manager/voice/CharacterVoiceManager.h"

namespace Varek::View::Character {

using Base = CharacterActionViewBase;

namespace {

// A negative index or one past the end gives no template, so -1 can stand for none. With three
// templates, 2 gives the last and 3 gives nothing.
Base::Template At(const std::vector<Base::Template>& templates, int index) {
  return index >= 0 && index < std::ssize(templates) ? templates[static_cast<size_t>(index)] : nullptr;
}

}  // namespace

Vector3 CharacterActionViewBase::StepPos() const {
  // The offset is added before the conversion to the stage, and from where the body is at the time
  // of the call, not from its resting place.
  const Transform& body = characterPos->GetTransform();
  return {body.ToStage().Apply(body.AnchoredPosition() + Vector2{stepPosX, 0}), body.StagePosition().z};
}

Vector3 CharacterActionViewBase::GetBuffPos1() {
  // Reading this place also claims it, so this is no plain getter: each call changes what
  // IsBuffPos1Empty answers.
  isBuffPos1Empty = false;
  return buffPos->GetTransform().StagePosition();
}

Vector3 CharacterActionViewBase::GetBuffPos2() {
  // Handing out the second anchor marks the first as empty again, so a caller that chooses by the
  // flag alternates between them.
  isBuffPos1Empty = true;
  return buffPos2->GetTransform().StagePosition();
}

// Taken by value, so that FollowBones can pass spineCharacter itself: the move then comes from a
// copy and not from the field being assigned.
void CharacterActionViewBase::TakeFigure(Ref<SceneObject> figure) {
  spineCharacter = std::move(figure);
  animator = spineCharacter->GetComponent<Animator>();
  skeletonAnim = spineCharacter->GetComponent<Figure>();
  spineAvatar = spineCharacter->GetComponent<SpineAvatar>();
  spineMecanimEvents = spineCharacter->GetComponent<SpineMecanimEvents>();
}

// Wired parts begin as children of the view; these go along with the body's steps.
void CharacterActionViewBase::CarryPartsWithBody() {
  // statusPos, chatPos, damagePos and the buff anchors are not in this list and keep their parent
  // while the body steps.
  for (SceneObject* part :
       {&spineCharacterShadow->GetObject(), &spineCharacterMagic->GetObject(), &spineCharacterMagicChild->GetObject(),
        centerPos.Get(), &ownTarget->GetObject(), &enemyTarget->GetObject(), &runningDust->GetObject()})
    part->SetParent(characterPos.Get(), false);
}

Routine CharacterActionViewBase::CreateCharacterBoneFollowObj() {
  // A local reference, because the view and its field may be gone by the time the wait ends.
  const Ref avatar = spineAvatar;
  // A destroyed avatar ends the wait too; otherwise it would never finish.
  if (!avatar->IsSetuped()) co_await Until([&] { return !avatar || avatar->IsSetuped(); });
  if (avatar) FollowBones();
}

void CharacterActionViewBase::FollowBones() {
  // Looks the components up afresh, so that the anchors below use the figure as it is after the
  // setup.
  TakeFigure(spineCharacter);
  AddEffectRootFollower("Damage");
  // Without a rig both weapon calls fill chargeEffectPos, the second replacing the first, and
  // chargeEffectPos_R is left as it was.
  AddChargeEffectRootFollower("Wpn_L");
  AddChargeEffectRootFollower("Wpn_R");
}

void CharacterActionViewBase::AddEffectRootFollower(const std::string& boneName) {
  if (!skeletonAnim->GetRig()) return MakeAnchorWithoutBone(effectPos, "effectPos_SkeletonDataAssetNull");
  MakeAnchor(effectPos, boneName);
}

void CharacterActionViewBase::AddChargeEffectRootFollower(const std::string& boneName) {
  if (!skeletonAnim->GetRig()) return MakeAnchorWithoutBone(chargeEffectPos, "chargeEffectPos_SkeletonDataAssetNull");
  // Gives MakeAnchor something to write to for a bone that is neither weapon; no field keeps that
  // anchor.
  Ref<SceneObject> other;
  MakeAnchor(boneName == "Wpn_L" ? chargeEffectPos : boneName == "Wpn_R" ? chargeEffectPos_R : other, boneName);
}

void CharacterActionViewBase::MakeAnchor(Ref<SceneObject>& anchor, const std::string& boneName) {
  // A missing bone leaves the anchor as it was, possibly empty, so users of chargeEffectPos have
  // to test it.
  if (!skeletonAnim->BonePosition(boneName)) return;
  // The earlier anchor goes first, so repeated calls do not pile up objects under the view.
  if (anchor) anchor->Destroy();
  anchor = SceneObject::Create(boneName + "_BoneFollower", &GetObject());
  anchor->AddComponent<BoneFollower>()->Follow(skeletonAnim, boneName);
}

void CharacterActionViewBase::MakeAnchorWithoutBone(Ref<SceneObject>& anchor, const std::string& name) {
  if (anchor) anchor->Destroy();
  anchor = SceneObject::Create(name, &GetObject());
  // A fixed place within the view, at its origin unless a subclass overrides PlaceWithoutBones. It
  // does not follow the body's steps.
  anchor->GetTransform().SetLocalStagePosition(PlaceWithoutBones());
}

void CharacterActionViewBase::ComeBackOrientPosition() {
  animator->SetTrigger("BackStep");
  for (const char* flag : {"Action", "Skill1", "Attack"}) animator->SetBool(flag, false);
  attackDamage = 0;
  // A step still under way would go on pulling characterPos against the new one.
  stepping.Kill();
  // The target is the origin of the body's parent. isAnimate is cleared by AttackEnd only on
  // arrival, half a second later.
  stepping = Tween::Move(characterPos, {}, backStepTime).OnComplete({this, &Base::AttackEnd});
}

Routine CharacterActionViewBase::BackToMotoPosition(float waitTime) {
  // The view may be destroyed during the wait, so it is tested again before use.
  const Ref self(this);
  co_await Seconds(waitTime);
  if (self) ComeBackOrientPosition();
}

void CharacterActionViewBase::WinningMotion(bool isSelf, Config::Battle::StoryDisplayType storyDisplayType) {
  // The ids are refreshed before the voice below reads them. An unknown character keeps its
  // earlier ids and still plays the motion.
  if (const auto job = CharacterMstModelRepository::GetByCharacterMstId(characterMstId)) {
    characterUniqueId = job->characterUniqueId;
    characterVoiceId = job->characterVoiceId;
  }
  animator->SetTrigger("Win");
  if (isSelf && storyDisplayType != Config::Battle::StoryDisplayType::DefeatStart)
    CharacterVoiceManager::PlayWinRandom(characterUniqueId, characterMstId, characterVoiceId);
}

void CharacterActionViewBase::UserTargetMarkerShow() {
  // Only a mark on the other side counts as a selection, and TargetMarkerHide does not clear it.
  if (!isOwn) isSelected = true;
  (isOwn ? ownTargetAnimt : enemyTargetAnimt)->SetBool("Marked", true);
}

void CharacterActionViewBase::TargetMarkerHide(bool isAll) {
  if (!isAll) return (isOwn ? ownTargetAnimt : enemyTargetAnimt)->SetBool("Marked", false);
  // Hiding all skips markers that are missing or switched off; the single case above expects its
  // marker to be there.
  for (Animator* marker : {ownTargetAnimt.Get(), enemyTargetAnimt.Get()})
    if (marker && marker->GetObject().IsActiveSelf()) marker->SetBool("Marked", false);
}

void CharacterActionViewBase::DrawLinkTo(Base& next) {
  // Point 0 is this view's mark and point 1 the next one's. In a chain A, B, C, the line from A to
  // B belongs to A and that from B to C to B. The places are read once, so the line does not
  // follow later movement.
  for (int end = 0; SceneObject * mark : {connectedSelectedMark.Get(), next.connectedSelectedMark.Get()}) {
    mark->SetActive(true);
    connectedLine->SetPosition(end++, mark->GetTransform().StagePosition());
  }
}

void CharacterActionViewBase::EraseLink() {
  // With both ends at the same point the line has no length. Only this view's mark goes; the next
  // view needs its own call.
  for (const int end : {0, 1}) connectedLine->SetPosition(end, {});
  connectedSelectedMark->SetActive(false);
}

Base::BattleResourceType CharacterActionViewBase::SetUpTo(BattleResourceType last) const {
  // Relies on the order Quest, Colosseum, Clean. With Colosseum as the last, Clean logs an error
  // and becomes Quest, while Colosseum passes.
  if (battleResourceType >= BattleResourceType::Quest && battleResourceType <= last) return battleResourceType;
  // A value outside the enum has no name and is logged as its number.
  const auto name = NameOf(battleResourceType);
  Log::Error("設定されていないBattleResourceTypeです。\nbattleResourceType:{}",
             name.empty() ? std::to_string(static_cast<int>(battleResourceType)) : std::string(name));
  return BattleResourceType::Quest;
}

const DataAsset::SharedBattleResources& CharacterActionViewBase::SharedSet() const {
  if (SetUpTo(BattleResourceType::Colosseum) == BattleResourceType::Colosseum) return *gvgBattleResourceData;
  return *questBattleResourceData;
}

const DataAsset::QuestBattleResourceData& CharacterActionViewBase::QuestSet() const {
  // Called only for its error log; the quest set is returned whatever the kind.
  SetUpTo(BattleResourceType::Quest);
  return *questBattleResourceData;
}

// The getters use their data set without testing it, so this tells beforehand whether the one for
// this kind is present.
bool CharacterActionViewBase::isBattleResourceData() const {
  const auto type = SetUpTo(BattleResourceType::Clean);
  if (type == BattleResourceType::Clean) return static_cast<bool>(cleanResourceData);
  return type == BattleResourceType::Colosseum ? gvgBattleResourceData != nullptr : questBattleResourceData != nullptr;
}

Base::Template CharacterActionViewBase::GetDamageEffect(int index) const {
  // The cleaning game has to branch off first, since SharedSet would log an error and give it the
  // quest set.
  if (battleResourceType == BattleResourceType::Clean) return At(cleanResourceData->damageEffect(), index);
  return At(SharedSet().DamageEffect(), index);
}

Base::Template CharacterActionViewBase::GetEnemyDeath(int index) const {
  if (battleResourceType == BattleResourceType::Clean) return At(cleanResourceData->EnemyDeath, index);
  if (battleResourceType == BattleResourceType::Colosseum) return At(gvgBattleResourceData->enemyDeath, index);
  return At(QuestSet().enemyDeath, index);
}

Base::Template CharacterActionViewBase::GetSpecialAttackEffect(int index, bool isRaid) const {
  if (battleResourceType == BattleResourceType::Clean) return At(cleanResourceData->cleanSpecialAttackEffect, index);
  // A raid's own effect comes first. If its list has two entries and the index is 3, or the entry
  // is empty, the shared list is asked with the same index.
  if (battleResourceType == BattleResourceType::Quest && isRaid && raidBattleResourceData)
    if (const auto ofRaid = At(raidBattleResourceData->overrideSpecialAttackEffect, index)) return ofRaid;
  return At(SharedSet().SpecialAttackEffect(), index);
}

Base::Template CharacterActionViewBase::GetMagicPlayerAttackEffect() const {
  return SharedSet().MagicPlayerAttackEffect();
}
// This getter and the others without a Clean branch log an error in the cleaning game and answer
// from the quest set.
Base::Template CharacterActionViewBase::GetWeaponChangeEffect() const { return SharedSet().WeaponChangeEffect(); }
Base::Template CharacterActionViewBase::GetLineToTarget() const { return SharedSet().LineToTarget(); }
Base::Template CharacterActionViewBase::GetLaserAttackEffect(int index) const {
  return At(SharedSet().LaserAttackEffect(), index);
}
Base::Template CharacterActionViewBase::GetHealEffect(int index) const { return At(SharedSet().HealEffect(), index); }
Base::Template CharacterActionViewBase::GetAttackChargeEffect(int index) const {
  return At(SharedSet().AttackChargeEffect(), index);
}
Base::Template CharacterActionViewBase::GetEnemyAttackStartEffect(int index) const {
  return At(QuestSet().enemyAttackStartEffect, index);
}
Base::Template CharacterActionViewBase::GetQuestNormalEnemyInit() const { return QuestSet().questNormalEnemyInit; }
Base::Template CharacterActionViewBase::GetQuestReinforceEnemyAppear() const {
  return QuestSet().questReinforceEnemyAppear;
}
Base::Template CharacterActionViewBase::GetQuestBossDieEffect(int index) const {
  return At(QuestSet().questBossDieEffect, index);
}

TaskHandle CharacterActionViewBase::StartCoroutineFromController(Routine routine) {
  // The screen runs the routine, so the routine must hold its own references and test them after
  // each wait, as BackToMotoPosition does.
  return CurrentScreen::Run(std::move(routine));
}

}  // namespace Varek::View::Character
