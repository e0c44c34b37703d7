#pragma once
#include <deque>

#include "framework/common/KorvoSingleton.h"
#include "framework/services/ServiceCall.h"

namespace Korvo {

// Brings events and reports to the services that count them, in their order and unseen by the player. While the server
// is away the newest ones wait. Each has an id, so that one whose answer was lost isn't counted twice. Main thread
// only.
class ReportSender : public KorvoSingleton<ReportSender> {
 public:
  static constexpr size_t MostWaiting = 200;

  // Gets what the service says about the report; none when it had to make room for newer ones.
  using OnDone = std::function<void(const std::optional<Json>& answer)>;
  void Send(std::string_view service, std::string_view name, Json values, OnDone onDone = {});

 private:
  struct Report {
    Json json;
    OnDone onDone;
  };

  Routine SendAll();
  void Finish(const std::optional<Json>& answer);

  std::deque<Report> waiting;
  TaskHandle sending;
};

}  // namespace Korvo
