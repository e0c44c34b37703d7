#pragma once
#include "engine/core/scene/Component.h"

namespace Engine {

class Painter;

// Hides whatever lies outside of the object among its children. This one cuts at its rectangle, which costs next to
// nothing.
class MaskBase : public Component {
 public:
  virtual void Begin(Painter& painter) const = 0;
  void End(Painter& painter) const;
  // Whether the graphic on the object is seen, too.
  virtual bool ShowsGraphic() const { return true; }
};
class RectMask : public MaskBase {
 public:
  void Begin(Painter& painter) const override;
};

// Cuts out the shape of the graphic on the same object.
class Mask : public MaskBase {
 public:
  bool ShowsGraphic() const override { return showsGraphic; }
  void SetShowsGraphic(bool value) { showsGraphic = value; }

  void Begin(Painter& painter) const override;

 protected:
  void OnCopied(const Component& original) override;

 private:
  bool showsGraphic = true;
};

}  // namespace Engine
