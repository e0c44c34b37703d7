/*
 * Reads a packaged JSON text whole and unparsed; a missing file, on which ReadFile is silent, is
 * logged here.
 */
#include "engine/device/Resources.h"

#include "engine/core/Log.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"

namespace Engine {

std::optional<std::string> LoadTextResource(const std::string& name) {
  auto text = ReadFile(DataFolders::Package() + "/assets/" + name + ".json");
  if (!text) Log::Error("Resource LoadAsync Failed! : {}", name);
  return text;
}

}  // namespace Engine
