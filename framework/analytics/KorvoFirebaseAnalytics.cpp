/*
 * Asks the service whether it is available and, if so, opens the session with an event. Events go
 * straight to ReportSender and don't wait for that answer.
 */
#include "framework/analytics/KorvoFirebaseAnalytics.h"

#include "engine/core/Log.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/services/ReportSender.h"

namespace Korvo {

void KorvoFirebaseAnalytics::Register() {
  if (firebaseInitialized) return;
  KorvoCoroutine::Process(
      CallService(ServiceUrl("analytics/check"), Json::Object()), [this](const ServiceAnswer& answer) {
        // Two calls of Register may both be waiting for an answer. Once one has succeeded, the
        // other must not send "app_open" again.
        if (firebaseInitialized) return;
        dependencyStatus = answer ? DependencyStatus::Available : DependencyStatus::UnavailableOther;
        if (dependencyStatus == DependencyStatus::Available) EnableCollection();
      });
}

void KorvoFirebaseAnalytics::EnableCollection() {
  constexpr int sessionTimeoutMinutes = 30;
  Log::Debug("Enabling data collection.");
  Log::Debug("Set user properties.");
  LogEventWithOneInt("app_open", "sessionTimeoutMinutes", sessionTimeoutMinutes);
  firebaseInitialized = true;
}

void KorvoFirebaseAnalytics::LogEventWithParameters(const std::string& name, std::vector<Parameter> parameters) {
  ReportSender::Instance().Send("analytics", name, Json::Object(std::move(parameters)));
}

}  // namespace Korvo
