// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/SampleRankingParts.h"

#include "game/global/language/LocalizationManager.h"

namespace Varek::View::GuildRanking {

// Fills a guild's row and the pager with samples when they start, and flips the ranking's two
// pairs of buttons with each press.
static std::string Sample() { return LocalizationManager::LocalizeScript("ほげほげ"); }

void GuildRankingGuildParts::OnStart() {
  for (Text* const text : {guildRankValueText.Get(), guildNameValueText.Get(), guildPointValueText.Get(),
                           guildMasterButtonText.Get(), guildMemberCountValueText.Get()})
    text->SetText(Sample());
  SetGuildRankImage("ItemImage001");
  SetGuildMasterFavoriteKavriMemberImage("BaseCardImage");
}

void GuildRankingFooterParts::OnStart() { SetGuildRankingFooterPagerValueText("1/1"); }

// Shows what the flag says, then turns it round for the next call. With true, the upper level's
// enable button and the own guild's disable button become active and the other two inactive.
void GuildRankingMenuButtonParts::OnGuildRankingButton() {
  const bool isUpper = isGuildUpperLevelRanking;
  guildUpperLevelRankingEnableButton->SetActive(isUpper);
  guildMyselfRankingDisableButton->SetActive(isUpper);
  guildUpperLevelRankingDisableButton->SetActive(!isUpper);
  guildMyselfRankingEnableButton->SetActive(!isUpper);
  isGuildUpperLevelRanking = !isUpper;
}

}  // namespace Varek::View::GuildRanking
