/*
 * Makes boards on demand and keeps them, finds the transition of a map group, and sends the player
 * back to the login scene when loading fails.
 */
#include "game/view/quest_event_map/board/MapCatalog.h"

#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/GeneralPopupData.h"
#include "game/event_handler/common/ScreenNames.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::QuestEventMap {

Ref<MapConfig> MapCatalog::LoadConfig(int mapGroup, int questAreaMstId) {
  // The area alone is the key, so once a board exists the map group no longer matters. An unknown
  // path leaves the entry empty, and the next call tries again.
  auto& config = configs[questAreaMstId];
  // Group 31 and area 61 give eventmap2d/31/mapconfig_61_asset.
  const std::string path = fmt::format(mapConfigBundleFormat, mapGroup, questAreaMstId);
  if (!config && Prefabs::IsKnown(path)) config = Prefabs::Instantiate<MapConfig>(path, &GetObject());
  return config;
}

Ref<MapTransition> MapCatalog::FindTransition(int mapGroup) const {
  for (const auto& transition : transitionList)
    if (transition->key == mapGroup) return transition;
  return {};
}

void MapCatalog::OnError(const std::string& error) {
  // The details go to the log; the player sees a general text.
  Log::Error("A board could not be loaded: {}", error);
  const auto text = LocalizationManager::Localize(934257, "予期せぬエラーが発生しました。\nタイトル画面に戻ります)");
  CurrentScreen::ShowPopup(
      ScreenNames::CommonOKPopupName,
      GeneralPopupData{.description = text, .okAct = [] { CurrentScreen::GoTo(SceneType::Login, LoadMode::Replace); }});
}

}  // namespace Varek::View::QuestEventMap
