/*
 * Fills a fixed row of tiles from a list of jobs and looks each job up in the player's collection
 * to decide whether its tile is live or grey.
 */
#include "game/view/job/CharacterListParts.h"

namespace Varek::View::Job {

void CharacterListParts::SetCharacterPartsView(const CharacterModels& jobs,
                                               const std::vector<CollectionDataModel>& collection) {
  for (size_t i = 0; i < characterPartsPrefabList.size(); i++) {
    JobParts& tile = *characterPartsPrefabList[i];
    tile.GetObject().SetActive(i < jobs.size());
    // With five tiles and three jobs, the last two tiles are hidden and skipped here, before
    // jobs[i] would read past the end.
    if (i >= jobs.size()) continue;
    const bool isCollected = std::ranges::any_of(collection, [&](const CollectionDataModel& entry) {
      return entry.ObjectType() == CollectionObjectType::Character && entry.ObjectId() == jobs[i]->CharacterMstId();
    });
    if (isCollected) {
      tile.SetInteractable(true);  // rows are used again
      tile.Initialize(jobs[i], false);
    } else {
      tile.InitializeForCollectionDisable();
      tile.SetImage(jobs[i]);
    }
    tile.SetColor(isCollected);
  }
}

}  // namespace Varek::View::Job
