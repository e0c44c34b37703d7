#include "game/model/quest_battle/QuestBattleMemberModel.h"

#include <algorithm>

#include "framework/http/brisc/BriscUserInfo.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/model/user/UserModel.h"

namespace Varek::Model::QuestBattle {
namespace {

using Member = QuestBattleMemberRecord;

// Views ask in every frame, which is too often for the player's table. Another login may be another player's.
int OwnUserId() {
  static std::string& readInSession = *new std::string;
  static int ownUserId = 0;
  if (const auto& session = BriscUserInfo::sessionId; ownUserId == 0 || session != readInSession) {
    const auto own = UserModelRepository::GetOwn();
    ownUserId = own ? own->userId : 0;
    readInSession = session;
  }
  return ownUserId;
}

QuestBattleMemberModel First(auto condition) {
  return FindFirst<QuestBattleMemberModel>(QuestBattleDataManager::Instance().QuestBattleGuildMember, condition);
}
std::vector<QuestBattleMemberModel> Every(auto condition) {
  return FindEvery<QuestBattleMemberModel>(QuestBattleDataManager::Instance().QuestBattleGuildMember, condition);
}

}  // namespace

QuestBattleMemberModel::QuestBattleMemberModel(Ptr<Member> member) : BattleRecordModel(member) {
  if (!member || !IsEnemySide()) return;
  for (const auto& chest : QuestBattleDataManager::Instance().QuestBattleEnemyReward)
    if (chest.enemyDataId == member->userId) reward.push_back(static_cast<QuestRewardType>(chest.treasureType));
}

bool QuestBattleMemberModel::IsOwn() const { return (*this)->userId == OwnUserId(); }

bool QuestBattleMemberModel::IsDead() const {
  const Member& member = **this;
  return member.hp < 1 && (member.modeType >= member.maxModeChangeNum || member.maxModeChangeNum == 0);
}

int QuestBattleMemberModel::BaseCharacterMstId() const {
  const Member& member = **this;
  return member.baseCharacterMstId != 0 ? member.baseCharacterMstId : member.characterMstId;
}

void QuestBattleMemberModel::UseSp(int amount) const {
  Member& member = **this;
  const int64_t left = int64_t{member.questSp} - amount;
  member.questSp = static_cast<int>(std::clamp<int64_t>(left, 0, std::max(member.questSpMax, 0)));
}

QuestBattleMemberModel QuestBattleMemberModelRepository::FindByUserId(int userId) {
  return First([&](const Member& member) { return member.userId == userId; });
}

QuestBattleMemberModel QuestBattleMemberModelRepository::FindByUserIdAndSide(int userId, SideType side) {
  return First([&](const Member& member) { return member.userId == userId && member.Side() == side; });
}

QuestBattleMemberModel QuestBattleMemberModelRepository::FindBySideAndMemberRank(int memberRank, SideType side) {
  return First([&](const Member& member) {
    return member.Side() == side && member.memberRank == memberRank && !member.isChangedMember;
  });
}

QuestBattleMemberModel QuestBattleMemberModelRepository::FindOwn() {
  return FindByUserIdAndSide(OwnUserId(), SideType::Lhs);
}

QuestBattleMemberModel QuestBattleMemberModelRepository::FindBoss() {
  return First([](const Member& member) { return member.isBoss == 1; });
}

auto QuestBattleMemberModelRepository::FindBySide(SideType side) -> Members {
  return Every([&](const Member& member) { return member.Side() == side; });
}

auto QuestBattleMemberModelRepository::FindBySideIsAlive(SideType side) -> Members {
  return Every([&](const Member& member) {
    return member.Side() == side && (member.hp > 0 || member.modeType != member.maxModeChangeNum);
  });
}

auto QuestBattleMemberModelRepository::FindOwnByInBattle() -> Members {
  return Every([](const Member& member) { return member.Side() == SideType::Lhs && !member.isChangedMember; });
}

void QuestBattleMemberModelRepository::Regist(const QuestBattleMemberModel& newModel) {
  if (const auto known = FindByUserId(newModel->userId)) return known->LoadSameMember(*newModel);
  QuestBattleDataManager::Instance().QuestBattleGuildMember.push_back(newModel.Shared());
}

}  // namespace Varek::Model::QuestBattle
