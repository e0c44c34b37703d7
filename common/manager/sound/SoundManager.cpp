/*
 * Plays cues from sheets held in memory and tracks the running players in workList, on which
 * stopping, pausing and the questions about playing work. Init puts the built-in files in place
 * and registers the settings and callbacks. A sheet must be loaded before Play finds its cues:
 * LoadCueSheet keeps it, while LoadCueSheetAndManage ties it to scene objects and lets scene
 * unloads count it out. A sheet whose file is there but does not load is checked against the
 * master table, fetched again and loaded in the background.
 */
#include "common/manager/sound/SoundManager.h"

#include <algorithm>
#include <set>

#include "common/config/AssetConfigs.h"
#include "common/manager/resource_file/ResourceFileManager.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "engine/device/sound/CueSheet.h"
#include "engine/ui/Input.h"
#include "framework/common/DefaultContainer.h"

namespace LuskoCommon {

// "se_gacha" and ".acb" give "vuz/se_gacha.acb". This serves both as the resource name in the
// master table and as the path below the local folder, so the two must stay alike.
static std::string FileOf(const std::string& cueSheet, const char* extension) { return "vuz/" + cueSheet + extension; }

struct SoundManager::Player {
  // In milliseconds, with the cue's speed divided out: 3 s at speed 2 give 1500.
  int Time() const { return static_cast<int>(std::lround(sound.Time() / speed * 1000)); }

