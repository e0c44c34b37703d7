/*
 * Turns two kinds of server ranking answers into one row type, GvgRankedGuild, and shows those
 * rows in a scrolling list. A RankedGuilds overload converts the page, SetScrollView takes the
 * result, and SetView fills one list row per guild. List rows are kept and filled again, so
 * SetView has to overwrite or hide whatever the previous guild left in them. The flag is the one
 * part that arrives later, through a load.
 */
#include "game/view/gvg_event/ranking/GvgEventRankingList.h"

#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/guild/GuildModel.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgEvent {

static std::string Number(int value) { return ToStringExtand::ToStringWithComma(value); }

// --- What is shown

template <class Row>
static GvgRankedGuild RankedGuild(const Row& row, int ranking, int winPoint, int point) {
  return {.ranking = ranking,
          .guildDataId = row.guildDataId,
          .guildName = row.guildName,
          .guildLevel = row.guildLevel,
          .memberNum = row.memberNum,
          .guildMasterUserId = row.guildMasterUserId,
          .guildMasterName = row.guildMasterName,
          .guildMasterGvgCharacterMstId = row.guildMasterGvgCharacterMstId,
          .guildCountryCode = row.guildCountryCode,
          .winPoint = winPoint,
          .point = point};
}

// The flag picks which of the row's two places is shown; the points stay the same either way.
std::vector<GvgRankedGuild> RankedGuilds(const Net::Http::GvgEvent::GetGvgEventRankingRes& page,
                                         bool isRankingInBattleTerm) {
  std::vector<GvgRankedGuild> guilds;
  for (const auto& row : page.gvgEventRankingDataList)
    guilds.push_back(
        RankedGuild(row, isRankingInBattleTerm ? row.rankingInBattleTerm : row.ranking, row.winPoint, row.point));
  return guilds;
}

std::vector<GvgRankedGuild> RankedGuilds(const Net::Http::GvgTournament::RankingTopRes& page) {
  std::vector<GvgRankedGuild> guilds;
  // Tournament points travel in winPoint and event points in point, so the same two texts serve
  // both rankings.
  for (const auto& row : page.rankingList)
    guilds.push_back(RankedGuild(row, row.ranking, row.gvgTournamentPoint, row.gvgEventPoint));
  return guilds;
}

// --- A guild

void GvgEventRankingList::SetView(const GvgRankedGuild& guild, bool isOwnGuild) {
  constexpr TextKey level{50578}, members{52159};
  selfGuildFrame->SetActive(isOwnGuild);
  placeView->Show(guild.ranking);
  SetMaster(guild);
  guildName->SetText(WithoutEffect(guild.guildName));
  guildRank->SetText(level(Number(guild.guildLevel)));
  guildMemberNum->SetText(members(Number(guild.memberNum)));
  winPointText->SetText(Number(guild.winPoint));
  pointText->SetText(Number(guild.point));
  guildInfoButton->SetData(guild.guildDataId);
  // An id of 0 or below names no guild, so there is nothing for the button to open.
  guildInfoButton->GetObject().SetActive(guild.guildDataId > 0);
  SetGuildFlag(guild.guildCountryCode);
}

void GvgEventRankingList::SetMaster(const GvgRankedGuild& guild) {
  // Without a character id the job picture is switched off and not initialised, which keeps the
  // previous guild's master from staying visible in a reused row.
  const bool hasJob = guild.guildMasterGvgCharacterMstId > 0;
  guildMasterName->SetText(WithoutEffect(guild.guildMasterName));
  jobParts->GetObject().SetActive(hasJob);
  if (hasJob)
    jobParts->InitializeForList(
        CharacterModelFactory::CreateByData(guild.guildMasterUserId, guild.guildMasterGvgCharacterMstId, 0), false);
}

void GvgEventRankingList::SetGuildFlag(int countryCode) {
  // Hidden until the load answers, because the image may still hold another guild's flag. A load
  // that brings null leaves it hidden.
  guildFlag->GetObject().SetActive(false);
  flagLoad.Start(this, FlagAssetLoader::LoadFlagData(countryCode), [this](const SpritePtr& flag) {
    if (flag) guildFlag->SetSprite(flag);
    guildFlag->GetObject().SetActive(flag != nullptr);
  });
}

// --- The list

void GvgEventRankingScrollView::SetScrollView(const std::vector<GvgRankedGuild>& guilds, float anchoredPosition) {
  const int ownGuildDataId = GuildModelRepository::GetOwn()->GuildDataModel().GuildDataId();
  while (rows.size() < guilds.size()) rows.push_back(AddCopy(listParts, Content().Get()));
  // Surplus rows are switched off, not destroyed: after 50 guilds, a list of 20 leaves rows 20 to
  // 49 inactive until a longer list needs them.
  for (size_t i = 0; i < rows.size(); i++) {
    rows[i]->GetObject().SetActive(i < guilds.size());
    // Equality alone is not enough: a row with id 0 would count as the player's own if the own id
    // were 0 too.
    if (i < guilds.size())
      rows[i]->SetView(guilds[i], guilds[i].guildDataId > 0 && guilds[i].guildDataId == ownGuildDataId);
  }
  SetPos(anchoredPosition);
}

}  // namespace Varek::View::GvgEvent
