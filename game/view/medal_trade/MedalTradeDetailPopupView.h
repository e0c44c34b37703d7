#pragma once
#include "engine/ui/control/InputField.h"
#include "game/event_handler/medal_trade/MedalTradeEvents.h"
#include "game/model/character/CharacterMstModel.h"
#include "game/model/medal_trade/MedalTradeModels.h"
#include "game/view/common/AmountChange.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/shop/CountStepper.h"

namespace Varek::Net::Http::MedalTrade {
struct ExchangeItemRes;
}

namespace Varek::View::MedalTrade {

class MedalTradeExchangeValidationButton : public BaseButton<IMedalTradeMainEventHandler> {
  void Execute(IMedalTradeMainEventHandler& controller) override;
};

// "MedalTradeDetailPopup": how often to exchange. The number can also be typed, and then may cost more than the player
// has; the server refuses that.
class MedalTradeDetailPopupView : public PopupView {
 public:
  struct InitialData {
    Model::MedalTrade::MedalTradeMstModel medalTradeMstModel;
    int medalCurrentNum{}, exchangedNum{};
    SpritePtr objectSprite, medalSprite;
    CharacterAbilitySpecialEffectMstModelRepository::Models characterAbilitySpecialEffectMstList;
  };
  bool SetData(const BaseInitialData& data) override;

  const Model::MedalTrade::MedalTradeMstModel& MedalTradeMstModel() const { return initData.medalTradeMstModel; }
  int MedalExchangeCurrentValue() const { return medalExchangeCurrentValue; }

  void AllExchange() { Choose(MostPossible()); }

 protected:
  void OnCreate() override;

 private:
  int Limit() const;         // exchanges that are left
  int MostPossible() const;  // for which there are medals, too; what is free is taken one at a time
  void ShowGoods();
  void Choose(int count);
  void SelectInputField();
  void InputFieldChatTextOnEndEdit(const std::string& typed);

  WIRED(Text, titleText);
  WIRED(Image, objectImage);
  WIRED(Image, gvgSpecialEffectImage);
  WIRED(Text, countText);
  WIRED(Text, itemNameText);
  WIRED(Image, needMedalImage);
  WIRED(Text, medalNumText);
  WIRED(Text, medalLimitText);
  WIRED(CountStepper, stepper);
  WIRED(InputField, medalExchangeValueInputField);  // its placeholder is the chosen number
  WIRED(Button, allButton);
  WIRED_AS(CommonButtonView, allButtonView, "allButton");
  WIRED(Image, useMedalImage);
  WIRED(AmountChange, medalAmount);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(MedalTradeExchangeValidationButton, okButton);
  WIRED_AS(CommonButtonView, okButtonView, "okButton");

  InitialData initData;
  int medalExchangeCurrentValue = 0;
};

// "MedalTradeExchangeConfirmPopup": what the exchange has brought.
class MedalTradeExchangeConfirmPopupView : public PopupView {
 public:
  struct InitialData {
    std::string itemName;
    int fixExchangeCount{}, timesExchangedCount{};  // goods of one exchange, and exchanges
    Ptr<const Net::Http::MedalTrade::ExchangeItemRes> exchangeItemRes;
    int objectType{};
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, confirmText);
  WIRED(HidePagePopupButton, okButton);
};

}  // namespace Varek::View::MedalTrade
