/*
 * Marches a wave of enemies step by step. CreateEnemy fills two lists: a grid that keeps its gaps,
 * so that column and row stay valid, and a flat list from which Count drops whoever is gone.
 * AppearEnemy reveals them and makes the first step; Advance then starts another once the step
 * time is over and walkCompleteCount has reached the number still there. A step goes either
 * sideways or, after a turn at the edge, down.
 */
#include "game/view/space_starwisps/StarwispsFormation.h"

#include "engine/motion/Tween.h"
#include "game/manager/se/SeManager.h"
#include "game/view/space_starwisps/StarwispsField.h"

namespace Varek::View::SpaceStarwisps {

using Model::SpaceStarwisps::StarwispsMappingModel;

// Other methods also call this for its side effect: after it they can go through enemies without
// testing each Ref.
int StarwispsFormation::Count() {
  std::erase_if(enemies, [](const auto& enemy) { return !enemy; });
  return static_cast<int>(enemies.size());
}

// Gives an empty Ref where nobody stands, and throws for a place outside the grid, as before the
// first CreateEnemy.
Ref<StarwispsFormation::Enemy> StarwispsFormation::At(int column, int row) const {
  return enemyList.at(static_cast<size_t>(row)).at(static_cast<size_t>(column));
}

// Empties the grid but not enemies; Clear has to have done that, or the former wave would still be
// counted.
void StarwispsFormation::CreateEnemy(const StarwispsMappingModel& mapping) {
  enemyList.clear();
  int enemyNumber = 0;
  for (int row = 0; row < StarwispsMappingModel::maxY; row++) {
    auto& line = enemyList.emplace_back();
    for (int column = 0; column < StarwispsMappingModel::maxX; column++) {
      const auto cell = mapping.GetStarwisp(column, row);
      // Added before the test for a dead cell, so that each row keeps its full length and At finds
      // the right column.
      auto& enemy = line.emplace_back();
      if (cell->IsDeath()) continue;
      enemy = Instantiate(enemyPrefab, &GetObject());
      enemy->GetObject().SetName("Enemy_" + std::to_string(++enemyNumber));
      enemy->GetObject().GetTransform().SetScale({0.86f, 0.86f});
      // Column 5 stands at 0 and column 0 at -2; row 2 is at -1.
      enemy->GetObject().GetTransform().SetAnchoredPosition(
          {0.4f * static_cast<float>(column - 5), -0.5f * static_cast<float>(row)});
      enemy->GetObject().SetActive(true);
      enemy->Init(*cell);
      enemies.push_back(enemy);
    }
  }
}

Routine StarwispsFormation::AppearEnemy(int enemySpeedMagnification) {
  constexpr double pause = 0.02;
  // A copy, since Count may erase from enemies during the pauses.
  const auto appearing = enemies;
  for (const auto& enemy : std::views::reverse(appearing)) {
    co_await Seconds(pause);
    if (enemy) enemy->ViewEnemy();
  }
  co_await Seconds(pause * Count() + 0.2);
  enemyMoveSpeed = MaxRepeatTime;
  // A magnification of 300 shortens the first interval from 1.5 to 1.2 seconds.
  if (enemySpeedMagnification > 0) enemyMoveSpeed -= static_cast<float>(enemySpeedMagnification) / 1000;
  // It calls Count, so the loop below meets nobody who went during the wait.
  EnemyMove();
  for (const auto& enemy : enemies) enemy->isStartMove = true;
}

void StarwispsFormation::Advance(double seconds) {
  CapSpeed();
  beforeUpdateTime += static_cast<float>(seconds);
  // An enemy may finish its step and then be shot, which leaves the tally above Count; hence not a
  // test for equality.
  if (walkCompleteCount >= Count() && beforeUpdateTime > enemyMoveSpeed) {
    Log::Debug("walkCompleteCount: {}  enemySpeed: {}", walkCompleteCount, enemyMoveSpeed);
    // Has to come before EnemyMove: a step down fills the tally at once, and a reset after it
    // would stop the march for good.
    walkCompleteCount = 0;
    EnemyMove();
    // What is left over counts for the next step, so that uneven frames don't slow the march.
    beforeUpdateTime -= enemyMoveSpeed;
  }
  HurryLastEnemy();
}

// The fewer they are, the faster; never slower again.
void StarwispsFormation::CapSpeed() {
  // Ten enemies give about 0.31 seconds, 53 give 1.45. The minimum keeps an interval that is
  // already shorter.
  if (Count() >= 2) enemyMoveSpeed = std::min(enemyMoveSpeed, static_cast<float>(Count()) * 1.4f / 53 + 0.05f);
}

// Runs once per wave. The flag is set before the step, so that StepSideways already takes its way
// without delays.
void StarwispsFormation::HurryLastEnemy() {
  if (Count() != 1 || isLastEnemy) return;
  isLastEnemy = enemies[0]->isLastEnemy = true;
  enemyMoveSpeed = LastRepeatTime;
  EnemyMove();
}

void StarwispsFormation::EnemyMove() {
  // After an invasion the wave stands still until Clear. The tally is filled all the same, so that
  // Advance doesn't wait for steps that nobody makes.
  if (Count() == 0 || underLineCheck) {
    walkCompleteCount = Count();
    return;
  }
  SeManager::PlaySeBase(StarwispsField::soundSheet, "wsp_walk_continuous");
  TurnAtEdge();
  if (moveDown)
    StepDown();
  else
    StepSideways();
}

void StarwispsFormation::TurnAtEdge() {
  const bool isPast = std::ranges::any_of(enemies, [this](const auto& enemy) {
    return directionEnemy == Left ? PlaceOf(enemy) < -edge : PlaceOf(enemy) >= edge;
  });
  if (!isPast) return;
  directionEnemy = -directionEnemy;
  // The flag stays set from a step down to the next step sideways, so two steps down never follow
  // each other.
  if (!moveDownComplete) moveDown = true;
}

void StarwispsFormation::StepDown() {
  float delay = 0;
  for (const auto& enemy : std::views::reverse(enemies)) {
    const float height = HeightOf(enemy);
    Tween::MoveY(enemy, height - stepDown, moveTime).SetDelay(delay += 0.005f);
    enemy->EnemyLive();
    // Tests the height before this step: with the line at -4, an enemy at -3.9 goes to -4.4, and
    // only the next step down reports it. Those not yet reached by the loop then stay where they
    // are.
    if (height >= deadLine) continue;
    underLineCheck = true;
    Log::Warning("under line check = true");
    onInvasion();
    break;
  }
  moveDown = false;
  moveDownComplete = true;
  // Moves downward don't report their end, so the tally is filled here.
  walkCompleteCount = Count();
}

// The bottom row leads, and in each row whoever marches in front.
void StarwispsFormation::StepSideways() {
  moveDownComplete = false;
  if (isLastEnemy) {
    for (const auto& enemy : enemies) StepAside(enemy, 0);
    walkCompleteCount = Count();
    return;
  }
  walkCompleteCount = 0;
  // Delays shrink with the wave: at place 10 of the fifth row from below it is 0.3 seconds with 55
  // enemies, but 0.06 with 11.
  const float share = static_cast<float>(Count()) / MaxEnemyNum;
  const auto rows = static_cast<int>(enemyList.size());
  for (int row = rows - 1; row >= 0; row--) {
    const auto& line = enemyList[static_cast<size_t>(row)];
    const auto columns = static_cast<int>(line.size());
    for (int place = 0; place < columns; place++) {
      const auto& enemy = line[static_cast<size_t>(directionEnemy == Right ? columns - 1 - place : place)];
      if (enemy)
        StepAside(enemy, share * (0.01f * static_cast<float>(place) + 0.05f * static_cast<float>(rows - 1 - row)));
    }
  }
}

void StarwispsFormation::StepAside(const Ref<Enemy>& enemy, float delay) {
  const float to = PlaceOf(enemy) + stepSideways * static_cast<float>(directionEnemy);
  Tween move = Tween::MoveX(enemy, to, moveTime).SetDelay(delay);
  if (!isLastEnemy) move.OnComplete(Guarded(this, [this] { walkCompleteCount++; }));
  enemy->EnemyLive();
}

// Flags are set here and not taken back. Once the lowest of a column is gone, another call passes
// the right to fire to the next above.
void StarwispsFormation::MarkAttackers() {
  if (enemyList.empty()) return;
  for (size_t column = 0; column < enemyList[0].size(); column++)
    for (const auto& line : std::views::reverse(enemyList))
      if (line[column]) {
        line[column]->isPossibleAttack = true;
        break;
      }
}

void StarwispsFormation::StopAll() {
  Count();
  for (const auto& enemy : enemies) enemy->gameEndCheck = true;
}

void StarwispsFormation::Clear() {
  Count();
  for (const auto& enemy : enemies) enemy->GetObject().Destroy();
  enemies.clear();
  enemyList.clear();
  directionEnemy = Left;
  beforeUpdateTime = 0;
  enemyMoveSpeed = MaxRepeatTime;
  moveDown = moveDownComplete = isLastEnemy = underLineCheck = false;
}

// The line is measured within this object, so it rises by as much as the object sinks: lowered by
// 0.5, it goes from -4 to -3.5 and stays in place on the stage.
void StarwispsFormation::Lower(float units) {
  Transform& transform = GetObject().GetTransform();
  transform.SetAnchoredPosition(transform.AnchoredPosition() - Vector2(0, units));
  deadLine += units;
}

}  // namespace Varek::View::SpaceStarwisps
