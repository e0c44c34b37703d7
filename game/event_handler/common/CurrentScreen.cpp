/*
 * Turns static calls into calls on the one component that answers for the screen in front. A
 * shared reference holds that component; Controller() checks it on every request and searches the
 * loaded scenes when it has gone stale. Answerer then casts the component to the interface a
 * request needs, so a missing screen and one without that interface end in the same fallback.
 */
#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::EventHandler::Common {

namespace {

Ref<Component>& Current() {
  // Allocated and never deleted, so the reference stays usable while other statics are destroyed
  // at exit.
  static auto& controller = *new Ref<Component>;
  return controller;
}

template <class Interface>
Interface* Answerer() {
  return dynamic_cast<Interface*>(CurrentScreen::Controller().Get());
}

}  // namespace

Ref<Component> CurrentScreen::Controller() {
  auto& current = Current();
  // A dying object counts as gone, though the reference to it is still set.
  if (current && !current->GetObject().IsDying()) return current;
  current = nullptr;
  // The first match wins and stays stored, so later calls skip the search.
  for (const auto& scene : SceneManager::Loaded())
    if (!current) current = ControllerOf(*scene);
  return current;
}

void CurrentScreen::SetController(Ref<Component> controller) { Current() = std::move(controller); }

Ref<Component> CurrentScreen::ControllerOf(const Scene& scene) {
  // Looks only at components on root objects; a controller on a child isn't found.
  for (const auto* root : scene.Roots())
    for (const auto& component : root->Components())
      if (component->IsEnabled() && dynamic_cast<ITransitionSceneStartEventHandler*>(component.get()))
        return component.get();
  return {};
}

Ref<SceneObject> CurrentScreen::Get() {
  const auto controller = Controller();
  return controller ? &controller->GetObject() : nullptr;
}

std::string CurrentScreen::SceneName() {
  const auto screen = Get();
  return screen ? screen->GetScene()->Name() : "";
}

void CurrentScreen::ShowPopup(const std::string& popupName, const BaseInitialData& data, Callback<> callback,
                              const std::string& path) {
  if (auto* screen = Answerer<IPopupShowEventHandler>()) {
    screen->OnShowPopup(popupName, data, std::move(callback), path);
  } else if (callback) {
    // Runs at once so that a caller waiting for the popup still goes on.
    callback();
  }
}

void CurrentScreen::HidePopup(Ref<View::Common::PopupView> popup, Callback<> onComplete, Routine parallelAsync) {
  if (auto* screen = Answerer<IPopupHideEventHandler>()) {
    screen->OnHidePopup(std::move(popup), std::move(onComplete), std::move(parallelAsync));
  } else if (onComplete) {
    onComplete();
  }
}

bool CurrentScreen::IsOpenPopup() {
  const auto* screen = Answerer<IPopupShowEventHandler>();
  return screen && screen->IsOpenPopup();
}

TaskHandle CurrentScreen::Run(Routine task) {
  auto* screen = Answerer<ICoroutineEventHandler>();
  // Without an answering screen the task is dropped and the handle is empty.
  return screen ? screen->StartCoroutineFromController(std::move(task)) : TaskHandle();
}

// A move by name alone is for the player's taps: the title and some others make something else of it.
void CurrentScreen::GoTo(SceneType scene, LoadMode mode) {
  // Additive is the default, so GoTo(SceneType::Mypage) ends in the overload below with empty
  // data; other modes pass their mode on.
  if (mode == LoadMode::Additive) return GoTo(std::string(NameOf(scene)));
  if (auto* screen = Answerer<ITransitionSceneStartEventHandler>())
    screen->OnTransitionSceneStart(std::string(NameOf(scene)), mode);
}

void CurrentScreen::GoTo(const std::string& sceneName, const BaseInitialData& data, Callback<> callback) {
  if (auto* screen = Answerer<ITransitionSceneStartEventHandler>()) {
    screen->OnTransitionSceneStart(sceneName, data, std::move(callback));
  } else if (callback) {
    callback();
  }
}

}  // namespace Varek::EventHandler::Common
