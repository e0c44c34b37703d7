/*
 * Moves the colosseum's own parts along with the shared folding: arena, under floor, flag and far
 * sceneries. SetupAsync must come first, as it stores the type that decides whether there is a
 * flag and the height to which it returns. The opening and the returns to the field both lead to
 * RaiseArena, which raises the buildings and then the flag; FoldAway takes them down. Until the
 * final look, a rise or a fold has set isFlagRemembered, SetFlag does nothing.
 */
#include "game/view/background/BackgroundGrandColosseum0.h"

#include <numbers>

#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/data/gvg_battle/GvgBackgroundType.h"
#include "game/global/ContentsBlocker.h"

namespace Varek::View::Background {

PREFAB("Prefab/Varek/Background/BackgroundGrandColosseum0", BackgroundGrandColosseum0);
PREFAB("Prefab/Varek/Background/BackgroundVoz", BackgroundVoz);

namespace {

constexpr float lyingAngle = 83, underFloorDepth = -8, flagWay = 2.5f;
constexpr float longestFluctuation = 10, shortestFluctuation = 4, faintest = 0.5f;

}  // namespace

// --- The great colosseum

bool BackgroundGrandColosseum0::HasFlag() const {
  return backGroundType != static_cast<int>(Data::GvgBattle::GvgBackgroundType::GrandColosseumWithoutFlag);
}

bool BackgroundGrandColosseum0::HasWindToShip() const {
  return ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockColosseumV2);
}

Routine BackgroundGrandColosseum0::SetupAsync(Ref<DataAsset::GvgBattleResourceData> resourceData, int backgroundType,
                                              Callback<> callback) {
  // Stored before the call of HasFlag, which reads this field.
  backGroundType = backgroundType;
  // The height at rest, read before DisableOpening or a fold moves the flag.
  flagHeight = Flag->GetTransform().AnchoredPosition().y;
  if (!HasFlag()) Flag->SetActive(false);
  KorvoCoroutine::Process(GetObject(), SceneryFluctuation());  // the hunt for SP switches the background off
  return FoldingBackground::SetupAsync(resourceData, backgroundType, std::move(callback));
}

// The far sceneries grow fainter and clearer, slowly and without end.
Routine BackgroundGrandColosseum0::SceneryFluctuation() {
  while (!BackSceneries.empty()) {
    const float endTime = Random::Range(shortestFluctuation, longestFluctuation);
    // Starting from the first scenery's present alpha avoids a jump between two fades. From 1 to a
    // drawn 0.6, way is -0.4; at half of endTime share is 0.5 and the alpha 0.8.
    const float from = BackSceneries[0]->Color().a, way = Random::Range(faintest, 1.0f) - from;
    for (float now = 0; now <= endTime; now += static_cast<float>(Time::Delta())) {
      const float share = (1 - std::cos(now * std::numbers::pi_v<float> / endTime)) / 2;
      for (const auto& scenery : BackSceneries) scenery->SetAlpha(from + way * share);
      co_await NextFrame();
    }
  }
}

void BackgroundGrandColosseum0::DisableOpening(bool disable, bool isCompleteAction) {
  FoldingBackground::DisableOpening(disable, isCompleteAction);
  if (disable)
    arena->SetStanding();
  else
    arena->SetFolded(foldedAngle);
  BackgroundBattleUnderFloor->GetTransform().SetAnchoredPosition({0, disable ? 0 : underFloorDepth});
  Flag->GetTransform().SetAnchoredPosition({0, disable ? flagHeight : flagHeight - flagWay});
  isFlagRemembered = disable;
  if (HasFlag()) BackgroundFlagAnimator->SetBool("View", disable);
}

void BackgroundGrandColosseum0::OpenFloor(BackgroundOpening opening) {
  // The halves reach OpeningAction after 0.2 + 1 = 1.2 seconds, the under floor reaches RaiseArena
  // after 0.6 + 0.5 = 1.1, so the buildings start to rise just before the opening goes on.
  OpenFloorHalves(*floor).OnComplete([this, opening = std::move(opening)] { OpeningAction(opening); });
  Tween::MoveY(BackgroundBattleUnderFloor, 0, 0.5f)
      .SetDelay(0.6f)
      .SetEase(Ease::InQuad)
      .OnComplete({this, &BackgroundGrandColosseum0::RaiseArena});
  arena->UnfoldGroups();
}

void BackgroundGrandColosseum0::FoldAway(float seconds) {
  arena->FoldAway(seconds);
  isFlagRemembered = true;
  if (!HasFlag()) return;
  BackgroundFlagAnimator->SetBool("View", false);
  // The flag sinks during the first 0.3 seconds and turns down only then, in a time of its own
  // whatever seconds is.
  Turn(Flag, {lyingAngle, 0}, 1, 0.3f);
  Tween::MoveY(Flag, flagHeight - flagWay, 0.3f).SetEase(Ease::InQuad);
}

void BackgroundGrandColosseum0::HideFolded() { arena->Hide(); }

void BackgroundGrandColosseum0::StandUp(float cloudTime) {
  arena->StandUp(cloudTime);
  RaiseArena();
}

void BackgroundGrandColosseum0::RaiseArena() {
  arena->StandUpBuildings();
  isFlagRemembered = true;
  SetFlag();
}

void BackgroundGrandColosseum0::SetFlag() {
  if (!HasFlag() || !isFlagRemembered) return;
  Turn(Flag, {}, 0.4f);
  // In the reverse order of the fold: upright after 0.4 seconds, raised after 0.7, and only then
  // is View set.
  Tween::MoveY(Flag, flagHeight, 0.3f).SetDelay(0.4f).SetEase(Ease::InQuad).OnComplete([this] {
    BackgroundFlagAnimator->SetBool("View", true);
  });
}

Routine BackgroundGrandColosseum0::ChangeFieldToEnemySiegeSequence(float moveTime, float viewWaitTime, float blurTime,
                                                                   bool, Callback<> callback) {
  // The base move mirrored: with -1 the stage slides to the right, and the wind blows whatever
  // HasWindToShip says.
  return MoveToShip(-1, true, moveTime, viewWaitTime, blurTime, std::move(callback));
}

void BackgroundGrandColosseum0::BigOff() {
  FoldingBackground::BigOff();
  SwitchForDebug(arena->GetObject());
}

// --- That of the championship

Routine BackgroundVoz::SetupAsync(Ref<DataAsset::GvgBattleResourceData> resourceData, int backgroundType,
                                  Callback<> callback) {
  isAlwaysDisplaySky = true;
  return BackgroundGrandColosseum0::SetupAsync(resourceData, backgroundType, std::move(callback));
}

}  // namespace Varek::View::Background
