#pragma once
#include "common/asset_bundles/AssetBundleLoadOperation.h"
#include "engine/assets/AssetBundleManifest.h"

namespace LuskoCommon {

namespace AssetBundles::Utility {
inline constexpr const char* AssetBundlesOutputPath = "AssetBundles";
std::string GetPlatformForAssetBundles(std::string_view platform);  // its folder on the content host; empty: none
std::string GetPlatformName();
}  // namespace AssetBundles::Utility

// Knows the manifest, fetches bundles or takes them from the cache, and keeps them open until they are unloaded.
// Screens ask a loader instead. No unload destroys what somebody still holds. Main thread only.
class AssetBundleManager : public Component {
 public:
  enum class LogMode { All, JustErrors };
  enum class LogType { Info, Warning, Error };
  using Operation = Ptr<AssetBundleLoadOperation>;

  static void SetSourceAssetBundleURL(const std::string& absolutePath);  // above the platform's folder
  static void SetDevelopmentAssetBundleServer();                         // the one of the configuration
  static void SetSourceAssetBundleDirectory(const std::string& relativePath);
  static const std::string& BaseDownloadingURL();
  static void SetBaseDownloadingURL(std::string value);
  static const std::vector<std::string>& ActiveVariants();  // in the order of preference
  static void SetActiveVariants(std::vector<std::string> value);
  static inline LogMode logMode = LogMode::All;

  // Forgets all bundles, ends the loads that wait with an error, and fetches the manifest. The log
  // doesn't mention those loads: the player logs in anew, and the screens that asked for them have gone.
  static Operation Initialize(const std::string& manifestAssetBundleName = AssetBundles::Utility::GetPlatformName());
  static void SetAssetBundleManifestObject(Ptr<AssetBundleManifest> manifest);
  static bool IsSetAssetBundleManifest();

  // The last load of a bundle decides by `deletion` whether the next selective unload takes it.
  static Operation LoadAssetAsync(const std::string& assetBundleName, const std::string& assetName, AssetKind type,
                                  bool deletion = false, bool isForceUpdate = false);
  static Operation LoadLevelAsync(const std::string& assetBundleName, const std::string& levelName, bool isAdditive);

  // None until the bundle and its dependencies are open. The error is its own or, with the bundle, a dependency's.
  static Ptr<LoadedAssetBundle> GetLoadedAssetBundle(const std::string& assetBundleName, std::string& error);
  static void ResetDownloadError(const std::string& assetBundleName);
  static std::string RemapVariantName(const std::string& assetBundleName);

  // Gives back one reference; false when the bundle is not open.
  static bool UnloadAssetBundle(const std::string& assetBundleName, bool isForceUnload = false);
  static void UnloadAssetWholeForce();       // all but the manifest and the translations
  static void UnloadAssetSelectableForce();  // those that are marked for deletion
  static void UnloadAssetAllForce();

  static bool IsCached(const std::string& assetBundleName);
  // The host may hold the player for five seconds in all, however much a screen awaits one after another. They come
  // back while nobody waits. For whoever waits, once a frame.
  static bool IsPatienceOver();
  static std::vector<std::string> FilterOutCachedAssetBundle(std::vector<std::string> assetBundleNames);
  static uint32_t GetAssetbundleCrc(const std::string& assetBundleName);  // 0 when it is not listed

  static void Log(LogType logType, const std::string& text);

 private:
  void OnUpdate() override;

  static Operation Queue(const std::string& name, std::vector<Ptr<LoadedAssetBundle>> bundles,
                         AssetBundleLoadOperation::Request request);
  static void Reset();
};

}  // namespace LuskoCommon
