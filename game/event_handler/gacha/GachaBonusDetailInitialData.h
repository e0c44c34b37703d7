#pragma once
#include "engine/core/Callback.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/item/ItemDataModel.h"

namespace Varek::Model::Gacha {
class GachaMstContainer;
class GachaSeriesModel;
}  // namespace Varek::Model::Gacha

namespace Varek::Controller::Gacha {

// What the list of a series' bonuses is opened with, over the gacha.
struct GachaBonusDetailInitialData {
  Ptr<Model::Gacha::GachaSeriesModel> gachaSeriesModel;
  Ptr<const Model::Gacha::GachaMstContainer> gachaMstContainer;
  CharacterModels characterModelList;
  std::vector<ItemDataModel> itemDataModelList;
  Callback<> initializeCallback;  // the list covers the gacha; comes twice, before it moves in and after
  Callback<> returnCallback;      // the gacha is back
};

}  // namespace Varek::Controller::Gacha

namespace Varek {
using Controller::Gacha::GachaBonusDetailInitialData;
}  // namespace Varek
