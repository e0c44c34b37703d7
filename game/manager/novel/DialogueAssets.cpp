/*
 * Fetches pictures and cue sheets ahead of a dialogue, so that its lines can be shown and played
 * without a wait. SpriteTable keeps one entry per key: Fetch starts a load as a task of the owner,
 * Load stores the picture that comes, and Missing waits for the loads and names the keys left
 * without one. Fetch new keys before calling Missing, which walks the same list while it waits.
 * DialogueSounds gathers the cues of lines, music and buttons into one list in Prepare, loads what
 * is on the device, downloads the rest and loads that. Playing afterwards goes straight to the
 * SoundManager, and a cue with an empty name is silent.
 */
#include "game/manager/novel/DialogueAssets.h"

#include <set>

#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/manager/common/ResourceFileDownloadManager.h"

namespace Varek::Manager::Novel {

// The lambda captures nothing, which lets it convert to the plain function pointer that the other
// constructor takes. With a capture this would no longer compile.
SpriteTable::SpriteTable()
    : SpriteTable([](std::string assetBundleName, std::string resourceName) {
        return VarekAssetLoader::LoadSpriteFromAssetBundle(std::move(assetBundleName), std::move(resourceName));
      }) {}

SpritePtr SpriteTable::Get(const std::string& key) const {
  const auto entry = std::ranges::find(sprites, key, &Entry::key);
  // Null stands for two cases: a key that was never fetched, and one whose picture has not come or
  // failed to.
  return entry == sprites.end() ? nullptr : entry->sprite;
}

SpritePtr SpriteTable::First() const {
  // Entries stand in the order in which their keys were first fetched, so this is the earliest key
  // with a picture, not the picture that arrived first.
  for (const Entry& entry : sprites)
    if (entry.sprite) return entry.sprite;
  return nullptr;
}

void SpriteTable::Fetch(Component& owner, const std::string& assetBundleName, const std::string& resourceName,
                        const std::string& key) {
  // No entry is made in this case, so Missing does not report the key either.
  if (assetBundleName.empty() || resourceName.empty()) return;
  auto entry = std::ranges::find(sprites, key, &Entry::key);
  // Inserting at the end may move the whole list, so the iterator is taken anew from insert. Keys
  // stay unique because this happens only after the search has failed.
  if (entry == sprites.end()) entry = sprites.insert(entry, {.key = key});
  // A second call for a key whose load still runs changes nothing, even with other names. Once a
  // load has ended without a picture, the same call tries again.
  if (!entry->sprite && !entry->load.IsRunning())
    entry->load = owner.StartTask(Load(assetBundleName, resourceName, key));
}

// The names are taken by value because this coroutine goes on after Fetch has returned, when
// references to the caller's strings might be dead. It also reaches the list through this table,
// which must therefore outlive the task.
Routine SpriteTable::Load(std::string assetBundleName, std::string resourceName, std::string key) {
  const SpritePtr sprite = co_await loader(assetBundleName, resourceName);
  // The entry is searched again after the wait, since another Fetch may have grown the list and
  // moved it. The search always hits, as entries are added before their load starts and none is
  // removed.
  std::ranges::find(sprites, key, &Entry::key)->sprite = sprite;
}

RoutineOf<std::vector<std::string>> SpriteTable::Missing() {
  std::vector<std::string> keys;
  for (const Entry& entry : sprites) {
    // The loads already run side by side, so waiting for them in turn takes about as long as the
    // slowest one. Only after this wait does an empty sprite mean that the picture did not come.
    co_await entry.load;
    if (!entry.sprite) keys.push_back(entry.key);
  }
  co_return keys;
}

// Takes the cues by value to append the music and button cues to its own copy, so an empty list,
// as from CommonInit, still prepares those.
Routine DialogueSounds::Prepare(std::vector<Cue> cues) {
  cues.push_back({bgmCueSheet, bgmCueName});
  for (const auto& name : seCueNames) cues.push_back({seCueSheet, name});
  const auto sounds = SoundManager::Instance();
  // A set, so that a sheet that lacks several cues is downloaded once.
  std::set<std::string> missing;
  for (const auto& [sheet, name] : cues) {
    // A line without a voice or sound has an empty sheet here.
    if (sheet.empty()) continue;
    if (SoundManager::IsAcbFileExist(sheet) && SoundManager::IsAwbFileExist(sheet)) sounds->LoadCueSheet(sheet);
    // Asked for each cue and not just for the file: a sheet that is on the device but lacks one of
    // the cues is downloaded again.
    if (!sounds->IsExist(sheet, name)) missing.insert(sheet);
  }
  if (missing.empty()) co_return;
  std::vector<std::string> files;
  // Each sheet is a pair of files: "bgm_gal_game" becomes "vuz/bgm_gal_game.acb" and
  // "vuz/bgm_gal_game.awb".
  for (const auto& sheet : missing) files.insert(files.end(), {"vuz/" + sheet + ".acb", "vuz/" + sheet + ".awb"});
  co_await ResourceFileDownloadManager::Instance().DownloadResourceFileList(files, false);
  // This has to follow the download. It also covers sheets loaded above that lacked a cue, and the
  // outcome of the download is not looked at.
  for (const auto& sheet : missing) sounds->LoadCueSheet(sheet);
}

void DialogueSounds::PlayButtonSound(size_t index) const {
  // An index past the list plays nothing, so a button without a sound of its own needs no special
  // case.
  if (index < seCueNames.size()) SoundManager::Instance()->Play(seCueSheet, seCueNames[index]);
}

// Voice and sound are independent of each other. PlayStorySound passes an empty Cue to leave the
// sound out.
void DialogueSounds::Play(const Cue& voice, const Cue& sound) {
  if (!voice.name.empty()) SoundManager::Instance()->PlaySingleVoice(voice.sheet, voice.name);
  if (!sound.name.empty()) SoundManager::Instance()->Play(sound.sheet, sound.name);
}

bool DialogueSounds::IsPlaying(const Cue& cue) {
  // An empty name is answered with false before the SoundManager is asked, so a line without a
  // voice never counts as playing.
  return !cue.name.empty() && SoundManager::Instance()->IsPlaying(cue.sheet, cue.name);
}

}  // namespace Varek::Manager::Novel
