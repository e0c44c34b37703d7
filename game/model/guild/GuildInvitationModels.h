#pragma once
#include "game/model/guild/GuildDataModel.h"
#include "game/model/guild/GuildUserModel.h"
#include "game/net/guild/GuildInvitationApi.h"

namespace Varek::Model::Guild {

// A player as the leaders of a guild see one who isn't a member.
class GuildCandidate {
 public:
  int UserId() const { return userData.userId; }
  const std::string& Name() const { return userData.name; }
  int CharacterMstId() const { return userData.currentCharacterMstId; }
  int GvgTotalCount() const { return userData.gvgWin + userData.gvgLose + userData.gvgDraw; }
  Ptr<Character::CharacterModel> GetCharacterModel() const;
  std::vector<std::string> GetActionTypeTextList() const;

  Data::User::UserDataRecord userData;       // its times are as they were sent
  GuildUserConfigModel guildUserConfigData;  // an empty one for a player without settings
  int totalPower{};
  std::string guildName;

 protected:
  explicit GuildCandidate(const GuildJoinRequestData& entry);
};

// One who has asked to join.
struct GuildJoinRequestModel : GuildCandidate {
  explicit GuildJoinRequestModel(const GuildJoinRequestData& entry) : GuildCandidate(entry) {}

  int maxHp{};
};

// One whom the guild has invited, or may invite.
struct GuildInvitationMemberModel : GuildCandidate {
  explicit GuildInvitationMemberModel(const GuildInvitationList& entry);
  explicit GuildInvitationMemberModel(const GuildInvitationSearchSimplicityList& entry);

  std::vector<std::string> GetActionTypeTextList() const;  // "unspecified" in place of none
  std::string JoinTypeText() const;

  int gvgTimeType{};  // these two come only with the short entry
  std::string language;
};

using GuildJoinRequestDataModel = GuildJoinRequestModel;
using GuildInvitationMemberDataModel = GuildInvitationMemberModel;
using GuildInvitedToGuildDataModel = GuildDataModel;

// A guild that has invited the player: GuildInvitedToGuildModel{record}.
struct GuildInvitedToGuildModel : GuildInvitedToGuildDataModel {
  Ptr<Character::CharacterModel> GetMasterCharacterModel() const;
};

struct InvitationRequestModel {
  std::vector<GuildInvitedToGuildModel> guildInvitedToGuildList;

  void RemoveRequestModelByGuildDataId(int guildDataId);
};

}  // namespace Varek::Model::Guild

namespace Varek {
using Model::Guild::GuildInvitationMemberModel;
using Model::Guild::GuildInvitedToGuildModel;
using Model::Guild::GuildJoinRequestModel;
using Model::Guild::InvitationRequestModel;
}  // namespace Varek
