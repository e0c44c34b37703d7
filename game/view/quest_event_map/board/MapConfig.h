#pragma once
#include "common/manager/sound/SoundPlayData.h"
#include "engine/motion/Particles.h"
#include "game/view/quest_event_map/board/MapConfigRecords.h"
#include "game/view/quest_event_map/board/MapParty.h"
#include "game/view/quest_event_map/board/MapStageInfoView.h"

namespace Varek::View::QuestEventMap {

// A command of a script, with what its kind needs; the rest is empty. Times are in seconds.
struct MapConfigEventCommandData {
  using Target = MapConfigEventCommandTarget;

  MapConfigEventCommandType type{};
  float duration{};
  bool isImmediately{};  // it takes effect before the run begins

  Target target{};
  int targetIndex{};
  std::string animationName;
  bool isContinuousAnimation{};
  float playSpeed = 1;
  int id{};                       // of an AnimatorObjectPlay, or of a message box
  Ref<MapAnimatorObject> origin;  // a template, like the next two
  Ref<Particles> particle;
  Ref<MapPartyCharacter> leaveCharacterPrefab;

  int indexMoveFrom{}, indexMoveTo{};  // of MovePartyTo
  int index{};  // the space of SpaceAppear, ConnectionAppear and SetPartyPositionAtSpace; a member
  bool isTargetAll{}, toggle{};
  std::string message;
  Color colorFrom, colorTo;
  float scale = 1;

  std::string cueSheetName, cueName;
  bool isLoop{};
  float stopLoopTime{};

  MapRenderSettingsTarget canvas{};
  int sortingOrder{};

  // The screen carries these out by itself.
  bool isIn{};  // of PlayPostEffect, with its arguments
  std::vector<int> argIntArray;
  int level{};  // of LevelChange, a QuestLevelType
};

struct MapRenderSettingsCommandData {
  MapRenderSettingsTarget renderTarget{};
  int orderInLayer{};
};

// The particles that belong to a kind of space. One that is not authored is left out.
class SpaceParticleData : public Component {
 public:
  WIRED_LIST(Particles, statusParticleArray, 4);  // by SpaceStatus
  WIRED(Particles, clearParticle);
  WIRED(Particles, completeParticle);
  WIRED(Particles, indicatorParticle);
  AUTHORED(bool, hasClearSound, false);
  AUTHORED(SoundUseSettings, clearSound);
  AUTHORED(bool, hasCompleteSound, false);
  AUTHORED(SoundUseSettings, completeSound);
};

// Everything about the board of one event area: what stands where, who walks there, how it sounds, and the scripts of
// its scenes. It holds the templates that the board copies, so its object stays inactive.
//
//   class MapConfig_61 : public MapConfig {};                  // looks: scenes/quest_event_map/board/MapConfig_61.json
//   PREFAB("eventmap2d/31/mapconfig_61_asset", MapConfig_61);  // map group and area
//
// An index that leads nowhere throws. In scripts that is logged, and the faulty command left out.
class MapConfig : public Component {
 public:
  using Spaces = std::vector<int>;
  using Command = MapConfigEventCommandData;
  using Commands = std::vector<Command>;  // that begin together
  using CommandSequence = std::vector<Commands>;
  struct PlacedMessageBox {
    Ref<MapMessageBox> origin;
    Vector2 position;
  };

  static constexpr int firstPrimarySpaceIndex = 0;

  // --- Scripts

  Command Convert(const EventUnit& unit) const;
  CommandSequence GenerateSpaceEventCommandSequence(int index) const;
  CommandSequence GenerateSceneTransitionInEventCommandSequence() const;
  CommandSequence GenerateSceneTransitionOutEventCommandSequence() const;
  // These two serve every space: what they aim at spaces happens at the one that was touched.
  CommandSequence GenerateClickPlayableSpaceEventCommandSequence(int index) const;
  CommandSequence GenerateClickClosedSpaceEventCommandSequence(int index, const std::string& message) const;
  Commands GenerateSpaceClearParticlePlayCommandSequence(int index) const;
  Commands GenerateSpaceCompleteParticlePlayCommandSequence(int index) const;
  // While the party stands on that space.
  std::vector<MapRenderSettingsCommandData> GenerateRenderSettingsCommandSequence(int index) const;
  static MapRenderSettingsCommandData CreateRenderSettingsCommand(MapRenderSettingsCommandType type,
                                                                  const std::vector<int>& argIntArray);

  // --- Spaces and lines

