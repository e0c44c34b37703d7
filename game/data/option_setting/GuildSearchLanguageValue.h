#pragma once
#include "common/data/StoredValueBase.h"
#include "game/data/user/LanguageUserCode.h"

namespace Varek::Data::OptionSetting {

// The languages by which the search for guilds filters.
struct GuildSearchLanguageValue : StoredValueBase {
  std::map<LanguageUserCode, bool> GuildSearchLanguageDict;
  RECORD(GuildSearchLanguageValue, GuildSearchLanguageDict)
};

}  // namespace Varek::Data::OptionSetting

namespace Varek {
using Data::OptionSetting::GuildSearchLanguageValue;
}  // namespace Varek
