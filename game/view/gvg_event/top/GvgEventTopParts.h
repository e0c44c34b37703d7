#pragma once
#include "engine/ui/Text.h"
#include "game/data/gvg/GvgConfigValue.h"
#include "game/view/gvg_event/GvgEventButtons.h"

// When the league's battles are. All times are read on this device's clock.
namespace Varek::View::GvgEvent {

using Model::GvgEvent::GvgEventEntryStatus;
using Model::GvgEvent::GvgEventStateType;
using Model::GvgEvent::GvgEventTopModel;

class GvgEventScheduleView : public Component {
 public:
  void SetUIForEntry(const GvgEventTopModel& gvgEventTopModel);
  void SetUIForPreliminaryBattle(const GvgEventTopModel& gvgEventTopModel);  // the time to enter is over

 private:
  WIRED(Text, entryBattleValueText);
  WIRED(Text, preliminaryBattleValueText);
  WIRED(Text, finalBattleValueText);
};

// The guild's own hour, and whether it takes part.
class GvgEventTimeView : public Component {
 public:
  void SetUI(GvgEventStateType stateType, GvgEventEntryStatus entryStatus, bool haveAuthority,
             const Data::Gvg::GvgTimetable& gvgTimetable);

 private:
  WIRED(Text, gvgTimeTypeText);
  WIRED(Text, entryStatusText);
  WIRED(SceneObject, gvgEventEntryExpiredImage);
  WIRED(GvgEventEntryConfirmButton, entryButton);
  WIRED(SceneObject, entryNotButton);  // for members who can't decide that
};

class GvgEventGuildNotJoinView : public Component {
 public:
  void SetUI(const GvgEventTopModel& gvgEventTopModel, bool isLastDay);

 private:
  WIRED(Text, noEntryJoinText);
};

class GvgEventNextPreBattleDateView : public Component {
 public:
  void SetUI(const GvgEventTopModel::Schedule* nextSelectionScheduleModel, DateTime preliminaryBattleEndDate);

 private:
  WIRED(SceneObject, nextCountDateParts);
  WIRED(Text, nextPreBattleDateText);
  WIRED(SceneObject, preBattleOverImage);
};

class GvgEventFinalBattleDateView : public Component {
 public:
  void SetUI(DateTime ultimateBattleStartDate);

 private:
  WIRED(Text, finalBattleDateText);
};

}  // namespace Varek::View::GvgEvent
