/*
 * Runs a ship's stay on the stage, from arrival over damage to sinking or leaving. Activate resets
 * the state of the last stay and starts ActiveAction, which moves the ship in and starts a check
 * of its HP in each frame. That check and DestroyShip both go through ShowStatusLater, and after a
 * delay GuildshipChange turns guildshipNow into animator flags, an effect and, for a sinking ship,
 * the way out. HasLeft ends both ways of leaving and reports a sinking through onSunk. The moves
 * share one tween and the delayed displays one task handle, so that a new one replaces the one
 * before.
 */
#include "game/manager/gvg_battle/stage/GvgBattleSiegeEnemyManager.h"

#include "engine/effects/Effect.h"
#include "game/asset_bundle/guildship/GuildshipAssetLoader.h"
#include "game/global/ContentsBlocker.h"
#include "game/manager/gvg_battle/stage/GvgBattleStage.h"
#include "game/util/guildship/GuildshipSpineUtil.h"

namespace Varek::Manager::GvgBattle {

using namespace Stage;

namespace {

constexpr float arrivalDelay = 1, sinkDelay = 1, sinkTime = 2, damageTime = 0.5f, statusDelay = 1.5f;

bool HasColosseumV2() {
  return ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockColosseumV2);
}

SoundPlayData SoundOf(GvgBattleSiegeEnemyManager::StatueStatus status) {
  const auto sounds = DefaultContainer::Resolve<ICharacterSoundConfig>();
  return status == GvgBattleSiegeEnemyManager::StatueStatus::DamagedEnd ? sounds->SeGuildShipDestroy()
                                                                        : sounds->SeGuildShipSmallDamage();
}

}  // namespace

void GvgBattleSiegeEnemyManager::OnStart() {
  Transform& ship = guildship->GetObject().GetTransform();
  // Read before the ship is put out of sight: this is the place to which ActiveAction later brings
  // it.
  viewPos = ship.AnchoredPosition();
  ship.SetAnchoredPosition(startPos);
  HideShip();
  StartTask(LoadTextures());
}

Model::GvgBattle::GvgBattleGuildModel GvgBattleSiegeEnemyManager::Guild() const {
  return CheckMode == ModeType::Revival ? GvgBattleGuildModelRepository::FindOwn()
                                        : GvgBattleGuildModelRepository::FindEnemy();
}

// --- What it looks like

Routine GvgBattleSiegeEnemyManager::LoadTextures() {
  const auto guild = Guild();
  const auto textures = co_await GuildshipAssetLoader::LoadGuildshipAllTextures(
      GuildshipSpineUtil::ShipOf(guild ? &guild : nullptr), CheckMode == ModeType::Siege);
  Log::Debug("LoadGuildshipTexuture");
  // A page whose texture is missing keeps what the figure already has.
  for (size_t page = 0; page < textures.size(); page++)
    if (textures[page]) guildship->guildshipStatusSkeletonAnimr->SetPage(page, textures[page]);
}

void GvgBattleSiegeEnemyManager::ChangeReverseImage(bool isReverse) {
  const auto guild = Guild();
  if (!guild) return;
  for (const int id : {guild.ShipPartsRoofMstId(), guild.ShipPartsBodyMstId(), guild.ShipPartsAttachedMstId()})
    StartTask(LoadReverseTexture(id, isReverse));
}

Routine GvgBattleSiegeEnemyManager::LoadReverseTexture(int id, bool isReverse) {
  const auto part = GuildShipPartsMstModelRepository::GetByGuildShipPartsMstId(id);
  if (!part || !part->hasReverseImage) co_return;
  const auto texture = co_await GuildshipAssetLoader::LoadGuildshipPartsTexture(
      part.PartsType(), id, CheckMode == ModeType::Siege, isReverse);
  // Part types count from 1 and pages from 0, so the part of type 1 goes to page 0.
  if (texture) guildship->guildshipStatusSkeletonAnimr->SetPage(static_cast<size_t>(part.PartsType()) - 1, texture);
}

void GvgBattleSiegeEnemyManager::DisplayGuildShip(bool enable) {
  SceneObject& ship = guildship->GetObject();
  ship.SetActive(enable);
  // The slots are set once, the first time the ship is really active. The order of the two tests
  // matters: while the ship is inactive, also through a parent, isSpineReady isn't touched and the
  // setup stays due.
  if (!ship.IsActive() || std::exchange(isSpineReady, true)) return;
  const auto guild = Guild();
  GuildshipSpineUtil::SetAllSpineSlot(*guildship->guildshipStatusSkeletonAnimr, guild ? &guild : nullptr);
}

void GvgBattleSiegeEnemyManager::HideShip() {
  DisplayGuildShip(false);
  if (CheckMode == ModeType::Siege) cloudEffect->SetActive(false);
}

// --- Coming and going

