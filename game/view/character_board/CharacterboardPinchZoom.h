#pragma once
#include "engine/core/scene/Wired.h"
#include "game/Varek.h"

namespace Engine {
class ScrollView;
}

namespace Varek::View::CharacterBoard {

// Two fingers on the board's empty ground make its content larger or smaller. Until all fingers are up they drag
// nothing. The board's view asks it once a frame:
//
//   void OnUpdate() override { pinchZoom->UpdateScale(*treeScrollRect); }
class CharacterboardPinchZoom : public Component {
 public:
  void UpdateScale(ScrollView& scrollView);
  // Shows another content at the present scale, once that has its place.
  void Reset(ScrollView& scrollView);
  // Nothing but the background lies over the board's window there. In pixels from the lower left corner.
  bool IsPointerOnViewport(Vector2 screenPosition) const;
  float ZoomScale() const { return zoomScale; }
  float ZoomMinScale() const { return zoomMinScale; }

 private:
  void Pinch(ScrollView& scrollView, float spread);
  void Show(ScrollView& scrollView, Vector2 position) const;

  static constexpr float zoomSpeed = 0.0025f;  // for each pixel by which the fingers spread
  AUTHORED(float, zoomMinScale, 0.5f);
  AUTHORED(float, zoomMaxScale, 1);
  float zoomScale = 1;
  bool isPinch = false;
  Vector2 centerPosition;  // of the content at scale 1, as the pinch began
};

}  // namespace Varek::View::CharacterBoard
