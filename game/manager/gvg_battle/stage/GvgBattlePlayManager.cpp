/*
 * Builds the stage of a guild battle from loaded prefabs and pictures, then plays the opening,
 * moves and hides members, and steers the camera. Init makes the background and prepares the
 * avatars; ExecutePlay creates them and starts the hunt for the player's own one; after that come
 * the opening and the calls made during play. News goes to the screen through TellScreen, and what
 * the stage needs to know, such as the current mode, is asked of it. Avatars are shared by all of
 * this, and isZooming links the camera zoom with whoever waits for the stage to be still.
 */
#include "game/manager/gvg_battle/stage/GvgBattlePlayManager.h"

#include "common/asset_bundles/AssetLoader.h"
#include "engine/stage/SpriteRenderer.h"
#include "engine/ui/AppearsWhole.h"
#include "game/asset_bundle/background/GvgBackgroundAssetLoader.h"
#include "game/config/battle/BattleConfig.h"
#include "game/data/gvg_battle/GvgBattlePushRecords.h"
#include "game/global/ContentsBlocker.h"
#include "game/manager/gvg_battle/stage/GvgBattleStage.h"
#include "game/model/user/UserModel.h"
#include "game/util/ViewUtil.h"

namespace Varek::Manager::GvgBattle {

using namespace Stage;

SCENE("GvgBattlePlay", GvgBattlePlayManager);
SCENE("GvgBattlePlayVer2", GvgBattlePlayManager);

namespace {

constexpr float quietTime = 1;  // at the start, in which nothing is played
constexpr float openingShake = 0.5f;
// In, hold and back add up to 0.3 + 1 + 0.2 = 1.5 seconds, so the cool time of 3 given to the SP
// button outlasts the zoom.
constexpr float zoomDegrees = 5, zoomTime = 0.3f, zoomHold = 1, zoomReturnTime = 0.2f, zoomCoolTime = 3;
constexpr float displayWay = -15, displayTime = 2, displayDelay = 0.5f, displayReturnDelay = 1;

}  // namespace

GvgBattlePlayManager::GvgBattlePlayManager() = default;
GvgBattlePlayManager::~GvgBattlePlayManager() = default;

void GvgBattlePlayManager::OnCreate() {
  spRecoveryMode->GetObject().SetParent(spModeContainerRoot.Get(), false);
  // The screen answers this by setting gvgType, IsSpectate and IsVOZTournament, so it has to
  // happen before ExecutePlay and IsOwnFront read them.
  TellScreen<IGvgBattlePlayEventHandler>(&IGvgBattlePlayEventHandler::OnSendInstance, this);
}

void GvgBattlePlayManager::OnStart() {
  Invoke("quiet", quietTime, [this] { effectViewCheck = true; });
}

// --- The start

void GvgBattlePlayManager::Init(int backgroundType, int recoverySiegeBackgroundType, Callback<> callback) {
  const auto& prefabs = *gvgBattleResourceData->backgroundPrefabs.operator->();
  // The signed comparisons come before the cast, since -1 as a size_t would be a huge index. An
  // index outside the list or an unknown prefab falls back to entry 0, so the list must have at
  // least one. With 4 prefabs, type 7 logs a warning and shows prefab 0.
  const bool isKnown = backgroundType >= 0 && backgroundType < std::ssize(prefabs) &&
                       Prefabs::IsKnown(prefabs[static_cast<size_t>(backgroundType)]);
  if (!isKnown) Log::Warning("The guild battle's background {} is not there", backgroundType);
  background = Prefabs::Instantiate<View::Background::BackgroundBase>(
      prefabs[isKnown ? static_cast<size_t>(backgroundType) : 0], backSpriteRoot.Get());
  // The callback belongs to the background's setup alone. It doesn't wait for LoadPictures, which
  // runs as a task of its own.
  StartTask(background->SetupAsync(gvgBattleResourceData, backgroundType, std::move(callback)));
  StartTask(LoadPictures(recoverySiegeBackgroundType));
  TellScreen(&IGvgBattlePlayEventHandler::OnSetTargetPositionAtFrontCameraDelegate,
             [self = Ref(this)](Vector3 place) { return self->GetTargetPositionAtFrontCamera(place); });
  // The ids must be fresh before the next line, which looks up both guilds' members by them.
  RefreshGuildIds();
  avatars->Prepare(Members::FindByGuildDataId(ownGuildId), Members::FindByGuildDataId(enemyGuildId));
}

// What is missing leaves what was there.
Routine GvgBattlePlayManager::LoadPictures(int type) {
  // The number rises for each renderer whether or not its picture arrives, so the order of the
  // renderers decides who gets which. If picture 2 is missing, the second renderer keeps its
  // sprite and the third still gets picture 3.
  int number = 1;
  for (const auto& picture : backgroundRevival->GetObject().GetComponentsInChildren<SpriteRenderer>(true))
    if (const auto sprite =
            co_await AssetLoader::Whole(GvgBackgroundAssetLoader::LoadGvgRevivalBackgroundSprite(type, number++)))
      picture->SetSprite(sprite);
  if (const auto sprite =
          co_await AssetLoader::Whole(GvgBackgroundAssetLoader::LoadGvgSpRecoveryBackgroundSprite(type, 1)))
    spRecoveryMode->backgroundGroup->SetSprite(sprite);

  // What a change of mode shows would else wait for it in twice the memory, and then take longer than a frame.
  std::vector<TexturePtr> pictures;
  // Collected only after the hunt's sprite has been swapped, so that the wait below covers the new
  // texture and not the one it replaced. Renderers without a sprite or texture are left out.
  for (const SceneObject* root : {backSpriteRoot.Get(), &spRecoveryMode->backgroundGroup->GetObject()})
    for (const auto& picture : root->GetComponentsInChildren<SpriteRenderer>(true))
      if (picture->Sprite() && picture->Sprite()->texture) pictures.push_back(picture->Sprite()->texture);
  while (!AppearsWhole::AreReady(pictures)) co_await NextFrame();
}

void GvgBattlePlayManager::ExecutePlay(Ptr<Model::User::UserModel> user, bool isReplayMiddlePlay,
                                       Callback<> resetActionForMiddle, bool) {
  // Stored first, because IsOwnFront and the own user id below read it. Without a user the id is
  // 0.
  userModel = std::move(user);
  spRecoveryMode->GetObject().SetActive(true);
  if (isReplayMiddlePlay && resetActionForMiddle &&
      ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockGvgRecord))
    resetActionForMiddle();

