/*
 * Connects a quest battle to its relay room: it sends the player's commands and turns join
 * messages into typed callbacks. The constructor hooks two handlers into the base room. The
 * player's own join is only read and passed on, while another member's join first updates the
 * member list in QuestBattleDataManager and is then announced.
 */
#include "game/net/quest_battle/QuestBattleReflectorRoom.h"

#include "engine/core/Log.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/model/quest_battle/QuestBattleMemberModel.h"
#include "game/net/quest_battle/QuestBattleSocketNames.h"

namespace Varek::Net::Socket::QuestBattle {
namespace {

using Command = QuestBattleSocketEmitServerUrl;
using Common::BattleRelay::ReadJsonPush;

// Enemies have ranks of the same numbers, and those who were replaced keep theirs.
void TakeRank(const QuestBattleMemberRecord& joiner) {
  using Members = Model::QuestBattle::QuestBattleMemberModelRepository;
  // If user 5 holds rank 2 and user 9 joins with rank 2, user 5 is marked as replaced. This
  // happens before user 9 is added, or two members would share the rank during the search.
  const auto slot = Members::FindBySideAndMemberRank(joiner.memberRank, SideType::Lhs);
  // The same user coming back to their own rank is not a replacement and is just refreshed below.
  if (slot && slot->userId != joiner.userId) slot.JoinChangedMember();
  // Returning here keeps a known user from being listed twice.
  if (const auto known = Members::FindByUserIdAndSide(joiner.userId, SideType::Lhs))
    return known->LoadSameMember(joiner);
  QuestBattleDataManager::Instance().QuestBattleGuildMember.push_back(MakePtr<QuestBattleMemberRecord>(joiner));
}

}  // namespace

QuestBattleReflectorRoom::QuestBattleReflectorRoom(std::string ns, std::string id, Ptr<ReflectorConnection> connection)
    : LuskoReflectorRoom(std::move(ns), std::move(id), std::move(connection)) {
  // The handlers hold this, so the room must stay at its address for as long as they can be
  // called.
  OnJoin = [this](const Json& result) { OnQuestRoomJoinMe(result); };
  OnMemberJoin = [this](const std::string&, const Json& result) { OnQuestRoomJoinMember(result); };
}

// Sends only the command's name; nothing changes locally.
void QuestBattleReflectorRoom::UserRetire() { Send(NameOf(Command::UserRetire)); }
void QuestBattleReflectorRoom::QuestContinue() { Send(NameOf(Command::QuestContinue)); }

void QuestBattleReflectorRoom::OnQuestRoomJoinMe(const Json& result) {
  Log::Debug("<color=silver>###QuestBattleReflectorRoom_OnQuestRoomJoinMe()</color>");
  // A result that cannot be read is dropped without a callback.
  if (const auto joined = ReadJsonPush<QuestBattleJoinRoomMeRes>(result)) OnJoinRoomMe(*joined);
}

void QuestBattleReflectorRoom::OnQuestRoomJoinMember(const Json& result) {
  const auto joined = ReadJsonPush<QuestBattleJoinRoomMemberRes>(result);
  // A member with user id 0 is ignored before it can push anyone off a rank.
  if (!joined || joined->member.userId == 0) return;
  // Comes before the callback, so that listeners already find the joiner in the store.
  TakeRank(QuestBattleMemberRecord::Of(joined->member));
  OnJoinRoomMember(*joined);
}

}  // namespace Varek::Net::Socket::QuestBattle
