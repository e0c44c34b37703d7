/*
 * Dresses the scenery of a guild battle with numbered pictures, plays effects on its floor, and
 * runs the opening in which both ships arrive. SetupAsync must come first: it stores the resources
 * from which the opening takes its cover, and makes the floor effects that Play and Stop switch.
 * OpeningAction keeps the opening's parts and starts the arrival task, which reaches FinishOpening
 * by itself unless EndOpening stops it and goes there instead. The base versions of the mode
 * changes merely call back, so a stage that waits for them goes on.
 */
#include "game/view/background/BackgroundBase.h"

#include "common/asset_bundles/AssetLoader.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/motion/Particles.h"
#include "engine/motion/Tween.h"
#include "framework/common/DefaultContainer.h"
#include "game/asset_bundle/background/GvgBackgroundAssetLoader.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/data_asset/GvgBattleResourceData.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/util/Awaited.h"
#include "game/view/character/battle/CharacterActionView.h"
#include "game/view/gvg_battle/GvgBattleViewFade.h"

namespace Varek::View::Background {

static constexpr float windSoundDelay = 0.8f;

// Of the opening.
static constexpr float skyHeight = 90, cameraStart = 10, cameraEnd = 5;
static constexpr float coverTime = 0.3f, cameraTime = 1, passTime = 3, endWait = 1;

// The load runs as a task of the screen, so this component may be destroyed while it waits. Hence
// the Ref, tested before a member is touched again.
Routine AssetSpriteRelation::Load(int backgroundType) {
  const auto self = Ref(this);
  const auto sprite =
      co_await AssetLoader::Whole(GvgBackgroundAssetLoader::LoadGvgBackgroundSprite(backgroundType, num, pivot));
  if (self && sprite) targetSprite->SetSprite(sprite);
}

// Sprites are shared and constant, so the change goes into a copy. The old rect is cleared, as it
// was cut for another texture; without a sprite it starts from a default one.
static SpritePtr WithTexture(const SpritePtr& sprite, const TexturePtr& texture) {
  auto own = sprite ? *sprite : Sprite();
  own.texture = texture;
  own.rect = {};
  return std::make_shared<const Sprite>(std::move(own));
}

// A graphic draws with its own picture, whatever its material holds under that name.
static void ShowIn(Graphic& graphic, const TexturePtr& texture) {
  if (auto* picture = dynamic_cast<SpriteRenderer*>(&graphic)) {
    // The current size is set outright before the sprite changes, so that the new picture fills
    // the same space whatever its own size.
    if (picture->Sprite()) picture->SetSize(picture->Size());
    picture->SetSprite(WithTexture(picture->Sprite(), texture));
  } else if (auto* particles = dynamic_cast<Particles*>(&graphic); particles && particles->Data()) {
    auto data = *particles->Data();
    data.sprite = WithTexture(data.sprite, texture);
    particles->SetData(std::make_shared<const ParticleData>(std::move(data)));
  }
}

Routine AssetTextureRelation::Load(int backgroundType) {
  const auto self = Ref(this);
  const auto texture = co_await GvgBackgroundAssetLoader::LoadGvgBackgroundTexture2D(backgroundType, num);
  if (!self || !texture) co_return;
  const auto graphic = GetComponent<Graphic>();
  if (!graphic) co_return;
  if (shaderProperty == ShaderProperty::_MainTex) co_return ShowIn(*graphic, texture);
  // Other properties belong to the material. It is copied first, since a texture set on a shared
  // one would show on whatever else draws with it.
  const MaterialPtr own = (graphic->Material() ? graphic->Material() : Material::Of("Effect"))->Copy();
  own->SetTexture(std::string(NameOf(shaderProperty.Get())), texture);
  graphic->SetMaterial(own);
}

void BackgroundBase::OnCreate() { soundConfig = DefaultContainer::Resolve<Config::Common::ICharacterSoundConfig>(); }

void BackgroundBase::OnDestroy() { StopSeGvgMoveGuildShipWind(); }

Routine BackgroundBase::SetupAsync(Ref<DataAsset::GvgBattleResourceData> resourceData, int backgroundType,
                                   Callback<> callback) {
  const auto self = Ref(this);
  // The loads start together, and the floor effects are made before the wait, so they are there
  // while pictures are still coming.
  std::vector<TaskHandle> loads;
  for (const auto& picture : GetObject().GetComponentsInChildren<AssetSpriteRelation>(true))
    loads.push_back(StartCoroutineFromController(picture->Load(backgroundType)));
  for (const auto& texture : GetObject().GetComponentsInChildren<AssetTextureRelation>(true))
    loads.push_back(StartCoroutineFromController(texture->Load(backgroundType)));

  gvgBattleResourceData = resourceData;
  inferiorityWindEffect = MakeEffect(resourceData->inferiorityWindEffect, GetObject());
  inferiorityBloodEffect = MakeEffect(resourceData->inferiorityBloodEffect, GetObject());
  closeCombatWindEffect = MakeEffect(resourceData->closeCombatWindEffect, GetObject());
  moveEnemyShipWindEffect = MakeEffect(resourceData->moveEnemyShipWindEffect, GetObject()).object;

  co_await Util::InTime(std::move(loads));
  if (self && callback) callback();
}

// Without an original the entry has no object, and Play and Stop pass over it.
BackgroundBase::FloorEffect BackgroundBase::MakeEffect(const Ref<SceneObject>& original, SceneObject& parent) {
  if (!original) return {};
  const auto copy = SceneObject::Instantiate(*original, &parent);
  copy->SetActive(false);
  return {copy};
}

// The stage waits for each change's end before its figures go on.
Routine BackgroundBase::ChangeFieldToSiegeSequence(float, float, float, bool, Callback<> callback) {
  if (callback) callback();
  co_return;
}
Routine BackgroundBase::ChangeFieldToEnemySiegeSequence(float, float, float, bool, Callback<> callback) {
  if (callback) callback();
  co_return;
}
Routine BackgroundBase::ChangeFieldToRecoverySequence(float, float, bool, Callback<> callback) {
  if (callback) callback();
  co_return;
}
Routine BackgroundBase::ChangeSiegeToFieldSequence(float, float, bool, Callback<> continueCallback,
                                                   Callback<> callback) {
  if (continueCallback) continueCallback();
  if (callback) callback();
  co_return;
}
Routine BackgroundBase::ChangeRecoveryToFieldSequence(float, float, bool, Callback<> callback) {
  if (callback) callback();
  co_return;
}

void BackgroundBase::OpeningAction(BackgroundOpening openingToPlay) {
  opening = std::move(openingToPlay);
  if (opening.preAction) opening.preAction();
  // The arrival is started even if the battle is already on: EndOpening returns when none runs, so
  // only this way does the opening's callback still come.
  arrival = StartTask(OpeningActionGuildShip());
  if (hasBattleBegun) EndOpening();
}

void BackgroundBase::EndOpening() {
  // Set even when no opening runs, so that a later one is cut short. The test below keeps a second
  // call from finishing the opening again.
  hasBattleBegun = true;
  if (!arrival.IsRunning()) return;
  arrival.Stop();
  // A move left running would pull the camera away again after it is set back to the middle.
  Tween::Kill(opening.cameraGroup);
  opening.cameraGroup->GetTransform().SetAnchoredPosition({});
  SetBackgroundSkyForOpening(0, !isAlwaysDisplaySky);
  FinishOpening();
}

void BackgroundBase::FinishOpening() {
  openingCover->Destroy();
  if (opening.callback) opening.callback();
}

// First the own guild, then the enemy's: the camera rises to the sky, where the ship appears, and drops to the field,
// which the ship crosses. Its guild steps out then, and the camera passes along.
Routine BackgroundBase::OpeningActionGuildShip() {
  openingCover = SceneObject::Instantiate(*gvgBattleResourceData->openingFadePrefab, opening.cameraGroup.Get());
  const auto fade = openingCover->NeedComponent<GvgBattle::GvgBattleViewFade>();
  openingCover->SetActive(true);
  for (const bool isOwn : {true, false}) {
    const auto& ship = isOwn ? opening.ownGuildShipManager : opening.enemyGuildShipManager;
    // A sky shown just for the opening goes up before the camera. One that is always shown is
    // still in view, so it follows once the camera has left the field.
    if (!isAlwaysDisplaySky) SetBackgroundSkyForOpening(skyHeight, false);
    fade->Init(coverTime, true);
    co_await Tween::Move(opening.cameraGroup, {0, skyHeight}, cameraTime).SetEase(Ease::InOutExpo);
    if (isAlwaysDisplaySky) SetBackgroundSkyForOpening(skyHeight, false);

    fade->Init(coverTime, false);
    // The flags are shared with the ship's callbacks, which may still come after EndOpening has
    // stopped this routine and its locals are gone.
    const auto hasFlown = std::make_shared<bool>(), hasPassed = std::make_shared<bool>();
    ship->ActionGuildshipOpeningBySky(isOwn, [hasFlown] { *hasFlown = true; });
    while (!*hasFlown) co_await NextFrame();

    // The sign mirrors the pass: for the own guild the camera group goes from -10 to -5 in 3
    // seconds, for the enemy's from 10 to 5.
    const float side = isOwn ? -1 : 1;
    opening.cameraGroup->GetTransform().SetAnchoredPosition({side * cameraStart, 0});
    if (isAlwaysDisplaySky) SetBackgroundSkyForOpening(0, false);
    const auto stepOut = [this, side, isOwn] {
      // The ship may call this after the opening was ended. Then nobody is shown, and the camera
      // stays in the middle.
      if (!arrival.IsRunning()) return;
      for (const auto& member : opening.characterList)
        if (member && (member->side == GvgBattleGuildSide::Lhs) == isOwn) member->ShowCharacterWithoutStatus();
      Tween::MoveX(opening.cameraGroup, side * cameraEnd, passTime);
    };
    ship->ActionGuildshipOpeningByField(isOwn, stepOut, [hasPassed] { *hasPassed = true; });
    while (!*hasPassed) co_await NextFrame();
    if (!isAlwaysDisplaySky) SetBackgroundSkyForOpening(0, true);
  }
  co_await Seconds(endWait);
  co_await Tween::Move(opening.cameraGroup, {}, cameraTime);
  FinishOpening();
}

void BackgroundBase::SetBackgroundSkyForOpening(float offsetPosY, bool isAfterOff, Callback<> callback) {
  Transform& sky = BackgroundSky->GetTransform();
  const Vector3 place = sky.LocalStagePosition();
  sky.SetLocalStagePosition({place.x, offsetPosY, place.z});
  BackgroundSky->SetActive(!isAfterOff);
  if (callback) callback();
}

void BackgroundBase::Play(FloorEffect& effect, bool isOwnInferiority) const {
  // A repeated call for the same side leaves the effect running instead of restarting it.
  if (!effect.object || (effect.isPlaying && effect.isOwnInferiority == isOwnInferiority)) return;
  Stop(effect);  // for the other side it begins anew
  const Transform& floor = BackgroundBattleFloor->GetTransform();
  Transform& transform = effect.object->GetTransform();
  transform.SetLocalStagePosition(floor.LocalStagePosition());
  transform.SetRotation(floor.Rotation());
  transform.SetScale(floor.Scale());
  // The own side is mirrored as the floor is, the enemy's the opposite way. On an unmirrored
  // floor, false != false gives no mirroring for the own guild, and false != true mirrors it for
  // the enemy's.
  transform.SetMirrored(floor.IsMirrored() != !isOwnInferiority);
  effect.object->SetActive(true);
  effect.isPlaying = true;
  effect.isOwnInferiority = isOwnInferiority;
}

void BackgroundBase::Stop(FloorEffect& effect) {
  if (std::exchange(effect.isPlaying, false) && effect.object) effect.object->SetActive(false);
}

Routine BackgroundBase::PlaySeGvgMoveGuildShipWind() {
  // The sound is looked up before the wait, and nothing of this object is used after it.
  const auto sound = soundConfig->SeGvgMoveGuildShipWind();
  co_await Seconds(windSoundDelay);
  SoundManager::Instance()->Play(sound);
}

void BackgroundBase::StopSeGvgMoveGuildShipWind() {
  if (soundConfig) SoundManager::Instance()->Stop(soundConfig->SeGvgMoveGuildShipWind());
}

TaskHandle BackgroundBase::StartCoroutineFromController(Routine task) { return CurrentScreen::Run(std::move(task)); }

}  // namespace Varek::View::Background
