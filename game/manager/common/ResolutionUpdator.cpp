/*
 * Compares the screen's size with the last known one at each late update and raises
 * OnResolutionChanged when they differ.
 */
#include "game/manager/common/ResolutionUpdator.h"

#include "engine/core/Log.h"
#include "engine/ui/Screen.h"

namespace Varek::Manager::Common {

void ResolutionUpdator::SetLastSettingResolution(float width, float height) {
  lastSettingResolution = {width, height};
  // Taking over the present size here keeps a change already in effect from raising the event.
  lastScreenSize = Screen::Size();
}

void ResolutionUpdator::OnLateUpdate() {
  const Vector2 size = Screen::Size();
  if (size == lastScreenSize) return;
  Log::Debug("The resolution has changed: ({}, {}) -> ({}, {})", lastScreenSize.x, lastScreenSize.y, size.x, size.y);
  // Stored before the event, so that listeners asking for LastScreenSize get the new one.
  lastScreenSize = size;
  OnResolutionChanged();
}

}  // namespace Varek::Manager::Common
