/*
 * Builds the two sides of a guild battle from what is stored about guilds, players and sample
 * members. TeamOf and TeamsOf decide who fights and in what order, and EquipmentOf turns an
 * account's decks into gear sets. The Battle constructor then seats each member in team order, so
 * the place in the list becomes the rank and decides the row. Seating ends in TakeGear, which
 * copies one gear set into the fighter's own values and deals a hand. Later changes of gear go the
 * same way, so the set in use is at the front of the fighter's list.
 */
#include <cmath>

#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/CharacterMstRecords.h"
#include "game/data/mst/JobMstRecords.h"
#include "standin/Dice.h"
#include "standin/card/Decks.h"
#include "standin/guild/Finalists.h"
#include "standin/guild/GuildLife.h"
#include "standin/guild_battle/Battle.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/Profiles.h"

namespace Standin::GuildBattle {
namespace {

using namespace Varek::Data::Mst;

constexpr int frontRole = 1;

// --- Members with an account

Gear GearOf(Player& player, const StoredDeck& stored) {
  MasterData& master = player.world.Master();
  EquippedDeck deck = ReadDeck(player, stored.deckDataId);
  AddBattleSkills(player, deck, false);
  Gear gear{.deck = {.deckDataId = stored.deckDataId,
                     .isMainDeck = stored.isGvg,
                     .deckName = deck.totals.deckName,
                     .characterMstId = deck.Figure(),
                     .baseCharacterMstId = deck.job.characterMstId,
                     .characterLevel = deck.job.level,
                     .characterMaxLevel = deck.job.maxLevel,
                     .totalPower = deck.totals.totalPower},
            .maxHp = deck.totals.maxHp,
            .attack = deck.totals.attackTotalPower,
            .magicAttack = deck.totals.magicAttackTotalPower,
            .defence = deck.totals.defenceTotalPower,
            .magicDefence = deck.totals.magicDefenceTotalPower};
  // The reduction hangs on the character of the job, so it is read once and holds alike for each
  // card of this deck.
  const int spReductionLevel = BoardBonusOf(player, deck.job.characterMstId).gvgSpReductionLevel;
  for (const auto& slot : deck.SlotsOf(DeckSlotType::MainWeapon)) {
    // A skill of zero on the owned card means it has none of its own, and the one from its master
    // record steps in. The auto skill below falls back the same way.
    const int skillMstId = slot.card.frontSkillMstId ? slot.card.frontSkillMstId : slot.master->frontSkillMstId;
    auto& card = gear.cards.emplace_back(
        CardForBattle(master, *slot.master, slot.card.cardDataId, skillMstId, slot.card.frontSkillLevel));
    card.autoSkillMstId = slot.card.autoSkillMstId ? slot.card.autoSkillMstId : slot.master->autoSkillMstId;
    // A stored level of zero counts as level 1, so a skill taken from the master record still has
    // a usable level.
    card.autoSkillLevel = std::max(1, slot.card.autoSkillLevel);
    card.spReductionRate = strengths.spReductionPerLevel * spReductionLevel;
  }
  for (const auto& slot : deck.SlotsOf(DeckSlotType::MainArt))
    if (slot.master->artMstId)
      gear.arts.push_back(
          {{.artMstId = slot.master->artMstId, .cardMstId = slot.card.cardMstId}, slot.card.limitBreakCount});
  return gear;
}

// With ten times the power a player is half as strong again, or one of the third week would win nearly each battle.
// Attack and defence count apart, as better armour would weaken blows.
double WorthOf(int values, double usualShare) {
  // Worth is a factor per point of attack or defence, and it falls as the points rise. At a power
  // of 1 or less it stays at 2.6, so below that strength grows in step with the points.
  constexpr double ofNewcomer = 2.6, perTenfold = 1.55;
  // Dividing by the usual share turns a partial sum back into a full power in thousands: 5200
  // points at a share of 0.52 give 10. The floor of 1 keeps the logarithm from going below zero
  // and the division below from meeting zero.
  const double power = std::max(1.0, values / usualShare / 1000);
  // For a power of 10 this is 2.6 * 1.55 / 10 = 0.403. So 5200 points count as about 2096, where
  // 520 points at 2.6 count as 1352: ten times the points, 1.55 times the effect.
  return ofNewcomer * std::pow(perTenfold, std::log10(power)) / power;
}

// --- Sample members, who fight with what fits their job

struct Armoury {
  // Sorts the card table once into what front and back members can carry, so that seating many
  // samples needs no further scan. The lists hold pointers into the master's records, so an
  // Armoury must not outlive the master data.
  explicit Armoury(MasterData& master) : master(master) {
    constexpr int weapon = 1, lastBackKind = 4;
    for (const auto& card : master.All<CardMstRecord>()) {
      // Cards with an evolution level are left out, so samples carry base cards.
      if (card.evolutionLevel) continue;
      if (card.cardType == weapon) (card.cardDetailType > lastBackKind ? front : back).push_back(&card);
      // This test stands apart from the card type, so a weapon with an art would go into both
      // lists.
      if (card.artMstId) nightmares.push_back(&card);
    }
  }

