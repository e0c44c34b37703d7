#pragma once
#include "engine/effects/Effect.h"
#include "game/model/art/ArtMstModel.h"
#include "game/view/common/battle/BattleSkillCardButtonViewBase.h"

// What all battles show of a card that is used, and of an art that acts on the hand.
namespace Varek::View::Common::Battle {

int SkillNameFrameOf(int rarity);            // among the frames around a skill's name
int CheckUseCardEffectNumber(int realRare);  // the trigger of the effect on a card that is used
void PlayUseEffect(const Ref<Engine::Effect>& original, const BattleSkillCardButtonViewBase& card);

std::string ShortDescription(const std::string& description);  // an art's, for one line

// Other kinds of lasting effects don't concern single cards.
void ArtAffectToCard(BattleSkillCardButtonViewBase& card, const Model::Art::ArtMstModel& art, bool onOff);

}  // namespace Varek::View::Common::Battle
