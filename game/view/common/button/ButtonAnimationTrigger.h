#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/PointerEvents.h"
#include "game/Varek.h"

namespace Engine {
class Shadow;
}

namespace Varek::View::Common {

// What a button does while a finger is on it, beside its tint. It stands on the button's object.
class ButtonAnimationTrigger : public Component, public IPointerDown, public IPointerUp, public IPointerExit {
 public:
  enum class ButtonAnimationType { None, Menu, Move, ShadowDark, Zoom };

  void ChangeAnimationType(ButtonAnimationType type);

  void OnPointerDown(const Pointer& pointer) override;
  void OnPointerUp(const Pointer& pointer) override { Release(); }
  void OnPointerExit(const Pointer& pointer) override { Release(); }

 protected:
  void OnEnable() override { Release(); }
  void OnStart() override;

 private:
  template <class T>
  struct Dimmed {
    Ref<T> part;
    Color color;  // before
  };

  void Release();
  void Sink();
  void Zoom(float scale);
  template <class T>
  void DimGraphics(int brightness);
  void DimShadows(int brightness);

  AUTHORED(ButtonAnimationType, animationType, ButtonAnimationType::None);
  // The place to which it returns is that of its first frame, whatever a layout does later.
  AUTHORED(bool, isStartSaveButton, false);
  AUTHORED(float, sizeSet, 1.1f);  // of a zoom
  AUTHORED(float, sizeChangeTime, 0.2f);

  bool isPointerDown = false;
  Vector2 buttonLocalPosition;
  std::vector<Dimmed<Graphic>> graphics;
  std::vector<Dimmed<Shadow>> shadows;
};

// Who wants to know for how long a finger rests on it, such as the skill cards of a battle.
class IPressCheck {
 public:
  virtual ~IPressCheck() = default;
  bool pressCheck = false;  // a finger is down on it
};

// Tells the view on its object. A finger that slides off still counts until it is lifted.
class ButtonPressTrigger : public Component, public IPointerDown, public IPointerUp {
 public:
  void OnPointerDown(const Pointer& pointer) override { Tell(true); }
  void OnPointerUp(const Pointer& pointer) override { Tell(false); }

 private:
  void Tell(bool isPressed) const {
    SendEvent<IPressCheck>(GetObject(), [isPressed](IPressCheck& view) { view.pressCheck = isPressed; });
  }
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::ButtonAnimationTrigger;
using View::Common::ButtonPressTrigger;
}  // namespace Varek
