/*
 * Looks up the lines of a boss's talk and has the sound manager load the voice sheets they name,
 * before the lines reach the caller.
 */
#include "game/model/quest_battle/QuestBossStoryMstModel.h"

#include <set>

#include "common/manager/sound/SoundManager.h"

namespace Varek::Model::QuestBattle {
namespace {

std::vector<QuestBossStoryMstModel> WithVoices(std::vector<QuestBossStoryMstModel> lines) {
  std::set<std::string_view> loaded;
  for (const auto& line : lines) {
    const auto& sheet = line->voiceQueueSheet;
    // Lines often share a sheet, and insert tells whether it is new: sheets A, A, B make two
    // loads. Lines without a voice are skipped.
    if (!sheet.empty() && loaded.insert(sheet).second) SoundManager::Instance()->LoadCueSheet(sheet);
  }
  return lines;
}

}  // namespace

std::vector<QuestBossStoryMstModel> QuestBossStoryMstModelRepository::GetAll() {
  // The qualified name reaches the base's GetAll, which this one hides; without it the call would
  // recurse.
  return WithVoices(MstRepository::GetAll());
}

std::vector<QuestBossStoryMstModel> QuestBossStoryMstModelRepository::GetByQuestBossWaveMstId(int questWaveMstId) {
  return WithVoices(GetListBy(&Record::questWaveMstId, questWaveMstId));
}

std::vector<QuestBossStoryMstModel> QuestBossStoryMstModelRepository::GetByQuestBossWaveMstId(int questWaveMstId,
                                                                                              int questStageMstId) {
  return WithVoices(GetWhere([&](const Record& line) {
    return line.questWaveMstId == questWaveMstId && line.questStageMstId == questStageMstId;
  }));
}

QuestBossStoryMstModel QuestBossStoryMstModelRepository::GetByQuestBossStoryMstId(int questBossStoryMstId) {
  // Wrapped in a list of one, so front() has an element even when no line was found.
  return WithVoices({GetBy(&Record::questBossStoryMstId, questBossStoryMstId)}).front();
}

}  // namespace Varek::Model::QuestBattle
