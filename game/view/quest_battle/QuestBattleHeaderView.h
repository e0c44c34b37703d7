#pragma once
#include "engine/data/DateTime.h"
#include "game/view/chat/InputChatPartsView.h"
#include "game/view/common/battle/BattleButtons.h"
#include "game/view/quest_battle/QuestBattleNotices.h"

namespace Varek::View::QuestBattle {

// The time of a battle between the server's pushes. The server can only shorten it.
class QuestBattleClock {
 public:
  void TimeUpdate(TimeSpan remain, TimeSpan past);
  void Advance(TimeSpan elapsed, TimeSpan totalTime);

  bool IsStarted() const { return isTimerStart; }
  bool IsOver() const { return isTimerStart && localRemainTime <= TimeSpan(); }
  TimeSpan Remain() const { return std::max(localRemainTime, TimeSpan()); }
  TimeSpan Past() const { return localPastTime; }

 private:
  TimeSpan localRemainTime = TimeSpan::FromDays(100), localPastTime;
  bool isTimerStart{};
};

// The top of a battle's display: wave, time, chests and the menu. Its back reaches to the edge of tall screens.
class QuestBattleHeaderView : public Component {
  struct RetireMenuButton : Common::QuestBattleMenuHomeButtonView {
    WIRED(Chat::BitImage, icon);
  };

 public:
  WIRED(Text, waveNumView);
  WIRED(Image, timerBackImageDefault);
  WIRED(Image, timerBackImageBit);
  WIRED(Text, limitTime);
  WIRED(QuestBattleRewardListView, rewardView);
  WIRED(RetireMenuButton, menuHomeButton);

  void ShowWave(int currentWaveNum, int totalWaveNum);
  void ShowTime(TimeSpan time, bool isShort);

 private:
  AUTHORED(Color, usualColor);
  AUTHORED(Color, shortColor);
};

// The party's combo, and who has added to it last.
class QuestBattleComboView : public Component {
 public:
  void UpdateComboCount(int currentComboCount, bool chanceCheck, int lastUserId);

 private:
  WIRED(Text, comboCountText);
  WIRED(Text, comboChance);
  WIRED_TEMPLATE(QuestContinueResultMessageView, lastComboUserName);
  WIRED_SELF(Animator, animator);
  int comboSave{};
  Ref<QuestContinueResultMessageView> shownName;
};

}  // namespace Varek::View::QuestBattle