  int GetSpaceCount() const { return static_cast<int>(spaceDataArray->size()); }
  Vector2 GetSpacePosition(int index) const { return SpaceAt(index).position; }
  Ref<MapSpace> GetSpacePrefabAt(int index) const;
  bool IsPrimarySpace(int index) const { return SpaceAt(index).isPrimary; }
  // The one of them that lies furthest along the main route; -1: none does.
  int FindLatestPrimaryIndex(const Spaces& indexList) const;
  // None where the space has no such particles.
  Ref<Particles> GetSpaceStatusParticle(int spaceIndex, SpaceStatus status) const;
  Ref<Particles> GetSpaceIndicatorParticle(int index) const;
  ConnectionKind GetConnectionKind() const { return connectionKind; }
  std::vector<std::pair<int, Ref<MapSpaceConnection>>> GetConnectionFrom(int fromIndex) const;  // where to

  // --- What else stands there

  int GetInstallationCount() const { return static_cast<int>(installationDataArray->size()); }
  Ref<MapAnimatorObject> GetInstallation(int index) const;
  Vector2 GetInstallationPosition(int index) const;
  // With the party on spaceIndex.
  bool IsInstallationValid(int installationIndex, int spaceIndex, const Spaces& clearedSpaceIndexList) const;
  std::vector<Ref<MapPartyCharacter>> GetCharacterPrefabListAt(const Spaces& openIndexList) const;
  std::vector<Vector2> GetPartyFormation() const;
  std::vector<PlacedMessageBox> GetMessageBoxes() const;
  std::vector<Ref<Particles>> GetDecorationParticleArray() const { return decorationParticleArray; }
  std::vector<Vector2> GetControlPoints() const;
  Vector2 GetBackgroundImageSize() const { return backgroundImageSize; }
  Vector2 GetScrollLimit(const Spaces& openedIndexList) const;
  Ref<MapStageInfoView> GetStageInfoViewPrefab() const { return stageInfoViewPrefab; }

  // --- Sounds

  std::vector<std::string> GetCueSheetNameArray() const;
  std::vector<SoundPlayData> GetEnvironmentSoundCueSequence(int index) const;
  std::optional<SoundPlayData> GetBgmCueSequence(int index) const;  // none: the area's own
  bool IsBgmMute(int index) const;

 private:
  const SpaceData& SpaceAt(int index) const;
  const SpaceParticleData& GetSpaceParticleData(int index) const;
  SoundPlayData CueOf(const SoundUseSettings& settings) const;
  CommandSequence Script(int targetIndex) const;
  Commands Marks(int index, const Ref<Particles>& particle, bool hasSound, const SoundUseSettings& sound) const;

  WIRED_LIST(MapSpace, spacePrefabArray, 1);
  AUTHORED(std::vector<SpaceData>, spaceDataArray);
  WIRED_LIST(SpaceParticleData, spaceParticleDataArray, 1);
  AUTHORED(ConnectionKind, connectionKind, ConnectionKind::StraightLine);
  WIRED_LIST(MapSpaceConnection, connectionPrefabArray, 1);
  AUTHORED(std::vector<ConnectionData>, connectionDataArray);
  WIRED_LIST(MapAnimatorObject, installationObjectArray, 0);
  AUTHORED(std::vector<InstallationData>, installationDataArray);
  WIRED_LIST(MapPartyCharacter, characterPrefabArray, 1);
  AUTHORED(std::vector<PartyData>, partyArray);
  AUTHORED(std::vector<MapPoint>, partyFormation);
  WIRED_LIST(MapMessageBox, messageBoxArray, 0);
  AUTHORED(std::vector<MessageBoxData>, messageBoxDataArray);
  WIRED_LIST(Particles, particleArray, 0);
  WIRED_LIST(Particles, decorationParticleArray, 0);  // each knows its place
  AUTHORED(std::vector<MapPoint>, controlPointArray);
  WIRED_LIST(MapAnimatorObject, animatorObjectArray, 0);
  AUTHORED(std::vector<int>, animatorObjectDataArray);  // which of them a script's number means
  AUTHORED(std::vector<EventData>, spaceEventDataArray);
  AUTHORED(Vector2, backgroundImageSize, 750, 1624);
  AUTHORED(std::vector<LimitInfo>, limitInfoArray);
  WIRED(MapStageInfoView, stageInfoViewPrefab);
  AUTHORED(std::vector<SoundData>, soundDataArray);
  AUTHORED(std::vector<EnvironmentSoundData>, environmentSoundDataArray);
  AUTHORED(std::vector<BgmData>, bgmDataArray);
  AUTHORED(std::vector<RenderSettings>, renderSettingsArray);
};

}  // namespace Varek::View::QuestEventMap
