/*
 * Describes items and what the item shop sells. An offer is one ItemShopMstRecord, and its extra
 * contents are separate ItemShopDetailMstRecord rows that carry the offer's itemShopMstId, so
 * their number is not limited by columns. A reader starts from the offer and gathers the details
 * by that id.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// One item.
struct ItemMstRecord : CachedRecordBase {
  int itemMstId{};
  std::string name, description, noticeDescription;
  int type{}, effectType{}, effectValue{}, effectTime{}, limitBreakCharacterMstId{}, limitBreakCount{},
      jobAwakeningCharacterMstId{}, rarity{}, canUse{}, isDisplay{}, priority{}, maxNum{};
  DateTime startTime, endTime;
  std::string transitionSceneName;
  int transitionSceneTargetId{};
  std::string assetBundleName, resourceName;
  bool isParameterCustom{};
  // Every kind of item shares this one row layout, so the card columns exist for items that are no
  // cards too and start at 0 there.
  int plusParameterValue{}, cardType{}, cardDetailType{}, setEffectSeriesId{}, attribute{}, defaultSellPrice{},
      materialSkillExp{}, materialMergeExp{}, limitBreakLevel{}, limitBreakCost{};
  DateTime createdTime;

  RECORD(ItemMstRecord, itemMstId, name, description, noticeDescription, type, effectType, effectValue, effectTime,
         limitBreakCharacterMstId, limitBreakCount, jobAwakeningCharacterMstId, rarity, canUse, isDisplay, priority,
         maxNum, startTime, endTime, transitionSceneName, transitionSceneTargetId, assetBundleName, resourceName,
         isParameterCustom, plusParameterValue, cardType, cardDetailType, setEffectSeriesId, attribute,
         defaultSellPrice, materialSkillExp, materialMergeExp, limitBreakLevel, limitBreakCost, createdTime)
};

// One offer of the item shop.
struct ItemShopMstRecord : CachedRecordBase {
  int itemShopMstId{};
  std::string name, description, assetBundleName, resourceName;
  // paymentType and payItemId tell what is paid, price how much. normalItemShopMstId holds the id
  // of an offer, so it points back into this same table.
  int saleType{}, normalItemShopMstId{}, priority{}, paymentType{}, payItemId{}, price{}, countLimitType{},
      limitNumber{}, announceMstId{};
  DateTime startTime, endTime;
  bool isHidden{}, isDeleted{};
  DateTime createdTime, updatedTime;

  RECORD(ItemShopMstRecord, itemShopMstId, name, description, assetBundleName, resourceName, saleType,
         normalItemShopMstId, priority, paymentType, payItemId, price, countLimitType, limitNumber, announceMstId,
         startTime, endTime, isHidden, isDeleted, createdTime, updatedTime)
};

// One extra content of an offer.
struct ItemShopDetailMstRecord : CachedRecordBase {
  // itemShopMstId is the link to the offer and may repeat; itemShopDetailMstId is the row's own
  // id.
  int itemShopDetailMstId{}, itemShopMstId{}, objectType{}, objectId{}, quantity{};
  bool isDeleted{};
  DateTime createdTime, updatedTime;

  RECORD(ItemShopDetailMstRecord, itemShopDetailMstId, itemShopMstId, objectType, objectId, quantity, isDeleted,
         createdTime, updatedTime)
};

}  // namespace Varek::Data::Mst
