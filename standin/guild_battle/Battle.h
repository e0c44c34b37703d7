#pragma once
#include <algorithm>
#include <array>
#include <functional>

#include "game/net/gvg_battle/GvgBattleCalls.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"
#include "standin/card/BattleSkills.h"
#include "standin/guild/GuildBattles.h"

// A battle between guilds. Plain functions play it on from its beginning, its dice and the players' commands. They know
// no socket and no clock: the same battle with the same commands gives the same pushes, now and whenever somebody wants
// to see it again. What they refuse throws ApiError and changes nothing.
//
//   Battle battle(stored, world.Master());
//   PassTo(battle, world.Now(), {.onSituation = push});
//   CarryOut(battle, {id, now, userId, CommandType::PlayCard, {cardDataId, ownRank, enemyRank}}, …);
namespace Standin::GuildBattle {

using namespace Varek::Data::GvgBattle;
using namespace Varek::Net::Socket::GvgBattle::Response;
using Engine::DateTime;
using Varek::ActionType;

constexpr int commandRefused = 12'005;

// Times are seconds.
constexpr struct {
  int frontRow = 5, handSize = 5, sampleCards = 10;
  double coolTime = 2.5;
  int afterglow = 10;            // the last situation is told again for so long
  int recordedEve = 10;          // recordings begin so long before the battle
  int firstEndId = 900'000'000;  // from here on, a situation is the last one

  int maxSp = 600, attackSp = 5, chainSp = 10, reloadSp = 30, revivalSp = 80, rowSp = 40, deckSp = 60;
  int deckInterval = 60;

  // The hunt for SP. The special attack yields more of those it strikes.
  int mostEnemies = 8, rarePercent = 40, normalSp = 8, rareSp = 20, specialPoint = 5, specialPercent = 200;

  int computerInterval = 7, computerHunt = 18, computerRevival = 28, computerSummons = 200;
  int healBelowPercent = 70, revivedPercent = 60;

  double damage = 0.4, healing = 0.65, perChainedEnemy = 0.35, perComboHit = 0.0008, perCounterLevel = 0.25;
  double godFactor = 1.3;
  double boost = 1.5;  // of a skill whose condition is met
  int maxComboBonusHits = 501, combo48 = 48, combo48Percent = 10, missPercent = 5, lowHpPercent = 30;
  int perBuffLevel = 50;  // in tenths of a percent, as an effect's value is
  int fading = 4;         // of that value, every second

  int healedHpPerPoint = 3, pointsPerBuff = 20, pointsPerKill = 300, pointsPerShip = 3'000;

  // A siege, and the field after it, last at least as long as clients need to show the change.
  int siegeTime = 60, leastSiege = 20, leastField = 45, counterTime = 60;
  double shipDamage = 0.95;
  int repairPercent = 4;  // of a besieged ship's HP, whenever a member helps the crew
  int computerRepairSp = 300;

  // Gods are called at these shares of the battle. The movie of one that comes takes ten seconds.
  std::array<double, 2> godTimes{0.2, 0.6};
  int omen = 8, call = 60, movie = 16, godStrike = 5, godLasts = 90, godPower = 350;
} rules;

// What is left of a level still counts as one, or a slight effect would be gone after a second.
inline int LevelOfEffect(int value) {
  const int rest = rules.perBuffLevel - 1;
  return (value < 0 ? value - rest : value + rest) / rules.perBuffLevel;
}

inline DateTime WholeSecond(DateTime time) {
  return DateTime::FromTicks(time.Ticks() - time.Ticks() % Engine::TimeSpan::PerSecond);
}

// --- The server's own tables

// How a card's auto skill helps the skill that it is used with.
struct AutoSkillMstRecord {
  std::vector<int> skillMstIds, percents;  // for each of the ids
  std::string helps;                       // "damage", "magic", "healing", "support" or "hindrance"
  int chancePercent{};
  bool needsLowHp{}, givesSpBack{};
  int missPercent{};

