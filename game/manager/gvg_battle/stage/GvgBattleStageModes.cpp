/*
 * Each change first picks the formation in unitPositionMap, then starts tasks that run at the same
 * time and report through shared flags, and polls those flags before it calls back. The tasks for
 * the characters wait in turn for the flag set by the background, so most figures change their
 * look once the scenery is ready. unitPositionMap has to be right before the tasks start, because
 * they read it for target places and copy it into standMapNumber. Entering a siege or recovery
 * sets avatars->staysAtShip and leaving clears it. While spModeCheck holds, the changes still run,
 * but without the leaning front camera and several sounds and effects.
 */
#include "game/manager/gvg_battle/stage/GvgBattleStage.h"
#include "game/manager/se/SeManager.h"
#include "game/view/common/stage/EffectDel.h"

// How the stage goes from one mode of the battle to another: the scenery, a ship, the cameras, the front row that goes
// on and everybody else change side by side, and the last one to stand ends it.
namespace Varek::Manager::GvgBattle {

using namespace Stage;

namespace {

// All times here are in seconds. The changes made at once pass zero in place of the blur, move and
// view times.
constexpr float blurTime = 0.4f;  // covers the scenery while it changes
constexpr float siegeDelay = 1.5f, siegeMoveTime = 2, siegeViewWait = 1;
constexpr float returnViewWait = 2, revivedViewWait = 1, transportTime = 2, transportEffectTime = 2;
constexpr float leanWidth = 1.5f, leanHeight = 1.5f, cameraDepth = -70, leanScale = 0.8f, straightenTime = 0.5f;
constexpr float stepBackTime = 0.4f;

// Nobody waits for this tween, so the callers go on to their callback while it still runs.
void StepBack(const Ref<CharacterActionView>& avatar) { Tween::Move(avatar->characterPos, {}, stepBackTime); }

// ReInit comes after the panel is active and only when it is shown, so a hidden panel catches up
// with its data at the moment it returns. An avatar without a panel is passed over.
void ShowPanel(const CharacterActionView& avatar, bool isShown) {
  if (!avatar.characterStatus) return;
  avatar.characterStatus->GetObject().SetActive(isShown);
  if (isShown) avatar.characterStatus->ReInit();
}

// The callback holds its own share of the flag, so it may fire after the coroutine that made the
// flag has ended.
Callback<> Set(const std::shared_ptr<bool>& flag) {
  return [flag] { *flag = true; };
}
// Reads the flag anew on each call, which lets Until poll it. A flag is never set back, so a
// waiter that comes late passes straight through.
std::function<bool()> Is(const std::shared_ptr<bool>& flag) {
  return [flag] { return *flag; };
}

}  // namespace

// What the parts of one change have reached.
struct GvgBattlePlayManager::Progress {
  using Flag = std::shared_ptr<bool>;
  // Shared pointers, so that copying a Progress into a lambda still refers to the same flags. Each
  // change makes a new Progress, and late tasks of an earlier change can't complete a newer one.
  Flag isBackgroundCompleted = std::make_shared<bool>(), isComradeCompleted = std::make_shared<bool>(),
       isEnemyCompleted = std::make_shared<bool>(), isGuildShipCompleted = std::make_shared<bool>(),
       isSiegePause = std::make_shared<bool>();
};

// The side whose front row is seen all the time.
struct GvgBattlePlayManager::FrontRowCourse {
  // Our side unless told otherwise; only the siege of our own ship turns this round.
  bool isOurSide = true;
  bool runs{};     // while the scenery passes by
  bool returns{};  // to the field, where it stands already
  bool hidesGods{};
};

// Left empty, this hides the other side, as recovery does.
struct GvgBattlePlayManager::OtherSideCourse {
  bool isShown{};
  bool appears{};  // with its marks
};

// --- The changes

void GvgBattlePlayManager::UseFormationOfOwnRow() {
  // Reads the row at the moment of the call, so a change of row later on needs another call or
  // FrontPositionReset.
  unitPositionMap = IsOwnFront() ? CharacterPositionMap::NormalFront : CharacterPositionMap::NormalBack;
}

void GvgBattlePlayManager::SetBattleModeFieldInitializable() {
  avatars->isArriving = false;
  background->EndOpening();
  UseFormationOfOwnRow();
}

// Made at once: no delay, zero times for movement and blur, no siege sound, and the callback
// doesn't wait for the defeated side.
Routine GvgBattlePlayManager::SetBattleModeSiegeInitializable(Callback<> callback) {
  return ChangeToSiege(false, true, std::move(callback));
}

Routine GvgBattlePlayManager::SetBattleModeSiegeFromField(Callback<> callback) {
  Log::Debug("通常モードから攻城戦になる場合");
  return ChangeToSiege(false, false, std::move(callback));
}

Routine GvgBattlePlayManager::SetBattleModeEnemySiegeFromField(Callback<> callback) {
  Log::Debug("通常モードから被撃墜モードになる場合");
  return ChangeToSiege(true, false, std::move(callback));
}

// The common course of both sieges. The attackers' front row runs on to the ship while the front
// row of the side under siege disappears, so the two tasks below get opposite sides.
Routine GvgBattlePlayManager::ChangeToSiege(bool isEnemySiege, bool isAtOnce, Callback<> callback) {
  UseFormationOfOwnRow();
  if (!isAtOnce) co_await Seconds(siegeDelay);
  const Progress now;
  const float moveTime = isAtOnce ? 0 : siegeMoveTime, viewWait = isAtOnce ? 0 : siegeViewWait;
  const float blur = isAtOnce ? 0 : blurTime;
  // The sign gives the direction: 1 for the siege of the enemy ship, -1 for that of ours.
  LeanCamera(isEnemySiege ? -1 : 1, moveTime);
  const GuildShip ship = isEnemySiege ? gvgSiegeFromEnemyManager : gvgSiegeEnemyManager;
  while (!ship->IsEnemyReady())
    co_await NextFrame();  // it may still pass in the opening, or leave after the last siege
  ship->Activate(0, isEnemySiege ? ownGuildId : enemyGuildId);
  ship->AttackerPos()->SetActive(true);  // it can be touched
  // One flag for whichever background sequence is chosen; the running front row stops when it is
  // set.
  const auto ready = Set(now.isBackgroundCompleted);
  StartTask(isEnemySiege ? background->ChangeFieldToEnemySiegeSequence(moveTime, viewWait, blur, spModeCheck, ready)
                         : background->ChangeFieldToSiegeSequence(moveTime, viewWait, blur, spModeCheck, ready));
  StartTask(ChangeFrontRow({.isOurSide = !isEnemySiege, .runs = true}, Is(now.isBackgroundCompleted),
                           Set(now.isComradeCompleted)));
  StartTask(DeadDisappearToSiege(isEnemySiege, Set(now.isEnemyCompleted)));
  if (!isAtOnce && !spModeCheck) SeManager::PlayFieldToSiegeSe();
  // When made at once, the task for the defeated side is still running as the callback fires; it
  // holds its own share of the flag and finishes alone.
  co_await Until([=] { return *now.isComradeCompleted && (isAtOnce || *now.isEnemyCompleted); });
  if (callback) callback();
}

Routine GvgBattlePlayManager::SetBattleModeRecoveryInitializable(Callback<> callback,
                                                                 Callback<> ownGuildShipDestroyEffectAction) {
  return ChangeToRecovery(true, std::move(callback), std::move(ownGuildShipDestroyEffectAction));
}

Routine GvgBattlePlayManager::SetBattleModeRecoveryFromField(Callback<> callback,
                                                             Callback<> ownGuildShipDestroyEffectAction) {
  Log::Debug("通常モードから蘇生モードになる場合");
  return ChangeToRecovery(false, std::move(callback), std::move(ownGuildShipDestroyEffectAction));
}

// The at-once form drops the blur and doesn't wait for the enemies to be hidden. No camera is
// leaned here.
Routine GvgBattlePlayManager::ChangeToRecovery(bool isAtOnce, Callback<> callback,
                                               Callback<> ownGuildShipDestroyEffectAction) {
  unitPositionMap = CharacterPositionMap::Recovery;
  while (!gvgRivivalShip->IsEnemyReady()) co_await NextFrame();
  const Progress now;
  const auto isReady = Is(now.isBackgroundCompleted);
  StartTask(background->ChangeFieldToRecoverySequence(0, isAtOnce ? 0 : blurTime, spModeCheck,
                                                      Set(now.isBackgroundCompleted)));
  StartTask(gvgRivivalShip->ActivateWaitAsync(
      0, ownGuildId, isReady, CreateOwnGuildShipDestroyEffect(std::move(ownGuildShipDestroyEffectAction))));
  // Without runs or returns, visibility is settled before the wait, and after it our side only
  // moves to the recovery places.
  StartTask(ChangeFrontRow({.hidesGods = true}, isReady, Set(now.isComradeCompleted)));
  StartTask(ChangeOtherSide({}, isReady, Set(now.isEnemyCompleted)));
  co_await Until([=] { return *now.isComradeCompleted && (isAtOnce || *now.isEnemyCompleted); });
  if (callback) callback();
}

Routine GvgBattlePlayManager::SetBattleModeFieldFromSiege(Callback<> callback) {
  Log::Debug("攻城戦から通常モードになる場合");
  return ChangeFromSiege(gvgSiegeEnemyManager, std::move(callback));
}

Routine GvgBattlePlayManager::SetBattleModeFieldFromEnemySiege(Callback<> callback) {
  Log::Debug("被撃墜モードから通常モードになる場合");
  return ChangeFromSiege(gvgSiegeFromEnemyManager, std::move(callback));
}

// Shared by the return from both sieges; only the ship differs. The callback waits for the ship,
// our side and the other side, but not for the camera.
Routine GvgBattlePlayManager::ChangeFromSiege(GuildShip ship, Callback<> callback) {
  UseFormationOfOwnRow();
  while (!ship->IsEnemyReady()) co_await NextFrame();
  ship->AttackerPos()->SetActive(false);
  const Progress now;
  const auto isReady = Is(now.isBackgroundCompleted);
  // The background gets two flags: isSiegePause is the condition given to the ship, so the ship
  // needn't wait for the end of the scenery change.
  StartTask(background->ChangeSiegeToFieldSequence(returnViewWait, blurTime, spModeCheck, Set(now.isSiegePause),
                                                   Set(now.isBackgroundCompleted)));
  StartTask(ship->PauseWaitAsync(Is(now.isSiegePause), Set(now.isGuildShipCompleted)));
  // Starts after the same 2 seconds that the background is given as its view wait, then takes 0.5
  // seconds to straighten.
  StartTask(StraightenCamera(returnViewWait));
  StartTask(ChangeFrontRow({.returns = true}, isReady, Set(now.isComradeCompleted)));
  StartTask(ChangeOtherSide({.isShown = true, .appears = true}, isReady, Set(now.isEnemyCompleted)));
  co_await Until([=] { return *now.isGuildShipCompleted && *now.isComradeCompleted && *now.isEnemyCompleted; });
  HideCharacter(Direction::Center);
  if (callback) callback();
}

Routine GvgBattlePlayManager::SetBattleModeFieldFromRecovery(Callback<> callback) {
  UseFormationOfOwnRow();
  Log::Debug("蘇生モードから通常モードになる場合");
  const Progress now;
  const auto isReady = Is(now.isBackgroundCompleted);
  // Paused directly, with no flag, so the wait below covers only the two sides.
  gvgRivivalShip->Pause();
  StartTask(background->ChangeRecoveryToFieldSequence(revivedViewWait, blurTime, spModeCheck,
                                                      Set(now.isBackgroundCompleted)));
  StartTask(TransportFrontRowToField(transportTime, isReady, Set(now.isComradeCompleted)));
  StartTask(ChangeOtherSide({.isShown = true}, isReady, Set(now.isEnemyCompleted)));
  co_await Until([=] { return *now.isComradeCompleted && *now.isEnemyCompleted; });
  HideCharacter(Direction::Center);
  if (callback) callback();
}

// --- The cameras

void GvgBattlePlayManager::LeanCamera(float side, float seconds) {
  cameraLean = side;
  PlaceFrontCamera(seconds);
  // Scalings still running from an earlier lean are stopped first, or two tweens would pull the
  // same root towards different sizes.
  for (const Tween& earlier : rootScaling) earlier.Kill();
  rootScaling.clear();
  for (SceneObject* root : {backSpriteRoot.Get(), &avatars->GetObject()})
    rootScaling.push_back(Tween::Scale(root, side == 0 ? 1 : leanScale, seconds).SetEase(Ease::InExpo));
}

// The hunt for SP lies in the middle, whatever the stage behind it shows.
void GvgBattlePlayManager::PlaceFrontCamera(float seconds) {
  // cameraLean is kept while spModeCheck holds, so a later call can lean the camera again. With a
  // lean of -1 the target is (-1.5, 1.5, -70); without lean it is (0, 0, -70).
  const bool isLeaning = cameraLean != 0 && !spModeCheck;
  cameraRoot->cameraGroup->MoveFrontCameraTo(
      isLeaning ? Vector3{cameraLean * leanWidth, leanHeight, cameraDepth} : Vector3{0, 0, cameraDepth}, seconds);
}

Routine GvgBattlePlayManager::StraightenCamera(float delay) {
  co_await Seconds(delay);
  LeanCamera(0, straightenTime);
}

// --- The front row that goes on

Routine GvgBattlePlayManager::ChangeFrontRow(FrontRowCourse course, Condition isReady, Callback<> callback) {
  const auto isOfSide = [course](const CharacterActionView& avatar) {
    return course.isOurSide ? GvgStageAvatars::IsOurSide(avatar) : GvgStageAvatars::IsEnemySide(avatar);
  };
  // On our side the player's own character stays even from the back row. The test is made afresh
  // at each use, so it follows the rows as they are then.
  const auto stays = [=](const CharacterActionView& avatar) {
    return isOfSide(avatar) && (GvgStageAvatars::IsInFrontRow(avatar) || (course.isOurSide && avatar.isMyCharacter));
  };
  // Handed to the avatars for the whole stay at the ship; the return clears it further down.
  if (!course.returns) avatars->staysAtShip = stays;
  for (const Avatar& avatar : avatars->All()) {
    if (course.returns) continue;
    // In a siege those who stay are left as they are and run, and the others are hidden. In
    // recovery everybody is set, with the gods hidden.
    if (!stays(*avatar) || !course.runs) avatar->VisualizeCharacter(stays(*avatar), course.hidesGods);
    if (stays(*avatar) && course.runs) avatar->ActionRun(true);
  }
  co_await Until(std::move(isReady));

  // Cleared before the avatars are shown again.
  if (course.returns) avatars->staysAtShip = {};
  for (const Avatar& avatar : avatars->All()) {
    // Recovery has already set its visibility before the wait and leaves at the first avatar.
    if (!course.returns && !course.runs) break;
    // Rows may have changed meanwhile.
    if (course.runs) avatar->ActionRun(false);
    // On a return, those who stayed are skipped here and get their appearance sequence below
    // instead.
    if (course.runs || !stays(*avatar)) avatar->VisualizeCharacter(course.returns || stays(*avatar), false);
    ShowPanel(*avatar, course.returns || stays(*avatar));
    if (course.returns && stays(*avatar)) avatar->ApearToFieldSequence();
  }

  // Counts the moves under way. Three movers bring it to 3, each arrival takes one off, and the
  // wait ends at 0; with no movers it never starts.
  const auto moving = std::make_shared<int>();
  for (const Avatar& avatar : avatars->All(isOfSide)) {
    // A siege moves only those who stay, recovery the whole left side, from which MoveToFormation
    // drops the back row except for the player. standMapNumber is updated on a return too, though
    // nobody moves.
    const bool isMoved = !course.returns && (course.runs ? stays(*avatar) : GvgStageAvatars::IsLhs(*avatar));
    if (isMoved) MoveToFormation(avatar, !course.isOurSide, moving);
    if (isMoved || course.returns) avatar->standMapNumber = unitPositionMap;
  }
  while (*moving > 0) co_await NextFrame();
  for (const Avatar& avatar : avatars->All(isOfSide)) StepBack(avatar);
  if (callback) callback();
}

// The front row has its places in each formation; the player in the back row has one beside it, but in that of the
// front row.
void GvgBattlePlayManager::MoveToFormation(const Avatar& avatar, bool isMirrored, const std::shared_ptr<int>& moving) {
  // A front row avatar with standPositionNumber 2 goes to place 2 of the current formation. The
  // player in the back row takes LastSlot, except in NormalFront, where the call returns without
  // counting.
  const bool isInFront = GvgStageAvatars::IsInFrontRow(*avatar);
  if (!isInFront && (!avatar->isMyCharacter || unitPositionMap == CharacterPositionMap::NormalFront)) return;
  // Counted before the move starts, so that a move which ends immediately can't take the counter
  // below zero.
  ++*moving;
  const int slot = isInFront ? avatar->standPositionNumber : GvgStageAvatars::LastSlot;
  avatar->MoveCharacter(avatars->PlaceOf(unitPositionMap, slot, isMirrored), [moving] { --*moving; });
  if (isInFront && avatar->characterStatus && avatar->characterStatus->GetObject().IsActive())
    avatar->characterStatus->ReInit();
}

// Moves the left side to the places for the new mode without touching visibility or
// standMapNumber. The row comes from the member data; if the own member isn't found, NormalFront
// is used.
Routine GvgBattlePlayManager::FrontPositionReset(GvgBattleSiegeMode newType, Callback<> callback) {
  const auto own = userModel ? Members::FindOwn(*userModel) : Members::FindOwn();
  unitPositionMap = newType == GvgBattleSiegeMode::Recovery ? CharacterPositionMap::Recovery
                    : !own || own.IsFront()                 ? CharacterPositionMap::NormalFront
                                                            : CharacterPositionMap::NormalBack;
  const auto moving = std::make_shared<int>();
  for (const Avatar& avatar : avatars->All(GvgStageAvatars::IsLhs)) MoveToFormation(avatar, false, moving);
  while (*moving > 0) co_await NextFrame();
  if (callback) callback();
}

// The fallen have been revived: each vanishes before the ship and comes back in light on the field.
Routine GvgBattlePlayManager::TransportFrontRowToField(float delay, Condition isReady, Callback<> callback) {
  // Only the front row of the left side; the player in the back row is handled separately at the
  // end.
  const auto isRevived = [](const CharacterActionView& avatar) {
    return GvgStageAvatars::IsInFrontRow(avatar) && GvgStageAvatars::IsLhs(avatar);
  };
  for (const Avatar& avatar : avatars->All(GvgStageAvatars::IsLhs)) avatar->standMapNumber = unitPositionMap;
  for (const Avatar& avatar : avatars->All(isRevived)) {
    avatar->VisualizeCharacter(false, false);
    ShowPanel(*avatar, false);
    const auto& light = gvgBattleResourceData->TransportCharacterEffect();
    // Only the light is left out here; the avatar has already been hidden and still comes back
    // below.
    if (spModeCheck || !light) continue;
    const auto effect = SceneObject::Instantiate(*light, avatars->OwnSpineContainer.Get());
    effect->GetTransform().SetStagePosition(avatar->Position());
  }
  // Leaves the vanishing light its time before anybody is placed on the field.
  co_await Seconds(delay);

  avatars->staysAtShip = {};
  for (const Avatar& avatar : avatars->All(GvgStageAvatars::IsOurSide))
    if (!GvgStageAvatars::IsInFrontRow(*avatar)) avatar->VisualizeCharacter(true, false);
  for (const Avatar& avatar : avatars->All(isRevived)) {
    if (const auto& light = gvgBattleResourceData->transportUnitRevive; light && !spModeCheck)
      StageScenery::Present(*SceneObject::Instantiate(*light, &avatar->GetObject()),
                            {.isMirrored = true, .lifeTime = transportEffectTime});
    // Placed while still hidden, with a frame to pass before the figures are shown, so the jump
    // from the ship isn't seen.
    avatar->GetObject().GetTransform().SetStagePosition(avatars->PlaceOf(unitPositionMap, avatar->standPositionNumber));
  }
  co_await NextFrame();

  for (const Avatar& avatar : avatars->All(isRevived)) {
    avatar->VisualizeCharacter(true, false);
    ShowPanel(*avatar, true);
  }
  HideCharacter(Direction::Center);
  const Avatar own = avatars->MyCharacter();
  if (own && !spModeCheck) own->PlayRecoveryVoice();
  // The revived may be back before the scenery is done; the callback waits for both.
  co_await Until(std::move(isReady));

  // The player in the back row isn't among the revived, so the place beside the formation is set
  // here, once the scenery is ready. It is a jump, not a walk.
  if (own && !GvgStageAvatars::IsInFrontRow(*own) && unitPositionMap != CharacterPositionMap::NormalFront)
    own->GetObject().GetTransform().SetStagePosition(avatars->PlaceOf(unitPositionMap, GvgStageAvatars::LastSlot));
  if (callback) callback();
}

// --- Everybody else

Routine GvgBattlePlayManager::DeadDisappearToSiege(bool isOurSide, Callback<> callback) {
  // Picked once and used again after the wait, so those hidden at the end are the same ones that
  // began to disappear, even if rows change meanwhile.
  const Avatars leaving = avatars->All([isOurSide](auto& avatar) {
    return avatar.isFront && (isOurSide ? GvgStageAvatars::IsOurSide(avatar) : GvgStageAvatars::IsEnemySide(avatar));
  });
  PlaySe(&ICharacterSoundConfig::SeGvgMoveGuildShipEnemyDeath);
  // Starts as true when nobody leaves, since no sequence would then set it and the wait would
  // never end.
  const auto isChanged = std::make_shared<bool>(leaving.empty());
  for (const Avatar& avatar : leaving) {
    StartTask(avatar->DeadDisappearToSiegeSequence(Set(isChanged)));
    ShowPanel(*avatar, false);
    avatar->standMapNumber = unitPositionMap;
  }
  while (!*isChanged) co_await NextFrame();
  for (const Avatar& avatar : leaving) {
    avatar->ShowFigure(false);
    StepBack(avatar);
  }
  if (callback) callback();
}

// The formation is noted before the wait, but visibility changes only once the scenery is ready.
// Enemies being hidden also step back, ready for their next appearance.
Routine GvgBattlePlayManager::ChangeOtherSide(OtherSideCourse course, Condition isReady, Callback<> callback) {
  for (const Avatar& avatar : avatars->All(GvgStageAvatars::IsEnemySide)) avatar->standMapNumber = unitPositionMap;
  co_await Until(std::move(isReady));
  for (const Avatar& avatar : avatars->All(GvgStageAvatars::IsEnemySide)) {
    if (!course.isShown) StepBack(avatar);
    avatar->VisualizeCharacter(course.isShown, false);
    if (course.isShown) ShowPanel(*avatar, true);
    if (course.appears) avatar->ApearToFieldSequence();
  }
  if (callback) callback();
}

// Hides the enemy front row directly, without the sequence, sound or wait of DeadDisappearToSiege.
void GvgBattlePlayManager::EnemyHideForFailSafe() {
  for (const Avatar& avatar : avatars->All(GvgStageAvatars::IsEnemySide))
    if (avatar->isFront) avatar->ShowFigure(false);
}

// A user without an avatar on the stage, or an avatar without a panel, is ignored.
void GvgBattlePlayManager::OnAddMember(int userId) {
  const Avatar avatar = avatars->ByUserId(userId);
  if (avatar && avatar->characterStatus) avatar->characterStatus->ReInit();
}

Callback<> GvgBattlePlayManager::CreateOwnGuildShipDestroyEffect(Callback<> ownGuildShipDestroyEffectAction) {
  return Guarded(this, [this, action = std::move(ownGuildShipDestroyEffectAction)] {
    // Checked when the callback is called, not when it is made, so the value of spModeCheck at
    // that moment decides. An empty action leaves out the sound and the grey camera as well.
    if (!action || spModeCheck) return;
    PlaySe(&ICharacterSoundConfig::SeGvgDestroyOwnGuildShip);
    cameraRoot->cameraGroup->TurnGrey();
    action();
  });
}

}  // namespace Varek::Manager::GvgBattle
