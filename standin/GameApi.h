#pragma once
#include "framework/config/Deployment.h"
#include "framework/http/BriscReqContainer.h"
#include "standin/HttpHost.h"
#include "standin/RequestLog.h"
#include "standin/World.h"

namespace Standin {

// The game API: deciphers a call, checks who calls, and sends the handler's answer back in the same form.
class GameApi {
 public:
  GameApi(const Korvo::Deployment& deployment, World& world);

  // With an error code the call is refused in place of being carried out.
  HttpAnswer Answer(const HttpRequest& request, int errorCode, LoggedRequest& logged);

 private:
  struct AnsweredCall {
    std::string envelope, result;
  };

  Player& Admit(const HttpRequest& request, const Korvo::BriscReqContainer<>& envelope) const;
  std::string Run(const HttpRequest& request, std::string_view payload, Player& player) const;
  std::string RunOnce(const HttpRequest& request, const std::string& envelope, Player& player);
  HttpAnswer Seal(const std::string& packed) const;

  World& world;
  const std::string bodyKey;
  std::map<int, AnsweredCall> lastCalls;  // of those that are carried out once, by user id
};

}  // namespace Standin
