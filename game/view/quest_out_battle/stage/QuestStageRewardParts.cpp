/*
 * Fills stamp cards from reward models, for a result and for the popup's list. Both ways go
 * through ShowStamp, which makes stamps as they are needed and keeps them by place. A result makes
 * its stamps afresh and animates them in a later call, while a popup row keeps its stamps and
 * refills them for each index.
 */
#include "game/view/quest_out_battle/stage/QuestStageRewardParts.h"

#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/ui/layout/LayoutGroup.h"
#include "framework/common/DefaultContainer.h"
#include "game/model/quest_out_battle/reward/QuestResultModel.h"

namespace Varek::View::QuestOutBattle {

// Grows the list until it holds the place, then fills the stamp there, so a row that is filled
// again reuses its stamps.
StampPartsView& QuestStageRewardListParts::ShowStamp(size_t place, ObjectType type, int id, int num) {
  while (stampPartsViewList.size() <= place)
    stampPartsViewList.push_back(Instantiate(stageRoundRewardPartsTemplate, &GetObject()));
  StampPartsView& stamp = *stampPartsViewList[place];
  stamp.GetObject().SetActive(true);
  stamp.Init(type, id, num);
  stamp.Instantiate();
  return stamp;
}

void QuestStageRewardListParts::InitializeForQuestResult(Ptr<QuestResultModel> result) {
  questResultModel = std::move(result);
  // With the list emptied first, size() below starts at 0 and each reward gets the place of its
  // own index, on which AnimationForQuestResult relies.
  for (const auto& stamp : std::exchange(stampPartsViewList, {})) stamp->GetObject().DestroyNow();
  if (questResultModel->stageRoundRewardModelList.size() <= FewCount) Enlarge();
  for (const auto& reward : questResultModel->stageRoundRewardModelList) {
    auto& stamp = ShowStamp(stampPartsViewList.size(), reward.Type(), reward.ObjectId(), reward.Num());
    if (reward.IsGetReward(questResultModel->questResultDataModel.rewardCountAfter))
      stamp.stampAnimators->SetTrigger(StampPartsView::AlreadyTrigger);
  }
}

void QuestStageRewardListParts::Enlarge() {
  constexpr int columns = 4;
  auto& grid = *GetComponent<GridLayout>();
  // A second call must not narrow the area again.
  if (grid.Columns() == columns) return;
  grid.SetColumns(columns);
  auto& area = GetObject().GetTransform();
  // One column less goes from the width, and the scale makes up for it: with width 500, cells of
  // 90 and spacing 10, it is 400 wide at scale 1.25, which again covers 500.
  const float width = area.Size().x, narrower = width - (Count - columns) * (grid.CellSize().x + grid.Spacing().x);
  area.SetSize({narrower, area.Size().y});
  area.SetScale({width / narrower, width / narrower});
}

void QuestStageRewardListParts::AnimationForQuestResult() {
  const int after = questResultModel->questResultDataModel.rewardCountAfter;
  for (size_t place = 0; place < stampPartsViewList.size(); place++) {
    const auto& reward = questResultModel->stageRoundRewardModelList[place];
    Animator& animator = *stampPartsViewList[place]->stampAnimators;
    if (reward.IsNowGetReward(after)) {
      // InitializeForQuestResult may have set this trigger for the same stamp, and it must not
      // compete with the new one.
      animator.ResetTrigger(StampPartsView::AlreadyTrigger);
      animator.SetTrigger(StampPartsView::NowTrigger);
      SoundManager::Instance()->Play(DefaultContainer::Resolve<ICommonSeConfig>()->SeLoginBonus());
      if (stampPartsViewList.size() > ListCount) stampPartsViewList[place]->ScrollIntoView();
    } else if (reward.IsGetReward(after)) {
      animator.SetTrigger(StampPartsView::AlreadyTrigger);
    }
  }
}

void QuestStageRewardListParts::InitializeForStageRoundRewardPopup(const QuestStageRewardModel& card, int dataIndex) {
  for (size_t place = 0; place < Count; place++) {
    // Row 2, place 3 is reward 13.
    const size_t index = static_cast<size_t>(dataIndex) * Count + place;
    if (index >= card.stampRewardModelList.size()) {
      // The last row may be short. A stamp left from an earlier filling is hidden, and none is
      // made just to be hidden.
      if (place < stampPartsViewList.size()) HideFrame(*stampPartsViewList[place]);
      continue;
    }
    const auto& reward = card.stampRewardModelList[index];
    const auto& next = card.stampNextRewardModel;
    const bool isNext = !card.completeStatus && next && next->questStageRewardMstId == reward.questStageRewardMstId;
    auto& stamp = ShowStamp(place, ObjectType(reward.objectType), reward.objectId, reward.num);
    stamp.SetFadeImage(card.completeStatus || (reward.getStatus && !isNext));
    if (isNext) stamp.SetStambyFrameImage(true);
  }
}

void StageRewardScrollView::Initialize(Ptr<QuestStageRewardModel> questStageRewardModel) {
  using Row = QuestStageRewardListParts;
  // Rounds up: 12 stamps take (12 + 4) / 5 = 3 rows, and none take 0.
  const int rows = (static_cast<int>(questStageRewardModel->stampRewardModelList.size()) + Row::Count - 1) / Row::Count;
  // The callback holds its own Ptr, as the parameter ends with this call.
  scroller->Show<Row>(stageRewardPartsCellView, rows, [questStageRewardModel](Row& row, int index) {
    row.InitializeForStageRoundRewardPopup(*questStageRewardModel, index);
  });
}

}  // namespace Varek::View::QuestOutBattle
