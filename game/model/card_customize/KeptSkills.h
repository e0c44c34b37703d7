#pragma once
#include "game/config/card_customize/CardCustomizeDefine.h"

namespace Varek::Model::CardCustomize {

// The skills of a weapon that a draw is to leave alone, and what that costs: a ticket each, or crystals when no ticket
// is left. It is a value, as ParameterAllotment is.
struct KeptSkills {
  int ticketNum{}, crystalNum{};  // that the player has
  int keepCustomSkillPrice{};     // crystals for each skill

  std::vector<int> keepSkillIdList;
  std::vector<SkillCustomType> skillCustomTypeList;  // the places of the same skills
  std::vector<KeepItemType> skillKeepTypeList;       // what has been paid, in that order

  bool Keeps(SkillCustomType place) const;
  int AfterTicketPrice() const;
  int AfterCrystalPrice() const;
  int AfterTicketNum() const { return ticketNum - AfterTicketPrice(); }
  int AfterCrystalNum() const { return crystalNum - AfterCrystalPrice(); }

  bool CanKeepAnother() const { return AfterTicketNum() > 0 || AfterCrystalNum() >= keepCustomSkillPrice; }
  bool CanToggle(SkillCustomType place) const { return Keeps(place) || CanKeepAnother(); }
  // Keeps it, or no longer: crystals come back before tickets do, whatever this skill was paid with. Changes nothing
  // when it can't.
  void Toggle(SkillCustomType place, int skillMstId);
};

}  // namespace Varek::Model::CardCustomize

namespace Varek {
using Model::CardCustomize::KeptSkills;
}
