#pragma once
#include "engine/core/scene/Component.h"

namespace Engine {

// How large an object wants to be along one axis.
struct Wish {
  float least = 0, preferred = 0;
  float share = 0;  // of the space that is left over; 0: it doesn't grow
};

// Components that place children or size themselves. They do so before a frame is drawn, whenever something that they
// depend on has changed.
class Arranger : public Component {
 public:
  virtual void Arrange() = 0;
  // What the object wants for its content's sake. For the height: at this width.
  virtual Wish WidthWish() const { return {}; }
  virtual Wish HeightWish(float width) const { return {}; }

 protected:
  // After one of its settings has changed.
  void Changed();
};

class Layout {
 public:
  // Everything that changed since the last time, in all scenes.
  static void Update();
  // The same for one object and what is below it, for code that needs the places right now.
  static void Update(SceneObject& object);

  static Wish WidthWish(const SceneObject& object);
  static Wish HeightWish(const SceneObject& object, float width);

 private:
  static void Visit(SceneObject& object);
};

}  // namespace Engine
