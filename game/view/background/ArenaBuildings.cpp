/*
 * Folds the arena's buildings down and stands them up again, as two mirrored groups under one
 * tilted root. The Set calls place objects at once, and the Turn calls move them over time. Groups
 * and buildings turn separately: after SetFolded, UnfoldGroups opens the groups and
 * StandUpBuildings raises the buildings.
 */
#include "game/view/background/ArenaBuildings.h"

#include "engine/motion/Tween.h"
#include "engine/stage/Fold.h"

namespace Varek::View::Background {

namespace {

// Those of the buildings are within the ground's own tilt.
constexpr Vector2 tilt{50, 0}, standing{-50, 0}, lying{33, 0};
constexpr float foldTime = 1, standUpTime = 0.4f, openingTime = 1, openingDelay = 0.2f;

void Turn(SceneObject& object, Vector2 angles, float seconds, float delay) {
  Fold::Turn(object, angles, seconds).SetDelay(delay).SetEase(Ease::InQuad);
}
void Set(SceneObject& object, Vector2 angles) {
  // A tween still running would write over the new angles.
  Tween::Kill(object);
  object.NeedComponent<Fold>()->SetAngles(angles);
}

}  // namespace

void ArenaBuildings::SetStanding() {
  // The root leans by 50 and each building by -50, which cancel out while the groups are at 0.
  Set(BackgroundBattleBuilding->GetObject(), tilt);
  for (const Group* group : {BackgroundBattleBuilding->Right.Get(), BackgroundBattleBuilding->Left.Get()}) {
    Set(group->GetObject(), {});
    for (const Building* building : group->All()) Set(building->GetObject(), standing);
  }
}

void ArenaBuildings::SetFolded(float side) {
  // This gives the root its tilt; the groups and buildings are then set anew. A side of 90 puts
  // the right group at 90 and the left one at -90.
  SetStanding();
  Set(BackgroundBattleBuilding->Right->GetObject(), {0, side});
  Set(BackgroundBattleBuilding->Left->GetObject(), {0, -side});
  for (const Group* group : {BackgroundBattleBuilding->Right.Get(), BackgroundBattleBuilding->Left.Get()})
    for (const Building* building : group->All()) Set(building->GetObject(), {});
}

void ArenaBuildings::UnfoldGroups() {
  for (const Group* group : {BackgroundBattleBuilding->Right.Get(), BackgroundBattleBuilding->Left.Get()})
    Turn(group->GetObject(), {}, openingTime, openingDelay);
}

void ArenaBuildings::FoldAway(float cloudTime) {
  HideBuildings(foldTime);
  Tween::Fade(BackgroundSkyCloud, 0, cloudTime).SetEase(Ease::InOutSine);
}

void ArenaBuildings::HideBuildings(float val) {
  for (const Group* group : {BackgroundBattleBuilding->Right.Get(), BackgroundBattleBuilding->Left.Get()}) {
    // End goes first, Back and Center last: with a val of 1, all are down after 1.2 seconds.
    Turn(group->Back->GetObject(), lying, val, 0.2f);
    Turn(group->Center->GetObject(), lying, val, 0.2f);
    Turn(group->Middle->GetObject(), lying, val, 0.1f);
    Turn(group->End->GetObject(), lying, val, 0);
  }
}

void ArenaBuildings::StandUp(float cloudTime) {
  BackgroundBattleBuilding->GetObject().SetActive(true);
  Tween::Fade(BackgroundSkyCloud, 1, cloudTime).SetEase(Ease::InOutSine);
}

void ArenaBuildings::StandUpBuildings() {
  for (const Group* group : {BackgroundBattleBuilding->Right.Get(), BackgroundBattleBuilding->Left.Get()}) {
    // The order is the reverse of HideBuildings: Back and Center rise first, and End, delayed by
    // 0.5, is up after 0.9 seconds.
    Turn(group->Back->GetObject(), standing, standUpTime, 0);
    Turn(group->Center->GetObject(), standing, standUpTime, 0);
    Turn(group->Middle->GetObject(), standing, standUpTime, 0.25f);
    Turn(group->End->GetObject(), standing, standUpTime, 0.5f);
  }
}

}  // namespace Varek::View::Background
