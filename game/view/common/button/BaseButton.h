#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/control/Button.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// What all buttons of the game have in common: they send an event to the current screen, or to the object that was set
// as their target, and none of them reacts while a move between screens has switched them off.
class ScreenButton : public Button {
 public:
  void SetEventTarget(const Ref<SceneObject>& target) { eventTarget = target; }
  void SetLabel(const std::string& text);

 protected:
  enum class Touch { Click, Press };

  bool IsOn() const;
  template <class EventHandler, class F>
  void Send(Touch touch, F&& call) {
    const auto held = Ref(this);
    if (touch == Touch::Click) onClick();
    if (!held) return;
    if (const auto target = Target()) SendEvent<EventHandler>(*target, call);
    if (held) TellScreen(touch);
  }

 private:
  Ref<SceneObject> Target() const;
  static void TellScreen(Touch touch);  // which may react to every touch of a button

  Ref<SceneObject> eventTarget;
};

// A button that tells the screen about a tap. The screen implements the interface:
//
//   class GuildJoinButton : public BaseButton<IGuildTopEventHandler> {
//     void Execute(IGuildTopEventHandler& controller) override { controller.OnJoin(guildId); }
//   };
//   class GuildLeaveButton : public ClickButton<&IGuildTopEventHandler::OnLeave> {};  // the same without values
//
// With a second interface it also tells about being held.
template <class ClickEventHandler, class PressEventHandler = void>
class BaseButton;

template <class EventHandler>
class BaseButton<EventHandler> : public ScreenButton {
 public:
  void OnPointerClick(const Pointer& pointer) override {
    if (pointer.finger != 0 || !IsOn()) return;
    Send<EventHandler>(Touch::Click, [this](EventHandler& handler) { Execute(handler); });
  }

 protected:
  virtual void Execute(EventHandler& controller) = 0;
};

template <class T>
struct OperationOf;
template <class Interface, class R>
struct OperationOf<R (Interface::*)()> {
  using Handler = Interface;
};

template <auto Operation>
class ClickButton : public BaseButton<typename OperationOf<decltype(Operation)>::Handler> {
 protected:
  void Execute(typename OperationOf<decltype(Operation)>::Handler& controller) override { (controller.*Operation)(); }
};

// Holding a button for half a second is a press; no click follows it. With isPressKeeping presses go on until the
// finger leaves.
class PressButton : public ScreenButton, public ILongPress {
 public:
  AUTHORED(bool, isPressKeeping, false);

  void OnPointerClick(const Pointer& pointer) override;
  void OnPointerUp(const Pointer& pointer) override;
  void OnPointerExit(const Pointer& pointer) override;
  void OnLongPress(const Pointer& pointer) override;

 protected:
  virtual void Click() = 0;
  virtual void Press() = 0;

 private:
  Routine KeepPressing();
  TaskHandle pressing;
};

template <class ClickEventHandler, class PressEventHandler>
class BaseButton : public PressButton {
 protected:
  virtual void ExecuteClick(ClickEventHandler& controller) {}
  virtual void ExecutePress(PressEventHandler& controller) {}

 private:
  void Click() final {
    Send<ClickEventHandler>(Touch::Click, [this](ClickEventHandler& handler) { ExecuteClick(handler); });
  }
  void Press() final {
    Send<PressEventHandler>(Touch::Press, [this](PressEventHandler& handler) { ExecutePress(handler); });
  }
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::BaseButton;
using View::Common::ClickButton;
}  // namespace Varek