  // Makes up a gear set from strength, level and user ID alone, without dice, so the same sample
  // gets the same set each time it is asked for.
  Gear GearOf(const SamplePlayerRecord& player) const {
    const auto* job = master.Find(&CharacterMstRecord::characterMstId, player.characterMstId);
    // A character without a master record counts as a front fighter.
    const bool isFront = !job || job->rolePosition == frontRole;
    // Ten times as much is not ten times as good, or most battles would be over before they begin.
    const double all = 1500 + 1000 * std::log10(std::max(1000, player.BattleStrength()) / 1000.0);
    // The four percentages of a row add up to 100, so both rows spend the same total. Strength
    // 10,000 gives 1500 + 1000 * 1 = 2500, of which a front member puts 40 percent, 1000, into
    // attack.
    const auto share = [&](int percent) { return static_cast<int>(all * percent / 100); };
    Gear gear{.deck = {.deckDataId = player.userId,
                       .isMainDeck = true,
                       .characterMstId = player.characterMstId,
                       .baseCharacterMstId = player.characterMstId,
                       .totalPower = player.totalPower},
              .maxHp = MaxHpOfRank(master, player.level),
              .attack = share(isFront ? 40 : 15),
              .magicAttack = share(isFront ? 15 : 35),
              .defence = share(isFront ? 25 : 20),
              .magicDefence = share(isFront ? 20 : 30)};
    const auto& weapons = isFront ? front : back;
    // No more cards than the list holds, so the walk below meets no card twice. With an empty list
    // the count is zero and the remainder by its size is not computed.
    const size_t count = std::min<size_t>(weapons.size(), rules.sampleCards);
    for (size_t i = 0; i < count; i++) {
      // The user ID sets the starting point and the walk wraps round. In a list of 20, user 9
      // starts at 27 % 20 = 7 and goes on with 8, 9 and so on.
      const CardMstRecord& card = *weapons[(player.userId * 3 + i) % weapons.size()];
      // Sample cards have no stored ID, so they are numbered from 1. PlayCard finds cards by this
      // number, so it has to be unique within the set.
      gear.cards.push_back(CardForBattle(master, card, static_cast<int>(i) + 1, card.frontSkillMstId, 1));
      gear.cards.back().autoSkillMstId = card.autoSkillMstId;
    }
    if (!nightmares.empty()) {
      const CardMstRecord& nightmare = *nightmares[player.userId % nightmares.size()];
      gear.arts.push_back({{.artMstId = nightmare.artMstId, .cardMstId = nightmare.cardMstId}});
    }
    return gear;
  }

