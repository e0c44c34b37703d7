#pragma once
#include "game/model/collection/CollectionDataModel.h"
#include "game/view/deck/job/JobParts.h"

namespace Varek::View::Job {

// A row of the collection's jobs. Those that the player has never had are grey, and open nothing.
class CharacterListParts : public Component {
 public:
  void SetCharacterPartsView(const CharacterModels& jobs, const std::vector<CollectionDataModel>& collection);

 private:
  WIRED_LIST(JobParts, characterPartsPrefabList, 5);
};

}  // namespace Varek::View::Job
