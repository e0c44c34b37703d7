/*
 * Wraps the player's board records in models: bonuses are looked up among the stored rows by
 * character, while choices of abilities are built from records that the caller hands over.
 */
#pragma once
#include "game/data/character_board/CharacterBoardDataRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::CharacterBoard {

using CharacterBoardBonusDataModel = Mst::MstModel<Data::CharacterBoard::CharacterBoardBonusDataListRecord>;

// Empty until the decks have been fetched.
struct CharacterBoardBonusDataModelRepository : Mst::MstRepository<CharacterBoardBonusDataModel> {
  static CharacterBoardBonusDataModel GetByCharacterUniqueId(int id) { return GetBy(&Record::characterUniqueId, id); }
};

using CharacterBoardChooseAbilityDataModel = Mst::MstModel<Data::CharacterBoard::CharacterBoardChooseAbilityDataRecord>;

struct CharacterBoardChooseAbilityDataModelRepository {
  using Record = CharacterBoardChooseAbilityDataModel::RecordClass;

  static std::vector<CharacterBoardChooseAbilityDataModel> CreateAll(const std::vector<Record>& dataRecordArray) {
    std::vector<CharacterBoardChooseAbilityDataModel> models;
    // Each model gets a record of its own, copied from the array, so it stays valid after
    // dataRecordArray is gone. The order is kept, and an empty array gives an empty list.
    for (const Record& record : dataRecordArray) models.emplace_back(MakePtr<Record>(record));
    return models;
  }
};

}  // namespace Varek::Model::CharacterBoard

namespace Varek {
using Model::CharacterBoard::CharacterBoardBonusDataModel;
using Model::CharacterBoard::CharacterBoardBonusDataModelRepository;
}  // namespace Varek
