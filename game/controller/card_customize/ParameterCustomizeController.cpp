#include "game/controller/card_customize/ParameterCustomizeController.h"

#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/model/item/ItemModel.h"
#include "game/net/card/CardApi.h"
#include "game/view/card_customize/MaterialAddPopupView.h"
#include "game/view/card_merge/CardMergePopupView.h"
#include "game/view/common/Copies.h"

namespace Varek::Controller::CardCustomize {

SCENE("ParameterCustomize", ParameterCustomizeController);

using View::CardCustomize::EffectType;

void ParameterCustomizeController::Initialize(const BaseInitialData& data) {
  if (const auto* given = data.As<InitialData>()) baseCardDataId = given->cardDataId;
}

RoutineOf<bool> ParameterCustomizeController::Load() {
  if (!co_await CardGrowthScreen::Load()) co_return false;
  const auto held = co_await CardApi::GetCustomParameterMaterialList({}, ShowErrorsAndLeave());
  if (!held) co_return false;
  for (const auto& record : held->itemDataList)
    if (const auto item = ItemMstModelRepository::GetByItemMstId(record.itemMstId))
      materials.push_back({item, record.num});
  co_return true;
}

bool ParameterCustomizeController::FindBase() {
  if (baseCardDataId != 0) StoreBase(baseCardDataId, CardType::Weapon);
  return CardGrowthScreen::FindBase();
}

bool ParameterCustomizeController::IsBase(const CardModel& card) const {
  return static_cast<bool>(CardParameterCustomMstModelRepository::GetByCardMstId(card.CardMstId()));
}

RoutineOf<bool> ParameterCustomizeController::Preview() {
  auto& page = *parameterCustomizeView;
  const auto limits = CardParameterCustomMstModelRepository::GetByCardMstId(baseCardModel->CardMstId());
  allotment = ParameterAllotment(*baseCardModel, *limits, materials);
  page.cardStatus->Initialize(*baseCardModel);
  page.baseCardFrame->Initialize(*baseCardModel);
  page.Show(allotment);
  co_return true;
}

void ParameterCustomizeController::OnClickAddMaterialButton() {
  if (baseCardModel && !IsGrowing())
    OnShowPopup("MaterialAddPopup", MaterialAddPopupView::InitialData{baseCardModel, allotment});
}

void ParameterCustomizeController::OnClickMaterialPopupOkButton(const ParameterAllotment& chosen) {
  allotment = chosen;
  parameterCustomizeView->Show(allotment);
  OnHidePopup(GetCurrentPopupView());
}

void ParameterCustomizeController::OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data,
                                               Callback<> callback, const std::string& path) {
  if (pagePopupName != "CardMergePopup")
    return CardGrowthScreen::OnShowPopup(pagePopupName, data, std::move(callback), path);
  if (!baseCardModel) return;
  CardGrowthScreen::OnShowPopup(
      pagePopupName,
      CardMergePopupView::InitData{baseCardModel, CardPreMergeDataModelRepository::CreateCardPreMergeDataModel(
                                                      *baseCardModel, allotment.CategoryDataDic())});
}

// The result doesn't hold it back.
void ParameterCustomizeController::OnPressAndroidBackKey() {
  if (isResultShown)
    BaseController::OnPressAndroidBackKey();
  else
    CardGrowthScreen::OnPressAndroidBackKey();
}

void ParameterCustomizeController::ShowGrowing(bool isGrowing) {
  CoverFooter({parameterCustomizeEffectConteiner, &effectMaskImage->GetObject()});
  effectMaskImage->GetObject().SetActive(isGrowing);
  parameterCustomizeView->executeButton->SetInteractable(!isGrowing && allotment.AllSelectedNum() > 0);
}

// Once the player has heard of a failure, the screen begins anew: the materials may be gone.
RoutineOf<GrowthScreen::Outcome> ParameterCustomizeController::Send() {
  Net::Http::Card::ParameterCustomizeReq request{.baseCardDataId = baseCardModel->CardDataId()};
  for (const auto& [itemMstId, num, category] : allotment.SelectedItemList()) {
    const auto item = std::ranges::find(itemModelList, itemMstId, [](const auto& item) { return item->ItemMstId(); });
    if (num > 0 && item != itemModelList.end())
      request.materialItemList.push_back({(*item)->ItemDataId(), itemMstId, num, static_cast<int>(category) + 1});
  }
  const auto answer =
      co_await CardApi::CustomParameter(request, {}, ShowErrors({this, &ParameterCustomizeController::Restart}));
  if (!answer || !answer->cardData) co_return {Outcome::Failed};
  customizedCard = *answer->cardData;
  co_return {Outcome::Done};
}

Routine ParameterCustomizeController::Present() {
  auto& page = *parameterCustomizeView;
  const auto result = AddCopy(parameterCustomizeEffect, parameterCustomizeEffectConteiner.Get());
  result->GetObject().SetActive(false);
  result->InitializeParameterCustomize(*baseCardModel, customizedCard);
  SoundManager::Instance()->Play(DefaultContainer::Resolve<ICommonSeConfig>()->SeParameterCustomizeAnimation());
  page.material->StartMaterialAnimation();
  co_await Seconds(1);
  page.baseCardFrame->SwitchEffectMaterial(EffectType::MergeEffect);
  page.Animation();
  co_await Until([&page] { return page.IsAnimationAtEnd(); });
  page.baseCardFrame->SwitchEffectMaterial(EffectType::GrowWeaponEffect);
  co_await Seconds(1);
  result->GetObject().SetActive(true);
  isResultShown = true;
  ForgetSkip();
  co_await UntilSkipped();
}

}  // namespace Varek::Controller::CardCustomize
