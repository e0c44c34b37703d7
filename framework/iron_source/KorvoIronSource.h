#pragma once
#include "framework/iron_source/AdNetwork.h"

namespace Korvo {

// Videos that the player watches for a reward. A screen that offers them is a handler:
//
//   void OnStart() override { KorvoIronSource::Instance().Register(this); }
//   void OnWatch() { KorvoIronSource::Instance().ShowRewardVideo(); }
//   void OnRewardedVideoAdRewardedEvent(const IronSourcePlacement&) override { … }
class KorvoIronSource : public KorvoSingleton<KorvoIronSource>, IRewardedVideoEventHandler {
 public:
  // With each login, when AdNetwork has been told who plays.
  void Initialize();
  void Initialize(const std::string& appKey);
  void CreateIronSourceObject();
  void RegisterRewardedVideoEventCallbacks() { AdNetwork::Instance().SetListener(this); }

  bool IsRewardedVideoAvailable() const { return AdNetwork::Instance().IsVideoReady(); }
  bool IsRewardedVideoPlacementCapped(const std::string& placementName) const {
    return AdNetwork::Instance().IsCapped(placementName);
  }
  // Says what the videos of this screen are for: SetServerParameters({{"ad_type", "2"}}).
  void SetServerParameters(const std::map<std::string, std::string>& parameters) {
    AdNetwork::Instance().SetServerParameters(parameters);
  }
  void ClearServerParameters() { SetServerParameters({}); }
  // Does nothing without a video that is ready.
  void ShowRewardVideo() { AdNetwork::Instance().ShowVideo(); }

  // Ignored before Initialize. A component hears nothing once it is destroyed; any other handler must unregister.
  void Register(IRewardedVideoEventHandler* handler);
  void UnRegister(IRewardedVideoEventHandler* handler);
  void NotifiyToAllHandler(const std::function<void(IRewardedVideoEventHandler&)>& action);

 private:
  struct Entry {
    IRewardedVideoEventHandler* handler;
    std::optional<Ref<Component>> component;
  };

  bool IsRegistered(const IRewardedVideoEventHandler* handler);

  void OnRewardedVideoAdOpenedEvent() override;
  void OnRewardedVideoAdClickedEvent(const IronSourcePlacement& placement) override;
  void OnRewardedVideoAdClosedEvent() override;
  void OnRewardedVideoAvailabilityChangedEvent(bool availability) override;
  void OnRewardedVideoAdStartedEvent() override;
  void OnRewardedVideoAdEndedEvent() override;
  void OnRewardedVideoAdRewardedEvent(const IronSourcePlacement& placement) override;
  void OnRewardedVideoAdShowFailedEvent(const IronSourceError& error) override;

  Ref<SceneObject> ironSourceObject;  // there once it is initialised
  std::vector<Entry> rewardedVideoEventHandler;
};

}  // namespace Korvo