  RefreshGuildIds();
  avatars->Create({.stage = Ref<IGvgBattleStage>(this, this),
                   .resources = gvgBattleResourceData,
                   .ownUserId = userModel ? userModel->userId : 0,
                   .isOwnFront = IsOwnFront(),
                   .isSpectate = IsSpectate,
                   .isVOZTournament = IsVOZTournament},
                  Members::FindByGuildDataId(ownGuildId), Members::FindByGuildDataId(enemyGuildId));
  // The own avatar can be asked for only after Create. If there is none, the hunt is never
  // initialised.
  if (const Avatar own = avatars->MyCharacter())
    CurrentScreen::Run(spRecoveryMode->InitAsync(this, gvgBattleResourceData, avatars->effectManager, own));
  CharacterPositionReset();
}

void GvgBattlePlayManager::RefreshGuildIds() {
  const auto battle = GvgBattleModelRepository::FindCurrent();
  // Without a current battle both ids become 0, not the ids of the battle before.
  ownGuildId = battle ? battle.OwnGuildDataId() : 0;
  enemyGuildId = battle ? battle.EnemyGuildDataId() : 0;
}

// Who watches sees the own guild as its front row does.
bool GvgBattlePlayManager::IsOwnFront() const {
  if (IsSpectate) return true;
  // Without a user model the repository's own member is taken. If no member is found, the answer
  // is the back row.
  const auto own = userModel ? Members::FindOwn(*userModel) : Members::FindOwn();
  return own && own.IsFront();
}

void GvgBattlePlayManager::CharacterPositionReset() {
  Log::Debug("CharacterPositionReset");
  // A spectator gets NormalBack here, although IsOwnFront says true for one. The map applies to
  // the own guild only: enemies stand on NormalFront, mirrored by the last argument.
  const auto map = !IsSpectate && IsOwnFront() ? CharacterPositionMap::NormalFront : CharacterPositionMap::NormalBack;
  for (const Avatar& avatar : avatars->All()) {
    // In the back row the player's own character leaves its numbered place for LastSlot; the other
    // members keep theirs.
    const bool isAside = map == CharacterPositionMap::NormalBack && avatar->isMyCharacter;
    avatar->GetObject().GetTransform().SetStagePosition(
        avatar->isOwn ? avatars->PlaceOf(map, isAside ? GvgStageAvatars::LastSlot : avatar->standPositionNumber)
                      : avatars->PlaceOf(CharacterPositionMap::NormalFront, avatar->standPositionNumber, true));
  }
}

int GvgBattlePlayManager::NeedOpeningTime() const { return background->NeedOpeningTime(); }

