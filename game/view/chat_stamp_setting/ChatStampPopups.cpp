/*
 * Runs the popups that choose which groups of stamps are listed and in what order, and writes the
 * chosen order on the button above the list. Each popup takes its start values in SetData and
 * changes nothing but its own state while the player taps. The ok button then sends the result to
 * the handler on the current screen.
 */
#include "game/view/chat_stamp_setting/ChatStampPopups.h"

#include <algorithm>

#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::ChatStampSetting {

using Config::ChatStampSetting::ChatStampSortingType;

PREFAB("Popup/ChatStampSetting/ChatStampRefinePopup", ChatStampRefinePopupView);
PREFAB("Popup/ChatStampSetting/ChatStampSortingPopup", ChatStampSortingPopupView);

void ChatStampSelectionPartsView::SetSortValueText(int orderType, int sortingType) {
  static constexpr const char* orders[] = {"▲", "▼"};
  static constexpr const char* types[] = {"入手", "キャラクター", "所持"};
  // Values outside the tables leave the old label in place. Order 1 with type 2 gives the
  // localized 所持 followed by ｜▼.
  if (orderType < 0 || orderType >= std::ssize(orders) || sortingType < 0 || sortingType >= std::ssize(types)) return;
  sortingButton->SetLabel(LocalizationManager::LocalizeScript(types[sortingType]) + "｜" + orders[orderType]);
  const auto label = sortingButton->GetObject().Child("label")->GetComponent<Text>();
  // The style is copied, changed and set again, so everything but the largest size stays. The
  // character label has the longest word and gets the smaller limit.
  TextStyle style = label->Style();
  style.maxSize = sortingType == static_cast<int>(ChatStampSortingType::Character) ? smallSize : defaultSize;
  label->SetStyle(style);
}

// --- The filter

void ChatStampRefinePopupView::OnCreate() {
  // The button still shows its state from before the tap here, so one that is on is being taken
  // back.
  filterTypes->onTap.Add([this](int filterType) {
    if (filterTypes->IsOn(filterType))
      OnCancelButtonClicked(filterType);
    else
      OnButtonClicked(filterType);
  });
  resetButton->onClick.Add({this, &ChatStampRefinePopupView::OnResetButton});
  okButton->onClick.Add([this] {
    CurrentScreen::Send<IChatStampSettingTopClickEventHandler>(
        [this](auto& screen) { screen.OnClickChatStampRefineOkButton(stampFilterIdTypeList); });
  });
}

bool ChatStampRefinePopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  // What an earlier opening left behind is cleared first. Then the groups are offered, and last
  // the filters in force are put back.
  OnResetButton();
  for (const int filterType : filterTypes->Values())
    filterTypes->SetOffered(
        filterType, std::ranges::count(initial->chatStampModelList, filterType, &ChatStampModel::FilterType) > 0);
  for (const int filterType : initial->filterTypeList) OnButtonClicked(filterType);
  return true;
}

void ChatStampRefinePopupView::OnButtonClicked(int filterType) {
  // A type enters the list once, however often this is called, so a single erase undoes it. A type
  // without a button is still listed.
  if (std::ranges::count(stampFilterIdTypeList, filterType) == 0) stampFilterIdTypeList.push_back(filterType);
  if (const auto button = filterTypes->ButtonOf(filterType)) button->SetOn(true);
}

void ChatStampRefinePopupView::OnCancelButtonClicked(int filterType) {
  std::erase(stampFilterIdTypeList, filterType);
  if (const auto button = filterTypes->ButtonOf(filterType)) button->SetOn(false);
}

void ChatStampRefinePopupView::OnResetButton() {
  // List and buttons are cleared together, since the list is what gets sent and the buttons are
  // what the player sees.
  stampFilterIdTypeList.clear();
  for (const auto& button : filterTypes->buttons) button->SetOn(false);
}

// --- The order

void ChatStampSortingPopupView::OnCreate() {
  // A tap changes one of the two values and passes the other on as it stands.
  orders->onTap.Add([this](int order) { Initialize(order, sortingType); });
  sortingButtonList->onTap.Add([this](int type) { Initialize(orderType, type); });
  okButton->onClick.Add([this] {
    CurrentScreen::Send<IChatStampSettingTopClickEventHandler>(
        [this](auto& screen) { screen.OnClickChatStampSortingOkButton(orderType, sortingType); });
  });
}

bool ChatStampSortingPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  // Data of another type changes nothing, and the false result tells the caller so.
  if (initial) Initialize(initial->orderType, initial->sortingType);
  return initial != nullptr;
}

void ChatStampSortingPopupView::Initialize(int order, int type) {
  // Any order but 0 counts as 1, so 2 and -1 both become 1, which keeps it within the two arrows
  // of SetSortValueText. The type is taken as it comes.
  orderType = order != 0 ? 1 : 0;
  sortingType = type;
  orders->ShowOnly(orderType);
  sortingButtonList->ShowOnly(sortingType);
}

}  // namespace Varek::View::ChatStampSetting
