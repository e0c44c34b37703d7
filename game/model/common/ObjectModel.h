#pragma once
#include "engine/core/Ptr.h"
#include "game/model/card/CardTypes.h"
#include "game/model/item/ItemTypes.h"

namespace Varek::Model::QuestOutBattle {
class QuestBaseRewardModel;
}

namespace Varek::Model::Common {

// Rewards, prices and presents name a thing by a type and an id, as plain numbers. This says what such a pair means.
struct ObjectModel {
  NESTED_ENUM(ObjectType, typeItem = 1, typeCard = 2, typeGold = 5, typeRareItem = 11, typeRareCard = 12,
              typePayStone = 13, typeFreeStone = 14, typeCharacter = 19, typeRewardSet = 20,
              typeBattleCharacterMultiple = 21, typeEquipmentSetFrame = 22, chatStamp = 23, typeUserTitle = 101,
              typeGuildTitle = 102, typeCompensationFreeStone = 114, guildItem = 201, guildShipPt = 202,
              guildShipParts = 203, guildShipPartsSeries = 204)

  static bool IsStone(int type) {
    return Is(type, ObjectType::typePayStone, ObjectType::typeFreeStone, ObjectType::typeCompensationFreeStone);
  }
  static bool IsGold(int type) { return Is(type, ObjectType::typeGold); }
  static bool IsCardObject(int type) { return Is(type, ObjectType::typeCard, ObjectType::typeRareCard); }
  static bool IsItemObject(int type) { return Is(type, ObjectType::typeItem, ObjectType::typeRareItem); }
  static bool IsGuildItemObject(int type) { return Is(type, ObjectType::guildItem); }
  // While "NewCharacterVisualChange" is off, a unit of several characters counts as a job.
  static bool IsCharacterObject(int type);
  static bool IsBattleCharacterMultiple(int type);
  static bool IsUserTitleObject(int type) { return Is(type, ObjectType::typeUserTitle); }
  static bool IsGuildTitleObject(int type) { return Is(type, ObjectType::typeGuildTitle); }
  static bool IsRewardSetObject(int type) { return Is(type, ObjectType::typeRewardSet); }
  static bool IsEquipmentSetFrameObject(int type) { return Is(type, ObjectType::typeEquipmentSetFrame); }
  static bool IsChatStamp(int type) { return Is(type, ObjectType::chatStamp); }
  static bool IsGuildShipPt(int type) { return Is(type, ObjectType::guildShipPt); }
  static bool IsGuildShipParts(int type) { return Is(type, ObjectType::guildShipParts); }
  static bool IsGuildShipPartsSeries(int type) { return Is(type, ObjectType::guildShipPartsSeries); }

  // An id without a master gives a text that says so. Titles, stamps, reward sets and the like have no name.
  static std::string GetObjectName(int objectType, int objectId);
  static std::string GetObjectDescription(int objectType, int objectId);  // empty without a master
  // Of gold and crystals.
  static std::string GetNoIdObjectName(ObjectType objectType);
  static std::string GetNoIdObjectDescription(ObjectType objectType);
  // None for any other object.
  static CardType GetCardType(int objectType, int objectId);
  static ItemType GetItemType(int objectType, int objectId);
  static Ptr<QuestOutBattle::QuestBaseRewardModel> GetQuestBaseRewardModel(int objectType, int objectId);
  static std::string GetErrorMessage(std::string_view mst, int id);

 private:
  static bool Is(int type, auto... kinds) { return ((type == static_cast<int>(kinds)) || ...); }
};

}  // namespace Varek::Model::Common

namespace Varek {
using Model::Common::ObjectModel;
}  // namespace Varek
