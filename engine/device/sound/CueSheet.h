#pragma once
#include <map>
#include <optional>

#include "engine/device/sound/Sound.h"

namespace Engine {

// Sounds by name. The sheet is a ZIP with the short Ogg files and "cues.json"; its bank is a ZIP with the long ones.
//
//   {"bgm_map@001": {"file": "map.ogg", "inBank": true, "category": 0, "volume": 0.8, "pitch": 1, "pan": 0,
//                    "fade": 0.5, "loop": true, "events": [{"time": 12.5, "text": "chorus"}]}}
//
// Both files are held in memory, so they may be replaced or deleted meanwhile. Main thread only.
class CueSheet {
 public:
  // None, with a line in the log, when the sheet, or a bank that it needs, is missing or broken.
  static std::shared_ptr<const CueSheet> Load(const std::string& sheetPath, const std::string& bankPath);
  // Sets the balance between the categories: {"categories": [{"id": 0, "name": "music", "level": 0.6}]}.
  static void RegisterSettings(const std::string& path);

  bool Has(const std::string& cueName) const { return cues.contains(cueName); }
  std::vector<std::string> CueNames() const;
  // From so many seconds on. The cue must exist.
  SoundPlayer Play(const std::string& cueName, double start = 0) const;
  // How many seconds of its clip pass in one.
  double SpeedOf(const std::string& cueName) const { return cues.at(cueName).options.pitch; }

 private:
  struct Cue {
    std::string file;
    SoundOptions options;
  };
  // Few of a sheet's sounds are ever played; each is opened when it first is.
  struct File {
    std::string bytes;
    std::optional<std::shared_ptr<const SoundClip>> clip;
  };

  std::map<std::string, Cue> cues;
  mutable std::map<std::string, File> files;
};

}  // namespace Engine
