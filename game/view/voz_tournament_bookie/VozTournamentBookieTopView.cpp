/*
 * Shows the state of the polls on their top page: the guilds, the periods for voting, the player's
 * ballots and the buttons to vote or look back. Initialize takes everything from one response and
 * hands it to smaller setters. The event status decides what the guilds show and whether a vote
 * can be cast, while the class number alone decides the titles of the board. Images come through
 * receivers, and the scroll position is set a frame later than the rest.
 */
#include "game/view/voz_tournament_bookie/VozTournamentBookieTopView.h"

#include "game/asset_bundle/object/CommonImageLoader.h"
#include "game/global/ToStringExtand.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"
#include "game/view/voz_tournament/VozGuilds.h"
#include "game/view/voz_tournament_bookie/VozTournamentBookieUtil.h"

namespace Varek::View::VozTournamentBookie {

using Bets = VozTournamentBookieConfig;
using Config::VozTournamentBookie::TournamentGameType;

static CommonImageLoader::Receiver ShowOn(const Ref<Image>& image) {
  // The Ref is copied into the receiver, because the caller's reference may be gone by the time it
  // is called. Without a sprite the image keeps what it had.
  return [image](const SpritePtr& sprite) {
    if (sprite && image) image->SetSprite(sprite);
  };
}

void ShowCharacter(Component& view, const Ref<Image>& image, int characterMstId) {
  CommonImageLoader::GetCharacterImage(view, CharacterMstModelRepository::GetByCharacterMstId(characterMstId),
                                       ShowOn(image));
}

void EntryGuild::Initialize(const EntryGuildData& data, EventStatus eventStatus, const FlagDictionary& flags) {
  VozTournament::ShowGuildFlag(*guildFlag, data.guildCountryCode, flags);
  guildNameText->SetText(WithoutEffect(data.guildName));
  interactiveObjectButton->SetObjectId(data.guildDataId);
  ShowCharacter(*this, characterImage, data.characterMstId);
  // Once the event is closed, the final rank replaces the way the guild qualified, and medals
  // become possible.
  const bool isOver = eventStatus == EventStatus::Close;
  rankText->SetText(isOver ? Bets::GetRankText(data.rank)
                           : VozTournamentScheduleConfig::GetQualifierRankText(data.qualifierRank, data.originApply));
  // Place i in the array belongs to rank i + 1. A guild of rank 2 in a closed event shows only the
  // second medal, and one of rank 3 shows none.
  const Ref<Text> medals[] = {topRankText1, topRankText2};
  for (int i = 0; i < 2; i++) {
    medals[i]->SetText(Bets::TopRankText(i + 1));
    medals[i]->GetObject().SetActive(isOver && data.rank == i + 1);
  }
  loseMaskImage->SetActive(data.isLose);
}

// --- The board

void BookieTopView::Initialize(const BookieTopRes& res, const ItemMstModel& bookieItemMst, float guildScrollPositionX,
                               const FlagDictionary& flagDict) {
  const auto status = static_cast<EventStatus>(res.bookieData.eventStatus);
  for (const EntryGuildData& guild : res.entryGuildDataList)
    AddCopy(entryGuild, guildListScroll->Content().Get())->Initialize(guild, status, flagDict);
  // Voting can be entered only while the event is open. The history button below is not tied to
  // the status.
  bookieButton->SetState(status == EventStatus::Open, false);
  SetBoardTitle(res.classNo);
  SetRemainText(status, res.bookieData);
  SetBookieItem(res.bookieItemData, bookieItemMst);
  // A waiting reward changes both the label and the effect, so the two always agree.
  bookieHistoryButton->SetLabel(res.isReward ? Bets::BookieHistoryButtonResultText() : Bets::BookieHistoryButtonText());
  bookieHistoryButtonEffect->SetActive(res.isReward);
  gearMoveView->Initialize(guildListScroll);
  // Started last, when the guilds have been added, since a normalized position depends on how long
  // the content is.
  StartTask(MoveList(guildScrollPositionX));
}

// The guilds have their places by then.
Routine BookieTopView::MoveList(float guildScrollPositionX) {
  co_await NextFrame();
  guildListScroll->SetNormalizedPosition({guildScrollPositionX, 1});
}

void BookieTopView::SetBoardTitle(int tournamentGameType) {
  const auto& titles = Bets::BookieTopBoardTitleKeys;
  const bool isEnd = tournamentGameType == static_cast<int>(TournamentGameType::End);
  // Guards the lookup below: a negative number or one past the last title gives an empty title
  // instead of a read outside the list.
  const bool isKnown = tournamentGameType >= 0 && tournamentGameType < std::ssize(titles);
  // The end has a label of its own. The title goes to the one that is about to be shown, and the
  // other is hidden.
  const Ref<Text>& title = isEnd ? boardResultTitleText : boardTitleText;
  title->SetText(isKnown ? titles[static_cast<size_t>(tournamentGameType)]() : "");
  boardTitleText->GetObject().SetActive(!isEnd);
  boardResultTitleText->GetObject().SetActive(isEnd);
  boardGuildTitleText->SetText(isEnd ? Bets::BookieTopBoardGuildTitleFinish() : Bets::BookieTopBoardGuildTitleTop16());
}

void BookieTopView::SetRemainText(EventStatus eventStatus, const BookieData& data) {
  const bool isOpen = eventStatus == EventStatus::Open;
  // The periods and the notice exclude each other. The texts are filled in below in either case,
  // even when their labels are hidden.
  for (const Ref<Text>& text : {Ref<Text>(remainTitleText), Ref<Text>(remainTimeText), Ref<Text>(remainTimeText2)})
    text->GetObject().SetActive(isOpen);
  notOpenText->GetObject().SetActive(!isOpen);
  notOpenText->SetText(eventStatus == EventStatus::Before ? Bets::BookieBetStartText() : Bets::BookieEventEndText());
  // Either poll can be absent from the data. Its line is then emptied, so no text from the prefab
  // is left standing.
  const auto* champion = data.Find(BetTarget::Champion);
  remainTimeText->SetText(champion ? VozTournamentBookieUtil::DatesText(Bets::BookieChampionPeriodText,
                                                                        champion->ConvertPredictionStartDate1(),
                                                                        champion->ConvertPredictionEndDate1())
                                   : "");
  if (const auto* winner = data.Find(BetTarget::Winner))
    SetGamePeriodText(*winner);
  else
    remainTimeText2->SetText("");
}

void BookieTopView::SetGamePeriodText(const BookieData::BookieInfo& winner) {
  // Until the poll has ended, its first period is shown. After that the second period takes its
  // place if there is one, and otherwise a text says that the games are over.
  if (!winner.IsBookieStatus(BookieStatus::End))
    remainTimeText2->SetText(VozTournamentBookieUtil::DatesText(
        Bets::BookieGamePeriodText, winner.ConvertPredictionStartDate1(), winner.ConvertPredictionEndDate1()));
  else if (winner.HasNextPeriod())
    remainTimeText2->SetText(
        Bets::BookieGamePeriodText(winner.ConvertPredictionStartDate2(), winner.ConvertPredictionEndDate2()));
  else
    remainTimeText2->SetText(Bets::BookieGamePeriodEndText());
}

void BookieTopView::SetBookieItem(const BookieItemData& item, const ItemMstModel& bookieItemMst) {
  // The receiver leaves the icon alone if no sprite comes, while the number beside it is written
  // at once.
  CommonImageLoader::GetItemImage(*this, bookieItemMst, ShowOn(bookieItemIconImage), true);
  bookieItemNumText->SetText(
      Bets::BookieItemText(bookieItemMst.OrBlank().name, ToStringExtand::ToStringWithComma(item.itemNum)));
}

}  // namespace Varek::View::VozTournamentBookie
