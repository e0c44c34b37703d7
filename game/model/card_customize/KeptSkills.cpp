/*
 * Keeps the chosen skills and their payments in three lists and counts prices anew from the
 * payments, so that no separate total has to be kept in step.
 */
#include "game/model/card_customize/KeptSkills.h"

#include <algorithm>

namespace Varek::Model::CardCustomize {

static void RemoveFirst(auto& list, const auto& value) {
  if (const auto found = std::ranges::find(list, value); found != list.end()) list.erase(found);
}

bool KeptSkills::Keeps(SkillCustomType place) const { return std::ranges::count(skillCustomTypeList, place) > 0; }

int KeptSkills::AfterTicketPrice() const {
  return CardCustomizeDefine::TicketPrice *
         static_cast<int>(std::ranges::count(skillKeepTypeList, KeepItemType::Ticket));
}

int KeptSkills::AfterCrystalPrice() const {
  return keepCustomSkillPrice * static_cast<int>(std::ranges::count(skillKeepTypeList, KeepItemType::Crystal));
}

void KeptSkills::Toggle(SkillCustomType place, int skillMstId) {
  if (!CanToggle(place)) return;
  if (Keeps(place)) {
    RemoveFirst(keepSkillIdList, skillMstId);
    RemoveFirst(skillCustomTypeList, place);
    // Payments aren't tied to skills: after one ticket and one payment in crystals, dropping the
    // first skill returns the crystals and leaves the ticket.
    const bool hasCrystals = std::ranges::count(skillKeepTypeList, KeepItemType::Crystal) > 0;
    return RemoveFirst(skillKeepTypeList, hasCrystals ? KeepItemType::Crystal : KeepItemType::Ticket);
  }
  // AfterTicketNum counts the payments made so far, so crystals are used only once the tickets
  // have run out.
  skillKeepTypeList.push_back(AfterTicketNum() > 0 ? KeepItemType::Ticket : KeepItemType::Crystal);
  keepSkillIdList.push_back(skillMstId);
  skillCustomTypeList.push_back(place);
}

}  // namespace Varek::Model::CardCustomize
