/*
 * Runs guild battles from their opening until they are filed among the past ones. A battle is
 * stored as its beginning and the commands given since, and a LiveBattle is worked out from these
 * when needed. The ticker opens due matches, plays running battles up to now, settles those that
 * have ended and files them after the afterglow. Requests of players go through StoredOf, which
 * finds or opens their battle, and Perform, which carries a command out and then keeps it. Battles
 * that are over are played once more when somebody asks, yet keep the points once decided.
 */
#include "standin/guild_battle/Rooms.h"

#include "engine/data/RecordJson.h"
#include "game/global/ContentsBlocker.h"
#include "game/net/common/BattleRelay.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/ChatRooms.h"
#include "standin/Ticker.h"
#include "standin/guild/GuildBattleResults.h"
#include "standin/guild_battle/Recorder.h"
#include "standin/relay/Relay.h"
#include "standin/server/ApiError.h"
#include "standin/server/Documents.h"

namespace Standin::GuildBattle {
namespace {

// Counted from the end of the battle. File drops older ones, except those that IsKept holds back.
constexpr int daysKept = 31;

// One that is over. These are many, and looked at only when somebody asks for one.
struct PastBattle : StoredBattle {
  // Its own commands, moved here by File, so that the shared list holds just those of running
  // battles.
  std::vector<BattleCommand> commands;

  RECORD(PastBattle, commands)
};

// Up to when battles of the season have been opened.
struct GuildBattleDesk {
  DateTime openedUntil;

  RECORD(GuildBattleDesk, openedUntil)
};

// When OpenDue last looked, which is not the same as how far the opening has got: that stands in
// the desk.
struct LastLook {
  DateTime time;
};

// Battles lie directly in these vectors. A reference or pointer to one is stale as soon as a
// battle is added to or removed from its list, which is why ids are carried over such steps.
std::vector<StoredBattle>& Running(World& world) { return world.shared.All<StoredBattle>(); }
std::vector<PastBattle>& Past(World& world) { return world.shared.All<PastBattle>(); }
std::vector<BattleCommand>& Commands(World& world) { return world.shared.All<BattleCommand>(); }

template <class Stored>
Stored* FindIn(std::vector<Stored>& battles, GuildBattleId id) {
  const auto found = std::ranges::find(battles, id, &Stored::id);
  return found == battles.end() ? nullptr : &*found;
}

// Keeps the order in which the commands were given, on which playing them again depends.
std::vector<BattleCommand> CommandsOf(World& world, GuildBattleId id) {
  std::vector<BattleCommand> own;
  std::ranges::copy_if(Commands(world), std::back_inserter(own), [&](const auto& command) { return command.id == id; });
  return own;
}

// --- A battle under way. It is what follows from its beginning and its commands, and is played anew after a restart.

// The login sends no switches, so clients go by the sample ones.
bool IsSwitchedOn(std::string_view content) {
  // Built at the first call and deliberately never destroyed, so it still exists for whatever runs
  // while the program ends.
  static const auto& switches = *new Quarn::ContentsBlocker;
  return switches.IsContentAvailable(content);
}

// The recorder refers to the battle beside it, and its callback holds this object's address. So a
// LiveBattle must not move, which is why LiveBattles keeps them behind pointers.
struct LiveBattle {
  // What has happened by now isn't told: whoever has come has read it.
  LiveBattle(World& world, const Recording& recording)
      : world(world),
        project(recording.start.IsOfChampionship() ? Documents::ChampionshipProject(world)
                                                   : Documents::BattleProject(world)),
        battle(recording.start, world.Master()),
        recorder(battle, [this](const auto& document) { Tell(document); }) {
    // Must be set before the replay, or the log would lack what has happened so far.
    battle.keepsLog = true;
    // Perform can stamp a command later than the present clock if the clock was set back. Playing
    // to now alone would skip it, so the replay reaches at least the last command.
    const DateTime last = recording.commands.empty() ? DateTime() : recording.commands.back().time;
    // Uses the recorder's hearers and not those of Hear, so the room isn't sent old acts a second
    // time. The recorder does listen, while isTold is still false and keeps its documents back.
    recording.PlayTo(battle, std::max(world.Now(), last), recorder.Hear());
    isTold = true;
    // Members should talk about what happens from here on, not about everything since the
    // beginning.
    scene = Scene(battle);
  }

