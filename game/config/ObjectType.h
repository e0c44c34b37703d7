#pragma once

namespace Varek::Config {

// What a reward grants. It comes with the id of that thing's master row, which gold and crystals lack, and a count. The
// name and the pictures of each kind stand in model/common/RewardKind.cpp.
enum class ObjectType {
  Item = 1,
  Card = 2,
  Money = 5,
  RoomItem = 6,
  Pickup = 8,
  RareItem = 11,
  RareCard = 12,
  CurrentCoin = 13,
  FreeCoin = 14,
  RareRoomItem = 16,
  Character = 19,
  RewardSet = 20,
  BattleCharacterMultiple = 21,
  EquipmentSetFrame = 22,
  ChatStamp = 23,
  typeUserTitle = 101,
  typeGuildTitle = 102,
  CompensationFreeCoin = 114,
  GuildItem = 201,
  GuildShipPt = 202,
  GuildShipParts = 203,
  GuildShipPartsSeries = 204
};

}  // namespace Varek::Config

namespace Varek {
using Config::ObjectType;
}  // namespace Varek