  MasterData& master;
  std::vector<const CardMstRecord*> front, back, nightmares;
};

// Replaces the whole list of gear sets but not the values in use. HP, attack and hand still come
// from the old set until TakeGear runs.
void Bring(Fighter& member, const Equipment& equipment) {
  member.gear = equipment.gear;
  member.swapsRows = equipment.swapsRows;
  member.battleDecorationBody = equipment.decorationBody;
  member.battleDecorationIcon = equipment.decorationIcon;
}

// Without equipment the member counts as a sample: one made-up gear set, and consent to trade
// rows. Attack and defence are still unset on return, as TakeGear fills them in.
Fighter FighterOf(const SamplePlayerRecord& player, const Armoury& armoury, const Equipment* equipment, int rank) {
  const auto row = rank <= rules.frontRow ? PartySequenceType::Front : PartySequenceType::Back;
  Fighter member{{.userId = player.userId,
                  .level = player.level,
                  .name = player.name,
                  .isAi = 1,
                  .isParticipating = static_cast<int>(ParticipatingMode::On),
                  .partySequence = static_cast<int>(row),
                  .memberRank = rank,
                  .gvgSp = rules.maxSp,
                  .gvgSpMax = rules.maxSp}};
  member.hasAccount = equipment;
  if (equipment) {
    Bring(member, *equipment);
  } else {
    member.swapsRows = true;
    member.gear.push_back(armoury.GearOf(player));
  }
  return member;
}

}  // namespace

std::vector<Varek::Data::GvgOutBattle::GvgUltimateArtRecord> ChooseGods(MasterData& master, int64_t& dice) {
  std::vector<Varek::Data::GvgOutBattle::GvgUltimateArtRecord> gods;
  // Taken as a copy, since entries are struck off below while the master table must stay whole.
  std::vector<GuildArtMstRecord> all = master.All<GuildArtMstRecord>();
  std::erase_if(all, [](const auto& art) { return art.ultimateArtMethodMstId == 0; });
  while (!all.empty() && gods.size() < rules.godTimes.size()) {
    // Each draw removes its art, so none comes twice. With three left the roll is below 3, then
    // below 2. If the arts run out first, there are fewer gods than times.
    const auto chosen = all.begin() + Standin::Roll(dice, static_cast<int>(all.size()));
    gods.push_back({chosen->artMstId, chosen->ultimateArtMethodMstId});
    all.erase(chosen);
  }
  return gods;
}

Equipment EquipmentOf(Player& player) {
  const Decoration decoration = DecorationOf(player);
  Equipment equipment{.userId = player.account.userId,
                      .swapsRows = UserDataOf(player).isFrontRowChange,
                      .decorationBody = decoration.body,
                      .decorationIcon = decoration.icon};
  // Decks marked for neither the main nor the sub set of a guild battle are left out, so the list
  // may end up empty. Seat treats such an account as a sample.
  for (const StoredDeck& deck : DecksOf(player))
    if (deck.isGvg || deck.isGvgSubSet) equipment.gear.push_back(GearOf(player, deck));
  // The main deck has to come first, because a fighter starts with the set at place 0. The other
  // sets keep their stored order.
  std::ranges::stable_partition(equipment.gear, [](const Gear& gear) { return gear.deck.isMainDeck; });
  return equipment;
}

std::vector<Equipment> EquipmentOf(World& world, const GuildTeam& team) {
  // Members without an account are skipped, so the result can be shorter than the team. It has to
  // be matched by user ID, not by position.
  std::vector<Equipment> all;
  for (const auto& member : team.members)
    if (Player* player = world.Find(member.userId)) all.push_back(EquipmentOf(*player));
  return all;
}

// Whoever else is there, each has the same hand.
static void TakeMainGear(Battle& battle, Fighter& member) {
  // The hand is drawn from the seed plus the user ID, and the battle's own dice are put back
  // afterwards. Equipping one member therefore shifts no later roll and no other member's hand.
  const int64_t dice = std::exchange(battle.dice, battle.start.seed + member.userId);
  TakeGear(battle, member, 0);
  battle.dice = dice;
}

void Equip(Battle& battle, Fighter& member, const Equipment& equipment) {
  Bring(member, equipment);
  TakeMainGear(battle, member);
}

static Fighter& Seat(Battle& battle, Side& side, const SamplePlayerRecord& player, const Armoury& armoury,
                     const Equipment* equipment) {
  // Counted before the member is added, so ranks start at 1 and follow the order of seating.
  const int rank = static_cast<int>(side.members.size()) + 1;
  const bool hasAccount = equipment && !equipment->gear.empty();
  Fighter& member = side.members.emplace_back(FighterOf(player, armoury, hasAccount ? equipment : nullptr, rank));
  member.guildDataId = side.Id();
  TakeMainGear(battle, member);
  // Neighbours act one after the other, and the two guilds in turn.
  const int turn = rank * 3 + (&side == &battle.sides[1]);
  member.nextAction = battle.start.startTime.AddSeconds(2 + turn % rules.computerInterval);
  return member;
}

// Whoever is in the battle already is left as they are, so enlisting twice does no harm to ranks
// or HP.
void Enlist(Battle& battle, const Newcomer& newcomer) {
  if (battle.Find(newcomer.player.userId)) return;
  Fighter& member =
      Seat(battle, battle.SideOf(newcomer.guildDataId), newcomer.player, Armoury(battle.master), &newcomer.equipment);
  // Latecomers stand behind even if their rank would put them in the front row.
  member.partySequence = static_cast<int>(PartySequenceType::Back);
  // Seat reckons from the start of the battle, which may lie far back by now.
  member.nextAction = std::max(member.nextAction, battle.now);
}

Battle::Battle(const StoredBattle& stored, MasterData& master)
    : start(stored), master(master), now(stored.openTime), dice(stored.seed), fieldFrom(stored.startTime) {
  const Armoury armoury(master);
  for (size_t i = 0; i < sides.size(); i++) {
    Side& side = sides[i];
    side.team = i ? start.teamB : start.teamA;
    side.art.guildDataId = side.counter.guildDataId = side.Id();
    // The first side waits half the interval and the second all of it, so their first summons
    // don't fall together.
    side.nextSummons = start.startTime.AddSeconds(rules.computerSummons * (i + 1) / 2);
    for (const auto& player : side.team.members) {
      // Equipment is matched by user ID, and a member with none in the stored battle is seated as
      // a sample.
      const auto equipment = std::ranges::find(start.equipment, player.userId, &Equipment::userId);
      Seat(*this, side, player, armoury, equipment == start.equipment.end() ? nullptr : &*equipment);
    }
  }
  // The gods hang on the seed alone, whatever seating did before. The dice then run on from where
  // this choice left them, so moving it would change later rolls.
  dice = start.seed;
  gods = ChooseGods(master, dice);
}

int Battle::Roll(int below) { return Standin::Roll(dice, below); }

// Fallen members stay fallen, and the others keep their share of HP.
void TakeGear(Battle& battle, Fighter& member, size_t place) {
  // The set in use lives at the front, and ChangeDeck relies on that to refuse it. The list must
  // not be empty, and a place beyond its end throws.
  std::swap(member.gear.front(), member.gear.at(place));
  const Gear& gear = member.gear.front();
  // A fighter who has no maximum yet is being seated, and starts with full HP.
  const double share = member.maxHp ? 1.0 * member.hp / member.maxHp : 1;
  member.deckId = gear.deck.deckDataId;
  member.characterMstId = gear.deck.characterMstId;
  member.baseCharacterMstId = gear.deck.baseCharacterMstId;
  member.jobMstId = gear.deck.baseCharacterMstId;
  const auto* job = battle.master.Find(&JobMstRecord::jobMstId, member.jobMstId);
  member.roleType = job ? job->roleType : 0;
  member.totalPower = gear.deck.totalPower;
  member.maxHp = gear.maxHp;
  // With 300 of 1200 HP the share is 0.25, so a set with 2000 HP gives 500. A tiny share still
  // leaves 1 HP, or rounding down would fell someone who stands.
  member.hp = share > 0 ? std::max(1, static_cast<int>(gear.maxHp * share)) : 0;
  member.attack = gear.attack;
  member.magicAttack = gear.magicAttack;
  member.defence = gear.defence;
  member.magicDefence = gear.magicDefence;
  if (member.hasAccount) {
    member.attackWorth = WorthOf(gear.attack + gear.magicAttack, 0.52);
    member.defenceWorth = WorthOf(gear.defence + gear.magicDefence, 0.48);
  }
  // The fighter plays with a copy, so the set in the list stays untouched and gives unplayed cards
  // when it is taken up again.
  member.cards = gear.cards;
  member.arts = gear.arts;
  member.cardMstId = gear.cards.empty() ? 0 : gear.cards.front().cardMstId;
  member.useArtMstId = gear.arts.empty() ? 0 : gear.arts.front().artMstId;
  Deal(battle, member);
}

void Deal(Battle& battle, Fighter& member) {
  DealCards(member.cards, rules.handSize, [&](int below) { return battle.Roll(below); });
}

Fighter* Side::Find(int userId) {
  const auto found = std::ranges::find(members, userId, &Fighter::userId);
  return found == members.end() ? nullptr : &*found;
}
Fighter* Side::AtRank(int memberRank) {
  const auto found = std::ranges::find(members, memberRank, &Fighter::memberRank);
  return found == members.end() ? nullptr : &*found;
}
bool Side::AnyStandsInFront() const {
  return std::ranges::any_of(members, [](const Fighter& member) { return member.IsFront() && member.hp > 0; });
}

Fighter* Battle::Find(int userId) {
  Fighter* member = sides[0].Find(userId);
  return member ? member : sides[1].Find(userId);
}

// The siege names the guild that besieges, and the other side is the one recovering. Outside a
// siege both are in the field.
GvgBattleSiegeMode Battle::ModeOf(const Side& side) const {
  if (!IsSiege()) return GvgBattleSiegeMode::Field;
  return siege.guildDataId == side.Id() ? GvgBattleSiegeMode::Siege : GvgBattleSiegeMode::Recovery;
}

int64_t Battle::Shown(const Side& side, int64_t score) const {
  const bool isA = &side == &sides[0];
  const int64_t points = isA ? start.pointsA : start.pointsB, fought = isA ? start.foughtA : start.foughtB;
  // Scales the score by points over what was fought for. With 300 points and 200 fought, a score
  // of 100 shows as 150. Multiplying first matters, as 300 / 200 in whole numbers would be 1.
  // Negative points or nothing fought leave the score as it is, which also avoids dividing by
  // zero.
  return points < 0 || fought == 0 ? score : score * points / fought;
}

}  // namespace Standin::GuildBattle

