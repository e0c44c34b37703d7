/*
 * Passes the ad network's events on to the screens that have registered as handlers, and keeps one
 * object across scenes that tells the network of pauses. Initialize comes first: it starts the
 * network, creates that object and empties the handler list. After that each event of the network
 * goes through NotifiyToAllHandler, which calls the handlers in the order of registration.
 */
#include "framework/iron_source/KorvoIronSource.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/ui/Input.h"
#include "framework/common/DefaultContainer.h"
#include "framework/iron_source/IIronSourceConfig.h"

namespace Korvo {

using Handler = IRewardedVideoEventHandler;

// Tells the network when the game goes into the background and comes back.
class IronSourceObject : public Component {
  void OnCreate() override { Input::OnEvent().Add({this, &IronSourceObject::OnInput}); }
  void OnInput(const InputEvent& event) {
    if (const auto* pause = std::get_if<PauseEvent>(&event)) AdNetwork::Instance().OnApplicationPause(pause->paused);
  }
};

void KorvoIronSource::Initialize() {
  // On a later login this object is still the listener, so handlers of the last login may hear
  // that the video is gone before the list is emptied.
  Initialize(DefaultContainer::Resolve<IIronSourceConfig>()->GetAppKey());
  RegisterRewardedVideoEventCallbacks();
}

void KorvoIronSource::Initialize(const std::string& appKey) {
  AdNetwork::Instance().Init(appKey);
  CreateIronSourceObject();
  rewardedVideoEventHandler.clear();
}

void KorvoIronSource::CreateIronSourceObject() {
  if (ironSourceObject) return;
  ironSourceObject = SceneObject::Create("IronSourceObject");
  ironSourceObject->KeepAcrossScenes();
  ironSourceObject->AddComponent<IronSourceObject>();
}

bool KorvoIronSource::IsRegistered(const Handler* handler) {
  // The optional is empty for a handler that isn't a component; one that is set but refers to
  // nothing belongs to a destroyed component. Such entries go first, so a new handler at the same
  // address isn't taken for the old one.
  std::erase_if(rewardedVideoEventHandler, [](const Entry& entry) { return entry.component && !*entry.component; });
  return std::ranges::count(rewardedVideoEventHandler, handler, &Entry::handler) > 0;
}

void KorvoIronSource::Register(Handler* handler) {
  if (!ironSourceObject || !handler || IsRegistered(handler)) return;
  Entry& entry = rewardedVideoEventHandler.emplace_back(Entry{handler});
  if (auto* component = dynamic_cast<Component*>(handler)) entry.component = Ref(component);
}

void KorvoIronSource::UnRegister(Handler* handler) {
  std::erase_if(rewardedVideoEventHandler, [=](const Entry& entry) { return entry.handler == handler; });
}

void KorvoIronSource::NotifiyToAllHandler(const std::function<void(Handler&)>& action) {
  if (!action) return;
  // The copy lets a handler register or unregister others during its call. The second look skips
  // those that went in the meantime, and newcomers wait for the next event.
  for (const Entry& entry : std::vector(rewardedVideoEventHandler))
    if (IsRegistered(entry.handler)) Protect("a handler of rewarded videos", [&] { action(*entry.handler); });
}

// std::function calls a pointer to member on the Handler it is given, so these need no lambda.
void KorvoIronSource::OnRewardedVideoAdOpenedEvent() { NotifiyToAllHandler(&Handler::OnRewardedVideoAdOpenedEvent); }
void KorvoIronSource::OnRewardedVideoAdClosedEvent() { NotifiyToAllHandler(&Handler::OnRewardedVideoAdClosedEvent); }
void KorvoIronSource::OnRewardedVideoAdStartedEvent() { NotifiyToAllHandler(&Handler::OnRewardedVideoAdStartedEvent); }
void KorvoIronSource::OnRewardedVideoAdEndedEvent() { NotifiyToAllHandler(&Handler::OnRewardedVideoAdEndedEvent); }

void KorvoIronSource::OnRewardedVideoAdClickedEvent(const IronSourcePlacement& placement) {
  NotifiyToAllHandler([&](Handler& handler) { handler.OnRewardedVideoAdClickedEvent(placement); });
}

void KorvoIronSource::OnRewardedVideoAvailabilityChangedEvent(bool availability) {
  NotifiyToAllHandler([&](Handler& handler) { handler.OnRewardedVideoAvailabilityChangedEvent(availability); });
}

void KorvoIronSource::OnRewardedVideoAdRewardedEvent(const IronSourcePlacement& placement) {
  NotifiyToAllHandler([&](Handler& handler) { handler.OnRewardedVideoAdRewardedEvent(placement); });
}

void KorvoIronSource::OnRewardedVideoAdShowFailedEvent(const IronSourceError& error) {
  Log::Error("A rewarded video can't be shown: {} : {}", error.code, error.description);
  NotifiyToAllHandler([&](Handler& handler) { handler.OnRewardedVideoAdShowFailedEvent(error); });
}

}  // namespace Korvo
