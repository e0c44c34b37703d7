/*
 * Declares the row of four mission tabs. The manager hands each tab its type on creation, and the
 * click button reads it from the tab above it.
 */
#pragma once
#include "game/event_handler/mission/IMissionTopEventHandler.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Mission {

class MissionTabClickButton : public BaseButton<IMissionTopEventHandler> {
  void Execute(IMissionTopEventHandler& controller) override;
};

class MissionTabView : public Component {
 public:
  void SetMissionTabView(bool enable);
  void SetNoticeBadge(bool enable) { noticeBadge->GetObject().SetActive(enable); }

  MissionTabType missionTabType{};

 private:
  // Active only while the tab isn't the current one, so the current tab has no button to click.
  WIRED(MissionTabClickButton, missionTabOff);
  WIRED(Image, missionTabOn);
  WIRED(Text, nameText);
  WIRED(Image, noticeBadge);  // a reward waits
};

class MissionTabManagerView : public Component {
 public:
  MissionTabType CurrentTab() const { return currentTab; }
  void SetCurrentTab(MissionTabType tab);
  void SetTabBadge(MissionTabType tab, bool badge) { TabOf(tab).SetNoticeBadge(badge); }
  void SetGuildMissionTab(bool isOpen) { TabOf(MissionTabType::MissionGuild).GetObject().SetActive(isOpen); }

 private:
  void OnCreate() override;
  // The type serves as the index, in the same order in which OnCreate hands the types out.
  MissionTabView& TabOf(MissionTabType tab) { return *missionTabViews.at(static_cast<size_t>(tab)); }

  WIRED_LIST(MissionTabView, missionTabViews, 4);
  MissionTabType currentTab{};
};

}  // namespace Varek::View::Mission

namespace Varek {
using View::Mission::MissionTabManagerView;
}
