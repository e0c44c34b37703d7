#pragma once
#include <map>

#include "game/global/language/TextKey.h"

// What the two screens have in common on which a weapon is customised: one raises its stats, the other draws its skills
// anew.
namespace Varek::Config::CardCustomize {

// A skill of a weapon, by its master's category.
enum class SkillCustomType { Front = 1, Auto = 3, Quest = 4 };

// How a skill is paid that a draw leaves alone.
enum class KeepItemType { None, Ticket, Crystal };

enum class ParameterCategory { Attack, Defence, MagicAttack, MagicDefence };

struct CardCustomizeDefine {
  static constexpr int RessetButtonResetNum = 0;
  static constexpr const char* ObjectNoneTitleText = "";
  static constexpr const char* ObjectNoneText = "-";
  static constexpr const char* ObjectNumFormat = "x{0}";
  static constexpr const char* AllSelectedNumFormat = "{0}/{1}";

  static constexpr int TicketPrice = 1;       // of a kept skill
  static constexpr int CustomTicketId = 811;  // the item of that ticket
  static constexpr int keepSkillmaxNum = 3;   // with so many kept, there is nothing to draw

  static constexpr const char* CardDetailPopupName = "SkillCustomizePopup";
  static constexpr const char* SkillCustomizeConfirmPopupName = "SkillCustomizeConfirmPopup";
  static constexpr const char* KeepSkillSelectionPopupName = "KeepSkillSelectionPopup";
  static constexpr const char* CustomizeMaterialErrorPopupName = "CustomizeMaterialErrorPopUp";
  static constexpr const char* KeepSkillSelectionErrorPopupName = "KeepSkillSelectionErrorPopup";

  static constexpr TextKey ItemUpParameterFormat{22903}, HaveNotMaterialText{22904},
      AlreadyMaxParamterWeaponText{22905}, PleaseAddMaterialText{22907}, CategoryResetButtonText{52519},
      NotEnoughMaterialText{22909}, AlreadyCountStopParameterText{22910},  // follows the name of the stat
      ErrorEvolutionStr{22911}, ErrorMaterialStr{22912}, ErrorSkillCustomMaterialStr{22896};

  // The names of the stats.
  static TextKey WeaponParameterCategory(ParameterCategory category) {
    constexpr TextKey names[] = {{19834}, {19837}, {19840}, {19802}};
    return names[static_cast<int>(category)];
  }
};

// A stat of the weapon, as it is and as the chosen materials make it.
struct CategoryData {
  ParameterCategory parameterCategory{};
  int cardMstId{};
  int basePlusParameterValue{};  // what earlier materials have added
  int maxParameterValue{};       // the most that materials may add
  int upParameterValue{};        // what all materials add, the chosen ones too
  int currentParameterValue{}, afterParameterValue{};
  int currentCategorySelectValue{};  // how many materials are chosen

  bool IsCountStop() const { return basePlusParameterValue >= maxParameterValue; }
  bool IsParameterUp() const { return currentParameterValue < afterParameterValue; }
};

using CategoryDataDic = std::map<ParameterCategory, CategoryData>;

struct SelectedItem {
  int itemMstId{}, num{};
  ParameterCategory parameterCategory{};
};

}  // namespace Varek::Config::CardCustomize

namespace Varek {
using Config::CardCustomize::CardCustomizeDefine;
using Config::CardCustomize::KeepItemType;
using Config::CardCustomize::ParameterCategory;
using Config::CardCustomize::SkillCustomType;
}  // namespace Varek
