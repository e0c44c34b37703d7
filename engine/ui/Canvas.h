#pragma once
#include "engine/core/Geometry.h"
#include "engine/core/scene/Component.h"

namespace Engine {

// From the back to the front; touches arrive from the front.
enum class Layer {
  BackUI,
  BackSprite,
  FrontSprite,
  UpperFrontSprite,
  MainUI,
  HeaderUI,
  FooterUI,
  PopupUI,
  CutinSprite,
  TransitionUI,
  SystemUI
};
std::optional<Layer> LayerNamed(std::string_view name);

// A plane with everything below its object on it. One inside another is a part of that, unless it has a layer of its
// own.
class Canvas : public Component {
 public:
  Layer GetLayer() const;
  void SetLayer(Layer value);
  bool HasOwnLayer() const { return hasLayer; }
  // Within the layer: higher ones in front. Equal ones keep the order of the scene.
  int Order() const { return order; }
  void SetOrder(int value) { order = value; }
  Ref<Canvas> OuterCanvas() const;

  // Gives the outermost canvas the size and the scale that its scaler asks for; done by itself when either changes.
  void FitScreen();
  static std::vector<Canvas*>& All();  // the active ones

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnCopied(const Component& original) override;

 private:
  Layer layer = Layer::MainUI;
  bool hasLayer = false;
  int order = 0;
};

// How the units of a canvas become pixels.
class CanvasScaler : public Component {
 public:
  enum class Mode { ConstantPixels, WithScreen, ConstantPhysical };

  void SetMode(Mode value);
  // The screen that the layout was made for.
  Vector2 Reference() const { return reference; }
  void SetReference(Vector2 value);
  // 0: the width counts, 1: the height.
  void SetMatch(float value);
  // Pixels a unit, of ConstantPixels.
  void SetScale(float value);
  float PixelsPerUnit() const;

 protected:
  void OnEnable() override;
  void OnCopied(const Component& original) override;

 private:
  void Fit();

  Mode mode = Mode::WithScreen;
  Vector2 reference{750, 1334};
  float match = 0, scale = 1;
};

}  // namespace Engine
