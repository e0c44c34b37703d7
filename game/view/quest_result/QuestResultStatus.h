#pragma once
#include "game/view/quest_result/QuestResultEffectViews.h"

namespace Varek::View::QuestResult {

// What a battle has brought in experience and gold, with the bar that fills once for each new rank.
class QuestResultStatus : public Component {
 public:
  // The popup is the screen's, since it covers all of it. onDone runs when bar and popup are through.
  void Initialize(Ptr<QuestResultModel> result, Ref<QuestResultRankUpEffectView> rankUpPopup, Callback<> onDone);
  void SetStartQuestResultStatusExpGaugeNormalBarView();

 private:
  void Fill(int lapsLeft);
  void FillBarTo(float share);
  Vector2 BarSize(float share) const { return {share * expPercentGaugeBarMaxSize, expPercentGaugeBarHeightSize}; }
  void FillToEnd();
  void ShowRankUp();

  WIRED(Text, expValueText);
  WIRED(Text, jobExpValueText);
  WIRED(Text, moneyValueText);
  WIRED(Text, nextRankValueText);
  WIRED(Image, expGaugeNormalBar);
  WIRED(Image, expGaugeNormalAnimationBar);
  WIRED(Text, eff_Flash01);
  WIRED(SceneObject, effectQuestResultRankUp01);
  WIRED_SELF(Timeline, timeline);
  AUTHORED(float, maxGaugeRate, 1);
  AUTHORED(float, expPercentGaugeBarMaxSize, 392);
  AUTHORED(float, expPercentGaugeBarHeightSize, 16);
  AUTHORED(float, rankUp01WaitSecond, 0.2f);
  AUTHORED(float, expGaugeNormalBarResetWaitSecond, 1);
  AUTHORED(float, waitOpenEffectQuestResultRankUpEffectTime, 1);

  Ptr<QuestResultModel> questResultModel;
  Ref<QuestResultRankUpEffectView> effectQuestResultRankUpEffectView;
  Callback<> onDone;
};

}  // namespace Varek::View::QuestResult
