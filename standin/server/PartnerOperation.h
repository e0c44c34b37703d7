#pragma once
#include <functional>

#include "standin/World.h"
#include "standin/server/ApiError.h"
#include "standin/server/ByPath.h"

namespace Standin {

// An operation of the partner's payment and moderation services, called by the name under which the client's receiver
// gets the answer. ApiError refuses it with the partner's own codes.
//
//   static const PartnerOperation balance("queryBalance", [](const Json& request, Player& player) {
//     return Json::Object({{"balance_charge_gem", 0}, …});
//   });
class PartnerOperation : public ByPath<PartnerOperation> {
 public:
  using Run = std::function<Engine::Json(const Engine::Json& request, Player& player)>;
  PartnerOperation(const std::string& name, Run run) : ByPath(name), run(std::move(run)) {}

  const Run run;
};

}  // namespace Standin
