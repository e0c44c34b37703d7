/*
 * Lets the player pick cards from a tab and sends the picks to a request that the derived screen
 * supplies. Open loads the user and the cards once; after that a tab change clears `picks`, a
 * touch adds or removes one, and confirming runs Send. Picks are pointers into the loaded lists,
 * so each reload has to be followed by FollowList, which finds them again by id. OnEnable reloads
 * the visible list when the screen comes back.
 */
#include "game/controller/card_sale/CardPickScreen.h"

#include "game/config/card_sale/CardSaleConfig.h"
#include "game/event_handler/card/CardDetailInitialData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/common/object/CommonObjectDetailPopup.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Common {

// After a failed load the screen moves in all the same, empty, so that the player can leave it.
Routine CardPickScreen::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  mainView->SetPage(Page());
  listSettings->Attach(headerParts, [this](CardListSettings::Change change) {
    // Another number on the tiles needs only a redraw and leaves the picks alone. Other changes
    // open the tab anew, which also clears the picks.
    if (change != CardListSettings::Change::NumberValue) return OnClickCategoryTab(objectType, false);
    mainView->SwitchView(listSettings->Current().cardNumberViewType);
  });
  // Stays false until the first load has succeeded, so OnEnable doesn't start a second one beside
  // it.
  sceneLoaded = co_await Load();
  if (sceneLoaded) mainView->SetData(Listed());
  OnClickCategoryTab(objectType, true);
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

RoutineOf<bool> CardPickScreen::Load() {
  const auto user = co_await UserModelRepository::GetUserData(ShowErrors());
  if (!user) co_return false;
  // Without a user the slot counts fall back to an empty Slots, so this is set before the cards
  // are loaded.
  userModel = user;
  if (!co_await LoadCards(false)) co_return false;
  // The sale page is done after the cards at hand; the other pages need the stored ones as well.
  co_return Page() == CardPageType::Sale || co_await LoadCards(true);
}

RoutineOf<bool> CardPickScreen::LoadCards(bool isStored) {
  auto load = isStored ? CardModelRepository::GetCardModelListByStorageData(ShowErrors())
                       : CardModelRepository::GetCardModelList(ShowErrors());
  auto cards = co_await std::move(load);
  // On failure the list keeps its former cards.
  if (!cards) co_return false;
  (isStored ? cardModelListByStorageData : cardModelList) =
      CardModelRepository::AddSpecialEffectInfoToCardModelList(std::move(*cards));
  co_return true;
}

void CardPickScreen::OnEnable() {
  BaseController::OnEnable();
  if (sceneLoaded) StartTask(Refresh());
}

Routine CardPickScreen::Refresh() {
  // Only the list on view is loaded again, not both.
  if (co_await LoadCards(mainView->ListsStored())) FollowList();
}

// The cards have been loaded anew. The grid keeps its place, and the picks stay as far as they still may.
void CardPickScreen::FollowList() {
  mainView->SetData(Listed());
  mainView->FilterDataByObjectType(objectType);
  mainView->UpdateVisibleArea();
  const auto& cards = mainView->GetCardModel();
  // The ids must be read before the picks are cleared. Looking them up in their old order keeps
  // the order of choice: picks 5, 9 and 3 become 5 and 3 when 9 is gone.
  const auto ids = PickedIds();
  picks.clear();
  for (const int id : ids) {
    const auto card = std::ranges::find(cards, id, [this](const auto& card) { return mainView->IdOf(*card); });
    if (card != cards.end() && mainView->MayStayPicked(**card)) picks.push_back(*card);
  }
  ShowCount();
  ShowPicks();
}

void CardPickScreen::OnClickCategoryTab(CollectionObjectType tab, bool) {
  // Set first, because the settings, the slots and the header's maximum below depend on the tab.
  objectType = tab;
  picks.clear();
  mainView->SetCardListExtensionModel(listSettings->Load(Page(), tab));
  mainView->SetCardDataByCardType(tab);
  headerParts->SetTabButton(tab);
  // Counts what the view lists, so it has to follow SetCardDataByCardType.
  ShowCount();
  ShowPicks();
}

