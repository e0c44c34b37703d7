// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Quarn {

// A product of the publisher's store that the player is offered.
struct AvailableCashProductInfo {
  std::string productId;
  int priority{};
  int availCount{};  // purchases that are still allowed
  int freeCoin{}, paidCoin{}, constraintType{}, buyLimit{};
  DateTime eventBegin, eventEnd;
  int saleType{};
  std::string assetBundleName, resourceName;

  RECORD(AvailableCashProductInfo, productId, priority, availCount, freeCoin, paidCoin, constraintType, buyLimit,
         eventBegin, eventEnd, saleType, assetBundleName, resourceName)
};

struct GetProductBuyAvailInfoRes {
  std::vector<AvailableCashProductInfo> productAvailList;

  RECORD(GetProductBuyAvailInfoRes, productAvailList)
};

// Hands in a receipt of the store.
struct StampConsumeReq {
  std::string productId, stampToken, priceAmountMicros, servicePayload, currencyCode, adid, marketType;

  RECORD(StampConsumeReq, productId, stampToken, priceAmountMicros, servicePayload, currencyCode, adid, marketType)
};

struct StampConsumeRes {
  int success{}, errorCode{};

  RECORD(StampConsumeRes, success, errorCode)
};

}  // namespace Quarn
