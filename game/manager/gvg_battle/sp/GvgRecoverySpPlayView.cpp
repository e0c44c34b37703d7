/*
 * Builds the hunter's figure and opens and closes the hunt around it. InitAsync must come first:
 * it keeps the managers, takes back the special points stored for this battle and creates the
 * figure, without which opening does nothing. OpenSpRecovery puts places, flags and surviving
 * enemies in order and starts the timed steps through Begin. CloseSpRecovery stops those steps,
 * tidies up what they left half done, passes on the SP and stores the special points again.
 */
#include "game/manager/gvg_battle/sp/GvgRecoverySpPlayView.h"

#include "engine/core/Random.h"
#include "engine/motion/AnimationEvents.h"
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/manager/gvg_battle/stage/GvgBattleStage.h"
#include "game/manager/quest_battle/stage/StageAvatars.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/view/common/stage/EffectDel.h"

// How the hunt for SP is made, opened and closed; GvgRecoverySpHunt.cpp has its course.
namespace Varek::Manager::GvgBattle {

using namespace Stage;
using Data::GvgBattle::SpRecoveryValue;
using EventHandler::Battle::IBattleEventHandler;
using View::Character::SpineAvatar;
using View::Character::SpineMecanimEvents;

ANIMATION_EVENT(GvgRecoverySpPlayView, ClearEnemy);
ANIMATION_EVENT(GvgRecoverySpPlayView, CreateMoveTamasi);

namespace {

constexpr float characterSpineSize = 0.8f;
constexpr int figureOrder = 8, partnerOrder = 7;
constexpr float soulSize = 0.5f, soulDelay = 0.5f, soulTime = 0.5f;

// Gives 0 when no battle is current.
int CurrentBattleId() {
  const auto battle = GvgBattleModelRepository::FindCurrent();
  return battle ? battle.GvgDataId() : 0;
}

// An empty reference ends the wait as well, so the end of it does not prove that the avatar is
// dressed.
Routine UntilDressed(Ref<SpineAvatar> avatar) {
  while (avatar && !(avatar->IsSetuped() && avatar->IsSpiritSetuped())) co_await NextFrame();
}

}  // namespace

GvgRecoverySpPlayView::GvgRecoverySpPlayView() = default;
GvgRecoverySpPlayView::~GvgRecoverySpPlayView() = default;

void GvgRecoverySpPlayView::OnCreate() {
  gauge->GetObject().SetParent(characterSlot->SpecialGauge().Get(), false);
  characterSlot->SpecialGauge()->SetActive(true);
  hunter.slot = &characterSlot->GetObject();
  hunter.gaugeObject = characterSlot->SpecialGauge();
  const Vector2 scale = hunter.slot->GetTransform().Scale();
  hunter.baseScale = scale;
}

// --- The hunter

Routine GvgRecoverySpPlayView::InitAsync(Ref<GvgBattlePlayManager> manager,
                                         Ref<DataAsset::GvgBattleResourceData> resources, Ref<EffectManager> effects,
                                         Ref<CharacterActionView> player) {
  playManager = manager;
  gvgBattleResourceData = resources;
  effectManager = effects;
  playerCharacter = player;
  // It is off during the film of a god, in which the hunt can open.
  frontSpriteCamera =
      manager->GetObject().Child("SceneCameraRoot/cameraGroup/frontSpriteCamera")->GetComponent<Camera>();
  // Points stored in another battle are ignored, because the stored id must match the current one.
  if (const auto stored = StoredValueBase::GetValue<SpRecoveryValue>(); stored.gvgDataId == CurrentBattleId())
    checkSpecialPoint = stored.checkSpecialPoint;
  backgroundGroup->BackgroundVisibleSetup(false);
  const auto member = Members::FindOwn();
  // A player without a member record gets no figure. createdSpineAvatar then stays empty, which
  // makes OpenSpRecovery and ChangeCharacter return early.
  if (!member) co_return;

  const Ref<CharacterActionView> slot = characterSlot;
  slot->standPositionNumber = member->memberRank;
  slot->UserId = member->userId;
  slot->isOwn = true;
  const auto figure = QuestBattle::StageAvatars::AddFigure(characterSpine, *slot, characterSpineSize);
  slot->Init(Ref<EventHandler::GvgBattle::IGvgBattleStage>(manager.Get(), manager.Get()), resources, effects,
             &figure->GetObject(), member, {}, 0, false, false);
  slot->CharacterPosCollider()->SetEnabled(false);  // until the special attack is ready
  hunter.animator = figure->Animator();
  // Has to be set before Dress, which works on this field and not on the local figure.
  createdSpineAvatar = figure;

  const auto job = CharacterModelRepository::MakeByCharacterMstId(member->characterMstId);
  const auto card = CardModelRepository::GetCardModel(member->cardMstId);
  Dress(job, card);
  figure->Initialize(job, card, {characterSpineSize, characterSpineSize}, {}, false, job->IsSpiritTypeUltimateArt());
  SoundManager::Instance()->LoadCueSheet("se_special");
  co_await FinishDressing();
}

Routine GvgRecoverySpPlayView::ChangeCharacter(Ptr<Model::Character::CharacterModel> job,
                                               Ptr<Model::Card::CardModel> card) {
  if (!createdSpineAvatar) co_return;
  Dress(job, card);
  createdSpineAvatar->ReInitialize(job, card, {}, false, job && job->IsSpiritTypeUltimateArt());
  // Without a job the slot is given an empty state instead of a character's id.
  characterSlot->SetCharacterState(job ? std::optional(job->CharacterMstId()) : std::nullopt);
  // The old partners go before FinishDressing creates those of the new character.
  hunter.companions.Clear();
  createdSpineAvatar->ResetInitialSkin();
  co_await FinishDressing();
}

// Without a job partnerNum becomes -1, which CreatePartners takes as a sign to leave the skin
// alone. Without a card the kind of special attack stays as it was.
void GvgRecoverySpPlayView::Dress(const SpineAvatar::Job& job, const SpineAvatar::Weapon& card) {
  createdSpineAvatar->MecanimEvents()->characterUseType = SpineMecanimEvents::GameType::Gvg;
  partnerNum = job ? job->PartnerNum() : -1;
  if (card) skillEffectType = Hunt::SkillEffectOf(card->WeaponType(), false);
}

Routine GvgRecoverySpPlayView::FinishDressing() {
  // The wait below can last many frames, in which the view may be destroyed; this reference tells
  // afterwards whether the members can still be used.
  const auto self = Ref(this);
  co_await UntilDressed(createdSpineAvatar);
  if (!self) co_return;
  createdSpineAvatar->SetMeshSortingOrder(figureOrder, Layer::UpperFrontSprite);
  CreatePartners();
  // Points taken back by InitAsync may already reach the maximum, so the special attack can be
  // ready before the first strike.
  CheckUseSpecialSkillPossible();
}

void GvgRecoverySpPlayView::CreatePartners() {
  if (partnerNum >= 0) createdSpineAvatar->SetInitialSkin(1);
  const auto dress = [](SceneObject& figure, int index) {
    figure.GetTransform().SetScale({characterSpineSize, characterSpineSize});
    const auto avatar = figure.GetComponent<SpineAvatar>();
    avatar->SetMeshSortingOrder(partnerOrder, Layer::UpperFrontSprite);
    // Skin 1 is the hunter's own, so the partner with index 0 wears skin 2 and the next one skin
    // 3.
    avatar->SetInitialSkin(index + 2);
  };
  hunter.companions.Create(partnerNum, *partnerTemplate, createdSpineAvatar->GetObject(), GetObject(), hunter.baseScale,
                           dress);
}

// --- Opening and closing

void GvgRecoverySpPlayView::OpenSpRecovery() {
  const auto member = Members::FindOwn();
  if (!member || !createdSpineAvatar) return;
  // Steps left over from an earlier opening must not run beside the new ones, or two waves could
  // be placed at once.
  EndAllTasks();
  backgroundGroup->BackgroundVisibleSetup(true);
  spValueMax = member->gvgSpMax;
  targetEnemy.clear();
  // The special points and specialSkill are left out here on purpose of the rule that they last
  // from one opening to the next.
  lastCheck = characterMoveCheck = huntingCheck = isEnd = false;
  TellScreen(&IGvgBattlePlayEventHandler::OnSetSpRecoveryButton, false);
  hunter.slot->SetActive(true);
  ResetPlaces();
  gauge->HangFor(member->characterMstId);
  if (!specialSkill) CreateGaugeBall();
  ShowReadiness();

  // ClearEnemy only hides the slots, so enemies left from the last opening are still in them. They
  // are shown again, unmarked and open to touch, as the chain was emptied above.
  for (const Slot& slot : enemyContainer->enemyInfo) {
    slot->GetObject().SetActive(true);
    const auto enemy = slot->EnemyViewInfo();
    if (!enemy) continue;
    slot->SphereColliderInfo()->SetEnabled(true);
    enemy->Selected()->SetActive(false);
    enemy->Line()->SetEnabled(false);
    enemy->EnemyAnimator()->SetInteger("idleType", Random::Range(1, 4));
  }
  // A new wave is requested only if no enemy is left; otherwise the old wave goes on and can be
  // marked after one second.
  Begin(IsCleared() ? EnemyInstantiate(0.1f) : MenuClickPossible(1, true));
  Begin(Arrive());
  PlaySe(&ICharacterSoundConfig::SeStartScene);
  animator->Play("GvgRecoveryView");
}

void GvgRecoverySpPlayView::ResetPlaces() {
  // Runs move the hunter and the special attack moves the view as well. Each tween is ended before
  // its object is put back, or it would carry the object off again in the next frame.
  for (SceneObject* part : {hunter.slot.Get(), &enemyContainer->GetObject(), &GetObject()}) {
    Tween::Kill(*part);
    part->GetTransform().SetLocalStagePosition({});
  }
  hunter.Face(1);
  hunter.StopRunning();
  hunter.companions.ForgetTrail();
  hunter.companions.Stop();
  for (const auto& unit : hunter.companions.Units()) {
    Tween::Kill(*unit.character);
    unit.character->GetTransform().SetScale(hunter.baseScale);
    unit.character->GetTransform().SetLocalStagePosition({});
  }
  ResetCamera();
}

void GvgRecoverySpPlayView::CloseSpRecovery(bool isEndOfBattle) {
  areTouchesCounted = spRecoveryPlay = isPause = false;
  // Stops the steps wherever they stand, so the lines below have to set right what a stopped step
  // can no longer finish itself.
  EndAllTasks();
  // An enemy struck by the special attack has already given its SP. The exchange empties dying, so
  // the slot is reset only once.
  if (const Slot fallen = std::exchange(dying, {})) fallen->Reset();
  gauge->Clear();
  // The hit of a swing that went on would count as one on the field.
  if (hunter.animator) hunter.animator->Play("Idle");
  SpModeEnd(isEndOfBattle);
  SpRecoveryValue stored;
  stored.gvgDataId = CurrentBattleId();
  stored.checkSpecialPoint = checkSpecialPoint;
  StoredValueBase::SetValue(stored);
  backgroundGroup->BackgroundVisibleSetup(false);
  // Set before the closing animation starts, because CreateMoveTamasi reads it to leave out the
  // soul at the end of the battle.
  isEnd = isEndOfBattle;
  animator->Play("GvgRecoveryEnd");
  if (isEnd) hunter.slot->SetActive(false);
}

void GvgRecoverySpPlayView::SpModeEnd(bool isEndOfBattle) {
  Log::Warning("SpModeEnd {}", isEndOfBattle);
  ResetCamera();
  // At the end of the battle nothing is reported; only the camera is put back.
  if (!isEndOfBattle) TellScreen(&IGvgBattleUiEventHandler::OnEndSpRecovery, sp.Report());
}

void GvgRecoverySpPlayView::ResetCamera() {
  // A zoom still running would go on changing the field of view after the reset.
  Tween::Kill(frontSpriteCamera.Get());
  frontSpriteCamera->SetFieldOfView(playManager->PlayCameraFieldOfView());
}

void GvgRecoverySpPlayView::Begin(Routine task) {
  // Finished tasks are dropped on each start, so the list does not grow with every strike of a
  // long hunt.
  std::erase_if(tasks, [](const TaskHandle& earlier) { return !earlier.IsRunning(); });
  tasks.push_back(StartTask(std::move(task)));
}

void GvgRecoverySpPlayView::EndAllTasks() {
  // The list is swapped for an empty one first, so the loop runs over its own copy even if
  // stopping a task changes tasks.
  for (const TaskHandle& task : std::exchange(tasks, {})) task.Stop();
}

// The sign chooses the way: -5 settles 5 SP, while 5 adds them and 0 adds nothing.
void GvgRecoverySpPlayView::AddSpValue(int val) {
  if (val < 0)
    sp.Settle(-val);
  else
    sp.Add(val);
}
void GvgRecoverySpPlayView::TakeBackReport(int reported) { sp.TakeBack(reported); }

// --- What its animations show

void GvgRecoverySpPlayView::ClearEnemy() {
  huntingCheck = false;
  // Hides the slots without emptying them, which lets OpenSpRecovery go on with the same wave.
  for (const Slot& slot : enemyContainer->enemyInfo) slot->GetObject().SetActive(false);
}

// The hunter's soul goes back to where the player stands on the field.
void GvgRecoverySpPlayView::CreateMoveTamasi() {
  if (isEnd || !playerCharacter) return;
  const Vector3 start = PlaceOf(characterSlot->Tamasi());
  const auto soul = SceneObject::Instantiate(*playerTamasi);
  soul->SetName("Tamasi");
  soul->SetActive(true);
  TellScreen(&IBattleEventHandler::OnSetEffect, soul, 0);
  Transform& transform = soul->GetTransform();
  transform.SetStagePosition({start.x, start.y});
  transform.SetScale({soulSize, soulSize});
  // The goal is read once, before the flight, so the soul and the light at its end do not follow a
  // player's figure that moves meanwhile.
  const Vector3 home = PlaceOf(playerCharacter->CenterPos());
  // The three tweens share one delay and length, so the soul has shrunk from 0.5 to 0.1, turned
  // and arrived at the same moment, one second from now.
  Tween::Scale(*soul, soulSize * 0.2f, soulTime).SetDelay(soulDelay).SetEase(Ease::InQuad);
  Tween::Rotate(*soul, 270, soulTime).SetDelay(soulDelay).SetEase(Ease::InQuad);
  Tween::MoveOnStage(*soul, home, soulTime)
      .SetDelay(soulDelay)
      .SetEase(Ease::InQuad)
      .OnComplete(Guarded(this, [this, soul, home] {
        if (const auto original = gvgBattleResourceData->WeaponChangeEffect()) {
          const auto light = SceneObject::Instantiate(*original);
          TellScreen(&IBattleEventHandler::OnSetEffect, light, 0);
          light->GetTransform().SetStagePosition(home);
        }
        soul->Destroy();
      }));
}

void GvgRecoverySpPlayView::EnemyAppearEffect(Vector3 createPos) {
  constexpr float size = 0.5f, lifeTime = 1;
  const auto effect = effectManager->CreateFromPoolOrInstantiate(enemyAppearEffect);
  TellScreen(&IBattleEventHandler::OnSetEffect, effect, 0);
  effect->GetTransform().SetScale({size, size});
  effect->GetTransform().SetStagePosition(createPos);
  Sorting::Put(*effect, Layer::UpperFrontSprite, figureOrder);
  // The effect is given a life of one second and the manager's pool to return to, in step with its
  // creation from that pool.
  View::Common::EffectDelFactory::AddEffectDelComponent(effect, true, lifeTime)->SetPooling(effectManager);
}

}  // namespace Varek::Manager::GvgBattle
