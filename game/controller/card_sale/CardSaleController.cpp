/*
 * Sells cards through the picks of the base class, and items one kind at a time through popups.
 * The material tab swaps the card parts for its own view, which is filled from
 * `materialModelList`. That list is rebuilt from the item repository by LoadMaterials, which needs
 * the server's item list first. Card sales run through Request and the base's flow, item sales
 * through OpenItemSale and SellItem.
 */
#include "game/controller/card_sale/CardSaleController.h"

#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/card_sale/CardSaleConfig.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/card/CardApi.h"
#include "game/net/item/ItemApi.h"
#include "game/net/user/UserApi.h"

namespace Varek::Controller::Common {

using Config::CardSaleConfig;
using View::Card::ShowPart;
using namespace View::CardSale;

SCENE("Sale", CardSaleController);

static MaterialModels HeldMaterials() {
  MaterialModels materials;
  // Only item types beyond LimitBreakMaterial are sold here. The models carry an item and no card.
  for (const auto& item : ItemModelRepository::GetHoldAll())
    if (item->CardType() > CardType::LimitBreakMaterial) materials.push_back(MakePtr<MaterialModel>(nullptr, item));
  // A stable sort leaves items of equal priority in the repository's order.
  std::ranges::stable_sort(materials, {}, [](const auto& material) { return material->ItemModel()->Priority(); });
  return materials;
}

RoutineOf<bool> CardSaleController::Load() {
  if (!co_await CardSellingScreen::Load()) co_return false;
  co_return co_await LoadMaterials();
}

RoutineOf<bool> CardSaleController::LoadMaterials() {
  // HeldMaterials reads the repository, so the items have to be fetched before the list is
  // rebuilt.
  if (!co_await ItemApi::GetItemDataList({}, ShowErrors())) co_return false;
  materialModelList = HeldMaterials();
  // On other tabs the view isn't touched; it gets the new list when its tab is opened.
  if (objectType == CollectionObjectType::Material)
    materialSaleMainView->KeepingPlace([this] { materialSaleMainView->InitializeSetData(materialModelList); });
  co_return true;
}

Routine CardSaleController::Refresh() {
  // On the material tab the base's refresh would load cards that aren't on view, so only the items
  // are renewed.
  if (objectType != CollectionObjectType::Material) co_return co_await CardSellingScreen::Refresh();
  co_await LoadMaterials();
}

void CardSaleController::OnClickCategoryTab(CollectionObjectType tab, bool initial) {
  const bool isOfCards = tab != CollectionObjectType::Material;
  for (const auto& part :
       std::initializer_list<Ref<Component>>{mainView, headerParts->cardCountValue, footerParts, footerButtonParts})
    ShowPart(part, isOfCards);
  headerParts->SetListButtonsShown(isOfCards);
  ShowPart(materialSaleMainView, !isOfCards);
  // The base sets `objectType` and clears the picks, so cards picked on another tab can't be sold
  // from the material tab.
  CardSellingScreen::OnClickCategoryTab(tab, initial);
  if (!isOfCards) materialSaleMainView->InitializeSetData(materialModelList);
}

CardSellingScreen::PopupNames CardSaleController::Popups() const {
  return {CommonQuestionPopupName, CardSaleConfig::CardSaleConfirmPopupName};
}

int CardSaleController::HeaderMaximum() const {
  // The pass slots come on top of the ordinary ones: 100 and 20 would show 120. Without a user the
  // maximum is 0.
  return userModel ? SlotsAtHand().size + Model::CardSale::RoyalPassSlots(objectType, *userModel) : 0;
}

bool CardSaleController::AcceptPick(const CardModel& card) {
  // The first reason that applies wins: a protected card that is also in a deck gets only the
  // popup about protection.
  const char* refusal = card.IsProtect()           ? CardSaleConfig::CardLockCannotSelectPopupName
                        : card.IsDeck()            ? CardSaleConfig::CardInUseDeckCannotSelectPopupName
                        : card.IsNightmareSearch() ? CardSaleConfig::CardNightmareSearcCannotSelectPopupName
                                                   : nullptr;
  if (refusal) OnShowPopup(refusal);
  // Cards not for sale are checked last, and only if no popup was shown, so the player sees one
  // reason at a time.
  return !refusal && (!card.IsNotSaleCard() || Refuse(CardSaleConfig::CardNotSaleText()));
}

// Where nothing was sold, the device is behind the server: the answer to an earlier sale may have been lost.
RoutineOf<CardPickScreen::Outcome> CardSaleController::Request(std::vector<int> ids) {
  const auto answer = co_await CardApi::CardSell(ids, {}, ShowErrors());
  if (!answer) co_return Outcome::Failed;
  // One sold card is enough for Done; an empty list leads to the fetches below.
  if (!answer->sellCardDataIdList.empty()) co_return Outcome::Done;
  if (!co_await CardApi::GetCardDataList({}, ShowErrors())) co_return Outcome::Failed;
  // It counts as Refused only if both cards and user could be fetched; otherwise as Failed, whose
  // error has been shown.
  co_return co_await Net::Http::User::UserApi::GetUserData({}, ShowErrors()) ? Outcome::Refused : Outcome::Failed;
}

void CardSaleController::OnClickMaterialItem(Ptr<MaterialModel> materialModel) {
  if (!materialModel || !materialModel->ItemModel()) return;
  const auto& item = materialModel->ItemModel();
  if (item->IsNotSaleMaterialItem()) return Tell(CardSaleConfig::CardNotSaleText());
  // Items of type SellMaterial skip the rarity warning however rare they are. Others do so only
  // below the threshold; an item exactly at it is warned about.
  if (item->CardDetailType() == CardDetailType::SellMaterial || item->Rarity() < CardSaleConfig::ShowWarningHighRarity)
    return OnClickMaterialItemSalePopup(item);
  OnShowPopup(CardSaleConfig::MaterialHighRarityIncludedPopupName,
              MaterialHighRarityIncludedPopupView::InitialData{item});
}

Routine CardSaleController::OpenItemSale(Ptr<ItemModel> item) {
  // The mask covers the time the icon takes to load, as the popup opens only after it.
  const EventMaskCanvasScope mask(MaskType::Transition);
  const auto icon = co_await ItemAssetLoader::LoadItemSprite(item->Master());
  OnShowPopup(CardSaleConfig::MaterialItemSalePopupName, MaterialItemSalePopupView::InitialData{item, icon});
}

Routine CardSaleController::SellItem(int itemMstId, int itemNum) {
  const EventMaskCanvasScope mask(MaskType::Transition);
  const Outcome outcome =
      OutcomeOf(co_await ItemApi::ItemSell({.itemMstId = itemMstId, .num = itemNum}, {}, ShowErrors()));
  if (outcome == Outcome::Failed) co_return;
  if (outcome == Outcome::Refused)
    co_return OnShowPopup(CommonOKPopupName,
                          GeneralPopupView::InitData{.description = Message(outcome), .okAct = [this] { Restart(); }});
  UpdateCrystalAndGold();
  // Renews the amounts after the sale and, on the material tab, redraws the list in place.
  co_await LoadMaterials();
}

}  // namespace Varek::Controller::Common