void GvgBattlePlayManager::BackgroundOpen() {
  for (const Avatar& avatar : avatars->All()) avatar->InitOpening();
  // Raised for the length of the opening. The start of the battle may clear it earlier, and the
  // callback below uses that to tell which came first.
  avatars->isArriving = true;
  SetSliding(false);
  const auto arrive = [this] {
    if (background->IsShake()) ScreenCameraShakeWithTime(openingShake);
  };
  // Undoes what was set up before the opening: sliding is allowed again and the avatars leave
  // their opening state. Only then is the screen told, so it finds a stage that can be used.
  const auto begin = [this] {
    SetSliding(true);
    for (const Avatar& avatar : avatars->All()) avatar->ResetOpening();
    if (!std::exchange(avatars->isArriving, false)) HideCharacter(Direction::Center);  // the battle has begun meanwhile
    TellScreen(&IGvgBattlePlayEventHandler::OnFinishStartAnimation);
  };
  background->PlayOpening({.sceneEffectRoot = sceneEffectRoot,
                           .cameraGroup = &cameraRoot->cameraGroup->GetObject(),
                           .ownGuildShipManager = {gvgRivivalShip.Get(), gvgRivivalShip.Get()},
                           .enemyGuildShipManager = {gvgSiegeEnemyManager.Get(), gvgSiegeEnemyManager.Get()},
                           .characterList = avatars->All(),
                           .preAction = Guarded(this, arrive),
                           .callback = Guarded(this, begin),
                           .blockNoise = cameraRoot->cameraGroup->blockNoise,
                           .radialBlur = cameraRoot->cameraGroup->radialBlur});
}

void GvgBattlePlayManager::BackgroundOpenDisable(bool enable, bool isCompleteAction) {
  background->DisableOpening(enable, isCompleteAction);
}

void GvgBattlePlayManager::CharacterScaleUp() {
  for (const Avatar& avatar : avatars->All()) avatar->GetObject().GetTransform().SetScale({1, 1});
}

void GvgBattlePlayManager::StartStageDisplay() {
  ScreenCameraShakeWithTime(openingShake);
  CharacterScaleUp();
  const auto goBack = [group = Ref(&cameraRoot->cameraGroup->GetObject())] {
    Tween::MoveX(group, 0, displayTime).SetDelay(displayReturnDelay).SetEase(Ease::InQuad);
  };
  Tween::MoveX(cameraRoot->cameraGroup, displayWay, displayTime)
      .SetDelay(displayDelay)
      .SetEase(Ease::InQuad)
      .OnComplete(goBack);
  // Sent at once, while the camera's move is still ahead; the screen must not take it as the end
  // of the movement.
  TellScreen(&IGvgBattlePlayEventHandler::OnFinishStartAnimation);
}

// --- Places and sides

void GvgBattlePlayManager::CharacterPositionCheck(GvgBattleSiegeMode siegeMode) {
  // Outside the field mode enemies keep the isFront they had last; only the own side is brought up
  // to date.
  for (const Avatar& avatar : avatars->All())
    if (avatar->isOwn || siegeMode == GvgBattleSiegeMode::Field)
      avatar->isFront = GvgStageAvatars::IsInFrontRow(*avatar);
}

void GvgBattlePlayManager::OnPlayPositionChange(const std::vector<GvgBattleGuildMemberModel>& members,
                                                Callback<const GvgBattleGuildMemberModel&> callback) {
  // The callback runs once for each member who arrives, not once for the whole list. A member
  // without an avatar is skipped and gets no call, so a caller can't count calls against the
  // list's size.
  for (const auto& member : members) MoveOwnerTo(member, callback);
}

void GvgBattlePlayManager::MoveOwnerTo(const GvgBattleGuildMemberModel& member,
                                       Callback<const GvgBattleGuildMemberModel&> callback) {
  const Avatar avatar = avatars->ByUserId(member->userId);
  if (!avatar) return;
  avatar->standPositionNumber = member->memberRank;
  avatar->partySequence = member.PartySequence();
  if (avatar->characterStatus) avatar->characterStatus->myMemberRank = member->memberRank;
  if (avatar->isMyCharacter) {
    AddEffect(gvgBattleResourceData->modeChange);
    StartTask(FrontPositionReset(OwnMode()));
  }
  // The own side walks to the formation it currently uses, which changes with the mode; the enemy
  // has just the one.
  avatar->standMapNumber = avatar->isOwn ? unitPositionMap : CharacterPositionMap::NormalFront;
  // A player of rank 7 in the back row goes to LastSlot, while any other member of rank 7 goes to
  // slot 7.
  const bool isAside = avatar->isMyCharacter && member.IsBack();
  // Member and callback are captured by value, as the walk ends after this method has returned and
  // the caller's list may be gone.
  const auto arrived = [member, callback = std::move(callback)] {
    if (callback) callback(member);
  };
  avatar->MoveCharacter(avatars->PlaceOf(avatar->standMapNumber,
                                         isAside ? GvgStageAvatars::LastSlot : member->memberRank, member.IsRhs()),
                        arrived);
  if (avatar->characterStatus) avatar->characterStatus->ReInit();
}

