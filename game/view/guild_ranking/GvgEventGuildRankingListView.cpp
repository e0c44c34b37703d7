/*
 * Draws a place in a ranking, and a row of the league's ranking that uses it. RankingPlaceView
 * chooses between a picture and a ribbon with text. A row is filled in two steps: Initialize sets
 * the guild master and the detail button, and SetGuildRankingListView sets the place, names and
 * numbers.
 */
#include "game/view/guild_ranking/GvgEventGuildRankingListView.h"

#include "engine/data/Format.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/util/PlayerText.h"

namespace Varek::View::GuildRanking {

void RankingPlaceView::Show(int place) {
  // With 3 pictures, places 1 to 3 have one, while 4 gets the ribbon with text, and so does 0,
  // which reads as a dash.
  const bool hasPicture = place >= 1 && place <= std::ssize(rankingTextImageList);
  rankingRibbon001Image->GetObject().SetActive(hasPicture);
  rankingRibbon002Image->GetObject().SetActive(!hasPicture);
  guildRankingValueText->GetObject().SetActive(!hasPicture);
  // Counts from 1 like the place, so at most one picture is on. A place beyond the list turns them
  // all off.
  for (int number = 1; const auto& picture : rankingTextImageList) picture->GetObject().SetActive(number++ == place);
  guildRankingValueText->SetText(
      place < 1 ? "-"
                : Format(LocalizationManager::LocalizeScript("{0:#,0}位"), ToStringExtand::ToStringWithComma(place)));
}

void GvgEventGuildRankingListView::Initialize(const GuildGvgEventRankingGuildModel& guild) {
  jobParts->Initialize(guild.MasterCharacterModel(), false);
  jobParts->SetGuildMasterView();
  guildDetailButton->GetObject().SetActive(!guild.IsDissolution());
  guildDetailButton->SetData(guild.guildDataId);
}

void GvgEventGuildRankingListView::SetGuildRankingListView(bool isOwn, int guildrankingNum,
                                                           const std::string& guildNameValueString,
                                                           int guildLevelValueNum, int guildMemberNum,
                                                           const std::string& guildMasterNameValueString,
                                                           int64_t totalPointValueNum, int winPointValueNum) {
  selectFrameImage->GetObject().SetActive(isOwn);
  // Passed on unchanged, because this place already counts from 1, unlike the one in
  // GuildRankingList.
  placeView->Show(guildrankingNum);
  guildNameValueText->SetText(WithoutEffect(guildNameValueString));
  guildLevelValueText->SetText(LocalizationManager::LocalizeScript("Lv.") + std::to_string(guildLevelValueNum));
  guildMemberNumValueText->SetText(std::to_string(guildMemberNum) + LocalizationManager::LocalizeScript("人"));
  guildMasterNameValueText->SetText(WithoutEffect(guildMasterNameValueString));
  winPointValueText->SetText(ToStringExtand::ToStringWithComma(winPointValueNum));
  totalPointValueText->SetText(ToStringExtand::ToStringWithComma(totalPointValueNum));
}

}  // namespace Varek::View::GuildRanking
