#include "game/view/gvg_battle/hand/GvgBattleArtListView.h"

#include "game/global/ContentsBlocker.h"
#include "game/model/gvg_battle/GvgBattleHandModels.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/net/quest_battle/QuestBattleApi.h"

namespace Varek::View::GvgBattle {

void GvgBattleArtListView::Fetch(OnArts onArts) {
  if (isEnd || (isWatching && ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockGvgRecord)))
    return;
  GvgBattleApi::GetArtList(
      [onArts](const auto& answer) { onArts(answer.useArtInfo.isArtAlreadyUse, !answer.userArt.empty()); },
      QuestBattleApi::ShowErrors);
}

std::vector<GvgBattleArtListView::Art> GvgBattleArtListView::Arts() const {
  return Model::GvgBattle::GvgBattleUserArtModelRepository::FindAll();
}

}  // namespace Varek::View::GvgBattle
