/*
 * Takes a list of jobs with settings and returns a list by value, through four entry points that
 * share one helper. The helper marks the work as pending and returns the jobs in their given
 * order, whatever the settings say.
 */
#pragma once
#include "engine/core/Component.h"
#include "engine/core/Log.h"
#include "game/model/character/CharacterListExtensionModel.h"
#include "game/model/character/CharacterModel.h"

namespace Varek::ControllerExtension::Character {

// Filters and sorts a list of jobs.
class CharacterListControllerExtension : public Component {
 public:
  using Settings = CharacterListExtensionModel;

  CharacterModels RefineCharacterList(const CharacterModels& jobs, const Settings&) const { return Unchanged(jobs); }
  CharacterModels RefineCharacterListMultipleJob(const CharacterModels& jobs, const Settings&) const { return Unchanged(jobs); }
  CharacterModels RefineCharacterListMyPageCharacter(const CharacterModels& jobs, const Settings&) const { return Unchanged(jobs); }
  CharacterModels SortCharacterList(const CharacterModels& jobs, const Settings&) const { return Unchanged(jobs); }

 private:
  // Takes no settings and is static, since its result depends on the list alone.
  static CharacterModels Unchanged(const CharacterModels& jobs) {
    PENDING("filters and sorts jobs");
    return jobs;
  }
};

}  // namespace Varek::ControllerExtension::Character

namespace Varek {
using ControllerExtension::Character::CharacterListControllerExtension;
}