void GvgBattlePlayManager::HideCharacter(Direction direction) {
  Log::Debug("HideCharacter");
  avatars->HideCharacter(direction);
}

void GvgBattlePlayManager::ShowOwnCharacter() {
  // Leaves out just the back row of the right side: the left side is shown whole, and the front
  // row on either side.
  avatars->ShowOnly([](auto& avatar) {
    return avatar.side == GvgBattleGuildSide::Lhs || avatar.partySequence == Data::GvgBattle::PartySequenceType::Front;
  });
}

void GvgBattlePlayManager::ShowChangePosCharacterForReplay(Direction direction, const std::vector<int>& changeUserIds) {
  using enum Data::GvgBattle::PartySequenceType;
  // The view to the left shows the back row of the right-hand side, and the view to the right that
  // of the left-hand side. The middle shows both front rows. Whoever changes place is shown in
  // every view, so the move can be seen from its start.
  const auto side = direction == Direction::Left ? GvgBattleGuildSide::Rhs : GvgBattleGuildSide::Lhs;
  avatars->ShowOnly([&](auto& avatar) {
    const bool isInSight = direction == Direction::Center ? avatar.partySequence == Front
                                                          : avatar.partySequence == Back && avatar.side == side;
    return isInSight || std::ranges::count(changeUserIds, avatar.UserId) > 0;
  });
}

Routine GvgBattlePlayManager::WaitActionAsync(Callback<> callback) {
  // Checked once a frame, and a camera zoom or an enemy ship that isn't ready counts as much as a
  // walking member. If nothing is busy, the callback runs without a frame's delay.
  const auto isBusy = [this] {
    return isZooming || !gvgSiegeEnemyManager->IsEnemyReady() ||
           avatars->First([](auto& avatar) { return avatar.IsMoving(); });
  };
  while (isBusy()) co_await NextFrame();
  if (callback) callback();
}

// --- Cameras and effects

float GvgBattlePlayManager::PlayCameraFieldOfView() const { return GvgStageCamera::PlayCameraFieldOfView(); }

void GvgBattlePlayManager::ScreenCameraShakeWithTime(float term) { cameraRoot->cameraGroup->Shake(term); }

void GvgBattlePlayManager::SetSliding(bool enable) const {
  TellScreen(&IGvgBattlePlayEventHandler::OnSlideScreen, enable);
  TellScreen(&IGvgBattlePlayEventHandler::OnActivateArrowButton, enable);
}

void GvgBattlePlayManager::CameraZoom(Vector3 attackerPos) {
  // The setting is tested first, so a zoom that is switched off never raises isZooming, which
  // would block WaitActionAsync for good. A call during a zoom is dropped with no effect.
  if (!Config::Battle::BattleConfig::GvgCameraZoom || std::exchange(isZooming, true)) return;
  TellScreen(&IGvgBattleUiEventHandler::OnSetSpRecoveryButtonCoolTime, zoomCoolTime);
  SetSliding(false);
  HideCharacter(Direction::Center);
  // The two callbacks form a chain: moved in, returned, ended. EndCameraZoom at its end lowers
  // isZooming, so both have to be called.
  cameraRoot->cameraGroup->MoveIn({.focus = attackerPos, .degrees = zoomDegrees, .seconds = zoomTime}, [this] {
    cameraRoot->cameraGroup->Return(zoomHold, zoomReturnTime, [this] { EndCameraZoom(); });
  });
}

// The view may have turned back to the middle meanwhile.
void GvgBattlePlayManager::EndCameraZoom() {
  // Field and Center stand if no screen answers. SetSliding can't be used here, because sliding
  // comes back in any mode but the arrows only in the field.
  isZooming = false;
  auto mode = GvgBattleSiegeMode::Field;
  CurrentScreen::Send<IGvgBattlePlayEventHandler>([&](auto& screen) { mode = screen.OnGetSiegeMode(); });
  TellScreen(&IGvgBattlePlayEventHandler::OnSlideScreen, true);
  TellScreen(&IGvgBattlePlayEventHandler::OnActivateArrowButton, mode == GvgBattleSiegeMode::Field);
  auto direction = Direction::Center;
  CurrentScreen::Send<IGvgBattleUiEventHandler>([&](auto& screen) { direction = screen.OnGetScreenDirection(); });
  HideCharacter(direction);
}

