#pragma once
#include "engine/core/Wired.h"
#include "game/Varek.h"

namespace Varek::Manager::GvgBattle {

// One guild's ship on the stage of a guild battle: it arrives, shows how badly it is hit, sinks, and leaves again.
class GvgBattleSiegeEnemyManager : public Component {
 public:
  enum class ModeType { Siege, Revival };                                      // the enemy's ship, or the own one
  enum class StatueStatus { Normal = 100, DamagedHalf = 50, DamagedEnd = 0 };  // up to so many percent of its HP

  AUTHORED(ModeType, CheckMode, ModeType::Siege);

  // Brings the ship onto the stage. It shows the HP of that guild's.
  void Activate(float delay, int guildDataId);
  // The same once the condition holds. createDestroyEffect runs when the own ship turns out to have sunk.
  Routine ActivateWaitAsync(float delay, int guildDataId, std::function<bool()> waitFunc,
                            Callback<> createDestroyEffect);
  void Pause(Callback<> callback = {});  // it leaves
  Routine PauseWaitAsync(std::function<bool()> waitFunc, Callback<> callback);

  Routine Damaged();
  void DestroyShip(Callback<> createEffect);
  void EnableEffect(bool view);
  void DisplayGuildShip(bool enable);
  bool IsEnemyReady() const { return isEnemyReady; }  // not while it arrives, leaves or has just been hit

  // The openings call back when the ship has passed; displayCharacter runs when its guild may step out.
  void ActionGuildshipOpeningBySky(bool isOwn, Callback<> callback);
  void ActionGuildshipOpeningByField(bool isOwn, Callback<> displayCharacter, Callback<> callback);

  Ref<SceneObject> AttackerPos() const { return attackerPos; }  // where attacks land
  const std::vector<Ref<SceneObject>>& SupportAttackPosArray() const { return supportAttackPosArray; }

 private:
  WIRED(SceneObject, attackerPos);
  WIRED_LIST(SceneObject, supportAttackPosArray, 3);
  bool isEnemyReady = true;
};

}  // namespace Varek::Manager::GvgBattle
