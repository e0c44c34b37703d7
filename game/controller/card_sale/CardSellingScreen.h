#pragma once
#include "game/controller/card_sale/CardPickScreen.h"
#include "game/view/card_sale/CardSaleFooterParts.h"

namespace Varek::Controller::Common {

// What both sales of cards add to the picking: the running yield, a recommendation, and a warning of rare cards.
class CardSellingScreen : public CardPickScreen,
                          public ICardResetEventHandler,
                          public ICardRecommendEventHandler,
                          public ICardSaleOnEventHandler {
 public:
  void OnClickCardReset() override;
  void OnClickCardRecommend() override;
  void OnClickCardSaleButton() override;

 protected:
  struct PopupNames {
    const char *highRarity, *confirmation;
  };

  virtual PopupNames Popups() const = 0;
  void ShowFooter() override;
  void OnPicksChanged() override;
  std::string Message(Outcome outcome) const override;

  WIRED(View::CardSale::CardSaleFooterParts, footerParts);
  WIRED(View::CardSale::CardSaleFooterButtonParts, footerButtonParts);

 private:
  int Gold() const;
  bool HasOneMoreRecommendation() const;
  void ShowConfirmation();
};

}  // namespace Varek::Controller::Common
