/*
 * Gives the purchase code short names for the partner's types, the callback types that its
 * requests share, and the enums for products and campaigns.
 */
#pragma once
#include <functional>

#include "framework/game_lib/GameLibErrorClassification.h"
#include "partner/PaymentObjects.h"
#include "partner/Product.h"

namespace Korvo::Purchase {

using GameLib::GameLibErrorModel;
using HolvetGameLib::AgeVerification;
using HolvetGameLib::Balance;
using HolvetGameLib::Order;
using HolvetGameLib::PaymentError;
using HolvetGameLib::Product;
using HolvetGameLib::ProductList;
using HolvetGameLib::PurchaseAlert;
using HolvetGameLib::PurchaseAlertSetting;
using HolvetGameLib::Ticket;
using HolvetGameLib::TransactionHistory;

using OnDone = std::function<void()>;
template <class Answer>
using OnAnswer = std::function<void(const Answer&)>;
using OnFailure = std::function<void(int code, const std::string& description)>;

enum class GameLibProductType { General, Ticket };
// GetProductSaleType casts a plain number to this, so the values must stay as they are. Numbers in
// the gaps, such as 1 and 3, end up as Exception.
enum class GameLibCampaignMode {
  CampaignNone = 0,
  CampaignIncrease = 2,
  CampaignBargain = 4,
  CampaignLimitedAmountUp = 5,
  CampaignLimitedPriceDown = 6
};
enum class GameLibProductSaleType {
  CampaignNone,
  FirstLimited,
  CountLimited,
  Increase,
  PriceDown,
  IncreaseLimited,
  PriceDownLimited,
  Exception
};
enum class GameLibOrderLimitType { Limited, NoLimited };
enum class GameLibTicketAllowNextPurchaseType { Impossible, Possible };
// Counts on from 1, so Charge is 2 and Free is 3; a new entry belongs at the end.
enum class GameLibCoinLogType { Consume = 1, Charge, Free };

}  // namespace Korvo::Purchase
