/*
 * Fills one entry of a betting history: a heading with name, flag and stamps, then one line for
 * each stage in which tickets were staked. Initialize adds the lines as copies of a template and
 * sums them on the way, so that the total can use the same line type as the rest.
 */
#include "game/view/gvg_tournament_bookie/BetHistory.h"

#include "engine/core/Log.h"
#include "game/asset_bundle/object/CommonImageLoader.h"
#include "game/config/gvg_tournament_bookie/GvgTournamentBookieConfig.h"
#include "game/global/ToStringExtand.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"
#include "game/view/voz_tournament/VozGuilds.h"

namespace Varek::View::GvgTournamentBookie {

using Config::GvgTournamentBookie::TargetType;

void BetHistoryDetailText::SetText(const BookieData::BookieInfo& info) {
  const auto withComma = [](int number) { return ToStringExtand::ToStringWithComma(number); };
  bonusTypeNameText->SetText(info.earlyBonusTypeName);
  bookiePointText->SetText(withComma(info.bookiePoint));
  // A factor below 1 is shown as a dash, so 0 gives \"-\" and 1200 gives \"×1,200\".
  perGainText->SetText(info.perGain < 1 ? "-" : "×" + withComma(info.perGain));
  gainRewardText->SetText(withComma(info.gainReward));
  CommonImageLoader::GetItemImage(*this, ItemMstModelRepository::GetByItemMstId(GvgTournamentBookieConfig::medalMstId),
                                  [this](const SpritePtr& medal) {
                                    // The image comes through a callback; if there is none, the
                                    // icon keeps the sprite it has.
                                    if (medal) gainRewardIcon->SetSprite(medal);
                                  });
}

void BetHistory::Initialize(const BookieData& data, const FlagDictionary& flags, bool isShowBadge) {
  ShowName(data, flags);
  // A win is stamped only when the caller asks for it, while a lost bet carries its stamp in
  // either case.
  heading->betWinStampImage->SetActive(isShowBadge && !data.isLose);
  heading->betLoseStampImage->SetActive(data.isLose);
  BookieData::BookieInfo total{.earlyBonusTypeName = GvgTournamentBookieConfig::TotalText()};
  // Only points and rewards are added up. Lines of 10 points for 30 medals and 5 for 10 give a
  // total of 15 and 40; a single line gets no total, as it would repeat itself.
  for (const auto& info : data.bookieInfoList) {
    AddCopy(betHistoryDetailText)->SetText(info);
    total.bookiePoint += info.bookiePoint;
    total.gainReward += info.gainReward;
  }
  if (data.bookieInfoList.size() > 1) AddCopy(betHistoryDetailText)->SetText(total);
}

void BetHistory::ShowName(const BookieData& data, const FlagDictionary& flags) {
  const bool isGuild = data.targetType == static_cast<int>(TargetType::Guild);
  // An unknown type is logged and then treated like a group: its name is shown without a flag.
  if (!isGuild && data.targetType != static_cast<int>(TargetType::Group))
    Log::Error("Error TargetType : {}", data.targetType);
  heading->betGroupNameText->GetObject().SetActive(!isGuild);
  heading->betGuildNameText->GetObject().SetActive(isGuild);
  heading->betFlag->GetObject().SetActive(isGuild);
  (isGuild ? heading->betGuildNameText : heading->betGroupNameText)->SetText(WithoutEffect(data.name));
  if (isGuild) VozTournament::ShowGuildFlag(*heading->betFlag, data.countryCode, flags);
}

}  // namespace Varek::View::GvgTournamentBookie