  SoundPlayData data;
  SoundPlayer sound;
  double speed = 1;
};

std::vector<int> SoundTypeExtention::GetCategories(SoundType type) {
  const auto config = DefaultContainer::Resolve<ISoundCategoryConfig>();
  switch (type) {
    case SoundType::Bgm: return config->bgmCategory();
    case SoundType::Se: return config->seCategory();
    case SoundType::Voice: return config->voiceCategory();
  }
  return {};
}

// Defined here because the header only declares Player, and its vector of them needs the whole
// type to be built and destroyed.
SoundManager::SoundManager() = default;
SoundManager::~SoundManager() = default;

Ref<SoundManager> SoundManager::Instance() {
  // The reference is allocated once and never freed, so no destructor touches it when the process
  // ends.
  static auto& instance = *new Ref<SoundManager>;
  if (!instance) {
    const auto object = SceneObject::Create("SoundManager");
    object->KeepAcrossScenes();
    instance = object->AddComponent<SoundManager>();
  }
  return instance;
}

void SoundManager::OnCreate() {
  Input::OnEvent().Add(Guarded(this, [this](const InputEvent& event) {
    if (const auto* pause = std::get_if<PauseEvent>(&event)) OnApplicationPause(pause->paused);
  }));
}

void SoundManager::OnUpdate() {
  std::erase_if(workList, [](const Player& player) { return !player.sound.IsPlaying(); });
}

void SoundManager::OnApplicationPause(bool isPaused) {
  isApplicationPause = isPaused;
  for (Player& player : workList) player.sound.SetPaused(isPaused);
}

Routine SoundManager::Init(std::function<void()> callback) {
  const auto files = DefaultContainer::Resolve<IResourceFileConfig>();
  // Runs at each call and before the settings are registered, since those are read from the same
  // local folder.
  co_await ResourceFileManager::ExtractBuiltInFiles(files->builtInSoundFiles());
  // The exchange returns the old value, so only the first call gets in. A second handler for
  // unloaded scenes would count every unload twice and let managed sheets go too early.
  if (!std::exchange(isInit, true)) {
    CueSheet::RegisterSettings(ResourceFileManager::GetLocalPathBaseWithFilePath(files->acfFileName()));
    cvFilePrefix = DefaultContainer::Resolve<ISoundFileConfig>()->cvFilePrefix();
    Sound::SetEventCallback(SequencerEventCallback);
    SceneManager::SceneUnloaded().Add(Guarded(this, [this](const std::string&) { CheckManagedCueSheetsAndUnload(); }));
  }
  if (callback) callback();
}

// --- Volumes

void SoundManager::InitVolume(float bgmVolume, float seVolume, float voiceVolume) {
  SetVolume(SoundType::Bgm, bgmVolume);
  SetVolume(SoundType::Se, seVolume);
  SetVolume(SoundType::Voice, voiceVolume);
}

void SoundManager::SetVolume(SoundType type, float v) {
  for (const int category : SoundTypeExtention::GetCategories(type))
    Sound::SetVolume(static_cast<SoundCategory>(category), v);
}

float SoundManager::GetVolume(SoundType type) const {
  const auto categories = SoundTypeExtention::GetCategories(type);
  // SetVolume gives all categories of a type the same value, so the first one answers for them.
  // Without any, category 0 is asked.
  return Sound::Volume(static_cast<SoundCategory>(categories.empty() ? 0 : categories.front()));
}

// --- Playing

void SoundManager::Play(const SoundPlayData& data, bool continuous) {
  Play(data.cueSheetName, data.cueName, continuous);
}

void SoundManager::Play(const std::string& cueSheetName, const std::string& cueName, bool continuous, int startTime) {
  if (isApplicationPause) return;
  if (!IsExist(cueSheetName, cueName))
    return Log::Warning("<color=red>Sound </color>{} {}がありません。", cueSheetName, cueName);
  // Music that is already playing goes on untouched, whatever start time was asked for. Effects
  // and voices skip this block and may overlap.
  if (IsBgm(cueSheetName)) {
    // One that was replaced in this very frame is still listed.
    if (FirstBgm() && FirstBgm()->data == SoundPlayData{cueSheetName, cueName}) return;
    // Must come before the lookup below, as Stop notes the position of what it ends. The entries
    // stay in the list, so the loop remains valid.
    for (Player& player : workList)
      if (IsBgm(player.data.cueSheetName)) Stop(player);
    // Positions are kept by cue name alone. Music stopped at 42000 ms starts there again if
    // continuous; otherwise startTime is used and replaces the remembered position.
    if (continuous && bgmPlayTimeList.contains(cueName)) startTime = bgmPlayTimeList[cueName];
    bgmPlayTimeList[cueName] = startTime;
  }
  // The lookup can't fail, as IsExist has found the sheet above. The sheet wants seconds: a
  // startTime of 1500 becomes 1.5.
  const CueSheet& sheet = *cueSheets.at(cueSheetName);
  workList.push_back({{cueSheetName, cueName}, sheet.Play(cueName, startTime / 1000.), sheet.SpeedOf(cueName)});
  // Whatever starts, an effect too, discards the music that SetNextBgm has left waiting.
  eventCallback = {};
}

void SoundManager::PlaySingleVoice(const std::string& cueSheetName, const std::string& cueName, bool continuous) {
  if (isApplicationPause || !IsVoice(cueSheetName)) return;
  // Play ends only music by itself, so the earlier voices have to be stopped here.
  for (Player& player : workList)
    if (IsVoice(player.data.cueSheetName)) Stop(player);
  Play(cueSheetName, cueName, continuous);
}

void SoundManager::Stop(Player& player) {
  // Only while it still sounds: a replaced player stays listed until the next update, and stopping
  // it again must not overwrite the position noted the first time.
  if (IsBgm(player.data.cueSheetName) && player.sound.IsPlaying()) bgmPlayTimeList[player.data.cueName] = player.Time();
  player.sound.Stop();
}

void SoundManager::StopWhere(const std::function<bool(const SoundPlayData&)>& condition) {
  // Stops first and erases second, so the condition is asked twice for each player and must give
  // the same answer both times. Unlike replaced players, these leave the list at once.
  for (Player& player : workList)
    if (condition(player.data)) Stop(player);
  std::erase_if(workList, [&](const Player& player) { return condition(player.data); });
}

void SoundManager::Stop(const SoundPlayData& data) {
  StopWhere([&](const SoundPlayData& playing) { return playing == data; });
}
void SoundManager::Stop(const std::string& cueSheetName, const std::string& cueName) {
  Stop(SoundPlayData{cueSheetName, cueName});
}
void SoundManager::StopAll() {
  StopWhere([](const SoundPlayData&) { return true; });
}
void SoundManager::StopBgmAll() {
  StopWhere([](const SoundPlayData& playing) { return IsBgm(playing.cueSheetName); });
}
void SoundManager::StopVoiceAll() {
  // Every name starts with an empty prefix, so without this check a call before Init would stop
  // all sounds.
  if (cvFilePrefix.empty()) return;
  StopWhere([this](const SoundPlayData& playing) { return playing.cueSheetName.starts_with(cvFilePrefix); });
}

// --- Questions

bool SoundManager::IsPlaying(const SoundPlayData& data) const {
  // Asks the list alone, so a sound that has just ended still counts until the next update.
  // FirstBgm also asks the sound itself.
  return std::ranges::count(workList, data, &Player::data) > 0;
}
bool SoundManager::IsPlaying(const std::string& cueSheetName, const std::string& cueName) const {
  return IsPlaying({cueSheetName, cueName});
}

bool SoundManager::IsExist(const SoundPlayData& data) const { return IsExist(data.cueSheetName, data.cueName); }
// Also false for a cue whose sheet is on the device but not loaded; NeedCue loads it first.
bool SoundManager::IsExist(const std::string& cueSheetName, const std::string& cueName) const {
  const auto sheet = cueSheets.find(cueSheetName);
  return sheet != cueSheets.end() && sheet->second->Has(cueName);
}

// The mark may stand anywhere in the name, so naming a new sheet also decides how it is replaced,
// stopped and remembered.
bool SoundManager::IsBgm(const std::string& cueSheetName) { return cueSheetName.find("bgm") != cueSheetName.npos; }
bool SoundManager::IsVoice(const std::string& cueSheetName) { return cueSheetName.find("cv") != cueSheetName.npos; }

std::vector<SoundPlayData> SoundManager::GetPlayingBgm() const {
  std::vector<SoundPlayData> playing;
  for (const Player& player : workList)
    if (IsBgm(player.data.cueSheetName)) playing.push_back(player.data);
  return playing;
}

// The pointer leads into workList and holds only until the list changes, so ask again after a
// frame or a call to Play.
const SoundManager::Player* SoundManager::FirstBgm() const {
  const auto found = std::ranges::find_if(
      workList, [](const Player& one) { return IsBgm(one.data.cueSheetName) && one.sound.IsPlaying(); });
  return found == workList.end() ? nullptr : &*found;
}

int SoundManager::PlayingBgmTime() const { return FirstBgm() ? FirstBgm()->Time() : 0; }

// --- The next music

void SoundManager::SetNextBgm(const std::string& cueSheetName, const std::string& cueName, bool continuous) {
  // The first request wins; later ones are ignored until the event comes or something is played.
  if (!eventCallback) eventCallback = [=, this] { Play(cueSheetName, cueName, continuous); };
}

// The parameters are only logged: whichever event arrives starts the waiting music.
void SoundManager::SequencerEventCallback(const std::string& eventParamsString) {
  for (const auto& part : Split(eventParamsString, "\t"))
    Log::Debug("<color=lime>SequencerEventCallback </color>{}", part);
  // A copy, as playing clears the original.
  if (const auto playNext = Instance()->eventCallback) playNext();
}

Routine SoundManager::SetNextBgmByTime(std::string cueSheetName, std::string cueName, int timeLength, bool continuous) {
  // The length is a divisor below, so zero must not get through.
  if (timeLength < 1 || !FirstBgm()) co_return;
  // A sound card's clock moves in steps of its own, so the loop's end may pass between two frames.
  int before = 0;
  // Keeps a copy of the names, since the player may be gone a frame later. If other music takes
  // over or this one stops, the wait ends without playing anything.
  for (const SoundPlayData present = FirstBgm()->data; FirstBgm() && FirstBgm()->data == present;
       co_await NextFrame()) {
    const int position = PlayingBgmTime() % timeLength;
    Log::Debug("<color=lime>currentTime </color>{} {}", position, timeLength);
    // With a length of 60000 and frames of 20 ms, position 59990 triggers at once, because 60010
    // lies past the end. If the clock jumps from 59970 to 15 instead, the smaller position shows
    // that the loop has begun anew. The exchange stands first so that it runs in each frame.
    if (position < std::exchange(before, position) || position + static_cast<int>(Time::Delta() * 1000) > timeLength)
      co_return Play(cueSheetName, cueName, continuous);
  }
}

// --- Sheets

bool SoundManager::IsCueSheetLoaded(const std::string& cueSheet) const { return cueSheets.contains(cueSheet); }

// Fetches those of its files that are not what their table describes.
static Routine FetchDamaged(std::string cueSheet) {
  // Names without a row in the table yield nothing, so such a sheet ends at the check below.
  auto damaged = co_await ResourceFileManager::FilterByRequireDownload(
      ResourceFileMstModelRepository::GetByResourceNames({FileOf(cueSheet, ".acb"), FileOf(cueSheet, ".awb")}),
      [](int) {});
  if (damaged.empty()) co_return;
  co_await ResourceFileManager::Load(std::move(damaged), {[](auto&&...) {}, [](int64_t) {}});
  // Tries again whether or not the download succeeded. Should the sheet fail once more, Mend knows
  // its name and the two don't call each other forever.
  SoundManager::Instance()->LoadCueSheet(cueSheet);
}

// Once a run: the server may have another file than the table's.
static void Mend(const std::string& cueSheet) {
  static auto& asked = *new std::set<std::string>;
  if (asked.insert(cueSheet).second) SoundManager::Instance()->StartTask(FetchDamaged(cueSheet));
}

void SoundManager::LoadCueSheet(const std::string& cueSheet) {
  if (cueSheet.empty()) return;
  // Asking for a sheet that is already managed makes it permanent, as its users no longer decide
  // when it goes.
  if (IsCueSheetLoaded(cueSheet)) return UnmanageCueSheet(cueSheet);
  // A failed load leaves the sheet out, and mending it takes longer than this call, so callers
  // have to ask IsCueSheetLoaded afterwards.
  if (auto sheet = CueSheet::Load(GetCueSheetAcbFilePath(cueSheet), GetCueSheetAwbFilePath(cueSheet)))
    cueSheets[cueSheet] = std::move(sheet);
  else if (IsAcbFileExist(cueSheet))
    Mend(cueSheet);
}

bool SoundManager::NeedCue(const SoundPlayData& data) {
  if (!IsExist(data)) LoadCueSheet(data.cueSheetName);
  return IsExist(data);
}

void SoundManager::LoadCueSheetAndManage(const std::string& cueSheet, const Ref<SceneObject>& user) {
  if (!user) return;
  const auto managed = std::ranges::find(managedCueSheets, cueSheet, &ManagedCueSheet::name);
  if (managed != managedCueSheets.end()) return managed->AddUser(user);
  // Loaded but not managed means that it was asked for without a user and is to stay, so this user
  // must not put an end to it.
  if (IsCueSheetLoaded(cueSheet)) return;
  LoadCueSheet(cueSheet);
  if (IsCueSheetLoaded(cueSheet)) managedCueSheets.push_back({cueSheet, {user}});
}

void SoundManager::RemoveCueSheet(const std::string& cueSheet) {
  cueSheets.erase(cueSheet);
  UnmanageCueSheet(cueSheet);
}

void SoundManager::UnmanageCueSheet(const std::string& cueSheet) {
  std::erase_if(managedCueSheets, [&](const ManagedCueSheet& managed) { return managed.name == cueSheet; });
}

void SoundManager::CheckManagedCueSheetsAndUnload() {
  // Names are copied and removed after the loop, because RemoveCueSheet erases from the list that
  // the loop walks through.
  std::vector<std::string> unused;
  for (ManagedCueSheet& managed : managedCueSheets)
    if (managed.Check()) unused.push_back(managed.name);
  for (const auto& name : unused) RemoveCueSheet(name);
}

void SoundManager::ManagedCueSheet::AddUser(const Ref<SceneObject>& user) {
  if (std::ranges::count(users, user)) return;
  users.push_back(user);
  // A new user starts the count afresh; one that is already listed returns above and leaves it
  // alone.
  generation = 0;
}

bool SoundManager::ManagedCueSheet::Check() {
  std::erase_if(users, [](const auto& user) { return !user; });
  // The count moves only when no user is left: three such calls make it 1, 2 and 3, and the third
  // returns true.
  return users.empty() && ++generation >= executeUnloadGeneration;
}

std::optional<std::vector<std::string>> SoundManager::GetCueNames(const std::string& cueSheet) const {
  // None means not loaded, which differs from an empty list of a loaded sheet.
  if (!IsCueSheetLoaded(cueSheet)) return std::nullopt;
  return cueSheets.at(cueSheet)->CueNames();
}

std::string SoundManager::GetCueSheetAcbFilePath(const std::string& cueSheet) {
  return ResourceFileManager::GetLocalPathBaseWithFilePath(FileOf(cueSheet, ".acb"));
}
std::string SoundManager::GetCueSheetAwbFilePath(const std::string& cueSheet) {
  return ResourceFileManager::GetLocalPathBaseWithFilePath(FileOf(cueSheet, ".awb"));
}
bool SoundManager::IsAcbFileExist(const std::string& cueSheet) {
  return ResourceFileManager::IsExist(FileOf(cueSheet, ".acb"));
}
bool SoundManager::IsAwbFileExist(const std::string& cueSheet) {
  return ResourceFileManager::IsExist(FileOf(cueSheet, ".awb"));
}

}  // namespace LuskoCommon
