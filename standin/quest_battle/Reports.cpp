/*
 * Turns the state of a battle into the records that clients receive. InfoFor gives one player the
 * whole picture, Situation the changes that the room gets with every tick, and the rest describe a
 * joiner, an enemy's form or a player's arts. They only read, except Situation, which counts
 * questHistoryId up and empties the act lists of the Moment, so it belongs after the acts of a
 * tick and once in it. Where both sides are listed, the party comes first as Lhs and the enemies
 * follow as Rhs.
 */
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/QuestEnemyMstRecords.h"
#include "standin/quest_battle/Battle.h"

namespace Standin::QuestBattle {
namespace {

using namespace Varek::Data::Mst;

// A decided lethal art names its winner with the same two numbers, in winGuildDataId.
constexpr int partySide = static_cast<int>(SideType::Lhs), enemySide = static_cast<int>(SideType::Rhs);

// A player whose client is still loading is not shown as led, nor is a sample player ever.
bool IsShownAsLed(const Fighter& each) {
  // For these two only the isAuto of the player counts. Everybody else, supports and enemies
  // included, goes by IsLed.
  return each.IsSamplePlayer() || (each.isPlayer && !each.hasEntered) ? each.isAuto : each.IsLed();
}

// Serves both sides alike. isAuto is passed on as it is, while isAi is what IsShownAsLed makes of
// it, so the two can differ.
QuestBattleSituationGuildMemberData SituationOf(const Fighter& each) {
  return {.userId = each.userId,
          .guildDataId = each.guildDataId,
          .hp = each.hp,
          .maxHp = each.maxHp,
          .questSp = each.questSp,
          .questSpMax = each.questSpMax,
          .modeType = each.modeType,
          .isAi = IsShownAsLed(each),
          .isAuto = each.isAuto,
          .attackEffectLevel = each.attackEffectLevel,
          .magicAttackEffectLevel = each.magicAttackEffectLevel,
          .defenceEffectLevel = each.defenceEffectLevel,
          .magicDefenceEffectLevel = each.magicDefenceEffectLevel,
          .enemyTargetMemberRank = each.enemyTargetMemberRank,
          .ownTargetMemberRank = each.ownTargetMemberRank,
          .battleDecorationBody = each.battleDecorationBody,
          .battleDecorationIcon = each.battleDecorationIcon};
}

QuestBattleValue ValueOf(const Moment& moment) {
  const Battle& battle = moment.battle;
  // Find gives a pointer, and only whether the current wave has a row matters here.
  const bool hasTalk = moment.master.Find(&QuestBossStoryMstRecord::questWaveMstId, battle.WaveMstId());
  using enum QuestBattleShowBossStoryType;
  // hasBoss looks at the enemies on the field, so a boss among the reinforcements doesn't count
  // until it has come.
  return {.questDataId = battle.questDataId,
          .battleNum = 1,
          .currentWaveNum = battle.wave.waveNum,
          .totalWaveNum = battle.totalWaveNum,
          .questStageMstId = battle.questStageMstId,
          .currentQuestWaveMstId = battle.WaveMstId(),
          .storyDisplayType = static_cast<int>(Varek::Config::Battle::StoryDisplayType::None),
          .hasBoss = std::ranges::any_of(battle.enemies, &Fighter::isBoss),
          .battleStatus = battle.status,
          .result = battle.result,
          .enableBossScenario = static_cast<int>(hasTalk ? Enable : Disable),
          .continueCount = battle.continueCount,
          .cameraZoomType = battle.wave.gveUniteEnemyMstId ? static_cast<int>(CameraZoomType::Raid1) : 0,
          .waveGimmickType = battle.wave.waveGimmickType};
}

QuestBattleGeneralValue GeneralOf(const Moment& moment) {
  const Battle& battle = moment.battle;
  // Counts the treasures of a type, not what is in them: two of gold and one of bronze give 2, 0
  // and 1.
  const auto gained = [&](QuestRewardType type) {
    return static_cast<int>(std::ranges::count(battle.treasures, static_cast<int>(type), &Treasure::treasureType));
  };
  return {.time = moment.now,
          .startTime = battle.startTime,
          .endTime = battle.endTime,
          .reflectorServerId = "1",
          .roomId = battle.RoomId(),
          .gainGoldTreasureNum = gained(QuestRewardType::Gold),
          .gainSilverTreasureNum = gained(QuestRewardType::Silver),
          .gainBronzeTreasureNum = gained(QuestRewardType::Bronze),
          .attackMultiUsedSp = rules.attackSp,
          .chargeUsedSp = rules.reloadSp,
          .lethalCountDownSeconds = rules.lethalCountdown};
}

// Without a united enemy in the wave, the raid's fields stay as they were. With one, its row must
// exist, as the result of Find is used at once.
void AddRaid(const Moment& moment, QuestBattleGetInfoRes& info) {
  const int raidId = moment.battle.wave.gveUniteEnemyMstId;
  if (!raidId) return;
  info.uniteEnemy = *moment.master.Find(&GveUniteEnemyMstRecord::gveUniteEnemyMstId, raidId);
  // Only the parts of this raid's enemy are sent, while the two lethal art tables below go out
  // whole.
  for (const auto& part : moment.master.All<GveRegionEnemyMstRecord>())
    if (part.gveUniteEnemyMstId == raidId) info.regionEnemyList.push_back(part);
  info.lethalArtMstList = moment.master.All<LethalArtMstRecord>();
  info.lethalArtMethodMstList = moment.master.All<LethalArtMethodMstRecord>();
}

}  // namespace

// Needs a changeable Moment, because whatever is told here is taken out of it.
QuestBattleSystemScheduleInfoRes Situation(Moment& moment) {
  Battle& battle = moment.battle;
  const auto& art = battle.art;
  // The id goes up with each call, so later situations carry higher ones. An art with id 0 stands
  // for none: the enemies' entry is such a one, and so is the party's while no art is under way.
  QuestBattleSituationHistoryInfluenceData history{
      .questHistoryId = ++battle.questHistoryId,
      .questData = QuestBattleSituationQuestData{battle.wave.waveNum, battle.WaveMstId(), 0, battle.status,
                                                 battle.result, battle.continueCount},
      .general = QuestBattleSituationGeneralData{moment.now},
      .guild = {{partySide, battle.comboCount, battle.comboUserId, battle.lethalArt.artCount}, {enemySide}},
      .art = {{art.artMstId, partySide, art.initiator, art.name, art.startTime, art.endTime}, {0, enemySide}},
      .lethalArt = battle.lethalArt};
  for (const auto* side : {&battle.party, &battle.enemies})
    for (const Fighter& each : *side) history.member.push_back(SituationOf(each));
  // Each list is swapped for an empty one, so that an act is told once. A second call with the
  // same Moment would still give the hp and effects of all, but no acts.
  return {std::move(history), std::exchange(moment.systemAiAct, {}), std::exchange(moment.artHistory, {}),
          std::exchange(moment.lethalArtHistory, {})};
}

// The record is a copy, so correcting isAi in it leaves the fighter in the battle as he was.
QuestBattleMemberRecord MemberOf(const Fighter& fighter) {
  QuestBattleMemberRecord member = fighter;
  member.isAi = IsShownAsLed(fighter);
  return member;
}

// The player must be one of this battle's fighters: his entry is looked up in the finished member
// list and changed without a check whether it was found.
QuestBattleGetInfoRes InfoFor(const Moment& moment, const Fighter& player) {
  const Battle& battle = moment.battle;
  QuestBattleGetInfoRes info{
      .questData = ValueOf(moment),
      .general = GeneralOf(moment),
      .guild = {{{}, partySide, partySide, battle.comboCount, battle.comboUserId, battle.lethalArt.artCount},
                {{}, enemySide, enemySide}},
      .card = CardsOf(player),
      .art = {battle.art, {.guildDataId = enemySide}},
      .questSpeed = 1};
  // The art is copied from the battle as it stands, so its side is filled in here, also when there
  // is no art.
  info.art.front().guildDataId = partySide;
  for (const auto* side : {&battle.party, &battle.enemies})
    for (const Fighter& each : *side) info.member.push_back(MemberOf(each));
  // Whoever asks is about to take the lead back.
  std::ranges::find(info.member, player.userId, &QuestBattleMemberRecord::userId)->isAi = player.isAuto;
  // Those still waiting are included, so a client knows what an enemy carries before it takes the
  // field. A treasureType of 0 means that it carries nothing.
  for (const auto* enemies : {&battle.enemies, &battle.reinforcements})
    for (const Fighter& enemy : *enemies)
      if (enemy.treasure.treasureType) info.enemyReward.push_back({{}, enemy.userId, enemy.treasure.treasureType});
  // The list is created even for a player without cards, who then gets an empty one instead of
  // none.
  auto& reductions = info.soloEventCardInfoList.emplace();
  for (const BattleCard& card : player.cards) reductions.push_back({card.cardDataId, card.spReductionRate});
  const auto& skills = moment.master.All<QuestEnemySkillMstRecord>();
  info.enemySkill.assign(skills.begin(), skills.end());
  AddRaid(moment, info);
  return info;
}

// The values go by position and must keep the order of the record's fields. Many are plain
// numbers, so two that were swapped would still compile.
QuestBattleJoinRoomMemberData JoinDataOf(const Fighter& player) {
  return {player.userId,
          player.name,
          player.guildDataId,
          player.characterMstId,
          player.baseCharacterMstId,
          player.cardMstId,
          player.roleType,
          player.memberRank,
          player.hp,
          player.questSp,
          player.attack,
          player.defence,
          player.magicAttack,
          player.magicDefence,
          player.maxHp};
}

// Positional like JoinDataOf, but with the enemy's master id and its mode at the end.
QuestBattleModeChangeMemberData FormOf(const Fighter& enemy) {
  return {enemy.userId,       enemy.name,    enemy.guildDataId,     enemy.roleType, enemy.memberRank,
          enemy.hp,           enemy.questSp, enemy.attack,          enemy.defence,  enemy.magicAttack,
          enemy.magicDefence, enemy.maxHp,   enemy.questEnemyMstId, enemy.modeType, enemy.maxModeChangeNum};
}

// Lists the player's own arts in their order, each with what this battle makes of it.
QuestBattleGetArtListRes ArtsOf(const Moment& moment, const Fighter& player) {
  QuestBattleGetArtListRes list{{player.hasSummoned}};
  for (const BattleArt& own : player.arts) {
    auto& told = list.userArt.emplace_back(own);
    const auto* art = moment.master.Find(&ArtMstRecord::artMstId, own.artMstId);
    // An art without a master row stays in the list, just without the two values below.
    if (!art) continue;
    // Goes by artUniqueId and by the whole battle, so an art that one member has summoned is shown
    // as used to the others as well, even if theirs has another artMstId.
    told.isGuildAlreadyUsed = std::ranges::count(moment.battle.summonedArtUniqueIds, art->artUniqueId) > 0;
    // The lead time of the master row is only the starting point, from which the player's own copy
    // of the art works out his.
    told.leadTime = own.LeadTime(art->leadTime);
  }
  return list;
}

}  // namespace Standin::QuestBattle
