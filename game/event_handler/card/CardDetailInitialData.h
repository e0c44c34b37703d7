#pragma once
#include "engine/core/Callback.h"
#include "game/model/collection/CollectionDataModel.h"

namespace Varek::Controller::Deck {
class EquipmentEditWork;
}

namespace Varek::Controller::Card {

// What the screen "CardDetail" is opened with.
struct CardDetailInitialData {
  int cardMstId{};   // alone, it shows a preview
  int cardDataId{};  // 0: none that the player has at hand
  int cardStorageDataId{};
  // From the collection, whose entries then decide how much of a story is told; pages go by master.
  std::optional<std::vector<CollectionDataModel>> collectionDataItr;
  bool isAdditive = true;  // the opener waits below
  // With the id of the owned or the stored card.
  Callback<int, bool> onProtectChanged;
  bool isShowProtectIcon = true;
  bool isLimitStory = false;                               // only what a new card would tell
  std::vector<Ptr<Model::Card::CardModel>> cardModelList;  // to page through; empty entries are passed over
  Callback<> onBackTransition;
  bool isStorage = false;
  bool isCardMstOnly = false;  // pages go by master
  Callback<> onForwardTransition;
  Ptr<Deck::EquipmentEditWork> work;  // the unsaved deck, when one is being edited
};

}  // namespace Varek::Controller::Card

namespace Varek {
using Controller::Card::CardDetailInitialData;
}
