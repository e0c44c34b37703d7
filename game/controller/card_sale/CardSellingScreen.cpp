/*
 * Keeps the sale footer in step with the picked cards and leads from the sale button to the
 * confirmation. Reset and recommendation both replace picks and then go through OnPicksChanged,
 * which redraws and warns once the gold reaches the limit. The popup names come from the derived
 * screen through Popups.
 */
#include "game/controller/card_sale/CardSellingScreen.h"

#include "game/config/card_sale/CardSaleConfig.h"
#include "game/config/storage/StorageConfig.h"
#include "game/view/card_sale/CardConfirmPopups.h"

namespace Varek::Controller::Common {

using Config::CardSaleConfig;
using namespace Model::CardSale;

int CardSellingScreen::Gold() const { return YieldOf(picks).at(CardSaleConfig::GoldItemIndex); }

bool CardSellingScreen::HasOneMoreRecommendation() const {
  return OffersRecommendation(mainView->GetCardModel(), objectType);
}

void CardSellingScreen::ShowFooter() {
  footerParts->SetCardSaleFooter(static_cast<int>(picks.size()), View::CardSale::GoldFrom(Gold()));
  footerButtonParts->SetCardResetButton(!picks.empty());
  footerButtonParts->SetCardRecommendButton(HasOneMoreRecommendation());
}

// The limit only warns.
void CardSellingScreen::OnPicksChanged() {
  ShowPicks();
  if (Gold() >= CardSaleConfig::MaxGoldAmount) OnShowPopup(CardGoldLimitCannotSelectPopupName);
}

void CardSellingScreen::OnClickCardReset() {
  picks.clear();
  OnPicksChanged();
}

void CardSellingScreen::OnClickCardRecommend() {
  if (!HasOneMoreRecommendation()) return;
  picks = Recommendation(mainView->GetCardModel(), objectType);
  OnPicksChanged();
  // A recommendation may come out empty, and front() below needs at least one card.
  if (picks.empty()) return;
  // Set after OnPicksChanged, so the button ends up off whatever HasOneMoreRecommendation says.
  footerButtonParts->SetCardRecommendButton(false);
  mainView->JumpToCard(picks.front());
}

void CardSellingScreen::OnClickCardSaleButton() {
  if (IsOpenPopup()) return;
  // Rare cards put one more question first. Its OK button runs ShowConfirmation too, so both ways
  // end in the same popup.
  if (!HasHighRarity(picks)) return ShowConfirmation();
  OnShowPopup(Popups().highRarity,
              GeneralPopupView::InitData{.description = CardSaleConfig::CardHighRarityIncludedText(),
                                         .okAct = {this, &CardSellingScreen::ShowConfirmation},
                                         .isAndroidBackEnable = true});
}

void CardSellingScreen::ShowConfirmation() {
  OnShowPopup(Popups().confirmation, View::CardSale::CardConfirmPopup::InitData{picks, YieldOf(picks)});
}

std::string CardSellingScreen::Message(Outcome outcome) const {
  return outcome == Outcome::Refused ? StorageConfig::StorageSellNoComplateText() : "";
}

}  // namespace Varek::Controller::Common
