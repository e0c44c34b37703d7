#pragma once
#include "game/net/common/PlainCall.h"
#include "game/net/guild/GuildRecords.h"

namespace Varek::Net::Http::Guild {

struct GuildInvitationSearchSimplicityList {
  Data::User::UserDataRecord userData;
  std::optional<GuildUserConfigDataRecord> guildUserConfigData;
  int totalPower{}, gvgTimeType{};
  std::string language;

  RECORD(GuildInvitationSearchSimplicityList, userData, guildUserConfigData, totalPower, gvgTimeType, language)
};

struct GuildInvitationSearchSimplicityRes {
  std::vector<GuildInvitationSearchSimplicityList> invitationSearchSimplicityList;
  RECORD(GuildInvitationSearchSimplicityRes, invitationSearchSimplicityList)
};

struct GuildInvitationApi {
  static constexpr PlainCall<GuildInvitationSearchSimplicityRes> GuildInvitationSearchSimplicity{
      "/api/guild/guild_invitation_search_simplicity"};
};

}  // namespace Varek::Net::Http::Guild
