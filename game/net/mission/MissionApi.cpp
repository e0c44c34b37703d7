#include "game/net/mission/MissionApi.h"

#include "game/data/battle_character_multiple/BattleCharacterMultipleDataRecord.h"
#include "game/data/card/CardDataRecord.h"
#include "game/data/character/CharacterDataRecord.h"
#include "game/data/collection/CollectionDataRecord.h"
#include "game/data/deck/DeckDataRecord.h"
#include "game/data/item/ItemDataRecord.h"
#include "game/data/storage/CardStorageDataRecord.h"
#include "game/model/mission/MissionMstModel.h"

namespace Varek::Net::Http::Mission {

using namespace Data::Mission;
using Data::Mst::GuildMissionMstRecord;

// A mission that this client doesn't know counts as changed, too.
static bool HasChanged(const std::optional<GuildMissionRewardMstRecord>& reward) {
  if (!reward) return false;
  const auto known = Model::Mission::GuildMissionMstModelRepository::GetByGuildMissionMstId(reward->guildMissionMstId);
  return !known || known->objectId != reward->objectId || known->num != reward->num;
}

void MissionApi::StoreGuildMissions(const GetGuildMissionDataRes& answer) {
  StoreAnswer(answer.guildMissionDataRecordList, tablesOf<GuildMissionDataRecord>);
  if (HasChanged(answer.guildMissionRewardMstRecord))
    StoreAnswer(answer.guildMissionMstRecordList, tablesOf<GuildMissionMstRecord>);
}

void MissionApi::ForgetWhatRewardsChange(const GetMissionRewardRes& answer) {
  if (answer.success)
    StoreAnswer(CommonRes(),
                tablesOf<Data::Item::ItemDataRecord, Data::Card::CardDataRecord, Data::Storage::CardStorageDataRecord,
                         Data::Character::CharacterDataRecord, Data::Collection::CollectionDataRecord,
                         Data::BattleCharacterMultiple::BattleCharacterMultipleDataRecord, Data::Deck::DeckDataRecord>);
}

}  // namespace Varek::Net::Http::Mission