  // The room gets acts and situations first, then the recorder; deck changes go to the recorder
  // alone. The hearers hold this object's address and must not outlive it.
  Hearers Hear() {
    const Hearers recorded = recorder.Hear();
    return {[=, this](const auto& act) {
              Push("gvg_user_act", act);
              recorded.onAct(act);
            },
            [=, this](const auto& situation) {
              Push("gvg_system_schedule_info", situation);
              recorded.onSituation(situation);
            },
            recorded.onDeckChange};
  }

  void Push(const char* event, const auto& push) {
    world.relay.Push(RoomOf(battle.start.id), event, "", Varek::Net::Common::BattleRelay::Encode(push, IsSwitchedOn));
  }

  // The collection of battle number 2 with data id 15 is called "GvgHistory_2_15". The document is
  // made only if somebody is listening, which spares the work otherwise.
  void Tell(const Recorder::Document& document) {
    if (!isTold) return;
    const GuildBattleId id = battle.start.id;
    const std::string collection =
        document.collection + std::to_string(id.battleNum) + "_" + std::to_string(id.gvgDataId);
    if (Documents watched(world, project, collection); watched.IsHeard())
      watched.Tell(document.number, document.make());
  }

  World& world;
  const std::string project;
  // Must be declared before the recorder and the scene: members are built in the order of
  // declaration, and both of these are built from the battle.
  Battle battle;
  Recorder recorder;
  Scene scene{battle};  // of which the members have talked
  bool isTold = false;
};

struct LiveBattles {
  std::vector<std::unique_ptr<LiveBattle>> all;
};

// Finds the battle or makes it by replaying all its commands, so the first call for a long battle
// costs more. The reference holds until Forget, also when other battles are opened.
LiveBattle& LiveOf(World& world, const StoredBattle& stored) {
  auto& live = world.Derived<LiveBattles>().all;
  for (const auto& each : live)
    if (each->battle.start.id == stored.id) return *each;
  return *live.emplace_back(std::make_unique<LiveBattle>(world, Recording{stored, CommandsOf(world, stored.id)}));
}

// Who fights for the guild whose room that is.
const BattleChat chats([](World& world, int roomId) -> std::optional<BattleChat::Company> {
  for (const StoredBattle& stored : Running(world)) {
    if (roomId != stored.chatRoomA && roomId != stored.chatRoomB) continue;
    BattleChat::Company company{RoomOf(stored.id), {}};
    // The room is known to be one of the two here, so the comparison gives 0 for guild A and 1 for
    // guild B.
    for (const Fighter& member : LiveOf(world, stored).battle.sides[roomId == stored.chatRoomB].members)
      company.members.push_back({member.userId, member.name, member.characterMstId});
    return company;
  }
  return std::nullopt;
});

// Now and then, and only to players who are there. Their screens show the last words until others come.
void LetMatesTalk(World& world, LiveBattle& live) {
  // The scene is replaced at each call, whether anybody speaks or not, so news is judged against
  // the call before.
  const Battle& battle = live.battle;
  const Scene before = std::exchange(live.scene, Scene(battle));
  for (const Side& side : battle.sides) {
    const std::string news = NewsSince(before, battle, side);
    if (news.empty() || std::ranges::none_of(side.members, &Fighter::isConnected)) continue;
    const ChatRoom* room = FindChatRoom(world, battle.start.ChatRoomOf(side.Id()));
    // Seconds since the room was last written in. After 30 seconds of silence real news is told,
    // while "nothingNew" waits for 60 more. The beginning of the battle waits for no silence.
    const int silence = news == "nothingNew" ? 90 : 20;
    if (room && (news == "battleBegins" || room->updatedTime.AddSeconds(silence) <= world.Now()))
      SpeakUp(world, room->roomId, news);
  }
}

// There are several questions about a battle that is over.
struct LastPlayed {
  // Holds one battle. Asking for another replaces it and ends the references that Played gave out.
  std::unique_ptr<Battle> battle;
};

// Destroys the live battle, with every reference to it. The next LiveOf builds it again from what
// is stored by then.
void Forget(World& world, GuildBattleId id) {
  std::erase_if(world.Derived<LiveBattles>().all, [&](const auto& each) { return each->battle.start.id == id; });
}

// The order matters. The live battle is fetched first: were the command already in the list, a
// freshly built one would replay it and then carry it out again. It is kept last, so a command
// refused with an exception leaves no trace in the list.
int Perform(World& world, const StoredBattle& stored, BattleCommand command) {
  LiveBattle& live = LiveOf(world, stored);
  command.id = stored.id;
  // Time in a battle doesn't run backwards. If the battle has been played to 12:00:05 and the
  // clock says 12:00:03, the command counts as given at 12:00:05.
  command.time = std::max(world.Now(), live.battle.now);
  const int answer = CarryOut(live.battle, command, live.Hear());
  Commands(world).push_back(std::move(command));
  return answer;
}

// --- Opening

int WaitTime(World& world) {
  // In seconds. Without a configuration a battle opens at the moment it starts.
  const auto& config = world.config.One<Varek::Net::Http::Config::GetConfigRes>().gvgConfig;
  return config ? config->battleWaitTime : 0;
}

int OpenChatRoom(World& world, const GuildTeam& team) {
  return Standin::OpenChatRoom(world, Varek::ChatRoomType::GVG, team.guildName, team.masterUserId).roomId;
}

// Follows from the id and the start alone, so the same battle gets the same seed whenever it is
// worked out, as Refight and GodsOf need. The start counts in whole minutes: minute 10 and id 2
// give 79,190 + 209,458 = 288,648. Changing the formula changes how unfinished plans turn out.
int64_t SeedOf(GuildBattleId id, DateTime startTime) {
  return startTime.Ticks() / Engine::TimeSpan::PerMinute * 7919 + int64_t{id.gvgDataId} * 104'729;
}

// Freezes teams and gear as they are now; later changes reach the battle as commands. The gear of
// both teams lies in one list, first that of team A, and is told apart by user id.
StoredBattle Stored(World& world, const GuildBattlePlan& plan) {
  StoredBattle stored{.id = plan.id,
                      .openTime = plan.startTime.AddSeconds(-WaitTime(world)),
                      .startTime = plan.startTime,
                      .endTime = plan.endTime,
                      .type = static_cast<int>(plan.type),
                      .round = plan.round,
                      .seed = SeedOf(plan.id, plan.startTime),
                      .teamA = plan.teamA,
                      .teamB = plan.teamB,
                      .equipment = EquipmentOf(world, plan.teamA)};
  const auto others = EquipmentOf(world, plan.teamB);
  stored.equipment.insert(stored.equipment.end(), others.begin(), others.end());
  return stored;
}

GuildBattlePlan PlanOf(World& world, const GuildMatch& match) {
  auto [teamA, teamB] = TeamsOf(world, match);
  return {{match.gvgDataId}, match.startTime,  match.endTime,   static_cast<gvgType>(match.type),
          match.round,       std::move(teamA), std::move(teamB)};
}

// An id that has more than the data id, such as another battle number, belongs to no match of the
// season and finds nothing.
std::optional<GuildMatch> MatchOf(World& world, GuildBattleId id) {
  return id == GuildBattleId{id.gvgDataId} ? FindMatch(world, id.gvgDataId) : std::nullopt;
}

// A zero in any of the three means that there is no real pairing. It also turns away the empty
// match that StoredOf makes for a player without a guild.
bool CanBeFought(const GuildMatch& match) { return match.gvgDataId && match.guildA && match.guildB; }

// The battles whose members' deeds are known by today's rules, which may have changed since.
struct Refought {
  std::vector<GuildBattleId> ids;
};

// From now on it ends so, whatever has been fought for.
void EndWith(World& world, StoredBattle& stored, const Battle& battle, int64_t pointsA, int64_t pointsB) {
  // What was fought for and what counts are kept apart, as they differ when the season has decided
  // otherwise.
  stored.foughtA = battle.sides[0].score;
  stored.foughtB = battle.sides[1].score;
  stored.pointsA = pointsA;
  stored.pointsB = pointsB;
  // Tells Recording::Find that this one need not be fought again.
  world.Derived<Refought>().ids.push_back(stored.id);
}

// Fights one that is over, to learn what its members do by now. It ends as it did, or as the season has decided.
void Refight(World& world, StoredBattle& stored, const std::vector<BattleCommand>& commands) {
  // Nobody hears this battle. What counts is chosen in this order: the season's decision, the
  // points stored before, the score just fought.
  Battle battle(stored, world.Master());
  Recording{stored, commands}.PlayTo(battle, stored.endTime, {});
  if (const auto match = MatchOf(world, stored.id); match && match->isDecided)
    return EndWith(world, stored, battle, match->pointsA, match->pointsB);
  // Negative points mean that none have been decided. If 500 was stored and today's rules lead to
  // 480, then 480 is noted as fought for and 500 still counts.
  const bool isKnown = stored.pointsA >= 0;
  EndWith(world, stored, battle, isKnown ? stored.pointsA : battle.sides[0].score,
          isKnown ? stored.pointsB : battle.sides[1].score);
}

// One that nobody has seen, without those who have joined since.
StoredBattle Decided(World& world, const GuildMatch& match) {
  // Whoever joined exactly at the start still takes part. No commands are passed on, since no
  // player has given any.
  GuildBattlePlan plan = PlanOf(world, match);
  for (GuildTeam* team : {&plan.teamA, &plan.teamB})
    if (StoredGuild* guild = FindGuild(world, team->guildDataId))
      std::erase_if(team->members, [&](const SamplePlayerRecord& member) {
        return guild->FindMember(member.userId)->joinTime > match.startTime;
      });
  StoredBattle stored = Stored(world, plan);
  Refight(world, stored, {});
  return stored;
}

// Gives back the battle if it is open already, so calling it twice does no harm. A match that the
// season has decided meanwhile is fought at once and not begun again. The reference is stale once
// the list of running battles changes.
StoredBattle& Open(World& world, const GuildMatch& match) {
  if (StoredBattle* open = FindIn(Running(world), {match.gvgDataId})) return *open;
  StoredBattle stored = match.isDecided ? Decided(world, match) : Stored(world, PlanOf(world, match));
  stored.chatRoomA = OpenChatRoom(world, stored.teamA);
  stored.chatRoomB = OpenChatRoom(world, stored.teamB);
  if (!match.isDecided) BeginMatch(world, match.gvgDataId);
  return Running(world).emplace_back(std::move(stored));
}

bool HasPlayers(World& world, const StoredGuild& guild) {
  return std::ranges::any_of(guild.members, [&](const auto& member) { return world.Find(member.userId); });
}

std::vector<int> GuildsWithPlayers(World& world) {
  std::vector<int> ids;
  for (const StoredGuild& guild : GuildsOf(world))
    if (HasPlayers(world, guild)) ids.push_back(guild.Id());
  return ids;
}

// Gives the matches whose opening lies after since and not after now. Leaving out since itself
// keeps a match that opened exactly then from being due twice. Two guilds with players give the
// same match twice, which Open puts up with.
std::vector<GuildMatch> MatchesToOpen(World& world, DateTime since) {
  const DateTime now = world.Now();
  std::vector<GuildMatch> due;
  for (const int guildDataId : GuildsWithPlayers(world))
    for (DateTime day = since.Date(); day <= now; day = day.AddDays(1))
      for (const GuildMatch& match : MatchesOf(world, guildDataId, day)) {
        const DateTime open = match.startTime.AddSeconds(-WaitTime(world));
        if (since < open && open <= now && CanBeFought(match)) due.push_back(match);
      }
  return due;
}

// Those of all guilds with players, also when the server has rested for a day.
void OpenDue(World& world) {
  constexpr int lookInterval = 10, noteInterval = 3600;
  const DateTime now = world.Now();
  DateTime& lastLook = world.Derived<LastLook>().time;
  // Looks every ten seconds at most. A last look in the future, after the clock was set back,
  // doesn't hold it up.
  if (lastLook <= now && now < lastLook.AddSeconds(lookInterval)) return;
  lastLook = now;
  auto& desk = world.shared.One<GuildBattleDesk>();
  const bool isNew = desk.openedUntil == DateTime() || desk.openedUntil > now;  // or the clock has been corrected
  // On a new desk nothing is made up for; it merely notes the time. Otherwise the look back is at
  // most a day, even if the server has rested for a week.
  const auto due =
      isNew ? std::vector<GuildMatch>() : MatchesToOpen(world, std::max(desk.openedUntil, now.AddDays(-1)));
  // Noted when something is due, or about once an hour. In between the same span is looked through
  // again, which opens nothing, as nothing in it was due.
  if (isNew || !due.empty() || desk.openedUntil.AddSeconds(noteInterval) < now) desk.openedUntil = now;
  for (const GuildMatch& match : due)
    if (!FindIn(Past(world), {match.gvgDataId})) Open(world, match);
}

// --- Ending

void File(World& world, GuildBattleId id) {
  // The id must be that of a running battle. It comes by value because the stored battle, where it
  // stands, is erased below.
  StoredBattle& stored = *FindIn(Running(world), id);
  std::erase_if(Past(world), [&](const auto& past) {
    return past.endTime.AddDays(daysKept) < world.Now() && !IsKept(world, past.id);
  });
  for (const int roomId : {stored.chatRoomA, stored.chatRoomB}) CloseChatRoom(world, roomId);
  const Battle& battle = LiveOf(world, stored).battle;
  // The points are read while the live battle and the stored one still exist. Then the battle and
  // its commands are taken over, before either is erased from the shared lists, and the live one
  // goes last.
  EndWith(world, stored, battle, battle.PointsOf(battle.sides[0]), battle.PointsOf(battle.sides[1]));
  PastBattle past{std::move(stored), CommandsOf(world, id)};
  std::erase_if(Running(world), [&](const auto& each) { return each.id == id; });
  std::erase_if(Commands(world), [&](const auto& command) { return command.id == id; });
  Past(world).push_back(std::move(past));
  Forget(world, id);
}

GuildMatchResult ResultOf(const GuildBattleOutcome& outcome) {
  GuildMatchResult result{outcome.id.gvgDataId, outcome.sideA.guildPoint, outcome.sideB.guildPoint};
  for (const auto* side : {&outcome.sideA, &outcome.sideB})
    for (const auto& member : side->members) result.members.push_back({member.userId, member.guildPoint});
  return result;
}

// As soon as the battle is over, while its room still hears of the last situation.
void Settle(World& world, StoredBattle& stored) {
  // Marked as settled before anything else, so that the ticker and OutcomeOf may both call this
  // and the season hears of it once.
  const GuildBattleId id = stored.id;
  if (std::exchange(stored.isSettled, true) || id != GuildBattleId{id.gvgDataId}) return;  // of no season
  LiveBattle& live = LiveOf(world, stored);
  PassTo(live.battle, world.Now(), live.Hear());
  if (!EndMatch(world, ResultOf(OutcomeOf(live.battle))))  // the server has rested, and the season did not wait
    if (const auto match = FindMatch(world, id.gvgDataId)) {
      // The season's points are written down and the live battle dropped, so that the next one is
      // built from them. After this the reference to the live battle is stale, which is why it is
      // fetched again below.
      EndWith(world, stored, live.battle, match->pointsA, match->pointsB);
      Forget(world, id);
    }
  AfterGuildBattle::RunAll(world, OutcomeOf(LiveOf(world, stored).battle));
}

std::string TextOf(const Equipment& equipment) { return Engine::ToJson(equipment).Write(); }

// What the member would fight with.
Equipment BroughtBy(World& world, const StoredBattle& stored, int userId) {
  // The latest word wins: first the gear from the opening, then what a newcomer brought, then each
  // change in the order given.
  Equipment last;
  for (const Equipment& each : stored.equipment)
    if (each.userId == userId) last = each;
  for (const BattleCommand& command : Commands(world)) {
    if (command.id != stored.id || command.userId != userId) continue;
    if (command.newcomer) last = command.newcomer->equipment;
    if (command.equipment) last = *command.equipment;
  }
  return last;
}

// Until the start members may still choose other gear.
void FollowGear(Player& player, const StoredBattle& stored) {
  World& world = player.world;
  const int userId = player.account.userId;
  // From the start on the gear stands, and in a championship it can't be changed here at all.
  if (world.Now() >= stored.startTime || stored.IsOfChampionship()) return;
  const Equipment now = EquipmentOf(player);
  // The ticker comes by each second before the start. Without this comparison every visit would
  // keep another command for every player.
  if (TextOf(now) != TextOf(BroughtBy(world, stored, userId)))
    Perform(world, stored, {.userId = userId, .type = CommandType::Equip, .equipment = now});
}

void FollowGear(World& world, const StoredBattle& stored) {
  // Gathered first, because Perform changes the battle whose members are being walked through.
  std::vector<Player*> players;
  for (const Side& side : LiveOf(world, stored).battle.sides)
    for (const Fighter& member : side.members)
      if (Player* player = world.Find(member.userId)) players.push_back(player);
  for (Player* player : players) FollowGear(*player, stored);
}

// The relay knows who is there, also after the server has been started anew.
void PartWithTheLost(World& world, const StoredBattle& stored) {
  const std::string room = RoomOf(stored.id);
  // Gathered first for the same reason. A fighter is lost who counts as connected while the world
  // doesn't know the player or the relay doesn't find them in the room.
  std::vector<int> lost;
  for (const Side& side : LiveOf(world, stored).battle.sides)
    for (const Fighter& member : side.members) {
      const Player* player = member.isConnected ? world.Find(member.userId) : nullptr;
      if (member.isConnected && !(player && world.relay.IsInRoom(room, player->account.uuid)))
        lost.push_back(member.userId);
    }
  for (const int userId : lost) {
    const Player* player = world.Find(userId);
    Perform(world, stored, {.userId = userId, .type = CommandType::Part});
    world.relay.Push(room, "gvg_exit_room", player ? player->account.uuid : "",
                     Engine::ToJson(GvgBattleExitRoomMeRes{true, userId}).Write());
  }
}

// Opening comes first, since it may move the running battles in memory. The loop then plays each
// one to now before looking at gear and absences. Those that are over are noted by id and handled
// afterwards, because filing removes them from the list being walked. Settling precedes filing,
// also when both fall due in the same second after a long rest.
const Ticker everySecond([](World& world) {
  OpenDue(world);
  std::vector<GuildBattleId> over;
  for (const StoredBattle& stored : Running(world)) {
    LiveBattle& live = LiveOf(world, stored);
    PassTo(live.battle, world.Now(), live.Hear());
    if (world.Now() < stored.startTime) FollowGear(world, stored);
    if (world.Now() < stored.endTime) PartWithTheLost(world, stored);
    LetMatesTalk(world, live);
    if (world.Now() >= stored.endTime) over.push_back(stored.id);
  }
  for (const GuildBattleId id : over) {
    StoredBattle& stored = *FindIn(Running(world), id);
    Settle(world, stored);
    if (world.Now() >= stored.endTime.AddSeconds(rules.afterglow)) File(world, id);
  }
});

// --- Members

// One who became a member when the others had gathered.
void Enlist(const StoredBattle& stored, Player& player, const StoredGuild& guild) {
  World& world = player.world;
  const int userId = player.account.userId;
  // Nothing to do for one who is in the battle already, so StoredOf may call this at each request.
  if (LiveOf(world, stored).battle.Find(userId)) return;
  const GuildTeam now = TeamOf(world, guild.Id());
  const auto& own = *std::ranges::find(now.members, userId, &SamplePlayerRecord::userId);
  // The command carries the member's record and gear, so a replay doesn't depend on what the guild
  // or the player looks like by then.
  Perform(world, stored,
          {.userId = userId, .type = CommandType::Enlist, .newcomer = Newcomer{guild.Id(), own, EquipmentOf(player)}});
}

// Who has entered fights to the end, also when the guild has let them go meanwhile.
StoredBattle* EnteredBy(Player& player) {
  // One who isn't connected and has a guild isn't held by an earlier battle; StoredOf then looks
  // for that of the guild.
  for (StoredBattle& each : Running(player.world)) {
    const Fighter* member = LiveOf(player.world, each).battle.Find(player.account.userId);
    if (member && !each.IsOfChampionship() && (member->isConnected || !GuildOf(player))) return &each;
  }
  return nullptr;
}

// Looks for the battle entered, then for a running one of the guild, and at last opens the guild's
// next match if its opening time has come. Throws if there is none. On the way the player becomes
// a fighter and the gear is brought up to date, so callers can act at once.
StoredBattle& StoredOf(Player& player) {
  if (StoredBattle* entered = EnteredBy(player)) return *entered;
  World& world = player.world;
  const StoredGuild* guild = GuildOf(player);
  const auto isOwn = [&](const StoredBattle& each) {
    return !each.IsOfChampionship() && guild &&
           (each.teamA.guildDataId == guild->Id() || each.teamB.guildDataId == guild->Id());
  };
  auto found = std::ranges::find_if(Running(world), isOwn);
  if (found == Running(world).end()) {
    // Without a guild the match stays empty and the check below throws, so the guild can't be null
    // after this block.
    const GuildMatch match = guild ? NextMatchOf(world, guild->Id()) : GuildMatch();
    if (!CanBeFought(match) || world.Now() < match.startTime.AddSeconds(-WaitTime(world)))
      throw ApiError(guildBattleIsOver, "Your guild has no battle now.");
    Open(world, match);
    // Searched again because opening adds to the list, which makes the earlier iterator stale.
    found = std::ranges::find_if(Running(world), isOwn);
  }
  // In this order, since gear can be changed only for somebody who fights.
  Enlist(*found, player, *guild);
  FollowGear(player, *found);
  return *found;
}

}  // namespace

std::optional<Recording> Recording::Find(World& world, GuildBattleId id) {
  if (const StoredBattle* running = FindIn(Running(world), id)) {
    Played(world, id);  // and tells what happens from now on
    return Recording{*running, CommandsOf(world, id)};
  }
  // One from before is fought again once, so that its members' deeds follow the present rules,
  // while its points stay.
  if (PastBattle* past = FindIn(Past(world), id)) {
    if (!std::ranges::count(world.Derived<Refought>().ids, id)) Refight(world, *past, past->commands);
    return Recording{*past, past->commands};
  }
  const auto match = MatchOf(world, id);
  if (!match || !match->isDecided || !CanBeFought(*match)) return std::nullopt;
  // A decided match that was never opened is fought now and kept among the past ones, so that the
  // next question finds it there.
  return Recording{Past(world).emplace_back(PastBattle{Decided(world, *match)}), {}};
}

void Recording::PlayTo(Battle& battle, DateTime time, const Hearers& hearers) const {
  // Commands later than the given time are passed over, and the battle is then taken on to that
  // time. A refused one is logged and left out, and the others still count.
  for (const BattleCommand& command : commands) {
    try {
      if (command.time <= time) CarryOut(battle, command, hearers);
    } catch (const ApiError& refusal) {  // by newer rules: the battle must still reach its end
      Engine::Log::Warning("A kept command of {} is refused now: {}", command.userId, refusal.what());
    }
  }
  PassTo(battle, time, hearers);
}

// Brings the battle up to now before a request reads or changes it. Throws, as StoredOf does, if
// the player has no battle.
Battle& BattleOf(Player& player) {
  LiveBattle& live = LiveOf(player.world, StoredOf(player));
  PassTo(live.battle, player.world.Now(), live.Hear());
  return live.battle;
}

Fighter& FighterIn(Battle& battle, Player& player) {
  if (Fighter* member = battle.Find(player.account.userId)) return *member;
  throw ApiError(noSuchGuildBattle, "You are not in this battle.");
}

// True from the opening on, so also while members gather before the start.
bool IsOn(World& world, GuildBattleId id) {
  const StoredBattle* stored = FindIn(Running(world), id);
  return stored && world.Now() < stored->endTime;
}

// A running battle is played on to now and its room hears of it. One that is over is played in
// silence and held until another is asked for, so the reference should not be kept for long.
const Battle& Played(World& world, GuildBattleId id) {
  if (const StoredBattle* running = FindIn(Running(world), id)) {
    LiveBattle& live = LiveOf(world, *running);
    PassTo(live.battle, world.Now(), live.Hear());
    return live.battle;
  }
  auto& last = world.Derived<LastPlayed>().battle;
  if (last && last->start.id == id) return *last;
  const auto recording = Recording::Find(world, id);
  if (!recording) throw ApiError(noSuchGuildBattle, "There is no such battle.");
  last = std::make_unique<Battle>(recording->start, world.Master());
  last->keepsLog = true;
  recording->PlayTo(*last, world.Now(), {});
  return *last;
}

// StoredOf comes first, so a new member is enlisted and changed gear is known before the command
// is carried out.
int Perform(Player& player, CommandType type, std::vector<int> numbers) {
  return Perform(player.world, StoredOf(player),
                 {.userId = player.account.userId, .type = type, .numbers = std::move(numbers)});
}

}  // namespace Standin::GuildBattle

