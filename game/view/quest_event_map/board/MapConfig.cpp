/*
 * Answers questions about a board from its authored arrays and turns its scripts into commands.
 * Many arrays hold numbers that point into other arrays, and At checks these steps, so a wrong
 * number throws instead of reading past the end. Script finds the event of a space or a fixed
 * event and passes its units to Convert, which gives the bare numbers of a unit their meaning; the
 * generators then adapt the result, for instance to the tapped space. Command lists are built anew
 * for each call, so callers may change what they get.
 */
#include "game/view/quest_event_map/board/MapConfig.h"

#include <set>

#include "game/global/language/LocalizationManager.h"

namespace Varek::View::QuestEventMap {

namespace {

// Authored integers stand for fractions: 1500 thousandths and 150 hundredths are both 1.5.
constexpr float thousandth = 0.001f, hundredth = 0.01f;

template <class List>
const auto& At(const List& list, int index) {
  // The cast makes a negative index huge, so at() rejects it like any other that is out of range.
  return list.at(static_cast<size_t>(index));
}

template <class E>
[[noreturn]] void ThrowNotImplemented(E value) {
  // A value without a name is reported as its number.
  const auto name = NameOf(value);
  throw std::logic_error(name.empty() ? std::to_string(static_cast<int>(value)) : std::string(name));
}

bool Contains(const std::vector<int>& spaces, int index) { return std::ranges::count(spaces, index) > 0; }

// None when nobody has authored it.
Ref<Particles> Authored(const Ref<Particles>& particles) {
  // One fountain with data is enough, and then the whole object is returned, not that fountain.
  for (const auto& fountain : particles->GetObject().GetComponentsInChildren<Particles>(true))
    if (fountain->Data()) return particles;
  return {};
}

// Red, green, blue and alpha from 0 to 255.
Color ColorFrom(const std::vector<int>& numbers, int first) {
  // Needs four numbers from first on. 51 gives 0.2, and 300 is clamped to 1.
  const auto part = [&](int i) { return std::clamp(static_cast<float>(At(numbers, first + i)) / 255, 0.0f, 1.0f); };
  return {part(0), part(1), part(2), part(3)};
}

}  // namespace

// --- Scripts

MapConfig::Command MapConfig::Convert(const EventUnit& unit) const {
  // Arguments are read by position, so a unit with too few numbers throws instead of yielding a
  // half-filled command.
  const auto number = [&](int i) { return At(unit.argIntArray, i); };
  // Only 1 counts as on; 2 is off.
  const auto isOn = [&](int i) { return number(i) == 1; };
  const auto seconds = [&](int i) { return static_cast<float>(number(i)) * thousandth; };
  const auto& texts = unit.argStringArray;
  Command made{.type = unit.eventType};
  // Both read from that number on.
  const auto aim = [&](int i) {
    made.target = static_cast<MapConfigEventCommandTarget>(number(i));
    made.targetIndex = number(i + 1);
  };
  const auto animate = [&](int i) {
    made.animationName = At(texts, 0);
    made.isContinuousAnimation = isOn(i);
    made.playSpeed = static_cast<float>(number(i + 1)) * hundredth;
  };
  // The switch has no default, so an unknown type has to be stopped here; it would otherwise come
  // back as a command with nothing but its type.
  if (NameOf(unit.eventType).empty()) ThrowNotImplemented(unit.eventType);
  switch (unit.eventType) {
    using enum MapConfigEventCommandType;
    case Pause: made.duration = seconds(0); break;
    case MovePartyTo:
      made.indexMoveFrom = number(0);
      made.indexMoveTo = number(1);
      made.duration = seconds(2);
      break;
    case PartyVisibilitySwitch:
      made.toggle = isOn(0);
      made.isImmediately = isOn(1);
      made.isTargetAll = isOn(2);
      made.index = number(3);
      break;
    case PrepareTemporaryCharacterUntil: made.leaveCharacterPrefab = At(characterPrefabArray, number(0)); break;
    case AnimatorObjectPlay:
      made.id = number(0);
      // Takes two steps: the id picks an entry of animatorObjectDataArray, and that entry is the
      // place in animatorObjectArray. The numbers of the unit are id, target, target index,
      // continuous flag and speed.
      made.origin = At(animatorObjectArray, At(animatorObjectDataArray.Get(), made.id));
      aim(1);
      animate(3);
      break;
    case SpaceAppear: made.index = number(0); break;
    case ParticlePlay:
      made.particle = At(particleArray, number(0));
      aim(1);
      break;
    case LookTarget:
      aim(0);
      made.duration = seconds(2);
      made.isImmediately = isOn(3);
      break;
    case PlayPostEffect:
      made.isIn = isOn(0);
      // An empty list has already thrown in isOn(0), so begin() + 1 is valid here. The other
      // numbers go on as they are.
      made.argIntArray.assign(unit.argIntArray.begin() + 1, unit.argIntArray.end());
      break;
    case ApplyMessage:
      made.id = number(0);
      made.message = LocalizationManager::Localize(number(1), At(texts, 0));
      break;
    case SetPartyPositionAtSpace:
      made.index = number(0);
      made.isImmediately = isOn(1);
      break;
    case FadeBackgroundColor:
      // Nine numbers: 0 to 3 are the first colour, 4 to 7 the second, and 8 is the duration.
      made.colorFrom = ColorFrom(unit.argIntArray, 0);
      made.colorTo = ColorFrom(unit.argIntArray, 4);
      made.duration = seconds(8);
      break;
    case SoundPlay: {
      const SoundData& sound = At(soundDataArray.Get(), number(0));
      made.cueSheetName = sound.cueSheetName;
      made.cueName = At(sound.cueNameArray, number(1));
      // One number serves twice: 2500 loops and sets stopLoopTime to 2.5, while 0 plays without a
      // loop.
      made.isLoop = number(2) > 0;
      made.stopLoopTime = seconds(2);
      break;
    }
    case Zoom:
      // The helper merely scales by a thousandth here, so 1500 is a scale of 1.5 and no time.
      made.scale = seconds(0);
      made.duration = seconds(1);
      break;
    case ConnectionAppear:
      made.index = number(0);
      made.duration = seconds(1);
      break;
    case PlayPartyAnimation: made.animationName = At(texts, 0); break;
    case PartyFlipAnimationSwitch: made.toggle = isOn(0); break;
    case PlayAnimatorAnimation:
      // There is no leading id as in AnimatorObjectPlay, so the target starts at 0 and the
      // animation at 2.
      aim(0);
      animate(2);
      made.isImmediately = isOn(4);
      break;
    case WaitTouch: break;
    case ChangeCanvasSettings:
      made.canvas = static_cast<MapRenderSettingsTarget>(number(0));
      made.sortingOrder = number(1);
      made.isImmediately = isOn(2);
      break;
    case LevelChange: made.level = number(0); break;
  }
  return made;
}

MapConfig::CommandSequence MapConfig::Script(int targetIndex) const {
  // The first entry with this index counts. Having none is no error and gives an empty script.
  const auto found = std::ranges::find(spaceEventDataArray.Get(), targetIndex, &EventData::targetIndex);
  CommandSequence sequence;
  if (found == spaceEventDataArray->end()) return sequence;
  for (const auto& step : found->eventSequenceArray) {
    auto& commands = sequence.emplace_back();
    // Convert has to return before push_back runs, so a unit that throws adds no command. The step
    // itself is already in the sequence and stays there even if it is empty.
    for (const auto& unit : step.unitArray) Protect("a board's script", [&] { commands.push_back(Convert(unit)); });
  }
  return sequence;
}

MapConfig::CommandSequence MapConfig::GenerateSpaceEventCommandSequence(int index) const {
  // Fixed events are looked up in the same array by their number, so a negative index, such as -1
  // for an unknown place, must not reach Script.
  return index < 0 ? CommandSequence() : Script(index);
}
MapConfig::CommandSequence MapConfig::GenerateSceneTransitionInEventCommandSequence() const {
  return Script(static_cast<int>(FixedEventIndex::SceneTransitionIn));
}
MapConfig::CommandSequence MapConfig::GenerateSceneTransitionOutEventCommandSequence() const {
  return Script(static_cast<int>(FixedEventIndex::SceneTransitionOut));
}

static void Retarget(MapConfig::CommandSequence& sequence, int space) {
  using enum MapConfigEventCommandType;
  for (auto& commands : sequence)
    for (auto& command : commands) {
      const auto type = command.type;
      // LookTarget has a target as well but is not among these types, so it keeps the one that was
      // authored.
      const bool canAimAtSpace = type == AnimatorObjectPlay || type == ParticlePlay || type == PlayAnimatorAnimation;
      if (canAimAtSpace && command.target == MapConfigEventCommandTarget::Space) command.targetIndex = space;
    }
}

MapConfig::CommandSequence MapConfig::GenerateClickPlayableSpaceEventCommandSequence(int index) const {
  // Script returns a new sequence, so the change of target leaves the authored data alone and the
  // next tap starts from it again.
  auto sequence = Script(static_cast<int>(FixedEventIndex::ClickPlayableSpace));
  Retarget(sequence, index);
  return sequence;
}

MapConfig::CommandSequence MapConfig::GenerateClickClosedSpaceEventCommandSequence(int index,
                                                                                   const std::string& message) const {
  auto sequence = Script(static_cast<int>(FixedEventIndex::ClickClosedSpace));
  Retarget(sequence, index);
  // The caller's message replaces whatever text Convert has localized, in each ApplyMessage of the
  // script.
  for (auto& commands : sequence)
    for (auto& command : commands)
      if (command.type == MapConfigEventCommandType::ApplyMessage) command.message = message;
  return sequence;
}

MapConfig::Commands MapConfig::Marks(int index, const Ref<Particles>& particle, bool hasSound,
                                     const SoundUseSettings& sound) const {
  Commands commands;
  // Particles that nobody has authored give no command, so the result can be empty.
  if (const auto authored = Authored(particle))
    commands.push_back({.type = MapConfigEventCommandType::ParticlePlay,
                        .target = MapConfigEventCommandTarget::Space,
                        .targetIndex = index,
                        .particle = authored});
  // The flag comes first because CueOf throws when the sound settings point to no entry.
  if (hasSound) {
    const auto cue = CueOf(sound);
    commands.push_back(
        {.type = MapConfigEventCommandType::SoundPlay, .cueSheetName = cue.cueSheetName, .cueName = cue.cueName});
  }
  return commands;
}

MapConfig::Commands MapConfig::GenerateSpaceClearParticlePlayCommandSequence(int index) const {
  const auto& data = GetSpaceParticleData(index);
  return Marks(index, data.clearParticle, data.hasClearSound, data.clearSound);
}
MapConfig::Commands MapConfig::GenerateSpaceCompleteParticlePlayCommandSequence(int index) const {
  const auto& data = GetSpaceParticleData(index);
  return Marks(index, data.completeParticle, data.hasCompleteSound, data.completeSound);
}

MapRenderSettingsCommandData MapConfig::CreateRenderSettingsCommand(MapRenderSettingsCommandType type,
                                                                    const std::vector<int>& argIntArray) {
  // The one type that is understood; its two arguments are the canvas and then the sorting order.
  if (type != MapRenderSettingsCommandType::ChangeCanvasOrderInLayer) ThrowNotImplemented(type);
  return {static_cast<MapRenderSettingsTarget>(At(argIntArray, 0)), At(argIntArray, 1)};
}

std::vector<MapRenderSettingsCommandData> MapConfig::GenerateRenderSettingsCommandSequence(int index) const {
  std::vector<MapRenderSettingsCommandData> commands;
  for (const auto& settings : renderSettingsArray.Get()) {
    // The condition is checked before the index is compared, so an unknown one throws whichever
    // space is asked for.
    const bool isAlways = settings.condition == RenderSettingsCondition::Always;
    if (!isAlways && settings.condition != RenderSettingsCondition::OnTargetSpace)
      ThrowNotImplemented(settings.condition);
    if (isAlways || settings.condArgInt == index)
      commands.push_back(CreateRenderSettingsCommand(settings.type, settings.argIntArray));
  }
  return commands;
}

// --- Spaces and lines

const SpaceData& MapConfig::SpaceAt(int index) const { return At(spaceDataArray.Get(), index); }

const SpaceParticleData& MapConfig::GetSpaceParticleData(int index) const {
  // Spaces may share a set of particles, as particleIndex selects it. The reference points into
  // the config's own data, not to a copy.
  return *At(spaceParticleDataArray, SpaceAt(index).particleIndex);
}

Ref<MapSpace> MapConfig::GetSpacePrefabAt(int index) const {
  return At(spacePrefabArray, SpaceAt(index).spacePrefabId);
}

int MapConfig::FindLatestPrimaryIndex(const Spaces& indexList) const {
  // Stays -1 when no space of the route is in indexList.
  int latest = -1;
  std::set<int> passed;  // lines in a circle end the route, too
  // With lines from 0 to 1 and 1 to 2, a start at 0 and the list {0, 2}, the result is 2: the gap
  // at 1 does not end the walk. In a circle the insert fails at the first space met twice, which
  // does.
  for (int space = firstPrimarySpaceIndex; passed.insert(space).second;) {
    if (Contains(indexList, space)) latest = space;
    // Only the first line that leaves a space is followed, so at a fork the order of
    // connectionDataArray decides where the primary route goes.
    const auto next = std::ranges::find(connectionDataArray.Get(), space, &ConnectionData::fromIndex);
    if (next == connectionDataArray->end()) break;
    space = next->toIndex;
  }
  return latest;
}

Ref<Particles> MapConfig::GetSpaceStatusParticle(int spaceIndex, SpaceStatus status) const {
  // The number of the status is the place in the array, so the particles have to be authored in
  // the order of the enum.
  return Authored(At(GetSpaceParticleData(spaceIndex).statusParticleArray, static_cast<int>(status)));
}
Ref<Particles> MapConfig::GetSpaceIndicatorParticle(int index) const {
  return Authored(GetSpaceParticleData(index).indicatorParticle);
}

std::vector<std::pair<int, Ref<MapSpaceConnection>>> MapConfig::GetConnectionFrom(int fromIndex) const {
  // Collects all lines that leave the space, forks included, where FindLatestPrimaryIndex follows
  // just one.
  std::vector<std::pair<int, Ref<MapSpaceConnection>>> connections;
  for (const auto& data : connectionDataArray.Get())
    if (data.fromIndex == fromIndex)
      connections.emplace_back(data.toIndex, At(connectionPrefabArray, data.connectionPrefabId));
  return connections;
}

// --- What else stands there

Ref<MapAnimatorObject> MapConfig::GetInstallation(int index) const {
  // The index counts places on the board; the id found there selects the object, so several places
  // can show the same one.
  return At(installationObjectArray, At(installationDataArray.Get(), index).id);
}
Vector2 MapConfig::GetInstallationPosition(int index) const { return At(installationDataArray.Get(), index).position; }

bool MapConfig::IsInstallationValid(int installationIndex, int spaceIndex, const Spaces& clearedSpaceIndexList) const {
  const auto& data = At(installationDataArray.Get(), installationIndex);
  switch (data.condition) {
    // The opposite of SinceTargetSpaceClear: for the same argInt, this holds until the space is in
    // the cleared list, and the other from then on.
    case InstallationCondition::UntilTargetSpaceClear: return !Contains(clearedSpaceIndexList, data.argInt);
    case InstallationCondition::OnTargetSpace: return spaceIndex == data.argInt;
    case InstallationCondition::SinceTargetSpaceClear: return Contains(clearedSpaceIndexList, data.argInt);
  }
  // Any other condition value makes the installation invalid rather than throwing.
  return false;
}

std::vector<Ref<MapPartyCharacter>> MapConfig::GetCharacterPrefabListAt(const Spaces& openIndexList) const {
  std::vector<Ref<MapPartyCharacter>> prefabs;
  for (const auto& party : partyArray.Get()) {
    // The first entry with an open target wins. With targets 8 and 3 in that order and spaces 0 to
    // 5 open, the party for 3 is taken.
    if (!Contains(openIndexList, party.targetIndex)) continue;
    for (const int index : party.indexArray) prefabs.push_back(At(characterPrefabArray, index));
    // Without this, the characters of further open entries would join the party.
    break;
  }
  return prefabs;
}

std::vector<Vector2> MapConfig::GetPartyFormation() const { return {partyFormation->begin(), partyFormation->end()}; }
std::vector<Vector2> MapConfig::GetControlPoints() const {
  return {controlPointArray->begin(), controlPointArray->end()};
}

std::vector<MapConfig::PlacedMessageBox> MapConfig::GetMessageBoxes() const {
  std::vector<PlacedMessageBox> boxes;
  for (const auto& data : messageBoxDataArray.Get()) boxes.push_back({At(messageBoxArray, data.index), data.position});
  return boxes;
}

Vector2 MapConfig::GetScrollLimit(const Spaces& openedIndexList) const {
  // The order decides as it does for the party: the entry of a later space has to stand before
  // that of an earlier one, or it is not reached while the earlier one is open.
  for (const auto& limit : limitInfoArray.Get())
    if (Contains(openedIndexList, limit.targetIndex)) return limit.scrollLimit;
  return {};
}

// --- Sounds

SoundPlayData MapConfig::CueOf(const SoundUseSettings& settings) const {
  const SoundData& sound = At(soundDataArray.Get(), settings.soundDataIndex);
  return {sound.cueSheetName, At(sound.cueNameArray, settings.cueNameIndex)};
}

std::vector<std::string> MapConfig::GetCueSheetNameArray() const {
  std::vector<std::string> names;
  // Duplicates stay: two entries with the same sheet give its name twice.
  for (const auto& sound : soundDataArray.Get()) names.push_back(sound.cueSheetName);
  return names;
}

std::vector<SoundPlayData> MapConfig::GetEnvironmentSoundCueSequence(int index) const {
  std::vector<SoundPlayData> cues;
  // One entry per space is used, the first; a space without one has no environment sounds.
  const auto found = std::ranges::find(environmentSoundDataArray.Get(), index, &EnvironmentSoundData::index);
  if (found == environmentSoundDataArray->end()) return cues;
  for (const auto& settings : found->unitArray)
    if (!At(soundDataArray.Get(), settings.soundDataIndex).IsBgm()) cues.push_back(CueOf(settings));
  return cues;
}

std::optional<SoundPlayData> MapConfig::GetBgmCueSequence(int index) const {
  const auto found = std::ranges::find(bgmDataArray.Get(), index, &BgmData::index);
  if (found == bgmDataArray->end()) return {};
  // The reverse of the filter for environment sounds: an entry whose sound is not BGM yields
  // nothing.
  if (!At(soundDataArray.Get(), found->settings.soundDataIndex).IsBgm()) return {};
  return CueOf(found->settings);
}

bool MapConfig::IsBgmMute(int index) const {
  // Looks at all entries of the index, while GetBgmCueSequence uses the first one only.
  return std::ranges::any_of(bgmDataArray.Get(), [&](const auto& data) { return data.index == index && data.isMute; });
}

}  // namespace Varek::View::QuestEventMap
