#include "game/view/gacha/GachaConfirmCommonPopupView.h"

#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/ViewDefine.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/view/common/Copies.h"
#include "game/view/gacha/button/GachaSpecialButtonViews.h"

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
      isCampaignGacha(gachaSeriesModel->IsCampaignGacha() && !gachaSeriesModel->IsRecycleGacha() &&
                      !gachaSeriesModel->IsLimitBreakGacha()),
      gachaMstContainer(std::move(container)),
      cancelAct(std::move(cancelAct)) {}

bool GachaConfirmCommonPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (initial) Init(*initial);
  return initial;
}

void GachaConfirmCommonPopupView::Init(const InitialData& data) {
  initData = data;
  if (data.cancelAct) cancelBtn->SetAction(data.cancelAct);
  const auto payItem = VisiblePayItem();
  const bool hasEnough = data.currentAmount >= data.price,
             canPayWithItem = payItem && payItem->CanUseOtherPayItem(data.price);
  useOtherPayItem = !hasEnough && canPayWithItem;

  hasBonus =
      SetBonusText(data.gachaMstModel && data.gachaSeriesModel->IsMustShowConfirmPopupBonusText(data.gachaMstModel));
  SetConfirmText(hasBonus);
  SetItemImage(IsTicketGacha() ? TicketItem() : ItemMstModel());
  ticketAmountParts->GetObject().SetActive(IsTicketGacha());
  pricePartsView->SetActive(!IsTicketGacha());
  SetAmountText(data.currentAmount, data.price, payItem);
  SetNotices();

  // Who can pay in one way only has no choice.
  const Callback<> choose(this, &GachaConfirmCommonPopupView::OnClickOtherPayCheckButton);
  pricePartsView->SetOtherPayItemCheckButtonAction(hasEnough && canPayWithItem ? choose : nullptr);
}

Ptr<ItemModel> GachaConfirmCommonPopupView::VisiblePayItem() const {
  const GachaMstModel& draw = initData.gachaMstModel;
  const auto item = draw && draw.IsOtherItemPay() ? ItemModelRepository::GetByItemMstId(draw->payItemId) : nullptr;
  return item && item->IsVisibleOtherPayItem() ? item : nullptr;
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
  ticketLoad.Start(this, ItemAssetLoader::LoadItemSprite(item), [this](const SpritePtr& picture) {
    if (!picture) return;
    ticketImage->SetSprite(picture);
    ticketImage->GetObject().SetActive(true);
  });
}

// False when nothing comes with the draw after all.
bool GachaConfirmCommonPopupView::SetBonusText(bool isBonusGacha) {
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
  return hasLines;
}

void GachaConfirmCommonPopupView::SetNotices() {
  const GachaMstModel& draw = initData.gachaMstModel;
  const bool isCounted = draw && (draw.IsLimitedGacha() || draw.IsDailyLimitedGacha()) && !initData.isCampaignGacha &&
                         initData.remainingCount != GachaOneTimeButtonView::notCounted;
  remainingText->SetText(
      GachaDefine::GachaConfirmRemainingText(ToStringExtand::ToStringWithComma(initData.remainingCount)));
  remainingText->GetObject().SetActive(isCounted && !GachaLoopButtonView::IsAdLoop(draw));

  medalInfoText->SetText(LocalizationManager::ReplaceLinebreaker(initData.medalInfoStr));
  medalInfoText->GetObject().SetActive(!initData.medalInfoStr.empty());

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
  SetConfirmText(hasBonus);
}

void GachaConfirmPopupView::SetConfirmText(bool isSetItemIncluded) {
  confirmText->SetText(Question(isSetItemIncluded));
}

std::string GachaConfirmPopupView::Question(bool isSetItemIncluded) const {
  constexpr const char* lineBreak = "\n";
  const int count = InitData().repeatCount;
  const std::string cost = ToStringExtand::ToStringWithComma(InitData().price);
  const GachaSeriesModel& series = *InitData().gachaSeriesModel;
  const GachaMstModel& draw = InitData().gachaMstModel;
  if (IsTicketGacha() || UseOtherPayItem())
    return GachaDefine::TicketGachaConfirmText(TicketItem().OrBlank().name, cost, lineBreak, count);
  if (series.IsFreeStepupGacha()) return GachaDefine::StepupGachaFreeConfirmText(count);
  if (draw.IsFree() || draw.IsLoop()) return GachaDefine::GachaFreeConfirmText(series.gachaSeriesMstModel->name);
  if (isSetItemIncluded) return GachaDefine::GachaConfirmBonusText(cost, lineBreak, count);
  return GachaDefine::GachaConfirmText(cost, lineBreak, count);
}

}  // namespace Varek::View::Gacha
