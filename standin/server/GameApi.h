#pragma once
#include "framework/config/Deployment.h"
#include "framework/http/brisc/BriscReqContainer.h"
#include "standin/World.h"
#include "standin/server/HttpHost.h"
#include "standin/server/RequestLog.h"

namespace Standin {

// The game API: deciphers a call, checks who calls, and sends the handler's answer back in the same form. A call that
// has changed anything is carried out once: a client that repeats it, as the answer was lost, gets that answer again.
class GameApi {
 public:
  GameApi(const Korvo::Deployment& deployment, World& world);

  // With an error code the call is refused in place of being carried out.
  HttpAnswer Answer(const HttpRequest& request, int errorCode, LoggedRequest& logged);

 private:
  Player& Admit(const HttpRequest& request, const Korvo::BriscReqContainer<>& envelope) const;
  std::string RunOnce(const HttpRequest& request, const std::string& envelope, Player& player, LoggedRequest& logged);
  std::string Run(const HttpRequest& request, std::string_view payload, Player& player) const;
  HttpAnswer Seal(const std::string& packed) const;

  World& world;
  const std::string bodyKey;
};

}  // namespace Standin
