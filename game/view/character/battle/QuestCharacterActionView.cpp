/*
 * Sets up a battle view for a party member or an enemy and swaps its figure's texture, then takes
 * the view down again. A preparing call comes first and stores the member model, the side, the
 * boss flag and the scales; Init reads them afterwards to choose steps, markers and animator
 * flags. Enemies pass through TakeEnemyFigure before they share Init, because the figure brings
 * parts that the template would otherwise supply. The united raid boss skips Init and does its few
 * steps itself.
 */
#include "game/view/character/battle/QuestCharacterActionView.h"

#include "common/core/ObjectExtension.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/core/Random.h"
#include "engine/stage/HitBox.h"
#include "game/asset_bundle/enemy/EnemySpineAssetLoader.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/data_asset/QuestBattleResources.h"
#include "game/global/ContentsBlocker.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/manager/voice/CharacterVoiceManager.h"
#include "game/view/common/battle/status/QuestCharacterStatusUiView.h"
#include "game/view/common/figure/FigureLayers.h"

namespace Varek::View::Character {

using Data::Mst::MotionType;

namespace {
constexpr float zDistance = 90, yDistance = 10;
constexpr float shadowAlpha = 0.7f, markerSize = 1.8f, raidPartMarkerFactor = 1.3f, raidBodyScale = 0.007f;

void WarnInRed(const std::string& line) { Log::Warning("{}", WithColor(line, "red")); }
}  // namespace

void QuestCharacterActionView::PreInit(const MemberModel& memberModel, float characterSpineSize, QuestType type,
                                       float scale, bool isTembrixStage) {
  SetOwnerInfomation(memberModel, characterSpineSize);
  questType = type;
  unitScale = 1;
  effectScale = scale;
  // SetOwnerInfomation stores this id only for our side, so it is stored here for either side.
  characterMstId = memberModel->characterMstId;
  isTembrix = isTembrixStage;
  if (isMyCharacter) spineCharacterMagic->GetObject().SetActive(true);
}

// Both preparing calls come through here, and the side flags set here steer everything that
// follows. The enemy's call passes 0 as the spine size.
void QuestCharacterActionView::SetOwnerInfomation(const MemberModel& member, float characterSpineSize) {
  ownMemberModel = member;
  standPositionNumber = member->memberRank;
  UserId = member->userId;
  isOwn = member.IsOurSide();
  isMyCharacter = member.IsOwn();
  Transform& transform = GetObject().GetTransform();
  // The offset is taken from the current position, so each further call moves the view again. With
  // zPosition 2 the view shifts by (0, -20, -180); with 0 it stays.
  transform.SetLocalStagePosition(transform.LocalStagePosition() -
                                  Vector3{0, yDistance, zDistance} * static_cast<float>(zPosition));
  stepPos = {stepPosX, 0};
  if (isOwn) {
    characterMstId = member->characterMstId;
    TakeVoiceOfJob();
    if (const auto job = CharacterMstModelRepository::GetByCharacterMstId(characterMstId)) {
      motion = job.Motion();
      // A negative partnerNum shows the shadow at 0.7 alpha; from 0 upwards it is fully
      // transparent.
      spineCharacterShadow->SetColor(Color::White().WithAlpha(job->partnerNum < 0 ? shadowAlpha : 0));
    }
    if (motion == MotionType::ThreeLittlePigs) stepPos = {};
  }
  // EnemyPreInit gets here before EnemyInit has handed over the figure. The loading routine
  // therefore looks for enemySpineManager only once the texture has arrived.
  if (member->modeType > 0) ChangeEnemyTexture(member->questEnemyMstId);
  WearDecoration(member->battleDecorationBody, characterSpineSize, characterPos);
}

void QuestCharacterActionView::Init(ResourceData resourceData, Ref<EffectManager> pool, Ref<SceneObject> figure,
                                    bool isCharcter, Ref<DataAsset::RaidBattleResourceData> raidResourceData) {
  questBattleResourceData = std::move(resourceData);
  raidBattleResourceData = std::move(raidResourceData);
  battleResourceType = BattleResourceType::Quest;
  effectManager = std::move(pool);
  // An enemy has already taken the container of its figure in TakeEnemyFigure; a job gets an empty
  // one of its own.
  if (!auraContainer) auraContainer = SceneObject::Create("auraContainer", &GetObject());
  TakeFigure(std::move(figure));
  // A job's bone followers are made by a task and may not be ready when Init returns, while an
  // enemy's are set up by a direct call.
  if (isCharcter) {
    CarryPartsWithBody();
    StartTask(CreateCharacterBoneFollowObj());
  } else {
    FollowBones();
  }
  runningDust->SetEmitting(false);
  // Worked out a second time because TakeEnemyFigure may have turned stepPosX negative since
  // SetOwnerInfomation ran. An enemy with an authored 50 now steps to -50.
  stepPos = isOwn && motion == MotionType::ThreeLittlePigs ? Vector2{} : Vector2{stepPosX, 0};
  if (isBoss) animator->SetBool("isBoss", true);
  // Opponents finish in SetUpOpponent; the voice and the hiding of the enemy marker below are for
  // our side alone.
  if (!isOwn) return SetUpOpponent();
  TakeVoiceOfJob();
  enemyTargetAnimt->GetObject().SetActive(false);
}

void QuestCharacterActionView::SetUpOpponent() {
  runningDust->GetObject().SetActive(false);
  if (!isBoss) animator->SetInteger("ModeNum", Random::Range(0, 3));
  ownTargetAnimt->GetObject().SetActive(false);
  // Dividing by unitScale gives larger units a smaller marker scale. At unitScale 2 it is 1.8 / 2
  // = 0.9, and for a raid boss part 1.3 * 1.8 / 2 = 1.17.
  const float size = (isRaidBossPart ? raidPartMarkerFactor : 1) * markerSize / unitScale;
  for (const auto* marker : {ownTargetAnimt.Get(), enemyTargetAnimt.Get()})
    marker->GetObject().GetTransform().SetScale({size, size});
}

void QuestCharacterActionView::EnemyPreInit(const MemberModel& memberModel, const EnemyMstModel& enemyMstModel,
                                            const Data::QuestBattle::QuestBattleEnemyRewardRecord* rewardRecord,
                                            Ref<SceneObject> centre, QuestType type, float scale) {
  isEnemy = true;
  isBoss = memberModel.IsBoss();
  questType = type;
  SetOwnerInfomation(memberModel, 0);
  // Each size step above 1 adds half a unit: size 1 gives 1, size 2 gives 1.5, size 3 gives 2. It
  // must be set before effectScale, which multiplies it by the given scale.
  unitScale = static_cast<float>(memberModel->size - 1) * 0.5f + 1;
  centerPos = centre;
  effectScale = unitScale * scale;
  TakeEnemyEffects(enemyMstModel);
  // Without a record the value keeps what it had, and Leave announces a reward only when it is
  // above 0.
  if (rewardRecord) checkRewardValue = rewardRecord->treasureType;
}

void QuestCharacterActionView::TakeEnemyEffects(const EnemyMstModel& enemy) {
  // The number and the prefab are taken together from one entry, so they always match. A type that
  // is not in the table leaves both untouched, and a death without a destroy prefab falls back to
  // the ordinary effect.
  const auto take = [](const auto& templates, int type, Ptr<Prefab>& prefab, int& number) {
    if (const auto found = templates.find(type); found != templates.end()) std::tie(number, prefab) = *found;
  };
  const auto& store = QuestBattleDataManager::Instance();
  take(store.BossAppearEffectPrefabDic(), enemy->appearEffectType, appearEffectPrefab, appearEffectNum);
  take(store.BossDestroyEffectPrefabDic(), enemy->destroyEffectType, destroyEffectPrefab, destroyEffectNum);
}

// An enemy brings its own shadow and hit box, and never waits for a revival.
void QuestCharacterActionView::TakeEnemyFigure(const Ref<EnemySpineManager>& spineManager) {
  // Only the first figure replaces the template's parts. On a later call the shadow belongs to the
  // previous figure, and the waiting object and the hit box are already gone.
  if (!enemySpineManager) {
    spineCharacterShadow->GetObject().Destroy();
    waiting->DestroyNow();
    SceneObject::Destroy(*GetComponent<HitBox>());
    GetObject().SetTag({});
  }
  enemySpineManager = spineManager;
  spineCharacterShadow = spineManager->ShadowSpriteRenderer();
  auraContainer = spineManager->AuraContainer();
  // Taking the absolute value first keeps the step negative however often a figure is taken: 50
  // becomes -50 and stays -50.
  stepPosX = -std::abs(stepPosX.Get());
}

void QuestCharacterActionView::EnemyInit(ResourceData resourceData, Ref<EffectManager> pool,
                                         Ref<EnemySpineManager> spineManager) {
  // This has to come before Init, which would otherwise create a spare aura container and work out
  // the step with the old sign.
  TakeEnemyFigure(spineManager);
  characterPos = Ref(&spineManager->GetObject());
  damagePos = spineManager->DamagePosition();
  const auto takeMarker = [](const Ref<SceneObject>& brought, auto& marker, auto& markerAnimator) {
    // A figure without a marker leaves the template's in place. A marker that is already in use is
    // skipped too, since the next line would destroy the very object about to be taken.
    if (!brought || brought == &marker->GetObject()) return;
    marker->GetObject().DestroyNow();
    marker = brought->GetComponent<Common::Battle::TargetMarker>();
    markerAnimator = marker->animator;
  };
  takeMarker(spineManager->ownTargetMarker, ownTarget, ownTargetAnimt);
  takeMarker(spineManager->enemyTargetMarker, enemyTarget, enemyTargetAnimt);
  Init(std::move(resourceData), std::move(pool), spineManager->EnemySpineObject(), false);
}

void QuestCharacterActionView::EnemyInitInTutorial(ResourceData resourceData, Ref<EffectManager> pool,
                                                   Ref<EnemySpineManager> spineManager, bool isRaidboss) {
  isSubstance = isRaidboss;
  EnemyInit(std::move(resourceData), std::move(pool), std::move(spineManager));
}

void QuestCharacterActionView::RaidbossUnionInit(const EnemyMstModel& enemyMstModel,
                                                 Ref<EnemySpineManager> spineManager) {
  isSubstance = true;
  TakeEnemyEffects(enemyMstModel);
  TakeEnemyFigure(spineManager);
  TakeFigure(spineManager->EnemySpineObject());
  const int magnification = QuestBattleDataManager::Instance().GveUniteEnemy.value().magnificationScale;
  // The magnification acts like a percentage of 0.7: a value of 100 gives a scale of 0.7, and 200
  // gives 1.4.
  spineCharacter->GetTransform().SetScale(Vector2{raidBodyScale, raidBodyScale} * static_cast<float>(magnification));
  raidSubstancePos = &spineManager->GetObject();
  runningDust->GetObject().SetActive(false);
  FollowBones();
  // Init is not called on this path, so the animator's flag is set here directly.
  animator->SetBool("isBoss", true);
}

void QuestCharacterActionView::ReCreateBoneFollow() {
  if (!isOwn) return FollowBones();
  StartTask(CreateCharacterBoneFollowObj());
}

// Gives an enemy's damage position in local coordinates, and the zero vector for a view without an
// enemy figure.
Vector3 QuestCharacterActionView::PlaceWithoutBones() const {
  return enemySpineManager ? enemySpineManager->DamagePosition()->GetTransform().LocalStagePosition() : Vector3();
}

void QuestCharacterActionView::ChangeEnemyTexture(int questEnemyMstId) {
  const auto enemy = Model::QuestBattle::QuestEnemyMstModelRepository::GetByQuestEnemyMstId(questEnemyMstId);
  // A model with a different id is refused just like a missing one, and a load already running is
  // left alone.
  if (!enemy || enemy->questEnemyMstId != questEnemyMstId)
    return WarnInRed(
        fmt::format("「警告」QuestCharacterActionViewのChangeEnemyTexture：enemyMstModelはnull(questEnemyMstId = {})。",
                    questEnemyMstId));
  // Stopping the earlier load keeps a texture that arrives late from replacing the newer one.
  textureLoad.Stop();
  textureLoad = StartTask(LoadEnemyTexture(enemy));
}

// The model is taken by value, so the routine has its own copy while it waits for the load.
Routine QuestCharacterActionView::LoadEnemyTexture(EnemyMstModel enemy) {
  using Loader = EnemySpineAssetLoader;
  // The texture is looked up by kind and attribute when the blocker reports
  // StopUsingEnemySpineName as available, or when either spine name is empty. Otherwise the bundle
  // and resource names decide.
  auto load =
      ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::StopUsingEnemySpineName) ||
              enemy->spineAssetBundleName.empty() || enemy->spineResourceName.empty()
          ? Loader::LoadEnemySpineTexture(enemy->kind, enemy->kindDetail,
                                          static_cast<Loader::AttributeType>(enemy->attribute), enemy->otherTexture)
          : Loader::LoadEnemySpineTexture(enemy->spineAssetBundleName, enemy->spineResourceName);
  const TexturePtr texture = co_await load;
  if (!texture) co_return WarnInRed(fmt::format("EnemyTextureLoadError(questEnemyMstId :{})", enemy->questEnemyMstId));
  if (!enemySpineManager)
    co_return WarnInRed("「警告」QuestCharacterActionViewのChangeEnemyTexture：enemySpineManagerはnull。");
  enemySpineManager->ChangeTexture(texture);
}

void QuestCharacterActionView::SetRaidMotionSourceId(int raidMotionSourceId) {
  // Each id is kept once, in the order of its first arrival.
  if (std::ranges::count(raidMotionSourceIdList, raidMotionSourceId) == 0)
    raidMotionSourceIdList.push_back(raidMotionSourceId);
}

void QuestCharacterActionView::RemoveCharacterData(const Ref<QuestCharacterActionView>& characterAction) {
  std::erase(characterActionList, characterAction);
}

void QuestCharacterActionView::HideStatusUi() {
  if (statusGroupManagerQuest) statusGroupManagerQuest->GetObject().SetActive(false);
}

void QuestCharacterActionView::Destory() {
  // The panel is an object of its own, so destroying the view's object alone would not be relied
  // on to remove it.
  if (statusGroupManagerQuest) statusGroupManagerQuest->GetObject().Destroy();
  GetObject().Destroy();
}

}  // namespace Varek::View::Character
