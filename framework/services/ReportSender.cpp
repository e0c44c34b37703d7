#include "framework/services/ReportSender.h"

#include "engine/data/Bytes.h"
#include "engine/device/Device.h"
#include "framework/common/KorvoCoroutine.h"

namespace Korvo {

void ReportSender::Send(std::string_view service, std::string_view name, Json values, OnDone onDone) {
  const std::string id = ToHexadecimal(RandomBytes(12));
  waiting.push_back({Json::Object({{"id", id}, {"service", service}, {"name", name}, {"values", std::move(values)}}),
                     std::move(onDone)});
  if (waiting.size() > MostWaiting) Finish(std::nullopt);
  if (!sending.IsRunning()) sending = KorvoCoroutine::Process(SendAll());
}

Routine ReportSender::SendAll() {
  constexpr double longestPause = 120;
  co_await NextFrame();  // what one frame has to tell goes together
  for (Backoff backoff(longestPause); !waiting.empty();) {
    Json reports = Json::Array();
    for (const Report& report : waiting) reports.Add(report.json);
    const Json request = Json::Object({{"device", Device::Identifier()}, {"reports", std::move(reports)}});
    const Json answers = (co_await CallService(ServiceUrl("reports"), request)).Read();
    bool isTaken = false;
    for (; !waiting.empty() && answers.Has(waiting.front().json["id"].Text()); isTaken = true)
      Finish(answers[waiting.front().json["id"].Text()]);
    if (isTaken)
      backoff.Reset();
    else
      co_await backoff.Wait();
  }
}

// Of the oldest one.
void ReportSender::Finish(const std::optional<Json>& answer) {
  const OnDone onDone = std::move(waiting.front().onDone);
  waiting.pop_front();
  if (onDone) Protect("the end of a report", [&] { onDone(answer); });
}

}  // namespace Korvo
