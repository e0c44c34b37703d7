#pragma once
#include "engine/data/DateTime.h"
#include "game/Varek.h"

namespace Varek::Util {

// Preferences that are used by their keys.
struct PlayerPrefUtil {
  // The filter switches of the medal exchange's list, each 0 or 1.
  static constexpr const char* RefineWeaponKey = "Refine_Weapon";
  static constexpr const char* RefineProtectorKey = "Refine_Protector";
  static constexpr const char* RefineMergeMaterialKey = "Refine_Merge_Material";
  static constexpr const char* RefineEvolutionMaterialKey = "Refine_Evolution_Material";
  static constexpr const char* RefineArtKey = "Refine_Art";
  static constexpr const char* RefineOtherItemKey = "Refine_Other_Item";
  static void ResetMedalRefine();

  // The earliest date-time when none was set.
  static DateTime GetLifeTimeDate();
  static void SetLifeTimeDate(DateTime date);
};

}  // namespace Varek::Util
