/*
 * Reads the pages of stories and the effects on them from the database, as models. A story is
 * found by its index and a page by its number within it; a page's questStoryMstId then leads to
 * its effects.
 */
#include "game/model/quest_out_battle/QuestStoryMstModels.h"

#include "game/model/common/OwnedRows.h"

namespace Varek::Model::QuestOutBattle {

std::vector<VarekQuestStoryMstModel> VarekQuestStoryMstModelRepository::GetByStoryIndex(int storyIndex) {
  // The comparison builds a condition for the query, not a bool.
  return ReadModels<VarekQuestStoryMstModel>(Where(&Record::storyIndex) == storyIndex);
}

std::vector<VarekQuestStoryMstModel> VarekQuestStoryMstModelRepository::GetByStoryIndexAndStoryNo(int storyIndex,
                                                                                                  int storyNo) {
  return ReadModels<VarekQuestStoryMstModel>(Where(&Record::storyIndex) == storyIndex &&
                                             Where(&Record::storyNo) == storyNo);
}

VarekQuestStoryMstModel VarekQuestStoryMstModelRepository::GetByStoryIndexAndNo(int storyIndex, int storyNo) {
  const auto pages = GetByStoryIndexAndStoryNo(storyIndex, storyNo);
  // If several rows share the number, the first one read counts; the query itself asks for no
  // order. With no row the caller gets an empty page, which IsNull recognises.
  return pages.empty() ? VarekQuestStoryMstModel() : pages.front();
}

std::vector<VarekQuestStoryEffectMstModel> VarekQuestStoryEffectMstModelRepository::GetListByQuestStoryMstId(
    int questStoryMstId) {
  return ReadModels<VarekQuestStoryEffectMstModel>(Where(&Data::Mst::VarekQuestStoryEffectMstRecord::questStoryMstId) ==
                                                   questStoryMstId);
}

}  // namespace Varek::Model::QuestOutBattle
