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

// Rings when the results of the guild's final are there.
class GvgEventFinalBattleButtonView : public Component {
 public:
  void SetUI(const GvgEventTopModel& gvgEventTopModel);

 private:
  WIRED(Image, bellIconImage);
};

class GvgEventArrowIconView : public Component {
 public:
  void SetArrows(bool left, bool right);

 private:
  WIRED(SceneObject, leftArrow);
  WIRED(SceneObject, rightArrow);
};

class GvgEventBackgroundView : public Component {
 public:
  void SetBackground(GvgEventStateType gvgEventType);

 private:
  WIRED(SceneObject, preEventBackground);
  WIRED(SceneObject, mainEventBackground);
};

// A picture with words in it, in its own size. Japanese players see the English one.
class GvgEventLocalizedImageView : public Component {
 private:
  void OnStart() override;

  WIRED_SELF(Image, image);
  AUTHORED(std::vector<std::string>, localizedImageSprites);  // in the order of the languages, without Japanese
};

}  // namespace Varek::View::GvgEvent
