/*
 * Fills the stamp card popup from one model: its next reward goes to the upper parts, and the
 * whole model to the scrolling list.
 */
#include "game/view/quest_out_battle/stage/StageRoundRewardPopup.h"

#include "engine/core/scene/SceneManager.h"
#include "game/model/common/ObjectModel.h"

namespace Varek::View::QuestOutBattle {

PREFAB("Prefab/Varek/CommonPopup/StageRoundRewardPopup", StageRoundRewardPopup);

void NextStageRewardParts::Initialize(const std::optional<StampNextRewardModel>& next) {
  const bool isCard = next && ObjectModel::IsCardObject(next->objectType);
  rewardText->GetObject().SetActive(!next);
  rewardCard->GetObject().SetActive(isCard);
  // Without a next reward isCard is false too, so next has to be tested here as well.
  rewardItem->GetObject().SetActive(next && !isCard);
  if (!next) return;
  if (isCard)
    rewardCard->Initialize(next->objectId);
  else
    rewardItem->Initialize(next->objectType, next->objectId);
}

bool StageRoundRewardPopup::SetData(const BaseInitialData& data) {
  const auto* card = data.As<InitData>();
  // Data of another type is refused before any part is touched.
  if (!card) return false;
  nextStageRewardParts->Initialize(card->questStageRewardModel->stampNextRewardModel);
  stageRewardScrollView->Initialize(card->questStageRewardModel);
  return true;
}

}  // namespace Varek::View::QuestOutBattle
