#include "framework/http/brisc/BriscAPIFactory.h"

#include "framework/common/DefaultContainer.h"
#include "framework/http/brisc/IBriscConfig.h"

namespace Korvo {

AnyCall IBriscAPIFactory::Create(const std::string& url, RequestPayload request, const ValueType& answerType) {
  const auto call = MakePtr<BriscAPI>(url, request, answerType);
  Equip(*call);
  return call;
}

void BriscMsgPackAPIFactory::Equip(BriscAPI& call) {
  const auto config = DefaultContainer::Resolve<IBriscConfig>();
  call.RequestHeader() = RequestHeader;
  call.SetRetryStrategy(MakePtr<ExponentialDelayRetryStrategy>(config->GetMaxRetryCount(), config->GetMaxRetryDelay()));
  call.Handlers = Handlers;
}

}  // namespace Korvo