void GvgBattleSiegeEnemyManager::Activate(float delay, int id) {
  // Tasks of the last stay must not reach into this one: a second HP check would run beside the
  // new one, and a delayed status would be shown on a ship that has just come.
  for (const TaskHandle& earlier : {arrival, hpCheck, statusDisplay}) earlier.Stop();
  movement.Kill();
  onSunk = {};
  guildship->GetObject().GetTransform().SetAnchoredPosition(startPos);
  guildDataId = id;
  isUnderWay = true;
  isDestroyed = false;
  destroyEffectNum = 0;
  // Kept for Pause, which compares it with the count at that time. If it was 2 on arrival and is 3
  // on leaving, the enemy has won a siege meanwhile, and the own ship's destroy effect runs.
  if (HasColosseumV2() && CheckMode == ModeType::Revival)
    if (const auto enemy = GvgBattleGuildModelRepository::FindEnemy()) enemyWinCount = enemy->siegeWinCount;
  DisplayGuildShip(true);
  CheckHp();
  if (CheckMode == ModeType::Siege) {
    GuildshipChange();
    cloudEffect->SetActive(true);
  }
  arrival = StartTask(ActiveAction(delay));
}

Routine GvgBattleSiegeEnemyManager::ActiveAction(float delay) {
  if (delay > 0) co_await Seconds(delay);
  isDie = false;
  DisplayGuildShip(true);
  // With the default of 2 the enemy's ship moves for 2 seconds and the own one for 4. arrivalDelay
  // adds 1 second before that, so isUnderWay falls after 3 or 5 seconds.
  const float seconds = CheckMode == ModeType::Siege ? startMoveDelayTime : startMoveDelayTime * 2;
  MoveTo(viewPos, seconds, arrivalDelay, [this] { isUnderWay = false; });
  // Has to follow DisplayGuildShip(true), since the loop ends as soon as the ship's object is
  // switched off. HideShip ends it in the same way.
  hpCheck = StartTask(CheckHpEachFrame());
}

Routine GvgBattleSiegeEnemyManager::ActivateWaitAsync(float delay, int id, std::function<bool()> waitFunc,
                                                      Callback<> createDestroyEffect) {
  // Stored before the wait, so a Pause that comes before the condition holds already finds it. It
  // stays until the next call replaces it.
  ownGuildShipDestroyEffectAction = std::move(createDestroyEffect);
  co_await Until(std::move(waitFunc));
  Activate(delay, id);
}

void GvgBattleSiegeEnemyManager::Pause(Callback<> callback) {
  if (HasColosseumV2() && CheckMode == ModeType::Revival && ownGuildShipDestroyEffectAction)
    if (const auto enemy = GvgBattleGuildModelRepository::FindEnemy(); enemy && enemyWinCount < enemy->siegeWinCount)
      ownGuildShipDestroyEffectAction();
  // Otherwise a ship still waiting out its delay would set off for the stage after it had been
  // called away.
  arrival.Stop();
  isUnderWay = true;
  MoveTo(startPos, startMoveDelayTime / 2, 0, {this, &GvgBattleSiegeEnemyManager::HasLeft});
  HpCheckAndStatusChange();
  // Called at once, while the ship is still moving out; HasLeft marks the real end.
  if (callback) callback();
}

Routine GvgBattleSiegeEnemyManager::PauseWaitAsync(std::function<bool()> waitFunc, Callback<> callback) {
  co_await Until(std::move(waitFunc));
  Pause(std::move(callback));
}

void GvgBattleSiegeEnemyManager::MoveTo(Vector2 place, float seconds, float delay, Callback<> arrived) {
  // Two tweens at once would pull the ship towards different places.
  movement.Kill();
  movement = Tween::Move(guildship, place, seconds).SetDelay(delay).OnComplete(std::move(arrived));
}

// A ship that sinks may be called away before it has gone down.
void GvgBattleSiegeEnemyManager::HasLeft() {
  HideShip();
  isUnderWay = false;
  // A ship called away before its sinking was shown has isDie still false. onSunk is then kept,
  // and the HasLeft after the sinking move calls it. The exchange empties it before the call, so
  // it runs once.
  if (isDie)
    if (const auto tell = std::exchange(onSunk, {})) tell();
}

// --- How badly it is hit

void GvgBattleSiegeEnemyManager::UpdateHpFromModel() {
  const auto guild = GvgBattleGuildModelRepository::FindByGuildDataId(guildDataId);
  // An unknown guild gives 0 of 0. Both callers take a maximum of 0 as no information and leave
  // the status alone, so this isn't mistaken for a sunk ship.
  hp = guild ? guild.SiegeHp() : 0;
  maxHp = guild ? guild.SiegeMaxHp() : 0;
}

