/*
 * Builds, finds and removes the figures of both sides, with characterActionList as the shared
 * record of who is on the stage. Init has to come first, since building needs the scenery and the
 * quest type. LhsMemberInit then makes one slot for each party rank and leaves the figures to load
 * one after the other, while members who join or retreat later reuse the slot of their rank. For a
 * wave, CountEnemies chooses the formation before RhsNormalEnemyInit creates the enemies in
 * overlapping tasks. An enemy enters the list only once its figure has arrived.
 */
#include "game/manager/quest_battle/stage/StageAvatars.h"

#include "common/core/ObjectExtension.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/quest_battle/QuestBattleEvents.h"
#include "game/manager/common/EnemySpineObjectFactory.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/util/DebugDialog.h"
#include "game/view/common/battle/status/QuestCharacterStatusUiView.h"

namespace Varek::Manager::QuestBattle {

namespace {

using EventHandler::QuestBattle::IQuestBattlePlayEventHandler;
using EventHandler::QuestBattle::IQuestBattleUiEventHandler;
using Model::QuestBattle::QuestEnemyMstModelRepository;
using View::Character::QuestCharacterActionView;
using View::Character::SpineMecanimEvents;
using View::Common::EnemySpineManager;
using View::Common::EnemySpineShader;
using Members = Model::QuestBattle::QuestBattleMemberModelRepository;

constexpr int firstJob = 1;

// An index outside the list gives the last entry and a warning: in a list of 6, both 6 and -1 lead
// to entry 5. The list must not be empty, or at throws. The result refers into the list and must
// not outlive it.
template <class T>
const Ref<T>& AtOrLast(const std::vector<Ref<T>>& list, int index, const char* what) {
  if (index >= 0 && index < std::ssize(list)) return list[index];
  Log::Warning("The stage has no {} at {}", what, index);
  return list.at(list.size() - 1);
}

// The screen makes the status panel and hands it back through this callback. The avatar handle is
// captured by value, so the callback may also run after the caller has returned.
IQuestBattlePlayEventHandler::StatusCallback KeepPanel(const StageAvatars::Avatar& avatar) {
  return [avatar](Ref<View::Common::QuestCharacterStatusUiView> panel) { avatar->statusGroupManagerQuest = panel; };
}

}  // namespace

void StageAvatars::Init(Ref<StageScenery> stageScenery, QuestType type, bool isTembrixStage) {
  scenery = std::move(stageScenery);
  questType = type;
  isTembrix = isTembrixStage;
}

// The result is a list of its own, so a caller may erase from characterActionList while walking
// through it, as ClearEnemyObject does. Empty handles are skipped before fits sees them.
StageAvatars::Avatars StageAvatars::All(const std::function<bool(const QuestCharacterActionView&)>& fits) const {
  Avatars found;
  for (const Avatar& avatar : characterActionList)
    if (avatar && fits(*avatar)) found.push_back(avatar);
  return found;
}

// Null when nobody fits, so callers have to test the result.
StageAvatars::Avatar StageAvatars::First(const std::function<bool(const QuestCharacterActionView&)>& fits) const {
  const auto found = std::ranges::find_if(characterActionList, [&](const Avatar& one) { return one && fits(*one); });
  return found == characterActionList.end() ? nullptr : *found;
}

StageAvatars::Avatars StageAvatars::OfSide(bool isOwn) const {
  return All([&](auto& avatar) { return avatar.isOwn == isOwn; });
}

StageAvatars::Avatar StageAvatars::ByUserId(int userId) const {
  return First([&](auto& avatar) { return avatar.UserId == userId; });
}

StageAvatars::Avatar StageAvatars::MyCharacter() const {
  return First([](auto& avatar) { return avatar.isMyCharacter && avatar.isOwn; });
}

// Ranks begin at 1 and positions at 0, so rank 1 takes positions[0], and a rank beyond the list
// shares the last place. Without a NormalFront formation the handle is empty.
Ref<SceneObject> StageAvatars::PartyPlace(int memberRank) const {
  for (const auto& formation : spineCharacterPositionMap)
    if (formation->map == CharacterPositionMap::NormalFront)
      return AtOrLast(formation->positions, memberRank - 1, "place");
  return {};
}

// The place only lends its position. The slot stays a child of its container and does not follow
// the place afterwards.
void StageAvatars::PutSlot(SceneObject& avatar, const std::string& name, const SceneObject& place) {
  avatar.SetName(name);
  avatar.GetTransform().SetStagePosition(place.GetTransform().StagePosition());
  avatar.SetActive(true);
}

Ref<View::Character::SpineAvatar> StageAvatars::AddFigure(const Ref<View::Character::SpineAvatar>& original,
                                                          const View::Character::CharacterActionViewBase& avatar,
                                                          float size) {
  const auto figure = Instantiate(original, avatar.characterPos.Get());
  SceneObject& object = figure->GetObject();
  object.SetName("SpineCharacter");
  object.GetTransform().SetScale({size, size});
  object.SetActive(true);
  return figure;
}

void StageAvatars::PutEnemyFigure(EnemySpineManager& figure, const Avatar& avatar, float size) {
  SceneObject& object = figure.GetObject();
  object.SetName("CharacterPos");
  object.SetParent(&avatar->GetObject(), false);
  object.GetTransform().SetScale({size, size});
}

Routine StageAvatars::LhsMemberInit() {
  Log::Debug("{}", WithColor("LhsMemberInit start", "yellow"));
  auto party = Members::FindBySide(SideType::Lhs);
  // Another may have taken the place of who has left.
  std::ranges::stable_partition(party, [](const Member& member) { return !member->isRetire; });
  // Keeps the first member of each rank. As those who have not retired now stand in front, a
  // present member wins over a retired one of the same rank, while a retired member whom nobody
  // replaced keeps the slot.
  std::set<int> ranks;
  std::erase_if(party, [&](const Member& member) { return !ranks.insert(member->memberRank).second; });
  Log::Debug("ownUnitModel {}", party.size());
  for (const Member& member : party) {
    AddPartyMember(member);
    // One member per frame spreads the cost of building the party.
    co_await NextFrame();
  }
  StartTask(InitAvatars(OfSide(true)));
  Log::Debug("LhsMemberInit end");
}

void StageAvatars::AddPartyMember(const Member& member) {
  const int rank = member->memberRank;
  const Avatar avatar =
      AddSlot(characterPositionSlot, *ownSpineContainer, "Own" + std::to_string(rank), *PartyPlace(rank));
  const auto figure = AddFigure(characterSpine, *avatar);
  figure->MecanimEvents()->characterUseType = SpineMecanimEvents::GameType::Quest;
  // Asks for the status panel before ShowUnlessEmpty, at the end, switches that panel on or off
  // together with the avatar.
  CurrentScreen::Send<IQuestBattlePlayEventHandler>(
      [&](auto& screen) { screen.OnInstantiateCharacterStatusUi(member, avatar, KeepPanel(avatar)); });
  avatar->PreInit(member, characterSpineSize, questType, 1, isTembrix);
  avatar->Init(scenery->questBattleResourceData, effectManager, &figure->GetObject(), true,
               scenery->raidBattleResourceData);
  characterActionList.push_back(avatar);
  ShowUnlessEmpty(avatar);
}

// In a raid no support takes the place of who has left.
bool StageAvatars::IsEmpty(const Avatar& avatar) const {
  // In other quest types the slot counts as taken even after its member has retired. In Gve one
  // member of the same rank who has not retired is enough to keep it.
  return questType == QuestType::Gve &&
         std::ranges::none_of(Members::FindBySide(SideType::Lhs), [&](const Member& member) {
           return member->memberRank == avatar->standPositionNumber && !member->isRetire;
         });
}

void StageAvatars::ShowUnlessEmpty(const Avatar& avatar) {
  const bool isTaken = !IsEmpty(avatar);
  avatar->GetObject().SetActive(isTaken);
  avatar->statusGroupManagerQuest->GetObject().SetActive(isTaken);
}

// Takes the party by value, because the routine goes on over many frames after the caller's list
// is gone.
Routine StageAvatars::InitAvatars(Avatars party) {
  for (const Avatar& avatar : party) {
    // True as soon as the last figure begins to load, not when it is ready. Comparing addresses
    // works because avatar refers to the element inside party itself.
    isLastAvatarBegun = &avatar == &party.back();
    const Member member = avatar->ownMemberModel;
    // Shared, so that the callback and the waiting loop below see the same flag; a plain bool
    // would be copied into the lambda.
    const auto isDone = std::make_shared<bool>();
    const auto card = CardModelRepository::GetCardModel(member->cardMstId);
    const auto done = [=](Ref<Animator> animator) {
      *isDone = true;
      avatar->weaponType = card->WeaponType();
      if (animator) animator->SetInteger("RoleType", 1);
    };
    avatar->spineAvatar->Initialize(CharacterModelRepository::MakeByCharacterMstId(member->characterMstId), card,
                                    {characterSpineSize, characterSpineSize}, done);
    while (!*isDone) co_await NextFrame();
  }
  // Both are set here because the loop never runs for an empty party, and whoever waits for them
  // would wait forever.
  isLastAvatarBegun = isFinishAvatarInit = true;
}

// Searches by rank and not by user id, so a newcomer finds the slot of the member before him. An
// empty member matches nobody.
StageAvatars::Avatar StageAvatars::InPlaceOf(const Member& member) const {
  return First([&](auto& one) { return member && one.isOwn && one.standPositionNumber == member->memberRank; });
}

void StageAvatars::ShowCloud(const Avatar& avatar) {
  scenery->ShowEffect(*scenery->questBattleResourceData->joinMemberAppearEffect,
                      {.place = avatar->Position(), .size = 0.8f, .isMirrored = true, .lifeTime = 3});
}

// The slot is reused and only its figure changes. The cloud comes after 0.1 seconds and lasts 3,
// and the exchange happens at 1.1, so it falls within the cloud's time. Appear is switched off at
// about 2.6.
Routine StageAvatars::ShowJoinRoomMember(int userId) {
  co_await Seconds(0.1f);
  const Member member = Members::FindByUserIdAndSide(userId, SideType::Lhs);
  const Avatar avatar = InPlaceOf(member);
  if (!avatar) co_return;
  ShowCloud(avatar);
  co_await Seconds(1);
  ShowUnlessEmpty(avatar);  // he may have left again
  Redress(avatar, member);
  avatar->animator->SetBool("Appear", true);
  co_await Seconds(0.5f);
  avatar->ReCreateBoneFollow();
  co_await Seconds(1);
  avatar->animator->SetBool("Appear", false);
}

Routine StageAvatars::ShowRetreat(int userId) {
  // A retreat can be reported while the party is still loading, and hiding a slot then would
  // collide with InitAvatars.
  co_await Until([this] { return isFinishAvatarInit; });
  const Avatar avatar = InPlaceOf(Members::FindByUserIdAndSide(userId, SideType::Lhs));
  // Nothing is done for a slot that is missing, already hidden or still taken. Since IsEmpty is
  // false outside Gve, figures in other quests stay where they are.
  if (!avatar || !avatar->GetObject().IsActive() || !IsEmpty(avatar)) co_return;
  ShowCloud(avatar);
  co_await Seconds(1);
  co_await Until([&] { return !avatar->isAnimate; });  // whom he has just hit waits for it
  // Looks at the members again, because somebody may have joined at this rank during the waits;
  // the slot then stays visible.
  ShowUnlessEmpty(avatar);
}

void StageAvatars::Redress(const Avatar& avatar, const Member& member) {
  // The new figure begins its motions anew, without the step back.
  if (avatar->isAnimate) avatar->ComeBackOrientPosition();
  avatar->SetOwnerInfomation(member, characterSpineSize);
  const auto card = CardModelRepository::GetCardModel(member->cardMstId);
  // An id below 1 is raised to firstJob: 0 asks for character 1, while 5 stays 5. The weapon type
  // is set in the callback, once the figure has been made anew.
  avatar->spineAvatar->ReInitialize(
      CharacterModelRepository::GetByCharacterMstId(std::max(member->characterMstId, firstJob)), card,
      [=] { avatar->weaponType = card->WeaponType(); });
  // The bar number is the avatar's index in characterActionList, so the third entry gives 2. The
  // order of that list therefore matters to the screen and not only to lookups.
  const auto statusBarNum =
      static_cast<int>(std::ranges::find(characterActionList, avatar) - characterActionList.begin());
  CurrentScreen::Send<IQuestBattleUiEventHandler>(
      [&](auto& screen) { screen.OnInitCharacterStatus(statusBarNum, member->userId, avatar, SideType::Lhs); });
  CurrentScreen::Send<IQuestBattlePlayEventHandler>(
      [&](auto& screen) { screen.OnViewJoinMemberName(avatar->CenterPos(), member->name); });
}

bool StageAvatars::CountEnemies() {
  const auto enemies = Members::FindBySide(SideType::Rhs);
  enemyCount = static_cast<int>(enemies.size());
  if (const auto& reserved = QuestBattleDataManager::Instance().QuestBattleReserveMemberRanks) {
    // Counting the reserves from the start keeps the formation the same when they arrive. The set
    // counts a shared rank once: enemies at ranks 1 and 2 with reserves for 2 and 3 give 3, not 4.
    std::set<int> ranks(reserved->begin(), reserved->end());  // of those still to come, also where one stands now
    for (const Member& enemy : enemies) ranks.insert(enemy->memberRank);
    enemyCount = static_cast<int>(ranks.size());
  }
  // Also true when only reserves are expected and no enemy stands there yet.
  return enemyCount > 0;
}

// Starts one creation per frame without waiting for the one before, and ends when the last has
// finished. The enemies may therefore enter the list in another order than the one given.
Routine StageAvatars::RhsNormalEnemyInit(float startSize, std::vector<Member> enemies, Rewards rewards) {
  std::vector<TaskHandle> creations;
  for (const Member& enemy : enemies) {
    creations.push_back(StartTask(CreateEnemy(enemy, startSize, rewards)));
    co_await NextFrame();
  }
  while (std::ranges::any_of(creations, &TaskHandle::IsRunning)) co_await NextFrame();
}

// The parameters are copies, because the routine outlives the loop step that started it.
Routine StageAvatars::CreateEnemy(Member member, float startSize, Rewards rewards) {
  const auto enemy = QuestEnemyMstModelRepository::GetByQuestEnemyMstId(member->questEnemyMstId);
  // An id of 0 marks a record that does not exist. Only this enemy is left out; the others still
  // come.
  if (enemy->questEnemyMstId == 0) {
    Util::DebugDialog::Error("QuestEnemyMst id:" + std::to_string(member->questEnemyMstId) + " is not exist! ");
    co_return;
  }
  // Runs when the figure is ready, perhaps after the stage itself has gone, hence the test of
  // self. An unwanted figure is destroyed here, since nobody else takes it over.
  const auto arrived = [=, self = Ref(this)](Ref<EnemySpineManager> figure) {
    // The enemy may have left while its figure came.
    const bool isExpected = self && Members::FindByUserIdAndSide(member->userId, SideType::Rhs);
    if (isExpected)
      self->AddEnemy(member, figure, startSize, rewards);
    else
      figure->GetObject().Destroy();
  };
  // Waited for below, so that RhsNormalEnemyInit sees this task running as long as the figure
  // loads.
  const TaskHandle creation = EnemySpineObjectFactory::Instance().CreateEnemy(
      {.enemyKind = enemy->kind,
       .enemyKindDetail = enemy->kindDetail,
       .attributeType = static_cast<EnemySpineObjectFactory::AttributeType>(enemy->attribute),
       .otherTexture = enemy->otherTexture,
       .dispShadow = true,
       .shaderType = questType == QuestType::Pelq ? EnemySpineShader::SkeletonSimpleColorCutoffFx
                                                  : EnemySpineShader::SkeletonSimpleFx,
       .spineAssetBundleName = enemy->spineAssetBundleName,
       .spineResourceName = enemy->spineResourceName},
      arrived);
  while (creation.IsRunning()) co_await NextFrame();
}

void StageAvatars::AddEnemy(const Member& member, const Ref<EnemySpineManager>& figure, float startSize,
                            const Rewards& rewards) {
  figure->InitForQuestBattleEnemy(scenery->questBattleResourceData->enemyTargetMarker);
  // Goes with the cutoff shader that CreateEnemy picks for the same quest type.
  if (questType == QuestType::Pelq) figure->SetNoiseTexture();
  // The formation is indexed by the count itself, but the place by rank less 1: with 3 enemies,
  // the one of rank 2 takes formation 3 and place 1. A count or rank that is too high falls back
  // to the last entry.
  const auto& places = AtOrLast(enemyCharacterPositionMap, enemyCount, "formation")->positions;
  const Avatar avatar = AddSlot(enemyPositionSlot, *enemySpineContainer, "Enemy" + std::to_string(member->memberRank),
                                *AtOrLast(places, member->memberRank - 1, "place"));
  PutEnemyFigure(*figure, avatar, startSize);

  // Rewards are matched by user id; an enemy without a record gets null.
  const auto reward = std::ranges::find(rewards, member->userId, &Rewards::value_type::enemyDataId);
  avatar->EnemyPreInit(member, QuestEnemyMstModelRepository::GetByQuestEnemyMstId(member->questEnemyMstId),
                       reward == rewards.end() ? nullptr : &*reward, figure->enemyTargetMarker, questType);
  avatar->EnemyInit(scenery->questBattleResourceData, nullptr, figure);
  CurrentScreen::Send<IQuestBattlePlayEventHandler>(
      [&](auto& screen) { screen.OnInstantiateEnemyStatusUi(member, startSize, avatar, KeepPanel(avatar)); });
  // Lookups find the enemy only from here on, when it has been initialised and its panel asked
  // for.
  characterActionList.push_back(avatar);
  if (avatar->statusGroupManagerQuest) avatar->statusGroupManagerQuest->AuraCheck();
}

void StageAvatars::NormalEnemyAppear() {
  for (const Avatar& enemy : OfSide(false))
    if (!enemy->isBoss) enemy->AppearNormal(scenery->sceneEffectRoot);
}

void StageAvatars::ClearEnemyObject() {
  for (const Avatar& enemy : OfSide(false)) {
    // Told first, as the panel is reached through the avatar that is about to go.
    CurrentScreen::Send<IQuestBattleUiEventHandler>(
        [&](auto& screen) { screen.OnDestroyCharacterStatus(enemy->statusGroupManagerQuest); });
    enemy->Destory();
    std::erase(characterActionList, enemy);
  }
}

// The object turning inactive is the signal to go on, so whatever ends the death motion has to
// switch it off. The callback also runs when the avatar has vanished by itself.
Routine StageAvatars::WaitAndDestroyCharacterAsync(Avatar avatar, Callback<> callback) {
  while (avatar && avatar->GetObject().IsActive()) co_await NextFrame();
  if (avatar) {
    std::erase(characterActionList, avatar);
    // The others must let go of the avatar before its object is destroyed.
    for (const Avatar& other : characterActionList)
      if (other) other->RemoveCharacterData(avatar);
    avatar->GetObject().Destroy();
  }
  if (callback) callback();
}

// Moves the container and with it everybody placed inside, so no single slot has to be changed.
void StageAvatars::ShiftParty(float x) {
  Transform& party = ownSpineContainer->GetTransform();
  party.SetAnchoredPosition(party.AnchoredPosition() + Vector2{x, 0});
}

}  // namespace Varek::Manager::QuestBattle
