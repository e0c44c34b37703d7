/*
 * Gathers what the login tells about the device, the store and the player's region, and writes it
 * as JSON.
 */
#include "framework/game_lib/LoginRecords.h"

#include "engine/data/RecordJson.h"
#include "engine/device/Device.h"
#include "framework/common/DefaultContainer.h"
#include "framework/game_lib/IGameLibLoginConfig.h"

namespace Korvo {

// Of the graphics device the server learns what every one that can draw the game is capable of.
LoginReq LoginReq::Create() {
  const auto config = DefaultContainer::Resolve<IGameLibLoginConfig>();
  // Fields left out here keep the defaults of the record: zero, false, or unset for the optional
  // ones. Designated initializers must follow the order of declaration, so a field that is moved
  // there has to move here too.
  return {.appVersion = Device::GetApplication().version,
          .deviceModel = Device::Model(),
          .osType = OsType::Android,
          .osVersion = Device::OperatingSystem(),
          .storeType = StoreType::Google,
          .processorCount = Device::ProcessorCount(),
          .processorType = Device::ProcessorType(),
          .supportedRenderTargetCount = 4,
          .supports3DTextures = true,
          .supportsInstancing = true,
          .supportsRenderTextures = true,
          .supportsRenderToCubemap = true,
          .supportsShadows = true,
          .supportsStencil = 1,
          .supportsVibration = Device::CanVibrate(),
          .locale = config->Locale(),
          .numericCountryCode = config->NumericCountryCode()};
}

std::string LoginReq::ToJson() const {
  // The two enumerations are set after the general conversion, as numbers: Android and Google are
  // both 2.
  return Engine::ToJson(*this)
      .Set("osType", static_cast<int>(osType))
      .Set("storeType", static_cast<int>(storeType))
      .Write();
}

}  // namespace Korvo
