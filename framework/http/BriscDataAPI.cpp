/*
 * Looks up the configuration and the call factory in DefaultContainer anew on each call, and joins
 * a path to the configured base URL.
 */
#include "framework/http/BriscDataAPI.h"

#include "framework/common/DefaultContainer.h"
#include "framework/http/IBriscConfig.h"
#include "framework/http/util/UrlString.h"

namespace Korvo {

std::string BriscDataAPI::GetURL(std::string_view urlPath) {
  return UrlString::Join(DefaultContainer::Resolve<IBriscConfig>()->GetBaseURL(), urlPath);
}

IBriscAPIFactory& BriscDataAPI::Factory() { return *DefaultContainer::Resolve<IBriscAPIFactory>(); }

}  // namespace Korvo
