/*
 * Lays down which fields of each push pass through a FlatStream, and in which order. The three
 * functions at the end are the entry points; from there each nested record is handled by its own
 * InWireOrder, down to single values. The stream carries no field names here, so reordering,
 * adding or removing a field changes the format for both ends at once. Fields that depend on a
 * content block are guarded by Has and stand at the end of their record.
 */
#include "game/net/gvg_battle/GvgBattlePushes.h"

#include "engine/data/FlatStream.h"
#include "game/global/ContentsBlocker.h"

// The order of these fields is the format of the pushes.
namespace Varek::Data::GvgBattle {

static void InWireOrder(FlatStream& wire, GvgBattleSituationGvgData& battle) { wire(battle.siegeMode); }

static void InWireOrder(FlatStream& wire, GvgBattleSituationGeneralData& general) { wire(general.time); }

static void InWireOrder(FlatStream& wire, GvgBattleEternalArtRecord& art) {
  wire(art.artMstId, art.count, art.endTime);
}

static void InWireOrder(FlatStream& wire, GvgBattleSituationGuildData& guild) {
  wire(guild.guildDataId, guild.point, guild.pointRate, guild.comboCount, guild.comboCurrentUserId, guild.enableCombo48,
       guild.combo48EndTime, guild.ultimateArtCount);
  // Writer and reader must agree on Has: if only the reader expects siegeWinCount, it takes the
  // next value for it and all that follows is shifted. The two tests are independent, so
  // eternalArt may come without siegeWinCount.
  if (wire.Has(ContentsBlocker::ContentsBlockColosseumV2)) wire(guild.siegeWinCount);
  if (wire.Has(ContentsBlocker::ContentsBlockEternalArt)) wire(guild.eternalArt);
}

static void InWireOrder(FlatStream& wire, GvgBattleSituationGuildMemberData& member) {
  // Mind the two orders: the effects go attack, magic attack, defence, magic defence, but their
  // levels go attack, defence, magic attack, magic defence. Making them alike would mix up the
  // levels without any error.
  wire(member.userId, member.guildDataId, member.partySequence, member.memberRank, member.deckId, member.hp,
       member.gvgSp, member.maxHp, member.gvgSpMax, member.isAi, member.aiModeStatus, member.isParticipating,
       member.attackEffect, member.magicAttackEffect, member.defenceEffect, member.magicDefenceEffect,
       member.attackEffectLevel, member.defenceEffectLevel, member.magicAttackEffectLevel,
       member.magicDefenceEffectLevel, member.enemyTargetMemberRank, member.ownTargetMemberRank,
       member.deckChangeAvailableTime);
  if (wire.Has(ContentsBlocker::ContentsBlockBattleDecoration))
    wire(member.battleDecorationBody, member.battleDecorationIcon);
}

static void InWireOrder(FlatStream& wire, GvgBattleArtRecord& art) {
  wire(art.artMstId, art.guildDataId, art.name, art.startTime, art.endTime, art.initiator);
}

static void InWireOrder(FlatStream& wire, GvgBattleCounterFlagRecord& flag) {
  wire(flag.level, flag.guildDataId, flag.startTime, flag.endTime);
}

static void InWireOrder(FlatStream& wire, GvgBattleUltimateArtValue& art) {
  // Begins with artCount and not with artMstId as the other arts do, and winGuildDataId stands
  // between the times.
  wire(art.artCount, art.artMstId, art.ultimateArtMethodMstId, art.status, art.needCount, art.startPreEffectTime,
       art.startPrepareTime, art.endPrepareTime, art.winGuildDataId, art.startTime, art.endTime);
}

static void InWireOrder(FlatStream& wire, GvgBattleSiegeValue& siege) {
  wire(siege.guildDataId, siege.hp, siege.maxHp, siege.startTime, siege.endTime);
}

static void InWireOrder(FlatStream& wire, GvgBattleSituationHistoryInfluenceData& situation) {
  wire(situation.gvgHistoryId, situation.gvgData, situation.general, situation.guild, situation.member, situation.art,
       situation.counterFlag, situation.ultimateArt, situation.siege);
}

// Serves two records that differ in the name of their flag alone. The flag comes as a reference,
// so that it can be filled in as well as read, and keeps its third place on the wire.
static void ArtEffectInWireOrder(FlatStream& wire, auto& effect, int& artActionFlag) {
  wire(effect.artMstId, effect.guildDataId, artActionFlag, effect.name, effect.startTime, effect.endTime,
       effect.gvgHistoryId, effect.actionUserId, effect.receivedUserId, effect.receivedGuildDataId, effect.actionFlag,
       effect.actionValue);
}

static void InWireOrder(FlatStream& wire, GvgBattleArtInfluenceData& effect) {
  ArtEffectInWireOrder(wire, effect, effect.artActionFlag);
}

static void InWireOrder(FlatStream& wire, GvgBattleUltimateArtInfluenceData& effect) {
  ArtEffectInWireOrder(wire, effect, effect.ultimateArtActionFlag);
}

static void InWireOrder(FlatStream& wire, GvgBattleStartArtData& art) { wire(art.artInfluence); }

static void InWireOrder(FlatStream& wire, GvgBattleStartUltimateArtData& art) { wire(art.ultimateArtInfluence); }

static void InWireOrder(FlatStream& wire, GvgBattleUserActInfluenceData& effect) {
  wire(effect.gvgHistoryId, effect.actionUserId, effect.receivedUserId, effect.actionType, effect.usedSp,
       effect.cardMstId, effect.skillMstId, effect.attackType, effect.killed, effect.actionFlag, effect.actionValue);
}

}  // namespace Varek::Data::GvgBattle

namespace Varek::Net::Socket::GvgBattle::Response {

void InWireOrder(FlatStream& wire, GvgBattleUserActRes& push) { wire(push.influence); }

// Leaves out watchUserNumLevel, so a push that was decoded keeps the initial 0 there. The acts of
// systemAiAct have the same layout as a GvgBattleUserActRes sent alone.
void InWireOrder(FlatStream& wire, GvgBattleSystemScheduleInfoRes& push) {
  wire(push.gvgSituationHistory, push.artHistory, push.ultimateArtHistory, push.systemAiAct);
}

void InWireOrder(FlatStream& wire, GvgBattleArtPrepareRes& push) { wire(push.artInfluence); }

}  // namespace Varek::Net::Socket::GvgBattle::Response
