/*
 * Lays down, type by type, the sequence in which the fields of a push travel in a flat stream.
 * Each function hands its fields to the stream by reference, so one list serves both writing and
 * reading, and the two cannot drift apart. The three pushes at the end are the entry points
 * declared in the header; their parts are laid out by the static functions before them. Names are
 * not part of these lists, so moving, adding or dropping a field changes the format for both ends.
 */
#include "game/net/quest_battle/QuestBattlePushes.h"

#include "engine/data/FlatStream.h"
#include "game/global/ContentsBlocker.h"

// The order of these fields is the format of the pushes.
namespace Varek::Data::QuestBattle {

static void InWireOrder(FlatStream& wire, QuestBattleSituationQuestData& quest) {
  wire(quest.currentWaveNum, quest.currentQuestWaveMstId, quest.isRare, quest.battleStatus, quest.result,
       quest.continueCount);
}

static void InWireOrder(FlatStream& wire, QuestBattleSituationGeneralData& general) { wire(general.time); }

static void InWireOrder(FlatStream& wire, QuestBattleSituationGuildData& guild) {
  wire(guild.guildDataId, guild.comboCount, guild.comboCurrentUserId, guild.lethalArtCount);
}

// The order differs from QuestBattleModeChangeMemberData, where the attack and defence values
// stand between questSp and maxHp; one list cannot stand in for the other.
static void InWireOrder(FlatStream& wire, QuestBattleSituationGuildMemberData& member) {
  wire(member.userId, member.guildDataId, member.modeType, member.hp, member.questSp, member.maxHp, member.questSpMax,
       member.isNoDamage, member.isAi, member.isAuto, member.attackEffectLevel, member.defenceEffectLevel,
       member.magicAttackEffectLevel, member.magicDefenceEffectLevel, member.enemyTargetMemberRank,
       member.ownTargetMemberRank);
  // Both ends must agree on this flag. The two fields close a member but not the push: the next
  // member or the lethal art follows directly, so a disagreement would shift everything after it.
  // Without the flag, reading leaves both fields untouched.
  if (wire.Has(ContentsBlocker::ContentsBlockBattleDecoration))
    wire(member.battleDecorationBody, member.battleDecorationIcon);
}

static void InWireOrder(FlatStream& wire, QuestBattleSituationArtData& art) {
  wire(art.artMstId, art.guildDataId, art.name, art.startTime, art.endTime, art.initiator);
}

static void InWireOrder(FlatStream& wire, QuestBattleLethalArtValue& art) {
  wire(art.lethalArtMstId, art.artCount, art.successArtMstId, art.failureArtMstId, art.lethalArtMethodMstId, art.status,
       art.needCount, art.startPreEffectTime, art.startPrepareTime, art.endPrepareTime, art.winGuildDataId,
       art.startTime, art.endTime);
}

// The lethal art comes before the arts here, while the schedule push has its arts before its
// lethal arts.
static void InWireOrder(FlatStream& wire, QuestBattleSituationHistoryInfluenceData& situation) {
  wire(situation.questHistoryId, situation.questData, situation.general, situation.guild, situation.member,
       situation.lethalArt, situation.art);
}

static void InWireOrder(FlatStream& wire, QuestBattleUserActInfluenceData& effect) {
  wire(effect.questHistoryId, effect.actionUserId, effect.actionGuildDataId, effect.receivedUserId,
       effect.receivedGuildDataId, effect.actionType, effect.usedSp, effect.cardMstId, effect.skillMstId,
       effect.attackType, effect.modeChange, effect.killed, effect.actionFlag, effect.actionValue);
}

// Shared by the two kinds of art effect, which differ only in the name of one field. That flag is
// passed separately and goes third; it is not effect.actionFlag, which comes second to last.
static void ArtEffectInWireOrder(FlatStream& wire, auto& effect, int& artActionFlag) {
  wire(effect.artMstId, effect.guildDataId, artActionFlag, effect.name, effect.startTime, effect.endTime,
       effect.questHistoryId, effect.actionUserId, effect.receivedUserId, effect.receivedGuildDataId, effect.actionFlag,
       effect.actionValue);
}

static void InWireOrder(FlatStream& wire, QuestBattleArtInfluenceData& effect) {
  ArtEffectInWireOrder(wire, effect, effect.artActionFlag);
}

static void InWireOrder(FlatStream& wire, QuestBattleLethalArtInfluenceData& effect) {
  ArtEffectInWireOrder(wire, effect, effect.lethalArtActionFlag);
}

static void InWireOrder(FlatStream& wire, QuestBattleModeChangeMemberData& member) {
  wire(member.userId, member.name, member.guildDataId, member.roleType, member.memberRank, member.hp, member.questSp,
       member.attack, member.defence, member.magicAttack, member.magicDefence, member.maxHp, member.questEnemyMstId,
       member.modeType, member.maxModeChangeNum);
}

// The same two lists in the same order as in QuestBattleArtPrepareRes, but as part of the schedule
// push.
static void InWireOrder(FlatStream& wire, QuestBattleStartArtData& art) {
  wire(art.artInfluence, art.modeChangeMember);
}

static void InWireOrder(FlatStream& wire, QuestBattleStartLethalArtData& art) {
  wire(art.lethalArtInfluence, art.modeChangeMember);
}

}  // namespace Varek::Data::QuestBattle

namespace Varek::Net::Socket::QuestBattle::Response {

// Serves both the push of its own and systemAiAct within the schedule push, so a change here
// alters both.
void InWireOrder(FlatStream& wire, QuestBattleUserActRes& push) { wire(push.influence, push.modeChangeMember); }

// All four parts are optional values, and they are told apart by position alone.
void InWireOrder(FlatStream& wire, QuestBattleSystemScheduleInfoRes& push) {
  wire(push.questSituationHistory, push.systemAiAct, push.artHistory, push.lethalArtHistory);
}

void InWireOrder(FlatStream& wire, QuestBattleArtPrepareRes& push) { wire(push.artInfluence, push.modeChangeMember); }

}  // namespace Varek::Net::Socket::QuestBattle::Response
