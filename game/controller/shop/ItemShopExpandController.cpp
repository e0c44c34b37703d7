/*
 * Shows four kinds of cards with their count and their places, and sells more places. Open loads
 * the cards at hand or in storage and counts them once; ShowKinds combines these counts with the
 * places of the user's model. The choice between hand and storage comes with the initial data and
 * runs through loading, limits, popups and the purchase.
 */
#include "game/controller/shop/ItemShopExpandController.h"

#include "game/config/item_shop/ItemShopConfig.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/user/UserModel.h"
#include "game/net/shop/ItemShopApi.h"

namespace Varek::Controller::Shop {

SCENE("ItemShopExpand", ItemShopExpandController);

using enum ItemShopTopButtonType;

ItemShopExpandController::CardCountContainer::CardCountContainer(const Model::Card::CardModels& cards) {
  for (const auto& card : cards) {
    const CardType type = card->CardType();
    if (type == CardType::Weapon) weaponCardNum++;
    if (type == CardType::Protector) protectorCardNum++;
    if (type == CardType::Art) nightmareCardNum++;
    // This relies on the order of CardType: whatever comes after Art is counted as other. A new
    // type placed before Art would need a line of its own.
    if (type > CardType::Art) otherCardNum++;
  }
}

int ItemShopExpandController::CardCountContainer::Of(ItemShopTopButtonType type) const {
  // Without a default, a compiler that checks switches over enums can point out a new button type.
  switch (type) {
    case WeaponExtension: return weaponCardNum;
    case ProtectorExtension: return protectorCardNum;
    case ArtExtension: return nightmareCardNum;
    case OtherExtension: return otherCardNum;
    case CrystalBuy:
    case ItemBuy:
    case ExtensionBuy:
    case RoyalUserService:
    case StorageWeaponExtension:
    case StorageProtectorExtension:
    case StorageArtExtension:
    case StorageExtensionBuy: break;  // buttons of the shop's first page
  }
  return 0;
}

void ItemShopExpandController::Initialize(const BaseInitialData& data) {
  if (const auto* initial = data.As<InitialData>()) initData = *initial;
}

Routine ItemShopExpandController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  const auto cards = initData.isStorage ? co_await CardModelRepository::GetCardModelListByStorageData(ShowErrors())
                                        : co_await CardModelRepository::GetCardModelList(ShowErrors());
  if (!cards) co_return;
  cardCountContainer = CardCountContainer(*cards);
  titleText->SetText(ItemShopConfig::titleTextDic(initData.isStorage)());
  ShowKinds();
  co_await Appear();
}

void ItemShopExpandController::ShowKinds() {
  for (size_t i = 0; i < std::size(allCardPlaces); i++) {
    const ItemShopTopButtonType type = allCardPlaces[i].type;
    // at throws if allCardPlaces has more entries than there are parts on the screen.
    extensionParts.at(i)->SetUI(type, initData.isStorage, cardCountContainer.Of(type), GetMaxCardNum(type), Terms());
  }
}

int ItemShopExpandController::GetMaxCardNum(ItemShopTopButtonType type) const {
  const auto* places = CardPlaces::Of(type);
  if (!places) Log::Warning("不明の拡張：{}", NameOf(type));
  // In gives a pointer to a member of the user, for hand or storage, and it is read from the
  // player's own model. A type without places counts as 0.
  return places ? (*UserModelRepository::GetOwn()).*places->In(initData.isStorage) : 0;
}

void ItemShopExpandController::OnShowItemShopTopExtentionPopup(ItemShopTopButtonType type) {
  // Reaching the limit is enough: with a limit of 500, 499 places still open the popup and 500
  // show the text that it is full.
  if (GetMaxCardNum(type) >= Terms().limit) return ShowMessage(ItemShopConfig::isFullText());
  OnShowPopup(ItemShopConfig::itemShopTopPopupName,
              ItemShopTopExtensionPopupView::InitialData{type, initData.isStorage, Terms()});
}

void ItemShopExpandController::OnItemShopTopExtentionButtonClick(ItemShopTopButtonType type, int addNum,
                                                                 Callback<> callback) {
  if (!purchase.IsRunning() && addNum > 0) purchase = StartTask(Buy(type, addNum, std::move(callback)));
}

Routine ItemShopExpandController::Buy(ItemShopTopButtonType type, int addNum, Callback<> callback) {
  const EventMaskCanvasScope mask(MaskType::Scene);
  const int kind = static_cast<int>(type);
  const auto answer = initData.isStorage ? co_await ItemShopApi::ExpandMaxStorageCardNum(kind, addNum, ShowErrors())
                                         : co_await ItemShopApi::ExpandMaxCardNum(kind, addNum, ShowErrors());
  if (!answer) co_return;
  // An answer may still refuse the purchase; its own message is then shown. In that case neither
  // the numbers change nor is the callback run.
  if (!answer->success) {
    Log::Error("拡張 type {} 失敗", NameOf(type));
    co_return ShowMessage(answer->message);
  }
  // Places are read anew from the user's model, while the card counts from the opening still hold,
  // as buying places adds no cards.
  ShowKinds();
  UpdateCrystalAndGold();
  callback();
}

}  // namespace Varek::Controller::Shop
