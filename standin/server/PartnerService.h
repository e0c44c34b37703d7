#pragma once
#include "framework/config/Deployment.h"
#include "standin/World.h"
#include "standin/server/HttpHost.h"
#include "standin/server/RequestLog.h"

namespace Standin {

// The partner's payment and moderation services. A call is a POST to "/partner/" and the operation's name, its body a
// JSON object with "appId", "uuid" and what the operation needs. The header "X-App-Signature" holds the Base64 text of
// the body's HMAC-SHA256 with the app's payment secret, and "X-post-signature" the installation's own, as in calls to
// the game: only the first operation of an installation goes without. The answer is the text that the client's receiver
// reads.
class PartnerService {
 public:
  PartnerService(const Korvo::Deployment& deployment, World& world) : deployment(deployment), world(world) {}

  // With an error code the operation is refused.
  HttpAnswer Answer(const HttpRequest& request, int errorCode, LoggedRequest& logged);

 private:
  Engine::Json Run(const std::string& operation, const HttpRequest& request, const Engine::Json& json) const;

  const Korvo::Deployment& deployment;
  World& world;
};

}  // namespace Standin
