/*
 * Fetches the one cue sheet of the scroll maps and plays cues from it by number; DownloadCueSheet
 * has to finish before PlaySE can count on the sheet.
 */
#include "game/view/quest_event_map/scroll/QuestEventMapScrollSoundManager.h"

#include "common/manager/sound/SoundManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"

namespace Varek::View::QuestEventMap {

Routine QuestEventMapScrollSoundManager::DownloadCueSheet() {
  const std::string file = fmt::format("vuz/{}.acb", SeCueSheetName);
  co_await ResourceFileDownloadManager::Instance().DownloadResourceFileList({file}, false);
  SoundManager::Instance()->LoadCueSheet(SeCueSheetName);
}

// The order of SeType is the cue numbering: HoleAppear has the value 1 and plays
// se_Christmas_Map@002.
void QuestEventMapScrollSoundManager::PlaySE(SeType type) {
  SoundManager::Instance()->Play(SeCueSheetName, fmt::format("{}@{:03}", SeCueSheetName, static_cast<int>(type) + 1));
}

}  // namespace Varek::View::QuestEventMap
