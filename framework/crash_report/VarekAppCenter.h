#pragma once
#include "engine/core/scene/Component.h"
#include "framework/Korvo.h"

namespace Korvo {

// Tells the service that collects errors of each exception that ends a task or handler, and of a crash at the next
// start.
class VarekAppCenter : public Component {
 public:
  struct Settings {
    bool useCrashes = true, useAnalytics = false, useAuth = false, useDistribute = false, usePush = false;
    bool isLinkedToAnalytics = true;
    std::string iOSAppSecret, androidAppSecret;
  };
  static Settings GetSettings();

  // Before the first scene; further calls do nothing.
  static void StartKorvoCrashReport();
  // An error that the game has dealt with. Safe from any thread.
  static void TrackError(const std::string& message);

 private:
  static void Post(const char* kind, const std::string& message);
  void Send(const char* kind, const std::string& message, std::function<void()> onTaken = {});
  void SendLastCrash();

  [[clang::no_destroy]] static inline Ref<VarekAppCenter> instance;
  std::string userId;
  std::string lastMessage;
};

}  // namespace Korvo
