#pragma once
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/mission/MissionScrollView.h"

namespace Varek::View::Mission {

class ReceiveMultMissionRewardButton
    : public ClickButton<&IMissionTopEventHandler::OnReceiveMultMissionRewardButtonClicked> {};

// The lists of all tabs, of which one shows. A mission's type is one more than the number of its tab.
class MissionScrollViewManager : public Component {
 public:
  using Titles = MissionScrollView::Titles;

  static MissionTabType MissionTypeToTabMapping(int missionType) {
    return static_cast<MissionTabType>(missionType - 1);
  }
  static int MissionTabToTypeMapping(MissionTabType tab) { return static_cast<int>(tab) + 1; }

  void Init();
  void SetUI(const MissionMstModel& missionMstModel, const MissionDataModel* missionDataModel);
  void OrganizeAll(const Titles& missionTitleMstModel);
  void Organize(int missionType, const Titles& missionTitleMstModel);
  void RemoveAll(int missionType);
  void SetActive(MissionTabType tab);

  // In the order in which they were added.
  std::vector<int> GetCompletedMissionMstIdList(MissionTabType tab) const;
  bool HasClearMission(MissionTabType tab) const;
  void SetAllReceiveButtonView(bool flag);
  void SetEventMissionEndTime(int missionTitleMstId, DateTime endTime) {
    eventMissionScrollView->SetEventMissionEndTime(missionTitleMstId, endTime);
  }
  void SetAdMovieButtonEnableOnDailyMission(bool enabled) { dailyMissionScrollView->SetAdMovieButtonEnabled(enabled); }
  void UpdateAdBanner(bool isReachedLimit, std::optional<DateTime> nextEnableTime) {
    dailyMissionScrollView->UpdateAdBanner(isReachedLimit, nextEnableTime);
  }

  template <class T>
  Ref<T> GetMissionScrollView() const {
    const auto list = ListOf(T::missionTabTypeValue);
    if (!list) Log::Warning("不明のミッションスクロールビュー : {}", SimpleName(TypeName<T>()));
    return dynamic_cast<T*>(list.Get());
  }

 private:
  // None for the guild's tab, whose missions this screen doesn't load, and for types that don't exist.
  Ref<MissionScrollView> ListOf(MissionTabType tab) const;
  void ShowCurrentList();

  WIRED(MissionScrollView, missionScrollView);
  WIRED(DailyMissionScrollView, dailyMissionScrollView);
  WIRED(EventMissionScrollView, eventMissionScrollView);
  WIRED_TEMPLATE(MissionItemView, missionItemView);
  WIRED_TEMPLATE(MissionItemHeaderView, missionItemHeaderView);
  WIRED(Text, noMissionText);
  WIRED(ReceiveMultMissionRewardButton, allReceiveButton);
  WIRED_AS(CommonButtonView, allReceiveButtonView, "allReceiveButton");
  MissionTabType currentTab{};
};

}  // namespace Varek::View::Mission

namespace Varek {
using View::Mission::MissionScrollViewManager;
}
