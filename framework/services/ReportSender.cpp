/*
 * Queues reports and posts them in batches, oldest first. Send adds to the queue and starts
 * SendAll, which runs until the queue is empty. A report stays queued until an answer names its
 * id, so after a failed call it goes out again under the same id.
 */
#include "framework/services/ReportSender.h"

#include "engine/data/Bytes.h"
#include "engine/data/Text.h"
#include "engine/device/Device.h"
#include "framework/common/KorvoCoroutine.h"

namespace Korvo {

void ReportSender::Send(std::string_view service, std::string_view name, Json values, OnDone onDone) {
  constexpr int longestText = 10'000;  // which the service keeps
  for (const auto& [key, value] : values.Members())
    if (value.IsText()) values.Set(key, Substring(value.Text(), 0, longestText));
  const std::string id = ToHexadecimal(RandomBytes(12));
  waiting.push_back({Json::Object({{"id", id}, {"service", service}, {"name", name}, {"values", std::move(values)}}),
                     std::move(onDone)});
  // The 201st report pushes out the oldest, even while a request is under way.
  if (waiting.size() > MostWaiting) Finish(std::nullopt);
  if (!sending.IsRunning()) sending = KorvoCoroutine::Process(SendAll());
}

Routine ReportSender::SendAll() {
  constexpr double longestPause = 120;
  constexpr size_t enough = 100'000;  // bytes: the service refuses long requests
  co_await NextFrame();               // what one frame has to tell goes together
  for (Backoff backoff(longestPause); !waiting.empty();) {
    Json reports = Json::Array();
    // The size is checked before adding, so even an oversized report gets sent: of three with
    // 60,000 bytes each, two go together.
    for (size_t i = 0, bytes = 0; i < waiting.size() && bytes < enough; i++) {
      reports.Add(waiting[i].json);
      bytes += waiting[i].json.Write().size();
    }
    const Json request = Json::Object({{"device", Device::Identifier()}, {"reports", std::move(reports)}});
    const Json answers = (co_await CallService(ServiceUrl("reports"), request)).Read();
    bool isTaken = false;
    // Compares ids instead of counting, as the oldest may have been pushed out during the call. It
    // stops at the first report without an answer, which keeps the order.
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
  // The report is off the queue before its callback runs, since that may call Send and change the
  // queue.
  const OnDone onDone = std::move(waiting.front().onDone);
  waiting.pop_front();
  if (onDone) Protect("the end of a report", [&] { onDone(answer); });
}

}  // namespace Korvo
