#pragma once
#include "game/view/quest_event_map/board/QuestEventMap2DView.h"

namespace Varek::View::QuestEventMap {

// How far the player has come on a board, and what it looks like then: on its screen, and behind the stand-by.
struct BoardState {
  Ref<MapConfig> config;
  std::vector<SpaceStatus> spaceStatusArray;  // as many as there are spaces
  int currentIndex = -1;                      // where the party stands; -1: nobody knows

  // How high the map was scrolled when the player left it for the stand-by, which hands on only how far.
  static inline float scrollHeight = 0;

  // Stages behind the last space have no place on the board, and spaces without a stage are closed.
  static BoardState Of(const Ref<MapConfig>& config,
                       const std::vector<Ptr<Model::QuestOutBattle::QuestVarekStageModel>>& stages);
  MapConfig::Spaces PlayableSpaces() const;
  MapConfig::Spaces ClearedSpaces() const;

  // These fill an empty board, and belong into different frames.
  void SetupMap(QuestEventMap2DView& view) const;      // ways, spaces, party
  void SetupScenery(QuestEventMap2DView& view) const;  // decorations, installations
  void PlayEnvironmentSounds(QuestEventMap2DView& view) const;

  // Fetches the sheets that the device lacks. They stay as long as their user does.
  static Routine LoadCueSheets(std::vector<std::string> cueSheetList, Ref<SceneObject> user);
};

}  // namespace Varek::View::QuestEventMap
