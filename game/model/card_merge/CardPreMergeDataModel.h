#pragma once
#include "game/data/card/CardPreMergeData.h"
#include "game/model/card/MaterialModel.h"

namespace Varek::Model::CardMerge {

// What a merge would make of a card.
struct CardPreMergeDataModel : Data::Card::CardPreMergeData {
  CardModel::SkillProgress ProgressOf(CardModel::SkillSlot slot) const;  // without its maxLevel
};

// Previews are worked out on the device, and cost no gold.
struct CardPreMergeDataModelRepository {
  static CardPreMergeDataModel GetByRecord(const Data::Card::CardPreMergeData& cardPreMergeData) {
    return {cardPreMergeData};
  }
  static CardPreMergeDataModel CreateCardPreMergeDataModel(const CardModel& baseCardModel,
                                                           const std::vector<int>& materialCardDataIdList);
  static CardPreMergeDataModel CreateCardPreMergeDataModel(const CardModel& baseCardModel,
                                                           const CardModels& materialCardModelList);
  static CardPreMergeDataModel CreateMaterialPreMergeDataModel(const CardModel& baseCardModel,
                                                               const MaterialModels& selectedMaterialModelList);
};

}  // namespace Varek::Model::CardMerge

namespace Varek {
using Model::CardMerge::CardPreMergeDataModel;
using Model::CardMerge::CardPreMergeDataModelRepository;
}  // namespace Varek
