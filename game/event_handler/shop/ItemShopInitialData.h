/*
 * Names the entries of the item shop and holds what its main and crystal screens are opened with.
 */
#pragma once
#include "engine/data/Record.h"

namespace Varek::Controller::Shop {

// CardPlaces::Of finds only WeaponExtension, ProtectorExtension, ArtExtension and OtherExtension;
// for the rest, the Storage values included, it returns null.
ENUM(ItemShopTopButtonType, CrystalBuy, WeaponExtension, ProtectorExtension, ArtExtension, OtherExtension, ItemBuy,
     ExtensionBuy, RoyalUserService, StorageWeaponExtension, StorageProtectorExtension, StorageArtExtension,
     StorageExtensionBuy)

struct ItemShopMainInitialData {
  ItemShopTopButtonType type = ItemShopTopButtonType::ItemBuy;
};

enum class CrystalShopType { defaultType, royalUserServiceType };

struct ItemShopCrystalInitialData {
  // Empty braces give the first value, defaultType.
  CrystalShopType crystalShopType{};
};

}  // namespace Varek::Controller::Shop

namespace Varek {
using Controller::Shop::CrystalShopType;
using Controller::Shop::ItemShopCrystalInitialData;
using Controller::Shop::ItemShopMainInitialData;
using Controller::Shop::ItemShopTopButtonType;
}  // namespace Varek