void CardPickScreen::ShowCount() {
  headerParts->SetCardCountValueView(static_cast<int>(mainView->GetCardModel().size()), HeaderMaximum());
}

void CardPickScreen::ShowPicks() {
  mainView->SetCountValueView(PickedIds());
  ShowFooter();
}

int CardPickScreen::HeaderMaximum() const { return (mainView->ListsStored() ? SlotsInStorage() : SlotsAtHand()).size; }

CardPickScreen::Slots CardPickScreen::SlotsAtHand() const {
  return userModel ? Slots::AtHand(cardModelList, objectType, *userModel) : Slots();
}

CardPickScreen::Slots CardPickScreen::SlotsInStorage() const {
  return userModel ? Slots::InStorage(cardModelListByStorageData, objectType, *userModel) : Slots();
}

std::vector<int> CardPickScreen::PickedIds() const {
  std::vector<int> ids;
  for (const auto& card : picks) ids.push_back(mainView->IdOf(*card));
  return ids;
}

// None for the tiles of a popup, and for those below one.
Ptr<CardModel> CardPickScreen::CardOn(const Ref<Component>& tile) const {
  const auto* cardView = dynamic_cast<const CardView*>(tile.Get());
  return cardView && !IsOpenPopup() ? cardView->CardModel() : nullptr;
}

void CardPickScreen::OnClickCard(int, int, Ref<Component> view) {
  const auto card = CardOn(view);
  if (!card) return;
  // Erasing doubles as the test: if a card was removed, the touch was a deselection. If none was,
  // it is a new pick, and the limit is checked before AcceptPick so that a full selection stays
  // silent instead of giving a reason.
  if (std::erase(picks, card) == 0) {
    if (picks.size() >= Config::CardSaleConfig::MaxSelectableCardCount || !AcceptPick(*card)) return;
    picks.push_back(card);
  }
  OnPicksChanged();
}

void CardPickScreen::OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) {
  const auto card = CardOn(view);
  if (!card || cardMstId == 0) return;
  // Card types beyond Art get a popup in place of the detail screen.
  if (card->CardType() > CardType::Art)
    return OnShowPopup(CommonObjectDetailPopupName, CommonObjectDetailPopup::InitData{card});
  OnAliveTransitionSceneStart("CardDetail", CardDetailInitialData{.cardMstId = cardMstId,
                                                                  .cardDataId = cardDataId,
                                                                  .cardStorageDataId = card->CardStorageDataId(),
                                                                  .cardModelList = mainView->GetCardModel(),
                                                                  .isStorage = mainView->ListsStored()});
}

void CardPickScreen::OnClickConfirmOkButton() {
  // A second confirmation is ignored while the first request runs, so the same cards aren't sent
  // twice.
  if (!picks.empty() && !request.IsRunning()) request = StartTask(Send());
}

// Any answer empties local tables, a refusal too. What is gone leaves the list even when that can't be loaded again.
Routine CardPickScreen::Send() {
  // The mask lasts until this routine ends, on each of its exits.
  const EventMaskCanvasScope mask(MaskType::Transition);
  const Outcome outcome = co_await Request(PickedIds());
  // The player has been told already, and list and picks stay as they were.
  if (outcome == Outcome::Failed) co_return;
  // Matches by pointer, so it must run before Load replaces the models. After a refusal nothing is
  // removed here.
  if (outcome == Outcome::Done) std::erase_if(Listed(), [this](auto& card) { return std::ranges::count(picks, card); });
  const bool isLoaded = co_await Load();
  UpdateCrystalAndGold();
  FollowList();
  // When the reload failed, its error has been shown, and a second message would only cover it.
  if (const auto message = Message(outcome); isLoaded && !message.empty()) Tell(message);
}

void CardPickScreen::Tell(std::string message) {
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = std::move(message)});
}

// Returns false so that a rule can tell the reason and refuse in one expression.
bool CardPickScreen::Refuse(std::string reason) {
  Tell(std::move(reason));
  return false;
}

// The new screen takes this one's place in the history, or going back would lead here once more.
void CardPickScreen::Restart() {
  // Must come before the transition, while this screen is still the current entry.
  RemoveCurrentQueueData();
  OnTransitionSceneStart(SceneName());
}

}  // namespace Varek::Controller::Common
