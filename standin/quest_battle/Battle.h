#pragma once
#include "game/net/quest_battle/QuestBattleCalls.h"
#include "game/net/quest_battle/QuestBattlePushes.h"
#include "standin/card/BattleSkills.h"
#include "standin/guild/Guilds.h"
#include "standin/quest/QuestBattles.h"

// A quest battle is one record, and plain functions move it on. They know no socket and no clock: the same seed and the
// same commands at the same times give the same pushes. What they refuse throws ApiError and changes nothing.
//
//   Moment moment{battle, world.Master(), now};
//   Advance(moment);
//   Push(Situation(moment));
namespace Standin::QuestBattle {

using namespace Varek::Net::Http::QuestBattle;
using namespace Varek::Net::Socket::QuestBattle::Response;
using Engine::DateTime;
using Varek::SideType;

constexpr int commandRefused = 12'065;

// Times are seconds.
constexpr struct {
  int partySize = 5, handSize = 5, leastWaves = 3;
  int firstSupportId = 2'000'001, firstEnemyId = 3'000'001;  // above all players'

  int startLead = 30, computerInterval = 5, waveClearPatience = 15, reinforcementDelay = 3, artHold = 2;
  int raidReserve = 10;  // of a raid's time, which clients are told of and nobody fights
  double coolTime = 3.5;

  int maxSp = 400, spPerSecond = 2, attackSp = 2, reloadSp = 10, continuePrice = 20;

  double perComboHit = 0.01, perChainedEnemy = 0.35, slowFactor = 1.5;
  int maxComboBonusHits = 30, missPercent = 5, healBelowPercent = 70;

  // An enemy's values are those of its master row on the scale of the players', and grow with the stage's level.
  double enemyScale = 10, enemyGrowth = 0.1;
  double powerOfBeginners = 8000;  // a host of more has stronger supports
  int bronzePercent = 40, silverPercent = 20;
  // What an event collects lies in its chests, too: by their kinds.
  int collectedWeight = 5;
  std::pair<int, int> collectedInChest[3] = {{1, 1}, {2, 2}, {3, 5}};

  int lethalRest = 10, lethalWarning = 3, lethalCharge = 15, lethalResult = 3, lethalCountdown = 5;
} rules;

// --- The server's own tables

// A stage has three waves of its background's foes, with its boss in the third; a row here takes a wave's place.
struct QuestWaveMstRecord {
  int questStageMstId{}, waveNum{};
  std::vector<int> questEnemyMstIds;  // by rank
  std::vector<int> reinforcementQuestEnemyMstIds;
  int waveGimmickType{}, waitSeconds{}, gveUniteEnemyMstId{}, lethalArtMstId{};

  RECORD(QuestWaveMstRecord, questStageMstId, waveNum, questEnemyMstIds, reinforcementQuestEnemyMstIds, waveGimmickType,
         waitSeconds, gveUniteEnemyMstId, lethalArtMstId)
};

struct QuestFoesMstRecord {
  std::string background;  // how the stage's begins; the last row is for all others
  std::vector<int> questEnemyMstIds;

  RECORD(QuestFoesMstRecord, background, questEnemyMstIds)
};

// An enemy uses the first row that names it and whose turn it is. A row that names nobody is for all.
struct QuestEnemySkillMstRecord : QuestBattleEnemySkillRecord {
  int every{};
  std::vector<int> questEnemyMstIds;

  RECORD(QuestEnemySkillMstRecord, every, questEnemyMstIds)
};

struct QuestSupportMstRecord {
  std::string name;
  int characterMstId{}, level{}, hp{}, attack{}, magicAttack{}, defence{};
  std::vector<int> cardMstIds;

  RECORD(QuestSupportMstRecord, name, characterMstId, level, hp, attack, magicAttack, defence, cardMstIds)
};

// A stage with a deck of its own, in which everybody fights as this job with these cards, whatever they own.
struct QuestStageDeckMstRecord : QuestSupportMstRecord {
  int questStageMstId{};

  RECORD(QuestStageDeckMstRecord, questStageMstId)
};

// Against whom a whole set of armour helps.
struct QuestSetEffectMstRecord {
  int setEffectSeriesMstId{};
  std::vector<int> enemyKinds;

  RECORD(QuestSetEffectMstRecord, setEffectSeriesMstId, enemyKinds)
};

struct QuestDropMstRecord : Treasure {
  int weight{};
  int questAreaMstId{};  // 0: anywhere, beside what the area collects; one with rows of its own has only those

