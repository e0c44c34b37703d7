/*
 * Keeps the player's filter and the master data needed to apply it. PresentBoxController replaces
 * presentBoxRefineDic when a new choice is confirmed and calls GetRefinedList at each rebuild. The
 * getters for single categories ignore that choice and take out one kind from the list they are
 * given. Both ways end in Select, which returns a new list and leaves the one passed in as it was.
 */
#pragma once
#include "game/model/card/CardMstContainer.h"
#include "game/model/item/ItemMstModel.h"
#include "game/model/present_box/PresentBoxDataModel.h"
#include "game/model/present_box/PresentFilters.h"

namespace Varek::ControllerExtension::PresentBox {

// The filter of the present box, which is forgotten with the screen.
class PresentBoxControllerExtension {
  using List = const Presents&;
  using enum PresentBoxRefineType;

 public:
  // The presents of any category that is on, or all when none is. Deadlines don't count here.
  Presents GetRefinedList(List originalList) const;

  // One filter type serves every rarity here, because Select writes the rarity passed in over the
  // filter's own. The same holds for the next two.
  Presents GetWeaponList(List list, CardRarity rarity) const { return Select(list, weaponA, rarity); }
  Presents GetProtectorList(List list, CardRarity rarity) const { return Select(list, protectorA, rarity); }
  Presents GetNightmareList(List list, CardRarity rarity) const { return Select(list, nightmareA, rarity); }
  // From here on no rarity is passed, so Select clears the filter's rarity and the type decides.
  Presents GetWeaponMaterialList(List list) const { return Select(list, weaponMaterial); }
  Presents GetProtectorMaterialList(List list) const { return Select(list, protectorMaterial); }
  Presents GetArtMaterialList(List list) const { return Select(list, artMaterial); }
  Presents GetFrontSkillMaterialList(List list) const { return Select(list, frontSkillMaterial); }
  Presents GetAutoSkillMaterialList(List list) const { return Select(list, autoSkillMaterial); }
  Presents GetQuestSkillMaterialList(List list) const { return Select(list, questSkillMaterial); }
  Presents GetProtectorSkillMaterialList(List list) const { return Select(list, protectorSkillMaterial); }
  Presents GetLimitBreakMaterialList(List list) const { return Select(list, limitBreakMaterial); }
  Presents GetSellMaterialList(List list) const { return Select(list, sellMaterial); }
  Presents GetStoneList(List list) const { return Select(list, stone); }
  Presents GetGoldList(List list) const { return Select(list, gold); }
  Presents GetItemList(List list) const { return Select(list, item); }
  Presents GetCharacterList(List list) const { return Select(list, character); }
  Presents GetBattleCharacterMultipleList(List list) const { return Select(list, battleCharacterMultiple); }

  // Holds the category switches and the wanted deadline. GetRefinedList reads only the switches;
  // the controller applies the deadline afterwards, so a caller that needs both must do the same.
  PresentBoxRefineDic presentBoxRefineDic;

 private:
  Presents Select(List list, PresentBoxRefineType type, std::optional<CardRarity> rarity = {}) const;
  // The filters are alternatives: one match is enough, and an empty vector selects nothing.
  Presents Select(List list, const std::vector<PresentFilter>& filters) const;
  // The card that it is, or that a material looks like; none for all else.
  CardMstModel CardOf(const Model::PresentBox::PresentBoxDataModel& present) const;

  CardMstContainer masters;
  // Keyed by itemMstId, which is what the object id of an item present is looked up as.
  Model::Mst::MstSnapshot<ItemMstModel> itemMasters{&Data::Mst::ItemMstRecord::itemMstId};
};

}  // namespace Varek::ControllerExtension::PresentBox

namespace Varek {
using ControllerExtension::PresentBox::PresentBoxControllerExtension;
}  // namespace Varek
