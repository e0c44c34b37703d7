/*
 * Fills the top screen of the tournament betting from one server response. Initialize stores the
 * response, derives from it whether a winner is known, and then shows either the winner panel or
 * one row for each guild. The button state and the texts follow, both resting on Status, which
 * compares the server's clock with the betting period. Character and ticket pictures arrive
 * through callbacks, so the rest of the screen doesn't wait for them.
 */
#include "game/view/gvg_tournament_bookie/GvgTournamentBookieTopView.h"

#include <algorithm>

#include "framework/http/util/ServerTime.h"
#include "game/asset_bundle/object/CommonImageLoader.h"
#include "game/global/ToStringExtand.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"
#include "game/view/voz_tournament/VozGuilds.h"

namespace Varek::View::GvgTournamentBookie {

using VozTournament::ShowGuildFlag;

// Serves the guild rows and the winner panel alike. The picture may come late, so the callback
// holds its own reference to the image and changes nothing when either the icon or the image is
// null.
static void ShowMaster(Component& view, const Ref<Image>& image, const BookieGuildData& guild) {
  CommonImageLoader::GetCharacterImage(view, CharacterMstModelRepository::GetByCharacterMstId(guild.guildMasterImg),
                                       Guarded(&view, [image](const SpritePtr& icon) {
                                         if (icon && image) image->SetSprite(icon);
                                       }));
}

void EntryGuild::Initialize(const BookieGuildData& data, const FlagDictionary& flags) {
  GetObject().SetActive(true);
  ShowGuildFlag(*guildFlag, data.guildCountryCode, flags);
  rankText->SetText(GvgTournamentBookieConfig::PriorityText(ToStringExtand::ToStringWithComma(data.priority)));
  guildNameText->SetText(WithoutEffect(data.guildName));
  lostMask->GetObject().SetActive(data.isLose);
  lostIcon->SetActive(data.isLose);
  // A lost guild's row takes the mask's sprite as its background too. Nothing here puts the former
  // one back, so this relies on ShowGuilds making new copies each time.
  if (data.isLose) backgroundImage->SetSprite(lostMask->Sprite());
  interactiveObjectButton->SetObjectId(data.guildDataId);
  ShowMaster(*this, characterImage, data);
}

// --- How it stands

TopStatusDetail BookieTopView::Status() const {
  // The period comes in Japanese time, hence the conversion before each comparison. Both ends
  // belong to it: with a period from 10:00 to 18:00, 09:59 gives Before, while 10:00 and 18:00
  // sharp give Open, or After once a winner is known. Any later moment gives Close, winner or not.
  const auto& period = res.bookieStatusInfo.bookieOpeningPeriod;
  const DateTime now = ServerTime::Now();
  if (now < ServerTime::GetConvertTimeFromJst(period.from)) return TopStatusDetail::Before;
  if (now > ServerTime::GetConvertTimeFromJst(period.to)) return TopStatusDetail::Close;
  return isWinningDecision ? TopStatusDetail::After : TopStatusDetail::Open;
}

std::string BookieTopView::ReaminText() const {
  switch (Status()) {
    case TopStatusDetail::Before: return GvgTournamentBookieConfig::BookieBetStartText();
    case TopStatusDetail::Open:
      return GvgTournamentBookieConfig::BookiePeriodText(
          ServerTime::GetConvertTimeFromJst(res.bookieStatusInfo.bookieOpeningPeriod.to));
    // Both share the end text below, so a winner known before the period is over replaces the
    // period's text early.
    case TopStatusDetail::Close:
    case TopStatusDetail::After: break;
  }
  return GvgTournamentBookieConfig::BookieEventEndText();
}

void BookieTopView::Initialize(const BookieTopRes& value, const ItemMstModel& ticketItemMst,
                               const FlagDictionary& flagDict) {
  // Must come first: Status and the Show methods read the member, not the parameter.
  res = value;
  // An id of 0 stands for no winner yet.
  isWinningDecision = res.winnerGuildData.guildDataId != 0;
  periodEnding->GetObject().SetActive(isWinningDecision);
  periodBetting->GetObject().SetActive(!isWinningDecision);
  if (isWinningDecision)
    ShowWinner(flagDict);
  else
    ShowGuilds(flagDict);
  bookieButtonView->SetState(Status() == TopStatusDetail::Open, false);
  historyButton->SetLabel(GvgTournamentBookieConfig::GetButtonText(isWinningDecision));
  bookieHistoryButtonEffect->SetActive(res.isRewardExist);
  ShowTexts();
  CommonImageLoader::GetItemImage(*this, ticketItemMst, Guarded(this, [this](const SpritePtr& icon) {
    if (icon) bookieTicketIconImage->SetSprite(icon);
  }));
}

void BookieTopView::ShowWinner(const FlagDictionary& flags) {
  // The response's winner record serves here just for its id; name, flag, priority and picture
  // come from the guild list entry with that id.
  const auto winner =
      std::ranges::find(res.gvgTournamentGuildDataList, res.winnerGuildData.guildDataId, &BookieGuildData::guildDataId);
  if (winner == res.gvgTournamentGuildDataList.end()) return;
  periodEnding->topGuildNameText->SetText(WithoutEffect(winner->guildName));
  ShowGuildFlag(*periodEnding->topGuildFlag, winner->guildCountryCode, flags);
  periodEnding->qualifyingPositionText->SetText(GvgTournamentBookieConfig::PriorityText(winner->priority));
  periodEnding->interactiveObjectButton->SetObjectId(winner->guildDataId);
  ShowMaster(*this, periodEnding->characterImage, *winner);
  const auto odds = [](int times) { return Format(GvgTournamentBookieConfig::PerGainText, times); };
  periodEnding->firstOddsText->SetText(odds(res.winnerPerGain.earlyBonus1));
  periodEnding->secondOddsText->SetText(odds(res.winnerPerGain.earlyBonus2));
  periodEnding->thirdOddsText->SetText(odds(res.winnerPerGain.noBonus));
}

void BookieTopView::ShowGuilds(const FlagDictionary& flags) {
  // Rows of an earlier response go first, or its guilds would be listed beside the new ones.
  DestroyCopies(guilds);
  const auto& list = periodBetting->guildListScroll;
  for (const BookieGuildData& guild : res.gvgTournamentGuildDataList) {
    guilds.push_back(AddCopy(periodBetting->entryGuild, list->Content().Get()));
    guilds.back()->Initialize(guild, flags);
  }
  periodBetting->gearMoveView->Initialize(list);
}

void BookieTopView::ShowTexts() {
  const auto& stage = res.bookieStatusInfo;
  remainTimeText->SetText(ReaminText());
  bookieTicketNumText->SetText(
      GvgTournamentBookieConfig::TicketText(ToStringExtand::ToStringWithComma(res.ownedItemData.num)));
  bookieBonusText->GetObject().SetActive(GvgTournamentBookieConfig::IsBonus(stage.bookieStatus));
  bookieBonusText->SetText(GvgTournamentBookieConfig::BookieBonusText(
      stage.bookieStatusName, ServerTime::GetConvertTimeFromJst(stage.bookieStatusEndTime),
      ToStringExtand::ToStringWithComma(stage.bookieStatusBonusRate)));
}

}  // namespace Varek::View::GvgTournamentBookie
