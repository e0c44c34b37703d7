/*
 * Declares the lists of missions and drops on a result, and the rows and boxes they consist of.
 * Each list has an Initialize that must come before its animation. The lists own the timing, while
 * a row or box only switches its own animator.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/common/prize/DropRewardPartsView.h"
#include "game/view/quest_result/QuestResultEffectViews.h"

// The missions and the drops of a result.
namespace Varek::View::QuestResult {

class QuestResultMission : public Component {
 public:
  void Initialize(const std::string& name);
  // Two different flags: "isCleared" is set while the list is filled, for clears from before, and
  // "isClear" by the timeline, for new ones.
  void SetQuestResultMissionView(bool isClear) { questResultMissionClearStamp01->SetBool("isCleared", isClear); }
  void SetQuestResultMissionAnimationView(bool isClear) { questResultMissionClearStamp01->SetBool("isClear", isClear); }

 private:
  WIRED(Image, questMissionOffIcon);
  WIRED(Image, questMissionOnIcon);
  WIRED(Text, missionListNameValueText);
  WIRED(Text, questMissionClearLabel);
  WIRED_SELF(KeptAnimator, questResultMissionClearStamp01);
};

class QuestResultMissionList : public Component {
 public:
  // onDone runs when the new clears are stamped, and the popup for the last of them has been closed.
  void Initialize(Ptr<QuestResultModel> result, Ref<QuestResultEffectView> completePopup, Callback<> onDone);
  // Needs Initialize first, as it reads the stored result. It also leads to Finish, so without
  // this call onDone never runs.
  void SetStartOpenQuestResultMissionListAnimation();

 private:
  void Finish();

  WIRED_LIST(QuestResultMission, questResultMissionList, 3);
  WIRED_SELF(Timeline, timeline);
  AUTHORED(float, waitTime, 0.5f);
  AUTHORED(float, waitOpenMissionCompleteItemEffectTime, 1);

  // These three are kept because Finish runs from the timeline, long after Initialize has
  // returned.
  Ptr<QuestResultModel> questResultModel;
  Ref<QuestResultEffectView> effectQuestResultItemMissionComplete;
  Callback<> onDone;
};

// A reward in its box.
class QuestResultDropRewardParts : public Component {
 public:
  // Fills both the reward and its box from one drop; the two methods below do one half each.
  void SetReward(const IQuestDropRewardModel& drop);
  void SetContent(int objectType, int objectId, int count, int resultCount, bool hasBonus);
  void Initialize(int rareNum);
  void SetQuestResultDropRewardView() { GetObject().SetActive(true); }
  void SetQuestResultDropRewardAnimationView() { effectQuestResultTreasureOpen->SetBool("Open", true); }
  // Does nothing visible by itself for a box without a bonus, so the list can call it on all of
  // them.
  void SetQuestResultTreasureBonusOpenAnimation() { effectQuestResultTreasureOpen->SetBool("isOpen", isBonus); }
  void OnTestAnimationView() { SetQuestResultDropRewardAnimationView(); }

 private:
  WIRED(DropRewardPartsView, commonObjectParts);
  WIRED_LIST(Image, treasureBoxList, 3);
  WIRED(Image, eff_TreasureOpen);
  WIRED(Image, bonusMark);
  WIRED_SELF(KeptAnimator, effectQuestResultTreasureOpen);
  bool isBonus{};
};

// Makes one box for each drop, or shows a text when there are none.
class QuestResultDropRewardList : public Component {
 public:
  void Initialize(const QuestResultModel& result);
  void SetOpenDropRewardPartsList();
  void SetStartOpenDropRewardPartsListAnimation();  // only the first call counts

 private:
  WIRED(ScrollView, scrollView);
  WIRED(Text, noDropRewardText);
  WIRED_TEMPLATE(QuestResultDropRewardParts, dropRewardParts);
  WIRED_SELF(Timeline, timeline);
  AUTHORED(float, waitTime, 0.1f);

  std::vector<Ref<QuestResultDropRewardParts>> stampPartsViewList;
  // Set by the first start of the animation and not cleared again.
  bool isSceneLoaded{};
};

}  // namespace Varek::View::QuestResult
