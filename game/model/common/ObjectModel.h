#pragma once
#include "engine/core/Ptr.h"
#include "game/config/ObjectType.h"
#include "game/model/card/CardTypes.h"
#include "game/model/item/ItemTypes.h"

namespace Varek::Model::QuestOutBattle {
class QuestBaseRewardModel;
}

namespace Varek::Model::Common {

// Rewards, prices and presents name a thing by a type and an id, as plain numbers. This says what such a pair means.
struct ObjectModel {
  using ObjectType = Config::ObjectType;

  static bool IsStone(int type) {
    return Is(type, ObjectType::CurrentCoin, ObjectType::FreeCoin, ObjectType::CompensationFreeCoin);
  }
  static bool IsGold(int type) { return Is(type, ObjectType::Money); }
  static bool IsCardObject(int type) { return Is(type, ObjectType::Card, ObjectType::RareCard); }
  static bool IsItemObject(int type) { return Is(type, ObjectType::Item, ObjectType::RareItem); }
  static bool IsGuildItemObject(int type) { return Is(type, ObjectType::GuildItem); }
  // While "NewCharacterVisualChange" is off, a unit of several characters counts as a job.
  static bool IsCharacterObject(int type);
  static bool IsBattleCharacterMultiple(int type);
  static bool IsUserTitleObject(int type) { return Is(type, ObjectType::typeUserTitle); }
  static bool IsGuildTitleObject(int type) { return Is(type, ObjectType::typeGuildTitle); }
  static bool IsRewardSetObject(int type) { return Is(type, ObjectType::RewardSet); }
  static bool IsEquipmentSetFrameObject(int type) { return Is(type, ObjectType::EquipmentSetFrame); }
  static bool IsChatStamp(int type) { return Is(type, ObjectType::ChatStamp); }
  static bool IsGuildShipPt(int type) { return Is(type, ObjectType::GuildShipPt); }
  static bool IsGuildShipParts(int type) { return Is(type, ObjectType::GuildShipParts); }
  static bool IsGuildShipPartsSeries(int type) { return Is(type, ObjectType::GuildShipPartsSeries); }

  // What has no name of its own is called by its kind. An id without a master gives a text that says so.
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
