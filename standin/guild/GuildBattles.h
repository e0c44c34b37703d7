#pragma once
#include <functional>

#include "game/data/gvg_out_battle/GvgScheduleRecord.h"
#include "standin/guild/GuildSeason.h"

// What the rest of the server learns of the battles between guilds, which are fought in standin/guild_battle/. Kept of
// each are its beginning, its dice, what players have commanded and, once it is over, both guilds' points. All else
// follows from that and is worked out when somebody asks: what the members have done, the log, and the documents of
// those who watch.
//
//   const GuildBattleOutcome outcome = OutcomeOf(world, {match.gvgDataId});
//   const int64_t damage = outcome.SideOf(guild.Id()).Find(userId)->Total(GuildDeed::Damage).total;
//
// The season's battles need nothing more. Others are arranged, and take place by themselves:
//
//   ArrangeBattle(world, {{championshipId, 2}, startTime, endTime, gvgType::VozQualifier, 1, TeamOf(world, 3),
//   foreign});
namespace Standin {

constexpr int noSuchGuildBattle = 12'001, guildBattleIsOver = 12'002, guildBattleIsNotOver = 12'003;

// The client names a battle by both numbers. All battles of the season have the battleNum 1.
struct GuildBattleId {
  int gvgDataId{}, battleNum = 1;

  bool operator==(const GuildBattleId&) const = default;
  RECORD(GuildBattleId, gvgDataId, battleNum)
};

// --- What happened in a battle

// A member's deeds of one kind. The value is damage, points, HP, or levels of an effect.
struct DeedTally {
  int64_t total{};
  int count{}, most{};       // how often, and the highest value of one time
  int kills{}, receivers{};  // of all times together

  double Average() const { return count ? static_cast<double>(total) / count : 0; }
  double AverageReceivers() const { return count ? static_cast<double>(receivers) / count : 0; }
  void Add(const DeedTally& more);
};

enum class GuildDeed {
  Damage,
  GuildPoint,
  Recovery,
  AttackBuff,
  MagicAttackBuff,
  DefenceBuff,
  MagicDefenceBuff,
  AttackDebuff,
  MagicAttackDebuff,
  DefenceDebuff,
  MagicDefenceDebuff,
  Siege,  // damage to the other guild's ship
};

struct CardDeeds {
  int cardMstId{};  // 0: without a card
  int cardDetailType{}, skillLevel{};
  std::map<GuildDeed, DeedTally> deeds;
};

struct GuildBattleMember {
  int userId{}, level{}, characterMstId{}, cardMstId{}, partySequence{}, memberRank{};
  std::string name;
  int64_t guildPoint{};  // the members' points together are their guild's
  int comboCount{};      // to which the member has raised the guild's combo
  int usedSp{}, recoveredSp{};
  bool hasTakenPart{};  // was there, at least for a while
  std::vector<CardDeeds> cards;
  std::map<int, int> jobExp;  // of each job that has fought, however it looked

  DeedTally Total(GuildDeed deed) const;
};

struct GuildBattleSide {
  int guildDataId{}, guildRank{}, countryCode{};
  std::string guildName;
  int64_t guildPoint{};
  int comboCount{};  // the longest
  int siegeWinCount{};
  std::vector<GuildBattleMember> members;  // by memberRank

  const GuildBattleMember* Find(int userId) const;
};

struct GuildBattleOutcome {
  GuildBattleId id;
  Engine::DateTime startTime, endTime;
  int type{};  // a gvgType
  GuildBattleSide sideA, sideB;
  std::vector<Varek::Data::GvgOutBattle::GvgUltimateArtRecord> gods;  // that were called, and who won them

  const GuildBattleSide& SideOf(int guildDataId) const { return sideB.guildDataId == guildDataId ? sideB : sideA; }
  const GuildBattleSide& OpponentOf(int guildDataId) const { return &SideOf(guildDataId) == &sideA ? sideB : sideA; }
};

// Throws ApiError for a battle that there isn't, or that isn't over. One of the season in which no player fought ends
// as the season says.
GuildBattleOutcome OutcomeOf(World& world, GuildBattleId id);
// Of its first guild and of the other. One that is over need not be fought again for them.
std::pair<int64_t, int64_t> PointsOf(World& world, GuildBattleId id);
// Whom the guilds can call in a battle, which need not have begun.
std::vector<Varek::Data::GvgOutBattle::GvgUltimateArtRecord> GodsOf(World& world, GuildBattleId id,
                                                                    Engine::DateTime startTime);

struct GuildBattleLogLine {
  int gvgHistoryId{}, guildDataId{}, userId{};  // 0: nobody's
  int actionType{};                             // an ActionType
  Engine::DateTime time;
  std::vector<Varek::Data::GvgOutBattle::ReadableText> texts;

  bool IsOfArt() const;  // or of a god
  std::string Text() const;
};
// As far as the battle has gone, the oldest first.
std::vector<GuildBattleLogLine> LogOf(World& world, GuildBattleId id);

// What else happens when a battle of the season ends, before anybody learns its outcome: once for each that a guild
// with players was in. The server may have rested meanwhile, for a day at most. Static objects of their source files:
//
//   static const AfterGuildBattle rewards([](World& world, const GuildBattleOutcome& outcome) { … });
class AfterGuildBattle {
 public:
  using Run = std::function<void(World& world, const GuildBattleOutcome& outcome)>;
  explicit AfterGuildBattle(Run run) { All().push_back(std::move(run)); }

  static void RunAll(World& world, const GuildBattleOutcome& outcome) {
    for (const Run& run : All()) run(world, outcome);
  }

 private:
  static std::vector<Run>& All() {
    static auto& all = *new std::vector<Run>;
    return all;
  }
};

// Its documents can be read: it has begun, and isn't forgotten.
bool HasRecording(World& world, GuildBattleId id);

// --- Battles beside the season

// A guild as it enters a battle. Members are in their order, the first five in front. Who has an account fights with
// their main set.
struct GuildTeam {
  int guildDataId{}, guildLevel{}, guildRank{}, countryCode{}, ranking{}, winCount{}, loseCount{}, maxMember{};
  int masterUserId{};
  std::vector<int> submasterUserIds;
  std::string guildName;
  int shipPartsBodyMstId{}, shipPartsRoofMstId{}, shipPartsAttachedMstId{}, siegeHp{};
  std::vector<SamplePlayerRecord> members;

  RECORD(GuildTeam, guildDataId, guildLevel, guildRank, countryCode, ranking, winCount, loseCount, maxMember,
         masterUserId, submasterUserIds, guildName, shipPartsBodyMstId, shipPartsRoofMstId, shipPartsAttachedMstId,
         siegeHp, members)
};
// Of a guild in the register, as it is now.
GuildTeam TeamOf(World& world, int guildDataId);
GuildTeam TeamOf(World& world, const StoredGuild& guild);
// Both as they meet. Against a guild that a player has founded no more come than it has members, and the strongest stay
// away.
std::pair<GuildTeam, GuildTeam> TeamsOf(World& world, const GuildMatch& match);

struct GuildBattlePlan {
  GuildBattleId id;
  Engine::DateTime startTime, endTime;
  gvgType type{};
  int round{};  // of a tournament, from 1
  GuildTeam teamA, teamB;
};
// One that is there already stays as it is. It can be watched from its start on, in the documents of the championship
// for the type VozQualifier; with a start in the past it is over at once.
void ArrangeBattle(World& world, const GuildBattlePlan& plan);

}  // namespace Standin
