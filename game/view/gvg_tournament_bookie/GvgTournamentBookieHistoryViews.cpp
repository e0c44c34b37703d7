/*
 * Fills two lists of the player's bets: the history during the tournament and the result with its
 * winner. Both show a text when there are no bets and otherwise add a BetHistory copy for each.
 * The history puts lost bets last and leaves wins unstamped; the result keeps the given order,
 * stamps wins and adds the winning guild and the totals.
 */
#include "game/view/gvg_tournament_bookie/GvgTournamentBookieHistoryViews.h"

#include <algorithm>

#include "game/asset_bundle/object/CommonImageLoader.h"
#include "game/config/gvg_tournament_bookie/GvgTournamentBookieConfig.h"
#include "game/global/ToStringExtand.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"
#include "game/view/voz_tournament/VozGuilds.h"

namespace Varek::View::GvgTournamentBookie {

using Bets = GvgTournamentBookieConfig;

// Makes a receiver for a loaded sprite. It holds its own reference to the image and checks both
// when called, so a failed load or a vanished image changes nothing.
static CommonImageLoader::Receiver ShowOn(const Ref<Image>& image) {
  return [image](const SpritePtr& sprite) {
    if (sprite && image) image->SetSprite(sprite);
  };
}

void TournamentBookieHistoryView::Initialize(const BookieHistoryRes& res, const FlagDictionary& flagDict) {
  const auto& bets = res.bookieDataList;
  bookieNotHistoryText->GetObject().SetActive(bets.empty());
  // For an empty list all_of is true, so canWin is false and no title appears over nothing. One
  // bet that isn't lost is enough to make it true.
  const bool canWin = !std::ranges::all_of(bets, &BookieData::isLose);
  if (canWin &&
      res.displayType == static_cast<int>(Config::GvgTournamentBookie::BookieHistoryDisplayType::AfterFirstRound))
    AddCopy(winGroupTitle, list->Content().Get());
  // Two passes put open bets before lost ones and keep the order within each: A lost, B open, C
  // lost becomes B, A, C. The title was added earlier and so comes before them.
  SetList(bets, false, flagDict);
  SetList(bets, true, flagDict);
}

void TournamentBookieHistoryView::SetList(const std::vector<BookieData>& bets, bool isLose,
                                          const FlagDictionary& flagDict) {
  for (const BookieData& bet : bets)
    if (bet.isLose == isLose) AddCopy(betHistory, list->Content().Get())->Initialize(bet, flagDict, false);
}

void BookieResultView::Initialize(const BookieResultRes& res, const FlagDictionary& flagDict) {
  ShowWinner(res.winnerGuildData, flagDict);
  winBookiePointText->SetText(ToStringExtand::ToStringWithComma(res.bookieResultInfo.winBookiePoint));
  totalGainRewardText->SetText(ToStringExtand::ToStringWithComma(res.bookieResultInfo.totalGainReward));
  // The icons for tickets and medals are looked up by their item ids, each with its own receiver.
  ShowItem(winBookiePointIcon, Bets::ticketMstId);
  ShowItem(totalGainRewardIcon, Bets::medalMstId);
  bookieNotHistoryText->GetObject().SetActive(res.bookieDataList.empty());
  for (const BookieData& bet : res.bookieDataList)
    AddCopy(betHistory, historyScrollView->Content().Get())->Initialize(bet, flagDict, true);
}

void BookieResultView::ShowWinner(const Net::Http::GvgTournament::BookieGuildData& winner,
                                  const FlagDictionary& flagDict) {
  // The name, like others chosen by players, goes through WithoutEffect before it is put into the
  // text with the group.
  VozTournament::ShowGuildFlag(*winnerGuildFlag, winner.guildCountryCode, flagDict);
  winnerGuildNameText->SetText(Bets::WinnerGuildName(WithoutEffect(winner.guildName), winner.groupStr()));
  winnerGuildPriorityText->SetText(Bets::PriorityText(winner.priority));
  // Gives the button the winner's id, so that it refers to this guild.
  interactiveObjectButton->SetObjectId(winner.guildDataId);
  // The guild is pictured by the character whose id stands in guildMasterImg.
  CommonImageLoader::GetCharacterImage(*this, CharacterMstModelRepository::GetByCharacterMstId(winner.guildMasterImg),
                                       ShowOn(winnerGuildImage));
}

void BookieResultView::ShowItem(const Ref<Image>& image, int itemMstId) {
  CommonImageLoader::GetItemImage(*this, ItemMstModelRepository::GetByItemMstId(itemMstId), ShowOn(image));
}

}  // namespace Varek::View::GvgTournamentBookie
