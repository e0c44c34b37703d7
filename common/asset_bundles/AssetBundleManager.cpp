/*
 * Shares one record between all who want the same bundle, downloads it, and keeps a queue of loads
 * that OnUpdate advances. A record sits in m_DownloadingWWWs while it is on its way, then moves to
 * m_LoadedAssetBundles or leaves its error in m_DownloadingErrors. Initialize comes first, since
 * it makes the component that runs the downloads and fetches the manifest; without either, asset
 * and level loads fail at once. Names are remapped to a variant before they are looked up, and
 * dependencies get references that m_Dependencies records.
 */
#include "common/asset_bundles/AssetBundleManager.h"

#include <algorithm>
#include <filesystem>
#include <set>

#include "common/asset_bundles/AssetBundleDownload.h"
#include "common/asset_bundles/AssetbundleCrcModel.h"
#include "common/asset_bundles/IAssetBundleOverrider.h"
#include "common/config/AssetConfigs.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/data/Text.h"
#include "engine/device/Device.h"
#include "framework/common/DefaultContainer.h"

namespace LuskoCommon {

std::string AssetBundles::Utility::GetPlatformForAssetBundles(std::string_view platform) {
  constexpr std::string_view folders[] = {"Android", "iOS", "OSX", "Windows", "WebGL"};
  // The match is exact: "iOS" comes back as it is, while "ios" gives an empty string.
  return std::string(std::ranges::count(folders, platform) ? platform : "");
}

std::string AssetBundles::Utility::GetPlatformName() { return GetPlatformForAssetBundles(Device::Platform); }

namespace {

constexpr const char* ManifestAssetName = "AssetBundleManifest";
constexpr const char* OverrideBundleName = "overrideassetbundles";
constexpr const char* TranslationPrefix = "quarn_localize_";
constexpr const char* NoManifest = "Please initialize AssetBundleManifest by calling AssetBundleManager.Initialize()";
// A list that asks for hundreds of pictures at once gets them over several frames.
constexpr int MostAssetsInAFrame = 32;

using Bundles = std::vector<Ptr<LoadedAssetBundle>>;

struct State {
  std::string m_BaseDownloadingURL;
  std::vector<std::string> m_ActiveVariants;
  Ptr<AssetBundleManifest> m_AssetBundleManifest;
  // A name is in at most one of these two maps: LoadAssetBundleInternal looks in both before it
  // adds one, and Download erases it from the second before it enters the first.
  std::map<std::string, Ptr<LoadedAssetBundle>> m_LoadedAssetBundles, m_DownloadingWWWs;
  // Holds names after remapping, because UnloadWhere compares them with the keys of
  // m_LoadedAssetBundles.
  std::set<std::string> m_DeletionAssets;
  std::map<std::string, std::string> m_DownloadingErrors;
  std::vector<AssetBundleManager::Operation> m_InProgressOperations;
  std::map<std::string, std::vector<std::string>> m_Dependencies;
  double lastLoss{};  // when a bundle was lost on the way
  Ref<AssetBundleManager> m_Object;
};
State& Get() {
  // The state is never destroyed, so code that runs during static destruction can still use it.
  static auto& state = *new State;
  return state;
}

template <class Value>
Value Find(const std::map<std::string, Value>& map, const std::string& name) {
  const auto found = map.find(name);
  // A missing name gives an empty Value, that is a null Ptr, an empty string or an empty list, and
  // nothing is inserted as operator[] would do.
  return found == map.end() ? Value() : found->second;
}

// The name and the record are taken by value, because the coroutine goes on after
// LoadAssetBundleInternal has returned.
Routine Download(std::string name, Ptr<LoadedAssetBundle> loaded, bool isManifest) {
  State& state = Get();
  const std::string url = state.m_BaseDownloadingURL + name;
  // Set before the first co_await, so that AwaitsHost and IsPatienceOver can tell a cached bundle
  // from one of the host while it is still on its way.
  loaded->isCached = AssetBundleManager::IsCached(name);
  // Cached needs a hash from the manifest. While the manifest itself is fetched for the first time
  // that pointer is null, so this case has to take the other branch.
  const auto [bundle, error, isLost] =
      isManifest || name == OverrideBundleName
          ? co_await AssetBundleDownload::Fresh(name, url)
          : co_await AssetBundleDownload::Cached(name, url, state.m_AssetBundleManifest->GetAssetBundleHash(name));
  // Waiting loads hold this same record, so filling it is what makes their IsOnItsWay turn false;
  // they don't look into the maps.
  loaded->m_AssetBundle = bundle;
  loaded->error = error;
  loaded->isLost = isLost;
  if (isLost) state.lastLoss = Time::UnscaledNow();
  state.m_DownloadingWWWs.erase(name);
  if (bundle) {
    state.m_LoadedAssetBundles[name] = loaded;
  } else {
    state.m_DownloadingErrors[name] = error;
  }
}

// An open bundle gets so many more references; one that is on its way is shared as it is.
Ptr<LoadedAssetBundle> LoadAssetBundleInternal(const std::string& name, int references, bool isManifest = false) {
  State& state = Get();
  if (const auto open = Find(state.m_LoadedAssetBundles, name)) {
    open->m_ReferencedCount += references;
    return open;
  }
  if (const auto coming = Find(state.m_DownloadingWWWs, name)) return coming;
  // The record is entered before the task starts, so a second request for the name finds it above
  // and starts no other download.
  const auto loaded = state.m_DownloadingWWWs[name] = MakePtr<LoadedAssetBundle>();
  // An error of an earlier attempt would otherwise still be reported by GetLoadedAssetBundle
  // during the new one.
  state.m_DownloadingErrors.erase(name);
  state.m_Object->StartTask(Download(name, loaded, isManifest));
  return loaded;
}

// Dependencies are counted once for each record of them. Those that have gone meanwhile are opened again.
void LoadDependencies(const std::string& name, Bundles& bundles) {
  auto dependencies = Get().m_AssetBundleManifest->GetAllDependencies(name);
  if (dependencies.empty()) return;
  for (auto& dependency : dependencies) dependency = AssetBundleManager::RemapVariantName(dependency);
  // The flag is true only when the name was not recorded yet. If A depends on B, and B is open
  // with a count of 1, the first load of A raises B to 2 and a second load of A adds 0.
  const bool isNew = Get().m_Dependencies.insert_or_assign(name, dependencies).second;
  for (const auto& dependency : dependencies) bundles.push_back(LoadAssetBundleInternal(dependency, isNew ? 1 : 0));
}

// The bundle, then its dependencies; none at all before the manifest is there.
Bundles LoadAssetBundle(const std::string& name) {
  // Queue takes the empty list as the sign to fail the load with NoManifest.
  if (!Get().m_AssetBundleManifest || !Get().m_Object) return {};
  // The bundle itself has to come first, because the operation's Update reads its error from
  // front().
  Bundles bundles{LoadAssetBundleInternal(name, 1)};
  LoadDependencies(name, bundles);
  return bundles;
}

bool UnloadAssetBundleInternal(const std::string& name) {
  std::string error;
  const auto loaded = AssetBundleManager::GetLoadedAssetBundle(name, error);
  if (!loaded) return false;
  // A count of 2 falls to 1 and the bundle stays open; a count of 1 falls to 0 and the map lets go
  // of the record. Loads that still hold the record keep it alive.
  if (--loaded->m_ReferencedCount > 0) return true;
  Get().m_LoadedAssetBundles.erase(name);
  Get().m_DeletionAssets.erase(name);
  return true;
}

void UnloadDependencies(const std::string& name) {
  for (const auto& dependency : Find(Get().m_Dependencies, name)) UnloadAssetBundleInternal(dependency);
  Get().m_Dependencies.erase(name);
}

// Reference counts play no part here: what matches is dropped even if it was asked for several
// times. Downloads on their way are not touched and still enter m_LoadedAssetBundles when they
// arrive.
void UnloadWhere(const std::function<bool(const std::string&)>& isUnloaded) {
  std::erase_if(Get().m_LoadedAssetBundles, [&](const auto& bundle) {
    if (!isUnloaded(bundle.first)) return false;
    Get().m_Dependencies.erase(bundle.first);
    return true;
  });
  // The marks may go only after the sweep, since the condition of UnloadAssetSelectableForce reads
  // them during it. They go for bundles that stay open, too.
  Get().m_DeletionAssets.clear();
}

}  // namespace

// --- Where bundles come from

void AssetBundleManager::SetSourceAssetBundleURL(const std::string& absolutePath) {
  // No slash is put before the platform's folder, so absolutePath has to end with one: "host/"
  // becomes "host/iOS/" where the platform is iOS.
  SetBaseDownloadingURL(absolutePath + AssetBundles::Utility::GetPlatformName() + "/");
  Engine::Log::Debug("<color=Magenta>{}</color>", BaseDownloadingURL());
}

void AssetBundleManager::SetDevelopmentAssetBundleServer() {
  const std::string url = DefaultContainer::Resolve<IAssetBundleConfig>()->RemoteUrl();
  if (url.empty()) return Engine::Log::Error("Development Server URL could not be found.");
  SetSourceAssetBundleURL(url);
}

void AssetBundleManager::SetSourceAssetBundleDirectory(const std::string& relativePath) {
  SetBaseDownloadingURL("file://" + std::filesystem::current_path().string() + relativePath);
}

const std::string& AssetBundleManager::BaseDownloadingURL() { return Get().m_BaseDownloadingURL; }
void AssetBundleManager::SetBaseDownloadingURL(std::string value) { Get().m_BaseDownloadingURL = std::move(value); }
const std::vector<std::string>& AssetBundleManager::ActiveVariants() { return Get().m_ActiveVariants; }
void AssetBundleManager::SetActiveVariants(std::vector<std::string> value) {
  Get().m_ActiveVariants = std::move(value);
}

// --- The manifest

AssetBundleManager::Operation AssetBundleManager::Initialize(const std::string& manifestAssetBundleName) {
  // The component gives these static functions an OnUpdate in each frame and runs their download
  // tasks. It has to exist before Reset, which stops the tasks on it.
  if (!Get().m_Object) {
    const auto object = SceneObject::Create("AssetBundleManager");
    object->KeepAcrossScenes();
    Get().m_Object = object->AddComponent<AssetBundleManager>();
  }
  // Has to come before the manifest is requested; afterwards it would stop that very download and
  // end its load.
  Reset();
  // The record is requested directly, since LoadAssetBundle gives nothing as long as there is no
  // manifest.
  return Queue(manifestAssetBundleName, {LoadAssetBundleInternal(manifestAssetBundleName, 1, true)},
               [](AssetBundleLoadOperation&, const AssetSource& source) {
                 const auto data = source.FindData(ManifestAssetName);
                 if (data) SetAssetBundleManifestObject(MakePtr<AssetBundleManifest>(data->json));
               });
}

void AssetBundleManager::Reset() {
  State& state = Get();
  // The tasks stop first, so that no Download resumes later and writes an old bundle into the maps
  // that are emptied below.
  state.m_Object->StopAllTasks();
  for (const auto& operation : std::exchange(state.m_InProgressOperations, {}))
    operation->End("The asset bundles were set up anew");
  state.m_DownloadingWWWs.clear();
  state.m_DownloadingErrors.clear();
  UnloadAssetAllForce();
}

void AssetBundleManager::SetAssetBundleManifestObject(Ptr<AssetBundleManifest> manifest) {
  Get().m_AssetBundleManifest = std::move(manifest);
}

bool AssetBundleManager::IsSetAssetBundleManifest() { return static_cast<bool>(Get().m_AssetBundleManifest); }

// The name comes back unchanged when there is no manifest or when the manifest lists no variant of
// it.
std::string AssetBundleManager::RemapVariantName(const std::string& assetBundleName) {
  if (!IsSetAssetBundleManifest()) return assetBundleName;
  if (assetBundleName.empty()) Engine::Log::Error("assetBundleName = null");
  const auto& active = ActiveVariants();
  // Without a dot, find gives npos and substr takes the whole name, so "icons" and "icons.hd" both
  // give "icons".
  const std::string baseName = assetBundleName.substr(0, assetBundleName.find('.'));
  const std::string* best = nullptr;
  // A rank is a position in the active variants, and end() means not active. With {hd, sd} active,
  // "icons.sd" is taken first at position 1, then "icons.hd" replaces it at position 0. If none is
  // active, the first one found stays, because end() is not less than end().
  auto bestRank = active.end();
  for (const auto& bundle : Get().m_AssetBundleManifest->GetAllAssetBundlesWithVariant()) {
    const auto parts = Split(bundle, ".");
    if (parts[0] != baseName) continue;
    const auto rank = std::ranges::find(active, parts[1]);
    if (!best || rank < bestRank) {
      best = &bundle;
      bestRank = rank;
    }
  }
  if (!best) return assetBundleName;
  if (bestRank == active.end())
    Engine::Log::Warning("Ambigious asset bundle variant chosen because there was no matching active variant: {}",
                         *best);
  return *best;
}

// --- Loading

AssetBundleManager::Operation AssetBundleManager::LoadAssetAsync(const std::string& assetBundleName,
                                                                 const std::string& assetName, AssetKind type,
                                                                 bool deletion, bool isForceUpdate) {
  // The overrider is optional and has its say before the variant is chosen, so its answer is
  // remapped as well.
  const auto overrider = DefaultContainer::Find<IAssetBundleOverrider>();
  const std::string name =
      RemapVariantName(overrider ? overrider->Resolve(assetBundleName, assetName) : assetBundleName);
  if (deletion) {
    Get().m_DeletionAssets.insert(name);
  } else {
    Get().m_DeletionAssets.erase(name);
  }
  // Only the recorded error is cleared; a bundle that is open or on its way is still shared and
  // not fetched again.
  if (isForceUpdate) ResetDownloadError(name);
  return Queue(name, LoadAssetBundle(name),
               [assetName, type](AssetBundleLoadOperation& load, const AssetSource& source) {
                 load.asset = source.Load(assetName, type);
               });
}

AssetBundleManager::Operation AssetBundleManager::LoadLevelAsync(const std::string& assetBundleName,
                                                                 const std::string& levelName, bool isAdditive) {
  const std::string name = RemapVariantName(assetBundleName);
  return Queue(name, LoadAssetBundle(name),
               [levelName, isAdditive](AssetBundleLoadOperation& load, const AssetSource&) {
                 // Keeping the SceneLoad in level makes Update wait for the scene; asset stays
                 // empty for such a load.
                 load.level = SceneManager::Load(levelName, isAdditive ? LoadMode::Additive : LoadMode::Replace);
               });
}

AssetBundleManager::Operation AssetBundleManager::Queue(const std::string& name, Bundles bundles,
                                                        AssetBundleLoadOperation::Request request) {
  const auto operation = MakePtr<AssetBundleLoadOperation>();
  operation->m_AssetBundleName = name;
  // This operation is done at once and doesn't enter the queue, so whoever awaits it gets the
  // error without a call of OnUpdate.
  if (bundles.empty()) {
    operation->Fail(NoManifest);
    return operation;
  }
  operation->bundles = std::move(bundles);
  operation->m_Request = std::move(request);
  Get().m_InProgressOperations.push_back(operation);
  return operation;
}

void AssetBundleManager::OnUpdate() {
  auto& operations = Get().m_InProgressOperations;
  int started = 0;
  for (const auto& operation : operations) {
    // Has to run before CanStart: a failed bundle is no longer on its way, so the load would start
    // without it if Fail had not taken the request away.
    operation->Update();
    // The limit counts starts only, and the remaining loads are still updated. If 100 loads are
    // ready, 32 start in each of three frames and 4 in the fourth.
    if (started == MostAssetsInAFrame || !operation->CanStart()) continue;
    started++;
    operation->Start();
    // Lets a load whose asset needs no decoding end in the same frame.
    operation->Update();
  }
  // Finished loads go after the loop, because erasing inside it would invalidate its iterators.
  std::erase_if(operations, [](const Operation& operation) { return operation->IsDone(); });
}

Ptr<LoadedAssetBundle> AssetBundleManager::GetLoadedAssetBundle(const std::string& assetBundleName,
                                                                std::string& error) {
  const State& state = Get();
  error = Find(state.m_DownloadingErrors, assetBundleName);
  const auto loaded = Find(state.m_LoadedAssetBundles, assetBundleName);
  if (!loaded) return nullptr;
  // A failed dependency ends the search, and the bundle is returned along with that error. One
  // that has neither failed nor opened gives null, so the bundle counts as not open yet.
  for (const auto& dependency : Find(state.m_Dependencies, assetBundleName)) {
    error = Find(state.m_DownloadingErrors, dependency);
    if (!error.empty()) break;
    if (!state.m_LoadedAssetBundles.contains(dependency)) return nullptr;
  }
  return loaded;
}

void AssetBundleManager::ResetDownloadError(const std::string& assetBundleName) {
  Get().m_DownloadingErrors.erase(assetBundleName);
}

// --- Unloading

bool AssetBundleManager::UnloadAssetBundle(const std::string& assetBundleName, bool isForceUnload) {
  // The bundle goes first, because this call checks its dependencies through the record that the
  // next line erases.
  const bool wasOpen = UnloadAssetBundleInternal(assetBundleName);
  UnloadDependencies(assetBundleName);
  return wasOpen;
}

void AssetBundleManager::UnloadAssetWholeForce() {
  Engine::Log::Debug("UnloadAssetAllForce");
  // The manifest is known by the default name of Initialize; under another name it would be
  // unloaded too.
  UnloadWhere([manifest = AssetBundles::Utility::GetPlatformName()](const std::string& name) {
    return name != manifest && !name.starts_with(TranslationPrefix);
  });
}

void AssetBundleManager::UnloadAssetSelectableForce() {
  Engine::Log::Debug("UnloadAssetSelectableForce");
  // This only writes to the log. A marked bundle that arrives after the sweep stays open, as
  // UnloadWhere has cleared its mark.
  for (const auto& name : Get().m_DeletionAssets)
    if (!Get().m_LoadedAssetBundles.contains(name))
      Engine::Log::Debug("アセットバンドルがロード完了する前に、破棄のメソッドが呼ばれています。");
  UnloadWhere([](const std::string& name) { return Get().m_DeletionAssets.contains(name); });
}

void AssetBundleManager::UnloadAssetAllForce() {
  UnloadWhere([](const std::string&) { return true; });
  // The sweep erases the records of open bundles only; this also takes those of bundles that
  // failed or are still on their way.
  Get().m_Dependencies.clear();
}

// --- The cache

bool AssetBundleManager::IsCached(const std::string& assetBundleName) {
  // The test for the manifest has to stand first, since the hash is read through its pointer.
  return IsSetAssetBundleManifest() &&
         AssetBundleCache::Has(BaseDownloadingURL() + assetBundleName,
                               Get().m_AssetBundleManifest->GetAssetBundleHash(assetBundleName));
}

std::vector<std::string> AssetBundleManager::FilterOutCachedAssetBundle(std::vector<std::string> assetBundleNames) {
  std::erase_if(assetBundleNames, IsCached);
  return assetBundleNames;
}

bool AssetBundleManager::IsPatienceOver() {
  constexpr double longest = 5, pause = 2;  // a lost bundle is asked for again before that
  static double left = longest, lastTime = 0;
  static int64_t lastFrame = 0;
  // Nobody waits for the host when all downloads come from the cache, or there are none, and the
  // last loss is over 2 seconds old. The pause covers the gap before a retry: FillLate asks again
  // after 1 second, so that second still counts as waiting.
  if (Time::UnscaledNow() > Get().lastLoss + pause &&
      std::ranges::all_of(Get().m_DownloadingWWWs, [](const auto& bundle) { return bundle.second->isCached; }))
    return false;
  const double passed = Time::UnscaledNow() - std::exchange(lastTime, Time::UnscaledNow());
  const bool wasWaiting = Time::FrameCount() - std::exchange(lastFrame, Time::FrameCount()) <= 1;
  // Calls in the same or the next frame use up the time, and a longer gap gives it back. After 3
  // seconds of waiting 2 are left; a call after a gap of 2 seconds raises that to 4, and 5 is the
  // most. A second caller in the same frame costs next to nothing, because lastTime has just been
  // set.
  left = std::clamp(wasWaiting ? left - passed : left + passed, 0.0, longest);
  return left <= 0;
}

uint32_t AssetBundleManager::GetAssetbundleCrc(const std::string& assetBundleName) {
  const auto model = AssetbundleCrcModelRepository::GetAssetbundleCrcModelByAssetbundleName(assetBundleName);
  // A listed bundle whose number can't be read gives 0 as well, so the caller can't tell it from
  // an unlisted one.
  return model ? model->crc : 0;
}

void AssetBundleManager::Log(LogType logType, const std::string& text) {
  if (logType == LogType::Error) Engine::Log::Error("[AssetBundleManager] {}", text);
}

}  // namespace LuskoCommon
