/*
 * Feeds the card and art models shared with quest battles from the guild battle's own store,
 * GvgBattleDataManager.
 */
#include "game/model/gvg_battle/GvgBattleHandModels.h"

#include "game/data/gvg_battle/GvgBattleDataManager.h"

namespace Varek::Model::GvgBattle {

// The store's own list, not a copy, so a reference that is kept sees later changes to it.
const std::vector<Ptr<GvgBattleCardRecord>>& GvgBattleCardModelRepository::Deck() {
  return GvgBattleDataManager::Instance().gvgBattleCard;
}

std::vector<GvgBattleUserArtModel> GvgBattleUserArtModelRepository::FindAll() {
  const auto& arts = GvgBattleDataManager::Instance().gvgBattleUserArt;
  return {arts.begin(), arts.end()};
}

// The first art with this id counts.
GvgBattleUserArtModel GvgBattleUserArtModelRepository::FindById(int artMstId) {
  return QuestBattle::FindFirst<GvgBattleUserArtModel>(GvgBattleDataManager::Instance().gvgBattleUserArt,
                                                       [&](const auto& art) { return art.artMstId == artMstId; });
}

}  // namespace Varek::Model::GvgBattle