bool GvgBattlePlayManager::ZoomCheck() const { return isZooming; }

void GvgBattlePlayManager::CameraMoveSpRecovery() { cameraRoot->cameraGroup->Return(0.3f, 0.5f); }

void GvgBattlePlayManager::ActivateOtherCameras(bool set) { cameraRoot->cameraGroup->GetObject().SetActive(set); }

void GvgBattlePlayManager::RevivalBackgroundActivate(bool enable) { backgroundRevival->GetObject().SetActive(enable); }

void GvgBattlePlayManager::SetEffect(Ref<SceneObject> effect) {
  // Moves the given object itself under the effect root, whereas AddEffect makes a copy.
  if (effect) effect->SetParent(sceneEffectRoot.Get(), false);
}

Ref<SceneObject> GvgBattlePlayManager::AddEffect(const Ref<SceneObject>& original) const {
  return original ? SceneObject::Instantiate(*original, sceneEffectRoot.Get()) : nullptr;
}

bool GvgBattlePlayManager::EffectHideTimeCheck() const { return effectViewCheck; }

Ray GvgBattlePlayManager::TouchPositionRay(Vector2 screenPoint) const {
  // Uses the same camera as GetTargetPositionAtFrontCamera, so touches and projected places agree
  // with each other.
  return cameraRoot->cameraGroup->frontSpriteCamera->ScreenPointToRay(screenPoint);
}

Vector3 GvgBattlePlayManager::GetTargetPositionAtFrontCamera(Vector3 place) const {
  return cameraRoot->cameraGroup->frontSpriteCamera->WorldToScreen(place);
}

bool GvgBattlePlayManager::GetTargetPosition(int receivedUserId, ActionFlag actionFlag, Callback<Vector3> callback) {
  const Avatar avatar = avatars->ByUserId(receivedUserId);
  // The callback must be set, as it is called on every path before the method returns. For an
  // unknown user it receives a zero vector, and the result is false.
  if (!avatar) {
    callback({});
  } else if (actionFlag == ActionFlag::Damage || actionFlag == ActionFlag::Recovery) {
    // Damage and recovery share one place and leave buffType alone, so they don't disturb the
    // alternation of buffs.
    callback(PlaceOf(avatar->damagePos));
  } else if (std::exchange(buffType, !buffType)) {
    callback(avatar->GetBuffPosition(CharacterActionView::BuffPositionType::BuffPosition4));
  } else {
    callback(PlaceOf(avatar->buffPos2));
  }
  return !!avatar;
}

// The next buff then starts at buffPos2.
void GvgBattlePlayManager::ResetBuffType() { buffType = false; }

Ref<SceneObject> GvgBattlePlayManager::SiegeDamagePos() const {
  return GetGvgSiegeEnemyManagerBySiegeMode()->AttackerPos();
}

GvgBattlePlayManager::GuildShip GvgBattlePlayManager::GetGvgSiegeEnemyManagerBySiegeMode() const {
  // Outside recovery the target is the enemy's ship. In recovery it is the own ship, in whichever
  // of its two pictures is on display, and SiegeDamagePos follows that choice.
  if (OwnMode() != GvgBattleSiegeMode::Recovery) return gvgSiegeEnemyManager;
  return gvgSiegeFromEnemyManager->IsDisplayed() ? gvgSiegeFromEnemyManager : gvgRivivalShip;
}

// --- For developers

static void Switch(SceneObject& object) { object.SetActive(!object.IsActiveSelf()); }

void GvgBattlePlayManager::PlayCameraOffForDebug() { Switch(cameraRoot->cameraGroup->GetObject()); }
// Each object is flipped from its own state, so a second call restores the first. Avatars in mixed
// states swap them and don't become alike.
void GvgBattlePlayManager::PlayAvatarOffForDebug() {
  for (const Avatar& avatar : avatars->All()) Switch(*avatar->spineCharacter);
}
void GvgBattlePlayManager::PlayStatusOffForDebug() {
  for (const Avatar& avatar : avatars->All())
    if (avatar->characterStatus) Switch(avatar->characterStatus->GetObject());
}
void GvgBattlePlayManager::BackgroundBigOffForDebug() { background->BigOff(); }
void GvgBattlePlayManager::BackgroundEffectOffForDebug() { background->EffectOff(); }
void GvgBattlePlayManager::BackgroundObjectOffForDebug() { background->ObjectOff(); }

}  // namespace Varek::Manager::GvgBattle
