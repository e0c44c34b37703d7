#include "game/manager/novel/DialogueAssets.h"

#include <set>

#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/manager/common/ResourceFileDownloadManager.h"

namespace Varek::Manager::Novel {

SpriteTable::Entries::const_iterator SpriteTable::Find(const std::string& key) const {
  return std::ranges::find(sprites, key, &Entries::value_type::first);
}

SpritePtr SpriteTable::First() const {
  for (const auto& [key, sprite] : sprites)
    if (sprite) return sprite;
  return nullptr;
}

RoutineOf<bool> SpriteTable::LoadSprite(std::string assetBundleName, std::string resourceName, std::string key) {
  if (assetBundleName.empty() || resourceName.empty() || Get(key)) co_return true;
  const SpritePtr sprite = co_await VarekAssetLoader::LoadSpriteFromAssetBundle(assetBundleName, resourceName);
  if (WasTried(key)) sprites.erase(Find(key));
  sprites.emplace_back(key, sprite);
  co_return sprite != nullptr;
}

Routine DialogueSounds::Prepare(std::vector<Cue> cues) {
  cues.push_back({bgmCueSheet, bgmCueName});
  for (const auto& name : seCueNames) cues.push_back({seCueSheet, name});
  const auto sounds = SoundManager::Instance();
  std::set<std::string> fetched;
  for (const auto& [sheet, name] : cues) {
    if (sheet.empty()) continue;
    if (SoundManager::IsAcbFileExist(sheet) && SoundManager::IsAwbFileExist(sheet)) sounds->LoadCueSheet(sheet);
    if (sounds->IsExist(sheet, name) || !fetched.insert(sheet).second) continue;
    const std::vector files{"vuz/" + sheet + ".acb", "vuz/" + sheet + ".awb"};
    co_await ResourceFileDownloadManager::Instance().DownloadResourceFileList(files, false);
    sounds->LoadCueSheet(sheet);
  }
}

void DialogueSounds::PlayButtonSound(size_t index) const {
  if (index < seCueNames.size()) SoundManager::Instance()->Play(seCueSheet, seCueNames[index]);
}

void DialogueSounds::Play(const Cue& voice, const Cue& sound) {
  if (!voice.name.empty()) SoundManager::Instance()->PlaySingleVoice(voice.sheet, voice.name);
  if (!sound.name.empty()) SoundManager::Instance()->Play(sound.sheet, sound.name);
}

bool DialogueSounds::IsPlaying(const Cue& cue) {
  return !cue.name.empty() && SoundManager::Instance()->IsPlaying(cue.sheet, cue.name);
}

}  // namespace Varek::Manager::Novel
