/*
 * Fills the popups that stand around a draw: the refusal that leads on to the shop, the
 * confirmation of a limit-break draw, and simpler ones with a picture or fixed texts. The first
 * two build on GachaConfirmCommonPopupView and override its hooks for the text and the height of
 * the medal info, reading what they need from InitData(). The refusal's data is gathered by its
 * constructor from the series and, if there is one, from the button of the draw. The refusal and
 * promotion popups answer false to data of another type and leave the popup as it was.
 */
#include "game/view/gacha/GachaRefusePopupView.h"

#include "game/config/gacha/GachaDefine.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::Gacha {

PREFAB("Prefab/Varek/Gacha/GachaPopup/GachaRefusePopup", GachaRefusePopupView);
PREFAB("Prefab/Varek/Gacha/GachaPopup/GachaPromotionPopup", GachaPromotionPopupParts);
PREFAB("Prefab/Varek/Gacha/GachaPopup/LimitBreakGachaConfirmOKPopup", LimitBreakGachaConfirmPopupView);
PREFAB("Prefab/Varek/Gacha/GachaPopup/LimitBreakGachaWarningPopup", LimitBreakGachaWarningPopupView);
PREFAB("Prefab/Varek/Gacha/GachaPopup/GachaOverPopup", GachaOverPopupView);

// The series has to be set, since the body reads it in every case. Without a view the model, price
// and remaining count keep their defaults.
GachaRefusePopupView::InitialData::InitialData(int currentAmount, bool gachaRefused, Ptr<GachaSeriesModel> series,
                                               Ptr<const GachaMstContainer> container, Callback<> cancelAct,
                                               Ref<GachaOneTimeButtonView> view)
    : gachaRefused(gachaRefused) {
  this->currentAmount = currentAmount;
  if (view) {
    gachaMstModel = view->GachaMstModel();
    price = view->Price();
    remainingCount = view->RemainingCount();
  }
  if (gachaRefused) medalInfoStr = series->gachaSeriesMstModel->noticeMessage;
  isCampaignGacha = series->IsCampaignGacha();
  // Moved only now, because the lines above still read through series.
  gachaSeriesModel = std::move(series);
  gachaMstContainer = std::move(container);
  this->cancelAct = std::move(cancelAct);
}

bool GachaRefusePopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  // Copied before Init, since SetConfirmText reads this member and not the initial data.
  gachaRefused = initial->gachaRefused;
  Init(*initial);
  // That a collection is complete concerns only who draws.
  collectionGachaInfoText->SetText(GachaDefine::PaidColectionGachaInfoText());
  collectionGachaInfoText->GetObject().SetActive(InitData().gachaSeriesModel->IsPaidCollectionGacha());
  // Exactly one of the two buttons is active: tickets are got by trading medals, crystals in the
  // shop.
  frame->okButton->GetObject().SetActive(!IsTicketGacha());
  frame->medalTradeButton->GetObject().SetActive(IsTicketGacha());
  return true;
}

void GachaRefusePopupView::SetConfirmText(bool isSetItemIncluded) {
  // Tickets are asked about first, so their text wins whether or not a draw was refused.
  confirmText->SetText(IsTicketGacha() ? GachaDefine::TicketGachaRefuseText(TicketItem().OrBlank().name)
                       : gachaRefused  ? GachaDefine::GachaRefuseText()
                                       : GachaDefine::GachaToShopText());
}

// Nothing is spent.
void GachaRefusePopupView::SetAmountText(int currentAmount, int price, const Ptr<ItemModel>& otherPayItemModel) {
  if (IsTicketGacha()) {
    ticketAmountParts->ShowHeld(currentAmount);
  } else {
    // The model is missing when the popup was opened without a draw, so the second argument is
    // false then.
    ShowCrystals(currentAmount, static_cast<bool>(InitData().gachaMstModel), otherPayItemModel);
  }
}

float GachaRefusePopupView::MedalInfoYPos(bool isSetItemIncluded, bool isRemainingShown) const {
  // With a set item the info stands at -190 if the remaining count is shown and at -235 if not;
  // without one it is at 10 in both cases.
  constexpr float medalInfoPartsSetItemYPos = -235, medalInfoPartsRemaininTextSetItemYPos = -190,
                  medalInfoPartsNormalYPos = 10;
  if (!isSetItemIncluded) return medalInfoPartsNormalYPos;
  return isRemainingShown ? medalInfoPartsRemaininTextSetItemYPos : medalInfoPartsSetItemYPos;
}

bool GachaPromotionPopupParts::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  // Without a sprite the prefab's picture stays, and the popup still opens.
  if (initial && initial->PromotionSprite) promotionImage->SetSprite(initial->PromotionSprite);
  return initial;
}

void LimitBreakGachaConfirmPopupView::OnCreate() {
  GachaConfirmCommonPopupView::OnCreate();
  // As children of the text, the cards follow it wherever the layout puts it.
  chosenCards->GetObject().SetParent(&confirmText->GetObject(), false);
}

float LimitBreakGachaConfirmPopupView::MedalInfoYPos(bool isSetItemIncluded, bool isRemainingShown) const {
  constexpr float medalInfoPartsSetItemYPos = -430, medalInfoPartsRemaininTextSetItemYPos = -427.5f,
                  medalInfoPartsNormalYPos = -300;
  if (!isSetItemIncluded) return medalInfoPartsNormalYPos;
  return isRemainingShown ? medalInfoPartsRemaininTextSetItemYPos : medalInfoPartsSetItemYPos;
}

void LimitBreakGachaConfirmPopupView::SetConfirmText(bool isSetItemIncluded) {
  const std::string price = ToStringExtand::ToStringWithComma(InitData().price);
  confirmText->SetText(UseOtherPayItem() ? GachaDefine::TicketGachaConfirmText(TicketItem().OrBlank().name, price, "\n",
                                                                               InitData().repeatCount)
                                         : GachaDefine::LimitBreakGachaConfirmPopupText(price));
  const GachaSeriesModel& series = *InitData().gachaSeriesModel;
  int place = 0;
  // The views take places 0, 1 and 2 of the choice in order. A place without a card is hidden, and
  // OrBlank gives it a blank id for the lookups below.
  for (const auto& view : chosenCards->selectCardViews) {
    const CardMstModel card = series.GetLimitBreakGachaCardMstModelElement(place++);
    const int id = card.OrBlank().cardUniqueId;
    view->GetObject().SetActive(static_cast<bool>(card));
    view->SetUI(card, series.GetLimitBreakGachaCardMaxLimitBreakCount(id), series.IsLimitBreakGachaCardInDeck(id));
  }
  chosenCards->GetObject().SetActive(series.IsLimitBreakGachaCardMstModelListSet());
}

// Needs nothing from the data, so it can't fail.
bool LimitBreakGachaWarningPopupView::SetData(const BaseInitialData&) {
  descriptionText->SetText(GachaDefine::LimitBreakGachaMaterialNotSelectedDescriptionText());
  reasonText->SetText(GachaDefine::LimitBreakGachaMaterialNotSelectedReasonText());
  return true;
}

}  // namespace Varek::View::Gacha
