#pragma once
#include "game/model/battle_character_multiple/BattleCharacterMultipleModel.h"
#include "game/model/card/CardMstContainer.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/item/ItemDataModel.h"
#include "game/model/medal_trade/MedalTradeDataModel.h"
#include "game/model/medal_trade/MedalTradeModels.h"

namespace Varek::Controller::MedalTrade {

// What the screen "MedalTradeMain", the exchange of one medal, is opened with. MedalTradeTransitionControllerExtension
// fills it.
struct MedalTradeMainInitialData {
  // What the player holds.
  std::vector<MedalTradeDataModel> medalTradeDataModelList;
  ItemDataModel medalItemDataModel;  // none without such a medal
  std::vector<ItemDataModel> itemDataModelList;
  std::vector<Ptr<Model::Character::CharacterModel>> characterModelList;
  CardModels cardModelList, storageCardModelList;
  Model::BattleCharacterMultiple::BattleCharacterMultipleModelRepository::Models battleCharacterMultipleModelList;

  // The chosen series.
  MedalTradePickupMstModel medalTradePickupMstModel;  // that is shown now, or none
  std::vector<MedalTradeMstModel> selectedMedalTradeMstList;
  ItemMstModel medalItemMstModel;
  MedalTradeSeriesMstModel medalTradeSeriesMstModel;

  // The masters; those that the opener hasn't loaded are empty.
  std::vector<ItemMstModel> itemMstModelList;
  std::vector<MedalTradeSeriesMstModel> medalTradeSeriesMstList;
  std::vector<MedalTradePickupMstModel> medalTradePickupMstList;
  std::vector<MedalTradeMstModel> medalTradeMstList;
  Ptr<CardMstContainer> cardMstContainer;
  MedalTradeSeriesMstModel parentMedalTradeSeriesMstModel;  // by which the player came, or none
  bool isGoldRoyalUser{};
};

}  // namespace Varek::Controller::MedalTrade

namespace Varek {
using Controller::MedalTrade::MedalTradeMainInitialData;
}  // namespace Varek
