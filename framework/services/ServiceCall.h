#pragma once
#include "engine/core/Routine.h"
#include "engine/data/Json.h"
#include "framework/Korvo.h"

namespace Korvo {

struct ServiceAnswer {
  std::string body;
  std::string error;         // empty when all went well
  bool isCancelled = false;  // it was given up, as nothing came for too long
  bool isRefused = false;    // the same request would be refused again

  explicit operator bool() const { return error.empty(); }
  Json Read() const { return Json::Parse(body).value_or(Json()); }
};

// Posts JSON to a service outside the game; without a request it fetches a file. It always ends, and the player sees
// nothing of it: no mask, no question.
RoutineOf<ServiceAnswer> CallService(std::string url, Json request);

// Of the services for messages, advertisements and reports: ServiceUrl("push/token").
std::string ServiceUrl(std::string_view operation);

// How long to leave a service alone that doesn't answer: twice as long each time.
class Backoff {
 public:
  explicit Backoff(double longest) : longest(longest) {}
  UnscaledSeconds Wait() { return UnscaledSeconds(std::exchange(seconds, std::min(2 * seconds, longest))); }
  void Reset() { seconds = 1; }

 private:
  double seconds = 1, longest;
};

}  // namespace Korvo
