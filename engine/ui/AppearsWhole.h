#pragma once
#include "engine/core/scene/SceneObject.h"
#include "engine/render/Texture.h"

namespace Engine {

class CanvasGroup;

// Each new picture shows as soon as it has been decoded and sent to the device, so a background of several large ones
// comes up piece by piece. With this on its object it stays unseen until all of them are there, for two seconds at
// most.
class AppearsWhole : public Component {
 public:
  // Then it comes up over so many seconds, also when all its pictures are there already.
  void FadeIn(double seconds);
  bool HasAppeared() const { return !IsEnabled(); }

  // What an object shows at the moment.
  static std::vector<TexturePtr> PicturesOf(const SceneObject& object);
  // Whether they can be drawn. Sends as many to the device as fit into a frame.
  static bool AreReady(const std::vector<TexturePtr>& pictures);

 private:
  void OnCreate() override;
  void OnLateUpdate() override;
  void Hide();
  bool ArePicturesReady() const { return AreReady(PicturesOf(GetObject())); }

  Ref<CanvasGroup> group;
  float alpha = 1;
  double latest = 0, fadeTime = 0, fadedFor = 0;
  bool isReady = false;
};

}  // namespace Engine
