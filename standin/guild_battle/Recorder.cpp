/*
 * Turns a battle into the documents from which it can be watched again: its acts, its situations
 * and the changes of gear. A Recorder listens to a running battle and passes each document on as a
 * function that makes it. To read them, Make fights a Recording once more with such a Recorder and
 * keeps the lists of the last battles watched. The context, which is the state just before the
 * recorded part, is made apart from these by playing only that far.
 */
#include "standin/guild_battle/Recorder.h"

#include <deque>

#include "engine/data/RecordJson.h"
#include "engine/data/Text.h"
#include "game/net/gvg_battle/GvgReplayRecords.h"
#include "standin/guild/GuildBattleResults.h"
#include "standin/guild_battle/CompactJson.h"
#include "standin/guild_battle/Rooms.h"
#include "standin/server/Documents.h"

namespace Standin::GuildBattle {
namespace {

using namespace Varek::Net::Http::GvgBattleReplay;
using Engine::Json;

Json WithTime(Json document, DateTime time) { return document.Set("microtime", MicroTime(time)); }

Json ActDocument(const GuildBattleLogLine& line, const GvgBattleUserActRes& act) {
  // The act heard last belongs to this line only if both have the same history number. Lines of
  // arts, gods or the computer have no such act and get an empty history.
  const bool isPlayers = !act.influence.empty() && act.influence.front().gvgHistoryId == line.gvgHistoryId;
  std::string history = R"({"historyData":[]})";
  if (isPlayers) history = CompactJson(GvgBattleHistory{act.influence});
  // The part of a second, which WholeSecond drops, goes into its own field as milliseconds: a
  // quarter of a second gives 250. Multiplying comes first, as dividing first would give 0.
  const int64_t ticks = line.time.Ticks() % Engine::TimeSpan::PerSecond;
  return WithTime(Engine::ToJson(GvgBattleHistoryDataListBase{
                      line.actionType, line.gvgHistoryId, WholeSecond(line.time),
                      static_cast<int>(ticks * 1000 / Engine::TimeSpan::PerSecond), history, line.Text(), line.userId}),
                  line.time);
}

// Takes the member as it is at the moment of the call, with battle.now as the time of the change.
Json GearDocument(const Battle& battle, const Fighter& member, int number) {
  return Engine::ToJson(GvgBattleUserDataHistory{.gvgUserDataHistoryId = number,
                                                 .battleNum = battle.start.id.battleNum,
                                                 .userId = member.userId,
                                                 .level = member.level,
                                                 .name = member.name,
                                                 .characterMstId = member.characterMstId,
                                                 .baseCharacterMstId = member.baseCharacterMstId,
                                                 .jobMstId = member.jobMstId,
                                                 .gvgDataId = battle.start.id.gvgDataId,
                                                 .guildDataId = member.guildDataId,
                                                 .deckId = member.deckId,
                                                 .cardMstId = member.cardMstId,
                                                 .partySequence = member.partySequence,
                                                 .memberRank = member.memberRank,
                                                 .hp = member.hp,
                                                 .maxHp = member.maxHp,
                                                 .gvgSp = member.gvgSp,
                                                 .attack = member.attack,
                                                 .magicAttack = member.magicAttack,
                                                 .defence = member.defence,
                                                 .magicDefence = member.magicDefence,
                                                 .isParticipating = member.isParticipating,
                                                 .isAi = member.isAi,
                                                 .aiModeStatus = member.aiModeStatus,
                                                 .deckChangeUpdated = battle.now,
                                                 .deckChangeAvailableTime = member.deckChangeAvailableTime,
                                                 .updatedTime = battle.now});
}

// --- Reading a battle that has been fought, or is

std::optional<GuildBattleId> IdOf(const std::string& numbers) {
  const auto parts = Engine::Split(numbers, "_");
  if (parts.size() != 2) return std::nullopt;
  // The second number goes in first: "12_3" asks for KeptBattleId(3, 12). What is no number counts
  // as 0.
  return KeptBattleId(Engine::ParseInt(parts[1]).value_or(0), Engine::ParseInt(parts[0]).value_or(0));
}

// To make the documents is to fight again. So a battle is fought once for all who watch it, as far as it has gone; it
// has some megabytes.
struct Watched {
  GuildBattleId id;
  DateTime time;
  // How many the recording had when this was made; if it has more by now, the lists are out of
  // date.
  size_t commands = 0;
  std::map<std::string, std::shared_ptr<MadeDocuments::List>> lists;  // by their collections
};
struct LastWatched {
  std::deque<Watched> all;
};

Watched Watch(World& world, const Recording& recording, DateTime time) {
  Watched watched{recording.start.id, time, recording.commands.size()};
  // Made beforehand, so that a battle in which nothing has happened yet gives an empty list and
  // not a null one.
  for (const char* name : {actCollection, situationCollection, gearCollection})
    watched.lists[name] = std::make_shared<MadeDocuments::List>();
  Battle battle(recording.start, world.Master());
  // Must be set before playing: the documents of the acts are made from the log.
  battle.keepsLog = true;
  Recorder recorder(battle, [&](const Recorder::Document& document) {
    // Makes the document at once, while all that its function refers to is still there.
    watched.lists[document.collection]->all.emplace_back(std::to_string(document.id), document.make());
  });
  recording.PlayTo(battle, time, recorder.Hear());
  return watched;
}

// Gives one collection of a battle, or null if the numbers name none that is recorded. All three
// collections come from the same fight, so asking for the second and third costs nothing more.
MadeDocuments::Shared Make(World& world, const std::string& numbers, const char* collection) {
  constexpr size_t most = 2;
  const auto id = IdOf(numbers);
  const auto recording = id ? Recording::Find(world, *id) : std::nullopt;
  if (!recording) return nullptr;
  // Commands come between two whole seconds.
  const DateTime end = recording->start.endTime.AddSeconds(rules.afterglow), time = std::min(world.Now(), end);
  auto& last = world.Derived<LastWatched>().all;
  const auto found = std::ranges::find(last, *id, &Watched::id);
  // A battle moves on only with whole seconds or commands. Asked at 05.2 and at 05.8, it is the
  // same unless a command has come between.
  const bool isKnown = found != last.end() && WholeSecond(found->time) == WholeSecond(time) &&
                       found->commands == recording->commands.size();
  if (isKnown) return found->lists[collection];
  // The outdated one of the same battle goes first, so that it doesn't push out the other battle
  // as well. Lists already given out live on, as they are shared.
  if (found != last.end()) last.erase(found);
  if (last.size() == most) last.pop_back();  // first: the next one can have its room
  return last.emplace_front(Watch(world, *recording, time)).lists[collection];
}

const MadeDocuments acts(actCollection,
                         [](World& world, const std::string& numbers) { return Make(world, numbers, actCollection); });
const MadeDocuments situations(situationCollection, [](World& world, const std::string& numbers) {
  return Make(world, numbers, situationCollection);
});
const MadeDocuments changes(gearCollection, [](World& world, const std::string& numbers) {
  return Make(world, numbers, gearCollection);
});

// A list is an object with its elements, which are read in the order of their names.
Json AsFields(const Json& list) {
  Json fields = Json::Object();
  // Counting from 100 gives all names three digits for up to 900 elements, so their order as text
  // is that of the list; from 0, "10" would come before "2".
  for (int place = 100; const Json& element : list.Items()) fields.Set(std::to_string(place++), element);
  return fields;
}

const MadeDocuments context("GvgBattleContext_", [](World& world, const std::string& numbers) {
  const auto id = IdOf(numbers);
  const auto recording = id ? Recording::Find(world, *id) : std::nullopt;
  if (!recording) return MadeDocuments::Shared();
  Battle battle(recording->start, world.Master());
  // The moment from which HasBegun lets situations be recorded, or now if that is still to come.
  // Nobody listens, as only the state at the end counts.
  recording->PlayTo(battle, std::min(world.Now(), battle.start.startTime.AddSeconds(-rules.recordedEve)), {});
  for (const auto& command : recording->commands)  // or who watches wouldn't know them
    if (command.newcomer) Enlist(battle, *command.newcomer);
  const Json info = Engine::ToJson(InfoFor(battle, battle.sides[0].Id(), nullptr));
  MadeDocuments::List parts;
  // Each part of the info becomes a document of its own, under its own name.
  for (const auto& [name, part] : info.Members())
    if (name != "gvgUltimateArtInfo") parts.all.emplace_back(name, part.IsArray() ? AsFields(part) : part);
  return MadeDocuments::Shared(std::make_shared<MadeDocuments::List>(std::move(parts)));
});

}  // namespace

// Seconds since 1970 in UTC, with their fraction, from a time in Japan, which is nine hours ahead:
// 1970-01-01 09:00:01.5 gives 1.5. It stays in whole ticks until the division, so that nothing is
// rounded before.
double MicroTime(DateTime japanTime) {
  constexpr int64_t japanAhead = 9 * Engine::TimeSpan::PerHour;
  const int64_t ticks = japanTime.Ticks() - japanAhead - DateTime::FromUnixSeconds(0).Ticks();
  return static_cast<double>(ticks) / Engine::TimeSpan::PerSecond;
}

// The functions hold this Recorder by its address, so it must outlive the playing of the battle.
Hearers Recorder::Hear() {
  return {[this](const auto& act) { lastAct = act; }, [this](const auto& situation) { OnSituation(situation); },
          [this](const Fighter& member) { OnDeckChange(member); }};
}

bool Recorder::HasBegun() const { return battle.now >= battle.start.startTime.AddSeconds(-rules.recordedEve); }

// Writes the lines that the log has gained since the last situation, then the situation itself.
// linesSeen remembers how far it has got, so the log may only grow at its end.
void Recorder::OnSituation(const GvgBattleSystemScheduleInfoRes& situation) {
  for (; linesSeen < battle.log.size(); linesSeen++) {
    const GuildBattleLogLine& line = battle.log[linesSeen];
    // The function refers to the line in the log and to lastAct, which both can change later, so
    // write has to call it before it returns or not at all.
    write({actCollection, ++acts, line.gvgHistoryId, [&] { return ActDocument(line, lastAct); }});
  }
  // Only after the lines: those from before the recorded part are written, while its situations
  // are not.
  if (!HasBegun()) return;
  const int id = situation.gvgSituationHistory->gvgHistoryId;
  write({situationCollection, ++situations, id, [&] {
           // The situation goes in as a text within the document, which is why its size matters
           // and CompactJson is used.
           return WithTime(Engine::ToJson(ReplayGvgSituationHistoryBase{id, CompactJson(situation)}), battle.now);
         }});
}

void Recorder::OnDeckChange(const Fighter& member) {
  if (!HasBegun()) return;
  changes++;
  // A change has no history number, so its own number serves as both.
  write({gearCollection, changes, changes, [&] { return GearDocument(battle, member, changes); }});
}

}  // namespace Standin::GuildBattle
