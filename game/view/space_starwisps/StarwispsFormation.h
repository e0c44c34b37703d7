#pragma once
#include "game/view/space_starwisps/StarwispTarget.h"

namespace Varek::View::SpaceStarwisps {

// The enemies of a wave, who march to and fro and come lower at each turn. Places are those within this object, which
// has to stand in the middle of the stage and as large as that.
//
//   formation->CreateEnemy(mapping);                // hidden
//   co_await formation->AppearEnemy(magnification); // from now on it is in play
//   formation->Advance(Time::Delta());              // each frame
class StarwispsFormation : public Component {
 public:
  using Enemy = SpaceStarwispEnemyController;
  enum MoveDirection { Left = -1, Right = 1 };
  static constexpr int MaxEnemyNum = 55;
  static constexpr float MaxRepeatTime = 1.5f, LastRepeatTime = 0.02f;

  // It has come to the ship.
  Event<> onInvasion;

  void CreateEnemy(const Model::SpaceStarwisps::StarwispsMappingModel& mapping);
  // Thousandths of a second by which the steps begin faster.
  Routine AppearEnemy(int enemySpeedMagnification);
  void Advance(double seconds);
  void EnemyMove();         // one step
  void MarkAttackers();     // the lowest of each column may fire
  void StopAll();           // as the ship is gone
  void Clear();             // for the next wave
  void Lower(float units);  // from now on; the line that it mustn't cross stays where it is

  int Count();  // also those that are bursting
  bool IsLastEnemy() const { return isLastEnemy; }
  float EnemyMoveSpeed() const { return enemyMoveSpeed; }
  float DeadLine() const { return deadLine; }
  Ref<Enemy> At(int column, int row) const;

 private:
  static constexpr float stepSideways = 0.1f, stepDown = 0.5f, edge = 2.8f, moveTime = 0.01f;

  void CapSpeed();
  void HurryLastEnemy();
  void TurnAtEdge();
  void StepDown();
  void StepSideways();
  void StepAside(const Ref<Enemy>& enemy, float delay);
  static float HeightOf(const Ref<Enemy>& enemy) { return enemy->GetObject().GetTransform().AnchoredPosition().y; }
  static float PlaceOf(const Ref<Enemy>& enemy) { return enemy->GetObject().GetTransform().AnchoredPosition().x; }

  WIRED_TEMPLATE(SpaceStarwispEnemyController, enemyPrefab);

  std::vector<Ref<Enemy>> enemies;                 // in the order in which they came
  std::vector<std::vector<Ref<Enemy>>> enemyList;  // by row from the top, then by column; none where nobody stands
  int directionEnemy = Left;
  bool moveDown{}, moveDownComplete{}, isLastEnemy{}, underLineCheck{};
  int walkCompleteCount{};
  float enemyMoveSpeed = MaxRepeatTime;  // seconds from step to step
  float beforeUpdateTime{};              // seconds since the last one
  float deadLine = -4;
};

}  // namespace Varek::View::SpaceStarwisps
