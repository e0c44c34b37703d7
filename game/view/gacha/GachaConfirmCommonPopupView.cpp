/*
 * Asks the player to confirm a draw and shows its price, the bonuses that come with it and the
 * notices of the series. SetData hands its data to Init, which stores it, settles whether crystals
 * or another item pay, fills in the parts and lays them out last. The check button switches the
 * way of paying later, which redraws the prices and the question. OK looks up the popup around it
 * and calls its Confirm, which passes the draw on to the screen.
 */
#include "game/view/gacha/GachaConfirmCommonPopupView.h"

#include <algorithm>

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
  // The numbers are kept because SetUseDefault draws from them again when the way of paying
  // changes, so this has to run before an item is set.
  amountCount = currentAmount;
  this->remainingAmount = remainingAmount;
  this->price = price;
  this->isShowEnoughParts = isShowEnoughParts;
  SetUseDefault(isUseDefault);
}

void GachaConfirmPricePartsView::SetUseDefault(bool isUseDefault) {
  if (!IsShowEnough()) return crystalAmount->ShowHeld(amountCount);
  // With 1000 crystals and a price of 300, paying in crystals shows 1000 and 700, the second in
  // red; paying with the item shows 1000 twice, in black.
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
  // An item that is chosen but can't pay leaves the crystals shown as spent.
  SetUseDefault(!(isUseOther && otherPayItemView->CanPay()));
}

void GachaConfirmButton::Execute(IGachaEventHandler& controller) {
  // The button has to sit under the popup, as that is how it finds whose Confirm to call.
  GetComponentInParent<GachaConfirmCommonPopupView>()->Confirm(controller);
}

// The first initializer moves series away, so the later ones read the member instead. That works
// only while gachaSeriesModel is declared before them in the struct.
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
  // Stored first, since the helpers called below read initData and not the argument.
  initData = data;
  if (data.cancelAct) frame->cancelBtn->SetAction(data.cancelAct);
  const auto payItem = VisiblePayItem();
  const bool hasEnough = data.currentAmount >= data.price,
             canPayWithItem = payItem && payItem->CanUseOtherPayItem(data.price);
  // Crystals go first: the item is preselected only if they fall short and it can pay, as with 100
  // crystals against a price of 300. The question and the prices read this flag, so it is set
  // before them.
  useOtherPayItem = !hasEnough && canPayWithItem;

  const int bonuses =
      SetBonusText(data.gachaMstModel && data.gachaSeriesModel->IsMustShowConfirmPopupBonusText(data.gachaMstModel));
  hasBonus = bonuses > 0;
  SetConfirmText(hasBonus);
  SetItemImage(IsTicketGacha() ? TicketItem() : ItemMstModel());
  ticketAmountParts->GetObject().SetActive(IsTicketGacha());
  pricePartsView->SetActive(!IsTicketGacha());
  SetAmountText(data.currentAmount, data.price, payItem);
  SetNotices();
  // This comes last, since it measures the notices that SetNotices has filled in, shown or hidden.
  Arrange(bonuses);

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
  // With 100 crystals and a price of 300, left is -200, and OK is open only if at least 300 of the
  // other item are held.
  frame->okButtonView->SetState(left >= 0 || (otherPayItemModel && otherPayItemModel->Count() >= price), false);
  if (IsTicketGacha()) {
    ticketAmountParts->Show(currentAmount, left);
  } else {
    ShowCrystals(left, true, otherPayItemModel);
  }
}

void GachaConfirmCommonPopupView::ShowCrystals(int remainingAmount, bool isShowEnoughParts,
                                               const Ptr<ItemModel>& otherPayItemModel) {
  // Crystals are drawn as the way to pay at first; if there is an item, the next call redraws them
  // by useOtherPayItem.
  pricePartsView->SetAmountPart(initData.currentAmount, remainingAmount, initData.price, true, isShowEnoughParts);
  if (otherPayItemModel) pricePartsView->SetOtherPayItemInfo(*otherPayItemModel, initData.price, useOtherPayItem);
}

ItemMstModel GachaConfirmCommonPopupView::TicketItem() const {
  return initData.gachaMstContainer->ItemMstModelList().Find(initData.gachaMstModel.OrBlank().payItemId);
}

void GachaConfirmCommonPopupView::SetItemImage(const ItemMstModel& item) {
  // Hidden until a picture has arrived, so a missing item or a failed load leaves no image.
  ticketImage->GetObject().SetActive(false);
  if (!item) return;
  ticketLoad.Start(this, ItemAssetLoader::LoadItemSprite(item), [this](const SpritePtr& picture) {
    if (!picture) return;
    ticketImage->SetSprite(picture);
    ticketImage->GetObject().SetActive(true);
  });
}

