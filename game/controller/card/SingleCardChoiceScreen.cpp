#include "game/controller/card/SingleCardChoiceScreen.h"

#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Card {

void SingleCardChoiceScreen::OnStart() {
  IEventMask::Instance()->Show(MaskType::Transition);
  cardListControllerExtension->SetNoDataLabel(noDataText);
  listSettings->Attach(headerParts, {this, &SingleCardChoiceScreen::OnListSettingsChanged});
  StartTask(Open());
}

void SingleCardChoiceScreen::OnEnable() {
  BaseController::OnEnable();
  if (std::exchange(isUpdateCardOnEnable, false)) cardViewList->KeepingPlace([this] { UpdateCardModelList(); });
}

void SingleCardChoiceScreen::OnPressCard(int cardMstId, int cardDataId, Ref<Component>) {
  if (!FindCard(cardDataId)) return;
  const auto onProtectChanged = [this](int id, bool isProtect) {
    if (const auto card = FindCard(id)) card->SetIsProtect(isProtect);
    isUpdateCardOnEnable = true;
  };
  CardDetailInitialData data{
      .cardMstId = cardMstId, .cardDataId = cardDataId, .onProtectChanged = Guarded(this, onProtectChanged)};
  CompleteDetailData(data);
  OnAliveTransitionSceneStart("CardDetail", std::move(data));
}

CardModels SingleCardChoiceScreen::RefineAndSort(const CardModels& cards) {
  const auto& settings = listSettings->Current();
  return CardListControllerExtension::SortingCardModelList(cardListControllerExtension->RefineCardList(cards, settings),
                                                           settings);
}

// The scene's own words are for a player who has no such card. Those that a filter hides are still there.
void SingleCardChoiceScreen::ShowTiles(const CardModels& cards, CardView::Type type,
                                       std::optional<std::string> noDataMessage) {
  if (!noDataMessage && !cardModelList.empty()) noDataMessage = CardListControllerExtension::NothingPasses();
  cardViewList->ClearCard();
  cardListControllerExtension->SetCardList(cardViewList, cards, type, listSettings->Current().cardNumberViewType,
                                           noDataMessage);
}

Ptr<CardModel> SingleCardChoiceScreen::FindCard(int cardDataId) const {
  const auto found = std::ranges::find(cardModelList, cardDataId, [](const auto& card) { return card->CardDataId(); });
  return found == cardModelList.end() ? nullptr : *found;
}

void SingleCardChoiceScreen::ShowMiniTutorial(MiniTutorialType type) {
  if (const auto due = MiniTutorialControllerExtension::SetupMiniTutorial(type))
    OnShowPopup(MiniTutorialPopupName, *due);
}

void SingleCardChoiceScreen::Tell(std::string message) {
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = std::move(message)});
}

}  // namespace Varek::Controller::Card
