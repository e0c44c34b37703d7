#pragma once
#include <set>

#include "engine/core/Routine.h"
#include "game/data/battle_character_multiple/BattleCharacterMultipleDataRecord.h"
#include "game/model/battle_character_multiple/BattleCharacterMultipleMstModel.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Model::BattleCharacterMultiple {

// The player's row says no more than its columns.
using BattleCharacterMultipleDataModel = Data::BattleCharacterMultiple::BattleCharacterMultipleDataRecord;

struct BattleCharacterMultipleDataModelRepository {
  using Models = std::vector<BattleCharacterMultipleDataModel>;

  static Models GetAll();
  // Fetches the rows when there are none. None when that fails; the callback then has the reason.
  static RoutineOf<std::optional<Models>> GetBattleCharacterMultipleDataModelList(ApiErrors onError = {});
};

// A character as whom a job may appear in battle, and whether the player has it. What is missing reads as 0.
class BattleCharacterMultipleModel {
 public:
  using TypeEnum = BattleCharacterMultipleMstModel::TypeEnum;

  explicit BattleCharacterMultipleModel(BattleCharacterMultipleMstModel master,
                                        std::optional<BattleCharacterMultipleDataModel> owned = {})
      : master(std::move(master)), owned(std::move(owned)) {}

  int BattleCharacterMultipleMstId() const { return master.OrBlank().battleCharacterMultipleMstId; }
  int CharacterMstId() const { return master.OrBlank().characterMstId; }
  int Range() const { return master.OrBlank().range; }
  int RangeValue() const { return master.OrBlank().rangeValue; }
  int Type() const { return master.OrBlank().type; }
  bool IsTypeEnum(TypeEnum typeEnum) const { return Type() == static_cast<int>(typeEnum); }
  DateTime DisplayStartTime() const { return master.OrBlank().displayStartTime; }  // on Japan's clocks
  bool CanDisplay() const;
  bool CanMultiple(const Ptr<Character::CharacterModel>& job) const { return master.CanMultiple(job); }

  bool IsUserDataExists() const { return owned.has_value(); }
  int BattleCharacterMultipleDataId() const { return owned ? owned->battleCharacterMultipleDataId : 0; }
  int UserId() const { return owned ? owned->userId : 0; }
  DateTime CreatedTime() const { return owned ? owned->createdTime : DateTime(); }  // on Japan's clocks

 private:
  BattleCharacterMultipleMstModel master;
  std::optional<BattleCharacterMultipleDataModel> owned;
};

struct BattleCharacterMultipleModelFactory {
  // Each looks up the half that it isn't given.
  static Ptr<BattleCharacterMultipleModel> Create(const BattleCharacterMultipleDataModel& owned);
  static Ptr<BattleCharacterMultipleModel> Create(const BattleCharacterMultipleMstModel& master);  // none of none

  static auto CreateFromData(const BattleCharacterMultipleDataModel& owned, BattleCharacterMultipleMstModel master) {
    return MakePtr<BattleCharacterMultipleModel>(std::move(master), owned);
  }
  static auto CreateFromMst(BattleCharacterMultipleMstModel master) {
    return MakePtr<BattleCharacterMultipleModel>(std::move(master));
  }
};

struct BattleCharacterMultipleModelRepository {
  using Models = std::vector<Ptr<BattleCharacterMultipleModel>>;

  // One for each row of the master table, in its order, whether the player has it or not.
  static Models GetAll();
  // The same, once the player's rows have been fetched if there were none. None when that fails.
  //   const auto all = co_await BattleCharacterMultipleModelRepository::GetAllFromCacheOrDownload(onError);
  static RoutineOf<std::optional<Models>> GetAllFromCacheOrDownload(ApiErrors onError = {});

  // None for an id that the master table lacks, and for one below 1; the list passes over those.
  static Ptr<BattleCharacterMultipleModel> GetByBattleCharacterMultipleMstId(int battleCharacterMultipleMstId);
  static Ptr<BattleCharacterMultipleModel> GetByCharacterMstId(int characterMstId);
  static Models GetListByItemMstIds(const std::set<int>& battleCharacterMultipleMstIds);
};

}  // namespace Varek::Model::BattleCharacterMultiple

namespace Varek {
using Model::BattleCharacterMultiple::BattleCharacterMultipleModel;
using Model::BattleCharacterMultiple::BattleCharacterMultipleModelRepository;
}  // namespace Varek
