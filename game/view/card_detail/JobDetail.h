#pragma once
#include "game/model/battle_character_multiple/BattleCharacterMultipleModel.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/job/JobAwakeningAbilityMstModel.h"

namespace Varek::View::CardDetail {

// All that the two pages of a job's details show.
struct JobDetail {
  Ptr<CharacterModel> characterModel;
  Ptr<CharacterModel> avatarCharacterModel;  // whose looks the figure has
  Ptr<CharacterModel> storyCharacterModel;   // whose level says how much of the story is open
  // Only for a job that is another one's outfit, or a hero as whom others appear.
  Ptr<BattleCharacterMultipleModel> battleCharacterMultipleModel;
  CharacterModel::Abilities abilities;
  std::vector<JobAwakeningAbilityMstModel> awakeningAbilities;
  std::vector<Model::Mst::CharacterStoryMstModel> stories;
  bool gvgSpecialEffectIsValid{};

  bool LooksLikeAnother() const { return characterModel->CharacterMstId() != avatarCharacterModel->CharacterMstId(); }
};

// Whether outfits are jobs of their own. Otherwise a job has costumes, which a button goes through.
bool HasNewVisualChange();

}  // namespace Varek::View::CardDetail
