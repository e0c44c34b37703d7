/*
 * Builds the full address of an API call by joining the configured base URL, resolved anew for
 * each object, with a relative path.
 */
#pragma once
#include "framework/common/DefaultContainer.h"
#include "framework/http/Url.h"
#include "framework/http/brisc/IBriscConfig.h"
#include "framework/http/util/UrlString.h"

namespace Korvo {

// An address of the game's API.
class BriscUrl : public RemoteUrl {
 public:
  explicit BriscUrl(std::string_view relativePath)
      : RemoteUrl(UrlString::Join(DefaultContainer::Resolve<IBriscConfig>()->GetBaseURL(), relativePath)) {}
};

}  // namespace Korvo
