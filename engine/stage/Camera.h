#pragma once
#include "engine/render/Material.h"
#include "engine/stage/Lens.h"
#include "engine/ui/Canvas.h"

namespace Engine {

class Graphic;
class Painter;

// Looks at the stage from the place of its object, into the depth. Cameras stand under a group: zooms and pans move
// that, shakes move the cameras within it.
//
//   Tween::MoveOnStage(cameraGroup, {-3, 1, -70}, 0.6).SetUnscaled();
//   Tween::Property(camera, &Camera::FieldOfView, &Camera::SetFieldOfView, 12.0f, 0.6).SetUnscaled();
//   const Vector2 pixels = camera->WorldToScreen(enemy->GetTransform().StagePosition());
class Camera : public Component {
 public:
  static const std::vector<Camera*>& All();  // the enabled ones
  // That of the newest camera that shows the layer on the screen; without one, a lens as it is made.
  static Lens LensFor(Layer layer);

  float FieldOfView() const { return lens.fieldOfView; }
  void SetFieldOfView(float degrees) { lens.fieldOfView = degrees; }
  void SetOrthographicSize(float value) { lens.orthographicSize = value; }
  // At first it shows all of them.
  bool Shows(Layer layer) const;
  void SetLayers(std::vector<Layer> value) { layers = std::move(value); }

  Lens GetLens() const;
  Vector2 WorldToScreen(const Vector3& point) const { return GetLens().ToScreen(point); }
  Ray ScreenPointToRay(Vector2 point) const { return GetLens().RayThrough(point); }

  // With a target it shows nothing on the screen. Each frame it clears the texture and draws its layers there, canvases
  // included but without their masks; the texture stands for the whole screen, whatever its proportions.
  const TexturePtr& Target() const { return target; }
  void SetTarget(TexturePtr value) { target = std::move(value); }
  // The target gets only the graphics that are wanted, all of them with this material. None: each with its own.
  void SetReplacement(MaterialPtr material, std::function<bool(const Graphic&)> isWanted = {});
  Event<> onTargetDrawn;

  // Before each picture of the screen.
  static void DrawTextures(Painter& painter);

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnCopied(const Component& original) override;

 private:
  void DrawTarget(Painter& painter) const;
  void DrawGraphics(Painter& painter, SceneObject& object, const Affine2& toScreen, float alpha) const;
  void DrawCanvas(Painter& painter, SceneObject& object, float alpha) const;

  Lens lens;
  std::vector<Layer> layers;
  TexturePtr target;
  MaterialPtr replacement;
  std::function<bool(const Graphic&)> isWanted;
};

}  // namespace Engine
