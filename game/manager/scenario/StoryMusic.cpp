/*
 * Starts, stops and remembers the music of a story, comparing cue names so that pages with the
 * same cue don't restart it.
 */
#include "game/manager/scenario/StoryMusic.h"

#include "common/manager/sound/SoundManager.h"

namespace Varek::Manager::Scenario {

void StoryMusic::PlayBgm(const Data::Mst::VarekQuestStoryMstRecord& page) {
  if (page.bgmQueueName == currentBgmCueName) return;
  currentBgmCueSheet = page.bgmQueueSheet;
  currentBgmCueName = page.bgmQueueName;
  SoundManager::Instance()->LoadCueSheet(currentBgmCueSheet);
  SoundManager::Instance()->Play(currentBgmCueSheet, currentBgmCueName);
}

void StoryMusic::Stop() {
  SoundManager::Instance()->Stop(currentBgmCueSheet, currentBgmCueName);
  // Without this, a later page with the same cue would stay silent.
  Forget();
}

bool StoryMusic::GoesOnInBattle(const QuestStageMstModel& stage) const {
  return stage && stage->normalWaveBgmQueueSheetName == currentBgmCueSheet &&
         stage->normalWaveBgmQueueName == currentBgmCueName;
}

}  // namespace Varek::Manager::Scenario
