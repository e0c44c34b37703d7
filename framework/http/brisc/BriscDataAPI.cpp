#include "framework/http/brisc/BriscDataAPI.h"

#include "framework/common/DefaultContainer.h"
#include "framework/http/brisc/CallsUnderWay.h"
#include "framework/http/brisc/IBriscConfig.h"
#include "framework/http/util/UrlString.h"

namespace Korvo {

std::string BriscDataAPI::GetURL(std::string_view urlPath) {
  return UrlString::Join(DefaultContainer::Resolve<IBriscConfig>()->GetBaseURL(), urlPath);
}

AnyCall BriscDataAPI::PostAny(const std::string& url, RequestPayload request, const ValueType& answerType,
                              OnCall onSuccess, OnCall onLogicalError, std::function<void()> onCancel,
                              OnTransportError onError) {
  const AnyCall call = DefaultContainer::Resolve<IBriscAPIFactory>()->Create(url, request, answerType);
  call->OnSuccess = std::move(onSuccess);
  call->OnLogicalError = std::move(onLogicalError);
  if (onCancel) call->OnCancel = [onCancel = std::move(onCancel)](BriscAPI&) { onCancel(); };
  call->OnError = std::move(onError);
  CallsUnderWay::Add(call);
  call->Start();
  return call;
}

}  // namespace Korvo
