#pragma once
#include "common/LuskoCommon.h"
#include "engine/assets/Assets.h"
#include "engine/core/scene/SceneManager.h"

namespace LuskoCommon {

// A bundle from the moment in which it is asked for: it is on its way, then open or failed.
struct LoadedAssetBundle {
  bool IsOnItsWay() const { return !m_AssetBundle && error.empty(); }

  Ptr<AssetBundle> m_AssetBundle;
  int m_ReferencedCount = 1;
  std::string error;
  bool isCached = false;  // so that no host is asked for it
  bool isLost = false;    // another load may bring it
};

// The load of one asset, of the manifest or of a scene. It holds its bundles until it is done, so no unload can leave
// it waiting, and it always ends.
class AssetBundleLoadOperation {
 public:
  bool IsDone() const { return isDone; }
  bool IsError() const { return !m_DownloadingError.empty(); }  // the bundle failed; a missing asset is no error
  bool IsLost() const { return isLost; }                        // such an error may be over at the next attempt
  bool AwaitsHost() const;
  const std::string& GetAssetBundleName() const { return m_AssetBundleName; }

  // None before the end, and when the asset is missing or of another type.
  template <class T>
  Ptr<T> GetAsset() const {
    const auto* found = isDone ? std::get_if<Ptr<T>>(&asset) : nullptr;
    return found ? *found : nullptr;
  }

  auto operator co_await() const {
    return Until([this] { return isDone; });
  }

 private:
  friend class AssetBundleManager;
  using Request = std::function<void(AssetBundleLoadOperation&, const AssetSource&)>;

  bool CanStart() const;
  void Start();
  void Update();
  void Fail(const std::string& error);  // and says so in the log
  void End(const std::string& error);

  std::string m_AssetBundleName, m_DownloadingError;
  std::vector<Ptr<LoadedAssetBundle>> bundles;  // its own, then that one's dependencies
  Request m_Request;                            // takes what is wanted out of them; none once it has
  Asset asset;
  std::optional<SceneLoad> level;
  bool isDone = false, isLost = false;
};

using AssetBundleLoadAssetOperation = AssetBundleLoadOperation;
using AssetBundleLoadManifestOperation = AssetBundleLoadOperation;

}  // namespace LuskoCommon
