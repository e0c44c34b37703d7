#pragma once
#include "framework/config/Deployment.h"

namespace Korvo {

// What the social networks are told when a player shares something; bound in the container.
class ISNSConfig {
 public:
  virtual ~ISNSConfig() = default;
  virtual std::string GetTwitterLanguage() const { return "jp"; }
  virtual std::string GetFacebookAppId() const { return Deployment::Current().socialAppId; }
};

}  // namespace Korvo
