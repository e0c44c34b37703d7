/*
 * Fills the champion tab with one button for each guild and keeps their looks in step with the
 * choice. A press asks the controller for a number and shows it on the guild. The choice itself
 * comes back through UpdateSelectView, which goes to all guilds in the list, so that the others
 * can be locked. Whether voting is possible at all is settled once in Initialize and kept by each
 * guild.
 */
#include "game/view/voz_tournament_bookie/VozTournamentBookieChampionView.h"

#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"
#include "game/view/common/button/ButtonAnimationTrigger.h"
#include "game/view/voz_tournament/VozGuilds.h"
#include "game/view/voz_tournament_bookie/VozTournamentBookieUtil.h"

namespace Varek::View::VozTournamentBookie {

using Bets = VozTournamentBookieConfig;

void BetChampionGuild::Initialize(const EntryGuildData& guildData, bool isButtonInteractable,
                                  const FlagDictionary& flags) {
  // These three must be set before Reset at the end, because UpdateSelectView compares the id and
  // SetButtonInteractable reads both flags.
  guildDataId = guildData.guildDataId;
  initButtonInteractable = isButtonInteractable;
  isLose = guildData.isLose;
  qualifierRankText->SetText(
      VozTournamentScheduleConfig::GetQualifierRankText(guildData.qualifierRank, guildData.originApply));
  guildNameText->SetText(WithoutEffect(guildData.guildName));
  betIconImage->SetActive(guildData.isVote);
  ShowCharacter(*this, guildIconImage, guildData.characterMstId);
  VozTournament::ShowGuildFlag(*guildFlagImage, guildData.guildCountryCode, flags);
  Reset();
}

void BetChampionGuild::UpdateSelectView(int selectGuildDataId) {
  // An id of 0 means no choice, so it must not match a guild whose own id is still 0. With guilds
  // 11 and 12 and a choice of 12, guild 11 is covered and locked, while 12 shows a 1 and can still
  // be pressed to take the choice back or not, as the controller decides.
  const bool isChosen = selectGuildDataId > 0 && selectGuildDataId == guildDataId;
  const bool isOtherChosen = selectGuildDataId > 0 && !isChosen;
  SetNoSelectImage(isOtherChosen);
  SetButtonInteractable(!isOtherChosen);
  SetBetNumber(isChosen ? 1 : -1);
}

void BetChampionGuild::SetButtonInteractable(bool value) {
  // A choice can only narrow what Initialize allowed: a guild that is out, or a poll that takes no
  // vote, stays locked even after the choice is cleared.
  const bool isOn = initButtonInteractable && !isLose && value;
  SetInteractable(isOn);
  if (const auto animation = GetComponent<Common::ButtonAnimationTrigger>()) animation->SetEnabled(isOn);
}

void BetChampionGuild::SetBetNumber(int number) {
  // Any number below 1 hides the mark, which is why UpdateSelectView passes -1 for a guild that is
  // not chosen.
  selectParts->GetObject().SetActive(number > 0);
  selectParts->betNumberText->SetText(std::to_string(number));
}

// --- The tab

void BetChampionPartsView::Initialize(const BookieData::BookieInfo* bookieInfo,
                                      const std::vector<EntryGuildData>& entryGuildDataArray,
                                      const FlagDictionary& flagDict) {
  const bool canVote = bookieInfo && bookieInfo->IsBookieStatus(BookieStatus::Open) && !bookieInfo->isVote;
  for (const EntryGuildData& guild : entryGuildDataArray) {
    betChampionGuildList.push_back(AddCopy(betChampionGuild, betGuildScrollRect->Content().Get()));
    betChampionGuildList.back()->Initialize(guild, canVote, flagDict);
  }
  SetTexts(bookieInfo ? *bookieInfo : BookieData::BookieInfo());
  // SetTexts has just written a period or an end text from blank data, so this has to come after
  // it.
  if (!bookieInfo) remainTimeText->SetText("");
}

void BetChampionPartsView::SetTexts(const BookieData::BookieInfo& bookieInfo) {
  const bool isOpen = bookieInfo.IsBookieStatus(BookieStatus::Open);
  const bool isSecondTime = bookieInfo.IsBookieType(BookieType::ChampionSecond);
  secondTimeText->GetObject().SetActive(isSecondTime);
  if (isSecondTime)
    remainTimeText->SetText(VozTournamentBookieUtil::DatesText(
        Bets::BetPeriodText, bookieInfo.ConvertPredictionStartDate2(), bookieInfo.ConvertPredictionEndDate2()));
  else
    remainTimeText->SetText(isOpen ? VozTournamentBookieUtil::DatesText(Bets::BetPeriodText,
                                                                        bookieInfo.ConvertPredictionStartDate1(),
                                                                        bookieInfo.ConvertPredictionEndDate1())
                                   : Bets::BetChampionEndText());
  // A vote already given goes before the date notice. A first poll that is closed gets no notice,
  // since remainTimeText already says that it has ended.
  const std::string notice = bookieInfo.isVote         ? Bets::VoteDoneText()
                             : isSecondTime && !isOpen ? Bets::DateInvalidText()
                                                       : "";
  notBetText->SetText(notice);
  notBetText->GetObject().SetActive(!notice.empty());
}

void BetChampionPartsView::UpdateSelectView(int selectGuildDataId) {
  for (const auto& guild : betChampionGuildList) guild->UpdateSelectView(selectGuildDataId);
}

void BetChampionPartsView::Show(bool isShown) {
  if (!isShown) {
    // Choice and scroll position are cleared only on hiding. Showing the tab leaves them alone, so
    // a position set before it is shown is kept.
    UpdateSelectView(0);
    SetScrollPositionY(Bets::DefaultGuildScrollPositionY);
  }
  GetObject().SetActive(isShown);
}

}  // namespace Varek::View::VozTournamentBookie
