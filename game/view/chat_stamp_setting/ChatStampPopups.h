/*
 * Declares the controls that narrow and sort the stamp list. The click buttons are each bound to
 * one handler method and need no code of their own. The popups receive an InitialData, keep the
 * choice as plain ints while they are open, and let it be read through getters besides sending it
 * on ok.
 */
#pragma once
#include "game/config/chat/ChatStampSettingConfig.h"
#include "game/event_handler/chat_stamp_setting/IChatStampSettingTopClickEventHandler.h"
#include "game/model/chat_stamp_setting/ChatStampModel.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/HidePagePopupButton.h"

// What the list of stamps shows, and in which order.
namespace Varek::View::ChatStampSetting {

using EventHandler::ChatStampSetting::IChatStampSettingTopClickEventHandler;

class ChatStampListSaveButton : public ClickButton<&IChatStampSettingTopClickEventHandler::OnClickSaveStampListButton> {
};
class ChatStampSettingResetButton
    : public ClickButton<&IChatStampSettingTopClickEventHandler::OnClickStampSettingResetButton> {};
class ChatStampSettingSortingButton
    : public ClickButton<&IChatStampSettingTopClickEventHandler::OnClickChatStampSortingButton> {};
class ChatStampSettingRefineButton
    : public ClickButton<&IChatStampSettingTopClickEventHandler::OnClickChatStampRefineButton> {};

// The buttons above the list. They say what it shows.
class ChatStampSelectionPartsView : public Component {
 public:
  // The caller must say whether a filter is in force, as these parts do not keep track of it.
  void SetIsRefineButtonToggle(bool isOn) { refineButtonToggle->GetObject().SetActive(isOn); }
  void SetSortValueText(int orderType, int sortingType);

 private:
  // Upper limits for the label's size. The small one is for sorting by character.
  static constexpr float defaultSize = 24, smallSize = 20;

  WIRED(ChatStampSettingRefineButton, refineButton);
  WIRED(Image, refineButtonToggle);
  WIRED(ChatStampSettingSortingButton, sortingButton);
};

// Chooses groups of stamps, each of which belongs to a character. Only groups that have stamps are offered.
class ChatStampRefinePopupView : public PopupView {
 public:
  struct InitialData {
    // Read only to find out which groups have a stamp. The popup keeps no copy of it.
    std::vector<ChatStampModel> chatStampModelList;
    // The filters that are on when the popup opens.
    std::vector<int> filterTypeList;
  };

  // Returns false, with the former choice untouched, when the data is not an InitialData.
  bool SetData(const BaseInitialData& data) override;
  void OnButtonClicked(int filterType);
  void OnCancelButtonClicked(int filterType);
  void OnResetButton();
  const std::vector<int>& StampFilterIdTypeList() const { return stampFilterIdTypeList; }  // in the order of the taps

 private:
  void OnCreate() override;

  WIRED(ChoiceRow, filterTypes);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(Button, resetButton);
  WIRED(HidePagePopupButton, okButton);
  // Holds no type twice. Change it through the three methods above, which also switch the buttons.
  std::vector<int> stampFilterIdTypeList;
};

// Chooses one direction and one sorting type. Both have a value at all times, starting from 0, so
// ok can be tapped without any other choice.
class ChatStampSortingPopupView : public PopupView {
 public:
  struct InitialData {
    int orderType{}, sortingType{};
  };

  bool SetData(const BaseInitialData& data) override;
  int OrderType() const { return orderType; }
  int SortingType() const { return sortingType; }
  // Serves the first display and every later tap alike, so values and buttons are set in one
  // place.
  void Initialize(int orderType, int sortingType);

 private:
  void OnCreate() override;

  WIRED(ChoiceRow, orders);
  WIRED(ChoiceRow, sortingButtonList);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(HidePagePopupButton, okButton);
  // The order is 0 or 1 once Initialize has run. The label above the list has names for the types
  // 0 to 2.
  int orderType{}, sortingType{};
};

}  // namespace Varek::View::ChatStampSetting
