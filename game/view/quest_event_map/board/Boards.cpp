#include "engine/core/scene/SceneManager.h"
#include "game/view/quest_event_map/board/MapConfig.h"

// The boards that come with the client: for each area a class, which gives its scene data their name.
namespace Varek::View::QuestEventMap {

class MapConfig_61 : public MapConfig {};
PREFAB("eventmap2d/31/mapconfig_61_asset", MapConfig_61);

class MapConfig_62 : public MapConfig {};
PREFAB("eventmap2d/31/mapconfig_62_asset", MapConfig_62);

}  // namespace Varek::View::QuestEventMap
