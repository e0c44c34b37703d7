#pragma once
#include "game/data/gvg_battle/GvgBattleRecords.h"
#include "game/model/quest_battle/QuestBattleCardModel.h"
#include "game/model/quest_battle/QuestBattleUserArtModel.h"

// What the player fights with in a guild battle. It is much the same as in quests, but lies in another store.
namespace Varek::Model::GvgBattle {

using namespace Data::GvgBattle;

struct GvgBattleCardModel : QuestBattle::QuestBattleCardModel {
  using QuestBattleCardModel::QuestBattleCardModel;
  const std::string& SkillName() const { return (*this)->skillName; }  // the server's, not that of the skill's table
};
using GvgBattleUserArtModel = QuestBattle::QuestBattleUserArtModel;

struct GvgBattleCardModelRepository
    : QuestBattle::BattleDeckRepository<GvgBattleCardModelRepository, GvgBattleCardModel> {
  static const std::vector<Ptr<GvgBattleCardRecord>>& Deck();
};

struct GvgBattleUserArtModelRepository {
  static std::vector<GvgBattleUserArtModel> FindAll();
  static GvgBattleUserArtModel FindById(int artMstId);  // none when the player can't call it
};

}  // namespace Varek::Model::GvgBattle
