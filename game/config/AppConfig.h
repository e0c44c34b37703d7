#pragma once
#include <functional>
#include <string>

#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Korvo {
class IBriscAPI;
}

namespace Varek::Config {

enum class ServerType { UNKNOWN = -1, ASIA, US };

// Puts the client together: which servers it talks to, and what its parts find in the container. Main thread only.
//
class AppConfig {
 public:
  // Codes of errors that the server names, which the error policy turns into popups and moves.
  static constexpr int NotRoomMemberCode = 1004;
  static constexpr int ForceUpdateCode = 2000;
  static constexpr int UrgentMaintenanceCode = 2001;
  static constexpr int NormalMaintenanceCode = 2002;
  static constexpr int ForceUpdateMst = 2003;
  static constexpr int ForceTransitionMvpAward = 2004;
  static constexpr int BanCode = 41001;
  static constexpr const char* ApiRequestHeaderKeyForResuorceMst = "X-RESOURCE-MST-VERSION";

  // The program calls this once, with its deployment set and before its first scene.
  static void Initialize();

  // Counts at once. Whoever does it stores the region under "AccessServerType" for the next start.
  static void SwitchRegion(ServerType type);

  // The steps of that.
  static void InitServerConfig(ServerType type);
  // Also forgets the server that a tester has chosen in the region's place.
  static void UpdateGameServerDomain();
  // Before each login.
  static void InitLoginAppConfig();

  // What every later call of the game's API carries.
  static void AddApiRequestHeader(const std::string& key, const std::string& value);
  static void RemoveApiRequestHeader(const std::string& key);

  // Services that start once in the life of the process.
  static void InitAdjustConfig();
  static void InitFCMConfig(const std::function<void(const std::string&)>& onFinish);

  // Calls the one that fits what the player allows.
  using Action = std::function<void()>;
  static void CheckPushNotificationStatus(const Action& permittedCallback, const Action& notCheckedCallback,
                                          const Action& deniedCallback);
  // The names are those of the tags by which the server chooses whom to notify.
  NESTED_ENUM(NotificationTag, isEventNotification, isGuerrillaNotification)
  static void SetNotificationTag(NotificationTag tag, bool isSet);
};

}  // namespace Varek::Config
