/*
 * Carries one load from waiting on its bundles to an asset, a scene or an error. OnUpdate in the
 * manager calls Update, then Start once CanStart holds, then Update again. Start empties both
 * bundles and m_Request, so a load starts at most once.
 */
#include "common/asset_bundles/AssetBundleLoadOperation.h"

#include <algorithm>

#include "engine/core/Log.h"

namespace LuskoCommon {

bool AssetBundleLoadOperation::CanStart() const {
  return m_Request && std::ranges::none_of(bundles, [](const auto& bundle) { return bundle->IsOnItsWay(); });
}

bool AssetBundleLoadOperation::AwaitsHost() const {
  return std::ranges::any_of(bundles, [](const auto& bundle) { return bundle->IsOnItsWay() && !bundle->isCached; });
}

// The asset is loaded also when a dependency has failed.
void AssetBundleLoadOperation::Start() {
  std::vector<Ptr<AssetBundle>> open;
  for (const auto& bundle : std::exchange(bundles, {}))
    if (bundle->m_AssetBundle) open.push_back(bundle->m_AssetBundle);
  std::exchange(m_Request, {})(*this, AssetSource(std::move(open)));
}

// A picture arrives decoded, so that nobody who asks for its size holds up a frame.
void AssetBundleLoadOperation::Update() {
  if (!bundles.empty() && !bundles.front()->error.empty()) {
    isLost = bundles.front()->isLost;
    return Fail(bundles.front()->error);
  }
  const auto* texture = std::get_if<Ptr<Texture>>(&asset);
  // A null texture counts as decoded, so a missing picture ends the load without an asset instead
  // of keeping it waiting.
  const bool isDecoding = texture && *texture && !(*texture)->IsReady();
  isDone = !m_Request && !isDecoding && (!level || level->IsDone());
}

void AssetBundleLoadOperation::Fail(const std::string& error) {
  Log::Error("<color=red>{}</color>", error);
  End(error);
}

void AssetBundleLoadOperation::End(const std::string& error) {
  m_DownloadingError = error;
  bundles.clear();
  // Without a request CanStart stays false, so an ended load can't start afterwards.
  m_Request = {};
  asset = {};
  isDone = true;
}

}  // namespace LuskoCommon
