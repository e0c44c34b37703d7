/*
 * Hooks the purchase caches to account changes, starts the partner's payment and moderation
 * services with the ids of the bound config, and then makes the keyword filter the one that
 * in-game chat uses. Both entry points take this path; they differ in whether an exception reaches
 * the caller or ends in the log.
 */
#include "framework/game_lib/Initializer.h"

#include "engine/core/Log.h"
#include "framework/chat/InGameChat.h"
#include "framework/common/DefaultContainer.h"
#include "framework/game_lib/IGameLibLoginConfig.h"
#include "framework/game_lib/KeywordFilter.h"
#include "framework/game_lib/LoginAPI.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "framework/purchase/IPurchaseHost.h"
#include "framework/purchase/PurchaseGameLibManagers.h"
#include "partner/KeywordFilter.h"
#include "partner/Payment.h"

namespace Korvo::GameLib {

using HolvetGameLib::Payment;
using Moderation = HolvetGameLib::KeywordFilter::Service;

static void StartPurchases() {
  static bool isStarted = false;
  // The exchange sets the flag and hands back its former value, so a repeated Initialize doesn't
  // add the same handlers twice.
  if (std::exchange(isStarted, true)) return;
  LoginAPI::OnAccountChanged().Add(&Purchase::PurchaseGameLibAgeManager::ClearCache);
  LoginAPI::OnAccountChanged().Add(&Purchase::PurchaseGameLibBalanceManager::ClearCache);
  LoginAPI::OnAccountChanged().Add(&Purchase::PurchaseGameLibCoinLogManager::ResetHistoryCache);
  DefaultContainer::Resolve<Purchase::IPurchaseHost>()->WatchUnfinishedOrders(Initializer::HandleMessage);
}

void Initializer::Initialize() {
  StartPurchases();
  const auto config = DefaultContainer::Resolve<IGameLibLoginConfig>();
  Payment::initialize(config->PaymentAppId(), config->PaymentAppSecret(), config->PaymentConfigKeys());
  Moderation::InitializeService(config->ModerationAppId(), config->ModerationAppSecret(),
                                config->ModerationConfigKeys());
  InGameChat::TextFilter() = KeywordFilter::Filter;
  // An installation that is already authorized has its uuid from here on, before any login;
  // otherwise the uuid stays as it was.
  if (Payment::isAuthorized()) BriscUserInfo::uuid = Payment::getUUID();
}

void Initializer::TryInitialize() {
  try {
    Initialize();
  } catch (const std::exception& failure) {
    Log::Warning("Exception {}", failure.what());
  }
}

}  // namespace Korvo::GameLib
