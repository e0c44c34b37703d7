/*
 * Keeps the battles in the shared part of the world and drives them. A ticker visits each one
 * every second: it asks the relay who is there, fills places, lets Advance do its work and pushes
 * the situation. Players come in through OpenBattle or JoinBattle, both of which pass through
 * EnterBattle, where the battle becomes the player's LastBattle. That record keeps a finished
 * battle alive until its result has been fetched by OutcomeOf and its players have moved on.
 */
#include "engine/data/RecordJson.h"
#include "game/data/mst/CharacterMstRecords.h"
#include "game/data/mst/QuestEnemyMstRecords.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"
#include "game/data/quest_out_battle/QuestStoredRecords.h"
#include "game/global/ContentsBlocker.h"
#include "game/net/common/BattleRelay.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/ChatRooms.h"
#include "standin/Sentences.h"
#include "standin/Ticker.h"
#include "standin/card/Decks.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Relations.h"
#include "standin/quest/QuestResults.h"
#include "standin/quest/Quests.h"
#include "standin/quest_battle/Battle.h"
#include "standin/relay/Relay.h"
#include "standin/server/ApiError.h"

// The battles of the world: who may open and join one, their clock, and what the rest of the server learns of them.
namespace Standin::QuestBattle {
namespace {

using namespace Varek::Data::Mst;
using Varek::QuestJoinStatus;

// The numbers are those of missionType in the masters and count on from 1, so WithCharacter is 5
// and WithArt is 6. A new kind in the middle would shift the rest.
enum class MissionType { NobodyFalls = 1, WithinSeconds, WithWeaponKind, WithoutArt, WithCharacter, WithArt };

// Kept for each player. Ids of battles begin at 1, so the initial 0 finds none.
struct LastBattle {
  int questDataId{};
  RECORD(LastBattle, questDataId)
};

// It is a vector, so opening or forgetting a battle may invalidate references and pointers to the
// others. New ones go to the end, which keeps the ids ascending.
std::vector<Battle>& Battles(World& world) { return world.shared.All<Battle>(); }

// The login sends no switches, so clients go by the sample ones.
bool IsSwitchedOn(std::string_view content) {
  // Made at the first question and then kept for as long as the server runs.
  static const auto& switches = *new Quarn::ContentsBlocker;
  return switches.IsContentAvailable(content);
}

// One for the whole room, and so in English. Clients name an enemy's new form by their own masters.
template <class Push>
std::string StreamOf(const Push& push) {
  return Varek::Net::Common::BattleRelay::ToPayload(PackedFor(nullptr, Engine::FlatWriter::Write(push, IsSwitchedOn)));
}

// A battle counts as needed until each of its players has entered another one, for results are
// still read from it.
bool IsLastOfAnyPlayer(World& world, const Battle& battle) {
  return std::ranges::any_of(battle.PlayerIds(), [&](int userId) {
    return world.Find(userId)->One<LastBattle>().questDataId == battle.questDataId;
  });
}

// Whoever books the end of one that has run out of time, as raids do, has a minute for it.
void ForgetOldBattles(World& world) {
  auto& battles = Battles(world);
  for (auto battle = battles.begin(); battle != battles.end();) {
    // Any one of the three reasons is enough to keep a battle: its minute isn't over, a player is
    // still in it, or it is somebody's last.
    if (world.Now() < battle->endTime.AddMinutes(1) || AnyPlayerStays(*battle) || IsLastOfAnyPlayer(world, *battle)) {
      ++battle;
      continue;
    }
    // The room is closed first, as its id goes away with the battle.
    CloseChatRoom(world, battle->chatRoomId);
    // erase already gives the next battle, so the iterator moves on by itself only where one is
    // kept.
    battle = battles.erase(battle);
  }
}

bool IsWelcome(Player& player, const Battle& battle) {
  Player* host = player.world.Find(battle.hostUserId);
  // When the host can't be found, there is nobody whose relations could be asked, and the battle
  // is open to all.
  return !host || MayJoin(*host, battle.joinStatus, player.account.userId);
}

// Why the player can't join, or none.
const char* ObstacleTo(Player& player, Battle* battle) {
  // endTime is compared as well, because a battle that nobody ticks any more can be past it
  // without having been finished.
  if (!battle || battle->IsOver() || player.world.Now() >= battle->endTime) return "That battle is over.";
  if (battle->FindPlayer(player.account.userId)) return "You have been in that battle already.";
  if (!HasFreeRank(*battle)) return "That party is full.";
  return IsWelcome(player, *battle) ? nullptr : "That party is not open to you.";
}

void RequireNoOpenBattle(Player& player) {
  // The question itself books a battle whose time has run out, so such a one doesn't stand in the
  // way.
  if (OpenBattleStageOf(player))
    throw ApiError(battleIsOpen, "You have an unfinished quest. Continue it from the home screen.");
}

int OpenBattleChat(Player& player) {
  return OpenChatRoom(player.world, Varek::ChatRoomType::Quest, "", player.account.userId).roomId;
}

// Must run before the fighter is in a stored battle: TakeLostBattle looks for a battle the player
// hasn't left, and has to find the former one, not this.
void EnterBattle(Player& player, const Fighter& fighter, const Battle& battle) {
  const bool isRaid = IsRaid(player.world.Master(), battle.questStageMstId);
  if (!isRaid) StartStage(player, battle.questStageMstId);
  PayAwaitedResult(player);  // the former battle may soon be forgotten
  player.One<LastBattle>().questDataId = battle.questDataId;
  TakeLostBattle(player);
  if (!isRaid) UseDeckForQuests(player, fighter.deckDataId);  // raids have a choice of their own
}

BattleSummary SummaryOf(const Battle& battle) {
  BattleSummary summary{battle.questDataId,     1,
                        battle.questStageMstId, battle.hostUserId,
                        battle.joinStatus,      battle.wave.waveNum,
                        battle.totalWaveNum,    battle.createdTime,
                        battle.endTime};
  // Whoever gave up is left out, and sample players are reported as players.
  for (const Fighter& each : battle.party) {
    if (!each.isRetire)
      summary.party.push_back({each.userId, each.isPlayer || each.IsSamplePlayer(), each.name, each.memberRank,
                               each.level, each.baseCharacterMstId, each.cardMstId, each.totalPower});
  }
  return summary;
}

// What the support members bring doesn't count: the player has not chosen them.
bool IsMet(MasterData& master, const Battle& battle, const QuestMissionMstRecord& mission, int seconds) {
  const auto anyPlayer = [&](auto holds) {
    return std::ranges::any_of(battle.party, [&](const Fighter& each) { return each.isPlayer && holds(each); });
  };
  switch (static_cast<MissionType>(mission.missionType)) {
    case MissionType::NobodyFalls: return !battle.hasAnyoneFallen;
    // The limit itself still counts: with a missionValue of 60, 60 seconds meet it and 61 don't.
    case MissionType::WithinSeconds: return seconds <= mission.missionValue;
    case MissionType::WithoutArt: return battle.summonedArtUniqueIds.empty();
    case MissionType::WithArt: return !battle.summonedArtUniqueIds.empty();
    case MissionType::WithWeaponKind:
      return anyPlayer([&](const Fighter& each) {
        return std::ranges::count(each.cards, mission.missionValue, &BattleCard::cardDetailType) > 0;
      });
    case MissionType::WithCharacter:
      return anyPlayer([&](const Fighter& each) {
        // Compares the unique id behind the job's row, so any job of the wanted character will do.
        const auto* job = master.Find(&CharacterMstRecord::characterMstId, each.baseCharacterMstId);
        return job && job->characterUniqueId == mission.missionValue;
      });
  }
  return false;
}

// Some waves are there to be lost: who falls in one together with all the others goes on as a winner would.
bool IsWantedDefeat(World& world, const Battle& battle, const Fighter& own) {
  using namespace Varek::Net::Http::Config;
  const auto& waves = world.config.One<GetConfigRes>().failureToResultConfig;
  // The player has to be down himself, so one who left while still standing gets no share in it.
  return battle.Is(QuestBattleResultType::Lose) && own.hp <= 0 && !AnyFights(battle.party) &&
         std::ranges::count(waves, battle.WaveMstId(), &FailureToResultConfig::questWaveMstId) > 0;
}

// False while the battle runs. Once it is over, anything but a win counts, except a defeat that
// was wanted. The player must be one of its fighters.
bool HasFailed(Player& player, Battle& battle) {
  return battle.IsOver() && !battle.Is(QuestBattleResultType::Win) &&
         !IsWantedDefeat(player.world, battle, *battle.FindPlayer(player.account.userId));
}

// Whoever left stood there like a statue, and nobody else could come. In a raid a support would count among those who
// have survived.
void FillPlaces(World& world, Moment& moment) {
  const Battle& battle = moment.battle;
  if (!battle.Is(QuestBattleStatus::InBattle) || !AnyFights(battle.party) ||
      IsRaid(world.Master(), battle.questStageMstId))
    return;
  // Each turn fills one place and tells the room, until no leaver's rank is left to fill. The news
  // comes from the first member of the party who isn't a player.
  while (const Fighter* support = FillLeaversRank(moment)) {
    world.relay.TellOfJoin(battle.RoomId(), "",
                           Engine::ToJson(QuestBattleJoinRoomMeRes{true, JoinDataOf(*support)}).Write());
    const auto speaker = std::ranges::find(battle.party, false, &Fighter::isPlayer);
    Say(world, battle.chatRoomId, speaker->userId, Sentence("{0} left!", battle.leavers.back().name));
  }
}

// The relay knows who is there, also after the server has been started anew.
void Tick(World& world, Battle& battle, DateTime now) {
  // Times are cut to whole seconds, so a second visit within the same one ends here. Advance
  // relies on it, as it pays SP by the call.
  if (!AnyPlayerStays(battle) || std::exchange(battle.lastTick, now) == now) return;
  // Has to be fresh before Advance, which lets the fight stand still when nobody is connected.
  // Players who are done keep what Retire has set.
  for (Fighter& member : battle.party)
    if (member.isPlayer && !member.isDone)
      member.isConnected = world.relay.IsInRoom(battle.RoomId(), world.Find(member.userId)->account.uuid);
  Moment moment{battle, world.Master(), now};
  FillPlaces(world, moment);
  LetSamplesJoin(world, moment);
  Advance(moment);
  // Comes last, so that the room hears of this tick's acts at once. A finished battle is still
  // pushed while a player stays in it.
  PushSituation(world, moment);
}

const Ticker everySecond([](World& world) {
  for (Battle& battle : Battles(world)) Tick(world, battle, WholeSecond(world.Now()));
});

}  // namespace

// The relation is the one seen from the host's side, and a joinStatus without a case lets nobody
// in.
bool MayJoin(Player& host, int joinStatus, int userId) {
  using enum QuestJoinStatus;
  const auto relation = RelationOf(host, userId);
  const bool isFriend = relation == Varek::RelationShipEnum::FRIEND, isGuildMate = AreGuildMates(host, userId);
  const auto& chosen = host.One<Varek::UserQuestDataRecord>();
  // Checked before the status, so that a blocked player stays out even where anyone may come.
  if (relation == Varek::RelationShipEnum::BLOCK) return false;
  switch (static_cast<QuestJoinStatus>(joinStatus)) {
    case Disable: return false;
    case Anyone: return true;
    case GuildMemberAndFriend: return isGuildMate || isFriend;
    case GuildMember: return isGuildMate;
    case Friend: return isFriend;
    // Being chosen isn't enough: the friendship must still exist as well.
    case SpecificFriend:
      return isFriend &&
             std::ranges::count(
                 std::array{chosen.joinFriend1, chosen.joinFriend2, chosen.joinFriend3, chosen.joinFriend4}, userId);
  }
  return false;
}

// Gives null for an unknown id. The pointer holds only until a battle is added or removed.
Battle* FindBattle(World& world, int questDataId) {
  const auto found = std::ranges::find(Battles(world), questDataId, &Battle::questDataId);
  return found == Battles(world).end() ? nullptr : &*found;
}

// Finds the battle the player hasn't left yet, even if it is already over.
Battle* BattleOf(Player& player) {
  for (Battle& battle : Battles(player.world))
    if (const Fighter* own = battle.FindPlayer(player.account.userId); own && !own->isDone) return &battle;
  return nullptr;
}

// One that was joined may be older than one that was played before it.
Battle* LastBattleOf(Player& player) { return FindBattle(player.world, player.One<LastBattle>().questDataId); }

// Whoever retired hasn't won, even if those who stayed have.
bool HasWonLastBattle(Player& player) {
  Battle* battle = LastBattleOf(player);
  return battle && battle->Is(QuestBattleResultType::Win) && !battle->FindPlayer(player.account.userId)->isRetire;
}

Battle& OpenBattle(Player& player, const QuestBattleInitializeStageReq& request) {
  World& world = player.world;
  RequireNoOpenBattle(player);
  // Battles keep their order when old ones are forgotten, so the last has the highest id: after 6
  // comes 7.
  const int questDataId = Battles(world).empty() ? 1 : Battles(world).back().questDataId + 1;
  const DateTime now = WholeSecond(world.Now());
  // The ticks are divided down to whole minutes first, so the seed depends on the minute and the
  // id alone. Minute 10 and id 3 give 79190 + 314187 = 393377.
  const int64_t seed = now.Ticks() / Engine::TimeSpan::PerMinute * 7919 + questDataId * 104'729;
  Battle battle = NewBattle(world.Master(), request.questStageMstId,
                            FighterOf(player, request.deckDataId, request.questStageMstId), now, seed);
  battle.questDataId = questDataId;
  EnterBattle(player, battle.party.front(), battle);
  // Comes after EnterBattle, which has just replaced LastBattle, so the player's former battle may
  // already go. The new one isn't in the list yet and can't be touched.
  ForgetOldBattles(world);
  battle.joinStatus = request.joinStatus;
  battle.chatRoomId = OpenBattleChat(player);
  // The reference is good until the next battle is added or removed, so callers should use it at
  // once.
  return Battles(world).emplace_back(std::move(battle));
}

void JoinBattle(Player& player, const QuestBattleJoinStageReq& request) {
  Battle* battle = FindBattle(player.world, request.questDataId);
  // Also catches a battle that wasn't found, so the pointer can be used from here on.
  if (const char* obstacle = ObstacleTo(player, battle)) throw ApiError(cannotJoinBattle, obstacle);
  TakePartIn(player, *battle, request.deckDataId);
  // A battle may have been opened without a chat room, and then the first to join brings one.
  if (!battle->chatRoomId) battle->chatRoomId = OpenBattleChat(player);
}

// Asks only whether the player is free. Whether the battle has room and welcomes him is checked by
// JoinBattle, and any other caller has to see to it himself.
void TakePartIn(Player& player, Battle& battle, int deckDataId) {
  RequireNoOpenBattle(player);
  Fighter joiner = FighterOf(player, deckDataId, battle.questStageMstId);
  TakeStageDeck(player.world.Master(), battle.questStageMstId, joiner);
  EnterBattle(player, joiner, battle);
  // The joiner is moved away here, so whatever reads him has to come before.
  TakeSupportsRank(battle, std::move(joiner));
}

// Empties the act lists of the Moment through Situation, so another push of the same one would
// tell no acts.
void PushSituation(World& world, Moment& moment) {
  world.relay.Push(moment.battle.RoomId(), "quest_system_schedule_info", "", StreamOf(Situation(moment)));
}

void PushAct(World& world, const Battle& battle, const QuestBattleUserActRes& act) {
  world.relay.Push(battle.RoomId(), "quest_user_act", "", StreamOf(act));
}

}  // namespace Standin::QuestBattle

