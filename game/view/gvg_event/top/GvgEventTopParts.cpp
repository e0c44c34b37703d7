/*
 * Writes the league's dates and the guild's entry state into the small parts of the event's top
 * screen. Each view takes the model or the dates it needs in a SetUI method and keeps no state of
 * its own. Which method or view fits the current phase is up to the caller. Ends of battles get
 * one second added, so that they read as full minutes.
 */
#include "game/view/gvg_event/top/GvgEventTopParts.h"

#include "common/util/DateUtil.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/model/guild/GuildModel.h"

namespace Varek::View::GvgEvent {

namespace {

constexpr const char *dayAndTime = "M/d HH:mm", *battleTime = "M/d   HH:mm";
constexpr TimeSpan aSecond(0, 0, 1);  // battles end at :59

std::string PeriodText(DateTime start, DateTime end) {
  return LocalizeUtils::WriteDay(start, dayAndTime) + " ~ " + LocalizeUtils::WriteDay(end, dayAndTime);
}

}  // namespace

void GvgEventScheduleView::SetUIForEntry(const GvgEventTopModel& gvgEventTopModel) {
  const auto& dates = gvgEventTopModel.gvgEventScheduleData;
  entryBattleValueText->SetText(PeriodText(dates.NoticeStartDate(), dates.NoticeEndDate()));
  // The entry phase shows the later dates as well, so they are written in one place for both
  // phases.
  SetUIForPreliminaryBattle(gvgEventTopModel);
}

void GvgEventScheduleView::SetUIForPreliminaryBattle(const GvgEventTopModel& gvgEventTopModel) {
  const auto& dates = gvgEventTopModel.gvgEventScheduleData;
  preliminaryBattleValueText->SetText(PeriodText(dates.SelectionStartDate(), dates.SelectionEndDate()));
  // The end shows only the hour, without a day. An end of 12:59:59 becomes 13:00 through the added
  // second.
  finalBattleValueText->SetText(LocalizeUtils::WriteDay(dates.UltimateBattleStartDate(), dayAndTime) + " ~ " +
                                (dates.UltimateBattleEndDate() + aSecond).ToString("HH:mm"));
}

void GvgEventTimeView::SetUI(GvgEventStateType stateType, GvgEventEntryStatus entryStatus, bool haveAuthority,
                             const Data::Gvg::GvgTimetable& gvgTimetable) {
  const bool isExpired = stateType == GvgEventStateType::EntryExpired;
  const bool hasEntered = entryStatus == GvgEventEntryStatus::Entried;
  gvgTimeTypeText->SetText(
      isExpired && !hasEntered
          ? "-"
          : GuildModel::GetBattleStartTimeOfGvgTimetable(gvgTimetable).ToString("HH:mm") + "~" +
                (GuildModel::GetBattleEndTimeOfGvgTimetable(gvgTimetable) + aSecond).ToString("HH:mm"));
  entryStatusText->SetText(LocalizationManager::LocalizeScript(hasEntered ? "参加する" : "参加しない"));
  gvgEventEntryExpiredImage->SetActive(isExpired);
  entryButton->GetObject().SetActive(!isExpired && haveAuthority);
  entryNotButton->SetActive(!isExpired && !haveAuthority);
}

void GvgEventGuildNotJoinView::SetUI(const GvgEventTopModel& gvgEventTopModel, bool isLastDay) {
  if (!isLastDay)
    return noEntryJoinText->SetText(
        LocalizationManager::LocalizeScript("グランコロシアムに\nエントリーしませんでした。"));
  // The day named in the text is the one before the final battle: a start on June 10 gives 6 and
  // 9, and a start on the first of a month gives the last day of the month before.
  const DateTime day = gvgEventTopModel.gvgEventScheduleData.UltimateBattleStartDate().AddDays(-1);
  noEntryJoinText->SetText(
      Format(LocalizationManager::LocalizeScript(
                 "グランコロシアムに\nエントリーしませんでした。\n\n※{0}月{1}日になるまで\nランキングは確認できません"),
             day.Month(), day.Day()));
}

void GvgEventNextPreBattleDateView::SetUI(const GvgEventTopModel::Schedule* nextSelectionScheduleModel,
                                          DateTime preliminaryBattleEndDate) {
  // Either reason is enough: no next battle, or an end date that has passed even though a next
  // battle was handed in.
  const bool isOver = !nextSelectionScheduleModel || DateUtil::IsPastDate(preliminaryBattleEndDate);
  nextCountDateParts->SetActive(!isOver);
  nextPreBattleDateText->GetObject().SetActive(!isOver);
  preBattleOverImage->SetActive(isOver);
  // The pointer is known to be set here, since a null one makes isOver true.
  if (!isOver)
    nextPreBattleDateText->SetText(LocalizeUtils::WriteDay(nextSelectionScheduleModel->BattleStartTime(), battleTime));
}

void GvgEventFinalBattleDateView::SetUI(DateTime ultimateBattleStartDate) {
  finalBattleDateText->SetText(LocalizeUtils::WriteDay(ultimateBattleStartDate, battleTime));
}

}  // namespace Varek::View::GvgEvent
