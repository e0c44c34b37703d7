/*
 * Lets the player put together a party of owned cards for one area and sends it off with the start
 * request. Open loads the terms of the area and the cards; list, header, slots and button are then
 * drawn from refinedCardModelList and selectedCardDataIdList. Taps, reset and recommend change the
 * id list and then call UpdateStatusView, which redraws what depends on it. OnExecuteDispatch
 * sends the party: success leads through a movie to the top screen, a failure leads there after a
 * message.
 */
#include "game/controller/nightmare_search/NightmareSearchMemberSelectController.h"

#include "game/config/nightmare_search/NightmareSearchDefine.h"
#include "game/controller/nightmare_search/NightmareSearchTopController.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/model/card/CardModelRepository.h"
#include "game/net/nightmare_search/NightmareSearchApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/BackCanvas.h"
#include "game/view/nightmare_search/NightmareSearchPopups.h"

namespace Varek::Controller::NightmareSearch {

SCENE("NightmareSearchMemberSelect", NightmareSearchMemberSelectController);

using namespace Model::NightmareSearch;

static int StatSum(const CardModel& card) {
  return card.Attack() + card.Defence() + card.MagicAttack() + card.MagicDefence();
}

// With data of another type the id keeps its default of 1.
void NightmareSearchMemberSelectController::Initialize(const BaseInitialData& data) {
  if (const auto* given = data.As<InitialData>()) nightmareSearchMstId = given->nightmareSearchMstId;
}

Routine NightmareSearchMemberSelectController::Open() {
  nightmareSearchTermsMstModelItr =
      NightmareSearchTermsMstModelRepository::GetByNightmareSearchMstId(nightmareSearchMstId);
  areaName = NightmareSearchMstModelRepository::GetByNightmareSearchMstId(nightmareSearchMstId).OrBlank().name;
  if (const auto owned = co_await CardModelRepository::GetCardModelList(ShowErrors()))
    for (const auto& card : *owned) {
      // Cards that are away are left out here, so neither the list nor the recommendation can
      // offer them.
      if (card->CardType() != CardType::Art || card->IsNightmareSearch()) continue;
      card->SetNightmareSearchTermsMstModelItr(nightmareSearchTermsMstModelItr);
      cardModelList.push_back(card);
    }
  headerParts->SetActiveMaterialCountValueView(true);
  // Loaded before the first update, since UpdateStatusView reads the number type from these
  // settings.
  listSettings->Load(GetCardPageType(), GetObjectType());
  UpdateCardModelList();
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

// --- The list and the party

void NightmareSearchMemberSelectController::UpdateCardModelList() {
  refinedCardModelList = GetRefinedAndSortedList();
  ShowTiles(refinedCardModelList, CardView::Type::NightmareSearch);
  UpdateStatusView();
}

// A new number type changes only the figures on the tiles, so the list is not built again. Of the
// other changes only a new filter can cost the party members; sorting leaves it alone.
void NightmareSearchMemberSelectController::OnListSettingsChanged(CardListSettings::Change change) {
  if (change == CardListSettings::Change::NumberValue) {
    cardViewList->SwitchCardViewStatus(listSettings->Current().cardNumberViewType);
    return UpdateStatusView();
  }
  UpdateCardModelList();
  if (change != CardListSettings::Change::Refine) return;
  // Has to run after UpdateCardModelList, as it checks against the new refinedCardModelList. With
  // a party of 7 and 9 and a list that now lacks 9, only 7 stays.
  std::erase_if(selectedCardDataIdList,
                [this](int id) { return std::ranges::count(refinedCardModelList, FindCard(id)) == 0; });
  // UpdateCardModelList has drawn the status with the old party, so it is drawn again now that
  // members may be gone.
  UpdateStatusView();
}

// Must follow each change of selectedCardDataIdList. With two ids and three slots the header gets
// 2 and 3, the button can be pressed, slots 0 and 1 show their cards and slot 2 is emptied.
void NightmareSearchMemberSelectController::UpdateStatusView() {
  const auto& party = selectedCardDataIdList;
  cardViewList->SetCountValueView(party);
  headerParts->SetMaterialCountValueView(static_cast<int>(party.size()),
                                         static_cast<int>(selectedNightmareSearchList.size()));
  dispatchButton->SetInteractable(!party.empty());
  for (size_t i = 0; i < selectedNightmareSearchList.size(); i++) {
    const auto& slot = selectedNightmareSearchList[i];
    if (i >= party.size()) {
      slot->Reset();
      slot->SwitchCardStatus(CardNumberViewType::All);
      continue;
    }
    slot->InitializeNightmareSearch(FindCard(party[i]));
    slot->SwitchCardStatus(listSettings->Current().cardNumberViewType);
  }
}

CardModels NightmareSearchMemberSelectController::GetSelectedCardModelList() const {
  CardModels cards;
  for (const int id : selectedCardDataIdList) cards.push_back(FindCard(id));
  return cards;
}

void NightmareSearchMemberSelectController::OnClickCard(int, int cardDataId, Ref<Component>) {
  const auto card = FindCard(cardDataId);
  if (!card || card->IsNightmareSearch()) return;
  // A card that does not fit opens a popup with the area and its terms, and the party stays as it
  // was.
  if (!card->IsAvailableDispatch())
    return OnShowPopup(Config::NightmareSearchDefine::ErrorConfirmPopupView,
                       View::NightmareSearch::NightmareSearchErrorConfirmPopupView::InitialData{
                           areaName, nightmareSearchTermsMstModelItr});
  // The erase is also the test: it returns 1 when the card was in the party, which takes it out,
  // and 0 when it has yet to join.
  if (std::erase(selectedCardDataIdList, cardDataId) == 0) {
    // A full party ignores further cards until one is tapped out.
    if (selectedCardDataIdList.size() >= selectedNightmareSearchList.size()) return;
    selectedCardDataIdList.push_back(cardDataId);
  }
  UpdateStatusView();
}

void NightmareSearchMemberSelectController::OnClickCardReset() {
  selectedCardDataIdList.clear();
  UpdateStatusView();
}

// Those that still learn come first, and the highest level of each.
void NightmareSearchMemberSelectController::OnClickCardRecommend() {
  // Works on a copy, so the list on the screen keeps its order. Cards hidden by the filter are not
  // considered.
  CardModels cards = refinedCardModelList;
  std::erase_if(cards, [](const auto& card) { return !card->IsAvailableDispatch(); });
  // The smallest tuple comes first: false before true, and negated values put high numbers in
  // front. A card of level 40 that can still rise precedes one of level 20, and both precede a
  // finished card of level 80. Experience counts only below the maximum level, then the sum of the
  // stats decides; full ties keep the order of the list.
  std::ranges::stable_sort(cards, {}, [](const auto& card) {
    const bool isMax = card->IsMaxLevel();
    return std::tuple(isMax, -card->Level(), isMax ? 0 : -card->Exp(), -StatSum(*card));
  });
  selectedCardDataIdList.clear();
  for (const auto& card : cards)
    if (selectedCardDataIdList.size() < selectedNightmareSearchList.size())
      selectedCardDataIdList.push_back(card->CardDataId());
  UpdateStatusView();
}

// --- They leave

void NightmareSearchMemberSelectController::OnExecuteDispatch() {
  if (selectedCardDataIdList.empty()) return;
  const auto onStarted = [this](const Net::Http::NightmareSearch::NightmareSearchStartRes& answer) {
    if (answer.success) return PlayMovie();
    OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = LocalizationManager::LocalizeScript(
                                                                  "ナイトメアを派遣できませんでした。"),
                                                              .okAct = [] { GoToTop(false); }});
  };
  // Both ways to fail end in GoToTop(false), so the top screen adds no notifications for a party
  // that has not left.
  Net::Http::NightmareSearch::NightmareSearchApi::Start(nightmareSearchMstId, GetSelectedCardModelList(),
                                                        Guarded(this, onStarted), ShowErrors([] { GoToTop(false); }));
}

// The screen is gone when the movie has ended.
void NightmareSearchMemberSelectController::PlayMovie() {
  SoundManager::Instance()->StopAll();
  const auto movie = Model::Mst::MovieResourceMstModelRepository::GetByMstId(MovieMstIdOf(MovieType::Start));
  // Without a movie the flag is still true, because the party has left.
  if (!movie) return GoToTop(true);
  // The callback captures nothing, since it runs when this controller no longer exists.
  MovieResourceManager::PlayMuseumMovie(
      movie,
      [] {
        BackCanvas::Instance()->Init(BackType::NightmareSearch);
        GoToTop(true);
      },
      true);
}

void NightmareSearchMemberSelectController::GoToTop(bool isStartNightmareSearch) {
  CurrentScreen::GoTo("NightmareSearchTop", NightmareSearchTopController::InitialData{isStartNightmareSearch});
}

}  // namespace Varek::Controller::NightmareSearch
