/*
 * Reads and writes a few preferences directly under their keys, as numbers or as text.
 */
#include "game/util/PlayerPrefUtil.h"

#include "engine/data/Text.h"
#include "engine/device/Preferences.h"
#include "game/model/medal_trade/MedalTradeModels.h"

namespace Varek::Util {

static constexpr const char* LifeTimeDateKey = "Life_Time_Date_Time_Key";

void PlayerPrefUtil::ResetMedalRefine() {
  // Each sorting type has a key of its own, and 0 is written to it even if it was never set.
  for (int type = 0; type < MedalTradeMstModel::GetMedalExchangeCardSortingTypeCount(); type++)
    Preferences::SetInt(MedalTradeMstModel::GetMatchKey(MedalExchangeCardSortingType(type)), 0);
}

DateTime PlayerPrefUtil::GetLifeTimeDate() {
  const auto binary = ParseInt64(Preferences::GetText(LifeTimeDateKey));
  // Text that doesn't parse as a number counts as no date.
  return binary ? DateTime::FromBinary(*binary) : DateTime::MinValue();
}

void PlayerPrefUtil::SetLifeTimeDate(DateTime date) {
  Preferences::SetText(LifeTimeDateKey, std::to_string(date.ToBinary()));
}

}  // namespace Varek::Util
