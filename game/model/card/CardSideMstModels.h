#pragma once
#include <array>

#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/SkillMstRecords.h"
#include "game/model/mst/MstModel.h"

// What a card can become, and what it tells.
namespace Varek::Model::Card {

// One of the numbered pairs of columns that say what something costs. Unused ones are 0.
struct ItemCost {
  int itemMstId{}, num{};
};

class CardEvolutionMstModel : public Mst::MstModel<Data::Mst::CardEvolutionMstRecord> {
 public:
  using MstModel::MstModel;
  std::array<ItemCost, 5> ItemCosts() const {
    const auto& row = **this;
    return {{{row.itemMstId1, row.itemMstNum1},
             {row.itemMstId2, row.itemMstNum2},
             {row.itemMstId3, row.itemMstNum3},
             {row.itemMstId4, row.itemMstNum4},
             {row.itemMstId5, row.itemMstNum5}}};
  }
};
struct CardEvolutionMstModelRepository : Mst::MstRepository<CardEvolutionMstModel> {
  // None for a card that evolves no further.
  static CardEvolutionMstModel GetByCardMstId(int cardMstId);
  static void DebugDeleteCardEvolutionMstRecord();
};

class CardSkillCustomMstModel : public Mst::MstModel<Data::Mst::CardSkillCustomMstRecord> {
 public:
  using MstModel::MstModel;
  std::array<ItemCost, 3> ItemCosts() const {
    const auto& row = **this;
    return {{{row.itemMstId1, row.itemMstNum1}, {row.itemMstId2, row.itemMstNum2}, {row.itemMstId3, row.itemMstNum3}}};
  }
};
using CardSkillCustomMstModelRepository = Mst::MstRepository<CardSkillCustomMstModel>;

using CardStoryMstModel = Mst::MstModel<Data::Mst::CardStoryMstRecord>;
struct CardStoryMstModelRepository : Mst::MstRepository<CardStoryMstModel> {
  static std::vector<CardStoryMstModel> GetItrByCardUniqueId(int cardUniqueId);
  static void DebugDeleteCardStoryMstRecord();
};

// Four protectors that grant a skill when they are worn together.
using SetEffectSeriesMstModel = Mst::MstModel<Data::Mst::SetEffectSeriesMstRecord>;
struct SetEffectSeriesMstModelRepository : Mst::MstRepository<SetEffectSeriesMstModel> {
  static SetEffectSeriesMstModel GetContainsSetEffectSeriesId(int setEffectSeriesId);
};

}  // namespace Varek::Model::Card

namespace Varek {
using Model::Card::CardEvolutionMstModel;
using Model::Card::CardEvolutionMstModelRepository;
using Model::Card::CardSkillCustomMstModel;
using Model::Card::CardSkillCustomMstModelRepository;
using Model::Card::CardStoryMstModel;
using Model::Card::CardStoryMstModelRepository;
using Model::Card::SetEffectSeriesMstModel;
using Model::Card::SetEffectSeriesMstModelRepository;
}  // namespace Varek
