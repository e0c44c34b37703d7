#pragma once
#include "engine/core/scene/AuthoredRecord.h"
#include "game/Varek.h"

// What is authored of an event's board. Spaces are named by their index, which is that of the stage in its area's list;
// other indexes lead into the lists of the board's MapConfig.
namespace Varek::View::QuestEventMap {

// On the map; its origin is the middle of the background, in units of the layout.
struct MapPoint {
  float x{}, y{};

  operator Vector2() const { return {x, y}; }
  RECORD(MapPoint, x, y)
};

struct SpaceData {
  MapPoint position;
  int spacePrefabId{};
  bool isPrimary{};  // on the main route
  int particleIndex{};

  RECORD(SpaceData, position, spacePrefabId, isPrimary, particleIndex)
};

enum class ConnectionKind { StraightLine, StraightLineStatic };

struct ConnectionData {
  int fromIndex{}, toIndex{};
  int connectionPrefabId{};

  RECORD(ConnectionData, fromIndex, toIndex, connectionPrefabId)
};

ENUM(InstallationCondition, UntilTargetSpaceClear, OnTargetSpace, SinceTargetSpaceClear)

struct InstallationData {
  InstallationCondition condition{};
  int argInt{};  // that space
  int id{};
  MapPoint position;

  RECORD(InstallationData, condition, argInt, id, position)
};

// Who walks once a space is open. Later parties stand first in their list.
struct PartyData {
  int targetIndex{};
  std::vector<int> indexArray;  // of the figures, the leader first

  RECORD(PartyData, targetIndex, indexArray)
};

struct MessageBoxData {
  int index{};
  MapPoint position;

  RECORD(MessageBoxData, index, position)
};

// What a script can do. MapConfig::Convert says which numbers and texts each takes.
ENUM(MapConfigEventCommandType, Pause, MovePartyTo, PartyVisibilitySwitch, PrepareTemporaryCharacterUntil,
     AnimatorObjectPlay, SpaceAppear, ParticlePlay, LookTarget, PlayPostEffect, ApplyMessage, SetPartyPositionAtSpace,
     FadeBackgroundColor, SoundPlay, Zoom, ConnectionAppear, PlayPartyAnimation, PartyFlipAnimationSwitch,
     PlayAnimatorAnimation, WaitTouch, ChangeCanvasSettings, LevelChange)

ENUM(MapConfigEventCommandTarget, Party, Installation, Space, Screen, ControlPoint, MessageBox, Decoration)

struct EventUnit {
  MapConfigEventCommandType eventType{};
  std::vector<int> argIntArray;
  std::vector<std::string> argStringArray;

  RECORD(EventUnit, eventType, argIntArray, argStringArray)
};

// Commands that begin together.
struct ParallelEventUnit {
  std::vector<EventUnit> unitArray;

  RECORD(ParallelEventUnit, unitArray)
};

// The scripts that belong to no space.
enum class FixedEventIndex {
  SceneTransitionIn = -1,
  ClickPlayableSpace = -2,
  ClickClosedSpace = -3,
  SceneTransitionOut = -4
};

struct EventData {
  int targetIndex{};  // a space or a FixedEventIndex
  std::vector<ParallelEventUnit> eventSequenceArray;

  RECORD(EventData, targetIndex, eventSequenceArray)
};

// How far the map scrolls once a space is open. Later limits stand first in their list.
struct LimitInfo {
  int targetIndex{};
  MapPoint scrollLimit;

  RECORD(LimitInfo, targetIndex, scrollLimit)
};

struct SoundData {
  std::string cueSheetName;
  std::vector<std::string> cueNameArray;

  bool IsBgm() const { return cueSheetName.find("bgm") != std::string::npos; }
  RECORD(SoundData, cueSheetName, cueNameArray)
};

struct SoundUseSettings {
  int soundDataIndex{}, cueNameIndex{};

  RECORD(SoundUseSettings, soundDataIndex, cueNameIndex)
};

struct EnvironmentSoundData {
  int index{};  // a space
  std::vector<SoundUseSettings> unitArray;

  RECORD(EnvironmentSoundData, index, unitArray)
};

struct BgmData {
  int index{};  // a space
  bool isMute{};
  SoundUseSettings settings;

  RECORD(BgmData, index, isMute, settings)
};

ENUM(MapRenderSettingsCommandType, ChangeCanvasOrderInLayer)
ENUM(MapRenderSettingsTarget, Background, Particle, SpacesAndLines, Party, Installation, Screen)
ENUM(RenderSettingsCondition, Always, OnTargetSpace)

struct RenderSettings {
  RenderSettingsCondition condition{};
  int condArgInt{};  // that space
  MapRenderSettingsCommandType type{};
  std::vector<int> argIntArray;

  RECORD(RenderSettings, condition, condArgInt, type, argIntArray)
};

}  // namespace Varek::View::QuestEventMap
