/*
 * Builds models of the battle's summonable arts from the records in QuestBattleDataManager, each
 * joined with its master row.
 */
#include "game/model/quest_battle/QuestBattleUserArtModel.h"

#include "game/data/quest_battle/QuestBattleDataManager.h"

namespace Varek::Model::QuestBattle {

// The pointer is copied into the base, not moved, because the next initializer still reads
// artMstId through it. It must not be null.
QuestBattleUserArtModel::QuestBattleUserArtModel(Ptr<QuestBattleUserArtRecord> art)
    : BattleRecordModel(art), artMst(Art::ArtMstModelRepository::GetByArtId(art->artMstId)) {}

std::vector<QuestBattleUserArtModel> QuestBattleUserArtModelRepository::FindAll() {
  const auto& arts = QuestBattleDataManager::Instance().QuestBattleUserArt;
  return {arts.begin(), arts.end()};
}

QuestBattleUserArtModel QuestBattleUserArtModelRepository::FindById(int artMstId) {
  return FindFirst<QuestBattleUserArtModel>(QuestBattleDataManager::Instance().QuestBattleUserArt,
                                            [&](const auto& art) { return art.artMstId == artMstId; });
}

}  // namespace Varek::Model::QuestBattle
