/*
 * Supplies the shared art list with the arts of a guild battle: Fetch asks the server and reports
 * whether an art was already used and whether the player has any, while Arts reads them from the
 * repository.
 */
#include "game/view/gvg_battle/hand/GvgBattleArtListView.h"

#include "game/global/ContentsBlocker.h"
#include "game/model/gvg_battle/GvgBattleHandModels.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/net/quest_battle/QuestBattleApi.h"

namespace Varek::View::GvgBattle {

void GvgBattleArtListView::Fetch(OnArts onArts) {
  // Watching alone doesn't stop the request; the record content must be available too.
  if (isEnd || (isWatching && ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockGvgRecord)))
    return;
  // Who wakes after the end is refused.
  const auto tell = [this](const std::vector<BriscResError>& errors) {
    if (!isEnd) QuestBattleApi::ShowErrors(errors);
  };
  GvgBattleApi::GetArtList(
      [onArts](const auto& answer) { onArts(answer.useArtInfo.isArtAlreadyUse, !answer.userArt.empty()); },
      Guarded(this, tell));
}

std::vector<GvgBattleArtListView::Art> GvgBattleArtListView::Arts() const {
  return Model::GvgBattle::GvgBattleUserArtModelRepository::FindAll();
}

}  // namespace Varek::View::GvgBattle
