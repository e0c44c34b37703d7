#pragma once
#include "game/view/card/skill/SkillDetailParts.h"

namespace Varek::Model::Card {
class CardModel;
}

// What rows show of a card's skills. One that it hasn't got is empty, with 0 for its mstId.
namespace Varek::View::Card {

WeaponSkills WeaponSkillsOf(const Model::Card::CardModel& card);
SkillRowValues ProtectorSkillOf(const Model::Card::CardModel& card);
ArtSkills ArtSkillsOf(const Model::Card::CardModel& card);

}  // namespace Varek::View::Card