  RECORD(QuestDropMstRecord, weight, questAreaMstId)
};

// --- The battle

// What armour takes from the blows of some enemies.
struct Ward {
  double percent{};
  int attribute{};              // 0: of all
  std::vector<int> enemyKinds;  // of a whole set, which wards the whole party

  RECORD(Ward, percent, attribute, enemyKinds)
};

struct Fighter : QuestBattleMemberRecord {
  DateTime nextAction;  // when the computer leads it
  DateTime readyAt, fellAt;
  std::vector<BattleCard> cards;
  std::vector<BattleArt> arts;
  std::vector<Ward> wards;
  int level{}, totalPower{}, deckDataId{}, characterDataId{};
  int actionInterval{}, actionCount{};
  Treasure treasure;  // that an enemy carries
  bool isPlayer{}, isConnected{}, hasEntered{}, hasSummoned{}, hasClearedWave{};
  bool isDone{};  // the player has ended the battle, in whatever way

  RECORD(Fighter, nextAction, readyAt, fellAt, cards, arts, wards, level, totalPower, deckDataId, characterDataId,
         actionInterval, actionCount, treasure, isPlayer, isConnected, hasEntered, hasSummoned, hasClearedWave, isDone)

  bool Fights() const { return hp > 0 && !isRetire; }
  bool IsLed() const { return isAuto || !isConnected; }
  bool IsSamplePlayer() const { return !isPlayer && userId < rules.firstSupportId; }
};

struct Battle {
  int questDataId{}, questStageMstId{}, hostUserId{}, joinStatus{}, chatRoomId{};
  int stageLevel{}, limitSecond{}, continueCount{}, totalWaveNum{};
  int status{}, result{};  // a QuestBattleStatus and a QuestBattleResultType
  int64_t dice{};
  int questHistoryId{}, nextEnemyId{};
  DateTime createdTime, startTime, endTime, finishTime, lastTick;

  QuestWaveMstRecord wave;
  DateTime fightsFrom, firstWaveClear;  // of this wave; unset until then
  std::vector<Fighter> party, enemies, reinforcements;
  std::vector<Fighter> leavers;  // whose places others have taken

  int comboCount{}, comboUserId{};
  QuestBattleArtRecord art;  // the party's
  std::vector<int> summonedArtUniqueIds;
  DateTime slowedUntil;
  QuestBattleLethalArtValue lethalArt;
  DateTime nextLethalPhase;

  std::vector<Treasure> treasures;
  int destroyedParts{};  // of a raid's boss, before it fell itself
  bool hasArtStruck{}, hasAnyoneFallen{}, hasBlockedLethalArt{};

  RECORD(Battle, questDataId, questStageMstId, hostUserId, joinStatus, chatRoomId, stageLevel, limitSecond,
         continueCount, totalWaveNum, status, result, dice, questHistoryId, nextEnemyId, createdTime, startTime,
         endTime, finishTime, lastTick, wave, fightsFrom, firstWaveClear, party, enemies, reinforcements, leavers,
         comboCount, comboUserId, art, summonedArtUniqueIds, slowedUntil, lethalArt, nextLethalPhase, treasures,
         destroyedParts, hasArtStruck, hasAnyoneFallen, hasBlockedLethalArt)

