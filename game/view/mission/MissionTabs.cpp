/*
 * Numbers the mission tabs by their place in the list, reports a click with that number and shows
 * one tab as current.
 */
#include "game/view/mission/MissionTabs.h"

namespace Varek::View::Mission {

void MissionTabClickButton::Execute(IMissionTopEventHandler& controller) {
  controller.OnMissionTabClick(GetComponentInParent<MissionTabView>()->missionTabType);
}

void MissionTabView::SetMissionTabView(bool enable) {
  missionTabOn->GetObject().SetActive(enable);
  missionTabOff->GetObject().SetActive(!enable);
}

void MissionTabManagerView::OnCreate() {
  // The index becomes the type, so the wired order has to follow MissionTabType: the view at index
  // 2 answers for the value 2.
  for (size_t i = 0; i < missionTabViews.size(); i++)
    missionTabViews[i]->missionTabType = static_cast<MissionTabType>(i);
}

void MissionTabManagerView::SetCurrentTab(MissionTabType tab) {
  currentTab = tab;
  for (const auto& view : missionTabViews) view->SetMissionTabView(view->missionTabType == tab);
}

}  // namespace Varek::View::Mission
