#pragma once
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"

namespace Engine {

// Puts an object on the stage, with everything below it: its graphics, texts and particles too, are seen through the
// camera of the layer, in the stage's units, and are sorted among the canvases by layer, then by order, then by depth.
//
//   Sorting::Put(*effect, Layer::FrontSprite);
//   Sorting::Put(*shadow, Layer::FrontSprite, -1);
//
// That holds for the four layers of sprites. With any other, an object on the stage keeps the camera of its parents and
// is only sorted there; one in a canvas is a part of that like an image, masked and faded with it.
class Sorting : public Component {
 public:
  static constexpr Layer UsualLayer = Layer::FrontSprite;

  // Without an order the object keeps the one that it has.
  static void Put(SceneObject& object, Layer layer, std::optional<int> order = std::nullopt);
  // The layer whose camera shows the object; none in a canvas.
  static std::optional<Layer> StageLayerOf(SceneObject& object);

  Layer GetLayer() const { return layer; }
  void SetLayer(Layer value);
  int Order() const { return order; }  // higher ones in front
  void SetOrder(int value) { order = value; }
  bool IsOnStage() const;

 protected:
  void OnCopied(const Component& original) override;

 private:
  Layer layer = UsualLayer;
  int order = 0;
};

// A graphic in the stage's units. Without a parent it stands on the stage by itself; in a canvas it needs a scale of
// about a hundred. Fingers reach through it.
class StageGraphic : public Graphic {
 public:
  // Units that a pixel of a picture has on the stage.
  static constexpr float PixelSize = 0.01f;

  StageGraphic() { SetTouchable(false); }
  // They move too much to be measured; the painter leaves out what can't be seen.
  Rect PaintedArea() const override { return {-1e4f, -1e4f, 2e4f, 2e4f}; }
};

}  // namespace Engine
