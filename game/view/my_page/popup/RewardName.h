#pragma once
#include "game/config/ObjectType.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/item/ItemMstModel.h"

namespace Varek::View::MyPage {

// Empty for any other reward, and for one that the masters don't have.
inline std::string NameOfItemOrCard(ObjectType type, int objectId) {
  switch (type) {
    case ObjectType::Item:
    case ObjectType::RareItem: return ItemMstModelRepository::GetByItemMstId(objectId).OrBlank().name;
    case ObjectType::Card:
    case ObjectType::RareCard: return CardMstModelRepository::GetByCardMstId(objectId).OrBlank().name;
    default: return "";
  }
}

// "Potion x 3". Empty for what has no name.
std::string RewardWithCount(ObjectType type, int objectId, int num);

}  // namespace Varek::View::MyPage
