/*
 * Lets a player choose what an exchange list shows, through one of two sets of controls in the
 * same popup: switches for kinds of goods, or card criteria for royal medals. SetData picks the
 * set by the series and hands the card model to the criteria. OnCreate ties the buttons to their
 * resets, and the OK button for goods collects the chosen kinds and passes them to the controller.
 */
#include "game/view/medal_trade/MedalTradeRefinePopup.h"

#include <algorithm>

#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::MedalTrade {

PREFAB("Popup/MedalTradeMain/MedalSortingPopupParts", MedalTradeRefinePopup);

using Card::ShowPart;
using EventHandler::Common::CurrentScreen;

// --- Kinds of goods

void MedalTypeSortingView::OnCreate() {
  // A click goes through SelectType, which switches the first button of that kind, so no two
  // buttons may share one.
  for (const auto& view : buttonViews)
    view->button->onClick.Add([this, view = view.Get()] { SelectType(view->SortingType()); });
}

MedalTypeSortingView::Kinds MedalTypeSortingView::GetSelected() const {
  Kinds selected;
  for (const auto& view : buttonViews)
    if (view->CurrentEnable()) selected.push_back(view->SortingType());
  return selected;
}

void MedalTypeSortingView::SetToPreferences() {
  for (const auto& view : buttonViews) view->InitState();
}
void MedalTypeSortingView::SetToDefault() {
  for (const auto& view : buttonViews) view->SetState(false);
}

void MedalTypeSortingView::SelectType(MedalExchangeCardSortingType kind) {
  const auto view = std::ranges::find_if(buttonViews, [=](const auto& view) { return view->SortingType() == kind; });
  if (view != buttonViews.end()) (*view)->SwitchState();
}

void MedalTradeSortButton::Execute(IMedalTradeMainEventHandler& controller) {
  const auto popup = GetComponentInParent<MedalTradeRefinePopup>();
  // The choice is copied before the popup is hidden, so what the controller gets does not depend
  // on the popup any more.
  const auto selected = popup->GetComponentInChildren<MedalTypeSortingView>()->GetSelected();
  CurrentScreen::HidePopup(popup);
  controller.OnMedalTradeSortButtonClick(selected);
}

// --- The popup

void MedalTradeRefinePopup::OnCreate() {
  const RoyalMedalCriteria& cards = *royalUserServiceButtonGroup;
  // A choice on either side resets the other; the attributes stay as they are.
  cards.onlyNightmareButtonParts->onChosen.Add([this] { SetIsOnlyNightmare(true); });
  cards.favoriteWeaponTypeParts->onChosen.Add([this] { SetIsOnlyNightmare(false); });
  defaultResetButton->onClick.Add([this] { defaultButtonGroup->SetToDefault(); });
  specialResetButton->onClick.Add([this] { OnSpecailResetButtonClick(); });
}

bool MedalTradeRefinePopup::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  // The model has to be there before Initialize, which gives this same one to all three parts.
  cardListExtensionModel = MakePtr<CardListExtensionModel>(initial->cardListExtensionModel);
  SetMedalTradeRefinePopupModel(initial->medalTradeSeriesMstModel);
  Initialize();
  return true;
}

void MedalTradeRefinePopup::Initialize() {
  const RoyalMedalCriteria& cards = *royalUserServiceButtonGroup;
  cards.attributeParts->SetButtonList(cardListExtensionModel);
  cards.favoriteWeaponTypeParts->SetButtonList(cardListExtensionModel);
  cards.onlyNightmareButtonParts->SetButtonList(cardListExtensionModel);
}

void MedalTradeRefinePopup::SetMedalTradeRefinePopupModel(const MedalTradeSeriesMstModel& series) {
  const bool isRoyal = series.IsRoyalMedalTrade();
  // Both sets are switched on each call, so the popup can go from a royal series to another and
  // back.
  for (const Ref<Component>& part : {Ref<Component>(royalUserServiceButtonGroup), Ref<Component>(specialResetButton),
                                     Ref<Component>(specialOkButton)})
    ShowPart(part, isRoyal);
  for (const Ref<Component>& part :
       {Ref<Component>(defaultButtonGroup), Ref<Component>(defaultResetButton), Ref<Component>(defaultOkButton)})
    ShowPart(part, !isRoyal);
}

void MedalTradeRefinePopup::OnSpecailResetButtonClick() {
  const RoyalMedalCriteria& cards = *royalUserServiceButtonGroup;
  cards.attributeParts->OnSetAllResetButton();
  cards.favoriteWeaponTypeParts->OnSetAllResetButton();
  cards.onlyNightmareButtonParts->OnSetAllResetButton();
}

// Only clears the side that was not chosen and switches nothing on: true resets the weapon types,
// false the nightmare button.
void MedalTradeRefinePopup::SetIsOnlyNightmare(bool isOn) {
  const RoyalMedalCriteria& cards = *royalUserServiceButtonGroup;
  if (isOn)
    cards.favoriteWeaponTypeParts->OnSetAllResetButton();
  else
    cards.onlyNightmareButtonParts->OnSetAllResetButton();
}

}  // namespace Varek::View::MedalTrade
