/*
 * Declares the popups offered when stamina runs short, together with the buttons that report the
 * player's choice. Each popup receives its content through SetData as its own InitData type.
 * Buttons that need no data forward the click straight to a handler method, while the others keep
 * a value from their own SetData and pass it on in Execute. Such a button therefore has to be
 * filled before it can be tapped.
 */
#pragma once
#include "game/event_handler/quest_out_battle/QuestScreenEvents.h"
#include "game/model/item/ItemMstModel.h"
#include "game/net/clean/CleanApi.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/my_page/CleaningButtonView.h"

namespace Varek::View::QuestOutBattle {

class QuestRecoverWithCoinButton : public ClickButton<&IQuestApConfirmEventHandler::OnRecoverWithCoinButtonClicked> {};

// The handler receives the check result last given to SetData; the click itself makes no new
// check.
class QuestRecoverWithCleaningButton : public BaseButton<IQuestApConfirmEventHandler> {
 public:
  void SetData(CleanCheckRes value) { res = std::move(value); }

 private:
  void Execute(IQuestApConfirmEventHandler& controller) override { controller.OnRecoverWithCleaningButtonClicked(res); }

  CleanCheckRes res;
};

class StaminaRecoverButton : public BaseButton<IStaminaRecoverEventHandler> {
 public:
  // Until this is called the flag is false, so a click reports too few coins.
  void SetData(bool value) { isEnoughCoin = value; }

 private:
  void Execute(IStaminaRecoverEventHandler& controller) override {
    // The popup is looked up among the button's parents at click time, so the button has to sit
    // somewhere beneath a PopupView.
    controller.OnClickStaminaRecoverButton(isEnoughCoin, GetComponentInParent<PopupView>(), {});
  }

  bool isEnoughCoin{};
};

class StaminaRecoverByCleanTicketButton
    : public ClickButton<&IStaminaRecoverEventHandler::OnClickStaminaRecoverByCleanTicketButton> {};

// Stamina is short ("ApConfirmPopup"): crystals bring it back, and so does a cleaning.
class ApConfirmPopupView : public PopupView {
 public:
  struct InitData {
    CleanCheckRes res;

    bool canPlayCleaning() const;  // for nothing, or with a ticket that the player has
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(QuestRecoverWithCoinButton, coinButton);
  WIRED(QuestRecoverWithCleaningButton, cleanOnButton);
  // A plain image, unlike cleanOnButton, so it has no handler to report a tap to.
  WIRED(Image, cleanOffButton);
  WIRED(CleaningButtonView, cleaningButtonView);
  WIRED(HidePagePopupButton, closeButton);
};

// What a recovery costs. With too few crystals its button leads to the shop.
class UseCurrentCoinConfirmPopupParts : public PopupView {
 public:
  struct InitData {
    // Nothing in the struct ties the flag to the two numbers; whoever fills it must keep them in
    // agreement.
    bool isEnoughCoin{};
    int possessionCoinNum{}, useCoinNum{};
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  struct CountParts : Component {
    WIRED(Text, beforeCountValueText);
    WIRED(Text, afterCountValueText);
  };

  WIRED(Text, titleText);
  WIRED(Text, currentCoinDescriptionValueText);
  WIRED(Text, useCurrentCoinConfirmValueText);
  WIRED(CountParts, countParts);
  WIRED(Text, notEnoughCurrentCoinText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(StaminaRecoverButton, okButton);
};

class UseCleanTicketConfirmPopup : public PopupView {
 public:
  struct InitData {
    ItemMstModel itemMstModel;
    int currentNum{};
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, descriptionValueText);
  WIRED(Image, cleanTicketImage);
  WIRED(Text, currentNumText);
  WIRED(Text, afterNumText);
  WIRED(Text, expText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(StaminaRecoverByCleanTicketButton, okButton);
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::ApConfirmPopupView;
using View::QuestOutBattle::UseCleanTicketConfirmPopup;
using View::QuestOutBattle::UseCurrentCoinConfirmPopupParts;
}  // namespace Varek
