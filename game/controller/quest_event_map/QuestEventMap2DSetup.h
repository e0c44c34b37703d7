#pragma once
#include <map>

#include "common/data/StoredValueBase.h"
#include "game/event_handler/quest_event_map/QuestEventInitialData.h"
#include "game/model/quest_out_battle/stage/QuestStageMenuModel.h"
#include "game/net/quest_event_map/QuestEventMap2DApi.h"
#include "game/view/quest_event_map/board/BoardState.h"

// What a board's screen decides before it shows the board.
namespace Varek::Controller::QuestEventMap {

using Model::QuestOutBattle::QuestStageMenuModel;
using View::QuestEventMap::BoardState;
using View::QuestEventMap::MapConfig;
using View::QuestEventMap::MapStageInfoView;
using View::QuestEventMap::SpaceStatus;

// Where the party has last stood, for each area.
struct LastPlayedInfo : StoredValueBase {
  std::map<int, int> dic;  // an area's space

  static std::optional<int> TryGetIndex(int questAreaMstId);
  static void SaveIndex(int questAreaMstId, int index);

  RECORD(LastPlayedInfo, dic)
};

// How a board is come to. By itself: from its other level.
struct SetupFlagsCache {
  bool needsDirection = true;              // scenes that the player hasn't watched yet play
  bool needsTransitionPostEffect = true;   // without such a scene, the one for arrivals does
  std::optional<Vector2> initialPosition;  // none: at the party
  bool ignoreNavigatorTalk = true;
  bool needsStopBgm = true;

  static SetupFlagsCache Of(const QuestEventMap2DInitialData& argument);
};

// One level of the event.
struct PrimaryData {
  Ref<MapConfig> config;
  Ptr<QuestStageMenuModel> questStageMenuModel;
  SpritePtr backgroundSprite;
  std::vector<DirectionType> directionTypes;  // by space: the furthest scene that has been watched

  int QuestAreaMstId() const { return questStageMenuModel->varekQuestAreaMstModel->questAreaMstId; }
};

DirectionType ConvertSpaceStatusToDirectionType(SpaceStatus status);

// Which scene plays on a board, and where it leaves the party.
struct SetupCache {
  SetupFlagsCache flagsCache;
  BoardState board;               // once the scene is over
  bool isSubQuestOpened = false;  // a space beside the main route can be played
  int latestMainQuestIndex = -1;  // the furthest space of that route that can be played; -1: none
  MapConfig::CommandSequence eventCommandDatas;
  std::vector<int> finishDirectionIndexes;  // the spaces whose record is to be renewed
  std::vector<MapStageInfoView::SetupArgument> stageInfoViewArguments;

  SetupCache(const SetupFlagsCache& flags, const PrimaryData& data);

  // A stage was cleared or completed, and its scene hasn't been watched.
  static bool HasDirection(const PrimaryData& data);

 private:
  int GetPlayableCurrentIndex(int space) const;  // the last open space up to that one
  void PlayDirectionOf(int space, DirectionType watched);
};

}  // namespace Varek::Controller::QuestEventMap
