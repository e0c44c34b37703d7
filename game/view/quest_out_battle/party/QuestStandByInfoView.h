/*
 * Declares the heading and the two turning pages of the stand-by. QuestStandByInfoView is itself
 * the scroller and reaches both pages through one content object, giving the whole model to the
 * rewards and the stage alone to the other page. Turning a page also switches the boss image.
 */
#pragma once
#include "game/model/quest_out_battle/stage/QuestUnitStandByModel.h"
#include "game/view/common/object/ObjectPartView.h"
#include "game/view/common/scroll/ScrollSnapSelector.h"
#include "game/view/quest_out_battle/QuestMissionListView.h"
#include "game/view/quest_out_battle/party/QuestStandByButtons.h"
#include "game/view/quest_out_battle/stage/QuestStageInfoView.h"

// What the stand-by tells of its stage.
namespace Varek::View::QuestOutBattle {

class QuestUnitStandByHeading : public Component {
 public:
  void Initialize(const VarekQuestAreaMstModel& area, const QuestStageMstModel& stage);
  // Can be used alone to replace the title, though an empty text is refused.
  void SetQuestMapNameValueView(const std::string& text);

 private:
  WIRED(Text, questStageNameValueText);
};

// The first reward, the next stamp and the drops.
class QuestUnitReward : public Component {
 public:
  // Runs the four methods below, which each set their own parts and don't depend on one another's
  // order.
  void Initialize(const QuestUnitStandByModel& model);
  void CreateDropReward(const std::vector<QuestDropRewardModel>& drops);
  // The start type matters because a player who joins a battle isn't offered this reward.
  void SetQuestFirstClearRewardView(const QuestFirstClearRewardModel& reward, QuestStartType questStartType);
  void SetQuestJoinRewardView(const QuestJoinRewardModel& stamp);
  void SetQuestJoinBattleCautionTextView(QuestStartType questStartType);

 private:
  WIRED(ObjectPartView, stageClearRewardItem);
  WIRED(Text, stageClearNothingItem);
  WIRED(Text, questStandbyCompleteImage);
  WIRED(Text, cautionStatementTextContents);
  WIRED(ObjectPartView, stageRoundRewardItem);
  WIRED(Text, stageRoundRewardNextItem);
  WIRED(Text, stageRoundNothingItem);
  WIRED(Text, stageRoundRoundCompleteImage);
  WIRED(QuestRewardDetailButton, stageRoundRewardDetailButton);
  // Its length limits how many drops can be seen, as CreateDropReward never goes past it.
  WIRED_LIST(ObjectPartView, dropRewardItem, 5);
};

// Boss, level, cost and missions.
class QuestStandByStagePage : public Component {
 public:
  WIRED(QuestStageInfoView, questStageInfoView);
  WIRED(QuestMissionListView, questMissionListView);
};

// Holds the pages for the scroller and has no behaviour of its own, so its members are public.
class QuestStandByInfoPages : public Component {
 public:
  WIRED(QuestUnitReward, questUnitReward);
  WIRED(QuestStandByStagePage, stagePage);
};

// Those two as pages that the player turns.
class QuestStandByInfoView : public ScrollSnapSelector {
 public:
  void Initialize(const QuestUnitStandByModel& model);
  // Page 0 switches the boss image off and page 1 switches it on. The new page has to be passed
  // in, as nothing is looked up here.
  void OnPageTurned(int page) { pages->stagePage->questStageInfoView->SetBossImageActive(page > 0); }

 private:
  // Wired under the name "content" and not under the member's own name, so renaming that object
  // would break the link.
  WIRED_AS(QuestStandByInfoPages, pages, "content");
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestStandByInfoView;
using View::QuestOutBattle::QuestUnitReward;
using View::QuestOutBattle::QuestUnitStandByHeading;
}  // namespace Varek