bool GvgBattleSiegeEnemyManager::IsHalfDown() const {
  // The enumerator's value serves as the percentage. Of 1000 HP, 1000 * 50 * 0.01 gives 500: a
  // ship with 500 left counts as half down, one with 501 doesn't.
  return static_cast<float>(maxHp) * static_cast<float>(StatueStatus::DamagedHalf) * 0.01f >= static_cast<float>(hp);
}

void GvgBattleSiegeEnemyManager::CheckHp() {
  UpdateHpFromModel();
  if (maxHp <= 0) return;
  // Zero is tested first because it is also half down. Here the status is set without the delay or
  // the sound of ShowStatusLater.
  guildshipNow = hp < 1 ? StatueStatus::DamagedEnd : IsHalfDown() ? StatueStatus::DamagedHalf : StatueStatus::Normal;
}

void GvgBattleSiegeEnemyManager::HpCheckAndStatusChange() {
  UpdateHpFromModel();
  // Works from Normal alone. ShowStatusLater changes guildshipNow at once, so the checks of the
  // following frames stop here and don't restart the delay, and a sinking ship isn't set back to
  // half.
  if (maxHp <= 0 || !IsHalfDown() || guildshipNow != StatueStatus::Normal) return;
  Log::Warning("Guildship HP Half");
  ShowStatusLater(StatueStatus::DamagedHalf);
}

Routine GvgBattleSiegeEnemyManager::CheckHpEachFrame() {
  while (guildship->GetObject().IsActiveSelf()) {
    HpCheckAndStatusChange();
    co_await NextFrame();
  }
}

Routine GvgBattleSiegeEnemyManager::Damaged() {
  // Keeps IsEnemyReady false for half a second. The trigger is reset afterwards, so that one the
  // animator hasn't taken up doesn't play late.
  isHit = true;
  guildship->enemyAnim->SetTrigger("Damaged");
  co_await Seconds(damageTime);
  guildship->enemyAnim->ResetTrigger("Damaged");
  isHit = false;
}

void GvgBattleSiegeEnemyManager::DestroyShip(Callback<> createEffect) {
  // A second call changes nothing, and its createEffect is dropped in favour of the first, until
  // Activate clears the flag.
  if (std::exchange(isDestroyed, true)) return;
  onSunk = std::move(createEffect);
  ShowStatusLater(StatueStatus::DamagedEnd);
}

void GvgBattleSiegeEnemyManager::ShowStatusLater(StatueStatus status) {
  guildshipNow = status;
  statusDisplay.Stop();  // it shows the present one anyway
  statusDisplay = StartTask(UpdateSiegeData(status));
}

Routine GvgBattleSiegeEnemyManager::UpdateSiegeData(StatueStatus status) {
  co_await Seconds(statusDelay);
  TellScreen(&IGvgBattlePlayEventHandler::OnPlaySeByCheckSpMode, SoundOf(status));
  // Goes by guildshipNow, not by the parameter, which chooses the sound.
  GuildshipChange();
}

void GvgBattleSiegeEnemyManager::GuildshipChange() {
  switch (guildshipNow) {
    case StatueStatus::Normal: return SetFlags(false, false);
    case StatueStatus::DamagedHalf:
      Log::Warning("Under 50% Ship's Hp!!!!! Change~~");
      SetFlags(true, false);
      return EffectView(1);
    case StatueStatus::DamagedEnd:
      // isDie lets the sinking start once; a repeat would begin the way out anew.
      if (std::exchange(isDie, true)) return;
      Log::Warning("Clear Ship!!!!! Go Away~~");
      SetFlags(true, true);
      EffectView(2);
      // Counted from DestroyShip, onSunk is called after about 4.5 seconds: 1.5 until the status
      // shows, 1 before the ship moves and 2 for the way out.
      MoveTo(startPos, sinkTime, sinkDelay, {this, &GvgBattleSiegeEnemyManager::HasLeft});
  }
}

// The newer colosseum shows the damage by the effect alone.
void GvgBattleSiegeEnemyManager::SetFlags(bool isChanged, bool isDown) const {
  if (HasColosseumV2() || !guildship->enemyAnim->GetObject().IsActive()) return;
  guildship->enemyAnim->SetBool("Changed", isChanged);
  guildship->enemyAnim->SetBool("isDie", isDown);
}

// A ship that has left must not burn when the next siege brings it again.
void GvgBattleSiegeEnemyManager::EffectView(int triggerNum) {
  // Remembered even when the effect is hidden, so that EnableEffect can play it when the effect is
  // shown again.
  destroyEffectNum = triggerNum;
  if (guildship->destroyEffect->GetObject().IsActive()) guildship->destroyEffect->Trigger(triggerNum);
}

void GvgBattleSiegeEnemyManager::EnableEffect(bool view) {
  // Switched on before EffectView, which triggers nothing on an inactive effect.
  guildship->destroyEffect->GetObject().SetActive(view);
  if (view && destroyEffectNum > 0) EffectView(destroyEffectNum);
}

}  // namespace Varek::Manager::GvgBattle
