/*
 * Finds the members of a guild battle in GvgBattleDataManager and wraps them as models. The
 * finders give a condition to First or Every, which scan the stored records and pass matches to
 * MakeByRecord, where a record is paired with its guild. A record whose guild isn't stored yields
 * an empty model, which Every leaves out. SetSpWithin writes into the record behind the model, so
 * the change reaches whoever shares that record.
 */
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"

#include <algorithm>

#include "framework/http/util/ServerTime.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/model/user/UserModel.h"

namespace Varek::Model::GvgBattle {
namespace {

using Member = GvgBattleGuildMemberRecord;
using Members = GvgBattleGuildMemberModelRepository;

GvgBattleDataManager& Store() { return GvgBattleDataManager::Instance(); }

GvgBattleGuildMemberModel First(auto condition) {
  // Stops at the first match, even if its guild is missing and the model comes out empty.
  for (const auto& member : Store().gvgBattleGuildMember)
    if (condition(*member)) return Members::MakeByRecord(member);
  return {};
}

Members::Members Every(auto condition) {
  Members::Members models;
  for (const auto& member : Store().gvgBattleGuildMember)
    if (condition(*member))
      if (auto model = Members::MakeByRecord(member)) models.push_back(std::move(model));
  return models;
}

bool IsAliveInFront(const Member& member, int guildDataId) {
  return member.guildDataId == guildDataId && member.hp > 0 &&
         member.partySequence == static_cast<int>(PartySequenceType::Front);
}

}  // namespace

bool GvgBattleGuildMemberModel::IsOwn() const { return Store().user && (*this)->userId == Store().user->userId; }

// While no battle is stored, a member is on neither side, so false here doesn't mean enemy.
bool GvgBattleGuildMemberModel::IsOurSide() const {
  return Store().gvgBattle && (*this)->guildDataId == Store().gvgBattle->ownGuildDataId;
}
bool GvgBattleGuildMemberModel::IsEnemySide() const {
  return Store().gvgBattle && (*this)->guildDataId == Store().gvgBattle->enemyGuildDataId;
}

int GvgBattleGuildMemberModel::BaseCharacterMstId() const {
  const Member& member = **this;
  // 0 stands for no separate base: a base of 0 with character 40 gives 40, a base of 12 gives 12.
  return member.baseCharacterMstId != 0 ? member.baseCharacterMstId : member.characterMstId;
}

DateTime GvgBattleGuildMemberModel::DeckChangeAvailableTime() const {
  return ServerTime::GetConvertTimeFromJst((*this)->deckChangeAvailableTime);
}

float GvgBattleGuildMemberModel::GvgSpRate() const {
  const Member& member = **this;
  // The maximum is tested first to avoid dividing by 0; 30 of 120 gives 0.25.
  return member.gvgSpMax > 0 ? static_cast<float>(member.gvgSp) / static_cast<float>(member.gvgSpMax) : 0;
}

// Takes 64 bits, so a sum beyond int can be passed in and is cut only here. With a maximum of 100,
// 130 becomes 100 and -5 becomes 0. A negative maximum is raised to 0, since std::clamp needs its
// bounds in order.
void GvgBattleGuildMemberModel::SetSpWithin(int64_t sp) const {
  (*this)->gvgSp = static_cast<int>(std::clamp<int64_t>(sp, 0, std::max((*this)->gvgSpMax, 0)));
}

GvgBattleGuildMemberModel GvgBattleGuildMemberModelRepository::MakeByRecord(const Ptr<Member>& record) {
  if (!record) return {};
  for (const auto& guild : Store().gvgBattleGuild)
    if (guild->guildDataId == record->guildDataId) return {record, guild};
  return {};
}

auto GvgBattleGuildMemberModelRepository::FindAll() -> Members {
  return Every([](const Member&) { return true; });
}

GvgBattleGuildMemberModel GvgBattleGuildMemberModelRepository::FindOwn() {
  return Store().user ? FindByUserId(Store().user->userId) : GvgBattleGuildMemberModel();
}
GvgBattleGuildMemberModel GvgBattleGuildMemberModelRepository::FindOwn(const User::UserModel& userModel) {
  return FindByUserId(userModel.userId);
}

GvgBattleGuildMemberModel GvgBattleGuildMemberModelRepository::FindByUserId(int userId) {
  return First([&](const Member& member) { return member.userId == userId; });
}

GvgBattleGuildMemberModel GvgBattleGuildMemberModelRepository::FindByMemberRank(int rank, int guildDataId) {
  // Both are compared because the store holds members of both guilds, and each guild may have this
  // rank.
  return First([&](const Member& member) { return member.memberRank == rank && member.guildDataId == guildDataId; });
}

// Covers both sides, as the guild isn't part of the condition.
auto GvgBattleGuildMemberModelRepository::FindBySequence(PartySequenceType type) -> Members {
  return Every([&](const Member& member) { return member.partySequence == static_cast<int>(type); });
}

auto GvgBattleGuildMemberModelRepository::FindByGuildDataId(int guildDataId) -> Members {
  return Every([&](const Member& member) { return member.guildDataId == guildDataId; });
}

auto GvgBattleGuildMemberModelRepository::AliveFrontMemberByGuildDataId(int guildDataId) -> Members {
  return Every([&](const Member& member) { return IsAliveInFront(member, guildDataId); });
}

// Works on the records without building models, so a member is counted even while their guild
// isn't stored.
int GvgBattleGuildMemberModelRepository::CountAliveFrontMemberByGuildDataId(int guildDataId) {
  return static_cast<int>(std::ranges::count_if(
      Store().gvgBattleGuildMember, [&](const auto& member) { return IsAliveInFront(*member, guildDataId); }));
}

}  // namespace Varek::Model::GvgBattle
