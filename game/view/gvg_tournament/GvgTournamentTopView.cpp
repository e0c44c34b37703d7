/*
 * Shows a guild's standing in the events before the tournament, or why there is none to show.
 * SetData only stores the response and the two flags; SetUi then writes names and period, picks
 * one of three panels and fills the points only if that panel is the one visible.
 */
#include "game/view/gvg_tournament/GvgTournamentTopView.h"

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::GvgTournament {

void GvgTournamentTopView::SetData(const EventTopRes& res, bool isReleased, bool isJoined) {
  topRes = res;
  isReleaseGuild = isReleased;
  isJoinGuild = isJoined;
}

void GvgTournamentTopView::SetUi() {
  SetCommomView();
  // Exactly one of the three panels is active. A guild feature not yet released wins over a
  // missing guild, so the second panel needs isReleaseGuild to be true.
  guildNotReleaseParts->SetActive(!isReleaseGuild);
  notJoinGuildParts->SetActive(isReleaseGuild && !isJoinGuild);
  guildPointResultParts->GetObject().SetActive(isReleaseGuild && isJoinGuild);
  if (isReleaseGuild && isJoinGuild) ShowPoints();
}

std::string GvgTournamentTopView::EventName(size_t index) const {
  const auto& names = topRes.targetGvgEventNameList;
  // A list with fewer names gives an empty text instead of a read past its end.
  return index < names.size() ? names[index] : "";
}

void GvgTournamentTopView::SetCommomView() {
  const auto day = [](const DateTime& time) {
    // The server's times are in Japanese time and are converted before they are formatted by the
    // language's date pattern.
    return ServerTime::GetConvertTimeFromJst(time).ToString(DateUtil::GetDateFormat(LocalizationManager::Language()));
  };
  coloNumber1->SetText(EventName(0));
  coloNumber2->SetText(EventName(1));
  mainBattlePeriod->SetText(day(topRes.eventPeriod.startTime) + "  ~  " + day(topRes.eventPeriod.endTime));
}

void GvgTournamentTopView::ShowPoints() {
  constexpr TextKey place{51167}, tournamentPoints{52046}, waitForTheEnd{52045};
  const auto number = [](int value) { return ToStringExtand::ToStringWithComma(value); };
  const auto& record = topRes.guildRecord;
  const auto& parts = *guildPointResultParts;
  // A ranking of 0 or less means unranked and is shown as a dash; 1234 becomes 1,234.
  const bool isRanked = record.ranking > 0;
  parts.noEntryObj->SetActive(!isRanked);
  parts.guildScoreAnnounce->GetObject().SetActive(isRanked);
  parts.guildScoreAnnounce->SetText(record.guildScoreAnnounce);
  // This choice doesn't depend on the ranking: until isDisplay is set, the waiting text takes the
  // place of the points, which are filled in all the same.
  parts.pointParts->GetObject().SetActive(record.isDisplay);
  parts.aggregationWaiting->GetObject().SetActive(!record.isDisplay);
  parts.pointParts->ranking->SetText(place(isRanked ? number(record.ranking) : "-"));
  parts.pointParts->drellPoint->SetText(tournamentPoints(number(record.gvgTournamentPoint)));
  parts.pointParts->point->SetText(number(record.gvgEventPoint));
  parts.aggregationWaiting->SetText(waitForTheEnd(EventName(0)));
}

}  // namespace Varek::View::GvgTournament
