/*
 * Runs the popups in which chosen cards or support jobs can be looked through and taken out again.
 * SetData copies the selection, makes a row for each item and opens the first view; taps then
 * change only the popup's own selection. The switch button steps through the views, and the
 * execute button sends the ids to the current screen. The common class does the tapping and
 * switching, while the two popups supply rows, view names and the event.
 */
#include "game/view/deck/selection/SelectedItemsPopups.h"

#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Deck {

PREFAB("Popup/DeckMultiCardSelection/SelectedCardPopup", SelectedCardPopup);
PREFAB("Popup/DeckMultiSupportJobSelection/SelectedSupportJobPopup", SelectedSupportJobPopup);

void SelectedItemsPopup::OnCreate() {
  switchViewButton->onClick.Add([this] { ShowView(view + 1); });
  executeButton->onClick.Add([this] { HandOver(*CurrentScreen::Get()); });
}

// No limit is passed, so Toggle always succeeds, and an item taken out comes back at the end of
// the order. All frames are renewed from the selection.
void SelectedItemsPopup::OnClickItem(int id) {
  selection.Toggle(id);
  for (const auto& content : contents) content->UpdateSelectFrame(selection.Has(content->Id()));
}

void SelectedItemsPopup::ShowView(int viewType) {
  // Wraps around, which lets the button simply ask for view + 1: with two views, 1 + 1 gives 0.
  view = viewType % ViewCount();
  switchViewButton->SetLabel(NameOfView(view));
  for (const auto& content : contents) content->SwitchViewParent(view);
}

bool SelectedCardPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given) return false;
  selection = given->selectedCardDataIdList;
  for (const auto& card : given->cardModelList) {
    // Empty entries get no row, as Init reads the card directly.
    if (!card) continue;
    const auto content = AddCopy(contentTemplate, scrollView->Content().Get());
    content->Init(card, &GetObject());
    contents.push_back(content);
  }
  // Has to follow the loop, because it switches only the contents already in the list.
  ShowView(0);
  return true;
}

std::string SelectedCardPopup::NameOfView(int viewType) const {
  return SelectedCardContent::NameOfView(static_cast<SelectedCardViewType>(viewType));
}

void SelectedCardPopup::HandOver(SceneObject& screen) {
  // The ids go out in the order of choice, which the receiver can use as numbering.
  SendEvent<IDeckEventHandler>(screen,
                               [this](auto& handler) { handler.OnExcuteSelectedCardButtonClick(selection.Ids()); });
}

bool SelectedSupportJobPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given) return false;
  selection = given->selectedSupportCharacterMstIdList;
  for (const auto& job : given->characterModelList) {
    if (!job) continue;
    const auto content = AddCopy(contentTemplate, scrollView->Content().Get());
    content->Init(job, given->hpBonusByDeckEditSupportJob, &GetObject());
    contents.push_back(content);
  }
  ShowView(0);
  return true;
}

std::string SelectedSupportJobPopup::NameOfView(int viewType) const {
  // Translated, not cast: view 1 is Status here, whereas 1 among the card views is SkillList.
  const bool isStatus = static_cast<SelectedSupportJobViewType>(viewType) == SelectedSupportJobViewType::Status;
  return SelectedCardContent::NameOfView(isStatus ? SelectedCardViewType::Status : SelectedCardViewType::SkillList);
}

void SelectedSupportJobPopup::HandOver(SceneObject& screen) {
  SendEvent<IMultiSupportJobSelectStatusEventHandler>(
      screen, [this](auto& handler) { handler.OnExcuteSelectedSupportJobButtonClick(selection.Ids()); });
}

}  // namespace Varek::View::Deck
