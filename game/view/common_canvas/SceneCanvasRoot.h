#pragma once
#include "common/core/SceneSingleton.h"
#include "engine/core/scene/Wired.h"
#include "engine/ui/Canvas.h"
#include "game/Varek.h"

namespace Varek::View::CommonCanvas {

enum class SceneCanvasType { Back, Main, Popup };

// For screens that change their views as a whole: one view on each of three layers.
class SceneCanvasRoot : public LuskoCommon::SceneSingleton<SceneCanvasRoot> {
 public:
  Ref<Canvas> GetCanvas(SceneCanvasType type) const;
  // Takes the place of the layer's last view.
  void AddView(SceneObject& childObject, SceneCanvasType type);
  void RemoveView(SceneCanvasType type);

 private:
  WIRED(Canvas, backCanvas);
  WIRED(Canvas, mainCanvas);
  WIRED(Canvas, popupCanvas);
};

}  // namespace Varek::View::CommonCanvas
