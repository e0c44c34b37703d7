#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

// The last searches by conditions; they outlast a login. A slot is its number from 1, and country -1 is any.

namespace Varek::Data::Guild {

// For a guild.
struct GuildConditionsSearchRecord : ExcludeDeleteLocalUserRecord {
  int gvgTimeType{}, styleType{}, gvgJoinType{}, actionType{}, guildRankType{}, acceptType{}, minMemberNum{},
      maxMemberNum{};
  std::optional<std::string> guildLanguageUserCode;
  int guildCountryCode = -1;

  RECORD(GuildConditionsSearchRecord, gvgTimeType, styleType, gvgJoinType, actionType, guildRankType, acceptType,
         minMemberNum, maxMemberNum, guildLanguageUserCode, guildCountryCode)
};

// For players to invite.
struct GuildConditionsUserSearchRecord : ExcludeDeleteLocalUserRecord {
  int gvgJoinType{}, actionType{}, gvgTimeType{}, totalPowerType{}, affiliatedType{};
  int countryCode = -1;
  std::optional<std::string> languageUserCode;

  RECORD(GuildConditionsUserSearchRecord, gvgJoinType, actionType, gvgTimeType, totalPowerType, affiliatedType,
         countryCode, languageUserCode)
};

}  // namespace Varek::Data::Guild

namespace Varek {
using namespace Data::Guild;
}
