/*
 * Reports choices in the museum: its menus, stories, films and the guild battles that the player
 * keeps. A menu sends an enum value, while the other buttons send ids or a model. For a kept
 * battle, both the list's buttons and the popups' OK buttons send the battle's ids, so an
 * implementer need not remember between the two which one was meant.
 */
#pragma once
#include <string>

#include "engine/core/scene/SceneObject.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"

namespace Varek::Model::Mst {
class MovieResourceMstModel;
}
namespace Varek::View::Common {
class PopupView;
}
namespace Varek::View::Museum {
class MuseumMainStoryListParts;
}

// What the museum's screens are told.
namespace Varek::EventHandler::Museum {

// --- The menus. Scene data gives a button its number.

enum class MuseumTopType { MainStory, EventStory, Movie, Bgm, Colosseum };
class IMuseumTopEventHandler {
 public:
  virtual void OnMuseumTopButton(MuseumTopType type) = 0;
};

// The order is part of the scene data's meaning: QuestImpulse is 0 and QuestSelection is 4. A
// value put in between would shift those after it and give existing buttons another menu; a new
// one belongs at the end.
enum class MuseumLibraryMenuType { QuestImpulse, QuestHatred, QuestReal, QuestFusion, QuestSelection };
class IMuseumLibraryMenuEventHandler {
 public:
  virtual void OnMuseumLibraryMenuButton(MuseumLibraryMenuType type) = 0;
};

enum class MuseumGvgMenuType { Replay, Highlight };
class IMuseumGvgMenuEventHandler {
 public:
  virtual void OnMuseumGvgMenuButton(MuseumGvgMenuType type) = 0;
};

// --- Stories and films

class IMuseumMainStoryEventHander {
 public:
  virtual void OnMuseumMainStoryListButton(int questAreaMstId, Ref<View::Museum::MuseumMainStoryListParts> parts) = 0;
  virtual void OnMuseumMainStoryScenarioButton(int scenarioButtonListIndex, int storyIndex, int questStageMstId,
                                               QuestScenarioType questScenarioType) = 0;
  virtual void OnCharacterButton(int characterUniqueId, Ref<SceneObject> selectedCharacterButtonObj) = 0;
};

class IMuseumMovieEventHandler {
 public:
  virtual void OnMuseumMovieButton(const Model::Mst::MovieResourceMstModel& movieResourceMstModel) = 0;
};

// --- Battles of guilds that the player keeps. The shard is the number of the documents, from 1.

class IMuseumGvgReplayEventHandler {
 public:
  // SpectateInitialData is filled with this shard less 1, so shard 3 goes in there as 2. Note that
  // battleNum precedes gvgDataId here, the reverse of GvgResultInitialData.
  virtual void OnMuseumGvgReplayButtonClicked(int battleNum, int gvgDataId, int firestoreShardId, int ownGuildId) = 0;
  virtual void OnMuseumUnsetFavoriteReplayDataButtonClicked(int battleNum, int gvgDataId) = 0;
  virtual void OnMuseumFavoriteReplayDataLabelRenameButtonClicked(int battleNum, int gvgDataId) = 0;
};

// Despite the name, this is the listener for the popup and not the popup. It receives the same
// four values in the same order as OnMuseumGvgReplayButtonClicked.
class IMuseumGoReplayScenePopupParts {
 public:
  virtual void OnGoReplayOkButtonClicked(int battleNum, int gvgDataId, int firestoreShardId, int ownGuildId) = 0;
};

class IMuseumFavoriteReplayDataReleasePopupParts {
 public:
  virtual void OnReleaseOkButtonClicked(int battleNum, int gvgDataId) = 0;
};

class IMuseumFavoriteReplayReNamePopupParts {
 public:
  // Only this step of renaming carries the new label; the popup comes too, so the implementer can
  // close it.
  virtual void OnRenameOkButtonClicked(int battleNum, int gvgDataId, const std::string& label,
                                       Ref<View::Common::PopupView> popupView) = 0;
};

}  // namespace Varek::EventHandler::Museum

namespace Varek {
using EventHandler::Museum::MuseumGvgMenuType;
using EventHandler::Museum::MuseumLibraryMenuType;
using EventHandler::Museum::MuseumTopType;
}  // namespace Varek
