#include "framework/game_lib/Initializer.h"

#include "engine/core/Log.h"
#include "framework/chat/InGameChat.h"
#include "framework/common/DefaultContainer.h"
#include "framework/game_lib/IGameLibLoginConfig.h"
#include "framework/game_lib/KeywordFilter.h"
#include "framework/http/BriscUserInfo.h"
#include "partner/KeywordFilter.h"
#include "partner/Payment.h"

namespace Korvo::GameLib {

using HolvetGameLib::Payment;
using Moderation = HolvetGameLib::KeywordFilter::Service;

void Initializer::Initialize() {
  PENDING("hears of purchases that were left unfinished");
  const auto config = DefaultContainer::Resolve<IGameLibLoginConfig>();
  Payment::initialize(config->PaymentAppId(), config->PaymentAppSecret(), config->PaymentConfigKeys());
  Moderation::InitializeService(config->ModerationAppId(), config->ModerationAppSecret(),
                                config->ModerationConfigKeys());
  InGameChat::TextFilter() = KeywordFilter::Filter;
  if (Payment::isAuthorized()) BriscUserInfo::uuid = Payment::getUUID();
}

}  // namespace Korvo::GameLib
