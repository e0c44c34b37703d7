#include "game/view/gacha/GachaConfirmCommonPopupView.h"

#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/ViewDefine.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/view/common/Copies.h"
#include "game/view/gacha/GachaSpecialButtonViews.h"

namespace Varek::View::Gacha {

PREFAB("Prefab/Varek/Gacha/GachaPopup/GachaConfirmOKPopup", GachaConfirmPopupView);

void GachaConfirmPricePartsView::SetAmountPart(int currentAmount, int remainingAmount, int price, bool isUseDefault,
                                               bool isShowEnoughParts) {
  amountCount = currentAmount;
  this->remainingAmount = remainingAmount;
  this->price = price;
  this->isShowEnoughParts = isShowEnoughParts;
  SetUseDefault(isUseDefault);
}

void GachaConfirmPricePartsView::SetUseDefault(bool isUseDefault) {
  if (!IsShowEnough()) return crystalAmount->ShowHeld(amountCount);
  crystalAmount->Show(amountCount, isUseDefault ? remainingAmount : amountCount);
  crystalAmount->SetColors(ViewDefine::labelBlack2Color,
                           isUseDefault ? ViewDefine::labelRed2Color : ViewDefine::labelBlack2Color);
}

void GachaConfirmPricePartsView::SetOtherPayItemInfo(const ItemModel& item, int price, bool defaultUse) {
  otherPayItemView->SetActive(true);
  otherPayItemView->SetInfo(item.Name(), item.Count(), item.Count() - price, price, item.EndTime());
  SetUseOtherPayItem(defaultUse);
}

void GachaConfirmPricePartsView::SetUseOtherPayItem(bool isUseOther) {
  otherPayItemView->SetUseState(isUseOther);
  SetUseDefault(!(isUseOther && otherPayItemView->CanPay()));
}

void GachaConfirmButton::Execute(IGachaEventHandler& controller) {
  GetComponentInParent<GachaConfirmCommonPopupView>()->Confirm(controller);
}

GachaConfirmCommonPopupView::InitialData::InitialData(Ptr<GachaSeriesModel> series, const GachaOneTimeButtonView& view,
                                                      int currentAmount, Ptr<const GachaMstContainer> container,
                                                      Callback<> cancelAct)
    : gachaSeriesModel(std::move(series)),
      gachaMstModel(view.GachaMstModel()),
      price(view.Price()),
      repeatCount(view.RepeatCount()),
      currentAmount(currentAmount),
      remainingCount(view.RemainingCount()),
      medalInfoStr(gachaSeriesModel->gachaSeriesMstModel->noticeMessage),
      isCampaignGacha(gachaSeriesModel->IsCampaignGacha()),
      gachaMstContainer(std::move(container)),
      cancelAct(std::move(cancelAct)) {}

bool GachaConfirmCommonPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (initial) Init(*initial);
  return initial;
}

void GachaConfirmCommonPopupView::Init(const InitialData& data) {
  initData = data;
  const auto& [series, draw, price, repeatCount, currentAmount, remainingCount, notice, isCampaign, masters, cancel] =
      initData;
  if (cancel) cancelBtn->SetAction(cancel);

  auto payItem = draw && draw.IsOtherItemPay() ? ItemModelRepository::GetByItemMstId(draw->payItemId) : nullptr;
  if (payItem && !payItem->IsVisibleOtherPayItem()) payItem = nullptr;
  const bool canPayWithItem = payItem && payItem->CanUseOtherPayItem(price);
  useOtherPayItem = currentAmount < price && canPayWithItem;

  const bool isSetItemIncluded = series->IsMustShowConfirmPopupBonusText(draw);
  SetConfirmText(isSetItemIncluded);
  SetItemImage(IsTicketGacha() ? TicketItem() : ItemMstModel());
  ticketAmountParts->GetObject().SetActive(IsTicketGacha());
  pricePartsView->SetActive(!IsTicketGacha());
  SetAmountText(currentAmount, price, payItem);
  SetBonusText(isSetItemIncluded);
  SetCollectionText();

  const bool isCounted = draw && (draw.IsLimitedGacha() || draw.IsDailyLimitedGacha()) && !isCampaign;
  remainingText->SetText(GachaDefine::GachaConfirmRemainingText(remainingCount));
  remainingText->GetObject().SetActive(isCounted && !GachaLoopButtonView::IsAdLoop(draw));
  medalInfoText->SetText(LocalizationManager::ReplaceLinebreaker(notice));
  medalInfoText->GetObject().SetActive(!notice.empty());

  // Who can pay in one way only has no choice.
  if (currentAmount >= price && canPayWithItem)
    pricePartsView->SetOtherPayItemCheckButtonAction({this, &GachaConfirmCommonPopupView::OnClickOtherPayCheckButton});
}

