/*
 * Shows the summed rewards of the missions just received, with a warning once their number reaches
 * the limit.
 */
#include "game/view/mission/MissionRewardResultPopupParts.h"

#include "engine/core/scene/SceneManager.h"
#include "game/view/mission/MissionRewards.h"

namespace Varek::View::Mission {

PREFAB("Popup/MissionTop/MissionRewardResultPopupParts", MissionRewardResultPopupParts);

void MissionRewardView::SetData(const Missions& missionMstModelList) {
  MissionRewards rewards;
  for (const auto& mission : missionMstModelList)
    rewards.SetRewardObjectDic(mission->objectType, mission->objectId, mission->num);
  missionRewardText->SetText(rewards.ToText(true));
  // It is missions that are counted here, not lines of rewards: 20 show the warning and 19 hide
  // it, however few objects they add up to.
  warningWordText->GetObject().SetActive(missionMstModelList.size() >= MaxMissionRewardCount);
}

// Data of another type gives false and leaves the rows untouched.
bool MissionRewardResultPopupParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (initial) missionRewardView->rows->SetData(initial->missionMstModelList);
  return initial;
}

}  // namespace Varek::View::Mission
