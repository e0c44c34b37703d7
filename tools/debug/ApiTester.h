#pragma once
#include <functional>
#include <span>
#include <string>
#include <vector>

#include "game/Varek.h"

namespace Varek::Test::Api {

// Calls of the game's server that can be sent by hand, with the arguments as a developer types them. Nothing is shown
// of the answers; what the local tables get of them, they get.
struct ApiTester {
  struct Method {
    std::string category, name;
    std::vector<std::string> parameters;
    // False, and nothing was sent, when an argument can't be read. Only whole and real numbers and texts can.
    std::function<bool(std::span<const std::string> arguments)> invoke;
  };

  // In the order in which they are listed.
  static const std::vector<Method>& Methods();
  static const Method* Find(const std::string& name);
  static std::vector<std::string> Categories();
};

}  // namespace Varek::Test::Api
