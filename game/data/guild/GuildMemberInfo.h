#pragma once
#include "game/data/guild/GuildDataRecord.h"
#include "game/data/user/UserDataRecord.h"

namespace Varek::Model::Guild {

// A member as answers list them.
struct GuildMemberInfo {
  Data::User::UserDataRecord userData;
  GuildUserDataRecord guildUserData;
  std::optional<GuildUserConfigDataRecord> guildUserConfigData;
  int totalPower{};  // -1 has no place of its own in the ranking
  int maxHp{};

  RECORD(GuildMemberInfo, userData, guildUserData, guildUserConfigData, totalPower, maxHp)
};

}  // namespace Varek::Model::Guild

namespace Varek {
using Model::Guild::GuildMemberInfo;
}  // namespace Varek
