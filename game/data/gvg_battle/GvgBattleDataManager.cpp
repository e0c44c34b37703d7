/*
 * Holds the steps that empty, fill and rearrange the state of one guild battle. A replay's context
 * is copied in whole, then the player, the default members and the sides are set on top of it.
 * Character states are handed on to the members they belong to, who decide whether to take them.
 */
#include "game/data/gvg_battle/GvgBattleDataManager.h"

#include <algorithm>

#include "common/data/DeepCopyUtil.h"
#include "common/data/Rdb.h"
#include "game/data/gvg_out_battle/GvgScheduleRecord.h"
#include "game/data/gvg_replay/GvgReplayBattleContext.h"
#include "game/data/user/UserDataRecord.h"

namespace Varek::Data::GvgBattle {

void GvgBattleDataManager::Clear() {
  gvgBattleCard.clear();
  gvgBattleCounterFlag.clear();
  gvgBattleDeck.clear();
  gvgBattleGuildMember.clear();
  gvgBattleGuild.clear();
  gvgBattleHistory.clear();
  gvgBattleUserArt.clear();
  gvgBattleUltimateArtInfo.clear();
  gvgBattleArt.clear();
  gvgBattleGuildShip.clear();
  gvgBattleGeneral = nullptr;
  gvgBattleSiege = nullptr;
  gvgBattleUltimateArt = nullptr;
  gvgBattle = nullptr;
  gvgUltimateArtInfo = nullptr;
  user = nullptr;
  // The player outlasts the battle: the first stored user row is set again, and without rows user
  // stays null.
  if (const auto users = Rdb::Instance().GetDataSync<User::UserDataRecord>(); users.size() > 0) SetUserData(users[0]);
}

// Copies throughout: a seek begins with the same recording again.
void GvgBattleDataManager::SetGvgBattleDataForReplay(const GvgReplay::GvgReplayBattleContext& context) {
  gvgBattleArt = DeepCopyUtil::Share(context.art);
  gvgBattleCard = DeepCopyUtil::Share(context.card);
  gvgBattleCounterFlag = DeepCopyUtil::Share(context.counterFlag);
  gvgBattleGeneral = DeepCopyUtil::Share(context.general);
  gvgBattleGuild = DeepCopyUtil::Share(context.guild);
  gvgBattle = DeepCopyUtil::Share(context.gvgData);
  gvgBattleGuildMember = DeepCopyUtil::Share(context.member);
  gvgBattleSiege = DeepCopyUtil::Share(context.siege);
  // These are held by value, so plain assignment already copies them.
  gvgBattleUltimateArtInfo = context.ultimateArtList;
  gvgBattleGuildShip = DeepCopyUtil::Share(context.guildShip);
}

void GvgBattleDataManager::SetUserData(const User::UserDataRecord& userDataRecord) {
  user = MakePtr<User::UserDataRecord>(userDataRecord);
}

// Cloned, so that situations loaded into the live members leave these as they were.
void GvgBattleDataManager::SetDefaultMemberDeepCopy() {
  gvgBattleGuildMemberDefault.clear();
  for (const auto& member : gvgBattleGuildMember)
    gvgBattleGuildMemberDefault.push_back(DeepCopyUtil::DeepClone(member));
}

void GvgBattleDataManager::SetDefaultMemberForReplay(Shared<GvgBattleGuildMemberRecord> members) {
  gvgBattleGuildMemberDefault = std::move(members);
}

void GvgBattleDataManager::SetOwnGuildFixedSide(int ownGuildDataId) {
  // Makes a repeated call harmless: with own 10 and enemy 20, asking for 20 swaps them, and asking
  // again finds 10 as the enemy and returns.
  if (!gvgBattle || gvgBattle->enemyGuildDataId != ownGuildDataId) return;
  std::swap(gvgBattle->ownGuildDataId, gvgBattle->enemyGuildDataId);
  // GvgBattleValue::LoadSituation reads this mark; siegeMode itself is not touched here.
  gvgBattle->isSideChanged = true;
  // 3 - 1 = 2 and 3 - 2 = 1; other sides stay.
  for (const auto& guild : gvgBattleGuild)
    if (guild->side == 1 || guild->side == 2) guild->side = 3 - guild->side;
}

void GvgBattleDataManager::ReplaceCharacterState(const std::vector<DeckCharacterStateRecord>& records) {
  for (const auto& state : records) {
    const auto member =
        std::ranges::find(gvgBattleGuildMember, state.userId, [](const auto& held) { return held->userId; });
    // States of users who are not in the battle are skipped.
    if (member != gvgBattleGuildMember.end()) (*member)->LoadCharacterSituation(state);
  }
}

}  // namespace Varek::Data::GvgBattle
