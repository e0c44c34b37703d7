#pragma once
#include "framework/Korvo.h"
#include "partner/GamelibAPI.h"

namespace Korvo::GameLib {

struct Initializer {
  // Brings up the partner's payment and moderation services as the bound IGameLibLoginConfig names them. Repeating it
  // costs nothing until their servers or ids have changed. Main thread only.
  static void Initialize();
  // For screens that go on without the partner: what went wrong only stands in the log.
  static void TryInitialize();
  // Of the partner's messages, those that don't concern purchases end here.
  static void HandleMessage(HolvetGameLib::GamelibAPI::MessageCode, const std::string&) {}
};

}  // namespace Korvo::GameLib

namespace Korvo {
using GameLib::Initializer;
}  // namespace Korvo
