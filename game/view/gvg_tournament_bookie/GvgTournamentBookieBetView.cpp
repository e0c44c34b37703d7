/*
 * Builds the list of targets that can be bet on, with the player's tickets and the current bonus
 * above it. Initialize copies a template for each guild, and for each group while a bonus runs;
 * every copy then shows its odds and state through ShowTarget. The type and id kept there are what
 * a tap later reports to the event handler.
 */
#include "game/view/gvg_tournament_bookie/GvgTournamentBookieBetView.h"

#include "framework/http/util/ServerTime.h"
#include "game/global/ToStringExtand.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"
#include "game/view/common/button/ButtonAnimationTrigger.h"
#include "game/view/voz_tournament/VozGuilds.h"

namespace Varek::View::GvgTournamentBookie {

using Bets = GvgTournamentBookieConfig;

void BetTarget::ShowTarget(const BookieCalcDataRes::BookieCalcData& data) {
  GetObject().SetActive(true);
  // Execute sends these two, so they must be set before the button can be tapped.
  targetType = data.targetType;
  targetId = data.targetId;
  perGainText->SetText(Format(Bets::PerGainText, ToStringExtand::ToStringWithComma(data.perGain)));
  loseMaskImage->SetActive(data.isLose);
  loseIconImage->SetActive(data.isLose);
  // Being out takes precedence: a target that has lost shows the mask and icon for that, even if
  // the player has bet on it.
  betIconImage->SetActive(!data.isLose && data.isBet);
  SetInteractable(!data.isLose);
  // The animation is optional; where there is one, it is switched off along with the button, so
  // that a target that is out doesn't react to touch.
  if (const auto animation = GetComponent<Common::ButtonAnimationTrigger>()) animation->SetEnabled(!data.isLose);
}

void BetGroup::Initialize(const BookieCalcDataRes::BookieCalcData& data) {
  ShowTarget(data);
  groupNameText->SetText(data.name);
}

void BetGuild::Initialize(const BookieCalcDataRes::BookieCalcData& data, const FlagDictionary& flags) {
  ShowTarget(data);
  rankText->SetText(Bets::PriorityText(ToStringExtand::ToStringWithComma(data.priority)));
  guildNameText->SetText(WithoutEffect(data.name));
  VozTournament::ShowGuildFlag(*guildFlag, data.countryCode, flags);
}

void BookieBetView::Initialize(const BookieCalcDataRes& res, const SpritePtr& useItemSprite,
                               const FlagDictionary& flagDict) {
  const auto& stage = res.bookieStatusInfo;
  const bool isBonus = Bets::IsBonus(stage.bookieStatus);
  ticketCountText->SetText(Bets::TicketText(ToStringExtand::ToStringWithComma(res.ownedItemData.num)));
  // Without a sprite the icon stays as it was.
  if (useItemSprite) bookieTicketIcon->SetSprite(useItemSprite);
  bookieBonusText->GetObject().SetActive(isBonus);
  bookieBonusText->SetText(Bets::BookieBonusText(stage.bookieStatusName,
                                                 ServerTime::GetConvertTimeFromJst(stage.bookieStatusEndTime),
                                                 ToStringExtand::ToStringWithComma(stage.bookieStatusBonusRate)));

  Ref<BookieGroup> groups;
  // The container for groups is added before the loop, ahead of any guild. Without a bonus it
  // stays null.
  if (isBonus) groups = AddCopy(bookieGroup, list->Content().Get());
  for (const auto& target : res.bookieCalcDataList) {
    // Guilds go directly into the list, groups into their container. When that is null, groups are
    // skipped, as are targets of any other type.
    if (target.targetType == static_cast<int>(TargetType::Guild))
      AddCopy(betGuild, list->Content().Get())->Initialize(target, flagDict);
    else if (groups && target.targetType == static_cast<int>(TargetType::Group))
      AddCopy(groups->betGroup)->Initialize(target);
  }
}

}  // namespace Varek::View::GvgTournamentBookie