namespace Standin {

using namespace GuildBattle;

GuildBattleOutcome OutcomeOf(World& world, GuildBattleId id) {
  // The end may have passed since the ticker last came. Settling now lets the season's decision
  // into the outcome.
  if (StoredBattle* running = FindIn(Running(world), id); running && running->endTime <= world.Now())
    Settle(world, *running);
  const Battle& battle = Played(world, id);
  if (!battle.IsOver()) throw ApiError(guildBattleIsNotOver, "That battle is not over.");
  return OutcomeOf(battle);
}
std::pair<int64_t, int64_t> PointsOf(World& world, GuildBattleId id) {
  // Answers from what is stored if the points are decided, which spares playing the battle again.
  if (const PastBattle* past = FindIn(Past(world), id); past && past->pointsA >= 0)
    return {past->pointsA, past->pointsB};
  const GuildBattleOutcome outcome = OutcomeOf(world, id);
  return {outcome.sideA.guildPoint, outcome.sideB.guildPoint};
}
std::vector<Varek::Data::GvgOutBattle::GvgUltimateArtRecord> GodsOf(World& world, GuildBattleId id,
                                                                    DateTime startTime) {
  // The same seed that Stored gives the battle, so this can be asked before the battle is open.
  int64_t dice = SeedOf(id, startTime);
  return ChooseGods(world.Master(), dice);
}
std::vector<GuildBattleLogLine> LogOf(World& world, GuildBattleId id) { return Played(world, id).log; }

bool HasRecording(World& world, GuildBattleId id) {
  // An arranged battle may be in the list long before its opening, and until then there is nothing
  // to watch.
  if (const StoredBattle* running = FindIn(Running(world), id)) return running->openTime <= world.Now();
  const auto match = MatchOf(world, id);
  return (match && match->isDecided && CanBeFought(*match)) || FindIn(Past(world), id);
}

void ArrangeBattle(World& world, const GuildBattlePlan& plan) {
  // Arranging the same plan again changes nothing. One whose end has passed is fought at once,
  // without commands, and goes to the past ones.
  if (FindIn(Running(world), plan.id) || FindIn(Past(world), plan.id)) return;
  if (world.Now() >= plan.endTime)
    Refight(world, Past(world).emplace_back(PastBattle{Stored(world, plan)}), {});
  else
    Running(world).push_back(Stored(world, plan));
}

}  // namespace Standin
