/*
 * Turns the device's free storage from bytes into megabytes, rounded by ToMegabytes.
 */
#include "common/storage/StorageManager.h"

#include "common/LuskoCommon.h"
#include "engine/device/Device.h"

namespace LuskoCommon {

int64_t StorageManager::GetFreeDiscSpaceMB() { return ToMegabytes(Device::FreeStorage()); }

}  // namespace LuskoCommon
