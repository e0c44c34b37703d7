/*
 * Resolves a type number and id by sorting the type into a group and asking the master repository
 * that belongs to it. Names are left to the row that RewardKind::Of picks, while descriptions,
 * card types and item types are worked out here. Where a description or a type has no master, the
 * answer is an empty text or None.
 */
#include "game/model/common/ObjectModel.h"

#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/common/RewardKind.h"
#include "game/model/item/ItemMstModel.h"
#include "game/model/quest_out_battle/reward/QuestBaseRewardModel.h"

namespace Varek::Model::Common {

// Both kinds pass the first test, and the second takes the units out again, but only while the
// content is available. A BattleCharacterMultiple therefore satisfies exactly one of the two
// methods at a time, and a Character satisfies this one either way.
bool ObjectModel::IsCharacterObject(int type) {
  return Is(type, ObjectType::Character, ObjectType::BattleCharacterMultiple) && !IsBattleCharacterMultiple(type);
}

bool ObjectModel::IsBattleCharacterMultiple(int type) {
  return Is(type, ObjectType::BattleCharacterMultiple) &&
         ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::NewCharacterVisualChange);
}

std::string ObjectModel::GetObjectName(int objectType, int objectId) {
  return RewardKind::Of(objectType).name(objectId);
}

std::string ObjectModel::GetObjectDescription(int objectType, int objectId) {
  if (IsCardObject(objectType)) return CardMstModelRepository::GetByCardMstId(objectId).OrBlank().description;
  if (!IsItemObject(objectType)) return GetNoIdObjectDescription(static_cast<ObjectType>(objectType));
  const ItemMstModel item = ItemMstModelRepository::GetByItemMstId(objectId);
  return item ? item.Description() : "";
}

std::string ObjectModel::GetNoIdObjectName(ObjectType objectType) {
  const int type = static_cast<int>(objectType);
  // The id can be 0 because the names of gold and crystals are fixed words that ignore it.
  return IsGold(type) || IsStone(type) ? GetObjectName(type, 0) : "";
}

std::string ObjectModel::GetNoIdObjectDescription(ObjectType objectType) {
  constexpr TextKey gold{21587}, stone{21588};
  const int type = static_cast<int>(objectType);
  return IsGold(type) ? gold() : IsStone(type) ? stone() : "";
}

CardType ObjectModel::GetCardType(int objectType, int objectId) {
  // For other objects an empty model takes the same path to None, without a lookup.
  const auto card = IsCardObject(objectType) ? CardMstModelRepository::GetByCardMstId(objectId) : CardMstModel();
  return card ? card.CardType() : CardType::None;
}

ItemType ObjectModel::GetItemType(int objectType, int objectId) {
  const auto item = IsItemObject(objectType) ? ItemMstModelRepository::GetByItemMstId(objectId) : ItemMstModel();
  return item ? item.Type() : ItemType::None;
}

Ptr<QuestOutBattle::QuestBaseRewardModel> ObjectModel::GetQuestBaseRewardModel(int objectType, int objectId) {
  return MakePtr<QuestOutBattle::QuestBaseRewardModel>(objectType, objectId);
}

// For "itemMstId" and 7 this gives the localized sentence followed by " itemMstId: 7".
std::string ObjectModel::GetErrorMessage(std::string_view mst, int id) {
  return fmt::format("{} {}: {}", LocalizationManager::LocalizeScript("Mstに存在しない可能性があります"), mst, id);
}

}  // namespace Varek::Model::Common
