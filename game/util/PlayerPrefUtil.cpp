#include "game/util/PlayerPrefUtil.h"

#include "engine/data/Text.h"
#include "engine/device/Preferences.h"

namespace Varek::Util {

static constexpr const char* LifeTimeDateKey = "Life_Time_Date_Time_Key";

void PlayerPrefUtil::ResetMedalRefine() {
  for (const char* key : {RefineWeaponKey, RefineProtectorKey, RefineMergeMaterialKey, RefineEvolutionMaterialKey,
                          RefineArtKey, RefineOtherItemKey})
    Preferences::SetInt(key, 0);
}

DateTime PlayerPrefUtil::GetLifeTimeDate() {
  const auto binary = ParseInt64(Preferences::GetText(LifeTimeDateKey));
  return binary ? DateTime::FromBinary(*binary) : DateTime::MinValue();
}

void PlayerPrefUtil::SetLifeTimeDate(DateTime date) {
  Preferences::SetText(LifeTimeDateKey, std::to_string(date.ToBinary()));
}

}  // namespace Varek::Util
