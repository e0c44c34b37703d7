#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::GuildBoxGacha {

struct GuildGachaConfigValue2 : StoredValueBase {
  bool isFirstTransition = true;  // the opening movie has not been shown on this device

  static GuildGachaConfigValue2 GetGuildGachaConfigValue() { return GetValue<GuildGachaConfigValue2>(); }
  static void SetGuildGachaConfigValue(const GuildGachaConfigValue2& value) { SetValue(value); }

  RECORD(GuildGachaConfigValue2, isFirstTransition)
};

}  // namespace Varek::Data::GuildBoxGacha

namespace Varek {
using Data::GuildBoxGacha::GuildGachaConfigValue2;
}  // namespace Varek
