#include "game/controller/card/RecycleGachaMaterialSelectionController.h"

#include "game/config/gacha/GachaDefine.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/gacha/recycle/RecycleGachaViews.h"

namespace Varek::Controller::Card {

SCENE("RecycleGachaMaterialSelection", RecycleGachaMaterialSelectionController);

void RecycleGachaMaterialSelectionController::Initialize(const BaseInitialData& data) {
  if (const auto* given = data.As<InitialData>()) initialData = *given;
}

Routine RecycleGachaMaterialSelectionController::Open() {
  if (auto owned = co_await CardModelRepository::GetCardModelList(ShowErrors())) {
    cardModelList = RefineCardModelListForLimitBreak(std::move(*owned));
    if (const auto current = FindCard(initialData.selectedCardDataId)) current->SetIsRecycleGachaBaseCard(true);
    listSettings->Load(CardPageType::RecycleGacha, CollectionObjectType::RecycleGacha);
    UpdateCardModelList();
  }
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

CardModels RecycleGachaMaterialSelectionController::RefineCardModelListForLimitBreak(CardModels owned) const {
  using Lists = CardListControllerExtension;
  return Lists::RefineMinOriginalRarityCard(Lists::RefineByWhiteCardTypeList(std::move(owned), {CardType::Weapon}),
                                            initialData.recycleMinRarity);
}

CardModels RecycleGachaMaterialSelectionController::GetRefinedAndSortedList() {
  CardModels cards = RefineAndSort(cardModelList);
  std::ranges::stable_partition(cards, [](const auto& card) { return card->IsRecycleGachaBaseCard(); });
  return cards;
}

void RecycleGachaMaterialSelectionController::UpdateCardModelList() {
  const CardModels cards = GetRefinedAndSortedList();
  std::erase_if(selectedCardDataIdList, [&](int id) { return !std::ranges::count(cards, FindCard(id)); });
  ShowTiles(cards, CardView::Type::RecycleGacha);
  cardViewList->SetSelectValueView(selectedCardDataIdList);
}

void RecycleGachaMaterialSelectionController::OnClickCard(int, int cardDataId, Ref<Component>) {
  const auto card = FindCard(cardDataId);
  if (IsOpenPopup() || !card || card->IsDeck()) return;
  if (cardDataId == initialData.selectedCardDataId) {
    HandOver(0);
    return BaseController::OnTransitionSceneBackStart();
  }
  if (std::erase(selectedCardDataIdList, cardDataId) > 0) return;
  if (!selectedCardDataIdList.empty() || card->IsProtect()) return;
  selectedCardDataIdList.push_back(cardDataId);
  OnShowPopup(GachaDefine::RecycleGachaSelectCardConfirmPopup,
              RecycleGachaSelectCardConfirmPopupView::InitialData{.cardModel = card});
}

void RecycleGachaMaterialSelectionController::OnReturnToRecycleGacha(Ref<PopupView> popupView) {
  if (!popupView) return;
  IEventMask::Instance()->Show(MaskType::Transition);
  OnHidePopup(popupView, [this] { StartTask(ReturnWithChoice()); });
}

Routine RecycleGachaMaterialSelectionController::ReturnWithChoice() {
  IEventMask::Instance()->Show(MaskType::Transition);
  if (!selectedCardDataIdList.empty()) HandOver(selectedCardDataIdList.front());
  co_await Seconds(TransitionTime);
  BaseController::OnTransitionSceneBackStart();
}

void RecycleGachaMaterialSelectionController::OnReset() {
  selectedCardDataIdList.clear();
  cardViewList->SetSelectValueView(selectedCardDataIdList);
}

// A card that has been locked meanwhile is taken away from the gacha.
void RecycleGachaMaterialSelectionController::OnTransitionSceneBackStart() {
  if (const auto current = FindCard(initialData.selectedCardDataId); current && current->IsProtect()) HandOver(0);
  BaseController::OnTransitionSceneBackStart();
}

void RecycleGachaMaterialSelectionController::HandOver(int cardDataId) {
  GetPreviousSceneInitialData().AddInitialData(RecycleCardChoice{CardDataModelRepository::GetByCardDataId(cardDataId)});
}

}  // namespace Varek::Controller::Card
