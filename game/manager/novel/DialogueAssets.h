#pragma once
#include "common/manager/sound/SoundManager.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"

// What the novel and the talks with characters fetch before their first line, so that no later one has to wait.

namespace Varek::Manager::Novel {

// Pictures by keys of the owner's choice, which are fetched side by side.
class SpriteTable {
 public:
  using Loader = RoutineOf<SpritePtr>(std::string assetBundleName, std::string resourceName);

  SpriteTable();  // what a silent host still owes joins later
  explicit SpriteTable(Loader* loader) : loader(loader) {}

  // As a task of the owner. Nothing is fetched without both names, or for a key that has its picture.
  void Fetch(Component& owner, const std::string& assetBundleName, const std::string& resourceName,
             const std::string& key);
  // Waits for all of them, and gives the keys of those that did not come.
  RoutineOf<std::vector<std::string>> Missing();
  SpritePtr Get(const std::string& key) const;
  SpritePtr First() const;  // of those that came

 private:
  struct Entry {
    std::string key;
    SpritePtr sprite;
    TaskHandle load;
  };
  Routine Load(std::string assetBundleName, std::string resourceName, std::string key);

  Loader* loader;
  std::vector<Entry> sprites;
};

// Music, button sounds, and the voices and sounds of lines. A line is a model of a row that has the four cue columns.
class DialogueSounds {
 public:
  static constexpr const char *bgmCueSheet = "bgm_gal_game", *bgmCueName = "bgm_gal_game@001";

  // Loads all sheets, and fetches those that lack a cue. It ends whatever comes of that.
  template <class Line>
  Routine Init(const std::vector<Line>& lines) {
    std::vector<Cue> cues;
    for (const Line& line : lines) cues.insert(cues.end(), {SoundOf(line), VoiceOf(line)});
    return Prepare(std::move(cues));
  }
  Routine CommonInit() { return Prepare({}); }

  void PlayBgm() const { SoundManager::Instance()->Play(bgmCueSheet, bgmCueName); }
  template <class Line>
  void PlayStorySound(const Line& line, bool isPlaySe) const {
    if (line) Play(VoiceOf(line), isPlaySe ? SoundOf(line) : Cue());
  }
  template <class Line>
  bool IsPlayingStorySound(const Line& line, bool isCheckSe) const {
    return line && (IsPlaying(VoiceOf(line)) || (isCheckSe && IsPlaying(SoundOf(line))));
  }

 protected:
  DialogueSounds(std::string seCueSheet, std::vector<std::string> seCueNames)
      : seCueSheet(std::move(seCueSheet)), seCueNames(std::move(seCueNames)) {}
  void PlayButtonSound(size_t index) const;

 private:
  struct Cue {
    std::string sheet, name;
  };
  static Cue VoiceOf(const auto& line) { return {line->voiceQueueSheet, line->voiceQueueName}; }
  static Cue SoundOf(const auto& line) { return {line->seQueueSheet, line->seQueueName}; }
  static void Play(const Cue& voice, const Cue& sound);
  static bool IsPlaying(const Cue& cue);
  Routine Prepare(std::vector<Cue> cues);

  std::string seCueSheet;
  std::vector<std::string> seCueNames;
};

}  // namespace Varek::Manager::Novel
