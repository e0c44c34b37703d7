/*
 * Works out what a board needs before it is shown: where the party stands, which scene plays and
 * the figures for the stage information. The flags say how the player arrived, and the SetupCache
 * constructor compares the spaces' statuses with the scenes recorded as watched. A difference that
 * has a scene yields the commands for one space, and the board takes the party's position after
 * them. Otherwise the party goes to its remembered space, and an arrival effect may play.
 */
#include "game/controller/quest_event_map/QuestEventMap2DSetup.h"

#include <algorithm>

namespace Varek::Controller::QuestEventMap {

using Model::QuestOutBattle::SpaceStatusExtension;
using enum View::QuestEventMap::MapConfigEventCommandType;

std::optional<int> LastPlayedInfo::TryGetIndex(int questAreaMstId) {
  const auto stored = GetValue<LastPlayedInfo>();
  const auto found = stored.dic.find(questAreaMstId);
  return found == stored.dic.end() ? std::nullopt : std::optional(found->second);
}

void LastPlayedInfo::SaveIndex(int questAreaMstId, int index) {
  // The whole dictionary is read, changed and written back, so the entries of other areas survive.
  auto stored = GetValue<LastPlayedInfo>();
  stored.dic[questAreaMstId] = index;
  SetValue(stored);
}

SetupFlagsCache SetupFlagsCache::Of(const QuestEventMap2DInitialData& argument) {
  // Coming back plays neither a scene nor the arrival effect. Of the handed position just x is
  // kept; y becomes the scroll height.
  if (argument.isBack) return {false, false, Vector2{argument.initPos.x, BoardState::scrollHeight}, true, false};
  return {.needsTransitionPostEffect = argument.beforeScene != SceneType::QuestResult, .ignoreNavigatorTalk = false};
}

DirectionType ConvertSpaceStatusToDirectionType(SpaceStatus status) {
  switch (status) {
    case SpaceStatus::Cleared: return DirectionType::FirstClear;
    case SpaceStatus::Complete: return DirectionType::Complete;
    case SpaceStatus::Closed:
    case SpaceStatus::New: break;
  }
  return DirectionType::None;
}

static std::vector<MapStageInfoView::SetupArgument> GenerateStageInfoViewArguments(const QuestStageMenuModel& model) {
  std::vector<MapStageInfoView::SetupArgument> arguments;
  for (const auto& stage : model.questVarekStageModelList) {
    const auto& data = stage->questVarekStageDataModel;
    // Clears beyond the last reward don't count as received: 7 clears with 5 rewards give 5, 2
    // clears give 2.
    arguments.push_back({.isPlayable = stage->CanPlayStage(),
                         .questName = stage->questStageMstModel->name,
                         .ap = stage->QuestUseStamina(),
                         .missionNum = data.GetQuestMissionListCount(),
                         .missionClearNum = data.GetQuestMissionClearCount(),
                         .participantRewardNum = data.stampRewardNum,
                         .receivedParticipantRewardNum = std::min(data.clearCount, data.stampRewardNum)});
  }
  return arguments;
}

// Those whose record differs from what has been done there. In an event that has begun anew that is also a space which
// was cleared before.
static std::vector<int> Unrecorded(const std::vector<SpaceStatus>& statuses,
                                   const std::vector<DirectionType>& watched) {
  // Statuses Complete, Cleared, New against watched FirstClear, FirstClear, None give {0}. The
  // record must cover as many spaces as the board has, or at() throws.
  std::vector<int> spaces;
  for (size_t i = 0; i < statuses.size(); i++)
    if (ConvertSpaceStatusToDirectionType(statuses[i]) != watched.at(i)) spaces.push_back(static_cast<int>(i));
  return spaces;
}

// Those on which something has been done that a scene shows.
static std::vector<int> WithScene(std::vector<int> spaces, const std::vector<SpaceStatus>& statuses) {
  // This works on a copy, so the constructor's finishDirectionIndexes keeps the spaces without a
  // scene as well.
  std::erase_if(spaces, [&](int space) {
    return ConvertSpaceStatusToDirectionType(statuses[static_cast<size_t>(space)]) == DirectionType::None;
  });
  return spaces;
}

bool SetupCache::HasDirection(const PrimaryData& data) {
  const auto board = BoardState::Of(data.config, data.questStageMenuModel->questVarekStageModelList);
  const auto& statuses = board.spaceStatusArray;
  return !WithScene(Unrecorded(statuses, data.directionTypes), statuses).empty();
}

SetupCache::SetupCache(const SetupFlagsCache& flags, const PrimaryData& data)
    : flagsCache(flags),
      board(BoardState::Of(data.config, data.questStageMenuModel->questVarekStageModelList)),
      stageInfoViewArguments(GenerateStageInfoViewArguments(*data.questStageMenuModel)) {
  const auto playable = board.PlayableSpaces();
  latestMainQuestIndex = data.config->FindLatestPrimaryIndex(playable);
  isSubQuestOpened = std::ranges::any_of(playable, [&](int space) { return !data.config->IsPrimarySpace(space); });
  if (flags.needsDirection) {
    finishDirectionIndexes = Unrecorded(board.spaceStatusArray, data.directionTypes);
    if (const auto withScene = WithScene(finishDirectionIndexes, board.spaceStatusArray); !withScene.empty()) {
      // One scene plays even when several spaces qualify, and the main route goes first: of {2, 7}
      // with 2 alone on the route, 2 is taken; with neither on it, 7, the last.
      const int onRoute = data.config->FindLatestPrimaryIndex(withScene);
      const int space = onRoute >= 0 ? onRoute : withScene.back();
      PlayDirectionOf(space, data.directionTypes[static_cast<size_t>(space)]);
      return;
    }
  }

  // Without a remembered space the furthest playable one of the main route counts. That may be -1,
  // which max raises to the route's first space.
  board.currentIndex =
      GetPlayableCurrentIndex(LastPlayedInfo::TryGetIndex(data.QuestAreaMstId())
                                  .value_or(std::max(latestMainQuestIndex, MapConfig::firstPrimarySpaceIndex)));
  if (!flags.needsDirection || !flags.needsTransitionPostEffect) return;
  eventCommandDatas = data.config->GenerateSceneTransitionInEventCommandSequence();
  eventCommandDatas.insert(eventCommandDatas.begin(), {{.type = PlayPostEffect, .isIn = true}});
}

// With 0 and 1 playable and 2 and 3 closed, 3 leads to 1. The walk stops at 0 whatever its status,
// so it can't run below the array.
int SetupCache::GetPlayableCurrentIndex(int space) const {
  while (space > 0 && !SpaceStatusExtension::IsPlayable(board.spaceStatusArray[static_cast<size_t>(space)])) space--;
  return space;
}

// What a stage's first clear changes on the board is told once, also when it was completed at once.
void SetupCache::PlayDirectionOf(int space, DirectionType watched) {
  const MapConfig& config = *board.config;
  const bool isComplete = board.spaceStatusArray[static_cast<size_t>(space)] == SpaceStatus::Complete;
  const auto marks = isComplete ? config.GenerateSpaceCompleteParticlePlayCommandSequence(space)
                                : config.GenerateSpaceClearParticlePlayCommandSequence(space);
  if (!marks.empty()) eventCommandDatas.push_back(marks);
  // A space now Complete gets its event commands if nothing was watched there; after a watched
  // FirstClear it gets the marks alone. A Cleared space gets both.
  if (!isComplete || watched == DirectionType::None)
    std::ranges::copy(config.GenerateSpaceEventCommandSequence(space), std::back_inserter(eventCommandDatas));

  board.currentIndex = space;
  // The commands are run through in order and the last move wins, so the board already holds the
  // place where the scene leaves the party. Without a move that is the space itself.
  for (const auto& unit : eventCommandDatas)
    for (const auto& command : unit) {
      if (command.type == MovePartyTo) board.currentIndex = command.indexMoveTo;
      if (command.type == SetPartyPositionAtSpace && !command.isImmediately) board.currentIndex = command.index;
    }
}

}  // namespace Varek::Controller::QuestEventMap
