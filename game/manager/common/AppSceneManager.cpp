/*
 * Listens to scenes being loaded and unloaded and frees bundles and caches to match. Each load
 * records in isAdditive whether the new scene is a detail screen, and the next unload reads that
 * to decide how much may go. After a detail screen only the selectable unload of bundles runs;
 * otherwise the whole unload and the clearing of the caches do. Scenes in keepTheirBundles skip
 * the bundle step alone.
 */
#include "game/manager/common/AppSceneManager.h"

#include <algorithm>

#include "common/asset_bundles/AssetBundleManager.h"
#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/device/FileMemory.h"
#include "engine/render/HugePages.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/asset_bundle/guildship/GuildshipAssetLoader.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"

namespace Varek::Manager::Common {

namespace {

// Compared as whole names. A detail scene that is missing here would count as a full change of
// screen, and its unloading would also clear the caches of the screen beneath.
constexpr std::string_view detailScenes[] = {"CardDetail", "CharacterDetail", "TutorialMovie",
                                             "BattleCharacterMultipleDetail", "GachaBonusDetail"};
// Their successors show the same pictures again.
constexpr std::string_view keepTheirBundles[] = {"Common",
                                                 "QuestBattleUI",
                                                 "QuestBattlePlay",
                                                 "SugorokuUI",
                                                 "SugorokuPlay",
                                                 "PelqQuestBattleUI",
                                                 "PelqQuestBattlePlay",
                                                 "GvgEventTop",
                                                 "GvgEventTitle",
                                                 "GvgEventReward",
                                                 "GvgEventRanking",
                                                 "GvgEventMainBattleList",
                                                 "MuseumTop",
                                                 "MuseumLibraryMenu",
                                                 "MuseumGvgMenu",
                                                 "MuseumGvgReplay",
                                                 "MuseumMovie",
                                                 "GvgTournamentTop",
                                                 "GvgTournamentTitle",
                                                 "GvgTournamentReward",
                                                 "GvgTournamentRanking",
                                                 "VozTournamentBookieTop",
                                                 "VozTournamentBookieBet",
                                                 "VozTournamentBookieHistory"};

}  // namespace

// Both handlers are added when the single instance is made, so scenes that come and go before Init
// leave no trace here.
AppSceneManager::AppSceneManager() {
  SceneManager::SceneLoaded().Add({this, &AppSceneManager::OnSceneLoaded});
  SceneManager::SceneUnloaded().Add({this, &AppSceneManager::OnSceneUnloaded});
}

void AppSceneManager::OnSceneLoaded(const std::string& name) {
  // Every load overwrites the flag, so it describes the latest scene loaded and not the one being
  // unloaded. After GachaBonusDetail has loaded it stays true, through that scene's unloading too,
  // until another scene loads.
  isAdditive = std::ranges::count(detailScenes, name) > 0;
}

void AppSceneManager::OnSceneUnloaded(const std::string& name) {
  // A listed scene keeps its bundles, but the caches further down are still cleared when
  // isAdditive is false.
  if (!std::ranges::count(keepTheirBundles, name)) {
    if (isAdditive) {
      AssetBundleManager::UnloadAssetSelectableForce();
    } else {
      AssetBundleManager::UnloadAssetWholeForce();
    }
  }
  // The screen under a detail screen is still there and may be using the cached pictures, so they
  // stay.
  if (isAdditive) return;
  QuestBattleDataManager::Instance().ClearEffectPrefab();
  CardAssetLoader::UnloadTextureCache();
  CharacterAssetLoader::UnloadTexture2DCache();
  GuildshipAssetLoader::UnloadTexture2DCache();
  // Needs the exact name, whereas the test for the guild battle below accepts any name with that
  // beginning.
  if (name == "Login" || name == "QuestResult") ReleaseCode();
  // A battle of guilds leaves some 20 MB free between the objects that stay.
  if (name.starts_with("GvgBattlePlay")) KorvoCoroutine::Process(ShrinkHeap());
}

}  // namespace Varek::Manager::Common
