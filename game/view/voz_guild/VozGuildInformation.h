#pragma once
#include "game/event_handler/common/FlagChoice.h"
#include "game/view/guild/GuildInformation.h"
#include "game/view/guild/member/GuildMemberListParts.h"

// What is shown of a guild of the championship: no more than one of the other region can have.
namespace Varek::View::VozGuild {

class VozGuildBasicInformation : public Component {
 public:
  void Initialize(const GuildModel& guildModel, const FlagDictionary& flagDict);

 private:
  WIRED(Text, guildNameValueText);
  WIRED(Text, guildDescriptionValueText);
  WIRED(Image, countryFlag);
};

class VozGuildInformation : public GuildInformation {
 public:
  using GuildInformation::Initialize;
  void Initialize(const GuildTopModel& guildTopModel, const FlagDictionary& flagDict);

 private:
  WIRED(VozGuildBasicInformation, vozGuildBasicInformation);
  WIRED(Guild::GuildGuildMemberListButton, vozGuildMemberListButton);
};

class VozGuildMemberListParts : public GuildMemberListParts {
 private:
  Ref<GuildMemberList> AddListItem() override { return AddCopy(vozGuildMemberListPrefab, RowParent()); }

  WIRED_TEMPLATE(VozGuildMemberList, vozGuildMemberListPrefab);
};

}  // namespace Varek::View::VozGuild
