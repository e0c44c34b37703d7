/*
 * Derives the drawing size from the size remembered at the start, so that repeated changes of mode
 * don't shrink it step by step. SaveOriginalResolution must therefore run before SetResolution.
 * Each size set is also passed to ResolutionUpdator, which would otherwise take it for a change
 * from outside.
 */
#include "game/manager/common/ResolutionManager.h"

#include "engine/core/Log.h"
#include "engine/render/device/RenderDevice.h"
#include "game/manager/common/ResolutionUpdator.h"

namespace Varek::Manager::Common {

Vector2 ResolutionManager::originalSize;

// The player comes back to the title, and by then the energy mode has made a phone's screen coarser.
void ResolutionManager::SaveOriginalResolution() {
  const auto& device = RenderDevice::Current();
  // A full screen is measured once, whereas a window's size is taken anew at each call.
  if (originalSize == Vector2() || !device.FillsScreen()) originalSize = device.Size();
  Log::Debug("originalMaxSize : {}", std::max(originalSize.x, originalSize.y));
}

void ResolutionManager::SetResolution(std::optional<EnergyMode> mode) {
  auto& device = RenderDevice::Current();
  Vector2 size = device.Size();
  if (device.FillsScreen()) {
    if (!mode) mode = Data::OptionSetting::EnergyModeConfigValue::GetEnergyModeConfigValue().currentEnergyMode;
    size = SizeFor(*mode, originalSize);
    screenScaleRatio = GetMagnification(*mode);
    device.Resize(static_cast<int>(size.x), static_cast<int>(size.y));
  }
  Log::Debug("W : {}   H : {}", size.x, size.y);
  Log::Debug("Screen.width : {}   Screen.height : {}", device.Size().x, device.Size().y);
  ResolutionUpdator::Instance().SetLastSettingResolution(size.x, size.y);
}

float ResolutionManager::GetMagnification(EnergyMode mode) {
  const float originalMaxSize = std::max(originalSize.x, originalSize.y);
  // The second test also keeps the division below from a zero size before anything was saved.
  if (!RenderDevice::Current().FillsScreen() || originalMaxSize <= 0) return 0;
  const Vector2 size = SizeFor(mode, originalSize);
  return std::max(size.x, size.y) / originalMaxSize;
}

Vector2 ResolutionManager::SizeFor(EnergyMode mode, Vector2 screen) {
  constexpr float longerSideAtLow = 860, longerSideAtMedium = 1280;
  if (mode == EnergyMode::High) return screen;
  const float longerSide = mode == EnergyMode::Low ? longerSideAtLow : longerSideAtMedium;
  // The longer side, be it width or height, gets the mode's length and the other follows: 2400 x
  // 1080 becomes 860 x 387 at Low and 1280 x 576 at Medium.
  const Vector2 size = screen * longerSide / std::max(screen.x, screen.y);
  return {std::floor(size.x), std::floor(size.y)};
}

}  // namespace Varek::Manager::Common
