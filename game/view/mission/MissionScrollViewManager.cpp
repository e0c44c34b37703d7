/*
 * Holds the main, daily and event lists, sends missions to one of them by type, and shows the list
 * of the current tab. Init comes first, since it gives the lists their templates. SetUI then adds
 * missions one by one, and OrganizeAll or Organize lays them out. These two and SetActive end in
 * ShowCurrentList, which settles from currentTab which list is active, whether the empty text
 * shows and whether the receive button is enabled.
 */
#include "game/view/mission/MissionScrollViewManager.h"

namespace Varek::View::Mission {

Ref<MissionScrollView> MissionScrollViewManager::ListOf(MissionTabType tab) const {
  switch (tab) {
    case MissionTabType::MissionMain: return missionScrollView;
    case MissionTabType::MissionDaily: return dailyMissionScrollView.Get();
    case MissionTabType::MissionEvent: return eventMissionScrollView.Get();
    case MissionTabType::MissionGuild: break;
  }
  // Also reached by numbers outside the enum, which the mapping from a mission's type can yield:
  // type 0 becomes tab -1. Callers that pass on such a tab have to check for an empty result.
  return {};
}

void MissionScrollViewManager::Init() {
  noMissionText->GetObject().SetActive(false);
  // The casts give the braced list a single element type, without which the loop wouldn't compile.
  for (MissionScrollView* list :
       {missionScrollView.Get(), static_cast<MissionScrollView*>(dailyMissionScrollView.Get()),
        static_cast<MissionScrollView*>(eventMissionScrollView.Get())}) {
    list->SetTemplates(missionItemView, missionItemHeaderView);
    list->Init();
  }
}

void MissionScrollViewManager::SetUI(const MissionMstModel& mission, const MissionDataModel* data) {
  // A type of 3 goes to the tab numbered 2. A mission whose type has no list is dropped without a
  // word.
  if (const auto list = ListOf(MissionTypeToTabMapping(mission->missionType)))
    list->AddMissionItemView({mission, MissionProgress::Of(data ? data->count : 0, mission->conditionsCount)});
}

void MissionScrollViewManager::OrganizeAll(const Titles& titles) {
  // These three tabs have a list, so the result is used unchecked.
  for (const auto tab : {MissionTabType::MissionMain, MissionTabType::MissionDaily, MissionTabType::MissionEvent})
    ListOf(tab)->Organize(titles);
  ShowCurrentList();
}

void MissionScrollViewManager::Organize(int missionType, const Titles& titles) {
  const auto list = ListOf(MissionTypeToTabMapping(missionType));
  // The lists stay as they are, and only the empty text is switched on.
  if (!list) {
    noMissionText->GetObject().SetActive(true);
    return Log::Warning("不正のミッションタイプ : {}", missionType);
  }
  list->Organize(titles);
  ShowCurrentList();
}

void MissionScrollViewManager::RemoveAll(int missionType) {
  // Removes the entries but not the lines made from them, so the rows stay on screen until the
  // type is organized again.
  if (const auto list = ListOf(MissionTypeToTabMapping(missionType))) list->RemoveAllMissionItemView();
}

void MissionScrollViewManager::SetActive(MissionTabType tab) {
  currentTab = tab;
  ShowCurrentList();
  // Only a change of tab scrolls back to the top; organizing anew doesn't.
  if (const auto list = ListOf(tab)) list->Reset();
}

// The daily list has the offer of a video, even without a mission.
void MissionScrollViewManager::ShowCurrentList() {
  const auto current = ListOf(currentTab);
  // A tab without a list counts as empty: all three lists go off and the text comes on.
  const bool isEmpty = !current || current->IsNoMission();
  for (const auto tab : {MissionTabType::MissionMain, MissionTabType::MissionDaily, MissionTabType::MissionEvent})
    ListOf(tab)->GetObject().SetActive(tab == currentTab && (!isEmpty || tab == MissionTabType::MissionDaily));
  noMissionText->GetObject().SetActive(isEmpty);
  // Follows the current tab alone; rewards waiting in another tab don't enable the button.
  SetAllReceiveButtonView(current && current->HasMissionClear());
}

std::vector<int> MissionScrollViewManager::GetCompletedMissionMstIdList(MissionTabType tab) const {
  std::vector<int> ids;
  // A tab without a list gives no ids, and unlike HasClearMission it logs nothing.
  if (const auto list = ListOf(tab))
    for (const auto& [mission, progress] : list->MissionItemViewList())
      if (progress.IsCompleted()) ids.push_back(mission->missionMstId);
  return ids;
}

bool MissionScrollViewManager::HasClearMission(MissionTabType tab) const {
  const auto list = ListOf(tab);
  if (!list) Log::Warning("不正のミッションタイプ : {}", NameOf(tab));
  // False for a tab without a list, after the warning.
  return list && list->HasMissionClear();
}

void MissionScrollViewManager::SetAllReceiveButtonView(bool flag) {
  if (flag)
    allReceiveButtonView->SetEnable();
  else
    allReceiveButtonView->SetDisable();
}

}  // namespace Varek::View::Mission
