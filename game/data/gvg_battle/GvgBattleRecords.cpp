/*
 * Brings reported changes into the battle's records in place, so that whoever shares a record sees
 * them. Times are stored as they arrive and converted to the device's clock at each read.
 * Situations carry the running values of battle, guild and member, while a member's looks and
 * strength come separately with character states; both leave marks of what has changed.
 */
#include "game/data/gvg_battle/GvgBattleRecords.h"

#include "framework/http/util/ServerTime.h"
#include "game/global/ContentsBlocker.h"

namespace Varek::Data::GvgBattle {

DateTime GvgBattleSituationGeneralData::ConvertedTime() const { return ServerTime::GetConvertTimeFromJst(time); }
DateTime GvgBattleEternalArtRecord::ConvertedEndTime() const { return ServerTime::GetConvertTimeFromJst(endTime); }
DateTime GvgBattleGeneralValue::Time() const { return ServerTime::GetConvertTimeFromJst(time); }
DateTime GvgBattleGeneralValue::StartLimit() const { return ServerTime::GetConvertTimeFromJst(startTime); }
DateTime GvgBattleGeneralValue::TimeLimit() const { return ServerTime::GetConvertTimeFromJst(timeLimit); }

void GvgBattleArtRecord::Load(const GvgBattleArtRecord& art) {
  // Replaces the whole art, name and times included, not only the fields that differ.
  if (art.guildDataId == guildDataId) *this = art;
}

void GvgBattleValue::LoadSituation(const GvgBattleSituationGvgData& data) {
  const auto siege = static_cast<int>(GvgBattleSiegeMode::Siege);
  const auto recovery = static_cast<int>(GvgBattleSiegeMode::Recovery);
  siegeMode = data.siegeMode;
  // The server's mode holds for the battle's first guild, so it is turned round only for exchanged
  // sides, and only while this content is available.
  if (!isSideChanged || !ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockGvgRecord))
    return;
  // The sum less one gives the other: if the two were 1 and 2, 1 would become 3 - 1 = 2. Other
  // modes stay.
  if (siegeMode == siege || siegeMode == recovery) siegeMode = siege + recovery - siegeMode;
}

// The guild's id is not compared here, so the caller must pick the matching record.
void GvgBattleGuildRecord::LoadSituation(const GvgBattleSituationGuildData& data) {
  comboCount = data.comboCount;
  comboCurrentUserId = data.comboCurrentUserId;
  point = data.point;
  ultimateArtCount = data.ultimateArtCount;
  siegeWinCount = data.siegeWinCount;
  // The list is replaced, not merged: an art missing from the situation is gone.
  gvgBattleEternalArtRecordList = data.eternalArt;
}

void GvgBattleGuildMemberRecord::LoadSituation(const GvgBattleSituationGuildMemberData& data) {
  // Both marks must be set before the new values are stored below, or nothing would differ. With
  // |= a mark stays set when the next situation brings no change.
  isSequenceChanged |= partySequence != data.partySequence || memberRank != data.memberRank;
  isDeckChanged |= deckId != data.deckId;
  attackEffect = data.attackEffect;
  magicAttackEffect = data.magicAttackEffect;
  defenceEffect = data.defenceEffect;
  magicDefenceEffect = data.magicDefenceEffect;
  attackEffectLevel = data.attackEffectLevel;
  magicAttackEffectLevel = data.magicAttackEffectLevel;
  defenceEffectLevel = data.defenceEffectLevel;
  magicDefenceEffectLevel = data.magicDefenceEffectLevel;
  enemyTargetMemberRank = data.enemyTargetMemberRank;
  ownTargetMemberRank = data.ownTargetMemberRank;
  gvgSp = data.gvgSp;
  gvgSpMax = data.gvgSpMax;
  partySequence = data.partySequence;
  memberRank = data.memberRank;
  deckId = data.deckId;
  hp = data.hp;
  maxHp = data.maxHp;
  isAi = data.isAi;
  aiModeStatus = data.aiModeStatus;
  isParticipating = data.isParticipating;
  deckChangeAvailableTime = data.deckChangeAvailableTime;
  battleDecorationBody = data.battleDecorationBody;
  battleDecorationIcon = data.battleDecorationIcon;
}

void GvgBattleGuildMemberRecord::LoadCharacterSituation(const DeckCharacterStateRecord& state) {
  // Compares with the deck held now, which LoadSituation updates.
  if (deckId != state.deckId) return;
  // Plain assignment, unlike the marks above: the same state loaded twice clears it again. It too
  // must come before the ids are overwritten.
  isCharacterOrWeaponChanged = characterMstId != state.characterMstId || cardMstId != state.cardMstId;
  characterMstId = state.characterMstId;
  baseCharacterMstId = state.baseCharacterMstId;
  cardMstId = state.cardMstId;
  deckChangeAvailableTime = state.deckChangeAvailableTime;
  attack = state.attack;
  magicAttack = state.magicAttack;
  defence = state.defence;
  magicDefence = state.magicDefence;
}

}  // namespace Varek::Data::GvgBattle
