#pragma once
#include "engine/ui/control/ListView.h"
#include "game/model/quest_out_battle/reward/QuestRewardModels.h"
#include "game/view/my_page/popup/StampPartsView.h"

namespace Varek::Model::QuestOutBattle {
struct QuestResultModel;
}

namespace Varek::View::QuestOutBattle {

// Stamps, mostly in rows of five: the whole card of a result, or one row of the popup's list.
class QuestStageRewardListParts : public Component {
 public:
  static constexpr int ListCount = 20;  // so many are seen without scrolling
  static constexpr int Count = 5;
  static constexpr size_t FewCount = 12;  // so few fill a result's card better in rows of four, and larger

  void InitializeForQuestResult(Ptr<QuestResultModel> result);
  void AnimationForQuestResult();
  void InitializeForStageRoundRewardPopup(const QuestStageRewardModel& card, int dataIndex);
  static void HideFrame(StampPartsView& stamp) { stamp.GetObject().SetActive(false); }
  float CheckObjectHeight() const { return GetObject().GetTransform().Size().y; }

 private:
  StampPartsView& ShowStamp(size_t place, ObjectType type, int id, int num);
  void Enlarge();

  WIRED_TEMPLATE(StampPartsView, stageRoundRewardPartsTemplate);
  std::vector<Ref<StampPartsView>> stampPartsViewList;
  Ptr<QuestResultModel> questResultModel;
};

// The stamp card on the result screen. It scrolls when it has more than four rows.
//
//   rewardParts->Initialize(result);
//   rewardParts->Animation();  // once it is to be seen
class QuestStageRewardParts : public Component {
 public:
  void Initialize(Ptr<QuestResultModel> result) { stageRewardListParts->InitializeForQuestResult(std::move(result)); }
  void Animation() { stageRewardListParts->AnimationForQuestResult(); }
  void SetNowTrigger() { questStageRewardAnimator->SetTrigger(StampPartsView::NowTrigger); }

 private:
  WIRED_SELF(ScrollView, scrollView);
  WIRED_AS(QuestStageRewardListParts, stageRewardListParts, "content");
  WIRED_SELF(Animator, questStageRewardAnimator);
};

// The stamp card in its popup.
class StageRewardScrollView : public Component {
 public:
  void Initialize(Ptr<QuestStageRewardModel> questStageRewardModel);

 private:
  WIRED(ListView, scroller);
  WIRED_TEMPLATE(QuestStageRewardListParts, stageRewardPartsCellView);
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestStageRewardListParts;
using View::QuestOutBattle::QuestStageRewardParts;
using View::QuestOutBattle::StageRewardScrollView;
}  // namespace Varek
