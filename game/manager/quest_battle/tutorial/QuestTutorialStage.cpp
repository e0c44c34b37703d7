/*
 * Puts both sides of the battle on the stage and finds them again for the script and for touches.
 * Init has to come first, since every new avatar gets a panel from statusUiRoot. A member enters
 * characterActionList while the figure may still be loading; an enemy holds an empty place in its
 * list until AddEnemy fills it. HaveAllArrived tells when both kinds of loading are over, and the
 * calls that walk the enemy list without a check rely on that. ClearEnemyObject has to run between
 * waves, because new places are added at the list's end.
 */
#include "game/manager/quest_battle/tutorial/QuestTutorialStage.h"

#include "engine/stage/HitBox.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/common/EnemySpineObjectFactory.h"
#include "game/manager/quest_battle/tutorial/QuestTutorialController.h"
#include "game/manager/se/SeManager.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/util/PlayerText.h"

namespace Varek::Manager::QuestBattle {

using View::Common::EnemySpineManager;
using AttributeType = EnemySpineObjectFactory::AttributeType;
using GameType = View::Character::SpineMecanimEvents::GameType;
using PanelKind = QuestBattleStatusPanels::Kind;

struct QuestTutorialStage::Enemy {
  int kind{}, kindDetail{};
  AttributeType attribute{};
  int nameText{}, hp{};
  float unitScale = 1;
  bool isBoss{};
};

namespace {
constexpr int playerHp = 15000, allyHp = 2000;
constexpr float joinTime = 0.5f, partyStartX = -10;
}  // namespace

void QuestTutorialStage::Init(Ref<QuestTutorialController> screen, Ref<QuestBattleStatusPanels> panels) {
  controller = std::move(screen);
  statusUiRoot = std::move(panels);
  statusUiRoot->getTargetPositionAtFrontCamera = ToScreen();
}

Vector3 QuestTutorialStage::GetTargetPositionAtFrontCamera(Vector3 place) const {
  return cameraGroup->frontSpriteCamera->WorldToScreen(place);
}

std::function<Vector3(Vector3)> QuestTutorialStage::ToScreen() {
  return [self = Ref(this)](Vector3 place) { return self->GetTargetPositionAtFrontCamera(place); };
}

// Needs three places in the list, so the first two waves give none; in the third the result is
// also empty until the boss's figure arrives.
QuestTutorialStage::Avatar QuestTutorialStage::Boss() const {
  return std::ssize(enemyCharacterActionList) > bossIndex ? enemyCharacterActionList[bossIndex] : nullptr;
}

QuestTutorialStage::Avatar QuestTutorialStage::OwnerOf(
    const Ref<View::Common::QuestCharacterStatusUiView>& panel) const {
  for (const auto* side : {&characterActionList, &enemyCharacterActionList})
    for (const Avatar& avatar : *side)
      if (avatar && avatar->statusGroupManagerQuest == panel) return avatar;
  return {};
}

// Only the nearest hit box counts: if it is tagged neither Enemy nor Boss, an enemy behind it is
// not found. The avatar may be a parent of the object that was hit.
QuestTutorialStage::Avatar QuestTutorialStage::EnemyAt(Vector2 screenPoint) const {
  const auto hit = HitBox::Nearest(cameraGroup->frontSpriteCamera->ScreenPointToRay(screenPoint));
  if (!hit || (hit->GetObject().Tag() != "Enemy" && hit->GetObject().Tag() != "Boss")) return {};
  return hit->GetComponentInParent<View::Character::QuestCharacterActionView>();
}

// A dead enemy stays out of reach even when true is passed.
void QuestTutorialStage::SetTouchable(const Avatar& enemy, bool isTouchable) {
  enemy->characterPos->GetComponent<HitBox>()->SetEnabled(isTouchable && enemy->isAlive);
}

// --- The party

void QuestTutorialStage::CreateCharacter(const Member& member) {
  const bool isPlayer = member.standPosition == playersPosition;
  // Positions count from 1, so position 3 becomes Own3 and takes entry 2 of the map.
  const Avatar avatar =
      StageAvatars::AddSlot(playerSlot, *playerSlotContainer, fmt::format("Own{}", member.standPosition),
                            *playerPositionMap->positions.at(member.standPosition - 1));
  avatar->isOwn = true;
  avatar->characterMstId = member.characterMstId;
  avatar->standPositionNumber = member.standPosition;
  avatar->spineCharacterMagic->GetObject().SetActive(isPlayer);
  avatar->GetComponent<HitBox>()->SetEnabled(false);  // only enemies are aimed at

  const auto figure = StageAvatars::AddFigure(characterSpine, *avatar);
  figure->MecanimEvents()->characterUseType = GameType::TutorialQuest;
  // Counted up before Initialize and down in its callback, even when no animator comes, so such a
  // figure does not hold up HaveAllArrived.
  loadingMemberCount++;
  figure->Initialize(CharacterModelRepository::MakeByCharacterMstId(member.characterMstId),
                     CardModelRepository::GetCardModel(member.cardMstId), figure->GetObject().GetTransform().Scale(),
                     Guarded(this, [this](Ref<Animator> animator) {
                       loadingMemberCount--;
                       if (animator) animator->SetInteger("RoleType", 1);
                     }));

  const auto panel = statusUiRoot->Create(PanelKind::Party, fmt::format("StatusPartsOwn{}", member.standPosition));
  // Position 2 is the player with 15000 HP; an ally gets 2000 and is marked as AI.
  const int hp = isPlayer ? playerHp : allyHp;
  panel->isMyCharacter = panel->isTutorial = true;
  panel->AiPlayerCheck(!isPlayer);
  panel->InitTutorial(WithoutEffect(member.name), hp, hp, 0);
  avatar->Init(scenery->questBattleResourceData, nullptr, &figure->GetObject());
  statusUiRoot->Follow(panel, avatar);
  characterActionList.push_back(avatar);
}

// The member is taken by value, because the routine goes on after the caller's braced temporary is
// gone.
Routine QuestTutorialStage::AddCharacterInit(Member member) {
  const Vector3 place = playerPositionMap->positions.at(member.standPosition - 1)->GetTransform().StagePosition();
  scenery->ShowEffect(*scenery->questBattleResourceData->joinMemberAppearEffect,
                      {.place = place, .size = 0.8f, .isMirrored = true, .lifeTime = 2});
  SeManager::PlaySeBase("se_common", "022");
  co_await Seconds(joinTime);
  CreateCharacter(member);
}

void QuestTutorialStage::SlidePartyIn(float seconds, float delay) {
  // Moves the container, not the members, so their places within it stay as they are. It is set to
  // -10 before the delay, or the party would stand in place until the slide began.
  playerSlotContainer->GetTransform().SetLocalStagePosition({partyStartX, 0});
  Tween::MoveX(playerSlotContainer, 0, seconds).SetDelay(delay).SetEase(Ease::OutSine);
}

void QuestTutorialStage::CharacterDashStart() {
  for (const Avatar& member : characterActionList) member->DashStart();
}

void QuestTutorialStage::CharacterDashEnd() {
  for (const Avatar& member : characterActionList) member->DashEnd();
}

void QuestTutorialStage::PlayerWinningMotion() {
  for (const Avatar& member : characterActionList) member->WinningMotion(false, Config::Battle::StoryDisplayType::None);
}

// --- The enemies

void QuestTutorialStage::CreateEnemyCharacter(int wave) {
  static constexpr Enemy wolf{1, 1, AttributeType::Water, 20930, 450};
  static constexpr Enemy dragon{6, 2, AttributeType::Fire, bossNameText, 10000, 1.5f, true};
  // Three maps allow waves 1 to 3, and another number creates nothing. Wave 1 brings one wolf,
  // wave 2 two, wave 3 two wolves and the dragon at index 2.
  if (wave < 1 || wave > std::ssize(enemyCharacterPositionMap)) return;
  // Each wave has one more than the last.
  for (int index = 0; index < wave; index++)
    CreateEnemy(enemyCharacterPositionMap[wave - 1]->positions.at(index), index == bossIndex ? dragon : wolf);
}

void QuestTutorialStage::CreateEnemy(Ref<SceneObject> place, const Enemy& enemy) {
  // The place is taken before the figure is asked for, so the order of arrival does not change who
  // stands where. The wave must not be cleared while a figure is on the way, since AddEnemy writes
  // to this index.
  const size_t index = enemyCharacterActionList.size();
  enemyCharacterActionList.emplace_back();
  enemyCount++;
  EnemySpineObjectFactory::Instance().CreateEnemy({.enemyKind = enemy.kind,
                                                   .enemyKindDetail = enemy.kindDetail,
                                                   .attributeType = enemy.attribute,
                                                   .dispShadow = true,
                                                   .shaderType = View::Common::EnemySpineShader::SkeletonSimpleFx},
                                                  [=, self = Ref(this)](Ref<EnemySpineManager> figure) {
                                                    // If the stage has gone in the meantime, nothing
                                                    // would take the figure, so it is destroyed.
                                                    if (self)
                                                      self->AddEnemy(index, *place, enemy, figure);
                                                    else
                                                      figure->GetObject().Destroy();
                                                  });
}

void QuestTutorialStage::AddEnemy(size_t index, const SceneObject& place, const Enemy& enemy,
                                  const Ref<EnemySpineManager>& figure) {
  figure->InitForQuestBattleEnemy(scenery->questBattleResourceData->enemyTargetMarker);
  const Avatar avatar = StageAvatars::AddSlot(enemySlot, *enemySlotContainer, fmt::format("Enemy{}", index + 1), place);
  avatar->isEnemy = true;
  avatar->isBoss = enemy.isBoss;
  avatar->unitScale = enemy.unitScale;
  avatar->standPositionNumber = static_cast<int>(index) + 1;
  avatar->SetTutorialController(controller);
  StageAvatars::PutEnemyFigure(*figure, avatar, 0);
  avatar->EnemyInitInTutorial(scenery->questBattleResourceData, nullptr, figure);
  // Prompt points at this marker and EnemyZoomUp takes its height for the camera.
  avatar->centerPos = figure->enemyTargetMarker;
  avatar->spineMecanimEvents->characterUseType = GameType::TutorialQuest;

  const auto panel = statusUiRoot->Create(enemy.isBoss ? PanelKind::Boss : PanelKind::Enemy,
                                          fmt::format("StatusPartsEnemy{}", index + 1));
  // At size zero the panel is there and follows the enemy, but is not seen yet.
  panel->GetObject().GetTransform().SetScale({0, 0});
  panel->isTutorial = true;
  panel->AiPlayerCheck(false);
  panel->InitTutorial(LocalizationManager::Localize(enemy.nameText), enemy.hp, enemy.hp,
                      static_cast<int>(enemy.attribute));
  statusUiRoot->Follow(panel, avatar);
  // Filled last, so HaveAllArrived does not count an enemy that is only half set up.
  enemyCharacterActionList.at(index) = avatar;
}

bool QuestTutorialStage::HaveAllArrived() const {
  // An empty enemy list counts as arrived, which leaves only the members to wait for.
  return loadingMemberCount == 0 && std::ranges::all_of(enemyCharacterActionList, [](auto& enemy) { return !!enemy; });
}

void QuestTutorialStage::NormalEnemyAppear() {
  // Each place must be filled by now. The boss is passed over; BossEnemyAppear brings it in.
  for (const Avatar& enemy : enemyCharacterActionList)
    if (!enemy->isBoss) enemy->AppearNormal(scenery->sceneEffectRoot);
}

void QuestTutorialStage::ClearEnemyObject() {
  // The list is emptied before the first enemy is destroyed, so the next wave starts at index 0
  // and the dragon gets bossIndex. enemyCount is not changed here.
  for (const Avatar& enemy : std::exchange(enemyCharacterActionList, {})) enemy->Destory();
}

}  // namespace Varek::Manager::QuestBattle
