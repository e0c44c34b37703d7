/*
 * Registers the root of the scene "Common" and, once the singleton is set up, keeps its object
 * across scene changes.
 */
#include "game/view/common_canvas/CommonCanvasRoot.h"

#include "engine/core/scene/SceneManager.h"

namespace Varek::View::CommonCanvas {

SCENE("Common", CommonCanvasRoot);

void CommonCanvasRoot::OnCreate() {
  LuskoCommon::SceneSingleton<CommonCanvasRoot>::OnCreate();
  GetObject().KeepAcrossScenes();
}

}  // namespace Varek::View::CommonCanvas
