/*
 * Supplies the shared art list with data from the quest battle: Fetch asks the server, Arts reads
 * the models from the repository.
 */
#include "game/view/quest_battle/QuestBattleArtListView.h"

#include "game/net/quest_battle/QuestBattleApi.h"

namespace Varek::View::QuestBattle {

void QuestBattleArtListView::Fetch(OnArts onArts) {
  QuestBattleApi::GetArtList(
      [onArts](const auto& answer) { onArts(answer.useArtInfo.isArtAlreadyUse, !answer.userArt.empty()); },
      QuestBattleApi::ShowErrors);
}

std::vector<QuestBattleArtListView::Art> QuestBattleArtListView::Arts() const {
  return Model::QuestBattle::QuestBattleUserArtModelRepository::FindAll();
}

}  // namespace Varek::View::QuestBattle
