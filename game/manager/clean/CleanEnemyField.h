#pragma once
#include "game/view/clean/CleanEnemySlot.h"

namespace Varek::Config::Clean {
class ICleanSoundConfig;
}

namespace Varek::Manager::Clean {

// The places around the character with the enemies of a wave, and the chain that the player draws over them.
class CleanEnemyField : public Component {
 public:
  using Slot = Ref<View::Clean::CleanEnemySlot>;
  using EnemyView = View::Clean::CleanEnemyView;
  static constexpr float enemySpineNormalSize = 0.45f, enemySpineRareSize = 0.6f;

  WIRED_LIST(View::Clean::CleanEnemySlot, enemySlot, 10);
  std::vector<Slot> targetEnemy;  // in the order in which they were touched
  int enemyCountCheck{};          // those that have not been
  int connectCount = 1;           // the length of the present chain of one colour

  // From now on every enemy is a copy of this one.
  void SetSpRecoverSpine(Ref<EnemyView> spine) { enemyTemplate = std::move(spine); }
  // One after the other, in places drawn by lot; no more than there are places.
  Routine Place(int normalCount, int rareCount, float delay);
  bool IsEmpty() const;
  std::vector<Slot> Occupied() const;

  void Mark(const Slot& slot);
  void MakeUntouchable();
  // The enemy dies where it stands, and goes when it is told to.
  void Strike(const Slot& slot);

 private:
  void SetEnemy(const Slot& slot, bool isRare);
  void Connect(const Slot& last, const Slot& next);
  void ShowConnectNumber(const Slot& slot, int number);

  WIRED_TEMPLATE(EnemyView, enemySpine);
  AUTHORED(std::vector<std::string>, connectNumber);  // pictures, by the length of the chain; the last serves the rest
  Ref<EnemyView> enemyTemplate;
};

}  // namespace Varek::Manager::Clean