// How many come with the draw after all.
int GachaConfirmCommonPopupView::SetBonusText(bool isBonusGacha) {
  // The branches below are tried in order and at most one fills the list, so a constant series
  // doesn't list a repeating or chosen bonus.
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
  int lines = 0;
  for (const auto& bonus : bonuses) {
    const auto [name, num] = series.GetBonusDetailMstModelCommonData(*initData.gachaMstContainer, bonus, false);
    // A bonus without a name or a number isn't counted either, or Arrange would make room for a
    // line that isn't there.
    if (name.empty() || num == 0) continue;
    lines++;
    // Copies are added and none removed, so a second run would list the bonuses twice.
    AddCopy(Ref<Text>(bonusItemTextPrefab), bonusItemParentObject.Get())
        ->SetText(num > 1 ? Format(GachaDefine::GachaConfirmBonusItemText, name, ToStringExtand::ToStringWithComma(num))
                          : name);
  }
  bonusItemParentObject->SetActive(lines > 0);
  return lines;
}

void GachaConfirmCommonPopupView::SetNotices() {
  const GachaMstModel& draw = initData.gachaMstModel;
  // Even a limited draw hides the line when its count is notCounted, which is no number to show.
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

// More bonuses than there is room for push up what stands above them. The frame ends below the last notice.
void GachaConfirmCommonPopupView::Arrange(int bonuses) {
  constexpr float gap = 10, buttonRoom = 118;
  // Bonuses that fit give 0. Two too many give 2, and so twice the shift of one, unless the
  // maximum is lower.
  const int overflow = std::clamp(bonuses - GachaDefine::MaxBonusCountCanShowWithDefaultGachaConfirmPopupView, 0,
                                  GachaDefine::GachaConfirmPopupViewOverflowBonusMaxCount);
  const float shift = overflow * GachaDefine::DefaultGachaConfirmPopupViewArrangeHeightPositionPerOverflowBonus;
  // The parts move from where they stand, so a second call would shift them again.
  for (SceneObject* part : {&confirmText->GetObject(), &ticketImage->GetObject(), &ticketAmountParts->GetObject(),
                            &pricePartsView->GetObject(), bonusItemParentObject.Get()})
    part->GetTransform().SetAnchoredPosition(part->GetTransform().AnchoredPosition() + Vector2{0, shift});

  // Notices stack downwards from here, and a hidden one takes no room. With bonuses and a single
  // notice 92 high, bottom goes from -230 to -230 - 92 - 10 = -332, and the room for the buttons
  // makes it -450.
  float bottom = MedalInfoYPos(hasBonus, remainingText->GetObject().IsActiveSelf());
  for (const Ref<Text>& notice :
       {Ref<Text>(medalInfoText), Ref<Text>(remainingText), Ref<Text>(collectionGachaInfoText)}) {
    Transform& place = notice->GetObject().GetTransform();
    place.SetAnchoredPosition({place.AnchoredPosition().x, bottom});
    if (notice->GetObject().IsActiveSelf()) bottom -= notice->PreferredHeight() + gap;
  }
  bottom -= buttonRoom;
  const float top = frameTop + shift;
  Transform& popup = GetObject().GetTransform();
  const float half = popup.Size().y / 2;
  // In a popup 1000 high, top 250 and bottom -450 put the frame 250 from the upper edge and 50
  // from the lower. Its centre is then 100 below the popup's, a tenth of the height, which makes
  // the pivot 0.5 - 0.1 = 0.4.
  frame->GetObject().GetTransform().Stretch(0, 0, half - top, half + bottom);
  popup.SetPivot({0.5f, 0.5f + (top + bottom) / 4 / half});  // what comes to the middle of the screen
}

void GachaConfirmCommonPopupView::OnClickOtherPayCheckButton() {
  useOtherPayItem = !useOtherPayItem;
  pricePartsView->SetUseOtherPayItem(useOtherPayItem);
  // The question depends on the way of paying, so it is asked anew; the bonuses haven't changed,
  // and hasBonus still holds from Init.
  SetConfirmText(hasBonus);
}

float GachaConfirmPopupView::MedalInfoYPos(bool isSetItemIncluded, bool) const {
  constexpr float medalInfoPartsSetItemYPos = -230, medalInfoPartsNormalYPos = -80, medalInfoPartsBeginnerYPos = -105;
  const GachaMstModel& draw = InitData().gachaMstModel;
  // Bonuses, a free draw or a loop take the lowest place, whatever the banner. The remaining draws
  // play no part here.
  if (isSetItemIncluded || draw.IsFree() || draw.IsLoop()) return medalInfoPartsSetItemYPos;
  return GachaContext::IsBeginnerStepupBanner(InitData().gachaSeriesModel->gachaSeriesMstModel->gachaGroupId)
             ? medalInfoPartsBeginnerYPos
             : medalInfoPartsNormalYPos;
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
  // The order decides where cases overlap: a ticket or other item comes before free draws, a free
  // step-up before other free draws, and those before bonuses.
  if (IsTicketGacha() || UseOtherPayItem())
    return GachaDefine::TicketGachaConfirmText(TicketItem().OrBlank().name, cost, lineBreak, count);
  if (series.IsFreeStepupGacha()) return GachaDefine::StepupGachaFreeConfirmText(count);
  if (draw.IsFree() || draw.IsLoop()) return GachaDefine::GachaFreeConfirmText(series.gachaSeriesMstModel->name);
  if (isSetItemIncluded) return GachaDefine::GachaConfirmBonusText(cost, lineBreak, count);
  return GachaDefine::GachaConfirmText(cost, lineBreak, count);
}

}  // namespace Varek::View::Gacha
