#pragma once
#include <map>

#include "engine/core/scene/Component.h"
#include "engine/data/Json.h"
#include "framework/common/KorvoSingleton.h"
#include "framework/iron_source/IRewardedVideoEventHandler.h"

namespace Korvo {

class RewardedVideoView;

// The network of rewarded videos: it says whether it has one for this player, and shows it over the whole screen. The
// login tells it who plays; all else goes through KorvoIronSource. Main thread only.
class AdNetwork : public KorvoSingleton<AdNetwork> {
 public:
  void SetUserId(const std::string& userId) { viewer.Set("userId", userId); }
  void SetMetaData(const std::string& key, const std::string& value) { viewer.Edit("metaData").Set(key, value); }
  void SetConsent(bool consent) { viewer.Set("consent", consent); }
  // What the network tells the game's server of each video that is watched.
  void SetServerParameters(const std::map<std::string, std::string>& parameters);

  void Init(const std::string& appKey);
  void SetListener(IRewardedVideoEventHandler* value) { listener = value; }
  void OnApplicationPause(bool isPaused);

  bool IsVideoReady() const { return isReady; }
  bool IsCapped(const std::string& placementName) const;
  void ShowVideo();
  bool IsShowing() const { return static_cast<bool>(view); }

 private:
  struct Nobody final : IRewardedVideoEventHandler {};

  void Refresh();
  Routine KeepAsking();
  Routine Show();
  RoutineOf<bool> Start(std::string file);
  Routine Watch();
  Routine TellOfWatched(Json video);
  void SetReady(bool value);

  Json viewer;
  Json offer;  // the network's last answer
  bool isReady = false;
  Ref<RewardedVideoView> view;
  TaskHandle asking, counting;
  Nobody nobody;
  IRewardedVideoEventHandler* listener = &nobody;
};

}  // namespace Korvo
