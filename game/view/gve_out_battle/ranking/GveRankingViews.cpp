/*
 * Fills the rows of the guild ranking and of its place rewards. ReloadTopListData gives the
 * scroller a callback that fills a row by its index, and ReloadSelfListData does the same and then
 * jumps to the player's own guild. ownGuildDataId has to be set before either call, since both
 * read it to find or to frame that guild.
 */
#include "game/view/gve_out_battle/ranking/GveRankingViews.h"

#include "framework/http/util/ServerTime.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/util/PlayerText.h"

namespace Varek::View::GveOutBattle {

void GveRankingList::SetView(const RankingList& guild, bool isOwn) {
  const auto grouped = [](int number) { return ToStringExtand::ToStringWithComma(number); };
  const int job = guild.currentCharacterMstId;
  // Without a job id there is no model to build, so the part is hidden. It is switched both ways,
  // so a row that is filled again with another guild comes out right.
  jobParts->GetObject().SetActive(job > 0);
  if (job > 0) jobParts->InitializeForList(CharacterModelFactory::CreateByData(guild.userId, job, 0), false);
  selfGuildFrame->GetObject().SetActive(isOwn);
  placeView->Show(guild.ranking);
  guildName->SetText(WithoutEffect(guild.guildName));
  guildRank->SetText(LocalizationManager::LocalizeScript("Lv.") + grouped(guild.guildLevel));
  guildMemberNum->SetText(grouped(guild.joinMember));
  guildMasterName->SetText(WithoutEffect(guild.guildMasterName));
  highestPointText->SetText(grouped(guild.highestPoint));
  updateTimeText->SetText(
      LocalizeUtils::WriteDay(ServerTime::GetConvertTimeFromJst(guild.highestPointTime), "MM/dd HH:mm"));
  detailButton->SetData(guild.battleResult);
}

void GveRankingScrollView::ReloadTopListData(std::vector<RankingList> list) {
  // Counted before the list is moved into the callback, which keeps the guilds from then on. The
  // callback copies the own id too, so a later change of ownGuildDataId shows only after the next
  // reload.
  const int count = static_cast<int>(list.size());
  scroller->Show<GveRankingList>(gveRankingListPrefab, count,
                                 [list = std::move(list), own = ownGuildDataId](GveRankingList& row, int index) {
                                   const RankingList& guild = list[static_cast<size_t>(index)];
                                   // The test for own > 0 keeps a player without a guild from
                                   // having a row framed.
                                   row.SetView(guild, own > 0 && guild.guildDataId == own);
                                 });
}

void GveRankingScrollView::ReloadSelfListData(std::vector<RankingList> list) {
  const auto own = std::ranges::find(list, ownGuildDataId, &RankingList::guildDataId);
  // Worked out while the list is still here, as the next line moves it away. An own guild that
  // isn't in the list counts as index 0, so no jump follows.
  const int index = own == list.end() ? 0 : static_cast<int>(own - list.begin());
  ReloadTopListData(std::move(list));
  // Index 3 jumps to row 2, the one before the own guild; indices 0 to 2 don't jump.
  if (index > selfGuildIndex) scroller->JumpTo(index - 1);
}

void GveRankingRewardList::SetListView(const RankingReward& reward) {
  itemNameValueText->SetText(reward.ranking);
  for (size_t i = 0; i < objectList.size(); i++) {
    const bool isUsed = i < reward.rewardList.size();
    // With 2 rewards, slots 0 and 1 are filled and slots 2 to 4 are hidden. The hiding also clears
    // away what an earlier, longer reward left in the row.
    objectList[i]->GetObject().SetActive(isUsed);
    if (!isUsed) continue;
    const auto& [type, id, count] = reward.rewardList[i];
    objectList[i]->SetData(type, id, count);
    objectList[i]->Instantiate(ObjectPartView::ObjectImageSize::M);
  }
}

}  // namespace Varek::View::GveOutBattle
