/*
 * Shows a match of the schedule as a cell with its start time, both guilds and what it offers at
 * its current stage. SetScheduleDataInfo fills the texts and both guild parts, then the match's
 * watch status picks the one button or picture to switch on. The buttons take the match and class
 * number with them for the event handler.
 */
#include "game/view/voz_tournament_schedule/VozTournamentScheduleDateCellView.h"

#include "common/util/DateUtil.h"
#include "game/config/voz_tournament/VozTournamentScheduleConfig.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/util/PlayerText.h"
#include "game/view/voz_tournament/VozGuilds.h"

namespace Varek::View::VozTournamentSchedule {

std::string StartLabel(DateTime start, bool isFull) {
  const auto language = LocalizationManager::Language();
  // Only the day part follows the language; the time has one format for all. The full form ends in
  // two spaces, the short one in one.
  const std::string day =
      isFull ? DateUtil::GetFullDateFormat(language) + "  " : DateUtil::GetDateFormat(language) + " ";
  return start.ToString(day + DateUtil::TimeFormat) + " 〜";
}

void ShowMaster(JobParts& jobParts, const TournamentGuildData& guild) {
  jobParts.Initialize(CharacterModelRepository::GetByCharacterMstId(guild.guildMasterCharacterMstId), false);
}

// --- A guild

void VozTournamentScheduleGuildParts::SetGuildInfo(const TournamentGuildData& guildInfo, const FlagDictionary& flagDict,
                                                   bool isShowResult, int winGuildDataId) {
  qualifierRankingText->SetText(
      VozTournamentScheduleConfig::GetQualifierRankScheduleText(guildInfo.vozQualifierRanking, guildInfo.originApply));
  ShowMaster(*jobParts, guildInfo);
  SetGuildButton(guildInfo.guildDataId);
  // With winner 7, guild 7 is marked as won and guild 9 as lost. A winner of 0 leaves the result
  // pictures and the rank as they are.
  if (winGuildDataId > 0 && isShowResult) ShowResult(guildInfo.guildDataId == winGuildDataId);
  guildNameText->SetText(WithoutEffect(guildInfo.guildName));
  VozTournament::ShowGuildFlag(*countryFlagImage, guildInfo.countryCode, flagDict);
}

void VozTournamentScheduleGuildParts::SetGuildButton(int guildDataId) {
  interactiveObjectButton->SetObjectId(guildDataId);
  guildNameButton->SetData(guildDataId);
}

void VozTournamentScheduleGuildParts::ShowResult(bool hasWon) {
  resultImage->GetObject().SetActive(true);
  result[0]->GetObject().SetActive(hasWon);
  result[1]->GetObject().SetActive(!hasWon);
  // The result replaces the rank.
  qualifierRankingText->GetObject().SetActive(false);
}

// --- A match

void VozTournamentScheduleDateCellView::SetScheduleDataInfo(const MatchList& data, const FlagDictionary& flagDict,
                                                            int classNo) {
  using enum MatchList::WatchStatus;
  dateText->SetText(StartLabel(data.ConvertMatchTime()));
  // The winner is passed as 0, so this cell shows no result in spite of the true before it.
  leftGuildView->SetGuildInfo(data.tournamentGuildDataA, flagDict, true, 0);
  rightGuildView->SetGuildInfo(data.tournamentGuildDataB, flagDict, true, 0);
  // Generic because the buttons differ in type: the realtime button's own SetButtonInfo must be
  // called, as it also sets the cover.
  const auto offer = [&](auto& button) {
    button->GetObject().SetActive(true);
    button->SetButtonInfo(data, classNo);
  };
  // Nothing is switched off here, so the cell relies on all three being hidden beforehand. A
  // disabled match still gets the realtime button.
  switch (data.GetWatchStatus()) {
    case Status_Disable:
    case Status_Realtime: return offer(realtimePlayBtn);
    case Status_Replay: return replayObj->GetObject().SetActive(true);
    case Status_Mvp: return offer(mvpBtn);
  }
}

}  // namespace Varek::View::VozTournamentSchedule