  RECORD(AutoSkillMstRecord, skillMstIds, percents, helps, chancePercent, needsLowHp, givesSpBack, missPercent)
};

// What arts do beside their effects.
struct GuildArtMstRecord {
  int artMstId{};
  int everySeconds{};            // its effects come again while it lasts; 0: they last as long as it does
  int enemyArtSeconds{};         // the other guild's art ends so much sooner
  int secondsPerKill{};          // it lasts longer for each enemy who falls
  int sooner{};                  // a lasting one: later arts of the guild are prepared in so many percent less time
  int ultimateArtMethodMstId{};  // it is a god, and this is how both guilds call it

  RECORD(GuildArtMstRecord, artMstId, everySeconds, enemyArtSeconds, secondsPerKill, sooner, ultimateArtMethodMstId)
};

// --- What is kept

// A set with which a member can fight.
struct Gear {
  GvgBattleDeckRecord deck;
  int maxHp{}, attack{}, magicAttack{}, defence{}, magicDefence{};
  std::vector<BattleCard> cards;
  std::vector<BattleArt> arts;

  RECORD(Gear, deck, maxHp, attack, magicAttack, defence, magicDefence, cards, arts)
};

// What a member with an account has brought: the main set first.
struct Equipment {
  int userId{};
  bool swapsRows{};  // others may take the member's place in front
  int decorationBody{}, decorationIcon{};
  std::vector<Gear> gear;

  RECORD(Equipment, userId, swapsRows, decorationBody, decorationIcon, gear)
};

struct StoredBattle {
  GuildBattleId id;
  DateTime openTime, startTime, endTime;
  int type{}, round{};
  int64_t seed{};
  GuildTeam teamA, teamB;
  std::vector<Equipment> equipment;
  int chatRoomA{}, chatRoomB{};
  // How it ended or the season has decided, and what the members fight for: a battle that is played again ends so.
  int64_t pointsA = -1, pointsB = -1, foughtA{}, foughtB{};
  bool isSettled{};  // the season and the members have what follows from its end

  RECORD(StoredBattle, id, openTime, startTime, endTime, type, round, seed, teamA, teamB, equipment, chatRoomA,
         chatRoomB, pointsA, pointsB, foughtA, foughtB, isSettled)

  bool IsOfChampionship() const { return type == static_cast<int>(gvgType::VozQualifier); }
  int SecondsTo(DateTime time) const { return static_cast<int>((time - startTime).TotalSeconds()); }
  int ChatRoomOf(int guildDataId) const { return guildDataId == teamB.guildDataId ? chatRoomB : chatRoomA; }
};

// Numbers are kept: new ones go to the end.
ENUM(CommandType, Join, Part, SetAuto, Attack, AttackShip, PlayCard, Revive, ReviveGuild, SwapRows, ChangeDeck, Summon,
     ReloadDeck, OpenWave, EndHunt, CallGuild, Debug, Ask, Enlist, Equip)
// For developers, in the order of their calls.
enum class DebugDeed {
  ResetArts,
  KillSelf,
  KillOwnFront,
  KillEnemyFront,
  KillOwnGuild,
  ReviveOwnFront,
  SetTinyHp,
  ShortenSiege,
  DamageShip,
  EmptySp,
  FillSp,
  CallGod,
  RaiseGodCount,
  AllowNotification,
  SetAllAuto
};

// One who becomes a member of a guild when the others have gathered.
struct Newcomer {
  int guildDataId{};
  SamplePlayerRecord player;
  Equipment equipment;

  RECORD(Newcomer, guildDataId, player, equipment)
};

struct BattleCommand {
  GuildBattleId id;
  DateTime time;
  int userId{};
  CommandType type{};
  std::vector<int> numbers;
  std::optional<Newcomer> newcomer;    // who enlists
  std::optional<Equipment> equipment;  // what a member brings in place of the former

  RECORD(BattleCommand, id, time, userId, type, numbers, newcomer, equipment)

