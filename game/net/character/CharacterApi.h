#pragma once
#include "game/data/battle_character_multiple/BattleCharacterMultipleDataRecord.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::Character {

using Data::BattleCharacterMultiple::BattleCharacterMultipleDataRecord;

struct GetCharacterMultpleCharacterDataListRes {
  std::vector<BattleCharacterMultipleDataRecord> battleCharacterMultipleDataList;
  RECORD(GetCharacterMultpleCharacterDataListRes, battleCharacterMultipleDataList)
};

struct CharacterApi {
  static constexpr StoringCall<GetCharacterMultpleCharacterDataListRes> GetBattleCharacterMultipleDataList{
      "/api/character/get_battle_character_multiple_data_list", tablesOf<BattleCharacterMultipleDataRecord>};
};

}  // namespace Varek::Net::Http::Character
