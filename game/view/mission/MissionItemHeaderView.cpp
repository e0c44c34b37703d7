/*
 * Fills the title and date line above a tab's missions. SetUI branches on the tab: the daily one
 * goes to ShowDailyTexts, which uses neither the given title nor the end time, while the event one
 * shows both. For other tabs it logs a warning and leaves the texts as they were. The daily time
 * is authored in Japan's time and converted before it is shown.
 */
#include "game/view/mission/MissionItemHeaderView.h"

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::Mission {

namespace {

constexpr TextKey dailyMissionDateStr{51514};
constexpr const char *emphasis = "#B42F00", *midnight = "0:00";

std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }
std::string Emphasised(const std::string& text) { return Format("<color={0}>{1}</color>", emphasis, text); }

}  // namespace

void MissionItemHeaderView::SetUI(MissionTabType tab, const std::string& title, std::optional<DateTime> eventEndTime) {
  if (tab == MissionTabType::MissionDaily) return ShowDailyTexts();
  if (tab != MissionTabType::MissionEvent) return Log::Warning("{}：このタブはヘッダーはございません。", NameOf(tab));
  missionTitleText->SetText(title);
  // A missing end time and an infinite one are treated alike: the date line is hidden. It is
  // switched both ways, so a header filled again doesn't keep its earlier state.
  const bool isEnding = eventEndTime && !DateUtil::IsInfinite(*eventEndTime);
  missionDateText->GetObject().SetActive(isEnding);
  if (isEnding) missionDateText->SetText(DateUtil::CreateDaysLeftText(*eventEndTime, true, emphasis));
}

void MissionItemHeaderView::ShowDailyTexts() {
  missionTitleText->SetText(Words("デイリーミッション"));
  missionDateText->GetObject().SetActive(true);
  // The authored time is added to the start of the current day in Japan, and the sum is converted.
  // With 5 and 30 that is 5:30 there.
  const DateTime update =
      ServerTime::GetConvertTimeFromJst(ServerTime::JstNow().Date() + TimeSpan(updateTimeHour, updateTimeMinute, 0));
  // Only the minute is padded, which keeps the form of the "0:00" it may replace: 5 and 3 give
  // "5:03".
  const std::string time = fmt::format("{}:{:02}", update.Hour(), update.Minute());
  if (ContentsBlocker::Instance().IsContentAvailable("DailyMissionHeadText"))
    return missionDateText->SetText(dailyMissionDateStr(time));
  std::string prefix = Words("毎日 0:00");
  if (const size_t place = prefix.find(midnight); place != std::string::npos)
    prefix.replace(place, std::string_view(midnight).size(), time);
  missionDateText->SetText(Emphasised(prefix) + " " + Words("更新"));
}

}  // namespace Varek::View::Mission