  int Number(size_t place) const { return place < numbers.size() ? numbers[place] : 0; }
};

// --- What follows from it

struct Fighter : GvgBattleGuildMemberRecord {
  std::vector<Gear> gear;  // the one in use first
  std::vector<BattleCard> cards;
  std::vector<BattleArt> arts;
  DateTime readyAt, fellAt, nextAction;
  int totalPower{}, waveSp{};                // SP that the waves which were asked for can still yield
  double attackWorth = 1, defenceWorth = 1;  // of these values in a fight
  bool hasAccount{}, isConnected{}, swapsRows{}, hasSummoned{};
  std::optional<DateTime> huntEnd;  // while the computer hunts for SP
  GuildBattleMember deeds;

  bool IsFront() const { return partySequence == static_cast<int>(PartySequenceType::Front); }
  bool IsLed() const { return aiModeStatus || !isConnected; }
  bool HasCards() const {
    return std::ranges::any_of(cards, [](const auto& card) { return !card.Is(StatusType::Dead); });
  }
};

struct Side {
  GuildTeam team;
  std::vector<Fighter> members;
  int64_t score{};  // as it was fought
  int comboCount{}, comboUserId{}, bestCombo{}, siegeWinCount{}, godCount{};
  DateTime combo48EndTime, nextSummons, nextArtEffect;
  GvgBattleArtRecord art;
  bool hasArtStruck{};
  std::vector<int> usedArtUniqueIds;
  std::vector<GvgBattleEternalArtRecord> eternalArts;
  GvgBattleCounterFlagRecord counter;
  bool isCalled{};  // a notification has gone to the guild

  int Id() const { return team.guildDataId; }
  Fighter* Find(int userId);
  Fighter* AtRank(int memberRank);
  bool AnyStandsInFront() const;
};

struct Battle {
  Battle(const StoredBattle& start, MasterData& master);  // when its guilds gather (Cast.cpp)

  const StoredBattle start;
  MasterData& master;
  DateTime now;  // up to which it has been played
  int64_t dice;
  int lastHistoryId = 0, lastEndId = rules.firstEndId;
  std::array<Side, 2> sides;

  GvgBattleSiegeValue siege;  // without a guildDataId there is none
  DateTime fieldFrom;
  GvgBattleUltimateArtValue god;
  std::vector<Varek::Data::GvgOutBattle::GvgUltimateArtRecord> gods;
  size_t godsCalled = 0;
  DateTime nextGodPhase;

  // Since the last situation.
  GvgBattleUserActRes computerActs;
  GvgBattleStartArtData arts;
  GvgBattleStartUltimateArtData godActs;

  std::vector<GuildBattleLogLine> log;
  bool keepsLog = false;

