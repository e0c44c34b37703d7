#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/config/SceneType.h"
#include "game/event_handler/common/ScreenEvents.h"

namespace Varek::EventHandler::Common {

// The door to the screen in front: all that a view, a manager or a model knows of it.
//
//   CurrentScreen::Send<IMyPageEventHandler>([](auto& screen) { screen.OnSetGachaConductCursor(false); });
//   CurrentScreen::ShowPopup(ScreenNames::CommonOKPopupName, data);
//   CurrentScreen::HidePopup(this);
//   CurrentScreen::Run(LoadPortrait(line));            // outlives the view that started it
//   if (CurrentScreen::Get() != screen) co_return;     // the player has gone elsewhere
//
// Before the first screen has appeared there is nobody to ask: then nothing happens, and callbacks run at once.
class CurrentScreen {
 public:
  // The object that carries the screen's controller, or none.
  static Ref<SceneObject> Get();
  static std::string SceneName();  // as NameOf(SceneType::Mypage); empty when there is none

  // Sends an event to the screen. False when there is none or it has no answer to that.
  template <class Interface, class F>
  static bool Send(F&& call) {
    const auto screen = Get();
    return screen && SendEvent<Interface>(*screen, std::forward<F>(call));
  }

  // As IPopupShowEventHandler and IPopupHideEventHandler say.
  static void ShowPopup(const std::string& popupName, const BaseInitialData& data = {}, Callback<> callback = {},
                        const std::string& path = {});
  static void HidePopup(Ref<View::Common::PopupView> popup, Callback<> onComplete = {}, Routine parallelAsync = {});

  static bool IsOpenPopup();

  // Runs a task on the screen, with which it ends.
  static TaskHandle Run(Routine task);

  // Leaves for another screen.
  static void GoTo(SceneType scene, LoadMode mode = LoadMode::Additive);
  static void GoTo(const std::string& sceneName, const BaseInitialData& data = {}, Callback<> callback = {});

  // For the base of all screens, which registers itself: the component that answers for the screen.
  static Ref<Component> Controller();
  static void SetController(Ref<Component> controller);
  static Ref<Component> ControllerOf(const Scene& scene);
};

}  // namespace Varek::EventHandler::Common