namespace Standin {

// Who has an account stands in front, unless they wish to stand behind. Who may be moved has that wish granted only
// with a job for it.
GuildTeam TeamOf(World& world, const StoredGuild& guild) {
  const auto data = GuildDataOf(world, guild);
  GuildTeam team{.guildDataId = guild.Id(),
                 .guildLevel = data.guildLevel,
                 .guildRank = data.guildRank,
                 .countryCode = data.guildCountryCode,
                 .ranking = data.ranking,
                 .winCount = data.gvgWin,
                 .loseCount = data.gvgLose,
                 .maxMember = data.maxMember,
                 .masterUserId = data.guildMasterUserId,
                 .guildName = data.guildName,
                 .shipPartsBodyMstId = guild.ship.fitted.shipPartsBodyMstId,
                 .shipPartsRoofMstId = guild.ship.fitted.shipPartsRoofMstId,
                 .shipPartsAttachedMstId = guild.ship.fitted.shipPartsAttachedMstId,
                 .siegeHp = data.siegeHp + data.siegeHpBonus};
  for (const auto& member : guild.members) {
    // A member whose user can't be found is left out, so the team may be smaller than the guild.
    const auto user = FindUser(world, member.userId);
    if (!user) continue;
    if (member.guildRoleMstId == Varek::guildSubMasterRole) team.submasterUserIds.push_back(member.userId);
    const auto* sample = FindSamplePlayer(world, member.userId);
    team.members.push_back({member.userId, user->name, user->level,
                            user->gvgCharacterMstId ? user->gvgCharacterMstId : user->currentCharacterMstId,
                            PowerForGuilds(*user), guild.Id(), member.guildRoleMstId, sample ? sample->strength : 0});
  }
  // Accounts in front get 0, samples 1 and accounts that wish to stand behind 2. Seat gives ranks
  // in this order, so samples fill the front before those. The sort is stable, so guild order
  // holds within each group.
  std::ranges::stable_sort(team.members, {}, [&](const SamplePlayerRecord& member) {
    Player* player = world.Find(member.userId);
    if (!player) return 1;
    const auto& user = UserDataOf(*player);
    const bool isMoved = user.isFrontRowChange && user.gvgJobRolePosition == GuildBattle::frontRole;
    return GuildSettingsOf(*player).rearguardGvgTimeType && !isMoved ? 2 : 0;
  });
  return team;
}

// An unknown guild gives an empty team, not an error.
GuildTeam TeamOf(World& world, int guildDataId) {
  const StoredGuild* guild = FindGuild(world, guildDataId);
  return guild ? TeamOf(world, *guild) : GuildTeam();
}

std::pair<GuildTeam, GuildTeam> TeamsOf(World& world, const GuildMatch& match) {
  std::pair teams(TeamOf(world, match.guildA), TeamOf(world, match.guildB));
  // Shortens a team without accounts when its opponent is led by a player. It loses its strongest
  // until it is no larger than the other: 12 against 9 drops the top three. The rest keep their
  // order, and so their rows follow from it.
  const auto meet = [&](GuildTeam& team, const GuildTeam& other) {
    const StoredGuild* opponent = FindGuild(world, other.guildDataId);
    const auto isPlayer = [&](const SamplePlayerRecord& member) { return world.Find(member.userId) != nullptr; };
    if (!opponent || !IsLedByPlayer(world, *opponent) || std::ranges::any_of(team.members, isPlayer)) return;
    while (team.members.size() > other.members.size())
      team.members.erase(std::ranges::max_element(team.members, {}, &SamplePlayerRecord::BattleStrength));
  };
  meet(teams.first, teams.second);
  meet(teams.second, teams.first);
  return teams;
}

}  // namespace Standin
