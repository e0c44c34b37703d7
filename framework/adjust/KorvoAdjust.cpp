/*
 * Reports sessions and milestones to the attribution service through ReportSender, and passes the
 * answers to the listener bound in the container. Create must come first: it sends the session and
 * raises the flag without which TrackEvent drops its events. Both go through Send, which adds the
 * app's token, the environment and, if there is a secret, a signature.
 */
#include "framework/adjust/KorvoAdjust.h"

#include <fmt/format.h>

#include "engine/core/Log.h"
#include "engine/data/Bytes.h"
#include "engine/device/StartLink.h"
#include "framework/common/DefaultContainer.h"
#include "framework/services/ReportSender.h"

namespace Korvo {
namespace {

auto Config() { return DefaultContainer::Resolve<IKorvoAdjustConfig>(); }
auto Listener() { return DefaultContainer::Resolve<IKorvoAdjustCallback>(); }

const char* Environment() {
  return Config()->GetAdjustEnvironment() == AdjustEnvironment::Production ? "production" : "sandbox";
}

// The secret never travels; it signs.
void Send(const std::string& name, Json values, ReportSender::OnDone onDone) {
  values.Set("app", Config()->GetAppToken()).Set("environment", Environment());
  if (const auto secret = Config()->GetAppSecret()) {
    // The five numbers joined by colons are the key, as in "1:2:3:4:5". The signed text is the
    // name followed by the values as they stand here, before secretId and signature are added, so
    // whoever checks it must leave those two out.
    const std::string signature = HmacSha256(fmt::format("{}", fmt::join(*secret, ":")), name + values.Write());
    values.Set("secretId", secret->front()).Set("signature", ToBase64(signature));
  }
  ReportSender::Instance().Send("attribution", name, std::move(values), std::move(onDone));
}

// The listener hears of success first, then of the attribution, then of the link. The link becomes
// the start link only after that, and only if the config allows it.
void OnSessionCounted(const std::optional<Json>& answer) {
  if (!answer) return Listener()->SessionFailureCallback();
  Listener()->SessionSuccessCallback();
  if (answer->Has("attribution")) Listener()->AttributionChangedCallback((*answer)["attribution"]);
  const std::string& link = (*answer)["deeplink"].Text();
  if (link.empty()) return;
  Listener()->DeferredDeeplinkCallback(link);
  if (Config()->GetLaunchDeferredDeeplink()) StartLink::Set(link);
}

}  // namespace

void KorvoAdjust::Create() {
  // The flag is raised before the answer comes, so a failed session isn't sent again.
  if (std::exchange(isStarted, true)) return;
  Send("session", {}, OnSessionCounted);
  Log::Debug("Attribution has started: {}", Environment());
}

void KorvoAdjust::TrackEvent(const std::string& eventToken, const std::optional<Revenue>& revenue) {
  // Events before the start are dropped, not kept for later, and the listener hears nothing of
  // them.
  if (!isStarted) return Log::Warning("Attribution has not started: {} isn't counted", eventToken);
  Json values = Json::Object();
  if (revenue) values.Set("revenue", revenue->amount).Set("currency", revenue->currencyCode);
  Log::Debug("Attribution event {} {}", eventToken, values.Write());
  // The token is copied into the callback, because the answer may come after the caller's string
  // has gone.
  Send(eventToken, std::move(values), [eventToken](const std::optional<Json>& answer) {
    if (answer)
      Listener()->EventSuccessCallback(eventToken);
    else
      Listener()->EventFailureCallback(eventToken);
  });
}

}  // namespace Korvo
