/*
 * Sets up a guild member's figure for battle, shows and hides its parts, walks it across the stage
 * and lets it fall or rise. Init has to come first, as it takes the figure, nests the parts and
 * applies the job that the steps, the voice and the animator depend on. Visibility and life are
 * kept apart in isHidden and isAlive, and both decide whether the figure can be touched. For a
 * death in battle, GvgCharacterDie reads the member's health and passes the outcome to DeadCheck,
 * which may be called again and again and does its one-time work only on a change.
 */
#include "game/view/character/battle/CharacterActionView.h"

#include "game/data_asset/GvgBattleResourceData.h"
#include "game/event_handler/gvg_battle/IGvgBattlePlayEventHandler.h"
#include "game/manager/voice/CharacterVoiceManager.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/view/character/battle/CharacterReports.h"
#include "game/view/common/battle/status/CharacterStatusUiView.h"
#include "game/view/common/stage/EffectDel.h"

namespace Varek::View::Character {

using Data::GvgBattle::GvgBattleUltimateArtStatusType;
using Data::Mst::MotionType;
using Members = Model::GvgBattle::GvgBattleGuildMemberModelRepository;

namespace {

constexpr Vector3 BUFF_OFFSET_4{0, 2.25f, 0};
constexpr float shadowAlpha = 0.7f, appearTime = 0.5f;
constexpr float deathDelay = 1, leaveDelay = 0.2f, deathEffectSize = 3;
constexpr Vector3 deathEffectOffset{0, 3, 0};

}  // namespace

// Wired parts begin as children of the view.
void CharacterActionView::ArrangeParts() {
  CarryPartsWithBody();
  // The groups are nested, so switching off hideGroopSpLayer also hides hideGroop with the aura
  // and the buff anchors.
  hideGroopSpLayer->SetParent(characterPos.Get(), false);
  hideGroop->SetParent(hideGroopSpLayer.Get(), false);
  for (SceneObject* part : {effAura.Get(), buffPos.Get(), buffPos2.Get(), buffPos3.Get()})
    part->SetParent(hideGroop.Get(), false);
  // Hangs outside both groups, so hiding them leaves the shield as it is; CounterShieldEffectView
  // has to switch it.
  counterShieldEffect->SetParent(characterPos.Get(), false);
  tamasiEffect->SetParent(tamasi.Get(), false);
  tamasi->GetTransform().SetMirrored(!isOwn);  // it floats behind the figure
}

void CharacterActionView::Init(Stage stage, Ref<DataAsset::GvgBattleResourceData> resourceData, Ref<EffectManager> pool,
                               Ref<SceneObject> figure, const GvgBattleGuildMemberModel& memberModel,
                               Ref<SceneObject> placeOfStatus, float characterSpineSize, bool isWatched,
                               bool isOfTournament) {
  playManager = std::move(stage);
  // From here on MakeEffect may draw from the pool, and RemoveLater passes effectManager to the
  // removers.
  battleResourceType = BattleResourceType::Colosseum;
  gvgBattleResourceData = std::move(resourceData);
  effectManager = std::move(pool);
  isReplay = isWatched;
  isVOZTournament = isOfTournament;
  TakeFigure(std::move(figure));
  ArrangeParts();
  if (placeOfStatus)
    statusPos->GetTransform().SetLocalStagePosition(placeOfStatus->GetTransform().LocalStagePosition());
  runningDust->SetEmitting(false);

  // Must come before TakeVoiceOfJob, which looks the job up by the id set here, and before the
  // animator gets characterUniqueId.
  SetCharacterState(memberModel->characterMstId);
  if (isOwn) TakeVoiceOfJob();
  StartTask(CreateCharacterBoneFollowObj());
  WearDecoration(memberModel->battleDecorationBody, characterSpineSize, hideGroop);
  animator->SetInteger("CharacterID", characterUniqueId);
}

// Without an id the present job is applied again. An unknown job keeps the earlier motion and ids,
// but the steps are still worked out and the shadow turns invisible.
void CharacterActionView::SetCharacterState(std::optional<int> jobId) {
  if (jobId) characterMstId = *jobId;
  const auto job = CharacterMstModelRepository::GetByCharacterMstId(characterMstId);
  if (job) {
    motion = job.Motion();
    characterUniqueId = job->characterUniqueId;
    characterVoiceId = job->characterVoiceId;
  }
  // The other side steps towards negative x whatever the sign of the authored value: 1.2 stays 1.2
  // for an own member and becomes -1.2 for an enemy.
  const auto forward = [this](float x) { return Vector2{isOwn ? x : -std::abs(x), 0}; };
  const bool isPigs = motion == MotionType::ThreeLittlePigs;  // they are on their way already
  stepPos = isPigs ? Vector2{} : forward(stepPosX);
  // The only step left to the pigs, at a quarter of the length: 1.2 becomes 0.3.
  stepPosPlayerBackCameraCenter = forward(stepPosPlayerBackX / (isPigs ? 4 : 1));
  stepPosPlayerBackCameraBack = isPigs ? Vector2{} : stepPosPlayerBackCameraCenter;
  stepPosOtherBack = isPigs ? Vector2{} : forward(stepPosOtherBackX);
  spineCharacterShadow->SetColor(Color::White().WithAlpha(job && job->partnerNum < 0 ? shadowAlpha : 0));
}

void CharacterActionView::ResetInfomation(const GvgBattleGuildMemberModel& member) {
  spineAvatar->StopLineNoise();
  SetCharacterState(member->characterMstId);
  if (isOwn) TakeVoiceOfJob();
  // The new figure begins its motions anew, without the step back.
  stepping.Kill();
  // A killed step leaves the body wherever it had got to, so it is put back by hand.
  characterPos->GetTransform().SetAnchoredPosition({});
  ActionOver();
}

// --- What is seen of it

void CharacterActionView::InitOpening() {
  GetObject().GetTransform().SetScale({1, 1});
  HideCharacter();
}

// The figure itself stays hidden after InitOpening; only its panel and group return here.
void CharacterActionView::ResetOpening() {
  ShowPanel(true);
  ShowHideGroup(true);
}

void CharacterActionView::HideCharacter() { Show(false); }
void CharacterActionView::ShowCharacter() { Show(true); }

void CharacterActionView::Show(bool isShown) {
  ShowFigure(isShown);
  ShowHideGroup(isShown);
  ShowPanel(isShown);
}

void CharacterActionView::ShowFigure(bool isShown) {
  spineAvatar->ShowAvatarMesh(isShown);
  spineCharacterShadow->GetObject().SetActive(isShown);
  spineCharacterMagic->SetEnabled(isShown);
  spineCharacterMagicChild->SetEnabled(isShown);
  // Kept for UpdateTouchArea, so that a later DeadCheck doesn't make a hidden figure touchable.
  isHidden = !isShown;
  UpdateTouchArea();
}

void CharacterActionView::ShowPanel(bool isShown) {
  if (characterStatus) characterStatus->GetObject().SetActive(isShown);
}

// A fallen enemy can't be touched.
void CharacterActionView::UpdateTouchArea() { characterPosCollider->SetEnabled(!isHidden && (isOwn || isAlive)); }

void CharacterActionView::ShowCharacterWithoutStatus() {
  // Made transparent before it is switched on, or it would show at full strength before the fade
  // begins.
  skeletonAnim->SetAlpha(0);
  ShowFigure(true);
  ShowHideGroup(false);
  animator->SetBool("Appear", true);
  Tween::Fade(skeletonAnim, 1, appearTime).SetEase(Ease::Linear).OnComplete(Guarded(this, [this] {
    animator->SetBool("Appear", false);
  }));
}

void CharacterActionView::ShowHideGroup(bool isShow) { ShowGroup(*hideGroop, isShow); }
void CharacterActionView::ShowHideGroupSpLayer(bool isShow) { ShowGroup(*hideGroopSpLayer, isShow); }

// A decoration that was hidden has stopped.
void CharacterActionView::ShowGroup(SceneObject& group, bool isShow) {
  // Read before the switch, since only a change from hidden to shown restarts the decoration.
  const bool wasShown = group.IsActiveSelf();
  group.SetActive(isShow);
  if (!isShow || wasShown || !decorationEffect || animator->GetBool("Dead")) return;
  // Recorded as well as sent, so that a following ShowDecorationAs(false) sees no change and
  // doesn't start it a second time.
  decorationTrigger = 1;
  decorationEffect->Trigger(1);
}

void CharacterActionView::VisualizeCharacter(bool enable, bool hideUltimate) {
  ShowFigure(enable);
  ShowMarks(enable);
  // Hiding passes false, which also clears isCounterFlag; showing the figure again therefore
  // doesn't bring the shield back.
  CounterShieldEffectView(enable && isCounterFlag);
  tamasiEffect->SetActive(enable);
  ShowPanel(enable);
  if (hideUltimate) UltimateBuffVisible(false, artStatus);
  ShowHideGroup(enable);
}

void CharacterActionView::ShowMarks(bool isShown) {
  spineCharacterMagic->SetEnabled(isShown);
  spineCharacterMagicChild->SetEnabled(isShown);
  for (const auto* marker : {ownTarget.Get(), enemyTarget.Get()}) {
    marker->TargetAround->SetEnabled(isShown);
    marker->TargetCenter->SetEnabled(isShown);
  }
}

void CharacterActionView::ApearToFieldSequence() {
  for (const auto* marker : {ownTarget.Get(), enemyTarget.Get()}) {
    marker->TargetAround->SetEnabled(true);
    marker->TargetCenter->SetEnabled(true);
  }
}

Routine CharacterActionView::DeadDisappearToSiegeSequence(Callback<> callback) {
  EffectView(GetEnemyDeath(0), {.position = damagePos->GetTransform().StagePosition()});
  ShowFigure(false);
  ShowMarks(false);
  CounterShieldEffectView(false);
  tamasiEffect->SetActive(false);
  ShowPanel(false);
  UltimateBuffVisible(false, artStatus);
  // After the wait only the callback is used, and the coroutine holds that itself.
  co_await Seconds(1);
  if (callback) callback();
}

void CharacterActionView::CounterShieldEffectView(bool enable) {
  isCounterFlag = enable;
  counterShieldEffect->SetActive(enable);
  const bool isSeen = counterShieldEffect->IsActive();
  // Kicks the shield only when it goes from unseen to seen, so repeated calls don't restart it.
  // What counts is the state read back from the object, not the flag passed in.
  if (std::exchange(isShieldTriggered, isSeen) != isSeen && isSeen) Kick(*counterShieldEffect, 1);
}

void CharacterActionView::UltimateBuffVisible(bool enable, int status) {
  artStatus = status;
  effAura->SetActive(enable);
  const auto step = static_cast<GvgBattleUltimateArtStatusType>(status);
  // The exchange stands last, so the start is marked as shown only when it really is due. Hiding
  // and showing the aura within InTime doesn't replay it; OutTime makes it ready again.
  if (enable && step == GvgBattleUltimateArtStatusType::InTime && !std::exchange(effAuraCheck, true)) ShowBuffStart();
  if (step == GvgBattleUltimateArtStatusType::OutTime) effAuraCheck = false;
}

// A whole guild has it at once, which is more than the pool lets live.
void CharacterActionView::ShowBuffStart() {
  const auto start = Copy(gvgBattleResourceData->ultimateBuffStart);
  if (!start) return;
  PutAtOriginOf(*hideGroop, *start, false);
  Sorting::Put(*start, Layer::FrontSprite);
  // Not RemoveLater, which would hand this plain copy's remover the pool.
  Common::EffectDelFactory::AddEffectDelComponent(start, true, effectLifeTime);
}

void CharacterActionView::MoveCharacter(Vector3 toPos, Callback<> callback) {
  // The earlier callback is taken out now but called at the very end, when the new walk is in
  // place. If it starts a walk of its own, that one properly replaces this one.
  const auto earlier = std::exchange(arrived, std::move(callback));
  walk.Kill();
  // Within the parent, which may be scaled meanwhile.
  Transform& transform = GetObject().GetTransform();
  const Vector3 from = transform.LocalStagePosition();
  // Placed at the goal for a moment to have it converted into the parent's space, then put back.
  // From local x 2 to 5 the way is 3, and a share of 0.5 gives 3.5.
  transform.SetStagePosition(toPos);
  const Vector3 way = transform.LocalStagePosition() - from;
  transform.SetLocalStagePosition(from);
  const auto step = [this, from, way](float share) {
    GetObject().GetTransform().SetLocalStagePosition(from + way * share);
  };
  walk = Tween::Value(0.0f, 1.0f, CharacterMoveDuration, step).SetTarget(this).OnComplete([this] {
    // Emptied before the call, so a callback that starts the next walk can store its own.
    if (const auto done = std::exchange(arrived, {})) done();
  });
  if (earlier) earlier();
}

// Here the callback is called without a test, so it must be set.
void CharacterActionView::MoveCharacter(Vector3 toPos, Callback<int> callback, int num) {
  MoveCharacter(toPos, [callback = std::move(callback), num] { callback(num); });
}

// --- Death

// Situations call it each second, also for who is up and acts.
void CharacterActionView::DeadCheck(bool status) {
  // True when the state changes: told dead while alive, or alive while dead.
  const bool isNews = status == isAlive;
  // Set on each call, not only on news, so a figure whose animator has lost the flag gets it back.
  animator->SetBool("Dead", status);
  // Goes by the animator's state, not by isNews: once the figure is in Dead, repeated calls stay
  // silent.
  if (status && isMyCharacter && !animator->CurrentState().IsName("Dead") && !IsHunting()) {
    Log::Debug("PlayDead ");
    CharacterVoiceManager::PlayDead(characterUniqueId, characterMstId, characterVoiceId);
  }
  ShowDecorationAs(status);
  if (!isNews) return;

  isAlive = !status;
  // A fall in the middle of an action leaves out the step back.
  if (isMoving) ComeBackOrientPosition();
  if (isOwn) {
    if (status)
      spineAvatar->EyeDamage();
    else
      spineAvatar->EyeOpen();
  }
  // Has to follow the change of isAlive, which it reads.
  UpdateTouchArea();
  tamasi->SetActive(status);
}

void CharacterActionView::GvgCharacterDie(bool, Ref<SceneObject>) {
  const auto member = Members::FindByUserId(UserId);
  // A member without a record is left as it is, while GvgCharacterDieAsync takes a missing one for
  // dead.
  if (!member) return;
  if (member->hp > 0) return DeadCheck(false);
  if (isAlive)
    StartCoroutineFromController(GvgCharacterDieAsync(deathDelay));
  else
    animator->SetBool("Dead", true);  // a figure that was dressed meanwhile stands up
}

Routine CharacterActionView::GvgCharacterDieAsync(float delay) {
  const Ref self(this);
  if (!isAlive) co_return;
  co_await Seconds(delay);
  // During the wait the view may have gone, or another call may have finished the death; both are
  // tested anew.
  if (!self || !isAlive) co_return;
  const auto member = Members::FindByUserId(UserId);
  if (!member || member->hp < 1) DeadCheck(true);  // one who has been revived meanwhile stays up
}

void CharacterActionView::CharacterDie(bool dieCheck) {
  if (!dieCheck) return;
  animator->SetTrigger("Damage");
  DeadCheck(true);
  EffectView(GetEnemyDeath(0), {.position = Position() + deathEffectOffset, .size = deathEffectSize});
  // The short delay lets the motion and the effect begin before the whole object is switched off.
  Invoke("leave", leaveDelay, [this] { GetObject().SetActive(false); });
}

void CharacterActionView::BadMotion() { animator->SetBool("BadStatus", true); }

void CharacterActionView::BuffMotion(const Ref<Animator>& targetAnim) {
  if (targetAnim->CurrentState().IsName("Idle")) targetAnim->SetTrigger("Buff");
}

Vector3 CharacterActionView::GetBuffPosition(BuffPositionType type) {
  const Vector3 place = hideGroop->GetTransform().StagePosition();
  // BuffPosition4 lies 2.25 above the group. Any other type is logged as an error and gets the
  // group's own place.
  if (type == BuffPositionType::BuffPosition4) return place + BUFF_OFFSET_4;
  Log::Error("未設定のBuffPositionTypeです。\nBuffPositionType:{}", static_cast<int>(type));
  return place;
}

}  // namespace Varek::View::Character
