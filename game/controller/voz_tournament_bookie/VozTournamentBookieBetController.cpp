/*
 * Lets the player vote with an item, either for the champion (tab 0) or for a winner in each match
 * of the round (tab 1). Fill loads the betting data and rates and opens the tab from the initial
 * data. Clicks change the chosen ids, and the bet button is enabled only while the choice is
 * complete. The button opens a popup, its OK sends the vote through Vote, and success or refusal
 * both end in a message and a reload.
 */
#include <algorithm>

#include "engine/core/scene/SceneManager.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/controller/common/screen/ScreenActions.h"
#include "game/controller/voz_tournament_bookie/VozTournamentBookieScreen.h"
#include "game/net/voz_tournament_bookie/VozTournamentBookieApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/voz_tournament_bookie/VozTournamentBookieBetView.h"

namespace Varek::Controller::VozTournamentBookie {

using namespace View::VozTournamentBookie;
using Bets = VozTournamentBookieConfig;

// Where the player votes: for a champion, or for the winners of all matches of the round. What was chosen is forgotten
// with the tab, and with the screen.
class VozTournamentBookieBetController : public VozTournamentBookieScreen,
                                         public IVozTournamentBetTargetTabButtonEventHandler,
                                         public IVozTournamentBookieBetEventHandler,
                                         public IVozTournamentBookieWinningRateButtonEventHandler {
 public:
  using InitialData = VozTournament::VozTournamentBookieBetInitialData;
  // Built anew by CurrentBetTargetInfo on each use. bookieInfo comes from bookieInfoRes, so don't
  // keep it beyond a change of that answer.
  struct BetTargetInfo {
    const BookieData::BookieInfo* bookieInfo{};  // none when the server doesn't speak of it
    int betMax{};                                // so many guilds make a vote
    int classNo{};
  };

  void Initialize(const BaseInitialData& data) override {
    if (const auto* initial = data.As<InitialData>()) initialData = *initial;
  }
  void OnClickBetTargetTabButton(int index) override {
    // Must come first, because CurrentBetTargetInfo reads the index set here.
    SetBetTargetIndex(index);
    const BetTargetInfo target = CurrentBetTargetInfo();
    bookieBetView->OnClickBetTargetTabButton(index, target.bookieInfo, target.betMax);
  }
  int OnClickBetChampionGuild(int targetId) override;
  bool OnClickBetWinnerGuildButton(int battleDataIndex, int guildIndex, int targetId) override;
  void OnClickBetButton() override;
  void OnClickBetPopupOkButton(int voteNum) override { StartTask(Vote(voteNum)); }
  void OnClickWinningRateButton() override { ShowWinningRates(bookieInfoRes.bookieData, bookieRateRes); }

 private:
  RoutineOf<bool> Fill() override;
  BaseInitialData PlaceOfReader() const override {
    // Only the open tab's scroll position is kept, along with the tab itself.
    return InitialData{bookieInfoRes.bookieData.eventId, betTargetIndex,
                       betTargetIndex == 0 ? bookieBetView->ChampionPartsScrollPositionY()
                                           : bookieBetView->WinnerPartsScrollPositionY()};
  }
  void SetBetTargetIndex(int index);
  BetTargetInfo CurrentBetTargetInfo() const;
  std::vector<int> TargetGuildIdArray() const;
  bool IsBetTargetMax() const;
  bool HasBookieItem();
  SetBookieReq RequestFor(int voteNum) const;
  Routine Vote(int voteNum);
  void TellAndReload(const std::string& message);
  void ReloadScene() {
    // Keeps the event and the tab but leaves out the scroll position, which falls back to the
    // default of InitialData.
    DoNotAddQueueDataTransitionSceneStart(SceneType::VozTournamentBookieBet,
                                          InitialData{bookieInfoRes.bookieData.eventId, betTargetIndex});
  }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(BookieBetView, bookieBetView);
  WIRED(WinningRateButton, winningRateButton);
  WIRED(VozTournamentButton, vozTournamentButton);

  InitialData initialData;
  BookieInfoRes bookieInfoRes;
  BookieRateRes bookieRateRes;
  std::string bookieItemName;
  SpritePtr bookieItemSprite;
  int betTargetIndex = 0;
  int betTargetChampionId = 0;          // 0: none
  std::vector<int> betTargetWinnerIds;  // for each match; 0: none
};
SCENE("VozTournamentBookieBet", VozTournamentBookieBetController);

RoutineOf<bool> VozTournamentBookieBetController::Fill() {
  const auto info = co_await VozTournamentBookieApi::GetBookieInfo({initialData.eventId}, {}, LeaveAfterError());
  if (!info) co_return false;
  bookieInfoRes = *info;
  const auto rates = co_await VozTournamentBookieApi::GetBookieRate({initialData.eventId}, {}, LeaveAfterError());
  if (!rates) co_return false;
  bookieRateRes = *rates;
  const auto item = ItemMstModelRepository::GetByItemMstId(bookieInfoRes.bookieItemData.itemMstId);
  bookieItemName = item.OrBlank().name;
  // An unknown item leaves a blank name and no sprite, and the screen still opens.
  if (item) bookieItemSprite = co_await ItemAssetLoader::LoadItemSprite(item, true);
  // Any index but 0 opens the winners' tab: 5 becomes 1. This has to follow the loading of
  // bookieInfoRes, whose number of matches sizes the list of winners.
  SetBetTargetIndex(initialData.betTargetIndex == 0 ? 0 : 1);
  const float top = Bets::DefaultGuildScrollPositionY, last = initialData.guildScrollPositionY;
  const bool isChampion = betTargetIndex == 0;
  // The saved scroll position goes only to the tab that is opened, the other starts at the
  // default. With 300 saved for the winners, the pair is {top, 300}.
  co_await bookieBetView->Initialize(bookieInfoRes, bookieItemName, bookieItemSprite, betTargetIndex,
                                     CurrentBetTargetInfo().betMax, {isChampion ? last : top, isChampion ? top : last},
                                     co_await GetFlagDictionary());
  co_return true;
}

// --- Choosing

void VozTournamentBookieBetController::SetBetTargetIndex(int index) {
  betTargetIndex = index;
  betTargetChampionId = 0;
  // One slot for each match, all empty. The button goes off as well, because no choice is left
  // that could be sent.
  betTargetWinnerIds.assign(bookieInfoRes.bookieBattleDataList.size(), 0);
  bookieBetView->SetBetButtonInteractable(false);
}

VozTournamentBookieBetController::BetTargetInfo VozTournamentBookieBetController::CurrentBetTargetInfo() const {
  const auto& matches = bookieInfoRes.bookieBattleDataList;
  // The champion's tab leaves classNo at 0; the winners' tab takes the class of the first match
  // for all of them.
  if (betTargetIndex == 0) return {bookieInfoRes.bookieData.Find(BetTarget::Champion), Bets::DefaultChampionBetMax};
  return {bookieInfoRes.bookieData.Find(BetTarget::Winner), static_cast<int>(matches.size()),
          matches.empty() ? 0 : matches.front().classNo};
}

std::vector<int> VozTournamentBookieBetController::TargetGuildIdArray() const {
  std::vector<int> ids = betTargetIndex == 0 ? std::vector{betTargetChampionId} : betTargetWinnerIds;
  // Empty slots are dropped, so a position in the result matches a position in the list of matches
  // only when each match has its winner.
  std::erase(ids, 0);
  return ids;
}

bool VozTournamentBookieBetController::IsBetTargetMax() const {
  const int chosen = static_cast<int>(TargetGuildIdArray().size());
  // With four matches, {11, 0, 13, 14} gives 3 of 4 and isn't complete. The test for more than 0
  // is for a round without matches, where 0 of 0 would otherwise count as a full choice.
  return chosen > 0 && chosen == CurrentBetTargetInfo().betMax;
}

bool VozTournamentBookieBetController::HasBookieItem() {
  if (bookieInfoRes.bookieItemData.itemNum > 0) return true;
  // The check tells the player itself, so callers only have to stop.
  OnShowPopup(CommonOKPopupName,
              GeneralPopupView::InitData{.description = Bets::NoBookieItemText(), .isAndroidBackEnable = true});
  return false;
}

int VozTournamentBookieBetController::OnClickBetChampionGuild(int targetId) {
  constexpr int chosen = 1, notChosen = -1;
  if (!HasBookieItem()) return notChosen;
  const bool isTakenBack = targetId == betTargetChampionId;
  // Once the choice is complete, another guild is refused until the chosen one is clicked again.
  // With 7 chosen, a click on 9 returns -1 and 7 stays; a click on 7 clears the choice and returns
  // -1 too.
  if (!isTakenBack && IsBetTargetMax()) return notChosen;
  betTargetChampionId = isTakenBack ? 0 : targetId;
  // Updated after the id has changed, so taking the guild back also disables the button.
  bookieBetView->SetBetButtonInteractable(IsBetTargetMax());
  bookieBetView->UpdateSelectView(betTargetChampionId);
  return isTakenBack ? notChosen : chosen;
}

bool VozTournamentBookieBetController::OnClickBetWinnerGuildButton(int battleDataIndex, int guildIndex, int targetId) {
  if (!HasBookieItem()) return false;
  const auto match = static_cast<size_t>(battleDataIndex);
  // The cast turns a negative index into a huge one, so this one comparison rejects both ends.
  // Unlike for the champion, the other guild of the match replaces the chosen one at once, and a
  // second click on the same guild changes nothing.
  if (match < betTargetWinnerIds.size() && betTargetWinnerIds[match] != targetId) {
    betTargetWinnerIds[match] = targetId;
    bookieBetView->OnClickBetWinnerGuildButton(battleDataIndex, guildIndex);
    bookieBetView->SetBetButtonInteractable(IsBetTargetMax());
  }
  // Also true when nothing changed. False means only that the player has no item to vote with.
  return true;
}

// --- The vote

void VozTournamentBookieBetController::OnClickBetButton() {
  VozTournament::BetPopupInitialData data{.bookieItemSprite = bookieItemSprite,
                                          .bookieItemName = bookieItemName,
                                          .bookieItemNum = bookieInfoRes.bookieItemData.itemNum,
                                          .maxBookieItemNum = bookieInfoRes.bookieItemData.maxBookieItemNum};
  const auto& guilds = bookieInfoRes.entryGuildDataList;
  // The popup receives the whole guild records. An id that isn't among the entered guilds is left
  // out of its list.
  for (const int id : TargetGuildIdArray())
    if (const auto guild = std::ranges::find(guilds, id, &EntryGuildData::guildDataId); guild != guilds.end())
      data.targetGuildArray.push_back(*guild);
  OnShowPopup(Bets::BetPopupName, data);
}

// Needs a bookieInfo that isn't null and a complete choice; Vote checks both before it calls this.
SetBookieReq VozTournamentBookieBetController::RequestFor(int voteNum) const {
  const BetTargetInfo target = CurrentBetTargetInfo();
  SetBookieReq request{.eventId = bookieInfoRes.bookieData.eventId,
                       .bookieType = target.bookieInfo->bookieType,
                       .votes = voteNum,
                       .timeListIdx = target.bookieInfo->timeListIdx};
  const std::vector<int> ids = TargetGuildIdArray();
  for (size_t i = 0; i < ids.size(); i++) {
    int nodeNo = 0;
    if (betTargetIndex != 0) {
      // Index i fits both lists only because the choice is complete, so no empty slot was dropped
      // in between.
      const auto& match = bookieInfoRes.bookieBattleDataList[i];
      // The node tells which side of the match was chosen. If guild 11 has node 1 and guild 12 has
      // node 2, a vote for 12 sends 2. For the champion it stays 0.
      nodeNo = ids[i] == match.guildDataIdA ? match.nodeNoA : match.nodeNoB;
    }
    request.targetData.push_back({ids[i], target.classNo, nodeNo});
  }
  return request;
}

Routine VozTournamentBookieBetController::Vote(int voteNum) {
  // Checked before the request is built, because RequestFor dereferences bookieInfo and pairs the
  // ids with the matches.
  if (!CurrentBetTargetInfo().bookieInfo || !IsBetTargetMax()) co_return;
  const auto refused = Guarded(this, [this](const std::vector<BriscResError>& errors) {
    // A refusal without any error still opens the popup, with an empty text, so that the reload
    // behind its OK isn't lost.
    TellAndReload(errors.empty() ? "" : errors.front().Message());
  });
  // Success reloads too, so that the number of items left and the rates are fetched again from the
  // server.
  if (co_await VozTournamentBookieApi::SetBookie(RequestFor(voteNum), {}, refused)) TellAndReload(Bets::BetDoneText());
}

// The back key does what OK does, so that nobody sends a vote twice.
void VozTournamentBookieBetController::TellAndReload(const std::string& message) {
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = message,
                                                            .okAct = [this] { ReloadScene(); },
                                                            .androidBackKeyAction = [this] { CloseByBackKey(*this); }});
}

}  // namespace Varek::Controller::VozTournamentBookie
