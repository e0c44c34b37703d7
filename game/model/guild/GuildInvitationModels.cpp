/*
 * Builds the players and guilds shown in join requests and invitations from the server's entries.
 * Both kinds of invitation entry pass through the GuildCandidate constructor, which fills in blank
 * settings where none were sent, so the text methods can read them without a check.
 */
#include "game/model/guild/GuildInvitationModels.h"

#include "game/config/ConfigModels.h"
#include "game/config/guild/GuildDefine.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/guild/GuildModel.h"

namespace Varek::Model::Guild {

GuildCandidate::GuildCandidate(const GuildJoinRequestData& entry)
    : userData(entry.userData),
      guildUserConfigData{entry.guildUserConfigData.value_or(GuildUserConfigDataRecord())},
      totalPower(entry.totalPower),
      guildName(entry.guildName) {}

Ptr<CharacterModel> GuildCandidate::GetCharacterModel() const {
  return CharacterModelFactory::CreateByData(UserId(), CharacterMstId(), 0);
}

std::vector<std::string> GuildCandidate::GetActionTypeTextList() const {
  return GuildModel::GetTypeTextList(guildUserConfigData.invitationActionType,
                                     GuildModel::GuildConfigModel().invitationActionType);
}

GuildInvitationMemberModel::GuildInvitationMemberModel(const GuildInvitationList& entry) : GuildCandidate(entry) {
  if (guildName.empty()) guildName = GuildDefine::guildNameAsNotAffiliation();
}

// The short entry hands on no guild name, so guildName stays empty here instead of getting the "no
// affiliation" text.
GuildInvitationMemberModel::GuildInvitationMemberModel(const GuildInvitationSearchSimplicityList& entry)
    : GuildCandidate({entry.userData, entry.guildUserConfigData, entry.totalPower}),
      gvgTimeType(entry.gvgTimeType),
      language(entry.language) {}

// This hides the base method and doesn't override it: a call through GuildCandidate gives an empty
// list without the placeholder.
std::vector<std::string> GuildInvitationMemberModel::GetActionTypeTextList() const {
  auto texts = GuildCandidate::GetActionTypeTextList();
  if (texts.empty()) texts.push_back(GuildDefine::unspecifiedText());
  return texts;
}

std::string GuildInvitationMemberModel::JoinTypeText() const {
  const auto labels = GuildModel::GuildConfigModel().InvitationGvgJoinTypeList();
  // As size_t a negative number becomes huge, so the one comparison below turns it away too.
  const size_t number = guildUserConfigData.invitationGvgJoinType;
  return number < labels.size() ? labels[number] : "";
}

Ptr<CharacterModel> GuildInvitedToGuildModel::GetMasterCharacterModel() const {
  return CharacterModelRepository::GetByCharacterMstId(masterCharacterMstId);
}

// Changes only the list held here; an id that isn't in it changes nothing.
void InvitationRequestModel::RemoveRequestModelByGuildDataId(int guildDataId) {
  std::erase_if(guildInvitedToGuildList, [&](const auto& guild) { return guild.guildDataId == guildDataId; });
}

}  // namespace Varek::Model::Guild
