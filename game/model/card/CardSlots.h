#pragma once
#include "game/model/art/ArtMstModel.h"
#include "game/model/card/CardSideMstModels.h"
#include "game/model/skill/LimitBreakSkillMstModel.h"
#include "game/model/skill/SkillMstModel.h"

namespace Varek::Model::Card {

// The masters that belong to a card beside its own. Any of them may be none.
struct CardSlots {
  Skill::SkillMstModel frontSkillMstModel, autoSkillMstModel, questSkillMstModel;
  Art::ArtMstModel gvgArtMstModel, questArtMstModel;
  Skill::ProtectorSkillMstModel protectorSkillMstModel;
  Skill::LimitBreakSkillMstModel limitBreakSkillMstModel;
  CardEvolutionMstModel cardEvolutionMstModel;  // the step to its next form
  CardSkillCustomMstModel cardSkillCustomMstModel;
  std::optional<std::vector<Skill::LimitBreakNightmareEffectMstModel>> limitBreakNightmareEffectMstModelList;
};

}  // namespace Varek::Model::Card
