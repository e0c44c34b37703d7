/*
 * Fills the tab on which match winners are chosen and keeps its texts in step with the betting
 * period. For each match of the response a template is copied and numbered from 0. A guild button
 * hands that number to the event handler, and SelectGuild uses it to let just the match with the
 * same number react. A match shows its guilds or a message in their place, not both. Hiding the
 * tab drops the choices and the scroll position.
 */
#include "game/view/voz_tournament_bookie/VozTournamentBookieWinnerView.h"

#include <algorithm>

#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"
#include "game/view/voz_tournament/VozGuilds.h"
#include "game/view/voz_tournament_bookie/VozTournamentBookieUtil.h"

namespace Varek::View::VozTournamentBookie {

using Bets = VozTournamentBookieConfig;

void BetWinnerGuildButton::Init(int battle, int side, const std::string& guildName, int id) {
  battleDataIndex = battle;
  guildIndex = side;
  guildDataId = id;
  SetLabel(guildName);
  Select(false);
}

void BetWinnerGuildButton::Select(bool value) {
  // Execute reads this flag, so a chosen button ignores further taps until it is deselected.
  isSelect = value;
  commonButtonView->SetStateButtonParam(!value, false);
}

// --- A match

void BetWinnerGuild::GuildParts::Initialize(int battleDataIndex, int side, const EntryGuildData& guild,
                                            const FlagDictionary& flags) {
  ShowCharacter(*this, guildIconImage, guild.characterMstId);
  VozTournament::ShowGuildFlag(*guildFlag, guild.guildCountryCode, flags);
  qualifierRankText->SetText(VozTournamentScheduleConfig::GetQualifierRankText(guild.qualifierRank, guild.originApply));
  betGuildButton->Init(battleDataIndex, side, WithoutEffect(guild.guildName), guild.guildDataId);
  guildIconButton->SetObjectId(guild.guildDataId);
}

void BetWinnerGuild::Initialize(int index, const EntryGuildData* dataA, const EntryGuildData* dataB,
                                int voteGuildDataId, bool isDateValid, const FlagDictionary& flags) {
  battleDataIndex = index;
  // A closed period gives a message only where no vote was cast. With a vote for guild 12, the
  // loop below names guild 12 whether the period is open or not.
  std::string message = voteGuildDataId == 0 && !isDateValid ? Bets::WinnerBetDateInvalidText() : "";
  const EntryGuildData* sides[] = {dataA, dataB};
  for (int side = 0; side < 2; side++) {
    const EntryGuildData* guild = sides[side];
    // The side's old content stays untouched here; the last line of this method hides it.
    if (!guild) continue;
    guildPartsArray[static_cast<size_t>(side)]->Initialize(index, side, *guild, flags);
    if (voteGuildDataId != 0 && voteGuildDataId == guild->guildDataId)
      message = Bets::WinnerBetDoneText(WithoutEffect(guild->guildName));
  }
  notBetText->SetText(message);
  notBetText->GetObject().SetActive(!message.empty());
  descriptionText->GetObject().SetActive(message.empty());
  // A side appears only if there is no message and its guild was found.
  for (size_t side = 0; side < 2; side++) guildPartsArray[side]->GetObject().SetActive(message.empty() && sides[side]);
}

void BetWinnerGuild::SelectGuild(int index, int guildIndex) {
  // The tab passes a choice on to all matches, so those with another number must keep theirs.
  if (index != battleDataIndex) return;
  // Choosing side 1 deselects side 0 in the same pass. An index of -1 equals neither side and
  // deselects both.
  for (int side = 0; side < 2; side++)
    guildPartsArray[static_cast<size_t>(side)]->betGuildButton->Select(side == guildIndex);
}

void BetWinnerGuild::ResetGuild() { SelectGuild(battleDataIndex, -1); }

// --- The tab

void BetWinnerPartsView::Initialize(const BookieInfoRes& res, const FlagDictionary& flagDict) {
  // The result points into the response's list and is used only during this call. A guild id that
  // isn't listed gives null, which leaves that side empty.
  const auto find = [&](int guildDataId) -> const EntryGuildData* {
    const auto found = std::ranges::find(res.entryGuildDataList, guildDataId, &EntryGuildData::guildDataId);
    return found == res.entryGuildDataList.end() ? nullptr : &*found;
  };
  const auto* found = res.bookieData.Find(BetTarget::Winner);
  const BookieData::BookieInfo info = found ? *found : BookieData::BookieInfo();
  for (const BookieBattleData& battle : res.bookieBattleDataList) {
    // Taken before the copy is added, so the number equals the match's position in the list.
    const int index = static_cast<int>(betWinnerGuildList.size());
    betWinnerGuildList.push_back(AddCopy(betWinnerGuild, betGuildScrollRect->Content().Get()));
    betWinnerGuildList.back()->Initialize(index, find(battle.guildDataIdA), find(battle.guildDataIdB),
                                          battle.voteGuildDataId, info.IsBookieStatus(BookieStatus::Open), flagDict);
  }
  targetPeriodText->SetText(VozTournamentBookieUtil::DatesText(
      Bets::WinnerTargetPeriodText, ServerTime::GetConvertTimeFromJst(res.bookieTargetBattleDate)));
  // Must follow the loop, since an empty list means that the matches are still awaited.
  SetTexts(info, !betWinnerGuildList.empty());
  // Without an entry for the winner bet, SetTexts has worked on a default one, so what it wrote
  // about the period is cleared again.
  if (!found) remainTimeText->SetText("");
}

void BetWinnerPartsView::SetTexts(const BookieData::BookieInfo& info, bool hasMatches) {
  const bool isOpen = info.IsBookieStatus(BookieStatus::Open);
  // Without matches a closed period counts as waiting, even when no further period is planned.
  const bool isOverForGood = !isOpen && !info.HasNextPeriod() && hasMatches;
  if (isOverForGood)
    remainTimeText->SetText(Bets::WinnerBetAllEndText());
  else if (!isOpen && info.HasNextPeriod())
    remainTimeText->SetText(
        Bets::NextBetPeriodText(info.ConvertPredictionStartDate2(), info.ConvertPredictionEndDate2()));
  else
    remainTimeText->SetText(VozTournamentBookieUtil::DatesText(Bets::BetPeriodText, info.ConvertPredictionStartDate1(),
                                                               info.ConvertPredictionEndDate1()));
  // A closed period outranks a vote already cast: a player who has voted reads the vote notice
  // only while betting is open.
  const std::string notice = !isOpen ? Bets::DateInvalidText() : info.isVote ? Bets::VoteDoneText() : "";
  notBetText->SetText(notice);
  notBetText->GetObject().SetActive(!notice.empty());
  noBattleText->SetText(isOverForGood ? Bets::WinnerBetDateInvalidText() : Bets::WinnerBetWaitingText());
  // The text above is set in either case, but seen only when betting has ended for good or there
  // are no matches.
  noBattleText->GetObject().SetActive(isOverForGood || !hasMatches);
}

void BetWinnerPartsView::SelectGuild(int battleDataIndex, int guildIndex) {
  for (const auto& match : betWinnerGuildList) match->SelectGuild(battleDataIndex, guildIndex);
}

void BetWinnerPartsView::Show(bool isShown) {
  if (!isShown) {
    for (const auto& match : betWinnerGuildList) match->ResetGuild();
    SetScrollPositionY(Bets::DefaultGuildScrollPositionY);
  }
  GetObject().SetActive(isShown);
}

}  // namespace Varek::View::VozTournamentBookie