namespace Standin {

using namespace QuestBattle;

BattleOutcome OutcomeOf(Player& player, int questDataId) {
  Battle* battle = FindBattle(player.world, questDataId);
  const Fighter* own = battle ? battle->FindPlayer(player.account.userId) : nullptr;
  // An unknown battle and one fought by others give the same answer.
  if (!own) throw ApiError(noSuchBattle, "You have not fought that battle.");
  if (!own->isDone) throw ApiError(battleIsNotOver, "That battle is not over.");
  BattleOutcome outcome{SummaryOf(*battle), static_cast<QuestBattleResultType>(battle->result), own->deckDataId,
                        own->characterDataId};
  // Whoever gave up has lost, even if the others went on to win. Only a battle that ran out of
  // time keeps its own result for him.
  if (own->isRetire && !battle->Is(QuestBattleResultType::Outtime)) outcome.result = QuestBattleResultType::Lose;
  outcome.isWantedDefeat = IsWantedDefeat(player.world, *battle, *own);
  if (!outcome.IsWin()) return outcome;
  // A fraction is cut off, so a win after 60.7 seconds counts as 60 and still meets a limit of 60.
  outcome.seconds = static_cast<int>((battle->finishTime - battle->startTime).TotalSeconds());
  outcome.treasures = battle->treasures;
  for (const auto& mission : player.world.Master().All<QuestMissionMstRecord>())
    if (mission.questStageMstId == battle->questStageMstId &&
        IsMet(player.world.Master(), *battle, mission, outcome.seconds))
      outcome.missionsMet.push_back(mission.questMissionMstId);
  return outcome;
}

std::vector<BattleSummary> BattlesOfOthers(Player& player) {
  World& world = player.world;
  // Has to come before the loop, as it may open battles and so move the whole list.
  LetSamplesHost(player);
  std::vector<BattleSummary> open;
  // Battles with a player in them go to the front, the newest first, and the rest to the end. If 1
  // and 3 have players and 2 has none, the order is 3, 1, 2.
  for (Battle& battle : Battles(world))
    if (!ObstacleTo(player, &battle) && !IsRaid(world.Master(), battle.questStageMstId) &&
        IsAreaOpen(player, StageOf(world, battle.questStageMstId).questAreaMstId))
      open.insert(AnyPlayerStays(battle) ? open.begin() : open.end(), SummaryOf(battle));
  return open;
}

// Narrows the list down further to stages that aren't locked for this player.
std::vector<BattleSummary> JoinableBattles(Player& player) {
  auto battles = BattlesOfOthers(player);
  std::erase_if(battles, [&](const auto& battle) { return LockOf(player, battle.questStageMstId).has_value(); });
  return battles;
}

// Gives the stage of the battle the player can go on with, or 0. A won battle counts as open until
// he has left it, and so does a wanted defeat.
int OpenBattleStageOf(Player& player) {
  Battle* battle = BattleOf(player);
  if (!battle) return 0;
  Moment moment{*battle, player.world.Master(), player.world.Now()};
  // Before the first tick of a run, and when the clock was corrected: nobody can wait for that battle's time.
  const bool isOfTheFuture = battle->createdTime > moment.now.AddMinutes(1);
  // Finish leaves an earlier result alone. Where it books Outtime, HasFailed is true right after,
  // and the answer is 0.
  if (moment.now >= battle->endTime || isOfTheFuture) Finish(moment, QuestBattleResultType::Outtime);
  return HasFailed(player, *battle) ? 0 : battle->questStageMstId;
}

bool IsInRaid(Player& player) { return IsRaid(player.world.Master(), OpenBattleStageOf(player)); }

// Lost means that the player hasn't left a battle which OpenBattleStageOf no longer calls open.
// True tells that there was one and that he is out of it now.
bool TakeLostBattle(Player& player) {
  if (OpenBattleStageOf(player) || !BattleOf(player)) return false;
  RetireFromBattle(player);
  return true;
}

int LastDefeatOf(Player& player) {
  Battle* battle = LastBattleOf(player);
  if (!battle || !HasFailed(player, *battle)) return 0;
  const Fighter& own = *battle->FindPlayer(player.account.userId);
  // Leaving while still standing and before the time is up is giving up, not a defeat. Whoever
  // falls first and leaves then has been defeated, and so has one whose battle ran out of time.
  const bool hasGivenUp = own.isRetire && own.hp > 0 && battle->finishTime < battle->endTime;
  return hasGivenUp ? 0 : battle->questDataId;
}

void RetireFromBattle(Player& player) {
  Battle* battle = BattleOf(player);
  if (!battle) return;
  Moment moment{*battle, player.world.Master(), player.world.Now()};
  // The others are told before Retire, which may end the battle. In one that is already over
  // nobody needs to hear of it, and Retire then only marks the player as done.
  if (!battle->IsOver())
    player.world.relay.Push(battle->RoomId(), "quest_user_retire", player.account.uuid,
                            Engine::ToJson(QuestBattleUserRetireRes{true, player.account.userId}).Write());
  Retire(moment, *battle->FindPlayer(player.account.userId));
}

// Plays a whole stage in one go, without ticks or reports of cleared waves, and gives the id under
// which OutcomeOf finds the result.
int WinBattle(Player& player, int questStageMstId) {
  Battle& battle = OpenBattle(player, {.questStageMstId = questStageMstId});
  Moment moment{battle, player.world.Master(), player.world.Now()};
  // Sets the start and end times, from which the seconds of the outcome are reckoned.
  StartWave(moment, battle.WaveMstId());
  for (;;) {
    // One blow takes all the hp there is, but an enemy may rise in another form, so it is struck
    // until it stays down.
    for (Fighter& enemy : battle.enemies)
      while (enemy.hp > 0) Wound(moment, enemy, enemy.hp, moment.systemAiAct.modeChangeMember);
    if (battle.wave.waveNum == battle.totalWaveNum) break;
    SetUpWave(battle, moment.master, battle.wave.waveNum + 1);
  }
  // The last wave is the current one by now and its enemies are down, so this books the win.
  Settle(moment);
  // The opener is the first of the party. OutcomeOf refuses to answer until he is done.
  battle.party.front().isDone = true;
  return battle.questDataId;
}

}  // namespace Standin
