#pragma once
#include "engine/data/DateTime.h"
#include "game/view/gvg_battle/GvgBattleButtons.h"
#include "game/view/gvg_battle/GvgBattleGuildInfoView.h"

namespace Varek::View::GvgBattle {

// As "7:05", without the hours; nothing that is over shows less than "0:00".
std::string MinutesAndSeconds(TimeSpan left);

// The top of a guild battle's display: the time, and how the two guilds stand.
class GvgBattleHeaderView : public Component {
 public:
  static constexpr double alertStartTime = 180;  // seconds that are left

  WIRED(GvgBattleGuildInfoView, ownGuildInfo);
  WIRED(GvgBattleGuildInfoView, enemyGuildInfo);
  WIRED(ShowGuildMemberListPopupButton, ownGuildListButton);
  WIRED(ShowGuildMemberListPopupButton, enemyGuildListButton);
  WIRED(Text, ownGuildNameText);
  WIRED(Text, enemyGuildnameText);

  void Init();  // waits above the screen
  void SlideIn();
  void ShowTime(TimeSpan left);  // the first short one also lights the alert
  void UpdateGauge(int ownGuildPoint, int enemyGuildPoint);
  void ShowCombos(bool isShown);

 private:
  WIRED(Text, limitTime);
  WIRED(Image, battleTimerAlert);
  WIRED(Image, enemyGaugeImage);
  WIRED(Image, gaugeBar);  // the needle
  float restingY{};
};

}  // namespace Varek::View::GvgBattle
