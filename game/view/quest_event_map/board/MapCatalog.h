#pragma once
#include "engine/motion/AuthoredValues.h"
#include "game/view/quest_event_map/board/MapConfig.h"

namespace Varek::View::QuestEventMap {

// What plays while the boards of a map group come and go.
class MapTransition : public Component {
 public:
  AUTHORED(int, key, 0);                // the map group
  AUTHORED(TexturePtr, filterTexture);  // the pattern of the dots; none: nothing plays
};

// The boards that the client knows. Each is made when it is first asked for.
//
//   const auto config = catalog->LoadConfig(map.MapGroupNum(), areaId);
//   if (!config) …  // an area without a board
class MapCatalog : public Component {
 public:
  static constexpr const char* mapConfigBundleFormat = "eventmap2d/{0}/mapconfig_{1}_asset";

  Ref<MapConfig> LoadConfig(int mapGroup, int questAreaMstId);
  Ref<MapTransition> FindTransition(int mapGroup) const;  // the first of that group; none without
  // For boards that were to be loaded: tells the player, who then starts anew at the title.
  static void OnError(const std::string& error);

 private:
  void OnCreate() override { GetObject().SetActive(false); }

  WIRED_LIST(MapTransition, transitionList, 0);
  std::map<int, Ref<MapConfig>> configs;  // by area
};

}  // namespace Varek::View::QuestEventMap
