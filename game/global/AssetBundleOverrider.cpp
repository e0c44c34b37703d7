/*
 * Swaps the bundle of an asset for a language's own one, driven by a JSON table. Initialize loads
 * and parses the table and then binds the object in the container; Resolve looks up each asset
 * there.
 */
#include "game/global/AssetBundleOverrider.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "engine/device/Resources.h"
#include "framework/common/DefaultContainer.h"
#include "game/global/QUARNAssetLoader.h"
#include "game/global/language/LocalizationManager.h"

namespace Quarn {

Routine AssetBundleOverrider::Initialize() {
  std::string json = co_await QUARNAssetLoader::LoadTranslateJson(InitAssetBundleName, InitAssetName);
  if (json.empty()) {
    Log::Warning("AssetbundleOverrideInfo is null!");
    json = LoadTextResource(InitAssetName).value_or("");
  }
  Initialize(json);
}

void AssetBundleOverrider::Initialize(std::string_view json) {
  // Text that can't be parsed leaves an empty table instead of failing.
  AssetBundleOverrideInfo = Json::Parse(json).value_or(Json());
  DefaultContainer::Bind<IAssetBundleOverrider>({this, [](auto*) {}});  // it is never destroyed
}

std::string AssetBundleOverrider::Resolve(const std::string& assetBundleName, std::string_view assetName) const {
  const Json& entry = AssetBundleOverrideInfo[assetName];
  const std::string& original = entry["OriginalAssetBundleName"].Text();
  const std::string& replacement = entry["OverrideAssetBundleName"].Text();
  const std::string language(NameOf(LocalizationManager::Language()));
  const auto& languages = entry["Languages"].Items();
  // An entry without an original bundle applies to whichever bundle was asked for. The names are
  // compared with case, so the table must spell languages as NameOf does.
  const bool isReplaced = !replacement.empty() && (original.empty() || original == assetBundleName) &&
                          std::ranges::find(languages, Json(language)) != languages.end();
  // With the header's example, TitleLogo from "title" in KR gives "Title_KR", lowered to
  // "title_kr".
  return isReplaced ? ToLower(replacement + "_" + language) : assetBundleName;
}

}  // namespace Quarn