void GachaConfirmCommonPopupView::SetAmountText(int currentAmount, int price, const Ptr<ItemModel>& otherPayItemModel) {
  const int left = currentAmount - price;
  okButtonView->SetState(left >= 0 || (otherPayItemModel && otherPayItemModel->Count() >= price), false);
  if (IsTicketGacha()) {
    ticketAmountParts->Show(currentAmount, left);
  } else {
    ShowCrystals(left, true, otherPayItemModel);
  }
}

void GachaConfirmCommonPopupView::ShowCrystals(int remainingAmount, bool isShowEnoughParts,
                                               const Ptr<ItemModel>& otherPayItemModel) {
  pricePartsView->SetAmountPart(initData.currentAmount, remainingAmount, initData.price, true, isShowEnoughParts);
  if (otherPayItemModel) pricePartsView->SetOtherPayItemInfo(*otherPayItemModel, initData.price, useOtherPayItem);
}

ItemMstModel GachaConfirmCommonPopupView::TicketItem() const {
  return initData.gachaMstContainer->ItemMstModelList().Find(initData.gachaMstModel.OrBlank().payItemId);
}

void GachaConfirmCommonPopupView::SetItemImage(const ItemMstModel& item) {
  ticketImage->GetObject().SetActive(false);
  if (!item) return;
  ticketLoad.Start(ItemAssetLoader::LoadItemSprite(item), [this](const SpritePtr& picture) {
    if (!picture) return;
    ticketImage->SetSprite(picture);
    ticketImage->GetObject().SetActive(true);
  });
}

void GachaConfirmCommonPopupView::SetBonusText(bool isBonusGacha) {
  const GachaSeriesModel& series = *initData.gachaSeriesModel;
  std::vector<Model::Gacha::GachaBonus> bonuses;
  if (!isBonusGacha) {
  } else if (series.IsConstantBonusGacha()) {
    for (const auto& bonus : series.GachaBonusTargetMstModelList())
      bonuses.push_back(MakePtr<const GachaBonusMstModel>(bonus));
  } else if (series.IsCountBonusRepeatLimitReached()) {
    bonuses = series.GachaBonusCurrentCommonMstModelList();
  } else if (series.IsStepupLapBonusRepeatLimitReached()) {
    bonuses.push_back(MakePtr<const GachaStepupLapBonusMstModel>(series.LimitRepeatStepupLapBonus()));
  } else if (series.IsShowBonusSelectionPopupBeforeDraw() && series.SelectedBonusMstModel()) {
    bonuses.push_back(series.SelectedGachaBonusMstModel());
  }
  bool hasLines = false;
  for (const auto& bonus : bonuses) {
    const auto [name, num] = series.GetBonusDetailMstModelCommonData(*initData.gachaMstContainer, bonus, false);
    if (name.empty() || num == 0) continue;
    hasLines = true;
    AddCopy(Ref<Text>(bonusItemTextPrefab), bonusItemParentObject.Get())
        ->SetText(num > 1 ? Format(GachaDefine::GachaConfirmBonusItemText, name, ToStringExtand::ToStringWithComma(num))
                          : name);
  }
  bonusItemParentObject->SetActive(hasLines);
}

void GachaConfirmCommonPopupView::SetCollectionText() {
  const GachaSeriesModel& series = *initData.gachaSeriesModel;
  const bool isComplete = series.IsCompletedCollectionGacha();
  const TextKey& words =
      isComplete ? GachaDefine::CollectionGachaCompleteInfoText : GachaDefine::PaidColectionGachaInfoText;
  collectionGachaInfoText->SetText(words());
  collectionGachaInfoText->GetObject().SetActive(!IsTicketGacha() && (isComplete || series.IsPaidCollectionGacha()));
}

void GachaConfirmCommonPopupView::OnClickOtherPayCheckButton() {
  useOtherPayItem = !useOtherPayItem;
  pricePartsView->SetUseOtherPayItem(useOtherPayItem);
}

void GachaConfirmPopupView::SetConfirmText(bool isSetItemIncluded) {
  const auto& [series, draw, price, repeatCount, currentAmount, remainingCount, notice, isCampaign, masters, cancel] =
      InitData();
  const std::string cost = ToStringExtand::ToStringWithComma(price);
  constexpr const char* lineBreak = "\n";
  confirmText->SetText(
      IsTicketGacha() ? GachaDefine::TicketGachaConfirmText(TicketItem().OrBlank().name, cost, lineBreak, repeatCount)
      : series->IsFreeStepupGacha() ? GachaDefine::StepupGachaFreeConfirmText(repeatCount)
      : draw.IsFree() || draw.IsLoop()
          ? GachaDefine::GachaFreeConfirmText(series->gachaSeriesMstModel->name)
          : (isSetItemIncluded ? GachaDefine::GachaConfirmBonusText : GachaDefine::GachaConfirmText)(cost, lineBreak,
                                                                                                     repeatCount));
}

}  // namespace Varek::View::Gacha
