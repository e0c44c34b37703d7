#pragma once
#include "game/config/card_customize/CardCustomizeDefine.h"
#include "game/data/card/CardPreMergeData.h"
#include "game/model/card/MaterialModel.h"

namespace Varek::Util::Card {
struct MergeTables;
}

namespace Varek::Model::CardMerge {

// What a merge would make of a card.
struct CardPreMergeDataModel : Data::Card::CardPreMergeData {
  CardModel::SkillProgress ProgressOf(CardModel::SkillSlot slot) const;  // without its maxLevel
};

// Previews that are worked out here cost no gold; the server's own say what the merge costs.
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
  // Of customising, which raises only stats. None falls.
  static CardPreMergeDataModel CreateCardPreMergeDataModel(
      const CardModel& baseCardModel, const Config::CardCustomize::CategoryDataDic& categoryDataDic);
  // A great success multiplies all experience.
  static CardPreMergeDataModel CreateMaterialPreMergeDataModel(const CardModel& baseCardModel,
                                                               const MaterialModels& selectedMaterialModelList,
                                                               const Util::Card::MergeTables& tables,
                                                               float greatSuccessRate = 1);
};

}  // namespace Varek::Model::CardMerge

namespace Varek {
using Model::CardMerge::CardPreMergeDataModel;
using Model::CardMerge::CardPreMergeDataModelRepository;
}  // namespace Varek
