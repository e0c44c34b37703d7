#include "game/model/common/ObjectModel.h"

#include "engine/core/Log.h"
#include "game/data/mst/GuildMstRecords.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/character/CharacterMstModel.h"
#include "game/model/item/ItemMstModel.h"
#include "game/model/quest_out_battle/reward/QuestBaseRewardModel.h"

namespace Varek::Model::Common {

using namespace Data::Mst;

namespace {

constexpr TextKey goldName{20800}, goldDescription{21587}, stoneName{20975}, stoneDescription{21588};

template <class Record>
Mst::MstModel<Record> Find(int Record::* key, int id) {
  return Mst::MstRepository<Mst::MstModel<Record>>::GetBy(key, id);
}

template <class Record>
std::string NameIn(int Record::* key, std::string_view keyName, int id) {
  const auto master = Find(key, id);
  return master ? master->name : ObjectModel::GetErrorMessage(keyName, id);
}

std::string JobName(int id) { return NameIn(&CharacterMstRecord::characterMstId, "characterMstId", id); }

std::string UnitName(int id) {
  const auto unit = Find(&BattleCharacterMultipleMstRecord::battleCharacterMultipleMstId, id);
  return unit ? JobName(unit->characterMstId) : ObjectModel::GetErrorMessage("battleCharacterMultipleMstId", id);
}

std::string CurrencyText(ObjectModel::ObjectType type, TextKey gold, TextKey stone) {
  const int code = static_cast<int>(type);
  if (ObjectModel::IsGold(code)) return gold();
  if (ObjectModel::IsStone(code)) return stone();
  const std::string_view name = NameOf(type);
  Log::Warning("不明のオブジェクトタイプ : {}", name.empty() ? std::to_string(code) : std::string(name));
  return "";
}

}  // namespace

bool ObjectModel::IsCharacterObject(int type) {
  return Is(type, ObjectType::typeCharacter, ObjectType::typeBattleCharacterMultiple) &&
         !IsBattleCharacterMultiple(type);
}

bool ObjectModel::IsBattleCharacterMultiple(int type) {
  return Is(type, ObjectType::typeBattleCharacterMultiple) &&
         ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::NewCharacterVisualChange);
}

std::string ObjectModel::GetObjectName(int objectType, int objectId) {
  if (IsCardObject(objectType)) return NameIn(&CardMstRecord::cardMstId, "cardMstId", objectId);
  if (IsCharacterObject(objectType)) return JobName(objectId);
  if (IsBattleCharacterMultiple(objectType)) return UnitName(objectId);
  if (IsItemObject(objectType)) return NameIn(&ItemMstRecord::itemMstId, "itemMstId", objectId);
  if (IsGuildShipParts(objectType))
    return NameIn(&GuildShipPartsMstRecord::guildShipPartsMstId, "guildShipPartsMstId", objectId);
  if (IsGuildShipPartsSeries(objectType))
    return NameIn(&GuildShipSeriesMstRecord::guildShipSeriesMstId, "guildShipSeriesMstId", objectId);
  return GetNoIdObjectName(static_cast<ObjectType>(objectType));
}

std::string ObjectModel::GetObjectDescription(int objectType, int objectId) {
  if (IsCardObject(objectType)) return CardMstModelRepository::GetByCardMstId(objectId).OrBlank().description;
  if (!IsItemObject(objectType)) return GetNoIdObjectDescription(static_cast<ObjectType>(objectType));
  const ItemMstModel item = ItemMstModelRepository::GetByItemMstId(objectId);
  return item ? item.Description() : "";
}

std::string ObjectModel::GetNoIdObjectName(ObjectType objectType) {
  return CurrencyText(objectType, goldName, stoneName);
}

std::string ObjectModel::GetNoIdObjectDescription(ObjectType objectType) {
  return CurrencyText(objectType, goldDescription, stoneDescription);
}

CardType ObjectModel::GetCardType(int objectType, int objectId) {
  const auto card = IsCardObject(objectType) ? CardMstModelRepository::GetByCardMstId(objectId) : CardMstModel();
  return card ? card.CardType() : CardType::None;
}

ItemType ObjectModel::GetItemType(int objectType, int objectId) {
  const auto item = IsItemObject(objectType) ? ItemMstModelRepository::GetByItemMstId(objectId) : ItemMstModel();
  return item ? item.Type() : ItemType::None;
}

Ptr<QuestOutBattle::QuestBaseRewardModel> ObjectModel::GetQuestBaseRewardModel(int objectType, int objectId) {
  return QuestBaseRewardModel::Create(objectType, objectId);
}

std::string ObjectModel::GetErrorMessage(std::string_view mst, int id) {
  return fmt::format("{} {}: {}", LocalizationManager::LocalizeScript("Mstに存在しない可能性があります"), mst, id);
}

}  // namespace Varek::Model::Common
