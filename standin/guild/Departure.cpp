/*
 * Moves members out of and into guilds and settles who is master afterwards. Part is the shared
 * way out: Join uses it on the old guild before admitting to the new one, and PartForGood uses it
 * before it names an heir with MakeMaster.
 */
#include "standin/guild/Departure.h"

#include <algorithm>

#include "standin/ChatRooms.h"
#include "standin/Sentences.h"
#include "standin/guild/GuildCollections.h"
#include "standin/player/Notifications.h"

namespace Standin {

using namespace Varek;

// The old master is demoted before the heir is raised, so naming the present master again leaves
// them master. The user must be a member already, as the record found is used without a check.
void MakeMaster(World& world, StoredGuild& guild, int userId) {
  for (auto& member : guild.members)
    if (member.guildRoleMstId == guildMasterRole) member.guildRoleMstId = guildMemberRole;
  GuildUserDataRecord& heir = *guild.FindMember(userId);
  heir.guildRoleMstId = guildMasterRole;
  heir.isRemoveReservation = 0;
  if (ChatRoom* room = FindChatRoom(world, guild.chatRoomId)) room->masterUserId = userId;
}

void Part(World& world, StoredGuild& guild, int userId) {
  // This needs the member's record, so it comes before the dismissal.
  KeepCollected(world, *guild.FindMember(userId));
  Dismiss(world, guild, userId);
  StopHearing(world, guild.chatRoomId, userId);
}

void Join(World& world, StoredGuild& guild, int userId) {
  if (StoredGuild* own = GuildOf(world, userId)) Part(world, *own, userId);
  Admit(world, guild, userId);
}

void LetIn(World& world, StoredGuild& guild, int userId) {
  Join(world, guild, userId);
  if (Player* player = world.Find(userId))
    SendPushMessage(*player, &PushSwitches::isGuildInvitation, guild.data.guildName,
                    Sentence("You have joined the guild."));
}

void PartForGood(World& world, int userId) {
  WithdrawJoinRequest(world, userId);
  for (StoredGuild& guild : GuildsOf(world)) std::erase(guild.invited, userId);
  StoredGuild* guild = GuildOf(world, userId);
  if (!guild) return;
  if (guild->members.size() == 1) return Dissolve(world, guild->Id());
  // The role is read now, because the member's record is gone once they have parted.
  const bool wasMaster = guild->RoleOf(userId) == guildMasterRole;
  Part(world, *guild, userId);
  if (!wasMaster) return;
  const auto second = std::ranges::find(guild->members, int{guildSubMasterRole}, &GuildUserDataRecord::guildRoleMstId);
  MakeMaster(world, *guild, second == guild->members.end() ? guild->members.front().userId : second->userId);
}

}  // namespace Standin
