#pragma once
#include "game/model/quest_battle/QuestBattleCardModel.h"
#include "game/view/common/battle/BattleSkillCardButtonViewBase.h"

namespace Varek::View::QuestBattle {

using EventHandler::Battle::IBattleEventHandler;

// A card in the hand of a quest battle. It takes no tap while useCheck is set.
class QuestBattleSkillCardButtonView : public Common::Battle::BattleSkillCardButtonViewBase {
 public:
  WIRED(Image, whiteRect);

  void Init(const Model::QuestBattle::QuestBattleCardModel& model, SpritePtr cardImage, int spChangePermillage,
            bool isTembrixStage);
  void UpdateExecuteSkillCondition(int currentSp);
  // The white cover drains from that share of the card.
  void DrainCover(float share, float seconds);
  // The battle has taken the card: it lifts by so much and fades.
  void Leave(float lift);
  bool IsLeaving() const { return isLeaving; }
  bool IsResting() const { return useCheck || coolTime > 0; }

 private:
  bool isLeaving{};

  void OnUpdate() override;
  void ExecuteClick(IBattleEventHandler& controller) override;
  void TembrixCardIconShowSettings();
};

// It rests with the cards, for as long as an action of the player's takes.
class QuestBattleNormalCardButtonView : public BaseButton<IBattleEventHandler> {
 public:
  void Rest(float seconds) { coolTime = totalTime = seconds; }

 private:
  WIRED(Image, icon);
  WIRED(Text, caption);
  WIRED(Image, coolTimeMask);
  float coolTime{}, totalTime{};

  void OnUpdate() override;
  void Execute(IBattleEventHandler& controller) override;
};

// Deals the deck anew. It stays off after a tap until the hand switches it on again.
class QuestBattleSupplyCardButton : public BaseButton<IBattleEventHandler> {
 public:
  Ref<Text> SupplyCardButtonText() const { return supplyCardButtonText; }

 private:
  WIRED(Text, supplyCardButtonText);

  void Execute(IBattleEventHandler& controller) override;
};

}  // namespace Varek::View::QuestBattle
