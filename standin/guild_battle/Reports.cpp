/*
 * Turns the state of a Battle into the records that clients and the season's results read.
 * TakeSituation makes the periodic message and is the one place here that changes the battle: it
 * uses up an id and empties the queues of acts. InfoFor makes the full picture for somebody who
 * enters, with that guild first, and shares SituationOf with the periodic message so that both
 * agree. OutcomeOf adds up who earned what, and makes the members' points sum to those of the
 * guild. The tally methods at the end serve whoever reads such an outcome.
 */
#include <fmt/format.h>

#include <cmath>

#include "game/data/mst/CardMstRecords.h"
#include "standin/guild/GvgBackgrounds.h"
#include "standin/guild_battle/Battle.h"

namespace Standin::GuildBattle {
namespace {

using Varek::Net::Http::GvgBattle::GvgBattleGetInfoRes;

// Points are counted in 64 bits, but these fields hold an int, whose limit is 2,147,483,647. So
// 3,000,000,000 is sent as 2,000,000,000 instead of wrapping round to a wrong number.
int Whole(int64_t number) { return static_cast<int>(std::min<int64_t>(number, 2'000'000'000)); }

// As the first guild sees it.
int SiegeModeOf(const Battle& battle) { return static_cast<int>(battle.ModeOf(battle.sides[0])); }

GvgBattleSituationGuildData SituationOf(const Battle& battle, const Side& side) {
  const int64_t points = battle.PointsOf(side);
  const int64_t all = battle.PointsOf(battle.sides[0]) + battle.PointsOf(battle.sides[1]);
  return {.guildDataId = side.Id(),
          .point = Whole(points),
          .pointRate = all ? static_cast<float>(points) / static_cast<float>(all) : 0.5f,
          .comboCount = side.comboCount,
          .comboCurrentUserId = side.comboUserId,
          .enableCombo48 = battle.now < side.combo48EndTime,
          .combo48EndTime = side.combo48EndTime,
          .ultimateArtCount = side.godCount,
          .siegeWinCount = side.siegeWinCount,
          .eternalArt = side.eternalArts};
}

// What clients show beside a value: by how much its effect changes it.
int ChangeOf(int value, int level) { return static_cast<int>(std::lround(Buffed(value, level))) - value; }

// The four effects go out as differences from the fighter's own values, beside the levels they
// come from. A level that leaves the value as it is gives 0.
GvgBattleSituationGuildMemberData SituationOf(const Fighter& member) {
  return {.userId = member.userId,
          .guildDataId = member.guildDataId,
          .partySequence = member.partySequence,
          .memberRank = member.memberRank,
          .deckId = member.deckId,
          .hp = member.hp,
          .maxHp = member.maxHp,
          .gvgSp = member.gvgSp,
          .gvgSpMax = member.gvgSpMax,
          .isAi = member.isAi,
          .aiModeStatus = member.aiModeStatus,
          .isParticipating = member.isParticipating,
          .attackEffect = ChangeOf(member.attack, member.attackEffectLevel),
          .defenceEffect = ChangeOf(member.defence, member.defenceEffectLevel),
          .magicAttackEffect = ChangeOf(member.magicAttack, member.magicAttackEffectLevel),
          .magicDefenceEffect = ChangeOf(member.magicDefence, member.magicDefenceEffectLevel),
          .attackEffectLevel = member.attackEffectLevel,
          .defenceEffectLevel = member.defenceEffectLevel,
          .magicAttackEffectLevel = member.magicAttackEffectLevel,
          .magicDefenceEffectLevel = member.magicDefenceEffectLevel,
          .enemyTargetMemberRank = member.enemyTargetMemberRank,
          .ownTargetMemberRank = member.ownTargetMemberRank,
          .deckChangeAvailableTime = member.deckChangeAvailableTime,
          .battleDecorationBody = member.battleDecorationBody,
          .battleDecorationIcon = member.battleDecorationIcon};
}

// The preliminaries of an event have a music of their own, and so has its last part.
int MusicOf(gvgType type) {
  switch (type) {
    case gvgType::TournamentGvg:
    case gvgType::SpecialGvg: return 1;
    case gvgType::UltimateGvg:
    case gvgType::VozQualifier: return 2;
    // These play the default music, as does a number that is no known type, since the type is cast
    // from a plain int. Having no default label lets a compiler warn when a new type isn't placed
    // here.
    case gvgType::None:
    case gvgType::Prohibit:
    case gvgType::BaseGvg: break;
  }
  return 0;
}

// Only the called flag and the chat room depend on the guild; the rest is the same for both. The
// revision is the counter that TakeSituation raises, so it tells a client up to which situation
// this picture reaches.
GvgBattleGeneralValue GeneralOf(const Battle& battle, int guildDataId) {
  GvgBattleGeneralValue general;
  general.time = battle.now;
  general.revision = battle.lastHistoryId;
  general.startTime = battle.start.startTime;
  general.timeLimit = battle.start.endTime;
  general.siegeTimeLength = rules.siegeTime;
  general.reflectorServerId = "1";
  general.roomId = RoomOf(battle.start.id);
  const auto type = static_cast<gvgType>(battle.start.type);
  general.backgroundType = static_cast<int>(BackgroundOf(type, battle.start.round));
  general.soundType = MusicOf(type);
  general.recoverySiegeBackgroundType = recoverySiegeBackground;
  general.rightAnswerRecoverSp = rules.rareSp;
  general.wrongAnswerRecoverSp = rules.normalSp;
  general.chargeUsedSp = rules.reloadSp;
  general.recoveryUsedSp = rules.revivalSp;
  general.attackMultiUsedSp = rules.chainSp;
  general.attackUsedSp = rules.attackSp;
  general.partySequenceChangeUsedSp = rules.rowSp;
  general.deckChangeUsedSp = rules.deckSp;
  // Used as an index below: false is side 0, true is side 1. An id that belongs to neither would
  // be taken for the first guild, but InfoFor passes the id of a side.
  const bool isSecond = guildDataId == battle.sides[1].Id();
  general.isNotificationSended = battle.sides[isSecond].isCalled;
  general.chatRoom.roomId = battle.start.ChatRoomOf(guildDataId);
  return general;
}

// Left and right are relative to the viewer: the same guild is Lhs to its own members and Rhs to
// its foes. The participating number leaves out members played by the computer, while the total
// counts them too.
GvgBattleGuildRecord RecordOf(const Battle& battle, const Side& side, bool isOwn) {
  const auto participating = std::ranges::count_if(side.members, [](const Fighter& each) { return !each.isAi; });
  const int count = static_cast<int>(side.members.size());
  return {.guildDataId = side.Id(),
          .guildName = side.team.guildName,
          .side = static_cast<int>(isOwn ? GvgBattleGuildSide::Lhs : GvgBattleGuildSide::Rhs),
          .point = Whole(battle.PointsOf(side)),
          .participatingNum = static_cast<int>(participating),
          .totalNum = count,
          .comboCount = side.comboCount,
          .comboCurrentUserId = side.comboUserId,
          .ultimateArtCount = side.godCount,
          .guildMasterUserId = side.team.masterUserId,
          .guildSubmasterUserIdArray = side.team.submasterUserIds,
          .maxMember = side.team.maxMember,
          .joinMember = count,
          .guildLevel = side.team.guildLevel,
          .guildRank = side.team.guildRank,
          .gvgWin = side.team.winCount,
          .gvgLose = side.team.loseCount,
          .ranking = side.team.ranking,
          .siegeWinCount = side.siegeWinCount,
          .gvgBattleEternalArtRecordList = side.eternalArts,
          .guildCountryCode = side.team.countryCode};
}

// A long combo draws supporters. The first guild's id stands in the hundreds, its level in the tens, that of the other
// guild in the units.
int SupportOf(const Battle& battle) {
  // With id 12 and combos of 250 and 500, the levels are 2 and 3 (500 / 120 is 4, held at 3),
  // which gives 1200 + 20 + 3 = 1223. The limit also keeps each level a single digit, without
  // which it would spill into the next place.
  constexpr int mostSupport = 3, comboPerLevel = 120;
  const auto levelOf = [&](const Side& side) { return std::min(mostSupport, side.comboCount / comboPerLevel); };
  return battle.sides[0].Id() * 100 + levelOf(battle.sides[0]) * 10 + levelOf(battle.sides[1]);
}

// Converts the members' points with Shown, as the guild's are counted, and gives the remainder to
// the best member. If the guild has 100 and three members come to 33 each, the missing 1 goes to
// the first of them, who ends with 34.
GuildBattleSide OutcomeOf(const Battle& battle, const Side& side) {
  GuildBattleSide outcome{side.Id(),           side.team.guildRank,   side.team.countryCode,
                          side.team.guildName, battle.PointsOf(side), side.bestCombo,
                          side.siegeWinCount};
  // Starts as the guild's whole sum and loses each converted share, so what is left after the loop
  // is the rounding difference. It may be negative when the shares were rounded up.
  int64_t missing = outcome.guildPoint;
  for (const Fighter& fighter : side.members) {
    GuildBattleMember& member = outcome.members.emplace_back(fighter.deeds);
    member.userId = fighter.userId;
    member.level = fighter.level;
    member.characterMstId = fighter.characterMstId;
    member.cardMstId = fighter.cardMstId;
    member.partySequence = fighter.partySequence;
    member.memberRank = fighter.memberRank;
    member.name = fighter.name;
    member.guildPoint = battle.Shown(side, member.guildPoint);
    // The cards' tallies are converted one by one and get no part of the remainder, so they need
    // not add up to the member's points. Counts and kills are no points and stay as they are.
    for (auto& card : member.cards)
      if (auto points = card.deeds.find(GuildDeed::GuildPoint); points != card.deeds.end()) {
        points->second.total = battle.Shown(side, points->second.total);
        points->second.most = Whole(battle.Shown(side, points->second.most));
      }
    missing -= member.guildPoint;
  }
  // What was lost by rounding.
  const auto best = std::ranges::max_element(outcome.members, {}, &GuildBattleMember::guildPoint);
  // A side without members has nobody to take the remainder. This must come before the sorting,
  // after which the iterator would point at whoever has moved to that place.
  if (best != outcome.members.end()) best->guildPoint += missing;
  std::ranges::sort(outcome.members, {}, &GuildBattleMember::memberRank);
  return outcome;
}

}  // namespace

// Has side effects, so call it once for each situation that is really sent. While the battle is
// on, the id is raised first: after 7 comes 8, and GeneralOf then tells 8 as the revision. Once it
// is over, a counter of its own is used and raised afterwards, so the revision stays at the last
// situation of the battle.
GvgBattleSystemScheduleInfoRes TakeSituation(Battle& battle) {
  const bool isOver = battle.IsOver();
  GvgBattleSituationHistoryInfluenceData situation{.gvgHistoryId = isOver ? battle.lastEndId++ : ++battle.lastHistoryId,
                                                   .gvgData = GvgBattleSituationGvgData{SiegeModeOf(battle)},
                                                   .general = GvgBattleSituationGeneralData{battle.now}};
  situation.ultimateArt = battle.god;
  situation.siege = battle.siege;
  for (const Side& side : battle.sides) {
    situation.guild.push_back(SituationOf(battle, side));
    situation.art.push_back(side.art);
    situation.counterFlag.push_back(side.counter);
    for (const Fighter& member : side.members) situation.member.push_back(SituationOf(member));
  }
  // Taking the queues leaves them empty, so an act is told in one situation and not repeated in
  // the next. If the result is thrown away, those acts are lost to the clients.
  return {.gvgSituationHistory = std::move(situation),
          .artHistory = std::exchange(battle.arts, {}),
          .ultimateArtHistory = std::exchange(battle.godActs, {}),
          .systemAiAct = std::exchange(battle.computerActs, {}),
          .watchUserNumLevel = battle.start.IsOfChampionship() ? SupportOf(battle) : 0};
}

// The viewer may be null, and then the cards are left out. Both lists of sides begin with the
// viewer's guild.
GvgBattleGetInfoRes InfoFor(const Battle& battle, int guildDataId, const Fighter* viewer) {
  const Side& own = battle.sides[guildDataId == battle.sides[1].Id()];
  // The comparison is true when the own side is the first, which picks index 1, and false
  // otherwise, which picks index 0.
  const Side& foes = battle.sides[&own == &battle.sides[0]];
  GvgBattleGetInfoRes info;
  info.gvgData.gvgDataId = battle.start.id.gvgDataId;
  info.gvgData.isGvgFinished = battle.IsOver();
  info.gvgData.battleNum = battle.start.id.battleNum;
  info.gvgData.ownGuildDataId = own.Id();
  info.gvgData.enemyGuildDataId = foes.Id();
  info.gvgData.siegeMode = SiegeModeOf(battle);
  info.general = GeneralOf(battle, own.Id());
  for (const Side* side : {&own, &foes}) {
    info.guild.push_back(RecordOf(battle, *side, side == &own));
    info.guildShip.push_back(
        {side->Id(), side->team.shipPartsBodyMstId, side->team.shipPartsRoofMstId, side->team.shipPartsAttachedMstId});
    for (const Fighter& member : side->members) info.member.emplace_back(member).LoadSituation(SituationOf(member));
    info.art.push_back(side->art);
    info.counterFlag.push_back(side->counter);
  }
  if (viewer) info.card = CardsOf(*viewer);
  info.siege = battle.siege;
  for (const auto& god : battle.gods) {
    GvgBattleUltimateArtInfo offered;
    offered.artMstId = god.artMstId;
    offered.ultimateArtMethodMstId = god.ultimateArtMethodMstId;
    info.ultimateArtList.push_back(offered);
  }
  // The gods are told twice: above with their two ids alone, here with the whole records.
  info.gvgUltimateArtInfo = {battle.start.id.gvgDataId, battle.gods};
  return info;
}

std::vector<GvgBattleCardRecord> CardsOf(const Fighter& member) { return {member.cards.begin(), member.cards.end()}; }

// Whether an art is used up is asked of the whole guild and by its unique id, so a mate's use
// counts as well. An art that the master data doesn't know stays in the list with just the
// fighter's own values.
std::vector<GvgBattleUserArtRecord> ArtsOf(Battle& battle, const Fighter& member) {
  std::vector<GvgBattleUserArtRecord> arts;
  const Side& side = battle.SideOf(member.guildDataId);
  for (const BattleArt& own : member.arts) {
    auto& told = arts.emplace_back(own);
    const auto* art = battle.master.Find(&Varek::Data::Mst::ArtMstRecord::artMstId, own.artMstId);
    if (!art) continue;
    told.isGuildAlreadyUsed = std::ranges::count(side.usedArtUniqueIds, art->artUniqueId) > 0;
    told.leadTime = LeadTimeOf(battle, side, own, *art);
  }
  return arts;
}

// Filled by position, so the order must follow the fields of the record. Swapping neighbours such
// as attack and magicAttack would still compile.
DeckCharacterStateRecord StateOf(const Fighter& member) {
  return {member.userId,      member.characterMstId, member.baseCharacterMstId,
          member.cardMstId,   member.deckId,         member.deckChangeAvailableTime,
          member.attack,      member.magicAttack,    member.defence,
          member.magicDefence};
}

// Battle number 2 of data id 15 gives "gvg_2_15". Clients learn this name from GeneralOf and the
// pushes go to the same one, so both must come from here.
std::string RoomOf(GuildBattleId id) { return fmt::format("gvg_{}_{}", id.battleNum, id.gvgDataId); }

// Doesn't ask whether the battle is over: called earlier, it gives the points so far. Side A is
// the battle's side 0.
GuildBattleOutcome OutcomeOf(const Battle& battle) {
  return {battle.start.id,
          battle.start.startTime,
          battle.start.endTime,
          battle.start.type,
          OutcomeOf(battle, battle.sides[0]),
          OutcomeOf(battle, battle.sides[1]),
          battle.gods};
}

}  // namespace Standin::GuildBattle

namespace Standin {

// Everything is summed except the highest single value: a total of 50 with most 30, joined by a
// total of 40 with most 40, gives 90 and 40.
void DeedTally::Add(const DeedTally& more) {
  total += more.total;
  count += more.count;
  most = std::max(most, more.most);
  kills += more.kills;
  receivers += more.receivers;
}

// A card without that deed adds nothing, so a member who never did it gets an empty tally.
DeedTally GuildBattleMember::Total(GuildDeed deed) const {
  DeedTally all;
  for (const CardDeeds& card : cards)
    if (const auto found = card.deeds.find(deed); found != card.deeds.end()) all.Add(found->second);
  return all;
}

// Null if nobody has that id. The pointer leads into the members and is stale once that list
// changes.
const GuildBattleMember* GuildBattleSide::Find(int userId) const {
  const auto found = std::ranges::find(members, userId, &GuildBattleMember::userId);
  return found == members.end() ? nullptr : &*found;
}

}  // namespace Standin
