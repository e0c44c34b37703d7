#pragma once
#include "engine/data/Json.h"
#include "framework/Korvo.h"
#include "framework/common/KorvoSingleton.h"

namespace Korvo {

// The service that counts sessions and named events. Events go to it whether it is ready or not.
class KorvoFirebaseAnalytics : public KorvoSingleton<KorvoFirebaseAnalytics> {
 public:
  enum class DependencyStatus { Available = 0, UnavailableOther = 7 };
  using Parameter = Json::Member;

  // Prepares the service, once; after a failure the next call tries again.
  void Register();
  bool IsReady() const { return firebaseInitialized; }

  void LogEventWithOneInt(const std::string& name, const std::string& parameterName, int parameterValue) {
    LogEventWithParameters(name, {{parameterName, parameterValue}});
  }
  void LogEventWithOneLong(const std::string& name, const std::string& parameterName, int64_t parameterValue) {
    LogEventWithParameters(name, {{parameterName, parameterValue}});
  }
  void LogEventWithOneFloat(const std::string& name, const std::string& parameterName, float parameterValue) {
    LogEventWithParameters(name, {{parameterName, parameterValue}});
  }
  void LogEventWithOneString(const std::string& name, const std::string& parameterName,
                             const std::string& parameterValue) {
    LogEventWithParameters(name, {{parameterName, parameterValue}});
  }
  void LogEventWithParameters(const std::string& name, std::vector<Parameter> parameters);

 private:
  void EnableCollection();

  bool firebaseInitialized = false;
  DependencyStatus dependencyStatus = DependencyStatus::UnavailableOther;
};

}  // namespace Korvo
