#pragma once
#include "engine/figures/Figure.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Tween.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/view/background/IOpeningShip.h"

namespace Engine {
class Effect;
}

namespace Varek::Manager::GvgBattle {

// One guild's ship on the stage of a guild battle: it arrives, shows how badly it is hit, sinks, and leaves again.
class GvgBattleSiegeEnemyManager : public Component, public View::Background::IOpeningShip {
 public:
  enum class ModeType { Siege, Revival };                                      // the enemy's ship, or the own one
  enum class StatueStatus { Normal = 100, DamagedHalf = 50, DamagedEnd = 0 };  // up to so many percent of its HP

  AUTHORED(ModeType, CheckMode, ModeType::Siege);
  AUTHORED(float, startMoveDelayTime, 2);  // that it takes to arrive; the own one takes twice as long
  AUTHORED(Vector2, startPos);             // out of sight

  // Brings the ship onto the stage. It shows the HP of that guild's.
  void Activate(float delay, int guildDataId);
  // The same once the condition holds. createDestroyEffect runs when the own ship turns out to have sunk.
  Routine ActivateWaitAsync(float delay, int guildDataId, std::function<bool()> waitFunc,
                            Callback<> createDestroyEffect);
  void Pause(Callback<> callback = {});  // it leaves
  Routine PauseWaitAsync(std::function<bool()> waitFunc, Callback<> callback);

  Routine Damaged();
  void DestroyShip(Callback<> createEffect);  // once for each time that it is brought
  void EnableEffect(bool view);
  void DisplayGuildShip(bool enable);
  bool IsDisplayed() const { return guildship->GetObject().IsActiveSelf(); }
  // Not while it arrives, leaves or has just been hit.
  bool IsEnemyReady() const { return !isUnderWay && !isHit; }

  void ActionGuildshipOpeningBySky(bool isOwn, Callback<> callback) override;
  void ActionGuildshipOpeningByField(bool isOwn, Callback<> displayCharacter, Callback<> callback) override;

  Ref<SceneObject> AttackerPos() const { return attackerPos; }  // where attacks land
  const std::vector<Ref<SceneObject>>& SupportAttackPosArray() const { return supportAttackPosArray; }

 private:
  // What is moved, hidden and turned. Its figure faces right.
  class Guildship : public Component {
   public:
    WIRED(Figure, guildshipStatusSkeletonAnimr);
    WIRED_AS(Animator, enemyAnim, "guildshipStatusSkeletonAnimr");
    WIRED(Effect, destroyEffect);
  };
  struct Leg;
  struct Berth;  // what a flight changes

  void OnStart() override;
  Model::GvgBattle::GvgBattleGuildModel Guild() const;
  Routine LoadTextures();
  void ChangeReverseImage(bool isReverse);
  Routine LoadReverseTexture(int id, bool isReverse);

  Routine ActiveAction(float delay);
  void MoveTo(Vector2 place, float seconds, float delay, Callback<> arrived);
  void HideShip();
  void HasLeft();

  void UpdateHpFromModel();
  bool IsHalfDown() const;
  void CheckHp();
  void HpCheckAndStatusChange();
  Routine CheckHpEachFrame();
  void ShowStatusLater(StatueStatus status);
  Routine UpdateSiegeData(StatueStatus status);
  void GuildshipChange();
  void SetFlags(bool isChanged, bool isDown) const;
  void EffectView(int triggerNum);

  Berth BeginFlight(bool isOwn, const Leg& start);
  void EndFlight(bool isOwn, const Berth& berth);
  Tween Fly(bool isOwn, const Leg& leg);
  Ref<SceneObject> AddWind(const Ref<SceneObject>& original) const;
  Routine FlyBySky(bool isOwn, Callback<> callback);
  Routine FlyByField(bool isOwn, Callback<> displayCharacter, Callback<> callback);

  WIRED(Guildship, guildship);
  WIRED(SceneObject, cloudEffect);
  WIRED(SceneObject, attackerPos);
  WIRED_LIST(SceneObject, supportAttackPosArray, 3);
  WIRED_TEMPLATE(SceneObject, wind1EffectObject);
  WIRED_TEMPLATE(SceneObject, wind2EffectObject);
  WIRED_TEMPLATE(SceneObject, wind3EffectObject);

  Vector2 viewPos;
  int guildDataId{}, hp{}, maxHp{}, enemyWinCount{}, destroyEffectNum{};
  StatueStatus guildshipNow = StatueStatus::Normal;
  bool isUnderWay{}, isHit{};
  bool isDestroyed{}, isDie{};  // that it sinks is known, and has been shown
  bool isSpineReady{};
  Callback<> ownGuildShipDestroyEffectAction, onSunk;
  Tween movement;
  TaskHandle arrival, hpCheck, statusDisplay;
};

}  // namespace Varek::Manager::GvgBattle
