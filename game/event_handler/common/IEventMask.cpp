#include "game/event_handler/common/IEventMask.h"

#include "engine/core/scene/SceneManager.h"

namespace Varek::EventHandler::Common {

// It stands in the scene "Common"; before that has loaded, the first call makes it.
Ref<IEventMask> IEventMask::Instance() {
  static auto& instance = *new Ref<IEventMask>;
  if (!instance) instance = Prefabs::Instantiate<IEventMask>("Prefab/Varek/Common/EventMaskCanvas");
  return instance;
}

EventMaskCanvasScope::EventMaskCanvasScope(MaskType mask, bool hideLoadingCircle) : maskType(mask) {
  IEventMask::Instance()->Show(mask);
  if (hideLoadingCircle) IEventMask::Instance()->HideLoadingCircle();
}
EventMaskCanvasScope::~EventMaskCanvasScope() { IEventMask::Instance()->Hide(maskType); }

}  // namespace Varek::EventHandler::Common
