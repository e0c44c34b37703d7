#pragma once
#include "engine/ui/Text.h"
#include "game/model/battle_character_multiple/BattleCharacterMultipleModel.h"
#include "game/model/character/CharacterListExtensionModel.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/collection/CollectionDataModel.h"

// These filter and sort a screen's list by the settings of its page. Each operation gives a new list. Ties are in the
// rising order of their masters, whatever the direction is.
namespace Varek::ControllerExtension::Character {

class JobListExtension : public Component {
 public:
  using Settings = CharacterListExtensionModel;
  using Collection = std::vector<CollectionDataModel>;

  template <class Entry>
  void SetNoDataText(const std::vector<Entry>& shown, const std::optional<std::string>& noDataMessage = {}) {
    if (!noDataText) return;
    noDataText->GetObject().SetActive(shown.empty());
    if (noDataMessage) noDataText->SetText(*noDataMessage);
  }

  Ref<Text> noDataText;  // the screen's, when it has one
};

class CharacterListControllerExtension : public JobListExtension {
 public:
  static CharacterModels RefineCharacterList(CharacterModels jobs, const Settings& settings);
  static CharacterModels RefineCharacterListMultipleJob(CharacterModels jobs, const Settings& settings);
  static CharacterModels RefineCharacterListMyPageCharacter(CharacterModels jobs, const Settings& settings);
  static CharacterModels SortCharacterList(CharacterModels jobs, const Settings& settings);
  // By the time at which they were collected; the others follow as they stand.
  static CharacterModels SortCharacterListForCollectionAvailableTime(const CharacterModels& jobs,
                                                                     const Collection& collection,
                                                                     const Settings& settings);
};

// The same for the characters as whom jobs may appear. An entry whose job is missing is left out.
class BattleCharacterMultipleListControllerExtension : public JobListExtension {
 public:
  using Entries = BattleCharacterMultipleModelRepository::Models;
  using JobsByMstId = std::map<int, Ptr<CharacterModel>>;

  static Entries RefineBattleCharacterMultipleList(Entries entries, const JobsByMstId& jobs, const Settings& settings);
  static Entries SortBattleCharacterMultipleList(Entries entries, const JobsByMstId& jobs, const Settings& settings);
  static Entries SortBattleCharacterMultipleListForCollectionAvailableTime(const Entries& entries,
                                                                           const Collection& collection,
                                                                           const Settings& settings);
};

}  // namespace Varek::ControllerExtension::Character

namespace Varek {
using ControllerExtension::Character::BattleCharacterMultipleListControllerExtension;
using ControllerExtension::Character::CharacterListControllerExtension;
}  // namespace Varek
