/*
 * Opens a sheet of named sounds and plays them. Load turns the sheet's index into options by cue
 * name and copies the compressed files that the cues name out of the two ZIPs; one that cannot be
 * had refuses the whole sheet. Play makes a clip of a file's bytes on its first use, keeps it for
 * later calls and returns a player that already runs.
 */
#include "engine/device/sound/CueSheet.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/data/Json.h"
#include "engine/data/Zip.h"
#include "engine/device/Files.h"

namespace Engine {
namespace {

constexpr size_t largestFile = 32 << 20;

SoundCategory ReadCategory(const Json& value) {
  const int id = value.Int(-1);
  // Movie, 15, is out of a sheet's reach: an id of 15 or -1 becomes Se.
  return id >= 0 && id < static_cast<int>(SoundCategory::Movie) ? static_cast<SoundCategory>(id) : SoundCategory::Se;
}

SoundOptions ReadOptions(const Json& cue) {
  // Loop points are not read, so a looping cue repeats its whole clip.
  SoundOptions options{.category = ReadCategory(cue["category"]),
                       .volume = std::clamp(cue["volume"].Float(1), 0.f, 4.f),
                       .pitch = std::clamp(cue["pitch"].Float(1), 0.25f, 4.f),
                       .fade = cue["fade"].Double(),
                       .loops = cue["loop"].Bool(),
                       .pan = cue["pan"].Float(),
                       .isAlone = cue["alone"].Bool()};
  for (const Json& event : cue["events"].Items())
    options.events.push_back({event["time"].Double(), event["text"].Text()});
  return options;
}

}  // namespace

std::shared_ptr<const CueSheet> CueSheet::Load(const std::string& sheetPath, const std::string& bankPath) {
  const auto refuse = [](const std::string& path) {
    Log::Warning("The sounds of {} are missing or broken", path);
    return nullptr;
  };
  const auto sheetBytes = ReadFile(sheetPath);
  if (!sheetBytes) return refuse(sheetPath);
  // A missing bank matters only once a cue asks for it.
  const std::string bankBytes = ReadFile(bankPath).value_or("");
  const ZipReader sheetZip(*sheetBytes), bankZip(bankBytes);
  const auto index = Json::Parse(sheetZip.Read("cues.json", largestFile).value_or(""));
  if (!index || !index->IsObject()) return refuse(sheetPath);

  const auto sheet = std::make_shared<CueSheet>();
  for (const auto& [name, cue] : index->Members()) {
    const std::string& file = cue["file"].Text();
    sheet->cues[name] = {file, ReadOptions(cue)};
    // Cues that share a file share its bytes and later its clip; the first cue's inBank decides
    // where it is read.
    if (sheet->files.contains(file)) continue;
    const bool isInBank = cue["inBank"].Bool();
    if (isInBank && bankBytes.empty()) return refuse(bankPath);
    std::string bytes = (isInBank ? bankZip : sheetZip).Read(file, largestFile).value_or("");
    if (bytes.empty()) return refuse(isInBank ? bankPath : sheetPath);
    sheet->files[file].bytes = std::move(bytes);
  }
  return sheet;
}

void CueSheet::RegisterSettings(const std::string& path) {
  const auto settings = Json::Parse(ReadFile(path).value_or(""));
  if (!settings) return Log::Error("The settings of the sounds, {}, are missing or broken", path);
  for (const Json& category : (*settings)["categories"].Items())
    Sound::SetLevel(ReadCategory(category["id"]), category["level"].Float(1));
}

std::vector<std::string> CueSheet::CueNames() const {
  std::vector<std::string> names;
  for (const auto& [name, cue] : cues) names.push_back(name);
  return names;
}

SoundPlayer CueSheet::Play(const std::string& cueName, double start) const {
  const Cue& cue = cues.at(cueName);
  File& file = files.at(cue.file);
  // The bytes are moved away, so this happens once: a clip that came out null is kept as null, and
  // Play then returns an idle player.
  if (!file.clip) file.clip = SoundClip::FromBytes(std::move(file.bytes), cueName);
  SoundOptions options = cue.options;
  // The caller counts seconds as heard, the options count those of the clip: 10 at pitch 2 begins
  // at 20.
  options.start = start * options.pitch;
  SoundPlayer player;
  player.Play(*file.clip, options);
  return player;
}

}  // namespace Engine
