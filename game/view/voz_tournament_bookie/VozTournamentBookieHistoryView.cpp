/*
 * Builds the list of past votes, with champion votes in the first tab and winner votes in the
 * second. Each vote becomes a BetHistory, which adds a line for each guild and then lines for its
 * numbers, both made from BetHistoryText. How much a vote reveals depends on its status: results,
 * hits and rewards wait for the end. All lines are made once in Initialize, and after that
 * changing tabs only switches the two lists on and off.
 */
#include "game/view/voz_tournament_bookie/VozTournamentBookieHistoryView.h"

#include "game/config/ViewDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"
#include "game/view/voz_tournament/VozGuilds.h"
#include "game/view/voz_tournament_bookie/VozTournamentBookieUtil.h"

namespace Varek::View::VozTournamentBookie {

using Bets = VozTournamentBookieConfig;

static Color GetRankTextColor(int rank) {
  // The limit itself still counts as good: rank 8 is red, rank 9 is brown.
  constexpr int worstOfTheBest = 8;
  return rank <= worstOfTheBest ? ViewDefine::labelRedColor : ViewDefine::labelDarkBrownColor;
}

// --- A line

void BetHistoryText::SetGuild(const std::string& name, int countryCode, const FlagDictionary& flags) {
  titleText->SetText(WithoutEffect(name));
  VozTournament::ShowGuildFlag(*guildFlagImage, countryCode, flags);
}

void BetHistoryText::InitBetChampion(const BookieHistoryRes::ChampionPredictionGuild& guild, HistoryStatus status,
                                     const FlagDictionary& flags) {
  SetGuild(guild.guildName, guild.guildCountryCode, flags);
  // Before the period starts there is no rank to show, so a fixed text stands in. Later the rank
  // is shown even while it can still change.
  detailText->SetText(status == HistoryStatus::Before ? Bets::HistoryBeforeText : Bets::GetRankText(guild.rank));
  detailText->SetColor(GetRankTextColor(guild.rank));
  rankText->SetText(Bets::TopRankText(guild.rank));
  // Only the first two places have a medal text, so for rank 3 the label is hidden, whatever was
  // written to it.
  rankText->GetObject().SetActive(guild.rank == 1 || guild.rank == 2);
}

void BetHistoryText::InitBetWinner(const BookieHistoryRes::WinnerPredictionGuild& guild, HistoryStatus status,
                                   const FlagDictionary& flags) {
  SetGuild(guild.guildName, guild.guildCountryCode, flags);
  // A hit or a miss is named only once the vote is at its end. In both earlier states the line
  // says the same as before the start.
  detailText->SetText(status != HistoryStatus::End ? Bets::HistoryBeforeText
                      : guild.isHit                ? Bets::HistoryWinText()
                                                   : Bets::HistoryLoseText());
  detailText->SetColor(guild.isHit ? ViewDefine::labelRedColor : ViewDefine::labelDarkBrownColor);
}

void BetHistoryText::InitNumber(const std::string& title, int number, const Color& color) {
  titleText->SetText(title);
  titleText->SetColor(color);
  detailText->SetText(ToStringExtand::ToStringWithComma(number));
  detailText->SetColor(color);
  // A number belongs to no guild, so the flag of the shared line type is switched off.
  guildFlagImage->GetObject().SetActive(false);
}

// --- A vote

void BetHistory::InitChampion(const BookieHistoryRes::ChampionPredictionHistory& data, const FlagDictionary& flagDict) {
  const auto status = static_cast<HistoryStatus>(data.status);
  for (const auto& guild : data.targetGuildList)
    AddCopy(guildText, contents->betTextContent.Get())->InitBetChampion(guild, status, flagDict);
  // The same ranks are listed in both cases. The title tells whether they are final or only the
  // standing so far.
  resultTitleText->SetText(status == HistoryStatus::End ? Bets::HistoryResultTitleFinalText()
                                                        : Bets::HistoryResultTitleNowRankText());
  InitNumbers(data);
}

void BetHistory::InitWinner(const BookieHistoryRes::WinnerPredictionHistory& data, const FlagDictionary& flagDict) {
  for (const auto& guild : data.predictionGuildList)
    AddCopy(guildText, contents->betTextContent.Get())
        ->InitBetWinner(guild, static_cast<HistoryStatus>(data.status), flagDict);
  resultTitleText->SetText(Bets::HistoryResultTitleWinLoseText());
  InitNumbers(data);
}

void BetHistory::InitNumbers(const BookieHistoryRes::PredictionHistory& data) {
  periodText->SetText(VozTournamentBookieUtil::DatesText(
      Bets::HistoryResultPeriodText, data.ConvertTargetPeriodStartDate(), data.ConvertTargetPeriodEndDate()));
  const auto add = [this](const TextKey& title, int number, const Color& color) {
    AddCopy(numberText, contents->numberTextContent.Get())->InitNumber(title(), number, color);
  };
  add(Bets::HistoryVotesTitle, data.votes, ViewDefine::labelDarkBrownColor);
  // The votes spent are known from the start, but hits and reward exist only at the end. A running
  // vote therefore has one number line and a finished one has three.
  if (data.status != static_cast<int>(HistoryStatus::End)) return;
  add(Bets::HistoryHitCountTitle, data.hitCount, ViewDefine::labelRedColor);
  add(Bets::HistoryRewardNumTitle, data.rewardNum, ViewDefine::labelRedColor);
}

// --- All of them

Routine BookieHistoryView::Initialize(BookieHistoryRes res, FlagDictionary flagDict) {
  const auto addTo = [this](const Ref<BetParts>& tab) { return AddCopy(betHistory, tab->scrollRect->Content().Get()); };
  // The order in the list is fixed here: place 0 is the champion, place 1 the winners. The tab
  // buttons get the same numbers, which they later report when pressed.
  const Ref<BetParts>&champion = betPartsArray[0], &winner = betPartsArray[1];
  champion->targetTabButton->Initialize(0, true, false);
  winner->targetTabButton->Initialize(1, false, false);
  // Must be stored before SetBetTarget runs, as that reads it to decide on the text for an empty
  // tab.
  champion->isHistoryEnable = !res.championPredictionHistory.empty();
  winner->isHistoryEnable = !res.winnerPredictionHistory.empty();
  for (const auto& vote : res.championPredictionHistory) addTo(champion)->InitChampion(vote, flagDict);
  for (const auto& vote : res.winnerPredictionHistory) addTo(winner)->InitWinner(vote, flagDict);
  // The new lines get a frame in the scene before SetBetTarget switches one of the lists off.
  co_await NextFrame();
  SetBetTarget(0);
}

void BookieHistoryView::SetBetTargetIndex(int index) {
  // Both tabs are set, because a pressed tab turns only itself on and leaves the other one as it
  // was.
  for (int i = 0; i < 2; i++) betPartsArray[static_cast<size_t>(i)]->targetTabButton->SetTabOn(i == index);
  SetBetTarget(index);
}

void BookieHistoryView::SetBetTarget(int index) {
  for (int i = 0; i < 2; i++) {
    const auto& tab = betPartsArray[static_cast<size_t>(i)];
    tab->scrollRect->GetObject().SetActive(i == index);
    // There is one text for both tabs, so only the tab being shown may decide on it. With champion
    // votes but no winner votes, it appears on index 1 and goes away on index 0.
    if (i == index) bookieNotHistoryText->GetObject().SetActive(!tab->isHistoryEnable);
  }
}

}  // namespace Varek::View::VozTournamentBookie
