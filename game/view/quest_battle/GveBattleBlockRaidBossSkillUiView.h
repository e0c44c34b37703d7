#pragma once
#include "engine/motion/Animator.h"
#include "game/view/gvg_battle/GvgBattleParts.h"

namespace Varek::View::QuestBattle {

// What the party has to do against the special move of a raid's boss, how far it is, and what has become of it. The
// display calls it, and it decides nothing. Its animator shows what the parameter "Status" says.
class GveBattleBlockRaidBossSkillUiView : public Component {
 public:
  enum class StatusType { Hide, Omen, Start, Failure, Effect, Waiting, End };

  void InitCondition(int element1, int element2, int element3, int needCount);  // kinds of weapons, from 1
  void StartOmen() { SetStatus(StatusType::Omen); }
  void StartLethalWeapon() { SetStatus(StatusType::Start); }
  void UpdateHitCount(int count) { counter->ownCountText->SetText(std::to_string(count)); }
  void UpdateTimeGauge(float remainTime, float totalTime);

  // An effect type is the id of a lethal art. The mask lies over the battle while the effect plays; the field's own
  // effect follows a block that has failed.
  void OnBlockSuccess(int effectType, const std::string& skinName, Callback<bool> screenMask);
  void OnBlockFailure(int effectType, const std::string& skinName, Callback<> fieldEffectPlay,
                      Callback<bool> screenMask);
  void OnLethalArtEffect() { isLethalArtEffect |= isStartResult; }
  void OnLethalArtEnd();
  void OnGameOver() { isGameOver = true; }

  void Reset();
  void StartWaiting() { SetStatus(StatusType::Waiting); }
  void StopWaiting() { Reset(); }
  void SetStatus(StatusType status) { animator->SetInteger("Status", static_cast<int>(status)); }
  StatusType GetStatus() const { return static_cast<StatusType>(animator->GetInteger("Status")); }

 private:
  using GvgBattleConditionView = GvgBattle::GvgBattleConditionView;

  struct Result {
    bool blockSuccess{};
    int effectType{};
    std::string skinName;
    Callback<> fieldEffectPlay;
    Callback<bool> screenMask;
  };

  // The announcement, at length.
  class Omen : public Component {
   public:
    WIRED(Text, prepareConditionText);
    WIRED_LIST(GvgBattleConditionView, conditions, 3);
  };
  // While the move can be blocked.
  class Counter : public Component {
   public:
    WIRED(Image, countingTimeGauge);
    WIRED(Text, ownCountText);
    WIRED(Text, conditionText);
    WIRED_LIST(Image, conditionIcon, 3);
  };

  WIRED(Image, particleEffect);
  WIRED(Image, summonFace);
  WIRED(Omen, omen);
  WIRED(Counter, counter);
  WIRED(Text, blockedText);
  WIRED(Text, waitingText);
  AUTHORED(std::vector<std::string>, conditionIconList);  // by kind of weapon
  WIRED_SELF(Animator, animator);

  bool isStartResult{}, isLethalArtEffect{}, isGameOver{};

  void StartResult(Result result);
  Routine PlayResult(Result result);
  Routine WaitForStrike();
  Routine PlayEffect(const Result& result);
};

}  // namespace Varek::View::QuestBattle
