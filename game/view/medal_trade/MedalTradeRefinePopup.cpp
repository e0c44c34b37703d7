#include "game/view/medal_trade/MedalTradeRefinePopup.h"

#include <algorithm>

#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::MedalTrade {

PREFAB("Popup/MedalTradeMain/MedalSortingPopupParts", MedalTradeRefinePopup);

using Card::ShowPart;
using EventHandler::Common::CurrentScreen;
using Switches = MedalTypeSortingView;
using Popup = MedalTradeRefinePopup;

// --- Kinds of goods

void Switches::OnCreate() {
  for (const auto& view : buttonViews)
    view->button->onClick.Add([this, view = view.Get()] { SelectType(view->SortingType()); });
}

Switches::Kinds Switches::GetSelected() const {
  Kinds selected;
  for (const auto& view : buttonViews)
    if (view->CurrentEnable()) selected.push_back(view->SortingType());
  return selected;
}

void Switches::SetToPreferences() {
  for (const auto& view : buttonViews) view->InitState();
}
void Switches::SetToDefault() {
  for (const auto& view : buttonViews) view->SetState(false);
}

void Switches::SelectType(MedalExchangeCardSortingType kind) {
  const auto view = std::ranges::find_if(buttonViews, [=](const auto& view) { return view->SortingType() == kind; });
  if (view != buttonViews.end()) (*view)->SwitchState();
}

void MedalTradeSortButton::Execute(IMedalTradeMainEventHandler& controller) {
  const auto popup = GetComponentInParent<Popup>();
  const auto selected = popup->GetComponentInChildren<Switches>()->GetSelected();
  CurrentScreen::HidePopup(popup);
  controller.OnMedalTradeSortButtonClick(selected);
}

// --- The popup

void Popup::OnCreate() {
  const RoyalMedalCriteria& cards = *royalUserServiceButtonGroup;
  cards.onlyNightmareButtonParts->onChosen.Add([this] { SetIsOnlyNightmare(true); });
  cards.favoriteWeaponTypeParts->onChosen.Add([this] { SetIsOnlyNightmare(false); });
  defaultResetButton->onClick.Add([this] { defaultButtonGroup->SetToDefault(); });
  specialResetButton->onClick.Add([this] { OnSpecailResetButtonClick(); });
}

bool Popup::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  cardListExtensionModel = MakePtr<CardListExtensionModel>(initial->cardListExtensionModel);
  SetMedalTradeRefinePopupModel(initial->medalTradeSeriesMstModel);
  Initialize();
  return true;
}

void Popup::Initialize() {
  const RoyalMedalCriteria& cards = *royalUserServiceButtonGroup;
  cards.attributeParts->SetButtonList(cardListExtensionModel);
  cards.favoriteWeaponTypeParts->SetButtonList(cardListExtensionModel);
  cards.onlyNightmareButtonParts->SetButtonList(cardListExtensionModel);
}

void Popup::SetMedalTradeRefinePopupModel(const MedalTradeSeriesMstModel& series) {
  const bool isRoyal = series.IsRoyalMedalTrade();
  for (const Ref<Component>& part : {Ref<Component>(royalUserServiceButtonGroup), Ref<Component>(specialResetButton),
                                     Ref<Component>(specialOkButton)})
    ShowPart(part, isRoyal);
  for (const Ref<Component>& part :
       {Ref<Component>(defaultButtonGroup), Ref<Component>(defaultResetButton), Ref<Component>(defaultOkButton)})
    ShowPart(part, !isRoyal);
}

void Popup::OnSpecailResetButtonClick() {
  const RoyalMedalCriteria& cards = *royalUserServiceButtonGroup;
  cards.attributeParts->OnSetAllResetButton();
  cards.favoriteWeaponTypeParts->OnSetAllResetButton();
  cards.onlyNightmareButtonParts->OnSetAllResetButton();
}

void Popup::SetIsOnlyNightmare(bool isOn) {
  const RoyalMedalCriteria& cards = *royalUserServiceButtonGroup;
  isOn ? cards.favoriteWeaponTypeParts->OnSetAllResetButton() : cards.onlyNightmareButtonParts->OnSetAllResetButton();
}

}  // namespace Varek::View::MedalTrade
