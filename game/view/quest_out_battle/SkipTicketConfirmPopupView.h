/*
 * Declares the popup in which skip tickets are counted, the view of one ticket kind and the
 * arithmetic behind both. TicketCounter holds the numbers and knows nothing of the view;
 * SkipTicketKindView shows one counter and exposes its buttons. SkipTicketConfirmPopupView owns a
 * counter and a view for each kind, hooks up the buttons in OnCreate and redraws after each
 * change.
 */
#pragma once
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"
#include "game/event_handler/quest_out_battle/QuestScreenEvents.h"
#include "game/model/item/ItemDataModel.h"
#include "game/model/item/ItemMstModel.h"
#include "game/model/user/UserModel.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::View::QuestOutBattle {

class SkipTicketConfirmPopupButton
    : public ClickButton<&ISkipTicketConfirmEventHandler::OnClickSkipTicketConfirmButton> {};

// How many tickets of one kind are to be spent. Without an id there is no such kind.
struct TicketCounter {
  int ticketId{}, tickets{}, maxTicketUse{}, stamina{}, staminaPerTicket{}, numUse{};

  int AfterStamina() const { return stamina - staminaPerTicket * numUse; }
  bool IsEnoughStamina() const { return AfterStamina() >= 0; }
  // Reached when the tickets run out or the stamina left cannot pay for another. With 25 stamina,
  // 10 for each ticket and 5 usable tickets, it holds at 2, since the 5 left are less than 10.
  bool IsAtUpperLimit() const { return numUse >= maxTicketUse || AfterStamina() < staminaPerTicket; }

  // The count is kept within 0 and maxTicketUse here, so Plus and Minus need no checks. std::clamp
  // requires that maxTicketUse is not negative.
  void Set(int value) { numUse = std::clamp(value, 0, maxTicketUse); }
  void Plus() { Set(numUse + 1); }
  void Minus() { Set(numUse - 1); }
  // The division rounds down: 25 stamina at 10 each give 2, which Set then cuts to maxTicketUse.
  // The test keeps a cost of 0 from being divided by.
  void All() { Set(staminaPerTicket > 0 ? stamina / staminaPerTicket : 0); }
};

// One kind of ticket in the popup.
class SkipTicketKindView : public Component {
 public:
  // Has to come before the two calls below, which overwrite just the parts that they know.
  void Initialize();  // blank
  void InitializeForPaid(const ItemMstModel& item);
  void InitializeForFree(const ItemMstModel& item);  // with the day when it expires
  // With canCount false all three buttons are off, whatever the count.
  void Show(const TicketCounter& counter, bool canCount);

  WIRED(Button, minusButton);
  WIRED(Button, plusButton);
  WIRED(Button, allButton);

 private:
  WIRED(Image, itemIconImage);
  WIRED(Text, itemNameText);
  WIRED(Text, expiredText);
  WIRED(Text, numberOfTicketsUsedLabel);
  WIRED(Text, numberOfTicketUsedValueText);
};

// Lets the player count tickets of one kind ("SkipTicketConfirmPopup"). The screen hears of them in OnUseSkipTicket,
// while the popup is still open.
class SkipTicketConfirmPopupView : public PopupView {
 public:
  static constexpr const char* PopupName = "SkipTicketConfirmPopup";

  struct InitialData {
    Ptr<UserModel> userModel;
    // What the player holds; the tickets to choose from are in itemMstModel, and the two are
    // matched by itemMstId.
    std::vector<ItemDataModel> itemDataModel;
    std::vector<ItemMstModel> itemMstModel;
    int apConsumptionValue{};  // for each ticket
    QuestStageStatueType stageStatus{};
    bool canSkip{}, isJoinBattle{};
  };
  // The values index counters, so they must stay 0 and 1 as long as that array has two places.
  enum Kind { Paid, Free };

  bool SetData(const BaseInitialData& data) override;
  void MinusExchange(int type) { Count(type, &TicketCounter::Minus); }
  void PlusExchange(int type) { Count(type, &TicketCounter::Plus); }
  void AllExchange(int type) { Count(type, &TicketCounter::All); }
  void UseTickets();

 protected:
  void OnCreate() override;

 private:
  void ChooseTickets(const InitialData& data);
  std::string CautionOf(const InitialData& data) const;
  void Count(int type, void (TicketCounter::*change)());
  void Refresh();
  const TicketCounter* Chosen() const;
  // Whatever is not Paid counts as Free.
  SkipTicketKindView& ViewOf(int type) const { return type == Paid ? *paidTicketUI : *freeTicketUI; }

  WIRED(Text, titleText);
  WIRED(Text, headingText);
  WIRED(SkipTicketKindView, paidTicketUI);
  WIRED(SkipTicketKindView, freeTicketUI);
  WIRED(Text, apResultLabelText);
  WIRED(Text, currentNumText);
  WIRED(Text, resultNumText);
  WIRED(Text, cautionText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(Button, useButton);

  std::array<TicketCounter, 2> counters;
  // Taken once in SetData; the counters work on copies of it, so a later change of the user's
  // stamina does not show.
  int stamina{};
  // False while a caution is shown, which turns the count buttons of both kinds off.
  bool isOffered{};
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::SkipTicketConfirmPopupButton;
using View::QuestOutBattle::SkipTicketConfirmPopupView;
}  // namespace Varek
