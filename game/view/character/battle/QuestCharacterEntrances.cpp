// What a quest's character does between its actions: it enters, runs on, howls and changes its mode.
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/view/character/battle/QuestCharacterActionView.h"
#include "game/view/character/battle/QuestCharacterReports.h"
#include "game/view/common/battle/status/QuestCharacterStatusUiView.h"
#include "game/view/common/figure/FigureLayers.h"
#include "game/view/common/stage/EffectDel.h"

namespace Varek::View::Character {

namespace {

// Enter uses the first two together: the body reaches full size 0.1 + 0.5 = 0.6 seconds after the
// entrance begins, well before the 4 seconds given to the effect are over.
constexpr float growTime = 0.5f, growDelay = 0.1f, entranceEffectLifeTime = 4;

// An empty callback is not hung on the tween, so callers that need no notice can leave it out.
void Grow(const TweenTarget& target, float size, float animTime, float delayTime, Callback<> callback = {}) {
  Tween growth = Tween::Scale(target, size, animTime).SetEase(Ease::InQuad).SetDelay(delayTime);
  if (callback) growth.OnComplete(std::move(callback));
}

}  // namespace

// Does not go through Enter: the character neither grows nor counts as appearing here. The prefab
// is checked before the sound, so a character without an effect enters silently.
void QuestCharacterActionView::AppearWithEffect(const Ref<SceneObject>& sceneEffectRoot, Vector3 additionalPosition) {
  if (!appearEffectPrefab) return Log::Debug("{} has no appear effect", Name());
  PlaySound(SoundConfig()->SeBossAppear(appearEffectNum));
  const auto effect = appearEffectPrefab->Instantiate(sceneEffectRoot.Get());
  effect->GetTransform().SetScale({1, 1});
  effect->GetTransform().SetStagePosition(Position() + additionalPosition);
  Sorting::Put(*effect, Common::LayerOf(GetObject()));
}

void QuestCharacterActionView::AppearNormal(const Ref<SceneObject>& sceneEffectRoot) {
  // Both conditions are needed: a number other than the usual one may still come without a prefab,
  // and then the shared effect of normal enemies stands in.
  const bool hasItsOwn = appearEffectNum != usualEffectType && appearEffectPrefab;
  Enter(hasItsOwn ? appearEffectPrefab->Instantiate(sceneEffectRoot.Get())
                  : Copy(GetQuestNormalEnemyInit(), sceneEffectRoot.Get()));
}

void QuestCharacterActionView::AppearReinforce(const Ref<SceneObject>& sceneEffectRoot) {
  PlaySound(SoundConfig()->SeReinforceEnemy());
  Enter(Copy(GetQuestReinforceEnemyAppear(), sceneEffectRoot.Get()));
}

// Common end of the normal and the reinforcement entrance. isAppearing goes up before the tweens
// start and comes down in the callback of the body's growth, so it covers the delay as well as the
// growth itself.
void QuestCharacterActionView::Enter(const Ref<SceneObject>& effect) {
  effect->GetTransform().SetStagePosition(Position());
  Common::EffectDelFactory::AddEffectDelComponent(effect, true, entranceEffectLifeTime);
  isAppearing = true;
  DoScale(growTime, growDelay, Guarded(this, [this] { isAppearing = false; }));
}

// The callback goes to the body alone. Handing it to the status panel too would report the end
// twice.
void QuestCharacterActionView::DoScale(float animTime, float delayTime, Callback<> callback) {
  DoSpineUnitScale(animTime, delayTime, std::move(callback));
  DoStatusUiScale(animTime, delayTime);
}

// raidSubstancePos may be missing. When it is there it grows in step with the body but without the
// callback, which therefore still runs once.
void QuestCharacterActionView::DoSpineUnitScale(float animTime, float delayTime, Callback<> callback) {
  Grow(characterPos, unitScale, animTime, delayTime, std::move(callback));
  if (raidSubstancePos) Grow(raidSubstancePos, unitScale, animTime, delayTime);
}

// With no panel to scale, the callback runs at once, without the delay, so a caller waiting for it
// is not left hanging.
void QuestCharacterActionView::DoStatusUiScale(float animTime, float delayTime, Callback<> callback) {
  if (statusGroupManagerQuest) return Grow(statusGroupManagerQuest, 1, animTime, delayTime, std::move(callback));
  if (callback) callback();
}

// The three pigs have a start motion of their own and get no delayed "Running" flag. A pig that is
// not alive leaves before any animator parameter is touched.
void QuestCharacterActionView::DashStart() {
  runningDust->SetEmitting(true);
  const bool isPigs = motion == Data::Mst::MotionType::ThreeLittlePigs;
  if (isPigs && !isAlive) return;
  if (isPigs) animator->Play("DashStart");
  animator->SetBool("RunPig", isPigs);
  animator->SetBool("Run", true);
  // Copies "Run" at the moment it fires instead of setting true: if DashEnd has cleared "Run" in
  // between, "Running" stays false and the run does not start again.
  if (!isPigs) Invoke("Running", 0, [this] { animator->SetBool("Running", animator->GetBool("Run")); });
}

void QuestCharacterActionView::DashEnd() {
  runningDust->SetEmitting(false);
  animator->SetBool("Running", false);
  animator->SetBool("Run", false);
}

Routine QuestCharacterActionView::DashToNextWaveWithDelay(float delay) {
  // The character may be destroyed during the wait, so a reference taken beforehand is tested
  // before DashEnd touches any member.
  const Ref self(this);
  DashStart();
  co_await Seconds(delay);
  if (self) DashEnd();
}

void QuestCharacterActionView::BattleStartSignaturePose() {
  EffectView(GetWeaponChangeEffect(), {.position = centerPos->GetTransform().StagePosition()});
  animator->Play("SignaturePose");
}

// Waits on its own reference to the animator and touches nothing more if that is gone afterwards.
// A trigger that no transition has used up stays set, so it is reset here, or the howl could start
// long after its moment.
Routine QuestCharacterActionView::HowlingBossMotion(float setDelay) {
  const Ref howler = animator;
  spineMecanimEvents->isSummon = true;
  howler->SetTrigger("Howling");
  co_await Seconds(setDelay);
  if (!howler) co_return;
  howler->ResetTrigger("Howling");
  // A howl that never began has no end at which the boss would hit again.
  if (!howler->CurrentState().IsName("Skill06")) spineMecanimEvents->isSummon = false;
}

void QuestCharacterActionView::SpineEventKeyHowlingAction(float waitTime) {
  howlingAction = true;
  // Drops the timer of an earlier howl, which would end this one too soon: with a waitTime of 3
  // and a second call after 1 second, the flag would fall at 3 instead of 4.
  CancelInvoke("howl");
  Invoke("howl", waitTime, [this] { howlingAction = false; });
  const auto member = QuestBattleMemberModelRepository::FindByUserIdAndSide(UserId, SideType::Rhs);
  if (!member || !animator) return;
  // A flinch still waiting in the trigger would otherwise play into the change of mode.
  animator->ResetTrigger("Damage");
  if (!statusGroupManagerQuest) return;
  statusGroupManagerQuest->ChangeBoss();
  // DamagedMotion reads this number back to tell whether a raid boss is down.
  animator->SetInteger("ModeNum", member->modeType);
  ChangeEnemyTexture(member->questEnemyMstId);
}

// Needs at least one image, since at(0) throws on an empty list. The marker starts hidden.
void QuestCharacterActionView::RaidBossTargetMarkerInit(const std::vector<SpritePtr>& markerImages) {
  ownTarget->TargetCenter->SetSprite(markerImages.at(0));
  ownTarget->TargetAround->SetEnabled(false);
  RaidBossTargetMarkerDispChange(RaidBossMarkerState::Hide);
  connectedSelectedMark->GetTransform().SetLocalStagePosition({});
}

// Hide switches the object off and leaves both flags as they were. Any other state shows the
// guide, and "Marked" tells Appear from the rest.
void QuestCharacterActionView::RaidBossTargetMarkerDispChange(RaidBossMarkerState state) {
  ownTargetAnimt->GetObject().SetActive(state != RaidBossMarkerState::Hide);
  if (state == RaidBossMarkerState::Hide) return;
  ownTargetAnimt->SetBool("Guide", true);
  ownTargetAnimt->SetBool("Marked", state == RaidBossMarkerState::Appear);
}

}  // namespace Varek::View::Character