  int Roll(int below);  // from 0
  bool IsEve() const { return now < start.startTime; }
  bool IsOver() const { return now >= start.endTime; }
  bool IsSiege() const { return siege.guildDataId; }
  Side& SideOf(int guildDataId) { return sides[guildDataId == sides[1].Id()]; }
  Side& FoesOf(const Side& side) { return sides[&side == &sides[0]]; }
  const Side& FoesOf(const Side& side) const { return sides[&side == &sides[0]]; }
  GvgBattleSiegeMode ModeOf(const Side& side) const;
  Fighter* Find(int userId);
  int64_t PointsOf(const Side& side) const { return Shown(side, side.score); }
  int64_t Shown(const Side& side, int64_t score) const;  // of a battle whose end is known
};

// Who wants to hear what is told. Without anybody the situations aren't made.
struct Hearers {
  std::function<void(const GvgBattleUserActRes&)> onAct;
  std::function<void(const GvgBattleSystemScheduleInfoRes&)> onSituation;
  std::function<void(const Fighter&)> onDeckChange;
};

// --- Its course (Course.cpp)

// Second by second; never back, and not past the end's afterglow.
void PassTo(Battle& battle, DateTime time, const Hearers& hearers = {});
void BeginSiege(Battle& battle, Side& besieger);
void EndSiege(Battle& battle, bool isSunk);
void CallGod(Battle& battle);
bool IsStruckByGod(const Battle& battle);  // everybody watches

// --- Commands (Commands.cpp)

// Gives the answer to the few that have one: the SP that were spent, or that the member has.
int CarryOut(Battle& battle, const BattleCommand& command, const Hearers& hearers = {});

// --- Actions (Actions.cpp)

void RequireInBattle(bool holds, const char* reason);
void RequireReady(const Battle& battle, const Fighter& member, int sp);
void Spend(Battle& battle, Fighter& member, int sp);
int CostOf(const Battle& battle, const Side& side, const BattleCard& card);
bool Reaches(Battle& battle, const Fighter& member, int skillMstId);  // anybody at all
GvgBattleUserActRes Strike(Battle& battle, Fighter& member, const std::vector<int>& enemyRanks);
GvgBattleUserActRes StrikeShip(Battle& battle, Fighter& member);
GvgBattleUserActRes Play(Battle& battle, Fighter& member, BattleCard& card);
GvgBattleUserActRes Revive(Battle& battle, Fighter& member, const std::vector<Fighter*>& fallen);
// The member first, then whoever stands further in front. The ship is mended with them, and when all stand, too.
GvgBattleUserActRes ReviveGuild(Battle& battle, Fighter& member);
void RequireSummons(Battle& battle, const Fighter& member, int artMstId);
void Summon(Battle& battle, Fighter& member, int artMstId);
// In seconds, from the call on.
int LeadTimeOf(Battle& battle, const Side& side, const BattleArt& own, const Varek::Data::Mst::ArtMstRecord& art);
void AdvanceArt(Battle& battle, Side& side);
// What the arts of both guilds do to the members' values while they last, from ActionFlag::AttackBuff on.
using HeldEffects = std::array<int, 4>;
HeldEffects EffectsHeldOn(const Battle& battle, const Side& side);
void StrikeWithGod(Battle& battle);
void Fell(Battle& battle, Fighter& member);
void Lead(Battle& battle, Fighter& member);          // the computer acts for the member (Computer.cpp)
int RestOf(const Battle& battle, const Side& side);  // in seconds, between two of its actions
void EndComputersHunt(const Battle& battle, Fighter& member);

// --- Who fights (Cast.cpp)

Equipment EquipmentOf(Player& player);
std::vector<Equipment> EquipmentOf(World& world, const GuildTeam& team);
std::vector<Varek::Data::GvgOutBattle::GvgUltimateArtRecord> ChooseGods(MasterData& master, int64_t& dice);
void Enlist(Battle& battle, const Newcomer& newcomer);  // behind the others; does nothing for who is there already
void Equip(Battle& battle, Fighter& member, const Equipment& equipment);
void TakeGear(Battle& battle, Fighter& member, size_t place);
void Deal(Battle& battle, Fighter& member);

// --- What clients are told (Reports.cpp)

GvgBattleSystemScheduleInfoRes TakeSituation(Battle& battle);
Varek::Net::Http::GvgBattle::GvgBattleGetInfoRes InfoFor(const Battle& battle, int guildDataId, const Fighter* viewer);
std::vector<GvgBattleCardRecord> CardsOf(const Fighter& member);
std::vector<GvgBattleUserArtRecord> ArtsOf(Battle& battle, const Fighter& member);
DeckCharacterStateRecord StateOf(const Fighter& member);
GuildBattleOutcome OutcomeOf(const Battle& battle);

// --- What members talk of (Talk.cpp)

struct Scene {
  explicit Scene(const Battle& battle);

  bool isEve{}, isLate{};
  int besieger{};
  size_t godsCalled{};
  std::array<int, 2> shipsSunk{};  // by each side
};
// What the guild has to say something to, as the chat's occasions are named; empty once it is over.
std::string NewsSince(const Scene& before, const Battle& battle, const Side& own);

// --- The log (Log.cpp)

// The lines of an action. It may have had no effect on anybody.
void Note(Battle& battle, const GvgBattleUserActInfluenceData& action,
          const std::vector<GvgBattleUserActInfluenceData>& effects, int points, int combo, int autoSkillMstId);
void NoteArt(Battle& battle, const Side& side, const std::string& what);
void NoteGod(Battle& battle, const Side& winner, ActionType type, const std::string& what);

// By which documents are queried: seconds since 1970, everywhere the same.
double MicroTime(DateTime japanTime);

// The name of its room on the relay.
std::string RoomOf(GuildBattleId id);

}  // namespace Standin::GuildBattle