  bool Is(QuestBattleStatus value) const { return status == static_cast<int>(value); }
  bool Is(QuestBattleResultType value) const { return result == static_cast<int>(value); }
  bool IsOver() const { return Is(QuestBattleStatus::StageFinished); }
  int WaveMstId() const { return questStageMstId * 10 + wave.waveNum; }
  std::string RoomId() const { return "quest_" + std::to_string(questDataId); }
  int Roll(int below);                 // from 0
  Fighter* FindPlayer(int userId);     // also one who has left
  std::vector<int> PlayerIds() const;  // these, too
};

inline bool AnyFights(const std::vector<Fighter>& side) { return std::ranges::any_of(side, &Fighter::Fights); }
inline bool AnyPlayerStays(const Battle& battle) {
  return std::ranges::any_of(battle.party, [](const Fighter& member) { return member.isPlayer && !member.isDone; });
}
inline DateTime WholeSecond(DateTime time) {
  return DateTime::FromTicks(time.Ticks() - time.Ticks() % Engine::TimeSpan::PerSecond);
}

// The battle at one time, and what has happened in it that the next situation is to tell.
struct Moment {
  Battle& battle;
  MasterData& master;
  DateTime now;
  QuestBattleUserActRes systemAiAct;
  QuestBattleStartArtData artHistory;
  QuestBattleStartLethalArtData lethalArtHistory;
};

// --- Who fights (Cast.cpp)

Battle NewBattle(MasterData& master, int questStageMstId, Fighter host, DateTime now, int64_t seed);
// One that a sample player has begun, with supports for players of that power.
Battle BattleOfSample(MasterData& master, int questStageMstId, const SamplePlayerRecord& sample, int power,
                      DateTime now, int64_t seed);
// Deck 0 is the current one. In some areas jobs appear only as themselves.
Fighter FighterOf(Player& player, int deckDataId, int questStageMstId = 0);
void TakeStageDeck(MasterData& master, int questStageMstId, Fighter& player);
bool HasFreeRank(const Battle& battle);
void TakeSupportsRank(Battle& battle, Fighter joiner);
Fighter& LetJoin(Battle& battle, MasterData& master, const SamplePlayerRecord& sample);
// A support comes for a player who has left. None when nobody has.
const Fighter* FillLeaversRank(Moment& moment);
void SetUpWave(Battle& battle, MasterData& master, int waveNum);
void TakeNextForm(const Battle& battle, MasterData& master, Fighter& enemy);
void DealCards(Battle& battle, Fighter& member);
bool IsRaid(MasterData& master, int questStageMstId);
std::vector<QuestDropMstRecord> DropsOf(MasterData& master, int questStageMstId);  // what enemies may carry

// --- Its course (Course.cpp)

void Advance(Moment& moment);                  // once a second
int StartWave(Moment& moment, int waveMstId);  // gives the seconds that the enemies still wait
void ClearWave(Moment& moment, Fighter& player, int waveMstId);
void Retire(Moment& moment, Fighter& player);
void RequireContinue(const Battle& battle);
void Continue(Moment& moment);
void Finish(Moment& moment, QuestBattleResultType result);
void Settle(Moment& moment);  // after HP have changed: the wave may be won, or the battle lost

// --- Actions (Actions.cpp)

QuestBattleUserActRes Attack(Moment& moment, Fighter& player, const std::vector<int>& enemyRanks);
QuestBattleUserActRes PlayCard(Moment& moment, Fighter& player, int cardDataId, int ownRank, int enemyRank);
void ReloadDeck(Battle& battle, Fighter& player);
void Summon(Moment& moment, Fighter& player, int artMstId);
void LeadMember(Moment& moment, Fighter& member);
void LeadEnemy(Moment& moment, Fighter& enemy);
void StrikeWithArt(Moment& moment);
void StrikeWithLethalArt(Moment& moment);
void Wound(Moment& moment, Fighter& target, int damage, std::vector<QuestBattleModeChangeMemberData>& newForms);

// --- What clients are told (Reports.cpp)

QuestBattleSystemScheduleInfoRes Situation(Moment& moment);  // takes the moment's news
QuestBattleGetInfoRes InfoFor(const Moment& moment, const Fighter& player);
QuestBattleMemberRecord MemberOf(const Fighter& fighter);
QuestBattleJoinRoomMemberData JoinDataOf(const Fighter& player);
QuestBattleModeChangeMemberData FormOf(const Fighter& enemy);
QuestBattleGetArtListRes ArtsOf(const Moment& moment, const Fighter& player);
inline std::vector<QuestBattleCardRecord> CardsOf(const Fighter& player) {
  return {player.cards.begin(), player.cards.end()};
}

// --- The battles of the world (Rooms.cpp)

Battle* FindBattle(World& world, int questDataId);  // none for an unknown one
Battle* BattleOf(Player& player);                   // the one that the player has not ended yet, or none
Battle* LastBattleOf(Player& player);
bool HasWonLastBattle(Player& player);
Battle& OpenBattle(Player& player, const QuestBattleInitializeStageReq& request);
void JoinBattle(Player& player, const QuestBattleJoinStageReq& request);
// The same for who is known to be welcome. There must be a free rank.
void TakePartIn(Player& player, Battle& battle, int deckDataId);
// Whether the host's settings let them in.
bool MayJoin(Player& host, int joinStatus, int userId);
// Sees to it that a friend, a member of the guild and somebody else have one that the player can join.
void LetSamplesHost(Player& player);
// Those whom the host lets in come a little later, as players would.
void LetSamplesJoin(World& world, Moment& moment);
void PushSituation(World& world, Moment& moment);
void PushAct(World& world, const Battle& battle, const QuestBattleUserActRes& act);

}  // namespace Standin::QuestBattle
